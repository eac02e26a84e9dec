import { EdicionOpcionesEscenario } from './EdicionOpcionesEscenario'
import type { EdicionEscenario } from './edicion'
import { TituloEditable } from './TituloEditable'

/** Para abrir un escenario en el que se escribe desde el primer momento. */
export const conEdicion = (onCambio: EdicionEscenario['onCambio']): EdicionEscenario => ({
  onCambio,
  Titulo: TituloEditable,
  Opciones: EdicionOpcionesEscenario,
})
