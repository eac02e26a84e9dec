import type { DiapositivaDe } from '#shared/diapositivas'
import type { DibujoResultado } from '#shared/resultados'
import type { Acumulador, DeLaSala } from './acumulador'
import { idDibujo } from './anonimos'

/** Sin nombres, y por su número: con él los conoce la sala. */
export function reunirDibujos(
  { id: diapositivaId }: DiapositivaDe<'dibujo'>,
  { autores }: DeLaSala,
): Acumulador {
  const numeros = autores && new Map(autores.map((id, i) => [id, i + 1]))
  const dibujos: (DibujoResultado & { numero: number })[] = []
  return {
    sumar({ id, respuesta: r }) {
      if (r.tipo !== 'dibujo') return
      dibujos.push({
        id: idDibujo(diapositivaId, id),
        numero: numeros?.get(id) ?? dibujos.length + 1,
        // En un informe aún no se ha leído.
        get imagen() {
          return r.imagen
        },
        votos: r.votos ?? 0,
      })
    },
    leer: () => ({ tipo: 'dibujos', dibujos: dibujos.toSorted((a, b) => a.numero - b.numero) }),
  }
}
