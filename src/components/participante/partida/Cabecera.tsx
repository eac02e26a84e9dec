/*
 * Draws the bar at the top of the game: logo, avatar, name, then mode, points, team and progress,
 * with the sound and settings buttons at the end. Everything comes from the view and the brand;
 * the sound state belongs to the parent, which is only told of the tap. Notices passed as children
 * share one grid cell laid over the name, and that layer lets touches through except on the
 * notices themselves.
 */
import { Volume2, VolumeX } from 'lucide-react'
import type { ReactNode } from 'react'
import { infoModo } from '#shared/modos'
import type { VistaParticipante } from '#shared/vistas'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { IconoModo } from '@/components/ui/iconos-juego'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import { CLASES_FONDO, formaDeColor } from '@/components/ui/paleta'
import { BotonAjustes } from '../ajustes/BotonAjustes'
import { LogoSala, useMarca } from '../marca/ProveedorMarca'
import { ranurasDe } from '../modos/ranuras'
import { Avatar } from '../piezas/Avatar'
import { medirAlto } from '../piezas/medirAlto'
import { nombreModo, useTextosMovil } from '../useTextosMovil'

/** Un nombre largo cede sitio a lo que lleva al lado antes que mandarlo a otra línea. */
const CORTABLE = 'min-w-0 max-w-max grow truncate'

/**
 * `claseNombre` comes from the header, so the names of the mode and of the team hide and show
 * together.
 */
function EtiquetaModo({ vista, claseNombre }: { vista: VistaParticipante; claseNombre: string }) {
  const t = useTextosMovil()
  const modo = infoModo(vista.juego?.modo)
  // With no mode that `infoModo` knows, or in a talk, there is no label at all.
  if (!modo || vista.charla) return null
  return (
    <span className="modo-cabecera">
      <IconoModo modo={modo.id} />
      <span className="sr-only">{t.modos.modo}</span>
      <span className={claseNombre}>{nombreModo(t, modo.id, modo.nombre)}</span>
    </span>
  )
}

/**
 * Made once, outside the component: React detaches and attaches a ref function again whenever it
 * is a different one, which would happen on each render if it were created inside.
 */
const medirCabecera = medirAlto('--cabecera')

interface Props {
  vista: VistaParticipante
  enSilencio: boolean
  /**
   * It carries no value: the parent works out the new state.
   */
  alCambiarSonido: () => void
  /** Avisos que vienen y se van solos: tapan quién soy, porque debajo moverían las respuestas bajo el dedo. */
  children: ReactNode
}

/** Quién soy, cuánto llevo y por dónde vamos. */
export function Cabecera({ vista, enSilencio, alCambiarSonido, children }: Props) {
  const t = useTextosMovil()
  const { logo } = useMarca()
  const { yo, equipo, indice, total, fase } = vista
  // While in progress the last text is the position, otherwise the session title. The index starts
  // at 0, so index 2 of 10 reads as 3 of 10, and `Math.min` keeps an index of 10 from reading as
  // 11.
  const enCurso = indice >= 0 && fase !== 'podio' && fase !== 'cerrada'
  // Modes without this slot give undefined, and team modes give null for someone without a team;
  // `??` turns both into the thin border. With a team in `uva` it is `border-b-4 border-uva`.
  const borde = ranurasDe(vista).claseCabecera?.(vista) ?? 'border-tinta/12 border-b'
  // Con los puntos o un logo al lado, los nombres del modo y del equipo no caben enteros: quedan sus dibujos.
  const apretada = yo.puntos > 0 || logo !== null
  // Hidden only from sight: screen readers still get the names, and they are visible again from
  // the `tableta` size.
  const claseNombre = apretada ? 'sr-only tableta:not-sr-only' : ''
  // The icon shows how the sound is now, while the button's label says what a tap will do. The
  // capital letter matters, as JSX would take a lowercase name for an HTML tag.
  const Altavoz = enSilencio ? VolumeX : Volume2
  return (
    <header
      ref={medirCabecera}
      className={`sticky top-0 z-20 flex items-center bg-crema franja:static -mt-[env(safe-area-inset-top)] pt-[calc(0.625rem+env(safe-area-inset-top))] pr-2 pb-2.5 pl-5 ${borde}`}
    >
      <LogoSala className="mr-2.5 h-9 max-w-[min(5rem,18cqw)]" />
      <Avatar
        persona={yo}
        pro={vista.ambiente === 'pro'}
        className="size-11 text-2xl [.letra-grande_&]:size-[44px]"
      />
      <div className="ml-2.5 min-w-0 flex-1">
        <p className="titular text-lg leading-tight">
          <EnUnaLinea texto={yo.apodo} />
        </p>
        <p
          className={`-mr-2 flex items-center gap-x-1.5 whitespace-nowrap text-sm text-tinta-suave [.letra-grande_&]:flex-wrap ${apretada ? 'flex-wrap' : ''}`}
        >
          <EtiquetaModo vista={vista} claseNombre={claseNombre} />
          {yo.puntos > 0 && (
            <span className="etiqueta shrink-0 px-2 py-0">
              {t.n(yo.puntos)}
              <span aria-hidden="true">{t.partida.pts}</span>
              <span className="sr-only">{t.partida.puntos}</span>
            </span>
          )}
          {equipo && (
            <span className="equipo-cabecera">
              <span className={`redondo size-5 text-tinta ${CLASES_FONDO[equipo.color]}`}>
                <FormaFicha forma={formaDeColor(equipo.color)} className="size-3.5" />
              </span>
              <span className={claseNombre}>{equipo.nombre}</span>
            </span>
          )}
          <span className={enCurso ? 'shrink-0' : `basis-14 ${CORTABLE}`}>
            {enCurso ? t.partida.deTotal(Math.min(indice + 1, total), total) : vista.titulo}
          </span>
        </p>
      </div>
      <button
        type="button"
        aria-pressed={enSilencio}
        aria-label={enSilencio ? t.partida.activarSonido : t.partida.silenciar}
        onClick={alCambiarSonido}
        className="redondo size-11 hover:bg-tinta/10 [.letra-grande_&]:size-[44px]"
      >
        <Altavoz className="size-5.5" aria-hidden="true" />
      </button>
      <BotonAjustes enPartida className="shrink-0" />
      <div className="pointer-events-none absolute top-[calc(0.375rem+env(safe-area-inset-top))] right-25 bottom-1.5 left-3 grid max-w-md *:pointer-events-auto *:col-start-1 *:row-start-1">
        {children}
      </div>
    </header>
  )
}
