/** Lo que queda de las sesiones pasadas, como lo lee quien presentó: historial, informes y ligas. */
import { expect, onTestFinished, test } from 'vitest'
import { abrirBaseDatos, type BaseDatos } from '../server/db/base-datos'
import { persona, sesion } from '../server/db/datos-de-prueba'
import { problemasDeAcceso } from './navegador'
import { montarSitio } from './sitio'

const sitio = montarSitio()

const ESCRITORIO = { width: 1440, height: 900 }
const MOVIL = { width: 390, height: 844 }

/** En el archivo del servidor, con la cuenta de Luz. */
function guardar<T>(hacer: (db: BaseDatos, luz: string) => T): T {
  const db = abrirBaseDatos(sitio.servidor.rutaDb)
  try {
    return hacer(db, db.usuarioPorCorreo('luz@correo.es')?.id as string)
  } finally {
    db.cerrar()
  }
}

async function abrir(ruta: string, viewport = ESCRITORIO) {
  const { navegador, servidor } = sitio
  const contexto = await navegador.newContext({
    baseURL: servidor.base,
    extraHTTPHeaders: { cookie: servidor.cookie },
    reducedMotion: 'reduce',
    viewport,
  })
  onTestFinished(() => contexto.close())
  const pagina = await contexto.newPage()
  await pagina.goto(ruta)
  return pagina
}

test('cada liga suma sus sesiones, se llame como se llame', async () => {
  const grupos = ['b', 'Ávila', 'avena / 3.º «50 %»']
  guardar((db, propietario) => {
    for (const [i, grupo] of [...grupos, ...grupos.slice(2)].entries()) {
      db.crearSesion(sesion(`liga${i}`, { propietario }))
      const fila = (apodo: string, puntos: number, ganador: boolean) => ({
        ...persona(apodo),
        puntos,
        ganador,
      })
      db.guardarLiga(`liga${i}`, grupo, [
        fila('Noa', 6000, true),
        fila('Eva', 6000, false),
        fila('Leo', 900, false),
      ])
    }
  })
  const pagina = await abrir('/ligas')
  const enlaces = pagina.getByRole('main').getByRole('listitem')
  await enlaces.first().waitFor()
  expect(await enlaces.allInnerTexts()).toEqual([
    'avena / 3.º «50 %»\n2 sesiones jugadas',
    'Ávila\n1 sesión jugada',
    'b\n1 sesión jugada',
  ])
  expect(await problemasDeAcceso(pagina)).toEqual([])
  await enlaces.first().getByRole('link').press('Enter')
  await pagina.getByRole('heading', { name: 'Liga «avena / 3.º «50 %»»' }).waitFor()
  const filas = pagina.getByRole('row')
  await filas.nth(3).waitFor()
  expect(await filas.allInnerTexts()).toEqual([
    expect.stringContaining('Puesto'),
    expect.stringMatching(/^1\.º\s+🦊\s+Noa\s+12\.000\s+2\s+2\s+—$/),
    expect.stringMatching(/^1\.º\s+🦊\s+Eva\s+12\.000\s+2\s+0\s+—$/),
    expect.stringMatching(/^3\.º\s+🦊\s+Leo\s+1800\s+2\s+0\s+—$/),
  ])
  expect(await problemasDeAcceso(pagina)).toEqual([])

  await pagina.setViewportSize(MOVIL)
  await pagina.getByText('2 sesiones · 2 victorias').waitFor()
  expect(await problemasDeAcceso(pagina)).toEqual([])
  await pagina.goto('/ligas/nadie%')
  await pagina
    .getByText('No pudimos cargar la liga «nadie%» (No hay ninguna liga con ese nombre.).')
    .waitFor()
})
