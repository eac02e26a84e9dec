/** Lo que un móvil puede llegar a mandar, sea lo que sea, no tira el servidor ni estropea la sala de nadie. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import { MODOS } from '#shared/modos'
import type { VistaPresentador } from '#shared/vistas'
import { crearAzar } from '../server/modos/azar'
import { DIAPOSITIVAS, RONDAS } from './rondas'
import { abrirServidor } from './servidor'
import { comprobarMovil, comprobarPantalla } from './vista-debida'

let servidor: Awaited<ReturnType<typeof abrirServidor>>
beforeAll(async () => {
  servidor = await abrirServidor()
})
afterAll(() => servidor?.cerrar())

/** Una conexión sin la biblioteca de Socket.IO, que escribe lo que quiere. */
async function conexionCruda() {
  const ws = new WebSocket(`${servidor.base.replace('http', 'ws')}/socket.io/?EIO=4&transport=websocket`)
  const recibido: string[] = []
  ws.on('message', m => {
    const texto = String(m)
    recibido.push(texto)
    if (texto === '2') ws.send('3')
  })
  const llega = (trozo: string) =>
    vi.waitFor(() => expect(recibido.some(m => m.includes(trozo))).toBe(true), { interval: 2, timeout: 5000 })
  await llega('"sid"')
  return { ws, recibido, llega }
}

const hondo = (abre: string, cierra: string, n = 100_000) => abre.repeat(n) + cierra.repeat(n)
test.each([
  ['un número por nombre', '421[5,{}]'],
  ['un evento reservado', '421["disconnect"]'],
  ['el evento «error»', '421["error",{"a":1}]'],
  ['un evento de todo objeto', '421["__proto__",{}]', '421["constructor"]', '421["toString"]'],
  ['nada dentro', '421[]', '42', '4', ''],
  ['sin datos', '421["participante:unirse"]', '422["participante:unirse",null]'],
  ['otra sala de Socket.IO', '40/otra,{}', '42/otra,1["participante:unirse",{}]'],
  ['entrar dos veces', '40', '40{"cambios":1}'],
  ['salir y volver sin parar', ...Array.from({ length: 50 }, () => ['41', '40']).flat()],
  ['un acuse que nadie espera', '431[{}]', '43999999999999999999999[{}]'],
  ['un número de acuse imposible', '4299999999999999999999999["participante:volver",{}]', '421e5["a"]'],
  ['anidado cien mil veces', `421["participante:responder",${hondo('[', ']')}]`],
  ['con cien mil registros uno dentro de otro', `421["participante:unirse",${hondo('{"a":', '}')}]`],
  ['adjuntos que no llegan', '4599-1["participante:responder",{"_placeholder":true,"num":0}]'],
  ['un adjunto que no toca', Buffer.from('hola')],
  ['adjuntos por datos', '451-1["participante:unirse",{"_placeholder":true,"num":0}]', Buffer.from('x')],
  [
    'un adjunto fuera de la lista',
    '451-1["participante:unirse",{"_placeholder":true,"num":7}]',
    Buffer.from('x'),
  ],
  ['demasiado largo', `421["participante:unirse",{"apodo":"${'a'.repeat(1_200_000)}"}]`],
  ['lo que no es un mensaje', '9', '{}', '4{"a":1}', '42["a"', '5', '1'],
])('%s', async (_, ...mensajes) => {
  const { ws, llega } = await conexionCruda()
  ws.send('40')
  await llega('40{"sid"')
  for (const m of mensajes) ws.send(m)
  // Lo siguiente que pida cualquiera se atiende.
  const otra = servidor.pantalla()
  expect(await otra.pedir('participante:unirse', { pin: '0' })).toMatchObject({ error: 'pin_no_existe' })
  otra.socket.disconnect()
  ws.terminate()
  expect(servidor.quejas()).toBe('')
})

const ORDENES =
  'siguiente siguiente siguiente anterior revelar ir ir bloquear expulsar moderarPregunta ocultarResultados cerrarRespuestas borrarResultados moderarTexto fusionarPalabras moverNota grupoNotas validarFoto entera unirse'
const PETICIONES =
  'responder responder responder responder reaccionar preguntar votarPregunta comodin pulsar apostar votarDibujo votarNota votarFoto siguiente entera volver unirse'
const RAREZAS: unknown[] = [
  ...[null, true, false, 0, -1, 0.5, 2 ** 53, -1e308, '', ' ', '__proto__', 'constructor', '\ud800', '\0'],
  ...['a'.repeat(5000), [], {}, [null], [[[]]], { length: -1 }, JSON.parse('{"__proto__":{"tipo":"nube"}}')],
  Buffer.from('hola'),
]

