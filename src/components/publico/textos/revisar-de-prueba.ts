/**
 * Lo que cumple una tabla de textos, hoja a hoja, para que sus páginas no se rompan y su idioma se escriba bien.
 * Cada fallo empieza por la ruta de su texto.
 */
import { CIFRA_SUELTA } from '@/components/comun/cifra-suelta-de-prueba'
import { buscarArticulos } from '../ayuda/buscar'
import type { IdiomaWeb } from '../configIdiomas'
import type { TextosWeb } from './tipo'

type Hojas = Map<string, string | boolean>

/** Cada texto con su ruta, como `ayuda.articulos[0].titulo`, en el orden de la tabla. */
export function hojas(nodo: unknown): Hojas {
  const lista: [string, string | boolean][] = []
  const entrar = (x: unknown, ruta: string) => {
    if (typeof x === 'string' || typeof x === 'boolean') lista.push([ruta, x])
    else if (Array.isArray(x)) x.forEach((hijo, i) => void entrar(hijo, `${ruta}[${i}]`))
    else for (const [clave, hijo] of Object.entries(x ?? {})) entrar(hijo, ruta ? `${ruta}.${clave}` : clave)
  }
  entrar(nodo, '')
  return new Map(lista)
}

/** Iguales en todas las tablas: identificadores, destinos y nombres que no se traducen. */
const FIJAS =
  /\.(id|href)$|\]\.modos$|^portada\.faq\.lista\[[014]\]\.(enlace|despues)$|^legal\.cookies\.filas\[[0-3]\]\.nombre$|^comun\.unirse\.placeholder$|^sala\.(ambiente\.(fiesta|pro)|reto\.pro\.opciones\[0\])$|^descarga\.(sistemas\.windows\.nombre|datosMac|datosWindows)$/

/** Lo que sus páginas dibujan con `TextoRico`. En lo demás, los asteriscos se verían. */
const CON_MARCAS =
  /^precios\.(subtitulo|notaPrecios|faqMas|faq\[\d\]\.respuesta)|^ayuda\.(sinResultadosPista|articulos\[\d\]\.contenido)|^descarga\.(subtitulo|avisoNoPublicado|queMac|(mac|windows)\.pasos|usarPasos|datosTexto|datosNota|ayudaTexto)|^legal\..+\.bloques|^bienvenida\.invitarTexto/

const MARCA = /\*\*(.+?)\*\*|\[\[(.+?)\]\]|\[([^\]]+)\]\(([^)\s]+)\)|`([^`]+)`|__(.+?)__/g

/**
 * Las marcas de un texto, sin lo que se traduce de ellas. La barra espaciadora se llama distinto en cada idioma; los
 * botones de quien presenta, igual en todos.
 */
const marcas = (texto: string): string[] =>
  [...texto.matchAll(MARCA)]
    .map(([, negrita, tecla, , destino, codigo, boton]) => {
      if (negrita) return 'negrita'
      if (tecla) return tecla.length > 1 ? 'tecla espacio' : `tecla ${tecla}`
      if (boton) return `botón ${boton}`
      return destino ? `enlace ${destino}` : `código ${codigo}`
    })
    .sort()
const huecos = (texto: string): string[] => (texto.match(/\{\w+\}/g) ?? []).sort()

/** Lo que se lee: sin marcas, y con un signo neutro en cada hueco. */
const visible = (texto: string) => texto.replace(MARCA, '$1$2$3$5$6').replace(/\{\w+\}/g, '\uFFFC')
const sinCodigo = (texto: string) => visible(texto.replace(/`[^`]+`/g, ''))

