/** Las presentaciones de la casa: la demo y las plantillas, que cada arranque deja al día. */
import { AJUSTES_POR_DEFECTO, ID_DEMO, type Presentacion } from '#shared/presentaciones'
import type { BaseDatos } from '../db/base-datos'
import { ponerCodigos } from '../validacion/codigos'
import { demo } from './demo'
import type { Semilla } from './semilla'

const SEMILLAS: Semilla[] = [demo]

/** Copias nuevas en cada llamada, con códigos de pista recién sorteados. */
export const semillas = (ahora: string): Presentacion[] =>
  SEMILLAS.map(({ ajustes, ...semilla }) => {
    const p: Presentacion = structuredClone({
      ...semilla,
      ajustes: { ...AJUSTES_POR_DEFECTO, ...ajustes },
      creadaEn: ahora,
      actualizadaEn: ahora,
      ...(semilla.id === ID_DEMO ? { demo: true } : { plantilla: true }),
    })
    ponerCodigos(p.diapositivas)
    return p
  })

/** Añade las que faltan y rehace las que han cambiado; lo que es de una persona no se toca. */
export function sembrar(db: BaseDatos) {
  const ahora = new Date().toISOString()
  db.tx(() => {
    for (const semilla of semillas(ahora)) {
      const guardada = db.obtenerPresentacion(semilla.id)
      if (!guardada) db.guardarPresentacion(semilla)
      else if (esDeLaCasa(guardada) && db.propietarioDe(guardada.id) === null)
        refrescar(db, semilla, guardada)
    }
  })
}

const esDeLaCasa = (p: Presentacion) => (p.plantilla || p.demo) && !p.plantillaPropia

function refrescar(db: BaseDatos, semilla: Presentacion, guardada: Presentacion) {
  const { creadaEn, actualizadaEn } = guardada
  // Sobre las mismas claves y en su orden: se comparan los textos.
  const nueva = { ...semilla, creadaEn, actualizadaEn }
  ponerCodigos(nueva.diapositivas, guardada.diapositivas)
  if (JSON.stringify(nueva) !== JSON.stringify(guardada))
    db.guardarPresentacion({ ...nueva, actualizadaEn: semilla.actualizadaEn })
}
