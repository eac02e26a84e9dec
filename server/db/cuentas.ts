/** Las cuentas, sus accesos abiertos y sus claves de recuperación. Aquí todo llega ya cifrado. */
import { type IdPlan, leerFacturacion, type Uso, type UsuarioPublico } from '#shared/cuentas'
import { type Conexion, fecha } from './conexion'
import { SQL_SISTEMA } from './presentaciones'

/** La cuenta como está guardada: su `plan` es el contratado. */
export interface Usuario extends Omit<UsuarioPublico, 'vendedor'> {
  /** La contraseña, cifrada. */
  clave: string
  /** La cuenta del vendedor que la trajo. */
  referidoPor: string | null
}
export type UsuarioNuevo = Omit<Usuario, 'rol' | 'referidoPor'> &
  Partial<Pick<Usuario, 'rol' | 'referidoPor'>>
export type CambiosUsuario = Partial<
  Pick<Usuario, 'nombre' | 'uso' | 'bienvenidaHecha' | 'plan' | 'facturacion' | 'clave'>
>

/** Una fila de `usuarios`, tal como la da la base de datos. */
interface FilaUsuario {
  id: string
  nombre: string
  correo: string
  uso: Uso
  plan: IdPlan
  facturacion: string
  clave: string
  creado_en: string
  bienvenida_hecha: number
  rol: string
  referido_por: string | null
}

export function filaUsuario(fila: FilaUsuario | null | undefined): Usuario | null {
  if (!fila) return null
  return {
    id: fila.id,
    nombre: fila.nombre,
    correo: fila.correo,
    uso: fila.uso,
    plan: fila.plan,
    facturacion: leerFacturacion(fila.facturacion),
    creadoEn: fila.creado_en,
    bienvenidaHecha: fila.bienvenida_hecha === 1,
    clave: fila.clave,
    rol: fila.rol === 'admin' || fila.rol === 'vendedor' ? fila.rol : 'cliente',
    referidoPor: fila.referido_por || null,
  }
}

/** Los navegadores abiertos a la vez en una cuenta. Con otro más, se cierra el más antiguo. */
const MAX_ACCESOS = 500

