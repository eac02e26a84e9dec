/*
 * Checks the three-way merge in `juntar`: what the server could have had, what is here, and what
 * the other page saved. Slides `a`, `b` and `c` are the common starting point, and each title
 * equals its id until edited, so a merged result reads as a short string giving both order and
 * content. The tests look at `junta`, `segura`, `guardada` and the parts left in doubt.
 */
import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import type { AjustesPresentacion, Presentacion } from '#shared/presentaciones'
import { nuevaDiapositiva, nuevaPresentacion } from '@/components/comun/diapos'
import { juntar } from './juntar'

const [a, b, c] = ['a', 'b', 'c'].map(id => ({ ...nuevaDiapositiva('nube'), id, titulo: id })) as [
  Diapositiva,
  Diapositiva,
  Diapositiva,
]
/**
 * Presentations share id and date unless a test overrides them, so differences come only from the
 * slides, settings and title passed in.
 */
const con = (diapositivas: Diapositiva[], ajustes: Partial<AjustesPresentacion> = {}, titulo = 'P') => {
  const p = nuevaPresentacion('reto')
  return {
    ...p,
    id: 'p',
    actualizadaEn: '2027-01-01',
    titulo,
    diapositivas,
    ajustes: { ...p.ajustes, ...ajustes },
  } as Presentacion
}
const di = (d: Diapositiva, titulo: string, mas: object = {}): Diapositiva => ({ ...d, titulo, ...mas })
const nueva = (id: string) => di({ ...a, id }, id)
/** Como la guarda el servidor: otro orden de campos, y sin los vacíos. */
const delServidor = (d: Diapositiva): Diapositiva =>
  JSON.parse(JSON.stringify(Object.fromEntries(Object.entries(d).reverse())))

const antes = [a, b, c]
// An edit beats a deletion on either side, without a doubt. For order, the longest run still in
// its old sequence counts as unmoved: with `c a b` here, only `c` moved, so the other's `b a`
// stands and `c` goes back in front, giving `c b a`.
test.each<[que: string, mia: Diapositiva[], otra: Diapositiva[], junta: string, enDuda?: string[]]>([
  ['una cambia cada uno', [di(a, 'A'), b, c], [a, di(b, 'B'), c], 'A B c'],
  ['solo el otro', antes, [a, di(b, 'B'), c], 'a B c'],
  ['la misma, igual', [di(a, 'A'), b, c], [di(a, 'A'), b, c], 'A b c'],
  ['la misma, distinta', [di(a, 'A'), b, c], [di(a, 'Á'), b, c], 'A b c', ['#a']],
  ['cada uno añade', [a, nueva('x'), b, c], [a, b, c, nueva('y')], 'a x b c y'],
  ['en el mismo sitio', [...antes, nueva('x')], [...antes, nueva('y')], 'a b c x y'],
  ['cada uno borra', [b, c], [a, b], 'b'],
  ['borrada aquí, cambiada allí', [b, c], [di(a, 'A'), b, c], 'A b c'],
  ['cambiada aquí, borrada allí', [a, di(b, 'B'), c], [a, c], 'a B c'],
  ['el otro las ordena', [di(a, 'A'), b, c], [c, b, a], 'c b A'],
  ['aquí se ordenan', [c, a, b], [a, di(b, 'B'), c, nueva('y')], 'c a B y'],
  ['los dos mueven una', [c, a, b], [b, a, c], 'c b a'],
  ['movida aquí, borrada allí', [c, a, b], [a, b], 'a b'],
])('se juntan las diapositivas: %s', (_, mia, otra, junta, enDuda = []) => {
  // The other side goes through `delServidor`, so field order or dropped empty fields must not
  // pass for edits.
  const union = juntar([con(antes)], con(mia), con(otra.map(delServidor)))
  const titulos = (p: Presentacion) => p.diapositivas.map(d => d.titulo).join(' ')
  expect([titulos(union.junta), union.enDuda]).toEqual([junta, enDuda])
  // `guardada` must keep the other's slides and order, since later changes are measured against
  // it.
  expect(titulos(union.guardada)).toBe(otra.map(d => d.titulo).join(' '))
  // Lo que está en duda se guarda como lo tiene el otro.
  expect(titulos(union.segura)).toBe(enDuda.length ? titulos(con(otra)) : junta)
})

test('los ajustes, uno a uno; el que han cambiado los dos queda en duda', () => {
  const mia = con(antes, { sonido: false, celebracion: 'futbol' }, 'Mía')
  const otra = con(antes, { reacciones: false, celebracion: 'tenis', ambiente: 'pro' })
  // The later date on the other side lets the last check see that `junta` takes the newer one.
  const { junta, segura, enDuda } = juntar([con(antes)], mia, { ...otra, actualizadaEn: '2027-01-02' })
  const suyos = { sonido: false, reacciones: false, ambiente: 'pro' }
  expect(junta).toMatchObject({ titulo: 'Mía', ajustes: { ...suyos, celebracion: 'futbol' } })
  expect(segura).toMatchObject({ titulo: 'Mía', ajustes: { ...suyos, celebracion: 'tenis' } })
  expect([enDuda, junta.actualizadaEn]).toEqual([['celebracion'], '2027-01-02'])
})

test('lo que se mandó sin saber si llegó no es de otra persona', () => {
  const [sin, mandada] = [con(antes), con([di(a, 'So'), b, c])]
  const mia = con([di(a, 'Sol'), b, c])
  // In the first round the unconfirmed send had arrived ("So"); in the second it had not ("a").
  // Both match a known version, so "Sol" stays without a doubt. With only `sin` known, "So" would
  // look like somebody else's edit.
  for (const otra of [con([di(a, 'So'), di(b, 'B'), c]), con([a, di(b, 'B'), c])]) {
    const { junta, enDuda } = juntar([sin, mandada], mia, otra)
    expect([junta.diapositivas[0]?.titulo, junta.diapositivas[1]?.titulo, enDuda]).toEqual(['Sol', 'B', []])
  }
})

test('una duda dura hasta que las dos sean iguales o falte una', () => {
  const [aqui, alli] = [con([di(a, 'A'), b, c]), con([di(a, 'Á'), b, c])]
  // The server's version is already the known one here, so without the fourth argument the local
  // "A" would win silently.
  expect(juntar([alli], aqui, alli, ['#a']).enDuda).toEqual(['#a'])
  expect(juntar([alli], alli, alli, ['#a']).enDuda).toEqual([])
  // Deleting the slide here while it is in doubt brings back the other's version, "Á", and ends
  // the doubt.
  const borrada = juntar([alli], con([b, c]), alli, ['#a'])
  expect([borrada.enDuda, borrada.junta.diapositivas[0]?.titulo]).toEqual([[], 'Á'])
})

test('nadie queda enlazado a la que el otro ha borrado', () => {
  // Only this page links `c` to `a`, so the merge keeps that edit while accepting the deletion of
  // `a`; the link must then be dropped.
  const mia = con([a, b, di(c, 'C', { vinculadaA: 'a' })])
  expect(juntar([con(antes)], mia, con([b, c])).junta.diapositivas[1]).not.toHaveProperty('vinculadaA')
})
