/*
 * Tells someone that their answer has been sent and what comes next. Title and text are chosen by
 * two separate functions, both of which first ask `esperaAprobacion`, so the two agree when the
 * answer has to be approved. Below them go the notice of hidden results, the confidence chosen,
 * the active power-up and the clock, each only if there is one.
 */
import { Check, EyeOff } from 'lucide-react'
import type { ReactNode } from 'react'
import { tienePuntos } from '#shared/diapositivas'
import type { DiapositivaPublica, VistaParticipante } from '#shared/vistas'
import { leerConfianza } from '../almacenParticipante'
import { juegoDe } from '../modos/juego'
import { Escena, MascotaPartida } from '../piezas/MascotaPartida'
import { useDesdeArriba } from '../piezas/useDesdeArriba'
import { type TextosParticipante, useTextosMovil } from '../useTextosMovil'
import { ComodinActivo } from './comodines'

function tituloEnviada(d: DiapositivaPublica, vista: VistaParticipante, { pregunta }: TextosParticipante) {
  // Approval goes first: an open answer in safe mode gets this title even in the `pro` setting,
  // which is looked at last.
  if (esperaAprobacion(d, vista)) return pregunta.enviadoTexto
  if (d.tipo === 'dibujo') return pregunta.dibujoEnviado
  return vista.ambiente === 'pro' ? pregunta.respuestaEnviadaPro : pregunta.respuestaEnviada
}
/** Qué viene después. */
function textoEnviada(d: DiapositivaPublica, vista: VistaParticipante, t: TextosParticipante) {
  if (esperaAprobacion(d, vista)) return t.pregunta.pendiente
  // The first match wins, so at one's own pace a question with points gets this text and not the
  // one about points.
  if (vista.modo === 'a_tu_ritmo') return t.pregunta.ritmo
  if (tienePuntos(d)) return vista.ambiente === 'pro' ? t.pregunta.conPuntosPro : t.pregunta.conPuntos
  // Only drawings without points get here. In `dibuja_vota` they have a text of their own; in
  // other modes people are sent to look at the screen.
  if (d.tipo === 'dibujo')
    return juegoDe(vista, 'dibuja_vota') ? t.pregunta.dibujo : t.resultados.miraPantalla
  // What is left has no points and is not a drawing, so it only matters whether the results are
  // hidden.
  return vista.resultadosOcultos ? t.charla.ocultosTexto : t.pregunta.charla
}
/**
 * Only free text waits for approval, and only in safe mode; a drawing does not, even there.
 */
const esperaAprobacion = (d: DiapositivaPublica, vista: VistaParticipante) =>
  vista.modoSeguro && (d.tipo === 'abierta' || d.tipo === 'nube')

interface Props {
  d: DiapositivaPublica
  vista: VistaParticipante
  reloj: ReactNode
}

export function PanelEnviada({ d, vista, reloj }: Props) {
  const t = useTextosMovil()
  useDesdeArriba()
  // Levels start at 1 and the list of names at 0: level 2 takes `niveles[1]`. Null shows no badge.
  const nivel = vista.confianza ? leerConfianza(vista.pin, d.id) : null
  return (
    <section
      data-voz="1"
      className="m-auto flex animate-entrar tumbado:flex-row flex-col items-center gap-5 tumbado:gap-8 text-center tumbado:text-start"
    >
      <Escena
        silueta="nube"
        color="text-menta-claro"
        pro={vista.ambiente === 'pro'}
        insignia={
          <span className="redondo size-10 border-[2.5px] border-tinta bg-papel">
            <Check className="size-5.5" strokeWidth={3} />
          </span>
        }
      >
        <MascotaPartida expresion="pensando" tamano={112} />
      </Escena>
      <div className="flex flex-col items-center tumbado:items-start gap-5 tumbado:gap-2">
        <div className="mt-1 tumbado:mt-0">
          <h1 className="titular text-[2rem]">{tituloEnviada(d, vista, t)}</h1>
          <p className="mx-auto tumbado:mx-0 mt-2 tumbado:mt-1 max-w-68 text-balance text-lg text-tinta-suave">
            {textoEnviada(d, vista, t)}
          </p>
        </div>
        {/* Tumbado, en una fila: debajo caben las reacciones */}
        <div className="contents tumbado:flex tumbado:flex-wrap tumbado:items-center tumbado:gap-3 tumbado:empty:hidden">
          {vista.resultadosOcultos && (
            <p className="flex items-center gap-2 rounded-boton border border-linea px-4 py-2 font-semibold">
              <EyeOff className="size-5 shrink-0" aria-hidden="true" />
              {t.charla.ocultos}
            </p>
          )}
          {nivel && (
            <p className="pastilla text-base">
              {t.confianza.apostaste(t.confianza.niveles[nivel - 1] ?? '')}
            </p>
          )}
          <ComodinActivo vista={vista} />
          {reloj}
        </div>
      </div>
    </section>
  )
}
