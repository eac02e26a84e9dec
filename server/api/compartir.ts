/** Compartir una presentación con otras cuentas de este servidor, para verla o para editarla. */
import type { Router } from 'express'
import { normalizarCorreo } from '#shared/correo'
import { DIA_MS } from '#shared/dias'
import type { RolCompartido } from '#shared/presentaciones'
import { comoRegistro } from '#shared/textos'
import { demasiados, frenar } from '../aforo/frenos-api'
import { codigosMalos, exentaDeLimites } from '../aforo/limites'
import { hashToken } from '../cuentas/tokens'
import type { BaseDatos } from '../db/base-datos'
import { ErrorHttp, ErrorValidacion } from '../errores'
import { visitanteDe } from '../red'
import type { Acceso } from './acceso'
import { usuarioDe } from './puerta'

/** De cada cuenta, en un día: quien prueba miles de correos sabría quién tiene cuenta aquí, y cómo se llama. */
const MAX_DESCONOCIDOS = 50
/**
 * Built once at module level; frenar receives it together with the wait when the daily allowance
 * is used up.
 */
const muchosCorreos = demasiados(
  'Hoy has probado muchos correos que no tienen cuenta aquí. Vuelve a intentarlo mañana.',
)

export function rutasCompartir(rutas: Router, db: BaseDatos, { resumenConAcceso, exigirPlan }: Acceso) {
  // One counter is created per call to this function and shared by the requests that reach its
  // routes, so it must stay outside the handler; inside, it would start again each time.
  const probar = codigosMalos(MAX_DESCONOCIDOS, DIA_MS)

  rutas.get('/presentaciones/:id/compartido', (req, res) => {
    const { p, nivel } = resumenConAcceso(req, res)
    // System presentations have no guest list to show, so they return an empty array without a
    // query.
    res.json(nivel === 'sistema' ? [] : db.compartidos(p.id))
  })

  rutas.post('/presentaciones/:id/compartido', (req, res) => {
    const { p, nivel } = resumenConAcceso(req, res)
    const dueno = usuarioDe(res)
    // The level alone isn't enough: the code below needs the account's id, so a request without a
    // signed-in user stops here too.
    if (!dueno || nivel !== 'dueno')
      throw new ErrorHttp(403, 'sin_permiso', 'Solo quien creó la presentación puede compartirla.')
    const { rol, correo } = leerInvitacion(req.body)
    const persona = db.usuarioPorCorreo(correo)
    // Attempts are counted per owner, with the address passed as a hash rather than as text. The
    // last argument says whether an account was found, because only misses should use up the
    // allowance.
    const espera = exentaDeLimites(visitanteDe(req))
      ? 0
      : probar(dueno.id, hashToken(correo), persona !== null)
    // Must stay ahead of the 404 below. Otherwise, an account over its limit could still tell
    // existing addresses from unknown ones.
    if (espera) frenar(res, espera, muchosCorreos)
    if (!persona)
      throw new ErrorHttp(
        404,
        'usuario_no_existe',
        'No hay ninguna cuenta con ese correo en este Velmot. Pídele que se cree una y vuelve a intentarlo.',
      )
    if (persona.id === dueno.id) throw new ErrorValidacion('Esta presentación ya es tuya.')

    if (rol === 'editar') {
      // The person being invited is left out of the count, so inviting an existing editor again
      // doesn't need a free place.
      const editores = db.compartidos(p.id).filter(c => c.rol === 'editar' && c.usuarioId !== persona.id)
      // The comparison is strict because the new editor isn't in the list yet. With a limit of 2,
      // one other editor passes (2 > 1) and two fail (2 > 2). With a limit of 0 nobody passes, and
      // the message says editing isn't included.
      exigirPlan(
        res,
        l => l.colaboradores > editores.length,
        ({ nombre, limites: { colaboradores: n } }) =>
          n === 0
            ? `Con el plan ${nombre} puedes compartir para ver, pero no para editar.`
            : `Con el plan ${nombre} puedes compartir para editar con ${n} ${n === 1 ? 'persona' : 'personas'}.`,
      )
    }
    db.compartir(p.id, persona.id, rol)
    // The list is read again after the write, so the reply carries the stored share with the
    // person's details.
    res.status(201).json(db.compartidos(p.id).find(c => c.usuarioId === persona.id))
  })

  rutas.delete('/presentaciones/:id/compartido/:usuarioId', (req, res) => {
    const { p, nivel } = resumenConAcceso(req, res)
    const { usuarioId } = req.params
    // The owner can remove anyone, and a guest can remove only themselves.
    if (nivel !== 'dueno' && usuarioId !== usuarioDe(res)?.id)
      throw new ErrorHttp(403, 'sin_permiso', 'Solo quien creó la presentación puede dejar de compartirla.')
    if (!db.dejarDeCompartir(p.id, usuarioId))
      throw new ErrorHttp(404, 'no_encontrada', 'Esa persona no tenía esta presentación compartida.')
    res.json({ ok: true })
  })
}

function leerInvitacion(cuerpo: unknown): { rol: RolCompartido; correo: string } {
  // The default applies only when rol is missing; an explicit null is refused below.
  const { rol = 'ver', correo } = comoRegistro(cuerpo)
  if (rol !== 'ver' && rol !== 'editar') throw new ErrorValidacion('El permiso debe ser «ver» o «editar».')
  const normal = normalizarCorreo(correo)
  if (!normal) throw new ErrorValidacion('Escribe el correo de la persona.')
  return { rol, correo: normal }
}
