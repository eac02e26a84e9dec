/*
 * Chooses the screen for the room's phase and wraps it in the presentation's brand, ambience and
 * motion settings. The view is settled first, with an invented audience in a trial run, and
 * everything below reads that same one. The current moment, a transition between two views, then
 * decides whether an earlier screen stays mounted, whether a board or treasure screen goes ahead
 * of the phase, and when the celebration starts. The open panel is held here because both the
 * screens and the bar can change it.
 */
import { type ReactNode, useMemo, useState } from 'react'
import { LUZ_MS, SELLO_MS } from '#shared/compas'
import { esActividad, seVeLlegar } from '#shared/diapositivas'
import type { VistaPresentador } from '#shared/vistas'
import { ambienteDe, ContextoAmbiente, celebracionDe, useClaseAmbientePro } from '@/components/comun/ambiente'
import { clasesMarca, marcaEfectivaDe, variablesLegibles } from '@/components/comun/marca'
import { useLlegada } from '@/components/comun/reloj'
import { ContextoAnimacion } from '@/components/resultados/animacion'
import { Celebracion } from '@/components/ui/Celebracion'
import { useMovimientoReducido } from '@/components/ui/movimiento'
import { BarraPresentador } from '../barra/BarraPresentador'
import type { PanelBarra } from '../barra/panel'
import { usePreferencias } from '../barra/preferencias'
import { useAsomada } from '../barra/useAsomada'
import { useMuro } from '../barra/useMuro'
import { conPublicoInventado } from '../ensayo/simulada'
import { ganaAlguien } from '../modos/piezas'
import { ContextoAntes } from '../modos/Tablero'
import type { Enviar } from '../sala/EnlaceSala'
import { VozSala } from '../sala/VozSala'
import { COMPAS } from './compas'
import { PantallaSala } from './espera/PantallaSala'
import { FinBusqueda } from './final/FinBusqueda'
import { PantallaCierre } from './final/PantallaCierre'
import { PantallaPodio } from './final/PantallaPodio'
import { PantallaMarcador } from './marcador/PantallaMarcador'
import { PantallaDiapositiva } from './PantallaDiapositiva'
import { PantallaPreparacion } from './PantallaPreparacion'
import { PantallaRitmo } from './PantallaRitmo'
import { Reacciones } from './Reacciones'
import { Tras } from './Tras'
import { useCodigoASuEsquina } from './useCodigoASuEsquina'
import { useMomento } from './useMomento'
import { usePantallaDespierta } from './usePantallaDespierta'
import { useSonidos } from './useSonidos'
import '../presentador.css'
import './lienzo.css'
import './momentos.css'
import './empezar.css'

interface Props {
  vista: VistaPresentador
  recibidoEn: number
  enviar: Enviar
  /** En un ensayo, con respuestas inventadas. */
  prueba?: boolean
}

/** Cuándo empieza la celebración: con lo que se celebra. */
const FIESTA_MS = {
  empezar: 0,
  resultado: SELLO_MS,
  marcador: 0,
  jugada: 0,
  podio: LUZ_MS[0],
  subida: 0,
  gracias: 0,
  tesoro: 700,
  obras: 0,
  'podio-obras': 0,
}

/**
 * The trial flag is left out because the invented audience is already in the view by the time a
 * phase is drawn.
 */
interface PropsFase extends Omit<Props, 'prueba'> {
  /** La de la pregunta anterior, mientras el marcador va de unos puestos a otros. */
  antes: VistaPresentador | null
  /** Antes de su tablero, quién ha ganado la búsqueda. */
  enElTesoro: boolean
  /** El podio espera a que el tablero haga su última jugada. */
  enElTablero: boolean
  atajos: boolean
  onPanel: (panel: PanelBarra) => void
}

/** Lo que ya se veía llegar sigue en la misma pantalla: ni vuelve a empezar ni se rehacen mil notas. */
const claveDe = ({ fase, diapositiva: d }: VistaPresentador) =>
  `${fase === 'resultados' && d && (seVeLlegar(d) || esActividad(d)) ? 'pregunta' : fase} ${d?.id}`

