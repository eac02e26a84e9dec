/*
 * Shows the seconds left as a badge for the eye, and as hidden text for screen readers. With no
 * seconds to count it shows nothing.
 */
import { Clock3, Snowflake } from 'lucide-react'
import { escribirSegundos, useSegundosRestantes } from '@/components/comun/reloj'
import { useTextosMovil } from '../useTextosMovil'

interface Props {
  terminaEn: number | null
  ahora: number
  recibidoEn: number
  congelado?: boolean
  extra?: boolean
}

export function RelojMovil({ terminaEn, ahora, recibidoEn, congelado, extra }: Props) {
  const t = useTextosMovil()
  const segundos = useSegundosRestantes(terminaEn, ahora, recibidoEn)
  if (segundos === null) return null
  // Frozen wins over the last five seconds, so a frozen clock at 3 stays blue.
  const color = congelado ? 'bg-cielo text-papel' : segundos <= 5 ? 'bg-limon' : ''
  // The beat stops at 0, though the yellow remains.
  const late = segundos >= 1 && segundos <= 5 ? 'animate-latir' : ''
  // Seconds without an entry give an empty text, so the live region speaks only at 10, 5 and 0.
  const avisos: Record<number, string> = { 10: t.reloj.quedan10, 5: t.reloj.quedan5, 0: t.reloj.seAcabo }
  return (
    <>
      <span className={`pastilla reloj-movil ${color} ${late}`} aria-hidden="true">
        {congelado && <Snowflake className="size-[1em]" />}
        <Clock3 className="size-[1em]" />
        {escribirSegundos(segundos)}
        {extra && '+'}
      </span>
      <span className="sr-only">
        {congelado && t.reloj.congelado}
        {extra && t.reloj.extra}
        <span aria-live="polite">{avisos[segundos] ?? ''}</span>
      </span>
    </>
  )
}
