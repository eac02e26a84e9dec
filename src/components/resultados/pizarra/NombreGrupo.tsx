import { X } from 'lucide-react'
import { useState } from 'react'
import type { GrupoNotas } from '#shared/resultados'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import { contar } from '../cifras'
import type { AccionesPizarra } from './usePizarra'

interface Props {
  grupo: GrupoNotas
  cuantas: number
  acciones?: AccionesPizarra
}

const empezar = (campo: HTMLInputElement | null) => {
  campo?.focus()
  campo?.select()
}

/** El nombre de un grupo de notas; quien presenta lo cambia o deshace el grupo. */
export function NombreGrupo({ grupo: { id, nombre }, cuantas, acciones }: Props) {
  const [editando, editar] = useState(false)
  if (!acciones)
    return (
      <span className="grupo-nombre">
        <EnUnaLinea texto={nombre} />
      </span>
    )

  const guardar = (texto: string) => {
    editar(false)
    const nuevo = texto.trim()
    if (nuevo && nuevo !== nombre) acciones.renombrarGrupo(id, nuevo)
  }
  return (
    // Pulsar aquí no empieza a arrastrar lo de debajo.
    <span className="grupo-nombre" onPointerDown={e => e.stopPropagation()}>
      {editando ? (
        <input
          ref={empezar}
          defaultValue={nombre}
          maxLength={40}
          aria-label="Nombre del grupo"
          onBlur={e => guardar(e.target.value)}
          onKeyDown={e => {
            e.stopPropagation()
            if (e.key === 'Enter') e.currentTarget.blur()
            if (e.key === 'Escape') editar(false)
          }}
        />
      ) : (
        <button
          type="button"
          className="underline decoration-dotted underline-offset-4"
          aria-label={`Grupo «${nombre}» (${contar(cuantas, 'nota')}). Pulsa para cambiar el nombre`}
          onClick={() => editar(true)}
        >
          <EnUnaLinea texto={nombre} />
        </button>
      )}
      <button
        type="button"
        aria-label={`Deshacer el grupo «${nombre}»`}
        title="Deshacer el grupo"
        onClick={() => acciones.borrarGrupo(id)}
      >
        <X className="size-[1em]" aria-hidden="true" />
      </button>
    </span>
  )
}
