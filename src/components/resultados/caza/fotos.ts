import { puestos } from '#shared/puestos'
import type { FotoResultado } from '#shared/resultados'
import { contar } from '../cifras'

/** El número de cada foto: el de la sala o, en un informe, su sitio en la lista, antes de ordenar o quitar ninguna. */
export const numerosFotos = (fotos: FotoResultado[]) =>
  new Map(fotos.map((f, i) => [f.id, f.numero ?? i + 1]))

/** Lo que se oye en lugar de la foto. */
export const textoFoto = (f: FotoResultado, numero: number | undefined, conVotos: boolean) =>
  [
    `Foto n.º ${numero}`,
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
