/*
 * Shows a seller's referral link with a copy button, a QR code and a download of that QR. The
 * enlace prop is only the part after the origin; the origin arrives asynchronously from
 * origenParaOtros, and the joined address then feeds the text field, the clipboard, the network
 * notice and the QR alike. Until it arrives, the field and the copy button fall back to the bare
 * enlace, and the QR hook receives undefined.
 */
import { Check, Copy, Download } from 'lucide-react'
import { useEffect, useState } from 'react'
import { REGLAS_REFERIDOS } from '#shared/referidos'
import { avisoRed, origenParaOtros } from '@/components/comun/direccion'
import { useCopiar } from '@/components/comun/useCopiar'
import { useSvgQR } from '@/components/escenario/CodigoQR'
import { Boton } from '@/components/ui/Boton'
import { BOTON_SECUNDARIO } from '../CabeceraSeccion'
import './enlace-referido.css'

/** El enlace es una entrada: lo único que se coge de esta página para dárselo a alguien. */
export function EnlaceReferido({ enlace, codigo }: { enlace: string; codigo: string }) {
  const [origen, setOrigen] = useState<string>()
  // The void makes the effect return undefined instead of the promise, because React would take a
  // returned value for a cleanup function. The empty list asks for the origin on mount and not on
  // later renders.
  useEffect(() => void origenParaOtros().then(setOrigen), [])
  // Stays undefined until the origin is known, which is what the ?? enlace fallbacks below rely
  // on. The two parts are joined as they are, so the slash between them must come from one of
  // them.
  const entero = origen && origen + enlace
  // The image and the download link both wait for this value and are built from the same SVG, so
  // the saved file matches the code on screen. It is URI-encoded there because characters such as
  // # would otherwise cut the data URL short.
  const svg = useSvgQR(entero)
  const { copiado, copiar } = useCopiar(2000)
  return (
    <section aria-labelledby="tu-enlace" className="entrada-venta">
      <div>
        <h2 id="tu-enlace">Tu enlace para recomendar Velmot</h2>
        <p>
          Compártelo o enseña el QR. Quien entre por él y cree su cuenta en los{' '}
          {REGLAS_REFERIDOS.diasAtribucion} días siguientes cuenta como cliente tuyo. {avisoRed(entero ?? '')}
        </p>
        <p className="entrada-codigo">
          Tu código: <code>{codigo}</code>
        </p>
        <div className="entrada-copiar">
          <input
            readOnly
            aria-label="Tu enlace"
            value={entero ?? enlace}
            onFocus={e => e.currentTarget.select()}
          />
          <Boton type="button" tamano="sm" onClick={() => copiar(entero ?? enlace)}>
            {copiado ? (
              <Check className="icono-boton size-4.5" aria-hidden="true" />
            ) : (
              <Copy className="icono-boton size-4.5" aria-hidden="true" />
            )}
            <span>
              {copiado ? 'Copiado' : 'Copiar'}
              {!copiado && <span className="max-sm:sr-only"> enlace</span>}
            </span>
          </Boton>
          <span role="status" className="sr-only">
            {copiado && 'Enlace copiado'}
          </span>
        </div>
      </div>
      <div className="entrada-talon">
        <div role="img" aria-label={`Código QR de tu enlace: ${entero ?? enlace}`} className="entrada-qr">
          {svg && <img src={`data:image/svg+xml,${encodeURIComponent(svg)}`} alt="" />}
        </div>
        {svg && (
          <a
            href={`data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`}
            download={`velmot-qr-${codigo}.svg`}
            className={BOTON_SECUNDARIO}
          >
            <Download className="icono-boton size-4.5" aria-hidden="true" />
            Descargar QR
          </a>
        )}
      </div>
    </section>
  )
}
