import type { CSSProperties } from 'react'
import type { Opcion } from '#shared/diapositivas'
import { anchoTexto, PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { useIdiomaGraficos } from './idioma'
import './ranking.css'

interface Props {
  /** De más a menos puntos. */
  cosas: (Opcion & { ficha: number; puntos: number; puesto: number })[]
  enPuntos: (n: number) => string
  /** Ya no se vota. */
  cerrado?: boolean
}

/** Un ranking en la pantalla grande: quién va delante y por cuánto. Al acabar, lo que gana va de lado a lado. */
export function RankingSala({ cosas, enPuntos, cerrado }: Props) {
  const { t } = useIdiomaGraficos()
  const textos = cosas.map(c => c.texto)
  const mas = cosas[0]?.puntos ?? 0
  const primeras = cosas.filter(c => c.puesto === 1).length
  // Si empatan todas, no gana ninguna.
  const ganan = cerrado && mas > 0 && primeras < cosas.length ? primeras : 0
  const veces = cosas.length > 7 ? 1.5 : 1.8
  const entero = (suyos: string[]) => Math.max(...suyos.map(anchoTexto))
  const medidas = {
    '--filas': cosas.length + ganan * (veces - 1),
    '--veces': veces,
    '--ganan': ganan,
    '--entero': entero(textos),
    // Con textos largos ceden las barras.
    '--columna': entero(textos) > 20 ? '57cqw' : '44cqw',
    '--cifras': enPuntos(mas).length,
  }
  return (
    <ol
      aria-label={t.ranking}
      className="ranking"
      data-votado={mas > 0 || undefined}
      data-decidido={ganan > 0 || undefined}
      style={medidas as CSSProperties}
    >
      {cosas.map(({ id, texto, ficha, puntos, puesto }, i) => (
        <li
          key={id}
          data-ficha={ficha}
          data-gana={i < ganan || undefined}
          style={
            {
              '--parte': mas && puntos / mas,
              ...(i < ganan && { '--entero': entero(textos.slice(0, ganan)) }),
            } as CSSProperties
          }
        >
          <span className="ranking-ficha">
            <b>{mas > 0 && puesto}</b>
            <PalabrasEnteras texto={texto} />
          </span>
          <span className="vupa-barra" aria-hidden="true" />
          {mas > 0 && <span className="ranking-puntos">{enPuntos(puntos)}</span>}
        </li>
      ))}
    </ol>
  )
}
