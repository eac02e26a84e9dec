import type { DiapositivaFoto } from '#shared/diapositivas'
import type { ResultadosDe } from '#shared/resultados'
import type { TemaResultado } from '../tema'
import { ListaFotos } from './ListaFotos'
import { PodioFotos } from './PodioFotos'
import { RejillaFotos } from './RejillaFotos'

interface Props {
  resultados: ResultadosDe<'fotos'>
  ganar: DiapositivaFoto['ganar']
  tema: TemaResultado
}

/** Una caza de fotos terminada: el podio, si se votó, y todas las fotos. */
export function GaleriaCaza({ resultados: { fotos, etapa }, ganar, tema }: Props) {
  const conVotos = ganar === 'votos' && etapa !== 'subiendo'
  // Al cerrar la sala las imágenes no se guardan en el informe
  if (fotos.length && fotos.every(f => !f.imagen)) return <ListaFotos fotos={fotos} conVotos={conVotos} />
  return (
    <div className="flex flex-1 flex-col gap-8">
      {conVotos && <PodioFotos fotos={fotos} tema={tema} />}
      <RejillaFotos fotos={fotos} tema={tema} ganar={ganar} etapa={etapa} />
    </div>
  )
}
