/** Lo que una persona hace con su cuenta. Quien no ha entrado llega hasta aquí: cada ruta lo mira por sí misma. */
import type { Router } from 'express'
import { nanoid } from 'nanoid'
import { normalizarCorreo } from '#shared/correo'
import { MAX_CONTRASENA, PLANES, type UsoPlan } from '#shared/cuentas'
import { diaUtc } from '#shared/dias'
import { comoRegistro, type Registro } from '#shared/textos'
import { frenar, muchosIntentos } from '../aforo/frenos-api'
import { pausa } from '../aforo/pausas'
import { type Autenticacion, DURACION_RECORDAR_MS, DURACION_SIN_RECORDAR_MS } from '../cuentas/autenticacion'
import { cifrarClave, comprobarClave, hashFalso } from '../cuentas/claves'
import type { CambiosUsuario, Usuario } from '../db/cuentas'
import { leerEntorno } from '../entorno'
import { ErrorHttp, ErrorValidacion, ErrorVupa } from '../errores'
import { visitanteDe } from '../red'
import type { GestorSesiones } from '../sesiones/gestor'
import { leerContrasena, leerCorreo, leerNombre, leerUso } from '../validacion/cuentas'
import type { Comprobacion } from '../ventas/promos'
import type { Ventas } from '../ventas/ventas'
import { descargar } from './descargas'
import { exportarCuenta } from './exportar-cuenta'
import { rutasInvitar } from './invitar'
import { exigirCuenta } from './puerta'
import { rutasRecuperar } from './recuperar'

/**
 * Registers on the given router the routes by which a person signs up, enters, edits, exports or
 * deletes an account. The helpers declared first are closures over the same db and attempt
 * counter. Several handlers repeat a check after an await, because other requests run while a
 * password is being hashed or an account emptied, and what was true before may no longer hold.
 */
