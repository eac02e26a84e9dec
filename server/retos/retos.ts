/**
 * Los retos: dos personas o dos parejas juegan por un enlace las preguntas rápidas de una presentación, cada una en su
 * móvil y cuando quiere. Nada espera con un temporizador: la hora se mira cuando alguien pide algo, y es la del
 * calendario, porque un reto dura más que el servidor encendido.
 */
import { createHash } from 'node:crypto'
import { nanoid } from 'nanoid'
import { DIA_MS } from '#shared/dias'
import type { Presentacion } from '#shared/presentaciones'
import type { Respuesta } from '#shared/respuestas'
import {
  DIAS_RETO,
  type EstadoReto,
  estaLlena,
  type FormatoReto,
  MARGEN_RESPUESTA_RETO_MS,
  type MiPartidaReto,
  NOMBRES_EQUIPO_RETO,
  type PreguntaReto,
  type ResultadoRespuestaReto,
  type RetoCreado,
  rutaReto,
} from '#shared/retos'
import { comoRegistro } from '#shared/textos'
import { hashToken, tokenAleatorio } from '../cuentas/tokens'
import type { BaseDatos } from '../db/base-datos'
import type { Dueno } from '../db/conexion'
import type { JugadorGuardado, Reto } from '../db/retos'
import { ErrorHttp } from '../errores'
import { puntuar } from '../reglas/puntuacion'
import { falta, leerIntento } from '../validacion/campos'
import { validarRespuesta } from '../validacion/respuestas'
import { normalizarUnirseReto } from '../validacion/retos'
import { preguntasReto } from './preguntas'
import { jugadorPublico, plazasDe, preguntaPublica, resultadoDe } from './vistas'

const RE_TOKEN = /^[\w-]{8,40}$/
const MAX_TOKEN_JUGADOR = 100
/** De cuántos retos se recuerdan las reglas. */
const MAX_REGLAS = 2000
/** Cuántas preguntas se recuerdan con sus fotos. */
const MAX_CON_FOTOS = 8

export class Retos {
  private readonly db: BaseDatos
  private readonly reglas = new Map<string, PreguntaReto[]>()
  private readonly conFotos = new Map<string, PreguntaReto | null>()

  constructor(db: BaseDatos) {
    this.db = db
  }

  porToken(token: string): Reto | null {
    return RE_TOKEN.test(token) ? this.db.reto(token) : null
  }

  jugadorDe(reto: Reto, token: string | null): JugadorGuardado | null {
    if (!token || token.length > MAX_TOKEN_JUGADOR) return null
    return this.db.jugadorRetoPorToken(reto.id, hashToken(token))
  }

  /** A cuenta de quién va: de su plaza o, para conseguirla, de quienes tienen el enlace donde él; sin enlace, de nadie. */
  quienPide(token: string, jugador: string | undefined, visitante: string): string | null {
    const reto = this.porToken(token)
    return reto && (this.jugadorDe(reto, jugador ?? null)?.id ?? `${reto.id} ${visitante}`)
  }

  private recargar(jugador: JugadorGuardado): JugadorGuardado {
    return this.db.jugadorReto(jugador.id) ?? jugador
  }

  /** No cambian, y quien solo espera pregunta cada pocos segundos: las fotos no se vuelven a leer para eso. */
  private reglasDe(reto: Reto): PreguntaReto[] {
    return recordar(this.reglas, MAX_REGLAS, reto.preguntasDe, () =>
      this.db.preguntasSinFotos(reto.preguntasDe),
    )
  }

  /** Con fotos, sacarla de entre las demás detiene a las salas: quien la pide muchas veces no la saca más que una. */
  private preguntaEntera({ preguntasDe }: Reto, indice: number): PreguntaReto | null {
    const leer = () => this.db.preguntaReto(preguntasDe, indice)
    return recordar(this.conFotos, MAX_CON_FOTOS, `${preguntasDe} ${indice}`, leer)
  }

  private caducado(reto: Reto): boolean {
    return Date.now() >= Date.parse(reto.caduca)
  }

  private exigirVigente(reto: Reto) {
    if (this.caducado(reto))
      throw new ErrorHttp(410, 'caducado', 'Este reto ha caducado. Pide una revancha o un reto nuevo.')
  }

  /** Los de las últimas 24 horas. */
  creadosHoy(usuarioId: string): number {
    return this.db.contarRetosDe(usuarioId, new Date(Date.now() - DIA_MS).toISOString())
  }

