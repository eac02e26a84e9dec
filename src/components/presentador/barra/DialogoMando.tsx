import { CodigoQR } from '@/components/escenario/CodigoQR'
import { Dialogo } from '@/components/ui/Dialogo'
import type { PropsPanel } from './panel'

/** El código lleva la credencial del mando: solo se ve aquí, cuando quien presenta lo pide. */
export const DialogoMando = ({ vista, abierto, onCerrar }: Omit<PropsPanel, 'enviar'>) => (
  <Dialogo abierto={abierto} titulo="Usa tu móvil como mando" onCerrar={onCerrar} oscuro>
    <p className="text-lg text-suave">
      Escanea el código con tu móvil y podrás pasar las diapositivas sin volver al ordenador, con tus notas a
      la vista. Que nadie más lo escanee: manejaría la presentación.
    </p>
    <CodigoQR url={vista.urlMando} etiqueta="Código QR del mando" className="qr-mando" />
  </Dialogo>
)
