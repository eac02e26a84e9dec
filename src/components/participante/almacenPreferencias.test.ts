import { beforeEach, expect, test, vi } from 'vitest'
import { abrirNavegador } from './navegador-de-prueba'

const CLAVE = 'vupa:participante:preferencias'
/** La página recién cargada: el almacén del navegador sigue, la memoria no. */
const cargarPagina = () => {
  vi.resetModules()
  return import('./almacenPreferencias')
}
let navegador: ReturnType<typeof abrirNavegador>
beforeEach(() => {
  navegador = abrirNavegador({ idiomas: ['pt-BR', 'en'] })
})

test.each(['{"idioma":"de","letraGrande":"true"}', 'null', '[]', '{'])(
  'de unas preferencias como %s queda el idioma del navegador',
  async guardado => {
    navegador.almacen.setItem(CLAVE, guardado)
    const { preferenciasActuales, PREFERENCIAS_POR_DEFECTO } = await cargarPagina()
    expect(preferenciasActuales()).toEqual({ ...PREFERENCIAS_POR_DEFECTO, idioma: 'pt' })
  },
)

test.each([
  { sala: ['es', 'pt'], idioma: 'pt', porque: 'lo habla el navegador' },
  { sala: ['fr', 'zh'], idioma: 'fr', porque: 'es el primero de la sala' },
  { sala: ['en', 'en', 'xx'], idioma: 'en', porque: 'es el único que vale' },
  { sala: [], idioma: 'pt', porque: 'la sala no dice nada' },
])('al entrar en una sala de $sala se usa $idioma: $porque', async ({ sala, idioma }) => {
  const { entrarEnSala, preferenciasActuales } = await cargarPagina()
  entrarEnSala('123456', sala)
  expect(preferenciasActuales().idioma).toBe(idioma)
  expect(Object.keys(navegador.almacen)).toEqual([])
})

test('el idioma elegido en una sala vuelve en ella, y no pasa a otra', async () => {
  const antes = await cargarPagina()
  antes.entrarEnSala('111111', ['es', 'en'])
  antes.guardarPreferencia('idioma', 'es')
  antes.salirDeSala()
  antes.guardarPreferencia('idioma', 'fr')
  expect(navegador.almacen.getItem('vupa:participante:idioma:111111')).toBe('es')

  const despues = await cargarPagina()
  expect(despues.preferenciasActuales().idioma).toBe('fr')
  despues.entrarEnSala('111111', ['es', 'en'])
  expect(despues.preferenciasActuales().idioma).toBe('es')
  despues.entrarEnSala('222222', ['es', 'en'])
  expect(despues.preferenciasActuales().idioma).toBe('en')
})

test('los cambios se ven en la raíz de la página, aunque no se puedan guardar', async () => {
  const { clases, raiz } = abrirNavegador({ bloqueado: true })
  const { guardarPreferencia, quitarClasesPreferencias, suscribirPreferencias } = await cargarPagina()
  const aviso = vi.fn()
  suscribirPreferencias(aviso)
  guardarPreferencia('letraGrande', true)
  guardarPreferencia('idioma', 'zh')
  expect([[...clases], raiz.lang, aviso.mock.calls.length]).toEqual([['letra-grande'], 'zh-Hans', 2])
  quitarClasesPreferencias()
  expect([[...clases], raiz.lang]).toEqual([[], 'es'])
})
