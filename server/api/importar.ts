/*
 * Turns pasted text into slides and returns them without saving, after refusing blank or oversized
 * input.
 */
import type { Router } from 'express'
import { comoRegistro } from '#shared/textos'
import { ErrorHttp, ErrorValidacion } from '../errores'
import { importar } from '../importar/importar'

const MAX_TEXTO = 500_000

/** De un texto pegado a diapositivas, para mirarlas antes de crear nada. */
export function rutasImportar(rutas: Router) {
  rutas.post('/importar', async (req, res) => {
    const { texto, formato } = comoRegistro(req.body)
    if (typeof texto !== 'string' || !texto.trim())
      throw new ErrorValidacion('Pega el texto o el CSV que quieres importar.')
    // Measured before any parsing: 500,000 characters pass, 500,001 get a 413.
    if (texto.length > MAX_TEXTO) throw new ErrorHttp(413, 'demasiado_grande', 'El texto es demasiado largo.')
    res.json(await importar(texto, formato))
  })
}
