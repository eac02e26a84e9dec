import type { VistaParticipante } from '#shared/vistas'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { Escena, MascotaPartida } from '../piezas/MascotaPartida'
import { useTextosMovil } from '../useTextosMovil'

/** Dentro, y todavía sin empezar. */
export function VistaSala({ vista }: { vista: VistaParticipante }) {
  const t = useTextosMovil()
  const { yo, equipo } = vista
  const pro = vista.ambiente === 'pro'
  return (
    <section data-voz="1" className="m-auto flex w-full flex-col items-center text-center">
      <Escena
        silueta="flor"
        color="text-limon"
        pro={pro}
        insignia={<MascotaPartida expresion="feliz" tamano={80} className="-mr-6 -mb-5" />}
      >
        <span className="emoji block text-[8.5rem] baja:text-[17cqh]">{yo.avatar}</span>
      </Escena>
      <h1 className="titular mt-5 tumbado:mt-3 text-titular">{t.sala.dentro}</h1>
      <p className="titular mt-1 w-full text-2xl">
        {vista.modoSeguro ? (
          <>
            <span className="font-normal">{t.partida.hoyEres}</span> {yo.apodo} {!pro && yo.avatar}
          </>
        ) : (
          <PalabrasEnteras texto={yo.apodo} />
        )}
      </p>
      {equipo && <p className="mt-2 font-semibold text-lg">{t.sala.juegasCon(equipo.nombre)}</p>}
      <p className="mt-4 tumbado:mt-1 max-w-68 tumbado:max-w-none text-balance text-lg text-tinta-suave">
        {vista.modo === 'a_tu_ritmo' ? t.sala.ritmo : t.sala.vivo}
      </p>
    </section>
  )
}
