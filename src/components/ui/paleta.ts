/** Los colores de la casa para quien los necesita en código; el CSS los lee de `tokens.css`. */

export const COLORES_BASE = {
  tinta: '#0A2530',
  tintaSuave: '#4A6470',
  crema: '#FBFAF5',
  papel: '#FFFFFF',
  noche: '#082A33',
  nocheAlta: '#0F3A45',
  primario: '#0B4F5C',
  exito: '#15803D',
  error: '#B91C1C',
  limonTexto: '#7A6A00',
} as const

export interface ColorFicha {
  fondo: string
  texto: string
  claro: string
  /** El mismo tono a oscuras: los temas lo usan de color principal. */
  oscuro: string
}
const ficha = (fondo: string, oscuro: string): ColorFicha => ({
  fondo,
  texto: COLORES_BASE.tinta,
  claro: fondo,
  oscuro,
})

export const COLORES_FICHA = {
  chicle: ficha('#FF9BD2', '#A3195B'),
  mango: ficha('#D4F55A', '#4A6A0A'),
  menta: ficha('#9CF0FF', '#0A6070'),
  uva: ficha('#C58CFF', '#6B3CC4'),
  cielo: ficha('#9CC9FF', '#1F5596'),
  limon: ficha('#FFF06B', COLORES_BASE.limonTexto),
}
type IdColorFicha = keyof typeof COLORES_FICHA

/** Una nota de la pizarra no es una respuesta: los colores de la marca no la cambian. */
export const colorNota = (color: string) => ({
  backgroundColor: (Object.hasOwn(COLORES_FICHA, color)
    ? COLORES_FICHA[color as IdColorFicha]
    : COLORES_FICHA.limon
  ).claro,
  color: COLORES_BASE.tinta,
})

/** Enteras, porque Tailwind solo hace las clases que encuentra escritas. */
export const CLASES_FONDO: Record<IdColorFicha, string> = {
  chicle: 'bg-chicle-claro',
  mango: 'bg-mango-claro',
  menta: 'bg-menta-claro',
  uva: 'bg-uva-claro',
  cielo: 'bg-cielo-claro',
  limon: 'bg-limon',
}

export type IdForma = 'luna' | 'rayo' | 'gota' | 'flor' | 'estrella' | 'nube'

export interface Ficha {
  color: IdColorFicha
  forma: IdForma
  letra: string
  nombre: string
}

/** La opción número n, desde 0, es siempre la ficha n mod 6. */
export const FICHAS: readonly Ficha[] = [
  { color: 'mango', forma: 'luna', letra: 'A', nombre: 'Luna' },
  { color: 'menta', forma: 'rayo', letra: 'B', nombre: 'Rayo' },
  { color: 'uva', forma: 'gota', letra: 'C', nombre: 'Gota' },
  { color: 'cielo', forma: 'flor', letra: 'D', nombre: 'Flor' },
  { color: 'chicle', forma: 'estrella', letra: 'E', nombre: 'Estrella' },
  { color: 'limon', forma: 'nube', letra: 'F', nombre: 'Nube' },
]
export const fichaDe = (indice: number): Ficha => FICHAS[indice % FICHAS.length] as Ficha

/** La del primero, la del segundo y la del tercero. */
export const FICHAS_PUESTO = [5, 3, 4]
/** Una marca no los cambia: la sala los ve iguales en todas las pantallas. */
export const COLORES_PUESTO = FICHAS_PUESTO.map(i => COLORES_FICHA[fichaDe(i).color].fondo)

/** El color de un equipo no habla solo: lleva siempre su forma. */
export const formaDeColor = (color: IdColorFicha) => (FICHAS.find(f => f.color === color) as Ficha).forma
