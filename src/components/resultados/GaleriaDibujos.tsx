/*
 * Shows the drawings as a numbered gallery that is revealed in parts, with votes when there are
 * some. Totals come from the full list and not from the part in view, so showing more drawings
 * does not alter the percentages or bars already on screen.
 */
import type { DibujoResultado } from '#shared/resultados'
import { numeradas } from '@/components/comun/numeradas'
import { rellenar } from '@/components/comun/rellenar'
import { usePorPartes } from '@/components/ui/usePorPartes'
import { Barra } from './Barra'
import { porcentaje, suma } from './cifras'
import { cuantos } from './galeria'
import { useIdiomaGraficos } from './idioma'
import type { TemaResultado } from './tema'
import { VerMas } from './VerMas'
import './resultados.css'
import './imagenes.css'

/** Los dibujos de la sala, con sus votos si se votan. */
export function GaleriaDibujos({ dibujos, tema }: { dibujos: DibujoResultado[]; tema: TemaResultado }) {
  const { t, contar, porCiento } = useIdiomaGraficos()
  // Numbering comes before splitting, so a drawing's number belongs to its place in the whole
  // list.
  const { vistas, mas } = usePorPartes(numeradas(dibujos))
  // A total of 0 hides counts, percentages and bars. In the labels that 0 is dropped by
  // `filter(Boolean)`.
  const total = suma(dibujos.map(d => d.votos))
  // Bars are measured against the most voted drawing, percentages against the total. Votes of 6, 3
  // and 1 read 60 %, 30 % and 10 %, with bars of 1, 0.5 and about 0.17.
  const masVotos = Math.max(1, ...dibujos.map(d => d.votos))
  return (
    <>
      <ol
        aria-label={[contar(dibujos.length, t.dibujos), total && contar(total, t.votos)]
          .filter(Boolean)
          .join(', ')}
        className="galeria"
        data-cuantos={cuantos(dibujos.length)}
      >
        {vistas.map(({ id, imagen, apodo, votos, numero: n }) => (
          <li key={id} className="hoja-dibujo">
            <img
              src={imagen}
              alt={[rellenar(t.dibujo, { n }), total && contar(votos, t.votos), apodo && `de ${apodo}`]
                .filter(Boolean)
                .join(', ')}
            />
            <p>
              <span className="hoja-numero">{rellenar(t.numero, { n })}</span>
              {apodo && <span className="truncate">{apodo}</span>}
              {total > 0 && (
                <span>
                  {contar(votos, t.votos)} · {porCiento(porcentaje(votos, total))}
                </span>
              )}
            </p>
            {total > 0 && (
              <Barra
                parte={votos / masVotos}
                color="var(--color-chicle)"
                tema={tema}
                className="hoja-votos"
                suelta
              />
            )}
          </li>
        ))}
      </ol>
      <VerMas {...mas} />
    </>
  )
}