/** La pantalla grande: la fase en que está la sala, con el aspecto de su presentación. */
export function PantallaProyeccion({ vista: recibida, recibidoEn, enviar, prueba }: Props) {
  // Both conditions are needed: the room must be a rehearsal and the caller must ask for a trial.
  // Memoizing avoids inventing the audience again when something else, such as opening a panel,
  // causes a render.
  const vista = useMemo(
    () => (recibida.ensayo && prueba ? conPublicoInventado(recibida) : recibida),
    [recibida, prueba],
  )
  const { presentacion, fase, diapositiva: d } = vista
  const marca = marcaEfectivaDe(presentacion)
  const ambiente = ambienteDe(presentacion)
  const [preferencias, cambiar] = usePreferencias(presentacion)
  // Either source is enough to reduce motion. The hook stays on the left of the || so that it runs
  // on every render; on the right it would be skipped whenever the preference is set.
  const reducir = useMovimientoReducido() || preferencias.reducir
  const celebracion = celebracionDe(presentacion)
  // For slides whose answers are seen arriving, and for activities, results keep the key
  // "pregunta" plus the id, so React keeps the mounted screen. Other slides change to "resultados"
  // plus the id and start afresh. The celebration's key includes this value too, so it restarts
  // with a new screen.
  const clave = claveDe(vista)
  const muro = useMuro(vista, !reducir)
  // While this is set, the photo shortcuts are off in the slide screen.
  const [panel, setPanel] = useState<PanelBarra | null>(null)
  useClaseAmbientePro(ambiente)
  const momento = useMomento(vista, reducir)
  // Mientras algo se mueve, la barra no lo tapa.
  const asomada = useAsomada(fase, momento.que !== null)
  const enElTablero = momento.que === 'jugada'
  // Outside these two moments the value is null, and so is the earlier game offered to the boards
  // through context.
  const antes = enElTablero || momento.que === 'marcador' ? momento.antes : null
  // At the start, the earlier waiting room and the new screen are drawn together, in that order,
  // each with its own key. When the moment ends the list shrinks to the current view, which
  // unmounts the room without remounting the new screen.
  const sala = momento.que === 'empezar' ? momento.antes : null
  useCodigoASuEsquina(sala !== null)
  const enElTesoro = momento.que === 'tesoro'
  // The podium and the treasure need a winner; closing the room does not, and results celebrate
  // when the slide asks for it. Even then, confetti must be enabled and the board's last play
  // finished. The delay comes from the moment: the treasure waits 700 ms, and no moment means no
  // wait.
  const celebra =
    ((fase === 'podio' || enElTesoro) && ganaAlguien(vista)) ||
    fase === 'cerrada' ||
    (fase === 'resultados' && d?.celebrar)
  // A last play appears to the styles as "marcador", since that is the screen being drawn. The
  // value goes to data-calma under reduced motion and to data-momento otherwise, so the two
  // attributes are not set together.
  const queSeMueve = enElTablero ? 'marcador' : (momento.que ?? undefined)
  // Sounds receive the raw moment, which still tells a last play from an ordinary scoreboard.
  useSonidos(vista, momento.que)
  usePantallaDespierta()

  return (
    <ContextoAmbiente value={{ ambiente, confeti: preferencias.confeti, celebracion }}>
      <ContextoAnimacion value={{ animar: !reducir, velocidadMuro: muro?.velocidad, pausado: muro?.pausado }}>
        <main
          className={`proyeccion tema-noche ${clasesMarca(marca)} ${reducir ? 'sin-animaciones' : ''}`}
          data-momento={reducir ? undefined : queSeMueve}
          data-calma={reducir ? queSeMueve : undefined}
          data-pasos={momento.pasos || undefined}
          data-barra={asomada || undefined}
          style={{ ...variablesLegibles(marca), ...COMPAS }}
        >
          <ContextoAntes value={antes?.juego ?? null}>
            {/* Al empezar, la sala de espera sigue hasta que ha acabado de irse */}
            {(sala ? [sala, vista] : [vista]).map(v => (
              <Fase
                key={claveDe(v)}
                vista={v}
                recibidoEn={recibidoEn}
                enviar={enviar}
                atajos={!panel}
                onPanel={setPanel}
                antes={antes}
                enElTablero={enElTablero}
                enElTesoro={enElTesoro}
              />
            ))}
          </ContextoAntes>
          {celebra && !enElTablero && preferencias.confeti && (
            <Tras key={`fiesta ${clave}`} ms={momento.que ? FIESTA_MS[momento.que] : 0}>
              <Celebracion estilo={celebracion} reducir={reducir} />
            </Tras>
          )}
          <Reacciones />
          <VozSala
            vista={vista}
            pantalla=".proyeccion .escenario-lienzo"
            quieta={momento.que === null || enElTesoro || momento.pasos.includes('nombre')}
          />
          <BarraPresentador
            vista={vista}
            enviar={enviar}
            preferencias={preferencias}
            onPreferencias={cambiar}
            muro={muro}
            panel={panel}
            onPanel={setPanel}
            asomada={asomada}
            gastar={momento.gastar}
          />
        </main>
      </ContextoAnimacion>
    </ContextoAmbiente>
  )
}

function Fase({ vista, recibidoEn, enviar, atajos, onPanel, ...momento }: PropsFase): ReactNode {
  // Computed before any return, as a hook must be. The timed screens count from this value instead
  // of the raw reception time.
  const llegada = useLlegada(vista.ahora, recibidoEn)
  const { diapositiva: d, resultados: r } = vista
  // The board goes ahead of the phase, so a podium view can already be here while its last play is
  // still on screen.
  if (momento.enElTablero) return <PantallaMarcador vista={vista} />
  // Both the slide and its results must be of the search type, which also narrows them for the
  // component. Otherwise the phase decides as usual.
  if (momento.enElTesoro && d?.tipo === 'busqueda' && r?.tipo === 'busqueda')
    return <FinBusqueda vista={vista} d={d} resultados={r} />
  switch (vista.fase) {
    case 'sala':
      return <PantallaSala vista={vista} enviar={enviar} onPanel={onPanel} />
    case 'preparacion':
      return <PantallaPreparacion vista={vista} recibidoEn={llegada} />
    // Question and results share a branch, so the component type stays the same and an unchanged
    // key can keep the screen mounted.
    case 'pregunta':
    case 'resultados':
      if (vista.modo === 'a_tu_ritmo')
        return <PantallaRitmo vista={vista} recibidoEn={llegada} onPanel={onPanel} />
      return <PantallaDiapositiva vista={vista} recibidoEn={llegada} enviar={enviar} atajos={atajos} />
    case 'marcador':
      return <PantallaMarcador vista={vista} antes={momento.antes} />
    case 'podio':
      return <PantallaPodio vista={vista} />
    case 'cerrada':
      return <PantallaCierre vista={vista} />
  }
}
