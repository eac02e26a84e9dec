/** Pone cada valor en su hueco, «{nombre}», tal cual; el hueco sin valor se queda. */
export const rellenar = (texto: string, valores: Record<string, string | number>): string =>
  texto.replace(/\{(\w+)\}/g, (hueco, nombre) =>
    Object.hasOwn(valores, nombre) ? String(valores[nombre]) : hueco,
  )
