/*
 * Puts the home page together, section by section, in reading order. Each section receives the
 * same props: the texts of the language and one number formatter for its locale. The first three
 * share a wrapper with the loose stickers, which are placed against it and cut at its sides so
 * that they don't widen the page.
 */
import { IDIOMAS_WEB, type IdiomaWeb } from '../configIdiomas'
import { PaginaWeb } from '../PaginaWeb'
import type { TextosWeb } from '../textos/tipo'
import { AsiSeJuega } from './AsiSeJuega'
import { Final } from './Final'
import { Funciones } from './Funciones'
import { Introduccion } from './Introduccion'
import { ParaQuien } from './ParaQuien'
import { Pasos } from './Pasos'
import { PegatinasPortada } from './PegatinasPortada'
import { Plantillas } from './Plantillas'
import { Precios } from './Precios'
import { Preguntas } from './Preguntas'
import { SinInternet } from './SinInternet'
import { Testimonios } from './Testimonios'
import './portada.css'

/** No cuenta lo que pasa en una sala: lo enseña. */
export function PaginaPortada({ idioma, t }: { idioma: IdiomaWeb; t: TextosWeb }) {
  // Built once for all of them. Pasos numbers its steps with `numero`, and Precios also takes from
  // it the locale for its amounts.
  const props = { t, numero: new Intl.NumberFormat(IDIOMAS_WEB[idioma].locale) }
  return (
    <PaginaWeb>
      <div className="relative isolate overflow-x-clip">
        <PegatinasPortada />
        <Introduccion {...props} />
        <Pasos {...props} />
        <SinInternet {...props} />
      </div>
      <AsiSeJuega {...props} />
      <Funciones {...props} />
      <ParaQuien {...props} />
      <Plantillas {...props} />
      <Testimonios {...props} />
      <Precios {...props} />
      <Preguntas {...props} />
      <Final {...props} />
    </PaginaWeb>
  )
}
