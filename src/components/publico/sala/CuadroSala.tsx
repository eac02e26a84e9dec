/*
 * Puts together the projected stage, the phone and the dot that flies between them for one moment
 * of the demo. The position is turned into a view once, and both screens receive that same view,
 * so they cannot show different moments. It keeps no state: whoever renders it moves the demo on
 * by passing another position.
 */
import { ArrowDown, ArrowDownLeft } from 'lucide-react'
import type { Ambiente } from '#shared/temas'
import { IconoWeb } from '../IconoWeb'
import type { TextosCliente } from '../textos/tipo'
import { EscenarioDemo } from './EscenarioDemo'
import { ESCENAS, FASES, type Posicion, verSala } from './guion'
import { PantallaMovil } from './PantallaMovil'
import './cuadro.css'

export interface PropsCuadro {
  posicion: Posicion
  ambiente: Ambiente
  quieta: boolean
  t: TextosCliente['sala']
  locale: string
}

/** La pantalla de la sala, el móvil de quien responde y su respuesta, volando de uno a otra. */
export function CuadroSala({ posicion, ambiente, ...resto }: PropsCuadro) {
  const { t, quieta } = resto
  const vista = verSala(posicion, ambiente, t)
  const pantalla = { ...resto, vista, pro: ambiente === 'pro' }
  // A different scene or round gives a different key, such as reto-0 and reto-1, so React mounts
  // new dots and their flight starts from the beginning.
  const clave = `${vista.id}-${vista.ronda}`
  // Hidden from screen readers as a whole, since it is an illustration. Both dots are mounted
  // together and the sm breakpoint hides one of them; each has the proportions of its own layout.
  return (
    <div aria-hidden="true">
      <p className="pista-demo pista-sala">
        {t.loQueVe}
        <IconoWeb icono={ArrowDown} className="size-[1.2em]" />
      </p>
      <EscenarioDemo {...pantalla} />
      <PantallaMovil {...pantalla} numero={ESCENAS.indexOf(vista.id) + 1} />
      <p className="pista-demo pista-movil">
        <IconoWeb icono={ArrowDownLeft} className="size-[1.2em]" />
        {t.elMovil}
      </p>
      {vista.fase === FASES.envia && !quieta && (
        <>
          <PuntoVolador key={`${clave}-estrecho`} ancho={false} />
          <PuntoVolador key={`${clave}-ancho`} ancho />
        </>
      )}
    </div>
  )
}

/** Su curva está en la hoja de estilos, en las medidas de este cuadro. */
const PuntoVolador = ({ ancho }: { ancho: boolean }) => (
  <svg
    className={`punto-volador ${ancho ? 'max-sm:hidden' : 'sm:hidden'}`}
    viewBox={`0 0 100 ${ancho ? 64 : 142}`}
    aria-hidden="true"
  >
    <g className={ancho ? 'vuelo-ancho' : 'vuelo-estrecho'}>
      <circle r={ancho ? 2.4 : 3.6} opacity="0.4" />
      <circle r={ancho ? 1.2 : 1.8} />
    </g>
  </svg>
)
