/** Lo que vale para toda la presentación. */
import { PartyPopper } from 'lucide-react'
import { type RefObject, useState } from 'react'
import { MAX_LETRAS } from '#shared/limites'
import {
  type AjustesPresentacion,
  CELEBRACIONES,
  type Presentacion,
  SIN_TITULO,
} from '#shared/presentaciones'
import { ambienteDe, celebracionDe, conAmbiente } from '@/components/comun/ambiente'
import { SelectorAmbiente } from '@/components/comun/controles-ambiente'
import { conAjustes } from '@/components/comun/marca'
import { CampoTexto } from '@/components/ui/Campos'
import { Celebracion, NOMBRES_CELEBRACION } from '@/components/ui/Celebracion'
import { useMovimientoReducido } from '@/components/ui/movimiento'
import { Interruptor } from '../../Interruptor'
import { useLimpio } from '../panel/CampoLimpio'
import { BOTON_PANEL, FilaCuantos, FilaLista, FilaSegmentos, Grupo } from '../panel/piezas'
import { CampoIdiomas } from './CampoIdiomas'
import { SeccionDatos } from './SeccionDatos'

/**
 * Title and settings travel by separate callbacks; the panel stores neither and shows again what
 * comes back in presentacion.
 */
interface Props {
  presentacion: Presentacion
  /**
   * Goes to the outer fieldset, whose native disabled state reaches the form controls inside it,
   * so they need no flag of their own.
   */
  soloLectura: boolean
  onTitulo: (titulo: string) => void
  /**
   * Receives complete settings, already merged with the change, never a fragment.
   */
  onAjustes: (ajustes: AjustesPresentacion) => void
  campoTitulo?: RefObject<HTMLInputElement | null>
}

/**
 * Each control computes new settings from the ajustes of the current render and sends them up. The
 * groups that depend on a choice, such as the number of teams or the party options, appear once
 * that choice comes back through the props.
 */
