import { StickyNote } from 'lucide-react'
import { type CSSProperties, useDeferredValue, useMemo } from 'react'
import type { DiapositivaPizarra } from '#shared/diapositivas'
import type { ResultadosDe } from '#shared/resultados'
import { rellenar } from '@/components/comun/rellenar'
import { useIdiomaGraficos } from '../idioma'
import { ESTILOS_RESULTADO, type TemaResultado } from '../tema'
import { NombreGrupo } from './NombreGrupo'
import { Nota } from './Nota'
import { NotasLeidas } from './NotasLeidas'
import { enCss, marcoGrupo, nombreZona } from './notas'
import { type AccionesPizarra, usePizarra } from './usePizarra'
import '../resultados.css'
import './pizarra.css'

interface Props extends Pick<ResultadosDe<'notas'>, 'notas' | 'grupos' | 'etapa'> {
  diapositiva: DiapositivaPizarra
  tema: TemaResultado
  /** Con ellas, las notas se arrastran y se agrupan. */
  acciones?: AccionesPizarra
}

/** La pizarra con sus zonas y las notas donde la sala las puso. */
export function PizarraResultados({ diapositiva: d, notas, grupos, etapa, tema, acciones }: Props) {
  const { t, contar } = useIdiomaGraficos()
  const { tablero, aumento, menuda, sitioDe, arrastrada, delTablero } = usePizarra(
    notas,
    d.zonas,
    grupos.length > 0,
    acciones,
  )
  const estilo = ESTILOS_RESULTADO[tema]
  const conVotos = etapa !== 'escribiendo' && d.votosPorPersona > 0
  // La lista es larga y nadie la mira: se rehace sin prisa.
  const leidas = useDeferredValue(useMemo(() => ({ notas, grupos, conVotos }), [notas, grupos, conVotos]))
  const masVotos = Math.max(1, ...notas.map(n => n.votos))
  const conNombres = d.zonas.length > 1 || d.plantilla !== 'libre'
  const grupo = {
    role: 'group',
    'aria-label': rellenar(t.pizarra, {
      titulo: d.titulo,
      notas: contar(notas.length, t.notas),
      zonas: contar(d.zonas.length, t.zonas),
    }),
  }
  return (
    <div className={`pizarra ${estilo.texto}`}>
      <div className="pizarra-hoja" data-con-nombres={conNombres || undefined}>
        {d.ejeY && <span className="pizarra-eje-y">{d.ejeY} →</span>}
        <div
          ref={tablero}
          {...grupo}
          className="pizarra-tablero"
          data-editable={acciones && true}
          style={{ '--aumento': aumento } as CSSProperties}
          {...delTablero}
        >
          {d.zonas.map((z, i) => (
            <div
              key={z.id}
              className="pizarra-zona"
              data-ficha={i % 6}
              data-arriba={z.y < 0.01 || undefined}
              data-abajo={z.y + z.alto > 0.99 || undefined}
              data-izquierda={z.x < 0.01 || undefined}
              data-derecha={z.x + z.ancho > 0.99 || undefined}
              style={{ '--x': z.x, '--y': z.y, '--ancho': z.ancho, '--alto': z.alto } as CSSProperties}
            >
              {conNombres && <span>{z.nombre}</span>}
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
                  left: enCss(x1),
                  top: enCss(y1),
                  width: enCss(x2 - x1),
                  height: enCss(y2 - y1),
                  borderColor: estilo.linea,
                  background: `color-mix(in srgb, ${estilo.linea} 10%, transparent)`,
                }}
              >
                <NombreGrupo grupo={grupo} cuantas={suyas.length} acciones={acciones} />
              </div>
            )
          })}
          {notas.map(nota => {
            const { x, y } = sitioDe(nota)
            return (
              <Nota
                key={nota.id}
                nota={nota}
                zona={nombreZona(d.zonas, nota.zonaId, t.sinZona)}
                x={x}
                y={y}
                conVotos={conVotos}
                menuda={menuda(nota)}
                ganadora={conVotos && nota.votos === masVotos}
                arrastrada={arrastrada === nota.id}
                movible={acciones !== undefined}
              />
            )
          })}
          {!notas.length && etapa === 'escribiendo' && (
            <p className={`pizarra-vacia ${estilo.suave}`}>
              <StickyNote strokeWidth={1.5} aria-hidden="true" />
              Aún no hay notas. Escríbelas desde el móvil.
            </p>
          )}
        </div>
        {d.ejeX && <p className="pizarra-eje-x">{d.ejeX} →</p>}
      </div>
      {/* En las páginas claras esta misma lista va debajo, a la vista */}
      {tema === 'noche' && <NotasLeidas diapositiva={d} {...leidas} />}
    </div>
  )
}
