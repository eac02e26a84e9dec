import { type LucideIcon, Redo2, Undo2 } from 'lucide-react'
import { useEffect, useEffectEvent, useState } from 'react'
import { flushSync } from 'react-dom'
import { irAFila } from './ListaDiapositivas'

interface Props {
  /** Cuántos pasos se pueden dar hacia atrás, y cuántos otra vez hacia delante. */
  hechos: number
  deshechos: number
  onDeshacer: () => void
  onRehacer: () => void
}

/** Volver atrás, con sus botones o con las teclas de siempre. */
export function Deshacer({ hechos, deshechos, onDeshacer, onRehacer }: Props) {
  const [dicho, setDicho] = useState('')

  function dar(paso: () => void, quedan: number, nombre: string) {
    if (!quedan) return
    const campo = document.activeElement as HTMLElement
    // Al dejar el campo cuenta lo que estaba a medio escribir; al volver a él se oye cómo ha quedado.
    campo.blur()
    flushSync(paso)
    if (campo.isConnected) campo.focus()
    else irAFila()
    setDicho(`${nombre}. ${quedan === 1 ? 'No queda ningún paso más.' : `Quedan ${quedan - 1}.`}`)
  }
  const deshacer = () => dar(onDeshacer, hechos, 'Deshecho')
  const rehacer = () => dar(onRehacer, deshechos, 'Rehecho')

  const alTeclear = useEffectEvent((e: KeyboardEvent) => {
    const tecla = e.key.toLowerCase()
    const atras = tecla === 'z' && !e.shiftKey
    const adelante = tecla === 'y' || (tecla === 'z' && e.shiftKey)
    // Lo que se escribe en un diálogo no es de la presentación: lo deshace el navegador.
    if (!(e.ctrlKey || e.metaKey) || e.altKey || !(atras || adelante) || document.querySelector(':modal'))
      return
    e.preventDefault()
    if (atras) deshacer()
    else rehacer()
  })
  useEffect(() => {
    const alPulsar = (e: KeyboardEvent) => alTeclear(e)
    window.addEventListener('keydown', alPulsar)
    return () => window.removeEventListener('keydown', alPulsar)
  }, [])

  return (
    <span className="flex max-sm:[&>button+button]:hidden">
      <Paso icono={Undo2} nombre="Deshacer" teclas="Ctrl+Z" hay={hechos > 0} onClick={deshacer} />
      <Paso icono={Redo2} nombre="Rehacer" teclas="Ctrl+Y" hay={deshechos > 0} onClick={rehacer} />
      <span role="status" className="sr-only">
        {dicho}
      </span>
    </span>
  )
}

interface PropsPaso {
  icono: LucideIcon
  nombre: string
  teclas: string
  hay: boolean
  onClick: () => void
}
const Paso = ({ icono: Icono, nombre, teclas, hay, onClick }: PropsPaso) => (
  <button
    type="button"
    aria-label={nombre}
    aria-disabled={!hay}
    title={`${nombre} (${teclas})`}
    onClick={onClick}
    className="grid size-11 place-items-center rounded-full hover:bg-tinta/5 aria-disabled:opacity-35"
  >
    <Icono className="size-5" aria-hidden="true" />
  </button>
)
