import { claseBoton } from '@/components/ui/Boton'

/** A otra sala. Es un `<a>` para que la página y su conexión empiecen de nuevo. */
export const EnlaceUnirse = ({ texto }: { texto: string }) => (
  <a href="/unirse" className={claseBoton('secundario', 'md')}>
    {texto}
  </a>
)
