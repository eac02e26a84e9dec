import { FormaFicha } from '@/components/ui/FormaFicha'
import { fichaDe } from '@/components/ui/paleta'
import './resultados.css'

/** La ficha de una opción, en pequeño, delante de sus votos. `indice`, de 0 a 5. */
export function FichaResultado({ indice, conLetra }: { indice: number; conLetra: boolean }) {
  const { forma, letra } = fichaDe(indice)
  return (
    <span className="ficha-resultado" data-ficha={indice}>
      <FormaFicha forma={forma} letra={conLetra ? letra : undefined} resultado />
    </span>
  )
}
