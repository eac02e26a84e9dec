import { useRouter } from 'next/navigation'
import { type ReactNode, useCallback, useId, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { Diapositiva, TipoDiapositiva } from '#shared/diapositivas'
import type { Presentacion } from '#shared/presentaciones'
import { ambienteDe } from '@/components/comun/ambiente'
import { nuevaDiapositiva } from '@/components/comun/diapos'
import { marcaEfectivaDe } from '@/components/comun/marca'
import { GuardarPlantilla } from '../plantillas/GuardarPlantilla'
import { CrearRapido } from '../rapido/CrearRapido'
import { AvisoGuardado } from './AvisoGuardado'
import { AvisoProblema } from './AvisoProblema'
import { PanelAjustes } from './ajustes/PanelAjustes'
import { BarraEditor } from './BarraEditor'
import { NotasDiapositiva, PasoDiapositiva } from './DebajoDelLienzo'
import { useAutoguardado } from './guardado/useAutoguardado'
import { escribirTitulo, Lienzo } from './Lienzo'
import { ListaDiapositivas } from './ListaDiapositivas'
import { anadirVarias, type CambioLista, insertar, tieneContenido } from './lista'
import { MenuAnadir } from './MenuAnadir'
import { MenuDiapositiva } from './MenuDiapositiva'
import { MenuPresentar } from './MenuPresentar'
import { PanelDiapositiva } from './panel/PanelDiapositiva'
import { useEdicion } from './useEdicion'
import './editor.css'

const HOJAS = ['Diapositiva', 'Aspecto', 'Ajustes'] as const
type Hoja = (typeof HOJAS)[number]

interface Props {
  presentacion: Presentacion
  soloLectura: boolean
}
export function Editor({ presentacion: inicial, soloLectura: cerrada }: Props) {
  const { presentacion, actual, acciones } = useEdicion(inicial)
  const router = useRouter()
  const guardado = useAutoguardado(presentacion, cerrada, acciones.poner)
  const { soloLectura } = guardado
  const [hoja, setHoja] = useState<Hoja>('Diapositiva')
  const [conPlantilla, setConPlantilla] = useState(false)
  const [rapido, setRapido] = useState(false)
  const campoTitulo = useRef<HTMLInputElement>(null)
  const { id, tipo, titulo, diapositivas, ajustes } = presentacion
  const marca = marcaEfectivaDe(presentacion)

  const conContenido = useCallback((d: Diapositiva) => tieneContenido(d, { tipo, ajustes }), [tipo, ajustes])
  const cambiarLista = (que: (lista: Diapositiva[]) => CambioLista) => acciones.lista(que)
  function anadir(tipoNueva: TipoDiapositiva) {
    const d = nuevaDiapositiva(tipoNueva, tipo, ambienteDe(presentacion))
    acciones.lista(lista => insertar(lista, d, actual?.id ?? null))
    setHoja('Diapositiva')
    escribirTitulo(d.id)
  }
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
        onTitulo={() => {
          flushSync(() => setHoja('Ajustes'))
          campoTitulo.current?.focus()
          campoTitulo.current?.select()
        }}
        guardado={soloLectura ? undefined : guardado.estado}
      >
        <MenuPresentar id={id} guardarYa={guardado.guardarYa} onPlantilla={() => setConPlantilla(true)} />
      </BarraEditor>
      <AvisoGuardado {...guardado} />
      <div className="editor">
        <main id="contenido" tabIndex={-1} className="lienzo outline-none">
          <AvisoProblema presentacion={presentacion} onElegir={acciones.elegir} />
          {actual && (
            <Lienzo
              diapositiva={actual}
              marca={marca}
              soloLectura={soloLectura}
              onCambio={acciones.diapositiva}
            />
          )}
        </main>
        <aside aria-label="Diapositivas" className="guion">
          {!soloLectura && (
            <MenuAnadir
              siguiente={siguienteTipo(actual, tipo)}
              onTipo={anadir}
              onRapido={() => setRapido(true)}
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
        {actual && (
          <section aria-label="Bajo la diapositiva" className="debajo flex flex-col gap-3.5">
            <PasoDiapositiva
              diapositivas={diapositivas}
              actual={actual}
              onElegir={acciones.elegir}
              onVistaPrevia={() => {}}
              menu={menu}
            />
            <NotasDiapositiva d={actual} soloLectura={soloLectura} onCambio={acciones.diapositiva} />
          </section>
        )}
        <Panel hoja={hoja} onHoja={setHoja}>
          {hoja === 'Diapositiva' && actual && (
            <PanelDiapositiva
              diapositiva={actual}
              anteriores={diapositivas.slice(0, diapositivas.indexOf(actual))}
              idiomas={ajustes.idiomas ?? ['es']}
              soloLectura={soloLectura}
              onCambio={acciones.diapositiva}
              imprimirPistas={async () => {
                if (await guardado.guardarYa()) router.push(`/pistas/${id}/${actual.id}`)
              }}
            />
          )}
          {hoja === 'Ajustes' && (
            <PanelAjustes
              presentacion={presentacion}
              soloLectura={soloLectura}
              onTitulo={acciones.titulo}
              onAjustes={acciones.ajustes}
              campoTitulo={campoTitulo}
            />
          )}
        </Panel>
      </div>
      <CrearRapido
        abierto={rapido}
        onCerrar={() => setRapido(false)}
        onAnadir={nuevas => {
          acciones.lista(lista => anadirVarias(lista, nuevas))
          setHoja('Diapositiva')
          setRapido(false)
        }}
      />
      <GuardarPlantilla
        presentacion={conPlantilla ? presentacion : null}
        antes={guardado.guardarYa}
        onCerrar={() => setConPlantilla(false)}
      />
    </>
  )
}

/** Casi siempre, otra como la elegida; tras una de contenido, la pregunta más corriente. */
function siguienteTipo(actual: Diapositiva | undefined, tipo: Presentacion['tipo']): TipoDiapositiva {
  if (actual && actual.tipo !== 'contenido') return actual.tipo
  return tipo === 'reto' ? 'eleccion' : 'sondeo'
}

interface PropsPanel {
  hoja: Hoja
  onHoja: (hoja: Hoja) => void
  children: ReactNode
}
function Panel({ hoja, onHoja, children }: PropsPanel) {
  const id = useId()
  return (
    <aside aria-label="Panel" className="panel">
      <div role="tablist" aria-label="Panel" className="hojas">
        {HOJAS.map(h => (
          <button
            key={h}
            type="button"
            role="tab"
            id={`${id}-${h}`}
            aria-selected={h === hoja}
            aria-controls={id}
            onClick={() => onHoja(h)}
          >
            {h}
          </button>
        ))}
      </div>
      <div role="tabpanel" id={id} aria-labelledby={`${id}-${hoja}`} className="py-5">
        {children}
      </div>
    </aside>
  )
}
