import { type FormEvent, useEffect, useRef, useState } from 'react'
import { type AcuseFallido, AVATARES, type InfoSesion, MAX_APODO } from '#shared/sesion'
import { cortar, textoLimpio } from '#shared/textos'
import { Boton } from '@/components/ui/Boton'
import { Logo } from '@/components/ui/Logo'
import { ComoPrefieresJugar } from '../ajustes/ComoPrefieresJugar'
import { SelectorIdioma } from '../ajustes/SelectorIdioma'
import { guardarBorradorEntrada, leerBorradorEntrada } from '../almacenParticipante'
import type { AccionesParticipante } from '../conexion/partida'
import { LogoSala, useMarca } from '../marca/ProveedorMarca'
import { useIdiomasDisponibles } from '../usePreferenciasMovil'
import { textoError, useTextosMovil } from '../useTextosMovil'
import { AvisoDatos } from './AvisoDatos'
import { CampoApodo, NombreDivertido } from './CampoApodo'
import { enfocarCampo, ListaCampos } from './CampoDato'
import { datosLimpios, errorRechazado, validarCampo } from './campos'
import { SelectorAvatar, SelectorEquipo } from './eleccion'

/** Con más campos que estos, los datos van en un segundo paso. */
const MAX_CAMPOS_JUNTOS = 2
const avatarAlAzar = () => AVATARES[Math.floor(Math.random() * AVATARES.length)] as string

/** Para mover el foco cuando la pantalla ya es la nueva. */
function useTrasDibujar() {
  const [accion, setAccion] = useState<(() => void) | null>(null)
  useEffect(() => accion?.(), [accion])
  return (nueva: () => void) => setAccion(() => nueva)
}

interface Props {
  info: InfoSesion
  unirse: AccionesParticipante['unirse']
}

