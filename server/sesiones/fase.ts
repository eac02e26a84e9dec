/** De una fase a otra, siempre por aquí: con la fase cambian sus momentos, y el reloj de la anterior se para. */
import type { Fase } from '#shared/sesion'

interface Momentos {
  abiertaEn: number | null
  terminaEn: number | null
  /** Para el reloj con que acaba la fase. */
  pararReloj: () => void
}
/** Lo que va por fases: la sala y, a tu ritmo, cada persona. */
export interface PorFases<F extends Fase = Fase> extends Momentos {
  fase: F
}

/** Lo que no se da, no lo hay: ni momentos ni reloj. */
export function pasarA<F extends Fase>(quien: PorFases<F>, fase: F, momentos: Partial<Momentos> = {}) {
  quien.pararReloj()
  Object.assign(quien, { fase, abiertaEn: null, terminaEn: null, pararReloj() {}, ...momentos })
}
