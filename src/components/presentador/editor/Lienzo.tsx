import type { KeyboardEvent, MouseEvent } from 'react'
import type { Diapositiva } from '#shared/diapositivas'
import type { Ambiente, MarcaPresentacion } from '#shared/temas'
import { claseAmbiente } from '@/components/comun/ambiente'
import { Escenario } from '@/components/escenario/Escenario'
import { conEdicion } from '@/components/escenario/edicion/conEdicion'
import { MarcoEscenario } from '@/components/escenario/MarcoEscenario'

interface Props {
  diapositiva: Diapositiva
  marca: MarcaPresentacion
  ambiente: Ambiente
  /** Sin él solo se mira. */
  onCambio?: (d: Diapositiva) => void
}

/** Del título, Intro lleva a la primera opción o, si no se escriben aquí, al panel. De una opción a otra, lo lleva su lista. */
function alTeclear(e: KeyboardEvent<HTMLElement>) {
  if (e.key !== 'Enter' || e.nativeEvent.isComposing || !(e.target as Element).matches('.campo-escenario'))
    return
  e.preventDefault()
  const siguiente =
    e.currentTarget.querySelector<HTMLElement>('.escenario-area .campo-escenario') ??
    document.querySelector<HTMLElement>('#panel-diapositiva [maxlength]') // Los de números no lo llevan
  if (siguiente) siguiente.focus()
  else (e.target as HTMLElement).blur()
}

/** Toda la ficha, o la fila, es del campo que lleva. */
function alPulsar(e: MouseEvent<HTMLElement>) {
  const pulsado = e.target as Element
  const campo = pulsado
    .closest('li, .ficha-respuesta')
    ?.querySelector<HTMLTextAreaElement>('.campo-escenario')
  if (!campo || pulsado.closest('button, textarea')) return
  e.preventDefault()
  campo.focus()
  campo.setSelectionRange(campo.value.length, campo.value.length)
}

/** La diapositiva tal como la verá la sala, por escribir. */
export const Lienzo = ({ diapositiva, marca, ambiente, onCambio }: Props) => (
  // biome-ignore lint/a11y/noStaticElementInteractions: solo acerca el teclado y el ratón a los campos de dentro
  <div onKeyDown={alTeclear} onMouseDown={alPulsar}>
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

/** El título recién añadido tarda en estar: con su texto elegido, lo que se teclee lo sustituye. */
export function escribirTitulo(id: string, cuadros = 20) {
  const campo = document.getElementById(`escenario-titulo-${id}`) as HTMLTextAreaElement | null
  if (campo) {
    campo.focus()
    campo.select()
  } else if (cuadros) requestAnimationFrame(() => escribirTitulo(id, cuadros - 1))
}
