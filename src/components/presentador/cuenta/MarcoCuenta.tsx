/*
 * Frames the account pages with a shared heading, the section tabs and the page itself. The path
 * decides which tab is marked, and the account context decides whether the page, an error or a
 * loading notice appears below. Heading and tabs stay visible in all three cases.
 */
import { usePathname } from 'next/navigation'
import type { ReactNode } from 'react'
import { RUTAS_CUENTA } from '#shared/cuentas'
import { useCuenta } from '@/components/comun/cuenta'
import { CabeceraSeccion, Cargando, CONTENEDOR_PAGINA, EstadoVacio } from '../CabeceraSeccion'
import { Enlace } from '../Enlace'
import { useElegidaALaVista } from '../Pestanas'
import { InsigniaPlan } from './piezas'
import '../panel.css'

const { cuenta } = RUTAS_CUENTA
const PESTANAS = [
  { ruta: cuenta, texto: 'Perfil' },
  { ruta: `${cuenta}/seguridad`, texto: 'Seguridad' },
  { ruta: RUTAS_CUENTA.plan, texto: 'Plan y facturación' },
  { ruta: `${cuenta}/datos`, texto: 'Datos y privacidad' },
]
/**
 * The profile path is the beginning of the security and data paths, so it needs an exact match;
 * with startsWith, being on seguridad would mark Perfil as well. The other tabs match by prefix
 * and stay marked on pages beneath them.
 */
const esActual = (ruta: string, camino: string) =>
  ruta === cuenta ? camino === ruta : camino.startsWith(ruta)

/** Lo que rodea a las páginas de la cuenta. Solo enseña la página cuando ya se sabe de quién es. */
export function MarcoCuenta({ children }: { children: ReactNode }) {
  // usePathname can give null; the profile then counts as the current page.
  const camino = usePathname() ?? cuenta
  const { usuario, plan } = useCuenta()
  const pestanas = useElegidaALaVista<HTMLElement>(camino)
  return (
    <main className={`${CONTENEDOR_PAGINA} flex flex-col gap-4 pt-6 pb-16`}>
      <CabeceraSeccion
        dentro
        titulo="Mi cuenta"
        subtitulo={
          usuario && plan ? (
            <>
              {usuario.correo} · <InsigniaPlan plan={plan.id} nombre={plan.nombre} />
            </>
          ) : (
            'Tu perfil, tu contraseña, tu plan y tus datos.'
          )
        }
        accion={null}
      />
      <nav ref={pestanas} aria-label="Secciones de la cuenta" className="pestanas no-imprimir">
        {PESTANAS.map(({ ruta, texto }) => (
          <Enlace key={ruta} href={ruta} aria-current={esActual(ruta, camino) ? 'page' : undefined}>
            {texto}
          </Enlace>
        ))}
      </nav>
      <Cuerpo>{children}</Cuerpo>
    </main>
  )
}

/**
 * The order matters. A known user shows the page whatever estado says, sin_cuentas without a user
 * shows the error, and any other state without one shows the loading notice.
 */
function Cuerpo({ children }: { children: ReactNode }) {
  const { estado, usuario } = useCuenta()
  if (usuario) return children
  if (estado === 'sin_cuentas')
    return (
      <EstadoVacio
        expresion="pensando"
        titulo="No se ha podido leer tu cuenta"
        texto="Mira si hay conexión con Velmot y recarga la página."
      />
    )
  return <Cargando>Cargando tu cuenta…</Cargando>
}
