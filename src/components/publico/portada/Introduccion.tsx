import { WifiOff } from 'lucide-react'
import { BotonPrincipal } from '../AccionesSesion'
import { CONTENEDOR, ENTRADA, NOTA, TITULO } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { UnirseCodigo } from '../UnirseCodigo'
import { MiniPresentacion } from './MiniPresentacion'
import { Luna } from './PegatinasPortada'
import { BotonDemo, type PropsPortada } from './piezas'

/** Titular, botón y una sala votando: en un móvil, las tres cosas caben en la primera vista. */
export function Introduccion({ t }: PropsPortada) {
  const { hero } = t.portada
  return (
    <section aria-labelledby="t-hero" className={`${CONTENEDOR} intro`}>
      <div className="intro-titular">
        <h1 id="t-hero" className={TITULO}>
          {hero.titulo}
        </h1>
        <Luna />
      </div>
      <div className="intro-lado">
        <p className="flex items-center gap-2 font-semibold text-[0.9375rem]">
          <IconoWeb icono={WifiOff} className="size-[1.2em]" />
          {hero.insignia}
        </p>
        <p className={ENTRADA}>{hero.texto}</p>
        <div className="intro-botones">
          <BotonPrincipal />
          <BotonDemo texto={t.comun.acciones.probarDemo} />
        </div>
        <p className={NOTA}>{hero.nota}</p>
        <div className="mt-auto border-tinta/15 border-t pt-5">
          <UnirseCodigo />
        </div>
      </div>
      <MiniPresentacion />
    </section>
  )
}
