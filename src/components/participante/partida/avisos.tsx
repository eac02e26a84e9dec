/** Los avisos que salen bajo la cabecera de la partida. */
import { CircleAlert, CircleCheck, ScanQrCode, WifiOff } from 'lucide-react'
import type { ReactNode } from 'react'
import type { VistaParticipante } from '#shared/vistas'
import { Boton } from '@/components/ui/Boton'
import { useTextosBusqueda } from '../busqueda/textosBusqueda'
import type { EnvioRespuesta } from '../conexion/partida'
import type { PistaPendiente } from '../conexion/usePistaPendiente'
import { textoError, useTextosMovil } from '../useTextosMovil'

const Franja = ({ role, className, children }: { role: string; className: string; children: ReactNode }) => (
  <div
    role={role}
    className={`flex animate-entrar items-center gap-3 rounded-tarjeta px-4 py-2.5 font-semibold ${className}`}
  >
    {children}
  </div>
)

/** En modo seguro el apodo lo pone la sala: quien entra con la partida empezada se entera aquí. */
export function AvisoNombre({ vista, alCerrar }: { vista: VistaParticipante; alCerrar: () => void }) {
  const t = useTextosMovil()
  const pro = vista.ambiente === 'pro'
  return (
    <Franja role="status" className="justify-between bg-limon">
      <span>
        {!pro && <span aria-hidden="true">{vista.yo.avatar} </span>}
        {t.partida.hoyEres} <b>{vista.yo.apodo}</b>
      </span>
      <Boton type="button" variante="secundario" tamano="sm" className="shrink-0" onClick={alCerrar}>
        {pro ? t.partida.entendidoPro : t.partida.entendido}
      </Boton>
    </Franja>
  )
}

/** Una pista escaneada cuando no toca. Con la búsqueda en marcha se ocupa de ella su pantalla. */
export function AvisoPista({ vista, pista }: { vista: VistaParticipante; pista: PistaPendiente | null }) {
  const t = useTextosBusqueda().busqueda
  if (!pista?.info || (vista.fase === 'pregunta' && vista.diapositiva?.tipo === 'busqueda')) return null
  return (
    <Franja role="status" className="cristal-claro">
      <ScanQrCode className="shrink-0" aria-hidden="true" />
      <span className="flex-1 text-sm">{pista.info === 'no_existe' ? t.codigoNoValido : t.noEnJuego}</span>
      <Boton type="button" variante="secundario" tamano="sm" className="shrink-0" onClick={pista.quitar}>
        {t.vale}
      </Boton>
    </Franja>
  )
}

export function AvisoConexion() {
  const t = useTextosMovil()
  return (
    <Franja role="status" className="bg-tinta text-crema text-sm leading-tight">
      <WifiOff className="size-5 shrink-0" aria-hidden="true" />
      {t.partida.reconectando}
    </Franja>
  )
}

export function EstadoEnvio({ envio }: { envio: EnvioRespuesta | null }) {
  const t = useTextosMovil()
  if (envio?.estado === 'enviada')
    return (
      <Franja role="status" className="cristal-claro">
        <CircleCheck className="size-5 shrink-0 text-exito" aria-hidden="true" />
        {t.envio.enviada}
      </Franja>
    )
  if (envio?.estado === 'cerrada')
    return (
      <Franja role="alert" className="cristal-claro">
        <CircleAlert className="size-5 shrink-0 text-error" aria-hidden="true" />
        {envio.error ? textoError(envio.error) : t.envio.cerrada}
      </Franja>
    )
  return null
}
