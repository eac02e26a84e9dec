import { type KeyboardEvent, type PointerEvent, useEffect, useMemo, useRef, useState } from 'react'
import type { Punto, ZonaPizarra } from '#shared/geometria'
import type { NotaResultado, ResultadosDe } from '#shared/resultados'
import type { EnTablero } from './colocar-pizarra'
import { aSala } from './ejes'
import { dentroDe, dentroDelTablero, enMilesimas } from './notas'
import { useColocadas } from './useColocadas'

/** Lo que quien presenta puede hacer con la pizarra; la sala decide y manda la vista nueva. */
export interface AccionesPizarra {
  /** `grupoId`: el grupo en que se queda, o null si sale del suyo. */
  mover: (notaId: string, x: number, y: number, grupoId: string | null) => Promise<boolean>
  agrupar: (notaId: string, sobreNotaId: string, x: number, y: number) => Promise<unknown>
  renombrarGrupo: (grupoId: string, nombre: string) => void
  borrarGrupo: (grupoId: string) => void
}

interface Arrastre extends Punto {
  id: string
  /** Del centro de la nota al puntero. */
  dx: number
  dy: number
  movido: boolean
}

const FLECHAS: Record<string, [number, number]> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
}
const casiIgual = (a: Punto, b: Punto) => Math.abs(a.x - b.x) <= 0.002 && Math.abs(a.y - b.y) <= 0.002

/** Mover notas con el puntero o con las flechas. Lo movido se ve en su sitio antes de que la sala conteste. */
export function usePizarra(
  { notas, grupos, etapa }: Pick<ResultadosDe<'notas'>, 'notas' | 'grupos' | 'etapa'>,
  zonas: ZonaPizarra[],
  acciones?: AccionesPizarra,
) {
  const tablero = useRef<HTMLDivElement>(null)
  const [arrastre, setArrastre] = useState<Arrastre | null>(null)
  const [movidas, setMovidas] = useState<Record<string, Punto>>({})
  /** Hasta dónde la han llevado las flechas: si ahí hay otra nota, aún no se ve, y la siguiente la pasa al otro lado. */
  const conFlechas = useRef<(Punto & { id: string }) | null>(null)

  // Lo que la sala ya confirma, o ya no existe, deja de mandar.
  useEffect(() => {
    setMovidas(antes => {
      const quedan = Object.entries(antes).filter(([id, sitio]) => {
        const nota = notas.find(n => n.id === id)
        return nota && !casiIgual(nota, sitio)
      })
      return quedan.length === Object.keys(antes).length ? antes : Object.fromEntries(quedan)
    })
  }, [notas])

  const dondeEstan = useMemo(
    () => notas.map(n => (movidas[n.id] ? { ...n, ...movidas[n.id] } : n)),
    [notas, movidas],
  )
  const puesta = useColocadas(tablero, { notas: dondeEstan, grupos, zonas, etapa })
  /** Donde se ve, que es de donde se coge. */
  const sitioDe = (id: string): EnTablero | undefined => {
    const suyo = puesta?.sitios.get(id)
    return suyo && arrastre?.id === id ? { ...suyo, ...dentroDelTablero(arrastre, suyo) } : suyo
  }

  async function mover(nota: NotaResultado, visto: Punto, grupoId: string | null) {
    if (!puesta) return
    const sitio = enMilesimas(aSala(visto, puesta.colocadas.ejes))
    setMovidas(antes => ({ ...antes, [nota.id]: sitio }))
    const aceptada = await acciones?.mover(nota.id, sitio.x, sitio.y, grupoId)
    if (aceptada) return
    setMovidas(antes => {
      // Si mientras tanto se ha movido otra vez, manda lo último.
      if (antes[nota.id] !== sitio) return antes
      const { [nota.id]: _, ...otras } = antes
      return otras
    })
  }

  async function soltar(id: string, visto: Punto) {
    const nota = notas.find(n => n.id === id)
    if (!acciones || !nota || !puesta) return
    const estaEn = (otro: string | null) => otro !== null && dentroDe(visto, puesta.sitios.get(otro))
    const otras = notas.filter(n => n.id !== id)
    const debajo =
      otras.find(n => estaEn(n.id)) ?? otras.find(n => n.grupoId !== nota.grupoId && estaEn(n.grupoId))
    if (debajo) {
      const { x, y } = enMilesimas(aSala(visto, puesta.colocadas.ejes))
      return acciones.agrupar(id, debajo.id, x, y)
    }
    const acompanada = otras.some(n => n.grupoId === nota.grupoId)
    return mover(nota, visto, acompanada && estaEn(nota.grupoId) ? nota.grupoId : null)
  }

  const enTablero = (e: PointerEvent): Punto => {
    const { left, top, width, height } = (tablero.current as HTMLDivElement).getBoundingClientRect()
    return { x: (e.clientX - left) / width, y: (e.clientY - top) / height }
  }

  const notaDe = ({ target }: PointerEvent | KeyboardEvent) => {
    const id = (target as Element).closest<HTMLElement>('[data-nota]')?.dataset.nota
    return notas.find(n => n.id === id)
  }

  const delTablero = acciones && {
    onPointerDown(e: PointerEvent) {
      const nota = notaDe(e)
      if (!nota || e.button !== 0) return
      const sitio = sitioDe(nota.id)
      if (!sitio) return
      const p = enTablero(e)
      tablero.current?.setPointerCapture(e.pointerId)
      conFlechas.current = null
      setArrastre({
        id: nota.id,
        x: sitio.x,
        y: sitio.y,
        dx: p.x - sitio.x,
        dy: p.y - sitio.y,
        movido: false,
      })
    },
    onPointerMove(e: PointerEvent) {
      if (!arrastre) return
      const p = enTablero(e)
      const sitio = { x: p.x - arrastre.dx, y: p.y - arrastre.dy }
      const paso = Math.abs(sitio.x - arrastre.x) + Math.abs(sitio.y - arrastre.y)
      setArrastre({ ...arrastre, ...sitio, movido: arrastre.movido || paso > 0.004 })
    },
    onPointerUp() {
      const visto = arrastre?.movido && sitioDe(arrastre.id)
      if (visto) soltar(arrastre.id, visto)
      setArrastre(null)
    },
    onPointerCancel: () => setArrastre(null),
    onKeyDown(e: KeyboardEvent) {
      const nota = notaDe(e)
      const flecha = FLECHAS[e.key]
      if (!nota || !flecha) return
      e.preventDefault()
      e.stopPropagation()
      const paso = e.shiftKey ? 0.05 : 0.02
      const visto = sitioDe(nota.id)
      if (!visto) return
      const { x, y } = conFlechas.current?.id === nota.id ? conFlechas.current : visto
      const sitio = dentroDelTablero({ x: x + flecha[0] * paso, y: y + flecha[1] * paso }, visto)
      conFlechas.current = { id: nota.id, ...sitio }
      mover(nota, sitio, nota.grupoId)
    },
  }

  return { tablero, puesta, sitioDe, arrastrada: arrastre?.id, delTablero }
}