  /** Una revancha sin preguntas propias juega las del reto anterior. */
  crear(
    { id: presentacionId, titulo }: Pick<Presentacion, 'id' | 'titulo'>,
    formato: FormatoReto,
    creadoPor: Dueno,
    preguntas: PreguntaReto[],
    anterior?: Reto,
  ): Reto {
    if (!preguntas.length && !anterior)
      throw new ErrorHttp(
        400,
        'sin_preguntas',
        'Este Reto no tiene preguntas rápidas con puntos (elige una opción o verdadero/falso).',
      )
    const creado = Date.now()
    const id = nanoid()
    const reto: Reto = {
      id,
      token: nanoid(12),
      presentacionId,
      creadoPor,
      formato,
      titulo,
      revanchaDe: anterior?.id ?? null,
      revancha: null,
      creado: new Date(creado).toISOString(),
      caduca: new Date(creado + DIAS_RETO * DIA_MS).toISOString(),
      preguntasDe: anterior && !preguntas.length ? anterior.preguntasDe : id,
    }
    this.db.crearReto(reto, preguntas)
    return reto
  }

  creado(reto: Reto): RetoCreado {
    const { token, formato, titulo, caduca } = reto
    const numPreguntas = this.reglasDe(reto).length
    return { token, ruta: rutaReto(token), formato, titulo, numPreguntas, caducaEn: caduca }
  }

  /** Lo que ve quien pregunta; `jugador`, null si no juega. */
  estado(reto: Reto, jugador: JugadorGuardado | null): EstadoReto {
    const yo = jugador && this.cerrarVencida(reto, this.recargar(jugador))
    const guardados = this.db.jugadoresReto(reto.id)
    const plazas = plazasDe(reto.formato, guardados)
    return {
      token: reto.token,
      titulo: reto.titulo,
      formato: reto.formato,
      numPreguntas: this.reglasDe(reto).length,
      creadoEn: reto.creado,
      caducaEn: reto.caduca,
      caducado: this.caducado(reto),
      ahora: Date.now(),
      jugadores: guardados.map(jugadorPublico),
      plazas,
      completo: plazas.every(estaLlena) && guardados.every(j => j.terminado),
      yo: yo && this.partidaDe(reto, yo),
      revancha: reto.revancha,
    }
  }

  private partidaDe(reto: Reto, yo: JugadorGuardado): MiPartidaReto {
    const reglas = this.reglasDe(reto)
    const indice = yo.respuestas.length
    const pregunta = yo.abiertaEn === null ? null : this.preguntaEntera(reto, indice)
    return {
      ...jugadorPublico(yo),
      indice,
      abierta: pregunta
        ? {
            indice,
            pregunta: preguntaPublica(pregunta),
            terminaEn: Number(yo.abiertaEn) + pregunta.tiempo * 1000,
          }
        : null,
      resultados: yo.respuestas.map((r, i) => resultadoDe(r, reglas[i] as PreguntaReto)),
    }
  }

  /** El `intento` lo sortea el móvil y lo repite si no le llegó la contestación: la plaza ya es suya. */
  unirse(reto: Reto, cuerpo: unknown): { token: string; jugador: JugadorGuardado } {
    this.exigirVigente(reto)
    const { nombre, equipo } = normalizarUnirseReto(cuerpo, reto.formato)
    const intento = leerIntento(comoRegistro(cuerpo).intento)
    const id = intento ? idDeIntento(reto, intento) : nanoid(10)
    const token = tokenAleatorio()
    const tokenHash = hashToken(token)
    this.db.tx(() => {
      const jugadores = this.db.jugadoresReto(reto.id)
      if (jugadores.some(j => j.id === id)) return this.db.cambiarTokenJugador(id, tokenHash)
      const plazas = plazasDe(reto.formato, jugadores)
      if (plazas.every(estaLlena)) throw new ErrorHttp(409, 'completo', 'Este reto ya está completo.')
      if (equipo && plazas.some(p => p.equipo === equipo && estaLlena(p)))
        throw new ErrorHttp(
          409,
          'equipo_completo',
          `${NOMBRES_EQUIPO_RETO[equipo]} ya está completo. Elige el otro equipo.`,
        )
      if (jugadores.some(j => enMinusculas(j.nombre) === enMinusculas(nombre)))
        throw new ErrorHttp(409, 'nombre_ocupado', 'Ese nombre ya está en este reto. ¡Prueba otro!')
      const unido = new Date().toISOString()
      this.db.sentarJugador({ id, retoId: reto.id, tokenHash, nombre, equipo, unido })
    })
    return { token, jugador: this.db.jugadorReto(id) as JugadorGuardado }
  }

  /** Abre la siguiente pregunta. El reloj de una ya abierta no empieza de nuevo. */
  abrir(reto: Reto, jugador: JugadorGuardado) {
    this.exigirVigente(reto)
    const yo = this.cerrarVencida(reto, this.recargar(jugador))
    if (yo.terminado) throw new ErrorHttp(409, 'terminado', 'Ya has jugado todas las preguntas.')
    this.db.abrirPreguntaReto(yo.id, Date.now())
  }

