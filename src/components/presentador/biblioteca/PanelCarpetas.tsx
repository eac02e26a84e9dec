/*
 * Draws the folder section: a strip of folder cards, or one wide button inviting you to create the
 * first, plus a form dialog and a delete confirmation. Two state values decide which dialog is
 * open and on which folder. Each card is also a drop target that hands the dropped presentation's
 * id up, where it becomes a move. Moving, reordering and deleting report through `intentar`, while
 * saving the form lets a failure travel back to the dialog.
 */
import { ArrowLeft, ArrowRight, FolderPlus, Pencil, Trash2 } from 'lucide-react'
import { type DragEvent, useState } from 'react'
import type { Carpeta, ColorCarpeta } from '#shared/carpetas'
import { contar } from '@/components/resultados/cifras'
import { Confirmar } from '@/components/ui/Confirmar'
import { Enlace } from '../Enlace'
import { type Accion, MenuAcciones } from '../MenuAcciones'
import { alEnfocarEnTira } from '../tira'
import { type AccionesCarpetas, rutaCarpeta, TIPO_ARRASTRE } from './carpetas'
import { DialogoCarpeta } from './FormularioCarpeta'
import { IconoCarpeta } from './IconoCarpeta'
import './carpetas.css'
import '../panel.css'

interface Props {
  /**
   * The array order is the display order, and a card's index is what reordering sends as the basis
   * for `orden`.
   */
  carpetas: Carpeta[]
  /** Cuántas de las presentaciones que se ven hay en cada una. */
  cuentas: Map<string, number>
  acciones: AccionesCarpetas
  onAviso: (aviso: string) => void
  onError: (error: string) => void
}

export function PanelCarpetas({ carpetas, cuentas, acciones, onAviso, onError }: Props) {
  /** «nueva», o la que se edita. */
  const [formulario, setFormulario] = useState<'nueva' | Carpeta | null>(null)
  const [porBorrar, setPorBorrar] = useState<Carpeta | null>(null)
  // Both «nueva» and a closed form give undefined here, so the dialog relies on `formulario !==
  // null`, not on this value, to know whether it is open.
  const editada = formulario === 'nueva' ? undefined : (formulario ?? undefined)

  // Receives a promise already under way and turns its rejection into `onError`, so callers need
  // not await or catch it. Without `aviso` success is silent, as in reordering, where the new
  // order is the answer.
  async function intentar(hacer: Promise<unknown>, aviso?: string) {
    try {
      await hacer
      if (aviso) onAviso(aviso)
    } catch (e) {
      onError((e as Error).message)
    }
  }
  // Has no catch on purpose of flow: a rejected call skips the notice and the closing line, so the
  // form stays open and the rejection reaches whoever called `onGuardar`.
  async function guardar(nombre: string, color: ColorCarpeta | null) {
    if (editada) await acciones.editar(editada.id, { nombre, color })
    else await acciones.crear(nombre, color)
    onAviso(
      editada
        ? `Carpeta «${nombre}» guardada.`
        : `Carpeta «${nombre}» creada. Usa «Mover a carpeta…» en el menú ⋯ de una presentación para guardarla dentro.`,
    )
    setFormulario(null)
  }
  function borrar() {
    if (!porBorrar) return
    // Closes the confirmation before the request starts. `porBorrar` still holds the folder below,
    // because a state setter does not change the constant of the current render.
    setPorBorrar(null)
    const aviso = `Carpeta «${porBorrar.nombre}» borrada. Sus presentaciones siguen en «Mis presentaciones».`
    intentar(acciones.borrar(porBorrar.id), aviso)
  }

  const deCarpeta = (carpeta: Carpeta, i: number): Accion[] => {
    // Returns a handler instead of acting, so the request starts on click and not while the menu
    // is being built. With three folders and i = 1, «Mover antes» sends orden 0 and «Mover
    // después» sends 2; the first card lacks the former and the last card the latter.
    const llevar = (orden: number) => () => intentar(acciones.editar(carpeta.id, { orden }))
    return [
      {
        texto: 'Cambiar nombre o color',
        icono: Pencil,
        dialogo: true,
        hacer: () => setFormulario(carpeta),
      },
      ...(i > 0 ? [{ texto: 'Mover antes', icono: ArrowLeft, hacer: llevar(i - 1) }] : []),
      ...(i < carpetas.length - 1
        ? [{ texto: 'Mover después', icono: ArrowRight, hacer: llevar(i + 1) }]
        : []),
      {
        texto: 'Borrar carpeta',
        icono: Trash2,
        dialogo: true,
        peligro: true,
        hacer: () => setPorBorrar(carpeta),
      },
    ]
  }
  // Shared by the small header button and the wide empty-state one. `as const` keeps 'button' a
  // literal type, which the `type` attribute requires.
  const abrirNueva = {
    type: 'button',
    'aria-haspopup': 'dialog',
    onClick: () => setFormulario('nueva'),
  } as const

  return (
    <section aria-labelledby="carpetas">
      <div className="flex min-h-11 items-center justify-between gap-4">
        <h2 id="carpetas" className="font-display font-semibold text-xl">
          Carpetas
        </h2>
        {carpetas.length > 0 && (
          <button
            {...abrirNueva}
            className="inline-flex min-h-11 items-center gap-2 font-display font-semibold text-primario hover:underline"
          >
            <FolderPlus className="icono-boton size-5" strokeWidth={2} aria-hidden="true" />
            Nueva carpeta
          </button>
        )}
      </div>
      {carpetas.length > 0 ? (
        <ul onFocus={alEnfocarEnTira} className="carpetas tira">
          {carpetas.map((c, i) => (
            <Ficha
              key={c.id}
              carpeta={c}
              cuantas={cuentas.get(c.id) ?? c.numPresentaciones}
              acciones={deCarpeta(c, i)}
              onSoltar={id => intentar(acciones.mover(id, c.id), `Movida a «${c.nombre}».`)}
            />
          ))}
        </ul>
      ) : (
        <button
          {...abrirNueva}
          className="flex w-full items-center gap-3 rounded-tarjeta border border-borde border-dashed px-4 py-3 text-left hover:bg-papel"
        >
          <FolderPlus
            className="icono-boton size-6 shrink-0 text-primario"
            strokeWidth={2}
            aria-hidden="true"
          />
          <span>
            <b className="block font-display font-semibold text-primario">Nueva carpeta</b>
            <span className="block text-sm text-tinta-suave">
              Agrupa tus presentaciones por curso, cliente o evento.
            </span>
          </span>
        </button>
      )}
      <DialogoCarpeta
        abierto={formulario !== null}
        carpeta={editada}
        onCerrar={() => setFormulario(null)}
        onGuardar={guardar}
      />
      <Confirmar
        abierto={porBorrar !== null}
        titulo={`¿Borrar la carpeta «${porBorrar?.nombre}»?`}
        texto="Solo se borra la carpeta: sus presentaciones no se pierden y vuelven a «Mis presentaciones»."
        confirmar="Borrar carpeta"
        peligro
        onConfirmar={borrar}
        onCancelar={() => setPorBorrar(null)}
      />
    </section>
  )
}

