/*
 * Shows written answers as groups, as a page of cards or as a wall, the first match winning.
 * Grouping is tried before anything else, then the empty case, then the 'crema' theme; what
 * remains gets a moving or still wall plus a hidden list for screen readers. Tarjetas serves the
 * page and reveals its cards in batches.
 */
import type { Muro } from '#shared/diapositivas'
import type { GrupoTextos, TextoResultado } from '#shared/resultados'
import { usePorPartes } from '@/components/ui/usePorPartes'
import { AvisoVacio } from './AvisoVacio'
import { useAnimacion } from './animacion'
import { useIdiomaGraficos } from './idioma'
import { MuroQuieto } from './muro/MuroQuieto'
import { MAX_TEXTOS_MURO, MuroTextos, TarjetaTexto } from './muro/MuroTextos'
import { RespuestasAgrupadas } from './RespuestasAgrupadas'
import { ESTILOS_RESULTADO, type TemaResultado } from './tema'
import { VerMas } from './VerMas'
import './resultados.css'
import './textos.css'

interface Props {
  textos: TextoResultado[]
  agrupado: GrupoTextos[]
  /** Respuestas cortas, buenas o malas: se enseñan juntas las que dicen lo mismo. */
  agrupar: boolean
  /**
   * Has an effect only on the wall: it scrolls when modo is 'desplazamiento' and animation is on,
   * and is still otherwise.
   */
  muro?: Muro
  tema: TemaResultado
}

export function TextosResultados({ textos, agrupado, agrupar, muro, tema }: Props) {
  const { t, contar } = useIdiomaGraficos()
  const { animar } = useAnimacion()
  // If grouping is requested but there are no groups, control continues to the plain texts.
  if (agrupar && agrupado.length) return <RespuestasAgrupadas agrupado={agrupado} tema={tema} />
  if (!textos.length)
    return <AvisoVacio tema={tema} texto="Aún no hay respuestas. Llegarán aquí en cuanto alguien escriba." />
  // Counts every answer, although the hidden list below holds only the last MAX_TEXTOS_MURO.
  const cuantas = contar(textos.length, t.respuestas)
  if (tema === 'crema') return <Tarjetas textos={textos} etiqueta={cuantas} />
  return (
    <>
      {muro?.modo === 'desplazamiento' && animar ? (
        <MuroTextos textos={textos} config={muro} />
      ) : (
        <MuroQuieto textos={textos} />
      )}
      <ul aria-label={cuantas} className="sr-only">
        {textos.slice(-MAX_TEXTOS_MURO).map(({ id, texto, apodo }) => (
          <li key={id}>{apodo ? `${texto} — ${apodo}` : texto}</li>
        ))}
      </ul>
      <p className="muro-cuantas">
        <b>{textos.length}</b> {textos.length === 1 ? 'respuesta' : 'respuestas'}
      </p>
    </>
  )
}

/** En una página, todas, poco a poco. */
function Tarjetas({ textos, etiqueta }: { textos: TextoResultado[]; etiqueta: string }) {
  // vistas holds the cards revealed so far and mas the props for the VerMas button, which
  // disappears when none remain. The label still gives the full count.
  const { vistas, mas } = usePorPartes(textos)
  return (
    <>
      <ul aria-label={etiqueta} className="tarjetas-texto">
        {vistas.map((t, i) => (
          <TarjetaTexto key={t.id} {...t} i={i} />
        ))}
      </ul>
      <VerMas {...mas} />
      <p className={`nota-resultado ${ESTILOS_RESULTADO.crema.suave}`}>{etiqueta}</p>
    </>
  )
}
