/*
 * Shows a word tally in one of two shapes and a line of totals beneath it. PalabrasResultados
 * ranks the words by count, cuts the list and hands the same array to either NubePalabras, paired
 * with a hidden list for screen readers, or the still ListaPalabras. Both depend on that
 * descending order, since ListaPalabras reads its extremes from the two ends of the array.
 */
import type { CSSProperties } from 'react'
import type { Palabra } from '#shared/resultados'
import { rellenar } from '@/components/comun/rellenar'
import { AvisoVacio } from './AvisoVacio'
import { useAnimacion } from './animacion'
import { hashPalabra, pesoPalabra } from './colocar-palabras'
import { useIdiomaGraficos } from './idioma'
import { NubePalabras } from './NubePalabras'
import { colorFichaNube, ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'
import './textos.css'

/**
 * Limits the words drawn, not the total reported: with 75 words, 60 appear and the note still
 * counts 75.
 */
const MAX_PALABRAS = 60

/** La nube de una página: la más repetida, en medio; las demás, a un lado y al otro. */
function ListaPalabras({ orden }: { orden: Palabra[] }) {
  const { t, contar } = useIdiomaGraficos()
  const max = orden[0]?.veces ?? 0
  // If this equals max and there are more than eight words, each gets weight 0.4, a size of 1.25 +
  // 3.25 × 0.4 = 2.55 before the width cap.
  const min = orden.at(-1)?.veces ?? 0
  // Muchas, y todas dichas lo mismo: ninguna manda.
  const peso = (veces: number) => (max === min && orden.length > 8 ? 0.4 : pesoPalabra(veces, min, max))
  // Odd positions reversed, then even ones: ranks 0 1 2 3 4 come out as 3 1 0 2 4. The filters
  // build new arrays, so reverse() leaves orden intact.
  const enMedio = [...orden.filter((_, i) => i % 2).reverse(), ...orden.filter((_, i) => i % 2 === 0)]
  return (
    <ul
      aria-label={t.nube}
      className="nube-quieta my-auto flex flex-wrap items-center justify-center gap-x-5 gap-y-2 py-4 font-bold font-display"
    >
      {enMedio.map(p => {
        // Colour and tilt come from the text, not the rank, so a word keeps its look when its
        // position changes.
        const h = hashPalabra(p.texto)
        return (
          <li
            key={p.texto}
            className="max-w-full animate-entrar text-(--tono) leading-tight tracking-tight wrap-anywhere"
            style={
              {
                // La más larga también cabe en una línea
                fontSize: `min(${1.25 + 3.25 * peso(p.veces)} * var(--rem), ${150 / p.texto.length}cqi)`,
                '--tono': colorFichaNube(h % 6, 'crema'),
                rotate: h % 6 === 0 || h % 6 === 5 ? '-4deg' : undefined,
              } as CSSProperties
            }
          >
            {p.texto}
            <span className="sr-only">: {contar(p.veces, t.veces)}</span>
          </li>
        )
      })}
    </ul>
  )
}

export function PalabrasResultados({ palabras, tema }: { palabras: Palabra[]; tema: TemaResultado }) {
  const { t, contar } = useIdiomaGraficos()
  const { animar } = useAnimacion()
  // toSorted copies, so the prop is not reordered; tied words keep their incoming order.
  const orden = palabras.toSorted((a, b) => b.veces - a.veces).slice(0, MAX_PALABRAS)
  const primera = orden[0]
  if (!primera) return <AvisoVacio tema={tema} texto="Aún no hay palabras. ¡Que empiece la lluvia!" />
  // Sorting makes the second word enough to detect a tie. With a single word orden[1] is
  // undefined, so there is no tie and the note names it.
  const empate = orden[1]?.veces === primera.veces
  return (
    <>
      {tema === 'noche' ? (
        <>
          <NubePalabras orden={orden} quieta={!animar} />
          <ul aria-label={t.nube} className="sr-only">
            {orden.map(p => (
              <li key={p.texto}>
                {p.texto}: {contar(p.veces, t.veces)}
              </li>
            ))}
          </ul>
        </>
      ) : (
        <ListaPalabras orden={orden} />
      )}
      <p className={`nota-resultado ${ESTILOS_RESULTADO[tema].suave}`}>
        {contar(palabras.length, t.palabras)}
        {!empate && ` · ${rellenar(t.masRepetida, { texto: primera.texto, n: primera.veces })}`}
      </p>
    </>
  )
}
