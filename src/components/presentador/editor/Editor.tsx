/*
 * Screen where a presentation is edited: top bar, canvas, slide list, side panel and dialogs.
 * useEdicion holds the working copy and its acciones; every child gets its data from that copy and
 * sends changes back through those acciones, while useAutoguardado watches it and says whether
 * editing is allowed. Routes are opened through useSalida, which knows whether everything is
 * saved. Local state holds just the chosen sheet of the panel and the open dialog. After a change
 * to the list, focus is placed by hand, since the new DOM has to exist first.
 */
import { useRouter } from 'next/navigation'
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { Diapositiva, TipoDiapositiva } from '#shared/diapositivas'
import {
  esDeLaCasa,
  MAX_DIAPOSITIVAS,
  type Presentacion,
  type RolCompartido,
  SIN_TITULO,
} from '#shared/presentaciones'
import { ambienteDe } from '@/components/comun/ambiente'
import { nuevaDiapositiva } from '@/components/comun/diapos'
import { marcaEfectivaDe } from '@/components/comun/marca'
import { AvisoNoCabe } from '@/components/escenario/edicion/AvisoNoCabe'
import { useMedio } from '@/components/ui/medio'
import { EstadoVacio } from '../CabeceraSeccion'
import { Pestanas } from '../Pestanas'
import { GuardarPlantilla } from '../plantillas/GuardarPlantilla'
import { CrearRapido } from '../rapido/CrearRapido'
import { AvisoGuardado } from './AvisoGuardado'
import { AvisoProblema } from './AvisoProblema'
import { AvisoSoloLectura } from './AvisoSoloLectura'
import { PanelAjustes } from './ajustes/PanelAjustes'
import { GaleriaTemas } from './aspecto/GaleriaTemas'
import { PanelMarca } from './aspecto/PanelMarca'
import { BarraEditor } from './BarraEditor'
import { DialogoCompartir } from './compartir/DialogoCompartir'
import { NotasDiapositiva, PasoDiapositiva } from './DebajoDelLienzo'
import { DosVersiones } from './DosVersiones'
import { useAutoguardado } from './guardado/useAutoguardado'
import { escribirTitulo, Lienzo } from './Lienzo'
import { ListaDiapositivas } from './ListaDiapositivas'
import { anadirVarias, type CambioLista, insertar, tieneContenido } from './lista'
import { MenuAnadir } from './MenuAnadir'
import { MenuDiapositiva } from './MenuDiapositiva'
import { MenuPresentar } from './MenuPresentar'
import { PanelDiapositiva } from './panel/PanelDiapositiva'
import { VistaPrevia } from './previa/VistaPrevia'
import { useEdicion } from './useEdicion'
import { useSalida } from './useSalida'
import './editor.css'

/**
 * The keys are the values that hoja can take and the texts are the tab labels, so a new sheet
 * needs an entry here and its own branch inside Pestanas.
 */
const HOJAS = { diapositiva: 'Diapositiva', aspecto: 'Aspecto', ajustes: 'Ajustes' }
type Hoja = keyof typeof HOJAS
type DialogoEditor = 'previa' | 'compartir' | 'plantilla' | 'rapido'

