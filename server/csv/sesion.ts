/** Los resultados de una sesión guardada en una hoja de cálculo, una fila por participante. */
import { admiteRespuestas, type Diapositiva, tienePuntos } from '#shared/diapositivas'
import { INSIGNIAS, infoModo } from '#shared/modos'
import { juntar } from '../aforo/listas'
import { pausa } from '../aforo/pausas'
import type { BaseDatos } from '../db/base-datos'
import type { RespuestaGuardada } from '../db/respuestas'
import { leerEntorno } from '../entorno'
import { aCsv, filaCsv } from './csv'
import { respuestaATexto } from './respuesta'

/** Null si la sesión no está guardada. */
export async function csvSesion(db: BaseDatos, sesionId: string): Promise<string | null> {
  const sesion = db.obtenerSesion(sesionId)
  if (!sesion) return null
  const { presentacion, equipos, juego, comodines, grupo } = sesion
  const diapositivas = presentacion.diapositivas.filter(admiteRespuestas)
  const campos = presentacion.ajustes.camposEntrada ?? []
  const nombreEquipo = new Map(equipos.map(e => [e.id, e.nombre]))
  const modo = infoModo(juego)?.nombre ?? 'Clásico'
  const conJuego = juego !== 'clasico' || comodines || grupo !== null

  const cabecera = [
    'Apodo',
    'Equipo',
    'Puntos',
    'Aciertos',
    ...campos.map(c => c.etiqueta),
    ...diapositivas.map((d, i) => `${i + 1}. ${d.titulo || d.tipo}`),
    ...(conJuego ? ['Modo', 'Insignias'] : []),
  ]
  let csv = aCsv([cabecera])
  const personas = (await juntar(db.participantes(sesionId)))
    .filter(p => !p.expulsado)
    .sort((a, b) => b.puntos - a.puntos)
  for (const p of personas) {
    const respuestas = new Map(db.respuestasDe(sesionId, p.id).map(r => [r.diapositivaId, r]))
    csv += filaCsv([
      p.apodo,
      p.equipoId ? (nombreEquipo.get(p.equipoId) ?? p.equipoId) : '',
      p.puntos,
      p.aciertos,
      ...campos.map(c => p.datos?.[c.id] ?? ''),
      ...diapositivas.map(d => respondido(d, respuestas.get(d.id))),
      ...(conJuego ? [modo, p.insignias.map(i => INSIGNIAS[i]?.nombre ?? i).join(', ')] : []),
    ])
    await pausa()
  }
  return csv
}

function respondido(d: Diapositiva, r: RespuestaGuardada | undefined): string {
  if (!r) return ''
  // En una fila con nombre, la respuesta dejaría de ser anónima: se lee en el informe, con las de todos.
  if (d.anonima) return '(anónima)'
  const texto = respuestaATexto(d, r.respuesta)
  if (!tienePuntos(d)) return texto
  return r.correcta ? `${texto} (✔ +${r.puntos})` : `${texto} (✘)`
}

/** El día de un instante, «2026-01-31», en la zona horaria del servidor. */
export function fechaLocal(iso: string, zona = leerEntorno().zonaHoraria): string {
  try {
    // En Suecia las fechas se escriben ya así.
    return new Intl.DateTimeFormat('sv-SE', { timeZone: zona, dateStyle: 'short' }).format(new Date(iso))
  } catch (e) {
    if (e instanceof RangeError) return iso.slice(0, 10)
    throw e
  }
}
