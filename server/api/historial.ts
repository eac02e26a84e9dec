/** Las sesiones pasadas de quien presenta: informes, descargas, ligas y el enlace público a los resultados. */
import type { Response, Router } from 'express'
import { RUTAS_CUENTA } from '#shared/cuentas'
import type { AciertosMedios, EnlaceResultados, SesionesPorPresentacion } from '#shared/historial'
import { pausa } from '../aforo/pausas'
import { pocasPesadas } from '../aforo/pesadas'
import { csvSesion, fechaLocal } from '../csv/sesion'
import { tokenAleatorio } from '../cuentas/tokens'
import type { BaseDatos } from '../db/base-datos'
import { ErrorHttp } from '../errores'
import { clasificacionLiga, resumenLigas } from '../informes/ligas'
import { informesPublicados } from '../informes/publicados'
import { aciertoMedio, informeSesion } from '../informes/sesion'
import type { InfoRed } from '../red'
import type { GestorSesiones } from '../sesiones/gestor'
import { type Acceso, sesionNoEncontrada } from './acceso'
import { descargar, nombreArchivo } from './descargas'
import { enviarPartes } from './documentos'

/** De cuántas sesiones se dice el acierto en la lista. */
const CON_ACIERTO = 40

/**
 * The order of registration matters: Express tries routes in turn, so /historial/aciertos and
 * /historial/cuentas must stay above /historial/:sesionId, or their last segment would be read as
 * a session id.
 */
