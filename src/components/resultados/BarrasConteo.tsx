import type { CSSProperties } from 'react'
import { type Diapositiva, indiceFicha, type Opcion, opcionesDe } from '#shared/diapositivas'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { fichaDe } from '@/components/ui/paleta'
import { ContadorAnimado } from './animacion'
import { Correcta } from './Correcta'
import { contar, ESTILOS_RESULTADO, porcentaje, suma, type TemaResultado } from './tema'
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
              posicion={i}
              indice={indiceFicha(d, opcion.id, i) % 6}
              conLetra={d.tipo !== 'verdadero_falso'}
              enColumnas={enColumnas}
              votos={votos}
              largo={`${(votos / masVotos) * 100}%`}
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
  posicion: number
  /** El de su ficha, de 0 a 5. */
  indice: number
  conLetra: boolean
  enColumnas: boolean
  votos: number
  /** El de su barra: la más votada llena la suya. */
  largo: string
  /** En tanto por ciento. */
  parte: number
  /** Sin ella, aún no se sabe. */
  correcta?: boolean
  tema: TemaResultado
}

function OpcionContada({ opcion, indice, conLetra, enColumnas, correcta, tema, ...p }: PropsOpcion) {
  const { suave, pista } = ESTILOS_RESULTADO[tema]
  const { forma, letra, nombre } = fichaDe(indice)
  const texto = opcion.texto || nombre
  const clase = correcta === undefined ? undefined : correcta ? 'opcion-acertada' : 'opcion-fallada'

  const ficha = (
    <span className="ficha-resultado" data-ficha={indice}>
      <FormaFicha forma={forma} letra={conLetra ? letra : undefined} resultado />
    </span>
  )
  const imagen = opcion.imagen && (
    <ImagenOpcionResultado src={opcion.imagen} texto={texto} grande={enColumnas} />
  )
  const cifra = (
    <span className="cifra-resultado">
      <b>
        <ContadorAnimado valor={p.votos} />
      </b>{' '}
      <span className={suave}>
        · <ContadorAnimado valor={p.parte} />%
      </span>
    </span>
  )
  const barra = (
    <span
      className={`vupa-barra ${enColumnas ? 'vupa-columna' : ''}`}
      data-ficha={indice}
      data-vacia={p.votos === 0 || undefined}
      style={{ [enColumnas ? 'height' : 'width']: p.largo, '--i': p.posicion } as CSSProperties}
    />
  )
  const voz = conLetra && <span className="sr-only">Opción {letra}: </span>

  if (enColumnas)
    return (
      <li className={clase}>
        {cifra}
        <span className={`pista-columna ${pista}`}>{barra}</span>
        {imagen}
        {ficha}
        <span className="etiqueta-columna">
          <span className="line-clamp-2">
            {voz}
            {texto}
          </span>
          {correcta && <Correcta breve />}
        </span>
      </li>
    )
  return (
    <li className={clase}>
      {ficha}
      {imagen}
      <span className="min-w-0 flex-1">
        <span className="linea-barra">
          <span className="truncate">
            {voz}
            {conLetra && (
              <span className="prefijo-letra" aria-hidden="true">
                {letra}{' '}
              </span>
            )}
            {texto}
          </span>
          {correcta && <Correcta />}
          {cifra}
        </span>
        <span className={`pista-barra ${pista}`}>{barra}</span>
      </span>
    </li>
  )
}

const ImagenOpcionResultado = ({ src, texto, grande }: { src: string; texto: string; grande: boolean }) => (
  <img
    src={src}
    alt={texto}
    className={`rounded-boton object-cover ${grande ? 'aspect-4/3 w-full max-w-40' : 'imagen-fila'}`}
  />
)
