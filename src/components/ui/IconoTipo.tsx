import { DATOS_TIPO, TIPOS, type TipoDiapositiva } from '#shared/diapositivas'
import { ICONOS_TIPO } from './dibujos-tipo'

const FAMILIAS = {
  reto: { titulo: 'Reto · con puntos', fondo: 'bg-mango-claro' },
  charla: { titulo: 'Charla · sin puntos', fondo: 'bg-menta-claro' },
  juegos: { titulo: 'Juegos de sala', fondo: 'bg-uva-claro' },
  contenido: { titulo: 'Contenido', fondo: 'bg-cielo-claro' },
} as const
type Familia = keyof typeof FAMILIAS

/** Las familias, en el orden del menú de añadir; `fondo` es la clase de su color. */
export const GRUPOS_TIPOS = (Object.keys(FAMILIAS) as Familia[]).map(id => ({
  id,
  ...FAMILIAS[id],
  tipos: TIPOS.filter(t => DATOS_TIPO[t].familia === id),
}))

export const fondoTipo = (tipo: string) =>
  GRUPOS_TIPOS.find(g => (g.tipos as string[]).includes(tipo))?.fondo ?? FAMILIAS.contenido.fondo

interface PropsVivo {
  tipo: TipoDiapositiva
  className?: string
}
/** La ilustración sola: el tamaño lo pone quien la usa. */
export const IconoVivo = ({ tipo, className = '' }: PropsVivo) => (
  <svg className={`icono-vivo ${className}`} viewBox="0 0 100 100" data-tipo={tipo} aria-hidden="true">
    {ICONOS_TIPO[tipo]}
  </svg>
)

const TAMANOS = { sm: 'size-8', md: 'size-11', lg: 'size-19', xl: 'size-24' }

/** Se anima cuando el puntero está sobre el `group` que lo contiene. */
export const IconoTipo = ({
  tipo,
  tamano = 'md',
  className = '',
}: PropsVivo & { tamano?: keyof typeof TAMANOS }) => (
  <IconoVivo
    tipo={tipo}
    className={`${TAMANOS[tamano]} shrink-0 duration-200 ease-rebote motion-safe:transition-transform motion-safe:group-hover:-rotate-3 motion-safe:group-hover:scale-105 ${className}`}
  />
)
