import type { VistaPresentador } from '#shared/vistas'
import type { Enviar, OrdenSola } from '../sala/EnlaceSala'
import type { PorConfirmar } from '../sala/useMandos'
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

/** Lo que ni una tecla ni un toque hacen por sí solos, en la pantalla grande y en el mando. */
export function Confirmaciones({ vista, enviar, panel, onCerrar }: Props) {
  const { siguiente, diapositiva } = vista
  const confirmacion = esPorConfirmar(panel) ? CONFIRMACIONES[panel] : null
  /** Si es el paso que toca, se pregunta con las palabras de su botón: «Cerrar la sala». */
  const delPaso = panel === 'terminar' &&
    siguiente?.pregunta === panel && { titulo: `¿${siguiente.nombre}?`, hacer: siguiente.nombre }
  return (
    <ConfirmarMandos
      confirmacion={confirmacion && { ...confirmacion, ...delPaso }}
      onSeguir={onCerrar}
      onHacer={() => {
        onCerrar()
        if (confirmacion) enviar(confirmacion.orden, { diapositivaId: diapositiva?.id })
      }}
    />
  )
}
