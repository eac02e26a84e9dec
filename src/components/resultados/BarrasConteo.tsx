import { type Diapositiva, indiceFicha, type Opcion, opcionesDe } from '#shared/diapositivas'
import { fichaDe } from '@/components/ui/paleta'
import { ContadorAnimado } from './animacion'
import { Barra } from './Barra'
import { Correcta } from './Correcta'
import { contar, porcentaje, suma } from './cifras'
import { FichaResultado } from './FichaResultado'
import { ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'

interface Props {
  diapositiva: Diapositiva
  /** Votos por id de opción. */
  conteo: Record<string, number>
  correctas?: string[]
  tema: TemaResultado
  /** Sobre cuántas personas se calcula el porcentaje; sin ellas, sobre los votos. */
  personas?: number
}

/** Una barra o una columna por opción, en el orden de la diapositiva y con sus colores. */
export function BarrasConteo({ diapositiva: d, conteo, correctas, tema, personas }: Props) {
  const estilo = ESTILOS_RESULTADO[tema]
  const enColumnas = d.grafico === 'columnas'
  const total = suma(Object.values(conteo))
  const opciones = opcionesDe(d)
  const masVotos = Math.max(1, ...opciones.map(o => conteo[o.id] ?? 0))
  const OpcionContada = enColumnas ? ColumnaContada : FilaContada
  const conNota = 'multiple' in d && d.multiple && personas !== undefined
  return (
    <>
      <ol
        aria-label={`Resultados: ${contar(total, 'voto')}`}
        className={`${enColumnas ? 'conteo-columnas' : 'conteo-barras'} ${estilo.texto}`}
      >
        {opciones.map((opcion, i) => {
          const votos = conteo[opcion.id] ?? 0
          return (
            <OpcionContada
              key={opcion.id}
              opcion={opcion}
              indice={indiceFicha(d, opcion.id, i) % 6}
              conLetra={d.tipo !== 'verdadero_falso'}
              votos={votos}
              largo={votos / masVotos}
              parte={porcentaje(votos, personas ?? total)}
              correcta={correctas?.length ? correctas.includes(opcion.id) : undefined}
              tema={tema}
            />
          )
        })}
      </ol>
      {conNota && (
        <p className={`nota-resultado ${estilo.suave}`}>
          % de quienes respondieron ({contar(personas, 'persona')}; cada una podía marcar varias)
        </p>
      )}
    </>
  )
}

interface PropsOpcion {
  opcion: Opcion
  /** El de su ficha, de 0 a 5. */
  indice: number
  conLetra: boolean
  votos: number
  /** El de su barra, de 0 a 1: la más votada llena la suya. */
  largo: number
  /** De los votos o de las personas, en tanto por ciento. */
  parte: number
  /** Sin ella, aún no se sabe. */
  correcta?: boolean
  tema: TemaResultado
}

function ColumnaContada({ opcion, indice, conLetra, votos, largo, parte, correcta, tema }: PropsOpcion) {
  const texto = opcion.texto || fichaDe(indice).nombre
  return (
    <li className={claseAcierto(correcta)}>
      <Cifra votos={votos} parte={parte} tema={tema} />
      <span className={`pista-columna ${ESTILOS_RESULTADO[tema].pista}`}>
        <span
          className="vupa-barra vupa-columna"
          data-ficha={indice}
          data-vacia={votos === 0 || undefined}
          style={{ height: `${largo * 100}%` }}
        />
      </span>
      {opcion.imagen && (
        <img
          src={opcion.imagen}
          alt={texto}
          className="aspect-4/3 w-full max-w-40 rounded-boton object-cover"
        />
      )}
      <FichaResultado indice={indice} conLetra={conLetra} />
      <span className="etiqueta-columna">
        <span className="line-clamp-2">
          {conLetra && <span className="sr-only">Opción {fichaDe(indice).letra}: </span>}
          {texto}
        </span>
        {correcta && <Correcta breve />}
      </span>
    </li>
  )
}

function FilaContada({ opcion, indice, conLetra, votos, largo, parte, correcta, tema }: PropsOpcion) {
  const { letra, nombre } = fichaDe(indice)
  const texto = opcion.texto || nombre
  return (
    <li className={claseAcierto(correcta)}>
      <FichaResultado indice={indice} conLetra={conLetra} />
      {opcion.imagen && (
        <img src={opcion.imagen} alt={texto} className="imagen-fila rounded-boton object-cover" />
      )}
      <span className="min-w-0 flex-1">
        <span className="linea-barra">
          <span className="truncate">
            {conLetra && (
              <>
                <span className="sr-only">Opción {letra}: </span>
                <span className="prefijo-letra" aria-hidden="true">
                  {letra}{' '}
                </span>
              </>
            )}
            {texto}
          </span>
          {correcta && <Correcta />}
          <Cifra votos={votos} parte={parte} tema={tema} />
        </span>
        <Barra parte={largo} color={indice} tema={tema} />
      </span>
    </li>
  )
}

const claseAcierto = (correcta: boolean | undefined) =>
  correcta === undefined ? undefined : correcta ? 'opcion-acertada' : 'opcion-fallada'

const Cifra = ({ votos, parte, tema }: Pick<PropsOpcion, 'votos' | 'parte' | 'tema'>) => (
  <span className="cifra-resultado">
    <b>
      <ContadorAnimado valor={votos} />
    </b>{' '}
    <span className={ESTILOS_RESULTADO[tema].suave}>
      · <ContadorAnimado valor={parte} />%
    </span>
  </span>
)
