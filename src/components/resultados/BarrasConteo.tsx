import type { CSSProperties } from 'react'
import { DATOS_TIPO, type Diapositiva } from '#shared/diapositivas'
import { rellenar } from '@/components/comun/rellenar'
import { anchoPalabra, anchoTexto, PalabrasEnteras, soloEmojis } from '@/components/ui/PalabrasEnteras'
import { Barra } from './Barra'
import { Correcta } from './Correcta'
import { Cuenta } from './Cuenta'
import { porcentaje, suma } from './cifras'
import { FichaResultado } from './FichaResultado'
import { useIdiomaGraficos } from './idioma'
import { LetraLeida } from './LetraLeida'
import { opcionesConFicha } from './opciones'
import { ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'
import './conteo-largo.css'
import './conteo-junto.css'

interface Props {
  diapositiva: Diapositiva
  /** Votos por id de opción. */
  conteo: Record<string, number>
  correctas?: string[]
  tema: TemaResultado
  /** Sobre cuántas personas se calcula el porcentaje; sin ellas, sobre los votos. */
  personas?: number
}

/** Letras a lo ancho de todas las columnas, en cuatro líneas. */
const MAX_BAJO_COLUMNAS = 180

/** Una barra o una columna por opción, en el orden de la diapositiva y con sus colores. */
export function BarrasConteo({ diapositiva: d, conteo, correctas, tema, personas }: Props) {
  const { t, contar, signoPorCiento } = useIdiomaGraficos()
  const estilo = ESTILOS_RESULTADO[tema]
  const total = suma(Object.values(conteo))
  const opciones = opcionesConFicha(d, t)
  const textos = opciones.map(o => o.texto)
  const masLargo = Math.max(...textos.map(t => t.length))
  /** La imagen de la pregunta sigue a su izquierda. */
  const conFoto = tema === 'noche' && d.imagen !== undefined
  // Con más de cuatro líneas debajo, la columna se queda en nada
  const enColumnas = d.grafico === 'columnas' && !conFoto && masLargo * textos.length <= MAX_BAJO_COLUMNAS
  const conImagenes = opciones.some(o => o.imagen)
  const masVotos = Math.max(1, ...opciones.map(o => conteo[o.id] ?? 0))
  const conLetra = !DATOS_TIPO[d.tipo].fijas
  const conNota = 'multiple' in d && d.multiple && personas !== undefined
  const largos = masLargo > 28
  /** Con `buenas`, ya se sabe cuáles eran. */
  const lista = (buenas: string[] = []) => (
    <ol
      aria-label={rellenar(t.resultados, { votos: contar(total, t.votos) })}
      className={`${enColumnas ? 'conteo-columnas' : 'conteo-barras'} ${estilo.texto}`}
      data-largos={(largos && !conFoto) || undefined}
      data-junto={conFoto ? (largos ? 'largas' : 'cortas') : undefined}
      data-varias={buenas.length > 1 || undefined}
      style={
        {
          '--filas': opciones.length,
          '--linea': Math.max(...textos.map(anchoTexto)),
          '--palabra': Math.max(...textos.map(anchoPalabra)),
        } as CSSProperties
      }
    >
      {opciones.map(({ id, texto, imagen, indice }) => {
        const votos = conteo[id] ?? 0
        const parte = porcentaje(votos, personas ?? total)
        const correcta = buenas.length ? buenas.includes(id) : undefined
        const ficha = <FichaResultado indice={indice} conLetra={conLetra} />
        const letra = conLetra && <LetraLeida indice={indice} />
        const sello = correcta !== undefined && <Sello correcta={correcta} />
        const cifra = (
          <span className="cifra-resultado">
            <b>
              <Cuenta valor={votos} />
            </b>{' '}
            <span className={estilo.suave}>
              · <Cuenta valor={parte} />
              {signoPorCiento}
            </span>
          </span>
        )
        return (
          <li
            key={id}
            data-ficha={indice}
            className={correcta === undefined ? undefined : correcta ? 'opcion-acertada' : 'opcion-fallada'}
            style={
              {
                '--parte': votos / masVotos,
                '--por-ciento': `${parte}%`,
                '--ancho': anchoTexto(texto),
              } as CSSProperties
            }
          >
            {enColumnas ? (
              <>
                <span className="pista-columna">
                  <span className="columna-contada" data-vacia={votos === 0 || undefined}>
                    {cifra}
                    <span className="vupa-barra vupa-columna" />
                  </span>
                </span>
                <span className="pie-columna">
                  {imagen && <img src={imagen} alt={texto} className="rounded-boton object-cover" />}
                  {ficha}
                </span>
                <span className="etiqueta-columna">
                  {letra}
                  <PalabrasEnteras texto={texto} junto={textos} />
                </span>
                {sello}
              </>
            ) : (
              <>
                {ficha}
                {imagen && (
                  <img src={imagen} alt={texto} className="imagen-fila rounded-boton object-cover" />
                )}
                {/* La que no la lleva le guarda el sitio: todas las barras salen de la misma línea */}
                {!imagen && conImagenes && <span className="imagen-fila" />}
                <span className="min-w-0 flex-1">
                  <span className="linea-barra">
                    <span className="linea-texto">
                      <span className="texto-opcion" data-emojis={soloEmojis(texto) || undefined}>
                        {letra}
                        {texto}
                      </span>
                      {sello}
                    </span>
                    {cifra}
                  </span>
                  <Barra parte={votos / masVotos} color={indice} tema={tema} suelta={total > 0} />
                </span>
              </>
            )}
          </li>
        )
      })}
    </ol>
  )
  return (
    <>
      {largos && !enColumnas && !conFoto && tema === 'noche' && correctas?.length ? (
        <div className="conteo-largo">
          {/* La que ve la sala hasta que se dice cuál era; la otra espera ya pintada */}
          <div aria-hidden="true">{lista()}</div>
          {lista(correctas)}
        </div>
      ) : (
        lista(correctas)
      )}
      {conNota && (
        <p className={`nota-resultado ${estilo.suave}`}>
          {rellenar(t.porPersonas, { personas: contar(personas, t.personas) })}
        </p>
      )}
    </>
  )
}

/** El de las malas no se ve, pero ocupa lo mismo: ni por el sitio que deja se sabe cuál era. */
function Sello({ correcta }: { correcta: boolean }) {
  const { t } = useIdiomaGraficos()
  if (correcta) return <Correcta />
  return (
    <span className="chip-resultado invisible" aria-hidden="true">
      ✓ <span>{t.correcta}</span>
    </span>
  )
}
