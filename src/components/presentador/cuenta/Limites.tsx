/** Cómo se dice que algo no entra en el plan de una cuenta. */
import { Lock } from 'lucide-react'
import { type ReactNode, useEffect, useState } from 'react'
import { planDe, RUTAS_CUENTA } from '#shared/cuentas'
import { type DetalleLimitePlan, EVENTO_LIMITE_PLAN } from '@/components/comun/api-presentador'
import { useCuenta } from '@/components/comun/cuenta'
import { Boton } from '@/components/ui/Boton'
import { Dialogo } from '@/components/ui/Dialogo'
import { Mascota } from '@/components/ui/Mascota'
import { BOTON_PRINCIPAL } from '../CabeceraSeccion'
import { Enlace } from '../Enlace'

/** Hay uno para todas las pantallas: cada petición que el plan rechaza lo abre con un aviso a la ventana. */
export function DialogoLimite() {
  // Used only for the name in the title; while there is no plan it falls back to Gratis.
  const { plan } = useCuenta()
  // Null keeps the dialog closed. A new notice replaces the previous one, so several rejected
  // requests leave one dialog with the latest message instead of a pile.
  const [limite, setLimite] = useState<DetalleLimitePlan | null>(null)
  // The link to the plans calls this too: the dialog is not tied to one screen, so changing page
  // alone is not enough to close it.
  const cerrar = () => setLimite(null)
  // The empty dependency list registers the listener once per mount. The clean-up must pass the
  // same function, or each remount would leave an old listener behind on the window.
  useEffect(() => {
    // The cast is not checked at run time. Whoever dispatches the event must put a
    // DetalleLimitePlan in detail, since mensaje and plan are read from it below.
    const alLlegar = (e: Event) => setLimite((e as CustomEvent<DetalleLimitePlan>).detail)
    addEventListener(EVENTO_LIMITE_PLAN, alLlegar)
    return () => removeEventListener(EVENTO_LIMITE_PLAN, alLlegar)
  }, [])

  // Also runs while closed, with undefined, so planDe has to return a plan even then. If the
  // result is gratis there is no higher plan to recommend, and the text just invites the user to
  // compare them.
  const mejor = planDe(limite?.plan)
  return (
    <Dialogo
      abierto={limite !== null}
      titulo={`Has llegado al límite de tu plan ${plan?.nombre ?? 'Gratis'}`}
      onCerrar={cerrar}
      ancho="30rem"
    >
      <div className="flex flex-col items-center gap-3 text-center">
        <Mascota expresion="sorpresa" tamano={112} />
        <p className="text-lg wrap-anywhere">{limite?.mensaje}</p>
        <p className="text-tinta-suave">
          {mejor.id === 'gratis'
            ? 'Mira qué incluye cada plan.'
            : `Con el plan ${mejor.nombre} puedes seguir sin límites.`}{' '}
          Lo que ya tienes no se pierde.
        </p>
        <div className="mt-3 flex flex-wrap justify-center gap-2.5">
          <Boton type="button" variante="secundario" tamano="sm" onClick={cerrar}>
            Ahora no
          </Boton>
          <Enlace href={RUTAS_CUENTA.plan} onClick={cerrar} className={BOTON_PRINCIPAL}>
            Ver planes
          </Enlace>
        </div>
      </div>
    </Dialogo>
  )
}

interface PropsInsignia {
  className?: string
  /** Sobre noche. */
  oscuro?: boolean
}
/**
 * Sighted users get the padlock and «Pro»; the hidden text tells screen readers what the padlock
 * means, as the icon itself is hidden from them.
 */
export const InsigniaPro = ({ className = '', oscuro }: PropsInsignia) => (
  <span
    title="Incluido en el plan Pro"
    className={`inline-flex shrink-0 items-center gap-1 rounded-full px-2 py-0.5 font-sans font-semibold text-sm/5 ${oscuro ? 'bg-crema/15 text-crema' : 'bg-lavanda text-primario'} ${className}`}
  >
    <Lock className="size-3.5" strokeWidth={2.25} aria-hidden="true" />
    <span>
      {' Pro'}
      <span className="sr-only"> (no incluido en el plan)</span>
    </span>
  </span>
)

interface PropsAviso {
  texto: ReactNode
  /** De quién es el plan, si es de otra persona: no se puede cambiar desde aquí. */
  de?: string
  oscuro?: boolean
}
/**
 * On a light background the badge takes bg-papel! to stand out from the yellow box. The
 * exclamation mark is needed because InsigniaPro already sets its own background, and the order of
 * class names does not decide which one wins.
 */
export const AvisoPro = ({ texto, de, oscuro }: PropsAviso) => (
  <p
    className={`flex flex-wrap items-center gap-x-3 gap-y-1 rounded-boton px-4 py-2 text-base ${oscuro ? 'bg-crema/10 text-crema' : 'bg-limon-claro text-tinta'}`}
  >
    <InsigniaPro oscuro={oscuro} className={oscuro ? '' : 'bg-papel!'} />{' '}
    <span className="flex-[1_1_12rem]">{texto}</span>
    {!de && (
      <Enlace
        href={RUTAS_CUENTA.plan}
        className={`inline-flex min-h-11 items-center font-semibold underline underline-offset-4 ${oscuro ? '' : 'text-primario'}`}
      >
        Ver planes
      </Enlace>
    )}
  </p>
)
