/** Para las pruebas: los archivos que dejaba cada versión, escritos sin pasar por las migraciones. */
import Sqlite from 'better-sqlite3'

/** Cada línea, la versión en que apareció la columna y su definición. */
const TABLAS: Record<string, string> = {
  presentaciones: `1 id TEXT PRIMARY KEY
    1 titulo TEXT NOT NULL
    1 tipo TEXT NOT NULL
    1 emoji TEXT NOT NULL
    1 datos TEXT NOT NULL
    1 plantilla INTEGER NOT NULL DEFAULT 0
    1 demo INTEGER NOT NULL DEFAULT 0
    1 creada_en TEXT NOT NULL
    1 actualizada_en TEXT NOT NULL
    5 propietario TEXT`,
  sesiones: `1 id TEXT PRIMARY KEY
    1 pin TEXT NOT NULL
    1 presentacion_id TEXT NOT NULL
    1 titulo TEXT NOT NULL
    1 tipo TEXT NOT NULL
    1 modo TEXT NOT NULL
    1 presentacion TEXT NOT NULL
    1 equipos TEXT NOT NULL DEFAULT '[]'
    1 empezada_en TEXT NOT NULL
    1 terminada_en TEXT
    2 juego TEXT NOT NULL DEFAULT 'clasico'
    2 grupo TEXT
    2 comodines INTEGER NOT NULL DEFAULT 0
    2 estado_juego TEXT
    5 propietario TEXT
    21 copia TEXT REFERENCES copias(hash)
    24 marcador_equipos TEXT`,
  participantes: `1 id TEXT PRIMARY KEY
    1 sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE
    1 apodo TEXT NOT NULL
    1 avatar TEXT NOT NULL
    1 equipo_id TEXT
    1 puntos INTEGER NOT NULL DEFAULT 0
    1 aciertos INTEGER NOT NULL DEFAULT 0
    1 expulsado INTEGER NOT NULL DEFAULT 0
    1 unido_en TEXT NOT NULL
    2 insignias TEXT NOT NULL DEFAULT '[]'
    3 token TEXT
    4 datos TEXT
    23 puesto INTEGER`,
  respuestas: `1 sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE
    1 participante_id TEXT NOT NULL
    1 diapositiva_id TEXT NOT NULL
    1 indice INTEGER NOT NULL
    1 respuesta TEXT NOT NULL
    1 correcta INTEGER
    1 puntos INTEGER NOT NULL DEFAULT 0
    1 tiempo_ms INTEGER NOT NULL
    1 creada_en TEXT NOT NULL
    19 moderacion TEXT
    1 PRIMARY KEY (sesion_id, participante_id, diapositiva_id)`,
  preguntas_publico: `1 id TEXT PRIMARY KEY
    1 sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE
    1 participante_id TEXT
    1 texto TEXT NOT NULL
    1 anonima INTEGER NOT NULL DEFAULT 0
    1 votos INTEGER NOT NULL DEFAULT 0
    1 estado TEXT NOT NULL DEFAULT 'visible'
    1 creada_en TEXT NOT NULL`,
  liga: `2 grupo_clave TEXT NOT NULL
    2 grupo TEXT NOT NULL
    2 sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE
    2 apodo_clave TEXT NOT NULL
    2 apodo TEXT NOT NULL
    2 avatar TEXT NOT NULL
    2 puntos INTEGER NOT NULL DEFAULT 0
    2 ganador INTEGER NOT NULL DEFAULT 0
    2 insignias TEXT NOT NULL DEFAULT '[]'
    2 creada_en TEXT NOT NULL
    2 PRIMARY KEY (grupo_clave, sesion_id, apodo_clave)`,
  resultados_finales: `3 sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE
    3 diapositiva_id TEXT NOT NULL
    3 indice INTEGER NOT NULL
    3 respuestas INTEGER NOT NULL DEFAULT 0
    3 acierto REAL
    3 resultados TEXT NOT NULL
    3 PRIMARY KEY (sesion_id, diapositiva_id)`,
  usuarios: `5 id TEXT PRIMARY KEY
    5 nombre TEXT NOT NULL
    5 correo TEXT NOT NULL UNIQUE
    5 uso TEXT NOT NULL
    5 plan TEXT NOT NULL DEFAULT 'gratis'
    5 facturacion TEXT NOT NULL DEFAULT 'mensual'
    5 clave TEXT NOT NULL
    5 creado_en TEXT NOT NULL
    5 bienvenida_hecha INTEGER NOT NULL DEFAULT 0
    6 rol TEXT NOT NULL DEFAULT 'cliente'
    6 referido_por TEXT
    10 referido_en TEXT
    14 eliminada_en TEXT
    14 ip_registro TEXT
    14 ip_ultima TEXT`,
  accesos: `5 token_hash TEXT PRIMARY KEY
    5 usuario_id TEXT NOT NULL REFERENCES usuarios(id) ON DELETE CASCADE
    5 creado_en TEXT NOT NULL
    5 caduca_en TEXT NOT NULL`,
  recuperaciones: `5 token_hash TEXT PRIMARY KEY
    5 usuario_id TEXT NOT NULL REFERENCES usuarios(id) ON DELETE CASCADE
    5 caduca_en TEXT NOT NULL`,
  compartidos: `5 presentacion_id TEXT NOT NULL REFERENCES presentaciones(id) ON DELETE CASCADE
    5 usuario_id TEXT NOT NULL REFERENCES usuarios(id) ON DELETE CASCADE
    5 rol TEXT NOT NULL
    5 creado_en TEXT NOT NULL
    5 PRIMARY KEY (presentacion_id, usuario_id)`,
  enlaces_resultados: `5 sesion_id TEXT PRIMARY KEY REFERENCES sesiones(id) ON DELETE CASCADE
    5 token TEXT NOT NULL UNIQUE
    5 creado_en TEXT NOT NULL`,
  vendedores: `6 usuario_id TEXT PRIMARY KEY REFERENCES usuarios(id) ON DELETE CASCADE
    6 codigo TEXT NOT NULL UNIQUE
    6 comision REAL NOT NULL
    6 activo INTEGER NOT NULL DEFAULT 1
    6 creado_en TEXT NOT NULL`,
  visitas_ref: `6 id INTEGER PRIMARY KEY AUTOINCREMENT
    6 codigo TEXT NOT NULL
    6 fecha TEXT NOT NULL`,
  cobros: `6 id TEXT PRIMARY KEY
    6 usuario_id TEXT REFERENCES usuarios(id) ON DELETE SET NULL
    6 plan TEXT NOT NULL
    6 facturacion TEXT NOT NULL
    6 importe REAL NOT NULL
    6 fecha TEXT NOT NULL
    6 simulado INTEGER NOT NULL DEFAULT 1
    10 bruto REAL
    10 promo_id TEXT
    14 anulado_en TEXT
    15 numero INTEGER`,
  comisiones: `6 id TEXT PRIMARY KEY
    6 vendedor_id TEXT NOT NULL REFERENCES vendedores(usuario_id) ON DELETE CASCADE
    6 cobro_id TEXT NOT NULL REFERENCES cobros(id) ON DELETE CASCADE
    6 cliente_id TEXT NOT NULL
    6 importe REAL NOT NULL
    6 fecha TEXT NOT NULL
    6 pagada_en TEXT
    13 solicitud_id TEXT REFERENCES solicitudes_cobro(id) ON DELETE SET NULL
    14 anulada_en TEXT
    14 revisar TEXT`,
  valoraciones: `8 sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE
    8 participante_id TEXT NOT NULL
    8 estrellas INTEGER NOT NULL CHECK (estrellas BETWEEN 1 AND 5)
    8 comentario TEXT
    8 creada_en TEXT NOT NULL
    8 PRIMARY KEY (sesion_id, participante_id)`,
  temas: `9 id TEXT PRIMARY KEY
    9 usuario_id TEXT REFERENCES usuarios(id) ON DELETE CASCADE
    9 nombre TEXT NOT NULL
    9 marca TEXT NOT NULL
    9 creado TEXT NOT NULL
    9 actualizado TEXT NOT NULL`,
  promos: `10 id TEXT PRIMARY KEY
    10 codigo TEXT NOT NULL UNIQUE
    10 descuento REAL NOT NULL
    10 meses INTEGER NOT NULL
    10 vendedor_id TEXT REFERENCES vendedores(usuario_id) ON DELETE SET NULL
    10 comision REAL
    10 activo INTEGER NOT NULL DEFAULT 1
    10 caduca_en TEXT
    10 max_usos INTEGER
    10 creado_en TEXT NOT NULL
    13 tipo TEXT NOT NULL DEFAULT 'porcentaje'`,
  canjes_promo: `10 usuario_id TEXT PRIMARY KEY REFERENCES usuarios(id) ON DELETE CASCADE
    10 promo_id TEXT NOT NULL REFERENCES promos(id) ON DELETE CASCADE
    10 fecha TEXT NOT NULL`,
  carpetas: `11 id TEXT PRIMARY KEY
    11 usuario_id TEXT REFERENCES usuarios(id) ON DELETE CASCADE
    11 nombre TEXT NOT NULL
    11 color TEXT
    11 orden INTEGER NOT NULL DEFAULT 0
    11 creado TEXT NOT NULL
    11 actualizado TEXT NOT NULL`,
  carpeta_presentaciones: `11 carpeta_id TEXT NOT NULL REFERENCES carpetas(id) ON DELETE CASCADE
    11 presentacion_id TEXT NOT NULL REFERENCES presentaciones(id) ON DELETE CASCADE
    11 usuario_id TEXT`,
  retos: `12 id TEXT PRIMARY KEY
    12 token TEXT NOT NULL UNIQUE
    12 presentacion_id TEXT NOT NULL
    12 creado_por TEXT REFERENCES usuarios(id) ON DELETE SET NULL
    12 formato TEXT NOT NULL
    12 titulo TEXT NOT NULL
    12 preguntas TEXT NOT NULL
    12 revancha_de TEXT
    12 revancha TEXT
    12 creado TEXT NOT NULL
    12 caduca TEXT NOT NULL
    17 preguntas_de TEXT`,
  reto_jugadores: `12 id TEXT PRIMARY KEY
    12 reto_id TEXT NOT NULL REFERENCES retos(id) ON DELETE CASCADE
    12 token_hash TEXT NOT NULL UNIQUE
    12 nombre TEXT NOT NULL
    12 equipo TEXT
    12 respuestas TEXT NOT NULL DEFAULT '[]'
    12 puntos INTEGER NOT NULL DEFAULT 0
    12 racha INTEGER NOT NULL DEFAULT 0
    12 abierta_en INTEGER
    12 terminado INTEGER NOT NULL DEFAULT 0
    12 unido TEXT NOT NULL`,
  datos_cobro: `13 vendedor_id TEXT PRIMARY KEY REFERENCES vendedores(usuario_id) ON DELETE CASCADE
    13 titular TEXT NOT NULL
    13 metodo TEXT NOT NULL
    13 dato TEXT NOT NULL
    13 actualizado_en TEXT NOT NULL`,
  solicitudes_cobro: `13 id TEXT PRIMARY KEY
    13 vendedor_id TEXT NOT NULL REFERENCES vendedores(usuario_id) ON DELETE CASCADE
    13 importe REAL NOT NULL
    13 comisiones INTEGER NOT NULL
    13 estado TEXT NOT NULL CHECK (estado IN ('solicitada', 'pagada', 'rechazada'))
    13 titular TEXT NOT NULL
    13 metodo TEXT NOT NULL
    13 dato TEXT NOT NULL
    13 creada_en TEXT NOT NULL
    13 resuelta_en TEXT
    13 pagada_el TEXT
    13 referencia TEXT
    13 motivo TEXT`,
  fotos_votadas: `16 sesion_id TEXT NOT NULL
    16 participante_id TEXT NOT NULL
    16 diapositiva_id TEXT NOT NULL
    16 respuesta TEXT NOT NULL
    16 puntos INTEGER NOT NULL
    16 PRIMARY KEY (sesion_id, participante_id, diapositiva_id)
    16 FOREIGN KEY (sesion_id, participante_id, diapositiva_id) REFERENCES respuestas(sesion_id, participante_id, diapositiva_id) ON DELETE CASCADE`,
  juntados: `18 sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE
    18 diapositiva_id TEXT NOT NULL
    18 datos TEXT NOT NULL
    18 PRIMARY KEY (sesion_id, diapositiva_id)`,
  jugadas: `20 sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE
    20 diapositiva_id TEXT NOT NULL
    20 PRIMARY KEY (sesion_id, diapositiva_id)`,
  copias: `21 hash TEXT PRIMARY KEY
    21 datos BLOB NOT NULL`,
  trozos: `22 hash TEXT PRIMARY KEY
    22 datos BLOB NOT NULL`,
  trozos_copias: `22 copia TEXT NOT NULL REFERENCES copias(hash) ON DELETE CASCADE
    22 orden INTEGER NOT NULL
    22 en INTEGER NOT NULL
    22 trozo TEXT NOT NULL REFERENCES trozos(hash)
    22 PRIMARY KEY (copia, orden)`,
  ajustes: `14 clave TEXT PRIMARY KEY
    14 valor TEXT NOT NULL`,
}
/**
 * Each line is the version that brought the index, UNIQUE if it applies, and then what follows
 * CREATE INDEX in SQL. The version can't be lower than that of the table or of the columns it
 * names: comisiones_solicitud is 13 because solicitud_id only joins comisiones in 13, although the
 * table is from 6. Indexes that only give speed are not here; migrar.test.ts leaves them out of
 * its comparison by name, in SOLO_VELOCIDAD.
 */
