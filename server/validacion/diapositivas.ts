/** Una diapositiva que llega de fuera, en la forma en que se guarda. */
import { nanoid } from 'nanoid'
import {
  DISENOS,
  type Diapositiva,
  type DiapositivaBase,
  type DiapositivaPin,
  IDIOMAS,
  type Muro,
  PLANTILLAS_PIZARRA,
  puedePuntuar,
  type TextosTraducidos,
  TIPOS,
  type TipoDiapositiva,
} from '#shared/diapositivas'
import { MAX_ACEPTADAS, MAX_LETRAS, MAX_OPCIONES, RANGOS, rangoTiempo } from '#shared/limites'
import { comoRegistro, cortar, esRegistro, type Registro } from '#shared/textos'
import { ErrorValidacion } from '../errores'
import {
  acotar,
  comoLista,
  enteroEntre,
  esFinito,
  falta,
  idDado,
  numeroEntre,
  sinAusentes,
  textoConAlgo,
  textoHasta,
  unoDe,
} from './campos'
import { normalizarBusqueda, normalizarFoto } from './caza'
import { leerImagen } from './imagenes'
import { leerOpciones } from './opciones'
import { leerZonas } from './pizarra'

/** `indice`, desde 0, solo sirve para los mensajes. */
export function normalizarDiapositiva(x: unknown, indice: number): Diapositiva {
  const donde = `diapositiva ${indice + 1}`
  if (!esRegistro(x)) throw new ErrorValidacion(`La ${donde} no es válida.`)
  // The type is settled before the rest because the time range, the points and the branch of the
  // switch depend on it.
  const tipo = unoDe(TIPOS, x.tipo)
  if (!tipo) throw new ErrorValidacion(`La ${donde} tiene un tipo desconocido.`)
  // The shared fields are read before those of the type, so a slide with a bad image and bad
  // options fails with the message about the image.
  const base = leerComun(x, tipo, donde)
  // The same name picks the field and labels its errors: 'elementos' on the slide with index 2 is
  // reported as "elementos (diapositiva 3)".
  const opciones = (campo: 'opciones' | 'elementos' | 'afirmaciones', maximo: number) =>
    leerOpciones(x[campo], `${campo} (${donde})`, maximo)
  switch (tipo) {
    case 'eleccion': {
      const lista = opciones('opciones', MAX_OPCIONES)
      const multiple = x.multiple === true
      // The Set removes repeats and the filter drops ids that match no option, keeping the order
      // in which they came. With options a and b, the ids b, z, b, a leave [b, a]; if `multiple`
      // is not literally true, only [b] is stored. Having no correct option is not an error here.
      const dadas = new Set(comoLista(x.correctas).map(idDado))
      const correctas = [...dadas].filter(id => lista.some(o => o.id === id))
      return {
        ...base,
        tipo,
        opciones: lista,
        correctas: multiple ? correctas : correctas.slice(0, 1),
        multiple,
      }
    }
    case 'verdadero_falso':
      // Only a literal false makes the statement false; a missing value or the text 'false' is
      // stored as true.
      return { ...base, tipo, correcta: x.correcta !== false }
    case 'escribe':
      // The list is cut to MAX_ACEPTADAS before blank answers are dropped, so a blank within that
      // stretch uses up a place and a later answer does not move up to fill it.
      return {
        ...base,
        tipo,
        aceptadas: comoLista(x.aceptadas)
          .slice(0, MAX_ACEPTADAS)
          .flatMap(t => textoConAlgo(t, MAX_LETRAS.aceptada) ?? []),
        maxCaracteres: enteroEntre(x.maxCaracteres, ...RANGOS.letrasEscribe, 20),
      }
    case 'ordenar':
      return { ...base, tipo, elementos: opciones('elementos', MAX_OPCIONES) }
    case 'deslizador': {
      const [min, max] = leerRango(x, 100)
      // A step of zero, a negative one or something that is not a finite number becomes 1, so the
      // stored step is above zero.
      const paso = esFinito(x.paso) && x.paso > 0 ? x.paso : 1
      // Adding 0 turns -0 into 0. A null means that no usable correct value was given, and it is
      // kept apart from a correct value of 0.
      const correcto = esFinito(x.correcto) ? x.correcto + 0 : null
      // The correct value is limited to the range only when the range is the right way round. With
      // min 10 and max 5, a correct value of 7 stays 7, so a maximum that is still being typed
      // does not alter the answer.
      return sinAusentes({
        ...base,
        tipo,
        min,
        max,
        paso,
        correcto: correcto !== null && max > min ? acotar(correcto, min, max) : correcto,
        tolerancia: numeroEntre(x.tolerancia, 0, Infinity, 0),
        unidad: typeof x.unidad === 'string' ? cortar(x.unidad, MAX_LETRAS.unidad) : undefined,
      })
    }
    case 'sondeo':
      return { ...base, tipo, opciones: opciones('opciones', MAX_OPCIONES), multiple: x.multiple === true }
    case 'nube':
      return { ...base, tipo, maxPalabras: enteroEntre(x.maxPalabras, ...RANGOS.palabras, 1) }
    case 'abierta':
      return sinAusentes({
        ...base,
        tipo,
        maxCaracteres: enteroEntre(x.maxCaracteres, ...RANGOS.letrasAbierta, 200),
        muro: leerMuro(x.muro),
      })
    case 'escala':
      // The scale starts at 1 whatever arrives in `min`, and ends at 10 only for the number 10: a
      // 7 or the text '10' gives 5.
      return {
        ...base,
        tipo,
        afirmaciones: opciones('afirmaciones', 8),
        min: 1,
        max: x.max === 10 ? 10 : 5,
        etiquetaMin: textoHasta(x.etiquetaMin, MAX_LETRAS.eje, 'Nada'),
        etiquetaMax: textoHasta(x.etiquetaMax, MAX_LETRAS.eje, 'Mucho'),
      }
    case 'ranking':
      return { ...base, tipo, opciones: opciones('opciones', 8) }
    case 'reparte100':
      return {
        ...base,
        tipo,
        opciones: opciones('opciones', 8),
        total: enteroEntre(x.total, 1, Infinity, 100),
      }
    case 'cuadrante': {
      const elementos = opciones('elementos', 8)
      const [min, max] = leerRango(x, 10)
      const ejeX = textoHasta(x.ejeX, MAX_LETRAS.eje, 'Esfuerzo')
      const ejeY = textoHasta(x.ejeY, MAX_LETRAS.eje, 'Impacto')
      return { ...base, tipo, elementos, ejeX, ejeY, min, max }
    }
    case 'preguntas':
      return { ...base, tipo, votos: x.votos !== false }
    case 'contenido':
      return {
        ...base,
        tipo,
        cuerpo: textoHasta(x.cuerpo, MAX_LETRAS.cuerpo),
        diseno: unoDe(DISENOS, x.diseno) ?? 'texto',
      }
    case 'dibujo':
      return { ...base, tipo, consigna: textoHasta(x.consigna, MAX_LETRAS.consigna) }
    case 'pin':
      return { ...base, tipo, ...leerPin(x, donde) }
    case 'pizarra': {
      // The template has to be known before the zones, since leerZonas receives it; an unknown one
      // falls back to 'libre'.
      const plantilla = unoDe(PLANTILLAS_PIZARRA, x.plantilla) ?? 'libre'
      // Unlike in 'cuadrante', the axes have no default text here, so a board without axis names
      // does not gain any.
      return sinAusentes({
        ...base,
        tipo,
        plantilla,
        zonas: leerZonas(x.zonas, plantilla, donde),
        ejeX: textoConAlgo(x.ejeX, MAX_LETRAS.eje),
        ejeY: textoConAlgo(x.ejeY, MAX_LETRAS.eje),
        maxNotas: enteroEntre(x.maxNotas, ...RANGOS.notas, 3),
        votosPorPersona: enteroEntre(x.votosPorPersona, ...RANGOS.votosNotas, 3),
      })
    }
    case 'busqueda':
      return normalizarBusqueda(x, base, donde)
    case 'foto':
      return normalizarFoto(x, base)
  }
}

