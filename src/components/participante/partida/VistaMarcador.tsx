import { Flame } from 'lucide-react'
import type { VistaParticipante } from '#shared/vistas'
import { RanuraModo } from '../modos/ranuras'
import { Cifra } from '../piezas/Cifra'
import { useTextosMovil } from '../useTextosMovil'

export function VistaMarcador({ vista }: { vista: VistaParticipante }) {
  const t = useTextosMovil()
  const { yo, equipo, miResultado } = vista
  const ganados = miResultado?.puntosGanados ?? 0
  return (
    <section aria-live="polite" className="m-auto flex w-full flex-col items-center gap-4 text-center">
      <h1 className="titular text-lg text-tinta-suave">{t.marcador.titulo}</h1>
      <div className="burbuja pieza-juego mb-2 w-full animate-entrar">
        <div className="px-4 pt-6 pb-7 not-only:py-4">
          {vista.ambiente !== 'pro' && (
            <p className="emoji text-[4.5rem] in-not-only:text-5xl" aria-hidden="true">
              {yo.avatar}
            </p>
          )}
          <p className="mt-1 mb-2">
            <Cifra texto={yo.posicion ? t.ordinal(yo.posicion) : '—'} maximo={8.5} />
          </p>
          <p className="titular text-2xl">{t.puntosN(yo.puntos)}</p>
        </div>
        <RanuraModo vista={vista} nombre="Marcador" />
      </div>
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
      <p className="text-balance text-tinta-suave">
        {yo.posicion === 1 ? t.marcador.enCabeza : t.marcador.remontar}
      </p>
    </section>
  )
}
