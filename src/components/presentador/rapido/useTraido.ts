import { useEffect, useState } from 'react'
import { EJEMPLO_TEXTO } from './ejemplos'
import { decodificar, esHojaDeCalculo } from './leer'

export type Modo = 'texto' | 'csv'

interface LoTraido {
  modo: Modo
  pegado: string
  archivo: { nombre: string; texto: string } | null
}
const NADA: LoTraido = { modo: 'texto', pegado: '', archivo: null }
/** Es de la pestaña: sigue aquí al cerrar el diálogo y en la página siguiente, hasta que se añade. */
let guardado = NADA
/** Mientras no se vuelva a abrir, no se pregunta antes de perderlo. */
let cancelado = false
if (typeof window === 'object')
  window.addEventListener('beforeunload', e => {
    if (guardado.pegado.trim() && guardado.pegado !== EJEMPLO_TEXTO && !cancelado) e.preventDefault()
  })

/** Las preguntas que alguien trae, pegadas o en un archivo. `onError` dice por qué un archivo no vale. */
export function useTraido(onError: (error: string | null) => void) {
  const [traido, setTraido] = useState(guardado)
  useEffect(() => {
    cancelado = false
  }, [])
  const cambiar = (cambios: Partial<LoTraido>) => {
    guardado = { ...guardado, ...cambios }
    setTraido(guardado)
  }
  return {
    ...traido,
    texto: traido.modo === 'texto' ? traido.pegado : (traido.archivo?.texto ?? ''),
    pegar: (pegado: string) => cambiar({ pegado }),
    vaciar: () => cambiar(NADA),
    cancelar() {
      cancelado = true
    },
    cambiarModo(modo: Modo) {
      onError(null)
      cambiar({ modo })
    },
    async elegirArchivo(elegido: File | undefined) {
      onError(null)
      // El de antes ya no vale, tampoco si este no se puede leer
      cambiar({ archivo: null })
      if (!elegido) return
      if (esHojaDeCalculo(elegido.name))
        return onError(
          'Ese archivo es una hoja de cálculo. En Excel: Archivo → Guardar como → «CSV (delimitado por comas o punto y coma)» y súbelo aquí.',
        )
      try {
        const texto = decodificar(await elegido.arrayBuffer())
        cambiar({ archivo: { nombre: elegido.name, texto } })
      } catch {
        onError('No pudimos leer el archivo. Prueba otra vez o pega el texto.')
      }
    },
  }
}
export type Traido = ReturnType<typeof useTraido>
