/** Quién está dónde mientras la sala se llena: en filas que llegan de lado a lado, con la mayor letra con la que caben todos. */
import type { ParticipantePublico } from '#shared/sesion'
import { suma } from '@/components/resultados/cifras'

/** En partes del ancho de la pantalla. */
export interface Caja {
  ancho: number
  alto: number
}
/** Lo que mide un nombre, en partes de la letra. */
export type Medir = (persona: ParticipantePublico) => number

interface Talla {
  filas: number
  letra: number
  /** Lo que cabe en cada fila y, como mucho, en cada nombre, en partes de la letra. */
  tope: number
  nombre: number
}
interface Nombre {
  persona: ParticipantePublico
  /** Lo que pide escrito. */
  texto: number
  /** Lo que tiene, con la cara y los bordes. */
  largo: number
}
type Fila = Nombre[]
export interface Sala {
  talla: Talla
  /** Uno por equipo, o uno solo. */
  muros: Fila[][]
  /** Quiénes estaban dentro la última vez, con sitio o ya tapados. */
  dentro: ReadonlySet<string>
  /** En qué fila se ha visto a cada cual: quien vuelve la encuentra. */
  filas: ReadonlyMap<string, number>
}

const LETRA_MAYOR = 5.6
const LETRA_MENOR = 1.1
/** Si ni con ella caben, no todos se ven: los que sí, que se lean. */
const LETRA_LLENA = 1.5
/** Lo que mide una fila, y lo que la separa de la siguiente, o un nombre del de al lado. */
const FILA = 1.5
const AIRE = 0.28
const CARA_Y_BORDES = 3
/** Un nombre mucho más largo que los demás se escribe más pequeño: por él no encogen todos. */
const LARGO = 11
const DESIGUAL = 1.5
/** Pero no mucho más: en un muro estrecho encogen todos. */
const ENCOGE = 0.6
/** Ninguna fila es más alta, en letras. En una así, lo largo se escribe en dos líneas, y cabe esto más. */
const PASO_DOS = 2.4
const EN_DOS = 1.65

/** Cuando se mueven todos, queda sitio para quienes lleguen después. */
const HOLGURA = 0.94

/** Hasta tantas personas, nadie tapa a nadie. */
const CLASE = 40

/** Con más filas, menos letra. */
function tallas({ ancho, alto }: Caja, personas: ParticipantePublico[], medir: Medir): Talla[] {
  const textos = personas.map(medir)
  const largo = Math.max(LARGO, (DESIGUAL * suma(textos)) / Math.max(1, textos.length))
  const masLargo = Math.min(largo, Math.max(0, ...textos))
  const aLoAncho = (lineas: number) => ancho / (CARA_Y_BORDES + (ENCOGE * masLargo) / lineas)
  const todas = Array.from({ length: 50 }, (_, i) => {
    const enDos = Math.min(aLoAncho(EN_DOS), alto / ((i + 1) * PASO_DOS))
    const letra = Math.min(LETRA_MAYOR, alto / ((i + 1) * (FILA + AIRE) - AIRE), Math.max(aLoAncho(1), enDos))
    const tope = ancho / letra
    return { filas: i + 1, letra, tope, nombre: Math.min(largo, tope - CARA_Y_BORDES) }
  })
  const utiles = todas.filter((t, i) => t.letra >= LETRA_MENOR && todas[i + 1]?.letra !== t.letra)
  return utiles.length ? utiles : todas.slice(0, 1)
}

const nombrar = (persona: ParticipantePublico, medir: Medir, { nombre }: Talla): Nombre => {
  const texto = medir(persona)
  return { persona, texto, largo: CARA_Y_BORDES + Math.min(texto, nombre) }
}
const largoDe = (fila: Fila) => suma(fila.map(n => n.largo + AIRE)) - AIRE

/**
 * Quien llega va a la fila más vacía, y solo ella se estrecha. Cuando no cabe en ninguna, todos pasan a una letra menor; y
 * cuando ya no la hay, tapa a quien lleva más tiempo. Quien se va no deja hueco, y si vuelve, vuelve a su sitio.
 */
export function acomodar(
  antes: Sala | null,
  grupos: ParticipantePublico[][],
  caja: Caja,
  medir: Medir,
): Sala {
  const dentro = new Set(grupos.flat().map(p => p.id))
  const siguen = antes && sentar(antes, grupos, medir)
  const posibles = tallas(caja, grupos.flat(), medir)
  const ultima = posibles.at(-1) as Talla
  // Una clase se ve entera aunque sus nombres sean larguísimos.
  const apretadas =
    dentro.size > CLASE ? [] : [14, 11, 8].map(n => ({ ...ultima, nombre: Math.min(n, ultima.nombre) }))
  for (const talla of [...posibles, ...apretadas]) {
    // Menos filas, solo si se ha ido tanta gente que se nota; más, si ya no caben.
    const sirve = siguen
      ? dentro.size < siguen.dentro.size && talla.filas < siguen.talla.filas - 1
      : talla.filas >= (antes?.talla.filas ?? 0)
    const tope = (antes && !siguen ? HOLGURA : 1) * talla.tope
    const muros = sirve ? grupos.map(g => enFilas(g, { ...talla, tope }, medir)) : [null]
    if (muros.every(m => m !== null)) return { talla, muros, dentro, filas: filasDe(muros) }
  }
  if (siguen) return { ...siguen, dentro }
  const talla = posibles.findLast(t => t.letra >= LETRA_LLENA) ?? ultima
  const llena =
    antes?.talla.filas === talla.filas
      ? antes
      : { talla, muros: [], dentro: new Set<string>(), filas: new Map() }
  return { ...(sentar(llena, grupos, medir, true) as Sala), dentro }
}

