'use client'
import { useRouter } from 'next/navigation'
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import { alEscapar, decirEnsayo, oirEnsayo } from '@/components/comun/ensayo'
import { TEXTO_ENSAYO } from '@/components/comun/lanzar'
import { Boton, claseBoton } from '@/components/ui/Boton'
import { Interruptor } from '../Interruptor'
import { useSalaEnsayo } from './useSalaEnsayo'
import '../presentador.css'
import './ensayo.css'

/** En un móvil, los dos botones largos caben juntos. */
const EN_UNA_FILA = 'max-sm:grow max-sm:px-2!'

/** La presentación de punta a punta, sin público: la pantalla grande y un móvil, lado a lado. */
export function PaginaEnsayo({ id }: { id: string }) {
  const [vez, setVez] = useState(0)
  const [prueba, setPrueba] = useState(false)
  return (
    <main className="calma ensayo">
      <MarcosEnsayo key={vez} id={id} prueba={prueba}>
        {salir => (
          <header>
            <div>
              <h1>Ensayo</h1>
              <p>{TEXTO_ENSAYO}</p>
            </div>
            <Interruptor etiqueta="Respuestas de prueba" puesto={prueba} onCambio={setPrueba} />
            <Boton type="button" variante="secundario" tamano="sm" onClick={salir}>
              Salir
            </Boton>
            <Boton
              type="button"
              variante="secundario"
              tamano="sm"
              onClick={() => setVez(vez + 1)}
              className={EN_UNA_FILA}
            >
              Empezar de nuevo
            </Boton>
            <a className={`${claseBoton('primario', 'sm')} ${EN_UNA_FILA}`} href={RUTAS_APP.presentar(id)}>
              Presentar de verdad
            </a>
          </header>
        )}
      </MarcosEnsayo>
    </main>
  )
}

interface PropsMarcos {
  id: string
  prueba: boolean
  /** Lo de encima, que también sabe salir. */
  children: (salir: () => void) => ReactNode
}
function MarcosEnsayo({ id, prueba, children }: PropsMarcos) {
  const { pin, problema, terminar } = useSalaEnsayo(id)
  const router = useRouter()
  const pantalla = useRef<HTMLIFrameElement>(null)
  const movil = useRef<HTMLIFrameElement>(null)
  const salir = useCallback(async () => {
    await terminar()
    // A la página desde la que se abrió; en una pestaña propia no hay ninguna.
    if (history.length > 1) router.back()
    else location.assign(RUTAS_APP.presentar(id))
  }, [terminar, router, id])

  useEffect(() => alEscapar(salir), [salir])
  useEffect(() => {
    const marco = pantalla.current?.contentWindow
    if (marco) decirEnsayo(marco, 'prueba', prueba)
    // Un clic no se queda con el teclado; quien va con el tabulador, sí.
    if (!document.querySelector(':focus-visible')) pantalla.current?.focus()
    return oirEnsayo(
      () => [pantalla.current?.contentWindow, movil.current?.contentWindow],
      (accion, _, quien) => (accion === 'salir' ? salir() : decirEnsayo(quien, 'prueba', prueba)),
    )
  }, [prueba, salir])

  return (
    <>
      {children(salir)}
      {problema && <p role="alert">{problema}</p>}
      {pin && (
        <>
          <iframe
            ref={pantalla}
            title="Pantalla grande"
            // Sus teclas valen desde el principio, si nadie está ya en otra cosa.
            onLoad={e => document.activeElement === document.body && e.currentTarget.focus()}
            src={`${RUTAS_APP.presentar(id)}?pin=${pin}`}
            allow="fullscreen"
            className="ensayo-pantalla"
          />
          <iframe
            ref={movil}
            title="Móvil del público"
            src={`${RUTAS_APP.unirse(pin)}?ensayo=1`}
            className="ensayo-movil"
          />
        </>
      )}
    </>
  )
}
