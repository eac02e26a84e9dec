/*
 * Draws the landing section on working without internet as a row of four items. The first three
 * come from DENTRO and the last, about the online side, is written apart because it has its own
 * class. Links to the download and the help follow below.
 */
import { Download, Globe, Laptop, type LucideIcon, ShieldCheck, Wifi } from 'lucide-react'
import { BOTON, ENLACE, NOTA, TITULO_MENOR } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import { Pieza, type PropsPortada, Seccion, Titular } from './piezas'

/**
 * Each key picks a title and a text in t.portada.sinInternet, and as const keeps it literal so
 * that lookup type-checks. Order matters too: the first item carries the waves, and position sets
 * the colours 1, 2 and 3, leaving 4 for the item outside.
 */
const DENTRO = [
  ['sala', Laptop],
  ['wifi', Wifi],
  ['datos', ShieldCheck],
] as const satisfies [string, LucideIcon][]

/** La señal sale del portátil, llena la sala y no sale de ella; internet queda fuera, al final de un hilo. */
export function SinInternet({ t }: PropsPortada) {
  const { sinInternet } = t.portada
  return (
    <Seccion id="sin-internet" titulo="t-sin-internet">
      <Titular id="t-sin-internet" {...sinInternet} />
      <ul className="sin-internet">
        {DENTRO.map(([clave, icono], i) => (
          <li key={clave}>
            {i === 0 && <Ondas />}
            <Pieza icono={icono} color={i + 1} />
            <h3 className={TITULO_MENOR}>{sinInternet[clave].titulo}</h3>
            <p>{sinInternet[clave].texto}</p>
          </li>
        ))}
        <li className="fuera">
          <Pieza icono={Globe} color={4} />
          <h3 className={TITULO_MENOR}>{sinInternet.online.titulo}</h3>
          <p>{sinInternet.online.texto}</p>
        </li>
      </ul>
      <div className="mt-8 flex flex-wrap items-center gap-x-6 gap-y-4">
        <EnlaceWeb href="/descarga" className={BOTON.secundario}>
          <IconoWeb icono={Download} className="icono-boton size-5" />
          {t.comun.pie.descarga}
        </EnlaceWeb>
        <EnlaceWeb href="/ayuda#escritorio" className={ENLACE}>
          {sinInternet.enlaceAyuda}
        </EnlaceWeb>
        <p className={`${NOTA} lg:ml-auto`}>{sinInternet.nota}</p>
      </div>
    </Seccion>
  )
}

/**
 * Nine circles on one centre, each 90 wider in radius than the one before: 64, 154 and so on up to
 * 784. Decoration only, so screen readers skip it.
 */
const Ondas = () => (
  <svg className="ondas" aria-hidden="true">
    {Array.from({ length: 9 }, (_, i) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: no cambian
      <circle key={i} cx="64" cy="84" r={64 + 90 * i} />
    ))}
  </svg>
)
