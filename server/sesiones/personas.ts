/** Quién entra en la sala, con qué credencial vuelve y cómo sale. */
import { nanoid } from 'nanoid'
import { ahora } from '#shared/ahora'
import { NOTAS_POR_PARTE } from '#shared/pizarra'
import { AVATARES, MAX_APODO } from '#shared/sesion'
import type { Registro } from '#shared/textos'
import { ErrorVupa } from '../errores'
import { TODOS_COMODINES } from '../reglas/comodines'
import { asignarEquipo } from '../reglas/marcador'
import { claveApodo, generarApodo, limpiarApodo } from '../seguro/apodos'
import { apodoMalsonante } from '../seguro/malsonantes'
import { leerIntento } from '../validacion/campos'
import { validarDatosEntrada } from '../validacion/entrada'
import { recontar } from './agregar'
import { guardarPuestos, haAcabado } from './clasificacion'
import { escribir } from './escritura'
import type { ParticipanteVivo } from './participante'
import { esperarVuelta, revisarPregunta, volverAEsperar } from './pregunta'
import { abrirRitmo } from './ritmo'
import type { Sesion } from './sesion'

/** El tope de una sala sin plan. */
const MAX_PARTICIPANTES = 500
const MAX_AVATAR = 16
/** Con blancos y signos invisibles; más largo, no se mira. */
const MAX_APODO_EN_BRUTO = 200
/** Un móvil dormido en el bolsillo conserva su sitio. */
const GUARDAR_SITIO_MS = 10 * 60_000

export const tokenValido = (s: Sesion, token: unknown): boolean =>
  token === s.tokenPresentador || token === s.tokenMando

export function conectarPresentador(s: Sesion, socketId: string, token: unknown) {
  if (token !== s.tokenPresentador)
    throw new ErrorVupa('no_autorizado', 'No tienes permiso para presentar esta sesión.')
  s.socketsPresentador.add(socketId)
}

export function conectarMando(s: Sesion, socketId: string, token: unknown) {
  if (token !== s.tokenMando)
    throw new ErrorVupa('no_autorizado', 'Este mando no es válido para esta sesión.')
  s.socketsPresentador.add(socketId)
}

/** Una conexión es de una sola persona: si era de otra, esa la pierde. */
function conectar(s: Sesion, p: ParticipanteVivo, socketId: string) {
  volverAEsperar(s)
  const otra = s.porSocket.get(socketId)
  s.porSocket.set(socketId, p)
  p.sockets.add(socketId)
  if (otra && otra !== p) {
    otra.sockets.delete(socketId)
    otra.seFueEn = Number.NEGATIVE_INFINITY
    revisarPregunta(s)
  }
}

export function desconectarSocket(s: Sesion, socketId: string) {
  s.ultimaVez = ahora()
  s.socketsPresentador.delete(socketId)
  const p = s.porSocket.get(socketId)
  if (!p) return
  s.porSocket.delete(socketId)
  p.sockets.delete(socketId)
  if (p.sockets.size) return
  p.seFueEn = ahora()
  esperarVuelta(s)
  s.notificar()
}

export function unirse(s: Sesion, datos: Registro, socketId: string): ParticipanteVivo {
  s.exigirAbierta()
  const intento = leerIntento(datos.intento)
  const yaDentro = intento ? s.porIntento.get(intento) : undefined
  if (yaDentro) {
    conectar(s, yaDentro, socketId)
    return yaDentro
  }
  const cede = quienCede(s, socketId)
  exigirSitio(s, cede)
  const apodo = s.modoSeguro ? generarApodo(s.claves) : elegirApodo(s, datos.apodo)
  const p: ParticipanteVivo = {
    id: nanoid(12),
    token: nanoid(32),
    apodo,
    clave: claveApodo(apodo),
    avatar: elegirAvatar(s, datos.avatar),
    equipoId: elegirEquipo(s, datos.equipoId),
    puntos: 0,
    racha: 0,
    aciertos: 0,
    sockets: new Set(),
    seFueEn: Number.NEGATIVE_INFINITY,
    ultimaReaccion: Number.NEGATIVE_INFINITY,
    barajados: new Map(),
    notasALaVista: NOTAS_POR_PARTE,
    ritmo: null,
    insignias: [],
    comodines: new Set(s.comodinesActivos ? TODOS_COMODINES : []),
    usos: new Map(),
    tiempoExtra: datos.tiempoExtra === true,
    datos: validarDatosEntrada(s.camposEntrada, datos.datos),
    intento,
    participa: false,
    ultimaAportacion: null,
  }
  // Antes que en la sala: si no se puede guardar, no queda nadie a medias.
  s.db?.guardarParticipante(s.id, { ...p, expulsado: false })
  if (cede) borrar(s, cede)
  s.participantes.set(p.id, p)
  s.porToken.set(p.token, p)
  s.claves.add(p.clave)
  if (intento) s.porIntento.set(intento, p)
  if (p.tiempoExtra) s.conTiempoPropio.add(p)
  conectar(s, p, socketId)
  if (s.modo === 'a_tu_ritmo' && s.fase === 'pregunta') abrirRitmo(s, p, 0)
  return p
}

const sinSitio = (s: Sesion): boolean =>
  s.participantes.size >= (s.opciones.maxParticipantes ?? MAX_PARTICIPANTES)

const haDejadoAlgo = (p: ParticipanteVivo): boolean => p.participa || p.puntos !== 0

