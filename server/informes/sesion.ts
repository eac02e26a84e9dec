/** El informe de quien presentó: qué respondió la sala en cada diapositiva y cómo quedó cada cual. */
import { admiteRespuestas, DATOS_TIPO, type Diapositiva, listaDe, tienePuntos } from '#shared/diapositivas'
import type { DiapositivaInforme, FilaInforme, InformeSesion } from '#shared/informes'
import { modoQueDecide } from '#shared/modos'
import type { Presentacion } from '#shared/presentaciones'
import { clasificar, puestos } from '#shared/puestos'
import type { FilaMarcadorEquipos } from '#shared/puntuacion'
import { juntar } from '../aforo/listas'
import { pausa } from '../aforo/pausas'
import type { BaseDatos } from '../db/base-datos'
import type { ParticipanteGuardado } from '../db/participantes'
import type { ResultadoFinal } from '../db/sesiones'
import { calcularMarcadorEquipos, reordenar } from '../reglas/marcador'
import { alLlegar, conTextos, type EstadoTexto } from '../reglas/moderacion'
import { crearAcumulador } from '../reglas/resultados/agregar'
import { filasBusqueda } from '../reglas/resultados/busqueda'
import { porcentaje, r1 } from '../reglas/resultados/cifras'
import { sinOrdenDeNadie } from './anonimas'
import { acertada } from './personal'

