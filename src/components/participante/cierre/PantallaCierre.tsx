/*
 * Shows the farewell and adds to it only what is known about the finished session. The token
 * stored for the PIN opens the way to the summary link and to a request for the closing state,
 * which decides whether the results link, the rating form or the already-rated notice appears. A
 * rehearsal skips both, even with a token. The player's own result depends on the view alone, not
 * on that request.
 */
import { ChartNoAxesColumn } from 'lucide-react'
import { type ReactNode, useEffect, useState } from 'react'
import type { VistaParticipante } from '#shared/vistas'
import { pedir } from '@/components/comun/api'
import { leerTokenInforme } from '../almacenParticipante'
import { rutaCierre } from '../conexion/partida'
import { Avatar } from '../piezas/Avatar'
import { MascotaPartida } from '../piezas/MascotaPartida'
import { MiPuesto } from '../piezas/MiPuesto'
import { useDesdeArriba } from '../piezas/useDesdeArriba'
import { useTextosMovil } from '../useTextosMovil'
import { EnlaceFinal, EnlaceInforme } from './EnlaceInforme'
import { ValoracionSesion } from './ValoracionSesion'

/** Lo que aún se puede hacer con una sesión acabada. */
interface EstadoCierre {
  puedeValorar: boolean
  /**
   * Read once from the server; a rating sent from this screen does not change it, since
   * ValoracionSesion shows its own thanks.
   */
  yaValorada: boolean
  enlaceResultados: string | null
}

interface Props {
  pin: string
  /**
   * Null when there is no game view to show: the text then explains that the session has ended,
   * and no position appears.
   */
  vista: VistaParticipante | null
  ensayo?: boolean
  children?: ReactNode
}

/** La despedida. Sin credencial guardada solo da las gracias. */
export function PantallaCierre({ pin, vista, ensayo = false, children }: Props) {
  const t = useTextosMovil()
  const pro = vista?.ambiente === 'pro'
  // Either source is enough, so a view that arrives later marked as a rehearsal also withdraws the
  // links and the form.
  const esEnsayo = ensayo || vista?.ensayo === true
  const token = leerTokenInforme(pin)
  const [estado, setEstado] = useState<EstadoCierre | null>(null)
  useEffect(() => {
    if (!token || esEnsayo) return
    // If the PIN or token changes, or the screen goes away, before the reply comes, the cleanup
    // turns this off and the late reply is not stored over newer state.
    let vigente = true
    pedir(rutaCierre(pin, token))
      .then(r => (r.ok ? r.json() : null))
      // Si no se sabe, no se ofrece nada más que las gracias.
      .catch(() => null)
      .then(cierre => {
        if (vigente) setEstado(cierre)
      })
    return () => {
      vigente = false
    }
  }, [pin, token, esEnsayo])
  useDesdeArriba()
  return (
    <main
      aria-live="polite"
      className="m-auto flex w-full max-w-md animate-entrar flex-col items-center gap-5 p-5 pb-[max(1.25rem,env(safe-area-inset-bottom))] text-center"
    >
      <MascotaPartida expresion="celebrando" pro={pro} tamano={112} className="-mb-3" />
      <h1 className="titular text-[2rem]">{t.cierre.gracias}</h1>
      {/* Quien llega cuando ya ha acabado no sabe por qué se le dan */}
      {!vista && <p className="-mt-3 text-lg text-tinta-suave">{t.juego.sesionTermino}</p>}
      {esEnsayo && <p className="pastilla bg-lavanda text-sm">{t.cierre.ensayo}</p>}
      {vista?.yo.posicion && (
        <MiPuesto titulo={t.cierre.tuResultado} vista={vista} className="burbuja [&_.cifra]:text-primario">
          <Avatar persona={vista.yo} pro={pro} className="size-16 text-4xl" />
        </MiPuesto>
      )}
      <div className="flex flex-wrap justify-center gap-x-6 empty:hidden">
        {token && !esEnsayo && <EnlaceInforme pin={pin} />}
        {estado?.enlaceResultados && (
          <EnlaceFinal icono={ChartNoAxesColumn} href={estado.enlaceResultados}>
            {t.cierre.verResultados}
          </EnlaceFinal>
        )}
      </div>
      {estado?.puedeValorar && token && <ValoracionSesion pin={pin} token={token} />}
      {estado?.yaValorada && (
        <p role="status" className="font-semibold">
          {t.cierre.yaOpinaste}
        </p>
      )}
      {children}
    </main>
  )
}