const INDICES = `1 participantes_sesion ON participantes(sesion_id)
  1 preguntas_sesion ON preguntas_publico(sesion_id)
  2 liga_grupo ON liga(grupo_clave)
  3 participantes_token ON participantes(token)
  5 presentaciones_propietario ON presentaciones(propietario)
  5 sesiones_propietario ON sesiones(propietario)
  5 accesos_usuario ON accesos(usuario_id)
  5 compartidos_usuario ON compartidos(usuario_id)
  6 usuarios_referido_por ON usuarios(referido_por)
  6 visitas_ref_codigo ON visitas_ref(codigo)
  6 cobros_usuario ON cobros(usuario_id)
  6 comisiones_vendedor ON comisiones(vendedor_id)
  9 temas_usuario ON temas(usuario_id)
  10 canjes_promo_promo ON canjes_promo(promo_id)
  11 carpetas_usuario ON carpetas(usuario_id, orden)
  11 UNIQUE carpeta_presentaciones_unica ON carpeta_presentaciones(coalesce(usuario_id, ''), presentacion_id)
  11 carpeta_presentaciones_carpeta ON carpeta_presentaciones(carpeta_id)
  12 retos_creador ON retos(creado_por, creado)
  12 reto_jugadores_reto ON reto_jugadores(reto_id, unido)
  13 solicitudes_cobro_vendedor ON solicitudes_cobro(vendedor_id, creada_en)
  13 solicitudes_cobro_estado ON solicitudes_cobro(estado)
  13 comisiones_solicitud ON comisiones(solicitud_id)
  15 UNIQUE cobros_numero ON cobros(numero)
  21 sesiones_copia ON sesiones(copia)
  22 trozos_copias_trozo ON trozos_copias(trozo)`

