/** Lo que reúne las respuestas de una diapositiva según llegan. */
import type { Respuesta } from '#shared/respuestas'
import type { GrupoNotas, Resultados } from '#shared/resultados'

export interface RespuestaDeAlguien {
  /** Del participante. */
  id: string
  apodo: string
  avatar?: string
  respuesta: Respuesta
}

export interface Acumulador {
  /** Una respuesta de otro tipo no cuenta. */
  sumar(r: RespuestaDeAlguien): void
  /** Con `revelar`, también las soluciones. Lo leído no cambia con las respuestas siguientes. */
  leer(revelar: boolean): Resultados
}

/** Lo que quien presenta ha juntado en una nube o en una pizarra. Se guarda tal cual. */
export interface Juntado {
  /** Clave de una palabra → la de aquella con la que se junta. */
  fusiones?: ReadonlyMap<string, string>
  /** Clave de destino → cómo la escribió quien presenta. */
  etiquetas?: ReadonlyMap<string, string>
  /** Por su id. */
  grupos?: ReadonlyMap<string, GrupoNotas>
  /** Id de una nota → el de su grupo. */
  grupoDe?: ReadonlyMap<string, string>
}
