/*
 * Shows where the participant stands, either between questions or after finishing at their own
 * pace. Both screens share PuestoEnGrande, which holds the avatar, the place, the points and the
 * mode's Marcador slot. The place comes from puestoPorPuntos, and the same function decides
 * between the leading and the catching-up message. Everything is derived from the view on each
 * render.
 */
import { Flame } from 'lucide-react'
import { puestoPorPuntos } from '#shared/puestos'
import type { VistaParticipante } from '#shared/vistas'
import { esLaUltima } from '../modos/juego'
import { RanuraModo, ranurasDe } from '../modos/ranuras'
import { Cifra } from '../piezas/Cifra'
import { useTextosMovil } from '../useTextosMovil'

interface Props {
  vista: VistaParticipante
}

export function VistaMarcador({ vista }: Props) {
  const t = useTextosMovil()
  const { yo, equipo, miResultado } = vista
  // No result counts as zero, which hides the line about the last question just as a result
  // without points does.
  const ganados = miResultado?.puntosGanados ?? 0
  // The streak shows from two in a row. The closing encouragement speaks of what is still to come,
  // so it is dropped for eliminated participants and on the last question.
  return (
    <section data-voz="1" className="m-auto flex w-full flex-col items-center gap-4 text-center baja:gap-2.5">
      <h1 className="titular text-lg text-tinta-suave">{t.marcador.titulo}</h1>
      <PuestoEnGrande vista={vista} />
      {ganados > 0 && (
        <p>
          {t.marcador.ultima} <b>+{t.n(ganados)}</b>
        </p>
      )}
      {yo.racha >= 2 && (
        <p className="pastilla bg-limon text-lg">
          <Flame className="size-[1em]" aria-hidden="true" />
          {t.marcador.seguidas(yo.racha)}
        </p>
      )}
      {equipo && <p className="font-semibold">{t.marcador.sumasPara(equipo.nombre)}</p>}
      {!vista.eliminado && !esLaUltima(vista) && (
        <p className="text-balance text-tinta-suave">
          {puestoPorPuntos(yo) === 1 ? t.marcador.enCabeza : t.marcador.remontar}
        </p>
      )}
    </section>
  )
}

/** A su ritmo, cuando lo ha respondido todo; el podio, cuando acaben los demás. */
export function VistaAcabada({ vista }: Props) {
  const t = useTextosMovil()
  // The large place is shown only once yo.posicion has a value; until then the screen keeps just
  // the title and the thanks.
  return (
    <section data-voz="1" className="m-auto flex w-full flex-col items-center gap-4 text-center">
      <h1 className="titular text-titular">{t.reto.hasTerminado}</h1>
      {vista.yo.posicion !== null && <PuestoEnGrande vista={vista} />}
      <p className="text-lg text-tinta-suave">{t.final.graciasPro}</p>
    </section>
  )
}

function PuestoEnGrande({ vista }: Props) {
  const t = useTextosMovil()
  const { yo } = vista
  // If this yields nothing, the number is omitted and the avatar and points remain.
  const puesto = puestoPorPuntos(yo)
  // When the mode fills the Marcador slot, the avatar and place sit side by side at a smaller size
  // to leave it room; without it they stack and grow, except in the layout that the tumbado
  // variants cover.
  const conJuego = ranurasDe(vista).Marcador !== undefined
  return (
    <div className="burbuja pieza-juego mb-2 w-full animate-entrar">
      <div className={conJuego ? '' : 'pt-6 pb-7 baja:py-4'}>
        <div
          className={`mb-2 flex items-center justify-center gap-4 ${conJuego ? '' : 'flex-col gap-1 tumbado:flex-row tumbado:gap-4'}`}
        >
          {vista.ambiente !== 'pro' && (
            <span
              className={`emoji ${conJuego ? 'text-[min(3.75rem,20cqw)]' : 'text-[4.5rem]'}`}
              aria-hidden="true"
            >
              {yo.avatar}
            </span>
          )}
          {puesto && (
            <Cifra texto={t.ordinal(puesto)} maximo={conJuego ? 5.5 : 8.5} parte={conJuego ? 0.7 : 1} />
          )}
        </div>
        <p className="titular text-2xl">{t.puntosN(yo.puntos)}</p>
      </div>
      <RanuraModo vista={vista} nombre="Marcador" />
    </div>
  )
}