export function cuentas(base: Conexion) {
  const { db } = base
  const contar = db.prepare<[], number>('SELECT count(*) FROM usuarios').pluck()
  const contarAdmins = db.prepare<[], number>(`SELECT count(*) FROM usuarios WHERE rol = 'admin'`).pluck()
  const insertar = db.prepare(
    `INSERT INTO usuarios (id, nombre, correo, uso, plan, facturacion, clave, creado_en, bienvenida_hecha, rol,
       referido_por)
     VALUES (@id, @nombre, @correo, @uso, @plan, @facturacion, @clave, @creadoEn, @bienvenidaHecha, @rol,
       @referidoPor)`,
  )
  const adoptarPresentaciones = db.prepare(
    `UPDATE presentaciones SET propietario = ? WHERE NOT ${SQL_SISTEMA}`,
  )
  const adoptarSesiones = db.prepare('UPDATE sesiones SET propietario = ? WHERE propietario IS NULL')
  const porId = db.prepare<[string], FilaUsuario>('SELECT * FROM usuarios WHERE id = ?')
  const porCorreo = db.prepare<[string], FilaUsuario>('SELECT * FROM usuarios WHERE correo = ?')
  const vendedor = db.prepare<[string], number>('SELECT 1 FROM vendedores WHERE usuario_id = ?')
  const cambiar = db.prepare(
    `UPDATE usuarios SET nombre = coalesce(@nombre, nombre), uso = coalesce(@uso, uso),
       bienvenida_hecha = coalesce(@bienvenidaHecha, bienvenida_hecha), plan = coalesce(@plan, plan),
       facturacion = coalesce(@facturacion, facturacion), clave = coalesce(@clave, clave)
     WHERE id = @id`,
  )

  const abrirAcceso = db.prepare(
    'INSERT INTO accesos (token_hash, usuario_id, creado_en, caduca_en) VALUES (?, ?, ?, ?)',
  )
  const cerrarLosDeMas = db.prepare(
    `DELETE FROM accesos WHERE rowid IN
       (SELECT rowid FROM accesos WHERE usuario_id = ? ORDER BY rowid DESC LIMIT -1 OFFSET ${MAX_ACCESOS})`,
  )
  const verAcceso = db.prepare<[string], { usuario_id: string; caduca_en: string }>(
    'SELECT usuario_id, caduca_en FROM accesos WHERE token_hash = ?',
  )
  const borrarAcceso = db.prepare('DELETE FROM accesos WHERE token_hash = ?')
  const borrarAccesosDe = db.prepare('DELETE FROM accesos WHERE usuario_id = ? AND token_hash IS NOT ?')
  const barrerAccesos = db.prepare('DELETE FROM accesos WHERE caduca_en <= ?')

  const olvidarRecuperaciones = db.prepare('DELETE FROM recuperaciones WHERE usuario_id = ?')
  const abrirRecuperacion = db.prepare(
    'INSERT INTO recuperaciones (token_hash, usuario_id, caduca_en) VALUES (?, ?, ?)',
  )
  const gastar = db.prepare<[string], { usuario_id: string; caduca_en: string }>(
    'DELETE FROM recuperaciones WHERE token_hash = ? RETURNING usuario_id, caduca_en',
  )

  const usuarioPorId = (id: string) => filaUsuario(porId.get(id))

  return {
    contarAdmins: () => contarAdmins.get() as number,

    /** También las eliminadas de las que queda la fila. */
    contarUsuarios: () => contar.get() as number,

    /** La primera cuenta administra y se queda con lo que no era de nadie, salvo lo de la casa. */
    crearUsuario(u: UsuarioNuevo) {
      base.tx(() => {
        const primera = contar.get() === 0
        const rol = u.rol === 'vendedor' ? 'vendedor' : 'cliente'
        insertar.run({
          id: u.id,
          nombre: u.nombre,
          correo: u.correo,
          uso: u.uso,
          plan: u.plan,
          facturacion: u.facturacion,
          clave: u.clave,
          creadoEn: u.creadoEn,
          bienvenidaHecha: Number(u.bienvenidaHecha),
          rol: primera ? 'admin' : rol,
          referidoPor: u.referidoPor ?? null,
        })
        if (!primera) return
        adoptarPresentaciones.run(u.id)
        adoptarSesiones.run(u.id)
      })
    },

    usuarioPorId,
    usuarioPorCorreo: (correo: string) => filaUsuario(porCorreo.get(correo)),
    /** También quien ya no lo está en activo. */
    esVendedor: (id: string) => vendedor.get(id) !== undefined,

    actualizarUsuario(
      id: string,
      { nombre, uso, bienvenidaHecha, plan, facturacion, clave }: CambiosUsuario,
    ) {
      cambiar.run({
        id,
        nombre: nombre ?? null,
        uso: uso ?? null,
        bienvenidaHecha: bienvenidaHecha === undefined ? null : Number(bienvenidaHecha),
        plan: plan ?? null,
        facturacion: facturacion ?? null,
        clave: clave ?? null,
      })
    },

    crearAcceso(tokenHash: string, usuarioId: string, caducaEn: string) {
      abrirAcceso.run(tokenHash, usuarioId, fecha(), caducaEn)
      cerrarLosDeMas.run(usuarioId)
    },

    /** Un acceso caducado se lleva consigo a todos los caducados. */
    usuarioPorAcceso(tokenHash: string) {
      const acceso = verAcceso.get(tokenHash)
      if (!acceso) return null
      const en = fecha()
      if (acceso.caduca_en > en) return usuarioPorId(acceso.usuario_id)
      try {
        barrerAccesos.run(en)
      } catch {
        // Con el disco lleno o el archivo ocupado se los llevará el próximo: quien pregunta solo quiere leer.
      }
      return null
    },

    caducidadAcceso: (tokenHash: string) => verAcceso.get(tokenHash)?.caduca_en ?? null,

    borrarAcceso(tokenHash: string) {
      borrarAcceso.run(tokenHash)
    },

    borrarAccesosDe(usuarioId: string, menos?: string) {
      borrarAccesosDe.run(usuarioId, menos ?? null)
    },

    /** Solo vale la última de cada cuenta. */
    crearRecuperacion(tokenHash: string, usuarioId: string, caducaEn: string) {
      base.tx(() => {
        olvidarRecuperaciones.run(usuarioId)
        abrirRecuperacion.run(tokenHash, usuarioId, caducaEn)
      })
    },

    /** Sirve una vez, haya caducado o no. */
    gastarRecuperacion(tokenHash: string) {
      const gastada = gastar.get(tokenHash)
      return gastada && gastada.caduca_en > fecha() ? gastada.usuario_id : null
    },
  }
}
