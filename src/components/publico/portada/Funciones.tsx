/*
 * Lists what the product can do, one card for each entry of a fixed table that pairs a text key
 * with an icon. The words come from the texts of the current language; only the order and the
 * icons are decided here.
 */
import {
  Cloud,
  FileChartColumn,
  Lock,
  type LucideIcon,
  MessageSquareText,
  QrCode,
  Trophy,
} from 'lucide-react'
import { TITULO_MENOR } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { type PropsPortada, Seccion, Titular } from './piezas'

/**
 * The order is also the colour: 'preguntas' gets `data-ficha` 0 and 'privado' gets 5, so moving an
 * entry recolours the ones it passes.
 */
const FUNCIONES = [
  ['preguntas', MessageSquareText],
  ['concursos', Trophy],
  ['nube', Cloud],
  ['pistas', QrCode],
  ['informes', FileChartColumn],
  ['privado', Lock],
] as const satisfies [string, LucideIcon][]

/** La sección entera es una pregunta con sus seis respuestas. */
export function Funciones({ t }: PropsPortada) {
  // One object serves twice: spread, it gives the heading its texts, and by key it gives each card
  // its own.
  const { funciones } = t.portada
  return (
    <Seccion id="funciones" titulo="t-funciones">
      <Titular id="t-funciones" {...funciones} />
      <ul className="funciones">
        {FUNCIONES.map(([clave, icono], i) => (
          <li key={clave} data-ficha={i}>
            <IconoWeb icono={icono} className="size-8 lg:size-14" />
            <div>
              <h3 className={`${TITULO_MENOR} lg:text-[2rem]`}>{funciones[clave].titulo}</h3>
              <p className="mt-1.5 text-pretty">{funciones[clave].texto}</p>
            </div>
          </li>
        ))}
      </ul>
    </Seccion>
  )
}
