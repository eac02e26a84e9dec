/*
 * Renders the closing screen for a participant from the view alone, with the shared Podio and
 * MiPuesto pieces and the mode's Final slot. The whole section is one data-voz="1" block, so Voz
 * announces it on arrival.
 */
import type { VistaParticipante } from '#shared/vistas'
import { EnlaceInforme } from '../cierre/EnlaceInforme'
import { RanuraModo, ranurasDe } from '../modos/ranuras'
import { MascotaPartida } from '../piezas/MascotaPartida'
import { MiPuesto } from '../piezas/MiPuesto'
import { useTextosMovil } from '../useTextosMovil'
import { ListaInsignias } from './insignias'
import { Podio } from './Podio'

export function VistaFinalParticipante({ vista }: { vista: VistaParticipante }) {
  const t = useTextosMovil()
  // escalones may be missing from the view; the empty default lets Podio receive an array in that
  // case too.
  const { yo, podio, escalones = [], fase } = vista
  const pro = vista.ambiente === 'pro'
  // Gathers the three texts that depend on the tone, so the markup below picks by name. The phase
  // matters only outside pro.
  const frases = pro
    ? { podio: t.final.enPodioPro, fin: t.final.finPro, gracias: t.final.graciasPro }
    : {
        podio: t.final.enPodio,
        fin: t.final.fin,
        gracias: fase === 'cerrada' ? t.final.graciasCerrada : t.final.graciasPodio,
      }
  // The podium title depends on miEscalon, not on a comparison of positions. The card style
  // changes when the mode fills the Final slot, and the report link is left out of a rehearsal.
  return (
    <section data-voz="1" className="m-auto flex w-full flex-col items-center gap-5 text-center baja:gap-3">
      <MascotaPartida expresion="celebrando" pro={pro} tamano={112} className="-mb-4 baja:hidden" />
      <h1 className="titular text-[2rem]">{vista.miEscalon ? frases.podio : frases.fin}</h1>
      {podio && <Podio vista={vista} escalones={escalones} />}
      <div
        className={`pieza-juego w-full ${ranurasDe(vista).Final ? 'burbuja' : 'cristal-claro rounded-tarjeta'}`}
      >
        <MiPuesto titulo={t.final.tuPuesto} vista={vista} className="">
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
