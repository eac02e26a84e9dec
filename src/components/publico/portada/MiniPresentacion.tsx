'use client'
import { Smartphone } from 'lucide-react'
import { type CSSProperties, useEffect, useState } from 'react'
import { rellenar } from '@/components/comun/rellenar'
import { suma } from '@/components/resultados/cifras'
import { FormaFicha, mascaraFicha } from '@/components/ui/FormaFicha'
import { useQuieto } from '@/components/ui/movimiento'
import { fichaDe } from '@/components/ui/paleta'
import { useCerca } from '../cerca'
import { IDIOMAS_WEB } from '../configIdiomas'
import { IconoWeb } from '../IconoWeb'
import { useIdiomaWeb, useTextos } from '../idioma'
import { AL_EMPEZAR, COMPLETA, siguiente, TIC_MS, votosEn } from './votos'

/**
 * A fixed figure for the line about the room. It plays no part in the votes, which come from
 * `votosEn`.
 */
const EN_LA_SALA = 32

/** Una votación que se llena sola: cada forma dentro de una barra es una persona. */
export function MiniPresentacion() {
  const t = useTextos().portada.mini
  // Votes, total and room size all go through this one formatter, so they are written alike in the
  // language of the page.
  const numero = new Intl.NumberFormat(IDIOMAS_WEB[useIdiomaWeb()].locale)
  const quieta = useQuieto()
  const [momento, setMomento] = useState(AL_EMPEZAR)
  const [tarjeta, seVe] = useCerca<HTMLElement>()
  // The clock runs only while motion is allowed and the figure is in view. Stopping it keeps
  // `momento`, so the vote goes on from where it was. `siguiente` is passed as an updater: the
  // effect needn't depend on `momento`, and the interval isn't set up again at each tick.
  useEffect(() => {
    if (quieta || !seVe) return
    const reloj = setInterval(() => setMomento(siguiente), TIC_MS)
    return () => clearInterval(reloj)
  }, [quieta, seVe])

  // For those who want no motion the finished vote is drawn at once, with `momento` left
  // untouched.
  const { votos, mayor } = votosEn(quieta ? COMPLETA : momento)
  const total = suma(votos)
  // Screen readers get the caption alone. The rest is hidden from them because each `output` would
  // otherwise announce its number whenever it changed.
  return (
    <figure ref={tarjeta} className="mini tema-noche">
      <figcaption className="sr-only">{t.descripcion}</figcaption>
      <div className="contents" aria-hidden="true">
        <p className="mini-linea">
          <b>{t.enDirecto}</b>
          <span>{t.codigo}</span>
        </p>
        <p className="mini-pregunta">{t.pregunta}</p>
        <ol>
          {t.opciones.map((opcion, i) => {
            const { forma, letra } = fichaDe(i)
            // An option with no count of its own stands at 0. `--falta` is what the bar lacks to
            // match the leader: with 6 votes against a `mayor` of 8 it is 25%, and the leader
            // itself gets 0%.
            const n = votos[i] ?? 0
            return (
              <li key={opcion} data-ficha={i}>
                <FormaFicha forma={forma} />
                <span>
                  {letra} · {opcion}
                </span>
                <output>{numero.format(n)}</output>
                <div
                  className="votos"
                  style={
                    {
                      '--mayor': mayor,
                      '--forma': mascaraFicha(forma),
                      '--falta': `${100 - (100 * n) / mayor}%`,
                    } as CSSProperties
                  }
                >
                  <i>
                    <i />
                  </i>
                </div>
              </li>
            )
          })}
        </ol>
        <p className="mini-linea">
          <span>
            {rellenar(total === 1 ? t.respuestaUna : t.respuestasVarias, { n: numero.format(total) })}
          </span>
          <span>{t.red}</span>
        </p>
        <p className="mini-sala">
          <IconoWeb icono={Smartphone} className="size-[1.2em]" />
          {rellenar(t.sala, { n: numero.format(EN_LA_SALA) })}
        </p>
      </div>
    </figure>
  )
}
