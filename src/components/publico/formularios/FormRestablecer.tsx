'use client'
import { useState } from 'react'
import { MIN_CONTRASENA } from '#shared/cuentas'
import { claseBoton } from '@/components/ui/Boton'
import { ErrorApi, pedirApi } from '../api'
import { useRuta, useTextos } from '../idioma'
import { CampoContrasena } from './Campos'
import { Desvio, Formulario, MarcoFormulario } from './Formulario'
import { requisitosContrasena } from './requisitos'
import { TituloHecho } from './TituloHecho'
import { type Escrito, useEscrito, useFormulario } from './useFormulario'

/**
 * Sets a new password using the token received, then replaces the form with a confirmation that
 * leads to signing in. The typed text is mirrored in state only to update the requirement list as
 * the person writes; the submit handler reads the form's own data and repeats the checks that
 * matter. A spent or unknown link gets its own message, apart from other failures.
 */
export function FormRestablecer({ token }: { token: string }) {
  const { cuentas } = useTextos()
  const { restablecer: t, campos, validacion, contrasena } = cuentas
  const ruta = useRuta()
  const { errores, estado, ...formulario } = useFormulario()
  const [escrito, alEscribir] = useEscrito()
  const [hecho, setHecho] = useState(false)

  async function alEnviar({ 'new-password': nueva = '', 'confirm-password': repetir = '' }: Escrito) {
    const distintas = repetir === nueva ? '' : validacion.noCoinciden
    // An empty repetition has its own text, which wins over the mismatch: with a new password
    // written and nothing repeated, distintas already holds noCoinciden but repetirVacio is shown.
    // Only length and match block the form; the mezcla rule is just displayed.
    const valido = formulario.empezar({
      nueva: nueva.length < MIN_CONTRASENA ? validacion.contrasenaCorta : '',
      repetir: repetir ? distintas : validacion.repetirVacio,
    })
    if (!valido) return
    try {
      // Sends the password once and without trimming; the repetition never leaves the page.
      await pedirApi('/cuenta/restablecer', 'POST', { token, nueva })
      setHecho(true)
    } catch (error) {
      formulario.rechazar({}, enlaceGastado(error) ? t.caducado : formulario.explicar(error, t.fallo))
    }
  }

  // Placed after every hook, so the number of hook calls stays the same when hecho changes.
  if (hecho)
    return (
      <MarcoFormulario titulo={t.hechoTitulo}>
        <TituloHecho>{t.hechoTitulo}</TituloHecho>
        <p>{t.hechoTexto}</p>
        {/* Una carga entera: todas las sesiones de la cuenta se han cerrado, también la de la cabecera. */}
        <a href={ruta('/entrar')} className={`${claseBoton('primario', 'lg')} w-full`}>
          {t.entrar}
        </a>
      </MarcoFormulario>
    )

  const { 'new-password': nueva = '', 'confirm-password': repetir } = escrito
  // No name or email is known here, so the check runs without personal data and only the first two
  // rules are taken. Their order matters, as they are picked by position.
  const [minimo, mezcla] = requisitosContrasena(nueva, contrasena)
  // Two fields typed in and then cleared are both '', which would count as equal; the first
  // condition keeps the requirement pending until there is a password. Before typing, repetir is
  // undefined and does not match either.
  const coinciden = { texto: contrasena.coinciden, ok: nueva !== '' && nueva === repetir }
  return (
    <MarcoFormulario
      titulo={t.titulo}
      subtitulo={t.subtitulo}
      pie={
        <Desvio pregunta={t.noFunciona} href="/recuperar">
          {t.pideOtro}
        </Desvio>
      }
    >
      <Formulario {...alEscribir} estado={estado} etiquetas={campos} textos={t} alEnviar={alEnviar}>
        {/* Los gestores de contraseñas buscan de quién es. */}
        <input type="text" name="username" autoComplete="username" defaultValue="" readOnly hidden />
        <CampoContrasena
          id="nueva"
          etiqueta={campos.nueva}
          error={errores.nueva}
          requisitos={[minimo, mezcla, coinciden]}
          name="new-password"
          autoComplete="new-password"
          minLength={MIN_CONTRASENA}
          required
        />
        <CampoContrasena
          id="repetir"
          etiqueta={campos.repetir}
          error={errores.repetir}
          name="confirm-password"
          autoComplete="new-password"
          required
        />
      </Formulario>
    </MarcoFormulario>
  )
}

/**
 * Accepts either the status or the code as a sign that the link no longer works: 404, 410 or
 * 'token_invalido' under any status. Failures that are not an ErrorApi, such as a lost connection
 * surfacing as another error, give false and get the general explanation.
 */
const enlaceGastado = (e: unknown) =>
  e instanceof ErrorApi && (e.estado === 404 || e.estado === 410 || e.codigo === 'token_invalido')
