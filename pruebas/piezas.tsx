/** La página con la que se prueban las piezas comunes; `piezas.test.ts` la abre en el navegador. */
import './estilos.css' // la primera, como en las páginas: dice qué capa manda sobre cuál
import { Copy, Trash2 } from 'lucide-react'
import { useState } from 'react'
import { createRoot } from 'react-dom/client'
import { type MarcaPresentacion, TEMAS_GALERIA } from '#shared/temas'
import { FiltroAmbiente, InsigniaAmbiente, SelectorAmbiente } from '@/components/comun/controles-ambiente'
import { ProveedorCuenta, useCuenta } from '@/components/comun/cuenta'
import { ChipsIdiomas } from '@/components/comun/idiomas'
import { clasesMarca, variablesLegibles } from '@/components/comun/marca'
import { usePreferenciaBooleana } from '@/components/comun/preferencia'
import { useAhora } from '@/components/comun/reloj'
import * as sonidos from '@/components/comun/sonidos'
import { CabeceraSeccion, EstadoVacio } from '@/components/presentador/CabeceraSeccion'
import { MenuAcciones } from '@/components/presentador/MenuAcciones'
import { Boton } from '@/components/ui/Boton'
import { Celebracion } from '@/components/ui/Celebracion'
import { Confirmar } from '@/components/ui/Confirmar'
import { Dialogo } from '@/components/ui/Dialogo'
import { FichaRespuesta } from '@/components/ui/FichaRespuesta'
import { IconoTipo } from '@/components/ui/IconoTipo'
import { Logo } from '@/components/ui/Logo'
import { Mascota } from '@/components/ui/Mascota'

/**
 * Gathers the shared pieces on one page, in the states the test needs to find. Small components
 * keep the state that the pieces leave to their owner, and write what happened into outputs with
 * an id. Piezas puts them together, shows clocks or celebrations on demand, and repeats a sample
 * screen for the gallery themes and for some awkward brands. Texts, order and ids are part of the
 * agreement with piezas.test.ts, which looks things up by them.
 */
const nada = () => {}
const EstadoCuenta = () => <output id="cuenta">{useCuenta().estado}</output>
const Hora = () => <output>{useAhora()}</output>

function Dialogos() {
  // One value says which of the two is open, so they can't both be open at once.
  const [abierto, abrir] = useState('')
  const [pedidos, setPedidos] = useState(0)
  // Adds to the latest count, so several requests in a row are not lost if they arrive before the
  // next render.
  const pedir = () => setPedidos(n => n + 1)
  // The dialog's onCerrar just counts, and Mover is what closes it; the question does close on
  // Cancelar, while confirming adds one and leaves it open. The test relies on that difference.
  return (
    <>
      <Boton onClick={() => abrir('dialogo')}>Abrir diálogo</Boton>
      <Boton variante="peligro" onClick={() => abrir('confirmar')}>
        Abrir pregunta
      </Boton>
      <output id="pedidos">{pedidos}</output>
      <Dialogo abierto={abierto === 'dialogo'} titulo="Mover a una carpeta" onCerrar={pedir} oscuro>
        <Boton onClick={() => abrir('')}>Mover</Boton>
      </Dialogo>
      <Confirmar
        abierto={abierto === 'confirmar'}
        titulo="¿Borrar la carpeta?"
        texto="Sus presentaciones no se borran."
        confirmar="Borrar"
        peligro
        onConfirmar={pedir}
        onCancelar={() => abrir('')}
      />
    </>
  )
}

/** Una cosa del panel con su menú; cada acción dice lo que ha hecho. */
function Tranquilas() {
  // Does two jobs: it is the text of the output and, when it says "borrar", what opens the
  // question. Cancelling empties it, which closes the question as well.
  const [hecho, hacer] = useState('')
  // Both boxes below take their value from here, and it is kept under this key.
  const [recordado, recordar] = usePreferenciaBooleana('prueba:si', false)
  return (
    <div className="calma flex flex-col gap-4">
      <CabeceraSeccion titulo="Mis presentaciones" subtitulo="Tus Retos y Charlas." dentro />
      <div className="flex justify-end">
        <MenuAcciones
          titulo="Ríos"
          acciones={[
            { texto: 'Duplicar', icono: Copy, hacer: () => hacer('duplicada') },
            { texto: 'Borrar', icono: Trash2, peligro: true, dialogo: true, hacer: () => hacer('borrar') },
          ]}
        />
      </div>
      <output id="hecho">{hecho}</output>
      <Confirmar
        abierto={hecho === 'borrar'}
        titulo="¿Borrar «Ríos»?"
        confirmar="Borrar"
        onConfirmar={nada}
        onCancelar={() => hacer('')}
      />
      {[1, 2].map(i => (
        <label key={i}>
          <input type="checkbox" checked={recordado} onChange={e => recordar(e.target.checked)} /> Recordar{' '}
          {i}
        </label>
      ))}
      <EstadoVacio titulo="Aún no hay nada" texto="Crea algo." />
    </div>
  )
}

