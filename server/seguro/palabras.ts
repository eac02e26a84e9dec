/** Las palabras que el filtro conoce. */
const lista = (texto: string): string[] => texto.trim().split(/\s+/)
export const EXACTAS = lista(
  `puta puto putas putos mierda coño cabron cabrones joder gilipollas shit bitch cunt`,
)
export const RAICES = lista(`fuck gilipoll hijoput`)
