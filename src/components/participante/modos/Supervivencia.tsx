/*
 * Shows whether the participant is still in the survival game, with their avatar on the raft or in
 * the water, and how many others remain. VistaSupervivencia is for the game in progress and looks
 * for the viewer in eliminados, while FinalSupervivencia relies on the list of winners. Both share
 * EnElAgua, whose data-fuera attribute is present only for those who are out.
 */
import { IconoModo } from '@/components/ui/iconos-juego'
import { useTextosMovil } from '../useTextosMovil'
import { esLaUltima, juegoDe, type PropsModo } from './juego'

type Props = Pick<PropsModo, 'vista'>

/** Mi cara: sobre la balsa mientras aguanto, y luego en un flotador. */
const EnElAgua = ({ avatar, fuera }: { avatar: string; fuera: boolean }) => (
  <div className="mar" data-fuera={fuera || undefined} aria-hidden="true">
    <span className="emoji">{avatar}</span>
    <b />
  </div>
)

export function VistaSupervivencia({ vista }: Props) {
  const t = useTextosMovil().modos
  const juego = juegoDe(vista, 'supervivencia')
  if (!juego) return null
  // Undefined means still alive. The entry's index starts at 0, so the heading adds 1: an
  // elimination at index 4 is shown as question 5.
  const caida = juego.eliminados.find(e => e.participanteId === vista.yo.id)
  // The rescue notice needs a survivor and a rescue set for exactly the current index. Testing for
  // null first keeps two empty values from counting as a match.
  return (
    <>
      {!caida && juego.rescateEnIndice !== null && juego.rescateEnIndice === vista.indice && (
        <p className="text-balance bg-limon font-semibold">
          <IconoModo modo="supervivencia" />
          {t.rescate}
        </p>
      )}
      <div className="junto-al-dibujo">
        <EnElAgua avatar={vista.yo.avatar} fuera={caida !== undefined} />
        <div>
          <h2 className="titular text-xl">{caida ? t.fueraEn(caida.indice + 1) : t.siguesEnPie}</h2>
          {caida && !esLaUltima(vista) && <p className="mt-1 text-sm">{t.sigueMirando}</p>}
          <p className="mt-1 font-semibold">{t.enPie(juego.vivos.length)}</p>
        </div>
      </div>
    </>
  )
}

export function FinalSupervivencia({ vista }: Props) {
  const t = useTextosMovil().modos
  const ganadores = juegoDe(vista, 'supervivencia')?.ganadores
  // A missing game, no list and an empty list all end here, so the text below can count on at
  // least one winner.
  if (!ganadores?.length) return null
  // Winners are told how many others they share the victory with, so their own place is
  // subtracted: 3 winners give 2, and a sole winner gets no such line.
  const gana = ganadores.includes(vista.yo.id)
  return (
    <div className={`junto-al-dibujo ${gana ? 'bg-limon' : ''}`}>
      <EnElAgua avatar={vista.yo.avatar} fuera={!gana} />
      <div>
        {gana ? (
          <h2 className="titular text-xl">{t.sobreviviste}</h2>
        ) : (
          <p>{t.aguantaron(ganadores.length)}</p>
        )}
        {gana && ganadores.length > 1 && <p className="mt-1">{t.compartes(ganadores.length - 1)}</p>}
      </div>
    </div>
  )
}
