import type { EstadoSala } from './sala/EnlaceSala'

/** Lo que quien presenta tiene que saber ya, sin tapar lo que la sala mira. */
export function AvisoSala({ error, conectado }: Pick<EstadoSala, 'error' | 'conectado'>) {
  const texto = error ?? (conectado ? null : 'Sin conexión. Volviendo a la sala…')
  return (
    <div role="alert" className="aviso-sala">
      {texto && <p>{texto}</p>}
    </div>
  )
}
