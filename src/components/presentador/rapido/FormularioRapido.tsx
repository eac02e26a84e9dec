/*
 * Draws the first step of quick creation: two tabs, one to paste questions and one to pick a CSV,
 * with the written rules and an example beside or below each. It keeps no text of its own: typing
 * and file choice go straight to the functions in traido, and the values come back from there as
 * props. Both tabs share the error line and the buttons underneath. Reading the questions is left
 * to the parent through onVer.
 */
import { Check, ClipboardPaste, FileSpreadsheet, type LucideIcon } from 'lucide-react'
import { type ReactNode, useId, useRef } from 'react'
import { contar } from '@/components/resultados/cifras'
import { Boton } from '@/components/ui/Boton'
import { CLASE_CAMPO } from '@/components/ui/Campos'
import { Pestanas } from '../Pestanas'
import { Fallo } from '../Resultado'
import { EJEMPLO_CSV, EJEMPLO_TEXTO } from './ejemplos'
import type { Modo, Traido } from './useTraido'

/**
 * Called while the module loads, so the tab labels are built once and reused on every render.
 */
const rotulo = (Icono: LucideIcon, nombre: string) => (
  <>
    <Icono className="icono-boton size-4.5" strokeWidth={2} aria-hidden="true" />
    {nombre}
  </>
)
/**
 * The Record type ties the tabs to Modo: a new mode does not compile until it has a label here.
 * The choice of panel below is a plain either-or, so it would need its own branch too.
 */
const MODOS: Record<Modo, ReactNode> = {
  texto: rotulo(ClipboardPaste, 'Pegar texto'),
  csv: rotulo(FileSpreadsheet, 'Subir CSV'),
}

interface Props {
  traido: Traido
  error: string | null
  /**
   * True while the preview request is under way; it drives the loading state of the main button.
   */
  leyendo: boolean
  onVer: () => void
  onCancelar: () => void
}

export function FormularioRapido({ traido, error, leyendo, onVer, onCancelar }: Props) {
  // texto already follows the mode: the pasted text in one tab, the content of the file in the
  // other. The preview button therefore goes by the visible tab alone, and text left in the paste
  // tab does not enable it while the CSV tab has no file.
  const { modo, cambiarModo, texto } = traido
  return (
    <div className="flex flex-col gap-4">
      <Pestanas
        nombre="Cómo quieres crear"
        pestanas={MODOS}
        elegida={modo}
        onElegir={cambiarModo}
        className="-mt-3 [&>button]:gap-2"
        claseHoja="grid gap-x-8 gap-y-4 md:grid-cols-[minmax(0,1fr)_15.5rem]"
      >
        {modo === 'texto' ? <PegarTexto {...traido} /> : <SubirCsv {...traido} />}
      </Pestanas>
      <Fallo>{error}</Fallo>
      <div className="flex flex-wrap justify-end gap-2.5">
        <Boton type="button" variante="secundario" tamano="sm" onClick={onCancelar}>
          Cancelar
        </Boton>
        <Boton type="button" tamano="sm" disabled={!texto.trim()} cargando={leyendo} onClick={onVer}>
          Ver vista previa →
        </Boton>
      </div>
    </div>
  )
}

/**
 * The textarea is controlled by pegado, which outlives the dialog, so earlier text is there again
 * when the form reopens.
 */
