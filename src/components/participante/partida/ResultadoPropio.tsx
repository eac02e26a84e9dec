/*
 * Shows a participant how the current slide went for them. The branches run in a fixed order: a
 * scoring slide left unanswered, then no result yet, then a wrong answer, and what remains is a
 * correct one. Fallo lays out the two unhappy cases, while PastillaConfianza adds the effect of
 * the confidence level once there is a result. Each branch renders one data-voz="1" block, which
 * Voz reads out ahead of blocks with higher numbers.
 */
import { AlarmClock, Flame, Target } from 'lucide-react'
import type { ReactNode } from 'react'
import { tienePuntos } from '#shared/diapositivas'
import { PENALIZACION_CONFIANZA } from '#shared/puntuacion'
import type { VistaParticipante } from '#shared/vistas'
import { leerConfianza } from '../almacenParticipante'
import { esLaUltima } from '../modos/juego'
import { Cifra } from '../piezas/Cifra'
import { MascotaPartida } from '../piezas/MascotaPartida'
import { useTextosMovil } from '../useTextosMovil'

/**
 * sobreJuego drops the card styling because the caller already wraps this piece in its own card;
 * menor shrinks the text of the no-result branch and has no effect on the others.
 */
interface Props {
  vista: VistaParticipante
  /** Es la parte de arriba de una pieza que sigue con el modo de juego. */
  sobreJuego?: boolean
  /** Lo que hay que hacer o mirar viene debajo. */
  menor?: boolean
}

/** Cómo me ha ido; sin puntos en juego, una invitación a mirar lo que dice la sala. */
export function ResultadoPropio({ vista, sobreJuego, menor }: Props) {
  const t = useTextosMovil()
  const { diapositiva: d, miResultado } = vista
  const pro = vista.ambiente === 'pro'
  const conPuntos = d !== null && tienePuntos(d)
  // An eliminated participant gets the same wording as on the last question: the first phrase of
  // the list, and the pro version of the no-points text.
  const ultima = vista.eliminado || esLaUltima(vista)
  /** Cada vez otro. En la última, el primero: alguno promete una próxima. */
  const animo = (frases: string[]) => frases[ultima ? 0 : Math.max(0, vista.indice) % frases.length] ?? ''
  // Used as the body text both for an unanswered question and for a wrong answer that earned
  // nothing.
  const noSumas = pro || ultima ? t.resultados.noSumasPro : t.resultados.noSumas

  // Must come before the check for a missing result, or someone who let a scoring question pass
  // would get the neutral invitation. A result marked correct without a stored answer skips this
  // branch and reaches the celebration.
  if (conPuntos && !vista.miRespuesta && !miResultado?.correcta)
    return (
      <Fallo
        icono={
          <AlarmClock className="size-12 shrink-0 text-tinta-suave" strokeWidth={1.5} aria-hidden="true" />
        }
        titulo={t.resultados.noRespondiste}
        texto={noSumas}
      />
    )
  // Past this point miResultado is known to exist. The title falls back with ||, so an empty one
  // is replaced as well as a missing one.
  if (!miResultado)
    return (
      <div data-voz="1" className={sobreJuego ? '' : 'text-center'}>
        <h1 className={`titular ${menor ? 'text-base' : 'text-2xl'}`}>{d?.titulo || t.resultados.titulo}</h1>
        <p className={`text-tinta-suave ${menor ? 'text-sm' : 'mt-2 text-lg'}`}>
          {d?.tipo === 'dibujo' ? t.resultados.miraDibujos : t.resultados.opinaSala}
        </p>
      </div>
    )
  // Built once and placed in both the wrong and the correct branch; it renders nothing when the
  // level changed nothing.
  const confianza = <PastillaConfianza vista={vista} />
  if (!miResultado.correcta)
    return (
      <Fallo
        icono={<MascotaPartida expresion="sorpresa" pro={pro} tamano={80} />}
        titulo={animo(pro ? t.resultados.animosFalloPro : t.resultados.animosFallo)}
        texto={
          // En algún modo también puntúa quien se queda cerca
          miResultado.puntosGanados > 0 ? (
            <b className="titular text-tinta text-xl">+{t.puntosN(miResultado.puntosGanados)}</b>
          ) : (
            noSumas
          )
        }
      >
        {confianza}
      </Fallo>
    )
  // Only correct results get here. The streak pill appears from two in a row, and its bonus text
  // is added only when the bonus is above zero.
  return (
    <div
      data-voz="1"
      className={`relative flex flex-col items-center text-center ${pro ? 'border-exito border-l-8 pt-6' : 'con-mascota bg-menta-claro'} ${
        sobreJuego ? '' : 'burbuja max-h-104 grow animate-entrar px-4 pb-6 baja:pb-3'
      }`}
    >
      <MascotaPartida expresion="celebrando" pro={pro} tamano={112} className="absolute -top-14" />
      <h1 className={`titular mt-auto ${sobreJuego ? 'text-2xl' : 'text-[2rem]'}`}>
        {animo(pro ? t.resultados.animosAciertoPro : t.resultados.animosAcierto)}
      </h1>
      <p className="mb-auto py-1">
        <Cifra texto={`+${t.n(miResultado.puntosGanados)}`} maximo={6.5} />
      </p>
      <div className="mt-2 flex flex-wrap justify-center gap-2">
        {confianza}
        {miResultado.racha >= 2 && (
          <p className="pastilla bg-limon">
            {!pro && <Flame className="size-[1em]" aria-hidden="true" />}
            {t.resultados.rachaDe(miResultado.racha)}
            {miResultado.bonusRacha > 0 && t.resultados.extra(miResultado.bonusRacha)}
          </p>
        )}
      </div>
    </div>
  )
}

/**
 * Shared by the unanswered and the wrong branch; only the latter passes children, for the
 * confidence pill.
 */
interface PropsFallo {
  icono: ReactNode
  titulo: string
  texto: ReactNode
  children?: ReactNode
}
/** Dos líneas y nada más: lo que se mira viene debajo. */
const Fallo = ({ icono, titulo, texto, children }: PropsFallo) => (
  <div data-voz="1" className="junto-al-dibujo animate-entrar">
    {icono}
    <div className="flex flex-col items-start gap-1">
      <h1 className="titular text-2xl">{titulo}</h1>
      <p className="text-sm text-tinta-suave">{texto}</p>
      {children}
    </div>
  </div>
)

/** Solo cuenta quien arriesgó: con el primer nivel no cambia nada. */
function PastillaConfianza({ vista }: { vista: VistaParticipante }) {
  const t = useTextosMovil()
  const { diapositiva: d, miResultado } = vista
  // The level is read from the participant's store by game pin and slide id, and only when the
  // view has confidence on and a result exists. Otherwise it stays null and the pill is left out.
  const nivel = vista.confianza && d && miResultado ? leerConfianza(vista.pin, d.id) : null
  if (!nivel || nivel === 1) return null
  // A correct answer shows the level itself. A wrong one shows the penalty for the steps above the
  // first level: level 2 gives (2 - 1) times PENALIZACION_CONFIANZA, level 3 twice that constant.
  return (
    <p className="pastilla">
      <Target className="size-[1em]" aria-hidden="true" />
      {miResultado?.correcta
        ? t.confianza.porConfianza(nivel)
        : t.confianza.porArriesgar((nivel - 1) * PENALIZACION_CONFIANZA)}
    </p>
  )
}
