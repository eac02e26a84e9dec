/*
 * Asks for a title and has the server store a copy of a presentation as a template. The parent
 * opens the dialog by passing a presentation and closes it by passing null, which also discards
 * what the form held. On submit, pending changes are saved first if the caller gave a way to do
 * it, then the copy is requested, and the form gives way to a confirmation in the same dialog.
 */
import { Check } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import type { ResumenPresentacion } from '#shared/presentaciones'
import { apiPresentador } from '@/components/comun/api-presentador'
import { Boton } from '@/components/ui/Boton'
import { CampoTexto } from '@/components/ui/Campos'
import { Dialogo } from '@/components/ui/Dialogo'
import { BOTON_PRINCIPAL } from '../CabeceraSeccion'
import { Enlace } from '../Enlace'
import { Fallo } from '../Resultado'
import { useEnvio } from '../useEnvio'

type Origen = Pick<ResumenPresentacion, 'id' | 'titulo'>
interface Props {
  /** Abierto mientras la haya. */
  presentacion: Origen | null
  onCerrar: () => void
  /** Guarda antes lo que esté por guardar; false, si no ha podido. */
  antes?: () => Promise<boolean>
}

/** Una copia de la presentación en «Mis plantillas». */
export const GuardarPlantilla = ({ presentacion, ...resto }: Props) => (
  <Dialogo abierto={presentacion !== null} titulo="Guardar como plantilla" onCerrar={resto.onCerrar}>
    {presentacion && <Contenido key={presentacion.id} presentacion={presentacion} {...resto} />}
  </Dialogo>
)

function Contenido({ presentacion, onCerrar, antes }: Props & { presentacion: Origen }) {
  // The initial title is read just on mounting. The key by id in GuardarPlantilla mounts this
  // again for another presentation, so it does not inherit the previous title.
  const [titulo, setTitulo] = useState(presentacion.titulo)
  const [guardada, setGuardada] = useState(false)
  const { enviando, final, enviar } = useEnvio()

  function guardar(e: FormEvent) {
    e.preventDefault()
    // `required` accepts a title made of spaces; this does not, and neither does the disabled
    // state of the button.
    if (!titulo.trim()) return
    enviar(async () => {
      // It has to come before the request: the body carries just the title, so the copy is made
      // from what the server has stored, and unsaved edits would be left out. Throwing stops the
      // copy and gives the form a reason to show.
      if (antes && !(await antes())) throw new Error('No se pudieron guardar los cambios pendientes')
      await apiPresentador(`/presentaciones/${encodeURIComponent(presentacion.id)}/plantilla`, {
        method: 'POST',
        body: JSON.stringify({ titulo: titulo.trim() }),
      })
      // Reached after the request succeeds; a failure skips it and leaves the form with its title,
      // ready to try again.
      setGuardada(true)
      return undefined // lo dice el diálogo
    })
  }

  // Nothing sets this back to false: closing the dialog unmounts the content, and the next opening
  // starts with the form.
  if (guardada)
    return (
      <>
        <p role="status" className="flex gap-2">
          <Check className="mt-0.5 size-5 shrink-0 text-exito" strokeWidth={2.5} aria-hidden="true" />
          <span>
            Guardada en <b className="font-semibold">Mis plantillas</b>. La presentación original sigue igual.
          </span>
        </p>
        <div className="mt-6 flex flex-wrap justify-end gap-2.5">
          <Boton type="button" variante="secundario" tamano="sm" autoFocus onClick={onCerrar}>
            Seguir aquí
          </Boton>
          <Enlace href="/plantillas?ver=mias" className={BOTON_PRINCIPAL}>
            Ver mis plantillas
          </Enlace>
        </div>
      </>
    )
  return (
    <form onSubmit={guardar} className="flex flex-col gap-4">
      <p>Se guarda una copia que podrás reutilizar las veces que quieras desde «Plantillas».</p>
      <CampoTexto
        etiqueta="Título de la plantilla"
        valor={titulo}
        onCambio={setTitulo}
        maxLength={80}
        autoComplete="off"
        // Es lo único que se escribe aquí
        autoFocus
        required
      />
      <Fallo>{final.error && `No pudimos guardarla: ${final.error}`}</Fallo>
      <div className="mt-1 flex flex-wrap justify-end gap-2.5">
        <Boton type="button" variante="secundario" tamano="sm" onClick={onCerrar}>
          Cancelar
        </Boton>
        <Boton tamano="sm" disabled={!titulo.trim()} cargando={enviando}>
          Guardar plantilla
        </Boton>
      </div>
    </form>
  )
}
