/** Dos personas editan la misma presentación, con la red que haya: nada de lo escrito desaparece sin preguntar. */
import fc from 'fast-check'
import { expect, test, vi } from 'vitest'
import type { Presentacion } from '#shared/presentaciones'
import { nuevaDiapositiva } from '@/components/comun/diapos'
import { Autoguardado } from '@/components/presentador/editor/guardado/Autoguardado'
import { parteDe } from '@/components/presentador/editor/guardado/juntar'
import { borrar, insertar, mover } from '@/components/presentador/editor/lista'
import { abrirServidor } from '../server/api/servidor-de-prueba'

/** Cada diapositiva lleva la suya. */
const foto = (id: string) => `data:image/png;base64,${Buffer.from(`foto ${id}`).toString('base64')}`
/**
 * The image is computed from the slide's own id, so the last check can rebuild it with
 * `foto(d.id)` and notice a picture that ended up on another slide.
 */
const nube = (titulo: string) => {
  const d = nuevaDiapositiva('nube')
  return { ...d, titulo, imagen: foto(d.id) }
}

/**
 * 'no sale' fails before the server hears anything; 'no vuelve' fails after it has applied the
 * request. Both reject with the same TypeError, so the page can't tell them apart.
 */
type Red = 'bien' | 'no sale' | 'no vuelve'
const paso = fc.record({
  quien: fc.nat(1),
  que: fc.constantFrom(
    'escribir',
    'escribir',
    'titular',
    'anadir',
    'borrar',
    'mover',
    'guardar',
    'guardar',
    'cerrar',
    'esperar',
  ),
  cual: fc.nat(4),
  a: fc.nat(4),
})

/** Cómo le va a cada petición, y cuánto espera antes de salir. */
const red = fc.tuple(fc.constantFrom<Red>('bien', 'bien', 'no sale', 'no vuelve'), fc.nat(3))

