import { StickyNote } from 'lucide-react'
import { type CSSProperties, useDeferredValue, useMemo } from 'react'
import type { DiapositivaPizarra } from '#shared/diapositivas'
import type { Punto, ZonaPizarra } from '#shared/geometria'
import type { ResultadosDe } from '#shared/resultados'
import { rellenar } from '@/components/comun/rellenar'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import { useIdiomaGraficos } from '../idioma'
import { ESTILOS_RESULTADO, type TemaResultado } from '../tema'
import { aPantalla, type Ejes } from './ejes'
import { NombreGrupo } from './NombreGrupo'
import { Nota } from './Nota'
import { NotasLeidas } from './NotasLeidas'
import { enCss, nombreZona } from './notas'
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
  const { tablero, puesta, sitioDe, arrastrada, delTablero } = usePizarra(
    { notas, grupos, etapa },
    d.zonas,
    acciones,
  )
  const estilo = ESTILOS_RESULTADO[tema]
  const conVotos = etapa !== 'escribiendo' && d.votosPorPersona > 0
  // La lista es larga y nadie la mira: se rehace sin prisa.
  const leidas = useDeferredValue(useMemo(() => ({ notas, grupos, conVotos }), [notas, grupos, conVotos]))
  const masVotos = Math.max(1, ...notas.map(n => n.votos))
  const conNombres = d.zonas.length > 1 || d.plantilla !== 'libre'
  const casilla = puesta?.menudas?.casilla
  const medidas = {
    '--letra': `${puesta?.colocadas.letra}cqw`,
    ...(casilla && {
      '--ancho-menuda': enCss(casilla.ancho / puesta.tablero.ancho),
      '--alto-menuda': enCss(casilla.alto / puesta.tablero.alto),
    }),
  } as CSSProperties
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
          style={medidas}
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
              style={enLaPantalla(z, puesta?.colocadas.ejes)}
            >
              {conNombres && <EnUnaLinea texto={z.nombre} />}
            </div>
          ))}
          {grupos.map(grupo => {
            const sitio = puesta?.sitios.get(grupo.id)
            return (
              sitio && (
                <div
                  key={grupo.id}
                  className="pizarra-grupo"
                  style={{
                    left: enCss(sitio.x),
                    top: enCss(sitio.y),
                    width: enCss(sitio.ancho),
                    height: enCss(sitio.alto),
                    borderColor: estilo.linea,
                    background: `color-mix(in srgb, ${estilo.linea} 10%, transparent)`,
                  }}
                >
                  <NombreGrupo
                    grupo={grupo}
                    cuantas={notas.filter(n => n.grupoId === grupo.id).length}
                    acciones={acciones}
                  />
                </div>
              )
            )
          })}
          {notas.map(nota => {
            const sitio = sitioDe(nota.id)
            const seLee = !puesta?.menudas?.sitios.has(nota.id) || arrastrada === nota.id
            return (
              sitio && (
                <Nota
                  key={nota.id}
                  nota={nota}
                  zona={nombreZona(d.zonas, nota.zonaId, t.sinZona)}
                  x={sitio.x}
                  y={sitio.y}
                  papel={(seLee && puesta?.papelDe(nota.texto)) || null}
                  conVotos={conVotos}
                  ganadora={conVotos && nota.votos === masVotos}
                  arrastrada={arrastrada === nota.id}
                  movible={acciones !== undefined}
                />
              )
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

const enLaPantalla = ({ x, y, ancho, alto }: ZonaPizarra, ejes?: Ejes) => {
  const enEjes = (p: Punto) => (ejes ? aPantalla(p, ejes) : p)
  const [a, b] = [enEjes({ x, y }), enEjes({ x: x + ancho, y: y + alto })]
  return { '--x': a.x, '--y': a.y, '--ancho': b.x - a.x, '--alto': b.y - a.y } as CSSProperties
}
