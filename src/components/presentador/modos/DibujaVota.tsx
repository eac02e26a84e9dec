import { DibujosMuro } from '@/components/resultados/obras/DibujosMuro'
import { type PropsModo, persona } from './piezas'

/** Mientras se vota nadie sabe de quién es cada dibujo; después, los mejores con su autor. */
export function DibujaVota({ juego: { etapa, dibujos }, vista }: PropsModo<'dibuja_vota'>) {
  if (!vista.diapositiva) return null
  return (
    <DibujosMuro
      diapositiva={vista.diapositiva}
      etapa={etapa === 'podio_dibujo' ? 'podio' : 'votando'}
      dibujos={dibujos.map(({ autor, ...d }) => {
        const quien = persona(vista, autor)
        return { ...d, apodo: quien?.apodo, avatar: quien?.avatar }
      })}
    />
  )
}
