/** Textos al azar que abren algo a quien los tiene: accesos, recuperaciones y enlaces. */
import { createHash, randomBytes } from 'node:crypto'

export const tokenAleatorio = (): string => randomBytes(32).toString('base64url')

/** Lo que se guarda de un token: con la base de datos en la mano no se entra en ninguna cuenta. */
export const hashToken = (token: string): string => createHash('sha256').update(token).digest('hex')
