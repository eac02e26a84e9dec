import { Flame } from 'lucide-react'
import type { VistaParticipante } from '#shared/vistas'
import { RanuraModo, ranurasDe } from '../modos/ranuras'
import { Cifra } from '../piezas/Cifra'
import { useTextosMovil } from '../useTextosMovil'

export function VistaMarcador({ vista }: { vista: VistaParticipante }) {
  const t = useTextosMovil()
  const { yo, equipo, miResultado } = vista
  const ganados = miResultado?.puntosGanados ?? 0
  const conJuego = ranurasDe(vista).Marcador !== undefined
  return (
    <section data-voz="1" className="m-auto flex w-full flex-col items-center gap-4 text-center">
      <h1 className="titular text-lg text-tinta-suave">{t.marcador.titulo}</h1>
      <div className="burbuja pieza-juego mb-2 w-full animate-entrar">
        <div className={conJuego ? '' : 'pt-6 pb-7'}>
          <div className={`mb-2 flex items-center justify-center gap-4 ${conJuego ? '' : 'flex-col gap-1'}`}>
            {vista.ambiente !== 'pro' && (
              <span className={`emoji ${conJuego ? 'text-6xl' : 'text-[4.5rem]'}`} aria-hidden="true">
                {yo.avatar}
              </span>
            )}
            <Cifra
              texto={yo.posicion ? t.ordinal(yo.posicion) : '—'}
              maximo={conJuego ? 5.5 : 8.5}
              parte={conJuego ? 0.7 : 1}
            />
          </div>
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
      {!vista.eliminado && (
        <p className="text-balance text-tinta-suave">
          {yo.posicion === 1 ? t.marcador.enCabeza : t.marcador.remontar}
        </p>
      )}
    </section>
  )
}
