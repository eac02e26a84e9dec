/** Poner nombre y color a una carpeta. */
import { Check } from 'lucide-react'
import { type FormEvent, useId, useState } from 'react'
import { type Carpeta, COLORES_CARPETA, type ColorCarpeta, MAX_NOMBRE_CARPETA } from '#shared/carpetas'
import { Boton } from '@/components/ui/Boton'
import { CampoTexto } from '@/components/ui/Campos'
import { Dialogo } from '@/components/ui/Dialogo'
import { CLASES_FONDO } from '@/components/ui/paleta'
import { Fallo } from '../Resultado'

/**
 * The visible name is not always the key: mango is shown as «Lima» and menta as «Aqua». Being a
 * Record, a new ColorCarpeta without a name here does not compile.
 */
const NOMBRES_COLOR: Record<ColorCarpeta, string> = {
  mango: 'Lima',
  menta: 'Aqua',
  chicle: 'Chicle',
  uva: 'Violeta',
  cielo: 'Celeste',
  limon: 'Limón',
}

interface PropsCampos {
  nombre: string
  setNombre: (nombre: string) => void
  color: ColorCarpeta | null
  setColor: (color: ColorCarpeta | null) => void
  autoFocus?: boolean
}
/**
 * Holds no state of its own: values and setters come from useCamposCarpeta, spread as props. The
 * colour options start with null, «Sin color», which takes the full width of the grid.
 */
export function CamposCarpeta({ nombre, setNombre, color, setColor, autoFocus = true }: PropsCampos) {
  // Shared by the radios as their name, so that two forms on the same page do not steal each
  // other's selection.
  const grupo = useId()
  return (
    <>
      <CampoTexto
        etiqueta="Nombre"
        valor={nombre}
        onCambio={setNombre}
        maxLength={MAX_NOMBRE_CARPETA}
        placeholder="Por ejemplo: Curso de primavera"
        autoComplete="off"
        // Quien abre el formulario viene a escribir el nombre
        autoFocus={autoFocus}
        required
      />
      <fieldset>
        <legend className="mb-2 font-semibold text-sm text-tinta-suave">Color</legend>
        <div className="grid grid-cols-2 gap-2 *:first:col-span-2">
          {[null, ...COLORES_CARPETA].map(c => (
            <label
              key={c}
              className="relative flex min-h-11 cursor-pointer items-center gap-2 rounded-full border border-borde bg-papel py-1 pr-3.5 pl-2 font-medium text-sm hover:bg-lavanda has-checked:border-tinta has-checked:inset-ring has-checked:inset-ring-tinta has-focus-visible:outline-3 has-focus-visible:outline-offset-2"
            >
              <input
                type="radio"
                name={grupo}
                checked={color === c}
                onChange={() => setColor(c)}
                className="absolute inset-0 cursor-pointer rounded-full opacity-0"
              />
              <span
                className={`grid size-6 place-items-center rounded-full border border-tinta ${c ? CLASES_FONDO[c] : 'bg-lavanda'}`}
                aria-hidden="true"
              >
                {color === c && <Check className="size-4" strokeWidth={3} />}
              </span>
              {c ? NOMBRES_COLOR[c] : 'Sin color'}
            </label>
          ))}
        </div>
      </fieldset>
    </>
  )
}

/** Lo escrito en los campos y qué falta para guardarlo. */
export function useCamposCarpeta(carpeta?: Carpeta) {
  // The folder only fills in the starting values. To edit a different one the component has to
  // mount again, which DialogoCarpeta gets with its key.
  const [nombre, setNombre] = useState(carpeta?.nombre ?? '')
  const [color, setColor] = useState(carpeta?.color ?? null)
  const [error, setError] = useState<string | null>(null)
  const [ocupado, setOcupado] = useState(false)

  /** Lo que falla se cuenta junto a los campos, que se quedan como están. */
  async function intentar(hacer: (nombre: string) => Promise<void>, conNombre = true) {
    // A name made only of spaces counts as missing, and hacer is not called. With conNombre set to
    // false the check is skipped, for actions that do not use the name.
    if (conNombre && !nombre.trim()) return setError('Ponle un nombre a la carpeta.')
    setOcupado(true)
    // Clears the previous failure, so an old message is not left showing during a new attempt.
    setError(null)
    try {
      // The name goes out without spaces at the ends: «  Curso » arrives as «Curso».
      await hacer(nombre.trim())
    } catch (e) {
      setError((e as Error).message)
      // Released only on failure, to allow another try. After a success it stays busy, so a second
      // press cannot repeat the action while the dialog closes; whoever calls must therefore
      // unmount the form or mount it anew.
      setOcupado(false)
    }
  }
  return { campos: { nombre, setNombre, color, setColor }, error, ocupado, intentar }
}

interface PropsFormulario {
  /** Sin ella se crea una. */
  carpeta?: Carpeta
  onCerrar: () => void
  /**
   * It has to reject when saving fails: that is how intentar learns of it and shows the message.
   */
  onGuardar: (nombre: string, color: ColorCarpeta | null) => Promise<void>
}
/**
 * Serves for creating and editing; the only differences here are the starting values and the
 * button text. It does not close itself after saving, so that falls to onGuardar.
 */
export function FormularioCarpeta({ carpeta, onCerrar, onGuardar }: PropsFormulario) {
  const { campos, error, ocupado, intentar } = useCamposCarpeta(carpeta)
  function guardar(e: FormEvent) {
    // Without this the browser would submit the form itself and reload the page.
    e.preventDefault()
    intentar(nombre => onGuardar(nombre, campos.color))
  }
  return (
    <form onSubmit={guardar} className="flex flex-col gap-4">
      <CamposCarpeta {...campos} />
      <Fallo>{error}</Fallo>
      <div className="mt-1 flex flex-wrap justify-end gap-2.5">
        <Boton type="button" variante="secundario" tamano="sm" onClick={onCerrar}>
          Cancelar
        </Boton>
        <Boton tamano="sm" cargando={ocupado}>
          {carpeta ? 'Guardar' : 'Crear carpeta'}
        </Boton>
      </div>
    </form>
  )
}

/**
 * The key changes with the folder, so going from one to another starts with that folder's name and
 * colour. When creating, there is no folder and the key is undefined.
 */
export const DialogoCarpeta = ({ abierto, ...formulario }: PropsFormulario & { abierto: boolean }) => (
  <Dialogo
    abierto={abierto}
    titulo={formulario.carpeta ? 'Editar carpeta' : 'Nueva carpeta'}
    onCerrar={formulario.onCerrar}
  >
    <FormularioCarpeta key={formulario.carpeta?.id} {...formulario} />
  </Dialogo>
)
