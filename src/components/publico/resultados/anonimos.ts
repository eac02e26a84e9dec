/** El último filtro antes de dibujar: el servidor ya quitó los nombres; aquí se quita lo que quede de las personas. */
import { puestosBusqueda } from '#shared/caza'
import type { Resultados } from '#shared/resultados'

/** `puesto` nombra a quienes ocupan ese lugar, desde 1. */
export function resultadosAnonimos(r: Resultados, puesto: (n: number) => string): Resultados {
  switch (r.tipo) {
    case 'textos': {
      const { pendientes: _, ...resto } = r
      return { ...resto, textos: r.textos.map(({ id, texto, correcta }) => ({ id, texto, correcta })) }
    }
    case 'palabras': {
      const { pendientes: _, ...resto } = r
      return resto
    }
    case 'notas': {
      const { pendientes: _, ...resto } = r
      return { ...resto, notas: r.notas.map(nota => ({ ...nota, autor: null })) }
    }
    case 'dibujos':
      return { ...r, dibujos: r.dibujos.map(({ apodo: _, ...dibujo }) => dibujo) }
    case 'fotos': {
      const aprobadas = r.fotos.filter(f => f.estado === 'aprobada')
      return {
        ...r,
        fotos: aprobadas.map(({ id, imagen, votos, estado }) => ({ id, imagen, votos, estado })),
      }
    }
    case 'busqueda': {
      const { fotos: _, ...resto } = r
      const enOrden = puestosBusqueda(r.marcador)
      // Quienes no han encontrado nada van detrás, todos en el mismo.
      const ultimo = enOrden.filter(([, suyo]) => suyo !== null).length + 1
      const marcador = enOrden.map(([fila, suyo]) => ({
        ...fila,
        nombre: puesto(suyo ?? ultimo),
        avatar: '',
      }))
      return { ...resto, marcador, ultimos: [] }
    }
    default:
      return r
  }
}
