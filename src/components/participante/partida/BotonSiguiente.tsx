import { admiteRespuestas } from '#shared/diapositivas'
import type { VistaParticipante } from '#shared/vistas'
import { Boton } from '@/components/ui/Boton'
import type { AccionesParticipante } from '../conexion/partida'
import { esLaUltima } from '../modos/juego'
import { useEnvio } from '../piezas/useEnvio'
import { textoError, useTextosMovil } from '../useTextosMovil'

interface Props {
  vista: VistaParticipante
  siguiente: AccionesParticipante['siguiente']
}

/** A tu ritmo, cada cual pasa de diapositiva cuando ya no le queda nada que hacer en la suya. */
export function BotonSiguiente({ vista, siguiente }: Props) {
  const t = useTextosMovil()
  const { enviando, error, enviar } = useEnvio()
  const d = vista.diapositiva
  // Una pista puede no aparecer, y una cámara no dejarse usar: de ahí se sale siempre.
  const esCaza = d?.tipo === 'busqueda' || d?.tipo === 'foto'
  const hecha = vista.miRespuesta || esCaza || (d && !admiteRespuestas(d))
  const puede = vista.fase === 'pregunta' ? hecha : vista.fase === 'resultados'
  if (!puede) return null
  const pasar = async () => {
    const acuse = await siguiente()
    return acuse.ok ? null : textoError(acuse)
  }
  return (
    <div className="paso-siguiente">
      <Boton type="button" tamano="lg" className="w-full" cargando={enviando} onClick={() => enviar(pasar)}>
        {esLaUltima(vista) ? t.siguiente.terminar : t.siguiente.siguiente}
        <span aria-hidden="true">→</span>
      </Boton>
      <p role="alert" className="mt-2 text-center font-semibold text-error empty:hidden">
        {error}
      </p>
    </div>
  )
}
