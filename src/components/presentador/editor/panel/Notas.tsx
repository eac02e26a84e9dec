/*
 * Shows the slide's notes in a labelled text area and hands the parent a copy of the whole slide
 * on each edit. An emptied field is stored as undefined rather than '', and a slide without notes
 * shows an empty box.
 */
import type { Diapositiva } from '#shared/diapositivas'
import { MAX_LETRAS } from '#shared/limites'
import { CampoConEtiqueta, CLASE_CAMPO } from '@/components/ui/Campos'

interface Props {
  diapositiva: Diapositiva
  soloLectura?: boolean
  onCambio: (diapositiva: Diapositiva) => void
}

/** Lo que solo ve quien presenta. Van bajo el lienzo, donde caben. */
export const NotasDiapositiva = ({ diapositiva: d, soloLectura, onCambio }: Props) => (
  <CampoConEtiqueta
    etiqueta="Notas para ti"
    control={atributos => (
      <textarea
        {...atributos}
        value={d.notas ?? ''}
        maxLength={MAX_LETRAS.notas}
        rows={4}
        readOnly={soloLectura}
        onChange={e => onCambio({ ...d, notas: e.target.value || undefined })}
        className={CLASE_CAMPO}
      />
    )}
  />
)
