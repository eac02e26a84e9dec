import type { TipoDiapositiva } from '#shared/diapositivas'
import { ICONOS_TIPO } from './dibujos-tipo'

/** Las familias, en el orden del menú de añadir; `fondo` es la clase de su color. */
export const GRUPOS_TIPOS = [
  {
    id: 'reto',
    titulo: 'Reto · con puntos',
    fondo: 'bg-mango-claro',
    tipos: ['eleccion', 'verdadero_falso', 'escribe', 'ordenar', 'deslizador', 'pin'],
  },
  {
    id: 'charla',
    titulo: 'Charla · sin puntos',
    fondo: 'bg-menta-claro',
    tipos: [
      'sondeo',
      'nube',
      'abierta',
      'escala',
      'ranking',
      'reparte100',
      'cuadrante',
      'preguntas',
      'pizarra',
    ],
  },
  { id: 'juegos', titulo: 'Juegos de sala', fondo: 'bg-uva-claro', tipos: ['dibujo', 'foto', 'busqueda'] },
  { id: 'contenido', titulo: 'Contenido', fondo: 'bg-cielo-claro', tipos: ['contenido'] },
] as const satisfies { id: string; titulo: string; fondo: string; tipos: TipoDiapositiva[] }[]

export const fondoTipo = (tipo: string) =>
  GRUPOS_TIPOS.find(g => (g.tipos as readonly string[]).includes(tipo))?.fondo ?? 'bg-cielo-claro'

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
