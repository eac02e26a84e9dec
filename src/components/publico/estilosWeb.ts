/** El aspecto que comparten las páginas públicas. Los botones son los de la casa: `claseBoton`. */

export const CONTENEDOR = 'mx-auto w-full max-w-6xl px-5 sm:px-6'
export const TITULO = 'font-display font-semibold leading-[1.1] tracking-tight text-balance'
export const ENLACE =
  'font-semibold text-primario underline decoration-primario/40 decoration-2 underline-offset-4 hover:decoration-primario'
