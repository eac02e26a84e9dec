/** Resultados de mentira, pero creíbles, para ver una diapositiva antes de que haya público. */
import type { Diapositiva, DiapositivaDe, Opcion } from '#shared/diapositivas'
import { DATOS_TIPO, tienePuntos } from '#shared/diapositivas'
import type { Punto } from '#shared/geometria'
import { pinDentro } from '#shared/geometria'
import { COLORES_NOTA, decimalesDe } from '#shared/respuestas'
import type { GrupoTextos, NotaResultado, Resultados, ResultadosDe, TextoResultado } from '#shared/resultados'
import type { PreguntaPublico } from '#shared/sesion'
import { cortar } from '#shared/textos'
import { acotar, redondear, suma } from '@/components/resultados/cifras'
import { type Azar, azarConSemilla, elegir, elegirPonderado, pesosAzar, repartir, ruidoNormal } from './azar'
import {
  dibujoSimulado,
  FALLOS_SIMULADOS,
  NOTAS_SIMULADAS,
  PALABRAS_SIMULADAS,
  PREGUNTAS_SIMULADAS,
  persona,
  TEXTOS_SIMULADOS,
} from './publico'

/**
 * Each image carries a whole SVG in its data URL, so their number stops here however many people
 * answer.
 */
const MAX_IMAGENES = 24
const MAX_NOTAS = 40

interface OpcionesSimulacion {
  /** Cuántas personas responden. */
  n: number
  semilla: number
}

/**
 * `contenido` is the one type whose result is null even with people in the room.
 */
export const admiteSimulacion = (d: Pick<Diapositiva, 'tipo'>) => d.tipo !== 'contenido'

/** Lo que va detrás de una cantidad: «3 votos simulados». */
export function etiquetaSimuladas({ tipo }: Pick<Diapositiva, 'tipo'>, cantidad: number) {
  // Exactly one takes the singular; zero is plural.
  if (tipo === 'preguntas') return cantidad === 1 ? 'pregunta simulada' : 'preguntas simuladas'
  if (DATOS_TIPO[tipo].resultados === 'conteo') return cantidad === 1 ? 'voto simulado' : 'votos simulados'
  return cantidad === 1 ? 'respuesta simulada' : 'respuestas simuladas'
}

/** Con la misma diapositiva, cantidad y semilla, siempre lo mismo. */
export function simularResultados(d: Diapositiva, { n, semilla }: OpcionesSimulacion): Resultados | null {
  // Leaving here guarantees at least one person below, which the divisions by `n` and the averages
  // rely on.
  if (n <= 0) return null
  // One generator feeds the whole result, so the order of the draws is part of it. Of the id only
  // its length counts.
  const azar = azarConSemilla(7919 * semilla + 31 * d.id.length)
  switch (d.tipo) {
    case 'eleccion':
      return { tipo: 'conteo', conteo: simularConteo(azar, d, n, d.correctas), correctas: d.correctas }
    case 'sondeo':
      return { tipo: 'conteo', conteo: simularConteo(azar, d, n) }
    case 'verdadero_falso': {
      // Between 55 % and 85 % get it right. With 20 people and a draw of 0.5, 14 do: if the
      // statement is false, `f` takes those 14 and `v` the other 6.
      const bien = Math.round(n * (0.55 + 0.3 * azar()))
      const v = d.correcta ? bien : n - bien
      return { tipo: 'conteo', conteo: { v, f: n - v }, correctas: [d.correcta ? 'v' : 'f'] }
    }
    case 'escribe': {
      // Blank entries go first; otherwise one could be drawn as a correct answer with no text.
      const aceptadas = d.aceptadas.filter(a => a.trim())
      return simularTextos(d, n, () => {
        const correcta = aceptadas.length > 0 && azar() < 0.6
        return { texto: elegir(azar, correcta ? aceptadas : FALLOS_SIMULADOS), correcta }
      })
    }
    case 'abierta':
      return simularTextos(d, n, () => ({ texto: elegir(azar, TEXTOS_SIMULADOS) }))
    case 'nube':
      return simularPalabras(azar, n * d.maxPalabras)
    case 'deslizador':
      return simularNumeros(azar, d, n)
    case 'ordenar':
      // Strength falls by 0.8 per position: four elements get 3.2, 2.4, 1.6 and 0.8. Against the
      // noise in `simularOrden`, the right order tends to win while neighbours still swap in some
      // answers.
      return {
        tipo: 'orden',
        puntuacion: simularOrden(
          azar,
          d.elementos,
          d.elementos.map((_, k) => (d.elementos.length - k) * 0.8),
          n,
        ),
        correcto: d.elementos.map(e => e.id),
      }
    case 'ranking':
      // There is no right order here, so the strengths are random, from 0.3 to 2.
      return {
        tipo: 'orden',
        puntuacion: simularOrden(azar, d.opciones, pesosAzar(azar, d.opciones.length), n),
      }
    case 'escala':
      return simularEscalas(azar, d, n)
    case 'reparte100':
      return simularReparto(azar, d, n)
    case 'cuadrante':
      return simularCuadrante(azar, d, n)
    case 'dibujo':
      return { tipo: 'dibujos', dibujos: simularImagenes(azar, d, n, 6) }
    case 'pin':
      return simularPines(azar, d, n)
    case 'pizarra':
      return simularNotas(azar, d, n)
    case 'busqueda':
      return simularBusqueda(azar, d, n)
    case 'foto':
      // The avatar follows the same condition as the `apodo` that `simularImagenes` adds, so an
      // anonymous slide shows neither.
      return {
        tipo: 'fotos',
        etapa: 'votando',
        fotos: simularImagenes(azar, d, n, 8).map((foto, i) => ({
          ...foto,
          ...(!d.anonima && { avatar: persona(i).avatar }),
          estado: 'aprobada',
        })),
      }
    case 'preguntas':
      // The questions themselves come from `simularPreguntas`.
      return { tipo: 'ninguno' }
    case 'contenido':
      return null
  }
}

