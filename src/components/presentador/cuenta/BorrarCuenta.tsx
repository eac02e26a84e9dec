/*
 * Deletes the signed-in account after two confirmations, the typed word BORRAR and the password.
 * The form state decides whether the delete button is live, and submitting runs a DELETE request
 * inside enviar from useEnvio. Its outcome comes back as the busy button, a fault on the password
 * field or the general result. When the deletion succeeds, the browser leaves the page and no
 * message is shown here.
 */
import { type FormEvent, useState } from 'react'
import { apiPresentador } from '@/components/comun/api-presentador'
import { Boton } from '@/components/ui/Boton'
import { CampoTexto } from '@/components/ui/Campos'
import { Dialogo } from '@/components/ui/Dialogo'
import { Resultado } from '../Resultado'
import { useEnvio } from '../useEnvio'
import { CampoClave } from './piezas'

interface Props {
  abierto: boolean
  correo: string
  onCerrar: () => void
}

/** Lo escrito se va con el diálogo: abierto de nuevo, está vacío. */
export const BorrarCuenta = ({ abierto, ...resto }: Props) => (
  <Dialogo abierto={abierto} titulo="¿Borrar tu cuenta para siempre?" onCerrar={resto.onCerrar} ancho="30rem">
    <Contenido {...resto} />
  </Dialogo>
)

function Contenido({ correo, onCerrar }: Omit<Props, 'abierto'>) {
  const [palabra, setPalabra] = useState('')
  const [contrasena, setContrasena] = useState('')
  const { enviando, final, falloEn, enviar } = useEnvio()
  // El campo lo enseña todo en mayúsculas.
  const seguro = palabra.trim().toUpperCase() === 'BORRAR' && contrasena !== ''

  function borrar(e: FormEvent) {
    e.preventDefault()
    // The disabled button already stops a normal submit, and this repeats the rule at the handler
    // itself. Typing " borrar " with a password passes, because trimming and upper-casing give
    // BORRAR; "BORRA" or an empty password does not.
    if (!seguro) return
    enviar(async () => {
      // A failed request throws here, so the redirect below is skipped and the dialog stays open
      // with the fault.
      await apiPresentador('/cuenta', {
        method: 'DELETE',
        body: JSON.stringify({ contrasena }),
        sinRedirigir: true,
      })
      // Replaces the current history entry, so the Back button does not return to the page of a
      // deleted account.
      location.replace('/?cuenta=borrada')
      // This promise never settles, so the task stays pending while the browser navigates, instead
      // of ending like an ordinary send.
      return new Promise<undefined>(() => {}) // hasta que la página se va
    })
  }

  return (
    <form onSubmit={borrar} className="flex flex-col gap-4">
      <p className="wrap-anywhere">
        Se borrará <b className="font-semibold">{correo}</b> con todas tus presentaciones y los resultados de
        todas tus sesiones, también con presentaciones de otras personas. Sus puntos dejan de contar en las
        ligas. No se puede deshacer.
      </p>
      <CampoTexto
        etiqueta="Escribe BORRAR para confirmar"
        valor={palabra}
        onCambio={setPalabra}
        autoComplete="off"
        spellCheck={false}
        className="font-mono uppercase"
      />
      <CampoClave
        etiqueta="Tu contraseña"
        fallo={falloEn('credenciales')}
        valor={contrasena}
        onCambio={setContrasena}
        autoComplete="current-password"
      />
      <Resultado {...final} />
      <div className="flex flex-wrap justify-end gap-2.5">
        <Boton type="button" variante="fantasma" tamano="sm" onClick={onCerrar}>
          Cancelar
        </Boton>
        <Boton variante="peligro" tamano="sm" disabled={!seguro} cargando={enviando}>
          Borrar mi cuenta
        </Boton>
      </div>
    </form>
  )
}
