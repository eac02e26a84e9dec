/** Lo que ven la pantalla grande y el mando: todo, también las soluciones. */
import type { Diapositiva } from '#shared/diapositivas'
import type { EstadoModo } from '#shared/juego'
import type { Resultados } from '#shared/resultados'
import type { VistaPresentador } from '#shared/vistas'
import { conOpcionesDe } from '../../reglas/resultados/emparejar'
import { agregar } from '../agregar'
import { controlable } from '../charla'
import { pasoSiguiente } from '../flujo'
import { conPendientes } from '../moderacion'
import { estaCompleta } from '../personas'
import { plazoEnVista } from '../plazo'
import { cuantasFaltan, finCierre } from '../pregunta'
import { preguntaPublica, preguntasALaVista } from '../preguntas-publico'
import type { Sesion } from '../sesion'
import type { Censo } from './censo'

export type VistaPantalla = Omit<VistaPresentador, 'ahora'>

export function vistaPresentador(s: Sesion, censo: Censo, juego: EstadoModo): VistaPantalla {
  const enVivo = s.modo === 'en_vivo'
  const d = enVivo ? s.diapositiva : null
  const resultados = resultadosDe(s)
  const cierraEn = s.fase === 'pregunta' ? finCierre(s) : null
  const enEspera = enVivo || s.cerrada ? [] : porAprobar(s)
  const totales = () => [...s.respuestas.values()].reduce((suma, r) => suma + r.size, 0)
  return {
    sesionId: s.id,
    pin: s.pin,
    urlUnirse: s.opciones.urlUnirse,
    modo: s.modo,
    plazo: plazoEnVista(s),
    presentacion: s.presentacion,
    fase: s.fase,
    indice: s.indice,
    diapositiva: d,
    abiertaEn: s.abiertaEn,
    terminaEn: s.terminaEn,
    ...(cierraEn !== null && cierraEn !== s.terminaEn && { cierraEn }),
    participantes: censo.filas,
    equipos: s.equipos,
    respondidas: enVivo ? ((d && s.respuestas.get(d.id)?.size) ?? 0) : totales(),
    ...(d && { faltan: cuantasFaltan(s, d) }),
    resultados,
    marcador: censo.marcador,
    marcadorEquipos: censo.marcadorEquipos,
    preguntas: preguntasALaVista(s).map(preguntaPublica),
    bloqueada: s.bloqueada,
    ...(estaCompleta(s) && { completa: true }),
    juego,
    grupo: s.opciones.grupo,
    comodinesActivos: s.comodinesActivos,
    comparacion: comparar(s, resultados),
    urlMando: s.urlMando,
    siguiente: pasoSiguiente(s)?.boton ?? null,
    ...(s.opciones.ensayo && { ensayo: true }),
    ...(s.cerrada && { respuestasTotales: totales() }),
    ...(d &&
      controlable(s, d) && {
        controlRespuestas: true,
        resultadosOcultos: s.ocultas.has(d.id),
        respuestasCerradas: s.cerradas.has(d.id),
      }),
    ...(!enVivo && {
      progreso: [...s.participantes.values()].map(({ id, ritmo }) => ({
        participanteId: id,
        indice: ritmo?.indice ?? 0,
        terminado: ritmo?.fase === 'marcador',
      })),
      ...(enEspera.length && { porAprobar: enEspera }),
    }),
  }
}

function resultadosDe(s: Sesion): Resultados | null {
  const d = s.diapositiva
  return d && s.modo === 'en_vivo' && s.fase !== 'preparacion' ? resultadosEn(s, d) : null
}
function resultadosEn(s: Sesion, d: Diapositiva): Resultados {
  const actividad = s.actividades.get(d.id)
  if (actividad) return actividad.resultados('presentador')
  return conPendientes(s, d, agregar(s, d, s.fase !== 'pregunta'))
}

/** Las respuestas de todas las diapositivas pueden pesar cien megas. */
const MAX_POR_APROBAR = 10_000

/**
 * Sin una diapositiva que sea la de todos, lo que espera puede estar en cualquiera. Con muchísimas respuestas van las
 * primeras, y las demás cuando en esas ya no espere nada.
 */
function porAprobar(s: Sesion): NonNullable<VistaPresentador['porAprobar']> {
  const partes: NonNullable<VistaPresentador['porAprobar']> = []
  let respuestas = 0
  for (const d of s.diapositivas) {
    if (respuestas >= MAX_POR_APROBAR) break
    if (!s.actividades.has(d.id) && !s.textos.get(d.id)?.size) continue
    const resultados = resultadosEn(s, d)
    if (!esperaAlgo(resultados)) continue
    partes.push({ diapositivaId: d.id, resultados })
    respuestas += s.respuestasDe(d.id).size
  }
  return partes
}

const esperaAlgo = (r: Resultados): boolean =>
  'fotos' in r
    ? r.fotos?.some(foto => foto.estado === 'pendiente') === true
    : 'pendientes' in r && Boolean(r.pendientes?.length)

/** Antes y después, si la diapositiva repite a otra. */
function comparar(s: Sesion, despues: Resultados | null): VistaPresentador['comparacion'] {
  const ahora = s.diapositiva
  const antes = ahora && s.diapositivas.find(d => d.id === ahora.vinculadaA)
  if (!despues || s.fase === 'pregunta' || !antes || antes === ahora) return null
  return {
    diapositivaAntes: antes.id,
    antes: conOpcionesDe(ahora, antes, agregar(s, antes, true)),
    despues,
  }
}
