import type { Muro } from '#shared/diapositivas'
import type { GrupoTextos, TextoResultado } from '#shared/resultados'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { usePorPartes } from '@/components/ui/usePorPartes'
import { AvisoVacio } from './AvisoVacio'
import { useAnimacion } from './animacion'
import { enColumnas } from './columnas'
import { useIdiomaGraficos } from './idioma'
import { MAX_TEXTOS_MURO, MuroTextos } from './MuroTextos'
import { RespuestasAgrupadas } from './RespuestasAgrupadas'
import { ESTILOS_RESULTADO, estiloTarjetaTexto, largoTexto, type TemaResultado } from './tema'
import { VerMas } from './VerMas'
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
  const { t, contar } = useIdiomaGraficos()
  const { animar } = useAnimacion()
  if (agrupar && agrupado.length) return <RespuestasAgrupadas agrupado={agrupado} tema={tema} />
  if (!textos.length)
    return <AvisoVacio tema={tema} texto="Aún no hay respuestas. Llegarán aquí en cuanto alguien escriba." />
  const cuantas = contar(textos.length, t.respuestas)
  return (
    <>
      {muro?.modo === 'desplazamiento' && animar ? (
        <>
          <MuroTextos textos={textos} config={muro} />
          <ul aria-label={cuantas} className="sr-only">
            {textos.slice(-MAX_TEXTOS_MURO).map(({ id, texto, apodo }) => (
              <li key={id}>{apodo ? `${texto} — ${apodo}` : texto}</li>
            ))}
          </ul>
        </>
      ) : (
        <Tarjetas textos={textos} etiqueta={cuantas} tema={tema} />
      )}
      <p className={`nota-resultado ${ESTILOS_RESULTADO[tema].suave}`}>{cuantas}</p>
    </>
  )
}

interface PropsTarjetas extends Pick<Props, 'textos' | 'tema'> {
  etiqueta: string
}

/** En la pantalla grande, las últimas, en columnas sin huecos; en una página, todas, poco a poco. */
function Tarjetas({ textos, etiqueta, tema }: PropsTarjetas) {
  const enPagina = tema === 'crema'
  const { vistas, mas } = usePorPartes(textos, !enPagina)
  const columnas = enPagina ? 1 : textos.length > 9 ? 4 : Math.min(3, textos.length)
  return (
    <>
      {/* biome-ignore lint/a11y/useSemanticElements: entre la lista y lo suyo están las columnas */}
      <div
        role="list"
        aria-label={etiqueta}
        className="tarjetas-texto"
        data-pocas={textos.length < 10 || undefined}
      >
        {enColumnas(vistas, columnas, enPagina ? vistas.length : MAX_TARJETAS).map((suyas, c) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: una columna es su sitio
          <div key={c}>
            {suyas.map(({ id, i, texto, apodo }) => (
              // biome-ignore lint/a11y/useSemanticElements: lo mismo
              <div
                role="listitem"
                key={id}
                className="tarjeta-texto animate-entrar"
                data-largo={largoTexto(texto)}
                style={estiloTarjetaTexto(i)}
              >
                <PalabrasEnteras texto={texto} />
                {apodo && <small>— {apodo}</small>}
              </div>
            ))}
          </div>
        ))}
      </div>
      <VerMas {...mas} />
    </>
  )
}
