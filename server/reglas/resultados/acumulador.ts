/** Lo que reúne las respuestas de una diapositiva según llegan. */
import type { Respuesta } from '#shared/respuestas'
import type { FilaBusqueda, GrupoNotas, Resultados } from '#shared/resultados'

export interface RespuestaDeAlguien {
  /** Del participante. */
  id: string
  apodo: string
  avatar?: string
  equipoId?: string | null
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

/** Lo que las respuestas guardadas no dicen de la sala, y un informe necesita. */
export interface DeLaSala {
  /** Quienes buscan pistas, aún sin ninguna. */
  filas?: readonly FilaBusqueda[]
  /** Quién hizo cada dibujo, por orden de llegada, con quienes ya no están. */
  autores?: readonly string[]
}
