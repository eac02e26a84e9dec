/** El servidor entero en un puerto: aquí solo se construyen las partes, se unen y se cuenta dónde están. */
import { once } from 'node:events'
import { existsSync, readFileSync } from 'node:fs'
import { createServer, get, type RequestListener } from 'node:http'
import { get as pedirCifrado } from 'node:https'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import next from 'next'
import { explicarFallo } from './arranque-fallido'
import { avisos, type Entorno, ErrorAjuste, leerEntorno } from './entorno'
import { crearServidorTiempoReal } from './nucleo'
import { COLA_CONEXIONES, infoRed, protocolo } from './red'
import { crearServidorCifrado } from './web/cifrado'
import { type Archivos, leerArchivos } from './web/estaticos'
import { crearWeb } from './web/web'

async function main() {
  const ajustes = leerEntorno()
  const { puerto, rutaDatos, carpeta, paginas, produccion, urlPublica } = ajustes
  for (const aviso of avisos()) console.error(`\n  ⚠ ${aviso}\n`)
  if (produccion && !existsSync(join(carpeta, paginas, 'BUILD_ID')))
    throw new ErrorAjuste(`No hay páginas construidas en ${join(carpeta, paginas)}: ejecuta «npm run build».`)

  const servidor = crearServidorHttp(ajustes, (req, res) => web(req, res))
  // El proxy de delante guarda sus conexiones: si las cerrásemos antes que él, se perdería lo que ya viene por ellas.
  if (urlPublica) servidor.keepAliveTimeout = 3 * 60_000
  const renderizador = next({
    dev: !produccion,
    dir: carpeta,
    hostname: '0.0.0.0',
    port: puerto,
    // Solo al desarrollar tiene un canal propio. Construido, miraría para nada cada móvil que se conecta.
    httpServer: produccion ? createServer() : servidor,
  })
  await renderizador.prepare()

  // Con PORT=0 el puerto se sabe al escuchar.
  const abierto = () => (servidor.address() as AddressInfo).port
  const nucleo = crearServidorTiempoReal({ httpServer: servidor, puerto: abierto, rutaDb: rutaDatos })
  process.on('exit', () => nucleo.db.cerrar())
  const web = crearWeb(
    nucleo,
    renderizador.getRequestHandler(),
    await archivos(ajustes, () => nucleo.io.emit('recargar')),
  )

  servidor.listen({ port: puerto, host: '0.0.0.0', backlog: COLA_CONEXIONES })
  await once(servidor, 'listening')
  console.log(saludo({ ...ajustes, puerto: abierto() }))
  if (produccion) pintarLaPrimera(ajustes, abierto())
}

/** Con la primera página se carga lo que usan todas: mejor ahora que cuando alguien la espera. */
function pintarLaPrimera({ https }: Entorno, port: number) {
  const pedir = https ? pedirCifrado : get
  // Es este mismo servidor: su certificado puede ser propio.
  pedir({ port, rejectUnauthorized: false }, res => res.resume()).on('error', () => {})
}

/** Lo construido; al desarrollar, la página de los móviles se rehace sola y lo demás lo pone Next. */
async function archivos({ carpeta, paginas, produccion }: Entorno, alCambiar: () => void): Promise<Archivos> {
  if (!produccion) {
    const guion = pathToFileURL(join(carpeta, 'guiones', 'movil.mjs')).href
    return (await import(guion)).vigilarMovil(alCambiar)
  }
  return new Map([
    ...leerArchivos('/_next/static', join(carpeta, paginas, 'static')),
    ...leerArchivos('', join(carpeta, 'dist', 'publico')),
  ])
}

function crearServidorHttp({ https }: Entorno, atender: RequestListener) {
  if (!https) return createServer(atender)
  try {
    const [cert, key] = [readFileSync(https.certificado), readFileSync(https.clave)]
    return crearServidorCifrado({ cert, key }, atender)
  } catch (e) {
    throw new ErrorAjuste(
      `No se pudo leer el certificado HTTPS (VUPA_CERT / VUPA_KEY): ${(e as Error).message}`,
    )
  }
}

function saludo({ puerto, rutaDatos, urlPublica, https }: Entorno): string {
  const datos =
    rutaDatos === ':memory:'
      ? '  · Nada se guarda: los datos están solo en la memoria.'
      : `  · Los datos están en: ${rutaDatos}`
  if (urlPublica) return `\n  🎈 Velmot listo en ${urlPublica} (puerto interno ${puerto})\n${datos}\n`
  return [
    '',
    '  🎈 Velmot listo',
    `  · En este ordenador: ${protocolo()}://localhost:${puerto}`,
    `  · Desde el móvil (misma Wi‑Fi): ${infoRed(puerto).base}`,
    datos,
    ...(https
      ? [
          '  · HTTPS activo (VUPA_CERT / VUPA_KEY): brújula y cámara disponibles en el móvil.',
          '    Si el certificado es propio, acepta el aviso del navegador la primera vez.',
        ]
      : []),
    '',
  ].join('\n')
}

// Con el disco lleno, o cuando acaba el programa que lee lo que decimos, hablar falla: sin quien lo oiga, ese fallo se
// apuntaría, y eso fallaría otra vez.
for (const salida of [process.stdout, process.stderr]) salida.on('error', () => {})

for (const senal of ['SIGINT', 'SIGTERM'] as const) process.on(senal, () => process.exit(0))
// La aplicación de escritorio lo arranca con un canal: si se cierra, ella ya no está.
process.on('disconnect', () => process.exit(0))

// Next atrapa los fallos sueltos: sin este `catch`, un arranque fallido acabaría con código 0.
main().catch(e => {
  const frase = explicarFallo(e)
  console.error(frase ? `\n  ✖ ${frase}\n` : e)
  process.exit(1)
})
