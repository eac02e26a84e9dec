import type { DiapositivaDe } from '#shared/diapositivas'
import type { DibujoResultado } from '#shared/resultados'
import type { Acumulador } from './acumulador'
import { idDibujo } from './anonimos'

/** Sin nombres, y en orden de llegada: con ese número los conoce la sala. */
export function reunirDibujos({ id: diapositivaId }: DiapositivaDe<'dibujo'>): Acumulador {
  const dibujos: DibujoResultado[] = []
  return {
    sumar({ id, respuesta: r }) {
      if (r.tipo !== 'dibujo') return
      dibujos.push({
        id: idDibujo(diapositivaId, id),
        // En un informe aún no se ha leído.
        get imagen() {
          return r.imagen
        },
        votos: 0,
      })
    },
    leer: () => ({ tipo: 'dibujos', dibujos: [...dibujos] }),
  }
}
