/** Los retos: los crea quien presenta; los juega quien tenga el enlace, sin cuenta. */
import type { Request, Router } from 'express'
import { CABECERA_JUGADOR_RETO, MAX_RETOS_DIA } from '#shared/retos'
import type { BaseDatos } from '../db/base-datos'
import { ErrorHttp } from '../errores'
import { preguntasReto } from '../retos/preguntas'
import type { Retos } from '../retos/retos'
import { normalizarNuevoReto } from '../validacion/retos'
import { type Acceso, presentacionNoEncontrada } from './acceso'
import { usuarioDe } from './puerta'

type PeticionReto = Request<{ token: string }>

export function rutasRetos(rutas: Router, db: BaseDatos, retos: Retos, acceso: Acceso) {
  function buscar(req: PeticionReto) {
    // The link is checked before the credential, so a wrong token gives 404 whoever asks. A
    // missing or unknown credential is no error here: `jugador` is null and each route decides
    // what that means.
    const reto = retos.porToken(req.params.token)
    if (!reto) throw new ErrorHttp(404, 'no_encontrado', 'No encontramos este reto. Revisa el enlace.')
    return { reto, jugador: retos.jugadorDe(reto, req.get(CABECERA_JUGADOR_RETO) ?? null) }
  }

  // For routes that only a player may use. Joining, looking and asking for a rematch go through
  // `buscar` instead, since they must also work without a place.
  function buscarJugador(req: PeticionReto) {
    const { reto, jugador } = buscar(req)
    if (!jugador) throw new ErrorHttp(403, 'sin_plaza', 'Entra en el reto con tu nombre para jugar.')
    return { reto, jugador }
  }

  rutas.post('/retos', (req, res) => {
    const { presentacionId, formato } = normalizarNuevoReto(req.body)
    const accesible = acceso.resumenAccesible(presentacionId, res)
    // A presentation reached at level `sistema` is answered like one that doesn't exist.
    if (!accesible || accesible.nivel === 'sistema') throw presentacionNoEncontrada()
    if (accesible.p.tipo !== 'reto')
      throw new ErrorHttp(400, 'no_es_reto', 'Solo puedes retar con una presentación de tipo Reto.')
    const creador = usuarioDe(res)?.id ?? null
    // The limit counts per account. Without one `creador` is null and no limit applies. Since the
    // comparison is `>=`, with a maximum of 30 the thirty-first is refused.
    if (creador && retos.creadosHoy(creador) >= MAX_RETOS_DIA)
      throw new ErrorHttp(429, 'demasiados', `Has creado ${MAX_RETOS_DIA} retos hoy. Vuelve a probar mañana.`)
    // The full presentation is loaded only once the cheaper checks have passed, as the questions
    // are taken from it.
    const p = db.obtenerPresentacion(presentacionId)
    if (!p) throw presentacionNoEncontrada()
    res.status(201).json(retos.creado(retos.crear(p, formato, creador, preguntasReto(p))))
  })

  rutas.get('/retos/:token', (req, res) => {
    const { reto, jugador } = buscar(req)
    res.json(retos.estado(reto, jugador))
  })

  rutas.post('/retos/:token/unirse', (req, res) => {
    const { reto } = buscar(req)
    const { token, jugador } = retos.unirse(reto, req.body)
    // `token` is the credential the player must send back in the header from now on; without it
    // the later requests have no place.
    res.status(201).json({ jugador: token, estado: retos.estado(reto, jugador) })
  })

  rutas.post('/retos/:token/abrir', (req, res) => {
    const { reto, jugador } = buscarJugador(req)
    retos.abrir(reto, jugador)
    // The state is read after opening, so the reply already includes the opened question.
    res.json(retos.estado(reto, jugador))
  })

  rutas.post('/retos/:token/responder', (req, res) => {
    const { reto, jugador } = buscarJugador(req)
    const resultado = retos.responder(reto, jugador, req.body)
    res.json({ resultado, estado: retos.estado(reto, jugador) })
  })

  rutas.post('/retos/:token/revancha', (req, res) => {
    const { reto, jugador } = buscar(req)
    // A challenge created without an account has `creadoPor` null, so nobody counts as its creator
    // and only its players can ask.
    const creador = reto.creadoPor !== null && usuarioDe(res)?.id === reto.creadoPor
    if (!jugador && !creador)
      throw new ErrorHttp(403, 'sin_plaza', 'Solo quien juega este reto puede pedir la revancha.')
    // The creator may ask at any time, even while still playing. Any other player has to finish
    // first.
    if (!jugador?.terminado && !creador)
      throw new ErrorHttp(409, 'sin_terminar', 'Termina tus preguntas antes de pedir la revancha.')
    res.status(201).json(retos.creado(retos.revancha(reto)))
  })
}
