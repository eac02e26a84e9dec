import { esCodigoPista } from '#shared/caza'
import type {
  Ambiente,
  PistaEncontrada,
  Presentacion,
  ResumenPresentacion,
  RolCompartido,
  TipoPresentacion,
} from '#shared/presentaciones'
import type { Conexion } from './conexion'

/**
 * Lo que las listas necesitan de un documento, guardado en un índice: así no leen los documentos, que pesan
 * megas. SQLite solo usa el índice si la consulta repite la expresión tal cual.
 */
const RESUMEN = `CASE WHEN json_valid(datos) THEN json_array(json_array_length(datos, '$.diapositivas'),
  json_extract(datos, '$.ajustes.marca.logo') > '', instr(datos, '"codigo":"') > 0,
  json_extract(datos, '$.id', '$.titulo', '$.tipo', '$.emoji', '$.ajustes.ambiente', '$.actualizadaEn',
    '$.plantilla', '$.plantillaPropia', '$.demo')) END`

type Resumen = [
  numDiapositivas: number | null,
  conLogo: 0 | 1 | null,
  conPistas: 0 | 1,
  campos: [
    id: string,
    titulo: string,
    tipo: TipoPresentacion,
    emoji: string,
    ambiente: Ambiente | null,
    actualizadaEn: string,
    plantilla: boolean | null,
    plantillaPropia: boolean | null,
    demo: boolean | null,
  ],
]

/** Las de la casa: sin dueño, la demo y las plantillas que no guardó una persona. */
export const SQL_SISTEMA = `(propietario IS NULL AND (demo = 1
  OR plantilla = 1 AND json_extract(${RESUMEN}, '$[3][7]') IS NOT 1))`

function aResumen(resumen: string, rol: RolCompartido | null): ResumenPresentacion {
  const [numDiapositivas, conLogo, , campos] = JSON.parse(resumen) as Resumen
  const [id, titulo, tipo, emoji, ambiente, actualizadaEn, plantilla, plantillaPropia, demo] = campos
  return {
    id,
    titulo,
    tipo,
    emoji,
    numDiapositivas: numDiapositivas ?? 0,
    ambiente: ambiente === 'pro' ? 'pro' : 'fiesta',
    actualizadaEn,
    ...(plantilla && { plantilla }),
    ...(plantillaPropia && { plantillaPropia }),
    ...(demo && { demo }),
    ...(conLogo && { conLogo: true }),
    ...(rol && { compartidaConmigo: rol }),
  }
}

export function presentaciones(base: Conexion) {
  const { db } = base
  base.indice(
    'presentaciones_lista',
    `presentaciones(propietario, plantilla, demo, actualizada_en, id, ${RESUMEN})`,
  )
  const listar = db.prepare<
    { plantilla: number; todas: number; quien: string | null },
    { resumen: string; rol: RolCompartido | null }
  >(
    `SELECT ${RESUMEN} AS resumen, c.rol
     FROM presentaciones p LEFT JOIN compartidos c ON c.presentacion_id = p.id AND c.usuario_id = @quien
     WHERE plantilla = @plantilla AND ${RESUMEN} IS NOT NULL
       AND (@todas OR ${SQL_SISTEMA} OR propietario = @quien OR c.rol IS NOT NULL)
     ORDER BY demo DESC, actualizada_en DESC, p.rowid`,
  )
  const leer = db.prepare<[string], string>('SELECT datos FROM presentaciones WHERE id = ?').pluck()
  const guardar = db.prepare(
    `INSERT INTO presentaciones (id, titulo, tipo, emoji, datos, plantilla, demo, creada_en, actualizada_en,
       propietario)
     VALUES (@id, @titulo, @tipo, @emoji, @datos, @plantilla, @demo, @creadaEn, @actualizadaEn, @propietario)
     ON CONFLICT (id) DO UPDATE SET titulo = excluded.titulo, tipo = excluded.tipo, emoji = excluded.emoji,
       datos = excluded.datos, plantilla = excluded.plantilla, demo = excluded.demo,
       actualizada_en = excluded.actualizada_en`,
  )
  const borrar = db.prepare('DELETE FROM presentaciones WHERE id = ?')
  const demo = db.prepare<[], string>('SELECT id FROM presentaciones WHERE demo = 1 LIMIT 1').pluck()

  // Si dos presentaciones llevan el mismo código, vale la primera de esta lista.
  const cazas = db
    .prepare<[], string>(
      `SELECT id FROM presentaciones WHERE json_extract(${RESUMEN}, '$[2]')
       ORDER BY plantilla, actualizada_en DESC, rowid`,
    )
    .pluck()
  const leerPistas = db.prepare<[string], PistaEncontrada & { codigo: string }>(
    `SELECT p.id AS presentacionId, json_extract(d.value, '$.id') AS diapositivaId,
       json_extract(k.value, '$.nombre') AS nombre, json_extract(k.value, '$.codigo') AS codigo
     FROM presentaciones p, json_each(p.datos, '$.diapositivas') d, json_each(d.value, '$.pistas') k
     WHERE p.id = ? AND json_extract(d.value, '$.tipo') = 'busqueda'`,
  )
  /** Las pistas de cada presentación, por código. Al guardar se olvidan y la próxima búsqueda las relee. */
  const pistas = new Map<string, Map<string, PistaEncontrada>>()
  function pistasDe(id: string) {
    let suyas = pistas.get(id)
    if (!suyas) {
      suyas = new Map()
      for (const { codigo, ...pista } of leerPistas.all(id)) if (!suyas.has(codigo)) suyas.set(codigo, pista)
      pistas.set(id, suyas)
    }
    return suyas
  }
  // Leerlas todas puede ser largo: mejor ahora, que aún no hay salas.
  cazas.all().forEach(pistasDe)

  return {
    /** `quien`: ausente en el servidor sin cuentas (todas), null si nadie ha entrado (las de la casa). */
    listarPresentaciones: (soloPlantillas: boolean, quien?: string | null): ResumenPresentacion[] =>
      listar
        .all({ plantilla: Number(soloPlantillas), todas: Number(quien === undefined), quien: quien ?? null })
        .map(({ resumen, rol }) => aResumen(resumen, rol)),

    obtenerPresentacion(id: string): Presentacion | null {
      const datos = leer.get(id)
      return datos ? JSON.parse(datos) : null
    },

    /** El propietario solo cuenta la primera vez. */
    guardarPresentacion(p: Presentacion, propietario: string | null = null) {
      pistas.delete(p.id)
      guardar.run({
        id: p.id,
        titulo: p.titulo,
        tipo: p.tipo,
        emoji: p.emoji,
        datos: JSON.stringify(p),
        plantilla: Number(p.plantilla ?? false),
        demo: Number(p.demo ?? false),
        creadaEn: p.creadaEn,
        actualizadaEn: p.actualizadaEn,
        propietario,
      })
    },

    borrarPresentacion(id: string) {
      pistas.delete(id)
      return borrar.run(id).changes > 0
    },

    buscarPista(codigo: string): PistaEncontrada | null {
      if (!esCodigoPista(codigo)) return null
      for (const id of cazas.all()) {
        const pista = pistasDe(id).get(codigo)
        if (pista) return pista
      }
      return null
    },

    idDemo: () => demo.get() ?? null,
  }
}
