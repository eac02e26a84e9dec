export const DIA_MS = 24 * 60 * 60_000

/** El día de UTC, AAAA-MM-DD. */
export const diaUtc = (enMs = Date.now()): string => new Date(enMs).toISOString().slice(0, 10)

/** Un día del calendario, AAAA-MM-DD. */
export function fechaDiaValida(x: unknown): x is string {
  if (typeof x !== 'string' || !/^\d{4}-\d\d-\d\d$/.test(x)) return false
  const dia = new Date(`${x}T00:00:00Z`)
  return !Number.isNaN(dia.getTime()) && dia.toISOString().startsWith(x)
}
