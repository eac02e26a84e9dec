/*
 * Draws the bar that stays at the top of the editor: the way home, the title, how saving is going
 * and whatever buttons the parent passes as children. It holds no state; the title is a button
 * that only tells the parent it was pressed.
 */
import { Check, CircleAlert, LoaderCircle } from 'lucide-react'
import type { ReactNode } from 'react'
import { SIN_TITULO } from '#shared/presentaciones'
import { Logo } from '@/components/ui/Logo'
import { Enlace } from '../Enlace'
import type { EstadoGuardado } from './guardado/Autoguardado'

/**
 * Needs an entry for each state autosaving can report, since the bar looks up text and icon here.
 * Waiting and saving share an icon, so the text is what tells them apart.
 */
const ESTADOS = {
  guardado: { texto: 'Guardado', icono: Check },
  pendiente: { texto: 'Sin guardar', icono: LoaderCircle },
  guardando: { texto: 'Guardando…', icono: LoaderCircle },
  error: { texto: 'No se ha guardado', icono: CircleAlert },
} as const

interface Props {
  titulo: string
  /**
   * Called on a click; the bar does not edit the title itself. A blank title shows SIN_TITULO,
   * which also keeps the button from being empty.
   */
  onTitulo: () => void
  /** Sin él, aquí no se guarda nada. */
  guardado?: EstadoGuardado['estado']
  children: ReactNode
}

export function BarraEditor({ titulo, onTitulo, guardado, children }: Props) {
  // The fallback only keeps the lookup valid when guardado is missing. "Guardado" is not shown in
  // that case, because the indicator below is drawn only if guardado was given.
  const { texto, icono: Icono } = ESTADOS[guardado ?? 'guardado']
  return (
    <header className="sticky top-0 z-20 flex min-h-18 items-center gap-x-3 bg-crema px-5 max-sm:gap-x-1">
      <Enlace href="/app" aria-label="Velmot · Inicio" className="grid min-h-11 place-items-center">
        <Logo soloSimbolo />
      </Enlace>
      <h1 className="min-w-0">
        <button
          type="button"
          onClick={onTitulo}
          title="Cambiar el título"
          className="block min-h-11 max-w-full truncate rounded-lg px-1 font-display font-semibold text-xl hover:bg-tinta/5 max-sm:text-base"
        >
          {titulo.trim() || SIN_TITULO}
        </button>
      </h1>
      {/* El texto cambia con cada pausa al escribir: quien usa un lector lo consulta, no lo oye cada vez */}
      {guardado && (
        <span
          className={`flex shrink-0 items-center gap-1 text-sm max-[56rem]:*:not-[svg]:sr-only ${guardado === 'error' ? 'font-semibold text-error' : 'text-tinta-suave'}`}
        >
          <Icono className="size-4" aria-hidden="true" />
          <span>{texto}</span>
        </span>
      )}
      <div className="ml-auto flex shrink-0 items-center gap-1">{children}</div>
    </header>
  )
}
