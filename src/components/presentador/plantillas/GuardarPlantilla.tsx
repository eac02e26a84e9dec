import { Check } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { apiPresentador } from '@/components/comun/api-presentador'
import { Boton } from '@/components/ui/Boton'
import { CampoTexto } from '@/components/ui/Campos'
import { Dialogo } from '@/components/ui/Dialogo'
import { BOTON_PRINCIPAL } from '../CabeceraSeccion'
import { Enlace } from '../Enlace'

interface Origen {
  id: string
  titulo: string
}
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
  const [titulo, setTitulo] = useState(presentacion.titulo)
  const [etapa, setEtapa] = useState<'editando' | 'guardando' | 'hecho'>('editando')
  const [error, setError] = useState<string | null>(null)

  async function guardar(e: FormEvent) {
    e.preventDefault()
    if (!titulo.trim()) return
    setEtapa('guardando')
    setError(null)
    try {
      if (antes && !(await antes())) throw new Error('No se pudieron guardar los cambios pendientes')
      await apiPresentador(`/presentaciones/${encodeURIComponent(presentacion.id)}/plantilla`, {
        method: 'POST',
        body: JSON.stringify({ titulo: titulo.trim() }),
      })
      setEtapa('hecho')
    } catch (e) {
      setError((e as Error).message)
      setEtapa('editando')
    }
  }

  if (etapa === 'hecho')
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
      {error && (
        <p role="alert" className="font-medium text-error wrap-anywhere">
          No pudimos guardarla: {error}
        </p>
      )}
      <div className="mt-1 flex flex-wrap justify-end gap-2.5">
        <Boton type="button" variante="secundario" tamano="sm" onClick={onCerrar}>
          Cancelar
        </Boton>
        <Boton tamano="sm" disabled={!titulo.trim()} cargando={etapa === 'guardando'}>
          Guardar plantilla
        </Boton>
      </div>
    </form>
  )
}
