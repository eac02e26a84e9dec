import { CodigoQR } from '@/components/escenario/CodigoQR'
import { Dialogo } from '@/components/ui/Dialogo'

interface Props {
  url: string
  abierto: boolean
  onCerrar: () => void
}

/** El código lleva la credencial del mando: solo se ve aquí, cuando quien presenta lo pide. */
export const DialogoMando = ({ url, abierto, onCerrar }: Props) => (
  <Dialogo abierto={abierto} titulo="Usa tu móvil de mando" onCerrar={onCerrar}>
    <p className="text-lg text-tinta-suave">
      Escanéalo con tu móvil para pasar las diapositivas de pie y leer tus notas. Es solo para ti: quien lo
      escanee, manda.
    </p>
    <CodigoQR url={url} etiqueta="Código QR del mando" className="qr-mando" />
  </Dialogo>
)
