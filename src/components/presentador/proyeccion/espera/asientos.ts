/** Quién está dónde mientras la sala se llena: en filas que llegan de lado a lado, con la mayor letra con la que caben todos. */
import type { ParticipantePublico } from '#shared/sesion'
import { suma } from '@/components/resultados/cifras'
import type { Medida } from '@/components/ui/useMedida'
import type { MedirNombre } from '../nombres'

/** Lo que ocupa, con la cara y los bordes: en partes del ancho de la pantalla, como todo lo que aquí no está en letras. */
interface Nombre extends Medida {
  persona: ParticipantePublico
  /** Cuántos de los suyos llegaron antes. */
  orden: number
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

const porLlegada = (a: Nombre, b: Nombre) => a.orden - b.orden
const masAlto = (fila: Fila) => Math.max(...fila.map(n => n.alto))
const anchoDe = (fila: Fila, letra: number) => suma(fila.map(n => n.ancho + AIRE * letra)) - AIRE * letra
const altoDe = (muro: Fila[], letra: number) =>
  suma(muro.filter(f => f.length).map(fila => masAlto(fila) + AIRE * letra)) - AIRE * letra

/** Cómo se sienta la gente con esa letra, si ningún nombre puede ser menor que `minima`. */
function conLetra(letra: number, minima: number, { ancho, alto }: Medida, medir: MedirNombre) {
  const cabe = (fila: Fila) => anchoDe(fila, letra) < ancho + UN_PELO
  const cabenTodas = (muro: Fila[]) => altoDe(muro, letra) < alto + UN_PELO
  return {
    cabe,
    cabenTodas,
    /** En una línea o, si ni solo en su fila cabe, en dos. */
    nombrar(persona: ParticipantePublico, orden: number): Nombre {
      const { una, dos } = medir(persona.apodo)
      const [enUna, enDos] = [CARA_Y_BORDES + una, CARA_Y_BORDES + dos]
      const entera = Math.max(minima, Math.min(letra, (letra * (CARA_Y_BORDES + LARGO)) / enUna))
      if (entera * enUna <= ancho)
        return { persona, orden, letra: entera, enDos: false, ancho: entera * enUna, alto: FILA * letra }
      const partida = Math.max(minima, Math.min(letra, ancho / enDos))
      const suAlto = Math.max(FILA * letra, FILA_DE_DOS * partida)
      return { persona, orden, letra: partida, enDos: true, ancho: partida * enDos, alto: suAlto }
    },
    /** En la fila más vacía, o en otra más mientras quede alto. Dice si cabe. */
    sentar(muro: Fila[], nombre: Nombre): boolean {
      if (!muro.length || cabenTodas([...muro, [nombre]])) muro.push([])
      const fila = muro.reduce((a, b) => (anchoDe(b, letra) < anchoDe(a, letra) ? b : a))
      if (!cabe([...fila, nombre])) return false
      fila.push(nombre)
      fila.sort(porLlegada)
      return true
    },
  }
}
type Medidas = ReturnType<typeof conLetra>

/**
 * Quien llega va a la fila más vacía, y solo ella se estrecha. Si no cabe, se sientan todos de nuevo, como si llegaran a la
 * vez; y cuando ya no hay letra con la que quepan, tapa a quien lleva más tiempo. Quien se va no deja hueco.
 */
export function acomodar(
  antes: Sala | null,
  grupos: ParticipantePublico[][],
  caja: Medida,
  medir: MedirNombre,
): Sala {
  const dentro = new Set(grupos.flat().map(p => p.id))
  // Por ser un poco mayores no se mueven todos los nombres, que se están leyendo.
  const letras = LETRAS.filter((_, i) => !antes || LETRAS[i + 1] !== antes.letra)
  for (const menor of dentro.size <= CLASE ? [MENOR, ULTIMA] : [MENOR])
    for (const letra of letras.filter(l => l >= menor)) {
      const medidas = conLetra(letra, Math.max(menor, ENCOGE * letra), caja, medir)
      const deNuevo = grupos.map(g => aLaVez(g, medidas))
      if (!deNuevo.every(m => m !== null)) continue
      const siguen =
        antes?.letra === letra ? grupos.map((g, i) => seguir(antes.muros[i], g, medidas)) : [null]
      return { letra, muros: siguen.every(m => m !== null) ? siguen : deNuevo, dentro }
    }
  const medidas = conLetra(LLENA, 0, caja, medir)
  const llena = antes?.letra === LLENA ? antes : { muros: [], dentro: new Set<string>() }
  const muros = grupos.map((g, i) => seguir(llena.muros[i], g, medidas, llena.dentro) as Fila[])
  return { letra: LLENA, muros, dentro }
}

/** Los largos eligen primero, y los cortos se juntan en lo que queda. Null: no caben. */
function aLaVez(grupo: ParticipantePublico[], { nombrar, sentar, cabenTodas }: Medidas): Fila[] | null {
  const muro: Fila[] = []
  const porLargo = grupo.map(nombrar).sort((a, b) => b.ancho - a.ancho)
  const caben = porLargo.every(n => sentar(muro, n)) && cabenTodas(muro)
  return caben ? muro.sort(([a], [b]) => porLlegada(a as Nombre, b as Nombre)) : null
}

/** Cada uno sigue en su fila; los demás, donde quepan. Null: no caben. Con `vistos`, los que no lo están tapan a otros. */
function seguir(
  antes: Fila[] = [],
  grupo: ParticipantePublico[],
  { nombrar, sentar, cabe, cabenTodas }: Medidas,
  vistos?: ReadonlySet<string>,
): Fila[] | null {
  const faltan = new Map(grupo.map((p, i) => [p.id, nombrar(p, i)]))
  const muro = antes.map(fila => fila.flatMap(n => faltan.get(n.persona.id) ?? []))
  for (const { persona } of muro.flat()) faltan.delete(persona.id)
  for (const [id, nombre] of faltan) {
    if (sentar(muro, nombre)) continue
    if (!vistos) return null
    if (!vistos.has(id)) tapar(muro, nombre, cabe)
  }
  return vistos || cabenTodas(muro) ? muro : null
}

/** Se pone donde estaba quien lleva más tiempo y, si pide más sitio, también donde los siguientes de esa fila. */
function tapar(muro: Fila[], nombre: Nombre, cabe: (fila: Fila) => boolean) {
  const [tapado, ...antiguos] = muro.flat().sort(porLlegada) as [Nombre, ...Fila]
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
export function asientos({ letra, muros }: Sala, { ancho, alto }: Medida): Asiento[][] {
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
      const sobra = (ancho - anchoDe(fila, letra)) / fila.length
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
