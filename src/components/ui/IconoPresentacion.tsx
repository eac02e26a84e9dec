import type { Diapositiva, TipoDiapositiva } from '#shared/diapositivas'
import type { Presentacion, ResumenPresentacion } from '#shared/presentaciones'
import { fondoTipo, IconoTipo } from './IconoTipo'

const TAMANOS = {
  sm: { caja: 'size-9 rounded-[10px]', icono: 'sm' },
  md: { caja: 'h-[42px] w-[54px] rounded-[10px]', icono: 'sm' },
  lg: { caja: 'size-14 rounded-[14px]', icono: 'md' },
} as const

interface Props {
  tipo: TipoDiapositiva
  logo?: string
  tamano?: keyof typeof TAMANOS
  className?: string
}

/** La presentación en pequeño: su logo o la ilustración de su primera diapositiva. */
export function IconoPresentacion({ tipo, logo, tamano = 'md', className = '' }: Props) {
  const { caja, icono } = TAMANOS[tamano]
  return (
    <span
      className={`relative grid shrink-0 place-items-center overflow-hidden border border-tinta/10 ${caja} ${logo ? 'bg-papel p-1' : ''} ${className}`}
      aria-hidden="true"
    >
      {logo ? (
        <img src={logo} alt="" loading="lazy" decoding="async" className="size-full object-contain" />
      ) : (
        <>
          <span className={`absolute inset-0 opacity-60 ${fondoTipo(tipo)}`} />
          <IconoTipo tipo={tipo} tamano={icono} className="relative" />
        </>
      )}
    </span>
  )
}

type ConPortada = Presentacion | ResumenPresentacion

/** Una presentación entera lleva su logo dentro; de un resumen se pide aparte, y de nuevo si cambió. */
export function logoPresentacion(p: ConPortada): string | undefined {
  if ('ajustes' in p) return p.ajustes.marca?.logo || undefined
  if (!p.conLogo) return
  const version = p.actualizadaEn ? `?v=${encodeURIComponent(p.actualizadaEn)}` : ''
  return `/api/presentaciones/${encodeURIComponent(p.id)}/logo${version}`
}

export function tipoPortada(p: Pick<ConPortada, 'tipo'> & { diapositivas?: Diapositiva[] }): TipoDiapositiva {
  return p.diapositivas?.[0]?.tipo ?? (p.tipo === 'reto' ? 'eleccion' : 'sondeo')
}
