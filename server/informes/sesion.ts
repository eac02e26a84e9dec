/** El informe de quien presentó: qué respondió la sala en cada diapositiva y cómo quedó cada cual. */
import { admiteRespuestas, type Diapositiva, type TipoDiapositiva, tienePuntos } from '#shared/diapositivas'
import type { DiapositivaInforme, FilaInforme, InformeSesion } from '#shared/informes'
import type { Presentacion } from '#shared/presentaciones'
import { opcionesDe } from '../csv/respuesta'
import type { BaseDatos } from '../db/base-datos'
import type { ParticipanteGuardado, RespuestaGuardada } from '../db/participantes'
import type { ResultadoFinal } from '../db/sesiones'
import { clasificar } from '../reglas/puestos'
import { agregarResultados } from '../reglas/resultados/agregar'
import { porcentaje, r1 } from '../reglas/resultados/cifras'
import { acertada } from './personal'

/** Los textos que en modo seguro esperan a quien presenta. */
const TIPOS_MODERADOS: TipoDiapositiva[] = ['abierta', 'escribe', 'nube', 'pizarra']

/** Null si la sesión no está guardada. */
export function informeSesion(db: BaseDatos, sesionId: string): InformeSesion | null {
  const [entrada] = db.historial({ sesionId })
  const sesion = db.obtenerSesion(sesionId)
  if (!entrada || !sesion) return null
  const { presentacion } = sesion
  const campos = presentacion.ajustes.camposEntrada ?? []
  const opiniones = db.opiniones(sesionId)
  const personas = db.participantes(sesionId).filter(p => !p.expulsado)
  const diapositivas = leerDiapositivas(db, sesionId, presentacion, personas)
  const jugadas = diapositivas.filter(d => !d.noJugada)
  const aciertos = jugadas.flatMap(d => d.acierto ?? [])
  const participaciones = jugadas.map(d => Math.min(1, d.respuestas / personas.length))
  return {
    ...entrada,
    ...(opiniones.length > 0 && { opiniones }),
    ...(campos.length > 0 && { camposEntrada: campos }),
    diapositivas,
    marcador: clasificar(personas, (a, b) => b.puntos - a.puntos).map(
      ([p, posicion]): FilaInforme => ({
        apodo: p.apodo,
        avatar: p.avatar,
        puntos: p.puntos,
        aciertos: p.aciertos,
        posicion,
        ...(campos.length > 0 && {
          datos: Object.fromEntries(campos.map(c => [c.id, p.datos?.[c.id] ?? ''])),
        }),
      }),
    ),
    aciertoMedio: aciertos.length ? r1(suma(aciertos) / aciertos.length) : null,
    participacionMedia: personas.length ? porcentaje(suma(participaciones), jugadas.length) : 0,
  }
}

const suma = (numeros: number[]): number => numeros.reduce((a, b) => a + b, 0)

/**
 * Los resultados se guardan al cerrar la sala, menos los dibujos. Lo que falte se cuenta de nuevo: una sala a la que
 * se le apagó el servidor no llegó a cerrarse.
 */
function leerDiapositivas(
  db: BaseDatos,
  sesionId: string,
  { diapositivas, ajustes }: Presentacion,
  personas: ParticipanteGuardado[],
): DiapositivaInforme[] {
  const finales = new Map(db.resultadosFinales(sesionId).map(r => [r.diapositivaId, r]))
  const apodos = new Map(personas.map(p => [p.id, p.apodo]))
  const sinFinal = diapositivas.filter(d => admiteRespuestas(d) && !finales.has(d.id))
  const respuestas = leerRespuestas(db, sesionId, sinFinal)
  return diapositivas.flatMap((d, indice) => {
    if (!admiteRespuestas(d)) return []
    const final = finales.get(d.id)
    const opciones = opcionesDe(d)
    const sinRevisar = !final && ajustes.modoSeguro && TIPOS_MODERADOS.includes(d.tipo)
    return {
      indice,
      titulo: d.titulo,
      tipo: d.tipo,
      ...(final ? deFinal(final) : recontar(d, respuestas.get(d.id) ?? [], apodos)),
      ...(opciones && { opciones }),
      ...(sinRevisar && { sinRevisar }),
    }
  })
}

type Recuento = Pick<DiapositivaInforme, 'respuestas' | 'acierto' | 'resultados' | 'noJugada'>

const deFinal = ({ respuestas, acierto, resultados }: ResultadoFinal): Recuento =>
  resultados.tipo === 'ninguno' && resultados.noJugada
    ? { respuestas: 0, acierto: null, resultados, noJugada: true }
    : { respuestas, acierto, resultados }

/** Por diapositiva. Solo los dibujos se leen enteros, y de uno en uno: casi siempre faltan solo ellos. */
function leerRespuestas(db: BaseDatos, sesionId: string, diapositivas: Diapositiva[]) {
  const leidas = new Map<string, RespuestaGuardada[]>(diapositivas.map(d => [d.id, []]))
  if (diapositivas.some(d => d.tipo !== 'dibujo'))
    for (const r of db.respuestasSinImagenes(sesionId)) leidas.get(r.diapositivaId)?.push(r)
  for (const d of diapositivas) if (d.tipo === 'dibujo') leidas.set(d.id, db.respuestasDe(sesionId, d.id))
  return leidas
}

function recontar(d: Diapositiva, todas: RespuestaGuardada[], apodos: Map<string, string>): Recuento {
  const respuestas = todas.flatMap(r => {
    const apodo = apodos.get(r.participanteId)
    return apodo === undefined ? [] : { ...r, id: r.participanteId, apodo }
  })
  const buenas = respuestas.filter(r => acertada(d, r)).length
  return {
    respuestas: respuestas.length,
    acierto: tienePuntos(d) ? porcentaje(buenas, respuestas.length) : null,
    resultados: agregarResultados(d, respuestas, true),
  }
}
