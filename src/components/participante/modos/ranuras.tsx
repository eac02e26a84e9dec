/**
 * Lo que cada modo de juego añade a las pantallas del móvil, que no saben de modos: solo preguntan aquí.
 * Sus vistas vienen en archivos aparte, cada móvil con las del suyo; no importan este módulo, sino `juego`.
 */
import type { ComponentType, ReactNode } from 'react'
import type { IdModo } from '#shared/modos'
import type { Equipo } from '#shared/puntuacion'
import type { VistaParticipante } from '#shared/vistas'
import { IconoModo } from '@/components/ui/iconos-juego'
import { aparte, pedirPartes } from '../piezas/aparte'
import { useTextosMovil } from '../useTextosMovil'
import { juegoDe, type PropsModo } from './juego'

type SoloVista = ComponentType<{ vista: VistaParticipante }>
interface RanurasModo {
  /** En lugar de la gran cuenta atrás. */
  Preparacion?: ComponentType<PropsModo>
  /** Junto al título de la pregunta. */
  Pregunta?: SoloVista
  /**
   * En una pregunta con puntos, en lugar de toda la zona de respuesta: decide cuándo enseñar el formulario o el aviso de
   * enviada.
   */
  Responder?: ComponentType<PropsModo & { formulario: ReactNode; enviada: ReactNode }>
  /** Bajo el resultado propio, en la misma pieza. */
  Resultados?: ComponentType<PropsModo>
  /** Bajo el puesto propio, en la misma pieza. */
  Marcador?: SoloVista
  Final?: SoloVista
  /** El borde de la cabecera. */
  claseCabecera?: (vista: VistaParticipante) => string | null
  /** Esta persona no podía responder a la pregunta: no hay resultado suyo que contar. */
  soloMiraba?: (vista: VistaParticipante) => boolean
  /** Cuándo se le acaba el turno a esta persona, si lo tiene: mientras, no se ve otro reloj. */
  finTurno?: (vista: VistaParticipante) => number | null
}

const VistaCarrera = aparte(async () => (await import('./Carrera')).VistaCarrera)
const VistaSupervivencia = aparte(async () => (await import('./Supervivencia')).VistaSupervivencia)
const FinalSupervivencia = aparte(async () => (await import('./Supervivencia')).FinalSupervivencia)
const VistaTiraAfloja = aparte(async () => (await import('./TiraAfloja')).VistaTiraAfloja)
const FinalTiraAfloja = aparte(async () => (await import('./TiraAfloja')).FinalTiraAfloja)
const MiDuelo = aparte(async () => (await import('./Duelos')).MiDuelo)
const MiDueloEnPregunta = aparte(async () => (await import('./Duelos')).MiDueloEnPregunta)
const CuadroDuelos = aparte(async () => (await import('./Duelos')).CuadroDuelos)
const VistaConquista = aparte(async () => (await import('./Conquista')).VistaConquista)
const ResponderPulsador = aparte(async () => (await import('./Pulsador')).ResponderPulsador)
const ResultadosPulsador = aparte(async () => (await import('./Pulsador')).ResultadosPulsador)
const ResultadosMasCercano = aparte(async () => (await import('./MasCercano')).ResultadosMasCercano)
const PreparacionApuesta = aparte(async () => (await import('./Apuesta')).PreparacionApuesta)
const ResultadoApuesta = aparte(async () => (await import('./Apuesta')).ResultadoApuesta)
const VistaTorre = aparte(async () => (await import('./Torre')).VistaTorre)
const ResultadosDibujaVota = aparte(async () => (await import('./DibujaVota')).ResultadosDibujaVota)

const RANURAS_MODO: Record<IdModo, RanurasModo> = {
  clasico: {},
  carrera: { Resultados: VistaCarrera, Marcador: VistaCarrera, Final: VistaCarrera },
  supervivencia: {
    Pregunta: EtiquetaSupervivencia,
    Resultados: VistaSupervivencia,
    Marcador: VistaSupervivencia,
    Final: FinalSupervivencia,
    soloMiraba(vista) {
      const caida = juegoDe(vista, 'supervivencia')?.eliminados.find(e => e.participanteId === vista.yo.id)
      return caida !== undefined && caida.indice < vista.indice
    },
  },
  tira_afloja: {
    Resultados: VistaTiraAfloja,
    Marcador: VistaTiraAfloja,
    Final: FinalTiraAfloja,
    claseCabecera: bordeEquipo,
  },
  duelos: {
    Preparacion: MiDuelo,
    Pregunta: MiDueloEnPregunta,
    Resultados: CuadroDuelos,
    Marcador: CuadroDuelos,
    Final: CuadroDuelos,
  },
  conquista: {
    Resultados: VistaConquista,
    Marcador: VistaConquista,
    Final: VistaConquista,
    claseCabecera: bordeEquipo,
  },
  pulsador: {
    Responder: ResponderPulsador,
    Resultados: ResultadosPulsador,
    soloMiraba(vista) {
      const juego = juegoDe(vista, 'pulsador')
      const { id } = vista.yo
      return Boolean(juego?.acertante && juego.acertante !== id && !juego.bloqueados.includes(id))
    },
    finTurno(vista) {
      const juego = juegoDe(vista, 'pulsador')
      return juego?.turno === vista.yo.id ? juego.turnoTerminaEn : null
    },
  },
  mas_cercano: { Resultados: ResultadosMasCercano },
  apuesta: {
    Preparacion: PreparacionApuesta,
    Resultados: ResultadoApuesta,
    Marcador: ResultadoApuesta,
  },
  torre: { Resultados: VistaTorre, Marcador: VistaTorre, Final: VistaTorre },
  dibuja_vota: { Resultados: ResultadosDibujaVota },
}

export function ranurasDe(vista: VistaParticipante): RanurasModo {
  const modo = vista.juego?.modo
  return (modo && Object.hasOwn(RANURAS_MODO, modo) && RANURAS_MODO[modo]) || {}
}

/** Las vistas del modo a que se va a jugar: mejor tenerlas antes de que corra el tiempo. */
export const pedirModo = (modo: IdModo) => pedirPartes(Object.values(RANURAS_MODO[modo] ?? {}))

export function RanuraModo({
  vista,
  nombre,
}: {
  vista: VistaParticipante
  nombre: 'Pregunta' | 'Marcador' | 'Final'
}) {
  const Vista = ranurasDe(vista)[nombre]
  return Vista ? <Vista vista={vista} /> : null
}

function EtiquetaSupervivencia({ vista }: { vista: VistaParticipante }) {
  const t = useTextosMovil()
  const juego = juegoDe(vista, 'supervivencia')
  if (!juego) return null
  return (
    <p className="pastilla text-sm">
      <IconoModo modo="supervivencia" className="size-[1.25em]" />
      {t.modos.enPie(juego.vivos.length)}
    </p>
  )
}

/** Enteras, porque Tailwind solo hace las clases que encuentra escritas. */
const BORDES: Record<Equipo['color'], string> = {
  mango: 'border-mango',
  menta: 'border-menta',
  uva: 'border-uva',
  cielo: 'border-cielo',
  chicle: 'border-chicle',
  limon: 'border-limon',
}

function bordeEquipo({ equipo }: VistaParticipante) {
  const borde = equipo && BORDES[equipo.color]
  return borde && `border-b-4 ${borde}`
}
