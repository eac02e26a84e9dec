/** Documentos casi buenos para las pruebas: cada campo está bien o, a veces, falta, es null o es de otro tipo. */
import fc from 'fast-check'
import { DISENOS, IDIOMAS, PLANTILLAS_PIZARRA, type TipoDiapositiva } from '#shared/diapositivas'
import { TIPOS_CAMPO } from '#shared/entrada'
import { CELEBRACIONES } from '#shared/presentaciones'
import { ESTILOS_BARRAS, FUENTES } from '#shared/temas'

type Bueno = fc.Arbitrary<unknown>
const MALO = fc.constantFrom<unknown>(undefined, null, true, -0, 1e300, 'x', '', [], {}, ['x'], { id: 3 })

/** Casi siempre `bueno`. */
const casi = (bueno: Bueno, peso = 12): Bueno =>
  fc.oneof({ weight: peso, arbitrary: bueno }, { weight: 1, arbitrary: MALO })
/** Sin esto no se guarda: falla pocas veces. */
const debe = (bueno: Bueno) => casi(bueno, 150)
/** Lo `undefined` desaparece, como en el JSON que llega. */
const registro = (campos: Record<string, Bueno>): Bueno =>
  fc.record(campos).map(x => JSON.parse(JSON.stringify(x)))

const trozo = fc.constantFrom('Río', ' ', '  \n', '🐸', 'a'.repeat(39), 'b'.repeat(199), '\ud83d', 'ñ')
const texto = fc.array(trozo, { maxLength: 12 }).map(t => t.join(''))
const rotulo = fc.constantFrom('Clase', '  Dos   palabras ', 'x'.repeat(60))
const id = fc.constantFrom('a', 'b', 'c', '__proto__', 'constructor', 'i'.repeat(41), '')
const numero = fc.oneof(fc.double({ min: -2, max: 12, noNaN: true }), fc.integer({ min: -10, max: 9000 }))
const unidad = fc.double({ min: -0.1, max: 0.9, noNaN: true })
const si = fc.boolean()
const lista = (pieza: Bueno, maxLength: number, minLength = 0) =>
  debe(fc.array(debe(pieza), { minLength, maxLength }))
const imagen = fc.constantFrom('', '/fondo.png', 'data:image/png;base64,AAAA')
const opcion = registro({ id: casi(id), texto: casi(texto), imagen: debe(imagen) })
const opciones = lista(opcion, 6)

const pista = registro({
  id: casi(id),
  nombre: casi(texto),
  texto: casi(texto),
  puntos: casi(numero),
  codigo: casi(texto),
  pregunta: debe(
    fc.option(
      registro({ enunciado: casi(texto), opciones: lista(registro({ id, texto }), 6), correcta: casi(id) }),
    ),
  ),
  ubicacion: debe(fc.option(registro({ lat: debe(numero), lng: debe(numero), radio: casi(numero) }))),
  caza: casi(fc.constantFrom('foto', 'ambos', 'qr')),
  retoFoto: casi(texto),
})
const zona = registro({
  id: casi(id),
  nombre: casi(texto),
  x: debe(unidad),
  y: debe(unidad),
  ancho: debe(fc.constantFrom(0.1, 1 / 3, 7)),
  alto: debe(fc.constantFrom(0.1, 1 / 3, 7)),
})

