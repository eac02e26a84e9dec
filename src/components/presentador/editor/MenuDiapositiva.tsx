/*
 * Actions menu for one slide: move up, move down, duplicate and delete. Each action hands onLista
 * a function that finds the slide by its id, and the owner applies it to the list. Only deletion
 * may stop halfway, to ask first when the slide has content.
 */
import { ArrowDown, ArrowUp, Copy, Trash2 } from 'lucide-react'
import { useState } from 'react'
import type { Diapositiva } from '#shared/diapositivas'
import { MAX_DIAPOSITIVAS } from '#shared/presentaciones'
import { Confirmar } from '@/components/ui/Confirmar'
import { type Accion, MenuAcciones } from '../MenuAcciones'
import { borrar, type CambioLista, duplicar, mover } from './lista'

interface Props {
  d: Diapositiva
  indice: number
  total: number
  onLista: (que: (lista: Diapositiva[]) => CambioLista) => void
  /** Borrarla perdería algo: se pregunta antes. */
  tieneContenido: (d: Diapositiva) => boolean
}

/** Lo que se hace con una diapositiva entera. Moverla también se puede arrastrando. */
export function MenuDiapositiva({ d, indice, total, onLista, tieneContenido }: Props) {
  const [pregunta, setPregunta] = useState(false)
  // An action that doesn't apply becomes false and is filtered out before drawing. The first slide
  // has no 'Subir', the last no 'Bajar', and a full list no 'Duplicar'.
  const acciones: (Accion | false)[] = [
    indice > 0 && { texto: 'Subir', icono: ArrowUp, hacer: () => onLista(l => mover(l, d.id, indice - 1)) },
    indice < total - 1 && {
      texto: 'Bajar',
      icono: ArrowDown,
      // The target is the final index: from 1 it goes to 2, with no gap to correct as there is
      // when dragging.
      hacer: () => onLista(l => mover(l, d.id, indice + 1)),
    },
    total < MAX_DIAPOSITIVAS && {
      texto: 'Duplicar',
      icono: Copy,
      hacer: () => onLista(l => duplicar(l, d.id)),
    },
    {
      texto: 'Borrar',
      icono: Trash2,
      peligro: true,
      dialogo: tieneContenido(d),
      hacer: () => (tieneContenido(d) ? setPregunta(true) : onLista(l => borrar(l, d.id))),
    },
  ]
  return (
    <>
      <MenuAcciones
        titulo={d.titulo || `la diapositiva ${indice + 1}`}
        acciones={acciones.filter(a => a !== false)}
      />
      <Confirmar
        abierto={pregunta}
        titulo="¿Borrar esta diapositiva?"
        texto={`${d.titulo ? `«${d.titulo}»` : 'Lo que has puesto en ella'} no se podrá recuperar.`}
        confirmar="Borrar"
        peligro
        onCancelar={() => setPregunta(false)}
        onConfirmar={() => {
          // Closed before deleting, because the deletion can unmount this menu together with its
          // question.
          setPregunta(false)
          onLista(l => borrar(l, d.id))
        }}
      />
    </>
  )
}
