import fc from 'fast-check'
import { afterEach, beforeEach, test, vi } from 'vitest'
import type { Facturacion, IdPlan } from '#shared/cuentas'
import { abrirMundo, CODIGOS, VENDEDORES } from './mundo-de-prueba'

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }))
afterEach(() => void vi.useRealTimers())

type Mundo = ReturnType<typeof abrirMundo>
const cada = <T>(weight: number, con: fc.Arbitrary<T>, hacer: (m: Mundo, con: T) => void) => ({
  weight,
  arbitrary: con.map(x => (m: Mundo) => hacer(m, x)),
})

const quien = fc.nat(11).map(n => `c${n}`)
// Poco rato, lo que dura la garantía o media vida.
const dias = fc.oneof(fc.nat(9), fc.integer({ min: 28, max: 32 }), fc.nat(150))
const vendedor = fc.constantFrom(...VENDEDORES)
const siONo = fc.tuple(vendedor, fc.boolean())
const cambio = fc.tuple(
  quien,
  fc.constantFrom<IdPlan>('gratis', 'pro', 'pro', 'equipo', 'equipo', 'empresa'),
  fc.constantFrom<Facturacion>('mensual', 'anual'),
  fc.option(fc.constantFrom(...CODIGOS)),
)
const paso = fc.oneof(
  cada(5, dias, (m, n) => m.pasarDias(n)),
  cada(4, fc.option(vendedor), (m, ref) => m.nacer(ref)),
  cada(20, cambio, (m, x) => m.cambiarPlan(...x)),
  cada(3, fc.constant(null), m => m.simularMes()),
  cada(1, quien, (m, id) => m.morir(id)),
  cada(1, siONo, (m, x) => m.activar(...x)),
  cada(3, vendedor, (m, id) => m.pedirCobro(id)),
  cada(2, siONo, (m, x) => m.resolver(...x)),
)

test('las cuentas cuadran tras cada paso de muchas vidas, cada vez otras', async () => {
  await fc.assert(
    fc.asyncProperty(fc.array(paso, { minLength: 100, maxLength: 100 }), async pasos => {
      const mundo = abrirMundo()
      for (const ref of ['luz', 'luz', 'sol', 'sol', null]) mundo.nacer(ref)
      for (const dar of pasos) {
        dar(mundo)
        await mundo.comprobar()
      }
      mundo.cerrar()
    }),
    { numRuns: 25 },
  )
}, 120_000)
