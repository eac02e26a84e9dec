import { QrCode } from 'lucide-react'
import { useEffect, useState } from 'react'
import { COLORES_BASE } from '@/components/ui/paleta'
import './paneles.css'

interface Props {
  /** Lo que lleva dentro; sin él, solo el dibujo de un código. */
  url?: string
  /** Texto alternativo. */
  etiqueta: string
  /** Lo que se dice mientras se hace. */
  espera?: string
  className?: string
}

/** El código QR de una dirección. Siempre tinta sobre papel, que es lo que leen las cámaras. */
export function CodigoQR({ url, etiqueta, espera, className = '' }: Props) {
  const [svg, setSvg] = useState<string>()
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
        codigo => vigente && setSvg(codigo),
        () => {},
      )
    return () => {
      vigente = false
    }
  }, [url])
  const hecho = url && svg
  const nombre =
    hecho || !espera ? { role: 'img', 'aria-label': etiqueta } : { role: 'status', 'aria-label': espera }
  return (
    <div {...nombre} className={`codigo-qr ${className}`}>
      {hecho ? (
        <img src={`data:image/svg+xml,${encodeURIComponent(svg)}`} alt="" />
      ) : (
        <QrCode strokeWidth={1.5} />
      )}
    </div>
  )
}
