import { Aviso } from '@/components/ui/Aviso'
import { Boton } from '@/components/ui/Boton'
import type { EstadoGuardado } from './guardado/Autoguardado'

interface Props extends EstadoGuardado {
  guardarYa: () => Promise<boolean>
  tomarLaOtra: () => void
  quedarmeConEsta: () => void
}

/** Lo que no se ha podido guardar, y qué hacer. Mientras tanto se puede seguir escribiendo. */
export function AvisoGuardado(props: Props) {
  const { mensaje, conflicto, soloLectura, guardarYa, tomarLaOtra, quedarmeConEsta } = props
  const pulsar = (texto: string, hacer: () => void, variante: 'primario' | 'secundario' = 'secundario') => (
    <Boton type="button" variante={variante} tamano="sm" onClick={hacer}>
      {texto}
    </Boton>
  )
  return (
    <Aviso texto={mensaje} cuidado>
      {conflicto ? (
        <>
          {pulsar('Usar la otra versión', tomarLaOtra)}
          {pulsar('Quedarme con la mía', quedarmeConEsta, 'primario')}
        </>
      ) : (
        !soloLectura && pulsar('Guardar ahora', guardarYa)
      )}
    </Aviso>
  )
}
