/** El programa de vendedores: cuánto ganan, cuándo y cómo cobran. */

export const REGLAS_REFERIDOS = {
  /** Por ciento de cada pago, si no hay otra pactada. */
  comisionPorDefecto: 20,
  /** Lo que un navegador recuerda el enlace de un vendedor. */
  diasAtribucion: 60,
  /** Desde un pago hasta que su comisión se puede cobrar, por si se devuelve. */
  diasGarantia: 30,
  /** Desde que el cliente queda atribuido. */
  mesesComision: 12,
  /** En dólares. */
  minimoSolicitud: 100,
} as const

export type TipoDatoCobro = 'iban' | 'telefono_ch' | 'correo' | 'revtag_o_telefono' | 'correo_o_telefono'
export type IdMetodoCobro = 'iban' | 'twint' | 'paypal' | 'wise' | 'revolut' | 'alipay'
export interface MetodoCobro {
  id: IdMetodoCobro
  nombre: string
  /** Rótulo de la casilla. */
  campo: string
  ayuda: string
  ejemplo: string
  tipoDato: TipoDatoCobro
}

const IBAN = 'CH93 0076 2011 6238 5295 7'
const MOVIL_SUIZO = '+41 79 123 45 67'
const MOVIL_CHINO = '+86 138 0013 8000'
const CORREO = 'nombre@ejemplo.com'

export const METODOS_COBRO: MetodoCobro[] = [
  {
    id: 'iban',
    nombre: 'Transferencia bancaria (IBAN)',
    campo: 'IBAN',
    ayuda: `Tu IBAN completo, con o sin espacios. Por ejemplo: ${IBAN}.`,
    ejemplo: IBAN,
    tipoDato: 'iban',
  },
  {
    id: 'twint',
    nombre: 'TWINT',
    campo: 'Móvil suizo de TWINT',
    ayuda: 'El número de móvil suizo con el que usas TWINT.',
    ejemplo: MOVIL_SUIZO,
    tipoDato: 'telefono_ch',
  },
  {
    id: 'paypal',
    nombre: 'PayPal',
    campo: 'Correo de PayPal',
    ayuda: 'El correo de tu cuenta de PayPal.',
    ejemplo: CORREO,
    tipoDato: 'correo',
  },
  {
    id: 'wise',
    nombre: 'Wise',
    campo: 'Correo de Wise',
    ayuda: 'El correo de tu cuenta de Wise.',
    ejemplo: CORREO,
    tipoDato: 'correo',
  },
  {
    id: 'revolut',
    nombre: 'Revolut',
    campo: '@usuario o móvil de Revolut',
    ayuda: 'Tu @usuario de Revolut (Revtag) o el móvil de tu cuenta, con prefijo internacional.',
    ejemplo: `@usuario o ${MOVIL_SUIZO}`,
    tipoDato: 'revtag_o_telefono',
  },
  {
    id: 'alipay',
    nombre: 'Alipay',
    campo: 'Cuenta de Alipay (correo o móvil)',
    ayuda: 'El correo o el móvil (con prefijo internacional) de tu cuenta de Alipay.',
    ejemplo: `${CORREO} o ${MOVIL_CHINO}`,
    tipoDato: 'correo_o_telefono',
  },
]
export const metodoCobro = (id: unknown): MetodoCobro | undefined => METODOS_COBRO.find(m => m.id === id)

export const RUTAS_REFERIDOS = {
  panelVendedor: '/app/vendedor',
  vendedores: '/app/vendedores',
  vendedor: (id: string) => `/app/vendedores/${id}`,
  enlace: (codigo: string) => `/?ref=${encodeURIComponent(codigo)}`,
}
export const RUTAS_VENTAS = {
  licencias: '/app/vendedores/licencias',
  pagos: '/app/vendedores/pagos',
} as const

/** Donde el navegador guarda quién trajo a esta visita. */
export const CLAVE_REFERIDO = 'vupa_ref'
export interface ReferidoGuardado {
  codigo: string
  nombre: string
  /** Cuándo llegó, en ISO 8601. */
  fecha: string
}
