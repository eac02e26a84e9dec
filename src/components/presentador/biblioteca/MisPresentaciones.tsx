'use client'
import { useRouter, useSearchParams } from 'next/navigation'
import { useCallback, useDeferredValue, useMemo, useState } from 'react'
import type { ResumenPresentacion } from '#shared/presentaciones'
import { esLimitePlan } from '@/components/comun/api-presentador'
import { FiltroAmbiente, type ValorFiltroAmbiente } from '@/components/comun/controles-ambiente'
import { contar } from '@/components/resultados/cifras'
import {
  AvisoError,
  BOTON_SECUNDARIO,
  BotonNueva,
  CabeceraSeccion,
  Cargando,
  CONTENEDOR_PAGINA,
  EstadoVacio,
} from '../CabeceraSeccion'
import { Enlace } from '../Enlace'
import { BotonImportar } from '../navegacion/BotonImportar'
import { rutaBusqueda } from '../navegacion/busqueda'
import { importarArchivo } from '../navegacion/importar'
import { rutaCarpeta, useCarpetas } from './carpetas'
import { DialogoMoverCarpeta } from './DialogoMoverCarpeta'
import { useBiblioteca, useSesionesPorPresentacion } from './datos'
import { ListaPresentaciones } from './ListaPresentaciones'
import { PanelCarpetas } from './PanelCarpetas'
import { Avisos, MigasCarpeta, UsoPresentaciones, VacioPresentaciones } from './piezas'
import { contarPorCarpeta, type Pestana, seleccionar } from './seleccion'