/**
 * A missing or unusable id is replaced by a new one of 10 characters, so reading the same slide
 * twice without an id gives two different ids. Flags such as `anonima` end up as true or
 * undefined, never false, so that sinAusentes can leave them out. An invalid image is the one
 * thing here that leerImagen rejects with an error instead of giving way to a default.
 */
const leerComun = (x: Registro, tipo: TipoDiapositiva, donde: string): DiapositivaBase =>
  sinAusentes({
    id: idDado(x.id) || nanoid(10),
    titulo: textoHasta(x.titulo, MAX_LETRAS.titulo),
    subtitulo: typeof x.subtitulo === 'string' ? cortar(x.subtitulo, MAX_LETRAS.subtitulo) : undefined,
    imagen: leerImagen(x.imagen, `la ${donde}`),
    tiempo: leerTiempo(x.tiempo, tipo),
    puntos: leerPuntos(x, tipo),
    anonima: x.anonima === true || undefined,
    grafico: unoDe(['columnas', 'barras'] as const, x.grafico),
    notas: textoConAlgo(x.notas, MAX_LETRAS.notas),
    vinculadaA: idDado(x.vinculadaA) || undefined,
    traducciones: leerTraducciones(x.traducciones),
    celebrar: x.celebrar === true || undefined,
  })