interface PropsFicha {
  carpeta: Carpeta
  /**
   * The count from `cuentas`, or the folder's own `numPresentaciones` when the map has no entry
   * for it. Zero reads «Vacía».
   */
  cuantas: number
  acciones: Accion[]
  /** Con el id de la presentación que se ha soltado encima. */
  onSoltar: (id: string) => void
}
function Ficha({ carpeta, cuantas, acciones, onSoltar }: PropsFicha) {
  const [encima, setEncima] = useState(false)
  const alPasar = (e: DragEvent) => {
    // While dragging over, the browser exposes the types but not the data, so the type alone tells
    // a presentation from a file or some text.
    if (!e.dataTransfer.types.includes(TIPO_ARRASTRE)) return
    // Without this the browser refuses the drop and `alSoltar` would not run.
    e.preventDefault()
    e.dataTransfer.dropEffect = 'move'
    setEncima(true)
  }
  const alSalir = (e: DragEvent<HTMLElement>) => {
    // Leaving also fires when the pointer passes from the card to one of its children;
    // `relatedTarget` is the element being entered, so the highlight goes only when that lies
    // outside the card.
    if (!e.currentTarget.contains(e.relatedTarget as Node | null)) setEncima(false)
  }
  const alSoltar = (e: DragEvent) => {
    const id = e.dataTransfer.getData(TIPO_ARRASTRE)
    // Comes before the empty-id exit so the highlight clears whatever was dropped. `getData` gives
    // an empty string when the type is absent.
    setEncima(false)
    if (!id) return
    e.preventDefault()
    onSoltar(id)
  }
  // `undefined` removes the attribute altogether, whereas false would be written out as text and
  // still match a plain attribute selector.
  return (
    <li data-encima={encima || undefined} onDragOver={alPasar} onDragLeave={alSalir} onDrop={alSoltar}>
      <Enlace href={rutaCarpeta(carpeta.id)} title={carpeta.nombre} draggable={false}>
        <IconoCarpeta color={carpeta.color} />
        <span className="min-w-0">
          <span className="line-clamp-2 font-semibold wrap-anywhere">{carpeta.nombre}</span>
          <span className="block text-sm text-tinta-suave">
            {cuantas ? contar(cuantas, 'presentación', 'presentaciones') : 'Vacía'}
          </span>
        </span>
      </Enlace>
      <MenuAcciones titulo={`la carpeta ${carpeta.nombre}`} acciones={acciones} />
    </li>
  )
}