interface Props {
  presentacion: Presentacion
  /** Para qué, si es de otra persona. */
  compartidaConmigo?: RolCompartido
}
export function Editor({ presentacion: inicial, compartidaConmigo }: Props) {
  // Two ways to be closed from the start: shared with the role 'ver', or a presentation that
  // esDeLaCasa recognises. With compartidaConmigo undefined, the second test decides alone.
  const cerrada = compartidaConmigo === 'ver' || esDeLaCasa(inicial)
  // From here on the live data is presentacion. The prop, renamed inicial, is used again just for
  // cerrada and for the effect that focuses the first title.
  const { presentacion, actual, acciones } = useEdicion(inicial)
  const router = useRouter()
  const guardado = useAutoguardado(presentacion, cerrada, acciones.poner)
  // The interface obeys soloLectura, which comes from the autosave, and not cerrada, which is only
  // what the autosave was told. Anything new that edits should check soloLectura.
  const { soloLectura } = guardado
  // Navigation is wrapped in salida.salir(...) so that it can wait for the save. The question it
  // may need to ask is salida.pregunta, which has to stay rendered at the end of the JSX.
  const salida = useSalida(guardado.estado === 'guardado', guardado.guardarYa)
  /** Hay sitio para los temas y las notas bajo el lienzo; si no, van en su pestaña. */
  const ancha = useMedio('(width >= 64rem)')
  const [hoja, setHoja] = useState<Hoja>('diapositiva')
  // A single value instead of one flag per dialog: two can't be open at once, and setting
  // 'plantilla' from the share dialog closes that one in the same step.
  const [dialogo, setDialogo] = useState<DialogoEditor | null>(null)
  const cerrar = () => setDialogo(null)
  // Handed to PanelAjustes, which is mounted only on the 'ajustes' sheet, so the ref can be null
  // at other times.
  const campoTitulo = useRef<HTMLInputElement>(null)
  const { id, tipo, titulo, diapositivas, ajustes } = presentacion
  // Computed again only when the ajustes object changes, so typing in a slide can leave marca as
  // the same object for the canvas and panels.
  const marca = useMemo(() => marcaEfectivaDe(ajustes), [ajustes])
  const ambiente = ambienteDe(presentacion)

  useEffect(() => {
    // A title made only of spaces counts as empty: '   ' trims to '' and SIN_TITULO takes its
    // place.
    document.title = `${titulo.trim() || SIN_TITULO} · Velmot`
  }, [titulo])

  // Un archivo soltado fuera de su campo: el navegador saldría de aquí para enseñarlo.
  useEffect(() => {
    const alPasar = (e: DragEvent) => {
      // Drags without files, such as a row of the slide list, are left alone, and so are file
      // inputs, which need their normal drop. A missing dataTransfer also ends here, because the
      // optional chain gives undefined.
      if (!e.dataTransfer?.types.includes('Files') || (e.target as HTMLInputElement).type === 'file') return
      // Cancelling dragover takes the decision away from the browser, and dropEffect 'none' then
      // refuses the drop. Both are needed: with the first alone the window would count as a valid
      // target.
      e.preventDefault()
      e.dataTransfer.dropEffect = 'none'
    }
    window.addEventListener('dragover', alPasar)
    return () => window.removeEventListener('dragover', alPasar)
  }, [])

  // Recién creada, lo primero es la pregunta. En un móvil el teclado taparía lo demás: allí se toca.
  useEffect(() => {
    // Taking the first two is enough to tell a new presentation: there is a first slide, its title
    // is empty and there is no second one.
    const [primera, segunda] = inicial.diapositivas
    if (cerrada || !primera || primera.titulo || segunda || !matchMedia('(pointer: fine)').matches) return
    escribirTitulo(primera.id)
  }, [inicial, cerrada])

  // What counts as content depends on the kind of presentation and its settings as well as the
  // slide, so they are bound here and the menus only have to pass the slide.
  const conContenido = useCallback((d: Diapositiva) => tieneContenido(d, { tipo, ajustes }), [tipo, ajustes])
  function cambiarLista(que: (lista: Diapositiva[]) => CambioLista) {
    // The list must already be redrawn when the next line looks at the focus. Without flushSync
    // the old row would still be there, activeElement would still be its menu, and the focus would
    // be lost afterwards.
    flushSync(() => acciones.lista(que))
    // El menú del que ha salido se va con su fila, y con él el foco
    if (document.activeElement !== document.body) return
    // aria-current marks the row of the slide chosen after the change. If no row is left, the
    // focus goes to the button of MenuAnadir; that button is absent when the list is full, hence
    // the optional call.
    const fila = document.querySelector<HTMLElement>('[data-fila][aria-current]')
    ;(fila ?? document.getElementById('nueva-pregunta'))?.focus()
  }
  // The slide is created outside the updater because its id is needed again at the end, to find
  // its title. It is inserted relative to the chosen slide, or with null when none is chosen.
  function anadir(tipoNueva: TipoDiapositiva) {
    const d = nuevaDiapositiva(tipoNueva, tipo, ambiente)
    acciones.lista(lista => insertar(lista, d, actual?.id ?? null))
    setHoja('diapositiva')
    // The field isn't in the DOM yet, as nothing has been redrawn. escribirTitulo tries again on
    // each animation frame, up to 20 times, and then gives up quietly.
    escribirTitulo(d.id)
  }
  const galeria = (
    <GaleriaTemas
      ajustes={ajustes}
      diapositiva={actual}
      soloLectura={soloLectura}
      onAjustes={acciones.ajustes}
    />
  )
  const notas = actual && (
    <NotasDiapositiva d={actual} soloLectura={soloLectura} onCambio={acciones.diapositiva} />
  )
  const menu = actual && !soloLectura && (
    <MenuDiapositiva
      key={actual.id} // Otra persona puede borrarla con su pregunta abierta
      d={actual}
      indice={diapositivas.indexOf(actual)}
      total={diapositivas.length}
      onLista={cambiarLista}
      tieneContenido={conContenido}
    />
  )

  return (
    <>
      <BarraEditor
        titulo={titulo}
        onTitulo={() => {
          // The settings sheet has to be mounted before its field can take the focus. Without
          // flushSync, coming from another sheet, campoTitulo.current would still be null and the
          // two calls below would do nothing.
          flushSync(() => setHoja('ajustes'))
          campoTitulo.current?.focus()
          campoTitulo.current?.select()
        }}
        guardado={soloLectura ? undefined : guardado.estado}
      >
        <MenuPresentar
          presentacion={presentacion}
          onIr={ruta => salida.salir(() => router.push(ruta))}
          onCompartir={() => setDialogo('compartir')}
          onPlantilla={() => setDialogo('plantilla')}
        />
      </BarraEditor>
      <AvisoNoCabe />
      <AvisoGuardado {...guardado} />
      <DosVersiones
        {...guardado}
        enDuda={guardado.mensaje ? [] : guardado.enDuda}
        presentacion={presentacion}
        acciones={acciones}
      />
      <div className="editor">
        <main id="contenido" tabIndex={-1} className="editor-lienzo outline-none">
          {soloLectura && <AvisoSoloLectura presentacion={presentacion} />}
          {actual ? (
            <Lienzo
              diapositiva={actual}
              marca={marca}
              ambiente={ambiente}
              onCambio={soloLectura ? undefined : acciones.diapositiva}
            />
          ) : (
            <EstadoVacio
              titulo="Aquí no hay ninguna diapositiva"
              texto={
                soloLectura
                  ? 'Cuando tenga alguna, la verás aquí.'
                  : 'Pulsa «Nueva pregunta» para poner la primera, o abre su flecha para elegir de qué tipo.'
              }
            />
          )}
        </main>
        <aside aria-label="Diapositivas" className="editor-guion">
          {!soloLectura && (
            <MenuAnadir
              siguiente={siguienteTipo(actual, tipo)}
              llena={diapositivas.length >= MAX_DIAPOSITIVAS}
              onTipo={anadir}
              onRapido={() => setDialogo('rapido')}
            />
          )}
          <ListaDiapositivas
            diapositivas={diapositivas}
            actual={actual}
            soloLectura={soloLectura}
            onElegir={acciones.elegir}
            onLista={cambiarLista}
            tieneContenido={conContenido}
          />
        </aside>
        <section aria-label="Bajo la diapositiva" className="editor-debajo flex flex-col gap-3.5">
          {actual && (
            <PasoDiapositiva
              diapositivas={diapositivas}
              actual={actual}
              onElegir={acciones.elegir}
              onVistaPrevia={() => setDialogo('previa')}
              menu={menu}
            />
          )}
          {/* Aquí, y no encima: aparece al escribir, y el lienzo no se mueve */}
          <AvisoProblema presentacion={presentacion} actual={actual} onElegir={acciones.elegir} />
          {ancha && (hoja === 'aspecto' ? galeria : notas)}
        </section>
        <aside aria-label="Panel" className="editor-panel">
          <Pestanas nombre="Panel" pestanas={HOJAS} elegida={hoja} onElegir={setHoja}>
            {hoja === 'diapositiva' && actual && (
              <>
                <PanelDiapositiva
                  diapositiva={actual}
                  anteriores={diapositivas.slice(0, diapositivas.indexOf(actual))}
                  idiomas={ajustes.idiomas ?? ['es']}
                  ambiente={ambiente}
                  marca={marca}
                  soloLectura={soloLectura}
                  onCambio={acciones.diapositiva}
                  imprimirPistas={() => salida.salir(() => router.push(`/pistas/${id}/${actual.id}`))}
                />
                {!ancha && notas}
              </>
            )}
            {hoja === 'aspecto' && (
              <>
                {!ancha && galeria}
                <PanelMarca ajustes={ajustes} soloLectura={soloLectura} onAjustes={acciones.ajustes} />
              </>
            )}
            {hoja === 'ajustes' && (
              <PanelAjustes
                presentacion={presentacion}
                soloLectura={soloLectura}
                onTitulo={acciones.titulo}
                onAjustes={acciones.ajustes}
                campoTitulo={campoTitulo}
              />
            )}
          </Pestanas>
        </aside>
      </div>
      <CrearRapido
        abierto={dialogo === 'rapido'}
        onCerrar={cerrar}
        caben={nuevas => anadirVarias(diapositivas, nuevas).lista.length <= MAX_DIAPOSITIVAS}
        onAnadir={nuevas => {
          // anadirVarias runs on the list the updater receives, whereas caben above runs it on the
          // rendered list only to measure the resulting length. The sheet then changes so the
          // panel shows the slide's own fields.
          acciones.lista(lista => anadirVarias(lista, nuevas))
          setHoja('diapositiva')
        }}
      />
      {actual && (
        <VistaPrevia
          key={actual.id}
          diapositiva={actual}
          marca={marca}
          ambiente={ambiente}
          abierta={dialogo === 'previa'}
          onCerrar={cerrar}
        />
      )}
      <DialogoCompartir
        presentacion={presentacion}
        ajena={compartidaConmigo !== undefined}
        abierto={dialogo === 'compartir'}
        onCerrar={cerrar}
        onPlantilla={() => setDialogo('plantilla')}
      />
      <GuardarPlantilla
        presentacion={dialogo === 'plantilla' ? presentacion : null}
        antes={guardado.guardarYa}
        onCerrar={cerrar}
      />
      {salida.pregunta}
    </>
  )
}

/** Casi siempre, otra como la elegida; tras una de contenido, la pregunta más corriente. */
function siguienteTipo(actual: Diapositiva | undefined, tipo: Presentacion['tipo']): TipoDiapositiva {
  // With a 'sondeo' chosen the answer is 'sondeo'. With a 'contenido' chosen, or nothing at all,
  // it falls to the next line: 'eleccion' in a 'reto', 'sondeo' in the rest.
  if (actual && actual.tipo !== 'contenido') return actual.tipo
  return tipo === 'reto' ? 'eleccion' : 'sondeo'
}
