'use client'
import { ArrowRight, Mail, Sparkles, User } from 'lucide-react'
import { type MouseEvent, type ReactNode, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { Uso, UsuarioPublico } from '#shared/cuentas'
import { rellenar } from '@/components/comun/rellenar'
import { IconoVivo } from '@/components/ui/IconoTipo'
import { mensajeErrorApi, pedirApi } from '../api'
import { BOTON, CONTENEDOR, ENTRADA, ETIQUETA, TITULO, TITULO_PAGINA } from '../estilosWeb'
import { ErrorCampo } from '../formularios/Campos'
import { conDestino, destinoTrasEntrar } from '../formularios/destino'
import { useDestino } from '../formularios/useDestino'
import { IconoWeb } from '../IconoWeb'
import { useIdiomaWeb, useRuta, useTextos } from '../idioma'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import { PaginaWeb } from '../PaginaWeb'
import { useSesion } from '../sesion'
import { EleccionPlantilla } from './EleccionPlantilla'
import { EleccionUso, ICONOS_USO } from './EleccionUso'
import { type EnviarInvitaciones, Invitaciones } from './Invitaciones'
import { BLANCO, usePlantillas } from './plantillas'
import './bienvenida.css'

/** Tres pasos entre la cuenta nueva y su panel. */
export function Bienvenida() {
  const { bienvenida: t } = useTextos()
  const usuario = useSesion()
  // The session has three states: a user goes to the steps, undefined is still being looked up,
  // and null means nobody is signed in. Treating undefined like null would flash the sign-in
  // message at people who do have a session.
  if (usuario) return <Pasos usuario={usuario} />
  return (
    <main className="m-auto flex w-full max-w-xl flex-col items-center gap-4 px-5 py-12 text-center">
      {usuario === undefined ? (
        <p role="status" className={`${TITULO} text-2xl`}>
          {t.preparando}
        </p>
      ) : (
        <SinSesion />
      )}
    </main>
  )
}

function SinSesion() {
  const { bienvenida: t } = useTextos()
  // The sign-in link carries this page's path in the current language, so that whoever signs in
  // can be brought back here.
  const ruta = useRuta()
  return (
    <>
      <span className="grid size-20 place-items-center rounded-burbuja border-3 border-tinta bg-limon shadow-pegatina">
        <IconoWeb icono={User} className="size-9" />
      </span>
      <h1 className={`${TITULO} mt-2 text-[2rem] sm:text-[2.5rem]`}>{t.sinSesionTitulo}</h1>
      <p className="text-pretty">{t.sinSesionTexto}</p>
      <div className="mt-3 flex flex-wrap justify-center gap-3">
        <EnlaceWeb href={conDestino('/entrar', { volver: ruta('/bienvenida') })} className={BOTON.primario}>
          {t.entrar}
        </EnlaceWeb>
        <EnlaceWeb href="/registro" className={BOTON.secundario}>
          {t.crearCuenta}
        </EnlaceWeb>
      </div>
    </>
  )
}

/**
 * Holds what the three steps share: the current step, the chosen use, the chosen template and the
 * busy flag. The steps stay mounted and are merely hidden, so going back finds everything as it
 * was. Moving on from the first step saves the use; the template is copied and the welcome marked
 * as done only at the end.
 */
function Pasos({ usuario }: { usuario: UsuarioPublico }) {
  const destino = useDestino()
  const { bienvenida: t, cuentas } = useTextos()
  const idioma = useIdiomaWeb()
  const titulo = useRef<HTMLHeadingElement>(null)
  // Invitaciones puts its send function here, which lets the final button of this component send
  // the addresses that live in the state of the other.
  const invitar = useRef<EnviarInvitaciones>(null)
  // Counts from 0: use, template, invitations. The texts show it plus one.
  const [paso, setPaso] = useState(0)
  const [error, setError] = useState('')
  const [ocupado, setOcupado] = useState(false)
  const [uso, setUso] = useState<Uso>(usuario.uso)
  // The last value known to be on the server. Comparing against it avoids a second request when
  // someone goes back and continues without changing the choice.
  const [usoGuardado, setUsoGuardado] = useState<Uso>(usuario.uso)
  const { plantillas, elegida, setElegida, copiar } = usePlantillas()
  // Just the first word: "Ana Belén" is greeted as "Ana".
  const nombre = usuario.nombre.split(' ')[0] ?? ''
  const ultimo = t.pasos.length - 1

  // Takes n without checking its range: the back button exists only after step 0 and the continue
  // button only before the last one.
  function irA(n: number) {
    // Forces the new step into the page before the focus moves. Without it the heading would get
    // the focus while still showing the previous title, and a screen reader could read that one
    // out.
    flushSync(() => {
      setError('')
      setPaso(n)
    })
    // The pressed button may be gone in the new step, so the focus goes to the heading, which
    // accepts it through its tabIndex of -1.
    titulo.current?.focus()
  }

  async function seguir() {
    if (paso === 0) {
      if (!uso) return setError(t.usoVacio)
      if (uso !== usoGuardado) {
        // Disables the continue button during the request, so a second click doesn't send it
        // again.
        setOcupado(true)
        // Si no se guarda, se sigue igual: se puede cambiar en la cuenta.
        await pedirApi('/cuenta', 'PATCH', { uso }).then(
          () => setUsoGuardado(uso),
          () => {},
        )
        // Reached after a failure too, since both outcomes are handled above. In that case
        // usoGuardado keeps its old value, and passing through this step again retries the save.
        setOcupado(false)
      }
    }
    irA(paso + 1)
  }

  /** Los correos escritos salen también si nadie pulsa su botón; si alguno no vale, se dice antes de irse. */
  async function invitarYTerminar() {
    // Set before waiting, so neither final button can be pressed while the invitations go out.
    setOcupado(true)
    // True means nothing is left to send. With false, Invitaciones shows what happened in its own
    // place and the buttons are released so that the visitor can correct it or leave without
    // inviting.
    if (await invitar.current?.()) terminar()
    else setOcupado(false)
  }

  // Also runs directly from the "not now" button, which skips the invitations.
  async function terminar() {
    setError('')
    setOcupado(true)
    try {
      // Copying comes before marking the welcome as done: if it fails, the account is not marked
      // and the visitor stays here with the message.
      await copiar()
      await pedirApi('/cuenta', 'PATCH', { bienvenidaHecha: true })
      // Replaces the history entry, so the browser's back button doesn't return to a finished
      // welcome. The busy flag is left on, which keeps the buttons disabled while the next page
      // loads.
      location.replace(destinoTrasEntrar(destino))
    } catch (e) {
      // An error that did not come from pedirApi has no sentence of its own and shows
      // falloTerminar.
      setError(mensajeErrorApi(e, idioma, cuentas.errores, t.falloTerminar))
      setOcupado(false)
    }
  }

  // One drawing per step, picked by its index. The first two follow the current choice, so they
  // change as soon as another option is selected.
  const dibujos = [
    <IconoWeb key="uso" icono={ICONOS_USO[uso]} className="size-24" />,
    <IconoVivo key="plantilla" tipo={elegida.portada} className="size-32" />,
    <IconoWeb key="invitar" icono={Mail} className="size-24" />,
  ]
  // The title, advice and drawing change with the step, while the three panels are all present and
  // two of them hidden. The alert box stays mounted so that an error written into it gets
  // announced. Attributes ending in "|| undefined" disappear when false, which matters because the
  // styles look for their presence.
  return (
    <PaginaWeb>
      <div className={`${CONTENEDOR} pt-6 pb-16 lg:pt-8`}>
        <Progreso paso={paso} />
        <section className="paso-bienvenida">
          <header>
            <p className={ETIQUETA}>{rellenar(t.pasoDe, { n: paso + 1, total: t.pasos.length })}</p>
            <h1
              ref={titulo}
              tabIndex={-1}
              data-con-nombre={paso === 0 || undefined}
              className={`${TITULO_PAGINA} mt-3 wrap-anywhere outline-none
                lg:[&:is([data-con-nombre],:lang(ja),:lang(zh))]:text-[3.25rem]
                xl:[&:is([data-con-nombre],:lang(ja),:lang(zh))]:text-[3.75rem]`}
            >
              {paso === 0 ? rellenar(t.tituloUso, { nombre }) : t.pasos[paso]?.titulo}
            </h1>
            <p className={`${ENTRADA} mt-4 flex max-w-md gap-3 lg:mt-5`}>
              <IconoWeb icono={Sparkles} className="mt-0.5 size-6" />
              {t.pasos[paso]?.consejo}
            </p>
            <div
              className="hojas-bienvenida"
              aria-hidden="true"
              data-blanca={(paso === 1 && elegida.id === BLANCO) || undefined}
            >
              <span>{dibujos[paso]}</span>
            </div>
          </header>
          {/* biome-ignore lint/a11y/noStaticElementInteractions: solo evita que un campo pierda el foco */}
          <div onMouseDown={alPulsar}>
            <Paso visible={paso === 0}>
              <EleccionUso valor={uso} alElegir={setUso} />
            </Paso>
            <Paso visible={paso === 1}>
              <EleccionPlantilla plantillas={plantillas} uso={uso} valor={elegida.id} alElegir={setElegida} />
            </Paso>
            <Paso visible={paso === ultimo}>
              <Invitaciones nombre={nombre} correo={usuario.correo} ref={invitar} />
            </Paso>
            <div role="alert" className="mt-4 empty:hidden">
              {error && <ErrorCampo id="error-paso">{error}</ErrorCampo>}
            </div>
            <div className="mt-6 flex flex-wrap items-center justify-end gap-3">
              {paso > 0 && (
                <button
                  type="button"
                  onClick={() => irA(paso - 1)}
                  className={`${BOTON.fantasma} mr-auto -ml-4 text-lg/tight`}
                >
                  {t.atras}
                </button>
              )}
              {paso === ultimo ? (
                <>
                  <button type="button" disabled={ocupado} onClick={terminar} className={BOTON.secundario}>
                    {t.ahoraNo}
                  </button>
                  <button
                    type="button"
                    disabled={ocupado}
                    aria-busy={ocupado || undefined}
                    onClick={invitarYTerminar}
                    className={`${BOTON.seguir} max-sm:-order-1 max-sm:w-full`}
                  >
                    {ocupado ? t.preparandoPanel : t.irPanel}
                    {!ocupado && <IconoWeb icono={ArrowRight} className="icono-boton size-[1.2em]" />}
                  </button>
                </>
              ) : (
                <button type="button" disabled={ocupado} onClick={seguir} className={BOTON.seguir}>
                  {t.continuar}
                  <IconoWeb icono={ArrowRight} className="icono-boton size-[1.2em]" />
                </button>
              )}
            </div>
          </div>
        </section>
      </div>
    </PaginaWeb>
  )
}

/** Al salir de su campo, los correos escritos empujan los botones: el que se pulsa ya no estaría bajo el ratón. */
function alPulsar(e: MouseEvent) {
  // The press may land on the icon inside a button, hence closest. Cancelling mousedown keeps the
  // focus in the field but doesn't stop the click, and presses outside a button behave as usual.
  if ((e.target as Element).closest('button')) e.preventDefault()
}

/** El que no toca sigue ahí, con lo que se escribió en él. */
const Paso = ({ visible, children }: { visible: boolean; children: ReactNode }) => (
  <div hidden={!visible}>{children}</div>
)

/**
 * The current step is already painted as reached, but only earlier ones are read out as done. On
 * the second step (paso 1), items 0 and 1 carry data-hecho, item 1 is the current one and item 0
 * has the hidden "done" text.
 */
function Progreso({ paso }: { paso: number }) {
  const { bienvenida: t } = useTextos()
  return (
    <ol aria-label={t.progreso} className="progreso-bienvenida">
      {t.pasos.map(({ titulo }, i) => (
        <li key={titulo} data-hecho={i <= paso || undefined} aria-current={i === paso ? 'step' : undefined}>
          <span className="max-md:hidden">
            {i + 1}. {titulo}
          </span>
          <span className="sr-only md:hidden">{rellenar(t.pasoN, { n: i + 1, titulo })}</span>
          {i < paso && <span className="sr-only">{t.hecho}</span>}
        </li>
      ))}
    </ol>
  )
}
