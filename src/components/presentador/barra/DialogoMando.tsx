import { useEffect, useState } from 'react'
import { CodigoQR } from '@/components/escenario/CodigoQR'
import { Boton } from '@/components/ui/Boton'
import { Dialogo } from '@/components/ui/Dialogo'
import type { PropsPanel } from './panel'

type Props = Omit<PropsPanel, 'enviar'>

/** El código lleva la credencial del mando: solo se ve aquí, cuando quien presenta lo pide. */
export const DialogoMando = (props: Props) => (
  <Dialogo abierto={props.abierto} titulo="Usa tu móvil como mando" onCerrar={props.onCerrar} oscuro>
    <CodigoMando {...props} />
  </Dialogo>
)

/** En esta misma dirección, aunque el ordenador haya cambiado de red. */
function abrirAlLado(urlMando: string) {
  const { pathname, search } = new URL(urlMando)
  open(pathname + search, 'mando', 'popup,width=480,height=760')
}

function CodigoMando({ vista: { urlMando, mandosDentro = 0 }, onCerrar }: Props) {
  const [alAbrir] = useState(mandosDentro)
  const haEntrado = mandosDentro > alAbrir
  // Quien presenta ya se ha ido con su móvil: que nadie más lo escanee.
  useEffect(() => {
    if (haEntrado) onCerrar()
  }, [haEntrado, onCerrar])
  return (
    <>
      <p className="text-lg text-suave">
        Escanea el código con tu móvil y podrás pasar las diapositivas sin volver al ordenador, con tus notas
        a la vista. Que nadie más lo escanee: manejaría la presentación.
      </p>
      <CodigoQR url={urlMando} etiqueta="Código QR del mando" className="qr-mando" />
      <Boton
        type="button"
        variante="fantasma"
        tamano="sm"
        className="mt-3 w-full"
        onClick={() => abrirAlLado(urlMando)}
      >
        Abrirlo en otra ventana de este ordenador
      </Boton>
    </>
  )
}
