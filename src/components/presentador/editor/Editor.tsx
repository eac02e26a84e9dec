import { useRouter } from 'next/navigation'
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { Diapositiva, TipoDiapositiva } from '#shared/diapositivas'
import { MAX_DIAPOSITIVAS, type Presentacion, SIN_TITULO } from '#shared/presentaciones'
import { ambienteDe } from '@/components/comun/ambiente'
import { nuevaDiapositiva, tituloEstreno } from '@/components/comun/diapos'
import { coloresFichas, marcaEfectivaDe } from '@/components/comun/marca'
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
import { Deshacer } from './Deshacer'
import { useAutoguardado } from './guardado/useAutoguardado'
import type { Hoja } from './historia'
import { escribirTitulo, Lienzo } from './Lienzo'
import { irAFila, ListaDiapositivas } from './ListaDiapositivas'
import { anadirVarias, type CambioLista, insertar, tieneContenido } from './lista'
import { MenuAnadir } from './MenuAnadir'
import { MenuDiapositiva } from './MenuDiapositiva'
import { MenuPresentar } from './MenuPresentar'
import { irACampos, PanelDiapositiva } from './panel/PanelDiapositiva'
import { usePegar } from './pegar/usePegar'
import { VistaPrevia } from './previa/VistaPrevia'
import { useEdicion } from './useEdicion'
import { useSalida } from './useSalida'
import './editor.css'

const HOJAS: Record<Hoja, string> = { diapositiva: 'Diapositiva', aspecto: 'Aspecto', ajustes: 'Ajustes' }
type DialogoEditor = 'previa' | 'compartir' | 'plantilla' | 'rapido'