/** La biblioteca: todo lo que se puede presentar, sus carpetas y los resultados de una búsqueda. */
export function MisPresentaciones() {
  const router = useRouter()
  const consulta = useSearchParams()
  // The search and the open folder live in the address, not in state, so links and the back button
  // work with them.
  const buscar = consulta.get('buscar') ?? ''
  const carpeta = consulta.get('carpeta')
  const { lista, fallo, error, setError, cargar } = useBiblioteca()
  // Folder failures use the same setError as the library, and so come out in the same notice.
  const { datos, ...acciones } = useCarpetas(setError)
  // Taken out on its own because acciones is a new object on each render; depending on it would
  // make alCambiar change each time.
  const cargarCarpetas = acciones.cargar
  const sesiones = useSesionesPorPresentacion()
  const [aviso, setAviso] = useState<string | null>(null)
  const [ambiente, setAmbiente] = useState<ValorFiltroAmbiente>('todas')
  const [elegida, setElegida] = useState<Pestana>('mias')
  const [importando, setImportando] = useState(false)
  const [porMover, setPorMover] = useState<ResumenPresentacion | null>(null)
  // Los mandos contestan a la tecla; una lista larga llega un momento después.
  const filtro = useDeferredValue(ambiente)
  const pestanaVista = useDeferredValue(elegida)
  // Works with the deferred tab and filter, while the controls use the immediate values. That way
  // the costly selection does not hold up the click.
  const { abierta, perdida, mias, compartidas, pestana, base, candidatas, vistas } = useMemo(
    () => seleccionar({ lista, datos, buscar, carpeta, elegida: pestanaVista, ambiente: filtro }),
    [lista, datos, buscar, carpeta, pestanaVista, filtro],
  )
  // Only a search mixes presentations from several folders, so only then do the rows say which one
  // they are in. Otherwise it is undefined and they show no folder. The Map avoids going through
  // all the folders for each row, and useMemo keeps the function stable for the memoized list.
  const carpetaDe = useMemo(() => {
    if (!buscar || !datos) return
    const porId = new Map(datos.carpetas.map(c => [c.id, c]))
    return (id: string) => porId.get(datos.ubicacion[id] ?? '')
  }, [buscar, datos])
  // Presentations and folders are read again together, since a deletion or an import can affect
  // the folder counts as well as the list. It must stay stable: hacer and the rows' actions depend
  // on it.
  const alCambiar = useCallback(() => Promise.all([cargar(), cargarCarpetas()]), [cargar, cargarCarpetas])
  // Both readings are needed: the selection crosses the list with the folder each presentation is
  // in.
  const cargando = !lista || !datos
  const principal = !buscar && !abierta
  // Besides deciding whether to show the folder panel, it guarantees that lista and datos are
  // there, and the JSX below relies on that to read them.
  const conCarpetas = principal && lista && lista.length > 0 && datos

  // Imports the file, reloads, and only then reports, so that the notice does not speak of
  // presentations that are not yet in the list.
  async function importar(archivo: File) {
    setImportando(true)
    setAviso(null)
    try {
      const importadas = await importarArchivo(archivo)
      const donde = abierta ? `«${abierta.nombre}»` : 'tus presentaciones'
      await alCambiar()
      // If the shared tab was open, the imported ones would not be in view, so it goes back to
      // «Mías».
      setElegida('mias')
      setAviso(
        importadas.length > 1
          ? `Importadas ${importadas.length} presentaciones. Ya están en ${donde}.`
          : `Importada «${importadas[0]?.titulo}». Ya está en ${donde}.`,
      )
    } catch (e) {
      // Puede que algunas sí hayan llegado.
      await alCambiar()
      // As in the list, plan limit errors are left out of the page's error notice.
      if (!esLimitePlan(e)) setError((e as Error).message)
    }
    setImportando(false)
  }

  // The order of the checks matters. Loading goes first, because without data an empty base would
  // pass for an empty library. Then come the folder that was not found, the place with nothing in
  // it, and the place that has something but nothing to show with the current search or filter.
  function cuerpo() {
    if (cargando) return <Cargando fallo={fallo} />
    // The page already shows a notice with the way back, so an empty state here would be one
    // message too many.
    if (perdida) return null
    if (!base.length)
      return abierta ? (
        <EstadoVacio
          expresion="pensando"
          titulo="Esta carpeta está vacía"
          texto="Abre el menú ⋯ de una presentación y elige «Mover a carpeta…» para guardarla aquí. También puedes arrastrarla hasta la carpeta."
          acciones={
            <Enlace href={rutaCarpeta()} className={BOTON_SECUNDARIO}>
              Volver a Mis presentaciones
            </Enlace>
          }
        />
      ) : (
        <VacioPresentaciones onError={setError} />
      )
    // base has something but vistas does not, so the message explains why instead of inviting the
    // user to create the first one.
    if (!vistas.length)
      return (
        <p className="rounded-tarjeta border border-borde border-dashed px-6 py-10 text-center text-tinta-suave">
          {porQueNoHay(buscar, filtro, candidatas.length)}
        </p>
      )
    // alCambiar, the state setters and the memoized values keep their identity between renders, so
    // typing or opening a dialog here does not repaint the list.
    return (
      <ListaPresentaciones
        presentaciones={vistas}
        sesiones={sesiones}
        onCambio={alCambiar}
        onAviso={setAviso}
        onError={setError}
        onMover={setPorMover}
        carpetaDe={carpetaDe}
      />
    )
  }

  return (
    <main className={`${CONTENEDOR_PAGINA} flex flex-col gap-5 pt-6 pb-16`}>
      <CabeceraSeccion
        dentro
        antes={abierta && <MigasCarpeta carpeta={abierta} />}
        titulo={abierta?.nombre ?? 'Mis presentaciones'}
        subtitulo={
          abierta
            ? 'Las presentaciones de esta carpeta. Para sacar una, usa «Mover a carpeta…» en su menú ⋯.'
            : 'Tus Retos y Charlas, y las que te han compartido. Pulsa «Presentar» para abrir la sala.'
        }
        accion={
          <>
            {lista?.length !== 0 && <FiltroAmbiente valor={ambiente} onCambio={setAmbiente} />}
            <BotonImportar importando={importando} className={BOTON_SECUNDARIO} onArchivo={importar} />
            <BotonNueva />
          </>
        }
      />
      <UsoPresentaciones lista={lista} />
      {/* Sin red falla todo lo que se lee, y la lista ya lo dice */}
      <Avisos error={error === fallo ? null : error} aviso={aviso} onError={setError} onAviso={setAviso} />
      {perdida && (
        <AvisoError>
          No encontramos esa carpeta. Puede que la hayas borrado.{' '}
          <Enlace href={rutaCarpeta()} className="font-semibold underline underline-offset-4">
            Volver a Mis presentaciones
          </Enlace>
        </AvisoError>
      )}
      {conCarpetas && (
        <PanelCarpetas
          carpetas={datos.carpetas}
          cuentas={contarPorCarpeta(lista, datos)}
          acciones={acciones}
          onAviso={setAviso}
          onError={setError}
        />
      )}
      {principal && compartidas.length > 0 && (
        // biome-ignore lint/a11y/useSemanticElements: dos botones no son un formulario
        <div role="group" aria-label="Qué presentaciones ver" className="pestanas">
          {(
            [
              ['mias', `Mías (${mias.length})`],
              ['compartidas', `Compartidas conmigo (${compartidas.length})`],
            ] as const
          ).map(([cual, texto]) => (
            <button key={cual} type="button" aria-pressed={elegida === cual} onClick={() => setElegida(cual)}>
              {texto}
            </button>
          ))}
        </div>
      )}
      {buscar && (
        <div className="flex flex-wrap items-center gap-x-4 gap-y-2">
          <p className="max-w-max flex-[1_1_16rem] text-balance wrap-anywhere">
            Buscando <b className="font-semibold">«{buscar}»</b> en todas tus presentaciones y carpetas
            {!cargando && ` · ${contar(vistas.length, 'resultado')}`}
          </p>
          <button type="button" className={BOTON_SECUNDARIO} onClick={() => router.replace(rutaBusqueda(''))}>
            Quitar búsqueda
          </button>
        </div>
      )}
      {conCarpetas && datos.carpetas.length > 0 && !perdida && (
        <h2 className="-mb-4 font-semibold text-sm text-tinta-suave">
          {pestana === 'compartidas' ? 'Compartidas sin carpeta' : 'Sin carpeta'}
        </h2>
      )}
      {cuerpo()}
      <DialogoMoverCarpeta
        presentacion={porMover}
        datos={datos}
        acciones={acciones}
        onCerrar={() => setPorMover(null)}
        onAviso={setAviso}
      />
    </main>
  )
}

/**
 * Chooses the explanation for an empty list, starting with the filter. It is blamed only if there
 * were candidates before applying it: with «pro» chosen, 4 candidates and none visible, it
 * suggests going back to «Todas». With 0 candidates, changing the filter would bring nothing, so
 * the reason is the search or, without one, that everything is in folders.
 */
function porQueNoHay(buscar: string, filtro: ValorFiltroAmbiente, candidatas: number): string {
  if (filtro !== 'todas' && candidatas)
    return `No hay presentaciones ${filtro === 'pro' ? 'Pro' : 'Fiesta'} aquí. Cambia el filtro a «Todas».`
  if (buscar) return 'Ninguna presentación se llama así. Prueba con otra palabra.'
  return 'Todas están ya en carpetas. Abre una carpeta para verlas.'
}
