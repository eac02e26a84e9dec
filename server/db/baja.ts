import { type Conexion, fecha } from './conexion'

/** De lo que una sesión tiene a miles, cuánto se borra de una vez: cada respuesta puede llevar varias fotos. */
const SEGUIDAS = 5

/**
 * Borrar una sesión, o una cuenta con todo lo suyo. Son miles de filas, o millones: se borran paso a paso, y entre paso y
 * paso pasan las salas. Lo que se quede a medias se puede pedir otra vez.
 */
export function baja(base: Conexion) {
  const { db } = base
  const preparar = (sentencias: string[]) => sentencias.map(sql => db.prepare(sql))

  const contenidos = preparar([
    'DELETE FROM sesiones WHERE propietario = @id',
    'DELETE FROM presentaciones WHERE propietario = @id',
  ])
  const susSesiones = db.prepare<[string], string>('SELECT id FROM sesiones WHERE propietario = ?').pluck()
  const borrarFila = db.prepare<[string]>('DELETE FROM sesiones WHERE id = ?')
  const unaPresentacion = db.prepare<[string]>(
    'DELETE FROM presentaciones WHERE rowid = (SELECT rowid FROM presentaciones WHERE propietario = ? LIMIT 1)',
  )
  const deSesion = ['respuestas', 'participantes', 'preguntas_publico', 'valoraciones', 'liga'].map(tabla =>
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

  /** Con todo lo suyo: personas, respuestas, opiniones y lo que sumó a su liga. */
  function* borrarSesion(id: string): Generator<void> {
    for (const quitar of deSesion) while (quitar.run(id).changes === SEGUIDAS) yield
    borrarFila.run(id)
    yield
  }

  return {
    borrarSesion,

    /** Antes de borrarla: lo que presentó y lo que dieron sus salas. */
    *vaciarCuenta(id: string): Generator<void> {
      for (const sesion of susSesiones.all(id)) yield* borrarSesion(sesion)
      while (unaPresentacion.run(id).changes) yield
    },

    /**
     * Antes hay que cerrar sus salas en directo: siguen escribiendo en lo que aquí se borra. De quien vendió queda la fila
     * sin nombre, porque hay pagos que la citan.
     */
    borrarUsuario(id: string) {
      base.tx(() => {
        for (const paso of contenidos) paso.run({ id })
        if (!esVendedor.get(id)) borrar.run(id)
        else for (const paso of anonimizar) paso.run({ id, ahora: fecha() })
      })
    },
  }
}
