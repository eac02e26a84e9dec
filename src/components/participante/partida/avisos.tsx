/** Los avisos que salen bajo la cabecera de la partida. */
import { CircleAlert, CircleCheck, WifiOff } from 'lucide-react'
import type { VistaParticipante } from '#shared/vistas'
import { Boton } from '@/components/ui/Boton'
import type { EnvioRespuesta } from '../conexion/partida'
import { Franja } from '../piezas/Franja'
import { textoError, useTextosMovil } from '../useTextosMovil'

/** En modo seguro el apodo lo pone la sala: quien entra con la partida empezada se entera aquí. */
export function AvisoNombre({ vista, alCerrar }: { vista: VistaParticipante; alCerrar: () => void }) {
  const t = useTextosMovil()
  // In 'pro' the avatar is left out and the button takes its own wording. Any other ambiente shows
  // the emoji, hidden from screen readers so that only the phrase and the apodo are read out.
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

/**
 * Takes no props and holds no condition: it shows for as long as it is mounted, so whoever renders
 * it decides when the connection counts as lost.
 */
export function AvisoConexion() {
  const t = useTextosMovil()
  return (
    <Franja role="status" className="bg-tinta text-crema text-sm leading-tight">
      <WifiOff className="size-5 shrink-0" aria-hidden="true" />
      {t.partida.reconectando}
    </Franja>
  )
}

/**
 * Maps the state of a submission to a strip. Null, or a state other than 'enviada' and 'cerrada',
 * draws nothing, so it can stay mounted throughout the question.
 */
export function EstadoEnvio({ envio }: { envio: EnvioRespuesta | null }) {
  const t = useTextosMovil()
  if (envio?.estado === 'enviada')
    return (
      <Franja role="status" className="cristal-claro">
        <CircleCheck className="size-5 shrink-0 text-exito" aria-hidden="true" />
        {t.envio.enviada}
      </Franja>
    )
  // An alert rather than a status, because the answer did not get in and that should interrupt a
  // screen reader. The closed text serves twice: as the wording handed over for no_disponible, and
  // as the whole message when no error came with the state.
  if (envio?.estado === 'cerrada')
    return (
      <Franja role="alert" className="cristal-claro">
        <CircleAlert className="size-5 shrink-0 text-error" aria-hidden="true" />
        {envio.error ? textoError(envio.error, { no_disponible: t.envio.cerrada }) : t.envio.cerrada}
      </Franja>
    )
  return null
}
