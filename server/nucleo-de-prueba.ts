/** Para las pruebas: el servidor entero, en un puerto libre y con la base de datos en memoria. */
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { crearServidorTiempoReal } from './nucleo'
import type { Pintor } from './web/paginas-en-memoria'
import { crearWeb } from './web/web'

export interface OpcionesPrueba {
  sinAuth?: boolean
  pintar?: Pintor
}

const decirRuta: Pintor = (req, res) => res.end(`página ${req.url}`)

export async function abrirNucleo({ sinAuth, pintar = decirRuta }: OpcionesPrueba) {
  const http = createServer((req, res) => web(req, res))
  const puerto = () => (http.address() as AddressInfo).port
  const nucleo = crearServidorTiempoReal({ httpServer: http, puerto, rutaDb: ':memory:', sinAuth })
  const web = crearWeb(nucleo, pintar)
  await once(http.listen(0, '127.0.0.1'), 'listening')
  return { ...nucleo, direccion: `http://127.0.0.1:${puerto()}` }
}
