/** Cómo nace una sala: con sus equipos, su modo de juego y sus actividades, ya escrita y con su plazo en marcha. */
import { infoModo } from '#shared/modos'
import type { Equipo } from '#shared/puntuacion'
import { MODULOS } from '../modos/registro'
import { crearEquipos } from '../reglas/marcador'
import { crearActividades } from './actividades/registro'
import { contextoModo } from './juego'
import { programarPlazo } from './plazo'
import { type OpcionesSesion, Sesion } from './sesion'

export function abrirSesion(opciones: OpcionesSesion): Sesion {
  const { juego, grupo, propietario } = opciones
  const s = new Sesion(opciones, formarEquipos(opciones))
  s.modulo = MODULOS[juego](contextoModo(s))
  s.actividades = crearActividades(s)
  s.hayPuntos = s.diapositivas.some(d => s.jugable(d) || s.esCaza(d))

  s.db?.crearSesion({
    id: s.id,
    pin: s.pin,
    presentacionId: s.presentacion.id,
    titulo: s.presentacion.titulo,
    modo: s.modo,
    presentacion: s.presentacion,
    equipos: s.equipos,
    empezadaEn: new Date().toISOString(),
    juego,
    grupo,
    comodines: s.comodinesActivos,
    propietario,
  })
  programarPlazo(s)
  return s
}

/** Los que pide la presentación; si no pide ninguno, dos para los modos que se juegan por equipos. */
function formarEquipos({ juego, presentacion }: OpcionesSesion): Equipo[] {
  const { activo, numero } = presentacion.ajustes.equipos
  if (!activo && !infoModo(juego)?.requiereEquipos) return []
  return crearEquipos(activo ? numero : 2).slice(0, MODULOS[juego].equiposMax)
}