interface Props {
  presentacion: Presentacion
  soloLectura: boolean
}
export function Editor({ presentacion: inicial, soloLectura: cerrada }: Props) {
  const { presentacion, actual, hoja, acciones, hechos, deshechos } = useEdicion(inicial)
  const router = useRouter()
  const guardado = useAutoguardado(presentacion, cerrada, acciones)
  const { soloLectura } = guardado
  const salida = useSalida(guardado.estado === 'guardado', guardado.guardarYa)
  /** Hay sitio para los temas y las notas bajo el lienzo; si no, van en su pestaña. */
  const ancha = useMedio('(width >= 64rem)')
  /** En la barra de arriba no hay sitio para más botones. */
  const estrecha = useMedio('(width < 40rem)')
  const [dialogo, setDialogo] = useState<DialogoEditor | null>(null)
  const cerrar = () => setDialogo(null)
  /** Las preguntas pegadas con las que se abre «Crear rápido». */
  const [pegadas, setPegadas] = useState('')
  const campoTitulo = useRef<HTMLInputElement>(null)
  const { id, tipo, titulo, diapositivas, ajustes } = presentacion
  const marca = useMemo(() => marcaEfectivaDe(ajustes), [ajustes])
  const fichas = useMemo(() => coloresFichas(marca), [marca])
  const pegado = usePegar({
    actual,
    soloLectura,
    retocar: acciones.retocar,
    onPreguntas(texto) {
      setPegadas(texto)
      setDialogo('rapido')
    },
  })
  const ambiente = ambienteDe(presentacion)

  useEffect(() => {
    document.title = `${titulo.trim() || SIN_TITULO} · Velmot`
  }, [titulo])

  // Recién creada, lo primero es la pregunta. En un móvil el teclado taparía lo demás: allí se toca.
  useEffect(() => {
    const [primera, segunda] = inicial.diapositivas
    if (cerrada || !primera || primera.titulo || segunda || !matchMedia('(pointer: fine)').matches) return
    escribirTitulo(primera.id)
  }, [inicial, cerrada])

  const conContenido = useCallback((d: Diapositiva) => tieneContenido(d, { tipo, ajustes }), [tipo, ajustes])
  function cambiarLista(que: (lista: Diapositiva[]) => CambioLista) {
    flushSync(() => acciones.lista(que))
    // El menú del que ha salido se va con su fila, y con él el foco
    if (document.activeElement === document.body) irAFila()
  }
  function anadir(tipoNueva: TipoDiapositiva) {
    const d = nuevaDiapositiva(tipoNueva, tipo, ambiente)
    acciones.abrirHoja('diapositiva')
    acciones.lista(lista => insertar(lista, d, actual?.id ?? null))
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
  const deshacer = !soloLectura && (
    <Deshacer
      hechos={hechos}
      deshechos={deshechos}
      onDeshacer={acciones.deshacer}
      onRehacer={acciones.rehacer}
    />
  )
  const menu = actual && !soloLectura && (
    <MenuDiapositiva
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
        sinNombre={!soloLectura && titulo === tituloEstreno(tipo, ambiente)}
        onTitulo={() => {
          flushSync(() => acciones.abrirHoja('ajustes'))
          campoTitulo.current?.focus()
          campoTitulo.current?.select()
        }}
        guardado={soloLectura ? undefined : guardado.estado}
      >
        {!estrecha && deshacer}
        <MenuPresentar
          presentacion={presentacion}
          onIr={ruta => salida.salir(() => router.push(ruta))}
          onCompartir={() => setDialogo('compartir')}
          onPlantilla={() => setDialogo('plantilla')}
        />
      </BarraEditor>
      <AvisoGuardado {...guardado} />
      <div className="editor">
        <main id="contenido" tabIndex={-1} className="editor-lienzo outline-none">
          {soloLectura && <AvisoSoloLectura presentacion={presentacion} />}
          {actual ? (
            <Lienzo
              diapositiva={actual}
              marca={marca}
              ambiente={ambiente}
              onCambio={soloLectura ? undefined : acciones.diapositiva}
              onPanel={() => {
                flushSync(() => acciones.abrirHoja('diapositiva'))
                irACampos()
              }}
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
          {actual ? (
            <PasoDiapositiva
              diapositivas={diapositivas}
              actual={actual}
              onElegir={acciones.elegir}
              onVistaPrevia={() => setDialogo('previa')}
              deshacer={estrecha && deshacer}
              menu={menu}
            />
          ) : (
            estrecha && deshacer
          )}
          {/* Aquí, y no encima: aparece al escribir, y el lienzo no se mueve */}
          <AvisoProblema presentacion={presentacion} actual={actual} onElegir={acciones.elegir} />
          {ancha && (hoja === 'aspecto' ? galeria : notas)}
        </section>
        <aside
          aria-label="Panel"
          className="editor-panel"
          style={hoja === 'diapositiva' ? fichas : undefined}
        >
          <Pestanas nombre="Panel" pestanas={HOJAS} elegida={hoja} onElegir={acciones.abrirHoja}>
            {hoja === 'diapositiva' && actual && (
              <>
                <PanelDiapositiva
                  diapositiva={actual}
                  anteriores={diapositivas.slice(0, diapositivas.indexOf(actual))}
                  idiomas={ajustes.idiomas ?? ['es']}
                  ambiente={ambiente}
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
        key={pegadas}
        texto={pegadas}
        abierto={dialogo === 'rapido'}
        onCerrar={cerrar}
        caben={nuevas => anadirVarias(diapositivas, nuevas).lista.length <= MAX_DIAPOSITIVAS}
        onAnadir={nuevas => {
          acciones.abrirHoja('diapositiva')
          acciones.lista(lista => anadirVarias(lista, nuevas))
          cerrar()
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
        abierto={dialogo === 'compartir'}
        onCerrar={cerrar}
        onPlantilla={() => setDialogo('plantilla')}
      />
      <GuardarPlantilla
        presentacion={dialogo === 'plantilla' ? presentacion : null}
        antes={guardado.guardarYa}
        onCerrar={cerrar}
      />
      {pegado}
      {salida.pregunta}
    </>
  )
}

/** Casi siempre, otra como la elegida; tras una de contenido, la pregunta más corriente. */
function siguienteTipo(actual: Diapositiva | undefined, tipo: Presentacion['tipo']): TipoDiapositiva {
  if (actual && actual.tipo !== 'contenido') return actual.tipo
  return tipo === 'reto' ? 'eleccion' : 'sondeo'
}