export function simularPreguntas(d: Diapositiva, { n, semilla }: OpcionesSimulacion): PreguntaPublico[] {
  if (d.tipo !== 'preguntas') return []
  const azar = azarConSemilla(104_729 * semilla + 17)
  // Read once so that the questions stay exactly 30 seconds apart, the first being the newest.
  const ahora = Date.now()
  return lista(n, i => ({
    id: persona(i).id,
    texto: PREGUNTAS_SIMULADAS[i % PREGUNTAS_SIMULADAS.length] as string,
    apodo: d.anonima ? null : persona(i).nombre,
    votos: d.votos ? Math.floor(12 * azar()) : 0,
    estado: 'visible',
    creadaEn: ahora - 30_000 * i,
  }))
}

/**
 * Calls `hacer` in index order, which matters because many callbacks draw from `azar`.
 */
const lista = <T>(n: number, hacer: (i: number) => T) =>
  Array.from({ length: Math.max(0, n) }, (_, i) => hacer(i))
/**
 * Needs at least one number, since it divides by the length.
 */
const media = (numeros: number[]) => suma(numeros) / numeros.length
/**
 * Runs `valor` in the order of the entries, one call each; a repeated id would keep the last
 * value.
 */
const porId = <T>(entradas: Opcion[], valor: (o: Opcion, i: number) => T) =>
  Object.fromEntries(entradas.map((o, i) => [o.id, valor(o, i)]))

/** Una sala creíble: aciertan de la mitad a dos tercios, y los demás se reparten entre lo que queda. */
function simularConteo(
  azar: Azar,
  { opciones, multiple }: DiapositivaDe<'eleccion' | 'sondeo'>,
  n: number,
  correctas: string[] = [],
) {
  const buenas = opciones.filter(o => correctas.includes(o.id)).length
  const malas = opciones.length - buenas
  // Wrong options weigh about 1 each, and the right ones together weigh 1 to 2 times the number of
  // wrong ones. With one right and three wrong that is 3 to 6 against about 3, so half to two
  // thirds. The minimum of 1 keeps the weights above zero when every option is right, and with
  // none right the division by `buenas` is not reached.
  const pesos = opciones.map(({ id }) =>
    correctas.includes(id) ? ((1 + azar()) * Math.max(1, malas)) / buenas : 0.5 + azar(),
  )
  const conteo: Record<string, number> = porId(opciones, () => 0)
  // All weights are already drawn, and `repartir` gives the same sequence plus one for a larger
  // `n`, so an extra person does not move the earlier votes.
  for (const primera of repartir(n, pesos)) {
    const elegidas = new Set([primera])
    // The second pick may land on the first one; the set then leaves a single vote, so nobody
    // votes twice for the same option.
    if (multiple && azar() < 0.4) elegidas.add(elegirPonderado(azar, pesos))
    for (const k of elegidas) {
      const id = opciones[k]?.id
      // With no options both pickers return -1, which finds no id and counts nothing.
      if (id !== undefined) conteo[id] = (conteo[id] ?? 0) + 1
    }
  }
  return conteo
}

