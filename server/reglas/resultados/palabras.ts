import type { Diapositiva } from '#shared/diapositivas'
import type { Acumulador, Juntado } from './acumulador'
import { claveNube, formaVisible, resolverFusion } from './claves-palabra'
import { type Formas, formaPreferida, Grupos } from './grupos'

interface Leida {
  clave: string
  forma: string
}
/** De cada nube. Leer una palabra cuesta más que contarla, y cuando se juntan dos se cuentan todas otra vez. */
const leidas = new WeakMap<Diapositiva, Map<string, Leida>>()

/** Las palabras de una nube. */
export function reunirPalabras(d: Diapositiva, { fusiones, etiquetas }: Juntado): Acumulador {
  const suyas = leidas.get(d) ?? new Map<string, Leida>()
  leidas.set(d, suyas)
  function leer(palabra: string): Leida {
    const leida = suyas.get(palabra) ?? { clave: claveNube(palabra), forma: formaVisible(palabra) }
    suyas.set(palabra, leida)
    return leida
  }

  /** Entre palabras juntadas manda la de destino; si nadie la ha escrito, la etiqueta. */
  function nombrar(formas: Formas, clave: string): string {
    if (!fusiones?.size) return formaPreferida(formas)
    const propias = [...formas].filter(([forma]) => leer(forma).clave === clave)
    return propias.length ? formaPreferida(propias) : (etiquetas?.get(clave) ?? formaPreferida(formas))
  }

  const grupos = new Grupos(nombrar)
  return {
    sumar({ respuesta: r }) {
      if (r.tipo !== 'nube') return
      const contadas = new Set<string>()
      for (const palabra of r.palabras) {
        const { clave: suya, forma } = leer(palabra)
        const clave = suya && resolverFusion(suya, fusiones)
        if (!clave || contadas.has(clave)) continue
        contadas.add(clave)
        grupos.sumar(clave, forma)
      }
    },
    leer: () => ({ tipo: 'palabras', palabras: grupos.leer().map(g => g.fila) }),
  }
}
