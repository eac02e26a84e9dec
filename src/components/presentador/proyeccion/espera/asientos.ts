/** Quién está dónde mientras la sala se llena: en filas que llegan de lado a lado, con la mayor letra con la que caben todos. */
import type { ParticipantePublico } from '#shared/sesion'
import { suma } from '@/components/resultados/cifras'
import type { MedirNombre } from '../nombres'

/** En partes del ancho de la pantalla, como todo lo que aquí no está en letras. */
export interface Caja {
  ancho: number
  alto: number
}
/** Lo que ocupa, con la cara y los bordes. */
interface Nombre extends Caja {
  persona: ParticipantePublico
  letra: number
  enDos: boolean
}
type Fila = Nombre[]
export interface Sala {
  letra: number
  /** Uno por equipo, o uno solo. */
  muros: Fila[][]
  /** Quiénes estaban dentro la última vez, con sitio o ya tapados. */
  dentro: ReadonlySet<string>
  /** En qué fila se ha visto a cada cual: quien vuelve la encuentra. */
  filas: ReadonlyMap<string, number>
}

const LETRAS = [5.6, 4.6, 3.8, 2.8, 2.35, 1.9, 1.6, 1.3, 1.1, 0.95, 0.8, 0.7]
/** Lo menos que mide un nombre. En una clase nadie tapa a nadie: antes, uno larguísimo mide aún menos. */
const MENOR = 1.1
const ULTIMA = 0.7
const CLASE = 40
/** Si ni así caben, no todos se ven: los que sí, que se lean. */
const LLENA = 1.6

/** En letras: lo que mide una fila, y lo que la separa de la siguiente, o un nombre del de al lado. */
const FILA = 1.45
const FILA_DE_DOS = 2.1
const AIRE = 0.24
const CARA_Y_BORDES = 2.7
/** Por un nombre más largo no encogen todos: él se escribe más pequeño, hasta esta parte de la letra. */
const LARGO = 11
const ENCOGE = 0.5
/** Lo que crece una fila donde sobra alto. */
const ESTIRA = 0.6
const UN_PELO = 0.01

/** Las medidas de una sala con esa letra, en la que ningún nombre puede ser menor que `minima`. */
function conLetra(letra: number, minima: number, caja: Caja, medir: MedirNombre) {
  const aire = AIRE * letra
  const largo = (fila: Fila) => suma(fila.map(n => n.ancho + aire)) - aire
  return {
    filas: Math.max(1, Math.floor((caja.alto + aire) / (FILA * letra + aire))),
    masVacia: (muro: Fila[]) => muro.reduce((a, b) => (largo(b) < largo(a) ? b : a)),
    cabe: (fila: Fila) => largo(fila) < caja.ancho + UN_PELO,
    cabenTodas: (muro: Fila[]) => altoDe(muro, letra) < caja.alto + UN_PELO,
    /** En una línea o, si ni solo en su fila cabe, en dos. */
    nombrar(persona: ParticipantePublico): Nombre {
      const { una, dos } = medir(persona.apodo)
      const [enUna, enDos] = [CARA_Y_BORDES + una, CARA_Y_BORDES + dos]
      const entera = Math.max(minima, Math.min(letra, (letra * (CARA_Y_BORDES + LARGO)) / enUna))
      if (entera * enUna <= caja.ancho)
        return { persona, letra: entera, enDos: false, ancho: entera * enUna, alto: FILA * letra }
      const partida = Math.max(minima, Math.min(letra, caja.ancho / enDos))
      const alto = Math.max(FILA * letra, FILA_DE_DOS * partida)
      return { persona, letra: partida, enDos: true, ancho: partida * enDos, alto }
    },
  }
}
type Medidas = ReturnType<typeof conLetra>

/** Lo que miden de alto las filas con gente. */
const altoDe = (muro: Fila[], letra: number) =>
  suma(muro.filter(f => f.length).map(fila => masAlto(fila) + AIRE * letra)) - AIRE * letra
const masAlto = (fila: Fila) => Math.max(...fila.map(n => n.alto))

const VACIA: Omit<Sala, 'letra'> = { muros: [], dentro: new Set(), filas: new Map() }

/**
 * Quien llega va a la fila más vacía, y solo ella se estrecha. Si no cabe, se sientan todos de nuevo, como si llegaran a la
 * vez; y cuando ya no hay letra con la que quepan, tapa a quien lleva más tiempo. Quien se va no deja hueco, y si vuelve,
 * vuelve a su sitio.
 */
export function acomodar(
  antes: Sala | null,
  grupos: ParticipantePublico[][],
  caja: Caja,
  medir: MedirNombre,
): Sala {
  const dentro = new Set(grupos.flat().map(p => p.id))
  const hecha = (letra: number, muros: Fila[][]): Sala => {
    const vistas = muros.flatMap(muro => muro.flatMap((fila, y) => fila.map(n => [n.persona.id, y] as const)))
    const deAntes = antes?.letra === letra ? antes.filas : []
    return { letra, muros, dentro, filas: new Map([...deAntes, ...vistas]) }
  }
  // Por poca gente que se vaya no se mueven los demás.
  const seVan = antes !== null && dentro.size < antes.dentro.size
  const letras = LETRAS.filter((_, i) => !seVan || LETRAS[i + 1] !== antes.letra)
  for (const menor of dentro.size <= CLASE ? [MENOR, ULTIMA] : [MENOR])
    for (const letra of letras.filter(l => l >= menor)) {
      const medidas = conLetra(letra, Math.max(menor, ENCOGE * letra), caja, medir)
      const deNuevo = grupos.map(g => enFilas(g, medidas))
      if (!deNuevo.every(m => m !== null)) continue
      return hecha(letra, (antes?.letra === letra && seguir(antes, grupos, medidas)) || deNuevo)
    }
  const llena = antes?.letra === LLENA ? antes : VACIA
  return hecha(LLENA, seguir(llena, grupos, conLetra(LLENA, 0, caja, medir), true) as Fila[][])
}

