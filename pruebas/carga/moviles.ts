/** Muchos móviles en un proceso: cargan la página, entran y responden, con el receptor de nuestras páginas. */
import { randomBytes } from 'node:crypto'
import { once } from 'node:events'
import { Agent, get, type IncomingMessage } from 'node:http'
import { getPriority, setPriority } from 'node:os'
import { setTimeout as esperar } from 'node:timers/promises'
import { WebSocket } from 'ws'
import { resultadosALaVista } from '#shared/en-movil'
import { personasALaVista } from '#shared/personas'
import type { VistaParticipante } from '#shared/vistas'
import { type Movil, MovilAtento, MovilMudo } from './movil'
import { atender } from './procesos'
import { type FaseJugada, RONDAS, type Ronda } from './rondas'

/** Una de cada tantas personas se conecta además con un cliente cualquiera, que recibe vistas enteras. */
const CON_DOS = 100
/** Los que entran a la vez en cada proceso. */
const A_LA_VEZ = 25
/** Las imágenes que caben en la pantalla de un móvil. */
const A_LA_VISTA = 6

// De verdad son otros aparatos: que no le quiten el procesador al servidor.
setPriority(Math.min(19, getPriority() + 10))

interface Credencial {
  tokenParticipante: string
}
type Dentro = Movil & Credencial & { pin: string; n: number }
type Atento = Dentro & MovilAtento

let direccion = ''
const moviles: Dentro[] = []
/** Los que componen su vista. */
const atentos: Atento[] = []

/** Como un navegador: por pocas conexiones. Lo de una tanda se pide cuando ha llegado la anterior. */
async function bajar(conexiones: number, ...tandas: string[][]) {
  const agent = new Agent({ keepAlive: true, maxSockets: conexiones })
  const headers = { 'accept-encoding': 'gzip' }
  const leer = async (ruta: string): Promise<void> => {
    try {
      const [r] = (await once(get(direccion + ruta, { agent, headers }), 'response')) as [IncomingMessage]
      r.resume()
      await once(r, 'end')
    } catch (e) {
      // Con más de mil a la vez, alguna conexión no llega a abrirse: se pide otra vez.
      if ((e as NodeJS.ErrnoException).code !== 'ECONNRESET') throw e
      await leer(ruta)
    }
  }
  for (const rutas of tandas) await Promise.all(rutas.map(leer))
  agent.destroy()
}

export interface Gente {
  direccion: string
  pin: string
  /** El número de la primera persona. */
  desde: number
  cuantos: number
  /** Compone su vista uno de cada tantos. */
  porAtento: number
}

/** Llegan poco a poco; `pasar` devuelve la credencial de la persona número `n`. */
async function llegar(gente: Gente, pasar: (movil: Movil, n: number) => Promise<Credencial>) {
  direccion = gente.direccion
  const { pin, desde, cuantos, porAtento } = gente
  let siguiente = desde
  const fila = async () => {
    // Nadie llega en el mismo instante que otros cien.
    await esperar(Math.random() * 1000)
    while (siguiente < desde + cuantos) {
      const n = siguiente++
      const movil = n % porAtento === 0 ? new MovilAtento(direccion, true) : new MovilMudo(direccion)
      const dentro = Object.assign(movil, await pasar(movil, n), { pin, n })
      moviles.push(dentro)
      if (dentro instanceof MovilAtento) atentos.push(dentro)
    }
  }
  await Promise.all(Array.from({ length: A_LA_VEZ }, fila))
}

/** Lo que hace cada uno, en un momento al azar de ese tiempo. */
const cadaUno = <T>(duranteMs: number, hacer: (m: Dentro) => Promise<T>) =>
  Promise.all(
    moviles.map(async m => {
      await esperar(Math.random() * duranteMs)
      return hacer(m)
    }),
  )

async function hasta(cumple: (v: VistaParticipante) => boolean) {
  const limite = Date.now() + 60_000
  while (!atentos.every(m => m.vista && cumple(m.vista))) {
    if (Date.now() > limite) throw new Error('Hay móviles que no han recibido la vista.')
    await esperar(5)
  }
}

/** Sin la hora y con las personas y las notas que enseña un móvil: nuestras páginas no reciben más. */
function comparable({ vista: v }: MovilAtento) {
  const personas = v && personasALaVista(v.juego, v.personas, v.yo.id)
  const resultados = v && resultadosALaVista(v.resultados)
  return JSON.stringify({ ...v, personas, resultados, tipos: undefined, ahora: 0 }, ordenado)
}
const ordenado = (_: string, x: unknown) =>
  typeof x === 'object' && x !== null && !Array.isArray(x)
    ? Object.fromEntries(Object.entries(x).sort(([a], [b]) => (a < b ? -1 : 1)))
    : x

