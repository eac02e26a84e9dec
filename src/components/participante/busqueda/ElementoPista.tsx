import { Check, Info, Lock, MessageCircle, TriangleAlert } from 'lucide-react'
import type { ReactNode } from 'react'
import type { EstadoFoto } from '#shared/respuestas'
import { Boton } from '@/components/ui/Boton'
import { IconoEnLinea } from '@/components/ui/iconos-juego'
import { CapturaFoto } from '../foto/CapturaFoto'
import { useTextosBusqueda } from '../textosBusqueda'
import type { EstadoPista } from './estadoPistas'

const COLORES_FOTO: Record<EstadoFoto, string> = {
  aprobada: 'bg-menta-claro',
  rechazada: 'bg-error/10 text-error',
  pendiente: 'bg-limon-claro',
}

/** En lugar de su número. */
const SELLOS: Record<string, ReactNode> = {
  trampa: <TriangleAlert className="size-5 text-error" aria-hidden="true" />,
  encontrada: <Check className="size-5" aria-hidden="true" />,
  bloqueada: <Lock className="size-4.5" aria-hidden="true" />,
}

interface Props {
  e: EstadoPista
  indice: number
  enOrden: boolean
  /** Hay brújula en esta búsqueda. */
  brujula: boolean
  /** La brújula guía hasta esta. */
  guiando: boolean
  guiar: () => void
  fotoAbierta: boolean
  abrirFoto: () => void
  enviarFoto: (imagen: string) => Promise<string | null>
}

export function ElementoPista(props: Props) {
  const { e, indice, enOrden, guiando, fotoAbierta } = props
  const { p, encontrada, puntos, trampa, bloqueada, texto, foto } = e
  const textos = useTextosBusqueda()
  const t = textos.busqueda
  const leToca = e.siguiente && enOrden
  const porBuscar = !encontrada && !bloqueada
  const conFoto = porBuscar && p.caza !== undefined
  const puedeCazarla = conFoto && foto?.estado !== 'pendiente'
  const porHallar = leToca ? 'siguiente' : bloqueada ? 'bloqueada' : 'porEncontrar'
  const estado = trampa ? 'trampa' : encontrada ? 'encontrada' : porHallar
  const avisos = { aprobada: t.fotoCazada(puntos), rechazada: t.fotoNoVale, pendiente: t.fotoEsperando }
  return (
    <li
      className="elemento-pista"
      data-estado={estado}
      data-guia={guiando || undefined}
      aria-current={leToca ? 'step' : undefined}
    >
      <span className="redondo">{SELLOS[estado] ?? indice + 1}</span>
      <div className="min-w-0">
        <p className="flex justify-between gap-x-3 font-semibold max-[16rem]:flex-wrap">
          <span className="min-w-0 wrap-anywhere">{p.nombre}</span>
          <span className="shrink-0 font-medium tabular-nums">{t.pts(puntos)}</span>
        </p>
        <p className="text-sm text-tinta-suave">
          {estado === 'trampa' ? t.trampaTitulo : t[estado]}
          {p.conPregunta && !encontrada && ` · ${t.conPregunta}`}
        </p>
        {encontrada && texto && (
          <p className="mt-1 text-sm">
            <IconoEnLinea icono={MessageCircle} />
            <span className="sr-only">{t.textoDesbloqueado} </span>
            {texto}
          </p>
        )}
        {conFoto && p.retoFoto && (
          <p className="mt-1 text-sm">
            <b>{t.reto}</b> {p.retoFoto}
          </p>
        )}
        {foto && (
          <p
            role="status"
            className={`mt-1.5 w-fit rounded-full px-3 py-0.5 text-sm font-semibold ${COLORES_FOTO[foto.estado]}`}
          >
            {avisos[foto.estado]}
          </p>
        )}
        <div className="mt-2 flex flex-wrap items-center gap-x-5 gap-y-1 empty:hidden">
          {puedeCazarla && (
            <Boton
              type="button"
              variante={fotoAbierta ? 'fantasma' : 'secundario'}
              tamano="sm"
              aria-expanded={fotoAbierta}
              onClick={props.abrirFoto}
            >
              {t.cazarFoto}
            </Boton>
          )}
          {props.brujula && !enOrden && porBuscar && p.ubicacion && !guiando && (
            <button type="button" className="boton-texto" onClick={props.guiar}>
              {textos.brujula.guiar}
            </button>
          )}
        </div>
        {fotoAbierta && puedeCazarla && (
          <div className="mt-3 flex flex-col gap-2">
            <p className="text-sm text-tinta-suave">
              <IconoEnLinea icono={Info} />
              {textos.foto.caras}
            </p>
            <CapturaFoto de={e.p.id} compacto enviar={props.enviarFoto} />
          </div>
        )}
      </div>
    </li>
  )
}
