'use client'
/** Si este Velmot está en internet, y no en el ordenador de quien lo usa. */
import { createContext, useContext } from 'react'

export const ContextoInternet = createContext(false)
export const useEnInternet = () => useContext(ContextoInternet)
