/*
 * Sends invitation emails on behalf of a signed-in account, within daily limits per account and
 * per visitor address. A request passes through account, mail settings and list validation before
 * it spends any allowance, so a rejected list costs nothing. The allowance is spent before
 * sending, and messages that fail are not given back. Counts live in memory, so a restart forgets
 * them.
 */
import type { Router } from 'express'
import { MAX_INVITACIONES } from '#shared/api'
import { correoValido, normalizarCorreo } from '#shared/correo'
import { RUTAS_CUENTA } from '#shared/cuentas'
import { diaUtc } from '#shared/dias'
import { comoRegistro } from '#shared/textos'
import { correoInvitacion, enviarConResend } from '../cuentas/correo'
import { leerEntorno } from '../entorno'
import { ErrorHttp, ErrorValidacion } from '../errores'
import { hayCorreo, visitanteDe } from '../red'
import { exigirCuenta } from './puerta'

const MAX_DE_UNA_CUENTA = 50
/** Cuentas se crean muchas; quien recibe los correos no ha pedido ninguno. */
const MAX_DE_UNA_DIRECCION = 200

/** Invitar por correo a crear una cuenta. */
export function rutasInvitar(rutas: Router) {
  /** Cuántas lleva hoy cada cuenta y cada dirección; el día es el de UTC. */
  const deHoy = new Map<string, number>()
  let hoy = ''

  function gastarInvitaciones(usuarioId: string, visitante: string, cuantas: number) {
    const dia = diaUtc()
    if (dia !== hoy) deHoy.clear()
    hoy = dia
    // Both totals are checked before either is stored. An account at 48 asking for 3 reaches 51
    // and gets a 429, but stays at 48 and can still send 2.
    const suyas = (deHoy.get(usuarioId) ?? 0) + cuantas
    const deAhi = (deHoy.get(visitante) ?? 0) + cuantas
    if (suyas > MAX_DE_UNA_CUENTA || deAhi > MAX_DE_UNA_DIRECCION)
      throw new ErrorHttp(
        429,
        'demasiadas_invitaciones',
        'Has llegado al máximo de invitaciones de hoy. Vuelve a intentarlo mañana.',
      )
    deHoy.set(usuarioId, suyas).set(visitante, deAhi)
  }

  rutas.post('/cuenta/invitar', async (req, res) => {
    const { id, nombre, correo: suyo } = exigirCuenta(res)
    const ajustes = leerEntorno()
    if (!hayCorreo(ajustes))
      throw new ErrorHttp(409, 'sin_correo', 'Este Velmot no envía correos: copia el enlace y compártelo tú.')
    const datos = comoRegistro(req.body)
    const lista = Array.isArray(datos.correos) ? datos.correos : []
    // Duplicates go after normalising, so two spellings that normalise alike count once against
    // the limits.
    const correos = [...new Set(lista.map(normalizarCorreo))]
    if (!correos.length || correos.length > MAX_INVITACIONES || !correos.every(correoValido))
      throw new ErrorValidacion(`Escribe entre 1 y ${MAX_INVITACIONES} correos válidos.`)
    gastarInvitaciones(id, visitanteDe(req), correos.length)

    const idioma = datos.idioma === 'es' ? 'es' : 'en'
    const enlace = `${ajustes.urlPublica}${idioma === 'es' ? '' : '/en'}${RUTAS_CUENTA.registro}`
    const carta = correoInvitacion(nombre, enlace, idioma)
    // The sender's own address is dropped here, after it has already counted towards the
    // allowance.
    const enviados = await Promise.all(
      correos.filter(c => c !== suyo).map(para => enviarConResend({ para, ...carta })),
    )
    res.json({ enviados: enviados.filter(Boolean).length })
  })
}
