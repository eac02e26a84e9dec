'use client'
import { type FormEvent, useState } from 'react'
import { MIN_CONTRASENA } from '#shared/cuentas'
import { Boton, claseBoton } from '@/components/ui/Boton'
import { ErrorApi, pedirApi } from '../api'
import { ENLACE } from '../estilosWeb'
import { useRuta, useTextos } from '../idioma'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import { CampoContrasena, MarcoFormulario, ResumenErrores } from './Campos'
import { requisitosContrasena } from './requisitos'
import { TituloHecho } from './TituloHecho'
import { escritoEn, FORMULARIO, useEscrito, useFormulario } from './useFormulario'

export function FormRestablecer({ token }: { token: string }) {
  const { cuentas } = useTextos()
  const { restablecer: t, campos, validacion, contrasena } = cuentas
  const ruta = useRuta()
  const { errores, enviando, resumen, ...formulario } = useFormulario()
  const [escrito, alEscribir] = useEscrito()
  const [hecho, setHecho] = useState(false)
  const leer = (de: Record<string, string>) => ({
    nueva: de['new-password'] ?? '',
    repetir: de['confirm-password'] ?? '',
  })

  async function alEnviar(e: FormEvent<HTMLFormElement>) {
    e.preventDefault()
    const { nueva, repetir } = leer(escritoEn(e.currentTarget))
    const valido = formulario.empezar({
      nueva: nueva.length < MIN_CONTRASENA ? validacion.contrasenaCorta : '',
      repetir: repetir ? (repetir === nueva ? '' : validacion.noCoinciden) : validacion.repetirVacio,
    })
    if (!valido) return
    try {
      await pedirApi('/cuenta/restablecer', 'POST', { token, nueva })
      setHecho(true)
    } catch (error) {
      formulario.rechazar({}, enlaceGastado(error) ? t.caducado : formulario.explicar(error, t.fallo))
    }
  }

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

  const { nueva, repetir } = leer(escrito)
  const [minimo, mezcla] = requisitosContrasena(nueva, contrasena)
  const coinciden = { texto: contrasena.coinciden, ok: nueva !== '' && nueva === repetir }
  return (
    <MarcoFormulario
      titulo={t.titulo}
      subtitulo={t.subtitulo}
      pie={
        <>
          {t.noFunciona}{' '}
          <EnlaceWeb href="/recuperar" className={ENLACE}>
            {t.pideOtro}
          </EnlaceWeb>
        </>
      }
    >
      <form {...FORMULARIO} {...alEscribir} onSubmit={alEnviar}>
        <ResumenErrores {...resumen} etiquetas={campos} />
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
        <Boton tamano="lg" cargando={enviando} className="w-full">
          {enviando ? t.enviando : t.enviar}
        </Boton>
      </form>
    </MarcoFormulario>
  )
}

const enlaceGastado = (e: unknown) =>
  e instanceof ErrorApi && (e.estado === 404 || e.estado === 410 || e.codigo === 'token_invalido')
