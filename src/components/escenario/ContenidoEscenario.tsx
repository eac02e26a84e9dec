import type { DiapositivaContenido } from '#shared/diapositivas'
import { Cabe } from './Cabe'
import type { EdicionEscenario } from './edicion/edicion'
import { claseTitulo, TituloEscenario } from './TituloEscenario'
import './paneles.css'

type Bloque = { lista: string[] } | { parrafo: string }

/** Cada línea es un párrafo; las que empiezan por «- » y van seguidas, una lista. */
export function bloquesDe(cuerpo: string): Bloque[] {
  const bloques: Bloque[] = []
  for (const linea of cuerpo.split(/\r?\n/)) {
    const anterior = bloques.at(-1)
    if (!linea.trim()) continue
    if (!linea.startsWith('- ')) bloques.push({ parrafo: linea })
    else if (anterior && 'lista' in anterior) anterior.lista.push(linea.slice(2))
    else bloques.push({ lista: [linea.slice(2)] })
  }
  return bloques
}

/** Los diseños con un título más grande que el de siempre. */
const TAMANO_TITULO: Partial<Record<DiapositivaContenido['diseno'], string>> = {
  titulo: 'text-[7cqw]',
  grande: 'text-[6cqw]',
}

/** Una diapositiva para leer: título, imagen y texto. */
export const ContenidoEscenario = ({
  d,
  edicion,
}: {
  d: DiapositivaContenido
  edicion?: EdicionEscenario
}) => (
  <Cabe className="contenido-escenario">
    <div data-diseno={d.diseno}>
      <header>
        <TituloEscenario d={d} clase={TAMANO_TITULO[d.diseno] ?? claseTitulo(d.titulo)} edicion={edicion} />
      </header>
      {d.imagen && <img src={d.imagen} alt="" />}
      {d.cuerpo.trim() && (
        <div className="contenido-cuerpo">
          {bloquesDe(d.cuerpo).map((bloque, i) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: un bloque es su sitio en el texto
            <BloqueTexto key={i} bloque={bloque} />
          ))}
        </div>
      )}
    </div>
  </Cabe>
)

const BloqueTexto = ({ bloque }: { bloque: Bloque }) =>
  'parrafo' in bloque ? (
    <p>{bloque.parrafo}</p>
  ) : (
    <ul>
      {bloque.lista.map((texto, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: un punto es su sitio en la lista
        <li key={i}>
          <span className="punto-acento" aria-hidden="true" />
          {texto}
        </li>
      ))}
    </ul>
  )
