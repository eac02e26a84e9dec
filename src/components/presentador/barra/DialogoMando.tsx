import { CodigoQR } from '@/components/escenario/CodigoQR'
import { Dialogo } from '@/components/ui/Dialogo'
import type { PropsPanel } from './panel'

/** El código lleva la credencial del mando: solo se ve aquí, cuando quien presenta lo pide. */
export const DialogoMando = ({ vista, abierto, onCerrar }: Omit<PropsPanel, 'enviar'>) => (
  <Dialogo abierto={abierto} titulo="Usa tu móvil como mando" onCerrar={onCerrar} oscuro>
    <p className="text-lg text-suave">
      Escanéalo con tu móvil para pasar las diapositivas de pie y leer tus notas. Es solo para ti: manda quien
      lo escanee.
    </p>
    <CodigoQR url={vista.urlMando} etiqueta="Código QR del mando" className="qr-mando" />
  </Dialogo>
)
