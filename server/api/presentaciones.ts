/** La biblioteca: ver, crear, guardar y borrar presentaciones. */
import { isDeepStrictEqual } from 'node:util'
import type { Router } from 'express'
import { MAX_DOCUMENTO } from '#shared/limites'
import { esDeLaCasa, type Presentacion } from '#shared/presentaciones'
import { comoRegistro } from '#shared/textos'
import { CABECERAS_IMAGEN } from '../cabeceras'
import type { BaseDatos } from '../db/base-datos'
import { demasiadoGrande, ErrorHttp, ErrorValidacion, noAutenticado } from '../errores'
import { pesoJson } from '../json'
import { conOtrosIds } from '../sesiones/orden'
import { diapositivaPublica } from '../sesiones/pantallas/diapositiva-publica'
import { leerIntento } from '../validacion/campos'
import { esRutaDelSitio, FORMATOS_LOGO, leerIncrustada } from '../validacion/imagenes'
import { aligerar, completar, conHuellas } from '../validacion/ligera'
import { normalizarPresentacion } from '../validacion/presentaciones'
import { type Acceso, presentacionNoEncontrada } from './acceso'
import { estrenar } from './carpetas'
import { usuarioDe } from './puerta'

/** Una página que se cierra manda dos: no sabe si el primero, que iba de camino, ha llegado. */
const MAX_SEGUIDOS = 2

/**
 * The handlers share `ultimos`, a map that lives in memory for this one call, so a restart forgets
 * it. Each route that names a presentation gets its access level from `acceso` before doing
 * anything with it. The cheaper summary check is used where the full document isn't needed to
 * decide.
 */
