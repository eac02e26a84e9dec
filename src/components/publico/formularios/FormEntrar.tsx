'use client'
import type { FormEvent } from 'react'
import { Boton } from '@/components/ui/Boton'
import { pedirApi } from '../api'
import { ENLACE } from '../estilosWeb'
import { useTextos } from '../idioma'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import { CampoContrasena, CampoCorreo, CasillaVerificacion, MarcoFormulario, ResumenErrores } from './Campos'
import { conDestino, type Destino, destinoTrasEntrar } from './destino'
import { falloCorreo } from './requisitos'
import { escritoEn, FORMULARIO, useFormulario } from './useFormulario'

export function FormEntrar(destino: Destino) {
  const { cuentas } = useTextos()
  const { entrar: t, campos, validacion } = cuentas
  const { errores, enviando, resumen, ...formulario } = useFormulario()

  async function alEnviar(e: FormEvent<HTMLFormElement>) {
    e.preventDefault()
    const { email = '', password = '', recordar } = escritoEn(e.currentTarget)
    const correo = email.trim()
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
      formulario.rechazar({}, formulario.explicar(error, t.fallo))
    }
  }

  return (
    <MarcoFormulario
      titulo={t.titulo}
      subtitulo={t.subtitulo}
      pie={
        <>
          {t.sinCuenta}{' '}
          <EnlaceWeb href={conDestino('/registro', destino)} className={ENLACE}>
            {t.crearGratis}
          </EnlaceWeb>
        </>
      }
    >
      <form {...FORMULARIO} onSubmit={alEnviar}>
        <ResumenErrores {...resumen} etiquetas={campos} />
        <CampoCorreo error={errores.correo} autoComplete="username" />
        <CampoContrasena
          id="contrasena"
          etiqueta={campos.contrasena}
          error={errores.contrasena}
          name="password"
          autoComplete="current-password"
          required
          extra={
            <EnlaceWeb href="/recuperar" className={ENLACE}>
              {t.olvidada}
            </EnlaceWeb>
          }
        />
        <CasillaVerificacion id="recordar" name="recordar" defaultChecked>
          {t.recordar}
        </CasillaVerificacion>
        <Boton tamano="lg" cargando={enviando} className="w-full">
          {enviando ? t.enviando : t.enviar}
        </Boton>
      </form>
    </MarcoFormulario>
  )
}
