import { memo } from 'react'
import type { DiapositivaPizarra } from '#shared/diapositivas'
import { notasPorZona } from '#shared/pizarra'
import type { GrupoNotas, NotaResultado } from '#shared/resultados'
import { masVotadas } from '../cifras'
import { useIdiomaGraficos } from '../idioma'

interface Props {
  diapositiva: DiapositivaPizarra
  notas: NotaResultado[]
  grupos: GrupoNotas[]
  conVotos: boolean
}

/** La pizarra para quien la escucha. Pueden ser mil notas: cada una es un solo texto, que el navegador repasa deprisa. */
export const NotasLeidas = memo(({ diapositiva, notas, grupos, conVotos }: Props) => {
  const { t, contar } = useIdiomaGraficos()
  const nombres = new Map(grupos.map(g => [g.id, g.nombre]))
  const leer = ({ texto, grupoId, autor, votos }: NotaResultado) => {
    const grupo = grupoId && nombres.get(grupoId)
    return [texto, grupo && ` (${grupo})`, autor && ` — ${autor}`, conVotos && `, ${contar(votos, t.votos)}`]
      .filter(Boolean)
      .join('')
  }
  return (
    <div className="sr-only">
      {notasPorZona(diapositiva.zonas, masVotadas(notas), t.sinZona).map(zona => (
        <section key={zona.id}>
          <h3>
            {zona.nombre && `${zona.nombre} · `}
            {contar(zona.notas.length, t.notas)}
          </h3>
          <ol>
            {zona.notas.map(n => (
              <li key={n.id}>{leer(n)}</li>
            ))}
          </ol>
        </section>
      ))}
    </div>
  )
})
