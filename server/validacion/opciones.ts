/*
 * Reads a list of options from an unknown value into clean Opcion objects, keeping their order.
 * The list is checked as a whole first, then item by item, and the first bad item stops everything
 * with an ErrorValidacion.
 */
import type { Opcion } from '#shared/diapositivas'
import { MAX_LETRAS } from '#shared/limites'
import { esRegistro } from '#shared/textos'
import { ErrorValidacion } from '../errores'
import { idPropio, sinAusentes, textoHasta } from './campos'
import { leerImagen } from './imagenes'

/** Opciones, elementos o afirmaciones; `nombre` es como se llama la lista en los mensajes. */
export function leerOpciones(x: unknown, nombre: string, maximo: number): Opcion[] {
  if (!Array.isArray(x)) throw new ErrorValidacion(`«${nombre}» debe ser una lista.`)
  // Checked before the map, so a list that is too long is refused without reading its texts or
  // images.
  if (x.length > maximo) throw new ErrorValidacion(`«${nombre}» admite como máximo ${maximo} elementos.`)
  // One Set per call, handed to idPropio for each item: ids are compared within this list, not
  // across lists.
  const ids = new Set<string>()
  return x.map((o, i) => {
    if (!esRegistro(o)) throw new ErrorValidacion(`Elemento ${i + 1} de «${nombre}» no válido.`)
    return sinAusentes({
      id: idPropio(o.id, ids),
      texto: textoHasta(o.texto, MAX_LETRAS.opcion),
      imagen: leerImagen(o.imagen, `la opción ${i + 1} de «${nombre}»`),
    })
  })
}
