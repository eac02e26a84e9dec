import type { DiapositivaPizarra } from '#shared/diapositivas'
import type { NotaResultado } from '#shared/resultados'
import { colorNota } from '@/components/ui/paleta'
import { AvisoVacio } from '../AvisoVacio'
import { Barra } from '../Barra'
import { masVotadas } from '../cifras'
import { useIdiomaGraficos } from '../idioma'
import { ESTILOS_RESULTADO, type TemaResultado } from '../tema'
import { nombreZona } from './notas'
import '../resultados.css'
import '../graficos.css'

interface Props {
  diapositiva: DiapositivaPizarra
  notas: NotaResultado[]
  tema: TemaResultado
  max?: number
}

/** La pizarra, convertida en clasificación. */
export function NotasMasVotadas({ diapositiva, notas, tema, max = 10 }: Props) {
  const { t, contar } = useIdiomaGraficos()
  const primeras = masVotadas(notas).slice(0, max)
  if (!primeras.length) return <AvisoVacio tema={tema} texto="Aún no hay notas." />
  const estilo = ESTILOS_RESULTADO[tema]
  const masVotos = Math.max(1, primeras[0]?.votos ?? 0)
  return (
    <ol aria-label="Notas más votadas" className={`conteo-barras ${estilo.texto}`}>
      {primeras.map((n, i) => (
        <li key={n.id}>
          <span className="disco-resultado" style={colorNota(n.color)}>
            {i + 1}
          </span>
          <span className="min-w-0 flex-1">
            <span className="linea-barra">
              <span className="truncate">{n.texto}</span>
              <span className={`flex-none font-normal text-sm ${estilo.suave}`}>
                {nombreZona(diapositiva.zonas, n.zonaId, t.sinZona)}
              </span>
              <span className="cifra-resultado">{contar(n.votos, t.votos)}</span>
            </span>
            <Barra
              parte={n.votos / masVotos}
              color="var(--color-chicle-claro)"
              tema={tema}
              className="muy-fina"
              suelta
            />
          </span>
        </li>
      ))}
    </ol>
  )
}