/** Quién eres en esta sala. Lo escrito sobrevive a una recarga hasta que se entra. */
export function FormularioEntrada({ info, unirse }: Props) {
  const t = useTextosMovil()
  const variosIdiomas = useIdiomasDisponibles().length > 1
  const { logo } = useMarca()
  const { pin, equipos, modoSeguro, bloqueada, camposEntrada: campos = [] } = info
  const pro = info.ambiente === 'pro'
  const dosPasos = campos.length > MAX_CAMPOS_JUNTOS

  const [borrador] = useState(() => leerBorradorEntrada(pin))
  const [apodo, setApodo] = useState(cortar(borrador?.apodo ?? '', MAX_APODO))
  const [avatar, setAvatar] = useState(() => AVATARES.find(a => a === borrador?.avatar) ?? avatarAlAzar())
  const [equipoId, setEquipoId] = useState(equipos.find(e => e.id === borrador?.equipoId)?.id ?? null)
  const [datos, setDatos] = useState(borrador?.datos ?? {})
  const [paso, setPaso] = useState<1 | 2>(dosPasos && borrador?.paso === 2 ? 2 : 1)
  const [errores, setErrores] = useState<Record<string, string>>({})
  const [error, setError] = useState('')
  const [errorApodo, setErrorApodo] = useState('')
  const [enviando, setEnviando] = useState(false)
  useEffect(() => {
    guardarBorradorEntrada(pin, { apodo, avatar, equipoId, datos, paso })
  }, [pin, apodo, avatar, equipoId, datos, paso])

  const campoApodo = useRef<HTMLInputElement>(null)
  const tituloDatos = useRef<HTMLHeadingElement>(null)
  const trasDibujar = useTrasDibujar()
  const enfocarApodo = () => campoApodo.current?.focus()
  const irAPaso = (nuevo: 1 | 2) => {
    trasDibujar(nuevo === 2 ? () => tituloDatos.current?.focus() : enfocarApodo)
    setPaso(nuevo)
  }

  /** Cada rechazo se cuenta junto a lo que hay que cambiar. */
  const contarRechazo = (acuse: AcuseFallido) => {
    const campo = campos.find(c => c.id === acuse.campo)
    if (campo) {
      setErrores({ [campo.id]: errorRechazado(campo, datos[campo.id] ?? '', acuse, t) })
      setError(t.datos.revisa(1))
      if (dosPasos) setPaso(2)
      trasDibujar(() => enfocarCampo(campo.id))
    } else if (acuse.error === 'datos_invalidos') setError(acuse.mensaje || t.errorGenerico)
    else if (!modoSeguro && (acuse.error === 'apodo_invalido' || acuse.error === 'apodo_ocupado')) {
      const vacio = acuse.error === 'apodo_invalido' && !textoLimpio(apodo)
      setErrorApodo(vacio ? t.entrada.apodoVacio : textoError(acuse))
      irAPaso(1)
    } else setError(textoError(acuse))
  }

  const alEnviar = async (e: FormEvent) => {
    e.preventDefault()
    if (enviando) return
    const nombre = modoSeguro ? '' : textoLimpio(apodo)
    setError('')
    setErrorApodo('')
    if (dosPasos && paso === 1) {
      if (modoSeguro || nombre) return irAPaso(2)
      trasDibujar(enfocarApodo)
      return setErrorApodo(t.entrada.apodoVacio)
    }
    const fallos = campos.flatMap(c => {
      const fallo = validarCampo(c, datos[c.id] ?? '', t)
      return fallo ? [[c.id, fallo] as const] : []
    })
    setErrores(Object.fromEntries(fallos))
    const [primero] = fallos
    if (primero) {
      trasDibujar(() => enfocarCampo(primero[0]))
      return setError(t.datos.revisa(fallos.length))
    }
    setEnviando(true)
    const acuse = await unirse(
      nombre,
      avatar,
      equipos.length ? equipoId : null,
      campos.length ? datosLimpios(campos, datos) : undefined,
    )
    if (acuse.ok) return // La página cambia sola.
    setEnviando(false)
    contarRechazo(acuse)
  }

  const listaDatos = campos.length > 0 && (
    <>
      <ListaCampos
        campos={campos}
        datos={datos}
        errores={errores}
        onCambio={(id, valor) => {
          setDatos({ ...datos, [id]: valor })
          setErrores(({ [id]: _, ...resto }) => resto)
          setError('')
        }}
      />
      <AvisoDatos texto={info.avisoDatos} />
    </>
  )
  return (
    <form onSubmit={alEnviar} noValidate className="mx-auto flex w-full max-w-md grow flex-col">
      <main className="flex grow flex-col gap-7 p-5 pb-10 baja:gap-4">
        <header className="flex items-center gap-3.5">
          {logo ? <LogoSala className="h-12 max-w-28 shrink-0" /> : <Logo tamano="lg" soloSimbolo />}
          <div className="min-w-0">
            <p className="text-sm text-tinta-suave">{t.entrada.vasAEntrar}</p>
            <h1 className="titular text-pretty text-lg">{info.titulo}</h1>
          </div>
        </header>
        {bloqueada && (
          <p role="alert" className="rounded-tarjeta bg-limon p-4 font-semibold">
            {t.entrada.salaCerrada}
          </p>
        )}
        {dosPasos && <PasosEntrada paso={paso} />}
        {paso === 2 ? (
          <>
            <div>
              <h2 ref={tituloDatos} tabIndex={-1} className="titular text-2xl outline-none">
                {t.datos.titulo}
              </h2>
              <p className="text-tinta-suave">{t.datos.tituloAyuda}</p>
            </div>
            {listaDatos}
          </>
        ) : (
          <>
            {variosIdiomas && (
              <section>
                <h2 className="titular mb-2.5 text-lg">{t.ajustes.idioma}</h2>
                <SelectorIdioma />
              </section>
            )}
            {modoSeguro ? (
              <NombreDivertido avatar={avatar} pro={pro} />
            ) : (
              <CampoApodo
                ref={campoApodo}
                avatar={avatar}
                valor={apodo}
                error={errorApodo}
                enterKeyHint={dosPasos ? 'next' : 'go'}
                onCambio={nuevo => {
                  setApodo(nuevo)
                  setError('')
                  setErrorApodo('')
                }}
              />
            )}
            {!pro && <SelectorAvatar valor={avatar} onCambio={setAvatar} />}
            {equipos.length > 0 && (
              <SelectorEquipo equipos={equipos} valor={equipoId} onCambio={setEquipoId} />
            )}
            {!dosPasos && listaDatos}
            <ComoPrefieresJugar />
          </>
        )}
      </main>
      <div className="pie-a-mano z-10 bg-linear-to-t from-75% from-crema to-transparent px-5 pt-8 pb-[max(1.5rem,env(safe-area-inset-bottom))]">
        <p id="apodo-error" role="alert" className="mb-3 text-center font-semibold text-error empty:hidden">
          {error}
        </p>
        <div className="flex gap-3">
          {paso === 2 && (
            <Boton
              type="button"
              variante="secundario"
              tamano="lg"
              disabled={enviando}
              onClick={() => irAPaso(1)}
            >
              <span aria-hidden="true">←</span>
              {t.datos.atras}
            </Boton>
          )}
          {/* También con la sala cerrada: puede que ya la hayan abierto */}
          <Boton tamano="lg" className="grow" cargando={enviando}>
            {dosPasos && paso === 1 ? (
              <>
                {t.datos.siguiente}
                <span aria-hidden="true">→</span>
              </>
            ) : (
              t.entrada.entrar
            )}
          </Boton>
        </div>
      </div>
    </form>
  )
}

function PasosEntrada({ paso }: { paso: 1 | 2 }) {
  const t = useTextosMovil()
  return (
    <div>
      <p className="mb-1.5 font-semibold text-sm">{t.datos.pasoN(paso, 2)}</p>
      <div
        role="progressbar"
        aria-label={t.datos.pasoN(paso, 2)}
        aria-valuemin={1}
        aria-valuemax={2}
        aria-valuenow={paso}
        className="h-2 overflow-hidden rounded-full bg-tinta/10"
      >
        <div
          className={`h-full rounded-full bg-primario transition-[width] ${paso === 1 ? 'w-1/2' : 'w-full'}`}
        />
      </div>
    </div>
  )
}
