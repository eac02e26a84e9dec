import { type ReactNode, useEffect, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { MAX_BYTES_IMAGEN } from '#shared/limites'
import { reducirImagen } from '@/components/comun/imagen'
import { Aviso } from '@/components/ui/Aviso'

const motivo = (e: unknown) =>
  e instanceof Error && e.message === 'demasiado'
    ? 'La imagen pesa demasiado, incluso reducida. Prueba con otra.'
    : 'No se puede leer esa imagen. Prueba con un JPG, PNG o WebP.'

/** Elegir una imagen del aparato, ya encogida; `para` dice a cuál de varias va. */
export function useElegirImagen(
  alElegir: (imagen: string, para: string) => void,
  maxBytes = MAX_BYTES_IMAGEN,
) {
  const entrada = useRef<HTMLInputElement>(null)
  const destino = useRef('')
  const [leyendo, setLeyendo] = useState<string | null>(null)
  const [error, setError] = useState('')
  const [detenida, setDetenida] = useState(false)
  // Encogerla tarda: para entonces la diapositiva puede ser otra.
  const ultimo = useRef(alElegir)
  useEffect(() => {
    ultimo.current = alElegir
  })

  async function leer(archivo: File, para: string) {
    setLeyendo(para)
    try {
      const { datos, detenida } = await reducirImagen(archivo, maxBytes)
      ultimo.current(datos, para)
      setDetenida(detenida)
    } catch (e) {
      setError(motivo(e))
    }
    setLeyendo(null)
  }
  const oculta = (
    <input
      ref={entrada}
      type="file"
      accept="image/*"
      hidden
      onChange={e => {
        const archivo = e.target.files?.[0]
        // Vacía, la misma imagen se puede volver a elegir.
        e.target.value = ''
        if (archivo) leer(archivo, destino.current)
      }}
    />
  )
  return {
    leyendo,
    elegir(para = '') {
      destino.current = para
      setError('')
      setDetenida(false)
      entrada.current?.click()
    },
    /** Va junto al botón: lo que falló, si falló. */
    resto: (
      <>
        {oculta}
        <p role="alert" className="pb-2 font-medium text-error text-sm empty:hidden">
          {error}
        </p>
        {createPortal(
          <Aviso texto={detenida ? 'La imagen se movía; aquí se verá quieta.' : null} />,
          document.body,
        )}
      </>
    ) as ReactNode,
  }
}
