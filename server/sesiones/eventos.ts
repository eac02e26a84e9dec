/** Lo que las pantallas piden en tiempo real: quién puede pedirlo, qué se hace y a quién se avisa. */
import type { Server, Socket } from 'socket.io'
import { ahora } from '#shared/ahora'
import { type DeFuera, type Evento, type EventoDe, type Hecho, lugarDe } from '#shared/peticiones'
import type { Acuse } from '#shared/sesion'
import { esRegistro, type Registro } from '#shared/textos'
import { autorDe, type Espacio } from '../aforo/espacio'
import { contarDeFuera, crearFrenos } from '../aforo/frenos-sala'
import { ErrorVupa } from '../errores'
import { idDado } from '../validacion/campos'
import { grupoNotas, moverNota, validarFoto, verNotas, votar } from './aportaciones'
import { borrarResultados, cerrarRespuestas, ocultarResultados } from './charla'
import { usarComodin } from './comodines'
import { anterior, cerrarVotacion, empezar, ir, revelar, siguiente, terminar } from './flujo'
import type { Aportado, CuentaSala, GestorSesiones } from './gestor'
import { accionModo } from './juego'
import { fusionarPalabras, moderarTexto } from './moderacion'
import type { EmisorSalas } from './pantallas/emisor'
import {
  bloquear,
  conectarMando,
  conectarPresentador,
  desconectarSocket,
  expulsar,
  tokenValido,
  unirse,
  volver,
} from './personas'
import { moderarPregunta, preguntar, votarPregunta } from './preguntas-publico'
import { reaccionar } from './reacciones'
import { elegir, responder } from './responder'
import { siguienteParticipante } from './ritmo'
import type { Sesion } from './sesion'

/** Las de una persona en una sala: pestañas, y las de antes de cada corte, que tardan en darse por perdidas. */
const MAX_CONEXIONES = 20

/** Las que aún no exigen estar dentro. */
type Entradas = 'presentador:crear' | `${string}:unirse` | `${string}:volver` | `${string}:entera`

/** La pantalla y el mando, o dos personas, pulsan casi a la vez. */
const MISMO_PASO_MS = 500
const RECIEN_ABIERTA_MS = 1000

type DarPaso = (s: Sesion) => void

function dar(s: Sesion, pantalla: string, paso: DarPaso) {
  paso(s)
  s.ultimoPaso = { pantalla, en: ahora() }
}

/** Nuestras páginas dicen desde dónde piden cada paso: el que alguien acaba de dar, o nadie quería, no se da. */
const unaVez =
  (paso: DarPaso) =>
  (s: Sesion, { desde }: { desde?: unknown }, pantalla: string) => {
    if (desde === undefined || !sobra(s, paso, desde, pantalla)) dar(s, pantalla, paso)
  }

function sobra(s: Sesion, paso: DarPaso, desde: unknown, pantalla: string): boolean {
  const { fase, abiertaEn, ultimoPaso, diapositiva: d } = s
  if (desde !== lugarDe(s)) return true
  if (ultimoPaso.pantalla !== pantalla && ahora() < ultimoPaso.en + MISMO_PASO_MS) return true
  // Una pregunta con puntos no se juega dos veces: un «siguiente» de más la dejaría sin jugar.
  const conPuntos = fase === 'pregunta' && d && (s.jugable(d) || s.esCaza(d))
  return paso === siguiente && Boolean(conPuntos) && ahora() < (abiertaEn ?? 0) + RECIEN_ABIERTA_MS
}

