import { type KeyboardEvent, type PointerEvent, useEffect, useMemo, useRef, useState } from 'react'
import type { Punto, ZonaPizarra } from '#shared/geometria'
import type { NotaResultado } from '#shared/resultados'
import { colocarNotas } from './colocar-notas'
import {
  dentroDelTablero,
  enMilesimas,
  esMenuda,
  estaDentro,
  estaEncima,
  MENUDA,
  marcoGrupo,
  sitioVisible,
} from './notas'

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
  notas: NotaResultado[],
  zonas: ZonaPizarra[],
  agrupadas: boolean,
  acciones?: AccionesPizarra,
) {
  const tablero = useRef<HTMLDivElement>(null)
  const [arrastre, setArrastre] = useState<Arrastre | null>(null)
  const [puestas, setPuestas] = useState<Record<string, Punto>>({})

  // Lo que la sala ya confirma, o ya no existe, deja de mandar.
  useEffect(() => {
    setPuestas(antes => {
      const quedan = Object.entries(antes).filter(([id, sitio]) => {
        const nota = notas.find(n => n.id === id)
        return nota && !casiIgual(nota, sitio)
      })
      return quedan.length === Object.keys(antes).length ? antes : Object.fromEntries(quedan)
    })
  }, [notas])

  const menuda = useMemo(() => esMenuda(notas), [notas])
  const { aumento, sitios } = useMemo(() => {
    const legibles = notas.filter(n => !menuda(n)).map(n => ({ ...n, ...puestas[n.id] }))
    return colocarNotas(legibles, zonas, !agrupadas && legibles.length === notas.length)
  }, [notas, puestas, zonas, agrupadas, menuda])
  const aumentoDe = (nota: NotaResultado) => (menuda(nota) ? MENUDA : aumento)
  /** Donde se ve, que es de donde se coge. */
  const sitioDe = (nota: NotaResultado): Punto => {
    const suyo = arrastre?.id === nota.id ? arrastre : sitios.get(nota.id)
    return suyo ?? sitioVisible(puestas[nota.id] ?? nota, nota.texto, MENUDA)
  }

  async function mover(nota: NotaResultado, sitio: Punto, grupoId: string | null) {
    setPuestas(antes => ({ ...antes, [nota.id]: sitio }))
    const aceptada = await acciones?.mover(nota.id, sitio.x, sitio.y, grupoId)
    if (aceptada) return
    setPuestas(antes => {
      // Si mientras tanto se ha movido otra vez, manda lo último.
      if (antes[nota.id] !== sitio) return antes
      const { [nota.id]: _, ...otras } = antes
      return otras
    })
  }

  async function soltar(id: string, sitio: Punto) {
    const nota = notas.find(n => n.id === id)
    if (!acciones || !nota) return
    const otras = notas.filter(n => n.id !== id)
    const debajo = otras.find(n => estaEncima(sitio, sitioDe(n), aumentoDe(n)))
    if (debajo) return acciones.agrupar(id, debajo.id, sitio.x, sitio.y)

    const grupo = nota.grupoId === null ? [] : otras.filter(n => n.grupoId === nota.grupoId)
    const sigue = grupo.length > 0 && estaDentro(sitio, marcoGrupo(grupo.map(sitioDe)))
    return mover(nota, sitio, sigue ? nota.grupoId : null)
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
      const sitio = sitioDe(nota)
      const p = enTablero(e)
      tablero.current?.setPointerCapture(e.pointerId)
      setArrastre({ id: nota.id, ...sitio, dx: p.x - sitio.x, dy: p.y - sitio.y, movido: false })
    },
    onPointerMove(e: PointerEvent) {
      if (!arrastre) return
      const p = enTablero(e)
      const sitio = dentroDelTablero({ x: p.x - arrastre.dx, y: p.y - arrastre.dy })
      const paso = Math.abs(sitio.x - arrastre.x) + Math.abs(sitio.y - arrastre.y)
      setArrastre({ ...arrastre, ...sitio, movido: arrastre.movido || paso > 0.004 })
    },
    onPointerUp() {
      if (arrastre?.movido) soltar(arrastre.id, enMilesimas(arrastre))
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
      const { x, y } = sitioDe(nota)
      const sitio = enMilesimas(dentroDelTablero({ x: x + flecha[0] * paso, y: y + flecha[1] * paso }))
      mover(nota, sitio, nota.grupoId)
    },
  }

  return { tablero, aumento, menuda, sitioDe, arrastrada: arrastre?.id, delTablero }
}
