/**
 * La hora de lo que se mide: cuánto duran una pregunta, un turno o una espera. Corregir la hora del aparato no la
 * mueve, y por eso puede separarse de la del calendario. Lo que tiene fecha usa `Date.now()`.
 */
export const ahora = (): number => Math.round(performance.timeOrigin + performance.now())
