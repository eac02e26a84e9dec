/** Lo que quien presenta hace con las notas de una pizarra, paso a paso. */
import type { NotaResultado } from '#shared/resultados'
import type { VistaPresentador } from '#shared/vistas'
import { acotar, redondear } from '@/components/resultados/cifras'
import type { AccionesPizarra } from '@/components/resultados/pizarra/usePizarra'
import type { Enviar } from './EnlaceSala'

/** Una nota que se agrupa queda debajo de la otra o, si no cabe, encima; y asoma hacia donde se soltó. */
function sitioJunto(a: NotaResultado, x: number) {
  const debajo = a.y + 0.13
  return {
    x: redondear(acotar(a.x + (x < a.x ? -0.02 : 0.02), 0.07, 0.93), 3),
    y: redondear(debajo <= 0.92 ? debajo : Math.max(0.08, a.y - 0.13), 3),
  }
}

export function accionesPizarra(
  { resultados }: Pick<VistaPresentador, 'resultados'>,
  enviar: Enviar,
): AccionesPizarra {
  const mover: AccionesPizarra['mover'] = async (notaId, x, y, grupoId) =>
    (await enviar('presentador:moverNota', { notaId, x, y, grupoId })).ok

  return {
    mover,
    async agrupar(notaId, sobreNotaId, x) {
      if (resultados?.tipo !== 'notas') return
      const otra = resultados.notas.find(n => n.id === sobreNotaId)
      if (!otra) return
      let { grupoId } = otra
      if (!grupoId) {
        const acuse = await enviar('presentador:grupoNotas', {
          nombre: `Grupo ${resultados.grupos.length + 1}`,
          x: otra.x,
          y: otra.y,
        })
        if (!acuse.ok) return
        grupoId = acuse.grupoId
        await mover(otra.id, otra.x, otra.y, grupoId)
      }
      const sitio = sitioJunto(otra, x)
      await mover(notaId, sitio.x, sitio.y, grupoId)
    },
    renombrarGrupo: (grupoId, nombre) => enviar('presentador:grupoNotas', { grupoId, nombre }),
    borrarGrupo: grupoId => enviar('presentador:grupoNotas', { grupoId, nombre: null }),
  }
}
