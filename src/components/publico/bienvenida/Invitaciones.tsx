/*
 * Lets a new user bring others in, either by mail or by passing on the registration link.
 * Addresses build up in a list and go out through the server if it can send mail; otherwise the
 * visitor's own mail program opens with everything filled in. The sending function is also handed
 * to the parent through a ref, so the final button of the welcome can send what is still pending
 * and learn whether it may leave.
 */
import { Check, Copy, Mail, Share2, X } from 'lucide-react'
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { MAX_INVITACIONES } from '#shared/api'
import { RUTAS_CUENTA } from '#shared/cuentas'
import { compartir, sabeCompartir } from '@/components/comun/compartir'
import { rellenar } from '@/components/comun/rellenar'
import { useCarga } from '@/components/comun/useCarga'
import { useCopiar } from '@/components/comun/useCopiar'
import { mensajeErrorApi, pedirApi } from '../api'
import { BOTON, CODIGO, ENLACE, NOTA } from '../estilosWeb'
import { CampoTexto } from '../formularios/Campos'
import { IconoWeb } from '../IconoWeb'
import { useIdiomaWeb, useRuta, useTextos } from '../idioma'
import { TextoRico } from '../TextoRico'
import { partirCorreos, unirCorreos } from './correos'

/** Cómo llegan a este Velmot los demás. */
interface Red {
  /**
   * Joined directly to the registration path, just like location.origin when this is not known.
   */
  base: string
  publica: boolean
  /**
   * Whether the server sends the invitations itself. Until the answer arrives it counts as no.
   */
  correo: boolean
}

/** Manda lo que esté escrito, si hay algo; dice si ya no queda nada por enviar. */
export type EnviarInvitaciones = () => Promise<boolean>

interface Props {
  /** De quien invita. */
  nombre: string
  correo: string
  ref: Ref<EnviarInvitaciones>
}
/** El enlace para crear una cuenta aquí: por correo o a mano. */
export function Invitaciones({ nombre, correo, ref }: Props) {
  const { bienvenida: t } = useTextos()
  const idioma = useIdiomaWeb()
  const ruta = useRuta()
  // Sin saberlo, vale la dirección de esta página.
  const { datos: red } = useCarga<Red>('/red')
  // Starts from this page's origin and changes by itself once the network data arrives.
  const enlace = (red?.base ?? location.origin) + ruta(RUTAS_CUENTA.registro)
  return (
    <div className="flex flex-col gap-7">
      <p className="text-pretty">
        <TextoRico texto={red?.publica ? t.invitarTextoWeb : t.invitarTexto} idioma={idioma} />
      </p>
      <PorCorreo ref={ref} nombre={nombre} suyo={correo} enlace={enlace} enviaCorreo={red?.correo === true} />
      <PorEnlace enlace={enlace} />
      <p className={NOTA}>
        {t.compartirPlanes}{' '}
        <a
          href={ruta(RUTAS_CUENTA.planes)}
          target="_blank"
          rel="noopener"
          className={`${ENLACE} whitespace-nowrap`}
        >
          {t.verPlanes}
          <span className="sr-only">{t.nuevaPestana}</span>
        </a>
      </p>
    </div>
  )
}

interface PropsCorreo {
  ref: Ref<EnviarInvitaciones>
  nombre: string
  /** A este no se le manda nada. */
  suyo: string
  /**
   * Goes in the body of the mailto message; the request to the server doesn't carry it.
   */
  enlace: string
  /** Si no, se abre el programa de correo de quien invita. */
  enviaCorreo: boolean
}
/**
 * An address lives first in texto, while it is being typed, and then in lista once it is accepted.
 * Both the button and the parent send through enviar, which first moves any pending text into the
 * list.
 */
