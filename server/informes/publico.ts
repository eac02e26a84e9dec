/** El informe que se puede publicar: sin nombres. */
import { DATOS_TIPO } from '#shared/diapositivas'
import type { DiapositivaInforme, InformePublico, InformeSesion } from '#shared/informes'
import type { Resultados } from '#shared/resultados'
import { esRegistro } from '#shared/textos'

type DiapositivaPublica = InformePublico['diapositivas'][number]

/** Para escribirlo: cada cosa se limpia al pedirla, porque miles de textos de golpe detendrían a las salas. */
export function informePublico(informe: InformeSesion) {
  const { camposEntrada: _, opiniones: __, valoracion: ___, diapositivas, marcador, ...resto } = informe
  const alias = new Alias()
  for (const [i, { apodo }] of marcador.entries()) alias.poner(apodo, i + 1)
  return {
    ...resto,
    marcador: marcador.map(({ datos: _, apodo, ...fila }) => ({ apodo: alias.de(apodo), ...fila })),
    diapositivas: limpiarDiapositivas(diapositivas, alias),
  }
}

function* limpiarDiapositivas(todas: DiapositivaInforme[], alias: Alias): Generator<DiapositivaPublica> {
  for (const { jugada, ...d } of todas)
    yield {
      ...d,
      ...(jugada && DATOS_TIPO[d.tipo].marco && { jugada }),
      resultados: limpiar(d.resultados, alias) as Resultados,
    }
}

class Alias {
  private readonly porApodo = new Map<string, string>()

  poner(apodo: string, numero: number) {
    if (!this.porApodo.has(apodo)) this.porApodo.set(apodo, `Participante ${numero}`)
  }

  tiene = (apodo: string) => this.porApodo.has(apodo)

  /** Quien no está en el marcador toma el número siguiente. */
  de(apodo: string): string {
    this.poner(apodo, this.porApodo.size + 1)
    return this.porApodo.get(apodo) as string
  }
}

const DE_UNA_PERSONA = new Set(['datos', 'mia', 'votadaPorMi'])
const NOMBRAN = new Set(['apodo', 'autor', 'quien'])

function* limpiarLista(lista: unknown[], alias: Alias): Generator<unknown> {
  for (const x of lista) yield limpiar(x, alias)
}

/** Sin nada que diga de quién es cada cosa, a cualquier profundidad. */
function limpiar(x: unknown, alias: Alias): unknown {
  if (Array.isArray(x)) return limpiarLista(x, alias)
  if (!esRegistro(x)) return x
  // Una fila con avatar es de una persona o de un equipo, y el equipo conserva su nombre.
  const conAvatar = Object.hasOwn(x, 'avatar')
  const esFoto = Object.hasOwn(x, 'estado')
  const campos: [string, unknown][] = []
  for (const [clave, v] of Object.entries(x)) {
    if (DE_UNA_PERSONA.has(clave)) continue
    const nombra =
      typeof v === 'string' && (NOMBRAN.has(clave) || (clave === 'nombre' && conAvatar && alias.tiene(v)))
    if (nombra) campos.push([clave, alias.de(v)])
    else if (clave === 'imagen' && esFoto) campos.push([clave, ''])
    else campos.push([clave, limpiar(v, alias)])
  }
  return Object.fromEntries(campos)
}
