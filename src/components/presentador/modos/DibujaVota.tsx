import { GaleriaDibujos } from '@/components/resultados/GaleriaDibujos'
import { type PropsModo, persona } from './piezas'

const MEJORES = 3

/** Mientras se vota nadie sabe de quién es cada dibujo; después, los tres mejores con su autor. */
export function DibujaVota({ juego: { etapa, dibujos }, vista }: PropsModo<'dibuja_vota'>) {
  const elegidos =
    etapa === 'podio_dibujo' ? dibujos.toSorted((a, b) => b.votos - a.votos).slice(0, MEJORES) : dibujos
  return (
    <GaleriaDibujos
      tema="noche"
      dibujos={elegidos.map(({ id, imagen, votos, autor }) => ({
        id,
        imagen,
        votos,
        apodo: persona(vista, autor)?.apodo,
      }))}
    />
  )
}
