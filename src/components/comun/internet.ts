/** Si este Velmot está en internet, y no en el ordenador de quien lo usa: lo dice la página. En el servidor aún no se sabe. */
export const EN_INTERNET =
  typeof document !== 'undefined' && document.documentElement.hasAttribute('data-en-internet')

export const ESTE_VELMOT = EN_INTERNET ? 'este Velmot' : 'este Velmot local'
