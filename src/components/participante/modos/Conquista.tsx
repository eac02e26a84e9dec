/*
 * Draws the territory map as the viewer's team sees it: own squares in the team colour with a
 * star, free ones dashed, and those of other teams in one neutral style. The counts, the gains of
 * the latest round and the winner heading are all derived from the same game data on each render.
 * A square is identified by its position in casillas, which links the map to the recent captures
 * in ultimos.
 */
import { Trophy } from 'lucide-react'
import type { CSSProperties } from 'react'
import { IconoEnLinea, IconoModo } from '@/components/ui/iconos-juego'
import { CLASES_FONDO } from '@/components/ui/paleta'
import { useTextosMovil } from '../useTextosMovil'
import { juegoDe, type PropsModo } from './juego'

export function VistaConquista({ vista }: Pick<PropsModo, 'vista'>) {
  const t = useTextosMovil().modos
  const juego = juegoDe(vista, 'conquista')
  if (!juego) return null
  const { ancho, alto, casillas, ultimos, ganador } = juego
  const { equipo } = vista
  // Without a team, equipo?.id is undefined and matches no owner, so the count is 0 and the map
  // shows no starred squares.
  const propias = casillas.filter(c => c !== null && c === equipo?.id).length
  // What is left after own and free squares belongs to other teams, and the map label is given
  // that remainder: 20 squares with 6 own and 5 free leave 9.
  const libres = casillas.filter(c => c === null).length
  const ganadas = ultimos.filter(u => u.equipoId === equipo?.id)
  // Stolen squares are a subset of ganadas, so they are already included in the green (+n) figure
  // and must not be added to it.
  const robadas = ganadas.filter(u => u.robada).length
  // Holds positions taken by any team, not just the viewer's, so a rival's fresh capture is marked
  // as new too. The Set avoids searching ultimos again for each square.
  const nuevas = new Set(ultimos.map(u => u.casilla))
  const gana = ganador !== null && ganador === equipo?.id
  return (
    <>
      {ganador && (
        <h2 className={`titular text-xl ${gana ? 'bg-limon' : ''}`}>
          {gana ? <IconoEnLinea icono={Trophy} /> : <IconoModo modo="conquista" />}
          {gana ? t.conquistaGana : t.conquistaRival}
        </h2>
      )}
      <div className="text-left">
        <h2 className="titular text-lg">
          <IconoModo modo="conquista" />
          {t.tuEquipoCasillas(propias)}{' '}
          {ganadas.length > 0 && <span className="text-exito">(+{ganadas.length})</span>}
        </h2>
        <div
          role="img"
          aria-label={t.mapaAria(ancho, alto, propias, libres, casillas.length - propias - libres)}
          className="mapa-movil"
          style={{ '--ancho': Math.max(1, ancho) } as CSSProperties}
        >
          {casillas.map((c, i) => {
            // A match can only happen when equipo exists, which is why the class lookup below
            // reads equipo.color without a check of its own.
            const mia = c !== null && c === equipo?.id
            return (
              <span
                // biome-ignore lint/suspicious/noArrayIndexKey: una casilla es su sitio
                key={i}
                data-nueva={nuevas.has(i) || undefined}
                className={
                  mia
                    ? CLASES_FONDO[equipo.color]
                    : c === null
                      ? 'border-2 border-borde border-dashed'
                      : 'bg-linea'
                }
              >
                {mia ? '★' : c === null ? '' : '·'}
              </span>
            )
          })}
        </div>
        <p className="flex flex-wrap justify-between gap-x-4 text-sm">
          {[t.leyendaTuEquipo, t.leyendaOtro, t.leyendaLibre].map(texto => (
            <span key={texto}>{texto}</span>
          ))}
        </p>
        {robadas > 0 && <p className="mt-2 font-semibold">{t.robadas(robadas)}</p>}
      </div>
    </>
  )
}
