/*
 * Builds the projected waiting screen: the title, the ways to get in, an optional notice and the
 * people who have arrived. Everything comes from vista, while enviar and onPanel go only to
 * useMandos, which gives back the next step for the button. If there are teams, each has its own
 * wall; if not, there is a single wall that shows an invitation while it is empty.
 */
import { useState } from 'react'
import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { avisoRed } from '@/components/comun/direccion'
import { ChipsIdiomas } from '@/components/comun/idiomas'
import { LogoMarca } from '@/components/comun/LogoMarca'
import { marcaEfectivaDe } from '@/components/comun/marca'
import { CodigoQR } from '@/components/escenario/CodigoQR'
import { CodigoSala, direccionSala } from '@/components/escenario/codigo'
import { anchoTexto } from '@/components/ui/PalabrasEnteras'
import { Simbolo } from '@/components/ui/Simbolo'
import type { PanelBarra } from '../../barra/panel'
import { ranurasDe } from '../../modos/ranuras'
import { BotonPaso, usePasoAbajo } from '../../sala/BotonPaso'
import type { Enviar } from '../../sala/EnlaceSala'
import { personasDentro } from '../../sala/personas'
import { useMandos } from '../../sala/useMandos'
import { Lienzo } from '../Lienzo'
import { EquiposSala, GenteSala } from './GenteSala'
import { useQuienesSiguen } from './useQuienesSiguen'
import './sala.css'

/** Lo que queda para la dirección, en partes del ancho de la pantalla: la que es larga se escribe más pequeña. */
const enUnaLinea = (direccion: string) => `${Math.min(3.4, 44 / anchoTexto(direccion))}cqw`
/** Antes que cortarse, el título se escribe más pequeño. */
const enDosLineas = ({ length }: string) => `${Math.min(3.4, Math.sqrt(500 / length))}cqw`

interface Props {
  vista: VistaPresentador
  enviar: Enviar
  onPanel: (panel: PanelBarra) => void
}

/** La sala de espera: cómo se entra y quién ha entrado ya. */
export function PantallaSala({ vista, enviar, onPanel }: Props) {
  const { presentacion, participantes, urlUnirse, pin, equipos } = vista
  const { siguiente } = useMandos(vista, enviar, onPanel)
  // When this is true, the header leaves out its step button.
  const pasoAbajo = usePasoAbajo()
  // The figure in the header comes from the view itself, while the names on the walls come from
  // the list that useQuienesSiguen returns.
  const dentro = personasDentro(vista).length
  const personas = useQuienesSiguen(participantes)
  const direccion = `${direccionSala(urlUnirse)}/unirse`
  const porEquipos = equipos.length > 0
  // In «a_tu_ritmo» the notice is fixed, with the network sentence added if avisoRed asks for it.
  // The other modes may bring their own through their slots; without one, aviso is undefined and
  // the paragraph isn't drawn.
  const aviso =
    vista.modo === 'a_tu_ritmo'
      ? `Se responde a partir de «Empezar». ${avisoRed(urlUnirse) ? 'Hay que estar en la misma red.' : ''}`
      : ranurasDe(vista).aviso?.(vista)
  // Title and address have a ceiling of 3.4cqw. A title keeps it up to 43 characters, and one of
  // 80 drops to √(500 / 80) = 2.5cqw. An address that anchoTexto measures as 20 is written at 44 /
  // 20 = 2.2cqw.
  return (
    <Lienzo vista={vista} largo>
      <div className="escenario-columna sala-espera hasta-el-borde">
        <header>
          <LogoMarca marca={marcaEfectivaDe(presentacion)} className="logo-sala" />
          <div className="sala-titulo">
            <h1 className="titulo-proyectado" style={{ fontSize: enDosLineas(presentacion.titulo) }}>
              {presentacion.titulo}
            </h1>
            <ChipsIdiomas idiomas={presentacion.ajustes.idiomas ?? ['es']} className="sala-idiomas" />
          </div>
          <Cuantos n={dentro} completa={vista.completa} />
          {!pasoAbajo && <BotonPaso siguiente={siguiente} />}
        </header>
        <div className="sala-entrada">
          <CodigoQR url={urlUnirse} etiqueta={`Código QR para unirse: ${urlUnirse}`} />
          <p className="sala-como">
            Escanea el QR o entra en <strong style={{ fontSize: enUnaLinea(direccion) }}>{direccion}</strong>
            <span className="sr-only"> y escribe:</span>
          </p>
          <p className="sala-pin pegatina-foco">
            <CodigoSala pin={pin} />
          </p>
        </div>
        {aviso && <p className="sala-aviso">{aviso}</p>}
        {porEquipos ? (
          <EquiposSala equipos={equipos} personas={personas} />
        ) : (
          <GenteSala personas={personas}>
            <Invitacion />
          </GenteSala>
        )}
      </div>
    </Lienzo>
  )
}

/** La primera persona y las decenas se celebran un poco más. */
function Cuantos({ n, completa }: { n: number; completa?: boolean }) {
  // Keeps the count from the first render, so that opening the screen with people already inside
  // celebrates nothing.
  const [alAbrir] = useState(n)
  // If it opened with 7, then 8 gets the small tick and 10 the big one, and going back to 7 gets
  // none. The key on the number creates the element again with each change, so a CSS animation can
  // start over.
  const golpe = n === alAbrir ? '' : n === 1 || n % 10 === 0 ? 'sala-redonda' : 'contador-tic'
  return (
    <p data-sin-voz="" className="sala-cuenta">
      {n > 0 && (
        <>
          <b key={n} className={golpe}>
            {n}
          </b>{' '}
          {n === 1 ? 'persona dentro' : 'personas dentro'}
        </>
      )}
      {completa && <strong>Sala completa</strong>}
    </p>
  )
}

/** Sin nadie dentro, la casa hace de anfitriona. */
function Invitacion() {
  const { ambiente } = useAmbiente()
  return (
    <p className="sala-invita titulo-proyectado">
      {ambiente === 'fiesta' && (
        <span className="simbolo-vivo-guino">
          <Simbolo />
        </span>
      )}
      <span>
        ¡Que entre <br />
        la primera persona!
      </span>
    </p>
  )
}
