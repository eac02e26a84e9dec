/*
 * Draws the waiting room: how to join, and who is connected. The connected people are worked out
 * once and feed the count, the crowd and the messages for an empty room. With teams, the count
 * moves to the header and the team list goes outside the column, taking the place of the crowd and
 * the notice. The step button comes from the shared controls and appears in the header unless it
 * belongs below.
 */
import { useMemo, useState } from 'react'
import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { avisoRed } from '@/components/comun/direccion'
import { ChipsIdiomas } from '@/components/comun/idiomas'
import { LogoMarca } from '@/components/comun/LogoMarca'
import { marcaEfectivaDe } from '@/components/comun/marca'
import { CodigoQR } from '@/components/escenario/CodigoQR'
import { CodigoSala, direccionSala } from '@/components/escenario/codigo'
import { Simbolo } from '@/components/ui/Simbolo'
import type { PanelBarra } from '../barra/panel'
import { ranurasDe } from '../modos/ranuras'
import { BotonPaso, usePasoAbajo } from '../sala/BotonPaso'
import type { Enviar } from '../sala/EnlaceSala'
import { useMandos } from '../sala/useMandos'
import { EquiposSala, GenteSala } from './GenteSala'
import { Lienzo } from './Lienzo'
import './sala.css'

interface Props {
  vista: VistaPresentador
  enviar: Enviar
  onPanel: (panel: PanelBarra) => void
}

/** La sala de espera: cómo se entra y quién ha entrado ya. */
export function PantallaSala({ vista, enviar, onPanel }: Props) {
  const { presentacion, participantes, urlUnirse, pin, equipos } = vista
  const { siguiente } = useMandos(vista, enviar, onPanel)
  const pasoAbajo = usePasoAbajo()
  // People who have disconnected remain in the participants list, so they are filtered out before
  // counting. Memoizing keeps the same array until that list changes.
  const dentro = useMemo(() => participantes.filter(p => p.conectado), [participantes])
  const porEquipos = equipos.length > 0
  // At one's own pace the notice depends on the join address; otherwise the mode may supply one or
  // none. Its presence also tells the crowd that it shares its space with a phrase. With teams it
  // is not drawn.
  const aviso = vista.modo === 'a_tu_ritmo' ? avisoRed(urlUnirse) : ranurasDe(vista).aviso?.(vista)
  // Built once and placed in one of two spots: between the instructions and the PIN with teams,
  // beside the count without them. If no languages are set, Spanish stands alone.
  const idiomas = <ChipsIdiomas idiomas={presentacion.ajustes.idiomas ?? ['es']} className="sala-idiomas" />
  return (
    <Lienzo vista={vista}>
      <div className="escenario-columna sala-espera">
        <header>
          <LogoMarca marca={marcaEfectivaDe(presentacion)} className="logo-sala" />
          <h1 className="titulo-proyectado">{presentacion.titulo}</h1>
          {porEquipos && dentro.length > 0 && <Cuantos n={dentro.length} completa={vista.completa} />}
          {!pasoAbajo && <BotonPaso siguiente={siguiente} />}
        </header>
        <CodigoQR url={urlUnirse} etiqueta={`Código QR para unirse: ${urlUnirse}`} />
        <div className="sala-como">
          <p>
            Escanea el QR o entra en <strong>{direccionSala(urlUnirse)}/unirse</strong> y escribe:
          </p>
          {porEquipos && idiomas}
          <p className="sala-pin pegatina-foco">
            <CodigoSala pin={pin} />
          </p>
        </div>
        {!porEquipos && (
          <>
            <div className="sala-cuantos">
              {dentro.length > 0 ? <Cuantos n={dentro.length} completa={vista.completa} /> : <Anfitrion />}
              {idiomas}
            </div>
            <div className="sala-abajo" data-sin-voz="">
              {aviso && <p className="sala-aviso">{aviso}</p>}
              <GenteSala personas={dentro} conFrase={!!aviso} />
              {dentro.length === 0 && (
                <p className="sala-invita titulo-proyectado">
                  ¡Que entre <br />
                  la primera persona!
                </p>
              )}
            </div>
          </>
        )}
      </div>
      {porEquipos && <EquiposSala equipos={equipos} personas={dentro} />}
    </Lienzo>
  )
}

/** La primera persona y las decenas se celebran un poco más. */
function Cuantos({ n, completa }: { n: number; completa?: boolean }) {
  // Keeps the count from when this was mounted, so the figure already there does not animate on
  // opening.
  const [alAbrir] = useState(n)
  // Mounted with 7 inside, a change to 8 gives the ordinary tick and a change to 10 the bigger
  // one; going back to 7 gives neither. The number is also the element's key, so each change
  // creates a new element and its animation runs again.
  const golpe = n === alAbrir ? '' : n === 1 || n % 10 === 0 ? 'sala-redonda' : 'contador-tic'
  return (
    <p data-sin-voz="" className="sala-cuenta">
      <b key={n} className={golpe}>
        {n}
      </b>{' '}
      {n === 1 ? 'persona dentro' : 'personas dentro'}
      {completa && <strong>Sala completa</strong>}
    </p>
  )
}

/** Sin nadie dentro, la casa hace de anfitriona. */
function Anfitrion() {
  // In any other ambience the result is false, which React draws as nothing.
  const { ambiente } = useAmbiente()
  return (
    ambiente === 'fiesta' && (
      <p className="sala-anfitrion simbolo-vivo-guino">
        <Simbolo />
      </p>
    )
  )
}
