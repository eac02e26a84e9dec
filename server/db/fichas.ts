import type { Diapositiva } from '#shared/diapositivas'
import type { PistaEncontrada, Presentacion, ResumenPresentacion } from '#shared/presentaciones'
import { deJson } from '../json'
import type { Conexion } from './conexion'

/** Lo que las listas y las pistas necesitan de una presentación, para no leer sus megas cada vez. */
interface Ficha {
  resumen: ResumenPresentacion
  /** Por código. */
  pistas: Map<string, PistaEncontrada>
  /** El documento, mientras siga en memoria. */
  documento?: WeakRef<Buffer>
}

function pistasDe(presentacionId: string, diapositivas: Diapositiva[]) {
  const pistas: Ficha['pistas'] = new Map()
  for (const d of diapositivas)
    if (d.tipo === 'busqueda')
      for (const { codigo, nombre } of d.pistas)
        if (!pistas.has(codigo)) pistas.set(codigo, { presentacionId, diapositivaId: d.id, nombre })
  return pistas
}

/** A un documento de hace años le pueden faltar campos. */
function fichaDe(p: Presentacion): Ficha {
  const { id, titulo, tipo, emoji, actualizadaEn, plantilla, plantillaPropia, demo } = p
  const diapositivas = p.diapositivas ?? []
  return {
    resumen: {
      id,
      titulo,
      tipo,
      emoji,
      numDiapositivas: diapositivas.length,
      ambiente: p.ajustes?.ambiente === 'pro' ? 'pro' : 'fiesta',
      actualizadaEn,
      ...(plantilla && { plantilla }),
      ...(plantillaPropia && { plantillaPropia }),
      ...(demo && { demo }),
      ...(p.ajustes?.marca?.logo && { conLogo: true }),
    },
    pistas: pistasDe(id, diapositivas),
  }
}

export function fichero({ db }: Conexion) {
  const leer = db
    .prepare<[string], Buffer>('SELECT CAST(datos AS BLOB) FROM presentaciones WHERE id = ?')
    .pluck()
  const fichas = new Map<string, Ficha>()

  /** Null si no existe o no se puede leer. */
  function ficha(id: string): Ficha | null {
    const conocida = fichas.get(id)
    if (conocida) return conocida
    const datos = leer.get(id)
    if (!datos) return null
    try {
      const nueva = fichaDe(deJson(datos) as Presentacion)
      fichas.set(id, nueva)
      return nueva
    } catch {
      return null
    }
  }

  const version = db.prepare<[], number>('PRAGMA data_version').pluck()
  const fechas = db
    .prepare<[], [id: string, fecha: string]>('SELECT id, actualizada_en FROM presentaciones')
    .raw()
  let vista = version.get()

  /** Olvida las que ha cambiado otro servidor con el mismo archivo. Lo que escribe este no cambia la versión. */
  function revisar() {
    const actual = version.get()
    if (actual === vista) return
    vista = actual
    const deAhora = new Map(fechas.all())
    for (const [id, { resumen }] of fichas) if (deAhora.get(id) !== resumen.actualizadaEn) fichas.delete(id)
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
    /** Para buscarlas en este momento, por el id de su presentación. */
    fichas() {
      revisar()
      return ficha
    },
    /** Al guardar una presentación. Dentro de una transacción se relee al pedirla: puede deshacerse. */
    anotar(p: Presentacion, documento: Buffer) {
      if (db.inTransaction) fichas.delete(p.id)
      else fichas.set(p.id, { ...fichaDe(p), documento: new WeakRef(documento) })
    },
    olvidar: (id: string) => fichas.delete(id),
  }
}
