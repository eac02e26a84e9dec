/** Los dos aspectos de un resultado y los colores de sus opciones. */
import { relacionContraste } from '@/components/comun/color'
import { COLORES_BASE, COLORES_FICHA, fichaDe } from '@/components/ui/paleta'

/** «noche», la pantalla grande; «crema», los informes y las demás páginas claras. */
export type TemaResultado = 'noche' | 'crema'

/** `linea` y `lineaSuave` son colores para los dibujos; lo demás, clases. */
export const ESTILOS_RESULTADO = {
  noche: {
    texto: 'text-crema',
    suave: 'text-suave',
    // Del color del texto y no blanco: también se ve en los temas claros
    pista: 'bg-crema/10',
    tarjeta: 'bg-noche-alta',
    borde: 'border-crema/20',
    linea: 'var(--color-crema)',
    lineaSuave: 'color-mix(in srgb, var(--color-crema) 25%, transparent)',
  },
  crema: {
    texto: 'text-tinta',
    suave: 'text-tinta-suave',
    pista: 'bg-tinta/10',
    tarjeta: 'bg-papel',
    borde: 'border-tinta/20',
    linea: 'var(--color-tinta)',
    lineaSuave: 'color-mix(in srgb, var(--color-tinta) 25%, transparent)',
  },
} as const satisfies Record<TemaResultado, Record<string, string>>

const colorBase = (indice: number) => COLORES_FICHA[fichaDe(indice).color]

/** Los colores de una opción: los de la marca de la presentación o, si no trae, los de la casa. */
export function colorOpcion(indice: number) {
  const n = indice % 6
  const { fondo, texto, claro } = colorBase(n)
  return {
    fondo: `var(--ficha-${n}, ${fondo})`,
    texto: `var(--ficha-${n}-texto, ${texto})`,
    claro: `var(--ficha-${n}-claro, ${claro})`,
  }
}

export const colorFichaNube = (indice: number, tema: TemaResultado) =>
  tema === 'noche' ? colorOpcion(indice).claro : colorBase(indice).oscuro

/** Tinta o papel, lo que mejor se lea sobre ese color. */
export function tintaLegible(fondo: string) {
  const color = fondo.slice(0, 7)
  const { tinta, papel } = COLORES_BASE
  return relacionContraste(tinta, color) >= relacionContraste(papel, color) ? tinta : papel
}

const COLORES_TARJETA_TEXTO = [
  '#fff7b0',
  ...(['chicle', 'menta', 'cielo', 'uva', 'mango'] as const).map(c => COLORES_FICHA[c].claro),
]
/** El papel de la respuesta número `indice`. */
export function estiloTarjetaTexto(indice: number) {
  const backgroundColor = COLORES_TARJETA_TEXTO[indice % COLORES_TARJETA_TEXTO.length] as string
  return { backgroundColor, color: tintaLegible(backgroundColor) }
}
/** Lo breve se escribe grande. */
export const largoTexto = ({ length }: string) => (length <= 14 ? 'breve' : length > 50 ? 'larga' : undefined)
