'use client'
import { useEffect, useState } from 'react'
import type { PlanQueRige } from '#shared/cuentas'
import type { Presentacion } from '#shared/presentaciones'
import { apiPresentador } from '@/components/comun/api-presentador'
import { ContextoPlan } from '@/components/comun/cuenta'
import { Confirmar } from '@/components/ui/Confirmar'
import { AvisoSala } from './AvisoSala'
import { useRespuestasInventadas } from './ensayo/useRespuestasInventadas'
import { PantallaLanzar } from './lanzar/PantallaLanzar'
import { NoSeAbre } from './NoSeAbre'
import { PantallaEspera } from './PantallaEspera'
import { PantallaProyeccion } from './proyeccion/PantallaProyeccion'
import { SIN_CONEXION } from './sala/EnlaceSala'
import { type DatosLanzar, useSesionPresentador } from './sala/useSesionPresentador'

const DUDAS = {
  cambios: 'La presentación ha cambiado, y en la sala sigue el texto de antes. Para que se vean los cambios,',
  podio: 'Su partida ha terminado y está en el podio. Para jugar otra vez,',
}

/** La pantalla en directo de una presentación: elegir cómo se lanza y, con la sala abierta, proyectarla. */
export function PaginaPresentar({ id }: { id: string }) {
  const { estado, vista, recibidoEn, conectado, error, duda, crear, volver, enviar } =
    useSesionPresentador(id)
  const { abierta, fallo } = usePresentacion(id, estado === 'eligiendo')
  const prueba = useRespuestasInventadas()
  const [ocupado, setOcupado] = useState(false)
  const [problema, setProblema] = useState<string | null>(null)
  const [quiereOtra, setQuiereOtra] = useState(false)

  async function lanzar(datos: DatosLanzar) {
    setOcupado(true)
    setProblema(null)
    const acuse = await crear(datos)
    if (!acuse.ok) setProblema(acuse.mensaje)
    setOcupado(false)
  }

  if (estado === 'en_sala' && vista)
    return (
      <>
        <PantallaProyeccion vista={vista} recibidoEn={recibidoEn} enviar={enviar} prueba={prueba} />
        <AvisoSala error={error} conectado={conectado} />
      </>
    )
  if (estado === 'eligiendo' && abierta)
    return (
      <ContextoPlan value={abierta.plan}>
        <PantallaLanzar
          presentacion={abierta.presentacion}
          onCrear={lanzar}
          ocupado={ocupado}
          error={problema ?? error}
        />
        <Confirmar
          abierto={duda !== null && !quiereOtra}
          titulo="¿Volver a la sala abierta?"
          texto={duda ? `${DUDAS[duda]} abre una nueva: tendrá otro código.` : ''}
          cancelar="Abrir una nueva"
          confirmar="Volver a la sala"
          onCancelar={() => setQuiereOtra(true)}
          onConfirmar={volver}
        />
      </ContextoPlan>
    )
  if (fallo) return <NoSeAbre motivo={fallo} />
  return <PantallaEspera texto={estado === 'error' || !conectado ? SIN_CONEXION : null} />
}

/** Solo hace falta para elegir cómo se lanza: la sala trae su propia copia. */
function usePresentacion(id: string, hacerlo: boolean) {
  const [abierta, setAbierta] = useState<{ presentacion: Presentacion; plan: PlanQueRige } | null>(null)
  const [fallo, setFallo] = useState<string | null>(null)
  useEffect(() => {
    if (!hacerlo) return
    const ruta = `/presentaciones/${encodeURIComponent(id)}`
    Promise.all([apiPresentador<Presentacion>(ruta), apiPresentador<PlanQueRige>(`${ruta}/plan`)]).then(
      ([presentacion, plan]) => setAbierta({ presentacion, plan }),
      e => setFallo(e.message),
    )
  }, [id, hacerlo])
  return { abierta, fallo }
}
