/** La posición en la lista es la versión del archivo: lo escrito no se toca, solo se añade al final. */
export const MIGRACIONES = [
  // 1: presentaciones y sesiones
  `CREATE TABLE presentaciones (
     id TEXT PRIMARY KEY,
     titulo TEXT NOT NULL,
     tipo TEXT NOT NULL,
     emoji TEXT NOT NULL,
     datos TEXT NOT NULL,
     plantilla INTEGER NOT NULL DEFAULT 0,
     demo INTEGER NOT NULL DEFAULT 0,
     creada_en TEXT NOT NULL,
     actualizada_en TEXT NOT NULL
   );
   CREATE TABLE sesiones (
     id TEXT PRIMARY KEY,
     pin TEXT NOT NULL,
     presentacion_id TEXT NOT NULL,
     titulo TEXT NOT NULL,
     tipo TEXT NOT NULL,
     modo TEXT NOT NULL,
     presentacion TEXT NOT NULL,
     equipos TEXT NOT NULL DEFAULT '[]',
     empezada_en TEXT NOT NULL,
     terminada_en TEXT
   );
   CREATE TABLE participantes (
     id TEXT PRIMARY KEY,
     sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE,
     apodo TEXT NOT NULL,
     avatar TEXT NOT NULL,
     equipo_id TEXT,
     puntos INTEGER NOT NULL DEFAULT 0,
     aciertos INTEGER NOT NULL DEFAULT 0,
     expulsado INTEGER NOT NULL DEFAULT 0,
     unido_en TEXT NOT NULL
   );
   CREATE INDEX participantes_sesion ON participantes(sesion_id);
   CREATE TABLE respuestas (
     sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE,
     participante_id TEXT NOT NULL,
     diapositiva_id TEXT NOT NULL,
     indice INTEGER NOT NULL,
     respuesta TEXT NOT NULL,
     correcta INTEGER,
     puntos INTEGER NOT NULL DEFAULT 0,
     tiempo_ms INTEGER NOT NULL,
     creada_en TEXT NOT NULL,
     PRIMARY KEY (sesion_id, participante_id, diapositiva_id)
   );
   CREATE TABLE preguntas_publico (
     id TEXT PRIMARY KEY,
     sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE,
     participante_id TEXT,
     texto TEXT NOT NULL,
     anonima INTEGER NOT NULL DEFAULT 0,
     votos INTEGER NOT NULL DEFAULT 0,
     estado TEXT NOT NULL DEFAULT 'visible',
     creada_en TEXT NOT NULL
   );
   CREATE INDEX preguntas_sesion ON preguntas_publico(sesion_id);`,

  // 2: modos de juego y ligas
  `ALTER TABLE sesiones ADD COLUMN juego TEXT NOT NULL DEFAULT 'clasico';
   ALTER TABLE sesiones ADD COLUMN grupo TEXT;
   ALTER TABLE sesiones ADD COLUMN comodines INTEGER NOT NULL DEFAULT 0;
   ALTER TABLE sesiones ADD COLUMN estado_juego TEXT;
   ALTER TABLE participantes ADD COLUMN insignias TEXT NOT NULL DEFAULT '[]';
   CREATE TABLE liga (
     grupo_clave TEXT NOT NULL,
     grupo TEXT NOT NULL,
     sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE,
     apodo_clave TEXT NOT NULL,
     apodo TEXT NOT NULL,
     avatar TEXT NOT NULL,
     puntos INTEGER NOT NULL DEFAULT 0,
     ganador INTEGER NOT NULL DEFAULT 0,
     insignias TEXT NOT NULL DEFAULT '[]',
     creada_en TEXT NOT NULL,
     PRIMARY KEY (grupo_clave, sesion_id, apodo_clave)
   );
   CREATE INDEX liga_grupo ON liga(grupo_clave);`,

  // 3: informe personal y resultados finales
  `ALTER TABLE participantes ADD COLUMN token TEXT;
   CREATE INDEX participantes_token ON participantes(token);
   CREATE TABLE resultados_finales (
     sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE,
     diapositiva_id TEXT NOT NULL,
     indice INTEGER NOT NULL,
     respuestas INTEGER NOT NULL DEFAULT 0,
     acierto REAL,
     resultados TEXT NOT NULL,
     PRIMARY KEY (sesion_id, diapositiva_id)
   );`,

  // 4: formulario de entrada
  'ALTER TABLE participantes ADD COLUMN datos TEXT;',

  // 5: cuentas
  `CREATE TABLE usuarios (
     id TEXT PRIMARY KEY,
     nombre TEXT NOT NULL,
     correo TEXT NOT NULL UNIQUE,
     uso TEXT NOT NULL,
     plan TEXT NOT NULL DEFAULT 'gratis',
     facturacion TEXT NOT NULL DEFAULT 'mensual',
     clave TEXT NOT NULL,
     creado_en TEXT NOT NULL,
     bienvenida_hecha INTEGER NOT NULL DEFAULT 0
   );
   CREATE TABLE accesos (
     token_hash TEXT PRIMARY KEY,
     usuario_id TEXT NOT NULL REFERENCES usuarios(id) ON DELETE CASCADE,
     creado_en TEXT NOT NULL,
     caduca_en TEXT NOT NULL
   );
   CREATE INDEX accesos_usuario ON accesos(usuario_id);
   CREATE TABLE recuperaciones (
     token_hash TEXT PRIMARY KEY,
     usuario_id TEXT NOT NULL REFERENCES usuarios(id) ON DELETE CASCADE,
     caduca_en TEXT NOT NULL
   );
   ALTER TABLE presentaciones ADD COLUMN propietario TEXT;
   CREATE INDEX presentaciones_propietario ON presentaciones(propietario);
   ALTER TABLE sesiones ADD COLUMN propietario TEXT;
   CREATE INDEX sesiones_propietario ON sesiones(propietario);
   CREATE TABLE compartidos (
     presentacion_id TEXT NOT NULL REFERENCES presentaciones(id) ON DELETE CASCADE,
     usuario_id TEXT NOT NULL REFERENCES usuarios(id) ON DELETE CASCADE,
     rol TEXT NOT NULL,
     creado_en TEXT NOT NULL,
     PRIMARY KEY (presentacion_id, usuario_id)
   );
   CREATE INDEX compartidos_usuario ON compartidos(usuario_id);
   CREATE TABLE enlaces_resultados (
     sesion_id TEXT PRIMARY KEY REFERENCES sesiones(id) ON DELETE CASCADE,
     token TEXT NOT NULL UNIQUE,
     creado_en TEXT NOT NULL
   );`,

  // 6: papeles y vendedores; la cuenta más antigua administra
  `ALTER TABLE usuarios ADD COLUMN rol TEXT NOT NULL DEFAULT 'cliente';
   ALTER TABLE usuarios ADD COLUMN referido_por TEXT;
   CREATE INDEX usuarios_referido_por ON usuarios(referido_por);
   UPDATE usuarios SET rol = 'admin'
     WHERE rowid = (SELECT rowid FROM usuarios ORDER BY creado_en, rowid LIMIT 1);
   CREATE TABLE vendedores (
     usuario_id TEXT PRIMARY KEY REFERENCES usuarios(id) ON DELETE CASCADE,
     codigo TEXT NOT NULL UNIQUE,
     comision REAL NOT NULL,
     activo INTEGER NOT NULL DEFAULT 1,
     creado_en TEXT NOT NULL
   );
   CREATE TABLE visitas_ref (
     id INTEGER PRIMARY KEY AUTOINCREMENT,
     codigo TEXT NOT NULL,
     fecha TEXT NOT NULL
   );
   CREATE INDEX visitas_ref_codigo ON visitas_ref(codigo);
   CREATE TABLE cobros (
     id TEXT PRIMARY KEY,
     usuario_id TEXT NOT NULL REFERENCES usuarios(id) ON DELETE CASCADE,
     plan TEXT NOT NULL,
     facturacion TEXT NOT NULL,
     importe REAL NOT NULL,
     fecha TEXT NOT NULL,
     simulado INTEGER NOT NULL DEFAULT 1
   );
   CREATE INDEX cobros_usuario ON cobros(usuario_id);
   CREATE TABLE comisiones (
     id TEXT PRIMARY KEY,
     vendedor_id TEXT NOT NULL REFERENCES vendedores(usuario_id) ON DELETE CASCADE,
     cobro_id TEXT NOT NULL REFERENCES cobros(id) ON DELETE CASCADE,
     cliente_id TEXT NOT NULL,
     importe REAL NOT NULL,
     fecha TEXT NOT NULL,
     pagada_en TEXT
   );
   CREATE INDEX comisiones_vendedor ON comisiones(vendedor_id);`,

  // 7: un cobro sobrevive a su cuenta. Las comisiones viejas caen antes: si no, se irían en cascada.
  `CREATE TABLE cobros_nueva (
     id TEXT PRIMARY KEY,
     usuario_id TEXT REFERENCES usuarios(id) ON DELETE SET NULL,
     plan TEXT NOT NULL,
     facturacion TEXT NOT NULL,
     importe REAL NOT NULL,
     fecha TEXT NOT NULL,
     simulado INTEGER NOT NULL DEFAULT 1
   );
   INSERT INTO cobros_nueva (id, usuario_id, plan, facturacion, importe, fecha, simulado)
     SELECT id, usuario_id, plan, facturacion, importe, fecha, simulado FROM cobros ORDER BY rowid;
   CREATE TABLE comisiones_nueva (
     id TEXT PRIMARY KEY,
     vendedor_id TEXT NOT NULL REFERENCES vendedores(usuario_id) ON DELETE CASCADE,
     cobro_id TEXT NOT NULL REFERENCES cobros_nueva(id) ON DELETE CASCADE,
     cliente_id TEXT NOT NULL,
     importe REAL NOT NULL,
     fecha TEXT NOT NULL,
     pagada_en TEXT
   );
   INSERT INTO comisiones_nueva (id, vendedor_id, cobro_id, cliente_id, importe, fecha, pagada_en)
     SELECT id, vendedor_id, cobro_id, cliente_id, importe, fecha, pagada_en FROM comisiones ORDER BY rowid;
   DROP TABLE comisiones;
   DROP TABLE cobros;
   ALTER TABLE cobros_nueva RENAME TO cobros;
   ALTER TABLE comisiones_nueva RENAME TO comisiones;
   CREATE INDEX cobros_usuario ON cobros(usuario_id);
   CREATE INDEX comisiones_vendedor ON comisiones(vendedor_id);`,

  // 8: valoraciones de la sala
  `CREATE TABLE valoraciones (
     sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE,
     participante_id TEXT NOT NULL,
     estrellas INTEGER NOT NULL CHECK (estrellas BETWEEN 1 AND 5),
     comentario TEXT,
     creada_en TEXT NOT NULL,
     PRIMARY KEY (sesion_id, participante_id)
   );`,

  // 9: temas propios
  `CREATE TABLE temas (
     id TEXT PRIMARY KEY,
     usuario_id TEXT REFERENCES usuarios(id) ON DELETE CASCADE,
     nombre TEXT NOT NULL,
     marca TEXT NOT NULL,
     creado TEXT NOT NULL,
     actualizado TEXT NOT NULL
   );
   CREATE INDEX temas_usuario ON temas(usuario_id);`,

  // 10: promociones
  `CREATE TABLE promos (
     id TEXT PRIMARY KEY,
     codigo TEXT NOT NULL UNIQUE,
     descuento REAL NOT NULL,
     meses INTEGER NOT NULL,
     vendedor_id TEXT REFERENCES vendedores(usuario_id) ON DELETE SET NULL,
     comision REAL,
     activo INTEGER NOT NULL DEFAULT 1,
     caduca_en TEXT,
     max_usos INTEGER,
     creado_en TEXT NOT NULL
   );
   CREATE TABLE canjes_promo (
     usuario_id TEXT PRIMARY KEY REFERENCES usuarios(id) ON DELETE CASCADE,
     promo_id TEXT NOT NULL REFERENCES promos(id) ON DELETE CASCADE,
     fecha TEXT NOT NULL
   );
   CREATE INDEX canjes_promo_promo ON canjes_promo(promo_id);
   ALTER TABLE cobros ADD COLUMN bruto REAL;
   ALTER TABLE cobros ADD COLUMN promo_id TEXT;
   ALTER TABLE usuarios ADD COLUMN referido_en TEXT;`,

  // 11: carpetas. Sin cuentas, la cuenta es NULL, que en un índice único nunca se repite: cuenta como ''.
  `CREATE TABLE carpetas (
     id TEXT PRIMARY KEY,
     usuario_id TEXT REFERENCES usuarios(id) ON DELETE CASCADE,
     nombre TEXT NOT NULL,
     color TEXT,
     orden INTEGER NOT NULL DEFAULT 0,
     creado TEXT NOT NULL,
     actualizado TEXT NOT NULL
   );
   CREATE INDEX carpetas_usuario ON carpetas(usuario_id, orden);
   CREATE TABLE carpeta_presentaciones (
     carpeta_id TEXT NOT NULL REFERENCES carpetas(id) ON DELETE CASCADE,
     presentacion_id TEXT NOT NULL REFERENCES presentaciones(id) ON DELETE CASCADE,
     usuario_id TEXT
   );
   CREATE UNIQUE INDEX carpeta_presentaciones_unica
     ON carpeta_presentaciones(coalesce(usuario_id, ''), presentacion_id);
   CREATE INDEX carpeta_presentaciones_carpeta ON carpeta_presentaciones(carpeta_id);`,

  // 12: retos
  `CREATE TABLE retos (
     id TEXT PRIMARY KEY,
     token TEXT NOT NULL UNIQUE,
     presentacion_id TEXT NOT NULL,
     creado_por TEXT REFERENCES usuarios(id) ON DELETE SET NULL,
     formato TEXT NOT NULL,
     titulo TEXT NOT NULL,
     preguntas TEXT NOT NULL,
     revancha_de TEXT,
     revancha TEXT,
     creado TEXT NOT NULL,
     caduca TEXT NOT NULL
   );
   CREATE INDEX retos_creador ON retos(creado_por, creado);
   CREATE TABLE reto_jugadores (
     id TEXT PRIMARY KEY,
     reto_id TEXT NOT NULL REFERENCES retos(id) ON DELETE CASCADE,
     token_hash TEXT NOT NULL UNIQUE,
     nombre TEXT NOT NULL,
     equipo TEXT,
     respuestas TEXT NOT NULL DEFAULT '[]',
     puntos INTEGER NOT NULL DEFAULT 0,
     racha INTEGER NOT NULL DEFAULT 0,
     abierta_en INTEGER,
     terminado INTEGER NOT NULL DEFAULT 0,
     unido TEXT NOT NULL
   );
   CREATE INDEX reto_jugadores_reto ON reto_jugadores(reto_id, unido);`,

  // 13: cobros de los vendedores
  `ALTER TABLE promos ADD COLUMN tipo TEXT NOT NULL DEFAULT 'porcentaje';
   CREATE TABLE datos_cobro (
     vendedor_id TEXT PRIMARY KEY REFERENCES vendedores(usuario_id) ON DELETE CASCADE,
     titular TEXT NOT NULL,
     metodo TEXT NOT NULL,
     dato TEXT NOT NULL,
     actualizado_en TEXT NOT NULL
   );
   CREATE TABLE solicitudes_cobro (
     id TEXT PRIMARY KEY,
     vendedor_id TEXT NOT NULL REFERENCES vendedores(usuario_id) ON DELETE CASCADE,
     importe REAL NOT NULL,
     comisiones INTEGER NOT NULL,
     estado TEXT NOT NULL CHECK (estado IN ('solicitada', 'pagada', 'rechazada')),
     titular TEXT NOT NULL,
     metodo TEXT NOT NULL,
     dato TEXT NOT NULL,
     creada_en TEXT NOT NULL,
     resuelta_en TEXT,
     pagada_el TEXT,
     referencia TEXT,
     motivo TEXT
   );
   CREATE INDEX solicitudes_cobro_vendedor ON solicitudes_cobro(vendedor_id, creada_en);
   CREATE INDEX solicitudes_cobro_estado ON solicitudes_cobro(estado);
   ALTER TABLE comisiones ADD COLUMN solicitud_id TEXT REFERENCES solicitudes_cobro(id) ON DELETE SET NULL;
   CREATE INDEX comisiones_solicitud ON comisiones(solicitud_id);`,

  // 14: anulaciones, cuentas eliminadas y ajustes de este archivo
  `ALTER TABLE cobros ADD COLUMN anulado_en TEXT;
   ALTER TABLE comisiones ADD COLUMN anulada_en TEXT;
   ALTER TABLE comisiones ADD COLUMN revisar TEXT;
   ALTER TABLE usuarios ADD COLUMN eliminada_en TEXT;
   ALTER TABLE usuarios ADD COLUMN ip_registro TEXT;
   ALTER TABLE usuarios ADD COLUMN ip_ultima TEXT;
   CREATE TABLE ajustes (
     clave TEXT PRIMARY KEY,
     valor TEXT NOT NULL
   );`,

  // 15: número de factura
  `ALTER TABLE cobros ADD COLUMN numero INTEGER;
   UPDATE cobros SET numero = orden.n
     FROM (SELECT rowid AS fila, row_number() OVER (ORDER BY rowid) AS n FROM cobros) AS orden
     WHERE cobros.rowid = orden.fila;
   CREATE UNIQUE INDEX cobros_numero ON cobros(numero);`,

  // 16: los votos de las fotos, aparte de sus imágenes
  `CREATE TABLE fotos_votadas (
     sesion_id TEXT NOT NULL,
     participante_id TEXT NOT NULL,
     diapositiva_id TEXT NOT NULL,
     respuesta TEXT NOT NULL,
     puntos INTEGER NOT NULL,
     PRIMARY KEY (sesion_id, participante_id, diapositiva_id),
     FOREIGN KEY (sesion_id, participante_id, diapositiva_id)
       REFERENCES respuestas(sesion_id, participante_id, diapositiva_id) ON DELETE CASCADE
   );`,

  // 17: las revanchas comparten preguntas
  `ALTER TABLE retos ADD COLUMN preguntas_de TEXT;
   DROP INDEX IF EXISTS retos_enlace;`,

  // 18: las palabras y notas que juntó quien presentaba, desde que las junta
  `CREATE TABLE juntados (
     sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE,
     diapositiva_id TEXT NOT NULL,
     datos TEXT NOT NULL,
     PRIMARY KEY (sesion_id, diapositiva_id)
   );`,

  // 19: en modo seguro, lo decidido de cada texto
  'ALTER TABLE respuestas ADD COLUMN moderacion TEXT;',

  // 20: qué diapositivas se jugaron, aunque la sala no llegue a cerrarse
  `CREATE TABLE jugadas (
     sesion_id TEXT NOT NULL REFERENCES sesiones(id) ON DELETE CASCADE,
     diapositiva_id TEXT NOT NULL,
     PRIMARY KEY (sesion_id, diapositiva_id)
   );`,

  // 21: las sesiones de una misma presentación comparten su copia, que se va con la última
  `CREATE TABLE copias (
     hash TEXT PRIMARY KEY,
     datos BLOB NOT NULL
   );
   ALTER TABLE sesiones ADD COLUMN copia TEXT REFERENCES copias(hash);
   CREATE INDEX sesiones_copia ON sesiones(copia);
   CREATE TRIGGER copia_sin_sesiones AFTER DELETE ON sesiones
     WHEN NOT EXISTS (SELECT 1 FROM sesiones WHERE copia = OLD.copia)
     BEGIN
       DELETE FROM copias WHERE hash = OLD.copia;
     END;`,

  // 22: las fotos de las copias, aparte: cada una está una vez, y se va con la última copia que la usa
  `CREATE TABLE trozos (
     hash TEXT PRIMARY KEY,
     datos BLOB NOT NULL
   );
   CREATE TABLE trozos_copias (
     copia TEXT NOT NULL REFERENCES copias(hash) ON DELETE CASCADE,
     orden INTEGER NOT NULL,
     en INTEGER NOT NULL,
     trozo TEXT NOT NULL REFERENCES trozos(hash),
     PRIMARY KEY (copia, orden)
   );
   CREATE INDEX trozos_copias_trozo ON trozos_copias(trozo);
   CREATE TRIGGER trozo_sin_copias AFTER DELETE ON trozos_copias
     WHEN NOT EXISTS (SELECT 1 FROM trozos_copias WHERE trozo = OLD.trozo)
     BEGIN
       DELETE FROM trozos WHERE hash = OLD.trozo;
     END;`,

  // 23: en qué puesto acabó cada cual, si no lo dicen sus puntos
  'ALTER TABLE participantes ADD COLUMN puesto INTEGER;',

  // 24: cómo quedaron los equipos en el podio
  'ALTER TABLE sesiones ADD COLUMN marcador_equipos TEXT;',
]