function Controles() {
  const [cargando, setCargando] = useState(false)
  return (
    <form
      onSubmit={e => {
        // Without this the browser would send the form and load the page again, losing the state
        // under test.
        e.preventDefault()
        // Stays on until "Otra vez" turns it off. That button carries type="button"; without it,
        // its click would submit the form and the wait would start again.
        setCargando(true)
      }}
    >
      <Boton cargando={cargando}>Enviar</Boton>
      <Boton type="button" variante="secundario" onClick={() => setCargando(false)}>
        Otra vez
      </Boton>
      <Boton type="button" variante="fantasma">
        Ahora no
      </Boton>
      <SelectorAmbiente valor="fiesta" onCambio={nada} />
      <FiltroAmbiente valor="todas" onCambio={nada} />
      <InsigniaAmbiente ambiente="fiesta" />
      <InsigniaAmbiente ambiente="pro" />
    </form>
  )
}

/**
 * One card per combination worth looking at: chosen, dimmed, without text, without its letter,
 * correct, large. The test reads the first four by position, so a new card goes at the end. Index
 * 7 is past the sixth answer on purpose, to see letter and colour start over. Passing seleccionada
 * as false is not the same as leaving it out: the first gives an aria-pressed of "false", the
 * second none.
 */
const Fichas = () => (
  <div className="grid gap-4 p-4 sm:grid-cols-3">
    <FichaRespuesta indice={7} texto="Urano" seleccionada onClick={nada} accesorio="no" />
    <FichaRespuesta indice={0} texto="Saturno" seleccionada={false} apagada onClick={nada} />
    <FichaRespuesta indice={2} texto="" onClick={nada} />
    <FichaRespuesta indice={3} texto="Venus" sinLetra correcta accesorio="3 votos" />
    <FichaRespuesta indice={4} texto="Marte" apagada />
    <FichaRespuesta indice={5} texto="Neptuno" grande />
  </div>
)

/** Marcas legales que nadie debería elegir. */
const HOSTILES: MarcaPresentacion[] = [
  { colorFondo: '#808080', colorTexto: '#7f7f7f', colorPrincipal: '#818181' },
  { colorFondo: '#ff0000', colorTexto: '#00ff00', colorPrincipal: '#ff0000' },
  { colorFondo: '#ffff00', colorTexto: '#ffffff', coloresRespuestas: Array(6).fill('#777777') },
  { colorTexto: '#082a33' },
]

/**
 * Puts a brand's classes and variables on the section, and what is inside inherits them, the cards
 * included. The texts cover the title, the highlighted line, soft text, and soft text again on the
 * raised background, so a brand has to be readable in all of them. HOSTILES brings near-identical
 * greys and pure red with green, where the colours as given would hardly be told apart.
 */
const Pantalla = ({ marca }: { marca: MarcaPresentacion }) => (
  <section
    className={`tema-noche bg-noche p-6 font-display ${clasesMarca(marca)}`}
    style={variablesLegibles(marca)}
  >
    <h2 className="titulo-proyectado text-3xl">¿Qué planeta gira tumbado?</h2>
    <p className="text-foco text-xl">velmot.local/unirse</p>
    <p className="text-suave">18 de 24 han respondido</p>
    <p className="bg-noche-alta p-3">
      Lince Veloz <span className="text-suave">5090 puntos</span>
    </p>
    <Fichas />
  </section>
)

function Piezas() {
  // Holds one thing at a time: "reloj", "fiesta", "quieta" or nothing. Choosing another unmounts
  // the one before, which is how the test stops the clocks or swaps one celebration for the other.
  const [con, ver] = useState('')
  // The account is demanded when the query is exactly "?exigir"; with anything added to it, the
  // page behaves as if it were optional. The brands use their own JSON as the key, so two
  // identical ones would clash.
  return (
    <main className="flex flex-col gap-6 p-5">
      <h1>
        <Logo />
      </h1>
      <Mascota etiqueta="Esperando" expresion="pensando" tamano={88} />
      <Mascota animada={false} />
      <IconoTipo tipo="nube" />
      <ChipsIdiomas idiomas={['es', 'en']} />
      <ProveedorCuenta exigir={location.search === '?exigir'}>
        <EstadoCuenta />
      </ProveedorCuenta>
      <Dialogos />
      <Tranquilas />
      <Controles />
      <Fichas />
      <Boton onClick={() => ver('reloj')}>Relojes</Boton>
      <Boton onClick={() => ver('fiesta')}>Celebrar</Boton>
      <Boton onClick={() => ver('quieta')}>Celebrar sin animaciones</Boton>
      <Boton onClick={() => ver('')}>Nada</Boton>
      {con === 'reloj' && [1, 2, 3].map(i => <Hora key={i} />)}
      {con === 'fiesta' && <Celebracion estilo="confeti" />}
      {con === 'quieta' && (
        <div className="sin-animaciones">
          <Celebracion estilo="confeti" />
        </div>
      )}
      {[...TEMAS_GALERIA.map(t => t.marca), ...HOSTILES].map(marca => (
        <Pantalla key={JSON.stringify(marca)} marca={marca} />
      ))}
    </main>
  )
}

// The very module the pieces import, so silencing it from the test silences it for them too.
Object.assign(window, { sonidos })
// The container is created here, since the page served by the test has an empty body; the script
// therefore has to run once that body exists.
createRoot(document.body.appendChild(document.createElement('div'))).render(<Piezas />)
