/** Dónde cae en la pizarra la nota de quien ha elegido una zona y no un punto: donde tape menos a las demás. */
import type { Punto, ZonaPizarra } from '#shared/geometria'
import { NOTA } from '#shared/pizarra'

/** Entre cuántos sitios al azar se elige el mejor, cuando ya no cabe ninguna más sin tapar. */
const SITIOS_AL_AZAR = 30
/** Lo que ocupa el de la zona, encima de sus notas. */
const NOMBRE = 0.1
/** Con más, las notas se ven menudas y da igual cuál tape a cuál. */
const MULTITUD = 60

export function huecoEn(zona: ZonaPizarra, puestas: Iterable<Punto>): Punto {
  const nombre = Math.min(NOMBRE, zona.alto / 3)
  const alto = zona.alto - nombre
  const columnas = Math.max(1, Math.floor(zona.ancho / NOTA.ancho))
  const filas = Math.max(1, Math.floor(alto / NOTA.alto))
  const sitio = (columna: number, fila: number) => ({
    x: zona.x + (zona.ancho * (columna + 0.5)) / columnas,
    y: zona.y + nombre + (alto * (fila + 0.5)) / filas,
  })
  const entre = (cuantas: number, margen = 0) => Math.random() * (cuantas - 1 + 2 * margen) - margen
  const notas: Punto[] = []
  for (const nota of puestas)
    if (notas.push(nota) >= MULTITUD) return sitio(entre(columnas, 0.3), entre(filas, 0.3))

  /** Cuántas notas caben hasta la más cercana. */
  const holgura = (p: Punto) =>
    Math.min(...notas.map(n => Math.max(Math.abs(n.x - p.x) / NOTA.ancho, Math.abs(n.y - p.y) / NOTA.alto)))
  const masLibre = (sitios: Punto[]) => sitios.reduce((a, b) => (holgura(b) > holgura(a) ? b : a))
  const casillas = Array.from({ length: columnas * filas }, (_, i) =>
    sitio(i % columnas, Math.floor(i / columnas)),
  )
  const casilla = masLibre(casillas)
  return holgura(casilla) > 0.9
    ? casilla
    : masLibre(Array.from({ length: SITIOS_AL_AZAR }, () => sitio(entre(columnas), entre(filas))))
}
