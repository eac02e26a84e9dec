import type { DiapositivaFoto } from '#shared/diapositivas'
import type { ResultadosDe } from '#shared/resultados'
import type { TemaResultado } from '../tema'
import { PodioFotos } from './PodioFotos'
import { RejillaFotos } from './RejillaFotos'

interface Props {
  resultados: ResultadosDe<'fotos'>
  ganar: DiapositivaFoto['ganar']
  tema: TemaResultado
}

/** Una caza de fotos terminada: el podio, si se votó, y todas las fotos. */
export const GaleriaCaza = ({ resultados: { fotos, etapa }, ganar, tema }: Props) => (
  <div className="flex flex-1 flex-col gap-8">
    {ganar === 'votos' && etapa !== 'subiendo' && <PodioFotos fotos={fotos} tema={tema} />}
    <RejillaFotos fotos={fotos} tema={tema} ganar={ganar} etapa={etapa} />
  </div>
)
