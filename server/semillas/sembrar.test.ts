import { expect, test, vi } from 'vitest'
import type { Presentacion } from '#shared/presentaciones'
import { abrirBaseDatos } from '../db/base-datos'
import { normalizarPresentacion } from '../validacion/presentaciones'
import { sembrar, semillas } from './sembrar'

/** Lo que cambia en cualquier copia. */
const fijo = ({ id, creadaEn, actualizadaEn, plantilla, demo, ...p }: Presentacion) => ({
  ...p,
  diapositivas: p.diapositivas.map(d =>
    d.tipo === 'busqueda' ? { ...d, pistas: d.pistas.map(pista => ({ ...pista, codigo: '' })) } : d,
  ),
})

test.each(semillas('2026-01-01T00:00:00.000Z'))('guardar una copia de «$titulo» no la cambia', p => {
  expect(fijo(normalizarPresentacion(JSON.parse(JSON.stringify(p))))).toEqual(fijo(p))
})
