/*
 * Draws the clues as numbered tiles that light up once found, with the find count beside an icon.
 * Each tile has two versions of its content: a full sentence for screen readers and the visible
 * number and name, which are hidden from them. A trap keeps its name out of both until someone
 * finds it.
 */
import { CircleQuestionMark, Search, TriangleAlert } from 'lucide-react'
import type { CSSProperties } from 'react'
import type { PistaResultado } from '#shared/resultados'
import { rellenar } from '@/components/comun/rellenar'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { useIdiomaGraficos } from '../idioma'
import { ESTILOS_RESULTADO, type TemaResultado } from '../tema'
import '../resultados.css'
import './caza.css'

interface Props {
  pistas: PistaResultado[]
  /** Ids de las pistas trampa: secretas hasta que alguien cae. */
  trampas?: string[]
  tema: TemaResultado
  /**
   * Fixes three columns and turns the list form off, whatever the number of clues.
   */
  compacto?: boolean
}

/**
 * Counts clues with at least one find, not the finds themselves: counts of 3, 0 and 1 give 2.
 */
export const encontradas = (pistas: PistaResultado[]) => pistas.filter(p => p.encontradas > 0).length

/** A partir de estas, sus nombres solo se leen en una lista. */
const EN_LISTA = 10
/** Pocas, anchas y de nombre grande. */
function columnasDePistas(pistas: number) {
  if (pistas < 4) return 1
  // The column count does not grow steadily: 3 clues take one column, 6 take two, 8 take three, 10
  // to 20 go back to two because they are shown as a list, and 21 take three again.
  return pistas < 7 || (pistas >= EN_LISTA && pistas <= 20) ? 2 : 3
}

/** Cada pista se enciende cuando alguien la encuentra. */
export function TableroPistas({ pistas, trampas = [], tema, compacto }: Props) {
  const { t, contar } = useIdiomaGraficos()
  const estilo = ESTILOS_RESULTADO[tema]
  const nombres = pistas.map(p => p.nombre)
  const enLista = !compacto && pistas.length >= EN_LISTA
  // The row count follows from this, rounded up: 14 clues make 7 rows in two columns, or 5 in the
  // three compact ones.
  const columnas = compacto ? 3 : columnasDePistas(pistas.length)
  return (
    <ol
      aria-label={rellenar(t.halladas, { n: encontradas(pistas), total: pistas.length })}
      className="tablero-pistas"
      data-lista={enLista || undefined}
      style={{ '--columnas': columnas, '--filas': Math.ceil(pistas.length / columnas) } as CSSProperties}
    >
      {pistas.map((p, i) => {
        const hallada = p.encontradas > 0
        const trampa = trampas.includes(p.id)
        // While this holds, the spoken text says only that the clue is secret and the tile shows a
        // question mark. The unlit classes do not reveal that it is a trap either.
        const secreta = trampa && !hallada
        const Icono = trampa ? TriangleAlert : Search
        const apagada = `${estilo.tarjeta} ${estilo.suave}`
        const encendida = trampa ? 'pista-trampa' : 'pista-hallada'
        return (
          <li key={p.id} className={hallada ? encendida : apagada}>
            <span className="sr-only">
              {rellenar(t.pista, {
                n: i + 1,
                nombre: secreta ? 'secreta' : trampa ? `${p.nombre} (trampa)` : p.nombre,
                veces: contar(p.encontradas, t.veces),
              })}
            </span>
            <span className="pista-numero" aria-hidden="true">
              {enLista ? i + 1 : rellenar(t.numero, { n: i + 1 })}
              {hallada && (
                <span className="flex items-center gap-1">
                  <Icono className="size-[1em]" strokeWidth={2.5} /> {p.encontradas}
                </span>
              )}
            </span>
            <span className="pista-nombre" aria-hidden="true">
              {secreta ? (
                <CircleQuestionMark className="size-[2.2em]" strokeWidth={1.75} />
              ) : (
                <PalabrasEnteras texto={p.nombre} junto={nombres} className="w-full" />
              )}
            </span>
          </li>
        )
      })}
    </ol>
  )
}
