import type { CSSProperties } from 'react'
import type { DiapositivaPizarra } from '#shared/diapositivas'
import { notasPorZona } from '#shared/pizarra'
import type { GrupoNotas, NotaResultado } from '#shared/resultados'
import { colorNota } from '@/components/ui/paleta'
import { usePorPartes } from '@/components/ui/usePorPartes'
import { masVotadas } from '../cifras'
import { useIdiomaGraficos } from '../idioma'
import { ESTILOS_RESULTADO, type TemaResultado } from '../tema'
import { VerMas } from '../VerMas'

interface Props {
  /** Sin ella, todas las notas van juntas. */
  diapositiva: DiapositivaPizarra | null
  notas: NotaResultado[]
  grupos?: GrupoNotas[]
  conVotos?: boolean
  tema: TemaResultado
}

/** Las notas como texto, zona por zona, con las más votadas primero. */
export function NotasPorZona({ diapositiva, notas, grupos = [], conVotos = true, tema }: Props) {
  const { t, contar } = useIdiomaGraficos()
  const estilo = ESTILOS_RESULTADO[tema]
  const secciones = notasPorZona(diapositiva?.zonas ?? [], masVotadas(notas), t.sinZona)
  return (
    <div
      className={`notas-por-zona ${estilo.texto}`}
      // En el mando, en una columna
      style={{ '--zonas': tema === 'noche' ? 1 : secciones.length } as CSSProperties}
    >
      {secciones.map(s => (
        <section key={s.id}>
          <h3 className="font-display font-semibold text-lg">
            {s.nombre}{' '}
            <span className={`font-normal text-base ${estilo.suave}`}>
              {s.nombre && '· '}
              {contar(s.notas.length, t.notas)}
            </span>
          </h3>
          <Notas notas={s.notas} grupos={grupos} conVotos={conVotos} tema={tema} />
        </section>
      ))}
    </div>
  )
}

/** En una página se abren poco a poco; en el mando están todas. */
function Notas({
  notas,
  grupos = [],
  conVotos,
  tema,
}: Pick<Props, 'notas' | 'grupos' | 'conVotos' | 'tema'>) {
  const { t, contar } = useIdiomaGraficos()
  const { suave } = ESTILOS_RESULTADO[tema]
  const { vistas, mas } = usePorPartes(notas, tema === 'noche')
  if (!notas.length) return <p className={suave}>{t.sinNotas}</p>
  return (
    <>
      <ol className="mt-1 flex flex-col gap-1.5">
        {vistas.map(n => {
          const grupo = grupos.find(g => g.id === n.grupoId)
          return (
            <li key={n.id} className="flex items-baseline gap-2">
              <span className="size-[0.8em] flex-none rounded-sm" style={colorNota(n.color)} />
              <span className="min-w-0 flex-1 wrap-anywhere">
                {n.texto}
                <span className={suave}>
                  {grupo && ` (${grupo.nombre})`}
                  {n.autor && ` — ${n.autor}`}
                </span>
              </span>
              {conVotos && <span className="flex-none">{contar(n.votos, t.votos)}</span>}
            </li>
          )
        })}
      </ol>
      <VerMas {...mas} />
    </>
  )
}
