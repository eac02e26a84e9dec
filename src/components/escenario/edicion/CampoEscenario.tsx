import {
  type ComponentProps,
  type KeyboardEvent,
  useCallback,
  useEffect,
  useLayoutEffect,
  useRef,
} from 'react'
import './edicion.css'

interface Props {
  valor: string
  onCambio: (texto: string) => void
  /** Nombre para quien no lo ve. */
  etiqueta: string
  placeholder?: string
  maxLength: number
  /** Crece con lo escrito, pero es un solo párrafo. */
  multilinea?: boolean
  className?: string
  id?: string
  soloLectura?: boolean
  onKeyDown?: (e: KeyboardEvent) => void
}

/** Un campo con la letra y el color de lo que se proyectará. */
export function CampoEscenario({
  valor,
  onCambio,
  etiqueta,
  multilinea,
  className = '',
  soloLectura,
  ...atributos
}: Props) {
  const comunes = {
    ...atributos,
    value: valor,
    'aria-label': etiqueta,
    readOnly: soloLectura,
    className: `campo-escenario ${className}`,
  }
  if (multilinea) return <AreaCreciente {...comunes} onTexto={onCambio} />
  return <input type="text" {...comunes} onChange={e => onCambio(e.target.value)} />
}

interface PropsArea extends ComponentProps<'textarea'> {
  onTexto: (texto: string) => void
}

function AreaCreciente({ onTexto, ...atributos }: PropsArea) {
  const ref = useRef<HTMLTextAreaElement>(null)
  const ajustar = useCallback(() => {
    const area = ref.current
    if (!area) return
    area.style.height = 'auto'
    area.style.height = `${area.scrollHeight + area.offsetHeight - area.clientHeight}px`
  }, [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: el texto y la clase cambian lo que ocupa
  useLayoutEffect(ajustar, [ajustar, atributos.value, atributos.className])
  useEffect(() => {
    const vigia = new ResizeObserver(ajustar)
    if (ref.current) vigia.observe(ref.current)
    document.fonts.ready.then(ajustar)
    return () => vigia.disconnect()
  }, [ajustar])
  return (
    <textarea
      {...atributos}
      ref={ref}
      rows={1}
      onChange={e => onTexto(e.target.value.replace(/\r?\n|\r/g, ' '))}
      onKeyDown={e => e.key === 'Enter' && e.preventDefault()}
    />
  )
}
