/** Lo que se respondió sin nombre, en un orden que no es el de nadie: ni el de quienes entraron ni el de quienes respondieron. */
import type { Punto } from '#shared/geometria'
import type { Resultados } from '#shared/resultados'
import { porTexto } from '../reglas/resultados/grupos'

interface Votada {
  votos: number
}
const porVotos = (a: Votada, b: Votada) => b.votos - a.votos
const porSitio = (a: Punto, b: Punto) => a.x - b.x || a.y - b.y

/** Sale de lo respondido, y por eso es el mismo cada vez que se cuenta. Dibujos y fotos conservan el de su número. */
export function sinOrdenDeNadie(r: Resultados): Resultados {
  switch (r.tipo) {
    case 'textos':
      return { ...r, textos: r.textos.toSorted(porTexto) }
    case 'notas':
      return { ...r, notas: r.notas.toSorted((a, b) => porVotos(a, b) || porTexto(a, b) || porSitio(a, b)) }
    case 'fotos':
      return { ...r, fotos: r.fotos.toSorted((a, b) => porVotos(a, b) || (a.numero ?? 0) - (b.numero ?? 0)) }
    case 'numerico':
      return { ...r, valores: r.valores.toSorted((a, b) => a - b) }
    case 'pines':
      return { ...r, pines: r.pines.toSorted(porSitio) }
    case 'cuadrante': {
      const puntos = Object.entries(r.puntos).map(([id, suyos]) => [id, suyos.toSorted(porSitio)])
      return { ...r, puntos: Object.fromEntries(puntos) }
    }
    default:
      return r
  }
}
