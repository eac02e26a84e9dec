import { Check, Clock3, X } from 'lucide-react'
import type { ReactNode } from 'react'
import type { PreguntaPublicaReto, SolucionReto } from '#shared/retos'
import { Cifra } from '../piezas/Cifra'
import { useTextosMovil } from '../useTextosMovil'
import type { Contestada } from './useReto'

function useTextoSolucion(pregunta: PreguntaPublicaReto, solucion: SolucionReto): string {
  const t = useTextosMovil()
  if ('correcta' in solucion) return solucion.correcta ? t.generico.verdadero : t.generico.falso
  if (pregunta.tipo !== 'eleccion') return ''
  return pregunta.opciones
    .filter(o => solucion.correctas.includes(o.id))
    .map(o => o.texto || t.reto.imagen)
    .join(', ')
}

interface Props extends Contestada {
  /** Hay otra cosa que mirar debajo. */
  menor?: boolean
  /** Lo que lleva al pie, en la misma pieza. */
  children?: ReactNode
}

/** Cómo ha ido la última pregunta. */
export function ResultadoReto({ pregunta, resultado, menor, children }: Props) {
  const t = useTextosMovil()
  const solucion = useTextoSolucion(pregunta, resultado.solucion)
  const { respondida, correcta, puntos, bonusRacha } = resultado
  const Icono = correcta ? Check : respondida ? X : Clock3
  const Titulo = menor ? 'h2' : 'h1'
  const cifra = t.n(puntos)
  return (
    <section
      role="status"
      className={`burbuja w-full animate-entrar text-center shadow-none ${menor ? 'mt-8' : 'mt-12'}`}
    >
      <div
        className={`flex flex-col items-center rounded-t-[calc(var(--radius-burbuja)-2.5px)] px-4 ${
          children ? '' : 'rounded-b-[calc(var(--radius-burbuja)-2.5px)]'
        } ${correcta ? 'bg-menta-claro' : 'bg-chicle-claro'} ${menor ? 'pb-5' : 'pb-8'}`}
      >
        <span
          className={`redondo border-[2.5px] border-tinta bg-papel ${
            menor ? '-mt-8 mb-3 size-16 text-4xl' : '-mt-12 mb-6 size-24 text-6xl'
          }`}
          aria-hidden="true"
        >
          <Icono className="size-[1em]" strokeWidth={2.75} />
        </span>
        <Titulo className={`titular ${menor ? 'text-2xl' : 'text-titular'}`}>
          {correcta ? t.reto.correcto : respondida ? t.reto.noEra : t.reto.seAcabo}
        </Titulo>
        <p className={`titular ${menor ? 'text-lg' : 'text-2xl'}`}>
          {correcta ? <Cifra texto={`+${cifra}`} maximo={menor ? 3.5 : 7.5} /> : `+${cifra}`}
          {t.puntosN(puntos).replace(cifra, '')}
        </p>
        {bonusRacha > 0 && <p className={menor ? 'mt-1' : 'mt-3'}>{t.reto.incluyeRacha(bonusRacha)}</p>}
        {!correcta && (
          <p className={`wrap-anywhere font-semibold ${menor ? 'mt-2' : 'mt-5 text-xl'}`}>
            {t.reto.laRespuestaEra(solucion)}
          </p>
        )}
      </div>
      {children}
    </section>
  )
}