export function rutasCuenta(
  rutas: Router,
  auth: Autenticacion,
  gestor: GestorSesiones,
  { vendedores, rastro, promos, cobros }: Ventas,
) {
  const { db, intentos } = auth
  // Reads the row again by id, so the answer carries what the handler has just written and not the
  // copy it held before. The cast relies on the id existing: callers pass one they have just
  // created or updated.
  const publico = (id: string) => auth.publico(db.usuarioPorId(id) as Usuario)

  function exigirLibre(correo: string) {
    if (db.usuarioPorCorreo(correo))
      throw new ErrorHttp(409, 'correo_en_uso', 'Ya hay una cuenta con ese correo. ¿Quieres entrar?')
  }

  /** Donde la administración tiene nombre, su cuenta es la primera. */
  function exigirRegistroAbierto(correo: string) {
    // Registration is refused only when all three hold: an admin address is configured, this
    // address is another one, and there are no accounts yet. From the first account on, anyone
    // passes.
    const { adminCorreo } = leerEntorno()
    if (adminCorreo && adminCorreo !== correo && db.contarUsuarios() === 0)
      throw new ErrorHttp(
        403,
        'registro_cerrado',
        'El registro todavía no está abierto. Vuelve a intentarlo más tarde.',
      )
  }

  function exigirOtraAdmin({ rol }: Usuario) {
    // The count includes the caller, so 1 means nobody else is left: with two admins one may go,
    // with one it throws. Other roles pass without counting.
    if (rol === 'admin' && db.contarAdmins() <= 1)
      throw new ErrorHttp(
        409,
        'unica_admin',
        'Eres la única persona que administra este Velmot: no puedes borrar tu cuenta. Pasa antes la administración a otra cuenta.',
      )
  }

  /** Comprobar una contraseña y cifrar otra llevan su tiempo: si entretanto ha cambiado, la vieja ya no vale. */
  const sigueIgual = (u: Usuario) => db.usuarioPorId(u.id)?.clave === u.clave
  // Compares first and looks at the stored hash afterwards, since the comparison is the slow part.
  // A password replaced in the meantime counts as wrong even though it matched.
  const esSuClave = async (u: Usuario, contrasena: unknown) =>
    (await comprobarClave(escrita(contrasena), u.clave)) && sigueIgual(u)

  rutas.get('/planes', (_req, res) => {
    res.json(PLANES)
  })

  rutas.post('/cuenta/registro', async (req, res) => {
    const datos = comoRegistro(req.body)
    // The plain password is split off here, so spreading persona into crearUsuario below cannot
    // carry it into the row.
    const { contrasena, ...persona } = leerAlta(datos)
    const { correo } = persona
    exigirLibre(correo)
    exigirRegistroAbierto(correo)
    const promo = leerPromo(datos.promo)
    // A bad code is turned down before paying for the hash. This only checks it, by address
    // because there is no id yet; canjear spends it inside the transaction.
    if (promo) exigirPromo(promos.comprobar(promo, { correo }))

    const clave = await cifrarClave(contrasena)
    // Mientras se cifraba ha podido llegar otra con el mismo correo.
    exigirLibre(correo)
    const id = nanoid(12)
    // Account, code and address are written together or not at all. The callback has no await, nor
    // is there one since the last exigirLibre, so no other request handled by this process gets in
    // between.
    db.tx(() => {
      db.crearUsuario({
        id,
        ...persona,
        plan: 'gratis',
        facturacion: 'mensual',
        creadoEn: new Date().toISOString(),
        bienvenidaHecha: false,
        clave,
        referidoPor: vendedores.atribuir(datos.ref, correo),
      })
      // Lanzar deshace también la cuenta.
      if (promo && !promos.canjear(id, promo).ok)
        throw new ErrorHttp(
          409,
          'promo_agotada',
          'El código ya no está disponible. Quítalo o prueba con otro para crear la cuenta.',
        )
      rastro.anotarIp(id, visitanteDe(req), true)
    })
    // Opened once the transaction is through, so an account that was undone never gets a session.
    // Here a missing recordar means the long duration; only an explicit false shortens it.
    auth.abrirSesion(req, res, id, datos.recordar === false ? DURACION_SIN_RECORDAR_MS : DURACION_RECORDAR_MS)
    res.status(201).json(publico(id))
  })

  rutas.post('/cuenta/entrar', async (req, res) => {
    const datos = comoRegistro(req.body)
    const correo = normalizarCorreo(datos.correo)
    const ip = visitanteDe(req)
    // Lo que otros fallen con su correo no cuenta donde ya entró.
    const puerta = auth.navegadorConocido(req, correo) ?? correo
    const exigirPaciencia = () => {
      // A wait of 0 lets the request go on; any other goes to frenar, which throws and so ends the
      // handler.
      const espera = intentos.esperaS(puerta, ip)
      if (espera) frenar(res, espera, muchosIntentos)
    }
    // Asked before the comparison too, so a blocked attempt does not cost a hash.
    exigirPaciencia()
    const u = db.usuarioPorCorreo(correo)
    // An unknown address is compared against a fake hash, so it takes similar work and ends in the
    // same 401 as a wrong password. Returning early would reveal which addresses have an account.
    const vale = u
      ? await esSuClave(u, datos.contrasena)
      : await comprobarClave(escrita(datos.contrasena), await hashFalso())
    // Se comprueban varias a la vez: de las que han llegado con la quinta tampoco se dice si aciertan.
    exigirPaciencia()
    if (!u || !vale) {
      intentos.anotarFallo(puerta, ip)
      throw new ErrorHttp(401, 'credenciales', 'El correo o la contraseña no son correctos.')
    }
    intentos.limpiarFallos(puerta, ip)
    res.locals.haEntrado = u.id
    rastro.anotarIp(u.id, ip, false)
    // The opposite default from registration: only an explicit true gives the long session, and a
    // missing recordar the short one.
    auth.abrirSesion(
      req,
      res,
      u.id,
      datos.recordar === true ? DURACION_RECORDAR_MS : DURACION_SIN_RECORDAR_MS,
    )
    res.json(auth.publico(u))
  })

  rutas.post('/cuenta/salir', (req, res) => {
    auth.cerrarSesion(req, res)
    res.json({ ok: true })
  })

  rutas.get('/cuenta', (_req, res) => {
    res.json(auth.publico(exigirCuenta(res)))
  })

  rutas.patch('/cuenta', (req, res) => {
    const { id } = exigirCuenta(res)
    const { nombre, uso, bienvenidaHecha } = comoRegistro(req.body)
    // Only the fields present in the body are copied, so an absent one stays as it was. The update
    // comes after every check: one wrong field and none is saved.
    const cambios: CambiosUsuario = {}
    if (nombre !== undefined) cambios.nombre = leerNombre(nombre)
    if (uso !== undefined) cambios.uso = leerUso(uso)
    if (typeof bienvenidaHecha === 'boolean') cambios.bienvenidaHecha = bienvenidaHecha
    else if (bienvenidaHecha !== undefined) throw new ErrorValidacion('«bienvenidaHecha» debe ser sí o no.')
    db.actualizarUsuario(id, cambios)
    res.json(publico(id))
  })

  rutas.post('/cuenta/contrasena', async (req, res) => {
    const u = exigirCuenta(res)
    const { actual, nueva } = comoRegistro(req.body)
    const exigir = (vale: boolean) => {
      if (!vale) throw new ErrorHttp(403, 'credenciales', 'La contraseña actual no es correcta.')
    }
    exigir(await esSuClave(u, actual))
    const clave = await cifrarClave(leerContrasena(nueva))
    // Hashing the new password takes time as well. If another request changed it meanwhile, this
    // one stops with 403 instead of overwriting that change.
    exigir(sigueIgual(u))
    // Los demás navegadores salen; este sigue dentro hasta cuando le tocaba.
    const caducaEn = auth.caducidad(req)
    // With 20 days left the new session lasts 20 days. If it ran out during the hashing the
    // subtraction goes negative, and the floor leaves one second. Without a known expiry it gets
    // the long duration.
    const queda = caducaEn ? Math.max(1000, Date.parse(caducaEn) - Date.now()) : DURACION_RECORDAR_MS
    // The order matters: the new session opens after the old ones are deleted, or it would be
    // deleted with them.
    db.tx(() => {
      db.actualizarUsuario(u.id, { clave })
      db.borrarAccesosDe(u.id)
      auth.abrirSesion(req, res, u.id, queda)
    })
    res.json({ ok: true })
  })

  rutas.delete('/cuenta', async (req, res) => {
    const u = exigirCuenta(res)
    if (!(await esSuClave(u, comoRegistro(req.body).contrasena)))
      throw new ErrorHttp(403, 'credenciales', 'La contraseña no es correcta.')
    exigirOtraAdmin(u)
    gestor.cerrarDe({ propietario: u.id })
    // Emptied in steps with a pause after each, so a large account does not hold up the other
    // requests.
    for (const _ of db.vaciarCuenta(u.id)) await pausa()
    // Entretanto ha podido abrir otra sala, o irse la otra persona que administraba.
    exigirOtraAdmin(u)
    gestor.cerrarDe({ propietario: u.id })
    db.borrarUsuario(u.id)
    auth.cerrarSesion(req, res)
    res.json({ ok: true })
  })

  rutas.get('/cuenta/exportar', (_req, res) => {
    const u = exigirCuenta(res)
    descargar(res, `velmot-mis-datos-${diaUtc()}.json`)
    res.json(exportarCuenta(auth, u))
  })

  rutas.get('/cuenta/plan/uso', (_req, res) => {
    const { id } = exigirCuenta(res)
    // Destructuring takes just the first row; an account without history leaves ultima undefined,
    // and participantes goes out as null.
    const [ultima] = db.historial({ usuarioId: id })
    const uso: UsoPlan = {
      presentaciones: db.contarPresentacionesDe(id),
      participantes: ultima?.participantes ?? null,
      colaboradores: db.masColaboradores(id),
    }
    res.json(uso)
  })

  rutas.post('/cuenta/plan', (req, res) => {
    const u = exigirCuenta(res)
    if (auth.planLocal)
      throw new ErrorHttp(409, 'no_disponible', 'En este Velmot todas las cuentas tienen el mismo plan.')
    const datos = comoRegistro(req.body)
    const plan = PLANES.find(p => p.id === datos.plan)
    if (!plan) throw new ErrorValidacion('Ese plan no existe.')
    if (plan.precioMes === null && u.rol !== 'admin')
      throw new ErrorHttp(403, 'plan_a_medida', 'Este plan es a medida: pide una propuesta para activarlo.')
    // The default covers only a missing value. An explicit null or any other text reaches the
    // check below and is rejected.
    const { facturacion = 'mensual' } = datos
    if (facturacion !== 'mensual' && facturacion !== 'anual')
      throw new ErrorValidacion('La facturación debe ser mensual o anual.')
    const promo = leerPromo(datos.promo)
    // Both a null price and a price of 0 count as not paid, so a code with either is refused
    // before it is spent.
    if (promo && !plan.precioMes)
      throw new ErrorValidacion('Los códigos promocionales solo se aplican a los planes de pago.')
    // Ni un plan sin su pago, ni un código gastado sin su plan.
    db.tx(() => {
      if (promo) exigirPromo(promos.canjear(u.id, promo))
      db.actualizarUsuario(u.id, { plan: plan.id, facturacion })
      cobros.alCambiarPlan(u, plan.id, facturacion)
    })
    res.json(publico(u.id))
  })

  rutasInvitar(rutas)
  rutasRecuperar(rutas, auth)
}

/**
 * Only the literal true accepts the terms; the text "true" or a 1 does not. The acceptance is
 * checked but not returned, so it is not stored with the account.
 */
function leerAlta({ nombre, correo, contrasena, uso = 'otro', aceptaTerminos }: Registro) {
  const alta = {
    nombre: leerNombre(nombre),
    correo: leerCorreo(correo),
    contrasena: leerContrasena(contrasena),
    uso: leerUso(uso),
  }
  if (aceptaTerminos !== true)
    throw new ErrorValidacion('Para crear la cuenta tienes que aceptar las condiciones y la privacidad.')
  return alta
}

/** Una contraseña para comparar. Ninguna guardada es más larga. */
const escrita = (x: unknown): string => (typeof x === 'string' ? x.slice(0, MAX_CONTRASENA) : '')

/**
 * Spaces around a code are dropped, and one made only of spaces counts as no code.
 */
const leerPromo = (x: unknown): string => (typeof x === 'string' ? x.trim() : '')

/**
 * Turns a failed result into an exception. Within a transaction that also undoes whatever was
 * written before it.
 */
function exigirPromo(resultado: Comprobacion) {
  if (!resultado.ok) throw new ErrorVupa(resultado.error, resultado.mensaje)
}