export function rutasHistorial(
  rutas: Router,
  db: BaseDatos,
  gestor: GestorSesiones,
  { sesionMia, duenoTemas }: Acceso,
  red: () => InfoRed,
) {
  /** Ausente en el servidor sin cuentas, donde las sesiones son de todos. */
  const usuarioId = (res: Response) => duenoTemas(res) ?? undefined

  // One instance for the averages, the reports and the CSVs, so whatever limit it applies counts
  // them together.
  const pesada = pocasPesadas()

  rutas.get('/historial', (_req, res) => {
    res.json(db.historial({ usuarioId: usuarioId(res) }))
  })

  rutas.get('/historial/aciertos', async (_req, res) => {
    const aciertos: AciertosMedios = {}
    // The fortieth session is stored, the countdown reaches 0 and the loop ends without a last
    // pause. Sessions beyond it have no key in the answer.
    let faltan = CON_ACIERTO
    for (const { sesionId } of db.historial({ usuarioId: usuarioId(res) })) {
      aciertos[sesionId] = await pesada(res, () => aciertoMedio(db, sesionId))
      if (--faltan === 0) break
      await pausa()
    }
    res.json(aciertos)
  })

  // Para la biblioteca: tras muchos años, contarlas allí sería bajar megas.
  rutas.get('/historial/cuentas', async (_req, res) => {
    const quien = usuarioId(res)
    const cuentas: SesionesPorPresentacion = {}
    for (const { id } of db.listarPresentaciones(false, quien)) {
      cuentas[id] = db.contarSesiones(id, quien)
      await pausa()
    }
    res.json(cuentas)
  })

  // Sin mirar la presentación: quien la presentó ve sus sesiones aunque ya no exista.
  rutas.get('/presentaciones/:id/sesiones', (req, res) => {
    // Both filters apply, so knowing the id of someone else's presentation does not widen the list
    // beyond the caller's own sessions.
    res.json(db.historial({ presentacionId: req.params.id, usuarioId: usuarioId(res) }))
  })

  rutas.get('/historial/:sesionId', async (req, res) => {
    const { sesionId } = req.params
    // The result is ignored: a refusal has to arrive as an exception, which stops the handler
    // before the costly report is computed.
    sesionMia(res, sesionId)
    const informe = await pesada(res, () => informeSesion(db, sesionId))
    // Checked again after the await, because a delete request may have removed the session while
    // this one was waiting.
    if (!informe) throw sesionNoEncontrada()
    res.json(informe)
  })

  rutas.delete('/historial/:sesionId', async (req, res) => {
    const { sesionId } = req.params
    sesionMia(res, sesionId)
    // También la ve quien tiene la presentación, pero son los resultados de otra clase.
    const [presento, pide] = [db.presentoSesion(sesionId), usuarioId(res)]
    // Refuses when both names are known and differ: presented by ana, asked by luis, 403. Without
    // accounts, or with no presenter recorded, sesionMia's decision stands.
    if (presento && pide && presento !== pide)
      throw new ErrorHttp(403, 'no_autorizado', 'Solo puede borrarla quien la presentó.')
    // Closed before its data goes; the other order would leave a session open while its results
    // disappear underneath.
    gestor.cerrarDe({ id: sesionId })
    // The values are thrown away: walking the iterable to its end lets other work run between
    // steps, and ok is answered after the last one.
    for (const _ of db.borrarSesion(sesionId)) await pausa()
    res.json({ ok: true })
  })

  rutas.get('/historial/:sesionId/csv', async (req, res) => {
    const { sesionId } = req.params
    sesionMia(res, sesionId)
    const [sesion] = db.historial({ sesionId })
    const csv = await pesada(res, () => csvSesion(db, sesionId))
    if (!sesion || !csv) throw sesionNoEncontrada()
    // The download headers wait until the 404 check has passed, so an error is not sent as an
    // attachment.
    descargar(res, `${nombreArchivo(`velmot-${sesion.titulo}-${fechaLocal(sesion.empezadaEn)}`)}.csv`)
    res.type('text/csv; charset=utf-8').send(csv)
  })

  rutas.get('/ligas', async (_req, res) => {
    res.json(await resumenLigas(db, usuarioId(res)))
  })

  rutas.get('/ligas/:grupo', async (req, res) => {
    const liga = await clasificacionLiga(db, req.params.grupo, usuarioId(res))
    if (!liga) throw new ErrorHttp(404, 'no_encontrada', 'No hay ninguna liga con ese nombre.')
    res.json(liga)
  })

  // The stored part is the token and its date; the address is put together on each call, so it
  // follows the server's current base.
  function enlaceDe(sesionId: string): EnlaceResultados | null {
    const guardado = db.enlaceResultados(sesionId)
    if (!guardado) return null
    const { token, creadoEn } = guardado
    return { sesionId, token, url: red().base + RUTAS_CUENTA.resultadosPublicos(token), creadoEn }
  }

  // Null: no se han publicado.
  rutas.get('/historial/:sesionId/enlace', (req, res) => {
    sesionMia(res, req.params.sesionId)
    res.json(enlaceDe(req.params.sesionId))
  })

  rutas.post('/historial/:sesionId/enlace', (req, res) => {
    const { sesionId } = req.params
    sesionMia(res, sesionId)
    // Publishing twice keeps the first token, so a link already handed out goes on working. The
    // answer is 201 in both cases.
    if (!db.enlaceResultados(sesionId))
      db.crearEnlaceResultados(sesionId, tokenAleatorio(), new Date().toISOString())
    res.status(201).json(enlaceDe(sesionId))
  })

  rutas.delete('/historial/:sesionId/enlace', (req, res) => {
    sesionMia(res, req.params.sesionId)
    db.borrarEnlaceResultados(req.params.sesionId)
    res.json({ ok: true })
  })

  const informePublicado = informesPublicados(db)
  rutas.get('/publico/resultados/:token', async (req, res) => {
    // No session check here: holding the token is the permission. An unknown token skips the
    // report and ends in the same 404 as a session without one.
    const sesionId = db.sesionPorEnlace(req.params.token)
    const informe = sesionId && (await informePublicado(sesionId))
    if (!informe) throw new ErrorHttp(404, 'no_encontrada', 'Este enlace no existe o se ha retirado.')
    enviarPartes(res.type('json'), informe)
  })
}
