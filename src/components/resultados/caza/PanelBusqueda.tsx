/*
 * Stacks the summary of a clue search: the found count, the ranking, the compact clue board and,
 * when there are any, the photos. It computes little itself: the found count comes from the helper
 * that TableroPistas also uses for its label, so both agree.
 */
import type { ResultadosDe } from '#shared/resultados'
import { interpolarNodos } from '@/components/comun/rellenar'
import { AvisoVacio } from '../AvisoVacio'
import { useIdiomaGraficos } from '../idioma'
import { ESTILOS_RESULTADO, type TemaResultado } from '../tema'
import { ClasificacionBusqueda } from './ClasificacionBusqueda'
import { FotosPistas } from './FotosPistas'
import { encontradas, TableroPistas } from './TableroPistas'

interface Props {
  resultados: ResultadosDe<'busqueda'>
  /**
   * When left out, TableroPistas falls back to an empty list and treats each clue as an ordinary
   * one.
   */
  trampas?: string[]
  tema: TemaResultado
}

/** Una búsqueda de pistas de un vistazo: cuántas, quién y dónde. */
export function PanelBusqueda({ resultados: { pistas, marcador, fotos }, trampas, tema }: Props) {
  const { t } = useIdiomaGraficos()
  // This exit must stay below the hook call, since React needs the same hooks on each render.
  if (!pistas.length) return <AvisoVacio tema={tema} texto="Esta búsqueda no tiene pistas." />
  return (
    <div className={`flex flex-1 flex-col gap-4 ${ESTILOS_RESULTADO[tema].texto}`}>
      <p className="text-center font-display text-lg">
        {interpolarNodos(t.halladas, { n: <b>{encontradas(pistas)}</b>, total: pistas.length })}
      </p>
      <ClasificacionBusqueda marcador={marcador} tema={tema} />
      <TableroPistas pistas={pistas} trampas={trampas} tema={tema} compacto />
      {fotos && <FotosPistas fotos={fotos} />}
    </div>
  )
}
