/*
 * Draws the participant's tower of blocks with their avatar, next to the current height and the
 * personal record. A collapse changes the whole view: the drawing takes its size from the record,
 * since the current height no longer describes what fell, and the heading and closing text change
 * with it. The block count is capped so a tall tower still fits, and the excess is written as a
 * number.
 */
import { Bomb } from 'lucide-react'
import type { CSSProperties } from 'react'
import { IconoModo } from '@/components/ui/iconos-juego'
import { CLASES_FONDO } from '@/components/ui/paleta'
import { useTextosMovil } from '../useTextosMovil'
import { animar, esLaUltima, juegoDe, type PropsModo } from './juego'

/**
 * Limits only the drawing. A tower of 15 shows 12 blocks and the label +3, while the heading still
 * says 15.
 */
const MAX_BLOQUES = 12
const ICONO = 'mb-1 size-8 baja:size-6'
/**
 * Blocks take these in turn and start again after the sixth, so block 6 has the same colour as
 * block 0.
 */
const COLORES = (['chicle', 'mango', 'menta', 'uva', 'cielo', 'limon'] as const).map(c => CLASES_FONDO[c])

/** Hacia dónde sale despedido al caer la torre: uno a cada lado, y más cuanto más arriba. */
function caida(k: number): CSSProperties {
  // Even blocks go to the negative side and odd ones to the positive: block 0 gets -25deg, -20px
  // and no delay, block 3 gets 52deg, 38px and 120ms.
  const lado = k % 2 ? 1 : -1
  return {
    '--giro': `${lado * (25 + 9 * k)}deg`,
    '--lejos': `${lado * (20 + 6 * k)}px`,
    animationDelay: `${40 * k}ms`,
  } as CSSProperties
}

export function VistaTorre({ vista }: Pick<PropsModo, 'vista'>) {
  const t = useTextosMovil().modos
  const juego = juegoDe(vista, 'torre')
  if (!juego) return null
  const { id, avatar } = vista.yo
  const altura = juego.alturas[id] ?? 0
  const record = juego.record[id] ?? 0
  const cae = juego.derrumbes.includes(id)
  // A falling tower is drawn with 3 to 6 blocks: a record of 2 gives 3, so there is something to
  // see fall, and a record of 10 gives 6.
  const bloques = Math.min(MAX_BLOQUES, cae ? Math.max(3, Math.min(record, 6)) : altura)
  const titulo = cae ? t.derrumbado : altura ? t.tuTorre(altura) : t.porEmpezar
  // Requiring a height above 0 keeps a newcomer, with height 0 and record 0, from being told that
  // this is their best.
  const enLoMasAlto = altura > 0 && altura >= record
  return (
    <div className="junto-al-dibujo items-end gap-5">
      <div
        className="torre"
        data-cae={cae || undefined}
        style={{ '--bloques': bloques } as CSSProperties}
        aria-hidden="true"
      >
        {Array.from({ length: bloques }, (_, k) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: un bloque es su sitio
          <i key={k} className={COLORES[k % COLORES.length]} style={caida(k)} />
        ))}
        <span className={`emoji ${cae ? 'absolute bottom-1 z-1' : ''}`}>{avatar}</span>
        {altura > MAX_BLOQUES && <b className="titular">+{altura - MAX_BLOQUES}</b>}
      </div>
      <div>
        <h2 className="titular text-2xl baja:text-xl">
          {cae ? <Bomb className={ICONO} aria-hidden="true" /> : <IconoModo modo="torre" className={ICONO} />}
          {titulo}
        </h2>
        <p className="mt-1.5">
          {t.record} <b>{record}</b> {t.bloques(record)}
        </p>
        <p className="text-balance">
          {cae
            ? animar(vista, t.recordSigue)
            : enLoMasAlto
              ? t.mejorAltura
              : !esLaUltima(vista) && t.cadaAcierto}
        </p>
      </div>
    </div>
  )
}
