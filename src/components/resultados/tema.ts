/** Los dos aspectos de un resultado y lo que comparten todas sus vistas: colores y cifras. */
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

export const porcentaje = (parte: number, total: number) =>
  total > 0 ? Math.round((parte / total) * 100) : 0

export const formatearNumero = (n: number, decimales = 1) =>
  n.toLocaleString('es-ES', { maximumFractionDigits: decimales, signDisplay: 'negative' })

export const suma = (numeros: number[]) => numeros.reduce((a, b) => a + b, 0)
export const acotar = (x: number, min: number, max: number) => Math.min(max, Math.max(min, x))
export const redondear = (x: number, decimales: number) => Math.round(x * 10 ** decimales) / 10 ** decimales

/** «1 voto», «2 votos». */
export const contar = (n: number, singular: string, plural = `${singular}s`) =>
  `${n} ${n === 1 ? singular : plural}`