const PROPIOS: Record<TipoDiapositiva, Record<string, Bueno>> = {
  eleccion: { opciones, correctas: casi(fc.array(id)), multiple: si },
  verdadero_falso: { correcta: casi(si) },
  escribe: { aceptadas: casi(fc.array(casi(texto))), maxCaracteres: casi(numero) },
  ordenar: { elementos: opciones },
  deslizador: {
    min: casi(numero),
    max: casi(numero),
    paso: casi(numero),
    correcto: casi(numero),
    tolerancia: casi(numero),
    unidad: casi(texto),
  },
  sondeo: { opciones, multiple: casi(si) },
  nube: { maxPalabras: casi(numero) },
  abierta: {
    maxCaracteres: casi(numero),
    muro: casi(
      registro({
        modo: casi(fc.constant('desplazamiento')),
        velocidad: casi(numero),
        direccion: casi(fc.constantFrom('arriba', 'alterna')),
      }),
    ),
  },
  escala: { afirmaciones: opciones, max: casi(fc.constantFrom(5, 10)), etiquetaMin: casi(texto) },
  ranking: { opciones },
  reparte100: { opciones, total: casi(numero) },
  cuadrante: { elementos: opciones, ejeX: casi(texto), min: casi(numero), max: casi(numero) },
  preguntas: { votos: casi(si) },
  contenido: { cuerpo: casi(texto), diseno: casi(fc.constantFrom(...DISENOS)) },
  dibujo: { consigna: casi(texto) },
  pin: {
    imagenFondo: debe(imagen),
    proporcion: casi(numero),
    maxPines: casi(numero),
    zonaCorrecta: debe(fc.option(registro({ x: debe(unidad), y: debe(unidad), radio: debe(unidad) }))),
  },
  pizarra: {
    plantilla: casi(fc.constantFrom(...PLANTILLAS_PIZARRA)),
    zonas: lista(zona, 6, 2),
    ejeX: casi(texto),
    maxNotas: casi(numero),
    votosPorPersona: casi(numero),
  },
  busqueda: { pistas: lista(pista, 4), enOrden: casi(si), brujula: casi(si), trampas: casi(fc.array(id)) },
  foto: { reto: casi(texto), ganar: casi(fc.constantFrom('votos', 'validacion')), maxFotos: casi(numero) },
}

const textosTraducidos = registro({
  titulo: casi(texto),
  subtitulo: casi(texto),
  cuerpo: casi(texto),
  opciones: casi(fc.dictionary(id, texto)),
})
const comunes = {
  id: casi(id),
  titulo: casi(texto),
  subtitulo: casi(texto),
  imagen: debe(imagen),
  tiempo: casi(numero),
  puntos: casi(fc.constantFrom(0, 500, 1000, 2000)),
  anonima: casi(si),
  grafico: casi(fc.constantFrom('columnas', 'barras')),
  notas: casi(texto),
  vinculadaA: casi(id),
  traducciones: casi(fc.dictionary(fc.constantFrom(...IDIOMAS, 'de'), casi(textosTraducidos))),
  celebrar: casi(si),
}
export const diapositivaCasiBuena = fc.oneof(
  ...Object.entries(PROPIOS).map(([tipo, propios]) =>
    registro({ ...comunes, tipo: debe(fc.constant(tipo)), ...propios }),
  ),
)

const color = fc.constantFrom('#A0b1C2', '#000000')
const campoEntrada = fc.constantFrom(...TIPOS_CAMPO).chain(tipo =>
  registro({
    id: fc.uuid(),
    etiqueta: debe(rotulo),
    tipo: debe(fc.constant(tipo)),
    obligatorio: casi(si),
    opciones: debe(fc.tuple(rotulo, rotulo)),
    ayuda: casi(texto),
    traducciones: debe(
      fc.dictionary(
        fc.constantFrom(...IDIOMAS),
        registro({ etiqueta: rotulo, ayuda: casi(texto), opciones: fc.tuple(rotulo, rotulo) }),
      ),
    ),
  }),
)
export const presentacionCasiBuena = debe(
  registro({
    titulo: casi(texto),
    tipo: casi(fc.constantFrom('charla', 'reto')),
    emoji: casi(fc.constantFrom('🐸', '👩‍👩‍👧‍👦👩‍👩‍👧‍👦')),
    diapositivas: lista(diapositivaCasiBuena, 3),
    ajustes: casi(
      registro({
        sonido: casi(si),
        equipos: casi(registro({ activo: casi(si), numero: casi(numero) })),
        confianza: casi(si),
        ambiente: casi(fc.constantFrom('fiesta', 'pro')),
        celebracion: debe(fc.constantFrom(...CELEBRACIONES)),
        idiomas: debe(fc.array(fc.constantFrom(...IDIOMAS), { minLength: 1 })),
        marca: debe(
          registro({
            logo: debe(imagen),
            colorFondo: debe(color),
            coloresRespuestas: debe(fc.array(color, { maxLength: 6 })),
            estiloBarras: debe(fc.constantFrom(...ESTILOS_BARRAS)),
            fuente: debe(fc.constantFrom(...FUENTES)),
            fichas: debe(fc.constantFrom('forma', 'letra')),
          }),
        ),
        camposEntrada: debe(fc.array(campoEntrada, { maxLength: 5 })),
        avisoDatos: debe(texto.filter(t => t.length < 500)),
      }),
    ),
  }),
)
