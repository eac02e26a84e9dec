import { FormaFicha } from '@/components/ui/FormaFicha'

/** Las formas de la casa, marcadas en el papel junto a los bordes. */
export const Fondo = () => (
  <div className="pointer-events-none absolute inset-0 -z-10 overflow-hidden opacity-4" aria-hidden="true">
    <FormaFicha forma="rayo" className="absolute top-16 -left-36 hidden size-112 -rotate-12 lg:block" />
    <FormaFicha forma="nube" className="absolute top-96 -right-32 hidden size-112 rotate-12 lg:block" />
  </div>
)