/** Órdenes de quien presenta. Después se avisa a todos, también si la sala las rechaza. */
const ORDENES: {
  [E in Exclude<EventoDe<'presentador'>, Entradas>]: (
    s: Sesion,
    datos: DeFuera<E>,
    pantalla: string,
  ) => Hecho<E>
} = {
  'presentador:empezar': unaVez(empezar),
  'presentador:siguiente': unaVez(siguiente),
  'presentador:cerrarVotacion': unaVez(cerrarVotacion),
  'presentador:anterior': unaVez(anterior),
  'presentador:revelar': unaVez(revelar),
  'presentador:terminar': (s, { sinPodio, desde }) => {
    // El podio al que otra mano acaba de llegar no se salta.
    if (s.fase !== 'podio' || desde === undefined || desde === lugarDe(s)) terminar(s, sinPodio === true)
  },
  'presentador:ir': (s, { indice }, pantalla) => dar(s, pantalla, () => ir(s, indice)),
  'presentador:bloquear': (s, { bloqueada }) => bloquear(s, bloqueada === true),
  'presentador:expulsar': (s, { participanteId }) => expulsar(s, idDado(participanteId)),
  'presentador:moderarPregunta': (s, { preguntaId, estado }) => moderarPregunta(s, preguntaId, estado),
  'presentador:ocultarResultados': (s, { ocultar, diapositivaId }) =>
    ocultarResultados(s, ocultar, diapositivaId),
  'presentador:cerrarRespuestas': (s, { cerrar, diapositivaId }) =>
    cerrarRespuestas(s, cerrar, diapositivaId),
  'presentador:borrarResultados': (s, { diapositivaId }) => borrarResultados(s, diapositivaId),
  'presentador:moderarTexto': (s, { textoId, iguales, aprobar }) =>
    moderarTexto(s, textoId, aprobar, iguales),
  'presentador:fusionarPalabras': (s, { diapositivaId, de, en }) =>
    fusionarPalabras(s, diapositivaId, de, en),
  'presentador:moverNota': moverNota,
  'presentador:grupoNotas': grupoNotas,
  'presentador:validarFoto': (s, { fotoId, aprobar }) => validarFoto(s, fotoId, aprobar),
}

/** Lo que pide un móvil y, si se acepta, a quién más que a quien presenta se avisa. */
const PETICIONES: {
  [E in Exclude<EventoDe<'participante'>, Entradas>]: [
    avisa: 'todos' | 'suyo' | 'nadie',
    hacer: (s: Sesion, id: string, datos: DeFuera<E>) => Hecho<E>,
  ]
} = {
  'participante:responder': [
    'suyo',
    (s, id, { diapositivaId, respuesta, confianza, intento }) => {
      if (responder(s, id, diapositivaId, respuesta, confianza, intento).cambioGeneral) s.notificar()
    },
  ],
  'participante:elegir': [
    'nadie',
    (s, id, { diapositivaId, respuesta }) => elegir(s, id, diapositivaId, respuesta),
  ],
  'participante:reaccionar': ['nadie', (s, id, { reaccion }) => reaccionar(s, id, reaccion)],
  'participante:preguntar': [
    'todos',
    (s, id, { texto, anonima, intento }) => preguntar(s, id, texto, anonima, intento),
  ],
  'participante:votarPregunta': ['todos', (s, id, { preguntaId }) => votarPregunta(s, id, preguntaId)],
  'participante:comodin': ['suyo', (s, id, { comodin }) => usarComodin(s, id, comodin)],
  'participante:pulsar': ['todos', (s, id, datos) => accionModo(s, 'pulsar', id, datos)],
  'participante:apostar': ['suyo', (s, id, datos) => accionModo(s, 'apostar', id, datos)],
  'participante:votarDibujo': ['todos', (s, id, datos) => accionModo(s, 'votarDibujo', id, datos)],
  'participante:votarNota': ['todos', (s, id, { notaId }) => votar(s, id, 'nota', notaId)],
  'participante:verNotas': ['suyo', (s, id, { hasta }) => verNotas(s, id, hasta)],
  'participante:votarFoto': ['todos', (s, id, { fotoId }) => votar(s, id, 'foto', fotoId)],
  'participante:siguiente': ['suyo', siguienteParticipante],
}

/** Peticiones desde fuera de las salas que esperan su vez. Un móvil hace una: entrar. */
const MAX_DE_FUERA = 10

/** Quién puede abrir una sala con esa presentación y con qué límites; lanza si no puede. */
export type AlCrear = (cookie: string | undefined, presentacionId: unknown) => CuentaSala

