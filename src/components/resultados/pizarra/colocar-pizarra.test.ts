import { isDeepStrictEqual } from 'node:util'
import { expect, test } from 'vitest'
import type { PlantillaPizarra } from '#shared/diapositivas'
import { zonaDe } from '#shared/geometria'
import { zonasPorDefecto } from '#shared/pizarra'
import type { EtapaPizarra, GrupoNotas, NotaResultado } from '#shared/resultados'
import { cajaEn, sePisan } from '../huecos'
import { colocarPizarra, type EnTablero, type PizarraPuesta } from './colocar-pizarra'
import { cajaDeZona } from './ejes'
import { cortarPapel } from './papel'

const LARGA = 'Que las decisiones se expliquen antes de tomarlas, no luego.'
const TEXTOS = [
  'Café',
  'Menos reuniones',
  'Trabajar en equipo',
  'Un descanso más largo a media mañana',
  LARGA,
]
const medir = (texto: string) => 0.5 * texto.length
const papelDe = (texto: string) => cortarPapel(texto, medir, false)
const tablero = { ancho: 92, alto: 32 }

/** Repartidas siempre igual, y casi todas a un lado: así las deja la gente. */
const notas = (cuantas: number, textos = TEXTOS): NotaResultado[] =>
  Array.from({ length: cuantas }, (_, i) => ({
    id: `n${i}`,
    texto: textos[i % textos.length] as string,
    x: ((i * 0.618) % 1) ** 1.4,
    y: (i * 0.377) % 1,
    color: 'limon',
    autor: null,
    votos: i % 9,
    grupoId: null,
    zonaId: null,
  }))

const ZONAS = {
  libre: zonasPorDefecto('libre'),
  retro: zonasPorDefecto('retro'),
  dafo: zonasPorDefecto('dafo'),
}
function colocar(
  plantilla: keyof typeof ZONAS & PlantillaPizarra,
  suyas: NotaResultado[],
  {
    antes = null,
    etapa = 'escribiendo',
    grupos = [],
  }: { antes?: PizarraPuesta | null; etapa?: EtapaPizarra; grupos?: GrupoNotas[] } = {},
) {
  return colocarPizarra(
    { notas: suyas, grupos, zonas: ZONAS[plantilla], etapa, tablero, papelDe, medir },
    antes,
  )
}
const enCaja = (s: EnTablero) =>
  cajaEn(
    { x: s.x * tablero.ancho, y: s.y * tablero.alto },
    { ancho: s.ancho * tablero.ancho, alto: s.alto * tablero.alto },
  )

test.each([
  ['retro', 3, TEXTOS, 2.7],
  ['retro', 30, TEXTOS, 1.4],
  ['retro', 30, [LARGA], 0.85],
  ['dafo', 30, TEXTOS, 1],
  ['libre', 60, TEXTOS, 0.85],
  ['retro', 300, TEXTOS, 1],
] as const)(
  'en «%s», %i notas: ninguna tapa a otra ni se sale de su zona',
  (plantilla, cuantas, textos, letra) => {
    const suyas = notas(cuantas, [...textos])
    const puesta = colocar(plantilla, suyas)
    const cajas = suyas.map(n => enCaja(puesta.sitios.get(n.id) as EnTablero))
    expect(cajas.flatMap((a, i) => cajas.slice(i + 1).filter(b => sePisan(a, b)))).toEqual([])
    const fuera = suyas.filter((n, i) => {
      const zona = ZONAS[plantilla].find(z => z.id === zonaDe(ZONAS[plantilla], n.x, n.y)) ?? null
      const [c, z] = [cajas[i], cajaDeZona(zona, puesta.colocadas.ejes, tablero)]
      return (
        !c ||
        c.izquierda < z.izquierda - 0.01 ||
        c.derecha > z.derecha + 0.01 ||
        c.arriba < z.arriba - 0.01 ||
        c.abajo > z.abajo
      )
    })
    expect(fuera).toEqual([])
    expect(puesta.colocadas.letra).toBeGreaterThanOrEqual(letra)
    expect(puesta.menudas !== null).toBe(cuantas > 60)
  },
)

