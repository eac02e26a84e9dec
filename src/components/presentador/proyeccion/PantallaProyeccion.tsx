import { type ReactNode, useState } from 'react'
import type { VistaPresentador } from '#shared/vistas'
import { ambienteDe, ContextoAmbiente, celebracionDe, useClaseAmbientePro } from '@/components/comun/ambiente'
import { clasesMarca, marcaEfectivaDe, variablesLegibles } from '@/components/comun/marca'
import { ContextoAnimacion } from '@/components/resultados/animacion'
import { Celebracion } from '@/components/ui/Celebracion'
import { useMovimientoReducido } from '@/components/ui/movimiento'
import { BarraPresentador } from '../barra/BarraPresentador'
import type { PanelBarra } from '../barra/panel'
import { conPublicoInventado } from '../ensayo/simulada'
import { ContextoAntes, useJuegoDeAntes } from '../modos/Tablero'
import type { Enviar } from '../sala/EnlaceSala'
import { PantallaCierre } from './PantallaCierre'
import { PantallaDiapositiva } from './PantallaDiapositiva'
import { PantallaMarcador } from './PantallaMarcador'
import { PantallaPodio } from './PantallaPodio'
import { PantallaPreparacion } from './PantallaPreparacion'
import { PantallaRitmo } from './PantallaRitmo'
import { PantallaSala } from './PantallaSala'
import { usePreferencias } from './preferencias'
import { Reacciones } from './Reacciones'
import { useMuro } from './useMuro'
import { usePantallaDespierta } from './usePantallaDespierta'
import { useSonidos } from './useSonidos'
import '../presentador.css'
import './lienzo.css'

interface Props {
  vista: VistaPresentador
  recibidoEn: number
  enviar: Enviar
  /** En un ensayo, con respuestas inventadas. */
  prueba?: boolean
}

interface PropsFase extends Omit<Props, 'prueba'> {
  atajos: boolean
  onPanel: (panel: PanelBarra) => void
}

/** La pantalla grande: la fase en que está la sala, con el aspecto de su presentación. */
export function PantallaProyeccion({ vista: recibida, recibidoEn, enviar, prueba }: Props) {
  const vista = recibida.ensayo && prueba ? conPublicoInventado(recibida) : recibida
  const { presentacion, fase, diapositiva: d } = vista
  const marca = marcaEfectivaDe(presentacion)
  const ambiente = ambienteDe(presentacion)
  const [preferencias, cambiar] = usePreferencias(presentacion)
  const reducir = useMovimientoReducido() || preferencias.reducir
  const celebracion = celebracionDe(presentacion)
  const celebra = fase === 'podio' || fase === 'cerrada' || (fase === 'resultados' && d?.celebrar)
  const clave = `${fase} ${d?.id}`
  const antes = useJuegoDeAntes(vista)
  const muro = useMuro(vista, !reducir)
  const [panel, setPanel] = useState<PanelBarra | null>(null)
  useClaseAmbientePro(ambiente)
  useSonidos(vista)
  usePantallaDespierta()

  return (
    <ContextoAmbiente value={{ ambiente, confeti: preferencias.confeti, celebracion }}>
      <ContextoAnimacion value={{ animar: !reducir, velocidadMuro: muro?.velocidad, pausado: muro?.pausado }}>
        <main
          className={`proyeccion tema-noche ${clasesMarca(marca)} ${reducir ? 'sin-animaciones' : ''}`}
          style={variablesLegibles(marca)}
        >
          <ContextoAntes value={antes}>
            <Fase
              key={clave}
              vista={vista}
              recibidoEn={recibidoEn}
              enviar={enviar}
              atajos={!panel}
              onPanel={setPanel}
            />
          </ContextoAntes>
          {celebra && preferencias.confeti && (
            <Celebracion key={`fiesta ${clave}`} estilo={celebracion} reducir={reducir} />
          )}
          <Reacciones />
          <BarraPresentador
            vista={vista}
            enviar={enviar}
            preferencias={preferencias}
            onPreferencias={cambiar}
            muro={muro}
            panel={panel}
            onPanel={setPanel}
          />
        </main>
      </ContextoAnimacion>
    </ContextoAmbiente>
  )
}

function Fase({ vista, recibidoEn, enviar, atajos, onPanel }: PropsFase): ReactNode {
  switch (vista.fase) {
    case 'sala':
      return <PantallaSala vista={vista} enviar={enviar} onPanel={onPanel} />
    case 'preparacion':
      return <PantallaPreparacion vista={vista} recibidoEn={recibidoEn} />
    case 'pregunta':
    case 'resultados':
      if (vista.modo === 'a_tu_ritmo')
        return <PantallaRitmo vista={vista} recibidoEn={recibidoEn} enviar={enviar} />
      return <PantallaDiapositiva vista={vista} recibidoEn={recibidoEn} enviar={enviar} atajos={atajos} />
    case 'marcador':
      return <PantallaMarcador vista={vista} />
    case 'podio':
      return <PantallaPodio vista={vista} />
    case 'cerrada':
      return <PantallaCierre vista={vista} />
  }
}
