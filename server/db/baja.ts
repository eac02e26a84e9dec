import { type Conexion, fecha } from './conexion'

/** Borrar una cuenta con todo lo suyo. De quien vendió queda la fila sin nombre, porque hay pagos que la citan. */
export function baja(base: Conexion) {
  const { db } = base
  const preparar = (sentencias: string[]) => sentencias.map(sql => db.prepare(sql))

  const contenidos = preparar([
    'DELETE FROM sesiones WHERE propietario = @id',
    'DELETE FROM presentaciones WHERE propietario = @id',
  ])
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