export type OrdenesMoviles = typeof ordenes
const ordenes = atender({
  /** Abren la página por primera vez, con todo lo que ella pide, y dan su apodo. */
  entrar: ({ rutas: [pagina, ...piezas] = [], ...gente }: Gente & { rutas?: string[] }) =>
    llegar(gente, async (movil, n) => {
      if (pagina) await bajar(6, [pagina], piezas)
      const datos = { pin: gente.pin, apodo: `Persona ${n}` }
      const [, credencial] = await movil.pedir<Credencial>('participante:unirse', datos)
      return credencial
    }),
  /** Ya estaban en la sala: les basta su credencial. */
  conectar: ({ credenciales, ...gente }: Gente & { credenciales: string[] }) =>
    llegar(gente, async (movil, n) => {
      const tokenParticipante = credenciales[n - gente.desde] ?? ''
      await movil.pedir('participante:volver', { pin: gente.pin, tokenParticipante })
      return { tokenParticipante }
    }),
  /** Todos ven la sala. */
  dentro: () => hasta(() => true),
  enFase: ({ fase, indice }: { fase: string; indice: number }) =>
    hasta(v => v.fase === fase && v.indice === indice),
  /** Devuelve lo que tardó cada acuse. */
  responder: ({ diapositivaId, duranteMs }: { diapositivaId: string; duranteMs: number }) =>
    cadaUno(duranteMs, async m => {
      const respuesta = { tipo: 'eleccion', opciones: [Math.random() < 0.7 ? 'a' : 'b'] }
      const [ms] = await m.pedir('participante:responder', { pin: m.pin, diapositivaId, respuesta })
      return ms
    }),
  /** Lo que toca en esa fase de una de las rondas; devuelve lo que tardó cada acuse. */
  async jugar({ ronda, fase, personas }: { ronda: number; fase: FaseJugada; personas: number }) {
    const { d, piden, segundos = 3 } = RONDAS[ronda] as Ronda
    const esperas: number[] = []
    const deSala = atentos[0]?.vista
    const imagenes = JSON.stringify(deSala).match(/\/imagenes\/\w+/g) ?? []
    const duranteMs = Math.min(1, personas / 1000) * (fase === 'pregunta' ? segundos : 3) * 1000
    await cadaUno(duranteMs, async m => {
      const vista = m instanceof MovilAtento ? m.vista : deSala
      const pedir = async () => {
        const peticion = vista && piden[fase]?.(m.n, vista)
        if (!peticion) return
        const [evento, datos] = peticion
        const [ms] = await m.pedir(evento, { pin: m.pin, diapositivaId: d.id, ...datos })
        esperas.push(ms)
      }
      const primera = Math.floor(Math.random() * imagenes.length)
      await bajar(1, imagenes.slice(primera, primera + A_LA_VISTA))
      // Lo propio no se vota: se elige otra vez.
      await pedir().catch(pedir).catch(pedir)
    })
    return esperas
  },
  /** Cada uno sube una foto de medio mega, en algún momento de ese tiempo, y baja las de todos. */
  async compartirFotos(datos: { diapositivaId: string; fotos: number; duranteMs: number }) {
    const { diapositivaId, fotos, duranteMs } = datos
    await cadaUno(duranteMs, m => {
      const imagen = `data:image/jpeg;base64,${randomBytes(384_000).toString('base64')}`
      return m.pedir('participante:responder', {
        pin: m.pin,
        diapositivaId,
        respuesta: { tipo: 'foto', imagen },
      })
    })
    const deLaSala = ({ resultados: r }: VistaParticipante) => (r?.tipo === 'fotos' ? r.fotos : [])
    await hasta(v => deLaSala(v).length === fotos)
    await Promise.all(atentos.map(m => bajar(6, m.vista ? deLaSala(m.vista).map(f => f.imagen) : [])))
  },
  /** La Wi‑Fi falla: cada uno se cae y vuelve en algún momento de ese tiempo. */
  volver: (duranteMs: number) =>
    cadaUno(duranteMs / 2, async m => {
      m.desconectar()
      await esperar((Math.random() * duranteMs) / 2)
      await m.pedir('participante:volver', { pin: m.pin, tokenParticipante: m.tokenParticipante })
    }),
  /** Kilobytes y mensajes que le han llegado a cada móvil desde la última vez. */
  recibido() {
    const total = { KB: 0, mensajes: 0 }
    for (const m of moviles) {
      total.KB += m.bytes / 1000
      total.mensajes += m.mensajes
      m.bytes = 0
      m.mensajes = 0
    }
    return total
  },
  /** El mismo tráfico, sin nada detrás. */
  async escucharRele({ direccion, cuantos }: { direccion: string; cuantos: number }) {
    const escuchar = async () => {
      const ws = new WebSocket(direccion)
      await once(ws, 'open')
      ws.send('x'.repeat(150))
      await once(ws, 'close')
    }
    await Promise.all(Array.from({ length: cuantos }, escuchar))
  },
  /** Una persona de cada tantas, con otra conexión cualquiera, ve lo mismo. */
  async comparar() {
    for (const movil of atentos.filter((_, i) => i % CON_DOS === 0)) {
      const doble = new MovilAtento(direccion, false)
      const { pin, tokenParticipante } = movil
      await doble.pedir('participante:volver', { pin, tokenParticipante })
      const limite = Date.now() + 20_000
      while (comparable(movil) !== comparable(doble)) {
        if (Date.now() > limite)
          throw new Error(`Vistas distintas:\n${comparable(movil)}\n${comparable(doble)}`)
        await esperar(20)
      }
      doble.desconectar()
    }
  },
})
