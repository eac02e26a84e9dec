import { QrCode } from 'lucide-react'
import { useEffect, useState } from 'react'
import { COLORES_BASE } from '@/components/ui/paleta'
import './paneles.css'

/** El dibujo de una dirección en SVG, cuando está. Siempre tinta sobre papel, que es lo que leen las cámaras. */
export function useSvgQR(url?: string): string | undefined {
  const [hecho, setHecho] = useState<{ url: string; svg: string }>()
  useEffect(() => {
    if (!url) return
    let vigente = true
    const { tinta: dark, papel: light } = COLORES_BASE
    import('qrcode')
      .then(qr =>
        qr.toString(url, { type: 'svg', margin: 1, errorCorrectionLevel: 'M', color: { dark, light } }),
      )
      // Sin código, quedan la dirección y el PIN.
      .then(
        svg => vigente && setHecho({ url, svg }),
        () => {},
      )
    return () => {
      vigente = false
    }
  }, [url])
  return hecho && hecho.url === url ? hecho.svg : undefined
}

interface Props {
  /** Lo que lleva dentro; sin él, solo el dibujo de un código. */
  url?: string
  /** Texto alternativo. */
  etiqueta: string
  /** Lo que se dice mientras se hace. */
  espera?: string
  className?: string
}

export function CodigoQR({ url, etiqueta, espera, className = '' }: Props) {
  const svg = useSvgQR(url)
  const nombre =
    svg || !espera ? { role: 'img', 'aria-label': etiqueta } : { role: 'status', 'aria-label': espera }
  return (
    <div {...nombre} className={`codigo-qr ${className}`}>
      {svg ? (
        <img src={`data:image/svg+xml,${encodeURIComponent(svg)}`} alt="" />
      ) : (
        <QrCode strokeWidth={1.5} />
      )}
    </div>
  )
}
