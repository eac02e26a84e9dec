/*
 * Chooses what a participant sees once a question is over. Searches, photos and board notes have
 * screens of their own and return first; next comes the notice for hidden results. The remaining
 * slides combine the personal result, the mode's Resultados slot and, if it fits on a phone, the
 * chart of the whole room. How those three are stacked depends on whether the mode takes over the
 * full screen.
 */
import { EyeOff } from 'lucide-react'
import { tienePuntos } from '#shared/diapositivas'
import { juegoDe, type PropsModo } from '../modos/juego'
import { ranurasDe } from '../modos/ranuras'
import { aparte } from '../piezas/aparte'
import { useLengua } from '../piezas/lengua'
import { MascotaPartida } from '../piezas/MascotaPartida'
import { PanelEspera } from '../piezas/PanelEspera'
import { useTextosMovil } from '../useTextosMovil'
import { VistaFoto } from './RespuestaPorTipo'
import { cabeEnMovil, ResultadoDiapositiva } from './ResultadoDiapositiva'
import { ResultadoPropio } from './ResultadoPropio'

/**
 * The import sits inside the callback, so the module is not loaded along with this one; the
 * callback then picks out the named component.
 */
const ResultadosBusqueda = aparte(async () => (await import('../cazas')).ResultadosBusqueda)
const ResultadosPizarra = aparte(async () => (await import('../pizarra/ResultadosPizarra')).ResultadosPizarra)

export function VistaResultados(props: PropsModo) {
  const t = useTextosMovil()
  const lengua = useLengua()
  const { vista } = props
  const { diapositiva: d, resultados } = vista
  if (d?.tipo === 'busqueda') return <ResultadosBusqueda d={d} vista={vista} />
  if (d?.tipo === 'foto') return <VistaFoto d={d} vista={vista} acciones={props.acciones} />
  // Decided by the type of the results, not of the slide, so ResultadosPizarra gets null for d
  // when the slide is not a 'pizarra'.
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
  // The three cases above have already returned, so this flag acts on the other kinds of slide.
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
  // soloMiraba lets a mode leave out the personal result for someone who was just watching;
  // without that function it is shown.
  const { Resultados, soloMiraba } = ranurasDe(vista)
  // La votación y el podio de dibujos llenan la pantalla ellos solos.
  const soloModo = juegoDe(vista, 'dibuja_vota') !== null && resultados?.tipo === 'dibujos'
  // False without a slide or results, or when cabeEnMovil rejects them; a line saying where to
  // look or what comes next then replaces the chart.
  const seDibuja = d && resultados && cabeEnMovil(resultados)
  // In the joint card the personal result is a data-voz="1" block inside a "3". Voz skips nested
  // blocks when reading the outer one, so it is said once, and first.
  return (
    <section className="flex grow flex-col justify-center gap-5 baja:gap-3">
      {Resultados && !soloModo ? (
        <div data-voz="3" className="burbuja pieza-juego animate-entrar">
          {!soloMiraba?.(vista) && <ResultadoPropio vista={vista} sobreJuego />}
          <Resultados {...props} />
        </div>
      ) : (
        <>
          <ResultadoPropio vista={vista} menor={soloModo} />
          {Resultados && <Resultados {...props} />}
        </>
      )}
      {!soloModo &&
        (seDibuja ? (
          <div
            data-voz="3"
            lang={lengua}
            className="cristal-claro animate-entrar rounded-tarjeta p-4 [animation-delay:120ms]"
          >
            {d.titulo && (vista.miResultado || tienePuntos(d)) && (
              // Con la partida delante, en un móvil bajo solo cabe lo que era correcto
              <h2 className={`titular mb-3 text-lg ${Resultados ? 'baja:sr-only' : ''}`}>{d.titulo}</h2>
            )}
            <ResultadoDiapositiva
              d={d}
              r={resultados}
              miRespuesta={vista.miRespuesta}
              miDibujoId={vista.miDibujoId}
              pro={vista.ambiente === 'pro'}
            />
          </div>
        ) : (
          <p className="text-center text-lg text-tinta-suave">
            {vista.modo === 'a_tu_ritmo' ? t.pregunta.ritmo : t.resultados.miraPantalla}
          </p>
        ))}
    </section>
  )
}
