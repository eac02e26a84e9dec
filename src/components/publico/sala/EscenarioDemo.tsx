/*
 * Draws the big screen of the demo from a view already worked out: heading, question, answers and
 * room code. Contenido looks at the shape of the answers and at the scene to choose between cloud,
 * wall, bars or plain options. Nothing here keeps time or state, so every change comes from a new
 * view in the props. The pro flag changes the look throughout, and quieta swaps or removes the
 * moving pieces.
 */
import { type CSSProperties, Fragment } from 'react'
import type { Palabra } from '#shared/resultados'
import { TEMA_PRO } from '#shared/temas'
import { claseAmbiente } from '@/components/comun/ambiente'
import { rellenar } from '@/components/comun/rellenar'
import { CodigoSala } from '@/components/escenario/codigo'
import { MarcoEscenario } from '@/components/escenario/MarcoEscenario'
import { claseTitulo } from '@/components/escenario/TituloEscenario'
import { NubePalabras } from '@/components/resultados/NubePalabras'
import { numeroDeTexto } from '@/components/resultados/numeroDeTexto'
import { colorFichaNube, estiloTarjetaTexto } from '@/components/resultados/tema'
import { Celebracion } from '@/components/ui/Celebracion'
import { FichaRespuesta } from '@/components/ui/FichaRespuesta'
import { BarrasResultado } from './BarrasResultado'
import { CORRECTA, contarPalabras, type Escritas, PIN_DEMO, type PropsPantalla, SEGUNDOS_RETO } from './guion'

/** La dirección que se lee en la esquina. */
const WEB = 'velmot.example'

/** Lo que ve toda la sala. */
export function EscenarioDemo(props: PropsPantalla) {
  const { vista, pro, quieta, t } = props
  // Once revelada is true the heading with the count and the clock goes away. The block below is
  // keyed by scene and revelada, so its entrance plays again at those two changes and not at each
  // step.
  const { id, pregunta, revelada } = vista
  return (
    <div className={`cuadro-escenario ${claseAmbiente(pro ? 'pro' : 'fiesta')}`}>
      <MarcoEscenario marca={pro ? TEMA_PRO.marca : null} logo={false}>
        {pro && (
          <div className="progreso-pro absolute inset-x-0 top-0">
            <div className="w-1/2" />
          </div>
        )}
        <div className="demo-columna">
          {!revelada && <Cabecera {...props} />}
          <div key={`${id}-${revelada}`} className="demo-contenido animate-entrar">
            <p className={`titulo-proyectado ${claseTitulo(pregunta, revelada ? 'resultados' : 'pregunta')}`}>
              {pregunta}
            </p>
            <Contenido {...props} />
          </div>
          <p className="demo-codigo">
            {pro ? (
              <>
                <i className="acento-pro" /> {WEB} ·{' '}
                <b>
                  <CodigoSala pin={PIN_DEMO} />
                </b>
              </>
            ) : (
              <>
                {t.codigo} <b>{PIN_DEMO}</b>
              </>
            )}
          </p>
        </div>
        {revelada && !pro && !quieta && <Celebracion estilo="confeti" fijo={false} />}
      </MarcoEscenario>
    </div>
  )
}

function Cabecera({ vista, pro, t, locale }: PropsPantalla) {
  const numero = new Intl.NumberFormat(locale)
  const total = numero.format(vista.total)
  // The sentence is cut at {n} because the number has to be an element of its own; the number goes
  // before every part but the first, and rellenar fills in the total. In pro the number's key is
  // its value, so each new answer mounts it again with contador-tic; otherwise the key is fixed
  // and it simply changes.
  return (
    <div className="demo-cabecera">
      <p>
        {t.respondido.split('{n}').map((parte, i) => (
          <Fragment key={parte}>
            {i > 0 && (
              <b key={pro ? vista.respondido : 'quieta'} className={pro ? 'contador-tic' : ''}>
                {numero.format(vista.respondido)}
              </b>
            )}
            {rellenar(parte, { total })}
          </Fragment>
        ))}
      </p>
      {vista.id === 'reto' && <AnilloTiempo segundos={vista.segundos} total={SEGUNDOS_RETO} />}
    </div>
  )
}

/**
 * With pathLength at 1 the offset is directly the share of time already spent: 15 seconds left out
 * of 20 give 0.25. The cap at 1 keeps it from going negative if segundos exceeds the total.
 */