export function PanelAjustes({ presentacion, soloLectura, onTitulo, onAjustes, campoTitulo }: Props) {
  const { titulo, ajustes } = presentacion
  // Settings without languages count as written in Spanish. Other optional ones get their default
  // where they are read: puntuacion falls back to 'rapidez', while modoSeguro and confianza are
  // compared with true so that undefined shows as off.
  const { equipos, idiomas = ['es'] } = ajustes
  // Sound and celebration are offered only when this is 'fiesta'.
  const ambiente = ambienteDe(presentacion)
  // Takes just the fields that change. For equipos the callers spread the current object first:
  // with activo true and numero 4, switching off sends activo false and numero 4, so the number is
  // still there when teams are switched on again.
  const cambiar = (cambios: Partial<AjustesPresentacion>) => onAjustes(conAjustes(ajustes, cambios))
  // useLimpio is a hook called inside this JSX, so no early return may be put above it. The
  // function it receives trims the title and turns a blank one into SIN_TITULO.
  return (
    <fieldset disabled={soloLectura} className="min-w-0 text-sm">
      <CampoTexto
        etiqueta="Título"
        ref={campoTitulo}
        maxLength={MAX_LETRAS.presentacion}
        {...useLimpio(titulo, texto => texto.trim() || SIN_TITULO, onTitulo)}
      />
      <div className="mt-3 mb-4">
        <SelectorAmbiente valor={ambiente} onCambio={a => onAjustes(conAmbiente(ajustes, a))} />
      </div>
      <Grupo>
        <CampoIdiomas idiomas={idiomas} onCambio={nuevos => cambiar({ idiomas: nuevos })} />
      </Grupo>
      <Grupo>
        <Interruptor
          etiqueta="Reacciones"
          ayuda="Emojis que suben por la pantalla."
          puesto={ajustes.reacciones}
          onCambio={reacciones => cambiar({ reacciones })}
        />
        <Interruptor
          etiqueta="Preguntas del público"
          ayuda="Durante toda la sesión."
          puesto={ajustes.preguntasAbiertas}
          onCambio={preguntasAbiertas => cambiar({ preguntasAbiertas })}
        />
        <Interruptor
          etiqueta="Modo seguro"
          ayuda="Velmot inventa los apodos, y ningún texto se ve sin que lo apruebes."
          puesto={ajustes.modoSeguro === true}
          onCambio={modoSeguro => cambiar({ modoSeguro })}
        />
      </Grupo>
      <Grupo>
        <Interruptor
          etiqueta="Por equipos"
          puesto={equipos.activo}
          onCambio={activo => cambiar({ equipos: { ...equipos, activo } })}
        />
        {equipos.activo && (
          <FilaCuantos
            etiqueta="Equipos"
            cuantos={[2, 3, 4, 5, 6]}
            valor={equipos.numero}
            onCambio={numero => cambiar({ equipos: { ...equipos, numero } })}
          />
        )}
        <FilaSegmentos
          etiqueta="Puntos por"
          segmentos={[
            { valor: 'rapidez', texto: 'Rapidez', ayuda: 'Cuanto antes se acierta, más puntos.' },
            { valor: 'acierto', texto: 'Acierto', ayuda: 'Todos los aciertos valen lo mismo.' },
          ]}
          valor={ajustes.puntuacion ?? 'rapidez'}
          onCambio={puntuacion => cambiar({ puntuacion })}
        />
        <Interruptor
          etiqueta="Confianza"
          ayuda="Quien está más seguro de su respuesta gana o pierde más."
          puesto={ajustes.confianza === true}
          onCambio={confianza => cambiar({ confianza })}
        />
        <Interruptor
          etiqueta="Marcador entre preguntas"
          puesto={ajustes.marcadorEntrePreguntas}
          onCambio={marcadorEntrePreguntas => cambiar({ marcadorEntrePreguntas })}
        />
      </Grupo>
      {ambiente === 'fiesta' && (
        <Grupo>
          <Interruptor etiqueta="Sonido" puesto={ajustes.sonido} onCambio={sonido => cambiar({ sonido })} />
          <CampoCelebracion
            valor={celebracionDe(presentacion)}
            onCambio={celebracion => cambiar({ celebracion })}
          />
        </Grupo>
      )}
      <Grupo>
        <SeccionDatos ajustes={ajustes} idiomas={idiomas} onAjustes={onAjustes} />
      </Grupo>
    </fieldset>
  )
}

/**
 * The setting is optional, but here a style is always present, because celebracionDe has already
 * settled which one applies.
 */
type EstiloCelebracion = NonNullable<AjustesPresentacion['celebracion']>
interface PropsCelebracion {
  valor: EstiloCelebracion
  onCambio: (celebracion: EstiloCelebracion) => void
}
/**
 * Pairs the list of styles with a button to try the chosen one. The preview is local and does not
 * touch the settings.
 */
function CampoCelebracion({ valor, onCambio }: PropsCelebracion) {
  // Counts the presses of the button and also serves as key of Celebracion. Going from 1 to 2
  // mounts a new one, so the same style plays again from the start; at 0 there is none.
  const [veces, setVeces] = useState(0)
  // The hook has to stay on the left of ||. On the right it would be skipped whenever valor is
  // 'ninguna', and React needs the same hooks on each render.
  const quieta = useMovimientoReducido() || valor === 'ninguna'
  return (
    <>
      <FilaLista
        etiqueta="Celebración"
        valor={valor}
        onCambio={v => {
          // Takes the preview away before the style changes; otherwise the one already mounted
          // would keep its key and receive the new style without anybody pressing the button.
          setVeces(0)
          onCambio(v as EstiloCelebracion)
        }}
        opciones={CELEBRACIONES.map(c => [c, NOMBRES_CELEBRACION[c]] as const)}
      />
      {!quieta && (
        <div className="flex justify-end pb-1.5">
          <button type="button" className={BOTON_PANEL} onClick={() => setVeces(veces + 1)}>
            <PartyPopper className="icono-boton size-4.5" aria-hidden="true" />
            Probar
          </button>
        </div>
      )}
      {veces > 0 && <Celebracion key={veces} estilo={valor} />}
    </>
  )
}
