/*
 * Lays out a running hunt: clock, clues found, latest find, scoreboard and, for the presenter,
 * photos to validate. Everything derives from the slide, the phase and the results, with no state
 * kept here. Results of another type count as none, and the slide then supplies the clues, so the
 * board is complete before the first find. The clock data serves both the countdown and the latest
 * find.
 */
import { Camera, Compass, ListOrdered, QrCode, Trophy } from 'lucide-react'
import type { DiapositivaBusqueda } from '#shared/diapositivas'
import type { Resultados } from '#shared/resultados'
import { fotosPorValidar } from '@/components/comun/moderacion'
import { ClasificacionBusqueda } from '@/components/resultados/caza/ClasificacionBusqueda'
import { encontradas, TableroPistas } from '@/components/resultados/caza/TableroPistas'
import { IconoEnLinea } from '@/components/ui/iconos-juego'
import type { FaseEscenario } from '../TituloEscenario'
import { FotosHalladas } from './FotosHalladas'
import { type PlazoBusqueda, RelojBusqueda } from './RelojBusqueda'
import { UltimoHallazgo } from './UltimoHallazgo'
import { type AccionesFoto, ValidacionFotos } from './ValidacionFotos'
import './actividades.css'

interface Props {
  d: DiapositivaBusqueda
  resultados: Resultados | null
  fase: FaseEscenario
  reloj?: PlazoBusqueda
  /**
   * Its presence is what opens the validation panel, provided that some clue is a photo one and
   * the phase is past the preview.
   */
  accionesFoto?: AccionesFoto
}

/** Las filas del marcador que quedan con las fotos debajo. */
const JUNTO_A_FOTOS = 4

/** La búsqueda en juego: cuánto queda, qué se ha encontrado y quién va ganando. */
export function BusquedaEscenario({ d, resultados, fase, reloj, accionesFoto }: Props) {
  const r = resultados?.tipo === 'busqueda' ? resultados : null
  // Without results each clue starts at 0 found, keeping just the fields the board needs, so the
  // heading reads "0 de 5" for five clues.
  const pistas = r?.pistas ?? d.pistas.map(({ id, nombre }) => ({ id, nombre, encontradas: 0 }))
  const conFotos = d.pistas.some(p => p.caza)
  // Approved photos also shorten the scoreboard to four rows to make room; with none, no maximum
  // is passed.
  const halladas = r?.fotos?.filter(f => f.estado === 'aprobada') ?? []
  // Built once and placed in one of two spots: inside the latest find when there are results and a
  // clock, or on its own otherwise. In the results phase it is false, which React draws as
  // nothing.
  const comoSeJuega = fase !== 'resultados' && <ComoSeJuega d={d} conFotos={conFotos} />
  return (
    <div className="actividad-cuerpo">
      <div className="busqueda-tablero">
        <div className="busqueda-cabecera">
          <RelojBusqueda reloj={reloj} tiempo={d.tiempo} fase={fase} />
          <div className="actividad-datos" aria-live="polite">
            <p>
              <b>{encontradas(pistas)}</b> de {pistas.length} pistas encontradas
            </p>
            {r && reloj ? (
              <UltimoHallazgo ultimos={r.ultimos} marcador={r.marcador} reloj={reloj}>
                {comoSeJuega}
              </UltimoHallazgo>
            ) : (
              comoSeJuega
            )}
          </div>
        </div>
        <TableroPistas pistas={pistas} trampas={d.trampas} tema="noche" />
      </div>
      <section aria-label="Marcador">
        <h3 className="mb-2 font-semibold text-lg">
          <IconoEnLinea icono={Trophy} />
          Marcador
        </h3>
        <ClasificacionBusqueda
          marcador={r?.marcador ?? []}
          tema="noche"
          max={halladas.length ? JUNTO_A_FOTOS : undefined}
        />
        {halladas.length > 0 && <FotosHalladas fotos={halladas} />}
      </section>
      {accionesFoto && conFotos && fase !== 'previa' && (
        <ValidacionFotos fotos={fotosPorValidar(resultados, d)} {...accionesFoto} />
      )}
    </div>
  )
}

/**
 * The order and compass notes appear only if the slide turns them on; one photo clue is enough to
 * mention the camera.
 */
const ComoSeJuega = ({ d, conFotos }: { d: DiapositivaBusqueda; conFotos: boolean }) => (
  <p>
    {d.enOrden && (
      <>
        <IconoEnLinea icono={ListOrdered} />
        En orden ·{' '}
      </>
    )}
    <IconoEnLinea icono={QrCode} />
    {conFotos ? (
      <>
        Escanea el QR o <IconoEnLinea icono={Camera} />
        haz la foto
      </>
    ) : (
      'Escanea los QR con el móvil'
    )}
    {d.brujula && (
      <>
        {' '}
        · <IconoEnLinea icono={Compass} />
        Brújula
      </>
    )}
  </p>
)
