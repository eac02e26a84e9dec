import { useState, useSyncExternalStore } from 'react'
import { EJEMPLO_TEXTO } from './ejemplos'
import { decodificar, esHojaDeCalculo } from './leer'

export type Modo = 'texto' | 'csv'

/** Lo pegado es de la pestaña: sigue aquí en la página siguiente, hasta que se añade. */
let pegado = ''
const oyentes = new Set<() => void>()
function pegar(texto: string) {
  pegado = texto
  for (const avisar of oyentes) avisar()
}
function suscribir(avisar: () => void) {
  oyentes.add(avisar)
  return () => void oyentes.delete(avisar)
}
if (typeof window === 'object')
  window.addEventListener('beforeunload', e => {
    if (pegado.trim() && pegado !== EJEMPLO_TEXTO) e.preventDefault()
  })

/** Las preguntas que alguien trae, pegadas o en un archivo. `onError` dice por qué un archivo no vale. */
export function useTraido(onError: (error: string | null) => void) {
  const [modo, setModo] = useState<Modo>('texto')
  const escrito = useSyncExternalStore(
    suscribir,
    () => pegado,
    () => '',
  )
  const [archivo, setArchivo] = useState<{ nombre: string; texto: string } | null>(null)
  return {
    ...{ modo, pegado: escrito, pegar, archivo },
    texto: modo === 'texto' ? escrito : (archivo?.texto ?? ''),
    vaciar() {
      pegar('')
      setArchivo(null)
    },
    cambiarModo(nuevo: Modo) {
      onError(null)
      setModo(nuevo)
    },
    async elegirArchivo(elegido: File | undefined) {
      onError(null)
      // El de antes ya no vale, tampoco si este no se puede leer
      setArchivo(null)
      if (!elegido) return
      if (esHojaDeCalculo(elegido.name))
        return onError(
          'Ese archivo es una hoja de cálculo. En Excel: Archivo → Guardar como → «CSV (delimitado por comas o punto y coma)» y súbelo aquí.',
        )
      try {
        setArchivo({ nombre: elegido.name, texto: decodificar(await elegido.arrayBuffer()) })
      } catch {
        onError('No pudimos leer el archivo. Prueba otra vez o pega el texto.')
      }
    },
  }
}
export type Traido = ReturnType<typeof useTraido>
