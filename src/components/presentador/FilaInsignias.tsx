import { type IdInsignia, INSIGNIAS } from '#shared/modos'
import { IconoInsignia } from '@/components/ui/iconos-juego'

const TAMANOS = { sm: 'text-base', md: 'text-xl' }

interface Props {
  insignias: readonly string[]
  tamano?: keyof typeof TAMANOS
  /** Con el nombre a la vista, y no solo al pasar por encima. */
  conNombre?: boolean
}

/** Cada insignia conocida, una vez. */
export function FilaInsignias({ insignias, tamano = 'md', conNombre }: Props) {
  const conocidas = [...new Set(insignias)].filter(id => Object.hasOwn(INSIGNIAS, id)) as IdInsignia[]
  if (!conocidas.length) return null
  return (
    <ul aria-label="Insignias" className={`flex flex-wrap items-center gap-[0.5em] ${TAMANOS[tamano]}`}>
      {conocidas.map(id => (
        <li key={id} title={INSIGNIAS[id].nombre} className="flex items-center gap-[0.4em]">
          <IconoInsignia insignia={id} />
          <span className={conNombre ? '' : 'sr-only'}>{INSIGNIAS[id].nombre}</span>
        </li>
      ))}
    </ul>
  )
}
