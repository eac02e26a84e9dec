/*
 * Draws the two ways of running a session as a decorative SVG, hidden from screen readers.
 * `en_vivo` gets one shared screen with four tiles and three phones in front; any other mode gets
 * three phones at different heights, each filled to a different level.
 */
import type { ModoSesion } from '#shared/sesion'

/**
 * Order matters, since the phones pick by index. On the screen, tile 3 falls in column 1, row 1: x
 * = 21 + 27 = 48, y = 8 + 12 = 20. Phone fills grow upwards from y + 35.
 */
const FICHAS = ['mango', 'menta', 'uva', 'cielo'].map(color => `var(--color-${color}-claro)`)

/** Una pantalla con sus móviles delante, o tres móviles que van cada uno por su sitio. */
export const DibujoForma = ({ modo }: { modo: ModoSesion }) => (
  <svg viewBox="0 0 92 68" aria-hidden="true">
    {modo === 'en_vivo' ? (
      <>
        <rect x="13" width="66" height="37" rx="7" fill="var(--color-crema)" />
        <rect x="16" y="3" width="60" height="31" rx="4.5" fill="var(--color-noche)" />
        {FICHAS.map((color, i) => (
          <rect
            key={color}
            x={21 + 27 * (i % 2)}
            y={8 + 12 * Math.floor(i / 2)}
            width="23"
            height="9"
            rx="2.5"
            fill={color}
          />
        ))}
        {[14, 39, 64].map(x => (
          <g key={x}>
            <rect x={x} y="43" width="14" height="23.5" rx="4" fill="var(--color-crema)" />
            <rect x={x + 3} y="47" width="8" height="13" rx="1.5" fill="var(--color-tinta)" />
          </g>
        ))}
      </>
    ) : (
      [
        { x: 2, y: 20, hecho: 8, color: FICHAS[3] },
        { x: 34, y: 2, hecho: 30, color: FICHAS[0] },
        { x: 66, y: 12, hecho: 17, color: FICHAS[2] },
      ].map(({ x, y, hecho, color }) => (
        <g key={x}>
          <rect x={x} y={y} width="24" height="42" rx="6" fill="var(--color-crema)" />
          <rect x={x + 4} y={y + 5} width="16" height="30" rx="2.5" fill="var(--color-tinta)" />
          <rect x={x + 4} y={y + 35 - hecho} width="16" height={hecho} rx="2.5" fill={color} />
        </g>
      ))
    )}
  </svg>
)