/** Llegan una a una: cuántas de ellas mueven a las que ya estaban, y cómo queda la pizarra. */
function unaAUna(plantilla: keyof typeof ZONAS, todas: NotaResultado[]) {
  let antes = colocar(plantilla, todas.slice(0, 1))
  let mueven = 0
  for (let i = 2; i <= todas.length; i++) {
    const ahora = colocar(plantilla, todas.slice(0, i), { antes })
    const donde = (p: PizarraPuesta) =>
      todas.slice(0, i - 1).map(n => {
        const { x, y } = p.sitios.get(n.id) as EnTablero
        return { x, y }
      })
    if (!isDeepStrictEqual(donde(ahora), donde(antes))) mueven++
    const deGolpe = colocar(plantilla, todas.slice(0, i)).colocadas.letra
    expect(ahora.colocadas.letra).toBeGreaterThan(0.6 * deGolpe)
    antes = ahora
  }
  return { mueven, antes }
}

test('en una pizarra medio vacía nada se mueve, ni al empezar a votar', () => {
  for (const [plantilla, cuantas] of [
    ['libre', 9],
    ['retro', 4],
  ] as const) {
    const todas = notas(cuantas)
    const { mueven, antes } = unaAUna(plantilla, todas)
    expect(mueven).toBe(0)
    expect(colocar(plantilla, todas, { antes, etapa: 'votando' }).sitios).toEqual(antes.sitios)
  }
})

test('en una llena, pocas notas nuevas mueven a las demás, y ningún voto', () => {
  const todas = notas(60)
  const { mueven, antes } = unaAUna('retro', todas)
  expect(mueven).toBeLessThan(18)
  const votando = colocar('retro', todas, { antes, etapa: 'votando' })
  const conVotos = todas.map(n => ({ ...n, votos: n.votos + 5 }))
  expect(colocar('retro', conVotos, { antes: votando, etapa: 'votando' }).sitios).toEqual(votando.sitios)
})

test('al empezar a votar, una llena solo se reparte otra vez si su letra crece de verdad', () => {
  for (const [plantilla, cuantas] of [
    ['libre', 30],
    ['retro', 20],
  ] as const) {
    const todas = notas(cuantas)
    const { antes } = unaAUna(plantilla, todas)
    const alVotar = (suyas: NotaResultado[]) => colocar(plantilla, suyas, { antes, etapa: 'votando' })
    expect(alVotar(todas).sitios).toEqual(antes.sitios)
    expect(alVotar(todas.slice(0, 5)).colocadas.letra).toBeGreaterThanOrEqual(1.25 * antes.colocadas.letra)
  }
})

test('un grupo va de una pieza, con sus notas dentro y las demás fuera', () => {
  const grupos = [{ id: 'g', nombre: 'Café', x: 0.5, y: 0.5 }]
  const suyas = notas(12).map((n, i) => ({ ...n, grupoId: i % 4 ? null : 'g' }))
  const { sitios } = colocar('libre', suyas, { grupos })
  const marco = enCaja(sitios.get('g') as EnTablero)
  expect(suyas.filter(n => sePisan(marco, enCaja(sitios.get(n.id) as EnTablero)))).toEqual(
    suyas.filter(n => n.grupoId),
  )
})

test('el papel se corta a lo escrito, en líneas parejas y sin partir más que lo que no cabe', () => {
  expect(papelDe('Aprendí algo que usaré el lunes').lineas).toEqual(['Aprendí algo', 'que usaré', 'el lunes'])
  expect(papelDe('W'.repeat(60)).lineas.join('')).toBe('W'.repeat(60))
  expect(papelDe('W'.repeat(60)).ancho).toBeLessThan(14)
})
