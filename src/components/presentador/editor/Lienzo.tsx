import type { KeyboardEvent } from 'react'
import type { Diapositiva } from '#shared/diapositivas'
import type { Ambiente, MarcaPresentacion } from '#shared/temas'
import { claseAmbiente } from '@/components/comun/ambiente'
import { Escenario } from '@/components/escenario/Escenario'
import { conEdicion } from '@/components/escenario/edicion/conEdicion'
import { MarcoEscenario } from '@/components/escenario/MarcoEscenario'
import { faltaDe } from '../faltas'

interface Props {
  diapositiva: Diapositiva
  marca: MarcaPresentacion
  ambiente: Ambiente
  /** Sin él solo se mira. */
  onCambio?: (d: Diapositiva) => void
  /** Se ha tocado algo que no se escribe aquí, sino en el panel. */
  onPanel: () => void
}

/** Con opciones por escribir o por marcar, lo de alrededor no es nada. */
const seEscribeAqui = (lienzo: Element) => lienzo.querySelector('[data-opcion], .control-escenario')

/** El texto que sigue a este en el lienzo. */
function siguienteCampo({ currentTarget, target }: KeyboardEvent<HTMLElement>) {
  const campos = [
    ...currentTarget.querySelectorAll<HTMLElement>('.campo-escenario:not(.escenario-subtitulo > *)'),
  ]
  return campos[campos.indexOf(target as HTMLElement) + 1]
}

/** La diapositiva tal como la verá la sala, por escribir. */
export function Lienzo({ diapositiva, marca, ambiente, onCambio, onPanel }: Props) {
  /** Intro lleva de un texto al siguiente; del último, a lo que falte en el panel o a la próxima pregunta. */
  function alTeclear(e: KeyboardEvent<HTMLElement>) {
    const { currentTarget: lienzo, target } = e
    if (e.key !== 'Enter' || e.nativeEvent.isComposing || !(target as Element).matches('.campo-escenario'))
      return
    e.preventDefault()
    const siguiente = siguienteCampo(e)
    // Puede que el título aún no haya llegado: se acaba de escribir.
    const falta = faltaDe({ ...diapositiva, titulo: 'escrito' })
    if (siguiente) siguiente.focus()
    else if (falta && !seEscribeAqui(lienzo)) onPanel()
    else document.getElementById('nueva-pregunta')?.focus()
  }
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: solo ahorra teclas y clics: a todo se llega de otra forma
    <div
      onKeyDown={alTeclear}
      onClick={e => {
        const enCampo = (e.target as Element).closest('.sitio-campo, button')
        if (onCambio && !enCampo && !seEscribeAqui(e.currentTarget)) onPanel()
      }}
    >
      <MarcoEscenario
        marca={marca}
        className={`${claseAmbiente(ambiente)} rounded-2xl shadow-[0_0_0_1px_var(--color-linea)]`}
      >
        <Escenario
          key={diapositiva.id}
          diapositiva={diapositiva}
          fase="previa"
          resultados={null}
          edicion={onCambio && conEdicion(onCambio)}
        />
      </MarcoEscenario>
    </div>
  )
}

/** El título recién añadido tarda en estar: con su texto elegido, lo que se teclee lo sustituye. */
export function escribirTitulo(id: string, cuadros = 20) {
  const campo = document.getElementById(`escenario-titulo-${id}`) as HTMLTextAreaElement | null
  if (campo) {
    campo.focus()
    campo.select()
  } else if (cuadros) requestAnimationFrame(() => escribirTitulo(id, cuadros - 1))
}