/** Quien se fue hace rato sin haber hecho nada: quizá no era nadie. Primero, quien lleva más tiempo fuera. */
function quienSobra(s: Sesion): ParticipanteVivo | undefined {
  const limite = ahora() - GUARDAR_SITIO_MS
  return [...s.participantes.values()]
    .filter(p => !p.sockets.size && p.seFueEn <= limite && !haDejadoAlgo(p))
    .sort((a, b) => a.seFueEn - b.seFueEn)[0]
}

/** No cabe nadie más, aunque la sala siga abierta. */
export const estaCompleta = (s: Sesion): boolean => sinSitio(s) && !quienSobra(s)

/** Quien deja su sitio a quien llega por esa conexión. */
function quienCede(s: Sesion, socketId: string): ParticipanteVivo | undefined {
  const antes = s.porSocket.get(socketId)
  // Una conexión es una persona, no cientos: quien entra otra vez sin haber hecho nada solo cambia de nombre.
  if (antes?.sockets.size === 1 && !haDejadoAlgo(antes)) return antes
  return sinSitio(s) ? quienSobra(s) : undefined
}

function exigirSitio(s: Sesion, cede: ParticipanteVivo | undefined) {
  if (s.bloqueada) throw new ErrorVupa('sala_bloqueada', 'La sala está cerrada a nuevos participantes.')
  if (s.fase === 'podio') throw new ErrorVupa('sesion_cerrada', 'La partida ya ha terminado.')
  if (sinSitio(s) && !cede)
    throw new ErrorVupa(
      'sala_bloqueada',
      s.opciones.maxParticipantes === undefined
        ? 'La sala está llena.'
        : 'La sala está completa para este plan.',
      { completa: true },
    )
}

const ofende = (texto: string): boolean => apodoMalsonante(texto) || apodoMalsonante(claveApodo(texto))

function elegirApodo(s: Sesion, dado: unknown): string {
  const apodo = typeof dado === 'string' && dado.length <= MAX_APODO_EN_BRUTO ? limpiarApodo(dado) : ''
  const fueraDeMedida = () => new ErrorVupa('apodo_invalido', 'Tu apodo debe tener entre 1 y 20 caracteres.')
  if (!apodo || apodo.length > MAX_APODO) throw fueraDeMedida()
  const clave = claveApodo(apodo)
  if (ofende(apodo)) throw new ErrorVupa('apodo_invalido', 'Ese apodo no vale aquí. ¡Prueba con otro!')
  if (!clave) throw fueraDeMedida()
  if (s.claves.has(clave)) throw new ErrorVupa('apodo_ocupado', 'Ese apodo ya está pillado. ¡Prueba otro!')
  return apodo
}

/** Nuestras páginas mandan un emoji, pero con otras se puede escribir, y sale en la pantalla grande. */
function elegirAvatar(s: Sesion, dado: unknown): string {
  const cabe = typeof dado === 'string' && dado.trim() && dado.length <= MAX_AVATAR
  if (cabe && (s.modoSeguro ? AVATARES.includes(dado) : !ofende(dado))) return dado
  return AVATARES[Math.floor(Math.random() * AVATARES.length)] as string
}

function elegirEquipo(s: Sesion, dado: unknown): string | null {
  if (!s.equipos.length) return null
  return s.equipos.find(e => e.id === dado)?.id ?? asignarEquipo(s.equipos, s.participantes.values())
}

export function volver(s: Sesion, token: unknown, socketId: string): ParticipanteVivo {
  const p = s.participantePorToken(token)
  if (!p) throw new ErrorVupa('no_encontrada', 'No te encontramos en esta sesión. Vuelve a entrar.')
  s.exigirAbierta()
  conectar(s, p, socketId)
  return p
}

function olvidar(s: Sesion, p: ParticipanteVivo) {
  p.ritmo?.pararReloj()
  s.participantes.delete(p.id)
  s.porToken.delete(p.token)
  s.claves.delete(p.clave)
  s.conTiempoPropio.delete(p)
  if (p.intento) s.porIntento.delete(p.intento)
  for (const actividad of s.actividades.values()) actividad.alExpulsar(p.id)
  s.modulo.alExpulsar?.(p.id)
}

/** Como si no hubiera entrado. */
function borrar(s: Sesion, p: ParticipanteVivo) {
  olvidar(s, p)
  escribir(s, `que se fue ${p.id}`, db => db.borrarParticipante(p.id))
}

export function expulsar(s: Sesion, participanteId: string) {
  const p = s.participantes.get(participanteId)
  if (!p) throw new ErrorVupa('no_encontrada', 'Ese participante no está en la sala.')
  olvidar(s, p)
  // Sus respuestas siguen contando, ya sin su nombre.
  recontar(s)
  s.opciones.emisor.fuera([...p.sockets], 'expulsado')
  for (const id of p.sockets) s.porSocket.delete(id)
  p.sockets.clear()
  p.seFueEn = Number.NEGATIVE_INFINITY
  revisarPregunta(s)
  escribir(s, `la expulsión de ${p.id}`, db => {
    db.guardarParticipante(s.id, { ...p, expulsado: true })
    // Los informes lo cuentan todo de nuevo, sin esa persona.
    db.guardarResultadosFinales(s.id, [])
    if (haAcabado(s)) guardarPuestos(s, db)
  })
}

export function bloquear(s: Sesion, bloqueada: boolean) {
  s.exigirAbierta()
  s.bloqueada = bloqueada
}
