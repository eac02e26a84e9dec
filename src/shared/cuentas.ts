/** Planes, usos y páginas de las cuentas. */
import { redondearCentimos } from './moneda'

export interface LimitesPlan {
  /** Null: sin límite. */
  presentaciones: number | null
  /** Personas por sala. */
  participantes: number
  modos: 'basicos' | 'todos'
  marcaPropia: boolean
  informesAvanzados: boolean
  colaboradores: number
  formularioEntrada: boolean
  sinMarcaVupa: boolean
}
export type IdPlan = 'gratis' | 'pro' | 'equipo' | 'empresa'
export interface Plan {
  id: IdPlan
  nombre: string
  lema: string
  /** En dólares; null, a convenir. */
  precioMes: number | null
  precioMesAnual: number | null
  limites: LimitesPlan
  destacados: string[]
  recomendado?: true
}

/** Lo que una cuenta usa de su plan. */
export interface UsoPlan {
  presentaciones: number
  /** En la última sesión; null, si no ha habido. */
  participantes: number | null
  /** En la presentación que más tiene. */
  colaboradores: number
}

const DE_PAGO = {
  presentaciones: null,
  modos: 'todos',
  marcaPropia: true,
  informesAvanzados: true,
  formularioEntrada: true,
  sinMarcaVupa: true,
} as const

export const PLANES: Plan[] = [
  {
    id: 'gratis',
    nombre: 'Gratis',
    lema: 'Para probar y para sesiones pequeñas',
    precioMes: 0,
    precioMesAnual: 0,
    limites: {
      presentaciones: 5,
      participantes: 50,
      modos: 'basicos',
      marcaPropia: false,
      informesAvanzados: false,
      colaboradores: 0,
      formularioEntrada: false,
      sinMarcaVupa: false,
    },
    destacados: [
      'Hasta 50 personas por sesión',
      '5 presentaciones',
      'Todos los tipos de pregunta',
      'Modos Clásico, Carrera y Tira y afloja',
      'Resultados en CSV',
    ],
  },
  {
    id: 'pro',
    nombre: 'Pro',
    lema: 'Para formadores, docentes y quien presenta a menudo',
    precioMes: 12,
    precioMesAnual: 9.6,
    limites: { ...DE_PAGO, participantes: 300, colaboradores: 2 },
    destacados: [
      'Hasta 300 personas por sesión',
      'Presentaciones sin límite',
      'Los 11 modos de juego',
      'Tu logo, colores y letra',
      'Informes en PDF y comparativas',
      'Formulario de entrada',
    ],
    recomendado: true,
  },
  {
    id: 'equipo',
    nombre: 'Equipo',
    lema: 'Para equipos de formación, RR. HH. y eventos',
    precioMes: 29,
    precioMesAnual: 23.2,
    limites: { ...DE_PAGO, participantes: 1000, colaboradores: 10 },
    destacados: [
      'Todo lo de Pro',
      'Hasta 1000 personas por sesión',
      'Comparte y edita con 10 personas',
      'Plantillas compartidas del equipo',
      'Ligas entre sesiones',
    ],
  },
  {
    id: 'empresa',
    nombre: 'Empresa',
    lema: 'Para organizaciones con necesidades propias',
    precioMes: null,
    precioMesAnual: null,
    limites: { ...DE_PAGO, participantes: 5000, colaboradores: 1000 },
    destacados: [
      'Todo lo de Equipo',
      'Instalación en tu red, sin internet',
      'Personas ilimitadas a medida',
      'Acompañamiento y formación',
      'Factura y contrato',
    ],
  },
]

/** Un id que no existe cuenta como el plan gratis. */
export const planDe = (id: string | null | undefined): Plan =>
  PLANES.find(p => p.id === id) ?? (PLANES[0] as Plan)

/** Con el que se presenta: el de quien creó la presentación. */
export interface PlanQueRige {
  /** Ninguno, donde no hay cuentas. */
  plan: IdPlan | null
  /** Cómo se llama esa persona, si no es quien pregunta. */
  de?: string
}

/** El de uno que ya no existe es su id. */
export const nombrePlan = (id: string): string => PLANES.find(p => p.id === id)?.nombre ?? id

/** Lo que deja al mes; 0, si no tiene precio. */
export function precioAlMes(id: string, facturacion: Facturacion): number {
  const { precioMes = null, precioMesAnual = null } = PLANES.find(p => p.id === id) ?? {}
  if (!precioMes) return 0
  return facturacion === 'anual' ? (precioMesAnual ?? precioMes) : precioMes
}
/** Lo que se cobra de una vez: un mes o un año entero; null, si no tiene precio. */
export function importeCobro(id: string, facturacion: Facturacion): number | null {
  const alMes = precioAlMes(id, facturacion)
  return redondearCentimos(facturacion === 'anual' ? alMes * 12 : alMes) || null
}

/** El primer plan por encima de `desde` que cumple; si ninguno, el de las empresas. */
export function planSugerido(cumple: (limites: LimitesPlan) => boolean, desde: string): IdPlan {
  const siguientes = PLANES.slice(PLANES.findIndex(p => p.id === desde) + 1)
  return siguientes.find(p => cumple(p.limites))?.id ?? 'empresa'
}

export const USOS = ['educacion', 'empresa', 'eventos', 'familia', 'otro'] as const
export type Uso = (typeof USOS)[number]
export type Rol = 'admin' | 'vendedor' | 'cliente'
export type Facturacion = 'mensual' | 'anual'
/** Lo que no se entiende es por meses. */
export const leerFacturacion = (x: unknown): Facturacion => (x === 'anual' ? 'anual' : 'mensual')
export const MIN_CONTRASENA = 10
export const MAX_CONTRASENA = 256
/** Las que caben en su campo: una más, para decir que es larga en vez de cortarla sin que se vea. */
export const LETRAS_CONTRASENA = MAX_CONTRASENA + 1
/** La de quien ha entrado. Solo la lee el servidor. */
export const COOKIE_SESION = 'vupa_sesion'

/** La cuenta tal como la ve el navegador. */
export interface UsuarioPublico {
  id: string
  nombre: string
  correo: string
  uso: Uso
  /** El que rige, no siempre el guardado. */
  plan: IdPlan
  facturacion: Facturacion
  creadoEn: string
  bienvenidaHecha: boolean
  rol: Rol
  vendedor: boolean
}

export const RUTAS_CUENTA = {
  entrar: '/entrar',
  registro: '/registro',
  recuperar: '/recuperar',
  restablecer: (token: string) => `/restablecer/${token}`,
  panel: '/app',
  cuenta: '/app/cuenta',
  plan: '/app/cuenta/plan',
  planes: '/precios',
  resultadosPublicos: (token: string) => `/r/${token}`,
}
