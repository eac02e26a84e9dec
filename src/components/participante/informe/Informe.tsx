/** El resumen de cada cual al acabar la partida. Solo se ve en el móvil con el que jugó. */
import { Hourglass, SearchX } from 'lucide-react'
import { useCallback, useEffect, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import type { InformePersonal } from '#shared/informes'
import { llamarApi } from '@/components/comun/api'
import { Boton, claseBoton } from '@/components/ui/Boton'
import { leerTokenInforme } from '../almacenParticipante'
import { esPin } from '../entrada/pin'
import { EnlaceUnirse } from '../piezas/EnlaceUnirse'
import { PantallaAviso } from '../piezas/PantallaAviso'
import { PantallaCarga } from '../piezas/PantallaCarga'
import { useIdiomasSala } from '../usePreferenciasMovil'
import { useTextosMovil } from '../useTextosMovil'
import { useTituloPagina } from '../useTituloPagina'
import { VistaInforme } from './VistaInforme'

/**
 * Compared with the `cause` of a failed call: this one leads to the screen without a token, any
 * other failure to the one with a retry button.
 */
const NO_EXISTE = 404

/**
 * One state holds either the report or the word for the screen to show, so once the three words
 * are ruled out below, `estado` can only be the report.
 */
export function Informe({ pin }: { pin: string }) {
  useIdiomasSala(pin)
  const t = useTextosMovil().informe
  // Read once, on the first render. A pin that fails `esPin` gives null without looking in the
  // store, and that ends in 'sin_token' with no request made.
  const [token] = useState(() => (esPin(pin) ? leerTokenInforme(pin) : null))
  const [estado, setEstado] = useState<InformePersonal | 'cargando' | 'sin_token' | 'no_listo'>('cargando')
  // Serves both the first load and the retry button, hence the return to 'cargando' before asking
  // again.
  const cargar = useCallback(async () => {
    if (!token) return setEstado('sin_token')
    setEstado('cargando')
    // The token is one segment of the path: unencoded, a slash or a question mark in it would
    // change the route.
    const ruta = `/informe/${pin}/${encodeURIComponent(token)}`
    setEstado(
      await llamarApi<InformePersonal>(ruta).catch(e => (e.cause === NO_EXISTE ? 'sin_token' : 'no_listo')),
    )
  }, [pin, token])
  // `void` discards the promise, because an effect may return only a cleanup function or nothing.
  useEffect(() => void cargar(), [cargar])
  // Has to stay above the early returns: hooks must run in the same order on every render.
  useTituloPagina(typeof estado === 'string' ? t.titulo : `${t.titulo} · ${estado.titulo}`)

  if (estado === 'cargando') return <PantallaCarga texto={t.cargando} />
  if (estado === 'sin_token')
    return (
      <PantallaAviso icono={<SearchX className="size-20" strokeWidth={1.5} />} titulo={t.noToken}>
        <p className="text-balance text-lg text-tinta-suave">{t.noTokenTexto}</p>
        <EnlaceUnirse texto={t.otraSala} />
      </PantallaAviso>
    )
  if (estado === 'no_listo')
    return (
      <PantallaAviso icono={<Hourglass className="size-20" strokeWidth={1.5} />} titulo={t.noListo}>
        <p className="text-balance text-lg text-tinta-suave">{t.noListoTexto}</p>
        <Boton type="button" tamano="lg" onClick={cargar}>
          {t.reintentar}
        </Boton>
        <a href={RUTAS_APP.unirse(pin)} className={claseBoton('secundario', 'md')}>
          {t.volver}
        </a>
      </PantallaAviso>
    )
  return <VistaInforme informe={estado} pin={pin} />
}
