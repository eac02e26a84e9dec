/*
 * Offers the time limits that suit a type of slide and writes durations in words. The list works
 * with text, so no limit travels as '' and is turned back into null.
 */
import type { TipoDiapositiva } from '#shared/diapositivas'
import { rangoTiempo } from '#shared/limites'
import { FilaLista } from './piezas'

const TIEMPOS = [5, 10, 15, 20, 30, 45, 60, 90, 120, 180, 300, 600, 900, 1200, 1800, 2700, 3600, 5400, 7200]
/** Una caza de menos de un minuto no da tiempo ni a levantarse. */
const MINIMO_CAZA = 60

/** «20 segundos», «1 minuto», «1 min 30 s», «1 h 30 min». */
export function textoDuracion(segundos: number): string {
  // For 3725 seconds this gives 1, 2 and 5, read as «1 h 2 min 5 s».
  const [h, min, s] = [Math.floor(segundos / 3600), Math.floor(segundos / 60) % 60, segundos % 60]
  const partes = [
    [h, 'h', 'hora'],
    [min, 'min', 'minuto'],
    [s, 's', 'segundo'],
  ] as const
  const llenas = partes.filter(([n]) => n > 0)
  const [una] = llenas
  // A single unit is written in full; zero seconds leaves none and gives an empty text.
  if (una && llenas.length === 1) return `${una[0]} ${una[2]}${una[0] === 1 ? '' : 's'}`
  return llenas.map(([n, corta]) => `${n} ${corta}`).join(' ')
}

interface Props {
  tipo: TipoDiapositiva
  valor: number | null
  onCambio: (tiempo: number | null) => void
}

export function FilaTiempo({ tipo, valor, onCambio }: Props) {
  const [min, max] = rangoTiempo(tipo)
  const desde = max > 600 ? MINIMO_CAZA : min
  const ofrecidos = new Set(TIEMPOS.filter(t => t >= desde && t <= max))
  // A stored time outside the usual ones still needs its option: 25 is added and sorted between 20
  // and 30.
  if (valor !== null) ofrecidos.add(valor)
  return (
    <FilaLista
      etiqueta="Tiempo"
      valor={`${valor ?? ''}`}
      onCambio={v => onCambio(v ? Number(v) : null)}
      opciones={[
        ['', 'Sin límite'],
        ...[...ofrecidos].sort((a, b) => a - b).map(t => [`${t}`, textoDuracion(t)] as const),
      ]}
    />
  )
}
