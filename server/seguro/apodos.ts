/** Los apodos: cómo se limpian, cuándo dos son el mismo y los que la sala pone en modo seguro. */
import { MAX_APODO } from '#shared/sesion'
import { cortar, limitarTildes, textoLimpio } from '#shared/textos'

const ANIMALES = `
  Nutria Panda Koala Delfín Pingüino Zorro Búho Tortuga Ballena Jirafa Cebra Erizo Ardilla Castor
  Foca Lince Mapache Colibrí Flamenco Pulpo Medusa Tucán Camaleón Gacela Llama Alpaca Canguro Tigre
  León Lobo Oso Conejo Ratón Hámster Loro Águila Halcón Gaviota Cangrejo Caracol Mariposa Libélula
  Abeja Grillo Rana Iguana Morsa Suricata Perezoso Hipopótamo Rinoceronte Elefante Camello Bisonte
  Ciervo Gato Perro Caballo Cisne`
const COLORES = `
  Turquesa Violeta Naranja Rosa Lila Añil Celeste Esmeralda Coral Fucsia Malva Granate Mostaza
  Marfil Cereza Lima Menta Ámbar Azul Verde Gris Carmesí Índigo Cian Magenta Oliva Salmón Canela
  Perla Plata Cobre Jade Zafiro Rubí Arena Caramelo Lavanda Limón Mango Chocolate`
const palabras = (lista: string) => lista.trim().split(/\s+/)

/** Ocupan sitio sin verse, o cambian lo que tienen al lado. */
const INVISIBLES =
  /\u034F|\u17B4|\u17B5|[\u180B-\u180E]|[\uFE00-\uFE0E]|[\u00AD\u061C\u115F\u1160\u200B\u200C\u200E\u200F\u202A-\u202E\u2060-\u206F\u3164\uFEFF\uFFA0]/g

/** Letras de otros alfabetos que pasan por una latina. */
const PARECIDAS: Record<string, string> = {
  a: '\u0410\u0430\u0391\u03B1\u0251',
  b: '\u0412\u0432\u042C\u044C\u0392\u03B2\uA7B5',
  c: '\u0421\u0441',
  d: '\u0500\u0501',
  e: '\u0415\u0435\u0401\u0451\u0395\u03B5',
  g: '\u0261',
  h: '\u041D\u043D\u04BA\u04BB\u0397',
  i: '\u0406\u0456\u0407\u0457\u0399\u03B9\u0131',
  j: '\u0408\u0458\u0237',
  k: '\u041A\u043A\u039A\u03BA',
  l: '\u04C0\u04CF',
  m: '\u041C\u043C\u039C',
  n: '\u039D',
  o: '\u041E\u043E\u039F\u03BF',
  p: '\u0420\u0440\u03A1\u03C1',
  q: '\u051A\u051B',
  s: '\u0405\u0455\u017F',
  t: '\u0422\u0442\u03A4\u03C4',
  u: '\u03C5',
  v: '\u03BD',
  w: '\u051C\u051D',
  x: '\u0425\u0445\u03A7\u03C7',
  y: '\u0423\u0443\u04AE\u04AF\u03A5',
  z: '\u0396',
  3: '\u0417',
}
const LATINA = new Map(
  Object.entries(PARECIDAS).flatMap(([latina, otras]) => [...otras].map(o => [o, latina])),
)

export const limpiarApodo = (apodo: string): string =>
  textoLimpio(
    limitarTildes(
      apodo
        .normalize('NFC')
        .replace(INVISIBLES, '')
        .replace(/\p{Cc}/gu, ''),
    ),
  )

/** Dos apodos con la misma clave son el mismo a la vista. */
export const claveApodo = (apodo: string): string =>
  textoLimpio(
    apodo
      .normalize('NFKC')
      .replace(/\p{Cf}/gu, '')
      .replace(INVISIBLES, '')
      .replace(/[\u0131-\uA7B5]/g, letra => LATINA.get(letra) ?? letra)
      .toLocaleLowerCase('es')
      .normalize('NFD')
      .replace(/\p{M}/gu, ''),
  )

const COMBINACIONES = palabras(ANIMALES)
  .flatMap(animal => palabras(COLORES).map(color => `${animal} ${color}`))
  .filter(apodo => apodo.length <= MAX_APODO)
  .map(apodo => ({ apodo, clave: claveApodo(apodo) }))

/** Un animal y un color que nadie tenga en la sala; `ocupadas`, las claves de sus apodos. */
export function generarApodo(ocupadas: ReadonlySet<string>, azar: () => number = Math.random): string {
  const sacar = () => COMBINACIONES[Math.floor(azar() * COMBINACIONES.length)] as (typeof COMBINACIONES)[0]
  for (let i = 0; i < 200; i++) {
    const { apodo, clave } = sacar()
    if (!ocupadas.has(clave)) return apodo
  }
  const libre = COMBINACIONES.find(c => !ocupadas.has(c.clave))
  if (libre) return libre.apodo
  for (let n = 2; ; n++) {
    const apodo = `${cortar(sacar().apodo, 16)} ${n}`
    if (!ocupadas.has(claveApodo(apodo))) return apodo
  }
}
