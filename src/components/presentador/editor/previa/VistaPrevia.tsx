/*
 * Shows a slide side by side as the big screen and as a participant's phone, inside a dialog. The
 * big screen is fed by a vote count and a seed held in local state: raising the count produces new
 * simulated results and moves the stage from its preview phase to results. The phone gets only the
 * slide, brand and ambience, so the simulated votes do not reach it, and it is loaded on its own
 * in the browser.
 */
import { Plus, Smartphone } from 'lucide-react'
import dynamic from 'next/dynamic'
import { useState } from 'react'
import type { Diapositiva } from '#shared/diapositivas'
import type { Ambiente, MarcaPresentacion } from '#shared/temas'
import { claseAmbiente } from '@/components/comun/ambiente'
import { Escenario } from '@/components/escenario/Escenario'
import { MarcoEscenario } from '@/components/escenario/MarcoEscenario'
import {
  admiteSimulacion,
  etiquetaSimuladas,
  simularPreguntas,
  simularResultados,
} from '@/components/escenario/simulacion/simular'
import { Boton } from '@/components/ui/Boton'
import { Dialogo } from '@/components/ui/Dialogo'

/**
 * Ceiling for the simulated count; on reaching it both buttons are disabled.
 */
const MAX_VOTOS = 500
/**
 * Size of the first step and of the second button's step.
 */
const LOTE = 10

/** Aparte: es la página de los móviles entera. */
const MovilPrevia = dynamic(
  async () => {
    // The texts are loaded before the component that uses them is imported, so the phone is not
    // painted until they are ready. Spanish is fixed here, as in the view that MovilPrevia builds.
    const { cargarTextos } = await import('@/components/participante/textos/textosParticipante')
    await cargarTextos('es')
    return (await import('./MovilPrevia')).MovilPrevia
  },
  { ssr: false },
)

interface Props {
  diapositiva: Diapositiva
  marca: MarcaPresentacion
  ambiente: Ambiente
  abierta: boolean
  onCerrar: () => void
}

/** Cómo se verá en la sala: con votos de mentira en la pantalla grande y en el móvil de quien responde. */
export const VistaPrevia = ({ abierta, onCerrar, ...resto }: Props) => (
  <Dialogo abierto={abierta} titulo="Vista previa" onCerrar={onCerrar} ancho="76rem">
    <Contenido {...resto} />
  </Dialogo>
)

function Contenido({ diapositiva: d, marca, ambiente }: Omit<Props, 'abierta' | 'onCerrar'>) {
  const [n, setN] = useState(0)
  // Drawn once on mount, a whole number from 0 to 999,999,999. Both simulators receive it on every
  // render; a fresh draw each time would change their input even with the same number of votes.
  const [semilla] = useState(() => Math.floor(Math.random() * 1_000_000_000))
  // Stops at the ceiling: 495 plus a batch of 10 gives 500, not 505. The main button asks for 10
  // while the count is 0, so the first click already gives something to look at, and for 1 from
  // then on.
  const sumar = (mas: number) => setN(Math.min(MAX_VOTOS, n + mas))
  return (
    <div className="grid items-start gap-6 lg:grid-cols-[minmax(0,1fr)_23rem]">
      <section aria-label="Pantalla grande" className="flex flex-col gap-4">
        <MarcoEscenario marca={marca} className={`${claseAmbiente(ambiente)} overflow-hidden rounded-2xl`}>
          <Escenario
            diapositiva={d}
            fase={n ? 'resultados' : 'previa'}
            resultados={simularResultados(d, { n, semilla })}
            preguntas={simularPreguntas(d, { n, semilla })}
          />
        </MarcoEscenario>
        {admiteSimulacion(d) && (
          <div className="flex flex-wrap items-center gap-2.5">
            <Boton type="button" tamano="sm" disabled={n >= MAX_VOTOS} onClick={() => sumar(n ? 1 : LOTE)}>
              <Plus className="icono-boton size-4.5" strokeWidth={2.5} aria-hidden="true" />
              Simular voto
            </Boton>
            {n > 0 && (
              <Boton
                type="button"
                variante="secundario"
                tamano="sm"
                disabled={n >= MAX_VOTOS}
                onClick={() => sumar(LOTE)}
              >
                + {LOTE}
              </Boton>
            )}
            <p role="status" className="text-tinta-suave tabular-nums">
              {n > 0 && `${n} ${etiquetaSimuladas(d, n)}`}
            </p>
          </div>
        )}
      </section>
      <section aria-labelledby="vista-participante">
        <h3 id="vista-participante" className="mb-2 flex items-center gap-2 font-display font-semibold">
          <Smartphone className="size-4.5" aria-hidden="true" />
          Vista participante
        </h3>
        <div className="flex h-[min(40rem,70dvh)] flex-col overflow-y-auto rounded-[2rem] border-2 border-tinta bg-crema [--cabecera:0px] [--pie:0px] [container:movil/size]">
          <MovilPrevia diapositiva={d} marca={marca} ambiente={ambiente} />
        </div>
      </section>
    </div>
  )
}
