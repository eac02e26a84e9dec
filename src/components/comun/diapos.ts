/** Diapositivas y presentaciones por estrenar, copias y el catálogo de tipos que ofrece el editor. */
import {
  type Diapositiva,
  type DiapositivaDe,
  type Opcion,
  type Pista,
  puedePuntuar,
  type TipoDiapositiva,
} from '#shared/diapositivas'
import { zonasPorDefecto } from '#shared/pizarra'
import { AJUSTES_POR_DEFECTO, type Presentacion, type TipoPresentacion } from '#shared/presentaciones'
import type { Ambiente } from '#shared/temas'
import { conAmbiente } from './ambiente'

/** Cómo llama el editor a cada tipo, y en qué consiste. */
export const TIPOS_DIAPOSITIVA: Record<TipoDiapositiva, { nombre: string; ayuda: string }> = {
  eleccion: { nombre: 'Elige', ayuda: 'Elegir entre varias opciones' },
  verdadero_falso: { nombre: 'Verdadero o falso', ayuda: 'Una frase que es cierta o no' },
  escribe: { nombre: 'Escribe', ayuda: 'Una respuesta corta, escrita' },
  ordenar: { nombre: 'Ordena', ayuda: 'Varias cosas que poner en orden' },
  deslizador: { nombre: 'Deslizador', ayuda: 'Un número entre dos extremos' },
  pin: { nombre: 'Pin en imagen', ayuda: 'Señalar un punto de una imagen' },
  sondeo: { nombre: 'Sondeo', ayuda: 'Qué prefiere el público' },
  nube: { nombre: 'Nube de palabras', ayuda: 'Palabras que crecen al repetirse' },
  abierta: { nombre: 'Respuesta abierta', ayuda: 'Un muro de ideas' },
  escala: { nombre: 'Escalas', ayuda: 'Una nota para cada afirmación' },
  ranking: { nombre: 'Ranking', ayuda: 'Las opciones, de más a menos' },
  reparte100: { nombre: 'Reparte 100', ayuda: 'Puntos que repartir entre las opciones' },
  cuadrante: { nombre: 'Cuadrante', ayuda: 'Cada elemento, entre dos ejes' },
  preguntas: { nombre: 'Preguntas del público', ayuda: 'El público pregunta y vota' },
  pizarra: { nombre: 'Pizarra de notas', ayuda: 'Notas que se colocan y se votan' },
  dibujo: { nombre: 'Dibujo', ayuda: 'Dibujos hechos en el móvil' },
  foto: { nombre: 'Caza de fotos', ayuda: 'Fotos de un reto, con el móvil' },
  busqueda: { nombre: 'Búsqueda de pistas', ayuda: 'Encontrar códigos QR escondidos' },
  contenido: { nombre: 'Contenido', ayuda: 'Texto e imagen para contar algo' },
}

/**
 * Thirty-six symbols: Math.floor(Math.random() * 36) gives 0 to 35, so the index stays inside the
 * string.
 */
const LETRAS = '0123456789abcdefghijklmnopqrstuvwxyz'

/** El prefijo y ocho letras al azar: «d» para diapositivas, «o» para opciones, «p» para pistas. */
export const nuevoId = (prefijo: string) =>
  prefijo + Array.from({ length: 8 }, () => LETRAS[Math.floor(Math.random() * LETRAS.length)]).join('')

/**
 * The callback runs once per option, so each gets its own object and id. Filling the array with
 * one object would make all of them change together.
 */
const vacias = (n: number): Opcion[] => Array.from({ length: n }, () => ({ id: nuevoId('o'), texto: '' }))

/**
 * The number only goes into the visible name: 1 gives «Pista 1». What identifies the clue is its
 * id.
 */
export const nuevaPista = (n: number): Pista => ({
  id: nuevoId('p'),
  nombre: `Pista ${n}`,
  texto: '',
  puntos: 100,
  codigo: '', // lo pone el servidor al guardar
  pregunta: null,
  ubicacion: null,
})

/** Lo propio de cada tipo recién creado. */
const CAMPOS: {
  /**
   * Functions and not plain values, so that each slide gets fresh arrays and fresh option ids. The
   * type asks for one per slide type and leaves out the fields that nuevaDiapositiva fills in
   * itself.
   */
  [T in TipoDiapositiva]: () => Omit<DiapositivaDe<T>, 'id' | 'tipo' | 'titulo' | 'tiempo' | 'puntos'>
} = {
  // No option is correct until someone marks it.
  eleccion: () => ({ opciones: vacias(4), correctas: [], multiple: false }),
  verdadero_falso: () => ({ correcta: true }),
  escribe: () => ({ aceptadas: [], maxCaracteres: 20 }),
  ordenar: () => ({ elementos: vacias(3) }),
  deslizador: () => ({ min: 0, max: 100, paso: 1, correcto: null, tolerancia: 0 }),
  sondeo: () => ({ opciones: vacias(3), multiple: false }),
  nube: () => ({ maxPalabras: 1 }),
  abierta: () => ({ maxCaracteres: 200 }),
  escala: () => ({ afirmaciones: vacias(2), min: 1, max: 5, etiquetaMin: 'Nada', etiquetaMax: 'Mucho' }),
  ranking: () => ({ opciones: vacias(3) }),
  reparte100: () => ({ opciones: vacias(3), total: 100 }),
  cuadrante: () => ({ elementos: vacias(2), ejeX: 'Esfuerzo', ejeY: 'Impacto', min: 0, max: 10 }),
  preguntas: () => ({ votos: true }),
  contenido: () => ({ cuerpo: '', diseno: 'texto' }),
  dibujo: () => ({ consigna: '' }),
  pin: () => ({ imagenFondo: '', proporcion: 4 / 3, maxPines: 1, zonaCorrecta: null }),
  // The zones are those of the «plantilla» named above them, so change both together.
  pizarra: () => ({
    plantilla: 'libre',
    zonas: zonasPorDefecto('libre'),
    maxNotas: 3,
    votosPorPersona: 3,
  }),
  // Starts with one clue, since the list is what the audience looks for. «trampas» holds ids of
  // clues from that same list, not clues.
  busqueda: () => ({
    pistas: [nuevaPista(1)],
    enOrden: false,
    brujula: false,
    trampas: [],
  }),
  foto: () => ({ reto: '', ganar: 'votos', maxFotos: 1 }),
}

