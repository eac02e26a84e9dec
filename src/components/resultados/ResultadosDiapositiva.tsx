/*
 * Chooses the view for a slide's results according to the kind of result. Before that choice, a
 * chain of guards handles missing results, answers awaiting approval and closed questions nobody
 * answered, in that order. The slide's own type is checked as well wherever a view needs its
 * settings, and a mismatch leads to a simpler view, a default or nothing.
 */
import type { ReactElement } from 'react'
import { type Diapositiva, opcionesDe } from '#shared/diapositivas'
import type { Resultados } from '#shared/resultados'
import { rellenar } from '@/components/comun/rellenar'
import { AvisoVacio, NADIE } from './AvisoVacio'
import { BarrasConteo } from './BarrasConteo'
import { GaleriaCaza } from './caza/GaleriaCaza'
import { PanelBusqueda } from './caza/PanelBusqueda'
import { CuadranteResultados } from './cuadrante/CuadranteResultados'
import { EscalasResultados } from './EscalasResultados'
import { GaleriaDibujos } from './GaleriaDibujos'
import { useIdiomaGraficos } from './idioma'
import { NumericoResultados } from './NumericoResultados'
import { OrdenResultados } from './OrdenResultados'
import { DibujosMuro } from './obras/DibujosMuro'
import { PalabrasResultados } from './PalabrasResultados'
import { PinesResultados } from './PinesResultados'
import { NotasPorZona } from './pizarra/NotasPorZona'
import { PizarraResultados } from './pizarra/PizarraResultados'
import { RepartoResultados } from './RepartoResultados'
import { TextosResultados } from './TextosResultados'
import { ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'

interface Props {
  diapositiva: Diapositiva
  resultados?: Resultados | null
  tema?: TemaResultado
  /** Cuántas personas respondieron: la base de los porcentajes de un conteo. */
  personas?: number
  /** Ya no se responde; en un informe, siempre es así. */
  cerrada?: boolean
}

/** Ni siquiera hay una respuesta buena que enseñar. */
function nadieRespondio(r: Resultados): boolean {
  // Kinds that fall to the default, such as conteo or pines, reach their own view even when empty.
  switch (r.tipo) {
    case 'palabras':
      return !r.palabras.length
    case 'textos':
      return !r.agrupado.length
    case 'numerico':
      // A known correct value is worth showing without answers; comparing with undefined lets a
      // correct value of 0 count.
      return !r.valores.length && r.correcto === undefined
    case 'orden':
      // every() is true for an empty object, so no scores and all-zero scores both count as no
      // answers.
      return !r.correcto && Object.values(r.puntuacion).every(puntos => !puntos)
    case 'notas':
      return !r.notas.length
    case 'dibujos':
      return !r.dibujos.length
    case 'fotos':
      return !r.fotos.length
    default:
      return false
  }
}

/** En modo seguro han llegado textos, y aún no se puede ver ninguno. */
function esperaAprobacion(r: Resultados): boolean {
  // One visible group is enough to skip the waiting notice, however many are still pending.
  if (r.tipo === 'textos') return !r.agrupado.length && !!r.pendientes?.length
  return r.tipo === 'palabras' && !r.palabras.length && !!r.pendientes?.length
}

/** Los resultados de una diapositiva, con la vista de su clase. */
export function ResultadosDiapositiva({
  diapositiva: d,
  resultados: r,
  tema = 'noche',
  personas,
  cerrada = tema === 'crema',
}: Props): ReactElement | null {
  const { t, contar, porCiento } = useIdiomaGraficos()
  // Covers both null and undefined, and lets everything below read r.tipo.
  if (!r) return <AvisoVacio tema={tema} texto="Los resultados aparecerán aquí." />
  // Has to precede the check for nobody: an empty list with three pending answers satisfies both
  // when closed, and the notice would then be NADIE.
  if (esperaAprobacion(r))
    return <AvisoVacio tema={tema} texto="Las respuestas saldrán cuando quien presenta las apruebe." />
  // While the question is open, an empty result goes on to its view, which can show its own
  // waiting message, as PalabrasResultados does.
  if (cerrada && nadieRespondio(r)) return <AvisoVacio tema={tema} texto={NADIE} />
  switch (r.tipo) {
    case 'conteo':
      // The explicit personas comes after the spread, so it replaces the one in r; a passed 0 is
      // kept.
      return <BarrasConteo {...r} diapositiva={d} tema={tema} personas={personas ?? r.personas} />
    case 'palabras':
      return <PalabrasResultados palabras={r.palabras} tema={tema} />
    case 'textos': {
      // Only an open question brings wall settings, and only an 'escribe' slide asks for grouped
      // answers.
      const muro = d.tipo === 'abierta' ? d.muro : undefined
      return <TextosResultados {...r} agrupar={d.tipo === 'escribe'} muro={muro} tema={tema} />
    }
    case 'numerico': {
      // A slider fixes its own limits. Otherwise the range is at least 0 to 10 and stretches to
      // fit: values −3 and 14 give −3 to 14, and no values give 0 to 10.
      const rango =
        d.tipo === 'deslizador'
          ? { min: d.min, max: d.max, unidad: d.unidad }
          : { min: Math.min(0, ...r.valores), max: Math.max(10, ...r.valores) }
      // The range is spread last so its limits prevail over any of the same name in r.
      return <NumericoResultados {...r} {...rango} tema={tema} />
    }
    case 'orden':
      return <OrdenResultados {...r} opciones={opcionesDe(d)} tema={tema} cerrada={cerrada} />
    case 'escalas':
      return d.tipo === 'escala' ? <EscalasResultados {...r} diapositiva={d} tema={tema} /> : null
    case 'reparto':
      return <RepartoResultados {...r} opciones={opcionesDe(d)} tema={tema} />
    case 'cuadrante':
      return d.tipo === 'cuadrante' ? <CuadranteResultados {...r} diapositiva={d} tema={tema} /> : null
    case 'dibujos':
      return tema === 'noche' ? (
        <DibujosMuro diapositiva={d} dibujos={r.dibujos} />
      ) : (
        <GaleriaDibujos dibujos={r.dibujos} tema={tema} />
      )
    case 'pines':
      // Without a pin slide that has an image there is nothing to place pins on, so only the count
      // and, if known, the percentages inside and outside are written.
      return d.tipo === 'pin' && d.imagenFondo ? (
        <PinesResultados
          {...r}
          imagen={d.imagenFondo}
          proporcion={d.proporcion}
          titulo={d.titulo}
          tema={tema}
        />
      ) : (
        <p className={`m-auto text-center font-display text-xl ${ESTILOS_RESULTADO[tema].texto}`}>
          {contar(r.pines.length, t.pines)}
          {r.aciertos !== undefined &&
            ` · ${rellenar(t.zonaCorrecta, { dentro: porCiento(r.aciertos), fuera: porCiento(100 - r.aciertos) })}`}
        </p>
      )
    case 'notas':
      // Without a board slide the notes are still listed, with null telling the view there are no
      // slide settings.
      if (d.tipo !== 'pizarra') return <NotasPorZona {...r} diapositiva={null} tema={tema} />
      // The 'crema' theme adds the notes by zone below the board, with votes only if the slide
      // grants any.
      return (
        <>
          <PizarraResultados {...r} diapositiva={d} tema={tema} />
          {tema === 'crema' && (
            <NotasPorZona {...r} diapositiva={d} conVotos={d.votosPorPersona > 0} tema={tema} />
          )}
        </>
      )
    case 'busqueda':
      return (
        <PanelBusqueda resultados={r} trampas={d.tipo === 'busqueda' ? d.trampas : undefined} tema={tema} />
      )
    case 'fotos':
      // A slide of another type falls back to ranking by 'votos'.
      return <GaleriaCaza resultados={r} ganar={d.tipo === 'foto' ? d.ganar : 'votos'} tema={tema} />
    case 'ninguno':
      return null
  }
}