/**
 * Keeps the definitions whose version is at most the one requested, in the order written. The
 * split cuts at the first space only and its group keeps the rest: '21 copia TEXT REFERENCES
 * copias(hash)' gives '21' and 'copia TEXT REFERENCES copias(hash)'. Since lines only accumulate,
 * a column that is dropped or redefined later can't be expressed here. Each definition has to fit
 * on one line, and a blank line would count as version 0, because Number('') is 0, and yield an
 * empty definition.
 */
const hasta = (version: number, lineas: string) =>
  lineas
    .split('\n')
    .map(linea => linea.trim().split(/ (.*)/))
    .flatMap(([v, definicion = '']) => (Number(v) <= version ? [definicion] : []))

/** Un archivo vacío tal como lo dejaba la versión pedida. */
export function archivoAntiguo(version: number, ruta = ':memory:') {
  // With the default path the database lives only as long as this connection, which is enough to
  // compare schemas. To open the result again with abrirBaseDatos it needs a path on disk, and one
  // without these tables, since the CREATE statements below have no IF NOT EXISTS.
  const db = new Sqlite(ruta)
  // Doesn't wait for the disk on each commit: a power cut could corrupt the file, which matters
  // little for one that a test throws away. It goes before the transaction because SQLite refuses
  // to change this setting inside one. It belongs to the connection and isn't stored in the file,
  // so whoever opens it later gets their own setting.
  db.pragma('synchronous = OFF')
  // In SQLite, creating tables and indexes and setting user_version are all transactional. So
  // everything is written in a single commit instead of one per statement, and if a definition
  // fails the file is left without half a schema. transaction() only returns a function; the
  // parentheses at the end run it.
  db.transaction(() => {
    // The order of the tables doesn't matter for their references: SQLite accepts a REFERENCES to
    // a table that doesn't exist yet and only looks for it when rows are written. That is why
    // comisiones can point to solicitudes_cobro, which comes further down.
    for (const [tabla, lineas] of Object.entries(TABLAS)) {
      // Version 6 is the exception that the lists can't express: there a payment required its
      // account and was deleted with it, while from 7 on the account may be null and the payment
      // stays. The comparison is with 6 exactly, as before it the table doesn't exist. Replacing
      // the text after filtering keeps the column in its place, and column order counts when
      // migrar.test.ts compares schemas.
      const columnas = hasta(version, lineas).map(c =>
        version === 6 && tabla === 'cobros' && c.startsWith('usuario_id')
          ? 'usuario_id TEXT NOT NULL REFERENCES usuarios(id) ON DELETE CASCADE'
          : c,
      )
      // A table with no lines yet is skipped, since CREATE TABLE needs at least one column:
      // version 3 has resultados_finales but not usuarios. At version 0 none is created. For
      // sesiones it gives 10 columns in version 1, 14 in 2, 15 in 5, 16 in 21 and 17 in 24.
      // Constraints such as PRIMARY KEY must stay last in their list, because SQLite doesn't
      // accept columns after them; hence moderacion, from 19, is written above a line from 1.
      if (columnas.length > 0) db.exec(`CREATE TABLE ${tabla} (${columnas.join()})`)
    }
    // Runs once all the tables exist, because an index, unlike a reference, needs its table
    // already created. The pattern also matches when UNIQUE is absent, with an empty group, so
    // INDEX always lands in the right place: 'UNIQUE cobros_numero ON cobros(numero)' becomes
    // 'UNIQUE INDEX cobros_numero ON cobros(numero)', and 'retos_creador ON …' becomes 'INDEX
    // retos_creador ON …'.
    for (const indice of hasta(version, INDICES))
      db.exec(`CREATE ${indice.replace(/^(UNIQUE )?/, '$1INDEX ')}`)
    db.pragma(`user_version = ${version}`)
  })()
  // It is returned open so that the caller can add rows, and the caller closes it before opening
  // the same path again. better-sqlite3 checks foreign keys by default, so those rows need their
  // parents first unless the check is turned off, as llenar does.
  return db
}
