/*
 * Takes a list of questions through two screens in one dialog: the form that gathers text or a
 * CSV, then a preview of the slides read from it. The text lives in useTraido, while Pasos holds
 * the parsed result, and a non-null result is what switches to the preview. Going back drops that
 * result but leaves the text alone. From the preview the slides go either to the caller through
 * onAnadir or into a new presentation on the server, and both ways end by emptying the stored text
 * and closing.
 */
import { Zap } from 'lucide-react'
import { useRouter } from 'next/navigation'
import { startTransition, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import { type Diapositiva, tienePuntos } from '#shared/diapositivas'
import type { Presentacion, ResultadoImportacion } from '#shared/presentaciones'
import type { Ambiente } from '#shared/temas'
import { apiPresentador } from '@/components/comun/api-presentador'
import { duplicarDiapositivas, nuevaPresentacion } from '@/components/comun/diapos'
import { Dialogo } from '@/components/ui/Dialogo'
import { conCarpetaAbierta } from '../carpeta-abierta'
import { FormularioRapido } from './FormularioRapido'
import { esTabla } from './leer'
import { useTraido } from './useTraido'
import { VistaPrevia } from './VistaPrevia'

interface Props {
  onCerrar: () => void
  /** Con ella, las diapositivas también se pueden añadir a la presentación abierta. */
  onAnadir?: (diapositivas: Diapositiva[]) => void
  /** Si entran todas en la abierta. */
  caben?: (diapositivas: Diapositiva[]) => boolean
  /** El de una presentación nueva. */
  ambiente?: Ambiente
}

/** De una lista de preguntas a diapositivas. */
export const CrearRapido = ({ abierto, ...p }: Props & { abierto: boolean }) => (
  <Dialogo
    abierto={abierto}
    titulo={
      <span className="flex items-center gap-2.5">
        <Zap className="size-6 shrink-0" strokeWidth={2} aria-hidden="true" />
        Crear rápido
      </span>
    }
    onCerrar={p.onCerrar}
    ancho="52rem"
  >
    <Pasos {...p} />
  </Dialogo>
)

/**
 * A single ocupado value covers both requests, so each screen compares it with its own word to
 * know whether to show its button as loading.
 */
function Pasos({ onCerrar, onAnadir, caben, ambiente = 'fiesta' }: Props) {
  const router = useRouter()
  const [previa, setPrevia] = useState<ResultadoImportacion | null>(null)
  const [error, setError] = useState<string | null>(null)
  const [ocupado, setOcupado] = useState<'previa' | 'nueva' | null>(null)
  const traido = useTraido(setError)

  // Only for slides that found a home: it wipes the stored text, whereas cancelling keeps it for
  // the next opening.
  function terminar() {
    traido.vaciar()
    onCerrar()
  }

  // Text whose non-blank lines all have their last tab beyond index 3 goes as csv even from the
  // paste tab, so cells copied from a spreadsheet work there; otherwise the chosen tab decides the
  // format.
  async function ver() {
    setOcupado('previa')
    setError(null)
    const { texto, modo } = traido
    try {
      const { diapositivas, avisos = [] } = await apiPresentador<ResultadoImportacion>('/importar', {
        method: 'POST',
        body: JSON.stringify({ texto, formato: esTabla(texto) ? 'csv' : modo }),
        sinRedirigir: true,
      })
      // An empty result still moves on to the preview, where the error set next is shown along
      // with the notices.
      setPrevia({ diapositivas: duplicarDiapositivas(diapositivas), avisos })
      if (!diapositivas.length) setError('No encontramos ninguna pregunta. Revisa el formato con el ejemplo.')
    } catch (e) {
      setError(`No pudimos leerlo: ${(e as Error).message}`)
    }
    setOcupado(null)
  }

  async function crear(diapositivas: Diapositiva[]) {
    setOcupado('nueva')
    setError(null)
    // One scored slide is enough: nine polls and one scored question make a reto, and only a list
    // with no points at all becomes a charla.
    const tipo = diapositivas.some(tienePuntos) ? 'reto' : 'charla'
    const titulo = tipo === 'reto' ? 'Reto rápido' : 'Charla rápida'
    // Title and slides come after the spread so that they win over those of the blank
    // presentation.
    const body = JSON.stringify({ ...nuevaPresentacion(tipo, ambiente), titulo, diapositivas })
    try {
      const { id } = await apiPresentador<Presentacion>(conCarpetaAbierta('/presentaciones'), {
        method: 'POST',
        body,
        sinRedirigir: true,
      })
      // On success ocupado stays at 'nueva', so the button keeps loading until the editor replaces
      // this page; only a failure releases it.
      startTransition(() => {
        router.push(RUTAS_APP.editar(id))
        terminar()
      })
    } catch (e) {
      setError(`No pudimos crear la presentación: ${(e as Error).message}`)
      setOcupado(null)
    }
  }

  return previa ? (
    <VistaPrevia
      {...previa}
      error={error}
      creando={ocupado === 'nueva'}
      sobran={caben?.(previa.diapositivas) === false}
      onVolver={() => setPrevia(null)}
      onCrear={() => crear(previa.diapositivas)}
      onAnadir={
        onAnadir &&
        (() => {
          onAnadir(previa.diapositivas)
          terminar()
        })
      }
    />
  ) : (
    <FormularioRapido
      traido={traido}
      error={error}
      leyendo={ocupado === 'previa'}
      onVer={ver}
      onCancelar={() => {
        // The text survives a cancel; what changes is that leaving the page no longer asks for
        // confirmation until the form is mounted again.
        traido.cancelar()
        onCerrar()
      }}
    />
  )
}
