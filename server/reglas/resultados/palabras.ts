import type { Acumulador, Juntado } from './acumulador'
import { claveNube, formaVisible, resolverFusion } from './claves-palabra'
import { type Formas, formaPreferida, Grupos } from './grupos'

/** Las palabras de una nube. */
export function reunirPalabras({ fusiones, etiquetas }: Juntado): Acumulador {
  /** Entre palabras juntadas manda la de destino; si nadie la ha escrito, la etiqueta. */
  function nombrar(formas: Formas, clave: string): string {
    if (!fusiones?.size) return formaPreferida(formas)
    const propias = [...formas].filter(([forma]) => claveNube(forma) === clave)
    return propias.length ? formaPreferida(propias) : (etiquetas?.get(clave) ?? formaPreferida(formas))
  }

  const grupos = new Grupos(nombrar)
  return {
    sumar({ respuesta: r }) {
      if (r.tipo !== 'nube') return
      const contadas = new Set<string>()
      for (const palabra of r.palabras) {
        const suya = claveNube(palabra)
        const clave = suya && resolverFusion(suya, fusiones)
        if (!clave || contadas.has(clave)) continue
        contadas.add(clave)
        grupos.sumar(clave, formaVisible(palabra))
      }
    },
    leer: () => ({ tipo: 'palabras', palabras: grupos.leer().map(g => g.fila) }),
  }
}
