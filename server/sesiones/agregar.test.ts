/*
 * Checks that results counted as answers arrive equal those counted from scratch. A repeatable
 * random sequence of answers, verdicts, merges, expulsions and wipes runs on one session, and
 * after each step `agregar` is compared with `deNuevo`, which goes through the stored answers
 * again.
 */
import { expect, test } from 'vitest'
import { crearAzar, hashTexto } from '#shared/azar'
import type { Diapositiva } from '#shared/diapositivas'
import { agregarResultados } from '../reglas/resultados/agregar'
import { agregar, respuestaVisible } from './agregar'
import { borrarResultados } from './charla'
import { empezar } from './flujo'
import { fusionarPalabras, moderarTexto } from './moderacion'
import { expulsar } from './personas'
import { sala, sondeo } from './sala-de-prueba'
import type { Sesion } from './sesion'

const base = { id: 'd', titulo: '', tiempo: null, puntos: 0 }
/**
 * Several words differ just in case, accent or ending, so random answers often meet in the same
 * count.
 */
const PALABRAS = ['Luz', 'luces', 'árbol', 'arbol', 'Mar', 'mares', 'sol', 'mierda']

/** Como si se contara todo por primera vez. */
const deNuevo = (s: Sesion, d: Diapositiva, revelar: boolean) =>
  agregarResultados(
    d,
    [...s.respuestasDe(d.id)].flatMap(([id, viva]) => {
      // An answer with nothing visible yet is left out, so pending texts do not count.
      const respuesta = respuestaVisible(viva)
      return respuesta ? { id, apodo: s.participantes.get(id)?.apodo ?? '—', respuesta } : []
    }),
    revelar,
    s.fusiones.get(d.id),
  )

test.each<Diapositiva>([
  { ...base, tipo: 'nube', maxPalabras: 3 },
  { ...base, tipo: 'abierta', maxCaracteres: 40 },
  { ...base, tipo: 'escribe', maxCaracteres: 40, aceptadas: ['luz', 'mar'] },
  sondeo('d'),
])('en «$tipo», lo contado según llega es lo mismo que contarlo todo otra vez', d => {
  // Seeding with the slide type gives the same sequence on each run, so a failure can be repeated.
  const azar = crearAzar(hashTexto(d.tipo))
  const una = <T>(lista: T[]) => lista[Math.floor(azar() * lista.length)] as T
  const { s, entrar, responde } = sala([d], { ajustes: { modoSeguro: true }, db: null })
  empezar(s)
  const pasos = {
    responder() {
      const p = entrar(`conexion-${azar()}`)
      const dichas = [una(PALABRAS), una(PALABRAS), una(PALABRAS)]
      if (d.tipo === 'nube') responde(p, { tipo: 'nube', palabras: dichas })
      else if (d.tipo === 'sondeo') responde(p, { tipo: 'sondeo', opciones: [una(['a', 'b'])] })
      else responde(p, { tipo: d.tipo, texto: dichas[0] })
    },
    moderar() {
      const textos = [...(s.textos.get(d.id)?.keys() ?? [])]
      // `una` returns undefined for an empty list, hence the length check. About four in five
      // texts are approved.
      if (textos.length) moderarTexto(s, una(textos), azar() < 0.8)
    },
    fusionar() {
      if (d.tipo === 'nube') fusionarPalabras(s, d.id, una(PALABRAS), una(PALABRAS))
    },
    expulsar() {
      const gente = [...s.participantes.keys()]
      if (gente.length) expulsar(s, una(gente))
    },
    borrar: () => borrarResultados(s),
  }
  const { responder, moderar, fusionar, expulsar: echar, borrar } = pasos
  // Weights out of 22: 8 answers, 12 verdicts, 1 merge and 1 expulsion. Verdicts lead because a
  // cloud answer can bring up to three texts.
  const mezcla = [...Array(8).fill(responder), ...Array(12).fill(moderar), fusionar, echar]
  for (let i = 0; i < 400; i++) {
    // Wipes fall at 149 and 299, leaving 100 steps for the session to fill up again.
    if (i % 150 === 149) borrar()
    else una(mezcla)()
    for (const revelar of [false, true]) {
      const contado = agregar(s, d, revelar)
      expect(contado).toEqual(deNuevo(s, d, revelar))
      // Asking again without changes must return the same object, not an equal copy.
      expect(agregar(s, d, revelar)).toBe(contado)
    }
  }
  // Guards against a run that passes because hardly anything was left to count.
  expect(s.respuestasDe(d.id).size).toBeGreaterThan(10)
})
