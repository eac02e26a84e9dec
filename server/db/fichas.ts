/** Lo que las listas y las pistas necesitan de cada presentación, para no leer sus megas cada vez. */
import type { Ambiente, PistaEncontrada, ResumenPresentacion, TipoPresentacion } from '#shared/presentaciones'
import type { Conexion } from './conexion'

export interface Ficha {
  resumen: ResumenPresentacion
  /** Por código. */
  pistas: Map<string, PistaEncontrada>
}
interface Fila {
  numDiapositivas: number | null
  conLogo: number | null
  conPistas: number
  campos: string
}
type Campos = [
  titulo: string,
  tipo: TipoPresentacion,
  emoji: string,
  ambiente: Ambiente | null,
  actualizadaEn: string,
  plantilla: true | null,
  plantillaPropia: true | null,
  demo: true | null,
]

/** Las saca SQLite del texto guardado: traer los documentos y descifrarlos aquí cuesta ocho veces más. */
export function fichero({ db }: Conexion) {
  const leer = db.prepare<[string], Fila>(
    `SELECT json_array_length(datos, '$.diapositivas') AS numDiapositivas,
       json_extract(datos, '$.ajustes.marca.logo') > '' AS conLogo, instr(datos, '"codigo":"') AS conPistas,
       json_extract(datos, '$.titulo', '$.tipo', '$.emoji', '$.ajustes.ambiente', '$.actualizadaEn',
         '$.plantilla', '$.plantillaPropia', '$.demo') AS campos
     FROM presentaciones WHERE id = ? AND json_valid(datos)`,
  )
  const leerPistas = db.prepare<[string], PistaEncontrada & { codigo: string }>(
    `SELECT p.id AS presentacionId, json_extract(d.value, '$.id') AS diapositivaId,
       json_extract(k.value, '$.nombre') AS nombre, json_extract(k.value, '$.codigo') AS codigo
     FROM presentaciones p, json_each(p.datos, '$.diapositivas') d, json_each(d.value, '$.pistas') k
     WHERE p.id = ? AND json_extract(d.value, '$.tipo') = 'busqueda'`,
  )
  const fichas = new Map<string, Ficha>()

  function sacar(id: string): Ficha | null {
    const fila = leer.get(id)
    if (!fila) return null
    const [titulo, tipo, emoji, ambiente, actualizadaEn, plantilla, plantillaPropia, demo]: Campos =
      JSON.parse(fila.campos)
    const pistas: Ficha['pistas'] = new Map()
    for (const { codigo, ...pista } of fila.conPistas ? leerPistas.all(id) : [])
      if (!pistas.has(codigo)) pistas.set(codigo, pista)
    return {
      resumen: {
        id,
        titulo,
        tipo,
        emoji,
        numDiapositivas: fila.numDiapositivas ?? 0,
        ambiente: ambiente === 'pro' ? 'pro' : 'fiesta',
        actualizadaEn,
        ...(plantilla && { plantilla }),
        ...(plantillaPropia && { plantillaPropia }),
        ...(demo && { demo }),
        ...(fila.conLogo && { conLogo: true }),
      },
      pistas,
    }
  }

  /** Null si no existe o no se puede leer. */
  function ficha(id: string): Ficha | null {
    const conocida = fichas.get(id) ?? sacar(id)
    if (conocida) fichas.set(id, conocida)
    return conocida
  }

  // Una por vuelta: ni el arranque ni la primera lista esperan a que se lean todas.
  const porLeer = db.prepare<[], string>('SELECT id FROM presentaciones').pluck().all()
  function adelantar() {
    const id = db.open && porLeer.pop()
    if (!id) return
    ficha(id)
    setImmediate(adelantar).unref()
  }
  setImmediate(adelantar).unref()

  return {
    ficha,
    /** Al cambiar una presentación. Se relee al pedirla: si el cambio se deshizo, vale lo que quedó escrito. */
    olvidar: (id: string) => fichas.delete(id),
  }
}
