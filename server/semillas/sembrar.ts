/** Las presentaciones de la casa: la demo y las plantillas, que cada arranque deja al día. */
import { AJUSTES_POR_DEFECTO, esDeLaCasa, ID_DEMO, type Presentacion } from '#shared/presentaciones'
import type { BaseDatos } from '../db/base-datos'
import { ponerCodigos } from '../validacion/codigos'
import { busquedaTesoro } from './busqueda-tesoro'
import { cazaFotos } from './caza-fotos'
import { cierreCurso } from './cierre-curso'
import { clase } from './clase'
import { cumpleanos } from './cumpleanos'
import { demo } from './demo'
import { encuesta } from './encuesta'
import { evento } from './evento'
import { formacion } from './formacion'
import { inicioCurso } from './inicio-curso'
import { preguntas } from './preguntas'
import { repaso } from './repaso'
import { retro } from './retro'
import { reunion } from './reunion'
import { rompehielos } from './rompehielos'
import type { Semilla } from './semilla'
import { viaje } from './viaje'

/** En el orden en que salen en la biblioteca. */
const SEMILLAS: Semilla[] = [
  demo,
  rompehielos,
  retro,
  repaso,
  encuesta,
  preguntas,
  reunion,
  viaje,
  clase,
  formacion,
  evento,
  inicioCurso,
  cierreCurso,
  cumpleanos,
  busquedaTesoro,
  cazaFotos,
]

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

function refrescar(db: BaseDatos, semilla: Presentacion, guardada: Presentacion) {
  const { creadaEn, actualizadaEn } = guardada
  // Sobre las mismas claves y en su orden: se comparan los textos.
  const nueva = { ...semilla, creadaEn, actualizadaEn }
  ponerCodigos(nueva.diapositivas, guardada.diapositivas)
  if (JSON.stringify(nueva) !== JSON.stringify(guardada))
    db.guardarPresentacion({ ...nueva, actualizadaEn: semilla.actualizadaEn })
}
