/** Quién está dónde mientras la sala se llena: en filas que llegan de lado a lado, con la mayor letra con la que caben todos. */
import type { ParticipantePublico } from '#shared/sesion'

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
/** Lo que mide una fila, y lo que la separa de la siguiente, o un nombre del de al lado. */
const FILA = 1.5
const AIRE = 0.28
const CARA_Y_BORDES = 3
/** Un nombre mucho más largo que los demás se escribe más pequeño: por él no encogen todos. */
const LARGO = 11
const DESIGUAL = 1.5

/** Hasta tantas personas, nadie tapa a nadie. */
const CLASE = 40

/** Con más filas, menos letra. */
function tallas({ ancho, alto }: Caja, personas: ParticipantePublico[], medir: Medir): Talla[] {
  const medio = personas.reduce((suma, p) => suma + medir(p), 0) / Math.max(1, personas.length)
  const todas = Array.from({ length: 50 }, (_, i) => {
    const letra = Math.min(LETRA_MAYOR, alto / ((i + 1) * (FILA + AIRE) - AIRE))
    const tope = ancho / letra
    const nombre = Math.min(Math.max(LARGO, DESIGUAL * medio), tope - CARA_Y_BORDES)
    return { filas: i + 1, letra, tope, nombre }
  })
  const utiles = todas.filter((t, i) => t.letra >= LETRA_MENOR && todas[i + 1]?.letra !== LETRA_MAYOR)
  return utiles.length ? utiles : todas.slice(0, 1)
}

const nombrar = (persona: ParticipantePublico, medir: Medir, { nombre }: Talla): Nombre => {
  const texto = medir(persona)
  return { persona, texto, largo: CARA_Y_BORDES + Math.min(texto, nombre) }
}
const largoDe = (fila: Fila) => fila.reduce((suma, n) => suma + n.largo + AIRE, -AIRE)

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
    const muros = sirve ? grupos.map(g => enFilas(g, talla, medir)) : [null]
    if (muros.every(m => m !== null)) return { talla, muros, dentro, filas: filasDe(muros) }
  }
  if (siguen) return { ...siguen, dentro }
  const llena =
    antes?.talla.filas === ultima.filas
      ? antes
      : { talla: ultima, muros: [], dentro: new Set<string>(), filas: new Map() }
  return { ...(sentar(llena, grupos, medir, true) as Sala), dentro }
}

/** Cada uno sigue en su fila; los demás, donde quepan. Null: alguien que acaba de llegar no cabe, ni tapa a nadie. */
function sentar(sala: Sala, grupos: ParticipantePublico[][], medir: Medir, tapando = false): Sala | null {
  const { talla, dentro } = sala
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
      } else if (!dentro.has(persona.id)) {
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

/** En orden, y que la fila más larga lo sea lo menos posible; si en orden no caben, como quepan. Null: no caben. */
function enFilas(grupo: ParticipantePublico[], talla: Talla, medir: Medir): Fila[] | null {
  const nombres = grupo.map(p => nombrar(p, medir, talla))
  const repartir = (tope: number) => {
    const filas: Fila[] = [[]]
    for (const n of nombres) {
      const ultima = filas.at(-1) as Fila
      if (ultima.length && largoDe([...ultima, n]) > tope) filas.push([n])
      else ultima.push(n)
    }
    return filas
  }
  if (repartir(talla.tope).length > talla.filas) return comoQuepan(nombres, talla)
  let [corto, largo] = [Math.max(0, ...nombres.map(n => n.largo)), talla.tope]
  while (largo - corto > 0.05) {
    const medio = (corto + largo) / 2
    if (repartir(medio).length > talla.filas) corto = medio
    else largo = medio
  }
  const filas = repartir(largo)
  return Array.from({ length: talla.filas }, (_, i) => filas[i] ?? [])
}

/** Los largos eligen primero, y los cortos se juntan en lo que queda. */
function comoQuepan(nombres: Nombre[], { filas, tope }: Talla): Fila[] | null {
  const muro = Array.from({ length: filas }, (): Fila => [])
  for (const n of nombres.toSorted((a, b) => b.largo - a.largo)) {
    const fila = muro.reduce((a, b) => (largoDe(b) < largoDe(a) ? b : a))
    fila.push(n)
    if (largoDe(fila) > tope) return null
  }
  const llego = new Map(nombres.map((n, i) => [n, i]))
  const antes = (a?: Nombre, b?: Nombre) => ((a && llego.get(a)) ?? filas) - ((b && llego.get(b)) ?? filas)
  return muro.map(fila => fila.toSorted(antes)).toSorted(([a], [b]) => antes(a, b))
}

export interface Asiento extends Caja {
  persona: ParticipantePublico
  x: number
  y: number
  /** Contando desde abajo. */
  fila: number
  /** Cuántas veces la letra de la sala mide la suya. */
  suya: number
}

/** Ni una sola fila es más alta que esto, en partes de la letra. */
const PASO_MAYOR = 2.4

/** Dónde está cada nombre de cada muro: las filas con gente se reparten el alto, y sus nombres, el ancho. */
export function asientos({ talla: { letra }, muros }: Sala, { ancho, alto }: Caja): Asiento[][] {
  const conGente = muros.map(m => m.filter(fila => fila.length))
  const filas = Math.max(1, ...conGente.map(m => m.length))
  const aire = AIRE * letra
  const paso = Math.min((alto + aire) / filas, PASO_MAYOR * letra)
  const arriba = (alto + aire - filas * paso) / 2
  return conGente.map(muro =>
    muro.flatMap((fila, i) => {
      const sobra = (ancho - letra * largoDe(fila)) / fila.length
      let x = 0
      return fila.map(({ persona, texto, largo }) => {
        const mide = letra * largo + sobra
        const asiento = {
          persona,
          x,
          y: arriba + i * paso,
          ancho: mide,
          alto: paso - aire,
          fila: filas - 1 - i,
          suya: Math.min(1, (largo - CARA_Y_BORDES) / texto),
        }
        x += mide + aire
        return asiento
      })
    }),
  )
}
