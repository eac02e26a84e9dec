/*
 * Draws the round account button and the menu that drops from it, and provides the sign-out
 * action. The account context decides what appears: a placeholder while loading, nothing without a
 * user, and otherwise the button. The rows come from a fixed table filtered by the user, followed
 * by help and signing out, which are actions rather than links.
 */
import {
  CircleQuestionMark,
  CreditCard,
  Handshake,
  LogOut,
  type LucideIcon,
  Sparkles,
  TrendingUp,
  UserRound,
} from 'lucide-react'
import { usePathname } from 'next/navigation'
import { useId } from 'react'
import { RUTAS_CUENTA, type UsuarioPublico } from '#shared/cuentas'
import { RUTAS_REFERIDOS } from '#shared/referidos'
import { useCuenta } from '@/components/comun/cuenta'
import { iniciales } from '@/components/comun/inicial'
import { useDesplegable } from '@/components/ui/useDesplegable'
import { Enlace } from '../Enlace'
import { useMarco } from '../marco'
import { InsigniaPlan } from './piezas'

/**
 * Lets rows meant for everybody carry a condition too, so the filter needs no special case.
 */
const SIEMPRE = () => true

/**
 * Rows appear in this order, after those whose para returns false are dropped. ruta is also the
 * React key, so it must not repeat.
 */
const ENLACES: {
  ruta: string
  texto: string
  icono: LucideIcon
  clase?: string
  para: (u: UsuarioPublico) => boolean
}[] = [
  {
    ruta: '/bienvenida',
    texto: 'Termina tu bienvenida',
    icono: Sparkles,
    clase: 'text-primario',
    // This row disappears once the welcome steps are done.
    para: u => !u.bienvenidaHecha,
  },
  { ruta: RUTAS_CUENTA.cuenta, texto: 'Mi cuenta', icono: UserRound, para: SIEMPRE },
  { ruta: RUTAS_CUENTA.plan, texto: 'Plan y facturación', icono: CreditCard, para: SIEMPRE },
  {
    ruta: RUTAS_REFERIDOS.panelVendedor,
    texto: 'Mis referidos',
    icono: TrendingUp,
    para: u => u.vendedor,
  },
  {
    ruta: RUTAS_REFERIDOS.vendedores,
    texto: 'Vendedores',
    icono: Handshake,
    // Decides only whether the row is drawn for this user.
    para: u => u.rol === 'admin',
  },
]

/** Pase lo que pase con la petición, se sale del panel. */
export async function cerrarSesion() {
  // Waits for the answer because leaving at once could cancel the request. The catch absorbs
  // network failures, and fetch does not reject on HTTP error codes, so the next line runs in
  // those cases too.
  await fetch('/api/cuenta/salir', { method: 'POST' }).catch(() => {})
  // Loads the page afresh instead of using the router, so account data held in memory goes with
  // the old page.
  location.assign('/')
}

const REDONDO = 'size-11 shrink-0 rounded-full'
/**
 * Shared by links and buttons. The full width and left alignment matter for the buttons, whose
 * text is centred by default, and the negative offset draws the focus outline inside the row.
 */
const FILA = `flex min-h-10 w-full items-center gap-3 rounded-lg px-3 text-left font-medium outline-offset-[-2px]
  hover:bg-tinta/5 focus-visible:bg-limon focus-visible:outline-2`

export function MenuCuenta() {
  const { estado, usuario, plan } = useCuenta()
  const { abrirAyuda } = useMarco()
  const { abierto, setAbierto, caja, boton } = useDesplegable(usePathname())
  // Ties the button to the menu. aria-controls is set only while open, because the element with
  // this id does not exist otherwise.
  const id = useId()
  // Takes the same space as the real button, so its neighbours do not move when the account
  // arrives. All hooks must stay above this return, since React needs them called in the same
  // order on each render.
  if (estado === 'cargando') return <span className={`${REDONDO} bg-tinta/10`} aria-hidden="true" />
  // Past this point both values are known to exist, and the rest of the component reads them
  // without checks.
  if (!usuario || !plan) return null

  // Builds just the inside of a row. The caller supplies the link or button around it, which keeps
  // both kinds looking alike.
  const fila = (Icono: LucideIcon, texto: string) => (
    <>
      <Icono className="size-4.5 shrink-0" strokeWidth={2} aria-hidden="true" />
      {texto}
    </>
  )
  return (
    <div ref={caja} className="relative">
      <button
        ref={boton}
        type="button"
        aria-expanded={abierto}
        aria-controls={abierto ? id : undefined}
        onClick={() => setAbierto(!abierto)}
        className={`${REDONDO} relative bg-primario font-display font-semibold text-base text-papel hover:brightness-110`}
      >
        <span className="sr-only">{`Tu cuenta: ${usuario.nombre}, plan ${plan.nombre}`}</span>
        <span aria-hidden="true">{iniciales(usuario.nombre)}</span>
      </button>
      {abierto && (
        <div
          id={id}
          className="llega absolute top-full right-0 z-30 mt-2 w-75 max-w-[calc(100vw-2rem)] rounded-tarjeta border-2 border-tinta bg-papel p-2 text-base shadow-pegatina"
        >
          <div className="px-3 pt-2 pb-3">
            <p className="flex items-center gap-2">
              <b className="truncate font-semibold">{usuario.nombre}</b>
              <InsigniaPlan plan={plan.id} nombre={plan.nombre} />
            </p>
            <p className="truncate text-sm text-tinta-suave">{usuario.correo}</p>
          </div>
          {plan.id === 'empresa' ? <hr className="mb-2 border-linea" /> : <OfertaPlanes />}
          <ul>
            {ENLACES.filter(e => e.para(usuario)).map(({ ruta, texto, icono, clase = '' }) => (
              <li key={ruta}>
                <Enlace href={ruta} className={`${FILA} ${clase}`}>
                  {fila(icono, texto)}
                </Enlace>
              </li>
            ))}
            <li>
              <button
                type="button"
                aria-haspopup="dialog"
                onClick={() => {
                  // Help opens without leaving the page, so the menu is closed explicitly rather
                  // than relying on navigation.
                  setAbierto(false)
                  abrirAyuda()
                }}
                className={FILA}
              >
                {fila(CircleQuestionMark, 'Ayuda')}
              </button>
            </li>
            <li className="mt-2 border-linea border-t pt-2">
              <button type="button" onClick={cerrarSesion} className={`${FILA} text-error`}>
                {fila(LogOut, 'Cerrar sesión')}
              </button>
            </li>
          </ul>
        </div>
      )}
    </div>
  )
}

/**
 * Shown on all plans except empresa, so someone already on a paid plan below it sees the offer
 * too.
 */
const OfertaPlanes = () => (
  <div className="mb-2 rounded-boton bg-limon-claro px-3 pt-2.5">
    <p className="font-display font-semibold">¿Quieres más?</p>
    <p className="text-sm text-tinta-suave">Más participantes, modos de juego y marca propia.</p>
    <Enlace
      href={RUTAS_CUENTA.plan}
      className="inline-flex min-h-11 items-center font-display font-semibold text-primario hover:underline"
    >
      Ver planes
    </Enlace>
  </div>
)
