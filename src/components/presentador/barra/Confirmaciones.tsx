import { useEffect, useEffectEvent, useState } from 'react'
import { lugarDe } from '#shared/peticiones'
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

/** Al irse sola no se ve, pero aún tapa: un dedo que ya iba hacia «Esperar» empezaría, que es lo que hay debajo. */
const DEDO_MS = 500

/**
 * Una pregunta es de la sala, la diapositiva y la fase en que se hizo: si otra mano pasa a otra cosa, o ya no hace falta,
 * no se contesta sobre lo que viene después. Terminar es lo mismo durante toda la partida.
 */
function useCaducada(pregunta: PorConfirmar | null, vista: VistaPresentador, onCerrar: () => void): boolean {
  const haAcabado = vista.fase === 'podio' || vista.fase === 'cerrada'
  const lugar = `${vista.pin} ${pregunta === 'terminar' && !haAcabado ? 'en juego' : lugarDe(vista)}`
  const [hecha, setHecha] = useState({ pregunta, lugar })
  if (hecha.pregunta !== pregunta) setHecha({ pregunta, lugar })
  const haEntradoAlguien = pregunta === 'empezar' && vista.siguiente?.pregunta !== pregunta
  const caducada = pregunta !== null && (hecha.lugar !== lugar || haEntradoAlguien)
  const cerrar = useEffectEvent(onCerrar)
  useEffect(() => {
    if (!caducada) return
    const reloj = setTimeout(() => cerrar(), DEDO_MS)
    return () => clearTimeout(reloj)
  }, [caducada])
  return caducada
}

/** Lo que ni una tecla ni un toque hacen por sí solos, en la pantalla grande y en el mando. */
export function Confirmaciones({ vista, enviar, panel, onCerrar }: Props) {
  const { siguiente, diapositiva } = vista
  const pregunta = esPorConfirmar(panel) ? panel : null
  const caducada = useCaducada(pregunta, vista, onCerrar)
  const confirmacion = pregunta && CONFIRMACIONES[pregunta]
  /** Si es el paso que toca, se pregunta con las palabras de su botón: «Cerrar la sala». */
  const delPaso = panel === 'terminar' &&
    siguiente?.pregunta === panel && { titulo: `¿${siguiente.nombre}?`, hacer: siguiente.nombre }
  return (
    <ConfirmarMandos
      confirmacion={confirmacion && { ...confirmacion, ...delPaso }}
      caducada={caducada}
      onSeguir={onCerrar}
      onHacer={() => {
        onCerrar()
        if (confirmacion)
          enviar(confirmacion.orden, { diapositivaId: diapositiva?.id, desde: lugarDe(vista) })
      }}
    />
  )
}
