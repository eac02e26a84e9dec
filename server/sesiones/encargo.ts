/** Lo que se pide al abrir una sala: qué presentación, cómo se juega y qué deja el plan de la cuenta. */
import type { LimitesPlan } from '#shared/cuentas'
import { infoModo, MODOS_PRO } from '#shared/modos'
import type { Presentacion } from '#shared/presentaciones'
import { problemaParaPresentar, sinOpcionesVacias } from '#shared/presentar'
import type { ModoSesion } from '#shared/sesion'
import { temaGaleriaDe } from '#shared/temas'
import { cortar, type Registro, textoLimpio } from '#shared/textos'
import type { BaseDatos } from '../db/base-datos'
import { ErrorVupa } from '../errores'
import { modoDisponible } from '../modos/registro'
import { conOtrosIds } from './orden'
import type { OpcionesSesion } from './sesion'

const MAX_GRUPO = 40
/** A partir de aquí un plazo es un momento, no unos minutos. */
const ES_MOMENTO = 1e12

type Encargo = Pick<
  OpcionesSesion,
  'presentacion' | 'modo' | 'plazo' | 'juego' | 'grupo' | 'ensayo' | 'comodines'
>

export function leerEncargo(db: BaseDatos, datos: Registro, limites?: LimitesPlan): Encargo {
  // Se lee de nuevo: la copia es de esta sala, y lo que se edite después no le llega.
  const presentacion =
    typeof datos.presentacionId === 'string' ? db.obtenerPresentacion(datos.presentacionId) : null
  if (!presentacion) throw new ErrorVupa('no_encontrada', 'No encontramos esa presentación.')
  if (!presentacion.diapositivas.length)
    throw new ErrorVupa('no_encontrada', 'La presentación no tiene diapositivas.')
  const problema = problemaParaPresentar(presentacion)
  if (problema) throw new ErrorVupa('datos_invalidos', `Antes de presentar, arregla esto. ${problema}`)

  const modo: ModoSesion = datos.modo === 'a_tu_ritmo' ? 'a_tu_ritmo' : 'en_vivo'
  const juego = leerJuego(datos.juego, modo)
  if (!MODOS_PRO.includes(juego)) {
    if (presentacion.ajustes.ambiente === 'pro')
      throw new ErrorVupa(
        'no_disponible',
        `Ese modo de juego es para ambiente Fiesta. En Pro puedes usar ${NOMBRES_PRO}.`,
      )
    if (limites?.modos === 'basicos')
      throw new ErrorVupa(
        'no_disponible',
        `Ese modo de juego no entra en el plan de esta presentación. Puedes usar ${NOMBRES_PRO}.`,
      )
  }
  if (limites) aplicarPlan(presentacion, limites)
  presentacion.diapositivas = presentacion.diapositivas.map(d =>
    conOtrosIds(sinOpcionesVacias(d), presentacion),
  )

  const ensayo = datos.ensayo === true
  return {
    presentacion,
    modo,
    plazo: leerPlazo(datos.plazo),
    juego,
    grupo: ensayo ? null : leerGrupo(datos.grupo),
    ensayo,
    comodines: datos.comodines === true,
  }
}

const NOMBRES_PRO = new Intl.ListFormat('es', { type: 'disjunction' }).format(
  MODOS_PRO.map(id => infoModo(id)?.nombre ?? id),
)

function leerJuego(dado: unknown, modo: ModoSesion) {
  if (dado === undefined || dado === null || dado === '' || dado === 'clasico') return 'clasico'
  if (!modoDisponible(dado)) throw new ErrorVupa('no_disponible', 'Ese modo de juego aún no está disponible.')
  if (modo !== 'en_vivo') throw new ErrorVupa('no_disponible', 'Este modo de juego solo funciona en directo.')
  return dado
}

function leerPlazo(dado: unknown): number | null {
  if (typeof dado !== 'number' || !Number.isFinite(dado) || dado <= 0) return null
  return dado >= ES_MOMENTO ? dado : Date.now() + Math.round(dado * 60_000)
}

const leerGrupo = (dado: unknown): string | null => cortar(textoLimpio(dado), MAX_GRUPO) || null

/** Lo que el plan no incluye se quita de la copia: la presentación guardada lo conserva. */
function aplicarPlan(copia: Presentacion, { marcaPropia, formularioEntrada, sinMarcaVupa }: LimitesPlan) {
  const { ajustes } = copia
  if (sinMarcaVupa) copia.sinMarca = true
  if (!marcaPropia && ajustes.marca) {
    const { logo, ...aspecto } = ajustes.marca
    if (temaGaleriaDe(aspecto)) ajustes.marca = aspecto
    else delete ajustes.marca
  }
  if (!formularioEntrada) {
    delete ajustes.camposEntrada
    delete ajustes.avisoDatos
  }
}
