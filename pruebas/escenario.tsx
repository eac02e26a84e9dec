/** La página con la que se prueba la diapositiva de la pantalla grande; `escenario.test.ts` la abre en el navegador. */
import './estilos.css' // la primera, como en las páginas: dice qué capa manda sobre cuál
import { useState } from 'react'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import type { Diapositiva, TipoDiapositiva } from '#shared/diapositivas'
import type { Resultados } from '#shared/resultados'
import { type Ambiente, TEMAS_GALERIA } from '#shared/temas'
import { useClaseAmbientePro } from '@/components/comun/ambiente'
import { nuevaDiapositiva } from '@/components/comun/diapos'
import type { Asistencia } from '@/components/escenario/Asientos'
import type { PlazoBusqueda } from '@/components/escenario/actividades/RelojBusqueda'
import { Escenario } from '@/components/escenario/Escenario'
import { conEdicion } from '@/components/escenario/edicion/conEdicion'
import { MarcoEscenario } from '@/components/escenario/MarcoEscenario'
import { simularPreguntas, simularResultados } from '@/components/escenario/simulacion/simular'

export interface Escena {
  /** La que la repite es la misma diapositiva, que sigue. */
  clave?: string
  tipo: TipoDiapositiva
  campos?: object
  fase: 'previa' | 'pregunta' | 'resultados'
  /** Cuántas personas han respondido. */
  n?: number
  /** En lugar de los inventados. */
  resultados?: Resultados
  /** Al lado de lo que se respondió la otra vez. */
  repetida?: boolean | Resultados
  asistencia?: Asistencia
  reloj?: PlazoBusqueda
  tema?: number
  ambiente?: Ambiente
  edita?: boolean
}

const raiz = createRoot(document.body.appendChild(document.createElement('main')))
const llamadas: unknown[][] = []
const apuntar =
  <T,>(nombre: string, contestar: () => T) =>
  (...datos: unknown[]): T => {
    llamadas.push([nombre, ...datos])
    return contestar()
  }

function Lienzo(escena: Escena) {
  const { tipo, campos, fase, n = 0, repetida, asistencia, reloj, ambiente, edita } = escena
  useClaseAmbientePro(ambiente)
  const [d, setD] = useState(() => ({ ...nuevaDiapositiva(tipo), ...campos }) as Diapositiva)
  Object.assign(window, { diapositiva: d })
  const resultados = escena.resultados ?? simularResultados(d, { n, semilla: 1 })
  const antes = typeof repetida === 'object' ? repetida : simularResultados(d, { n, semilla: 2 })
  return (
    <Escenario
      diapositiva={d}
      resultados={resultados}
      comparacion={
        repetida && antes && resultados
          ? { diapositivaAntes: 'antes', antes, despues: resultados }
          : undefined
      }
      preguntas={simularPreguntas(d, { n, semilla: 1 })}
      fase={fase}
      asistencia={asistencia}
      reloj={reloj}
      edicion={edita ? conEdicion(setD) : undefined}
      accionesPizarra={{
        mover: apuntar('mover', async () => false),
        agrupar: apuntar('agrupar', async () => {}),
        renombrarGrupo: apuntar('renombrar', () => {}),
        borrarGrupo: apuntar('borrar', () => {}),
      }}
      accionesFoto={{ validar: apuntar('validar', () => {}) }}
    />
  )
}

/** Cada escena, en su lienzo, uno detrás de otro. */
const mostrar = (escenas: Escena[]) =>
  flushSync(() =>
    raiz.render(
      escenas.map(escena => (
        <MarcoEscenario
          key={escena.clave ?? JSON.stringify(escena)}
          marca={TEMAS_GALERIA[escena.tema ?? 0]?.marca}
        >
          <Lienzo {...escena} />
        </MarcoEscenario>
      )),
    ),
  )
Object.assign(window, { mostrar, llamadas })
