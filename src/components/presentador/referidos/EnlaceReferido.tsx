import { Check, Copy, Download } from 'lucide-react'
import { useEffect, useState } from 'react'
import { llamarApi } from '@/components/comun/api'
import { useCopiar } from '@/components/comun/useCopiar'
import { useSvgQR } from '@/components/escenario/CodigoQR'
import { Boton } from '@/components/ui/Boton'
import { BOTON_SECUNDARIO, ICONO_BOTON } from '../CabeceraSeccion'

const SOLO_AQUI = /^(localhost|127\.\d+\.\d+\.\d+|\[::1\])$/

/** Por dónde se llega a este Velmot. Desde su propio ordenador, «localhost» no lo abre nadie más. */
function useOrigen() {
  const [origen, setOrigen] = useState<string>()
  useEffect(() => {
    const { origin, hostname } = location
    if (!SOLO_AQUI.test(hostname)) return setOrigen(origin)
    llamarApi<{ base: string }>('/red').then(
      ({ base }) => setOrigen(base),
      () => setOrigen(origin),
    )
  }, [])
  return origen
}

/** El enlace es una entrada: lo único que se coge de esta página para dárselo a alguien. */
export function EnlaceReferido({ enlace, codigo }: { enlace: string; codigo: string }) {
  const origen = useOrigen()
  const entero = origen && origen + enlace
  const svg = useSvgQR(entero)
  const { copiado, copiar } = useCopiar(2000)
  return (
    <section aria-labelledby="tu-enlace" className="entrada-venta">
      <div>
        <h2 id="tu-enlace">Tu enlace para recomendar Velmot</h2>
        <p>
          Compártelo o enseña el QR. Quien entre por él y cree su cuenta en los 60 días siguientes cuenta como
          cliente tuyo.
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
              <Check className={`size-4.5 ${ICONO_BOTON}`} aria-hidden="true" />
            ) : (
              <Copy className={`size-4.5 ${ICONO_BOTON}`} aria-hidden="true" />
            )}
            {copiado ? 'Copiado' : 'Copiar enlace'}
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
            <Download className={`size-4.5 ${ICONO_BOTON}`} aria-hidden="true" />
            Descargar QR
          </a>
        )}
      </div>
    </section>
  )
}
