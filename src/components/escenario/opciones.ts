/** Cómo se presentan las respuestas de una diapositiva, se proyecten o se escriban en el editor. */
import { type Diapositiva, type DiapositivaDe, esActividad, type Opcion } from '#shared/diapositivas'

/** La que lleva aparte no cabe en el lienzo. */
export const dibujaSuImagen = (d: Diapositiva) => d.tipo === 'pin' || esActividad(d)

/** Con textos cortos, fichas mayores. */
export function claseOpciones(opciones: Opcion[]) {
  const largo = Math.max(...opciones.map(o => o.texto.length))
  const columnas = opciones.length > 2 ? '' : 'una-columna'
  if (largo <= 14 && opciones.length <= 4) return `opciones opciones-cortas ${columnas}`
  return `opciones ${largo <= 36 ? 'opciones-medias' : ''} ${columnas}`
}

/** Qué hacer con el móvil. */
export function indicacionDe(d: DiapositivaDe<'reparte100' | 'ranking' | 'escala' | 'cuadrante'>) {
  switch (d.tipo) {
    case 'reparte100':
      return `Reparte ${d.total} puntos desde tu móvil`
    case 'ranking':
      return 'Ordena según tu preferencia'
    case 'escala':
      return `Puntúa de 1 («${d.etiquetaMin}») a ${d.max} («${d.etiquetaMax}») desde tu móvil`
    case 'cuadrante':
      return `Coloca cada elemento según «${d.ejeX}» y «${d.ejeY}»`
  }
}

function clave({ id, texto }: Opcion) {
  let h = 5381
  for (const letra of id + texto) h = (Math.imul(33, h) + letra.charCodeAt(0)) >>> 0
  return h
}

/** Siempre el mismo desorden para los mismos elementos, y nunca el orden bueno. */
export function barajar(elementos: Opcion[]): Opcion[] {
  const orden = elementos.toSorted((a, b) => clave(a) - clave(b))
  const [primero, ...resto] = orden
  return primero && resto.length && orden.every((e, i) => e === elementos[i]) ? [...resto, primero] : orden
}
