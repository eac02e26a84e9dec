'use client'
import { useState } from 'react'
import { USOS, type Uso, type UsuarioPublico } from '#shared/cuentas'
import { apiPresentador } from '@/components/comun/api-presentador'
import { useCuenta } from '@/components/comun/cuenta'
import { usePreferenciaBooleana } from '@/components/comun/preferencia'
import { Boton } from '@/components/ui/Boton'
import { CampoConEtiqueta, CampoTexto, CLASE_CAMPO, SelectorNativo } from '@/components/ui/Campos'
import { fechaLarga } from '../fechas'
import { Interruptor } from '../Interruptor'
import { PREF_ICONOS_BOTONES } from '../marco'
import { Resultado } from '../Resultado'
import { FalloEnCampo, useEnvio } from '../useEnvio'
import { FORMULARIO, Seccion } from './piezas'

/**
 * Typing this as a Record over Uso makes the compiler demand a text for each use, so adding one
 * without its label does not build. The order of the options comes from USOS, not from here.
 */
const TEXTOS_USO: Record<Uso, string> = {
  educacion: 'Educación y formación',
  empresa: 'Empresa y reuniones',
  eventos: 'Eventos',
  familia: 'Familia y amigos',
  otro: 'Otra cosa',
}

/**
 * Renders nothing until the user is known. Datos copies the user into its state on its first
 * render, so mounting it earlier would leave it without values to copy.
 */
export function Perfil() {
  const { usuario } = useCuenta()
  return (
    usuario && (
      <>
        <Datos usuario={usuario} />
        <Preferencias />
      </>
    )
  )
}

/** Los campos se llenan una vez: lo que se escribe no lo cambia la cuenta. */
function Datos({ usuario }: { usuario: UsuarioPublico }) {
  const { setUsuario } = useCuenta()
  const [nombre, setNombre] = useState(usuario.nombre)
  const [uso, setUso] = useState(usuario.uso)
  const { enviando, final, falloEn, enviar } = useEnvio()
  // Compares the trimmed name because that is what gets saved: "Ana " against a stored "Ana" is no
  // change and leaves the button off. An emptied name does count as a change, so it can be
  // submitted and answered with a message.
  const cambiado = nombre.trim() !== usuario.nombre || uso !== usuario.uso

  const guardar = () =>
    enviar(async () => {
      // Thrown inside the task so that it takes the same route as a server fault. The name given
      // here must match the one passed to falloEn, or the message would not reach its field.
      if (!nombre.trim()) throw new FalloEnCampo('nombre', 'Escribe tu nombre.')
      // Both values are sent even when only one of them changed.
      const cambios = { nombre: nombre.trim(), uso }
      // The account returned by the server replaces the shared one, so other components reading
      // useCuenta see the new name. The fields are not refilled; once the stored values match
      // them, cambiado turns false and the button goes off again.
      setUsuario(await apiPresentador('/cuenta', { method: 'PATCH', body: JSON.stringify(cambios) }))
      return 'Perfil guardado.'
    })

  return (
    <Seccion titulo="Perfil" texto={`En Velmot desde el ${fechaLarga(usuario.creadoEn)}.`}>
      <form
        onSubmit={e => {
          // Without this the browser would submit the form itself and reload the page.
          e.preventDefault()
          guardar()
        }}
        className={FORMULARIO}
      >
        <CampoTexto
          etiqueta="Nombre"
          fallo={falloEn('nombre')}
          valor={nombre}
          onCambio={setNombre}
          maxLength={80}
          autoComplete="name"
        />
        <CampoConEtiqueta
          etiqueta="Correo"
          ayuda="Es tu usuario para entrar. De momento no se puede cambiar."
          control={atributos => (
            <input {...atributos} value={usuario.correo} readOnly className={`${CLASE_CAMPO} bg-crema!`} />
          )}
        />
        <CampoConEtiqueta
          etiqueta="¿Para qué usas Velmot?"
          ayuda="Lo usamos para sugerirte plantillas."
          control={atributos => (
            <SelectorNativo
              {...atributos}
              caja="block"
              value={uso}
              onChange={e => setUso(e.target.value as Uso)}
            >
              {USOS.map(u => (
                <option key={u} value={u}>
                  {TEXTOS_USO[u]}
                </option>
              ))}
            </SelectorNativo>
          )}
        />
        <Boton tamano="sm" disabled={!cambiado} cargando={enviando} className="justify-self-start">
          Guardar cambios
        </Boton>
        <Resultado {...final} />
      </form>
    </Seccion>
  )
}

/**
 * Kept apart from Datos because it has no save step: the switch passes its value straight to the
 * preference, and no request to the account is made here.
 */
function Preferencias() {
  // The second argument is the default, so icons are shown until someone turns them off.
  const [conIconos, setConIconos] = usePreferenciaBooleana(PREF_ICONOS_BOTONES, true)
  return (
    <Seccion titulo="Preferencias" texto="Se guardan en este navegador.">
      <div className="max-w-2xl">
        <Interruptor
          etiqueta="Mostrar iconos en los botones"
          ayuda="Los botones con texto llevan un icono que ayuda a reconocerlos («+ Nueva presentación», «Probar demo»…). Apágalo si prefieres solo texto. Los botones que solo son un icono no cambian."
          conPalabra
          puesto={conIconos}
          onCambio={setConIconos}
        />
      </div>
    </Seccion>
  )
}
