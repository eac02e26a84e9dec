import { ESTILOS_RESULTADO, type TemaResultado } from './tema'

/** Lo que enseña un resultado que aún no tiene nada. */
export const AvisoVacio = ({ tema, texto }: { tema: TemaResultado; texto: string }) => (
  <p className={`aviso-vacio m-auto py-10 text-center font-display text-xl ${ESTILOS_RESULTADO[tema].suave}`}>
    {texto}
  </p>
)

/** Al acabar, sin ninguna respuesta. */
export const NADIE = 'Nadie ha respondido esta vez.'
