import { StickyNote } from 'lucide-react'
import type { CSSProperties } from 'react'
import type { DiapositivaPizarra, Punto } from '#shared/diapositivas'
import type { NotaResultado, ResultadosDe } from '#shared/resultados'
import { contar } from '../cifras'
import { ESTILOS_RESULTADO, type TemaResultado } from '../tema'
import { NombreGrupo } from './NombreGrupo'
import { NotasPorZona } from './NotasPorZona'
import { anguloNota, colorNota, letraNota, marcoGrupo, nombreZona, sitioVisible } from './notas'
import { type AccionesPizarra, usePizarra } from './usePizarra'
import '../resultados.css'
import '../graficos.css'
import './pizarra.css'

const MAX_PUNTOS = 8
const porciento = (x: number) => `${x * 100}%`

interface Props extends Pick<ResultadosDe<'notas'>, 'notas' | 'grupos' | 'etapa'> {
  diapositiva: DiapositivaPizarra
  tema: TemaResultado
  /** Con ellas, las notas se arrastran y se agrupan. */
  acciones?: AccionesPizarra
  /** Altura CSS de la que no pasa. */
  maxAlto?: string
}

/** La pizarra con sus zonas y las notas donde la sala las puso. */
export function PizarraResultados({
  diapositiva: d,
  notas,
  grupos,
  etapa,
  tema,
  acciones,
  maxAlto = '62cqh',
}: Props) {
  const { tablero, sitioDe, arrastrada, delTablero, deNota } = usePizarra(notas, acciones)
  const estilo = ESTILOS_RESULTADO[tema]
  const conVotos = etapa !== 'escribiendo' && d.votosPorPersona > 0
  const masVotos = Math.max(1, ...notas.map(n => n.votos))
  const conNombres = d.zonas.length > 1 || d.plantilla !== 'libre'
  const medidas = { '--proporcion': 16 / 9, '--alto-lamina': maxAlto } as CSSProperties
  const grupo = {
    role: 'group',
    'aria-label': `Pizarra «${d.titulo}»: ${contar(notas.length, 'nota')} en ${contar(d.zonas.length, 'zona')}`,
  }
  return (
    <div className={`pizarra ${estilo.texto}`} style={medidas}>
      <div className="lamina">
        {d.ejeY && <span className="pizarra-eje-y">{d.ejeY} →</span>}
        <div
          ref={tablero}
          {...grupo}
          className="pizarra-tablero"
          data-editable={acciones && true}
          {...delTablero}
        >
          {d.zonas.map(z => (
            <div
              key={z.id}
              className="pizarra-zona"
              style={{
                left: porciento(z.x),
                top: porciento(z.y),
                width: porciento(z.ancho),
                height: porciento(z.alto),
                borderColor: estilo.lineaSuave,
              }}
            >
              {conNombres && z.nombre}
            </div>
          ))}
          {grupos.map(grupo => {
            const suyas = notas.filter(n => n.grupoId === grupo.id)
            if (!suyas.length) return null
            const { x1, x2, y1, y2 } = marcoGrupo(suyas.map(sitioDe))
            return (
              <div
                key={grupo.id}
                className="pizarra-grupo"
                style={{
                  left: porciento(x1),
                  top: porciento(y1),
                  width: porciento(x2 - x1),
                  height: porciento(y2 - y1),
                  borderColor: estilo.linea,
                  background: `color-mix(in srgb, ${estilo.linea} 10%, transparent)`,
                }}
              >
                <NombreGrupo grupo={grupo} cuantas={suyas.length} acciones={acciones} />
              </div>
            )
          })}
          {notas.map(nota => (
            <Nota
              key={nota.id}
              nota={nota}
              zona={nombreZona(d, nota.zonaId)}
              sitio={sitioVisible(sitioDe(nota))}
              conVotos={conVotos}
              ganadora={conVotos && nota.votos === masVotos}
              arrastrada={arrastrada === nota.id}
              gestos={deNota(nota)}
            />
          ))}
          {!notas.length && (
            <p className={`pizarra-vacia ${estilo.suave}`}>
              <StickyNote strokeWidth={1.5} aria-hidden="true" />
              Aún no hay notas. Escríbelas desde el móvil.
            </p>
          )}
        </div>
      </div>
      {d.ejeX && <p className="pizarra-eje-x">{d.ejeX} →</p>}
      {/* En las páginas claras esta misma lista va debajo, a la vista */}
      {tema === 'noche' && (
        <div className="sr-only">
          <NotasPorZona diapositiva={d} notas={notas} grupos={grupos} conVotos={conVotos} tema={tema} />
        </div>
      )}
    </div>
  )
}

/** Un punto por voto; a partir de ocho, cuántos más. */
const puntosDeVoto = (votos: number) =>
  '●'.repeat(Math.min(votos, MAX_PUNTOS)) + (votos > MAX_PUNTOS ? ` +${votos - MAX_PUNTOS}` : '')

interface PropsNota {
  nota: NotaResultado
  zona: string
  sitio: Punto
  conVotos: boolean
  /** Nadie tiene más votos. */
  ganadora: boolean
  arrastrada: boolean
  /** Con ellos se puede mover. */
  gestos: ReturnType<ReturnType<typeof usePizarra>['deNota']>
}

function Nota({ nota, zona, sitio, conVotos, ganadora, arrastrada, gestos }: PropsNota) {
  const { id, texto, votos, color, grupoId } = nota
  const voz = `${texto}. ${zona}${conVotos ? `, ${contar(votos, 'voto')}` : ''}`
  const atributos = {
    className: 'nota-pizarra',
    'data-agrupada': grupoId !== null || undefined,
    'data-arrastrada': arrastrada || undefined,
    style: {
      ...colorNota(color),
      left: porciento(sitio.x),
      top: porciento(sitio.y),
      rotate: `${arrastrada ? 0 : anguloNota(id)}deg`,
      fontSize: `${letraNota(texto)}cqw`,
    },
  }
  const contenido = (
    <>
      <span className="line-clamp-4">{texto}</span>
      {conVotos && votos > 0 && <span className="nota-votos" data-votos={puntosDeVoto(votos)} />}
      {ganadora && <span className="nota-ganadora" data-votos={votos} />}
    </>
  )
  if (!gestos)
    return (
      <div role="note" aria-label={voz} {...atributos}>
        {contenido}
      </div>
    )
  return (
    <button
      type="button"
      aria-label={`${voz}. Arrastra o usa las flechas para moverla; suéltala sobre otra para agruparlas.`}
      {...atributos}
      {...gestos}
    >
      {contenido}
    </button>
  )
}
