/** Con su punto: un lector de pantalla solo se para donde acaba una frase. */
export const frase = (texto: string) => (/[^.!?…:。！？：]$/.test(texto) ? `${texto}.` : texto)