function PorCorreo({ ref, nombre, suyo, enlace, enviaCorreo }: PropsCorreo) {
  const { bienvenida: t, cuentas } = useTextos()
  const idioma = useIdiomaWeb()
  const campo = useRef<HTMLInputElement>(null)
  const [lista, setLista] = useState<string[]>([])
  const [texto, setTexto] = useState('')
  const [error, setError] = useState('')
  const [enviando, setEnviando] = useState(false)
  // Undefined hides the message; 0 is a result and would be shown in the plural.
  const [enviadas, setEnviadas] = useState<number>()
  /** La lista que ya está en el programa de correo. */
  const abierta = useRef<string[]>(null)

  /** Todo lo escrito o nada. */
  function anadir(escrito: string): string[] | null {
    // With nothing typed the current list is the answer, even if empty. Null is kept for text that
    // was rejected, and enviar relies on that difference.
    if (!escrito.trim()) return lista
    const union = unirCorreos(lista, escrito)
    if ('correos' in union) {
      setLista(union.correos)
      setTexto('')
      setError('')
      setEnviadas(undefined)
      // Returned as well as stored, because the state won't show the new list until the next
      // render and enviar needs it at once.
      return union.correos
    }
    // The typed text is left in the field so that it can be corrected.
    setError(
      'invalido' in union
        ? rellenar(t.correoInvalido, { correo: union.invalido })
        : rellenar(t.maxCorreos, { n: MAX_INVITACIONES }),
    )
    return null
  }

  function alEscribir(nuevo: string) {
    // A comma, semicolon or space after an address closes it and moves it to the list; until then
    // it is just text.
    if (/[,;\s]$/.test(nuevo) && partirCorreos(nuevo).length) return void anadir(nuevo)
    setTexto(nuevo)
    setError('')
  }

  async function enviar(): Promise<boolean> {
    const correos = anadir(texto)
    // An empty list returns true, since nothing is pending. Null returns false, because the field
    // still holds something that was not accepted.
    if (!correos?.length) return correos !== null
    if (!enviaCorreo) {
      // Keeps the very same array that goes into the state, so a later comparison by identity
      // tells whether the list has changed since.
      abierta.current = correos
      // Encoded because a space, "&" or line break in the text would otherwise break the mailto
      // address.
      const asunto = encodeURIComponent(rellenar(t.mailtoAsunto, { nombre }))
      const cuerpo = encodeURIComponent(rellenar(t.mailtoCuerpo, { enlace }))
      location.assign(`mailto:${correos.join(',')}?subject=${asunto}&body=${cuerpo}`)
      // The page can't know whether the message was really sent; handing it over is taken as
      // enough.
      return true
    }
    setEnviando(true)
    setError('')
    try {
      const { enviados } = await pedirApi<{ enviados: number }>('/cuenta/invitar', 'POST', {
        correos,
        idioma,
      })
      // The inviter's own address is left out of the count. With 3 addresses, one of them their
      // own, 2 are expected: 2 sent returns true, 1 shows the count but returns false, and 0 is
      // treated as a failure.
      const aOtros = correos.filter(c => c !== suyo).length
      // Being a plain Error, it reads as falloInvitar below. The list is not cleared, so the same
      // addresses can be tried again.
      if (aOtros && !enviados) throw new Error(t.falloInvitar)
      setEnviadas(enviados)
      setLista([])
      setTexto('')
      return enviados === aOtros
    } catch (e) {
      setError(mensajeErrorApi(e, idioma, cuentas.errores, t.falloInvitar))
      return false
    } finally {
      setEnviando(false)
    }
  }

  // Has no dependency list, so the parent gets a function that sees the list and text of the
  // latest render. If that list is already in the mail program and nothing else is typed, it
  // answers true without opening the program a second time.
  useImperativeHandle(ref, () => async () => (lista === abierta.current && !texto.trim()) || enviar())

  return (
    <div>
      {lista.length > 0 && (
        <ul aria-label={t.correosLista} className="mb-3 flex flex-wrap gap-2">
          {lista.map(correo => (
            <li
              key={correo}
              className="flex min-w-0 items-center rounded-full border border-tinta/20 bg-papel pl-4 font-semibold"
            >
              <span className="truncate">{correo}</span>
              <button
                type="button"
                aria-label={rellenar(t.quitarCorreo, { correo })}
                onClick={() => {
                  setLista(lista.filter(c => c !== correo))
                  // The pressed button vanishes with its address, so the focus would be lost
                  // without this.
                  campo.current?.focus()
                }}
                className="grid size-11 shrink-0 place-items-center rounded-full hover:bg-tinta/5"
              >
                <IconoWeb icono={X} className="size-4.5" />
              </button>
            </li>
          ))}
        </ul>
      )}
      <div className="flex flex-wrap items-start gap-3">
        <div className="flex-[1_1_16rem]">
          <CampoTexto
            ref={campo}
            id="correos"
            etiqueta={t.correosEtiqueta}
            ayuda={rellenar(t.correosAyuda, { n: MAX_INVITACIONES })}
            error={error}
            type="email"
            multiple
            autoComplete="off"
            placeholder={t.correosPlaceholder}
            value={texto}
            onChange={e => alEscribir(e.target.value)}
            onKeyDown={e => {
              if (e.key !== 'Enter') return
              // Enter adds the address instead of doing what the browser does by default.
              e.preventDefault()
              anadir(texto)
            }}
            onBlur={() => anadir(texto)}
          />
        </div>
        <button
          type="button"
          disabled={enviando}
          onClick={() => (lista.length || texto.trim() ? enviar() : setError(t.correosVacio))}
          className={`${BOTON.secundario} min-h-14`}
        >
          <IconoWeb icono={Mail} className="icono-boton size-5" />
          {enviando ? t.enviando : enviaCorreo ? t.enviarInvitaciones : t.abrirCorreo}
        </button>
      </div>
      <p role="alert" className="sr-only">
        {error}
      </p>
      <p role="status" className="mt-2 font-semibold text-exito empty:hidden">
        {enviadas === 1 && t.enviadaUna}
        {enviadas !== undefined && enviadas !== 1 && rellenar(t.enviadasVarias, { n: enviadas })}
      </p>
    </div>
  )
}

/**
 * Shows the link in full, so it can be selected by hand too. The share button appears only where
 * sabeCompartir says so, and a hidden status line announces the copy to those who can't see the
 * icon change.
 */
function PorEnlace({ enlace }: { enlace: string }) {
  const { bienvenida: t } = useTextos()
  const { copiado, copiar } = useCopiar()
  return (
    <div>
      <p className="font-display font-semibold text-lg">{t.oEnlace}</p>
      <div className="mt-2 flex flex-wrap items-center gap-3">
        <code className={`${CODIGO} mr-auto py-2`}>{enlace}</code>
        <button type="button" onClick={() => copiar(enlace)} className={BOTON.secundario}>
          <IconoWeb icono={copiado ? Check : Copy} className="icono-boton size-5" />
          {copiado ? t.copiado : t.copiar}
        </button>
        {sabeCompartir() && (
          <button
            type="button"
            onClick={() => compartir({ title: 'Velmot', text: t.compartirTexto, url: enlace })}
            className={BOTON.secundario}
          >
            <IconoWeb icono={Share2} className="icono-boton size-5" />
            {t.compartir}
          </button>
        )}
        <span role="status" className="sr-only">
          {copiado && t.copiado}
        </span>
      </div>
    </div>
  )
}