/** Cada uno sigue en su fila; los demás, donde quepan. Null: alguien que acaba de llegar no cabe, ni tapa a nadie. */
function sentar(sala: Sala, grupos: ParticipantePublico[][], medir: Medir, tapando = false): Sala | null {
  const { talla, dentro } = sala
  const esClase = grupos.flat().length <= CLASE
  const muros: Fila[][] = []
  for (const [i, grupo] of grupos.entries()) {
    const orden = new Map(grupo.map((p, n) => [p.id, n]))
    const llego = ({ persona }: Nombre) => orden.get(persona.id) ?? 0
    const faltan = new Map(grupo.map(p => [p.id, p]))
    const filas = Array.from({ length: talla.filas }, (_, y) =>
      (sala.muros[i]?.[y] ?? []).flatMap(n => {
        const persona = faltan.get(n.persona.id)
        faltan.delete(n.persona.id)
        return persona ? { ...n, persona } : []
      }),
    )
    muros.push(filas)
    for (const persona of faltan.values()) {
      const nombre = nombrar(persona, medir, talla)
      const cabe = (fila: Fila) => largoDe([...fila, nombre]) <= talla.tope
      const suya = filas[sala.filas.get(persona.id) ?? -1]
      const fila = suya && cabe(suya) ? suya : filas.reduce((a, b) => (largoDe(b) < largoDe(a) ? b : a))
      if (cabe(fila)) {
        fila.push(nombre)
        fila.sort((a, b) => llego(a) - llego(b))
      } else if (esClase || !dentro.has(persona.id)) {
        if (!tapando) return null
        tapar(filas, nombre, llego, talla)
      }
    }
  }
  return { talla, muros, dentro, filas: new Map([...sala.filas, ...filasDe(muros)]) }
}

const filasDe = (muros: Fila[][]) =>
  new Map(muros.flatMap(muro => muro.flatMap((fila, y) => fila.map(n => [n.persona.id, y] as const))))

/** Se pone donde estaba quien lleva más tiempo y, si pide más sitio, también donde los siguientes de esa fila. */
function tapar(filas: Fila[], nombre: Nombre, llego: (nombre: Nombre) => number, { tope }: Talla) {
  const masAntiguo = (nombres: Fila) => nombres.reduce((a, b) => (llego(b) < llego(a) ? b : a))
  const tapado = masAntiguo(filas.flat())
  const fila = filas.find(f => f.includes(tapado)) as Fila
  fila[fila.indexOf(tapado)] = nombre
  while (largoDe(fila) > tope) fila.splice(fila.indexOf(masAntiguo(fila.filter(n => n !== nombre))), 1)
}

/** Los largos eligen primero, y los cortos se juntan en lo que queda. Null: no caben. */
function enFilas(grupo: ParticipantePublico[], talla: Talla, medir: Medir): Fila[] | null {
  const muro = Array.from({ length: talla.filas }, (): Fila => [])
  const nombres = grupo.map(p => nombrar(p, medir, talla))
  for (const n of nombres.toSorted((a, b) => b.largo - a.largo)) {
    const fila = muro.reduce((a, b) => (largoDe(b) < largoDe(a) ? b : a))
    fila.push(n)
    if (largoDe(fila) > talla.tope) return null
  }
  const llego = ([n]: Fila) => (n ? nombres.indexOf(n) : nombres.length)
  return muro.map(fila => nombres.filter(n => fila.includes(n))).toSorted((a, b) => llego(a) - llego(b))
}

export interface Asiento extends Caja {
  persona: ParticipantePublico
  x: number
  y: number
  /** Contando desde abajo. */
  fila: number
  /** Cuántas veces la letra de la sala mide la suya. */
  suya: number
  enDos: boolean
}

/** Qué parte del nombre es: ninguna se parte. */
const mayorPalabra = (apodo: string) =>
  Math.max(...apodo.split(/\s+/).map(palabra => palabra.length)) / apodo.length

/** Dónde está cada nombre de cada muro: las filas con gente se reparten el alto, y sus nombres, el ancho. */
export function asientos({ talla: { letra }, muros }: Sala, { ancho, alto }: Caja): Asiento[][] {
  const conGente = muros.map(m => m.filter(fila => fila.length))
  const filas = Math.max(1, ...conGente.map(m => m.length))
  const aire = AIRE * letra
  const paso = Math.min((alto + aire) / filas, PASO_DOS * letra)
  const arriba = (alto + aire - filas * paso) / 2
  return conGente.map(muro =>
    muro.flatMap((fila, i) => {
      const sobra = (ancho - letra * largoDe(fila)) / fila.length
      let x = 0
      return fila.map(({ persona, texto, largo }) => {
        const mide = letra * largo + sobra
        const cabe = (largo - CARA_Y_BORDES) / texto
        const enDos = cabe < 1 && paso > 0.99 * PASO_DOS * letra
        const asiento = {
          persona,
          x,
          y: arriba + i * paso,
          ancho: mide,
          alto: paso - aire,
          fila: filas - 1 - i,
          suya: Math.min(1, enDos ? cabe / Math.max(1 / EN_DOS, mayorPalabra(persona.apodo)) : cabe),
          enDos,
        }
        x += mide + aire
        return asiento
      })
    }),
  )
}
