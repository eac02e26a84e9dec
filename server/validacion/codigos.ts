/** Los códigos impresos en los QR de una búsqueda. Quien los pegó por el edificio no puede perderlos al guardar. */
import { customAlphabet } from 'nanoid'
import { ALFABETO_CODIGO, esCodigoPista, LONGITUD_CODIGO } from '#shared/caza'
import type { Diapositiva } from '#shared/diapositivas'
import type { Presentacion } from '#shared/presentaciones'

const sortear = customAlphabet(ALFABETO_CODIGO, LONGITUD_CODIGO)

export function generarCodigo(usados = new Set<string>()): string {
  let codigo = sortear()
  while (usados.has(codigo)) codigo = sortear()
  usados.add(codigo)
  return codigo
}

const pistasDe = (diapositivas: readonly Diapositiva[]) =>
  diapositivas.flatMap(d =>
    d.tipo === 'busqueda' ? d.pistas.map(pista => ({ diapositiva: d.id, pista })) : [],
  )
type PistaSituada = ReturnType<typeof pistasDe>[number]

const porSitio = (p: PistaSituada) => JSON.stringify([p.diapositiva, p.pista.id])
const porPista = (p: PistaSituada) => p.pista.id

/**
 * Pone en cada pista el código que ya tenía en `antes` y sortea los demás. Primero cobran las que siguen en su
 * diapositiva: una diapositiva copiada repite los ids de sus pistas, y no debe quitarle los códigos a la primera.
 */
export function ponerCodigos(diapositivas: Diapositiva[], antes: readonly Diapositiva[] = []) {
  const usados = new Set<string>()
  const pendientes = new Set(pistasDe(diapositivas))
  const guardadas = pistasDe(antes).filter(p => esCodigoPista(p.pista.codigo))
  for (const clave of [porSitio, porPista]) {
    const codigos = new Map<string, string[]>()
    for (const p of guardadas) codigos.set(clave(p), [...(codigos.get(clave(p)) ?? []), p.pista.codigo])
    for (const p of pendientes) {
      const codigo = codigos.get(clave(p))?.find(c => !usados.has(c))
      if (!codigo) continue
      p.pista.codigo = codigo
      usados.add(codigo)
      pendientes.delete(p)
    }
  }
  for (const { pista } of pendientes) pista.codigo = generarCodigo(usados)
}

/** Con pistas propias: ponerles códigos no toca los de la otra. */
export const copiarDiapositiva = (d: Diapositiva): Diapositiva =>
  d.tipo === 'busqueda' ? { ...d, pistas: d.pistas.map(pista => ({ ...pista })) } : { ...d }

/** Una copia con todos los códigos nuevos: los impresos siguen siendo del original. */
export function regenerarCodigos(p: Presentacion): Presentacion {
  const diapositivas = p.diapositivas.map(copiarDiapositiva)
  ponerCodigos(diapositivas)
  return { ...p, diapositivas }
}
