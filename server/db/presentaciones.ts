import { esCodigoPista } from '#shared/caza'
import {
  esDeLaCasa,
  type PistaEncontrada,
  type Presentacion,
  type ResumenPresentacion,
  type RolCompartido,
} from '#shared/presentaciones'
import { ErrorVupa } from '../errores'
import { aJson, deJson } from '../json'
import { type Conexion, deUnaEnUna } from './conexion'
import { fichero } from './fichas'

/** Las de la casa: sin dueño, la demo y las plantillas que no guardó una persona. */
export const SQL_SISTEMA = `(propietario IS NULL AND (demo = 1
  OR plantilla = 1 AND json_extract(datos, '$.plantillaPropia') IS NOT 1))`

/** Miles de presentaciones, o cientos llenas de fotos: nadie da tantas clases, pero un programa las crea en segundos. */
export const MAX_DE_UNA_CUENTA = 2 ** 31
/** Por pequeña que sea, también está en todas las listas. */
const PESO_MINIMO = 500_000

export function presentaciones(base: Conexion) {
  const { db } = base
  const { fichas, anotar, olvidar } = fichero(base)
  // Las columnas que siguen al documento: sin él, cada una obliga a SQLite a recorrerlo entero.
  base.indice('presentaciones_lista', 'presentaciones(propietario, plantilla, demo, actualizada_en, id)')
  const listar = db.prepare<
    { plantilla: number; todas: number; quien: string | null },
    { id: string; suya: number | null; rol: RolCompartido | null }
  >(
    `SELECT p.id, (@todas OR p.propietario = @quien OR c.rol IS NOT NULL) AS suya, c.rol
     FROM presentaciones p LEFT JOIN compartidos c ON c.presentacion_id = p.id AND c.usuario_id = @quien
     WHERE p.plantilla = @plantilla AND (suya OR p.propietario IS NULL)
     ORDER BY p.demo DESC, p.actualizada_en DESC, p.rowid`,
  )
  const leer = db
    .prepare<[string], Buffer>('SELECT CAST(datos AS BLOB) FROM presentaciones WHERE id = ?')
    .pluck()
  const guardar = db.prepare(
    `INSERT INTO presentaciones (id, titulo, tipo, emoji, datos, plantilla, demo, creada_en, actualizada_en,
       propietario)
     VALUES (@id, @titulo, @tipo, @emoji, CAST(@datos AS TEXT), @plantilla, @demo, @creadaEn,
       @actualizadaEn, @propietario)
     ON CONFLICT (id) DO UPDATE SET titulo = excluded.titulo, tipo = excluded.tipo, emoji = excluded.emoji,
       datos = excluded.datos, plantilla = excluded.plantilla, demo = excluded.demo,
       actualizada_en = excluded.actualizada_en`,
  )
  const borrar = db.prepare('DELETE FROM presentaciones WHERE id = ?')
  const demo = db.prepare<[], string>('SELECT id FROM presentaciones WHERE demo = 1 LIMIT 1').pluck()
  // Si dos llevan el mismo código de pista, vale la primera.
  const todas = db
    .prepare<[], string>('SELECT id FROM presentaciones ORDER BY plantilla, actualizada_en DESC, rowid')
    .pluck()

  const suyas = db
    .prepare<[string], string>(
      'SELECT id FROM presentaciones WHERE propietario = ? ORDER BY creada_en, rowid',
    )
    .pluck()
  const contar = db
    .prepare<[string], number>('SELECT count(*) FROM presentaciones WHERE propietario = ? AND demo = 0')
    .pluck()
  const dueno = db
    .prepare<[string], string | null>('SELECT propietario FROM presentaciones WHERE id = ?')
    .pluck()

  // SQLite sabe lo que ocupa un texto sin leerlo.
  const peso = db
    .prepare<[string], number>('SELECT octet_length(datos) FROM presentaciones WHERE id = ?')
    .pluck()
  const pesoDeLasDemas = db
    .prepare<[string, string], number>(
      `SELECT total(max(octet_length(datos), ${PESO_MINIMO})) FROM presentaciones WHERE propietario = ? AND id <> ?`,
    )
    .pluck()
  const pesoPresentacion = (id: string): number => peso.get(id) ?? 0

  /** Las que ya estaban se pueden seguir editando, si no crecen. */
  function exigirSitio(id: string, propietario: string | null | undefined, bytes: number) {
    if (!propietario || bytes <= pesoPresentacion(id)) return
    if (Math.max(bytes, PESO_MINIMO) + Number(pesoDeLasDemas.get(propietario, id)) > MAX_DE_UNA_CUENTA)
      throw new ErrorVupa('demasiadas', 'Tus presentaciones ya no caben. Borra alguna para guardar más.')
  }

  const existe = db.prepare('SELECT 1 FROM presentaciones WHERE id = ?')
  /** También se borran con la cuenta de su dueño. */
  const fichaDe = (id: string) => (existe.get(id) ? fichas()(id) : null)

  /** Como está escrito, para quien solo lo pasa. Quienes lo piden a la vez comparten sus megas. */
  function documentoPresentacion(id: string): Buffer | undefined {
    const suya = fichaDe(id)
    const documento = suya?.documento?.deref() ?? leer.get(id)
    if (suya && documento) suya.documento = new WeakRef(documento)
    return documento
  }

  function obtenerPresentacion(id: string): Presentacion | null {
    const documento = documentoPresentacion(id)
    return documento ? (deJson(documento) as Presentacion) : null
  }

  return {
    /** `quien`: ausente en el servidor sin cuentas (todas), null si nadie ha entrado (las de la casa). */
    listarPresentaciones(soloPlantillas: boolean, quien?: string | null): Generator<ResumenPresentacion> {
      const ficha = fichas()
      const filas = listar.all({
        plantilla: Number(soloPlantillas),
        todas: Number(quien === undefined),
        quien: quien ?? null,
      })
      return deUnaEnUna(filas, ({ id, suya, rol }) => {
        const resumen = ficha(id)?.resumen
        if (!resumen || !(suya || esDeLaCasa(resumen))) return
        return { ...resumen, ...(rol && { compartidaConmigo: rol }) }
      })
    },

    /** Sin leer sus megas. */
    resumenPresentacion: (id: string): ResumenPresentacion | null => fichaDe(id)?.resumen ?? null,

    obtenerPresentacion,

    documentoPresentacion,

    /** Los bytes de su documento. */
    pesoPresentacion,

    /** Los documentos como están escritos, del más antiguo al más nuevo. Juntos pueden no caber en memoria. */
    presentacionesDe: (usuarioId: string): Generator<Buffer> =>
      deUnaEnUna(suyas.all(usuarioId), documentoPresentacion),

    /** La demo no cuenta. */
    contarPresentacionesDe: (usuarioId: string) => contar.get(usuarioId) as number,

    /** Null si no es de nadie; undefined si no existe. */
    propietarioDe: (id: string) => dueno.get(id),

    /** El propietario solo cuenta la primera vez. Devuelve el documento como queda escrito. */
    guardarPresentacion(p: Presentacion, propietario: string | null = null): Buffer {
      const datos = aJson(p)
      exigirSitio(p.id, propietario ?? dueno.get(p.id), datos.length)
      guardar.run({
        id: p.id,
        titulo: p.titulo,
        tipo: p.tipo,
        emoji: p.emoji,
        datos,
        plantilla: Number(p.plantilla ?? false),
        demo: Number(p.demo ?? false),
        creadaEn: p.creadaEn,
        actualizadaEn: p.actualizadaEn,
        propietario,
      })
      anotar(p, datos)
      return datos
    },

    borrarPresentacion(id: string) {
      olvidar(id)
      return borrar.run(id).changes > 0
    },

    buscarPista(codigo: string): PistaEncontrada | null {
      if (!esCodigoPista(codigo)) return null
      const ficha = fichas()
      for (const id of todas.all()) {
        const pista = ficha(id)?.pistas.get(codigo)
        if (pista) return pista
      }
      return null
    },

    idDemo: () => demo.get() ?? null,
  }
}
