/** El aspecto que comparten las páginas públicas. La web habla con la letra de la marca; los botones, con la de la sala. */

export const CONTENEDOR = 'mx-auto w-full max-w-[80.5rem] px-5 sm:px-6'
/** La sección de una página. */
export const SECCION = 'py-16 lg:py-24'

export const TITULO = 'titulo-sobrio'
export const TITULO_PAGINA = `${TITULO} font-extrabold text-[2.5rem]/none tracking-[-0.045em] md:text-6xl/none xl:text-[5.25rem]/[0.95]`
export const TITULO_SECCION = `${TITULO} text-4xl/none lg:text-[3.5rem]/none`
export const TITULO_MENOR = `${TITULO} text-2xl/[1.1]`
/** Encima del título de una sección. */
export const ETIQUETA = 'font-semibold text-sm text-tinta-suave uppercase tracking-[0.08em]'
/** El primer párrafo, debajo de un título. */
export const ENTRADA = 'text-lg/[1.45] lg:text-xl/[1.45] text-balance'
/** Letra pequeña. */
export const NOTA = 'text-[0.9375rem]/normal text-tinta-suave text-pretty'
export const ENLACE =
  'font-semibold text-primario underline decoration-primario/40 decoration-2 underline-offset-4 hover:decoration-primario'
export const TARJETA = 'rounded-tarjeta border border-tinta/20 bg-papel'
/** La que se recomienda entre varias: una pegatina. */
export const TARJETA_ELEGIDA = `rounded-tarjeta border-3 border-tinta bg-papel
  shadow-[8px_8px_0_var(--color-limon),8px_8px_0_3px_var(--color-tinta)]`
/** El nombre de un archivo, una dirección o una cookie, y una tecla. */
export const CODIGO = 'rounded-md bg-tinta/7 px-1.5 py-0.5 font-mono text-[0.9em] wrap-anywhere'
export const TECLA = `inline-grid h-8 min-w-8 place-items-center rounded-lg border-2 border-tinta bg-papel px-2
  font-sans font-semibold text-base/none shadow-[0_2px_0_var(--color-tinta)]`

const PILDORA = `inline-flex items-center justify-center gap-2 rounded-full text-center text-balance font-display font-semibold
  transition-[translate,box-shadow] duration-150 motion-safe:hover:not-active:-translate-y-px
  disabled:pointer-events-none disabled:opacity-50`
const EMPEZAR = `${PILDORA} border-2 border-tinta bg-mango-claro text-tinta active:translate-y-1 active:shadow-none`
const PAPEL = `${PILDORA} border border-tinta/20 bg-papel text-tinta shadow-pop-sm active:translate-y-0.5 active:shadow-none`
const NORMAL = 'min-h-12 px-5.5 py-1.5 text-lg/tight'
const GRANDE = 'min-h-14 px-7 text-lg/tight sm:min-h-16 sm:text-[1.375rem]/tight'

/** Empezar es el mismo botón que en la sala, uno a la vista; los demás, de papel. Los formularios tienen los suyos. */
export const BOTON = {
  primario: `${EMPEZAR} ${NORMAL} shadow-pop-sm`,
  primarioGrande: `${EMPEZAR} ${GRANDE} shadow-pop`,
  secundario: `${PAPEL} ${NORMAL}`,
  secundarioGrande: `${PAPEL} ${GRANDE}`,
  /** El que lleva al paso siguiente, con el color de los formularios. */
  seguir: `${PILDORA} min-h-14 bg-primario px-8 text-papel text-xl/tight shadow-pop active:translate-y-1 active:shadow-none`,
  /** El secundario, sobre noche. */
  nocheGrande: `${PILDORA} ${GRANDE} border border-crema/40 text-crema hover:bg-crema/10`,
  fantasma: `${PILDORA} min-h-11 px-4 text-base/tight hover:bg-tinta/5`,
}
