import { createContext, memo, useContext } from 'react'
import { type Diapositiva, indiceFicha, opcionesDe } from '#shared/diapositivas'
import type { Ambiente, MarcaPresentacion } from '#shared/temas'
import { claseAmbiente } from '@/components/comun/ambiente'
import { MarcoEscenario } from '@/components/escenario/MarcoEscenario'

/** La que se edita: casi cincuenta temas la enseñan a la vez, y con cada letra solo cambia ella, no su marco. */
export const DiapositivaEnTemas = createContext<Diapositiva | undefined>(undefined)

interface Props {
  marca: MarcaPresentacion
  ambiente: Ambiente
}

/** La diapositiva en lo justo para juzgar un tema. */
export const MiniDiapositiva = memo(function MiniDiapositiva({ marca, ambiente }: Props) {
  return (
    <MarcoEscenario marca={marca} logo={false} className={claseAmbiente(ambiente)}>
      <Mini />
    </MarcoEscenario>
  )
})

/** En los tipos sin opciones, los colores se ven en unas barras. */
const BARRAS = [0, 1, 2]

function Mini() {
  const d = useContext(DiapositivaEnTemas)
  const opciones = d ? opcionesDe(d).slice(0, 6) : []
  const fichas = d && opciones.length ? opciones.map((o, i) => indiceFicha(d, o.id, i)) : BARRAS
  return (
    <div className="mini-diapositiva" aria-hidden="true">
      <b>{d?.titulo.trim() || 'Escribe una pregunta'}</b>
      {d?.tipo !== 'contenido' && (
        <span data-barras={fichas === BARRAS || undefined}>
          {fichas.map(i => (
            <i key={i} data-ficha={i} className="vupa-barra" />
          ))}
        </span>
      )}
    </div>
  )
}
