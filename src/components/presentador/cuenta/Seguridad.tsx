'use client'
import { useState } from 'react'
import { MIN_CONTRASENA } from '#shared/cuentas'
import { apiPresentador } from '@/components/comun/api-presentador'
import { Boton } from '@/components/ui/Boton'
import { Resultado } from '../Resultado'
import { FalloEnCampo, useEnvio } from '../useEnvio'
import { CampoClave, FORMULARIO, Seccion } from './piezas'

/**
 * Serves as the starting state, as the value that empties the form after a change, and as the
 * source of the field names escribir accepts.
 */
const VACIAS = { actual: '', nueva: '', repetida: '' }

export function Seguridad() {
  const [claves, setClaves] = useState(VACIAS)
  const { enviando, final, falloEn, enviar, olvidar } = useEnvio()
  // Makes one handler per field. It builds on the previous state, so writing in one field keeps
  // what the other two hold.
  const escribir = (cual: keyof typeof VACIAS) => (valor: string) =>
    setClaves(antes => ({ ...antes, [cual]: valor }))

  // Runs the checks and the request inside enviar, so a failed check and a refused request are
  // told the same way. The name given to FalloEnCampo must match the one its field asks falloEn
  // for.
  const cambiar = () =>
    enviar(async () => {
      // The values of the render that was submitted: typing while the request is under way does
      // not change what is sent.
      const { actual, nueva, repetida } = claves
      // The checks go in order and the first failure ends the attempt, so one message shows at a
      // time and nothing reaches the server.
      if (nueva.length < MIN_CONTRASENA)
        throw new FalloEnCampo('nueva', `La contraseña nueva necesita al menos ${MIN_CONTRASENA} caracteres.`)
      if (nueva !== repetida) throw new FalloEnCampo('repetida', 'Las dos contraseñas nuevas no coinciden.')
      // Compared here only to spare a request that would change nothing.
      if (nueva === actual)
        throw new FalloEnCampo('nueva', 'La contraseña nueva tiene que ser distinta de la actual.')
      // The repeated password stays here, as it only guards against typing mistakes. No check
      // above uses "credenciales", the name the current password field listens for.
      await apiPresentador('/cuenta/contrasena', {
        method: 'POST',
        body: JSON.stringify({ actual, nueva }),
        sinRedirigir: true,
      })
      // Reached only if the request succeeded; after a failure the fields keep what was typed.
      setClaves(VACIAS)
      return 'Contraseña cambiada. La próxima vez entra con la nueva.'
    })

  return (
    <Seccion
      titulo="Cambiar contraseña"
      texto={`Usa al menos ${MIN_CONTRASENA} caracteres. Una frase corta que recuerdes es más segura que una palabra rara.`}
    >
      <form
        onSubmit={e => {
          // Otherwise the browser would submit the form itself and reload the page.
          e.preventDefault()
          cambiar()
        }}
        // De lo que falta por escribir avisa el navegador: lo de antes ya no viene al caso.
        onInvalidCapture={olvidar}
        className={FORMULARIO}
      >
        <CampoClave
          etiqueta="Contraseña actual"
          fallo={falloEn('credenciales')}
          valor={claves.actual}
          onCambio={escribir('actual')}
          autoComplete="current-password"
          required
        />
        <CampoClave
          etiqueta="Contraseña nueva"
          fallo={falloEn('nueva')}
          ayuda={`Mínimo ${MIN_CONTRASENA} caracteres.`}
          valor={claves.nueva}
          onCambio={escribir('nueva')}
          autoComplete="new-password"
          minLength={MIN_CONTRASENA}
          required
        />
        <CampoClave
          etiqueta="Repite la contraseña nueva"
          fallo={falloEn('repetida')}
          valor={claves.repetida}
          onCambio={escribir('repetida')}
          autoComplete="new-password"
          required
        />
        <Boton tamano="sm" cargando={enviando} className="justify-self-start">
          Cambiar contraseña
        </Boton>
        <Resultado {...final} />
      </form>
    </Seccion>
  )
}
