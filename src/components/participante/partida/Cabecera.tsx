import { Volume2, VolumeX } from 'lucide-react'
import { MODOS } from '#shared/modos'
import type { VistaParticipante } from '#shared/vistas'
import { IconoModo } from '@/components/ui/iconos-juego'
import { BotonAjustes } from '../ajustes/BotonAjustes'
import { LogoSala } from '../marca/ProveedorMarca'
import { ranurasDe } from '../modos/ranuras'
import { Avatar } from '../piezas/Avatar'
import { nombreModo, usarTextos } from '../usarTextos'

export function EtiquetaModo({ vista }: { vista: VistaParticipante }) {
  const t = usarTextos()
  const modo = MODOS.find(m => m.id === vista.juego?.modo)
  if (!modo || vista.charla) return null
  return (
    <span className="min-w-0 truncate max-[379px]:shrink-0">
      <IconoModo modo={modo.id} />
      <span className="sr-only">{t.modos.modo}</span>
      {/* En los móviles estrechos basta el icono: los puntos y la pregunta no se pueden cortar. */}
      <span className="max-[379px]:sr-only">{nombreModo(t, modo.id, modo.nombre)}</span>
    </span>
  )
}

interface Props {
  vista: VistaParticipante
  enSilencio: boolean
  alCambiarSonido: () => void
}

/** Quién soy, cuánto llevo y por dónde vamos. */
export function Cabecera({ vista, enSilencio, alCambiarSonido }: Props) {
  const t = usarTextos()
  const { yo, equipo, indice, total, fase } = vista
  const enCurso = indice >= 0 && fase !== 'podio' && fase !== 'cerrada'
  const borde = ranurasDe(vista).claseCabecera?.(vista) ?? 'border-tinta/12 border-b'
  const Altavoz = enSilencio ? VolumeX : Volume2
  return (
    <header
      className={`sticky top-0 z-20 flex items-center gap-1 bg-crema -mt-[env(safe-area-inset-top)] pt-[calc(0.625rem+env(safe-area-inset-top))] pr-3 pb-2.5 pl-5 ${borde}`}
    >
      <LogoSala className="mr-1.5 h-9 max-w-20" />
      <Avatar persona={yo} pro={vista.ambiente === 'pro'} className="size-11 text-2xl" />
      <div className="ml-1.5 min-w-0 flex-1">
        <p className="titular truncate text-lg leading-tight">{yo.apodo}</p>
        <p className="flex items-center gap-[0.4375rem] whitespace-nowrap text-sm text-tinta-suave [.letra-grande_&]:flex-wrap">
          <EtiquetaModo vista={vista} />
          {yo.puntos > 0 && (
            <span className="etiqueta shrink-0 py-0!">
              {t.n(yo.puntos)}
              <span aria-hidden="true">{t.partida.pts}</span>
              <span className="sr-only">{t.partida.puntos}</span>
            </span>
          )}
          {equipo && <span className="min-w-0 truncate">{equipo.nombre} ·</span>}
          <span className={enCurso ? 'shrink-0' : 'min-w-0 flex-1 truncate'}>
            {enCurso ? t.partida.deTotal(Math.min(indice + 1, total), total) : vista.titulo}
          </span>
        </p>
      </div>
      <button
        type="button"
        aria-pressed={enSilencio}
        aria-label={enSilencio ? t.partida.activarSonido : t.partida.silenciar}
        onClick={alCambiarSonido}
        className="grid size-11 shrink-0 place-items-center rounded-full hover:bg-tinta/10"
      >
        <Altavoz className="size-5.5" aria-hidden="true" />
      </button>
      <BotonAjustes enPartida className="shrink-0" />
    </header>
  )
}
