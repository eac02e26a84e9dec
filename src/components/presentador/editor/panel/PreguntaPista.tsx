import { Plus, X } from 'lucide-react'
import { useId } from 'react'
import type { PreguntaDePista } from '#shared/diapositivas'
import { MAX_LETRAS, MAX_OPCIONES_PISTA } from '#shared/limites'
import { nuevoId } from '@/components/comun/diapos'
import { CLASE_CAMPO } from '@/components/ui/Campos'
import { BOTON_PANEL, CampoTexto } from './piezas'

const nuevaOpcion = () => ({ id: nuevoId('o'), texto: '' })
export const nuevaPregunta = (): PreguntaDePista => ({
  enunciado: '',
  opciones: [nuevaOpcion(), nuevaOpcion()],
  correcta: '',
})

interface Props {
  pregunta: PreguntaDePista
  onCambio: (pregunta: PreguntaDePista) => void
}

/** Lo que hay que acertar para cobrar una pista. */
export function PreguntaPista({ pregunta, onCambio }: Props) {
  const { enunciado, opciones, correcta } = pregunta
  const grupo = useId()
  const cambiar = (cambios: Partial<PreguntaDePista>) => onCambio({ ...pregunta, ...cambios })
  return (
    <>
      <CampoTexto
        etiqueta="Pregunta"
        valor={enunciado}
        maxLength={MAX_LETRAS.enunciadoPista}
        onCambio={nuevo => cambiar({ enunciado: nuevo })}
      />
      <fieldset className="py-1.5">
        <legend className="mb-1 text-sm text-tinta-suave">
          {correcta ? 'Opciones' : 'Opciones: marca la correcta'}
        </legend>
        <ul className="flex flex-col gap-1.5">
          {opciones.map(({ id, texto }, i) => (
            <li key={id} className="flex items-center gap-1">
              <label className="-ml-2.5 grid size-11 shrink-0 cursor-pointer place-items-center">
                <input
                  type="radio"
                  name={grupo}
                  checked={id === correcta}
                  aria-label={`La opción ${i + 1} es la correcta`}
                  onChange={() => cambiar({ correcta: id })}
                  className="size-5 accent-exito"
                />
              </label>
              <input
                aria-label={`Opción ${i + 1}`}
                placeholder={`Opción ${i + 1}`}
                value={texto}
                maxLength={MAX_LETRAS.opcion}
                onChange={e =>
                  cambiar({
                    opciones: opciones.map(o => (o.id === id ? { ...o, texto: e.target.value } : o)),
                  })
                }
                className={`${CLASE_CAMPO} min-w-0 text-sm`}
              />
              {opciones.length > 2 && (
                <button
                  type="button"
                  aria-label={`Quitar la opción ${i + 1}`}
                  onClick={() =>
                    cambiar({
                      opciones: opciones.filter(o => o.id !== id),
                      correcta: id === correcta ? '' : correcta,
                    })
                  }
                  className="-mr-2 grid size-11 shrink-0 place-items-center rounded-full hover:bg-tinta/10"
                >
                  <X className="size-4.5" aria-hidden="true" />
                </button>
              )}
            </li>
          ))}
        </ul>
      </fieldset>
      {opciones.length < MAX_OPCIONES_PISTA && (
        <button
          type="button"
          className={`${BOTON_PANEL} mb-2`}
          onClick={() => cambiar({ opciones: [...opciones, nuevaOpcion()] })}
        >
          <Plus className="icono-boton size-4.5" aria-hidden="true" />
          Añadir opción
        </button>
      )}
    </>
  )
}
