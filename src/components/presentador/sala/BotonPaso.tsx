import type { useMandos } from './useMandos'

interface Props {
  siguiente: ReturnType<typeof useMandos>['siguiente']
  /** La tecla que hace lo mismo. */
  tecla?: string
}

/** El paso siguiente, con lo que va a pasar. Si antes hay que preguntar, no llama la atención. */
export const BotonPaso = ({ siguiente, tecla }: Props) =>
  siguiente && (
    <button
      type="button"
      className={`boton-foco ${siguiente.pregunta ? 'callado' : ''}`}
      title={tecla && `${siguiente.nombre} (${tecla})`}
      onClick={siguiente.dar}
    >
      {siguiente.nombre}
    </button>
  )
