import type { Opcion } from '#shared/diapositivas'
import { Barra } from './Barra'
import { formatearNumero } from './cifras'
import { colorOpcion, ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'
import './graficos.css'

interface Props {
  opciones: Opcion[]
  /** Puntos de cada elemento: más, cuanto más arriba lo puso la sala. */
  puntuacion: Record<string, number>
  correcto?: string[]
  tema: TemaResultado
}

/** El orden de la sala o, cuando ya se sabe, el bueno y dónde puso la sala cada cosa. */
export function OrdenResultados({ opciones, puntuacion, correcto, tema }: Props) {
  const estilo = ESTILOS_RESULTADO[tema]
  const elementos = opciones.map((o, i) => ({ ...o, color: colorOpcion(i), puntos: puntuacion[o.id] ?? 0 }))
  const delPublico = elementos.toSorted((a, b) => b.puntos - a.puntos)
  const resuelto = !!correcto?.length
  const filas = resuelto ? correcto.flatMap(id => elementos.find(e => e.id === id) ?? []) : delPublico
  const masPuntos = Math.max(1, ...elementos.map(e => e.puntos))
  return (
    <ol
      aria-label={resuelto ? 'Orden correcto' : 'Ranking del público'}
      className={`conteo-barras ${estilo.texto}`}
    >
      {filas.map(({ id, texto, color, puntos }, i) => (
        <li key={id}>
          <span className="disco-resultado grande" style={{ background: color.fondo, color: color.texto }}>
            {i + 1}
          </span>
          <span className="min-w-0 flex-1">
            <span className="linea-barra">
              <span className="truncate">{texto}</span>
              <span className={`cifra-resultado ${estilo.suave}`}>
                {resuelto && `El público lo puso ${delPublico.findIndex(e => e.id === id) + 1}.º · `}
                {formatearNumero(puntos)} pts
              </span>
            </span>
            <Barra parte={puntos / masPuntos} color={color.fondo} tema={tema} className="fina" />
          </span>
        </li>
      ))}
    </ol>
  )
}
