import { IDIOMAS, type Idioma } from '#shared/diapositivas'
import { IDIOMAS_PARTICIPANTE, ordenarIdiomas } from '#shared/idiomas'
import type { AjustesPresentacion, Presentacion } from '#shared/presentaciones'
import { ajustesDe } from './marca'

/** Como los ofrecen los selectores. */
export const IDIOMAS_ORDENADOS = ordenarIdiomas(IDIOMAS)

/** Los idiomas en que se ofrece una presentación en las pantallas de quien presenta. Aquí nadie la llama: es para quien construya sobre esto. */
export function idiomasDe(x?: Pick<Presentacion, 'ajustes'> | AjustesPresentacion): Idioma[] {
  const propios = new Set((x && ajustesDe(x).idiomas)?.filter(i => IDIOMAS.includes(i)))
  return propios.size ? [...propios] : ['es', 'en']
}

/** Con un solo idioma no hay nada que elegir ni que anunciar. */
export function ChipsIdiomas({ idiomas, className = '' }: { idiomas: Idioma[]; className?: string }) {
  if (idiomas.length < 2) return null
  const nombre = (i: Idioma) => IDIOMAS_PARTICIPANTE[i].nombre
  return (
    <p className={`flex flex-wrap gap-[0.4em] ${className}`}>
      <span className="sr-only">Idiomas disponibles: {idiomas.map(nombre).join(', ')}</span>
      {idiomas.map(i => (
        <span
          key={i}
          lang={i}
          aria-hidden="true"
          className="rounded-full border border-current/30 px-[0.9em] py-[0.4em] leading-tight"
        >
          {nombre(i)}
        </span>
      ))}
    </p>
  )
}
