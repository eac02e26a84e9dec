import type { DiapositivaContenido } from '#shared/diapositivas'
import { bloquesDe } from '@/components/comun/bloques'
import { Cabe } from './Cabe'
import type { EdicionEscenario } from './edicion/edicion'
import { claseTitulo, TituloEscenario } from './TituloEscenario'
import './paneles.css'

/** Un título «grande» es lo único que hay que leer: cuanto más corto, mayor. */
const MAYORES: [hasta: number, clase: string][] = [
  [40, 'text-[calc(12cqw*var(--cabe))]'],
  [80, 'text-[calc(9cqw*var(--cabe))]'],
  [120, 'text-[calc(7cqw*var(--cabe))]'],
]
function tamanoTitulo({ diseno, titulo }: DiapositivaContenido) {
  const largo = titulo.trim().length
  if (diseno === 'grande') return MAYORES.find(([hasta]) => largo <= hasta)?.[1] ?? 'text-[5.6cqw]'
  if (diseno === 'titulo' && largo <= 60) return 'text-[calc(9cqw*var(--cabe))]'
  return claseTitulo(titulo)
}

/** Cinco puntos cortos llenan la pantalla. */
const esBreve = (lineas: string[]) => lineas.length <= 5 && lineas.every(l => l.length <= 36)

/** Una diapositiva para leer: título y texto desde el mismo borde, y la imagen, a la derecha. */
export function ContenidoEscenario({ d, edicion }: { d: DiapositivaContenido; edicion?: EdicionEscenario }) {
  const bloques = bloquesDe(d.cuerpo)
  const conCabecera = edicion || d.titulo || d.subtitulo
  return (
    <Cabe className="contenido-escenario">
      <div data-diseno={d.diseno}>
        {(conCabecera || bloques.length > 0) && (
          <div>
            {conCabecera && (
              <header>
                <TituloEscenario d={d} clase={tamanoTitulo(d)} edicion={edicion} />
              </header>
            )}
            {bloques.length > 0 && (
              <div className="contenido-cuerpo" data-breve={esBreve(bloques.flat()) || undefined}>
                {bloques.map((bloque, i) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: un bloque es su sitio en el texto
                  <BloqueTexto key={i} bloque={bloque} />
                ))}
              </div>
            )}
          </div>
        )}
        {d.imagen && <img src={d.imagen} alt="" />}
      </div>
    </Cabe>
  )
}

const BloqueTexto = ({ bloque }: { bloque: string | string[] }) =>
  typeof bloque === 'string' ? (
    <p>{bloque}</p>
  ) : (
    <ul>
      {bloque.map((texto, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: un punto es su sitio en la lista
        <li key={i}>
          <span className="punto-acento" aria-hidden="true" />
          {texto}
        </li>
      ))}
    </ul>
  )