/** Null si la sesión no está guardada. `soloAprobado`, para publicarlo: sin lo que nadie llegó a aprobar. */
export async function informeSesion(
  db: BaseDatos,
  sesionId: string,
  soloAprobado = false,
): Promise<InformeSesion | null> {
  const [entrada] = db.historial({ sesionId })
  const presentacion = db.presentacionDeSesion(sesionId)
  // Both are needed: the entry gives the general data that is spread into the report, and the
  // presentation gives the slides and settings.
  if (!entrada || !presentacion) return null
  const campos = presentacion.ajustes.camposEntrada ?? []
  const opiniones = db.opiniones(sesionId)
  const personas = await leerGente(db, sesionId)
  const diapositivas = await leerDiapositivas(db, sesionId, presentacion, personas, soloAprobado)
  // Slides that were skipped stay in the list but out of both means, where they would count as
  // failures of the room.
  const jugadas = diapositivas.filter(d => !d.noJugada)
  const marcador = clasificar(personas, ordenFinal)
  // The sign is turned so that more points mean a better place. The map is keyed by the person
  // object itself, so it must be built from the same personas as the scoreboard.
  const porPuntos = new Map(puestos(personas, p => -p.puntos))
  // One person whose final place differs from their place by points is enough to say that the game
  // decided. When both orders agree, the report says nothing.
  const decide = marcador.some(([p, puesto]) => porPuntos.get(p) !== puesto) && modoQueDecide(entrada.juego)
  // Capped at 1 because a stored result may count more answers than there are people left, for
  // instance 4 answers and 3 people after an expulsion. With nobody left the division has no
  // useful value, and the mean below gives 0 without using it.
  const participaciones = jugadas.map(d => Math.min(1, d.respuestas / personas.length))
  return {
    ...entrada,
    ...(opiniones.length > 0 && { opiniones }),
    ...(campos.length > 0 && { camposEntrada: campos }),
    diapositivas,
    marcador: marcador.map(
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
    ...marcadorEquipos(db, sesionId, personas),
    ...(decide && { decide }),
    aciertoMedio: mediaAciertos(jugadas.map(d => d.acierto)),
    participacionMedia: personas.length ? porcentaje(suma(participaciones), jugadas.length) : 0,
  }
}

/**
 * Without teams it returns undefined, which adds no key when spread into the report.
 */
function marcadorEquipos(db: BaseDatos, sesionId: string, personas: ParticipanteGuardado[]) {
  const { equipos, marcador, ganador } = db.equiposDe(sesionId)
  if (!equipos.length) return
  // Gives 1 to the winning team and 0 to the rest. With no winner saved they all get 0, and the
  // points alone decide the order.
  const gana = ({ equipo }: FilaMarcadorEquipos) => Number(equipo.id === ganador)
  const porPuntos = calcularMarcadorEquipos(equipos, personas)
  return {
    marcadorEquipos: marcador ?? reordenar(porPuntos, (a, b) => gana(b) - gana(a) || b.puntos - a.puntos),
  }
}

/** El del podio. Sin él, el de los puntos. */
const ordenFinal = (a: ParticipanteGuardado, b: ParticipanteGuardado): number =>
  (a.puesto ?? 1e9) - (b.puesto ?? 1e9) || b.puntos - a.puntos

/** Sin quienes fueron expulsados. */
const leerGente = async (db: BaseDatos, sesionId: string): Promise<ParticipanteGuardado[]> =>
  (await juntar(db.participantes(sesionId))).filter(p => !p.expulsado)

const suma = (numeros: number[]): number => numeros.reduce((a, b) => a + b, 0)

/** Null si ninguna da puntos. */
function mediaAciertos(todos: (number | null)[]): number | null {
  // A null is a slide without points or not played and drops out, while a 0 stays and weighs:
  // [66.7, 0, null] gives 33.4, not 66.7.
  const aciertos = todos.filter(a => a !== null)
  return aciertos.length ? r1(suma(aciertos) / aciertos.length) : null
}

/** Lo mismo que dice su informe, sin hacerlo: los dibujos y las fotos ni se leen. */
export async function aciertoMedio(db: BaseDatos, sesionId: string): Promise<number | null> {
  // Follows the same preference as the report: if there are saved results, they are used and no
  // answers are read.
  const finales = db.aciertosFinales(sesionId)
  if (finales.length) return mediaAciertos(finales)
  const puntuadas = db.presentacionDeSesion(sesionId)?.diapositivas.filter(tienePuntos) ?? []
  const personas = puntuadas.length ? await leerGente(db, sesionId) : []
  // Accepts text in whatever state, since moderation decides what is shown and changes neither the
  // answers counted nor the right ones.
  const recuentos = await recontar(db, sesionId, puntuadas, personas, () => true)
  return mediaAciertos([...recuentos.values()].map(r => r.acierto))
}

type Recuento = Pick<DiapositivaInforme, 'respuestas' | 'acierto' | 'resultados' | 'noJugada'>

/**
 * Al cerrar la sala se guardan los resultados, menos los de los dibujos. Lo que falte se cuenta de nuevo: una sala a
 * la que se le apagó el servidor no llegó a cerrarse.
 */
async function leerDiapositivas(
  db: BaseDatos,
  sesionId: string,
  { diapositivas, ajustes }: Presentacion,
  personas: ParticipanteGuardado[],
  soloAprobado: boolean,
): Promise<DiapositivaInforme[]> {
  // Keyed by slide id, because the position in the report is taken from the presentation and not
  // from the saved row.
  const finales = new Map<string, Recuento>()
  for (const r of db.resultadosFinales(sesionId)) {
    finales.set(r.diapositivaId, deFinal(r))
    await pausa()
  }
  // Only what has no saved result is recounted; slides that take no answers are in neither map and
  // are skipped further down.
  const sinFinal = diapositivas.filter(d => admiteRespuestas(d) && !finales.has(d.id))
  // In safe mode, a report to be published accepts only approved text. In the other cases pending
  // text passes too, and just the discarded is dropped.
  const vale = (estado: EstadoTexto) =>
    soloAprobado && ajustes.modoSeguro ? estado === 'aprobado' : estado !== 'descartado'
  const recuentos = await recontar(db, sesionId, sinFinal, personas, vale)
  const informe: DiapositivaInforme[] = []
  // Goes through the whole presentation so that indice is the real position of the slide, even
  // when earlier ones are left out.
  for (const [indice, d] of diapositivas.entries()) {
    const recuento = finales.get(d.id) ?? recuentos.get(d.id)
    if (!recuento) continue
    const opciones = listaDe(d)
    // The order of the spreads matters: for an anonymous slide, the reordered results must come
    // after the recount to replace its own.
    informe.push({
      indice,
      titulo: d.titulo,
      tipo: d.tipo,
      ...recuento,
      ...(d.anonima && { resultados: sinOrdenDeNadie(recuento.resultados) }),
      ...(opciones && { opciones }),
      jugada: comoSeJugo(d),
    })
    await pausa()
  }
  return informe
}

/** Con qué dibujar sus resultados: sin notas ni traducciones, y sin fotos que no se ven o que ya van en las opciones. */
function comoSeJugo({ notas: _, traducciones: __, imagen: ___, ...d }: Diapositiva) {
  // lista is the name of the field where this type keeps its options. It is emptied, not removed,
  // so the slide keeps its shape and the options are not sent twice.
  const { lista } = DATOS_TIPO[d.tipo]
  return lista ? { ...d, [lista]: [] } : d
}

/**
 * Shared by all the slides that were not played, so it must be copied and not modified. Its
 * acierto is null and not 0, which keeps it out of the mean.
 */
const SIN_JUGAR: Recuento = {
  respuestas: 0,
  acierto: null,
  resultados: { tipo: 'ninguno', noJugada: true },
  noJugada: true,
}
/**
 * A saved result marks a skipped slide inside resultados; this raises the mark to the level where
 * informeSesion filters.
 */
const deFinal = ({ respuestas, acierto, resultados }: ResultadoFinal): Recuento =>
  resultados.tipo === 'ninguno' && resultados.noJugada ? SIN_JUGAR : { respuestas, acierto, resultados }

/**
 * Opens an accumulator for each slide, then reads the answers person by person and hands each one
 * to its slide, so the answers of the whole room are not gathered in one list. The accumulators
 * are read only at the end, once everybody has been added.
 */
async function recontar(
  db: BaseDatos,
  sesionId: string,
  diapositivas: Diapositiva[],
  personas: ParticipanteGuardado[],
  vale: (estado: EstadoTexto) => boolean,
): Promise<Map<string, Recuento>> {
  const juntados = db.juntados(sesionId)
  const filas = filasBusqueda(db.equiposDe(sesionId).equipos, personas)
  const cuentas = new Map(
    diapositivas.map(d => {
      const autores = d.tipo === 'dibujo' ? db.autoresDe(sesionId, d.id) : []
      const acumulador = crearAcumulador(d, juntados.get(d.id), { filas, autores })
      return [d.id, { d, acumulador, respuestas: 0, buenas: 0 }]
    }),
  )
  const conDibujos = diapositivas.some(d => d.tipo === 'dibujo')
  // With no slides to count, nobody's answers are read.
  for (const { id, apodo, avatar, equipoId } of cuentas.size ? personas : []) {
    for (const r of db.respuestasDe(sesionId, id, conDibujos)) {
      const cuenta = cuentas.get(r.diapositivaId)
      // The person's other answers come too, including those to slides with a saved result, and
      // are passed over here.
      if (!cuenta) continue
      // A decision already saved wins; without one, the text is judged by the state it would have
      // on arrival.
      const respuesta = conTextos(r.respuesta, r.moderacion ?? alLlegar(cuenta.d, r.respuesta), vale)
      if (respuesta) cuenta.acumulador.sumar({ id, apodo, avatar, equipoId, respuesta })
      // Counted even when moderation left nothing to show: an answer with its only word discarded
      // adds 1 here and nothing to the results.
      cuenta.respuestas++
      if (acertada(cuenta.d, r)) cuenta.buenas++
    }
    await pausa()
  }
  const seJugo = db.seJugo(sesionId)
  const recuentos = new Map<string, Recuento>()
  for (const [id, { d, acumulador, respuestas, buenas }] of cuentas) {
    const acierto = tienePuntos(d) ? porcentaje(buenas, respuestas) : null
    // With no answers there are two cases: a slide that was played gets its real zero, which
    // lowers the mean, and one that was not is marked as skipped.
    recuentos.set(
      id,
      respuestas > 0 || seJugo(id) ? { respuestas, acierto, resultados: acumulador.leer(true) } : SIN_JUGAR,
    )
    await pausa()
  }
  return recuentos
}
