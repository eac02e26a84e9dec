/*
 * Chooses the single screen a participant sees from the session state, through a chain of early
 * returns whose order is the priority. Being out comes first, then having a token, and only then
 * the cases of someone who has not joined. Joining goes through `unirse`, from the form or from
 * the automatic entry of a rehearsal.
 */
import { DoorOpen } from 'lucide-react'
import { useEffect, useRef, useState } from 'react'
import type { InfoSesion, MotivoFuera } from '#shared/sesion'
import type { VistaParticipante } from '#shared/vistas'
import { PantallaCierre } from './cierre/PantallaCierre'
import type { AccionesParticipante } from './conexion/partida'
import type { PartidaParticipante } from './conexion/usePartidaParticipante'
import type { PistaPendiente } from './conexion/usePistaPendiente'
import { FormularioEntrada } from './entrada/FormularioEntrada'
import { aparte } from './piezas/aparte'
import { CodigoNoExiste } from './piezas/CodigoNoExiste'
import { EnlaceUnirse } from './piezas/EnlaceUnirse'
import { PantallaAviso } from './piezas/PantallaAviso'
import { PantallaCarga } from './piezas/PantallaCarga'
import { useTextosMovil } from './useTextosMovil'
import { useTituloPagina } from './useTituloPagina'

/** Viene mientras se escribe el apodo, y así se puede empezar antes. */
const PantallaPartida = aparte(async () => (await import('./partida/PantallaPartida')).PantallaPartida)

interface Props {
  pin: string
  s: PartidaParticipante
  pista: PistaPendiente | null
}

/** Qué toca ver antes, durante y después de la partida. Manda el primer caso que se cumple. */
export function EstadoPartida({ pin, s, pista }: Props) {
  const t = useTextosMovil()
  const { info, vista } = s
  useTituloPagina(vista?.titulo ?? info?.titulo)
  // With a token the game screen is requested at once, with only `info` after 2 seconds, and with
  // neither not at all. When the token arrives, the cleanup cancels the pending timer.
  const espera = s.token ? 0 : info ? 2000 : null
  useEffect(() => {
    if (espera === null) return
    const reloj = setTimeout(PantallaPartida.pedir, espera)
    return () => clearTimeout(reloj)
  }, [espera])
  // Checked before the token, so a leftover `vista` cannot keep the game on screen.
  if (s.fuera) return <PantallaFuera motivo={s.fuera} pin={pin} vista={vista} ensayo={info?.ensayo} />
  if (s.token && vista)
    return (
      <PantallaPartida
        vista={vista}
        recibidoEn={s.recibidoEn}
        conectado={s.conectado}
        envio={s.envio}
        acciones={s.acciones}
        pista={pista}
      />
    )
  // There is a token but no `vista` yet, so the form must not appear to someone who has already
  // joined.
  if (s.token) return <PantallaCarga texto={s.conectado ? t.juego.volviendo : t.juego.conectando} />
  if (s.errorInfo) return <CodigoNoExiste enlace={t.juego.escribirOtro} />
  if (!info) return <PantallaCarga texto={s.conectado ? undefined : t.juego.conectando} />
  if (info.fase === 'cerrada')
    return (
      <PantallaCierre pin={pin} vista={null} ensayo={info.ensayo}>
        <EnlaceUnirse texto={t.juego.escribirOtro} />
      </PantallaCierre>
    )
  // Both are required: a rehearsal session and `ensayo=1` in the address. Anyone else in a
  // rehearsal gets the form.
  if (info.ensayo && new URLSearchParams(location.search).get('ensayo') === '1')
    return <AutoEntradaEnsayo info={info} unirse={s.acciones.unirse} />
  return <FormularioEntrada info={info} unirse={s.acciones.unirse} />
}

const APODOS_ENSAYO = ['Prueba', 'Prueba 2', 'Prueba 3']

/** En un ensayo los móviles de prueba entran solos; si no pueden, queda el formulario. */
function AutoEntradaEnsayo({ info, unirse }: { info: InfoSesion; unirse: AccionesParticipante['unirse'] }) {
  // A ref outlives repeated runs of the effect, so a new `unirse` does not start a second entry.
  const empezado = useRef(false)
  const [fallo, setFallo] = useState(false)
  useEffect(() => {
    if (empezado.current) return
    empezado.current = true
    const entrar = async () => {
      // One attempt at a time, in order. Only a taken nickname moves on to the next; any other
      // error, or running out of names, shows the form.
      for (const apodo of APODOS_ENSAYO) {
        const acuse = await unirse(apodo, '🧪', null)
        if (acuse.ok) return
        if (acuse.error !== 'apodo_ocupado') break
      }
      setFallo(true)
    }
    entrar()
  }, [unirse])
  return fallo ? <FormularioEntrada info={info} unirse={unirse} /> : <PantallaCarga />
}

interface PropsFuera {
  motivo: MotivoFuera
  pin: string
  vista: VistaParticipante | null
  ensayo?: boolean
}
function PantallaFuera({ motivo, pin, vista, ensayo }: PropsFuera) {
  const t = useTextosMovil()
  const otra = <EnlaceUnirse texto={t.juego.unirmeOtra} />
  // Any reason other than expulsion ends on the closing screen, with the last `vista` if there was
  // one.
  if (motivo !== 'expulsado')
    return (
      <PantallaCierre pin={pin} vista={vista} ensayo={ensayo}>
        {otra}
      </PantallaCierre>
    )
  return (
    <PantallaAviso vivo icono={<DoorOpen className="size-20" strokeWidth={1.5} />} titulo={t.juego.expulsado}>
      <p className="text-balance text-lg text-tinta-suave">{t.juego.expulsadoTexto}</p>
      {otra}
    </PantallaAviso>
  )
}
