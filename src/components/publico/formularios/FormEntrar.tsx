'use client'
import { pedirApi } from '../api'
import { ENLACE } from '../estilosWeb'
import { useTextos } from '../idioma'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import { CampoContrasena, CampoCorreo, CamposJuntos, CasillaVerificacion } from './Campos'
import { conDestino, destinoTrasEntrar } from './destino'
import { Desvio, Formulario, MarcoFormulario } from './Formulario'
import { falloCorreo } from './requisitos'
import { useDestino } from './useDestino'
import { type Escrito, useFormulario } from './useFormulario'

/**
 * Signs a person in with email and password, then leaves for the destination the page was opened
 * with. The submit handler first hands its field checks to the form state, calls the server only
 * if they pass, and turns a failure into a message for the whole form. The same destination is
 * added to the registration link, so switching forms does not lose it.
 */
export function FormEntrar() {
  const destino = useDestino()
  const { cuentas } = useTextos()
  const { entrar: t, campos, validacion } = cuentas
  const { errores, estado, ...formulario } = useFormulario()

  // An unticked checkbox is missing from the submitted data and a ticked one without a value
  // arrives as 'on', hence the comparison when sending. The email is trimmed, but the password
  // goes as typed, because a space can be part of it.
  async function alEnviar({ email = '', password = '', recordar }: Escrito) {
    const correo = email.trim()
    // The keys are the ids of the fields and an empty string means no error. A good email with an
    // empty password gives an empty correo and the contrasenaVacia text, so nothing is sent.
    const valido = formulario.empezar({
      correo: falloCorreo(correo, validacion.correoVacio, validacion.correoIncompleto),
      contrasena: password ? '' : validacion.contrasenaVacia,
    })
    if (!valido) return
    try {
      await pedirApi('/cuenta/entrar', 'POST', { correo, contrasena: password, recordar: recordar === 'on' })
      // Una carga entera: lo que el servidor dibujó para quien no había entrado ya no vale.
      location.replace(destinoTrasEntrar(destino))
    } catch (error) {
      // The empty object marks no field: the failure is shown for the form as a whole, not pinned
      // on the email or the password.
      formulario.rechazar({}, formulario.explicar(error, t.fallo))
    }
  }

  return (
    <MarcoFormulario
      titulo={t.titulo}
      subtitulo={t.subtitulo}
      pie={
        <Desvio pregunta={t.sinCuenta} href={conDestino('/registro', destino)}>
          {t.crearGratis}
        </Desvio>
      }
    >
      <Formulario estado={estado} etiquetas={campos} textos={t} alEnviar={alEnviar}>
        <CamposJuntos>
          <CampoCorreo error={errores.correo} autoComplete="username" />
          <CampoContrasena
            id="contrasena"
            etiqueta={campos.contrasena}
            error={errores.contrasena}
            name="password"
            autoComplete="current-password"
            required
            extra={
              <EnlaceWeb
                href="/recuperar"
                className={`${ENLACE} mt-2 inline-flex min-h-8 items-center text-sm`}
              >
                {t.olvidada}
              </EnlaceWeb>
            }
          />
        </CamposJuntos>
        <CasillaVerificacion id="recordar" name="recordar" defaultChecked>
          {t.recordar}
        </CasillaVerificacion>
      </Formulario>
    </MarcoFormulario>
  )
}
