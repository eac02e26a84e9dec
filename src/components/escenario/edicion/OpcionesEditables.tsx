/*
 * Draws the answer cards with their text as a field and, when the slide has right answers, a
 * button to mark them. Texts and entries change through `useListaEditable`, which reports to
 * `onCambio`; marks take a separate path, from `marcar` to `onCorrectas`. Both props come from the
 * parent, which owns the data. Passing no `correctas` is different from passing an empty list:
 * only the empty list shows the buttons.
 */
import { ImageIcon } from 'lucide-react'
import type { Opcion } from '#shared/diapositivas'
import { FichaRespuesta } from '@/components/ui/FichaRespuesta'
import { fichaDe } from '@/components/ui/paleta'
import { FichasAMedida } from '../FichasAMedida'
import { CampoEscenario } from './CampoEscenario'
import { BotonAnadir, BotonCorrecta, BotonQuitar } from './controles'
import { LETRAS_ENTRADA } from './edicion'
import { useListaEditable } from './useListaEditable'

interface Props {
  opciones: Opcion[]
  /** A su izquierda está la imagen de la pregunta. */
  junto: boolean
  min: number
  max: number
  onCambio: (opciones: Opcion[]) => void
  /** Ids de las buenas; sin ellas, no hay nada que acertar. */
  correctas?: string[]
  multiple?: boolean
  onCorrectas?: (ids: string[]) => void
}

/** Las fichas de respuesta, con su texto por escribir. */
export function OpcionesEditables({
  opciones,
  junto,
  min,
  max,
  onCambio,
  correctas,
  multiple = false,
  onCorrectas,
}: Props) {
  // As the hook pairs fields and options by position, the cards must keep the order of `opciones`
  // and hold one text field each.
  const { caja, alTeclear, alPegar, texto, quitar, anadir, avisos } = useListaEditable(
    opciones,
    [min, max],
    onCambio,
    LETRAS_ENTRADA[0],
  )
  const marcar = (id: string) => {
    // With `multiple`, the other marks stay: from [a, b], clicking c gives [a, b, c] and clicking
    // b gives [a]. With a single answer, `otras` is empty: from [a], clicking b gives [b], and
    // clicking a again leaves none marked.
    const otras = multiple && correctas ? correctas.filter(c => c !== id) : []
    onCorrectas?.(correctas?.includes(id) ? otras : [...otras, id])
  }
  const nombres = opciones.map((_, i) => `Opción ${fichaDe(i).letra}`)
  // The role has to agree with the one `BotonCorrecta` takes: radio buttons belong in a
  // radiogroup, while checkboxes, or cards with nothing to mark, go in a plain group.
  const grupo = { role: correctas && !multiple ? 'radiogroup' : 'group', 'aria-label': 'Opciones' }
  return (
    <>
      <FichasAMedida
        ref={caja}
        {...grupo}
        textos={opciones.map((o, i) => o.texto || `${nombres[i]}`)}
        junto={junto}
        conBotones
      >
        {opciones.map((o, i) => {
          const nombre = nombres[i] ?? ''
          return (
            <FichaRespuesta
              key={o.id}
              indice={i}
              grande
              textoNodo={
                <CampoEscenario
                  valor={o.texto}
                  onCambio={t => texto(o.id, t)}
                  etiqueta={nombre}
                  placeholder={nombre}
                  onKeyDown={alTeclear}
                  onPaste={alPegar}
                  letras={LETRAS_ENTRADA}
                />
              }
              accesorio={
                <>
                  {o.imagen && (
                    <span title="Tiene imagen (se cambia en el panel)">
                      <ImageIcon className="icono-escenario" aria-hidden="true" />
                      <span className="sr-only">Tiene imagen</span>
                    </span>
                  )}
                  {correctas && (
                    <BotonCorrecta
                      activa={correctas.includes(o.id)}
                      multiple={multiple}
                      nombre={nombre}
                      onClick={() => marcar(o.id)}
                    />
                  )}
                  <BotonQuitar nombre={nombre} onClick={() => quitar(o)} oculto={opciones.length <= min} />
                </>
              }
            />
          )
        })}
      </FichasAMedida>
      {opciones.length < max && <BotonAnadir texto="Añadir opción" onClick={anadir} />}
      {avisos}
    </>
  )
}
