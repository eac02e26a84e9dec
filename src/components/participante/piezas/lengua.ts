import { createContext, useContext } from 'react'

/** En qué idioma está lo que escribió quien presenta, si no es el de la página: así lo lee una voz de ese idioma. */
export const ContextoLengua = createContext<string | undefined>(undefined)
export const useLengua = () => useContext(ContextoLengua)
