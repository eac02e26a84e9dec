/** Azar que se puede repetir: la misma semilla da siempre el mismo sorteo. */

/** FNV-1a de 32 bits, un paso por carácter. */
export function hashTexto(texto: string): number {
  let hash = 2166136261
  for (const caracter of texto) hash = Math.imul(hash ^ caracter.charCodeAt(0), 16777619)
  return hash >>> 0
}

/** Generador mulberry32: números en [0, 1). */
export function crearAzar(semilla: number): () => number {
  let estado = semilla >>> 0
  return () => {
    estado = (estado + 0x6d2b79f5) >>> 0
    let t = estado
    t = Math.imul(t ^ (t >>> 15), t | 1)
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61)
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }
}

/** Una lista nueva, barajada desde el final (Fisher-Yates). */
export function barajarCon<T>(lista: readonly T[], azar: () => number): T[] {
  const nueva = [...lista]
  for (let i = nueva.length - 1; i > 0; i--) {
    const j = Math.floor(azar() * (i + 1))
    ;[nueva[i], nueva[j]] = [nueva[j] as T, nueva[i] as T]
  }
  return nueva
}