/** Mensajes casi buenos, siempre los mismos con la misma semilla. */
function mensajes(semilla: number) {
  const azar = crearAzar(semilla)
  const uno = <T>(lista: readonly T[]) => lista[Math.floor(azar() * lista.length)] as T
  /** Lo mismo, salvo algún valor. */
  function estropear(x: unknown): unknown {
    if (azar() < 0.08) return uno(RAREZAS)
    if (Array.isArray(x)) return x.map(estropear)
    if (typeof x !== 'object' || x === null) return x
    return Object.fromEntries(Object.entries(x).map(([k, v]) => [k, estropear(v)]))
  }
  /** Todos los campos que alguna petición mira, con lo que hay ahora en la sala. */
  function datos(v: VistaPresentador) {
    const ids = (x: unknown) => Array.from(JSON.stringify(x).matchAll(/"id":"([^"]+)"/g), ([, id]) => id)
    const pieza = uno(ids(v.resultados))
    const d = v.diapositiva ?? uno(v.presentacion.diapositivas)
    const respuesta = uno(RONDAS.find(r => r.d.id === d.id)?.respuestas ?? [{}])
    const codigo = d.tipo === 'busqueda' ? uno(d.pistas).codigo : undefined
    return estropear({
      diapositivaId: d.id,
      respuesta: { ...respuesta, tipo: d.tipo, ...(codigo && { codigo }) },
      confianza: uno([1, 2, 3]),
      indice: Math.floor(azar() * v.presentacion.diapositivas.length),
      participanteId: azar() < 0.2 ? uno(v.participantes)?.id : '',
      preguntaId: uno(v.preguntas)?.id,
      textoId: uno([pieza, uno(v.preguntas)?.id]),
      ...{ notaId: pieza, fotoId: pieza, dibujoId: pieza, grupoId: uno([undefined, null, pieza]) },
      ...{
        x: azar(),
        y: azar(),
        nombre: 'Ideas',
        de: 'mar',
        en: 'sal',
        texto: '¿Y esto?',
        anonima: azar() < 0.5,
      },
      ...{ estado: uno(['visible', 'destacada', 'respondida', 'oculta']), aprobar: azar() < 0.8 },
      ...{ bloqueada: false, ocultar: azar() < 0.3, cerrar: azar() < 0.3 },
      ...{ reaccion: 'risa', comodin: uno(['mitad', 'doble', 'congelar']), cantidad: uno([0, 50, 100]) },
      ...{ apodo: `Ana ${Math.floor(azar() * 1e6)}`, avatar: '🐙', datos: {} },
    })
  }
  return { azar, uno, datos }
}

test('miles de peticiones casi buenas, en todos los modos a la vez: ninguna falla por dentro', async () => {
  const partidas = [...MODOS.map(({ id }) => ({ juego: id })), { modo: 'a_tu_ritmo' }].map(
    async (partida, i) => {
      const { azar, uno, datos } = mensajes(i + 1)
      const ajustes = { modoSeguro: i % 2 === 0, confianza: i % 3 === 0, preguntasAbiertas: true }
      const { pin, presenta, entrar, orden } = await servidor.presentar(DIAPOSITIVAS, {
        ...partida,
        ajustes,
        comodines: true,
      })
      const moviles = []
      for (const apodo of ['Ana', 'Leo', 'Eva', 'Luz', 'Paz', 'Sol']) moviles.push(await entrar(apodo))
      for (let n = 0; n < 300; n++) {
        const { fase, modo } = presenta.vista
        const deMovil = azar() < 0.5
        const nombre = uno((deMovil ? PETICIONES : ORDENES).split(' '))
        // Que la sala no se cierre antes de acabar.
        const cerraria =
          nombre === 'siguiente' && (fase === 'podio' || (modo === 'a_tu_ritmo' && fase !== 'sala'))
        const evento = deMovil ? `participante:${nombre}` : `presentador:${cerraria ? 'ir' : nombre}`
        const pantalla = deMovil ? uno(moviles) : presenta
        const mensaje = datos(presenta.vista)
        const acuse = await pantalla.pedir(evento, { ...(mensaje as object), pin })
        if (acuse.ok) continue
        expect(acuse).toEqual({
          ok: false,
          error: expect.stringMatching(/^[a-z_]+$/),
          mensaje: expect.stringMatching(/^[¡«A-Z]/),
        })
        expect(acuse.error, `${evento} ${JSON.stringify(mensaje)}`).not.toBe('error_interno')
      }
      expect(await orden('terminar')).toEqual({ ok: true })
      for (const movil of moviles) movil.vistas.forEach(comprobarMovil)
      presenta.vistas.forEach(comprobarPantalla)
      for (const { socket } of [presenta, ...moviles]) socket.disconnect()
    },
  )
  await Promise.all(partidas)
  expect(servidor.quejas()).toBe('')
})
