/*
 * Lists the photos waiting for a verdict, each with its author, caption and buttons; the list
 * comes from the vista, and validarFoto from useDecision carries the verdict back through enviar.
 */
import type { VistaPresentador } from '#shared/vistas'
import { fotosPorValidar } from '@/components/comun/moderacion'
import { BotonesValidarFoto } from '@/components/resultados/caza/BotonesValidarFoto'
import type { Enviar } from '../sala/EnlaceSala'
import { useDecision } from '../sala/useDecision'

interface Props {
  vista: VistaPresentador
  enviar: Enviar
}

/** Las fotos que se juzgan una a una, de la primera a la última en llegar. */
export function FotosMando({ vista, enviar }: Props) {
  const { validarFoto } = useDecision(vista, enviar)
  const fotos = fotosPorValidar(vista.resultados, vista.diapositiva)
  // Comes after the hook, which must run on every render. With nothing pending, no empty labelled
  // list is left for screen readers.
  if (!fotos.length) return null
  return (
    <ul className="mando-fotos" aria-label="Fotos por validar">
      {fotos.map(f => (
        <li key={f.id}>
          <img src={f.imagen} alt={`Foto n.º ${f.n}`} />
          <p>
            {f.apodo}
            {f.pie && <small>{f.pie}</small>}
          </p>
          <BotonesValidarFoto foto={{ id: f.id, estado: 'pendiente' }} n={f.n} onValidar={validarFoto} />
        </li>
      ))}
    </ul>
  )
}
