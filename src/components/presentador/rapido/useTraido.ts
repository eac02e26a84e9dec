import { useState } from 'react'
import { decodificar, esHojaDeCalculo } from './leer'

export type Modo = 'texto' | 'csv'

/** Las preguntas que alguien trae, pegadas o en un archivo. `onError` dice por qué un archivo no vale. */
export function useTraido(onError: (error: string | null) => void) {
  const [modo, setModo] = useState<Modo>('texto')
  const [pegado, pegar] = useState('')
  const [archivo, setArchivo] = useState<{ nombre: string; texto: string } | null>(null)
  return {
    ...{ modo, pegado, pegar, archivo },
    texto: modo === 'texto' ? pegado : (archivo?.texto ?? ''),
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
