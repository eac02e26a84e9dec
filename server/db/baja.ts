import { type Conexion, fecha } from './conexion'

/** De lo que una sesión tiene a miles, cuánto se borra de una vez: cada respuesta puede llevar una foto. */
const SEGUIDAS = 50

/** Borrar una cuenta con todo lo suyo. De quien vendió queda la fila sin nombre, porque hay pagos que la citan. */
export function baja(base: Conexion) {
  const { db } = base
  const preparar = (sentencias: string[]) => sentencias.map(sql => db.prepare(sql))

  const contenidos = preparar([
    'DELETE FROM sesiones WHERE propietario = @id',
    'DELETE FROM presentaciones WHERE propietario = @id',
  ])
  const susSesiones = db.prepare<[string], string>('SELECT id FROM sesiones WHERE propietario = ?').pluck()
  const borrarSesion = db.prepare<[string]>('DELETE FROM sesiones WHERE id = ?')
  const unaPresentacion = db.prepare<[string]>(
    'DELETE FROM presentaciones WHERE rowid = (SELECT rowid FROM presentaciones WHERE propietario = ? LIMIT 1)',
  )
  const deSesion = ['respuestas', 'participantes', 'valoraciones', 'liga'].map(tabla =>
    db.prepare<[string]>(
      `DELETE FROM ${tabla} WHERE rowid IN
         (SELECT rowid FROM ${tabla} WHERE sesion_id = ? LIMIT ${SEGUIDAS})`,
    ),
  )
  const esVendedor = db.prepare<[string], number>('SELECT 1 FROM vendedores WHERE usuario_id = ?')
  const borrar = db.prepare('DELETE FROM usuarios WHERE id = ?')
  const anonimizar = preparar([
    `UPDATE comisiones SET solicitud_id = NULL WHERE pagada_en IS NULL AND solicitud_id IN
       (SELECT id FROM solicitudes_cobro WHERE vendedor_id = @id AND estado = 'solicitada')`,
    `UPDATE solicitudes_cobro SET estado = 'rechazada', resuelta_en = @ahora,
       motivo = 'Cancelada: cuenta eliminada por el vendedor.'
     WHERE vendedor_id = @id AND estado = 'solicitada'`,
    `UPDATE solicitudes_cobro SET titular = 'Cuenta eliminada', dato = ''
     WHERE vendedor_id = @id AND estado <> 'pagada'`,
    'DELETE FROM datos_cobro WHERE vendedor_id = @id',
    'UPDATE promos SET vendedor_id = NULL, comision = NULL WHERE vendedor_id = @id',
    'UPDATE vendedores SET activo = 0 WHERE usuario_id = @id',
    'DELETE FROM accesos WHERE usuario_id = @id',
    'DELETE FROM recuperaciones WHERE usuario_id = @id',
    'DELETE FROM compartidos WHERE usuario_id = @id',
    'DELETE FROM temas WHERE usuario_id = @id',
    'DELETE FROM carpetas WHERE usuario_id = @id',
    'DELETE FROM canjes_promo WHERE usuario_id = @id',
    'UPDATE retos SET creado_por = NULL WHERE creado_por = @id',
    `UPDATE usuarios SET nombre = 'Cuenta eliminada', correo = 'eliminada-' || id || '@velmot.invalid',
       clave = 'eliminada', plan = 'gratis', rol = 'cliente', uso = 'otro', eliminada_en = @ahora,
       ip_registro = NULL, ip_ultima = NULL WHERE id = @id`,
  ])

  return {
    /**
     * Antes de borrarla, paso a paso: lo de muchos años son millones de filas, y entre paso y paso pasan las salas. Si se
     * queda a medias, se puede pedir otra vez.
     */
    *vaciarCuenta(id: string): Generator<void> {
      for (const sesion of susSesiones.all(id)) {
        for (const quitar of deSesion) while (quitar.run(sesion).changes === SEGUIDAS) yield
        borrarSesion.run(sesion)
        yield
      }
      while (unaPresentacion.run(id).changes) yield
    },

    /** Antes hay que cerrar sus salas en directo: siguen escribiendo en lo que aquí se borra. */
    borrarUsuario(id: string) {
      base.tx(() => {
        for (const paso of contenidos) paso.run({ id })
        if (!esVendedor.get(id)) borrar.run(id)
        else for (const paso of anonimizar) paso.run({ id, ahora: fecha() })
      })
    },
  }
}
