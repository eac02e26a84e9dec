/** El correo al que escribe cualquiera. Se fija al construir las páginas. */
export const CORREO_CONTACTO = process.env.NEXT_PUBLIC_VUPA_CORREO_CONTACTO || 'hola@velmot.example'
