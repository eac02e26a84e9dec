/** Los vendedores, sus enlaces y qué cuentas trajo cada uno. */
import { normalizarCorreo } from '#shared/correo'
import { letrasDeCodigo, normalizarCodigo } from '#shared/promos'
import type { Vendedor } from '#shared/ventas'
import { nombreDePila } from '../cuentas/nombres'
import type { BaseDatos } from '../db/base-datos'
import { fecha } from '../db/conexion'
import type { Usuario } from '../db/cuentas'

type Fila = Omit<Vendedor, 'activo'> & { activo: number }

export function crearVendedores(base: BaseDatos) {
  const { db } = base
  const VENDEDOR = `SELECT v.usuario_id AS usuarioId, u.nombre, u.correo, v.codigo, v.comision, v.activo,
    v.creado_en AS creadoEn FROM vendedores v JOIN usuarios u ON u.id = v.usuario_id`
  const porId = db.prepare<[string], Fila>(`${VENDEDOR} WHERE v.usuario_id = ?`)
  const porCodigo = db.prepare<[string], Fila>(`${VENDEDOR} WHERE v.codigo = ?`)
  const todos = db.prepare<[], Fila>(`${VENDEDOR} ORDER BY v.creado_en, v.rowid`)
  const insertar = db.prepare(
    'INSERT INTO vendedores (usuario_id, codigo, comision, activo, creado_en) VALUES (?, ?, ?, 1, ?)',
  )
  const ascender = db.prepare(`UPDATE usuarios SET rol = 'vendedor' WHERE id = ? AND rol <> 'admin'`)
  const cambiar = db.prepare(
    `UPDATE vendedores SET comision = coalesce(@comision, comision), activo = coalesce(@activo, activo),
       codigo = coalesce(@codigo, codigo) WHERE usuario_id = @id`,
  )
  const anotarVisita = db.prepare('INSERT INTO visitas_ref (codigo, fecha) VALUES (?, ?)')

  const aVendedor = (fila: Fila | undefined): Vendedor | null =>
    fila ? { ...fila, activo: fila.activo === 1 } : null

  /** También quien ya no lo está en activo. */
  const vendedor = (usuarioId: string) => aVendedor(porId.get(usuarioId))
  const vendedorPorCodigo = (codigo: string) => aVendedor(porCodigo.get(codigo))

  /** El nombre de pila; si otra persona ya lo tiene, con un número detrás. */
  function codigoLibre(nombre: string): string {
    const letras = letrasDeCodigo(nombreDePila(nombre))
    const raiz = letras ? letras.slice(0, 12).padEnd(3, 'X') : 'VENDE'
    let codigo = raiz
    for (let n = 2; porCodigo.get(codigo); n++) codigo = `${raiz}${n}`
    return codigo
  }

  return {
    vendedor,
    vendedorPorCodigo,
    vendedores: () => todos.all().map(fila => aVendedor(fila) as Vendedor),

    darDeAlta: ({ id, nombre }: Usuario, comision: number, codigo: string | null): Vendedor =>
      base.tx(() => {
        insertar.run(id, codigo ?? codigoLibre(nombre), comision, fecha())
        ascender.run(id)
        return vendedor(id) as Vendedor
      }),

    actualizar(
      id: string,
      { comision, activo, codigo }: Partial<Pick<Vendedor, 'comision' | 'activo' | 'codigo'>>,
    ): Vendedor {
      cambiar.run({
        id,
        comision: comision ?? null,
        activo: activo === undefined ? null : Number(activo),
        codigo: codigo ?? null,
      })
      return vendedor(id) as Vendedor
    },

    /** De qué vendedor es una cuenta que llega con su enlace. Nadie se trae a sí mismo. */
    atribuir(ref: unknown, correo: string): string | null {
      const codigo = normalizarCodigo(ref)
      const v = codigo ? vendedorPorCodigo(codigo) : null
      return v?.activo && normalizarCorreo(v.correo) !== normalizarCorreo(correo) ? v.usuarioId : null
    },

    /** Alguien llega por un enlace. Una misma visita cuenta una vez, pero el enlace vale siempre. */
    visita(codigo: string, cuenta: boolean): Vendedor | null {
      const v = vendedorPorCodigo(codigo)
      if (!v?.activo) return null
      if (cuenta) anotarVisita.run(codigo, fecha())
      return v
    },
  }
}
export type Vendedores = ReturnType<typeof crearVendedores>
