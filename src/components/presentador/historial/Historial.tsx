'use client'
import { Info } from 'lucide-react'
import { type ReactNode, useMemo, useState } from 'react'
import type { AciertosMedios, HistorialEntrada } from '#shared/historial'
import type { ResumenPresentacion } from '#shared/presentaciones'
import { noCargado } from '@/components/comun/api'
import { TEXTO_LANZAR } from '@/components/comun/lanzar'
import { useCarga } from '@/components/comun/useCarga'
import { contar, formatearNumero, suma } from '@/components/resultados/cifras'
import { VerMas } from '@/components/resultados/VerMas'
import { usePorPartes } from '@/components/ui/usePorPartes'
import { BotonDemo } from '../biblioteca/piezas'
import {
  AvisoError,
  BOTON_PRINCIPAL,
  CabeceraSeccion,
  Cargando,
  CONTENEDOR_PAGINA,
  EstadoVacio,
} from '../CabeceraSeccion'
import { agruparPorPresentacion } from './agrupar'
import { BorrarSesion, type PropsBorrar, useBorrarSesion } from './BorrarSesion'
import { GrupoHistorial } from './GrupoHistorial'

/** Todas las sesiones pasadas, presentación por presentación. */
export function Historial() {
  // This load decides between error, waiting, empty and list. The other three fill in details when
  // they arrive, and their errors are not shown.
  const { datos, error } = useCarga<HistorialEntrada[]>('/historial')
  const { datos: presentaciones } = useCarga<ResumenPresentacion[]>('/presentaciones')
  // También se presentan tal cual.
  const { datos: plantillas } = useCarga<ResumenPresentacion[]>('/presentaciones?plantillas=1')
  // Loaded apart so the sessions can be seen before their averages are known.
  const { datos: aciertos } = useCarga<AciertosMedios>('/historial/aciertos')
  // Set from the demo button in the empty state; the notice then takes the place of that state.
  const [errorDemo, setErrorDemo] = useState<string | null>(null)
  // The list stays here to choose what to show; the rest goes down whole to Sesiones and its
  // dialog. Since deleted sessions are already filtered out, deleting the last one leads to the
  // empty state.
  const { sesiones, ...borrado } = useBorrarSesion(datos)
  // A failed load of the history goes before a failed demo.
  const aviso = error ? noCargado('el historial', error) : errorDemo
  return (
    <main className={`${CONTENEDOR_PAGINA} flex flex-col gap-5 pt-6 pb-16`}>
      <CabeceraSeccion
        dentro
        titulo="Historial"
        subtitulo="Tus sesiones pasadas: abre su informe o descarga los resultados por persona y pregunta."
      />
      {aviso ? (
        <AvisoError>{aviso}</AvisoError>
      ) : !sesiones ? (
        <Cargando />
      ) : sesiones.length ? (
        <Sesiones {...{ sesiones, presentaciones, plantillas, aciertos, borrado }} />
      ) : (
        <EstadoVacio
          expresion="pensando"
          titulo="Aún no has presentado nada"
          texto="Cuando termines una sesión, la encontrarás aquí con su informe y sus resultados. ¿Pruebas con la demo?"
          acciones={<BotonDemo onError={setErrorDemo} className={BOTON_PRINCIPAL} />}
        />
      )}
    </main>
  )
}

/**
 * Receives a list that has loaded and is not empty; the optional props may still be on their way.
 */
interface PropsSesiones {
  sesiones: HistorialEntrada[]
  /** Mientras no se sepan, ninguna cuenta como borrada. */
  presentaciones?: ResumenPresentacion[]
  plantillas?: ResumenPresentacion[]
  aciertos?: AciertosMedios
  /**
   * What useBorrarSesion returns, without the list.
   */
  borrado: PropsBorrar
}
function Sesiones({ sesiones, presentaciones, plantillas, aciertos, borrado }: PropsSesiones) {
  // Works on the filtered sessions, so a group loses the deleted one and disappears with its last.
  const grupos = useMemo(() => agruparPorPresentacion(sesiones), [sesiones])
  const { vistas, mas } = usePorPartes(grupos)
  // Undefined until both lists have arrived. With just the user's own presentations, a template
  // presented as it is would be shown as deleted for a moment.
  const porId = useMemo(
    () => presentaciones && plantillas && new Map([...presentaciones, ...plantillas].map(p => [p.id, p])),
    [presentaciones, plantillas],
  )
  // A title counts as repeated from its second appearance: in A, B, A the third has its first
  // index at 0 and not at 2, so A enters the set. Groups are then looked up by title, so both A
  // groups show their starting date.
  const repetidos = useMemo(() => {
    const titulos = grupos.map(g => g.titulo)
    return new Set(titulos.filter((t, i) => titulos.indexOf(t) !== i))
  }, [grupos])
  // Zero while porId is unknown, so the figure may drop once the lists arrive: five groups with
  // two deleted go from 5 to 3, with the two counted beside it.
  const borradas = porId ? grupos.filter(g => !porId.has(g.presentacionId)).length : 0
  // Participants are added session by session, so someone who took part in two counts twice. The
  // totals cover all groups, not just those in vistas. One dialog serves every group:
  // GrupoHistorial calls preguntar with a launch, and that opens it.
  return (
    <>
      <dl className="flex flex-wrap gap-x-8 gap-y-2 sm:gap-x-12">
        <Cifra nombre="Sesiones" valor={sesiones.length} />
        <Cifra nombre="Presentaciones" valor={grupos.length - borradas}>
          {borradas > 0 && `+ ${contar(borradas, 'borrada')}`}
        </Cifra>
        <Cifra nombre="Participantes" valor={suma(sesiones.map(s => s.participantes))} />
      </dl>
      {borrado.error && <AvisoError>{borrado.error}</AvisoError>}
      <p className="flex gap-2 text-sm text-tinta-suave">
        <Info className="mt-0.5 size-4 shrink-0" aria-hidden="true" />
        {TEXTO_LANZAR}
      </p>
      {vistas.map(g => (
        <GrupoHistorial
          key={g.presentacionId}
          grupo={g}
          aciertos={aciertos}
          presentacion={porId?.get(g.presentacionId)}
          borrada={porId !== undefined && !porId.has(g.presentacionId)}
          repetido={repetidos.has(g.titulo)}
          onBorrar={borrado.preguntar}
        />
      ))}
      <VerMas {...mas} texto="Ver más presentaciones ({n})" />
      <BorrarSesion {...borrado} />
    </>
  )
}

/**
 * The optional children are a note under the figure; false, as when nothing has been deleted,
 * draws no note.
 */
interface PropsCifra {
  nombre: string
  valor: number
  children?: ReactNode
}
const Cifra = ({ nombre, valor, children }: PropsCifra) => (
  <div>
    <dt className="text-sm text-tinta-suave">{nombre}</dt>
    <dd>
      <span className="font-display font-semibold text-[2rem]/none">{formatearNumero(valor)}</span>
      {children && <span className="block text-sm text-tinta-suave">{children}</span>}
    </dd>
  </div>
)
