import type { CSSProperties } from 'react'
import type { DiapositivaPizarra } from '#shared/diapositivas'
import type { NotaResultado } from '#shared/resultados'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import { colorNota } from '@/components/ui/paleta'
import { AvisoVacio } from '../AvisoVacio'
import { masVotadas } from '../cifras'
import { useIdiomaGraficos } from '../idioma'
import { ESTILOS_RESULTADO, type TemaResultado } from '../tema'
import { nombreZona } from './notas'
import '../resultados.css'
import './pizarra.css'

interface Props {
  diapositiva: DiapositivaPizarra
  notas: NotaResultado[]
  tema: TemaResultado
  max?: number
}

/** La pizarra, convertida en clasificación: cada barra lleva dentro lo que se votó. */
export function NotasMasVotadas({ diapositiva, notas, tema, max = 10 }: Props) {
  const { t, contar } = useIdiomaGraficos()
  const primeras = masVotadas(notas).slice(0, max)
  if (!primeras.length) return <AvisoVacio tema={tema} texto="Aún no hay notas." />
  const masVotos = Math.max(1, primeras[0]?.votos ?? 0)
  return (
    <ol
      aria-label="Notas más votadas"
      className={`notas-mas-votadas ${ESTILOS_RESULTADO[tema].texto}`}
      style={{ '--cuantas': primeras.length } as CSSProperties}
    >
      {primeras.map(n => (
        <li key={n.id} style={{ '--parte': n.votos / masVotos } as CSSProperties}>
          <span className="disco-resultado" style={colorNota(n.color)}>
            {/* Con los mismos votos, el mismo puesto; sin ninguno, ninguno */}
            {n.votos > 0 && 1 + primeras.findIndex(p => p.votos === n.votos)}
          </span>
          <EnUnaLinea texto={n.texto} junto={primeras.map(p => p.texto)} className="flex-1" />
          <small>{nombreZona(diapositiva.zonas, n.zonaId, t.sinZona)}</small>
          <b>{contar(n.votos, t.votos)}</b>
        </li>
      ))}
    </ol>
  )
}
