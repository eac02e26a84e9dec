import { Camera, Trophy, Vote } from 'lucide-react'
import type { DiapositivaFoto } from '#shared/diapositivas'
import type { EtapaFoto, FotoResultado, Resultados } from '#shared/resultados'
import { fotosPorValidar } from '@/components/comun/moderacion'
import { fotosDelPodio } from '@/components/resultados/caza/fotos'
import { PodioFotos } from '@/components/resultados/caza/PodioFotos'
import { RejillaFotos } from '@/components/resultados/caza/RejillaFotos'
import { contar, suma } from '@/components/resultados/cifras'
import { IconoEnLinea } from '@/components/ui/iconos-juego'
import type { FaseEscenario } from '../TituloEscenario'
import { type AccionesFoto, ValidacionFotos } from './ValidacionFotos'
import './actividades.css'

const MAX_FOTOS = 15

interface Props {
  d: DiapositivaFoto
  resultados: Resultados | null
  fase: FaseEscenario
  accionesFoto?: AccionesFoto
}

/** La caza de fotos en juego: el reto, lo que llega y lo que más gusta. */
export function CazaFotosEscenario({ d, resultados, fase, accionesFoto }: Props) {
  const r = resultados?.tipo === 'fotos' ? resultados : null
  const fotos = r?.fotos ?? []
  const etapa = r?.etapa ?? (fase === 'resultados' ? 'cerrada' : 'subiendo')
  const porValidacion = d.ganar === 'validacion'
  const seguro = !!accionesFoto?.modoSeguro
  const conPodio = !porValidacion && etapa !== 'subiendo'
  const podio = conPodio ? fotosDelPodio(fotos) : []
  const enGrande = fase === 'previa' || (etapa === 'subiendo' && !fotos.length)
  return (
    <>
      <p
        className="consigna"
        data-pequena={!enGrande || undefined}
        data-callada={conPodio || undefined}
        data-vacia={!d.reto || undefined}
      >
        <Camera aria-hidden="true" />
        {d.reto || '¿Qué hay que fotografiar?'}
      </p>
      <p className="actividad-datos" aria-live="polite">
        <span>
          <Estado d={d} fotos={fotos} etapa={etapa} />
        </span>
      </p>
      {fase !== 'previa' && (
        <div className="actividad-cuerpo">
          {conPodio && <PodioFotos fotos={fotos} tema="noche" />}
          {(fotos.length > podio.length || !podio.length) && (
            <RejillaFotos
              fotos={fotos}
              tema="noche"
              ganar={d.ganar}
              etapa={etapa}
              ocultarPendientes={porValidacion || seguro}
              max={conPodio ? MAX_FOTOS : undefined}
              menos={podio}
              ancho={conPodio ? 36 : porValidacion ? 66 : 92}
            />
          )}
          {porValidacion && accionesFoto && (
            <ValidacionFotos fotos={fotosPorValidar(resultados, d)} {...accionesFoto} />
          )}
        </div>
      )}
    </>
  )
}

/** Por dónde va la caza, en una línea. */
function Estado({ d, fotos, etapa }: { d: DiapositivaFoto; fotos: FotoResultado[]; etapa: EtapaFoto }) {
  const porValidacion = d.ganar === 'validacion'
  const conseguidas = fotos.filter(f => f.estado === 'aprobada').length
  if (etapa === 'subiendo') {
    const llegadas = fotos.filter(f => f.estado !== 'rechazada').length
    return (
      <>
        <b>{llegadas}</b> {llegadas === 1 ? 'foto' : 'fotos'} ·{' '}
        {d.maxFotos === 1 ? 'haz tu foto' : `haz hasta ${d.maxFotos} fotos`} desde el móvil
        {porValidacion && ` · ${conseguidas} conseguidas`}
      </>
    )
  }
  if (etapa === 'votando')
    return (
      <>
        <IconoEnLinea icono={Vote} />
        Vota tu foto favorita desde el móvil · {contar(suma(fotos.map(f => f.votos)), 'voto')}
      </>
    )
  if (porValidacion) return contar(conseguidas, 'foto conseguida', 'fotos conseguidas')
  return (
    <>
      <IconoEnLinea icono={Trophy} />
      Las más votadas
    </>
  )
}
