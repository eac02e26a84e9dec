/*
 * Shows how the room ordered some items and, once the right order is given, how far each one was
 * from its place. Points are joined to the options, ranked, and then listed either by rank or in
 * the right order. An unresolved ranking on the `noche` theme is handed to `RankingSala`; the
 * other cases are drawn here, with ribbons only when the order is resolved and there are votes.
 */
import type { CSSProperties } from 'react'
import type { Opcion } from '#shared/diapositivas'
import { puestos } from '#shared/puestos'
import { rellenar } from '@/components/comun/rellenar'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { AvisoVacio, NADIE } from './AvisoVacio'
import { useIdiomaGraficos } from './idioma'
import { RankingSala } from './RankingSala'
import { ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'
import './orden.css'

interface Props {
  opciones: Opcion[]
  /** Puntos de cada elemento: más, cuanto más arriba lo puso la sala. */
  puntuacion: Record<string, number>
  /**
   * Ids from first to last. An empty list counts as not resolved yet.
   */
  correcto?: string[]
  tema: TemaResultado
  /**
   * Only `RankingSala` receives it; the list drawn here ignores it.
   */
  cerrada?: boolean
}

/**
 * El orden de la sala o, cuando ya se sabe, el bueno, y una cinta de cada cosa a donde la puso la sala: las que se
 * cruzan son lo que no sabía.
 */
export function OrdenResultados({ opciones, puntuacion, correcto, tema, cerrada }: Props) {
  const { t, formatearNumero } = useIdiomaGraficos()
  const estilo = ESTILOS_RESULTADO[tema]
  const enPuntos = (n: number) => rellenar(t.puntos, { n: formatearNumero(n) })
  const hayVotos = Object.values(puntuacion).some(puntos => puntos > 0)
  // The tile number is taken before filtering, so dropping an item does not shift the others. With
  // points for a and c only, b is left out; with no votes at all, every option stays.
  const elementos = opciones
    .map((o, i) => ({ ...o, ficha: i % 6, puntos: puntuacion[o.id] ?? 0 }))
    // Al comparar, lo que la otra vez no estaba no se quedó el último
    .filter(({ id }) => !hayVotos || Object.hasOwn(puntuacion, id))
  // The sign is flipped so that more points come first. Points of 1, 3 and 3 give ranks 3, 1 and
  // 1, and tied items keep the slide's order.
  const delPublico = puestos(elementos, e => -e.puntos).map(([e, puesto]) => ({ ...e, puesto }))
  const resuelto = !!correcto?.length
  // An id without a matching item yields an empty list and so no row. The rows are the same
  // objects as in `delPublico`, which the `indexOf` below needs.
  const filas = resuelto ? correcto.flatMap(id => delPublico.find(e => e.id === id) ?? []) : delPublico
  // The most voted item gets a full bar; the minimum of 1 avoids dividing by zero.
  const masPuntos = Math.max(1, ...elementos.map(e => e.puntos))
  const textos = elementos.map(e => e.texto)
  const masLargo = Math.max(0, ...elementos.map(e => e.texto.length))
  const enSala = tema === 'noche' && !resuelto
  return (
    <>
      {enSala ? (
        <RankingSala cosas={delPublico} enPuntos={enPuntos} cerrado={cerrada} />
      ) : (
        <ol
          aria-label={resuelto ? t.ordenCorrecto : t.ranking}
          className={`orden ${estilo.texto}`}
          data-largos={masLargo > 36 || undefined}
          data-resuelto={resuelto || undefined}
        >
          {filas.map((e, i) => {
            // Position in the room's order, not the shared rank: two tied items still have
            // different places.
            const suSitio = delPublico.indexOf(e)
            // Each 100 units are the height of the ribbon's box. An item in row 0 that the room
            // put in position 2 ends at 264; one in its own place stays at 64, a straight line.
            const y = 64 + 100 * (suSitio - i)
            return (
              <li
                key={e.id}
                data-ficha={e.ficha}
                data-acertada={(resuelto && suSitio === i) || undefined}
                style={{ '--i': i, '--salto': suSitio - i, '--parte': e.puntos / masPuntos } as CSSProperties}
              >
                <span className="orden-ficha">
                  <b data-secreto>{resuelto ? i + 1 : e.puesto}</b>
                  <PalabrasEnteras texto={e.texto} junto={textos} />
                </span>
                {resuelto && hayVotos && (
                  <svg
                    className="orden-cinta"
                    data-secreto
                    viewBox="0 0 100 100"
                    preserveAspectRatio="none"
                    aria-hidden="true"
                  >
                    <path d={`M0 64C55 64 45 ${y} 100 ${y}`} />
                  </svg>
                )}
                {hayVotos && (
                  <span className="orden-publico">
                    <span data-secreto>
                      {resuelto && `${rellenar(t.puestoPublico, { n: suSitio + 1 })} · `}
                      {enPuntos(e.puntos)}
                    </span>
                    {e.puntos > 0 && <span className="vupa-barra" aria-hidden="true" />}
                  </span>
                )}
              </li>
            )
          })}
        </ol>
      )}
      {resuelto && !hayVotos && <AvisoVacio tema={tema} texto={NADIE} />}
      {hayVotos && (
        <p className={`nota-resultado ${estilo.suave}`}>
          {rellenar(t.puntosOrden, { puntos: enPuntos(opciones.length - 1) })}
        </p>
      )}
    </>
  )
}
