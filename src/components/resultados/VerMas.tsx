import { rellenar } from '@/components/comun/rellenar'
import { Boton } from '@/components/ui/Boton'
import { useIdiomaGraficos } from './idioma'

/** Lo que falta de una lista que se abre poco a poco. */
export function VerMas({ quedan, onClick }: { quedan: number; onClick: () => void }) {
  const { t } = useIdiomaGraficos()
  return (
    quedan > 0 && (
      <Boton type="button" variante="secundario" tamano="sm" onClick={onClick} className="mx-auto mt-3 flex!">
        {rellenar(t.verMas, { n: quedan })}
      </Boton>
    )
  )
}
