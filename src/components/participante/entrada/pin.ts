/** El código de una sala, como se dicta: seis cifras. */
export const esPin = (texto: string) => /^[0-9]{6}$/.test(texto)

/** De lo escrito o pegado, lo que puede ser un código: sin blancos ni guiones. */
export const soloCifras = (texto: string) => texto.replace(/\D/g, '').slice(0, 6)
