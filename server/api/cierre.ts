/** Lo que un móvil puede hacer cuando la sesión acaba: valorarla y ver sus resultados. */
import type { Router } from 'express'
import { MAX_COMENTARIO_VALORACION } from '#shared/api'
import { RUTAS_CUENTA } from '#shared/cuentas'
import type { EstadoCierre } from '#shared/historial'
import { comoRegistro, textoLimpio } from '#shared/textos'
import type { BaseDatos } from '../db/base-datos'
import { ErrorHttp, ErrorValidacion } from '../errores'
import { informePersonalDesdeDb } from '../informes/personal'
import { censurar } from '../seguro/malsonantes'
import type { GestorSesiones } from '../sesiones/gestor'

/** Con qué vuelve un móvil: el PIN de la sala y su clave. */
interface Credencial {
  pin: string
  token: string
}

/**
 * The common shape for a participant found in a live room or in the database, so the closing
 * routes needn't know which one answered.
 */
interface Participacion {
  sesionId: string
  participanteId: string
  terminada: boolean
  ensayo: boolean
}

export function rutasCierre(rutas: Router, db: BaseDatos, gestor: GestorSesiones) {
  /** Quien trae esa credencial, mientras su sala viva. */
  function buscarEnSala({ pin, token }: Credencial) {
    // An unknown PIN leaves s undefined, and the optional chaining carries that through to the
    // undefined result instead of throwing.
    const s = gestor.buscar(pin)
    const participanteId = s?.participantePorToken(token)?.id
    // De una sala borrada no queda nada que ver ni que valorar
    const borrada = s && !s.db && !s.opciones.ensayo
    // Undefined covers three cases: no such room, a token nobody in it holds, and a room without
    // database backing that isn't a rehearsal. Callers then try the stored data.
    return s && participanteId && !borrada ? { s, sesionId: s.id, participanteId } : undefined
  }

  /** Manda la sala mientras viva; después, lo guardado. */
  function participanteCierre({ pin, token }: Credencial): Participacion {
    const vivo = buscarEnSala({ pin, token })
    // While the room is in memory, its closed flag decides whether the session has ended, not the
    // stored end date.
    if (vivo) return { ...vivo, terminada: vivo.s.cerrada, ensayo: vivo.s.opciones.ensayo }
    const guardado = db.participantePorToken(pin, token)
    if (!guardado) throw new ErrorHttp(404, 'no_encontrada', 'No te encontramos en esta sesión.')
    // If the history has no row for the session, sesion is undefined and the session counts as not
    // ended, so rating stays closed.
    const [sesion] = db.historial({ sesionId: guardado.sesionId })
    return { ...guardado, terminada: Boolean(sesion?.terminadaEn), ensayo: false }
  }

  rutas.get('/informe/:pin/:token', (req, res) => {
    const { pin, token } = req.params
    const vivo = buscarEnSala(req.params)
    // A live room gives out reports from the podium phase or once closed. Rating is stricter: it
    // needs the room closed, so at the podium a phone can see its report but not yet rate.
    if (vivo && vivo.s.fase !== 'podio' && !vivo.s.cerrada)
      throw new ErrorHttp(403, 'no_disponible', 'El informe estará listo cuando termine la partida.')
    const quien = vivo ?? db.participantePorToken(pin, token)
    // Both sources provide sesionId and participanteId, and the report is built from the database
    // either way. An unknown participant and an empty report share the 404 below.
    const informe = quien && informePersonalDesdeDb(db, quien.sesionId, quien.participanteId)
    if (!informe) throw new ErrorHttp(404, 'no_encontrada', 'No encontramos tu informe.')
    res.json(informe)
  })

  rutas.get('/cierre/:pin/:token', (req, res) => {
    const { sesionId, participanteId, terminada, ensayo } = participanteCierre(req.params)
    // Rehearsals skip the database here and in the next line, which gives false for already rated
    // and null for the results link.
    const yaValorada = !ensayo && db.yaValoro(sesionId, participanteId)
    const enlace = ensayo ? null : db.enlaceResultados(sesionId)
    const estado: EstadoCierre = {
      puedeValorar: terminada && !ensayo && !yaValorada,
      yaValorada,
      enlaceResultados: enlace && RUTAS_CUENTA.resultadosPublicos(enlace.token),
    }
    res.json(estado)
  })

  rutas.post('/cierre/:pin/:token', (req, res) => {
    // Uses the same lookup as the GET, so the conditions that set puedeValorar are enforced again
    // here: not a rehearsal, ended and, through the insert result, not rated before.
    const { sesionId, participanteId, terminada, ensayo } = participanteCierre(req.params)
    if (ensayo) throw new ErrorHttp(403, 'no_disponible', 'En un ensayo no se guardan valoraciones.')
    if (!terminada) throw new ErrorHttp(403, 'no_disponible', 'Podrás valorar cuando termine la sesión.')
    const { estrellas, comentario } = leerValoracion(req.body)
    // A false result means this participant had already rated. Relying on the write itself rather
    // than a prior yaValoro call leaves the decision to a single step.
    if (!db.guardarValoracion(sesionId, participanteId, estrellas, comentario))
      throw new ErrorHttp(409, 'ya_valorada', 'Ya nos habías dado tu opinión. ¡Gracias!')
    res.status(201).json({ ok: true })
  })
}

function leerValoracion(cuerpo: unknown): { estrellas: number; comentario: string | null } {
  // The null default covers a comment that was left out. An explicit null passes as well.
  const { estrellas, comentario = null } = comoRegistro(cuerpo)
  // The list admits whole numbers only: 4 passes, while 0, 6, 4.5 and the string "4" are refused.
  if (typeof estrellas !== 'number' || ![1, 2, 3, 4, 5].includes(estrellas))
    throw new ErrorValidacion('Elige de 1 a 5 estrellas.')
  if (comentario !== null && typeof comentario !== 'string')
    throw new ErrorValidacion('El comentario debe ser texto.')
  // biome-ignore lint/suspicious/noControlCharactersInRegex: son los que se quitan
  const limpio = textoLimpio(comentario?.replace(/[\x00-\x1f\x7f]/g, ' '))
  // The length is measured after control characters have become spaces and the text has been
  // cleaned, but before censoring.
  if (limpio.length > MAX_COMENTARIO_VALORACION)
    throw new ErrorValidacion(`El comentario puede tener hasta ${MAX_COMENTARIO_VALORACION} caracteres.`)
  // A comment left empty by the cleaning is stored as null, so blank text and no comment look the
  // same.
  return { estrellas, comentario: censurar(limpio) || null }
}
