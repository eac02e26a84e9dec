/** Retos abiertos, cada uno con alguien que ya ha jugado y espera a su rival. */
import type { BaseDatos } from '../../server/db/base-datos'
import { preguntasReto } from '../../server/retos/preguntas'
import { Retos } from '../../server/retos/retos'
import { quiz } from '../../server/sesiones/sala-de-prueba'
import { presentacion } from './almacen'

const RETOS = 1000

/** De cada uno, su enlace y la credencial de quien espera. Sus preguntas llevan una foto. */
export function llenarRetos(db: BaseDatos): [enlace: string, jugador: string][] {
  const retos = new Retos(db)
  const [foto] = presentacion('retada', 1).diapositivas
  const p = { ...presentacion('retada', 0), diapositivas: [quiz('d0', { imagen: foto?.imagen })] }
  return db.tx(() =>
    Array.from({ length: RETOS }, () => {
      const reto = retos.crear(p, '1v1', null, preguntasReto(p))
      const { token, jugador } = retos.unirse(reto, { nombre: 'Ana' })
      retos.abrir(reto, jugador)
      retos.responder(reto, jugador, { indice: 0, respuesta: null })
      return [reto.token, token]
    }),
  )
}
