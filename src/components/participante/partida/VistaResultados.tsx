import { AlarmClock, EyeOff, Flame, Target } from 'lucide-react'
import type { ReactNode } from 'react'
import { tienePuntos } from '#shared/diapositivas'
import { PENALIZACION_CONFIANZA } from '#shared/puntuacion'
import type { VistaParticipante } from '#shared/vistas'
import { leerConfianza } from '../almacenParticipante'
import { juegoDe, type PropsModo } from '../modos/juego'
import { ranurasDe } from '../modos/ranuras'
import { aparte } from '../piezas/aparte'
import { Cifra } from '../piezas/Cifra'
import { MascotaPartida } from '../piezas/MascotaPartida'
import { PanelEspera } from '../piezas/PanelEspera'
import { useTextosMovil } from '../useTextosMovil'
import { cabeEnMovil, ResultadoDiapositiva } from './ResultadoDiapositiva'

const ResultadosPizarra = aparte(async () => (await import('../pizarra/ResultadosPizarra')).ResultadosPizarra)

export function VistaResultados(props: PropsModo) {
  const t = useTextosMovil()
  const { vista } = props
  const { diapositiva: d, resultados } = vista
  if (resultados?.tipo === 'notas')
    return (
      <>
        <h1 className="titular text-2xl">{d?.titulo || t.resultados.titulo}</h1>
        <ResultadosPizarra
          d={d?.tipo === 'pizarra' ? d : null}
          resultados={resultados}
          vista={vista}
          acciones={props.acciones}
        />
      </>
    )
  if (vista.resultadosOcultos)
    return (
      <PanelEspera
        icono={
          vista.ambiente === 'pro' ? (
            <EyeOff className="size-16 text-primario" strokeWidth={1.5} />
          ) : (
            <MascotaPartida expresion="pensando" tamano={112} />
          )
        }
        titulo={t.charla.ocultos}
        texto={t.charla.ocultosTexto}
      >
        {d && <p className="text-balance font-semibold">{d.titulo}</p>}
      </PanelEspera>
    )
  const { Resultados } = ranurasDe(vista)
  // La votación y el podio de dibujos llenan la pantalla ellos solos.
  const soloModo = juegoDe(vista, 'dibuja_vota') && resultados?.tipo === 'dibujos'
  const seDibuja = d && resultados && cabeEnMovil(resultados)
  return (
    <section aria-live="polite" className="flex grow flex-col justify-center gap-5">
      <ResultadoPropio vista={vista} />
      {Resultados && <Resultados {...props} />}
      {!soloModo &&
        (seDibuja ? (
          <div className="cristal-claro animate-entrar rounded-tarjeta p-4 [animation-delay:120ms]">
            {d.titulo && (vista.miResultado || tienePuntos(d)) && (
              <h2 className="titular mb-3 text-lg">{d.titulo}</h2>
            )}
            <ResultadoDiapositiva
              d={d}
              r={resultados}
              miRespuesta={vista.miRespuesta}
              pro={vista.ambiente === 'pro'}
            />
          </div>
        ) : (
          <p className="my-auto text-center text-lg text-tinta-suave">{t.resultados.miraPantalla}</p>
        ))}
    </section>
  )
}

/** Cómo me ha ido; sin puntos en juego, una invitación a mirar lo que dice la sala. */
function ResultadoPropio({ vista }: { vista: VistaParticipante }) {
  const t = useTextosMovil()
  const { diapositiva: d, miResultado } = vista
  const pro = vista.ambiente === 'pro'
  const conPuntos = d !== null && tienePuntos(d)
  const animo = (frases: string[]) => frases[Math.max(0, vista.indice) % frases.length] ?? ''
  const noSumas = pro ? t.resultados.noSumasPro : t.resultados.noSumas

  if (conPuntos && !vista.miRespuesta && !miResultado?.correcta)
    return (
      <Fallo icono={<AlarmClock className="size-16 text-tinta-suave" strokeWidth={1.5} aria-hidden="true" />}>
        <h1 className="titular text-[2rem]">{t.resultados.noRespondiste}</h1>
        <p className="text-balance text-tinta-suave">{noSumas}</p>
      </Fallo>
    )
  if (!miResultado)
    return (
      <div className="text-center">
        <h1 className="titular text-2xl">{d?.titulo || t.resultados.titulo}</h1>
        <p className="mt-2 text-lg text-tinta-suave">
          {d?.tipo === 'dibujo' ? t.resultados.miraDibujos : t.resultados.opinaSala}
        </p>
      </div>
    )
  const confianza = <PastillaConfianza vista={vista} />
  if (!miResultado.correcta)
    return (
      <Fallo icono={<MascotaPartida expresion="sorpresa" pro={pro} />}>
        <h1 className="titular text-[2rem]">
          {animo(pro ? t.resultados.animosFalloPro : t.resultados.animosFallo)}
        </h1>
        <p className="text-balance text-tinta-suave">{noSumas}</p>
        {confianza}
      </Fallo>
    )
  return (
    <div
      className={`burbuja relative flex max-h-104 grow animate-entrar flex-col items-center px-4 pb-6 text-center ${
        pro ? 'border-exito border-l-8 pt-6' : 'mt-8 bg-menta-claro pt-12'
      }`}
    >
      <MascotaPartida expresion="celebrando" pro={pro} tamano={112} className="absolute -top-14" />
      <h1 className="titular mt-auto text-[2rem]">
        {animo(pro ? t.resultados.animosAciertoPro : t.resultados.animosAcierto)}
      </h1>
      <p className="mb-auto py-1">
        <Cifra texto={`+${t.n(miResultado.puntosGanados)}`} maximo={6.5} />
      </p>
      <div className="mt-2 flex flex-wrap justify-center gap-2">
        {confianza}
        {miResultado.racha >= 2 && (
          <p className="pastilla bg-limon">
            {!pro && <Flame className="size-[1em]" aria-hidden="true" />}
            {t.resultados.rachaDe(miResultado.racha)}
            {miResultado.bonusRacha > 0 && t.resultados.extra(miResultado.bonusRacha)}
          </p>
        )}
      </div>
    </div>
  )
}

const Fallo = ({ icono, children }: { icono: ReactNode; children: ReactNode }) => (
  <div className="cristal-claro flex animate-entrar flex-col items-center gap-3 rounded-burbuja px-4 py-6 text-center">
    {icono}
    {children}
  </div>
)

/** Solo cuenta quien arriesgó: con el primer nivel no cambia nada. */
function PastillaConfianza({ vista }: { vista: VistaParticipante }) {
  const t = useTextosMovil()
  const { diapositiva: d, miResultado } = vista
  const nivel = vista.confianza && d && miResultado ? leerConfianza(vista.pin, d.id) : null
  if (!nivel || nivel === 1) return null
  return (
    <p className="pastilla">
      <Target className="size-[1em]" aria-hidden="true" />
      {miResultado?.correcta
        ? t.confianza.porConfianza(nivel)
        : t.confianza.porArriesgar((nivel - 1) * PENALIZACION_CONFIANZA)}
    </p>
  )
}
