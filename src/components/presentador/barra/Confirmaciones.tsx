import { useEffect, useState } from 'react'
import type { VistaPresentador } from '#shared/vistas'
import type { Enviar, OrdenSola } from '../sala/EnlaceSala'
import { lugarDe, type PorConfirmar } from '../sala/useMandos'
import { type Confirmacion, ConfirmarMandos } from './ConfirmarMandos'
import type { PanelBarra } from './panel'

const CONFIRMACIONES: Record<PorConfirmar, Confirmacion & { orden: OrdenSola }> = {
  empezar: {
    titulo: '¿Empezar sin nadie?',
    texto: 'Todavía no ha entrado nadie.',
    hacer: 'Empezar',
    seguir: 'Esperar',
    orden: 'presentador:empezar',
  },
  terminar: {
    titulo: '¿Terminar la sesión?',
    texto: 'Ya no se podrá responder. Las respuestas quedan guardadas.',
    hacer: 'Terminar',
    orden: 'presentador:terminar',
  },
  anterior: {
    titulo: '¿Dejar esta pregunta a medias?',
    texto: 'El público está respondiendo. Si vuelves a ella, el tiempo empieza de nuevo.',
    hacer: 'Ir a la anterior',
    orden: 'presentador:anterior',
  },
  borrar: {
    titulo: '¿Borrar los resultados?',
    texto: 'Se borran las respuestas de esta diapositiva y el público puede volver a responder.',
    hacer: 'Borrar',
    orden: 'presentador:borrarResultados',
  },
}

interface Props {
  vista: VistaPresentador
  enviar: Enviar
  panel: PanelBarra | null
  onCerrar: () => void
}

const esPorConfirmar = (panel: PanelBarra | null): panel is PorConfirmar =>
  panel !== null && Object.hasOwn(CONFIRMACIONES, panel)

/**
 * Una pregunta es de la sala, la diapositiva y la fase en que se hizo: si otra mano pasa a otra cosa, o ya no hace falta,
 * no se contesta sobre lo que viene después.
 */
function usePreguntaEnPie(panel: PanelBarra | null, vista: VistaPresentador): PorConfirmar | null {
  const pregunta = esPorConfirmar(panel) ? panel : null
  const lugar = `${vista.pin} ${lugarDe(vista)}`
  const [hecha, setHecha] = useState({ pregunta, lugar })
  if (hecha.pregunta !== pregunta) setHecha({ pregunta, lugar })
  const haEntradoAlguien = pregunta === 'empezar' && vista.siguiente?.pregunta !== pregunta
  return hecha.lugar === lugar && !haEntradoAlguien ? pregunta : null
}

/** Lo que ni una tecla ni un toque hacen por sí solos, en la pantalla grande y en el mando. */
export function Confirmaciones({ vista, enviar, panel, onCerrar }: Props) {
  const { siguiente, diapositiva } = vista
  const pregunta = usePreguntaEnPie(panel, vista)
  const confirmacion = pregunta && CONFIRMACIONES[pregunta]
  useEffect(() => {
    if (esPorConfirmar(panel) && !pregunta) onCerrar()
  })
  /** Si es el paso que toca, se pregunta con las palabras de su botón: «Cerrar la sala». */
  const delPaso = panel === 'terminar' &&
    siguiente?.pregunta === panel && { titulo: `¿${siguiente.nombre}?`, hacer: siguiente.nombre }
  return (
    <ConfirmarMandos
      confirmacion={confirmacion && { ...confirmacion, ...delPaso }}
      onSeguir={onCerrar}
      onHacer={() => {
        onCerrar()
        if (confirmacion)
          enviar(confirmacion.orden, { diapositivaId: diapositiva?.id, desde: lugarDe(vista) })
      }}
    />
  )
}
