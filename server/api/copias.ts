/** Copias de una presentación: a un archivo, desde un archivo, duplicada o guardada como plantilla. */
import type { Router } from 'express'
import { nanoid } from 'nanoid'
import { MAX_LETRAS } from '#shared/limites'
import type { Presentacion } from '#shared/presentaciones'
import { comoRegistro, cortar, esRegistro } from '#shared/textos'
import type { BaseDatos } from '../db/base-datos'
import { ErrorValidacion } from '../errores'
import { regenerarCodigos } from '../validacion/codigos'
import { normalizarPresentacion } from '../validacion/presentaciones'
import type { Acceso } from './acceso'
import { estrenar } from './carpetas'
import { descargar, nombreArchivo } from './descargas'
import { usuarioDe } from './puerta'

export function rutasCopias(rutas: Router, db: BaseDatos, { presentacionConAcceso, cabeOtra }: Acceso) {
  rutas.post('/presentaciones/importar', (req, res) => {
    // The plan limit comes first, so a full account is told about its plan without its file being
    // read or checked.
    cabeOtra(res)
    estrenar(db, req, res, normalizarPresentacion(leerArchivo(req.body)))
  })

  rutas.get('/presentaciones/:id/exportar', (req, res) => {
    const { p } = presentacionConAcceso(req, res)
    // A title that yields no usable file name falls back to a fixed word, so the name is never
    // left blank after the prefix.
    descargar(res, `velmot-${nombreArchivo(p.titulo) || 'presentacion'}.json`)
    res.json(sinMarcasSistema(p))
  })

  rutas.post('/presentaciones/:id/duplicar', (req, res) => {
    const { p } = presentacionConAcceso(req, res)
    // Access is checked before the plan limit, so someone without access doesn't get an answer
    // about their plan instead.
    cabeOtra(res)
    // Copies of templates and of the demo keep their title; others gain the suffix, and the result
    // is cut to the title limit.
    const titulo = p.plantilla || p.demo ? p.titulo : cortar(`${p.titulo} (copia)`, MAX_LETRAS.presentacion)
    // Passing the original's id lets the copy land in the same folder when the request names none.
    estrenar(db, req, res, copiar(p, titulo), p.id)
  })

  rutas.post('/presentaciones/:id/plantilla', (req, res) => {
    const { p } = presentacionConAcceso(req, res)
    const { titulo = '' } = comoRegistro(req.body)
    if (typeof titulo !== 'string') throw new ErrorValidacion('«titulo» debe ser un texto.')
    cabeOtra(res)
    // The marks go after the spread because copiar removes them. A blank title falls back to the
    // presentation's own.
    const plantilla: Presentacion = {
      ...conDiapositivasNuevas(copiar(p, cortar(titulo.trim() || p.titulo, MAX_LETRAS.presentacion))),
      plantilla: true,
      plantillaPropia: true,
    }
    // Saved directly and not through estrenar, so a new template isn't filed in a folder.
    res.status(201).json(db.guardarPresentacion(plantilla, usuarioDe(res)?.id))
  })
}

/** Lo que guarda `exportar`, también dentro de otro registro. */
function leerArchivo(cuerpo: unknown): unknown {
  const dado = comoRegistro(cuerpo)
  // A wrapped presentation is opened only when the outer object has no slide list of its own. If
  // both levels have one, the outer wins.
  const p = esRegistro(dado.presentacion) && !Array.isArray(dado.diapositivas) ? dado.presentacion : dado
  if (!Array.isArray(p.diapositivas))
    throw new ErrorValidacion('Ese archivo no parece una presentación de Velmot.')
  return p
}

/**
 * Works on a shallow copy, since deleting from p itself would strip the marks from the caller's
 * object.
 */
function sinMarcasSistema(p: Presentacion): Presentacion {
  const limpia = { ...p }
  for (const marca of ['plantilla', 'plantillaPropia', 'demo'] as const) delete limpia[marca]
  return limpia
}

/**
 * The new id, title and dates come after the spread so that they replace the original's. Both
 * dates are the same instant.
 */
function copiar(p: Presentacion, titulo: string): Presentacion {
  const ahora = new Date().toISOString()
  return {
    ...regenerarCodigos(sinMarcasSistema(p)),
    id: nanoid(12),
    titulo,
    creadaEn: ahora,
    actualizadaEn: ahora,
  }
}

/** Con ids nuevos, y cada enlace entre diapositivas apuntando a la misma. */
function conDiapositivasNuevas(p: Presentacion): Presentacion {
  // The whole map is built before any slide is rewritten, because a link may point to a later
  // slide. If a becomes x and b becomes y, a slide a linked to b ends up as x linked to y.
  const ids = new Map(p.diapositivas.map(d => [d.id, nanoid(10)]))
  // An id outside this presentation has no entry and is kept as it was.
  const nuevo = (id: string) => ids.get(id) ?? id
  return {
    ...p,
    diapositivas: p.diapositivas.map(d => ({
      ...d,
      id: nuevo(d.id),
      ...(d.vinculadaA && { vinculadaA: nuevo(d.vinculadaA) }),
    })),
  }
}
