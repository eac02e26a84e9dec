import express, { Router } from 'express'
import type { BaseDatos } from '../db/base-datos'
import { responderFallo } from './fallos'

/** Todo lo que cuelga de /api, en el orden en que una petición lo recorre. */
export function crearApi(_db: BaseDatos) {
  const api = Router()
  api.use(express.json())
  api.use(responderFallo)
  return api
}
