/**
 * Las páginas de los móviles: su dirección y el archivo de `src/movil` en el que empiezan. De aquí las sacan quien las
 * construye y quien las sirve.
 */
export const PAGINAS_MOVIL = {
  codigo: '/unirse',
  sala: '/j/:pin',
  informe: '/j/:pin/informe',
  pista: '/pista/:codigo',
  reto: '/reto/:token',
} as const
