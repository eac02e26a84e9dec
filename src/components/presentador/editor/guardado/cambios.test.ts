/*
 * Checks what a save sends and what is taken back from the reply. The tests share `antes`, a
 * presentation with a choice slide carrying photos and a `busqueda` slide, and build variants by
 * spreading over it, so no test alters it for the next. The table runs variants through `cambios`;
 * the other tests cover photos restored from fingerprints, the full body, and the codes.
 */
import { expect, test } from 'vitest'
import type { Diapositiva, DiapositivaDe } from '#shared/diapositivas'
import { huellaDeFoto, type Presentacion } from '#shared/presentaciones'
import { nuevaDiapositiva, nuevaPresentacion } from '@/components/comun/diapos'
import { cambios, conCodigos, conFotos, entera } from './cambios'

// Como dos banderas, solo se distinguen en una letra.
const FOTO = `data:image/png;base64,${'A'.repeat(5000)}BA${'A'.repeat(5000)}`
/**
 * Same length as FOTO and different only in the middle, so a fingerprint that looked just at the
 * length or the ends would confuse them.
 */
const OTRA = FOTO.replace('BA', 'CA')
const eleccion: DiapositivaDe<'eleccion'> = {
  ...(nuevaDiapositiva('eleccion') as DiapositivaDe<'eleccion'>),
  id: 'd1',
  imagen: FOTO,
  opciones: [
    { id: 'a', texto: 'Sol', imagen: FOTO },
    { id: 'b', texto: 'Luna' },
  ],
}
const busqueda = { ...(nuevaDiapositiva('busqueda') as DiapositivaDe<'busqueda'>), id: 'd2' }
const antes = {
  ...nuevaPresentacion('reto', 'fiesta'),
  id: 'p',
  titulo: 'Astros',
  diapositivas: [eleccion, busqueda],
} as Presentacion
// Both settings are optional and get a value here so that later cases can remove them and expect
// null.
antes.ajustes = { ...antes.ajustes, avisoDatos: 'Aviso', celebracion: 'futbol' }
const con = (...diapositivas: Diapositiva[]): Partial<Presentacion> => ({ diapositivas })
const ajustes = (cambio: object) => ({ ajustes: { ...antes.ajustes, ...cambio } })

// A null body means there is nothing to send. Slides are matched by id and photos by place: FOTO
// moved from option `a` to `b` travels whole, because `b` had no photo before, while one left in
// place shrinks to `true`. The copy `d3` has no earlier slide to compare with, so its photos
// travel too.
test.each<[que: string, Partial<Presentacion>, unknown]>([
  ['nada', { actualizadaEn: 'luego' }, null],
  ['algo que se deshace', con({ ...eleccion, titulo: eleccion.titulo }, busqueda), null],
  ['lo que el servidor calla', con({ ...eleccion, notas: ' ' }, busqueda), null],
  ['el título', { titulo: 'Planetas' }, { titulo: 'Planetas' }],
  ['un espacio', { titulo: 'Astros ' }, { titulo: 'Astros ' }],
  ['un orden', con(busqueda, eleccion), { diapositivas: ['d2', 'd1'] }],
  ['una menos', con(eleccion), { diapositivas: ['d1'] }],
  [
    'una palabra',
    con({ ...eleccion, titulo: '¿Cuál?' }, busqueda),
    {
      diapositivas: [
        {
          ...eleccion,
          titulo: '¿Cuál?',
          imagen: true,
          opciones: [{ ...eleccion.opciones[0], imagen: true }, eleccion.opciones[1]],
        },
        'd2',
      ],
    },
  ],
  [
    'una foto que pasa a otra opción',
    con({ ...eleccion, imagen: OTRA, opciones: [{ id: 'b', texto: 'Luna', imagen: FOTO }] }),
    { diapositivas: [{ ...eleccion, imagen: OTRA, opciones: [{ id: 'b', texto: 'Luna', imagen: FOTO }] }] },
  ],
  [
    'una copia',
    con(eleccion, { ...eleccion, id: 'd3' }, busqueda),
    { diapositivas: ['d1', { ...eleccion, id: 'd3' }, 'd2'] },
  ],
  ['un ajuste', ajustes({ sonido: !antes.ajustes.sonido }), { ajustes: { sonido: !antes.ajustes.sonido } }],
  ['un ajuste quitado', ajustes({ avisoDatos: undefined }), { ajustes: { avisoDatos: null } }],
  [
    'un equipo más',
    ajustes({ equipos: { activo: true, numero: 3 } }),
    { ajustes: { equipos: { activo: true, numero: 3 } } },
  ],
])('de lo guardado solo viaja lo que cambia: %s', (_, cambio, cuerpo) => {
  expect(cambios(antes, { ...antes, ...cambio })).toEqual(cuerpo)
})

test('las fotos que ya están aquí no vuelven a viajar', () => {
  const otra = { ...antes, ...con(eleccion, { ...eleccion, id: 'd3', imagen: OTRA }) }
  // Imitates a presentation read with fingerprints: the reviver swaps each `imagen` for its
  // `huellaDeFoto`.
  const llega = JSON.parse(JSON.stringify(otra), (clave, x) => (clave === 'imagen' ? huellaDeFoto(x) : x))
  expect(conFotos(llega, [antes, otra])).toEqual(otra)
  // One unknown photo voids the whole result: FOTO is found in `antes`, but OTRA is not.
  expect(conFotos(llega, [antes])).toBeNull()
})

test('entera dice también qué ajustes no tiene', () => {
  expect(entera({ ...antes, ...ajustes({ celebracion: undefined }) })).toMatchObject({
    diapositivas: antes.diapositivas,
    ajustes: { avisoDatos: 'Aviso', celebracion: null, marca: null, modoSeguro: false },
  })
})

test('del servidor solo se toman los códigos, y ponerlos no es un cambio', () => {
  // The different title would show up below if anything besides the codes were taken.
  const guardada = {
    ...busqueda,
    titulo: 'Otro',
    pistas: busqueda.pistas.map(k => ({ ...k, codigo: 'abc234' })),
  }
  const p = conCodigos(antes, { actualizadaEn: '', diapositivas: ['d1', guardada] })
  expect(p.diapositivas).toEqual([eleccion, { ...guardada, titulo: busqueda.titulo }])
  // `igual` skips `codigo`; otherwise receiving codes would itself count as something to save.
  expect(cambios(antes, p)).toBeNull()
  // `toBe` demands the same object, not an equal one: with no new code, the input comes back
  // untouched.
  expect(conCodigos(p, { actualizadaEn: '', diapositivas: ['d1', guardada] })).toBe(p)
})
