import type { Muro } from '#shared/diapositivas'
import type { GrupoTextos, TextoResultado } from '#shared/resultados'
import { AvisoVacio } from './AvisoVacio'
import { useAnimacion } from './animacion'
import { Barra } from './Barra'
import { Correcta } from './Correcta'
import { contar } from './cifras'
import { MAX_TEXTOS_MURO, MuroTextos } from './MuroTextos'
import { ESTILOS_RESULTADO, estiloTarjetaTexto, type TemaResultado } from './tema'
import './resultados.css'
import './textos.css'

const MAX_GRUPOS = 12
const MAX_TARJETAS = 60

interface Props {
  textos: TextoResultado[]
  agrupado: GrupoTextos[]
  /** Respuestas cortas, buenas o malas: se enseñan juntas las que dicen lo mismo. */
  agrupar: boolean
  muro?: Muro
  tema: TemaResultado
}

export function TextosResultados({ textos, agrupado, agrupar, muro, tema }: Props) {
  const { animar } = useAnimacion()
  if (!textos.length)
    return <AvisoVacio tema={tema} texto="Aún no hay respuestas. Llegarán aquí en cuanto alguien escriba." />
  if (agrupar) return <RespuestasAgrupadas agrupado={agrupado} tema={tema} />
  const cuantas = contar(textos.length, 'respuesta')
  return (
    <>
      {muro?.modo === 'desplazamiento' && animar ? (
        <>
          <MuroTextos textos={textos} config={muro} />
          <ul aria-label={cuantas} className="sr-only">
            {textos.slice(-MAX_TEXTOS_MURO).map(t => (
              <li key={t.id}>{t.apodo ? `${t.texto} — ${t.apodo}` : t.texto}</li>
            ))}
          </ul>
        </>
      ) : (
        <ul aria-label={cuantas} className="tarjetas-texto" data-muchas={textos.length > 9 || undefined}>
          {textos.slice(-MAX_TARJETAS).map((t, i) => (
            <li
              key={t.id}
              className="tarjeta-texto animate-entrar"
              style={{ ...estiloTarjetaTexto(i), rotate: `${((7 * i) % 5) - 2}deg` }}
            >
              {t.texto}
              {t.apodo && <small>— {t.apodo}</small>}
            </li>
          ))}
        </ul>
      )}
      <p className={`nota-resultado ${ESTILOS_RESULTADO[tema].suave}`}>{cuantas}</p>
    </>
  )
}

function RespuestasAgrupadas({ agrupado, tema }: { agrupado: GrupoTextos[]; tema: TemaResultado }) {
  const estilo = ESTILOS_RESULTADO[tema]
  const grupos = agrupado
    .toSorted((a, b) => Number(!!b.correcta) - Number(!!a.correcta) || b.veces - a.veces)
    .slice(0, MAX_GRUPOS)
  const masVeces = Math.max(1, ...grupos.map(g => g.veces))
  return (
    <ol
      aria-label="Respuestas agrupadas"
      className={`grupos-texto ${estilo.texto}`}
      data-muchos={grupos.length > 6 || undefined}
    >
      {grupos.map(({ texto, veces, correcta }) => (
        <li key={texto} className={`flex items-center gap-3 rounded-boton px-4 py-2 ${estilo.tarjeta}`}>
          <span className="min-w-0 flex-1 truncate font-semibold text-lg">{texto}</span>
          {correcta ? (
            <Correcta />
          ) : (
            <span className={`chip-resultado ${estilo.borde} ${estilo.suave}`}>✗ No vale</span>
          )}
          <Barra
            parte={veces / masVeces}
            color={correcta ? 'var(--color-exito)' : 'var(--color-tinta-suave)'}
            tema={tema}
            className="grupo-barra"
          />
          <b className="min-w-6 flex-none text-right font-semibold text-lg">{veces}</b>
        </li>
      ))}
    </ol>
  )
}
