import {
  ArrowLeft,
  ChartColumn,
  Maximize,
  Merge,
  MessageSquareWarning,
  Minimize,
  Pause,
  Play,
  Power,
  Settings2,
  Users,
  Volume2,
  VolumeX,
} from 'lucide-react'
import type { MouseEvent } from 'react'
import type { Fase } from '#shared/sesion'
import type { VistaPresentador } from '#shared/vistas'
import { useTeclas } from '@/components/escenario/useTeclas'
import { personasDentro } from '../proyeccion/personas'
import type { CambiarPreferencia, Preferencias } from '../proyeccion/preferencias'
import type { useMomento } from '../proyeccion/useMomento'
import type { MuroEnPantalla } from '../proyeccion/useMuro'
import { BotonPaso } from '../sala/BotonPaso'
import type { Enviar } from '../sala/EnlaceSala'
import { useMandos } from '../sala/useMandos'
import { AjustesBarra } from './AjustesBarra'
import { BotonBarra } from './BotonBarra'
import { ControlesRespuestas } from './ControlesRespuestas'
import { PanelesBarra } from './PanelesBarra'
import { porModerar } from './PanelModeracion'
import type { PanelBarra } from './panel'
import { palabrasPorUnir } from './UnirPalabras'
import { useAsomada } from './useAsomada'
import { usePantallaCompleta } from './usePantallaCompleta'
import './barra.css'

interface Props {
  vista: VistaPresentador
  enviar: Enviar
  preferencias: Preferencias
  onPreferencias: CambiarPreferencia
  muro: MuroEnPantalla | null
  panel: PanelBarra | null
  onPanel: (panel: PanelBarra | null) => void
  /** Mientras se mueve lo que se ve, la barra no lo tapa y el paso siguiente solo lo acaba. */
  momento: Pick<ReturnType<typeof useMomento>, 'que' | 'gastar'>
}
/** Aquí la sala espera a quien presenta; en las demás fases, a los móviles. */
const LE_TOCA: Fase[] = ['resultados', 'marcador', 'podio']

/** Los mandos de quien presenta, abajo, y las teclas que hacen lo mismo. */
export function BarraPresentador({
  vista,
  enviar,
  preferencias,
  onPreferencias,
  muro,
  panel,
  onPanel,
  momento,
}: Props) {
  const { fase, diapositiva: d, presentacion } = vista
  const [completa, alternarCompleta] = usePantallaCompleta()
  const asomada = useAsomada(LE_TOCA.includes(fase) && !momento.que)

  const { siguiente: paso, anterior, revelar } = useMandos(vista, enviar, onPanel)
  const siguiente = paso && { ...paso, dar: (clic?: MouseEvent) => momento.gastar() || paso.dar(clic) }
  const alternarSonido = () => onPreferencias('silencio', !preferencias.silencio)
  const terminar = fase === 'cerrada' ? undefined : () => onPanel('terminar')
  const pausar = muro ? () => muro.cambiar({ pausado: !muro.pausado }) : undefined
  const pendientes = porModerar(vista).length
  const { modoSeguro, preguntasAbiertas } = presentacion.ajustes
  const seModera = pendientes > 0 || modoSeguro || preguntasAbiertas || d?.tipo === 'preguntas'

  useTeclas({
    ArrowRight: siguiente?.dar,
    PageDown: siguiente?.dar,
    ' ': siguiente?.dar,
    ArrowLeft: anterior,
    PageUp: anterior,
    r: revelar,
    m: alternarSonido,
    f: alternarCompleta,
    t: terminar,
    p: pausar,
  })

  return (
    <>
      <section aria-label="Mandos de la presentación" className="barra" data-asomada={asomada}>
        {siguiente && fase !== 'sala' && (
          <div>
            {anterior && <BotonBarra icono={ArrowLeft} etiqueta="Anterior" tecla="←" onClick={anterior} />}
            {revelar && !siguiente.revela && (
              <BotonBarra icono={ChartColumn} etiqueta="Ver resultados" tecla="R" onClick={revelar} />
            )}
            <BotonPaso siguiente={siguiente} tecla="→" />
          </div>
        )}
        {vista.controlRespuestas && <ControlesRespuestas vista={vista} enviar={enviar} />}
        <div>
          {palabrasPorUnir(vista) && (
            <BotonBarra icono={Merge} etiqueta="Unir palabras" onClick={() => onPanel('palabras')} />
          )}
          {muro && (
            <BotonBarra
              icono={muro.pausado ? Play : Pause}
              etiqueta="Pausar el muro"
              tecla="P"
              puesto={muro.pausado}
              onClick={pausar}
            />
          )}
          {seModera && (
            <BotonBarra
              icono={MessageSquareWarning}
              etiqueta="Moderación"
              cuantos={pendientes}
              onClick={() => onPanel('moderacion')}
            />
          )}
          <BotonBarra
            icono={Users}
            etiqueta="Personas"
            cuantos={personasDentro(vista).length}
            onClick={() => onPanel('gente')}
          />
          <BotonBarra
            icono={preferencias.silencio ? VolumeX : Volume2}
            etiqueta="Sonido"
            tecla="M"
            puesto={!preferencias.silencio}
            onClick={alternarSonido}
          />
          <BotonBarra icono={Settings2} etiqueta="Ajustes" popoverTarget="ajustes-barra" />
          <BotonBarra
            icono={completa ? Minimize : Maximize}
            etiqueta="Pantalla completa"
            tecla="F"
            puesto={completa}
            onClick={alternarCompleta}
          />
          {terminar && <BotonBarra icono={Power} etiqueta="Terminar" tecla="T" onClick={terminar} />}
        </div>
      </section>
      <AjustesBarra
        id="ajustes-barra"
        preferencias={preferencias}
        onPreferencias={onPreferencias}
        muro={muro}
        onMando={() => onPanel('mando')}
      />
      <PanelesBarra vista={vista} enviar={enviar} panel={panel} onCerrar={() => onPanel(null)} />
    </>
  )
}
