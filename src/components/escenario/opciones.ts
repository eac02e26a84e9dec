/** Cómo se presentan las respuestas de una diapositiva, se proyecten o se escriban en el editor. */
import { type Diapositiva, type DiapositivaDe, esActividad, type Opcion } from '#shared/diapositivas'
import { CORTES } from '@/components/ui/PalabrasEnteras'
import type { MedirTexto } from '@/components/ui/useMedirTexto'

/** La que lleva aparte no cabe en el lienzo. */
export const dibujaSuImagen = (d: Diapositiva) => d.tipo === 'pin' || esActividad(d)

/** Lo que ocupan todas las fichas, en partes del ancho del lienzo: solas, o a la derecha de una imagen. */
const SITIO = { ancho: 92, alto: 33 }
const JUNTO_A_IMAGEN = { ancho: 46, alto: 33 }
/** Lo que mide la marca de una ficha, que son su forma y su letra, en partes de la forma. */
const ANCHO_MARCA = 1.9
/** Lo que al escribirlas ocupan los botones de cada una y el borde de su campo. */
const BOTONES = 10

/** Desde aquí se lee en la última fila: otra línea tiene que hacer la letra mucho mayor. */
const DE_LEJOS = 2.7
/** Una palabra más ancha se escribe más pequeña que las demás. */
const MAX_PALABRA = 10

/** La mayor letra con la que caben todos en su ficha, en las líneas que hagan falta. */
function letraComun(textos: string[], medir: MedirTexto, ancho: number, alto: number) {
  const linea = Math.max(...textos.map(medir))
  const palabra = Math.max(...textos.flatMap(t => t.split(CORTES)).map(medir))
  const en = (lineas: number) =>
    Math.min(
      (ancho * (lineas > 1 ? 0.85 * lineas : 1)) / linea,
      ancho / Math.min(palabra, MAX_PALABRA),
      alto / lineas / 1.04,
    )
  const letra = [1, 2, 3, 4, 5]
    .map(en)
    .reduce((mejor, l) => (l > (mejor < DE_LEJOS ? 1 : 1.4) * mejor ? l : mejor))
  return Math.min(18, letra)
}

/**
 * Cómo son unas fichas que llenan su sitio. Hasta tres cortas van en una fila; las demás, en dos columnas. En una apaisada
 * la marca va al lado del texto; en una alta, en su esquina.
 */
export function medidasFichas(textos: string[], medir: MedirTexto, conImagen: boolean, conBotones = false) {
  const n = textos.length
  const { ancho, alto } = conImagen ? JUNTO_A_IMAGEN : SITIO
  const hueco = n < 5 ? 2 : conImagen ? 1 : 1.4
  const cortas = textos.every(t => t.length <= 14)
  const columnas = conImagen ? 1 : cortas && n < 4 ? n : n === 2 ? 1 : 2
  const filas = Math.ceil(n / columnas)
  const [suAncho, suAlto] = [(ancho + hueco) / columnas - hueco, (alto + hueco) / filas - hueco]
  const altas = suAlto > 0.5 * suAncho
  const libre = suAncho - (conBotones ? BOTONES : 0)
  const marca = Math.min(6, (altas ? 0.2 : 0.42) * suAlto)
  const letra = altas
    ? letraComun(textos, medir, libre - 4, 1.2 * (suAlto - 2 * marca - 3.2))
    : Math.min(0.7 * suAlto, letraComun(textos, medir, libre - ANCHO_MARCA * marca - 5, suAlto - 1))
  return { columnas, hueco, marca, letra, altas }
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
