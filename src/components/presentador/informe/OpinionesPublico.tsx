/*
 * Sums up the opinions of the audience: the average rating, how many people gave each number of
 * stars, and the written comments. The average and the distribution are based on every opinion,
 * whereas the list, which is shown in parts, includes only those with a comment. If nobody wrote
 * one, a sentence takes the place of the list.
 */
import { Star } from 'lucide-react'
import type { Opinion } from '#shared/historial'
import type { InformeSesion } from '#shared/informes'
import { contar, suma } from '@/components/resultados/cifras'
import { VerMas } from '@/components/resultados/VerMas'
import { usePorPartes } from '@/components/ui/usePorPartes'
import { Hoja } from '../Hoja'
import { TextoValoracion } from '../historial/TextoValoracion'
import { Barra } from './TablaInforme'

/**
 * Serves two purposes: its values are the rows of the distribution, from best to worst, and its
 * length gives the five star icons of each comment.
 */
const ESTRELLAS = [5, 4, 3, 2, 1]

export function OpinionesPublico({
  opiniones,
  valoracion,
}: { opiniones: Opinion[] } & Pick<InformeSesion, 'valoracion'>) {
  const total = opiniones.length
  // Filtering comes before splitting into parts, so opinions without text do not use up places in
  // the visible portion.
  const comentadas = opiniones.filter(o => o.comentario)
  const { vistas, mas } = usePorPartes(comentadas)
  // The rating in the report takes precedence; the average is worked out from the opinions only
  // when that is null or undefined. In the comments, a star is filled when its position, counted
  // from 0, is below the rating: with 3 stars, positions 0, 1 and 2.
  return (
    <section>
      <h2>Lo que opinó el público</h2>
      <Hoja titulo="Opiniones" className="informe-opiniones">
        <p className="informe-estrellas">
          <TextoValoracion
            valoracion={valoracion ?? { media: suma(opiniones.map(o => o.estrellas)) / total, total }}
          />
        </p>
        <ul className="informe-reparto">
          {ESTRELLAS.map(n => {
            // The bar is a share of all opinions, not of the largest group: 3 out of 12 fill 25 %.
            const cuantas = opiniones.filter(o => o.estrellas === n).length
            return (
              <li key={n}>
                {contar(n, 'estrella')}
                <Barra valor={(cuantas / total) * 100} />
                <span>{cuantas}</span>
              </li>
            )
          })}
        </ul>
        {comentadas.length ? (
          <>
            <h3>Comentarios</h3>
            <ul className="informe-comentarios">
              {vistas.map((o, i) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: la lista no cambia
                <li key={i}>
                  <span aria-hidden="true">
                    {ESTRELLAS.map((_, e) => (
                      // biome-ignore lint/suspicious/noArrayIndexKey: una estrella es su sitio
                      <Star key={e} data-llena={e < o.estrellas || undefined} />
                    ))}
                  </span>
                  <span className="sr-only">{o.estrellas} de 5 estrellas: </span>
                  <span className="wrap-anywhere">{o.comentario}</span>
                </li>
              ))}
            </ul>
            <VerMas {...mas} />
          </>
        ) : (
          <p className="py-3 text-tinta-suave">Nadie dejó comentario esta vez.</p>
        )}
      </Hoja>
    </section>
  )
}
