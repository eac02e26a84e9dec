'use client'
import { ArrowRight, Copy } from 'lucide-react'
import { useState } from 'react'
import { interpolarNodos } from '@/components/comun/rellenar'
import { useCarga } from '@/components/comun/useCarga'
import { useCopiar } from '@/components/comun/useCopiar'
import { Boton, claseBoton } from '@/components/ui/Boton'
import { ErrorApi, pedirApi } from '../api'
import { ENLACE } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { useRuta, useTextos } from '../idioma'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import { CampoCorreo } from './Campos'
import { Desvio, Formulario, MarcoFormulario } from './Formulario'
import { falloCorreo } from './requisitos'
import { TituloHecho } from './TituloHecho'
import { type Escrito, useFormulario } from './useFormulario'

/**
 * Asks for an email, requests a password reset link and then swaps the form for a confirmation.
 * The request may return a local link; it is stored with the email in a single state value, whose
 * presence decides which of the two views is drawn. With a link, the confirmation offers to open
 * or copy it; without one, it explains what to expect, depending on whether the server says it
 * sends mail.
 */
interface Hecho {
  correo: string
  /** Solo para quien está delante del ordenador de Velmot. */
  enlace?: string
}

export function FormRecuperar() {
  const { cuentas } = useTextos()
  const { recuperar: t, campos, validacion } = cuentas
  const { errores, estado, ...formulario } = useFormulario()
  const [hecho, setHecho] = useState<Hecho | null>(null)
  // Loaded apart from the form and read only by the confirmation. Until there is data, red?.correo
  // is undefined and counts as no mail.
  const { datos: red } = useCarga<{ correo: boolean }>('/red')

  async function alEnviar({ email = '' }: Escrito) {
    const correo = email.trim()
    // The email is the only check, so an empty or incomplete one ends here and no request goes
    // out.
    const valido = formulario.empezar({
      correo: falloCorreo(correo, validacion.correoCuentaVacio, validacion.correoIncompletoCorto),
    })
    if (!valido) return
    try {
      const { enlaceLocal } = await pedirApi<{ enlaceLocal?: string }>('/cuenta/recuperar', 'POST', {
        correo,
      })
      // Keeps the trimmed email, the same one that was sent, because the form and its field are
      // gone once this is set.
      setHecho({ correo, enlace: enlaceLocal })
    } catch (error) {
      // En los demás formularios, a quien insiste se le dice que recupere la contraseña.
      const demasiadas = error instanceof ErrorApi && error.estado === 429
      // A 429 skips explicar and uses the text of this form, since advice to recover the password
      // would send people back to where they already are.
      formulario.rechazar({}, demasiadas ? t.fallo : formulario.explicar(error, t.fallo))
    }
  }

  // This return must stay below all the hooks; above them, React would see fewer hook calls once
  // hecho is set and fail.
  if (hecho) return <EnlaceListo {...hecho} enviaCorreo={red?.correo} />
  return (
    <MarcoFormulario
      titulo={t.titulo}
      subtitulo={t.subtitulo}
      pie={
        <Desvio pregunta={t.acordado} href="/entrar">
          {t.entra}
        </Desvio>
      }
    >
      <Formulario estado={estado} etiquetas={campos} textos={t} alEnviar={alEnviar}>
        <CampoCorreo error={errores.correo} autoComplete="email" />
      </Formulario>
    </MarcoFormulario>
  )
}

/** Dice lo mismo haya o no una cuenta con ese correo. */
function EnlaceListo({ correo, enlace, enviaCorreo }: Hecho & { enviaCorreo?: boolean }) {
  const t = useTextos().cuentas.recuperar
  const ruta = useRuta()
  // A local link takes priority over the mail setting. Only without one does enviaCorreo choose
  // between t.porCorreo and t.sinEnlace.
  return (
    <MarcoFormulario
      titulo={t.hechoTitulo}
      pie={
        <EnlaceWeb href="/entrar" className={ENLACE}>
          {t.volver}
        </EnlaceWeb>
      }
    >
      <TituloHecho>{t.hechoSr}</TituloHecho>
      <p>{interpolarNodos(t.hechoTexto, { correo: <strong className="break-words">{correo}</strong> })}</p>
      {enlace ? (
        <>
          <p>{interpolarNodos(t.hechoLocal, { local: <strong>{t.enLocal}</strong> })}</p>
          <EnlaceLocal camino={ruta(enlace)} />
        </>
      ) : (
        <p className="text-tinta-suave">{enviaCorreo ? t.porCorreo : t.sinEnlace}</p>
      )}
    </MarcoFormulario>
  )
}

/**
 * The path is shown and opened as it is, but copied as a full address so that it works when pasted
 * elsewhere. It is built inside the click handler because location does not exist while rendering
 * on the server. The live paragraph stays mounted and only its text changes, which is what makes
 * screen readers announce the copy.
 */
function EnlaceLocal({ camino }: { camino: string }) {
  const t = useTextos().cuentas.recuperar
  const { copiado, copiar } = useCopiar()
  return (
    <div className="flex flex-col gap-4">
      <p className="break-all rounded-boton bg-tinta/5 px-4 py-3 font-mono text-sm">{camino}</p>
      <a href={camino} className={`${claseBoton('primario', 'md')} w-full`}>
        {t.crearNueva}
        <IconoWeb icono={ArrowRight} className="size-5" />
      </a>
      <Boton
        type="button"
        variante="secundario"
        onClick={() => copiar(new URL(camino, location.origin).href)}
        className="w-full"
      >
        <IconoWeb icono={Copy} className="size-5" />
        {copiado ? t.copiado : t.copiar}
      </Boton>
      <p className="sr-only" aria-live="polite">
        {copiado && t.copiadoSr}
      </p>
    </div>
  )
}
