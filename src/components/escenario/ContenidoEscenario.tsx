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

const TAMANO_TITULO = { titulo: 'text-[7cqw]', grande: 'text-[6cqw]' }

/** Una diapositiva para leer: título, imagen y texto. */
export function ContenidoEscenario({ d, edicion }: { d: DiapositivaContenido; edicion?: EdicionEscenario }) {
  const clase =
    d.diseno === 'titulo' || d.diseno === 'grande' ? TAMANO_TITULO[d.diseno] : claseTitulo(d.titulo)
  return (
    <Cabe className="contenido-escenario">
      <div data-diseno={d.diseno}>
        <header>
          <TituloEscenario d={d} clase={clase} edicion={edicion} />
        </header>
        {d.imagen && <img src={d.imagen} alt="" />}
        {d.cuerpo.trim() && (
          <div className="contenido-cuerpo">
            {bloquesDe(d.cuerpo).map((b, i) =>
              'lista' in b ? (
                // biome-ignore lint/suspicious/noArrayIndexKey: un bloque es su sitio en el texto
                <ul key={i}>
                  {b.lista.map((texto, n) => (
                    // biome-ignore lint/suspicious/noArrayIndexKey: lo mismo cada punto
                    <li key={n}>
                      <span className="punto-acento" aria-hidden="true" />
                      {texto}
                    </li>
                  ))}
                </ul>
              ) : (
                // biome-ignore lint/suspicious/noArrayIndexKey: un bloque es su sitio en el texto
                <p key={i}>{b.parrafo}</p>
              ),
            )}
          </div>
        )}
      </div>
    </Cabe>
  )
}
