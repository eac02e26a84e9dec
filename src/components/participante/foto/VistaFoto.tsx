/*
 * Picks what a photo question shows on the phone from its stage: the upload, a notice that there
 * are no photos, the vote or the winners. The stage comes from the photo results if the view has
 * them, and otherwise from the phase of the game, so title and challenge stay put while the body
 * changes. The participant's own photos are filtered from the same list and go to the upload or,
 * where votes don't decide, to a closing section.
 */
import type { ReactNode } from 'react'
import type { DiapositivaPublicaDe, VistaParticipante } from '#shared/vistas'
import { IconoVivo } from '@/components/ui/IconoTipo'
import type { AccionesParticipante } from '../conexion/partida'
import { TituloPregunta } from '../piezas/TituloPregunta'
import { useTextosBusqueda } from '../textosBusqueda'
import { FotosGanadoras } from './FotosGanadoras'
import { MisFotos } from './MisFotos'
import { SubidaFotos } from './SubidaFotos'
import { VotacionFotos } from './VotacionFotos'

interface Props {
  d: DiapositivaPublicaDe<'foto'>
  vista: VistaParticipante
  acciones: AccionesParticipante
  /** Solo mientras corre la pregunta. */
  reloj?: ReactNode
}

/** Una caza de fotos en el móvil, de la primera foto a las ganadoras. */
export function VistaFoto({ d, vista, acciones, reloj }: Props) {
  const t = useTextosBusqueda().foto
  const resultados = vista.resultados?.tipo === 'fotos' ? vista.resultados : null
  // With no photo results, the 'pregunta' phase counts as 'subiendo' and any other as 'cerrada',
  // which with its empty list ends in the `nadie` text.
  const etapa = resultados?.etapa ?? (vista.fase === 'pregunta' ? 'subiendo' : 'cerrada')
  const fotos = resultados?.fotos ?? []
  const mias = fotos.filter(f => f.mia)
  const subiendo = etapa === 'subiendo'
  const porVotos = d.ganar === 'votos'
  return (
    <>
      <TituloPregunta titulo={d.titulo} reloj={reloj} />
      <p data-voz="1" className="reto-foto" data-visor={subiendo} data-largo={d.reto.length > 90}>
        <IconoVivo tipo="foto" />
        <span>{d.reto}</span>
      </p>
      {subiendo ? (
        <SubidaFotos d={d} vista={vista} acciones={acciones} misFotos={mias} />
      ) : !fotos.length ? (
        <p className="my-auto text-center text-lg text-tinta-suave">{t.nadie}</p>
      ) : etapa === 'votando' ? (
        <VotacionFotos fotos={fotos} acciones={acciones} />
      ) : (
        <FotosGanadoras fotos={fotos} votos={porVotos} />
      )}
      {!porVotos && !subiendo && mias.length > 0 && <MisFotos fotos={mias} />}
    </>
  )
}
