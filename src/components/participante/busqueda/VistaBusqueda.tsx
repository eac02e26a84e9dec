/*
 * Runs the participant's screen while a hunt is being played. useCobros supplies the state of the
 * clues, the dialog and the actions that claim, answer or send photos, and this component shares
 * them out among its children. It keeps for itself only which clue the compass was asked to follow
 * and which photo panel is open. A pending question takes priority: it shrinks the title, hides
 * the subtitle and moves the scan button out of the footer.
 */
import { ScanQrCode } from 'lucide-react'
import { type CSSProperties, type ReactNode, useEffect, useState } from 'react'
import type { UbicacionPista } from '#shared/diapositivas'
import type { DiapositivaPublicaDe, VistaParticipante } from '#shared/vistas'
import { guardarPinBusqueda } from '../almacenParticipante'
import type { AccionesParticipante } from '../conexion/partida'
import type { PistaPendiente } from '../conexion/usePistaPendiente'
import { TituloPregunta } from '../piezas/TituloPregunta'
import { BotonRespuesta, PieRespuesta } from '../respuestas/BotonEnviar'
import { useTextosBusqueda } from '../textosBusqueda'
import { Brujula } from './Brujula'
import { CodigoManual } from './CodigoManual'
import { ElementoPista } from './ElementoPista'
import { cuantasEncontradas, type EstadoPista, resultadosBusqueda } from './estadoPistas'
import { MarcadorBusqueda } from './MarcadorBusqueda'
import { ModalPista } from './ModalPista'
import { PreguntaPista } from './PreguntaPista'
import { useCobros } from './useCobros'

/** Hasta la que ha pedido o, si no, hasta la primera a la que se pueda ir. */
function objetivoBrujula(estados: EstadoPista[], elegida: string | null) {
  // Keeps clues still to be found that have a location. The type predicate carries the non-null
  // location through the filter, so the compass can use it without checking again.
  const conSitio = (e: EstadoPista): e is EstadoPista & { p: { ubicacion: UbicacionPista } } =>
    !e.encontrada && e.p.ubicacion !== null
  const posibles = estados.filter(conSitio)
  // A requested clue wins even if it is blocked; only the fallback skips blocked ones. With B
  // blocked and C open, asking for B leads to B and asking for nothing leads to C. Once the
  // requested clue is found it drops out of the candidates and the fallback takes over.
  return (posibles.find(e => e.p.id === elegida) ?? posibles.find(e => !e.bloqueada))?.p
}

interface Props {
  d: DiapositivaPublicaDe<'busqueda'>
  vista: VistaParticipante
  acciones: AccionesParticipante
  reloj: ReactNode
  pendiente: PistaPendiente | null
}

