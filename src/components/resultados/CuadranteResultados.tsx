import type { DiapositivaCuadrante } from '#shared/diapositivas'
import type { Punto } from '#shared/geometria'
import type { ResultadosDe } from '#shared/resultados'
import { rellenar } from '@/components/comun/rellenar'
import { fichaDe } from '@/components/ui/paleta'
import { useIdiomaGraficos } from './idioma'
import { colorOpcion, ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'
import './graficos.css'

interface Props extends Pick<ResultadosDe<'cuadrante'>, 'medias' | 'puntos'> {
  diapositiva: DiapositivaCuadrante
  tema: TemaResultado
}

const CAPAS = 4
/** En la pantalla grande, apaisado como ella. */
const ANCHOS = { noche: 800, crema: 520 }
const ALTO = 520
/** Lo que los ejes dejan dentro del marco, para que los discos de las puntas quepan. */
const MARGEN = 34

/** Los votos de un elemento, en cuatro trazos y no en mil círculos: los de capas distintas se oscurecen al juntarse. */
const enCapas = (puntos: Punto[]) =>
  Array.from({ length: CAPAS }, (_, capa) =>
    puntos.map(({ x, y }, i) => (i % CAPAS === capa ? `M${x.toFixed(1)} ${y.toFixed(1)}h0` : '')).join(''),
  )

/** Dónde puso la sala cada elemento entre los dos ejes: cada voto, un punto; la media, un disco con su letra. */
export function CuadranteResultados({ diapositiva, medias, puntos, tema }: Props) {
  const { t, formatearNumero } = useIdiomaGraficos()
  const { elementos, ejeX, ejeY, min, max } = diapositiva
  const estilo = ESTILOS_RESULTADO[tema]
  const ancho = ANCHOS[tema]
  const tramo = (v: number, largo: number) =>
    MARGEN + ((v - min) / Math.max(1e-9, max - min)) * (largo - 2 * MARGEN)
  // Con muchos, cada media sigue a su texto: en una línea propia no cabrían.
  const muchos = elementos.length > 4
  const en = (p: Punto) => ({ x: tramo(p.x, ancho), y: ALTO - tramo(p.y, ALTO) })
  return (
    <div className={`cuadrante font-display ${estilo.texto}`}>
      <svg
        viewBox={`-40 -2 ${ancho + 42} ${ALTO + 42}`}
        role="img"
        aria-label={rellenar(t.cuadricula, { x: ejeX, y: ejeY })}
        fontSize={27}
        fontWeight={500}
        textAnchor="middle"
      >
        <rect
          width={ancho}
          height={ALTO}
          rx={24}
          fill={estilo.lineaSuave}
          fillOpacity={0.25}
          stroke={estilo.lineaSuave}
        />
        <path
          d={`M${ancho / 2} 0v${ALTO}M0 ${ALTO / 2}h${ancho}`}
          stroke={estilo.lineaSuave}
          strokeDasharray="8"
        />
        <text x={ancho / 2} y={ALTO + 32} fill={estilo.linea}>
          {ejeX} →
        </text>
        <text transform={`translate(-16 ${ALTO / 2}) rotate(-90)`} fill={estilo.linea}>
          {ejeY} →
        </text>
        {elementos.map(({ id }, i) =>
          enCapas((puntos[id] ?? []).map(en)).map((trazo, capa) => (
            <path
              // biome-ignore lint/suspicious/noArrayIndexKey: las capas no cambian de sitio
              key={`${id} ${capa}`}
              d={trazo}
              stroke={colorOpcion(i).fondo}
              strokeOpacity={0.35}
              strokeWidth={14}
              strokeLinecap="round"
            />
          )),
        )}
        {elementos.map(({ id }, i) => {
          const media = medias[id]
          if (!media) return null
          const { x, y } = en(media)
          const { fondo, texto } = colorOpcion(i)
          return (
            <g key={id} className="cuadrante-media" style={{ translate: `${x}px ${y}px` }}>
              <circle r={28} fill={fondo} stroke={estilo.linea} strokeWidth={3} />
              <text y={11} fill={texto} fontSize={32} fontWeight={700}>
                {fichaDe(i).letra}
              </text>
            </g>
          )
        })}
      </svg>
      <ol className={`flex flex-col justify-center ${muchos ? 'gap-1' : 'gap-2'}`}>
        {elementos.map(({ id, texto }, i) => {
          const { fondo, texto: color } = colorOpcion(i)
          const media = medias[id]
          if (!puntos[id]) return null
          return (
            <li
              key={id}
              className={`flex items-center gap-3 rounded-boton px-3 py-2 text-base ${estilo.tarjeta}`}
            >
              <span className="disco-resultado" style={{ background: fondo, color }}>
                {fichaDe(i).letra}
              </span>
              <span className="elemento-cuadrante min-w-0 flex-1 font-medium leading-tight wrap-anywhere">
                {texto}{' '}
                <span className={`${muchos ? '' : 'block'} text-sm font-normal ${estilo.suave}`}>
                  {media
                    ? `${ejeX} ${formatearNumero(media.x)} · ${ejeY} ${formatearNumero(media.y)}`
                    : t.sinVotos}
                </span>
              </span>
            </li>
          )
        })}
      </ol>
    </div>
  )
}
