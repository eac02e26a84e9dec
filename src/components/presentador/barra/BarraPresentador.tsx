import {
  ArrowLeft,
  ArrowRight,
  ChartColumn,
  Maximize,
  Minimize,
  Power,
  Settings2,
  Users,
  Volume2,
  VolumeX,
} from 'lucide-react'
import { useRef, useState } from 'react'
import type { VistaPresentador } from '#shared/vistas'
import { Confirmar } from '@/components/ui/Confirmar'
import { personasDentro } from '../proyeccion/personas'
import type { CambiarPreferencia, Preferencias } from '../proyeccion/preferencias'
import type { Enviar } from '../sala/EnlaceSala'
import { AjustesBarra } from './AjustesBarra'
import { BotonBarra } from './BotonBarra'
import { PanelGente } from './PanelGente'
import { useAsomada } from './useAsomada'
import { usePantallaCompleta } from './usePantallaCompleta'
import { useTeclas } from './useTeclas'
import './barra.css'

interface Props {
  vista: VistaPresentador
  enviar: Enviar
  preferencias: Preferencias
  onPreferencias: CambiarPreferencia
}
type Panel = 'gente' | 'terminar'

/** Los mandos de quien presenta, abajo, y las teclas que hacen lo mismo. */
export function BarraPresentador({ vista, enviar, preferencias, onPreferencias }: Props) {
  const { fase } = vista
  const [panel, setPanel] = useState<Panel | null>(null)
  const [completa, alternarCompleta] = usePantallaCompleta()
  const asomada = useAsomada(`${fase} ${vista.indice}`)
  const cerrar = () => setPanel(null)

  const enCurso = fase !== 'sala' && fase !== 'cerrada'
  const porRevelar = fase === 'preparacion' || fase === 'pregunta'
  const avanzar = useAvance(enviar)
  const siguiente = fase === 'cerrada' ? undefined : () => avanzar('presentador:siguiente')
  const anterior = enCurso ? () => avanzar('presentador:anterior') : undefined
  const revelar = porRevelar ? () => avanzar('presentador:revelar') : undefined
  const alternarSonido = () => onPreferencias('silencio', !preferencias.silencio)
  const terminar = fase === 'cerrada' ? undefined : () => setPanel('terminar')

  useTeclas({
    ArrowRight: siguiente,
    PageDown: siguiente,
    ' ': siguiente,
    ArrowLeft: anterior,
    PageUp: anterior,
    r: revelar,
    m: alternarSonido,
    f: alternarCompleta,
    t: terminar,
  })

  return (
    <>
      <div role="toolbar" aria-label="Mandos de la presentación" className="barra" data-asomada={asomada}>
        {enCurso && (
          <div>
            <BotonBarra icono={ArrowLeft} etiqueta="Anterior" tecla="←" onClick={anterior} />
            {revelar && (
              <BotonBarra icono={ChartColumn} etiqueta="Mostrar resultados" tecla="R" onClick={revelar} />
            )}
            <button type="button" className="boton-foco" title="Siguiente (→)" onClick={siguiente}>
              {fase === 'podio' ? 'Cerrar la sala' : 'Siguiente'}
              <ArrowRight strokeWidth={2.25} aria-hidden="true" />
            </button>
          </div>
        )}
        <div>
          <BotonBarra
            icono={Users}
            etiqueta="Personas"
            cuantos={personasDentro(vista).length}
            onClick={() => setPanel('gente')}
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
      </div>
      <AjustesBarra id="ajustes-barra" preferencias={preferencias} onPreferencias={onPreferencias} />
      <PanelGente vista={vista} enviar={enviar} abierto={panel === 'gente'} onCerrar={cerrar} />
      <Confirmar
        abierto={panel === 'terminar'}
        titulo="¿Terminar la sesión?"
        texto="Los móviles saldrán de la sala. Lo respondido queda guardado."
        confirmar="Terminar"
        peligro
        onCancelar={cerrar}
        onConfirmar={() => {
          cerrar()
          enviar('presentador:terminar')
        }}
      />
    </>
  )
}

/** Un paso cada vez: pulsar de más con la red lenta no se salta nada. */
function useAvance(enviar: Enviar) {
  const enCamino = useRef(false)
  return async (evento: Parameters<Enviar>[0]) => {
    if (enCamino.current) return
    enCamino.current = true
    await enviar(evento)
    enCamino.current = false
  }
}
