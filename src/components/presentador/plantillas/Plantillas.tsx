'use client'
import { useSearchParams } from 'next/navigation'
import { memo, useDeferredValue, useEffect, useMemo, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import type { ResumenPresentacion } from '#shared/presentaciones'
import { ambienteDe } from '@/components/comun/ambiente'
import { noCargado } from '@/components/comun/api'
import { apiPresentador } from '@/components/comun/api-presentador'
import { FiltroAmbiente, type ValorFiltroAmbiente } from '@/components/comun/controles-ambiente'
import { Aviso } from '@/components/ui/Aviso'
import { Confirmar } from '@/components/ui/Confirmar'
import {
  BOTON_PRINCIPAL,
  BotonNueva,
  CabeceraSeccion,
  Cargando,
  CONTENEDOR_PAGINA,
  EstadoVacio,
} from '../CabeceraSeccion'
import { Enlace } from '../Enlace'
import { Pestanas } from '../Pestanas'
import { esCategoriaPlantilla, fichaDePlantilla, ordenarPlantillas } from './catalogo'
import { useCopiarYAbrir } from './copiarYAbrir'
import { FiltroCategoria } from './FiltroCategoria'
import { TarjetaPlantilla } from './TarjetaPlantilla'

/**
 * 'casa' holds the templates without `plantillaPropia` and 'mias' the ones with it.
 */
type Pestana = 'casa' | 'mias'

/** La galería: las plantillas de la casa, por categorías, y las que cada persona guarda. */
export function Plantillas() {
  const consulta = useSearchParams()
  const escrita = consulta.get('categoria') ?? ''
  // Whatever esCategoriaPlantilla does not recognise falls back to 'todas', so a mistyped address
  // still shows the gallery.
  const categoria = esCategoriaPlantilla(escrita) ? escrita : 'todas'
  // `ver` decides just the starting tab; from then on the tab is local state. The category, in
  // contrast, is read from the address on each render.
  const [pestana, setPestana] = useState<Pestana>(consulta.get('ver') === 'mias' ? 'mias' : 'casa')
  const [ambiente, setAmbiente] = useState<ValorFiltroAmbiente>('todas')
  const [error, setError] = useState<string | null>(null)
  // Two kinds of failure: not loading the list comes back as `fallo` and takes the place of the
  // cards, while a failed deletion goes to setError and appears in the notice with the cards still
  // there.
  const { lista, fallo, borrando, borrar } = useListaPlantillas(setError)
  // The template waiting for a yes. Pressing «Borrar» on a card just fills this; the deletion
  // starts in the confirmation.
  const [porBorrar, setPorBorrar] = useState<ResumenPresentacion | null>(null)
  // Los mandos contestan a la tecla; las tarjetas llegan un momento después.
  const filtro = useDeferredValue(ambiente)
  const vista = useDeferredValue(pestana)

  // Undefined while the list has not arrived, and an empty array when nothing passes the filters;
  // cuerpo relies on that difference. The category counts for the house templates alone: with
  // 'mias' in view, `?categoria=` in the address hides nothing. Memoizing keeps the same array
  // between renders, which Tarjetas needs to skip its own.
  const vistas = useMemo(
    () =>
      lista?.filter(
        p =>
          (filtro === 'todas' || ambienteDe(p) === filtro) &&
          (vista === 'mias'
            ? p.plantillaPropia
            : !p.plantillaPropia &&
              (categoria === 'todas' || fichaDePlantilla(p).categorias.includes(categoria))),
      ),
    [lista, filtro, vista, categoria],
  )

  // Decides by the deferred `vista` and `filtro`, the same values that filtered the list, so a
  // message cannot speak of one tab while the cards belong to the other.
  function cuerpo() {
    if (!vistas) return <Cargando fallo={fallo} />
    if (vistas.length)
      return <Tarjetas plantillas={vistas} borrando={borrando} onBorrar={setPorBorrar} onError={setError} />
    // Without an ambiente filter, an empty list does mean there are no own templates. With 'pro'
    // chosen there may be some for 'fiesta', so that case goes on to the message about the filter.
    if (vista === 'mias' && filtro === 'todas')
      return (
        <EstadoVacio
          titulo="Aún no tienes plantillas propias"
          texto="Guarda como plantilla cualquier presentación que quieras reutilizar: en el editor, o en tus presentaciones con «⋯ → Guardar como plantilla»."
          acciones={
            <button type="button" className={BOTON_PRINCIPAL} onClick={() => setPestana('casa')}>
              Ver las plantillas de Velmot
            </button>
          }
        />
      )
    return (
      <p className="rounded-tarjeta border border-borde border-dashed px-6 py-10 text-center text-tinta-suave">
        {vista === 'mias'
          ? 'No hay plantillas propias con este filtro.'
          : 'No hay plantillas de esta categoría con este filtro. Prueba con «Todas».'}
      </p>
    )
  }

  // Tabs and filters use the immediate values so they respond at once. The count in «Mis
  // plantillas» comes from the whole list, not from the filtered one, and is left out until it
  // loads.
  return (
    <main className={`${CONTENEDOR_PAGINA} flex flex-col pt-6 pb-16`}>
      <CabeceraSeccion
        dentro
        titulo="Plantillas"
        subtitulo="Empieza con algo hecho y cámbialo a tu gusto. Al elegir una, se crea tu copia: la plantilla no cambia."
        accion={
          <>
            <FiltroAmbiente valor={ambiente} onCambio={setAmbiente} />
            <BotonNueva />
          </>
        }
      />
      <Pestanas
        nombre="Qué plantillas ver"
        pestanas={{
          casa: 'Plantillas de Velmot',
          mias: `Mis plantillas${lista ? ` (${lista.filter(p => p.plantillaPropia).length})` : ''}`,
        }}
        elegida={pestana}
        onElegir={setPestana}
        className="mt-5"
        claseHoja="flex flex-col gap-4 pt-4"
      >
        {pestana === 'casa' ? (
          <FiltroCategoria elegida={categoria} />
        ) : (
          <p className="text-tinta-suave">
            Las que guardas tú desde el editor o con «⋯ → Guardar como plantilla».
          </p>
        )}
        <Aviso texto={error} cuidado onCerrar={() => setError(null)} />
        {cuerpo()}
      </Pestanas>
      <Confirmar
        abierto={porBorrar !== null}
        titulo={`¿Borrar la plantilla «${porBorrar?.titulo}»?`}
        texto="Desaparecerá de «Mis plantillas» para siempre. Las presentaciones que ya creaste con ella no cambian."
        confirmar="Borrar"
        peligro
        onConfirmar={() => {
          // Closes the dialog straight away; the next line still sees the template because
          // `porBorrar` keeps this render's value. The card shows the progress from here on.
          setPorBorrar(null)
          if (porBorrar) borrar(porBorrar.id)
        }}
        onCancelar={() => setPorBorrar(null)}
      />
    </main>
  )
}

interface PropsTarjetas {
  plantillas: ResumenPresentacion[]
  /** La que se está borrando. */
  borrando: string | null
  onBorrar: (plantilla: ResumenPresentacion) => void
  onError: (mensaje: string) => void
}
/**
 * With `memo`, a click on a tab or filter first redraws the controls without the cards, whose
 * props have not changed yet. That depends on stable props: the parent passes state setters
 * directly, and an inline function here would undo it.
 */
const Tarjetas = memo(({ plantillas, borrando, onBorrar, onError }: PropsTarjetas) => {
  const { copiando, copiar } = useCopiarYAbrir(onError)
  return (
    <ul className="grid gap-3.5 sm:grid-cols-2 lg:max-xl:grid-cols-3 xl:grid-cols-4">
      {plantillas.map(p => (
        <li key={p.id}>
          <TarjetaPlantilla
            p={p}
            usando={copiando === p.id}
            onUsar={() => copiar(p.id)}
            acciones={<Acciones p={p} borrando={borrando === p.id} onBorrar={() => onBorrar(p)} />}
          />
        </li>
      ))}
    </ul>
  )
})

/**
 * Loads the templates once and keeps the list in step with deletions. `lista` stays undefined
 * until the read succeeds, so a failed load is told apart from an empty gallery.
 */
function useListaPlantillas(onError: (mensaje: string) => void) {
  const [lista, setLista] = useState<ResumenPresentacion[]>()
  const [fallo, setFallo] = useState<string>()
  const [borrando, setBorrando] = useState<string | null>(null)
  useEffect(() => {
    apiPresentador<ResumenPresentacion[]>('/presentaciones?plantillas=1').then(
      todas => setLista(ordenarPlantillas(todas)),
      (e: Error) => setFallo(noCargado('las plantillas', e.message)),
    )
  }, [])

  // The card goes away after the server confirms, so a failed deletion needs no restoring.
  async function borrar(id: string) {
    setBorrando(id)
    try {
      await apiPresentador(`/presentaciones/${encodeURIComponent(id)}`, { method: 'DELETE' })
      // Starts from the latest list, not the one this call saw when it began, since it may have
      // changed during the wait.
      setLista(antes => antes?.filter(p => p.id !== id))
    } catch (e) {
      // The message goes inside brackets with a full stop after them, so its own is removed: «Sin
      // conexión.» ends as «No pudimos borrarla (Sin conexión).»
      onError(`No pudimos borrarla (${(e as Error).message.replace(/\.$/, '')}).`)
    } finally {
      // Runs after success and failure alike; otherwise a failed deletion would leave its button
      // disabled.
      setBorrando(null)
    }
  }
  return { lista, fallo, borrando, borrar }
}

interface PropsAcciones {
  p: ResumenPresentacion
  borrando: boolean
  onBorrar: () => void
}
const ACCION = 'inline-flex min-h-11 items-center px-2 font-display font-semibold hover:underline'

/** Las de la casa solo se miran; las propias se cambian y se borran. */
function Acciones({ p, borrando, onBorrar }: PropsAcciones) {
  // Both words lead to the same editor address; just the wording changes with who owns the
  // template.
  const verbo = p.plantillaPropia ? 'Editar' : 'Ver'
  // While deleting, the button drops its aria-label so that the visible «Borrando…» becomes its
  // accessible name.
  return (
    <span className="flex">
      <Enlace
        href={RUTAS_APP.editar(p.id)}
        aria-label={`${verbo} la plantilla ${p.titulo}`}
        className={`${ACCION} text-primario`}
      >
        {verbo}
      </Enlace>
      {p.plantillaPropia && (
        <button
          type="button"
          aria-label={borrando ? undefined : `Borrar la plantilla ${p.titulo}`}
          disabled={borrando}
          onClick={onBorrar}
          className={`${ACCION} text-error`}
        >
          {borrando ? 'Borrando…' : 'Borrar'}
        </button>
      )}
    </span>
  )
}
