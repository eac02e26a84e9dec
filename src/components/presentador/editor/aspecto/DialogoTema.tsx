/*
 * Asks for the name of a theme, for a new one or for one already saved, and waits for the caller
 * to store it. DialogoTema sets the title and the frame; Formulario keeps the text, the error and
 * the busy state. A successful save closes the dialog, and a failed one leaves it open with what
 * was typed.
 */
import { type FormEvent, type ReactNode, useId, useState } from 'react'
import { MAX_NOMBRE_TEMA } from '#shared/temas'
import { esLimitePlan } from '@/components/comun/api-presentador'
import { permite, useCuenta } from '@/components/comun/cuenta'
import { Boton } from '@/components/ui/Boton'
import { CampoConEtiqueta, CLASE_CAMPO } from '@/components/ui/Campos'
import { Dialogo } from '@/components/ui/Dialogo'
import { AvisoPro } from '../../cuenta/Limites'

interface PropsFormulario {
  /**
   * Its absence means a new theme and changes the title of the dialog.
   */
  nombre?: string
  /** Cómo se ve. */
  muestra: ReactNode
  /**
   * Has to reject when saving fails: a promise that resolves is taken as saved and closes the
   * dialog.
   */
  onGuardar: (nombre: string) => Promise<void>
  onCerrar: () => void
}
interface Props extends PropsFormulario {
  abierto: boolean
}

/** Ponerle nombre a un tema propio. */
export const DialogoTema = ({ abierto, ...p }: Props) => (
  <Dialogo
    abierto={abierto}
    titulo={p.nombre === undefined ? 'Guardar este tema' : 'Cambiar el nombre'}
    onCerrar={p.onCerrar}
  >
    <Formulario {...p} />
  </Dialogo>
)

function Formulario({ nombre: inicial = '', muestra, onGuardar, onCerrar }: PropsFormulario) {
  // Only adds the notice. The button still works, and a refusal because of the plan comes back as
  // an error of onGuardar.
  const incluido = permite(useCuenta().plan, 'marcaPropia')
  const [nombre, setNombre] = useState(inicial)
  // Empty means no error, which also hides the paragraph; typing clears it.
  const [error, setError] = useState('')
  const [ocupado, setOcupado] = useState(false)
  const idError = useId()

  async function alEnviar(e: FormEvent) {
    e.preventDefault()
    // Stops before the button turns busy, so a name made of spaces never reaches onGuardar.
    if (!nombre.trim()) return setError('Ponle un nombre al tema.')
    setOcupado(true)
    try {
      await onGuardar(nombre.trim())
      onCerrar()
    } catch (e) {
      // Lo que no entra en el plan lo cuenta su propio aviso.
      setError(esLimitePlan(e) ? '' : (e as Error).message)
      // Frees the button so that saving can be tried again with the same text.
      setOcupado(false)
    }
  }
  return (
    <form onSubmit={alEnviar} noValidate className="flex flex-col gap-4">
      <div className="overflow-hidden rounded-xl border border-linea">{muestra}</div>
      <CampoConEtiqueta
        etiqueta="Nombre"
        control={atributos => (
          <input
            {...atributos}
            aria-invalid={error ? true : undefined}
            aria-errormessage={idError}
            value={nombre}
            maxLength={MAX_NOMBRE_TEMA}
            placeholder="Feria de ciencias"
            onChange={e => {
              setNombre(e.target.value)
              setError('')
            }}
            className={CLASE_CAMPO}
          />
        )}
      />
      <p id={idError} role="alert" className="font-medium text-error empty:hidden">
        {error}
      </p>
      {!incluido && (
        <AvisoPro texto="Los temas propios y el logo son del plan Pro. Puedes probarlos aquí; para guardarlos y presentar con ellos, mejora tu plan." />
      )}
      <Boton tamano="sm" cargando={ocupado} className="self-end">
        Guardar
      </Boton>
    </form>
  )
}
