/*
 * Shows whether the results of a session are published and lets the presenter publish them, copy
 * the link or withdraw it. The current state is asked for on mount, and each change goes through
 * `pedir`, which stores the outcome in `enlace`. That value decides which controls are on screen:
 * the publish button, or the link with its two actions. Withdrawing first passes through a
 * confirmation dialog.
 */
import { Check, Copy, Share2 } from 'lucide-react'
import { useEffect, useState } from 'react'
import type { EnlaceResultados } from '#shared/historial'
import { llamarApi } from '@/components/comun/api'
import { avisoRed } from '@/components/comun/direccion'
import { rutaInforme } from '@/components/comun/lanzar'
import { useCopiar } from '@/components/comun/useCopiar'
import { Boton } from '@/components/ui/Boton'
import { CLASE_CAMPO } from '@/components/ui/Campos'
import { Confirmar } from '@/components/ui/Confirmar'
import { useEnvio } from '../useEnvio'

/** Publicar los resultados sin nombres, copiar su enlace y retirarlo. */
export function CompartirResultados({ sesionId }: { sesionId: string }) {
  // The same route serves to read, publish and withdraw; only the method changes.
  const ruta = `${rutaInforme(sesionId)}/enlace`
  /** Null: no están publicados; undefined: aún no se sabe. */
  const [enlace, setEnlace] = useState<EnlaceResultados | null>()
  /** El botón que se pulsó deja su sitio a otro: el foco pasa a él. */
  const [tocado, setTocado] = useState(false)
  // Only opens the dialog. Nothing is sent until the withdrawal is confirmed.
  const [retirando, setRetirando] = useState(false)
  // One sending state covers both requests, so `enviando` marks as busy whichever button is on
  // screen, publish or withdraw, and `final.error` shows the failure of either.
  const { enviando, final, enviar } = useEnvio()

  useEffect(() => {
    const fin = new AbortController()
    // A rejection after the cleanup has aborted the request is ignored, so a stale reply cannot
    // overwrite the state. Any other failure turns undefined into null, which is what enables the
    // publish button.
    llamarApi<EnlaceResultados | null>(ruta, { signal: fin.signal }).then(
      setEnlace,
      // Sin saberlo, se ofrece publicar: si ya lo estaban, el enlace es el mismo.
      () => fin.signal.aborted || setEnlace(null),
    )
    return () => fin.abort()
  }, [ruta])

  // `tocado` is set before sending because the focus is taken on mount: the button that replaces
  // the pressed one must already find it true. On the first load it is still false, so the page
  // does not steal the focus.
  function pedir(method: 'POST' | 'DELETE') {
    setTocado(true)
    enviar(async () => {
      // If this call rejects, the next line does not run and `enlace` keeps its value, so the
      // controls go on showing the state before the attempt. The reply is used only for POST;
      // after a DELETE the state becomes null whatever came back.
      const respuesta = await llamarApi<EnlaceResultados>(ruta, { method })
      setEnlace(method === 'POST' ? respuesta : null)
      return undefined // ya se ve
    })
  }

  return (
    <section aria-labelledby="compartir-resultados" className="informe-compartir no-imprimir">
      <div className="min-w-0 flex-[1_1_18rem]">
        <h2 id="compartir-resultados">Compartir resultados</h2>
        <p className="text-pretty text-sm text-tinta-suave xl:min-h-[2lh]">
          {enlace
            ? `Quien tenga el enlace los ve, sin nombres ni datos de nadie. ${avisoRed(enlace.url) ?? ''}`
            : 'Publícalos en una página con enlace propio, sin nombres ni datos de nadie.'}
        </p>
        <p role="alert" className="mt-1 font-medium text-error text-sm empty:hidden">
          {final.error}
        </p>
      </div>
      {enlace ? (
        <Publicados
          url={enlace.url}
          enfocar={tocado}
          ocupado={enviando}
          alRetirar={() => setRetirando(true)}
        />
      ) : (
        <Boton
          type="button"
          variante="secundario"
          tamano="sm"
          autoFocus={tocado}
          disabled={enlace === undefined}
          cargando={enviando}
          onClick={() => pedir('POST')}
        >
          <Share2 className="icono-boton size-4.5" aria-hidden="true" />
          Publicar resultados
        </Boton>
      )}
      <Confirmar
        abierto={retirando}
        titulo="¿Retirar los resultados?"
        texto="El enlace dejará de funcionar para todo el mundo. Si vuelves a publicarlos, tendrán otro."
        confirmar="Retirar"
        peligro
        onCancelar={() => setRetirando(false)}
        onConfirmar={() => {
          // Closes the dialog first; the progress is then seen on the withdraw button behind it.
          setRetirando(false)
          pedir('DELETE')
        }}
      />
    </section>
  )
}

/**
 * `enfocar` matters only when the copy button mounts, and `ocupado` affects just the withdraw
 * button, so the link can still be copied while a request is under way.
 */
interface PropsPublicados {
  url: string
  enfocar: boolean
  ocupado: boolean
  alRetirar: () => void
}
/**
 * Focusing the field selects the whole link, ready to be copied by hand. `copiado` changes the
 * icon and the label and also fills the status text, which stays mounted while empty so that
 * screen readers notice the change.
 */
function Publicados({ url, enfocar, ocupado, alRetirar }: PropsPublicados) {
  const { copiado, copiar } = useCopiar()
  const Icono = copiado ? Check : Copy
  return (
    <div className="flex min-w-0 flex-[2_1_26rem] flex-wrap items-center justify-end gap-2.5">
      <input
        readOnly
        aria-label="Enlace a los resultados"
        value={url}
        onFocus={e => e.target.select()}
        className={`${CLASE_CAMPO} min-w-0 flex-[1_1_14rem]`}
      />
      <Boton
        type="button"
        variante="secundario"
        tamano="sm"
        autoFocus={enfocar}
        onClick={() => copiar(url)}
        className="max-sm:grow"
      >
        <Icono className="icono-boton size-4.5" aria-hidden="true" />
        {copiado ? 'Enlace copiado' : 'Copiar enlace'}
      </Boton>
      <Boton type="button" variante="fantasma" tamano="sm" cargando={ocupado} onClick={alRetirar}>
        Retirar
      </Boton>
      <span role="status" className="sr-only">
        {copiado && 'Enlace copiado'}
      </span>
    </div>
  )
}
