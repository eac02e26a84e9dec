/*
 * Takes a photo from the camera or the gallery, compresses it, previews it and hands it to the
 * parent's `enviar`. The draft `foto` drives everything: empty shows the two ways to pick an
 * image, and filled shows the preview with repeat and send. Compressing and sending both run
 * through the same `useEnvio`, so they share one busy flag and one error message.
 */
import { Camera, Image as Imagen } from 'lucide-react'
import { type ChangeEvent, type ReactNode, useEffect, useRef } from 'react'
import { comprimirImagen } from '@/components/comun/imagen'
import { Boton } from '@/components/ui/Boton'
import { useBorrador } from '../piezas/borradores'
import { useEnvio } from '../piezas/useEnvio'
import { PieRespuesta } from '../respuestas/BotonEnviar'
import { useTextosBusqueda } from '../textosBusqueda'

interface Props {
  /** Para qué es. */
  de: string
  /** Devuelve por qué no ha podido ser, o null. */
  enviar: (imagen: string) => Promise<string | null>
  /** Dentro de una lista: todo pequeño, y donde está. */
  compacto?: boolean
  /**
   * When missing, the button uses the general send text.
   */
  textoEnviar?: string
  /** Lo que asoma por encima de los botones. */
  children?: ReactNode
}

/** Hacer una foto o elegirla, mirarla y enviarla. Si la cámara no se deja usar, queda la galería. */
export function CapturaFoto({ de, enviar, compacto = false, textoEnviar, children }: Props) {
  const t = useTextosBusqueda().foto
  const camara = useRef<HTMLInputElement>(null)
  const galeria = useRef<HTMLInputElement>(null)
  // The key includes `de`, so captures with different purposes do not share a draft. The empty
  // string means there is no photo yet.
  const [foto, setFoto] = useBorrador(`foto de ${de}`, '')
  const { enviando: ocupada, error, enviar: ocupar } = useEnvio()
  // Los botones cambian con la foto: el foco va al que sigue.
  const aMano = useRef<HTMLButtonElement>(null)
  // Starts with the current draft, so mounting with a photo already in it does not steal the
  // focus.
  const vista = useRef(foto)
  // Runs after the buttons have been swapped, when `aMano` already points to the new main button:
  // send after picking a photo, take photo after repeating or sending. Only one of the two is
  // mounted at a time, so they can share the ref.
  useEffect(() => {
    if (foto !== vista.current) aMano.current?.focus()
    vista.current = foto
  }, [foto])

  const elegir = ({ target }: ChangeEvent<HTMLInputElement>) => {
    // The file must be taken before the input is cleared, since clearing it empties `files`.
    const archivo = target.files?.[0]
    target.value = '' // La misma foto se puede elegir otra vez.
    // Closing the picker without choosing leaves no file, and the current draft stays as it was.
    if (!archivo) return
    ocupar(async () => {
      try {
        // The draft changes only once compression has finished; if it fails, the catch returns the
        // message to show instead.
        setFoto(await comprimirImagen(archivo))
        return null
      } catch (e) {
        // The error's message works as a code: 'demasiado' has its own text and any other failure
        // gets the general image error.
        return (e as Error).message === 'demasiado' ? t.demasiado : t.errorImagen
      }
    })
  }
  const mandar = () =>
    ocupar(async () => {
      const fallo = await enviar(foto)
      // The draft is cleared only when `enviar` returns null. After a failure the photo stays on
      // screen, ready to be sent again without repeating it.
      if (!fallo) setFoto('')
      return fallo
    })

  const tamano = compacto ? 'sm' : 'lg'
  // The paragraph is mounted even without an error, so screen readers already know the alert
  // region when its text arrives; `empty:hidden` keeps it from taking up space.
  const aviso = (
    <p role="alert" className="mt-2 text-center font-semibold text-error empty:hidden">
      {error}
    </p>
  )
  const botones = foto ? (
    <div className="botones-a-solas flex gap-3">
      <Boton
        type="button"
        variante="secundario"
        tamano={compacto ? 'sm' : 'md'}
        className="px-3!"
        disabled={ocupada}
        onClick={() => setFoto('')}
      >
        {t.repetir}
      </Boton>
      <Boton
        ref={aMano}
        type="button"
        tamano={tamano}
        className="grow px-3!"
        cargando={ocupada}
        onClick={mandar}
      >
        {textoEnviar ?? t.enviar}
      </Boton>
    </div>
  ) : (
    <div className={compacto ? 'flex flex-wrap gap-2' : 'flex flex-col gap-1'}>
      <Boton
        ref={aMano}
        type="button"
        tamano={tamano}
        className={compacto ? '' : 'w-full baja:min-h-13 baja:px-4 baja:text-xl'}
        cargando={ocupada}
        onClick={() => camara.current?.click()}
      >
        <Camera className="icono-boton size-[1.25em]" aria-hidden="true" />
        {t.hacerFoto}
      </Boton>
      <Boton
        type="button"
        variante={compacto ? 'secundario' : 'fantasma'}
        tamano={compacto ? 'sm' : 'md'}
        className={compacto ? '' : 'px-1 text-primario baja:text-base'}
        disabled={ocupada}
        onClick={() => galeria.current?.click()}
      >
        <Imagen className="icono-boton size-[1.25em]" aria-hidden="true" />
        {t.galeria}
      </Boton>
    </div>
  )
  // Two hidden inputs share `elegir`: the one with `capture` asks for the rear camera, the other
  // opens the normal picker. Both stay mounted whichever buttons are showing. `children` appear
  // only in the full layout, inside `PieRespuesta`.
  return (
    <>
      <input ref={camara} type="file" accept="image/*" capture="environment" hidden onChange={elegir} />
      <input ref={galeria} type="file" accept="image/*" hidden onChange={elegir} />
      <p role="status" className={foto ? 'sr-only' : 'text-center text-sm text-tinta-suave empty:hidden'}>
        {foto ? t.vistaPrevia : ocupada && t.preparando}
      </p>
      {foto && (
        <img
          src={foto}
          alt={t.vistaPrevia}
          className={`vista-previa-foto ${compacto ? 'max-h-64' : 'min-h-48'}`}
        />
      )}
      {compacto ? (
        <div>
          {botones}
          {aviso}
        </div>
      ) : (
        <PieRespuesta>
          {children}
          {botones}
          {aviso}
        </PieRespuesta>
      )}
    </>
  )
}
