import { programarPlazo } from './ritmo'
import { type OpcionesSesion, Sesion } from './sesion'

/** Nace una sala: queda escrita y, a tu ritmo, con su plazo en marcha. */
export function abrirSesion(opciones: OpcionesSesion): Sesion {
  const s = new Sesion(opciones)
  s.db?.crearSesion({
    id: s.id,
    pin: s.pin,
    presentacionId: s.presentacion.id,
    titulo: s.presentacion.titulo,
    modo: s.modo,
    presentacion: s.presentacion,
    equipos: s.equipos,
    empezadaEn: new Date().toISOString(),
    juego: s.juego,
    grupo: opciones.grupo,
    comodines: s.comodinesActivos,
    propietario: opciones.propietario,
  })
  programarPlazo(s)
  return s
}
