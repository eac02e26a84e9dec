import type { FotoPista } from '#shared/resultados'
import { Firma } from '@/components/resultados/obras/Firma'
import '@/components/resultados/obras/obras.css'
import './actividades.css'

const MAX = 2

/** Las últimas fotos con que se ha conseguido una pista: pocas y grandes, que la última fila también las vea. */
export function FotosHalladas({ fotos }: { fotos: FotoPista[] }) {
  return (
    <ul aria-label="Las últimas fotos de pistas" className="fotos-halladas" data-clase="foto">
      {fotos.slice(-MAX).map(f => (
        <li key={f.id} className="obra">
          <img src={f.imagen} alt={`${f.pista}${f.apodo && `, de ${f.apodo}`}`} />
          <p aria-hidden="true">
            <b>
              <Firma autor={f.apodo} avatar={f.avatar} />
            </b>
          </p>
        </li>
      ))}
    </ul>
  )
}