/** Cada imagen, con menos de `tope` votos. */
const simularImagenes = (azar: Azar, d: Diapositiva, n: number, tope: number) =>
  lista(Math.min(n, MAX_IMAGENES), i => ({
    id: persona(i).id,
    imagen: dibujoSimulado(azar),
    ...(!d.anonima && { apodo: persona(i).nombre }),
    votos: Math.floor(tope * azar()),
  }))

function simularTextos(
  d: DiapositivaDe<'escribe' | 'abierta'>,
  n: number,
  escribir: () => Pick<TextoResultado, 'texto' | 'correcta'>,
): ResultadosDe<'textos'> {
  // `escribir` runs once per person. The text is cut before grouping, so the groups are made from
  // what is shown.
  const textos = lista(n, (i): TextoResultado => {
    const { texto, ...resto } = escribir()
    return {
      id: persona(i).id,
      texto: cortar(texto, d.maxCaracteres),
      ...(!d.anonima && { apodo: persona(i).nombre }),
      ...resto,
    }
  })
  const grupos = new Map<string, GrupoTextos>()
  for (const { texto, correcta } of textos) {
    // Case does not separate answers: «Sol» and «sol» form one group of 2 that keeps the spelling,
    // and the `correcta`, of whichever came first.
    const clave = texto.toLowerCase()
    const grupo = grupos.get(clave) ?? { texto, veces: 0, ...(correcta !== undefined && { correcta }) }
    grupos.set(clave, { ...grupo, veces: grupo.veces + 1 })
  }
  const agrupado = [...grupos.values()]
  // The sort is stable: tied groups stay in order of appearance.
  return { tipo: 'textos', textos, agrupado: agrupado.toSorted((a, b) => b.veces - a.veces) }
}

function simularPalabras(azar: Azar, cuantas: number): ResultadosDe<'palabras'> {
  // Weights 1, 1/2, 1/3…: the first word comes out about twice as often as the second and takes
  // some 31 % of the total.
  const pesos = PALABRAS_SIMULADAS.map((_, k) => 1 / (k + 1))
  const veces = new Map<string, number>()
  for (let i = 0; i < cuantas; i++) {
    const texto = PALABRAS_SIMULADAS[elegirPonderado(azar, pesos)] as string
    veces.set(texto, (veces.get(texto) ?? 0) + 1)
  }
  const palabras = [...veces].map(([texto, v]) => ({ texto, veces: v }))
  return { tipo: 'palabras', palabras: palabras.toSorted((a, b) => b.veces - a.veces) }
}

function simularNumeros(azar: Azar, d: DiapositivaDe<'deslizador'>, n: number): ResultadosDe<'numerico'> {
  // The minimum of 1 keeps some spread in the noise on a very narrow range.
  const rango = Math.max(1, d.max - d.min)
  // A null becomes undefined, so the result below leaves out both `correcto` and `tolerancia`.
  const correcto = tienePuntos(d) ? (d.correcto ?? undefined) : undefined
  // Without a right value, the answers gather around a point between 30 % and 70 % of the range.
  const centro = correcto ?? d.min + rango * (0.3 + 0.4 * azar())
  // Guards the division that snaps values to the step.
  const paso = d.paso > 0 ? d.paso : 1
  const valores = lista(n, () => {
    const valor = acotar(centro + ruidoNormal(azar) * rango * 0.15, d.min, d.max)
    // Steps count from `min`: with 0 and a step of 5, 43 becomes 5 × round(8.6) = 45. Rounding to
    // 3 decimals removes floating-point residue.
    return redondear(d.min + paso * Math.round((valor - d.min) / paso), 3)
  })
  return {
    tipo: 'numerico',
    valores,
    media: redondear(media(valores), Math.max(...valores.map(decimalesDe))),
    ...(correcto !== undefined && { correcto, tolerancia: d.tolerancia }),
  }
}

