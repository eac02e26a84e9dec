/*
 * Shows where a group placed each element on two axes. Votes and means arrive keyed by element id
 * and share one conversion from values to drawing units. The night theme hands the picture to
 * PlanoSala and adds a hidden list for screen readers; the other themes draw an SVG here, beside a
 * visible list. Colour and letter come from the position in diapositiva.elementos, which is what
 * ties a disc to its row.
 */
import type { DiapositivaCuadrante, Opcion } from '#shared/diapositivas'
import type { Punto } from '#shared/geometria'
import type { ResultadosDe } from '#shared/resultados'
import { rellenar } from '@/components/comun/rellenar'
import { fichaDe } from '@/components/ui/paleta'
import { useIdiomaGraficos } from '../idioma'
import { colorOpcion, ESTILOS_RESULTADO, type TemaResultado } from '../tema'
import { PlanoSala } from './PlanoSala'
import { enCapas } from './votos'
import '../resultados.css'
import '../graficos.css'

interface Props extends Pick<ResultadosDe<'cuadrante'>, 'medias' | 'puntos'> {
  diapositiva: DiapositivaCuadrante
  tema: TemaResultado
}

/**
 * Side of the square in SVG units, not pixels: the viewBox scales it.
 */
const LADO = 520
/** Lo que los ejes dejan dentro del marco, para que los discos de las puntas quepan. */
const MARGEN = 34

/** Dónde puso la sala cada elemento entre los dos ejes: cada voto, un punto; la media, un disco con su letra. */
export function CuadranteResultados({ diapositiva, medias, puntos, tema }: Props) {
  const { t, formatearNumero } = useIdiomaGraficos()
  const { elementos, ejeX, ejeY, min, max } = diapositiva
  const estilo = ESTILOS_RESULTADO[tema]
  // Maps min to 34 and max to 486; on a scale from 0 to 10, a 5 lands on 260, the middle. The tiny
  // floor avoids dividing by zero when min equals max, and a value equal to min then stays at 34.
  const tramo = (v: number) => MARGEN + ((v - min) / Math.max(1e-9, max - min)) * (LADO - 2 * MARGEN)
  // SVG y grows downwards, so the vertical value is flipped: the top of a 0 to 10 scale gives 520
  // - 486 = 34.
  const en = (p: Punto) => ({ x: tramo(p.x), y: LADO - tramo(p.y) })
  // Puts the mean into words. The night list and the visible one both use it, so they say the same
  // thing.
  const dondeEsta = ({ id }: Opcion) => {
    const media = medias[id]
    return media ? `${ejeX} ${formatearNumero(media.x)} · ${ejeY} ${formatearNumero(media.y)}` : t.sinVotos
  }
  // Al comparar, lo que la otra vez no estaba no sale.
  const puestos = elementos.map((e, ficha) => ({ ...e, ficha })).filter(e => puntos[e.id])
  // PlanoSala hides its whole drawing from screen readers, so the list beside it is their only
  // source for the positions and must stay with it.
  if (tema === 'noche')
    return (
      <>
        <PlanoSala diapositiva={diapositiva} elementos={puestos} medias={medias} puntos={puntos} />
        <ol className="sr-only" aria-label={rellenar(t.cuadricula, { x: ejeX, y: ejeY })}>
          {puestos.map(e => (
            <li key={e.id}>
              {e.texto}: {dondeEsta(e)}
            </li>
          ))}
        </ol>
      </>
    )
  // Con muchos, cada media sigue a su texto: en una línea propia no cabrían.
  const muchos = elementos.length > 4
  // The viewBox starts at -40 and is 562 wide, which leaves room on the left for the rotated name
  // of the vertical axis; the 40 units below the square hold the other name. Votes are painted
  // before means, because later SVG shapes cover earlier ones and the discs must stay readable.
  return (
    <div className={`cuadrante font-display ${estilo.texto}`}>
      <svg
        viewBox={`-40 -2 ${LADO + 42} ${LADO + 42}`}
        role="img"
        aria-label={rellenar(t.cuadricula, { x: ejeX, y: ejeY })}
        fontSize={27}
        fontWeight={500}
        textAnchor="middle"
      >
        <rect
          width={LADO}
          height={LADO}
          rx={24}
          fill={estilo.lineaSuave}
          fillOpacity={0.25}
          stroke={estilo.lineaSuave}
        />
        <path
          d={`M${LADO / 2} 0v${LADO}M0 ${LADO / 2}h${LADO}`}
          stroke={estilo.lineaSuave}
          strokeDasharray="8"
        />
        <text x={LADO / 2} y={LADO + 32} fill={estilo.linea}>
          {ejeX} →
        </text>
        <text transform={`translate(-16 ${LADO / 2}) rotate(-90)`} fill={estilo.linea}>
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
          // An element without a mean gets no disc. It can still have a row in the list, which
          // then says that there are no votes.
          if (!media) return null
          const { x, y } = en(media)
          const { fondo, texto } = colorOpcion(i)
          // The disc and its letter are drawn around the origin and the group is moved as a whole,
          // so both share one position.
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
        {puestos.map(e => {
          // e.ficha was stored before filtering. The index within puestos would shift after a
          // missing element and give the row the colour and letter of another disc.
          const { fondo, texto: color } = colorOpcion(e.ficha)
          return (
            <li
              key={e.id}
              className={`flex items-center gap-3 rounded-boton px-3 py-2 text-base ${estilo.tarjeta}`}
            >
              <span className="disco-resultado" style={{ background: fondo, color }}>
                {fichaDe(e.ficha).letra}
              </span>
              <span className="min-w-0 flex-1 font-medium leading-tight wrap-anywhere">
                {e.texto}{' '}
                <span className={`${muchos ? '' : 'block'} text-sm font-normal ${estilo.suave}`}>
                  {dondeEsta(e)}
                </span>
              </span>
            </li>
          )
        })}
      </ol>
    </div>
  )
}
