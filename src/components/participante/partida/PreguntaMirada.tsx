/*
 * Shows a question read-only: a notice, the statement it is given and, for the types with fixed
 * options, the list of them. Nothing here takes an answer or keeps state.
 */
import { Eye } from 'lucide-react'
import type { ReactNode } from 'react'
import { indiceFicha, opcionesDe } from '#shared/diapositivas'
import type { DiapositivaPublica } from '#shared/vistas'
import { FichaImagen } from '../respuestas/FichaImagen'
import { FichaNumerada } from '../respuestas/FichaNumerada'
import { useTextosMovil } from '../useTextosMovil'

interface Props {
  d: DiapositivaPublica
  enunciado: ReactNode
}

/** La de quien ya no puede responder. */
export function PreguntaMirada({ d, enunciado }: Props) {
  const t = useTextosMovil()
  return (
    <>
      <p
        data-voz="1"
        className="flex items-center gap-3 rounded-tarjeta bg-tinta px-4 py-3 font-semibold text-crema"
      >
        <Eye className="shrink-0" aria-hidden="true" />
        {t.pregunta.espectador}
      </p>
      {enunciado}
      <OpcionesLeidas d={d} />
    </>
  )
}

function OpcionesLeidas({ d }: Pick<Props, 'd'>) {
  const t = useTextosMovil()
  // Other types have no list to read here, so only the notice and the statement remain.
  if (d.tipo !== 'eleccion' && d.tipo !== 'verdadero_falso') return null
  const opciones = opcionesDe(d, t.generico)
  // A single option with an image switches the whole list to image tiles, so the two kinds are
  // never mixed.
  const conImagen = opciones.some(o => o.imagen)
  // Image tiles are numbered by position, while the others ask indiceFicha for their index;
  // true/false tiles go without a letter.
  return (
    <ul
      aria-label={t.pregunta.soloLectura}
      className={conImagen ? 'opciones-con-foto' : 'flex flex-col gap-4'}
    >
      {opciones.map(({ id, texto, imagen }, i) => (
        <li key={id} className="grid">
          {conImagen ? (
            <FichaImagen indice={i} texto={texto} imagen={imagen} />
          ) : (
            <FichaNumerada
              indice={indiceFicha(d, id, i)}
              texto={texto}
              sinLetra={d.tipo === 'verdadero_falso'}
            />
          )}
        </li>
      ))}
    </ul>
  )
}
