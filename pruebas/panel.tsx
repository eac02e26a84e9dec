/** La página con la que se prueba el panel del editor, junto a la diapositiva; `panel.test.ts` la abre en el navegador. */
import './estilos.css' // la primera, como en las páginas: dice qué capa manda sobre cuál
import { useState } from 'react'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import type { Diapositiva, TipoDiapositiva } from '#shared/diapositivas'
import { nuevaDiapositiva } from '@/components/comun/diapos'
import { comprimirImagen, reducirImagen } from '@/components/comun/imagen'
import { Escenario } from '@/components/escenario/Escenario'
import { conEdicion } from '@/components/escenario/edicion/conEdicion'
import { MarcoEscenario } from '@/components/escenario/MarcoEscenario'
import { PanelDiapositiva } from '@/components/presentador/editor/panel/PanelDiapositiva'

/**
 * Mounts the slide and its panel side by side around a single piece of state, and hands the test
 * the means to drive them. editar builds a slide and renders it in the one root; a change from the
 * stage or the panel goes through cambiar, which draws both again. This earlier slide is what the
 * panel receives as the ones before.
 */
const anterior = { ...nuevaDiapositiva('sondeo'), titulo: 'La de antes' }

function Editor({ inicial, soloLectura }: { inicial: Diapositiva; soloLectura: boolean }) {
  const [d, cambiar] = useState(inicial)
  // Done while rendering, so window.diapositiva is the slide last drawn, with nothing to subscribe
  // to.
  Object.assign(window, { diapositiva: d, cambiar })
  return (
    <main
      className="calma grid min-h-dvh gap-6 bg-crema p-5 text-tinta"
      style={{ gridTemplateColumns: '1fr 16.5rem' }}
    >
      <h1 className="sr-only">Editor</h1>
      <MarcoEscenario className="self-start overflow-hidden rounded-2xl">
        <Escenario
          diapositiva={d}
          resultados={null}
          fase="previa"
          edicion={soloLectura ? undefined : conEdicion(cambiar)}
        />
      </MarcoEscenario>
      <PanelDiapositiva
        diapositiva={d}
        anteriores={[anterior]}
        idiomas={['es', 'en', 'zh']}
        ambiente="fiesta"
        marca={{}}
        soloLectura={soloLectura}
        onCambio={cambiar}
        imprimirPistas={() => {}}
      />
    </main>
  )
}

const raiz = createRoot(document.body.appendChild(document.createElement('div')))
const editar = (tipo: TipoDiapositiva, campos: object = {}, soloLectura = false) => {
  const inicial = { ...nuevaDiapositiva(tipo), ...campos } as Diapositiva
  // flushSync finishes the render before returning, so the test can read the new slide right away.
  // The key makes a slide with another id mount a new Editor; without it, useState would keep the
  // previous slide and ignore inicial.
  flushSync(() => raiz.render(<Editor key={inicial.id} inicial={inicial} soloLectura={soloLectura} />))
}

const pagina = { editar, reducirImagen, comprimirImagen }
export type PaginaPanel = typeof pagina
Object.assign(window, pagina)
