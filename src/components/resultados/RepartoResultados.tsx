import type { Opcion } from '#shared/diapositivas'
import type { ResultadosDe } from '#shared/resultados'
import { formatearNumero, porcentaje, suma } from './cifras'
import { colorOpcion, ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'
import './graficos.css'

interface Props extends Pick<ResultadosDe<'reparto'>, 'totales' | 'medias'> {
  opciones: Opcion[]
  tema: TemaResultado
}

/** Cómo repartió la sala sus puntos: una tira partida en trozos y lo que se llevó cada opción. */
export function RepartoResultados({ opciones, totales, medias, tema }: Props) {
  const estilo = ESTILOS_RESULTADO[tema]
  const total = suma(opciones.map(o => totales[o.id] ?? 0))
  const filas = opciones
    .map((o, i) => ({ ...o, color: colorOpcion(i), parte: porcentaje(totales[o.id] ?? 0, total) }))
    .toSorted((a, b) => (totales[b.id] ?? 0) - (totales[a.id] ?? 0))
  return (
    <div className={`reparto ${estilo.texto}`}>
      <div className={`reparto-tira ${estilo.pista}`} aria-hidden="true">
        {filas.map(({ id, color, parte }) => (
          <span
            key={id}
            className="vupa-barra vupa-barra-reparto"
            style={{ width: `${parte}%`, backgroundColor: color.fondo, color: color.texto }}
          >
            {parte >= 8 && `${parte}%`}
          </span>
        ))}
      </div>
      <ol className="reparto-leyenda">
        {filas.map(({ id, texto, color, parte }) => (
          <li key={id} className="flex items-center gap-3">
            <span className="size-5 flex-none rounded-full" style={{ background: color.fondo }} />
            <span className="min-w-0 flex-1 font-medium text-lg leading-tight wrap-anywhere">{texto}</span>
            <span className="flex-none text-right leading-tight">
              <b className="block font-semibold text-xl">{formatearNumero(medias[id] ?? 0)}</b>
              <span className={`text-sm ${estilo.suave}`}>media · {parte}% del total</span>
            </span>
          </li>
        ))}
      </ol>
    </div>
  )
}
