/** Para las pruebas: una sala sobre una base de datos de verdad, en memoria, que apunta lo que avisa. */
import type { Diapositiva, DiapositivaDe } from '#shared/diapositivas'
import { AJUSTES_POR_DEFECTO, type AjustesPresentacion } from '#shared/presentaciones'
import type { MotivoFuera } from '#shared/sesion'
import type { Registro } from '#shared/textos'
import { unirVista } from '#shared/vistas'
import { abrirBaseDatos } from '../db/base-datos'
import { ErrorVupa } from '../errores'
import { abrirSesion } from './apertura'
import { VistasSala } from './pantallas/vistas-sala'
import type { ParticipanteVivo } from './participante'
import { unirse } from './personas'
import { responder } from './responder'
import type { OpcionesSesion } from './sesion'

const base = { titulo: '', tiempo: 20, puntos: 0 }
/** Una pregunta de 1000 puntos y 20 segundos: la buena es «verdadero». */
export const quiz = (id: string, cambios: Partial<DiapositivaDe<'verdadero_falso'>> = {}): Diapositiva => ({
  ...base,
  id,
  puntos: 1000,
  tipo: 'verdadero_falso',
  correcta: true,
  ...cambios,
})
/** Una encuesta sin reloj con las opciones «a» y «b». */
export const sondeo = (id: string, cambios: Partial<DiapositivaDe<'sondeo'>> = {}): Diapositiva => ({
  ...base,
  id,
  tiempo: null,
  tipo: 'sondeo',
  opciones: ['a', 'b'].map(opcion => ({ id: opcion, texto: opcion })),
  multiple: false,
  ...cambios,
})
export const contenido = (id: string): Diapositiva => ({
  ...base,
  id,
  tipo: 'contenido',
  cuerpo: '',
  diseno: 'texto',
})

/** Con qué código y mensaje se rechaza, o «bien». */
export function rechazo(accion: () => unknown): string {
  try {
    accion()
    return 'bien'
  } catch (e) {
    if (e instanceof ErrorVupa) return `${e.codigo}: ${e.message}`
    throw e
  }
}

type Opciones = Partial<OpcionesSesion> & { ajustes?: Partial<AjustesPresentacion> }

export function sala(diapositivas: Diapositiva[], { ajustes, ...opciones }: Opciones = {}) {
  const db = abrirBaseDatos(':memory:')
  const avisos: (string | undefined)[] = []
  const fuera: [ids: string[], motivo: MotivoFuera][] = []
  const reacciones: [ids: string[], datos: object][] = []
  const s = abrirSesion({
    id: 'sesion',
    pin: '123456',
    presentacion: {
      id: 'presentacion',
      titulo: 'Prueba',
      tipo: 'reto',
      emoji: '🎲',
      diapositivas,
      ajustes: { ...structuredClone(AJUSTES_POR_DEFECTO), ...ajustes },
      creadaEn: '',
      actualizadaEn: '',
    },
    modo: 'en_vivo',
    plazo: null,
    urlUnirse: 'http://sala.local:8000/j/123456',
    db,
    emisor: {
      notificar: (_, soloPara) => avisos.push(soloPara),
      fuera: (ids, motivo) => fuera.push([[...ids], motivo]),
      reaccion: (ids, datos) => reacciones.push([[...ids], datos]),
    },
    alCerrar() {},
    juego: 'clasico',
    grupo: null,
    ensayo: false,
    comodines: false,
    propietario: null,
    ...opciones,
  })

  /** Su conexión se llama como su apodo. */
  const entrar = (apodo: string, datos: Registro = {}): ParticipanteVivo =>
    unirse(s, { apodo, ...datos }, apodo)
  /** A la diapositiva en que está; `true` y `false` son respuestas de `quiz`. */
  function responde(p: ParticipanteVivo, respuesta: unknown, confianza?: unknown, intento?: unknown) {
    const d = diapositivas[p.ritmo?.indice ?? s.indice]
    const dada = typeof respuesta === 'boolean' ? { tipo: 'verdadero_falso', valor: respuesta } : respuesta
    return responder(s, p.id, d?.id, dada, confianza, intento)
  }
  /** Lo que esa persona tiene en su móvil. */
  function ve(p: ParticipanteVivo) {
    const { comun, propia } = new VistasSala(s).movil(p)
    return unirVista(comun.vista, propia, 0)
  }
  /** Su respuesta a la diapositiva en la base de datos. */
  const guardada = (p: ParticipanteVivo, d = diapositivas[0]) =>
    db.respuestas(s.id).find(r => r.participanteId === p.id && r.diapositivaId === d?.id)
  return { s, db, avisos, fuera, reacciones, entrar, responde, ve, guardada }
}
