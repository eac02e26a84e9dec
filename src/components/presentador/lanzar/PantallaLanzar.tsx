import { type FormEvent, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import type { IdModo } from '#shared/modos'
import type { Presentacion } from '#shared/presentaciones'
import type { ModoSesion } from '#shared/sesion'
import { ambienteDe, modosDeAmbiente } from '@/components/comun/ambiente'
import { rutaEnsayo, TEXTO_ENSAYO } from '@/components/comun/lanzar'
import { contar } from '@/components/resultados/cifras'
import { Logo } from '@/components/ui/Logo'
import { Interruptor } from '../Interruptor'
import type { DatosLanzar } from '../sala/useSesionPresentador'
import { Eleccion } from './Eleccion'
import { EleccionModo } from './EleccionModo'
import { EleccionPlazo, PLAZO_POR_DEFECTO } from './EleccionPlazo'
import '../presentador.css'
import './lanzar.css'

interface Props {
  presentacion: Presentacion
  onCrear: (datos: DatosLanzar) => void
  ocupado: boolean
  error: string | null
}

const FORMAS: { modo: ModoSesion; nombre: string; texto: string }[] = [
  { modo: 'en_vivo', nombre: 'En vivo', texto: 'Todos a la vez, con tu pantalla delante.' },
  { modo: 'a_tu_ritmo', nombre: 'A tu ritmo', texto: 'Cada cual avanza desde su móvil.' },
]

/** Cómo se juega esta vez. Todo tiene ya un valor bueno: basta con abrir la sala. */
export function PantallaLanzar({ presentacion, onCrear, ocupado, error }: Props) {
  const { titulo, emoji, tipo, diapositivas } = presentacion
  const [modo, setModo] = useState<ModoSesion>('en_vivo')
  const [plazo, setPlazo] = useState<number | undefined>(PLAZO_POR_DEFECTO)
  const [juego, setJuego] = useState<IdModo>('clasico')
  const [grupo, setGrupo] = useState('')
  const [comodines, setComodines] = useState(false)
  const enVivo = modo === 'en_vivo'
  const seJuega = tipo === 'reto'

  function abrir(e: FormEvent) {
    e.preventDefault()
    const reglas = seJuega ? { juego, comodines } : {}
    onCrear({ modo, ...(enVivo ? reglas : { plazo }), grupo: grupo.trim() || undefined })
  }

  return (
    <main className="proyeccion tema-noche lanzar">
      <form onSubmit={abrir}>
        <header>
          <Logo tamano="sm" claro />
          <p className="lanzar-emoji" aria-hidden="true">
            {emoji}
          </p>
          <h1 className="titulo-proyectado">{titulo}</h1>
          <p className="text-suave">{contar(diapositivas.length, 'diapositiva')}</p>
          <button type="submit" className="boton-foco" disabled={ocupado} aria-busy={ocupado}>
            {ocupado ? 'Abriendo…' : 'Abrir la sala'}
          </button>
          {error && (
            <p role="alert" className="lanzar-error">
              {error}
              {!presentacion.demo && (
                <>
                  {' '}
                  <a href={RUTAS_APP.editar(presentacion.id)}>Abrir el editor</a>
                </>
              )}
            </p>
          )}
          <a href={rutaEnsayo(presentacion.id)} title={TEXTO_ENSAYO} className="lanzar-ensayo">
            Probarla antes a solas
          </a>
        </header>
        <div className="lanzar-opciones">
          <fieldset className="lanzar-formas">
            <legend className="sr-only">Cómo se juega</legend>
            {FORMAS.map(f => (
              <Eleccion key={f.modo} grupo="modo" elegida={modo === f.modo} onElegir={() => setModo(f.modo)}>
                <b>{f.nombre}</b>
                <span>{f.texto}</span>
              </Eleccion>
            ))}
          </fieldset>
          {!enVivo && <EleccionPlazo valor={plazo} onCambio={setPlazo} />}
          {enVivo && seJuega && (
            <EleccionModo
              modos={modosDeAmbiente(ambienteDe(presentacion))}
              valor={juego}
              onCambio={setJuego}
            />
          )}
          {seJuega && (
            <div className="lanzar-extras">
              {enVivo && (
                <Interruptor
                  etiqueta="Comodines"
                  ayuda="Mitad fuera, doble o nada y congelar: uno de cada por persona."
                  puesto={comodines}
                  onCambio={setComodines}
                />
              )}
              <label className="campo-noche">
                <span>
                  Liga
                  <small>Suma los puntos de las sesiones con su nombre.</small>
                </span>
                <input
                  value={grupo}
                  maxLength={40}
                  placeholder="Sin liga"
                  onChange={e => setGrupo(e.target.value)}
                />
              </label>
            </div>
          )}
        </div>
      </form>
    </main>
  )
}
