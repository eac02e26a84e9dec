import type { CSSProperties } from 'react'
import type { Muro } from '#shared/diapositivas'
import type { GrupoTextos, TextoResultado } from '#shared/resultados'
import { AvisoVacio } from './AvisoVacio'
import { useAnimacion } from './animacion'
import { contar } from './cifras'
import { MAX_TEXTOS_MURO, MuroTextos } from './MuroTextos'
import { RespuestasAgrupadas } from './RespuestasAgrupadas'
import { ESTILOS_RESULTADO, estiloTarjetaTexto, largoTexto, type TemaResultado } from './tema'
import './resultados.css'
import './textos.css'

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
  if (agrupar && agrupado.length) return <RespuestasAgrupadas agrupado={agrupado} tema={tema} />
  if (!textos.length)
    return <AvisoVacio tema={tema} texto="Aún no hay respuestas. Llegarán aquí en cuanto alguien escriba." />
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
              data-largo={largoTexto(t.texto)}
              style={{ ...estiloTarjetaTexto(i), '--giro': `${((7 * i) % 5) - 2}deg` } as CSSProperties}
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
