import type { VistaPresentador } from '#shared/vistas'
import { ChipsIdiomas } from '@/components/comun/idiomas'
import { LogoMarca } from '@/components/comun/LogoMarca'
import { marcaEfectivaDe } from '@/components/comun/marca'
import { CodigoQR } from '@/components/escenario/CodigoQR'
import { CodigoSala, direccionSala } from '@/components/escenario/codigo'
import type { PanelBarra } from '../barra/panel'
import { avisoSala } from '../modos/frases'
import { BotonPaso } from '../sala/BotonPaso'
import type { Enviar } from '../sala/EnlaceSala'
import { useMandos } from '../sala/useMandos'
import { FormaEquipo, fondoEquipo } from './equipos'
import { Lienzo } from './Lienzo'
import { Cara, personasDentro } from './personas'
import './sala.css'

/** De cuántos en cuántos se retiran los nombres que ya no caben: los demás no cambian de sitio. */
const TANDA = 60

interface Props {
  vista: VistaPresentador
  enviar: Enviar
  onPanel: (panel: PanelBarra) => void
}

/** La sala de espera: cómo se entra y quién ha entrado ya. */
export function PantallaSala({ vista, enviar, onPanel }: Props) {
  const { presentacion, urlUnirse, pin, equipos } = vista
  const { siguiente } = useMandos(vista, enviar, onPanel)
  const dentro = personasDentro(vista)
  const aviso = avisoSala(vista)
  const desde = Math.max(0, Math.floor(dentro.length / TANDA - 0.5) * TANDA)
  return (
    <Lienzo vista={vista}>
      <div className="escenario-columna sala-espera">
        <header>
          <LogoMarca marca={marcaEfectivaDe(presentacion)} className="logo-sala" />
          <h1 className="titulo-proyectado">{presentacion.titulo}</h1>
          <BotonPaso siguiente={siguiente} />
        </header>
        <CodigoQR url={urlUnirse} etiqueta={`Código QR para unirse: ${urlUnirse}`} />
        <div className="sala-como">
          <p>
            Escanea el QR o entra en <strong>{direccionSala(urlUnirse)}/unirse</strong> y escribe:
          </p>
          <p className="sala-pin pegatina-foco">
            <CodigoSala pin={pin} />
          </p>
        </div>
        <div className="sala-cuantos">
          <p aria-live="polite">
            <b>{dentro.length}</b> {dentro.length === 1 ? 'persona dentro' : 'personas dentro'}
          </p>
          <ChipsIdiomas idiomas={presentacion.ajustes.idiomas ?? ['es']} />
        </div>
        <div className="sala-gente">
          {aviso && <p className="sala-aviso">{aviso}</p>}
          {equipos.length > 0 && (
            <ul className="sala-equipos" aria-label="Equipos">
              {equipos.map(e => (
                <li key={e.id} style={{ background: fondoEquipo(e) }}>
                  <FormaEquipo equipo={e} /> {e.nombre}{' '}
                  <b>{dentro.filter(p => p.equipoId === e.id).length}</b>
                </li>
              ))}
            </ul>
          )}
          <div>
            <ul aria-label="Personas dentro">
              {dentro.slice(desde).map(p => (
                // Entre tantos nadie lo ve entrar, y moverlos a todos frena la pantalla.
                <li key={p.id} className={dentro.length <= TANDA ? 'animate-entrar' : ''}>
                  <Cara persona={p} />
                  {p.apodo}
                </li>
              ))}
            </ul>
          </div>
        </div>
      </div>
    </Lienzo>
  )
}
