import { Globe, WifiOff } from 'lucide-react'
import { enInternet } from '#shared/internet'
import { BotonPrincipal } from '../AccionesSesion'
import { CONTENEDOR, ENTRADA, NOTA, TITULO } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { UnirseCodigo } from '../UnirseCodigo'
import { MiniPresentacion } from './MiniPresentacion'
import { Luna } from './PegatinasPortada'
import { BotonDemo, type PropsPortada } from './piezas'

/**
 * Titular, botón y una sala votando: en un móvil, las tres cosas caben en la primera vista. Van en este orden para que,
 * mientras la página llega, nada empuje a lo que ya se ve.
 */
export function Introduccion({ t }: PropsPortada) {
  const { hero } = t.portada
  return (
    <section aria-labelledby="t-hero" className={`${CONTENEDOR} intro`}>
      <div className="intro-titular">
        <h1 id="t-hero" className={TITULO}>
          {hero.titulo}
          <Luna />
        </h1>
      </div>
      <div className="intro-botones">
        <BotonPrincipal />
        <BotonDemo texto={t.comun.acciones.probarDemo} />
      </div>
      <MiniPresentacion />
      <p className="intro-insignia">
        <IconoWeb icono={enInternet() ? Globe : WifiOff} className="size-[1.2em]" />
        {hero.insignia}
      </p>
      <p className={`${ENTRADA} intro-texto`}>{hero.texto}</p>
      <p className={NOTA}>{hero.nota}</p>
      <div className="mt-2 self-end border-tinta/15 border-t pt-5">
        <UnirseCodigo />
      </div>
    </section>
  )
}