export function registrarSockets(
  io: Server,
  gestor: GestorSesiones,
  emisor: EmisorSalas,
  espacio: Espacio,
  alCrear: AlCrear = () => ({}),
) {
  const frenos = crearFrenos()
  const haEntrado = contarDeFuera(io.engine)
  io.on('connection', socket => {
    /** Las salas a las que ha pedido algo. */
    const pines = new Set<string>()
    const autor = autorDe(socket.request)
    const { visitante, quien } = autor
    let esperan = 0
    /** Quien no espera a que se le conteste llenaría la cola de todos los que llegan de su dirección. */
    const recibir = (peticion: () => void) => {
      if (++esperan > MAX_DE_FUERA) return socket.conn.close(true)
      emisor.recibir(quien, () => {
        esperan--
        peticion()
      })
    }
    const presenta = (datos: unknown) => {
      const s = esRegistro(datos) && gestor.buscar(datos.pin)
      return s ? esPresentador(s, socket, datos) : false
    }
    frenos.vigilar(socket, presenta)

    /** La sala que nombra. Quien no demuestra ser de ella puede estar probando códigos. */
    const salaDe = (datos: Registro): Sesion => {
      const s = gestor.buscar(datos.pin)
      if (!s || !esDeLaSala(s, socket, datos)) frenos.entrar(visitante, datos.pin, s)
      return gestor.obtener(datos.pin)
    }

    const atender = <E extends Evento>(evento: E, hacer: (datos: DeFuera<E>) => Hecho<E>, debido = false) =>
      socket.on(evento as string, (...args: unknown[]) => {
        const acusar = args.at(-1)
        const datos = esRegistro(args[0]) ? args[0] : {}
        const s = gestor.buscar(datos.pin)
        const contestar = () => {
          const deQuien = { ...autor, sala: s?.opciones.propietario }
          const donde = `«${evento}»${s ? ` de la sala ${s.pin}` : ''}`
          const acuse = intentar(donde, () => espacio.contar(deQuien, () => hacer(datos), debido))
          if (typeof acusar === 'function') acusar(acuse)
        }
        if (s) pines.add(s.pin)
        if (!s || !(s.porSocket.has(socket.id) || presenta(datos))) return recibir(contestar)
        s.porAtender++
        emisor.atender(s, () => {
          s.porAtender--
          contestar()
        })
      })

    /** Desde ahora esta conexión ve la sala, empezando por la vista entera. `suyas` son todas las de quien mira. */
    const mirar = (s: Sesion, suyas: Set<string>) => {
      const [vieja = ''] = suyas
      if (suyas.size > MAX_CONEXIONES && suyas.delete(vieja)) io.sockets.sockets.get(vieja)?.conn.close(true)
      s.visitantes.add(visitante)
      haEntrado(socket.conn)
      emisor.entera(s, socket.id)
      s.notificar()
    }

    atender('presentador:crear', datos => {
      const cuenta = alCrear(socket.handshake.headers.cookie, datos.presentacionId)
      frenos.abrir(visitante, cuenta.propietario)
      const s = gestor.crear(datos, { ...cuenta, visitante })
      conectarPresentador(s, socket.id, s.tokenPresentador)
      pines.add(s.pin)
      mirar(s, s.socketsPresentador)
      return { pin: s.pin, sesionId: s.id, tokenPresentador: s.tokenPresentador }
    })
    atender('presentador:unirse', datos => {
      const s = salaDe(datos)
      conectarPresentador(s, socket.id, datos.tokenPresentador)
      mirar(s, s.socketsPresentador)
    })
    atender('mando:unirse', datos => {
      const s = salaDe(datos)
      conectarMando(s, socket.id, datos.tokenMando)
      mirar(s, s.socketsPresentador)
    })
    atender('participante:unirse', datos => {
      const s = salaDe(datos)
      const { id, token, sockets } = gestor.sentar(s, visitante, () => unirse(s, datos, socket.id))
      mirar(s, sockets)
      return { participanteId: id, tokenParticipante: token }
    })
    atender('participante:volver', datos => {
      const s = salaDe(datos)
      const { sockets } = volver(s, datos.tokenParticipante, socket.id)
      mirar(s, sockets)
    })

    for (const [evento, hacer] of Object.entries(ORDENES)) {
      const ordenar = (datos: Registro) => {
        const s = salaDe(datos)
        exigirPresentador(s, socket, datos)
        // El aviso sale detrás del acuse; pedido ya, también si la orden falla.
        emisor.apurar(s)
        s.notificar()
        return hacer(s, datos, socket.id)
      }
      // Lo que la sala ya tiene se guarda siempre: si no, no se podría cerrar.
      atender(evento as Evento, ordenar, true)
    }
    for (const [evento, [avisa, hacer]] of Object.entries(PETICIONES))
      atender(evento as Evento, (datos: Registro) => {
        const s = salaDe(datos)
        const id = exigirParticipante(s, socket)
        const aporta = avisa !== 'nadie' && aportado(datos)
        const responder = () => hacer(s, id, datos)
        const resultado = aporta ? gestor.recibir(s, visitante, aporta, responder) : responder()
        // Una reacción no deja nada que guardar.
        if (avisa !== 'nadie') s.exigirParticipante(id).participa = true
        if (avisa === 'todos') s.notificar()
        if (avisa === 'suyo') s.notificar(id)
        return resultado
      })

    // Nuestras páginas, cuando les falta un cambio.
    atender('participante:entera', datos => {
      const s = salaDe(datos)
      exigirParticipante(s, socket)
      emisor.entera(s, socket.id)
    })
    atender('presentador:entera', datos => {
      const s = salaDe(datos)
      exigirPresentador(s, socket, {})
      emisor.entera(s, socket.id)
    })

    socket.on('disconnect', () => {
      // Si no, podría volver por la misma conexión, con las fichas llenas, cuantas veces quisiera.
      socket.conn.close()
      // Detrás de lo que esa conexión aún tenga pedido, desde fuera y dentro de cada sala.
      emisor.recibir(quien, () => {
        for (const s of [...pines].flatMap(pin => gestor.buscar(pin) ?? []))
          emisor.atender(s, () => {
            if (!s.destruida) desconectarSocket(s, socket.id)
          })
      })
    })
  })
}

