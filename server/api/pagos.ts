/** Dónde cobra cada vendedor, sus solicitudes de cobro y lo que quien administra decide de ellas. */
import type { Response, Router } from 'express'
import { DIA_MS, diaUtc } from '#shared/dias'
import { normalizarDatosCobro, normalizarPagoSolicitud, normalizarRechazo } from '../validacion/pagos'
import type { Ventas } from '../ventas/ventas'
import { descargar } from './descargas'
import { exigirAdmin } from './puerta'
import { exigirVendedor } from './vendedores'

const administrar = (res: Response) => exigirAdmin(res, 'los pagos a vendedores')

export function rutasPagos(rutas: Router, { pagos, vendedores }: Ventas) {
  // The seller's id comes from the response's account, not from the path or body, so these routes
  // cannot be pointed at another seller.
  const suId = (res: Response) => exigirVendedor(res, vendedores).usuarioId

  rutas.get('/vendedor/datos-cobro', (_req, res) => {
    res.json(pagos.vista(suId(res)))
  })

  rutas.put('/vendedor/datos-cobro', (req, res) => {
    // Arguments run left to right: whoever is not a seller is turned away before the body is
    // looked at.
    res.json(pagos.guardarDatos(suId(res), normalizarDatosCobro(req.body)))
  })

  rutas.post('/vendedor/solicitudes', (_req, res) => {
    res.status(201).json(pagos.solicitar(suId(res)))
  })

  rutas.get('/admin/pagos', (_req, res) => {
    administrar(res)
    res.json(pagos.lista())
  })

  rutas.get('/admin/pagos.csv', (_req, res) => {
    // Each admin route makes this call first; without it the handler would go straight on to other
    // people's payments.
    administrar(res)
    descargar(res, `velmot-pagos-pendientes-${diaUtc()}.csv`)
    res.type('text/csv; charset=utf-8').send(pagos.csvPendientes())
  })

  rutas.post('/admin/pagos/:id/pagar', (req, res) => {
    administrar(res)
    // Al este de UTC ya puede ser mañana.
    const { fecha, referencia } = normalizarPagoSolicitud(req.body, diaUtc(Date.now() + DIA_MS))
    res.json(pagos.marcarPagada(req.params.id, fecha, referencia))
  })

  rutas.post('/admin/pagos/:id/rechazar', (req, res) => {
    administrar(res)
    // The reason is validated before rechazar runs, so a bad body leaves the request as it was.
    res.json(pagos.rechazar(req.params.id, normalizarRechazo(req.body)))
  })
}
