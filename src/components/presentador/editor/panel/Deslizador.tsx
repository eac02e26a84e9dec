import { tienePuntos } from '#shared/diapositivas'
import { MAX_LETRAS } from '#shared/limites'
import type { PropsCampos } from './campos'
import { FilaNumero, FilaTexto } from './piezas'

export const CamposDeslizador = ({ d, cambiar }: PropsCampos<'deslizador'>) => (
  <>
    <FilaNumero etiqueta="Desde" decimales valor={d.min} onCambio={min => cambiar({ min })} />
    <FilaNumero
      etiqueta="Hasta"
      ayuda={d.max > d.min ? undefined : 'Tiene que ser mayor.'}
      decimales
      valor={d.max}
      onCambio={max => cambiar({ max })}
    />
    <FilaNumero
      etiqueta="Número correcto"
      ayuda={
        d.correcto === null ? (tienePuntos(d) ? 'Sin él, nadie suma.' : 'Sin él, solo se opina.') : undefined
      }
      decimales
      valor={d.correcto}
      rango={d.max > d.min ? [d.min, d.max] : undefined}
      onCambio={correcto => cambiar({ correcto })}
      // Quien empieza por un año no ha dicho aún entre cuáles: cede la recta, no la respuesta
      onFuera={n => cambiar({ correcto: n, min: Math.min(d.min, n), max: Math.max(d.max, n) })}
      onVacio={() => cambiar({ correcto: null })}
    />
    {d.correcto !== null && (
      <FilaNumero
        etiqueta="Margen (±)"
        decimales
        valor={d.tolerancia}
        rango={[0, Infinity]}
        onCambio={tolerancia => cambiar({ tolerancia })}
      />
    )}
    <FilaNumero
      etiqueta="Pasos de"
      decimales
      valor={d.paso}
      rango={[0.001, Infinity]}
      onCambio={paso => cambiar({ paso })}
    />
    <FilaTexto
      etiqueta="Unidad"
      valor={d.unidad ?? ''}
      maxLength={MAX_LETRAS.unidad}
      placeholder="km, años…"
      onCambio={unidad => cambiar({ unidad: unidad || undefined })}
    />
  </>
)