function PegarTexto({ pegado, pegar }: Pick<Traido, 'pegado' | 'pegar'>) {
  const id = useId()
  const campo = useRef<HTMLTextAreaElement>(null)
  /** Como si se pegara: lo que hubiera vuelve con Ctrl+Z. */
  function pegarEjemplo() {
    // The insert command acts on the focused field, and the click has just moved focus to the
    // button, so focus has to return first.
    campo.current?.focus()
    // With everything selected the example replaces what was there; otherwise it would land in the
    // middle of it, at the caret.
    campo.current?.select()
    // Inserting this way fires a normal input event, so onChange passes the example to pegar and
    // no state is set here. Assigning the value through state would skip the browser's undo
    // history.
    document.execCommand('insertText', false, EJEMPLO_TEXTO)
  }
  return (
    <>
      <div>
        <div className="flex items-center justify-between gap-4">
          <label htmlFor={id} className="font-semibold">
            Tus preguntas
          </label>
          <button
            type="button"
            onClick={pegarEjemplo}
            className="min-h-11 font-display font-semibold text-primario hover:underline"
          >
            Pegar el ejemplo
          </button>
        </div>
        <textarea
          ref={campo}
          id={id}
          rows={14}
          value={pegado}
          onChange={e => pegar(e.target.value)}
          placeholder={EJEMPLO_TEXTO}
          spellCheck={false}
          className={`${CLASE_CAMPO} max-h-[50dvh] resize-none py-3 font-mono! font-normal!`}
        />
      </div>
      <aside aria-label="Formato">
        <h3 className="flex min-h-11 items-center font-display font-semibold">Cómo escribirlo</h3>
        <ul className="*:border-linea *:border-t *:py-2.5">
          <li>
            Deja una <Clave>línea en blanco</Clave> entre preguntas.
          </li>
          <li>
            La <Clave>1.ª línea</Clave> es la pregunta; debajo, una opción por línea.
          </li>
          <li>
            Marca la correcta con <Codigo>*</Codigo> delante o <Codigo>(x)</Codigo>.
          </li>
          <li>
            Sin correcta marcada → <Clave>sondeo</Clave>.
          </li>
          <li>
            <Codigo>= respuesta</Codigo> → <Clave>escribe</Clave> la respuesta.
          </li>
          <li>
            Sin opciones → <Clave>respuesta abierta</Clave>.
          </li>
        </ul>
      </aside>
    </>
  )
}

/**
 * A file input cannot be given a value, so after reopening it looks empty even if a file is still
 * held; the status line under it is what tells the user which one is loaded. Emptying the
 * selection passes undefined to elegirArchivo, which drops the held file.
 */
function SubirCsv({ archivo, elegirArchivo }: Pick<Traido, 'archivo' | 'elegirArchivo'>) {
  const id = useId()
  // Counts lines with something in them, for either kind of line ending: "a;b", a blank line,
  // "c;d" and a final line break give 2. It is a count of lines and not of questions, since
  // nothing has been parsed yet. With no file it is 0, though the line that uses it is then not
  // drawn.
  const filas = archivo?.texto.split(/\r?\n/).filter(linea => linea.trim()).length ?? 0
  return (
    <div className="flex flex-col gap-4 md:col-span-2">
      <div>
        <label htmlFor={id} className="flex min-h-11 items-center font-semibold">
          Archivo CSV
        </label>
        <input
          id={id}
          type="file"
          accept=".csv,text/csv,.txt,text/plain"
          onChange={e => elegirArchivo(e.target.files?.[0])}
          className={`${CLASE_CAMPO} py-2.5 file:mr-3 file:rounded-full file:bg-primario file:px-4 file:py-1.5 file:font-display file:font-semibold file:text-papel`}
        />
        {archivo && (
          <p role="status" className="mt-2 flex items-center gap-2 wrap-anywhere">
            <Check className="size-5 shrink-0 text-exito" strokeWidth={2.5} aria-hidden="true" />
            {archivo.nombre} · {contar(filas, 'fila leída', 'filas leídas')} en tu navegador
          </p>
        )}
      </div>
      <section className="flex flex-col gap-3 border-linea border-t pt-4">
        <h3 className="font-display font-semibold">Una pregunta por fila</h3>
        <p>
          <Codigo>pregunta;opción 1;opción 2;…;correcta</Codigo> — la correcta es su número (1, 2…) o su letra
          (A, B…). Si la dejas vacía, será un sondeo.
        </p>
        <pre className="overflow-x-auto rounded-boton border border-linea bg-papel px-4 py-3 font-mono text-sm">
          {EJEMPLO_CSV}
        </pre>
        <p>
          <Clave>¿Lo tienes en Excel?</Clave> Archivo → Guardar como → «CSV». También vale Google Sheets:
          Archivo → Descargar → CSV.
        </p>
      </section>
    </div>
  )
}

const Clave = ({ children }: { children: ReactNode }) => <b className="font-semibold">{children}</b>
const Codigo = ({ children }: { children: ReactNode }) => (
  <code className="rounded-md border border-linea bg-papel px-1.5 py-0.5 font-mono font-semibold text-sm">
    {children}
  </code>
)
