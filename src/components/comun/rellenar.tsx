import { Fragment, type ReactNode } from 'react'

/** Pone cada valor en su hueco, «{nombre}», tal cual; el hueco sin valor se queda. */
export const rellenar = (texto: string, valores: Record<string, string | number>): string =>
  texto.replace(/\{(\w+)\}/g, (hueco, nombre) =>
    Object.hasOwn(valores, nombre) ? String(valores[nombre]) : hueco,
  )

/** Corta un texto por sus huecos y pone en cada uno su elemento. */
export const interpolarNodos = (texto: string, nodos: Record<string, ReactNode>): ReactNode[] =>
  conClaves(
    texto.split(/(\{\w+\})/).map(pieza => {
      const nombre = pieza.slice(1, -1)
      return pieza.startsWith('{') && Object.hasOwn(nodos, nombre) ? nodos[nombre] : pieza
    }),
  )

/** Las piezas no cambian de sitio: su lugar les vale de clave. */
export const conClaves = (piezas: ReactNode[]): ReactNode[] =>
  piezas
    .filter(pieza => pieza !== '')
    .map((pieza, i) =>
      // biome-ignore lint/suspicious/noArrayIndexKey: van siempre en el mismo orden
      typeof pieza === 'string' ? pieza : <Fragment key={i}>{pieza}</Fragment>,
    )
