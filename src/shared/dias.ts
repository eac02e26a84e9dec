export const DIA_MS = 24 * 60 * 60_000

/** El día de UTC, AAAA-MM-DD. */
export const diaUtc = (enMs = Date.now()): string => new Date(enMs).toISOString().slice(0, 10)
