/** Los resultados reunidos de una diapositiva: los pintan la pantalla grande, los móviles y los informes. */
import type { Punto, ZonaCorrecta } from './geometria'
import type { ColorNota, EstadoFoto } from './respuestas'

/** El fallo más repetido de una pregunta. */
export interface ErrorComun {
  clave: string
  texto: string
  porcentaje: number
  deCada10: number
}
export interface TextoResultado {
  id: string
  texto: string
  apodo?: string
  correcta?: boolean
}
export interface GrupoTextos {
  texto: string
  veces: number
  correcta?: boolean
}
export interface Palabra {
  texto: string
  veces: number
}
/** En modo seguro, lo que espera a que quien presenta lo apruebe. */
export interface TextoPendiente {
  id: string
  texto: string
  apodo?: string
}
export interface DibujoResultado {
  id: string
  /** Con el que lo conoce la sala: el de su llegada. */
  numero?: number
  imagen: string
  apodo?: string
  votos: number
}
export interface NotaResultado extends Punto {
  id: string
  texto: string
  color: ColorNota
  autor: string | null
  votos: number
  mia?: boolean
  votadaPorMi?: boolean
  grupoId: string | null
  zonaId: string | null
}
export interface GrupoNotas extends Punto {
  id: string
  nombre: string
}
export type EtapaPizarra = 'escribiendo' | 'votando' | 'cerrada'
export interface PistaResultado {
  id: string
  nombre: string
  encontradas: number
  mia?: boolean
  texto?: string
  /** Lo que dio a quien la cazó; una trampa no da, quita. */
  puntos?: number
}
export interface FilaBusqueda {
  id: string
  nombre: string
  avatar: string
  puntos: number
  encontradas: number
}
export interface FotoPista {
  id: string
  pistaId: string
  pista: string
  imagen: string
  apodo: string
  avatar: string
  estado: EstadoFoto
  mia?: boolean
}
export interface PreguntaPendiente {
  pistaId: string
  nombre: string
  enunciado: string
  opciones: { id: string; texto: string }[]
}
export interface FotoResultado {
  id: string
  /** Con el que se vota: el de su llegada. Falta en los informes antiguos. */
  numero?: number
  imagen: string
  apodo?: string
  avatar?: string
  votos: number
  estado: EstadoFoto
  mia?: boolean
  votadaPorMi?: boolean
}
export type EtapaFoto = 'subiendo' | 'votando' | 'cerrada'

export type Resultados =
  | {
      tipo: 'conteo'
      conteo: Record<string, number>
      personas?: number
      correctas?: string[]
      errorComun?: ErrorComun
    }
  | {
      tipo: 'textos'
      textos: TextoResultado[]
      agrupado: GrupoTextos[]
      errorComun?: ErrorComun
      pendientes?: TextoPendiente[]
    }
  | { tipo: 'palabras'; palabras: Palabra[]; pendientes?: TextoPendiente[] }
  | { tipo: 'numerico'; valores: number[]; media: number | null; correcto?: number; tolerancia?: number }
  | { tipo: 'orden'; puntuacion: Record<string, number>; correcto?: string[] }
  | { tipo: 'escalas'; medias: Record<string, number>; distribucion: Record<string, number[]> }
  | { tipo: 'reparto'; totales: Record<string, number>; medias: Record<string, number> }
  | { tipo: 'cuadrante'; medias: Record<string, Punto>; puntos: Record<string, Punto[]> }
  | { tipo: 'dibujos'; dibujos: DibujoResultado[] }
  | { tipo: 'pines'; pines: Punto[]; zonaCorrecta?: ZonaCorrecta; aciertos?: number }
  | {
      tipo: 'notas'
      notas: NotaResultado[]
      /** En un móvil, cuántas tiene la sala, si no las ha recibido todas. */
      total?: number
      grupos: GrupoNotas[]
      etapa: EtapaPizarra
      pendientes?: TextoPendiente[]
    }
  | {
      tipo: 'busqueda'
      pistas: PistaResultado[]
      /** Sus puestos los da `puestosBusqueda`. */
      marcador: FilaBusqueda[]
      ultimos: { quien: string; pista: string; en: number }[]
      fotos?: FotoPista[]
      pregunta?: PreguntaPendiente | null
      siguiente?: string | null
    }
  | { tipo: 'fotos'; fotos: FotoResultado[]; etapa: EtapaFoto }
  /** `noJugada`: la diapositiva nunca se abrió. */
  | { tipo: 'ninguno'; noJugada?: true }

type PorTipo = { [R in Resultados as R['tipo']]: R }
export type ResultadosDe<T extends Resultados['tipo']> = PorTipo[T]
