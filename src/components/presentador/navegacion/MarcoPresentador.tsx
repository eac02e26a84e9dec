/*
 * Wraps the pages in the navigation and keeps the state of the panels they can open. A page calls
 * an action from ContextoMarco, the state changes here and the matching drawer or dialog opens
 * next to the page. One value covers the new, help and menu panels, so two of those cannot be open
 * together. Quick creation has its own state, because it must also remember the ambiente it was
 * asked for.
 */
import { type ReactNode, useMemo, useState } from 'react'
import { RUTAS_CUENTA } from '#shared/cuentas'
import type { Ambiente } from '#shared/temas'
import { apiPresentador, esLimitePlan } from '@/components/comun/api-presentador'
import { Dialogo } from '@/components/ui/Dialogo'
import { SaltarContenido } from '@/components/ui/SaltarContenido'
import { MarcoCuenta } from '../cuenta/MarcoCuenta'
import { type AccionesMarco, ContextoMarco } from '../marco'
import { CrearRapido } from '../rapido/CrearRapido'
import { AyudaComoFunciona } from './AyudaComoFunciona'
import { BarraLateral } from './BarraLateral'
import { BarraSuperior } from './BarraSuperior'
import { CajonMenu } from './CajonMenu'
import { OpcionesNueva } from './OpcionesNueva'

type Panel = 'nueva' | 'ayuda' | 'menu'

/** El marco de las páginas tranquilas: navegación, barra y los diálogos que cualquiera de ellas puede pedir. */
export function MarcoPresentador({ camino, children }: { camino: string; children: ReactNode }) {
  const [panel, setPanel] = useState<Panel | null>(null)
  /** El ambiente para el que se crea pegando preguntas. */
  const [rapido, setRapido] = useState<Ambiente | null>(null)
  // The frame stays mounted while pages change, so an open panel would follow the user to the next
  // one. Comparing the path during render lets React restart with the panels closed before
  // painting; the condition stops it from looping.
  const [vistoEn, setVistoEn] = useState(camino)
  if (vistoEn !== camino) {
    setVistoEn(camino)
    setPanel(null)
    setRapido(null)
  }
  // The state setters keep their identity, so the empty dependency list is enough, and opening a
  // panel does not hand the context's consumers a new value.
  const acciones = useMemo<AccionesMarco>(
    () => ({
      abrirNueva: () => setPanel('nueva'),
      abrirAyuda: () => setPanel('ayuda'),
      abrirMenu: () => setPanel('menu'),
      abrirRapido: async ambiente => {
        // The failure is turned into a value on purpose: a plan limit keeps the dialog shut, while
        // any other error, such as a lost connection, still lets it open.
        const fallo = await apiPresentador('/presentaciones/cabe-otra').catch(e => e)
        if (!esLimitePlan(fallo)) setRapido(ambiente)
      },
    }),
    [],
  )
  const cerrar = () => setPanel(null)

  return (
    <ContextoMarco value={acciones}>
      <div className="calma flex min-h-dvh grow flex-col">
        <SaltarContenido />
        {camino.startsWith('/editar/') ? (
          children // el editor llena la ventana y trae su propio «contenido»
        ) : (
          <div className="flex grow">
            <aside className="no-imprimir sticky top-0 z-20 h-dvh w-62.5 shrink-0 overflow-y-auto max-lg:hidden">
              <BarraLateral camino={camino} />
            </aside>
            <div className="flex min-w-0 grow flex-col">
              <BarraSuperior />
              <div id="contenido" tabIndex={-1} className="flex grow flex-col outline-none">
                {/* Aquí, y no en un `layout` suyo: con él, las páginas de la web pesan 12 KB más */}
                {camino.startsWith(RUTAS_CUENTA.cuenta) ? <MarcoCuenta>{children}</MarcoCuenta> : children}
              </div>
            </div>
          </div>
        )}
        <CajonMenu abierto={panel === 'menu'} camino={camino} onCerrar={cerrar} />
        <Dialogo abierto={panel === 'nueva'} titulo="Nueva presentación" onCerrar={cerrar} ancho="40rem">
          <OpcionesNueva onCerrar={cerrar} />
        </Dialogo>
        <CrearRapido
          abierto={rapido !== null}
          ambiente={rapido ?? 'fiesta'}
          onCerrar={() => setRapido(null)}
        />
        <AyudaComoFunciona abierto={panel === 'ayuda'} onCerrar={cerrar} />
      </div>
    </ContextoMarco>
  )
}
