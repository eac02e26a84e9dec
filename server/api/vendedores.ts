/** El programa de vendedores: las visitas de sus enlaces, sus paneles y lo que quien administra hace con ellos. */
import type { Request, Response, Router } from 'express'
import { normalizarCorreo } from '#shared/correo'
import { DIA_MS } from '#shared/dias'
import { normalizarCodigo } from '#shared/promos'
import { REGLAS_REFERIDOS } from '#shared/referidos'
import { comoRegistro } from '#shared/textos'
import type { Vendedor } from '#shared/ventas'
import { nuevoLimitador } from '../aforo/limites'
import { nombreDePila } from '../cuentas/nombres'
import type { BaseDatos } from '../db/base-datos'
import { ErrorHttp } from '../errores'
import { visitanteDe } from '../red'
import { leerActivo, leerCodigo, leerComision } from '../validacion/promos'
import type { Vendedores } from '../ventas/vendedores'
import type { Ventas } from '../ventas/ventas'
import { exigirAdmin, exigirCuenta } from './puerta'

/**
 * Its result is not used, so it stops a handler by throwing. It has to come first, before the body
 * or an id is read; otherwise someone without permission could learn from the error which sellers
 * exist.
 */
const administrar = (res: Response) => exigirAdmin(res, 'vendedores')
export const vendedorDesconocido = () => new ErrorHttp(404, 'no_encontrada', 'Ese vendedor no existe.')

export function exigirVendedor(res: Response, { vendedor }: Vendedores): Vendedor {
  // Two different refusals: exigirCuenta deals with whoever has no account open, and the 403 below
  // with an account that is not a seller.
  const suyo = vendedor(exigirCuenta(res).id)
  if (!suyo)
    throw new ErrorHttp(
      403,
      'sin_permiso',
      'Tu cuenta no tiene alta de vendedor. Pídesela a quien administra Velmot.',
    )
  return suyo
}

export function rutasVendedores(rutas: Router, db: BaseDatos, { vendedores, cobros, paneles }: Ventas) {
  /** Una visita por dirección y código al día. */
  const visitas = nuevoLimitador(1, DIA_MS)

  // Turns an unknown id into a 404, so the handlers carry on with a real seller.
  function existente(id: string): Vendedor {
    const v = vendedores.vendedor(id)
    if (!v) throw vendedorDesconocido()
    return v
  }

  /** El código que se le quiere dar a un vendedor, si no es de otro. */
  function leerCodigoDe(x: unknown, id?: string): string {
    const codigo = leerCodigo(x)
    // When creating a seller there is no id, so a code with an owner is always a conflict. When
    // editing, a seller who sends their own current code gets through.
    const dueno = vendedores.vendedorPorCodigo(codigo)
    if (dueno && dueno.usuarioId !== id)
      throw new ErrorHttp(409, 'codigo_en_uso', 'Ese código ya lo usa otra persona. Elige otro.')
    return codigo
  }

  rutas.post('/referidos/visita', (req, res) => {
    const codigo = normalizarCodigo(comoRegistro(req.body).codigo)
    // The limiter does not refuse the request: its answer is handed to visita, so a repeated visit
    // still gets the name but is not counted again. The key uses the normalised code, which makes
    // 'lúz' and 'LUZ' from one address the same visit. An empty code skips both calls.
    const v = codigo && vendedores.visita(codigo, visitas.permitir(`${visitanteDe(req)}|${codigo}`))
    // Whoever follows the link sees a first name and nothing else about the seller.
    res.json(v ? { valido: true, nombre: nombreDePila(v.nombre) } : { valido: false })
  })

  rutas.get('/cuenta/facturas', (_req, res) => {
    res.json(cobros.facturas(exigirCuenta(res).id))
  })

  /** Sin ella, desde la última. */
  const trasComision = ({ query }: Request) => (typeof query.tras === 'string' ? query.tras : null)

  rutas.get('/vendedor/panel', async (_req, res) => {
    res.json(await paneles.panel(exigirVendedor(res, vendedores)))
  })

  rutas.get('/vendedor/panel/comisiones', (req, res) => {
    // A repeated parameter, as in ?tras=a&tras=b, arrives as an array and counts as absent, so the
    // page starts from the latest commission.
    res.json(paneles.paginaComisiones(exigirVendedor(res, vendedores), trasComision(req)))
  })

  rutas.get('/admin/vendedores', async (_req, res) => {
    administrar(res)
    res.json(await paneles.resumenes())
  })

  rutas.post('/admin/vendedores', (req, res) => {
    administrar(res)
    // The defaults make a missing field and a form field left blank mean the same.
    const { correo, comision = '', codigo = '' } = comoRegistro(req.body)
    const cuenta = db.usuarioPorCorreo(normalizarCorreo(correo))
    if (!cuenta)
      throw new ErrorHttp(
        404,
        'usuario_no_existe',
        'No hay ninguna cuenta con ese correo. La persona tiene que crear su cuenta primero.',
      )
    if (db.esVendedor(cuenta.id)) throw new ErrorHttp(409, 'ya_es_vendedor', 'Esa persona ya es vendedora.')
    // Strict comparison with the empty string, so a commission of 0 is not taken for a blank and
    // goes through leerComision.
    const suya = comision === '' ? REGLAS_REFERIDOS.comisionPorDefecto : leerComision(comision)
    // null leaves the choice of code to darDeAlta.
    const suyo = codigo === '' ? null : leerCodigoDe(codigo)
    res.status(201).json(vendedores.darDeAlta(cuenta, suya, suyo))
  })

  rutas.patch('/admin/vendedores/:id', (req, res) => {
    administrar(res)
    const { usuarioId } = existente(req.params.id)
    const { comision, activo, codigo } = comoRegistro(req.body)
    // Holds just the fields that were sent, so the rest stay as they are. The values are read
    // before actualizar is called, so one that is rejected leaves the seller unchanged.
    const cambios: Partial<Vendedor> = {}
    if (comision !== undefined) cambios.comision = leerComision(comision)
    if (activo !== undefined) cambios.activo = leerActivo(activo)
    if (codigo !== undefined) cambios.codigo = leerCodigoDe(codigo, usuarioId)
    res.json(vendedores.actualizar(usuarioId, cambios))
  })

  rutas.get('/admin/vendedores/:id/panel', async (req, res) => {
    administrar(res)
    res.json(await paneles.panel(existente(req.params.id)))
  })

  rutas.get('/admin/vendedores/:id/panel/comisiones', (req, res) => {
    administrar(res)
    res.json(paneles.paginaComisiones(existente(req.params.id), trasComision(req)))
  })

  rutas.get('/admin/licencias', async (req, res) => {
    administrar(res)
    const { vendedor } = req.query
    // Without a seller, or with a blank one, the filter is null; with an unknown id the reply is a
    // 404 and not an empty list.
    const uno = typeof vendedor === 'string' && vendedor ? existente(vendedor).usuarioId : null
    res.json(await paneles.licencias(uno))
  })

  rutas.post('/admin/simular-mes', (_req, res) => {
    administrar(res)
    res.json({ cobros: cobros.simularMes() })
  })
}