export function rutasPresentaciones(rutas: Router, db: BaseDatos, acceso: Acceso) {
  const { conCuentas, presentacionConAcceso, resumenConAcceso, planQueRige, cabeOtra } = acceso
  rutas.get('/presentaciones', (req, res) => {
    const { plantillas } = req.query
    const soloPlantillas = plantillas === '1' || plantillas === 'true'
    const usuario = usuarioDe(res)
    if (conCuentas && !usuario && !soloPlantillas) throw noAutenticado()
    // With accounts, the second argument is the caller's id, or null for a guest, who gets this
    // far only when asking for templates. Without accounts it is undefined, which is a different
    // case from null.
    res.json(db.listarPresentaciones(soloPlantillas, conCuentas ? (usuario?.id ?? null) : undefined))
  })

  rutas.post('/presentaciones', (req, res) => {
    // The plan check comes before the body is even normalised, so a refusal leaves nothing stored.
    cabeOtra(res)
    estrenar(db, req, res, normalizarPresentacion(req.body ?? {}))
  })

  /** Antes de escribirla: si no entra en el plan, contesta lo mismo que al guardarla. */
  rutas.get('/presentaciones/cabe-otra', (_req, res) => {
    // This route has to stay registered above `/presentaciones/:id`. Express tries routes in
    // order, and below it `cabe-otra` would be taken for an id.
    cabeOtra(res)
    res.json({ ok: true })
  })

  rutas.get('/presentaciones/:id', (req, res) => {
    if (conCuentas && !usuarioDe(res)) {
      // Quien juega podría ser quien la pide: ve lo mismo que verá en la sala.
      const { p } = presentacionConAcceso(req, res)
      const diapositivas = p.diapositivas.map(d => diapositivaPublica(conOtrosIds(d, p)))
      res.json({ ...p, diapositivas })
      return
    }
    if (req.query.fotos === 'huellas') {
      res.json(conHuellas(presentacionConAcceso(req, res).p))
      return
    }
    // Access is settled with the summary, and the stored document is then sent as it is, without
    // loading the presentation through the other path. It can still turn out to be missing, hence
    // the second 404.
    const documento = db.documentoPresentacion(resumenConAcceso(req, res).p.id)
    if (!documento) throw presentacionNoEncontrada()
    res.json(documento)
  })

  rutas.get('/presentaciones/:id/plan', (req, res) => {
    res.json(planQueRige(resumenConAcceso(req, res).p.id, res))
  })

  rutas.get('/presentaciones/:id/logo', (req, res) => {
    // A logo is either a path of this site, answered with a redirect, or an image embedded in the
    // presentation, decoded from base64. Neither one means 404.
    const logo = presentacionConAcceso(req, res).p.ajustes.marca?.logo ?? ''
    if (esRutaDelSitio(logo)) return res.redirect(logo)
    const imagen = leerIncrustada(logo, FORMATOS_LOGO)
    if (!imagen) throw new ErrorHttp(404, 'sin_logo', 'Esta presentación no tiene logo.')
    res
      .set({ ...CABECERAS_IMAGEN, 'Cache-Control': 'private, max-age=86400' })
      .type(`image/${imagen.formato}`)
      .send(Buffer.from(imagen.base64, 'base64'))
  })

  rutas.put('/presentaciones/:id', (req, res) => {
    const { p, nivel } = presentacionConAcceso(req, res)
    // A template passes only when it is also `plantillaPropia`. These refusals come before the
    // body is read, so an unauthorised change is never normalised.
    if (p.plantilla && !p.plantillaPropia)
      throw new ErrorHttp(403, 'solo_lectura', 'Las plantillas no se editan: duplícala para hacerla tuya.')
    if (p.demo || nivel === 'sistema')
      throw new ErrorHttp(403, 'solo_lectura', 'La demo no se edita: duplícala para hacerla tuya.')
    if (nivel === 'ver')
      throw new ErrorHttp(
        403,
        'sin_permiso',
        'Solo puedes ver esta presentación. Pide permiso para editarla.',
      )
    // Without `If-Match` the body is saved over whatever is there, with no version check. With it,
    // `guardarSobre` decides, and the body may also be a list of changes.
    const [cuerpo, version] = [req.body ?? {}, req.get('if-match')]
    if (version === undefined) res.json(db.guardarPresentacion(normalizarPresentacion(cuerpo, p)))
    else res.json(aligerar(guardarSobre(p, version, cuerpo), cuerpo))
  })

  /** El intento que dejó cada presentación como está: quien no oyó la respuesta reconoce así lo suyo. */
  const ultimos = new Map<string, { intento: string; version: string }>()

  /** Guarda los cambios de quien parte de esa versión: uno o, en una lista, los que van seguidos. */
  function guardarSobre(guardada: Presentacion, version: string, cuerpo: unknown): Presentacion {
    const cambios: unknown[] = Array.isArray(cuerpo) ? cuerpo : [cuerpo]
    if (cambios.length > MAX_SEGUIDOS) throw new ErrorValidacion('Son demasiados cambios a la vez.')
    const intentos = cambios.map(cambio => leerIntento(comoRegistro(cambio).intento))
    const ultimo = ultimos.get(guardada.id)
    // Counts how many changes at the head of the list are already saved. With attempts `a, b` and
    // `a` remembered for the current version, `indexOf` gives 0 and `hechos` is 1, so only `b` is
    // left to apply. An unknown attempt gives -1 + 1 = 0, and so does a remembered version that is
    // no longer the stored one.
    const hechos = ultimo?.version === guardada.actualizadaEn ? intentos.indexOf(ultimo.intento) + 1 : 0
    if (hechos && hechos === cambios.length) return guardada
    // Each change is completed against the result of the one before, so the second builds on the
    // first. It is a function because the conflict path below needs it only in some cases.
    const cambiar = () =>
      cambios
        .slice(hechos)
        .reduce<Presentacion>((p, cambio) => normalizarPresentacion(completar(cambio, p), p), guardada)
    // A stale version is accepted when `hechos` is above 0: the stored document moved on through
    // this sender's own earlier change, not someone else's.
    if (hechos || version === guardada.actualizadaEn) {
      const nueva = cambiar()
      // Poco a poco también se pasa.
      if (pesoJson(nueva) > MAX_DOCUMENTO) throw demasiadoGrande()
      // Saved only after the size check, so an oversized result leaves the stored document and
      // `ultimos` untouched.
      db.guardarPresentacion(nueva)
      const intento = intentos.at(-1)
      if (intento) ultimos.set(nueva.id, { intento, version: nueva.actualizadaEn })
      return nueva
    }
    // Sin nombrar el intento también se puede mandar otra vez lo mismo.
    if (!intentos[0] && dejaIgual(guardada, cambiar)) return guardada
    throw new ErrorHttp(409, 'version_antigua', 'Hay otra versión guardada de esta presentación.')
  }

  rutas.delete('/presentaciones/:id', (req, res) => {
    const { p, nivel } = resumenConAcceso(req, res)
    // The house's own material is refused first, whatever the level. After that only `dueno` may
    // delete; being able to edit is not enough.
    if (esDeLaCasa(p) || nivel === 'sistema')
      throw new ErrorHttp(403, 'solo_lectura', 'Las plantillas y la demo no se pueden borrar.')
    if (nivel !== 'dueno')
      throw new ErrorHttp(403, 'sin_permiso', 'Solo quien la creó puede borrar esta presentación.')
    db.borrarPresentacion(p.id)
    // The remembered attempt goes with the presentation, otherwise the map would keep entries for
    // deleted ids.
    ultimos.delete(p.id)
    res.json({ ok: true })
  })
}

function dejaIgual(guardada: Presentacion, cambiar: () => Presentacion): boolean {
  try {
    // `actualizadaEn` is taken from the stored copy, so a difference in date alone doesn't count
    // as a change.
    return isDeepStrictEqual({ ...cambiar(), actualizadaEn: guardada.actualizadaEn }, guardada)
  } catch (e) {
    // Nombra algo que en esta versión no está.
    if (e instanceof ErrorValidacion) return false
    // Only a validation error means "not the same". Anything else is a real failure and must not
    // be passed off as a version conflict.
    throw e
  }
}
