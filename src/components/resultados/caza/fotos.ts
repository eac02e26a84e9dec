import { puestos } from '#shared/puestos'
import type { FotoResultado } from '#shared/resultados'
import { contar } from '../cifras'

/** Lo que se oye en lugar de la foto. */
export const textoFoto = (f: FotoResultado, conVotos: boolean) =>
  [
    `Foto n.º ${f.numero}`,
    f.apodo && `de ${f.apodo}`,
    conVotos && contar(f.votos, 'voto'),
    f.estado === 'aprobada' && 'conseguida',
  ]
    .filter(Boolean)
    .join(', ')

/** Las tres que suben al podio, con su puesto. */
export const fotosDelPodio = (fotos: FotoResultado[]) =>
  puestos(
    fotos.filter(f => f.estado === 'aprobada' && f.votos > 0),
    f => -f.votos,
  ).slice(0, 3)
