import { QrCode } from 'lucide-react'
import { useEffect, useState } from 'react'
import { COLORES_BASE } from '@/components/ui/paleta'
import './paneles.css'

interface Props {
  /** Lo que lleva dentro; sin él, solo el dibujo de un código. */
  url?: string
  /** Texto alternativo. */
  etiqueta: string
  className?: string
}

/** El código QR de una dirección. Siempre tinta sobre papel, que es lo que leen las cámaras. */
export function CodigoQR({ url, etiqueta, className = '' }: Props) {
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
  return (
    <div role="img" aria-label={etiqueta} className={`codigo-qr ${className}`}>
      {url && svg ? (
        <img src={`data:image/svg+xml,${encodeURIComponent(svg)}`} alt="" />
      ) : (
        <QrCode strokeWidth={1.5} />
      )}
    </div>
  )
}
