/** Lo que quien presenta tiene que saber ya, sin tapar lo que la sala mira. */
export const AvisoSala = ({ texto }: { texto: string | null }) => (
  <div role="alert" className="aviso-sala">
    {texto && <p>{texto}</p>}
  </div>
)
