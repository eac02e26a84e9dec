/** Los comodines en la pregunta: la barra para gastarlos y el sello del que está en uso. */
import { useEffect, useState } from 'react'
import { COMODINES, type IdComodin } from '#shared/modos'
import type { Acuse } from '#shared/sesion'
import type { VistaParticipante } from '#shared/vistas'
import { IconoComodin } from '@/components/ui/iconos-juego'
import { enfocarTitulo } from '../piezas/enfocarTitulo'
import { useEnvio } from '../piezas/useEnvio'
import { nombreComodin, textoError, useTextosMovil } from '../useTextosMovil'

/**
 * How long a first tap stays armed. Once it runs out, the next tap on the same button only asks
 * again.
 */
const CONFIRMACION_MS = 4000

interface Props {
  vista: VistaParticipante
  usar: (id: IdComodin) => Promise<Acuse>
}

/** El primer toque solo pregunta; el segundo lo gasta. */
export function BarraComodines({ vista, usar }: Props) {
  const t = useTextosMovil()
  // Holds a single id, so tapping a second comodín moves the confirmation to it and two can never
  // be armed at once.
  const [porConfirmar, setPorConfirmar] = useState<IdComodin | null>(null)
  const { enviando, error, setError, enviar } = useEnvio()
  // The countdown stops while a send is under way, so the confirmation does not vanish halfway.
  // Changing the id clears the old timer: with one comodín tapped at 0 s and another at 3 s, the
  // second stays armed until 7 s instead of being dropped at 4 s.
  useEffect(() => {
    if (!porConfirmar || enviando) return
    const reloj = setTimeout(() => setPorConfirmar(null), CONFIRMACION_MS)
    return () => clearTimeout(reloj)
  }, [porConfirmar, enviando])

  const { comodines, diapositiva } = vista
  // The early returns have to stay below the hooks, which must run in the same order on every
  // render.
  if (!comodines?.activos) return null
  // 'mitad' is offered only on an 'eleccion' slide with at least three options: with two it is
  // filtered out of the bar, with four it stays.
  const conMitad = diapositiva?.tipo === 'eleccion' && diapositiva.opciones.length >= 3
  const ofrecidos = comodines.disponibles.filter(id => id !== 'mitad' || conMitad)
  // A pending error keeps the bar on screen even when no comodín is left to offer; otherwise its
  // message would disappear with the last button.
  if (!ofrecidos.length && !error) return null

  // The order of the spreads matters: the fields from nombreComodin replace those of the same name
  // in COMODINES.
  const datos = (id: IdComodin) => ({ ...COMODINES[id], ...nombreComodin(t, id, COMODINES[id]) })
  const tocar = (id: IdComodin) => {
    // The buttons carry aria-disabled, which does not block clicks as disabled would, so this
    // check is what stops a second send.
    if (enviando) return
    // A tap on a comodín that is not armed spends nothing: it arms that one and clears the
    // previous error, since both share the same status line.
    if (porConfirmar !== id) {
      setPorConfirmar(id)
      return setError('')
    }
    enviar(async () => {
      const acuse = await usar(id)
      // The confirmation is dropped before looking at the result, so after a rejection the person
      // has to tap twice again, and the status line is free to show the error.
      setPorConfirmar(null)
      if (!acuse.ok) return textoError(acuse)
      // Su botón se va.
      enfocarTitulo()
      return null
    })
  }
  return (
    <div className="-mb-4">
      {/* biome-ignore lint/a11y/useSemanticElements: son botones, no campos de un formulario */}
      <div
        role="group"
        aria-label={t.modos.comodines_}
        className="grid grid-cols-[repeat(auto-fill,minmax(6.25rem,1fr))] gap-1.5"
      >
        {ofrecidos.map(id => {
          const { nombre, descripcion } = datos(id)
          const espera = porConfirmar === id
          return (
            <button
              key={id}
              type="button"
              aria-disabled={enviando}
              aria-label={
                espera ? t.modos.confirmarComodin(nombre) : t.modos.usarComodin(nombre, descripcion)
              }
              onClick={() => tocar(id)}
              className={`pastilla min-h-11 justify-center px-1.5 text-left text-sm leading-tight ${espera ? 'bg-limon' : ''}`}
            >
              <IconoComodin comodin={id} />
              {espera ? t.modos.confirmar : nombre}
            </button>
          )
        })}
      </div>
      {/* Con su sitio guardado, lleve las líneas que lleve: que las respuestas no se muevan bajo el dedo. */}
      <div className="mt-1.5 grid font-semibold text-sm *:[grid-area:1/1]">
        {ofrecidos.map(id => (
          <span key={id} className="invisible">
            {t.modos.tocaConfirmar(datos(id).nombre)}
          </span>
        ))}
        <p role="status">{porConfirmar ? t.modos.tocaConfirmar(datos(porConfirmar).nombre) : error}</p>
      </div>
    </div>
  )
}

/**
 * Draws the seal for the comodín in use, or nothing if there is none. 'doble' and 'mitad' have
 * their own texts; whatever else arrives falls into the extra-time wording with its name.
 */
export function ComodinActivo({ vista }: { vista: VistaParticipante }) {
  const t = useTextosMovil()
  const id = vista.comodines?.usadoAhora
  if (!id) return null
  if (id === 'doble')
    return (
      <span data-voz="4" className="pastilla -rotate-6 bg-limon font-bold text-xl">
        ×2<span className="sr-only">{t.modos.dobleSr}</span>
      </span>
    )
  return (
    <span data-voz="4" className="pastilla bg-tinta text-crema text-sm">
      <IconoComodin comodin={id} />
      {id === 'mitad' ? t.modos.mitadSello : t.modos.masTiempo(nombreComodin(t, id, COMODINES[id]).nombre)}
    </span>
  )
}
