/*
 * Draws one text field per entry, in rows, with buttons to remove and add. It keeps no text of its
 * own: `useListaEditable` turns typing, pasting, adding and removing into a new list for
 * `onCambio`, and the rows are redrawn from `opciones`. The buttons to remove disappear at `min`
 * entries, and the one to add at `max`.
 */
import type { Opcion } from '#shared/diapositivas'
import { IndicacionEscenario } from '../IndicacionEscenario'
import { CampoEscenario } from './CampoEscenario'
import { BotonAnadir, BotonQuitar } from './controles'
import { LETRAS_ENTRADA } from './edicion'
import { useListaEditable } from './useListaEditable'

interface Props {
  opciones: Opcion[]
  min: number
  max: number
  /** Cómo se llama cada entrada, y todas juntas. */
  nombre: 'Elemento' | 'Opción' | 'Afirmación'
  numerar?: boolean
  pista: string
  onCambio: (lista: Opcion[]) => void
}

const PLURALES = { Elemento: 'Elementos', Opción: 'Opciones', Afirmación: 'Afirmaciones' }

/** Filas con su texto por escribir. */
export function ListaEditable({ opciones, min, max, nombre, numerar = false, pista, onCambio }: Props) {
  // The hook finds the fields inside `caja` and matches them to `opciones` by position, so each
  // row must hold exactly one text field, in list order. The 75 letters of `LETRAS_ENTRADA[0]`
  // limit pasted entries; each field gets the whole pair because a text that was already longer
  // may keep more.
  const { caja, alTeclear, alPegar, texto, quitar, anadir, avisos } = useListaEditable(
    opciones,
    [min, max],
    onCambio,
    LETRAS_ENTRADA[0],
  )
  return (
    <>
      <div ref={caja} className="flex flex-1 flex-col">
        <ol aria-label={PLURALES[nombre]} className="filas-escenario">
          {opciones.map((o, i) => (
            <li key={o.id}>
              {numerar && <b>{i + 1}.</b>}
              <CampoEscenario
                valor={o.texto}
                onCambio={t => texto(o.id, t)}
                etiqueta={`${nombre} ${i + 1}`}
                placeholder={`${nombre} ${i + 1}`}
                onKeyDown={alTeclear}
                onPaste={alPegar}
                letras={LETRAS_ENTRADA}
              />
              <BotonQuitar
                nombre={`${nombre.toLowerCase()} ${i + 1}`}
                onClick={() => quitar(o)}
                oculto={opciones.length <= min}
              />
            </li>
          ))}
        </ol>
      </div>
      <div className="pie-lista">
        {opciones.length < max && <BotonAnadir texto={`Añadir ${nombre.toLowerCase()}`} onClick={anadir} />}
        <IndicacionEscenario>{pista}</IndicacionEscenario>
      </div>
      {avisos}
    </>
  )
}
