/** Volver a entrar sin la contraseña. Nada de lo que se contesta dice si un correo tiene cuenta. */
import type { Router } from 'express'
import { RUTAS_CUENTA } from '#shared/cuentas'
import { comoRegistro } from '#shared/textos'
import { nuevoLimitador } from '../aforo/limites'
import type { Autenticacion } from '../cuentas/autenticacion'
import { cifrarClave } from '../cuentas/claves'
import { correoRecuperar, enviarConResend } from '../cuentas/correo'
import { hashToken, tokenAleatorio } from '../cuentas/tokens'
import { leerEntorno } from '../entorno'
import { ErrorVupa } from '../errores'
import { esEsteEquipo, hayCorreo, ipDe } from '../red'
import { leerContrasena, leerCorreo } from '../validacion/cuentas'
import { hostPermitido } from './guardias'

const DURACION_RECUPERAR_MS = 30 * 60_000
const MAX_RECUPERAR_HORA = 3
const MAX_TOKEN = 200

export function rutasRecuperar(rutas: Router, auth: Autenticacion) {
  const { db, intentos } = auth
  const correosPorCuenta = nuevoLimitador(MAX_RECUPERAR_HORA, 60 * 60_000)

  /** La página donde se elige otra contraseña. */
  function abrirRecuperacion(usuarioId: string): string {
    const token = tokenAleatorio()
    const caducaEn = new Date(Date.now() + DURACION_RECUPERAR_MS).toISOString()
    db.crearRecuperacion(hashToken(token), usuarioId, caducaEn)
    return RUTAS_CUENTA.restablecer(token)
  }

  rutas.post('/cuenta/recuperar', (req, res) => {
    const u = db.usuarioPorCorreo(leerCorreo(comoRegistro(req.body).correo))
    const ajustes = leerEntorno()
    if (u && hayCorreo(ajustes) && correosPorCuenta.permitir(u.id)) {
      // Sin esperar al envío: lo que tarda diría que la cuenta existe.
      void enviarConResend({
        para: u.correo,
        ...correoRecuperar(u.nombre, `${ajustes.urlPublica}${abrirRecuperacion(u.id)}`),
      })
    }
    // Sin correo, el enlace es solo para quien está delante de este equipo. Un túnel hacia internet también llama
    // desde aquí, pero dice de parte de quién.
    const delante =
      !ajustes.urlPublica &&
      !req.headers['x-forwarded-for'] &&
      esEsteEquipo(ipDe(req)) &&
      hostPermitido(req.headers.host, req.socket.localPort)
    res.json({ ok: true, ...(u && delante && { enlaceLocal: abrirRecuperacion(u.id) }) })
  })

  rutas.post('/cuenta/restablecer', async (req, res) => {
    const { token, nueva } = comoRegistro(req.body)
    const contrasena = leerContrasena(nueva)
    const usuarioId =
      typeof token === 'string' && token.length <= MAX_TOKEN ? db.gastarRecuperacion(hashToken(token)) : null
    const u = usuarioId && db.usuarioPorId(usuarioId)
    if (!u) throw new ErrorVupa('token_invalido', 'El enlace no es válido o ha caducado. Pide uno nuevo.')
    const clave = await cifrarClave(contrasena)
    db.tx(() => {
      db.actualizarUsuario(u.id, { clave })
      db.borrarAccesosDe(u.id)
    })
    intentos.limpiarFallos(u.correo)
    auth.marcar(req, res, { ...u, clave })
    res.json({ ok: true })
  })
}
