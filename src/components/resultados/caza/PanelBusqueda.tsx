import type { ResultadosDe } from '#shared/resultados'
import { rellenar } from '@/components/comun/rellenar'
import { AvisoVacio } from '../AvisoVacio'
import { Frase } from '../Frase'
import { useIdiomaGraficos } from '../idioma'
import { ESTILOS_RESULTADO, type TemaResultado } from '../tema'
import { ClasificacionBusqueda } from './ClasificacionBusqueda'
import { FotosPistas } from './FotosPistas'
import { encontradas, TableroPistas } from './TableroPistas'

interface Props {
  resultados: ResultadosDe<'busqueda'>
  trampas?: string[]
  tema: TemaResultado
}

/** Una búsqueda de pistas de un vistazo: cuántas, quién y dónde. */
export function PanelBusqueda({ resultados: { pistas, marcador, fotos }, trampas, tema }: Props) {
  const { t } = useIdiomaGraficos()
  if (!pistas.length) return <AvisoVacio tema={tema} texto="Esta búsqueda no tiene pistas." />
  return (
    <div className={`flex flex-1 flex-col gap-4 ${ESTILOS_RESULTADO[tema].texto}`}>
      <p className="text-center font-display text-lg">
        <Frase texto={rellenar(t.halladas, { total: pistas.length })} hueco={<b>{encontradas(pistas)}</b>} />
      </p>
      <ClasificacionBusqueda marcador={marcador} tema={tema} />
      <TableroPistas pistas={pistas} trampas={trampas} tema={tema} compacto />
      {fotos && <FotosPistas fotos={fotos} />}
    </div>
  )
}
