/** Ids públicos que no dicen de quién es algo: los móviles saben quién lleva cada id de participante. */
import { createHash, randomBytes } from 'node:crypto'
import type { Diapositiva } from '#shared/diapositivas'

/** Nueva en cada arranque: sin ella, cualquiera podría calcular el id de los demás. */
const SAL = randomBytes(16).toString('hex')

export const idDibujo = (diapositivaId: string, participanteId: string): string =>
  `dib-${createHash('sha256')
    .update(`${SAL}|${diapositivaId}|${participanteId}`)
    .digest()
    .readUIntBE(0, 6)
    .toString(36)}`

export const idAutor = (d: Diapositiva, participanteId: string): string =>
  d.anonima ? idDibujo(d.id, participanteId) : participanteId