/** Cómo se escribe cada idioma: lo que no puede aparecer, y por qué. */
const TIPOGRAFIA: Record<IdiomaWeb, [RegExp, string, ((texto: string) => string)?][]> = {
  es: [[/\busted(es)?\b/i, 'trata de usted']],
  en: [[/’/, 'lleva apóstrofo curvo']],
  de: [
    [/\bIhnen\b/, 'trata de Sie'],
    [/(\p{L}{2}|[\d ])…/u, 'le falta el espacio duro antes de …', sinCodigo],
  ],
  fr: [
    [/'/, 'lleva apóstrofo recto'],
    [/(^|[^\u00A0\u202F])[;:!?»]/, 'le falta el espacio duro antes de ; : ! ? o »', sinCodigo],
    [/«(?![\u00A0\u202F])/, 'le falta el espacio duro tras «'],
  ],
  pt: [[/\bvocês?(?!\p{L})/iu, 'trata de você']],
  ja: [[/[.?!]$/, 'acaba en un signo de media anchura']],
  zh: [
    [/您/, 'trata de 您'],
    [/[.?!]$/, 'acaba en un signo de media anchura'],
    [
      /\p{Script=Han}[a-z\d]|[a-z\d]\p{Script=Han}/iu,
      'le falta el espacio entre chino y letras latinas o cifras',
    ],
  ],
}
const MIL: Record<IdiomaWeb, string> = {
  es: '1000',
  en: '1,000',
  de: '1.000',
  fr: '1 000',
  pt: '1000',
  ja: '1,000',
  zh: '1,000',
}

/** Lo que cabe en el móvil dibujado de la portada, en letras latinas y en japonés o chino. */
const CABEN: [RegExp, number, number][] = [
  [/^sala\.tipos$/, 18, 10],
  [/^sala\.jugador$/, 5, 2],
  [/^sala\.apodos/, 5, 3],
  [/^sala\.nube\..+\.(rondas|base)/, 10, 4],
  [/^sala\.reto\..+\.opciones/, 14, 14],
  [/^sala\.votacion\..+\.opciones/, 21, 7],
  [/^sala\.muro\..+\.(rondas|previas)/, 26, 10],
  [/^sala\.\w+\.texto$/, 82, 32],
  [/^sala\..+\.pregunta$/, 45, 16],
]

/** Los que dicen lo mismo en dos sitios, y los idiomas que ahí se apartan. */
const IGUALES: [string, string, ...IdiomaWeb[]][] = [
  ...['gratis', 'pro', 'equipo', 'empresa'].map(
    plan => [`cuentas.planes.${plan}`, `precios.planes.${plan}.nombre`] as [string, string],
  ),
  ['sala.modo', 'ayuda.modos.clasico.nombre'],
  ['sala.nube.titulo', 'resultados.tipos.nube'],
  ['sala.votacion.titulo', 'resultados.tipos.sondeo'],
  ['graficos.nube', 'resultados.tipos.nube'],
  ['sala.reto.titulo', 'resultados.reto'],
  ['portada.plantillas.reto', 'resultados.reto'],
  ['portada.plantillas.charla', 'resultados.charla'],
  ['bienvenida.reto', 'resultados.reto'],
  ['bienvenida.charla', 'resultados.charla'],
  ['portada.faq.lista[5].enlace', 'comun.acciones.probarDemo'],
  ['portada.faq.lista[3].enlace', 'comun.cabecera.precios'],
  ['errores.fallo.inicio', 'errores.noEncontrada.inicio'],
  ['precios.irPanel', 'comun.acciones.irPanel'],
  ['precios.empiezaGratis', 'comun.acciones.empiezaGratis', 'fr'],
  ['precios.comparativa.filas.tiposPregunta', 'precios.planes.gratis.destacados[2]'],
  ['precios.comparativa.filas.csv', 'precios.planes.gratis.destacados[4]'],
  ['precios.comparativa.filas.marca', 'precios.planes.pro.destacados[3]', 'ja'],
  ['precios.comparativa.filas.informes', 'precios.planes.pro.destacados[4]'],
  ['precios.comparativa.filas.formulario', 'precios.planes.pro.destacados[5]'],
  ['legal.terminos.meta.descripcion', 'legal.terminos.resumen'],
]

/** Uno y varios. En japonés y en chino no cambia nada; en los demás, solo en estos idiomas. */
const PAREJAS: [string, string, ...IdiomaWeb[]][] = [
  ['portada.mini.respuestaUna', 'portada.mini.respuestasVarias'],
  ['ayuda.encontrado', 'ayuda.encontrados', 'de'],
  ['bienvenida.diapositiva', 'bienvenida.diapositivas'],
  ['resultados.participante', 'resultados.participantes'],
  ['graficos.votos.uno', 'graficos.votos.varios'],
  ['graficos.respuestas.uno', 'graficos.respuestas.varios'],
  ['graficos.veces.uno', 'graficos.veces.varios', 'de', 'fr'],
]

export function revisar(idioma: IdiomaWeb, tabla: TextosWeb, referencia: TextosWeb): string[] {
  const [t, es] = [hojas(tabla), hojas(referencia)]
  const forma = fallosDeForma(t, es)
  // Sin la misma forma, lo demás no se puede mirar
  if (forma.length > 0) return forma
  const cjk = idioma === 'ja' || idioma === 'zh'
  const fallos: string[] = []
  const porEscribir: string[] = []
  const pedir = (cumple: boolean, ruta: string, fallo: string) => {
    if (!cumple) fallos.push(`${ruta}: ${fallo}`)
  }
  const de = (ruta: string) => String(t.get(ruta))

  for (const [ruta, texto] of t) {
    const original = es.get(ruta)
    if (FIJAS.test(ruta)) {
      pedir(texto === original, ruta, `no es «${original}», como en español`)
      continue
    }
    if (typeof texto !== 'string' || typeof original !== 'string') continue
    if (texto === '') {
      porEscribir.push(`${ruta}: está por escribir`)
      continue
    }
    const iguales = (que: string, suyos: string[], debidos: string[]) =>
      pedir(`${suyos}` === `${debidos}`, ruta, `lleva ${que} [${suyos}] y en español [${debidos}]`)
    iguales('los huecos', huecos(texto), huecos(original))
    iguales('las marcas', marcas(texto), marcas(original))
    pedir(marcas(texto).length === 0 || CON_MARCAS.test(ruta), ruta, 'aquí las marcas se verían')
    pedir(!texto.includes('...'), ruta, 'lleva tres puntos en vez de «…»')
    pedir(!CIFRA_SUELTA.test(visible(texto)), ruta, 'un número se puede partir al final de la línea')
    pedir(!/\b(art|abs|lit)\. |n\.º \d/i.test(texto), ruta, 'una referencia se puede partir de su número')
    pedir(
      idioma === 'es' || !texto.replace(/__[^_]+__( \(|（)/g, '').includes('__'),
      ruta,
      'un botón no lleva detrás su traducción entre paréntesis',
    )
    pedir(
      idioma === 'es' || texto !== original || (texto.match(/\p{L}+/gu) ?? []).length < 4,
      ruta,
      'sigue en español',
    )
    for (const [mal, fallo, leer = visible] of TIPOGRAFIA[idioma]) pedir(!mal.test(leer(texto)), ruta, fallo)
    for (const [donde, latino, asiatico] of CABEN) {
      const caben = cjk ? asiatico : latino
      pedir(!donde.test(ruta) || [...texto].length <= caben, ruta, `no cabe: más de ${caben} letras`)
    }
    pedir(!/\bmeta\.(.+\.)?titulo$/.test(ruta) || /Velmot/.test(texto), ruta, 'no nombra a Velmot')
  }

  // Lo que va de un texto a otro se mira cuando están todos
  if (porEscribir.length > 0) return [...fallos, ...porEscribir]

  for (const [una, otra, ...aparte] of IGUALES)
    pedir(aparte.includes(idioma) || de(una) === de(otra), una, `no es igual que ${otra}, «${de(otra)}»`)
  for (const [uno, varios, ...invariables] of PAREJAS) {
    const igual = cjk || invariables.includes(idioma)
    pedir((de(uno) === de(varios)) === igual, uno, `${igual ? 'no es' : 'es'} igual que ${varios}`)
  }
  const { precios, cuentas, sala } = tabla
  pedir(
    precios.asuntoEmpresa === `Velmot ${precios.planes.empresa.nombre}`,
    'precios.asuntoEmpresa',
    'no es «Velmot» y el nombre del plan',
  )
  pedir(
    cuentas.restablecer.caducado.includes(cuentas.meta.recuperar.titulo.split(' · ')[0] as string),
    'cuentas.restablecer.caducado',
    'no nombra la página de cuentas.meta.recuperar.titulo',
  )
  const normal = (texto = '') => texto.replace(/[\u00A0\u202F]/g, ' ')
  pedir(
    normal(precios.planes.equipo.destacados[1]).includes(MIL[idioma]),
    'precios.planes.equipo.destacados[1]',
    `no dice «${MIL[idioma]}»`,
  )
  const descuento = ['es', 'de', 'fr'].includes(idioma) ? '\u221220 %' : '\u221220%'
  pedir(normal(precios.descuentoAnual) === descuento, 'precios.descuentoAnual', `no es «${descuento}»`)

  return [...fallos, ...fallosDeNube(sala), ...fallosDeBusqueda(tabla), ...repetidos(tabla)]
}

function fallosDeForma(t: Hojas, es: Hojas): string[] {
  const faltan = [...es.keys()].filter(ruta => !t.has(ruta)).map(ruta => `${ruta}: falta`)
  const sobran = [...t.keys()].filter(ruta => !es.has(ruta)).map(ruta => `${ruta}: sobra`)
  if (faltan.length + sobran.length > 0) return [...faltan, ...sobran]
  const orden = [...es.keys()]
  const fuera = [...t.keys()].find((ruta, i) => ruta !== orden[i])
  return fuera ? [`${fuera}: no está en el orden de la tabla española`] : []
}

/** La nube de la portada crece siempre igual: empieza con 5 palabras, y la primera gana con 4 votos. */
function fallosDeNube({ nube }: TextosWeb['sala']): string[] {
  return (['fiesta', 'pro'] as const).flatMap(ambiente => {
    const { base, rondas } = nube[ambiente]
    const todas = [...base, ...rondas]
    const ganadora = todas.filter(palabra => palabra === base[0]).length
    const bien =
      [base[1], rondas[0], rondas[2]].every(palabra => palabra === base[0]) &&
      ganadora === 4 &&
      new Set(base).size === 5 &&
      new Set(todas).size === (ambiente === 'fiesta' ? 6 : 7) &&
      (ambiente === 'pro' || rondas[1] === base[5])
    return bien ? [] : [`sala.nube.${ambiente}: las palabras no se repiten donde en español`]
  })
}

/** Los ejemplos del buscador encuentran algo, y el QR, sus tres artículos. */
function fallosDeBusqueda({ ayuda }: TextosWeb): string[] {
  const buscar = (consulta: string) => buscarArticulos(ayuda, consulta).map(articulo => articulo.id)
  const consultas = (ayuda.buscarPista.split(/[:：]/)[1] ?? '')
    .split(/[,、]/)
    .map(c => c.replace('…', '').trim())
  const fallos = consultas
    .filter(consulta => !consulta || buscar(consulta).length === 0)
    .map(consulta => `ayuda.buscarPista: «${consulta}» no encuentra nada`)
  const conQr = `${buscar(consultas[0] ?? '')}`
  if (consultas.length !== 3) fallos.push('ayuda.buscarPista: no da tres ejemplos')
  if (conQr !== 'presentar,unirse,busqueda')
    fallos.push(`ayuda.articulos: «${consultas[0]}» encuentra [${conQr}], no [presentar,unirse,busqueda]`)
  return fallos
}

/** Las páginas distinguen los elementos de una lista por su texto. Las palabras de la nube sí se repiten. */
function repetidos(nodo: unknown, ruta = ''): string[] {
  if (typeof nodo !== 'object' || nodo === null || ruta.startsWith('sala.nube')) return []
  const dentro = Object.entries(nodo).flatMap(([clave, hijo]) =>
    repetidos(hijo, Array.isArray(nodo) ? `${ruta}[${clave}]` : ruta ? `${ruta}.${clave}` : clave),
  )
  if (!Array.isArray(nodo)) return dentro
  const nombres = nodo.map(x => x.id ?? x.nombre ?? x.quien ?? x.pregunta ?? x.titulo ?? x)
  return [
    ...nombres.flatMap((x, i) => (nombres.indexOf(x) === i ? [] : [`${ruta}[${i}]: repite «${x}»`])),
    ...dentro,
  ]
}
