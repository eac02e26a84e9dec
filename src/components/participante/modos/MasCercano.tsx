/*
 * Tells a participant how close their number came to the correct one in the last round, with their
 * position among those who answered. The rows are sorted by distance once, and both the viewer's
 * own row and the winner's are taken from that list. Someone without a row sees only the correct
 * answer, or nothing if that is not known.
 */
import type { CSSProperties } from 'react'
import { unidadDe } from '#shared/diapositivas'
import { IconoModo } from '@/components/ui/iconos-juego'
import { useTextosMovil } from '../useTextosMovil'
import { animar, juegoDe, type PropsModo } from './juego'

/** Lo cerca que ha quedado mi número, en una diana con el bueno en el centro. */
export function ResultadosMasCercano({ vista }: PropsModo) {
  const t = useTextosMovil()
  const juego = juegoDe(vista, 'mas_cercano')
  if (!juego) return null
  const { diapositiva: d, yo } = vista
  const unidad = unidadDe(d)
  const escrito = (x: number) => t.valor(x) + unidad
  // The empty string means there is no correct value to show, and the branch for those who did not
  // take part tests it as a condition.
  const correcto = juego.correcto === null ? '' : escrito(juego.correcto)
  // toSorted returns a copy, so the order inside the view is left alone. The closest answer comes
  // first, which is what ganadora relies on.
  const filas = juego.ultimaRonda.toSorted((a, b) => a.distancia - b.distancia)
  const mia = filas.find(f => f.participanteId === yo.id)
  if (!mia)
    return correcto ? (
      <p className="text-balance">
        {t.modos.respuestaEra} <b>{correcto}</b>
        {animar(vista, t.modos.enLaSiguiente)}
      </p>
    ) : null

  // Counting only strictly smaller distances makes ties share a place: with 2, 5, 5 and 9, both
  // fives are second and the nine is fourth.
  const puesto = 1 + filas.filter(f => f.distancia < mia.distancia).length
  // An exact hit takes precedence over the place, so several people with distance 0 all get the
  // bullseye title.
  const clavado = mia.distancia === 0
  const primero = puesto === 1 ? t.modos.masCerca : t.modos.quedaste(t.ordinal(puesto), filas.length)
  const [ganadora] = filas
  // Each figure passes its length to the styles as --signos, so "1250" sends 4; the unit is not
  // counted.
  return (
    <div className="flex flex-col gap-3 text-center">
      <h2 className="titular text-xl">
        <IconoModo modo="mas_cercano" />
        {clavado ? t.modos.diana : primero}
      </h2>
      <dl className="diana-movil">
        {[
          [t.modos.tuNumero, t.valor(mia.valor)],
          [t.modos.correcto, t.valor(juego.correcto ?? 0)],
          [t.modos.distancia, t.valor(mia.distancia)],
        ].map(([nombre, numero = '']) => (
          <div key={nombre}>
            <dt>{nombre}</dt>
            <dd className="titular" style={{ '--signos': numero.length } as CSSProperties}>
              {numero}
              <small>{unidad}</small>
            </dd>
          </div>
        ))}
      </dl>
      {!clavado && puesto > 1 && ganadora && (
        <p className="text-balance">{t.modos.quienMas(escrito(ganadora.distancia))}</p>
      )}
    </div>
  )
}
