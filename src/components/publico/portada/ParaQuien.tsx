/*
 * Shows who the product is for, as a ruled list with a row for each group: icon, name, a sentence
 * and some examples. Icons and order are fixed here, and the words are looked up by key in the
 * texts of the language.
 */
import { Briefcase, GraduationCap, type LucideIcon, Mic, PartyPopper } from 'lucide-react'
import { rellenar } from '@/components/comun/rellenar'
import { Pieza, type PropsPortada, Seccion, Titular } from './piezas'

/**
 * Each key must exist in `t.portada.paraQuien`, with its title, text and examples.
 */
const GRUPOS = [
  ['educacion', GraduationCap],
  ['empresas', Briefcase],
  ['eventos', Mic],
  ['familia', PartyPopper],
] as const satisfies [string, LucideIcon][]

/**
 * Colours start at 2, not at 0: 'educacion' takes 2 and 'familia' takes 5.
 */
export function ParaQuien({ t }: PropsPortada) {
  const { paraQuien } = t.portada
  return (
    <Seccion id="para-quien" titulo="t-para-quien">
      <Titular id="t-para-quien" etiqueta={paraQuien.etiqueta} titulo={paraQuien.titulo} />
      <ul className="mt-10 border-tinta border-b-2">
        {GRUPOS.map(([clave, icono], i) => {
          // The title is used twice, as the heading and inside the label of the examples, so that
          // a screen reader says whose they are. Examples are their own keys and can't repeat
          // within a group.
          const { titulo, texto, ejemplos } = paraQuien[clave]
          return (
            <li
              key={clave}
              className="grid grid-cols-[auto_1fr] items-center gap-x-4 gap-y-4 border-tinta border-t-2 py-7 lg:grid-cols-[auto_1fr_27.5rem] lg:gap-x-6"
            >
              <Pieza icono={icono} color={i + 2} />
              <h3 className="titulo-sobrio text-[1.625rem] lg:text-[2.5rem]">{titulo}</h3>
              <div className="max-lg:col-span-2">
                <p className="text-balance">{texto}</p>
                <ul
                  aria-label={rellenar(paraQuien.ejemplosDe, { grupo: titulo })}
                  className="mt-3 flex flex-wrap gap-2"
                >
                  {ejemplos.map(ejemplo => (
                    <li
                      key={ejemplo}
                      className="rounded-full border border-tinta/20 bg-papel px-3 py-1 font-semibold text-[0.9375rem]"
                    >
                      {ejemplo}
                    </li>
                  ))}
                </ul>
              </div>
            </li>
          )
        })}
      </ul>
    </Seccion>
  )
}
