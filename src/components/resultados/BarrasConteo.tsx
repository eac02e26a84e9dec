import type { CSSProperties } from 'react'
import type { Diapositiva } from '#shared/diapositivas'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { fichaDe } from '@/components/ui/paleta'
import { ContadorAnimado } from './animacion'
import { Correcta } from './Correcta'
import {
  contar,
  ESTILOS_RESULTADO,
  indiceFicha,
  opcionesDe,
  porcentaje,
  suma,
  type TemaResultado,
} from './tema'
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
export function BarrasConteo({ diapositiva, conteo, correctas = [], tema, personas }: Props) {
  const estilo = ESTILOS_RESULTADO[tema]
  const conLetra = diapositiva.tipo !== 'verdadero_falso'
  const enColumnas = diapositiva.grafico === 'columnas'
  const total = suma(Object.values(conteo))
  const opciones = opcionesDe(diapositiva)
  const escala = Math.max(1, ...opciones.map(o => conteo[o.id] ?? 0))

  const filas = opciones.map((opcion, i) => {
    const indice = indiceFicha(diapositiva, opcion.id, i) % 6
    const { forma, letra, nombre } = fichaDe(indice)
    const votos = conteo[opcion.id] ?? 0
    const correcta = correctas.includes(opcion.id)
    const largo = `${(votos / escala) * 100}%`
    return {
      id: opcion.id,
      clase: correctas.length === 0 ? '' : correcta ? 'opcion-acertada' : 'opcion-fallada',
      ficha: (
        <span className="ficha-resultado" data-ficha={indice}>
          <FormaFicha forma={forma} letra={conLetra ? letra : undefined} resultado />
        </span>
      ),
      voz: conLetra && <span className="sr-only">Opción {letra}: </span>,
      letra: conLetra && (
        <span className="prefijo-letra" aria-hidden="true">
          {letra}{' '}
        </span>
      ),
      texto: opcion.texto || nombre,
      imagen: opcion.imagen && (
        <ImagenOpcionResultado src={opcion.imagen} texto={opcion.texto || nombre} grande={enColumnas} />
      ),
      barra: (
        <span
          className={`vupa-barra ${enColumnas ? 'vupa-columna' : ''}`}
          data-ficha={indice}
          data-vacia={votos === 0 || undefined}
          style={{ [enColumnas ? 'height' : 'width']: largo, '--i': i } as CSSProperties}
        />
      ),
      cifra: (
        <span className="cifra-resultado">
          <b>
            <ContadorAnimado valor={votos} />
          </b>{' '}
          <span className={estilo.suave}>
            · <ContadorAnimado valor={porcentaje(votos, personas ?? total)} />%
          </span>
        </span>
      ),
      correcta,
    }
  })

  const conNota = 'multiple' in diapositiva && diapositiva.multiple && personas !== undefined
  return (
    <>
      <ol
        aria-label={`Resultados: ${contar(total, 'voto')}`}
        className={`${enColumnas ? 'conteo-columnas' : 'conteo-barras'} ${estilo.texto}`}
      >
        {filas.map(f =>
          enColumnas ? (
            <li key={f.id} className={f.clase}>
              {f.cifra}
              <span className={`pista-columna ${estilo.pista}`}>{f.barra}</span>
              {f.imagen}
              {f.ficha}
              <span className="etiqueta-columna">
                <span className="line-clamp-2">
                  {f.voz}
                  {f.texto}
                </span>
                {f.correcta && <Correcta breve />}
              </span>
            </li>
          ) : (
            <li key={f.id} className={f.clase}>
              {f.ficha}
              {f.imagen}
              <span className="min-w-0 flex-1">
                <span className="linea-barra">
                  <span className="truncate">
                    {f.voz}
                    {f.letra}
                    {f.texto}
                  </span>
                  {f.correcta && <Correcta />}
                  {f.cifra}
                </span>
                <span className={`pista-barra ${estilo.pista}`}>{f.barra}</span>
              </span>
            </li>
          ),
        )}
      </ol>
      {conNota && (
        <p className={`nota-resultado ${estilo.suave}`}>
          % de quienes respondieron ({contar(personas, 'persona')}; cada una podía marcar varias)
        </p>
      )}
    </>
  )
}

export const ImagenOpcionResultado = ({
  src,
  texto,
  grande,
}: {
  src: string
  texto: string
  grande?: boolean
}) => (
  <img
    src={src}
    alt={texto}
    className={`rounded-boton object-cover ${grande ? 'aspect-4/3 w-full max-w-40' : 'imagen-fila'}`}
  />
)
