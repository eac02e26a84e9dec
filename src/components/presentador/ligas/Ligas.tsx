'use client'
import { ChevronRight } from 'lucide-react'
import { useMemo } from 'react'
import type { ResumenLiga } from '#shared/historial'
import { noCargado } from '@/components/comun/api'
import { rutaLiga } from '@/components/comun/lanzar'
import { useCarga } from '@/components/comun/useCarga'
import { contar } from '@/components/resultados/cifras'
import { IconoTipo } from '@/components/ui/IconoTipo'
import {
  BOTON_PRINCIPAL,
  CabeceraSeccion,
  Cargando,
  CONTENEDOR_PAGINA,
  EstadoVacio,
} from '../CabeceraSeccion'
import { Enlace } from '../Enlace'

/** Los grupos que suman puntos de una sesión a otra. */
export function Ligas() {
  // The page tells its three states apart by this value: while datos is missing, ligas is
  // undefined and Cargando shows, with a failure text once error is set; an empty array is a
  // loaded answer and shows EstadoVacio instead.
  const { datos, error } = useCarga<ResumenLiga[]>('/ligas')
  const ligas = useMemo(() => {
    // Spanish collation keeps «Álgebra» among the A names and «Ñandú» between N and O, where a
    // plain < would push both behind «Zoología». One collator serves the whole sort, as building
    // one per comparison is costly.
    const { compare } = new Intl.Collator('es')
    // toSorted returns a new array, so the one from useCarga keeps its order, and ?. lets a
    // missing list stay undefined instead of passing for an empty one.
    return datos?.toSorted((a, b) => compare(a.grupo, b.grupo))
  }, [datos])
  return (
    <main className={`${CONTENEDOR_PAGINA} flex flex-col gap-5 pt-6 pb-16`}>
      <CabeceraSeccion
        dentro
        titulo="Ligas"
        subtitulo="Cada grupo suma los puntos de todas sus sesiones. Elige uno para ver su clasificación."
      />
      {!ligas ? (
        <Cargando fallo={error && noCargado('las ligas', error)} />
      ) : ligas.length ? (
        <ul className="grid grid-cols-1 gap-3 sm:grid-cols-2 xl:grid-cols-3">
          {ligas.map(l => (
            <li key={l.grupo}>
              <Tarjeta {...l} />
            </li>
          ))}
        </ul>
      ) : (
        <EstadoVacio
          titulo="Aún no hay ligas"
          texto="Al presentar un Reto, escribe un grupo en «Liga» (por ejemplo, «3.º B» o «Equipo de ventas») y sus puntos se irán sumando aquí, sesión a sesión."
          acciones={
            <Enlace href="/app/presentaciones" className={BOTON_PRINCIPAL}>
              Ir a mis presentaciones
            </Enlace>
          }
        />
      )}
    </main>
  )
}

/**
 * The group name doubles as identity: it is the list key above and the sole input to rutaLiga.
 * min-w-0 lets the text column shrink below its content; without it truncate could not cut a long
 * name.
 */
const Tarjeta = ({ grupo, sesiones }: ResumenLiga) => (
  <Enlace
    href={rutaLiga(grupo)}
    className="group flex min-h-19 items-center gap-3.5 rounded-tarjeta border border-linea bg-papel px-4 py-3 hover:bg-lavanda focus-visible:bg-lavanda"
  >
    <IconoTipo tipo="ranking" />
    <span className="min-w-0 flex-1">
      <span className="block truncate font-display font-semibold text-lg">{grupo}</span>
      <span className="block text-sm text-tinta-suave">
        {contar(sesiones, 'sesión jugada', 'sesiones jugadas')}
      </span>
    </span>
    <ChevronRight className="size-5 shrink-0 text-tinta-suave" aria-hidden="true" />
  </Enlace>
)
