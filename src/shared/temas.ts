/** El aspecto de una presentación y los ocho temas de la casa. */

/** «fiesta»: colores, celebraciones y todos los modos; «pro»: blanco, sobrio y en silencio. */
export type Ambiente = 'fiesta' | 'pro'

export const ESTILOS_BARRAS = ['solido', 'degradado', 'rayas', 'redondeado'] as const
export const FUENTES = ['vupa', 'moderna', 'clasica', 'redondeada', 'mono', 'inter'] as const
export const MAX_TEMAS_PROPIOS = 40
export const MAX_NOMBRE_TEMA = 40

export type EstiloBarras = (typeof ESTILOS_BARRAS)[number]
export type Fuente = (typeof FUENTES)[number]

/** Vacío, es el aspecto de noche de siempre. */
export interface MarcaPresentacion {
  logo?: string
  colorPrincipal?: string
  colorFondo?: string
  colorTexto?: string
  coloresRespuestas?: string[]
  estiloBarras?: EstiloBarras
  fuente?: Fuente
  /** Ausente: la forma de la ficha y su letra. */
  fichas?: 'letra' | 'texto'
}

/** Un tema guardado por una cuenta. */
export interface TemaPropio {
  id: string
  nombre: string
  marca: MarcaPresentacion
  creadoEn: string
  actualizadoEn: string
}

export interface TemaGaleria {
  id: string
  nombre: string
  nota: string
  marca: MarcaPresentacion
}

export const TEMAS_GALERIA: TemaGaleria[] = [
  {
    id: 'orvane-noche',
    nombre: 'Velmot Noche',
    nota: 'El de siempre: petróleo noche y fichas Vivo',
    marca: {},
  },
  {
    id: 'orvane-claro',
    nombre: 'Velmot Claro',
    nota: 'Crema y tinta, para salas con mucha luz',
    marca: { colorFondo: '#fbfaf5', colorTexto: '#0a2530', colorPrincipal: '#0b4f5c' },
  },
  {
    id: 'papel',
    nombre: 'Papel',
    nota: 'Blanco limpio y fichas más intensas',
    marca: {
      colorFondo: '#ffffff',
      colorTexto: '#0a2530',
      colorPrincipal: '#0b4f5c',
      coloresRespuestas: ['#b8e03a', '#5fd8ef', '#b07cf5', '#7fb2f5', '#f77fbf', '#ffd84a'],
    },
  },
  {
    id: 'petroleo',
    nombre: 'Petróleo',
    nota: 'El petróleo de Velmot de fondo',
    marca: { colorFondo: '#0b4f5c', colorTexto: '#fbfaf5', colorPrincipal: '#082a33' },
  },
  {
    id: 'lima',
    nombre: 'Lima',
    nota: 'Lima luminosa con texto tinta',
    marca: {
      colorFondo: '#d4f55a',
      colorTexto: '#0a2530',
      colorPrincipal: '#0b4f5c',
      coloresRespuestas: ['#ffffff', '#9cf0ff', '#c58cff', '#9cc9ff', '#ff9bd2', '#fff06b'],
    },
  },
  {
    id: 'fiesta',
    nombre: 'Fiesta',
    nota: 'Violeta profundo y colores de cumpleaños',
    marca: {
      colorFondo: '#3a0d5c',
      colorTexto: '#fff7ea',
      colorPrincipal: '#a3195b',
      fuente: 'redondeada',
      coloresRespuestas: ['#ffd84a', '#5ef2c9', '#ff7ac8', '#7cc4ff', '#ffa24a', '#d6ff5a'],
      estiloBarras: 'redondeado',
    },
  },
  {
    id: 'pro-ejecutivo',
    nombre: 'Pro Ejecutivo',
    nota: 'Blanco, letra Inter y barras finas en tonos profundos',
    marca: {
      colorFondo: '#ffffff',
      colorTexto: '#0a2530',
      colorPrincipal: '#0b4f5c',
      fuente: 'inter',
      coloresRespuestas: ['#0b4f5c', '#1f5596', '#4a6a0a', '#6b3cc4', '#a3195b', '#4a6470'],
      estiloBarras: 'solido',
      fichas: 'letra',
    },
  },
  {
    id: 'sobrio-pro',
    nombre: 'Sobrio Pro',
    nota: 'Grafito, letra limpia y fichas apagadas',
    marca: {
      colorFondo: '#15171c',
      colorTexto: '#f5f6f8',
      colorPrincipal: '#1d4ed8',
      fuente: 'moderna',
      coloresRespuestas: ['#b9c3d6', '#a8d5cf', '#c9bde6', '#a9c8ec', '#e6b8c8', '#e8dca8'],
      fichas: 'letra',
    },
  },
]
export const ID_TEMA_PRO = 'pro-ejecutivo'
export const TEMA_PRO = TEMAS_GALERIA.find(t => t.id === ID_TEMA_PRO) as TemaGaleria

/** La noche escrita entera: cuenta como el primer tema. */
export const MARCA_NOCHE_EXPLICITA: MarcaPresentacion = {
  colorFondo: '#082a33',
  colorTexto: '#fbfaf5',
  colorPrincipal: '#0b4f5c',
}

const POR_DEFECTO: Record<string, string> = { fichas: 'forma', fuente: 'vupa' }

/** Dos marcas con la misma clave se ven igual; el logo no cuenta. */
export function aspectoDe(marca: MarcaPresentacion | null | undefined): string {
  const { logo: _, ...campos } = marca ?? {}
  const vistos: [string, string | string[]][] = []
  for (const [campo, valor] of Object.entries(campos).sort(([a], [b]) => (a < b ? -1 : 1))) {
    if (!valor || valor === POR_DEFECTO[campo]) continue
    vistos.push([campo, Array.isArray(valor) ? valor.map(enMinusculas) : enMinusculas(valor)])
  }
  return JSON.stringify(Object.fromEntries(vistos))
}
/** Un documento antiguo puede traer otra cosa que texto. */
const enMinusculas = (valor: unknown): string => String(valor).toLowerCase()

export function temaGaleriaDe(marca: MarcaPresentacion | null | undefined): TemaGaleria | null {
  const aspecto = aspectoDe(marca)
  if (aspecto === aspectoDe(MARCA_NOCHE_EXPLICITA)) return TEMAS_GALERIA[0] as TemaGaleria
  return TEMAS_GALERIA.find(t => aspectoDe(t.marca) === aspecto) ?? null
}

/** En «pro», una marca sin aspecto propio toma el del tema Pro y conserva su logo. */
export function marcaConAmbiente(
  marca: MarcaPresentacion | undefined,
  ambiente: Ambiente,
): MarcaPresentacion | undefined {
  if (ambiente !== 'pro' || aspectoDe(marca) !== '{}') return marca
  return { ...TEMA_PRO.marca, ...(marca?.logo && { logo: marca.logo }) }
}