test('nada de lo escrito por nadie desaparece sin preguntar', async () => {
  const { pedir, direccion } = await abrirServidor({ sinAuth: true })
  const hablar = globalThis.fetch
  let redes: [red: Red, espera: number][] = []
  const cerradas = new Set<string>()
  vi.stubGlobal('document', new EventTarget())
  vi.stubGlobal('fetch', async (ruta: string, opciones: RequestInit) => {
    // The page number travels inside the id: `/api/presentaciones/abc~3` splits into the real
    // route and page '3', and the suffix is dropped before the request reaches the server.
    const [, real, pagina = '', que] = /(.*)~(\d+)(.*)/.exec(ruta) ?? []
    // Una pestaña cerrada ni manda nada más ni oye lo que le contestan.
    const nunca = new Promise<never>(() => {})
    if (cerradas.has(pagina)) return nunca
    const [red, espera] = redes.shift() ?? ['bien', 0]
    for (let i = 0; i < espera; i++) await new Promise(setImmediate)
    if (red === 'no sale') throw new TypeError('Failed to fetch')
    const respuesta = await hablar(`${direccion}${real}${que}`, opciones)
    // Asked again because the page may have closed while the request was in flight. The server has
    // applied it by then, but nobody hears the answer.
    if (cerradas.has(pagina)) return nunca
    if (red === 'no vuelve') throw new TypeError('Failed to fetch')
    return respuesta
  })
  // One counter serves page numbers and words, so a word such as `w7` is written once and can be
  // traced to the end.
  let n = 0

  async function editar(id: string) {
    const pagina = `${++n}`
    const leida: Presentacion = (await pedir('GET', `/api/presentaciones/${id}`)).cuerpo
    const ventana = new EventTarget()
    vi.stubGlobal('window', ventana)
    const yo = {
      p: { ...leida, id: `${id}~${pagina}` },
      poner(que: (p: Presentacion) => Presentacion) {
        yo.p = que(yo.p)
        guardado.poner(yo.p)
      },
      // The order matters: a request started synchronously by a pagehide listener still gets out,
      // because the page is not yet in `cerradas`; its reply is then withheld.
      cerrar() {
        ventana.dispatchEvent(new Event('pagehide'))
        cerradas.add(pagina)
        soltar()
      },
      guardar: () => guardado.guardarYa(),
      estado: () => guardado.leer(),
      suya: () => guardado.leerGuardada(),
      mia: (parte: Parameters<typeof guardado.quedarmeConLoMio>[0]) => guardado.quedarmeConLoMio(parte),
    }
    // `yo` and `guardado` refer to each other. `yo.poner` can be handed over detached because it
    // uses `yo`, not `this`, but it must not run before this assignment finishes.
    const guardado = new Autoguardado(yo.p, yo.poner)
    const soltar = guardado.abrir()
    return yo
  }

  await fc.assert(
    fc.asyncProperty(
      fc.array(paso, { maxLength: 25 }),
      fc.array(red, { maxLength: 25 }),
      async (pasos, azar) => {
        // A copy, since the fake fetch empties `redes` with shift and fast-check still needs
        // `azar` intact to shrink or report a failure. Once empty, every request goes well.
        redes = [...azar]
        const inicial = { titulo: 'w0', diapositivas: [nube('wa'), nube('wb'), nube('wc')] }
        const { id } = (await pedir('POST', '/api/presentaciones', inicial)).cuerpo
        const paginas = [await editar(id), await editar(id)]
        const escritas = new Set(['w0', 'wa', 'wb', 'wc'])
        /** Lo que alguien ha quitado teniéndolo delante. */
        const quitadas = new Set<string>()
        /** Lo que cada página ha escrito y aún no ha visto guardado: cerrarla lo pierde, y lo pregunta el navegador. */
        const sinGuardar = [new Set<string>(), new Set<string>()]
        const escribir = (quien: number) => {
          const palabra = `w${++n}`
          escritas.add(palabra)
          sinGuardar[quien]?.add(palabra)
          return palabra
        }
        const enCurso: Promise<unknown>[][] = [[], []]
        for (const { quien, que, cual, a } of pasos) {
          const yo = paginas[quien] as (typeof paginas)[0]
          paginas.forEach((p, i) => {
            if (p.estado().estado === 'guardado') sinGuardar[i]?.clear()
          })
          const lista = yo.p.diapositivas
          // With three slides, `cual` 4 picks index 1. The `|| 1` avoids a NaN index on an empty
          // list, where `d` is undefined.
          const d = lista[cual % (lista.length || 1)]
          const ordenar = (diapositivas: Presentacion['diapositivas']) =>
            yo.poner(p => ({ ...p, diapositivas }))
          if (que === 'esperar') await Promise.all(enCurso.flat())
          else if (que === 'guardar') enCurso[quien]?.push(yo.guardar())
          else if (que === 'titular') {
            quitadas.add(yo.p.titulo)
            const titulo = escribir(quien)
            yo.poner(p => ({ ...p, titulo }))
          } else if (que === 'cerrar') {
            yo.cerrar()
            // Requests of a closed page may never settle, so waiting for them later would hang the
            // run.
            enCurso[quien] = []
            // Closing may lose words not yet seen as saved, so they count as knowingly given up.
            for (const palabra of sinGuardar[quien] ?? []) quitadas.add(palabra)
            paginas[quien] = await editar(id)
          } else if (que === 'anadir') ordenar(insertar(lista, nube(escribir(quien)), d?.id ?? null).lista)
          else if (!d) continue
          else if (que === 'mover') ordenar(mover(lista, d.id, a).lista)
          else {
            quitadas.add(d.titulo)
            if (que === 'borrar') ordenar(borrar(lista, d.id).lista)
            else ordenar(lista.with(lista.indexOf(d), { ...d, titulo: escribir(quien) }))
          }
        }
        await Promise.all(enCurso.flat())
        redes = []
        // Cada uno guarda y decide, hasta que no queda nada.
        for (let vuelta = 0; paginas.some(yo => yo.estado().estado !== 'guardado'); vuelta++) {
          // Two pages that kept undoing each other would loop forever; this bound turns that into
          // a failure.
          expect(vuelta).toBeLessThan(20)
          for (const yo of paginas) {
            await yo.guardar()
            const [parte] = yo.estado().enDuda
            if (!parte) continue
            const suya = parteDe(yo.suya(), parte) as string | { titulo: string }
            // Keeping one's own part discards the other's, but after asking, so that word is a
            // permitted loss.
            quitadas.add(typeof suya === 'string' ? suya : suya.titulo)
            await yo.mia(parte)
          }
        }
        const final: Presentacion = (await pedir('GET', `/api/presentaciones/${id}`)).cuerpo
        const quedan = new Set([final.titulo, ...final.diapositivas.map(d => d.titulo)])
        // The property itself: a written word is either in the final presentation or among those
        // somebody removed, replaced or gave up.
        expect([...escritas].filter(w => !quedan.has(w) && !quitadas.has(w))).toEqual([])
        expect(final.diapositivas.filter(d => d.imagen !== foto(d.id))).toEqual([])
        for (const yo of paginas) yo.cerrar()
        await pedir('DELETE', `/api/presentaciones/${id}`)
      },
    ),
    { numRuns: 200 },
  )
  vi.unstubAllGlobals()
})
