'use client'
import { useEffect, useRef, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import { TEXTO_ENSAYO } from '@/components/comun/lanzar'
import { emitir } from '@/components/comun/socket'
import { Boton } from '@/components/ui/Boton'
import { Interruptor } from '../Interruptor'
import { guardarCredencial, olvidarSala } from '../sala/credenciales'
import { avisarEnsayo, oirEnsayo } from './mensajes'
import '../presentador.css'
import './ensayo.css'

/** Una sala de ensayo, que no guarda nada y se cierra al irse. */
function useSalaEnsayo(id: string) {
  const [sala, setSala] = useState<{ pin?: string; problema?: string }>({})
  useEffect(() => {
    const creada = emitir<{ pin: string; tokenPresentador: string }>('presentador:crear', {
      presentacionId: id,
      modo: 'en_vivo',
      ensayo: true,
    })
    let vigente = true
    creada.then(acuse => {
      if (!vigente) return
      if (acuse.ok) guardarCredencial(acuse.pin, acuse.tokenPresentador)
      setSala(acuse.ok ? { pin: acuse.pin } : { problema: acuse.mensaje })
    })
    const terminar = async () => {
      vigente = false
      const acuse = await creada
      if (!acuse.ok) return
      emitir('presentador:terminar', { pin: acuse.pin })
      olvidarSala(id, acuse.pin)
    }
    addEventListener('pagehide', terminar)
    return () => {
      removeEventListener('pagehide', terminar)
      terminar()
    }
  }, [id])
  return sala
}

/** La presentación de punta a punta, sin público: la pantalla grande y un móvil, lado a lado. */
export function PaginaEnsayo({ id }: { id: string }) {
  const [vez, setVez] = useState(0)
  const [prueba, setPrueba] = useState(false)
  return (
    <main className="ensayo">
      <header>
        <div>
          <h1>Ensayo</h1>
          <p>{TEXTO_ENSAYO}</p>
        </div>
        <Interruptor etiqueta="Respuestas de prueba" puesto={prueba} onCambio={setPrueba} />
        <Boton type="button" variante="secundario" tamano="sm" onClick={() => setVez(vez + 1)}>
          Empezar de nuevo
        </Boton>
        <a className="ensayo-presentar" href={RUTAS_APP.presentar(id)}>
          Presentar de verdad
        </a>
      </header>
      <MarcosEnsayo key={vez} id={id} prueba={prueba} />
    </main>
  )
}

function MarcosEnsayo({ id, prueba }: { id: string; prueba: boolean }) {
  const { pin, problema } = useSalaEnsayo(id)
  const pantalla = useRef<HTMLIFrameElement>(null)
  useEffect(() => {
    const marco = pantalla.current?.contentWindow
    if (marco) avisarEnsayo(marco, prueba)
    return oirEnsayo((_, quien) => avisarEnsayo(quien, prueba))
  }, [prueba])

  if (problema) return <p role="alert">{problema}</p>
  if (!pin) return null
  return (
    <>
      <iframe
        ref={pantalla}
        title="Pantalla grande"
        src={`${RUTAS_APP.presentar(id)}?pin=${pin}`}
        allow="fullscreen"
        className="ensayo-pantalla"
      />
      <iframe title="Móvil del público" src={`${RUTAS_APP.unirse(pin)}?ensayo=1`} className="ensayo-movil" />
    </>
  )
}
