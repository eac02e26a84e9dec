import { Aviso } from '@/components/ui/Aviso'
import { Boton } from '@/components/ui/Boton'
import type { EstadoGuardado } from './guardado/Autoguardado'

interface Props extends Pick<EstadoGuardado, 'mensaje' | 'soloLectura'> {
  guardarYa: () => Promise<boolean>
}

/** Lo que no se ha podido guardar, y qué hacer. Mientras tanto se puede seguir escribiendo. */
export const AvisoGuardado = ({ mensaje, soloLectura, guardarYa }: Props) => (
  <Aviso texto={mensaje} cuidado>
    {!soloLectura && (
      <Boton type="button" variante="secundario" tamano="sm" onClick={guardarYa}>
        Guardar ahora
      </Boton>
    )}
  </Aviso>
)
