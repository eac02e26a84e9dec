/*
 * Shows the waiting room to someone who has joined a game that has not begun: avatar, nickname,
 * team if there is one, and a hint on how the game will go. It reads everything from the view, and
 * data-voz="1" makes Voz announce it.
 */
import type { VistaParticipante } from '#shared/vistas'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { Escena, MascotaPartida } from '../piezas/MascotaPartida'
import { useTextosMovil } from '../useTextosMovil'

/** Dentro, y todavía sin empezar. */
export function VistaSala({ vista }: { vista: VistaParticipante }) {
  const t = useTextosMovil()
  const { yo, equipo } = vista
  // Passed to Escena, and in safe mode it also removes the avatar printed next to the nickname.
  const pro = vista.ambiente === 'pro'
  // In safe mode the nickname follows a phrase telling the participant who they are today;
  // otherwise it stands alone through PalabrasEnteras. The last line differs for games played at
  // one's own pace.
  return (
    <section
      data-voz="1"
      className="m-auto flex w-full tumbado:flex-row flex-col items-center justify-center tumbado:gap-8 text-center tumbado:text-start"
    >
      <Escena
        silueta="flor"
        color="text-limon"
        pro={pro}
        insignia={
          <MascotaPartida
            expresion="feliz"
            tamano={80}
            className="-mr-6 tumbado:-mr-3 -mb-5 tumbado:-mb-2 origin-bottom-right tumbado:scale-60"
          />
        }
      >
        <span className="emoji block text-[min(8.5rem,38cqw)] baja:text-[17cqh] tumbado:text-[21cqh]">
          {yo.avatar}
        </span>
      </Escena>
      <div className="w-full tumbado:w-72 min-w-0">
        <h1 className="titular mt-5 tumbado:mt-0 text-titular">{t.sala.dentro}</h1>
        <p className="titular mt-1 text-2xl">
          {vista.modoSeguro ? (
            <>
              <span className="font-normal">{t.partida.hoyEres}</span> {yo.apodo} {!pro && yo.avatar}
            </>
          ) : (
            <PalabrasEnteras texto={yo.apodo} />
          )}
        </p>
        {equipo && <p className="mt-2 font-semibold text-lg">{t.sala.juegasCon(equipo.nombre)}</p>}
        <p className="mx-auto tumbado:mx-0 mt-4 tumbado:mt-2 max-w-68 text-balance text-lg text-tinta-suave">
          {vista.modo === 'a_tu_ritmo' ? t.sala.ritmo : t.sala.vivo}
        </p>
      </div>
    </section>
  )
}