/**
 * An explicit null is a choice and stays null even for types that can score. A finite number goes
 * through the range of the type, and anything else, such as a missing value, gives 20 seconds if
 * the type can score and null if not.
 */
function leerTiempo(x: unknown, tipo: TipoDiapositiva): number | null {
  if (esFinito(x)) return enteroEntre(x, ...rangoTiempo(tipo), 5)
  return x !== null && puedePuntuar(tipo) ? 20 : null
}

function leerPuntos(x: Registro, tipo: TipoDiapositiva): number {
  if (!puedePuntuar(tipo)) return 0
  // Only undefined counts as missing: it gives 1000, except for a pin with no correct zone, which
  // has nothing to hit and gets 0. A null goes on to the next line and gives 0.
  if (x.puntos === undefined) return tipo === 'pin' && !esRegistro(x.zonaCorrecta) ? 0 : 1000
  // Values off the list are not rounded to the nearest one: 1500 gives 0.
  return unoDe([1000, 2000], x.puntos) ?? 0
}

function leerTraducciones(x: unknown): DiapositivaBase['traducciones'] {
  if (!esRegistro(x)) return
  // The walk goes over IDIOMAS and not over the keys received, so an unknown language is ignored
  // without an error. The entry form, in contrast, rejects it.
  const leidas = IDIOMAS.flatMap(idioma => {
    const textos = leerTextos(x[idioma])
    // flatMap removes one level of brackets, so the double ones leave a whole [idioma, textos]
    // pair, and the empty list drops a language with no text.
    return Object.keys(textos).length ? [[idioma, textos]] : []
  })
  return leidas.length ? Object.fromEntries(leidas) : undefined
}

function leerTextos(x: unknown): TextosTraducidos {
  if (!esRegistro(x)) return {}
  // The limit of 20 applies to the entries as they arrive, before those without text are filtered
  // out.
  const opciones = Object.entries(comoRegistro(x.opciones))
    .slice(0, 20)
    .map(([id, texto]) => [idDado(id), textoConAlgo(texto, MAX_LETRAS.opcion)])
    .filter(([, texto]) => texto)
  return sinAusentes({
    titulo: textoConAlgo(x.titulo, MAX_LETRAS.titulo),
    subtitulo: textoConAlgo(x.subtitulo, MAX_LETRAS.subtitulo),
    cuerpo: textoConAlgo(x.cuerpo, MAX_LETRAS.cuerpo),
    opciones: opciones.length ? Object.fromEntries(opciones) : undefined,
  })
}

/** Un máximo menor que el mínimo se guarda así: se avisa al presentar, no a media escritura. */
const leerRango = (x: Registro, max: number): [number, number] => [
  numeroEntre(x.min, -Infinity, Infinity, 0),
  numeroEntre(x.max, -Infinity, Infinity, max),
]

function leerMuro(x: unknown): Muro | undefined {
  if (!esRegistro(x)) return
  // Mode and speed have defaults ('rejilla' and 3), while an unknown direction has none and stays
  // undefined.
  return sinAusentes({
    modo: x.modo === 'desplazamiento' ? 'desplazamiento' : 'rejilla',
    velocidad: unoDe([1, 2, 3, 4, 5], x.velocidad) ?? 3,
    direccion: unoDe(['arriba', 'abajo', 'alterna'] as const, x.direccion),
  })
}

type CamposPin = Pick<DiapositivaPin, 'imagenFondo' | 'proporcion' | 'maxPines' | 'zonaCorrecta'>
function leerPin(x: Registro, donde: string): CamposPin {
  // This message is for a background that is present but not valid. A missing one does not throw
  // and is stored as '', and one that is too heavy gets leerImagen's own message about the size.
  const sinFondo = `La ${donde} necesita una imagen de fondo (JPG, PNG o WebP).`
  return {
    imagenFondo: leerImagen(x.imagenFondo, `la ${donde}`, sinFondo) ?? '',
    proporcion: numeroEntre(x.proporcion, 0.2, 5, 4 / 3),
    maxPines: enteroEntre(x.maxPines, ...RANGOS.pines, 1),
    zonaCorrecta: leerZonaCorrecta(x.zonaCorrecta, donde),
  }
}

function leerZonaCorrecta(z: unknown, donde: string): DiapositivaPin['zonaCorrecta'] {
  // A missing zone is stored as null, while a half-filled one throws: all three numbers are
  // needed. Once they are finite, values outside their limits are brought back inside instead of
  // being rejected.
  if (falta(z)) return null
  if (!esRegistro(z) || !esFinito(z.x) || !esFinito(z.y) || !esFinito(z.radio))
    throw new ErrorValidacion(`La zona correcta de la ${donde} no es válida.`)
  return { x: acotar(z.x, 0, 1), y: acotar(z.y, 0, 1), radio: acotar(z.radio, ...RANGOS.radioPin) }
}
