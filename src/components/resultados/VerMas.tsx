import { rellenar } from '@/components/comun/rellenar'
import { Boton } from '@/components/ui/Boton'
import { useIdiomaGraficos } from './idioma'

interface Props {
  quedan: number
  onClick: () => void
  /** Con `{n}` donde va cuántas quedan. */
  texto?: string
}
/** Lo que falta de una lista que se abre poco a poco. */
export function VerMas({ quedan, onClick, texto }: Props) {
  const { t } = useIdiomaGraficos()
  return (
    quedan > 0 && (
      <Boton type="button" variante="secundario" tamano="sm" onClick={onClick} className="mx-auto mt-3 flex!">
        {rellenar(texto ?? t.verMas, { n: quedan })}
      </Boton>
    )
  )
}
