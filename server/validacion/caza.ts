/** Las dos cazas: qué se guarda de ellas y qué puede contestar un móvil. */
import { MAX_PISTAS } from '#shared/caza'
import type {
  DiapositivaBase,
  DiapositivaBusqueda,
  DiapositivaFoto,
  Pista,
  PreguntaDePista,
  UbicacionPista,
} from '#shared/diapositivas'
import { MAX_LETRAS, MAX_OPCIONES_PISTA, RANGOS } from '#shared/limites'
import type { RespuestaBusqueda, RespuestaDe } from '#shared/respuestas'
import { esRegistro, type Registro } from '#shared/textos'
import { ErrorValidacion } from '../errores'
import {
  acotar,
  comoLista,
  enteroEntre,
  esFinito,
  falta,
  idDado,
  idPropio,
  lineaHasta,
  sinAusentes,
  textoHasta,
  unoDe,
} from './campos'
import { comprobarFoto } from './imagenes'

const MAX_CODIGO_ESCRITO = 40

export const normalizarFoto = (x: Registro, base: DiapositivaBase): DiapositivaFoto => ({
  ...base,
  tipo: 'foto',
  reto: lineaHasta(x.reto, MAX_LETRAS.reto),
  ganar: x.ganar === 'validacion' ? 'validacion' : 'votos',
  maxFotos: enteroEntre(x.maxFotos, ...RANGOS.fotos, 1),
})

/** Las pistas salen sin código: los pone `ponerCodigos`, que ve la presentación entera. */
export function normalizarBusqueda(x: Registro, base: DiapositivaBase, donde: string): DiapositivaBusqueda {
  if (!Array.isArray(x.pistas) || x.pistas.length > MAX_PISTAS)
    throw new ErrorValidacion(`La búsqueda (${donde}) admite entre 1 y ${MAX_PISTAS} pistas.`)
  const ids = new Set<string>()
  const pistas = x.pistas.map((p, i) => leerPista(p, i + 1, donde, ids))
  return {
    ...base,
    tipo: 'busqueda',
    pistas,
    enOrden: x.enOrden === true,
    brujula: x.brujula === true,
    trampas: [...new Set(comoLista(x.trampas).map(idDado))].filter(id => ids.has(id)),
  }
}

function leerPista(x: unknown, k: number, donde: string, ids: Set<string>): Pista {
  const pista = `pista ${k} (${donde})`
  if (!esRegistro(x)) throw new ErrorValidacion(`La ${pista} no es válida.`)
  return sinAusentes({
    id: idPropio(x.id, ids),
    nombre: textoHasta(x.nombre, MAX_LETRAS.nombrePista).trim() || `Pista ${k}`,
    texto: textoHasta(x.texto, MAX_LETRAS.textoPista),
    puntos: enteroEntre(x.puntos, ...RANGOS.puntosPista, 100),
    codigo: '',
    pregunta: leerPregunta(x.pregunta, `pregunta de la ${pista}`),
    ubicacion: leerUbicacion(x.ubicacion, pista),
    caza: unoDe(['foto', 'ambos'] as const, x.caza),
    retoFoto: lineaHasta(x.retoFoto, MAX_LETRAS.reto) || undefined,
  })
}

function leerPregunta(x: unknown, cual: string): PreguntaDePista | null {
  if (falta(x)) return null
  if (!esRegistro(x)) throw new ErrorValidacion(`La ${cual} no es válida.`)
  if (!Array.isArray(x.opciones) || x.opciones.length > MAX_OPCIONES_PISTA)
    throw new ErrorValidacion(`La ${cual} admite como mucho ${MAX_OPCIONES_PISTA} opciones.`)
  const ids = new Set<string>()
  const opciones = x.opciones.map((o, j) => {
    if (!esRegistro(o)) throw new ErrorValidacion(`La opción ${j + 1} de la ${cual} no es válida.`)
    return { id: idPropio(o.id, ids), texto: textoHasta(o.texto, MAX_LETRAS.opcion) }
  })
  const correcta = idDado(x.correcta)
  return {
    enunciado: textoHasta(x.enunciado, MAX_LETRAS.enunciadoPista),
    opciones,
    correcta: ids.has(correcta) ? correcta : '',
  }
}

function leerUbicacion(x: unknown, pista: string): UbicacionPista | null {
  if (falta(x)) return null
  if (!esRegistro(x) || !esFinito(x.lat) || !esFinito(x.lng))
    throw new ErrorValidacion(`La ubicación de la ${pista} no es válida.`)
  return {
    lat: acotar(x.lat, -90, 90),
    lng: acotar(x.lng, -180, 180),
    radio: enteroEntre(x.radio, ...RANGOS.radioPista, 25),
  }
}

/** La parte de `validarRespuesta` que toca a las cazas. */
export function validarRespuestaCaza(
  d: DiapositivaBusqueda | DiapositivaFoto,
  r: Registro,
): RespuestaBusqueda | RespuestaDe<'foto'> | null {
  const { codigo, pistaId, imagen, opcion } = r
  if (imagen !== undefined && comprobarFoto(imagen) !== 'ok') return null
  if (d.tipo === 'foto') return typeof imagen === 'string' ? { tipo: 'foto', imagen } : null

  const respuesta: RespuestaBusqueda = { tipo: 'busqueda' }
  if (codigo !== undefined) {
    if (typeof codigo !== 'string' || codigo.length > MAX_CODIGO_ESCRITO || !codigo.trim()) return null
    respuesta.codigo = codigo.trim().toLowerCase()
  }
  if (pistaId !== undefined) {
    if (typeof pistaId !== 'string' || !pistaId) return null
    respuesta.pistaId = pistaId
  }
  if (typeof imagen === 'string') respuesta.imagen = imagen
  if (opcion !== undefined) {
    if (typeof opcion !== 'string') return null
    respuesta.opcion = opcion
  }
  return respuesta.codigo || respuesta.pistaId ? respuesta : null
}
