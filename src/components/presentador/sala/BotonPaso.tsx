import { useMedio } from '@/components/ui/medio'
import { relevo } from './relevo'
import type { useMandos } from './useMandos'
import { useSinFoco } from './useSinFoco'

interface Props {
  siguiente: ReturnType<typeof useMandos>['siguiente']
  /** La tecla que hace lo mismo. */
  tecla?: string
  /** Mientras la pantalla grande acaba de enseñar algo. */
  descansa?: boolean
}

/** En un móvil de pie el lienzo es pequeño: también el primer paso está en la barra. */
export const usePasoAbajo = () => useMedio('(width < 35rem)')

/** El paso siguiente, con lo que va a pasar. Si antes hay que preguntar, no llama la atención. */
export function BotonPaso({ siguiente, tecla, descansa }: Props) {
  const sinFoco = useSinFoco(descansa ? undefined : siguiente?.dar)
  return (
    siguiente && (
      <button
        type="button"
        className={`boton-foco ${siguiente.pregunta ? 'callado' : ''}`}
        ref={relevo}
        data-paso=""
        aria-disabled={descansa}
        title={tecla && `${siguiente.nombre} (${tecla})`}
        {...sinFoco}
      >
        {siguiente.nombre}
      </button>
    )
  )
}