/** Cada persona ordena a su manera, pero casi todas se parecen a `fuerzas`. */
function simularOrden(azar: Azar, entradas: Opcion[], fuerzas: number[], n: number) {
  // Starting at zero keeps an entry in the result even if everyone puts it last.
  const puntos: Record<string, number> = porId(entradas, () => 0)
  for (let i = 0; i < n; i++) {
    // `map` makes a new array, so sorting in place leaves the slide's entries alone.
    const orden = entradas
      .map(({ id }, k) => ({ id, gusto: (fuerzas[k] ?? 0) + 0.6 * ruidoNormal(azar) }))
      .sort((a, b) => b.gusto - a.gusto)
    // The first of four gets 3 points, then 2, 1 and 0, so each person hands out 6.
    for (const [j, { id }] of orden.entries()) puntos[id] = (puntos[id] ?? 0) + entradas.length - 1 - j
  }
  return puntos
}

function simularEscalas(azar: Azar, d: DiapositivaDe<'escala'>, n: number): ResultadosDe<'escalas'> {
  // Drawn once and kept, because the averages and the distribution must describe the same answers.
  const notas = porId(d.afirmaciones, () => {
    const centro = 1 + azar() * (d.max - 1)
    return lista(n, () => Math.round(acotar(centro + ruidoNormal(azar) * d.max * 0.18, 1, d.max)))
  })
  // Index 0 of `distribucion` counts the 1s. With a maximum of 5, the notes 4, 5 and 4 give 0, 0,
  // 0, 2, 1 and an average of 4.33.
  return {
    tipo: 'escalas',
    medias: porId(d.afirmaciones, o => media(notas[o.id] ?? [])),
    distribucion: porId(d.afirmaciones, o =>
      lista(d.max, valor => (notas[o.id] ?? []).filter(v => v === valor + 1).length),
    ),
  }
}

function simularReparto(azar: Azar, d: DiapositivaDe<'reparte100'>, n: number): ResultadosDe<'reparto'> {
  const base = pesosAzar(azar, d.opciones.length)
  const totales: Record<string, number> = porId(d.opciones, () => 0)
  for (let i = 0; i < n; i++) {
    // Everyone shares `base`, scaled per option by 0.3 to 1.3, so people differ but the room has
    // favourites.
    const pesos = base.map(b => b * (0.3 + azar()))
    const total = suma(pesos)
    let quedan = d.total
    for (const [k, { id }] of d.opciones.entries()) {
      // The last option takes what is left, which absorbs the rounding: 100 among three equal
      // weights gives 33, 33 and 34.
      const ultima = k === d.opciones.length - 1
      const parte = ultima ? quedan : Math.round(((pesos[k] ?? 0) / total) * d.total)
      totales[id] = (totales[id] ?? 0) + Math.max(0, parte)
      quedan -= parte
    }
  }
  return { tipo: 'reparto', totales, medias: porId(d.opciones, o => redondear((totales[o.id] ?? 0) / n, 1)) }
}

function simularCuadrante(azar: Azar, d: DiapositivaDe<'cuadrante'>, n: number): ResultadosDe<'cuadrante'> {
  const rango = d.max - d.min
  const puntos = porId(d.elementos, (): Punto[] => {
    // Centres stay between 15 % and 85 % of the range. They are drawn once per element, outside
    // the list of people, so that its points form a cluster.
    const centro = () => d.min + rango * (0.15 + 0.7 * azar())
    const [cx, cy] = [centro(), centro()]
    const cerca = (c: number) => redondear(acotar(c + ruidoNormal(azar) * rango * 0.12, d.min, d.max), 1)
    return lista(n, () => ({ x: cerca(cx), y: cerca(cy) }))
  })
  const medias = porId(d.elementos, o => ({
    x: media((puntos[o.id] ?? []).map(p => p.x)),
    y: media((puntos[o.id] ?? []).map(p => p.y)),
  }))
  return { tipo: 'cuadrante', puntos, medias }
}

function simularPines(azar: Azar, d: DiapositivaDe<'pin'>, n: number): ResultadosDe<'pines'> {
  const zona = tienePuntos(d) ? d.zonaCorrecta : null
  // With no scored zone, the pins gather around a random point in the middle half of the image.
  const diana = zona ?? { x: 0.25 + 0.5 * azar(), y: 0.25 + 0.5 * azar() }
  const cerca = (c: number) => acotar(c + 0.07 * ruidoNormal(azar), 0, 1)
  // Three in ten fall anywhere; the rest land near the target, clamped to the image's 0 to 1
  // coordinates.
  const pines = lista(n * d.maxPines, () =>
    azar() < 0.3 ? { x: azar(), y: azar() } : { x: cerca(diana.x), y: cerca(diana.y) },
  )
  if (!zona) return { tipo: 'pines', pines }
  const dentro = pines.filter(p => pinDentro(p, zona, d.proporcion)).length
  // A percentage of pins, not of people: 31 inside out of 50 gives 62.
  return { tipo: 'pines', pines, zonaCorrecta: zona, aciertos: Math.round((100 * dentro) / pines.length) }
}

