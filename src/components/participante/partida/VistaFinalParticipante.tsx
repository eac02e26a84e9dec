import type { EntradaMarcador } from '#shared/puntuacion'
import type { VistaParticipante } from '#shared/vistas'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { COLORES_PUESTO } from '@/components/ui/paleta'
import { EnlaceInforme } from '../cierre/EnlaceInforme'
import { RanuraModo, ranurasDe } from '../modos/ranuras'
import { Avatar } from '../piezas/Avatar'
import { MascotaPartida } from '../piezas/MascotaPartida'
import { MiPuesto } from '../piezas/MiPuesto'
import { useTextosMovil } from '../useTextosMovil'
import { ListaInsignias } from './insignias'

const BLOQUES: Record<number, string> = {
  1: 'h-28 baja:h-22',
  2: 'h-20 baja:h-16',
  3: 'h-14 baja:h-12',
}

export function VistaFinalParticipante({ vista }: { vista: VistaParticipante }) {
  const t = useTextosMovil()
  const { yo, podio, fase } = vista
  const pro = vista.ambiente === 'pro'
  // Con muchos empatados, no todos caben en él.
  const enPodio = podio
    ? podio.some(p => p.participanteId === yo.id)
    : yo.posicion !== null && yo.posicion <= 3
  const frases = pro
    ? { podio: t.final.enPodioPro, fin: t.final.finPro, gracias: t.final.graciasPro }
    : {
        podio: t.final.enPodio,
        fin: t.final.fin,
        gracias: fase === 'cerrada' ? t.final.graciasCerrada : t.final.graciasPodio,
      }
  return (
    <section data-voz="1" className="m-auto flex w-full flex-col items-center gap-5 text-center baja:gap-3">
      <MascotaPartida expresion="celebrando" pro={pro} tamano={112} className="-mb-4 baja:hidden" />
      <h1 className="titular text-[2rem]">{enPodio ? frases.podio : frases.fin}</h1>
      {podio && podio.length > 0 && <Podio podio={podio} pro={pro} />}
      <div
        className={`pieza-juego w-full ${ranurasDe(vista).Final ? 'burbuja' : 'cristal-claro rounded-tarjeta'}`}
      >
        <MiPuesto titulo={t.final.tuPuesto} yo={yo} className="">
          {!pro && (
            <span className="emoji text-[2.75rem]" aria-hidden="true">
              {yo.avatar}
            </span>
          )}
        </MiPuesto>
        <RanuraModo vista={vista} nombre="Final" />
      </div>
      <ListaInsignias insignias={yo.insignias} />
      {!vista.ensayo && <EnlaceInforme pin={vista.pin} />}
      <p className="text-tinta-suave">{frases.gracias}</p>
    </section>
  )
}

/** El primero, en el centro; quien empata comparte bloque, no sitio. */
function Podio({ podio, pro }: { podio: EntradaMarcador[]; pro: boolean }) {
  const t = useTextosMovil()
  const columnas = [podio[1], podio[0], podio[2]].filter(x => x !== undefined)
  return (
    <>
      <div aria-hidden="true" className="flex w-full items-end justify-center gap-2">
        {columnas.map(p => (
          <div key={p.participanteId} className="w-1/3 min-w-0">
            {pro ? (
              <Avatar persona={p} pro className="mx-auto mb-1 size-10 text-2xl" />
            ) : (
              <p className="emoji text-4xl">{p.avatar}</p>
            )}
            <p className="titular mb-1 text-sm leading-tight">
              <PalabrasEnteras texto={p.apodo} />
            </p>
            <div
              className={`cifra grid place-items-center rounded-t-boton border-[2.5px] border-tinta text-[2rem] ${BLOQUES[p.posicion] ?? 'h-12'} ${
                pro && p.posicion > 1 ? 'bg-noche-alta text-crema' : ''
              }`}
              style={{ background: pro && p.posicion > 1 ? undefined : COLORES_PUESTO[p.posicion - 1] }}
            >
              {p.posicion}
            </div>
          </div>
        ))}
      </div>
      <ol className="sr-only">
        {podio.map(p => (
          <li key={p.participanteId}>{t.final.puesto(p.posicion, p.apodo, p.puntos)}</li>
        ))}
      </ol>
    </>
  )
}
