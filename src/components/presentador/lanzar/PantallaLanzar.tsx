/*
 * Gathers how a presentation will be run this time and hands it to `onCrear`, which opens the
 * room. The choices live in local state with usable defaults, and the form shows only those that
 * fit the mode and the kind of presentation. On submit, `abrir` keeps just the relevant ones.
 * Meanwhile the screen warns about plan limits, unfinished slides and a self-paced room that
 * opening this one would end.
 */
import { type FormEvent, useEffect, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import { type IdModo, infoModo } from '#shared/modos'
import type { Presentacion } from '#shared/presentaciones'
import { problemaParaPresentar } from '#shared/presentar'
import type { InfoSesion, ModoSesion } from '#shared/sesion'
import { ambienteDe, modosDeAmbiente } from '@/components/comun/ambiente'
import { llamarApi } from '@/components/comun/api'
import { permite, usePlanQueRige } from '@/components/comun/cuenta'
import { rutaEnsayo, TEXTO_ENSAYO } from '@/components/comun/lanzar'
import { contar } from '@/components/resultados/cifras'
import { Logo } from '@/components/ui/Logo'
import { AvisoPro } from '../cuenta/Limites'
import { avisoFaltas } from '../faltas'
import { Interruptor } from '../Interruptor'
import { credencialDe, salaRecordada } from '../sala/credenciales'
import { Cara } from '../sala/personas'
import { relevo } from '../sala/relevo'
import type { DatosLanzar } from '../sala/useSesionPresentador'
import { EleccionForma } from './EleccionForma'
import { EleccionModo } from './EleccionModo'
import { EleccionPlazo, PLAZO_POR_DEFECTO } from './EleccionPlazo'
import '../presentador.css'
import '../proyeccion/lienzo.css'
import '../modos/tablero.css'
import './lanzar.css'

/** Con menos personas que estas, un plan dice antes cuántas caben. */
const SALA_GRANDE = 1000
/** Un título más largo que esto se escribe más pequeño. */
const TITULO_CORTO = 40

/**
 * `ocupado` and `error` belong to whoever creates the room; this screen only reflects them.
 */
interface Props {
  presentacion: Presentacion
  onCrear: (datos: DatosLanzar) => void
  ocupado: boolean
  error: string | null
}

/** Cómo se juega esta vez. Todo tiene ya un valor bueno: basta con abrir la sala. */
export function PantallaLanzar({ presentacion, onCrear, ocupado, error }: Props) {
  const { titulo, emoji, tipo, diapositivas, ajustes } = presentacion
  // Each choice has its own state, so switching mode and coming back keeps the game, deadline and
  // league already picked.
  const [modo, setModo] = useState<ModoSesion>('en_vivo')
  const [plazo, setPlazo] = useState<number | undefined>(PLAZO_POR_DEFECTO)
  const [juego, setJuego] = useState<IdModo>('clasico')
  const [grupo, setGrupo] = useState('')
  const [comodines, setComodines] = useState(false)
  const { plan, de } = usePlanQueRige()
  // null means there is nothing to warn about; 0 means there is a room to end, though still empty.
  // The two must stay distinct.
  const dentro = useGenteAMedias(presentacion.id)
  // Without a known limit it takes the threshold itself, so no capacity is shown. A limit of 50
  // would add "hasta 50 personas".
  const caben = plan?.limites.participantes ?? SALA_GRANDE
  const enVivo = modo === 'en_vivo'
  const seJuega = tipo === 'reto'
  // Holds the game's details when the plan doesn't allow it, and false otherwise, so the same
  // value decides the notice and supplies its name. Only live sessions count, because the game
  // isn't sent in the other mode.
  const deOtroPlan = enVivo && !permite(plan, { modo: juego }) && infoModo(juego)

  /** La demo no se edita, y sin cuenta llega sin sus soluciones. */
  const editable = !presentacion.demo
  // false on the demo, which skips this notice and lets the next one through.
  const faltas = editable && avisoFaltas(diapositivas)
  // Shared by the error and the unfinished slides notices. On the demo it is false and React draws
  // nothing.
  const editor = editable && <a href={RUTAS_APP.editar(presentacion.id)}>Abrir el editor</a>
  /** Lo único que no deja abrir la sala y se arregla en el editor. */
  const impedida = !diapositivas.length || problemaParaPresentar(presentacion)

  // Handles both the button and the Enter key, as they submit the same form.
  function abrir(e: FormEvent) {
    e.preventDefault()
    // The button is marked with `aria-disabled`, which doesn't stop it from submitting. Without
    // this line, a second press while opening would call `onCrear` again.
    if (ocupado) return
    // Game rules only exist for a 'reto'; other kinds add nothing.
    const reglas = seJuega ? { juego, comodines } : {}
    // Sends only what applies. A live 'reto' gives `modo`, `juego` and `comodines`; a self-paced
    // one gives `modo` and `plazo`, even if a game had been picked before. A league name made of
    // spaces becomes undefined, the same as leaving it blank.
    onCrear({ modo, ...(enVivo ? reglas : { plazo }), grupo: grupo.trim() || undefined })
  }

  // Below the button there is room for one message, by priority: the error, the plan, the
  // unfinished slides and, last, the hint about the code. That hint is dropped when the warning
  // about the other room is already showing. The editor link joins an error only if the slides
  // themselves prevent opening.
  return (
    <main className="proyeccion tema-noche lanzar">
      <form onSubmit={abrir}>
        <header className="con-pegatinas">
          <Logo tamano="sm" claro />
          <Cara persona={{ apodo: titulo, avatar: emoji }} />
          <h1 className="titulo-proyectado" data-largo={titulo.length > TITULO_CORTO || undefined}>
            {titulo}
          </h1>
          <p>
            {contar(diapositivas.length, 'diapositiva')}
            {caben < SALA_GRANDE && ` · hasta ${caben} personas${de ? `, con el plan de ${de}` : ''}`}
          </p>
          <button
            type="submit"
            ref={relevo}
            data-paso=""
            className="boton-foco"
            aria-disabled={ocupado}
            aria-busy={ocupado}
          >
            {ocupado ? 'Abriendo…' : 'Abrir la sala'}
          </button>
          {dentro !== null && (
            <p className="lanzar-aviso">
              Al abrirla termina tu sala «A tu ritmo»,{' '}
              {dentro ? `con ${contar(dentro, 'persona')} dentro` : 'en la que aún no hay nadie'}.
            </p>
          )}
          <div className="lanzar-luego">
            {error ? (
              <p role="alert">
                {error} {impedida && editor}
              </p>
            ) : deOtroPlan ? (
              <AvisoPro
                oscuro
                de={de}
                texto={`${deOtroPlan.nombre} es un modo del plan Pro. ${de ? `El plan de ${de}` : 'Tu plan'} incluye Clásico, Carrera y Tira y afloja.`}
              />
            ) : faltas ? (
              <p className="lanzar-aviso">
                {faltas} {editor}
              </p>
            ) : (
              dentro === null && 'Saldrá un código para que el público entre desde su móvil.'
            )}
          </div>
          <a href={rutaEnsayo(presentacion.id)} title={TEXTO_ENSAYO} className="lanzar-ensayo">
            <b>Ensayar con el móvil</b>
            Tu pantalla y el móvil del público, lado a lado.
          </a>
        </header>
        <div className="lanzar-opciones">
          <EleccionForma valor={modo} onCambio={setModo} />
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
              <label className="lanzar-liga">
                <span>
                  Liga
                  <small>
                    {ajustes.modoSeguro
                      ? 'Con los apodos inventados del modo seguro, la próxima vez no reconocerá a nadie.'
                      : 'Suma los puntos de todas las sesiones con ese nombre.'}
                  </small>
                </span>
                <input
                  value={grupo}
                  maxLength={40}
                  placeholder="Sin liga"
                  onChange={e => setGrupo(e.target.value)}
                />
              </label>
              {enVivo && (
                <Interruptor
                  etiqueta="Comodines"
                  ayuda="Tres ayudas de un solo uso por persona."
                  puesto={comodines}
                  onCambio={setComodines}
                />
              )}
            </div>
          )}
        </div>
      </form>
    </main>
  )
}

/** Cuánta gente responde a su ritmo en la sala que se termina al abrir otra; null si no hay ninguna así. */
function useGenteAMedias(id: string) {
  // Stays null while the answer is pending and also if the request fails, so the warning appears
  // only once the room is confirmed.
  const [dentro, setDentro] = useState<number | null>(null)
  useEffect(() => {
    // Looks for a room remembered for this presentation.
    const pin = salaRecordada(id)
    // Without a pin, or without this browser's credential for it, there is no room to ask about
    // and the request is skipped.
    if (!pin || !credencialDe(pin)) return
    // The count can be absent from the answer; it then becomes null, not 0, and no warning is
    // given.
    llamarApi<InfoSesion>(`/sesiones/${pin}`).then(
      sala => setDentro(sala.dentro ?? null),
      () => {}, // ya no está
    )
  }, [id])
  return dentro
}