/** Las notas van en huecos de una rejilla, por turnos entre las zonas, para que no se tapen; pocas, a sus anchas. */
function simularNotas(azar: Azar, d: DiapositivaDe<'pizarra'>, n: number): ResultadosDe<'notas'> {
  // A board without zones is treated as a single one that covers it all.
  const zonas = d.zonas.length ? d.zonas : [{ id: 'z', nombre: '', x: 0, y: 0, ancho: 1, alto: 1 }]
  // One or two notes per person, up to the limit: 12 people with `maxNotas` 5 leave 24.
  const cuantas = Math.min(n * Math.max(1, Math.min(d.maxNotas, 2)), MAX_NOTAS)
  const porZona = Math.ceil(cuantas / zonas.length)
  const huecos = zonas.flatMap(z => {
    // A slot needs 0.16 of width and 0.2 of height, below a strip of 0.08 left free at the top. A
    // zone of 0.5 by 0.5 fits 3 columns and 2 rows.
    const maxColumnas = Math.max(1, Math.floor(z.ancho / 0.16))
    const maxFilas = Math.max(1, Math.floor((z.alto - 0.08) / 0.2))
    // Chooses roomy rows when they suffice. In that 0.5 by 0.5 zone, 3 notes go in one row of 3; 4
    // no longer fit in one row, so the full grid of 2 by 3 is used.
    const holgadas = acotar(Math.round(Math.sqrt((porZona * z.alto) / (2 * z.ancho))), 1, maxFilas)
    const [filas, columnas] =
      porZona > holgadas * maxColumnas ? [maxFilas, maxColumnas] : [holgadas, Math.ceil(porZona / holgadas)]
    return lista(columnas * filas, s => ({
      turno: s,
      zonaId: z.id,
      x: z.x + (z.ancho * ((s % columnas) + 0.5)) / columnas,
      y: z.y + 0.08 + ((z.alto - 0.08) * (Math.floor(s / columnas) + 0.5)) / filas,
    }))
  })
  // Sorting by turn takes the first slot of every zone, then the second, and so on. If there are
  // fewer slots than notes, the surplus is dropped: 40 notes over four such zones leave 24.
  const notas = huecos
    .toSorted((a, b) => a.turno - b.turno)
    .slice(0, cuantas)
    .map(
      ({ zonaId, x, y }, j): NotaResultado => ({
        id: persona(j).id,
        texto: elegir(azar, NOTAS_SIMULADAS),
        x: x + (azar() - 0.5) * 0.015,
        y: y + (azar() - 0.5) * 0.015,
        color: elegir(azar, COLORES_NOTA),
        autor: d.anonima ? null : persona(j).nombre,
        votos: d.votosPorPersona > 0 ? Math.floor(6 * azar()) : 0,
        grupoId: null,
        zonaId,
      }),
    )
  return { tipo: 'notas', notas, grupos: [], etapa: d.votosPorPersona > 0 ? 'votando' : 'cerrada' }
}

function simularBusqueda(azar: Azar, d: DiapositivaDe<'busqueda'>, n: number): ResultadosDe<'busqueda'> {
  // The `+ 1` lets a clue be found by anyone from nobody to all `n`.
  const pistas = d.pistas.map(({ id, nombre }) => ({
    id,
    nombre: nombre || 'Pista',
    encontradas: Math.floor(azar() * (n + 1)),
  }))
  const marcador = lista(n, i => {
    const encontradas = Math.floor(azar() * (pistas.length + 1))
    return { ...persona(i), puntos: 100 * encontradas, encontradas }
  }).sort((a, b) => b.puntos - a.puntos)
  const ahora = Date.now()
  // The top three of the scoreboard, 15 seconds apart. With no clues the remainder is NaN, no clue
  // is found and the list stays empty.
  const ultimos = marcador.slice(0, 3).flatMap(({ nombre }, j) => {
    const pista = pistas[j % pistas.length]
    return pista ? { quien: nombre, pista: pista.nombre, en: ahora - 15_000 * j } : []
  })
  return { tipo: 'busqueda', pistas, marcador, ultimos }
}