/**
 * Joins the common fields with those that CAMPOS creates for the type. The cast is needed because
 * TypeScript cannot tie the result of CAMPOS[tipo] to the value of «tipo», so a wrong field here
 * would not be caught when compiling.
 */
export function nuevaDiapositiva(
  tipo: TipoDiapositiva,
  tipoPresentacion: TipoPresentacion = 'reto',
  ambiente: Ambiente = 'fiesta',
): Diapositiva {
  // Both conditions are needed: «eleccion» in a «reto» gets 20 and 1000, but null and 0 in a
  // «charla», and a «sondeo» gets null and 0 even in a «reto».
  const puntua = tipoPresentacion === 'reto' && puedePuntuar(tipo)
  // When false, the spread below adds nothing, and «grafico» is absent instead of holding a false
  // value.
  const enColumnas = ambiente === 'pro' && (tipo === 'eleccion' || tipo === 'sondeo')
  return {
    id: nuevoId('d'),
    tipo,
    titulo: '',
    tiempo: puntua ? 20 : null,
    puntos: puntua ? 1000 : 0,
    ...(enColumnas && { grafico: 'columnas' }),
    ...CAMPOS[tipo](),
  } as Diapositiva
}

/** Copias con ids nuevos. Cada enlace sigue a su copia o, si la otra diapositiva no va en la lista, se pierde. */
export function duplicarDiapositivas(lista: Diapositiva[]): Diapositiva[] {
  // All the new ids are given out before copying anything, so a link also finds its copy when that
  // slide comes later in the list. The ids received must differ: two equal ones would end up with
  // the same new id.
  const ids = new Map(lista.map(d => [d.id, nuevoId('d')]))
  return lista.map(d => {
    // A deep copy, so that editing the options or clues of one slide does not touch the other. The
    // old link is taken out here because the spread below would otherwise carry it along.
    const { vinculadaA, ...copia } = structuredClone(d)
    // Undefined both when there was no link and when its target is not in the list. With A and B
    // linked to A, the copy of B gets the new id of A; with B alone, it gets no link.
    const enlace = vinculadaA && ids.get(vinculadaA)
    const nueva = { ...copia, id: ids.get(d.id), ...(enlace && { vinculadaA: enlace }) } as Diapositiva
    return nueva.tipo === 'busqueda' ? conPistasNuevas(nueva) : nueva
  })
}

/** Con el mismo id, las dos búsquedas se quitarían el código, y las tarjetas impresas dejarían de valer. */
function conPistasNuevas(d: DiapositivaDe<'busqueda'>): Diapositiva {
  // Old clue id to new one, used twice: for the clues themselves and for the traps that name them.
  // A trap whose clue is not in the slide finds nothing here and drops out of the list.
  const ids = new Map(d.pistas.map(p => [p.id, nuevoId('p')]))
  return {
    ...d,
    pistas: d.pistas.map(p => ({ ...p, id: ids.get(p.id) as string, codigo: '' })),
    trampas: d.trampas.flatMap(id => ids.get(id) ?? []),
  }
}

/**
 * Title and emoji of a new presentation, by type and then by ambiente. The nested Record leaves no
 * combination without its own.
 */
const ESTRENOS: Record<TipoPresentacion, Record<Ambiente, Pick<Presentacion, 'titulo' | 'emoji'>>> = {
  reto: {
    fiesta: { titulo: 'Mi reto', emoji: '🏆' },
    pro: { titulo: 'Mi cuestionario', emoji: '🎯' },
  },
  charla: {
    fiesta: { titulo: 'Mi charla', emoji: '💬' },
    pro: { titulo: 'Mi sesión', emoji: '📊' },
  },
}

/** Una presentación por guardar: el id y las fechas los pone el servidor. */
export const nuevaPresentacion = (
  tipo: TipoPresentacion,
  ambiente: Ambiente = 'fiesta',
): Pick<Presentacion, 'titulo' | 'tipo' | 'emoji' | 'diapositivas' | 'ajustes'> => ({
  ...ESTRENOS[tipo][ambiente],
  tipo,
  diapositivas: [nuevaDiapositiva(tipo === 'reto' ? 'eleccion' : 'sondeo', tipo, ambiente)],
  ajustes: conAmbiente({ ...AJUSTES_POR_DEFECTO, equipos: { ...AJUSTES_POR_DEFECTO.equipos } }, ambiente),
})
