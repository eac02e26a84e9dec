/** La aplicación arranca con el navegador del sistema: así la prueba quien no tiene Electron. */
import { join } from 'node:path'
import { abrirAplicacion } from './aplicacion'
import { conNavegador } from './navegador'

const plataforma = conNavegador(process.argv[2] ?? '')
for (const senal of ['SIGINT', 'SIGTERM'] as const) process.on(senal, () => plataforma.salir())
await abrirAplicacion(plataforma, join(import.meta.dirname, '..'))