  responder(reto: Reto, jugador: JugadorGuardado, cuerpo: unknown): ResultadoRespuestaReto {
    this.exigirVigente(reto)
    const yo = this.recargar(jugador)
    const { indice, respuesta } = comoRegistro(cuerpo)
    const pregunta = this.reglasDe(reto)[yo.respuestas.length]
    if (!pregunta || yo.abiertaEn === null || indice !== yo.respuestas.length)
      throw new ErrorHttp(409, 'ya_respondida', 'Esa pregunta ya está respondida o no está abierta.')
    const tiempoMs = Math.max(0, Date.now() - yo.abiertaEn)
    if (falta(respuesta) || tiempoMs > plazoDe(pregunta)) return this.cerrar(reto, yo, null, tiempoMs)
    const valida = validarRespuesta(pregunta, respuesta)
    if (!valida) throw new ErrorHttp(400, 'respuesta_invalida', 'Esa respuesta no vale para esta pregunta.')
    return this.cerrar(reto, yo, valida, tiempoMs)
  }

  /** La pregunta que se quedó abierta sin respuesta. En un reto caducado ya no cambia nada. */
  private cerrarVencida(reto: Reto, yo: JugadorGuardado): JugadorGuardado {
    const pregunta = this.reglasDe(reto)[yo.respuestas.length]
    if (!pregunta || yo.abiertaEn === null || this.caducado(reto)) return yo
    if (Date.now() <= yo.abiertaEn + plazoDe(pregunta)) return yo
    this.cerrar(reto, yo, null, pregunta.tiempo * 1000)
    return this.recargar(yo)
  }

  /** Puntúa la pregunta que `yo` tiene delante y la da por jugada. */
  private cerrar(
    reto: Reto,
    yo: JugadorGuardado,
    respuesta: Respuesta | null,
    tiempoMs: number,
  ): ResultadoRespuestaReto {
    const reglas = this.reglasDe(reto)
    const indice = yo.respuestas.length
    const pregunta = reglas[indice] as PreguntaReto
    const { correcta, puntosGanados, racha, bonusRacha } = puntuar(pregunta, respuesta, tiempoMs, yo.racha)
    const puntos = Math.max(0, puntosGanados)
    const nueva = { indice, respuesta, tiempoMs: Math.round(tiempoMs), correcta, puntos, bonusRacha }
    this.db.cerrarPreguntaReto({
      id: yo.id,
      respuestas: [...yo.respuestas, nueva],
      puntos: yo.puntos + puntos,
      racha,
      terminado: indice + 1 >= reglas.length,
    })
    return resultadoDe(nueva, pregunta)
  }

  /** Una por reto: a todas las personas que la piden las lleva al mismo enlace. */
  revancha(reto: Reto): Reto {
    const hecha = reto.revancha && this.db.reto(reto.revancha)
    if (hecha) return hecha
    const { presentacionId: id, formato, creadoPor } = reto
    const p = this.db.resumenPresentacion(id)
    // Pesan megas, y las pide cualquiera con el enlace: solo se copian otra vez si pueden ser otras.
    const cambiada = p?.tipo === 'reto' && p.actualizadaEn >= reto.creado && this.db.obtenerPresentacion(id)
    const preguntas = cambiada ? preguntasReto(cambiada) : []
    return this.db.tx(() => {
      const nueva = this.crear({ id, titulo: p?.titulo ?? reto.titulo }, formato, creadoPor, preguntas, reto)
      this.db.enlazarRevancha(reto.id, nueva.token)
      return nueva
    })
  }
}

/** Lo que ya se leyó o, si no está, lo que dé `leer`; al pasar de `max` se olvida lo más viejo. */
function recordar<T>(leidas: Map<string, T>, max: number, clave: string, leer: () => T): T {
  const sabida = leidas.get(clave)
  if (sabida !== undefined) return sabida
  const nueva = leer()
  leidas.set(clave, nueva)
  const [masVieja] = leidas.keys()
  if (leidas.size > max && masVieja) leidas.delete(masVieja)
  return nueva
}

/** Lo que se espera a una respuesta, con lo que la red pueda tardar en traerla. */
const plazoDe = ({ tiempo }: PreguntaReto): number => tiempo * 1000 + MARGEN_RESPUESTA_RETO_MS

const enMinusculas = (nombre: string): string => nombre.toLocaleLowerCase('es')

/** El mismo para el mismo intento, y sin él no se adivina. */
const idDeIntento = (reto: Reto, intento: string): string =>
  createHash('sha256').update(`${reto.id} ${intento}`).digest('base64url').slice(0, 10)
