/** En la pizarra se leen todas las notas; si no caben, las más votadas y los grupos; y si tampoco, las más votadas. De las demás se ve dónde están. */
import { type Punto, type ZonaPizarra, zonaDe } from '#shared/geometria'
import type { EtapaPizarra, GrupoNotas, NotaResultado } from '#shared/resultados'
import type { Medida } from '@/components/ui/useMedida'
import type { MedirTexto } from '@/components/ui/useMedirTexto'
import { type Colocadas, colocarNotas, type Pieza, SE_LEE } from './colocar-notas'
import { ejesIguales } from './ejes'
import { type Junta, juntar } from './juntar'
import { colocarMenudas, legiblesDe, type Menudas, MULTITUD } from './multitud'
import type { Papel } from './papel'

export interface Pizarra {
  notas: NotaResultado[]
  grupos: GrupoNotas[]
  zonas: ZonaPizarra[]
  etapa: EtapaPizarra
  /** Como todo aquí, en partes del ancho de la pantalla. */
  tablero: Medida
  papelDe: (texto: string) => Papel
  medir: MedirTexto
}

/** El centro y el tamaño de lo que se ve, de 0 a 1 en el tablero. */
export type EnTablero = Punto & Medida
export interface PizarraPuesta extends Pizarra {
  /** Cuál de las lecturas ha cabido. */
  lectura: number
  colocadas: Colocadas
  /** De cada nota y de cada grupo. */
  sitios: Map<string, EnTablero>
  /** Las que no se leen. */
  menudas: Menudas | null
}

/** Tras un corte, la vista llega entera y las zonas son otras, pero iguales. */
const mismoTablero = (a: Pizarra, b: Pizarra) =>
  a.tablero === b.tablero && a.papelDe === b.papelDe && JSON.stringify(a.zonas) === JSON.stringify(b.zonas)

/** Repartirlas otra vez las cambia a todas de sitio: por menos no vale la pena. */
const CRECE = 1.25

/** Mientras se escribe, la letra solo encoge. Al empezar a votar, lo que se lee se queda quieto; lo demás crece, si repartido de otra manera cabe bastante más grande. */
export function colocarPizarra(de: Pizarra, ultima: PizarraPuesta | null): PizarraPuesta {
  const antes = ultima && mismoTablero(de, ultima) ? ultima : null
  const seLee = antes?.lectura === 0 && antes.colocadas.letra >= SE_LEE
  if (seLee || antes?.etapa === de.etapa) return colocar(de, antes)
  const nueva = colocar(de, null)
  return antes && nueva.lectura >= antes.lectura && nueva.colocadas.letra < CRECE * antes.colocadas.letra
    ? colocar(de, antes)
    : nueva
}

function colocar(de: Pizarra, antes: PizarraPuesta | null): PizarraPuesta {
  const { notas, zonas, tablero } = de
  const votadas = legiblesDe(notas)
  const lecturas = [
    notas.length <= MULTITUD ? notas : null,
    notas.filter(n => n.grupoId !== null || votadas.has(n)),
    notas.filter(n => votadas.has(n)),
  ]
  // Lo que no cabía, con más notas tampoco.
  const desde = antes && notas.length >= antes.notas.length ? antes.lectura : 0
  for (const [lectura, leidas] of lecturas.entries()) {
    if (!leidas || lectura < desde) continue
    const { piezas, juntas } = enPiezas(leidas, lectura < 2 ? de.grupos : [], de)
    const previas = antes?.lectura === lectura ? antes.colocadas : null
    const colocadas = colocarNotas(piezas, zonas, tablero, previas, lectura > 0)
    if (colocadas) return enSuSitio(de, lectura, colocadas, juntas, antes)
  }
  const ninguna = { letra: 1, ejes: ejesIguales(zonas), puestas: new Map() }
  return enSuSitio(de, lecturas.length, ninguna, new Map(), antes)
}

/** Cada nota suelta es una pieza, y cada grupo, otra. */
function enPiezas(notas: NotaResultado[], grupos: GrupoNotas[], { papelDe, medir, zonas }: Pizarra) {
  const juntas = new Map<string, Junta>()
  const deGrupos: Pieza[] = []
  const sueltas = new Set(notas)
  for (const grupo of grupos) {
    const suyas = notas.filter(n => n.grupoId === grupo.id)
    const [primera] = suyas
    if (!primera) continue
    for (const n of suyas) sueltas.delete(n)
    const junta = juntar(
      suyas.map(n => ({ id: n.id, ...papelDe(n.texto) })),
      medir(grupo.nombre),
    )
    juntas.set(grupo.id, junta)
    // Está donde nació, mientras quede alguna de sus notas en esa zona.
    const zona = zonaDe(zonas, grupo.x, grupo.y)
    const { x, y } = suyas.some(n => zonaDe(zonas, n.x, n.y) === zona) ? grupo : primera
    deGrupos.push({ id: grupo.id, x, y, ancho: junta.ancho, alto: junta.alto })
  }
  const deSueltas = [...sueltas].map(({ id, x, y, texto }): Pieza => {
    const { ancho, alto } = papelDe(texto)
    return { id, x, y, ancho, alto }
  })
  return { piezas: [...deSueltas, ...deGrupos], juntas }
}

function enSuSitio(
  de: Pizarra,
  lectura: number,
  colocadas: Colocadas,
  juntas: Map<string, Junta>,
  antes: PizarraPuesta | null,
): PizarraPuesta {
  const { notas, zonas, tablero } = de
  const { letra, ejes, puestas } = colocadas
  const enTablero = ({ x, y }: Punto, { ancho, alto }: Medida): EnTablero => ({
    x: x / tablero.ancho,
    y: y / tablero.alto,
    ancho: ancho / tablero.ancho,
    alto: alto / tablero.alto,
  })
  const sitios = new Map<string, EnTablero>()
  for (const { pieza, sitio } of puestas.values()) {
    sitios.set(pieza.id, enTablero(sitio, { ancho: letra * pieza.ancho, alto: letra * pieza.alto }))
    for (const { id, x, y, ancho, alto } of juntas.get(pieza.id)?.dentro ?? [])
      sitios.set(
        id,
        enTablero(
          { x: sitio.x + letra * x, y: sitio.y + letra * y },
          { ancho: letra * ancho, alto: letra * alto },
        ),
      )
  }
  const resto = notas.filter(n => !sitios.has(n.id))
  if (!resto.length) return { ...de, lectura, colocadas, sitios, menudas: null }
  const ocupadas = [...puestas.values()].map(p => p.caja)
  const menudas = colocarMenudas(resto, zonas, tablero, ejes, ocupadas, antes?.menudas ?? null)
  for (const [id, sitio] of menudas.sitios) sitios.set(id, enTablero(sitio, menudas.casilla))
  return { ...de, lectura, colocadas, sitios, menudas }
}
