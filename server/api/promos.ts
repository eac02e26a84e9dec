/*
 * Answers requests about promotional codes, both for customers and for administration. The
 * `/admin` handlers check the role before anything else, then look up the code if the path names
 * one. Writes are normalised next and checked against the other codes and the sellers, so nothing
 * is stored until all of that has passed.
 */
import type { Response, Router } from 'express'
import { comoRegistro } from '#shared/textos'
import { ErrorHttp } from '../errores'
import { type EntradaPromo, normalizarEntradaPromo } from '../validacion/promos'
import type { Ventas } from '../ventas/ventas'
import { exigirAdmin, exigirCuenta, usuarioDe } from './puerta'
import { vendedorDesconocido } from './vendedores'

const administrar = (res: Response) => exigirAdmin(res, 'los códigos promocionales')

export function rutasPromos(rutas: Router, { promos, vendedores }: Ventas) {
  function existente(id: string) {
    const promo = promos.admin(id)
    if (!promo) throw new ErrorHttp(404, 'no_encontrada', 'Ese código no existe.')
    return promo
  }

  /** El texto no puede ser el de otro código, y su vendedor tiene que estar. */
  function exigirPosible({ codigo, vendedorId }: EntradaPromo, id?: string) {
    // On an edit `id` is the code being edited, so that keeping its own text isn't a clash with
    // itself. On creation there is no id to leave out.
    if (promos.codigoEnUso(codigo, id))
      throw new ErrorHttp(409, 'codigo_en_uso', 'Ya hay un código promocional con ese texto. Elige otro.')
    if (vendedorId && !vendedores.vendedor(vendedorId)) throw vendedorDesconocido()
  }

  /** Quien no ha entrado no llega a saber de qué vendedor es. */
  rutas.post('/promos/validar', (req, res) => {
    const { codigo, plan, facturacion } = comoRegistro(req.body)
    const quien = usuarioDe(res)
    const resultado = promos.validar(codigo, quien ?? {}, plan, facturacion)
    // Only a valid result has its seller blanked for a guest; an invalid one goes out unchanged.
    res.json(resultado.valido && !quien ? { ...resultado, vendedor: null } : resultado)
  })

  rutas.get('/promos/mia', (_req, res) => {
    res.json(promos.mia(exigirCuenta(res).id))
  })

  rutas.get('/admin/promos', (_req, res) => {
    administrar(res)
    res.json(promos.lista())
  })

  rutas.post('/admin/promos', (req, res) => {
    administrar(res)
    const entrada = normalizarEntradaPromo(req.body)
    exigirPosible(entrada)
    res.status(201).json(promos.crear(entrada))
  })

  rutas.patch('/admin/promos/:id', (req, res) => {
    administrar(res)
    const previa = existente(req.params.id)
    // The stored code is handed to the normaliser along with the body, because a PATCH starts from
    // what is there.
    const entrada = normalizarEntradaPromo(req.body, previa)
    exigirPosible(entrada, previa.id)
    res.json(promos.actualizar(previa.id, entrada))
  })

  rutas.get('/admin/promos/:id/usos', (req, res) => {
    administrar(res)
    // Going through `existente` turns an unknown id into a 404.
    res.json(promos.usosDe(existente(req.params.id).id))
  })
}
