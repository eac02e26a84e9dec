import { createPortal } from 'react-dom'
import type { ResultadosDe } from '#shared/resultados'
import { useAhora } from '@/components/comun/reloj'
import { useAnimacion } from '@/components/resultados/animacion'
import type { PlazoBusqueda } from './RelojBusqueda'

const MAX_AVISOS = 3

interface Props extends Pick<ResultadosDe<'busqueda'>, 'ultimos' | 'marcador'> {
  reloj: PlazoBusqueda
}

/** Cada pista encontrada se anuncia unos segundos en una esquina de la ventana, por encima de todo. */
export function AvisosHallazgos({ ultimos, marcador, reloj }: Props) {
  const tic = useAhora()
  const { animar } = useAnimacion()
  if (!tic) return null
  const ahora = tic + reloj.ahora - reloj.recibidoEn
  // Vienen del más nuevo al más viejo.
  const recientes = ultimos.filter(u => u.en >= ahora - 4000 && u.en <= ahora + 2000).slice(0, MAX_AVISOS)
  return createPortal(
    <div className={`avisos-hallazgos ${animar ? '' : 'sin-animaciones'}`} aria-live="polite">
      {recientes.map(({ quien, pista, en }) => (
        <p key={`${en} ${quien} ${pista}`} className="vupa-aviso">
          {marcador.find(f => f.nombre === quien)?.avatar || '🔎'} {quien} ha encontrado <b>{pista}</b>
        </p>
      ))}
    </div>,
    document.body,
  )
}
