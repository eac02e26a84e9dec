'use client'
import { useEffect, useState } from 'react'
import type { PlanQueRige } from '#shared/cuentas'
import type { Compartido, Presentacion } from '#shared/presentaciones'
import { apiPresentador } from '@/components/comun/api-presentador'
import { ContextoPlan, useCuenta } from '@/components/comun/cuenta'
import { NoSeAbre } from '../NoSeAbre'
import { Editor } from './Editor'

interface Abierta {
  /**
   * The role that decides how this opens is looked up in personas, not here.
   */
  presentacion: Presentacion
  /** Con quién se comparte. */
  personas: Compartido[]
  plan: PlanQueRige
}

/** Abre la presentación y averigua qué puede hacer con ella esta cuenta. */
export function PaginaEditor({ id }: { id: string }) {
  const { estado, usuario } = useCuenta()
  const [abierta, setAbierta] = useState<Abierta | null>(null)
  const [fallo, setFallo] = useState<string | null>(null)
  useEffect(() => {
    // Belongs to one run of the effect. The cleanup clears it when id changes or the page goes
    // away, so an answer that arrives late for the previous id can't write into the state.
    let vigente = true
    abrir(id).then(
      a => vigente && setAbierta(a),
      e => vigente && setFallo(e.message),
    )
    return () => {
      vigente = false
    }
  }, [id])

  // Having the data is not enough: mia is found through usuario, so rendering while the account is
  // still loading would hand Editor no role for someone who does have one.
  if (abierta && estado !== 'cargando') {
    const mia = abierta.personas.find(p => p.usuarioId === usuario?.id)
    return (
      <ContextoPlan value={abierta.plan}>
        <Editor key={id} presentacion={abierta.presentacion} compartidaConmigo={mia?.rol} />
      </ContextoPlan>
    )
  }
  if (fallo) return <NoSeAbre motivo={fallo} />
  return (
    // Con la letra del lienzo: así ya está cuando él llega, y su título no cambia de líneas
    <main id="contenido" tabIndex={-1} className="m-auto p-6 text-center font-display text-tinta-suave">
      Abriendo la presentación…
    </main>
  )
}

async function abrir(id: string): Promise<Abierta> {
  const ruta = `/presentaciones/${encodeURIComponent(id)}`
  // The three requests start together and one rejection is enough to reject them all, so fallo is
  // set unless the presentation, its people and its plan arrive.
  const [presentacion, personas, plan] = await Promise.all([
    apiPresentador<Presentacion>(ruta),
    apiPresentador<Compartido[]>(`${ruta}/compartido`),
    apiPresentador<PlanQueRige>(`${ruta}/plan`),
  ])
  return { presentacion, personas, plan }
}