/** Los largos eligen primero, y los cortos se juntan en lo que queda. Null: no caben. */
function enFilas(grupo: ParticipantePublico[], medidas: Medidas): Fila[] | null {
  const { nombrar, masVacia, cabe, cabenTodas } = medidas
  const nombres = grupo.map(nombrar)
  const porLargo = nombres.toSorted((a, b) => b.ancho - a.ancho)
  const llego = ([n]: Fila) => (n ? nombres.indexOf(n) : nombres.length)
  for (let { filas } = medidas; filas > 0; filas--) {
    const muro = Array.from({ length: filas }, (): Fila => [])
    const sientan = porLargo.every(n => {
      const fila = masVacia(muro)
      fila.push(n)
      return cabe(fila)
    })
    if (!sientan) return null
    if (cabenTodas(muro))
      return muro.map(fila => nombres.filter(n => fila.includes(n))).toSorted((a, b) => llego(a) - llego(b))
  }
  return null
}

/** Cada uno sigue en su fila; los demás, donde quepan. Null: alguien que acaba de llegar no cabe, ni tapa a nadie. */
function seguir(
  sala: Omit<Sala, 'letra'>,
  grupos: ParticipantePublico[][],
  { filas, nombrar, masVacia, cabe, cabenTodas }: Medidas,
  tapando = false,
): Fila[][] | null {
  const muros: Fila[][] = []
  for (const [i, grupo] of grupos.entries()) {
    const orden = new Map(grupo.map((p, n) => [p.id, n]))
    const llego = ({ persona }: Nombre) => orden.get(persona.id) ?? 0
    const faltan = new Map(grupo.map(p => [p.id, p]))
    const muro = Array.from({ length: sala.muros[i]?.length ?? filas }, (_, y) =>
      (sala.muros[i]?.[y] ?? []).flatMap(n => {
        const persona = faltan.get(n.persona.id)
        faltan.delete(n.persona.id)
        return persona ? { ...n, persona } : []
      }),
    )
    muros.push(muro)
    for (const persona of faltan.values()) {
      const nombre = nombrar(persona)
      const suya = muro[sala.filas.get(persona.id) ?? -1]
      const fila = suya && cabe([...suya, nombre]) ? suya : masVacia(muro)
      if (cabe([...fila, nombre]) || (tapando && !fila.length)) {
        fila.push(nombre)
        fila.sort((a, b) => llego(a) - llego(b))
      } else if (!tapando) return null
      else if (!sala.dentro.has(persona.id)) tapar(muro, nombre, llego, cabe)
    }
    if (!tapando && !cabenTodas(muro)) return null
  }
  return muros
}

/** Se pone donde estaba quien lleva más tiempo y, si pide más sitio, también donde los siguientes de esa fila. */
function tapar(
  muro: Fila[],
  nombre: Nombre,
  llego: (nombre: Nombre) => number,
  cabe: (fila: Fila) => boolean,
) {
  const [tapado, ...antiguos] = muro.flat().sort((a, b) => llego(a) - llego(b)) as [Nombre, ...Fila]
  const fila = muro.find(f => f.includes(tapado)) as Fila
  fila[fila.indexOf(tapado)] = nombre
  for (const otro of antiguos.filter(n => fila.includes(n)))
    if (!cabe(fila)) fila.splice(fila.indexOf(otro), 1)
}

export interface Asiento extends Nombre {
  x: number
  y: number
  /** Contando desde abajo. */
  fila: number
}

/** Dónde está cada nombre de cada muro: las filas con gente se reparten el alto, y sus nombres, el ancho. */
export function asientos({ letra, muros }: Sala, { ancho, alto }: Caja): Asiento[][] {
  const aire = AIRE * letra
  const conGente = muros.map(m => m.filter(fila => fila.length))
  const filas = Math.max(1, ...conGente.map(m => m.length))
  const lleno = Math.max(...conGente.map(m => altoDe(m, letra)))
  const estira = Math.min((alto - lleno) / filas, ESTIRA * letra)
  const arriba = (alto - lleno - filas * estira) / 2
  return conGente.map(muro => {
    let y = arriba
    return muro.flatMap((fila, i) => {
      const suyo = masAlto(fila) + estira
      const sobra = (ancho + aire - suma(fila.map(n => n.ancho + aire))) / fila.length
      let x = 0
      const sentados = fila.map(n => {
        const suya = n.ancho + sobra
        const crece = n.enDos ? Math.min(suya / n.ancho, suyo / n.alto) : suya / n.ancho
        const asiento = { ...n, letra: Math.min(letra, n.letra * crece), x, y, ancho: suya, alto: suyo }
        x += suya + aire
        return { ...asiento, fila: filas - 1 - i }
      })
      y += suyo + aire
      return sentados
    })
  })
}
