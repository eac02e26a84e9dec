/*
 * Lists groups of matching answers, the correct ones ahead and each with its count and a bar. The
 * sort decides more than the order: the first row gets the large lettering only if it is correct,
 * so when no group is right every row stays small.
 */
import type { CSSProperties } from 'react'
import type { GrupoTextos } from '#shared/resultados'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { Barra } from './Barra'
import { Correcta } from './Correcta'
import { Cuenta } from './Cuenta'
import { useIdiomaGraficos } from './idioma'
import { letraQueCabe } from './letra'
import { ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'
import './escritas.css'

/**
 * Applied after sorting, so wrong answers are cut before correct ones.
 */
const MAX_GRUPOS = 12

/** La buena, escrita en grande; las demás, en pequeño: «No vale» se lee una vez, encima de todas. */
export function RespuestasAgrupadas({ agrupado, tema }: { agrupado: GrupoTextos[]; tema: TemaResultado }) {
  const { t } = useIdiomaGraficos()
  // The double negation turns a missing correcto into false. A correct group with 2 answers goes
  // before a wrong one with 9; counts decide only within the same kind.
  const grupos = agrupado
    .toSorted((a, b) => Number(!!b.correcta) - Number(!!a.correcta) || b.veces - a.veces)
    .slice(0, MAX_GRUPOS)
  // The largest count may not be in the first row, since correct groups go ahead, so all the shown
  // rows are searched. Counts 3 and 6 give bars of 0.5 and 1. The leading 1 prevents a zero
  // divisor.
  const masVeces = Math.max(1, ...grupos.map(g => g.veces))
  // Upper limit for the large lettering, lowered once there are eight groups or more.
  const mayor = grupos.length > 7 ? 7 : 12
  return (
    <ol aria-label={t.agrupadas} className={`escritas ${ESTILOS_RESULTADO[tema].texto}`}>
      {grupos.map(({ texto, veces, correcta }, i) => (
        <li
          key={texto}
          className={correcta ? 'escrita-buena pegatina-foco' : 'escrita-mala'}
          // En una línea o, si es muy larga, en tres
          style={
            {
              '--parte': veces / masVeces,
              fontSize:
                correcta && i === 0 ? letraQueCabe(texto, texto.length > 24 ? 170 : 68, mayor) : undefined,
            } as CSSProperties
          }
        >
          <span className="escrita-texto" dir="auto">
            {correcta && i === 0 ? <PalabrasEnteras texto={texto} /> : texto}
          </span>
          {correcta ? <Correcta /> : <span className="chip-resultado">✗ {t.noVale}</span>}
          <b>
            <Cuenta valor={veces} />
          </b>
          <Barra parte={veces / masVeces} color="currentColor" tema={tema} className="escrita-barra" suelta />
        </li>
      ))}
    </ol>
  )
}