/** De una respuesta o una pregunta. Una foto ocupa lo suyo; lo escrito, varias veces más, porque se cuenta y se agrupa. */
function aportado({ respuesta, texto }: Registro): Aportado | null {
  const dado = respuesta ?? texto
  if (dado === undefined) return null
  if (esRegistro(dado) && typeof dado.imagen === 'string') return { bytes: dado.imagen.length, imagen: true }
  return { bytes: 500 + 6 * JSON.stringify(dado).length, imagen: false }
}

function intentar(donde: string, hacer: () => unknown): Acuse {
  try {
    const resultado = hacer()
    return { ok: true, ...(esRegistro(resultado) && resultado) }
  } catch (e) {
    if (e instanceof ErrorVupa) return { ok: false, error: e.codigo, mensaje: e.message, ...e.detalles }
    console.error(`[Velmot] Error en ${donde}:`, e)
    return {
      ok: false,
      error: 'error_interno',
      mensaje: 'Algo ha fallado en Velmot. Inténtalo de nuevo.',
    }
  }
}

const esPresentador = (s: Sesion, socket: Socket, { tokenPresentador, tokenMando }: Registro): boolean =>
  s.socketsPresentador.has(socket.id) || tokenValido(s, tokenPresentador) || tokenValido(s, tokenMando)

const esDeLaSala = (s: Sesion, socket: Socket, datos: Registro): boolean =>
  s.porSocket.has(socket.id) ||
  s.participantePorToken(datos.tokenParticipante) !== undefined ||
  esPresentador(s, socket, datos)

function exigirPresentador(s: Sesion, socket: Socket, datos: Registro) {
  if (!esPresentador(s, socket, datos))
    throw new ErrorVupa('no_autorizado', 'Solo quien presenta puede hacer esto.')
}

function exigirParticipante(s: Sesion, socket: Socket): string {
  const p = s.porSocket.get(socket.id)
  if (!p) throw new ErrorVupa('no_autorizado', 'No estás en esta sesión.')
  return p.id
}
