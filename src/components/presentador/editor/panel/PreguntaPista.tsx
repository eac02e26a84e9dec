/*
 * Edits the question of a clue: its wording, its options and which one is correct. The parent
 * holds the question and gets a whole new copy on each edit. Changes to the list go through
 * useListaEditable and then cambiar, which keeps the correct answer pointing at an option that
 * exists; the wording and the mark are sent directly.
 */
import { Plus, X } from 'lucide-react'
import { useId } from 'react'
import type { Opcion, PreguntaDePista } from '#shared/diapositivas'
import { MAX_LETRAS, MAX_OPCIONES_PISTA } from '#shared/limites'
import { nuevoId } from '@/components/comun/diapos'
import { useListaEditable } from '@/components/escenario/edicion/useListaEditable'
import { CLASE_CAMPO } from '@/components/ui/Campos'
import { BOTON_PANEL, CampoAncho } from './piezas'

/**
 * Also the limit for the remove buttons: with three options each row has one, and with two none
 * does.
 */
const MIN_OPCIONES = 2
/**
 * Each option needs its own id, since it serves as the React key and as the value of correcta.
 */
const nuevaOpcion = () => ({ id: nuevoId('o'), texto: '' })
/**
 * Starts with two empty options and none marked: '' in correcta matches no option, and the label
 * then asks for one to be marked. It is a function so that each question gets new ids.
 */
export const nuevaPregunta = (): PreguntaDePista => ({
  enunciado: '',
  opciones: [nuevaOpcion(), nuevaOpcion()],
  correcta: '',
})

interface Props {
  pregunta: PreguntaDePista
  onCambio: (pregunta: PreguntaDePista) => void
}

/** Lo que hay que acertar para cobrar una pista. */
export function PreguntaPista({ pregunta, onCambio }: Props) {
  const { enunciado, opciones, correcta } = pregunta
  // Names the radio group and links it to its label. Being unique to each instance, it keeps two
  // questions on screen from sharing a group, where marking an option in one would unmark the
  // other.
  const grupo = useId()
  // Removing the correct option clears the mark: with o2 marked, a new list without o2 leaves
  // correcta as ''. Editing a text keeps the id, and so the mark.
  const cambiar = (nuevas: Opcion[]) =>
    onCambio({
      ...pregunta,
      opciones: nuevas,
      correcta: nuevas.some(o => o.id === correcta) ? correcta : '',
    })
  // Gets the same limits that show or hide the buttons below, so both must change together.
  const { caja, alTeclear, alPegar, texto, quitar, anadir, avisos } = useListaEditable(
    opciones,
    [MIN_OPCIONES, MAX_OPCIONES_PISTA],
    cambiar,
    MAX_LETRAS.opcion,
  )
  return (
    <>
      <CampoAncho
        etiqueta="Pregunta"
        valor={enunciado}
        maxLength={MAX_LETRAS.enunciadoPista}
        onCambio={nuevo => onCambio({ ...pregunta, enunciado: nuevo })}
      />
      <div ref={caja} role="radiogroup" aria-labelledby={grupo} className="flex flex-col gap-1.5 py-1.5">
        <p id={grupo} className="text-tinta-suave">
          {correcta ? 'Opciones' : 'Opciones: marca la correcta'}
        </p>
        {opciones.map((o, i) => (
          <div key={o.id} className="flex items-center gap-1">
            <label className="-ml-2.5 grid size-11 shrink-0 cursor-pointer place-items-center">
              <input
                type="radio"
                name={grupo}
                checked={o.id === correcta}
                aria-label={`La opción ${i + 1} es la correcta`}
                onChange={() => onCambio({ ...pregunta, correcta: o.id })}
                className="size-5 accent-exito"
              />
            </label>
            <input
              type="text"
              aria-label={`Opción ${i + 1}`}
              placeholder={`Opción ${i + 1}`}
              value={o.texto}
              maxLength={MAX_LETRAS.opcion}
              onChange={e => texto(o.id, e.target.value)}
              onKeyDown={alTeclear}
              onPaste={alPegar}
              className={`${CLASE_CAMPO} min-w-0 pointer-fine:text-sm`}
            />
            {opciones.length > MIN_OPCIONES && (
              <button
                type="button"
                aria-label={`Quitar la opción ${i + 1}`}
                onClick={() => quitar(o)}
                className="-mr-2 grid size-11 shrink-0 place-items-center rounded-full hover:bg-tinta/10"
              >
                <X className="size-4.5" aria-hidden="true" />
              </button>
            )}
          </div>
        ))}
      </div>
      {opciones.length < MAX_OPCIONES_PISTA && (
        <button type="button" className={`${BOTON_PANEL} mb-2`} onClick={anadir}>
          <Plus className="icono-boton size-4.5" aria-hidden="true" />
          Añadir opción
        </button>
      )}
      {avisos}
    </>
  )
}
