import { rellenar } from '@/components/comun/rellenar'
import { fichaDe } from '@/components/ui/paleta'
import { useIdiomaGraficos } from './idioma'

/** La letra de una ficha, para quien no la ve. */
export function LetraLeida({ indice }: { indice: number }) {
  const { t } = useIdiomaGraficos()
  return <span className="sr-only">{rellenar(t.opcion, { letra: fichaDe(indice).letra })} </span>
}
