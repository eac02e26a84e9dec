/*
 * Presents a photo challenge through its stages: uploading, voting and closed. The main component
 * settles the stage, decides which photos may be seen and passes both down to the gallery and the
 * status line. The slide's way of winning splits the flow: by validation, approved photos are
 * achievements and no votes are shown; otherwise votes appear once uploading ends and can lead to
 * a podium.
 */
import { Camera, Trophy, Vote } from 'lucide-react'
import type { DiapositivaFoto } from '#shared/diapositivas'
import type { EtapaFoto, FotoResultado, Resultados } from '#shared/resultados'
import { fotosPorValidar } from '@/components/comun/moderacion'
import { numeradas } from '@/components/comun/numeradas'
import { AvisoVacio } from '@/components/resultados/AvisoVacio'
import { textoFoto } from '@/components/resultados/caza/fotos'
import { contar, suma } from '@/components/resultados/cifras'
import { type Obra, Obras } from '@/components/resultados/obras/Obras'
import { PodioObras } from '@/components/resultados/obras/PodioObras'
import { IconoEnLinea } from '@/components/ui/iconos-juego'
import type { FaseEscenario } from '../TituloEscenario'
import { type AccionesFoto, ValidacionFotos } from './ValidacionFotos'
import './actividades.css'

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
  // The stage in the results wins. Without results it follows from the phase: closed in the
  // results phase, uploading in the other two.
  const etapa = r?.etapa ?? (fase === 'resultados' ? 'cerrada' : 'subiendo')
  const porValidacion = d.ganar === 'validacion'
  // Pending photos are on view only when votes decide and safe mode is off. Under validation they
  // wait, because being on screen means the clue of success: approval.
  const conPendientes = !porValidacion && !accionesFoto?.modoSeguro
  const visibles = fotos.filter(f => f.estado === 'aprobada' || (conPendientes && f.estado === 'pendiente'))
  // The challenge fills the stage until the first photo arrives. Photos in any state count here,
  // so it shrinks even if the new one can't be seen yet.
  const enGrande = fase === 'previa' || (etapa === 'subiendo' && !fotos.length)
  return (
    <>
      <div className="actividad-tarea" data-grande={enGrande || undefined}>
        <p
          className="consigna"
          data-pequena={!enGrande || undefined}
          data-callada={etapa !== 'subiendo' || undefined}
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
      </div>
      {fase !== 'previa' && (
        <div className="actividad-cuerpo">
          {visibles.length > 0 ? (
            <Fotos fotos={visibles} etapa={etapa} porValidacion={porValidacion} />
          ) : (
            <AvisoVacio tema="noche" texto={sinFotos(fotos.length > 0, etapa)} />
          )}
          {porValidacion && accionesFoto && (
            <ValidacionFotos fotos={fotosPorValidar(resultados, d)} {...accionesFoto} />
          )}
        </div>
      )}
    </>
  )
}

function sinFotos(porAprobar: boolean, etapa: EtapaFoto): string {
  if (porAprobar) return 'Las fotos saldrán cuando quien presenta las apruebe.'
  // Reached only with no photos at all; the stage then decides between promising some and closing
  // the matter.
  return etapa === 'subiendo' ? 'Aún no hay fotos. Llegarán desde los móviles.' : 'Esta vez no hay fotos.'
}

interface PropsFotos {
  fotos: FotoResultado[]
  etapa: EtapaFoto
  porValidacion: boolean
}
/** Todas, y cuando se ha votado, las más votadas en su podio. */
function Fotos({ fotos, etapa, porValidacion }: PropsFotos) {
  // Votes stay hidden during uploading, before there is anything to compare.
  const conVotos = !porValidacion && etapa !== 'subiendo'
  const obras = numeradas(fotos).map(
    (f): Obra => ({
      ...f,
      autor: f.apodo,
      alt: textoFoto(f, conVotos),
      conseguida: porValidacion,
    }),
  )
  // The podium needs a closed vote with at least one vote cast. If nobody voted, the full gallery
  // stays instead of a podium of zeros.
  return conVotos && etapa === 'cerrada' && obras.some(o => o.votos > 0) ? (
    <PodioObras obras={obras} clase="foto" etiqueta="Las 3 fotos más votadas" />
  ) : (
    <Obras obras={obras} clase="foto" etiqueta={contar(obras.length, 'foto')} conVotos={conVotos} />
  )
}

/** Por dónde va la caza, en una línea. */
function Estado({ d, fotos, etapa }: { d: DiapositivaFoto; fotos: FotoResultado[]; etapa: EtapaFoto }) {
  const porValidacion = d.ganar === 'validacion'
  const conseguidas = fotos.filter(f => f.estado === 'aprobada').length
  if (etapa === 'subiendo') {
    // Rejected photos don't count as arrived. Under validation, five photos with two approved and
    // one rejected read as 4 photos and 2 achieved.
    const llegadas = fotos.filter(f => f.estado !== 'rechazada').length
    return (
      <>
        <b>{llegadas}</b> {llegadas === 1 ? 'foto' : 'fotos'} ·{' '}
        {d.maxFotos === 1 ? 'haz tu foto' : `haz hasta ${d.maxFotos} fotos`} desde el móvil
        {porValidacion && ` · ${conseguidas} conseguidas`}
      </>
    )
  }
  // The order of these returns matters: validation has no voting, so it must leave before the
  // voting texts are considered.
  if (porValidacion) return contar(conseguidas, 'foto conseguida', 'fotos conseguidas')
  if (!conseguidas) return contar(0, 'foto')
  if (etapa === 'votando')
    return (
      <>
        <IconoEnLinea icono={Vote} />
        Vota tu foto favorita desde el móvil · {contar(suma(fotos.map(f => f.votos)), 'voto')}
      </>
    )
  // What remains is a vote that has ended with some approved photo.
  return (
    <>
      <IconoEnLinea icono={Trophy} />
      Las más votadas
    </>
  )
}
