/** Los documentos del programa de vendedores, como los leen sus páginas. Todo importe va en dólares. */
import type { Facturacion } from './cuentas'
import type { PromoDeVendedor } from './promos'
import type { IdMetodoCobro, REGLAS_REFERIDOS } from './referidos'

export interface Vendedor {
  usuarioId: string
  nombre: string
  correo: string
  codigo: string
  /** Por ciento de cada pago. */
  comision: number
  activo: boolean
  creadoEn: string
}

/** En garantía, por cobrar, dentro de una solicitud, cobrada, o devuelta con su pago. */
export type EstadoComision = 'pendiente' | 'lista' | 'solicitada' | 'pagada' | 'anulada'

interface CifrasVendedor {
  visitas: number
  registros: number
  clientesPago: number
  ventas: number
  comisionPendiente: number
  comisionLista: number
  comisionSolicitada: number
  comisionPagada: number
}
export interface TotalesVendedor extends CifrasVendedor {
  /** Por ciento de las visitas; null si no hubo ninguna. */
  conversionRegistro: number | null
  /** Por ciento de los registros; null si no hubo ninguno. */
  conversionPago: number | null
  ingresoMensual: number
}
/** Una fila de la lista de quien administra. */
export interface ResumenVendedor extends Vendedor, CifrasVendedor {}

export interface MesPanel {
  /** AAAA-MM. */
  mes: string
  visitas: number
  registros: number
  altasPago: number
  ventas: number
  comision: number
}
export interface ReferidoPanel {
  id: string
  nombre: string
  correo: string
  registradoEn: string
  /** El nombre del plan. */
  plan: string
  facturacion: Facturacion
  estado: 'pago' | 'baja' | 'gratis'
  ventas: number
  comision: number
}
export interface ComisionPanel {
  id: string
  fecha: string
  cliente: string
  concepto: string
  venta: number
  /** El código con que se descontó la venta. */
  promo: string | null
  importe: number
  estado: EstadoComision
  disponibleEn: string
  pagadaEn: string | null
}

/** Las comisiones llegan por partes; la siguiente se pide con el id de la última. */
export interface PaginaComisiones {
  comisiones: ComisionPanel[]
  quedan?: true
}

export interface FilaLicencia {
  id: string
  cliente: string
  correo: string
  /** El nombre del plan. */
  plan: string
  facturacion: Facturacion
  codigo: string | null
  registradoEn: string
  primerCobro: string | null
  estado: 'activa' | 'cancelada' | 'gratis'
  cobrado: number
  comision: number
  /** Solo para quien administra. */
  vendedorId?: string
  vendedorNombre?: string
}
export interface InformeLicencias {
  totales: { licencias: number; activas: number; ingresos: number; comisiones: number }
  filas: FilaLicencia[]
}

/** Cómo cobra un vendedor, sin el dato entero. */
export interface VistaDatosCobro {
  titular: string
  metodo: IdMetodoCobro
  datoOculto: string
  actualizadoEn: string
}
export interface SolicitudCobro {
  id: string
  creadaEn: string
  importe: number
  /** Cuántas comisiones reúne. */
  comisiones: number
  estado: 'solicitada' | 'pagada' | 'rechazada'
  metodo: IdMetodoCobro
  datoOculto: string
  /** El día del pago, AAAA-MM-DD. */
  pagadaEl: string | null
  referencia: string | null
  motivo: string | null
  resueltaEn: string | null
}
/** Lo que conviene mirar antes de pagar. */
export type AvisoPago = 'misma_ip' | 'mismos_datos_cobro'
export interface SolicitudAdmin extends SolicitudCobro {
  vendedorId: string
  vendedorNombre: string
  /** Vacío si la cuenta ya no existe. */
  vendedorCorreo: string
  titular: string
  /** Entero mientras haya que pagar; después, oculto. */
  dato: string
  revisar?: AvisoPago[]
  cuentaEliminada?: true
}

export interface DatosPanelVendedor extends PaginaComisiones {
  vendedor: Vendedor
  /** Desde la raíz del sitio. */
  enlace: string
  reglas: typeof REGLAS_REFERIDOS
  totales: TotalesVendedor
  /** Los seis últimos; el último, el de ahora. */
  meses: MesPanel[]
  referidos: ReferidoPanel[]
  promos: PromoDeVendedor[]
  licencias: InformeLicencias
  datosCobro: VistaDatosCobro | null
  solicitudes: SolicitudCobro[]
}

/** Un pago simulado, como lo ve quien lo hizo. */
export interface Factura {
  numero: string
  fecha: string
  concepto: string
  total: number
  anuladaEn: string | null
}