/** La búsqueda del tesoro mientras se juega: escanear, y todo lo que ayuda a encontrar la siguiente. */
export function VistaBusqueda({ d, vista, acciones, reloj, pendiente }: Props) {
  const t = useTextosBusqueda().busqueda
  const { estados, modal, ...cobros } = useCobros(d, vista, acciones, pendiente)
  // This is only a request. The real target is worked out on each render, so a stale id here does
  // no harm.
  const [guiada, setGuiada] = useState<string | null>(null)
  const [fotoAbierta, setFotoAbierta] = useState<string | null>(null)
  const { pin } = vista
  // PaginaPista reads this PIN back by slide id, which lets a card scanned later go straight to
  // this room instead of trying every saved one.
  useEffect(() => guardarPinBusqueda(d.id, pin), [d.id, pin])

  const r = resultadosBusqueda(vista)
  // Can be 0, so the progress bar divides only when it is not. Finding 3 of 12 fills 0.25, and the
  // cap at 1 matters because the count may come from the scoreboard row and not from this list.
  const total = d.pistas.length
  const encontradas = cuantasEncontradas(estados, vista)
  const objetivo = d.brujula ? objetivoBrujula(estados, guiada) : undefined
  // Bajo el diálogo no podría tomar el foco.
  const pregunta = modal?.fase === 'enviando' ? null : r?.pregunta
  // The photo panel closes only when sending succeeded. On failure it stays open and the reason is
  // returned to the ElementoPista that asked.
  const enviarFoto = async (e: EstadoPista, imagen: string) => {
    const fallo = await cobros.enviarFoto(e.p, imagen)
    if (!fallo) setFotoAbierta(null)
    return fallo
  }
  // In a flex or grid parent, blocks with order-1 are laid out after those without it. That is how
  // the manual code entry drops below the compass when there is a target, although it comes first
  // in the markup.
  return (
    <>
      {/* Antes que la pregunta: al cerrarse devuelve el foco, y ella lo toma después. */}
      <ModalPista modal={modal} cerrar={cobros.cerrarModal} />
      <div className="flex flex-col gap-1.5">
        <TituloPregunta titulo={d.titulo} reloj={reloj} menor={Boolean(pregunta)} />
        {d.subtitulo && !pregunta && <p className="text-lg text-tinta-suave">{d.subtitulo}</p>}
        <p aria-live="polite" className={pregunta ? 'text-sm text-tinta-suave' : 'progreso-busqueda'}>
          {t.progreso(encontradas, total)}
          {!pregunta && (
            <i style={{ '--hecho': total ? Math.min(1, encontradas / total) : 0 } as CSSProperties} />
          )}
        </p>
      </div>
      {pregunta && <PreguntaPista key={pregunta.pistaId} pregunta={pregunta} responder={cobros.contestar} />}
      <Escanear aMano={!pregunta} />
      <div className={objetivo ? 'order-1' : ''}>
        <CodigoManual cobrar={cobros.cobrarEscrito} />
      </div>
      {objetivo && (
        // Puede guiar hasta la misma pista que pregunta, y dos hermanas no comparten clave
        <Brujula key={`hasta ${objetivo.id}`} objetivo={objetivo.ubicacion} nombre={objetivo.nombre} />
      )}
      <section className="order-1">
        <h2 className="titular text-xl">{t.lista}</h2>
        <ol>
          {estados.map((e, i) => (
            <ElementoPista
              key={e.p.id}
              e={e}
              indice={i}
              enOrden={d.enOrden}
              brujula={d.brujula}
              guiando={e.p.id === objetivo?.id}
              guiar={() => {
                setGuiada(e.p.id)
                scrollTo(0, 0) // Ahí está la brújula.
              }}
              fotoAbierta={e.p.id === fotoAbierta}
              abrirFoto={() => setFotoAbierta(e.p.id === fotoAbierta ? null : e.p.id)}
              enviarFoto={imagen => enviarFoto(e, imagen)}
            />
          ))}
        </ol>
      </section>
      {r && (
        <div className="order-1">
          <MarcadorBusqueda res={r} vista={vista} />
        </div>
      )}
    </>
  )
}

/** El móvil ya tiene con qué escanear: aquí se dice cómo. `aMano`: en el pie; si hay algo que contestar, detrás. */
function Escanear({ aMano }: { aMano: boolean }) {
  const t = useTextosBusqueda().busqueda
  const [ayuda, setAyuda] = useState(false)
  // The status paragraph stays mounted even when empty, so that the help text arrives as a change
  // inside a live region; while empty it is hidden by its class.
  const boton = (
    <>
      <p
        role="status"
        className="mb-3 rounded-tarjeta bg-limon px-4 py-3 text-pretty font-semibold empty:hidden"
      >
        {ayuda && t.escanearAyuda}
      </p>
      <BotonRespuesta listo aria-expanded={ayuda} onClick={() => setAyuda(!ayuda)}>
        <ScanQrCode className="icono-boton size-7" aria-hidden="true" />
        {t.escanear}
      </BotonRespuesta>
    </>
  )
  return aMano ? <PieRespuesta>{boton}</PieRespuesta> : <div>{boton}</div>
}