const AnilloTiempo = ({ segundos, total }: { segundos: number; total: number }) => (
  <svg className="demo-anillo" viewBox="0 0 100 100" aria-hidden="true">
    <circle cx="50" cy="50" r="44" />
    <circle cx="50" cy="50" r="44" pathLength="1" strokeDashoffset={1 - Math.min(1, segundos / total)} />
    <text x="50" y="66">
      {segundos}
    </text>
  </svg>
)

function Contenido(props: PropsPantalla) {
  const { vista, t, locale } = props
  const { respuestas, revelada } = vista
  // The presence of textos separates written answers from votes, which is what makes the casts to
  // Escritas in Nube and Muro hold.
  if ('textos' in respuestas) return vista.id === 'nube' ? <Nube {...props} /> : <Muro {...props} />
  const { opciones, cuenta } = respuestas
  // A poll shows its bars from the first vote, whereas the challenge keeps its counts hidden until
  // the reveal. The correct option is also passed only then.
  if (vista.id === 'votacion' || revelada)
    return (
      <BarrasResultado
        opciones={opciones}
        cuenta={cuenta}
        correcta={revelada ? CORRECTA : undefined}
        t={t}
        locale={locale}
      />
    )
  return (
    <div className="opciones">
      {opciones.map((texto, i) => (
        <FichaRespuesta key={texto} indice={i} texto={texto} grande />
      ))}
    </div>
  )
}

function Nube({ vista, quieta, pro, t, locale }: PropsPantalla) {
  const numero = new Intl.NumberFormat(locale)
  const orden = contarPalabras((vista.respuestas as Escritas).textos)
  // The first entry is the most repeated word, the one the note below quotes. The defaults cover
  // an empty list, which would be written as no word and 0 times.
  const { texto: palabra = '', veces = 0 } = orden[0] ?? {}
  // The moving cloud is keyed by pro because each ambience has its own words: switching starts a
  // new cloud instead of turning one into the other.
  return (
    <>
      {quieta ? <NubeEstatica orden={orden} /> : <NubePalabras key={`${pro}`} orden={orden} />}
      <p className="demo-nota">
        {rellenar(t.palabras, { n: numero.format(orden.length), palabra, veces: numero.format(veces) })}
      </p>
    </>
  )
}

/** La más repetida, en medio; las demás, alternando a sus lados. */
function NubeEstatica({ orden }: { orden: Palabra[] }) {
  const veces = orden.map(p => p.veces)
  const [menos, mas] = [Math.min(...veces), Math.max(...veces)]
  const fila: Palabra[] = []
  // Odd positions go to the front and even ones to the back: A, B, C, D, E ends up as D, B, A, C,
  // E, with the first in the middle.
  orden.forEach((palabra, i) => {
    if (i % 2) fila.unshift(palabra)
    else fila.push(palabra)
  })
  return (
    <p className="demo-nube">
      {fila.map(({ texto, veces }) => {
        // Taken from the word itself and not from its place, so a word keeps its colour and tilt
        // when the order changes. The tilt falls on 0 and 5, the multiples of 5 below 6.
        const indice = numeroDeTexto(texto) % 6
        // From 0 for the least repeated to 1 for the most; if all are equal it is 1, which avoids
        // dividing 0 by 0. With counts from 1 to 4, a word said twice gets 1/3 and a size of about
        // 2.23.
        const parte = mas === menos ? 1 : (veces - menos) / (mas - menos)
        return (
          <span
            key={texto}
            style={{
              fontSize: `calc(${1.1 + 3.4 * parte} * var(--rem))`,
              color: colorFichaNube(indice, 'noche'),
              rotate: indice % 5 ? undefined : '-4deg',
            }}
          >
            {texto}
          </span>
        )
      })}
    </p>
  )
}

function Muro({ vista, pro, t, locale }: PropsPantalla) {
  const { textos, previas } = vista.respuestas as Escritas
  // The first previas texts were there already and do not animate; those after them enter. Outside
  // pro the tilt follows the index: -2, 0, 2, -1 and 1 degrees, then over again. Nicknames also
  // start over when they run out, and the text is the key, so no two may be equal.
  return (
    <>
      <ul className="demo-muro" data-pro={pro || undefined}>
        {textos.map((texto, i) => (
          <li
            key={texto}
            className={i < previas ? '' : 'animate-entrar'}
            style={
              pro
                ? undefined
                : ({ ...estiloTarjetaTexto(i), rotate: `${((7 * i) % 5) - 2}deg` } as CSSProperties)
            }
          >
            {texto}
            <small>— {t.apodos[i % t.apodos.length]}</small>
          </li>
        ))}
      </ul>
      <p className="demo-nota">
        {rellenar(t.respuestas, { n: new Intl.NumberFormat(locale).format(textos.length) })}
      </p>
    </>
  )
}
