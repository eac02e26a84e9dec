/*
 * Lets a participant paste notes until the slide's limit is reached. `abrir` starts a draft, the
 * map and the editor fill it in, and `pegar` sends it inside `enviar`, which shows the returned
 * reason as the error. The notes on screen come from the view, except just after pasting, when a
 * local copy with the new one stands in. That copy is tied to the `miRespuesta` object it was
 * built on, so a new one in the view retires it.
 */
import { Plus, Shield } from 'lucide-react'
import { useEffect, useRef, useState } from 'react'
import {
  COLORES_NOTA,
  type ColorNota,
  MAX_CARACTERES_NOTA,
  type NotaPizarra,
  type Respuesta,
} from '#shared/respuestas'
import { cortar } from '#shared/textos'
import { useBorrador } from '../piezas/borradores'
import { useEnvio } from '../piezas/useEnvio'
import { BotonRespuesta, PieRespuesta } from '../respuestas/BotonEnviar'
import type { PanelPregunta } from '../respuestas/entrada'
import { textoError, useTextosMovil } from '../useTextosMovil'
import { type Borrador, EditorNota } from './EditorNota'
import { MarcoNota } from './MarcoNota'
import { NotaAdhesiva, TableroPizarra } from './TableroPizarra'
import { zonaEnPunto } from './tablero'

/** Las notas se pegan de una en una, y cada cual sale en cuanto se pega. */
export function RespuestaPizarra({ d, vista, acciones, enunciado }: PanelPregunta<'pizarra'>) {
  const t = useTextosMovil().pizarra
  /** Con la recién pegada, hasta que la vista la traiga. */
  const [adelanto, setAdelanto] = useState<{ sobre: Respuesta | null; notas: NotaPizarra[] } | null>(null)
  // The prefix keeps this apart from the bare slide id, whose draft `ConBorradores` empties once
  // there is an answer. Without it, the first accepted note would wipe the stored draft of the
  // second.
  const [borrador, setBorrador] = useBorrador<Borrador | null>(`nota de ${d.id}`, null)
  const { enviando, error, setError, enviar } = useEnvio()
  const [exito, setExito] = useState('')
  const botonNueva = useRef<HTMLButtonElement>(null)
  const pro = vista.ambiente === 'pro'
  // At least one note, even if the slide says 0.
  const maximo = Math.max(1, d.maxNotas)
  const { miRespuesta } = vista
  const guardadas = miRespuesta?.tipo === 'pizarra' ? miRespuesta.notas : []
  // Compared by identity: the local copy counts only while the view still holds the same answer
  // object. Before the first note both sides are null, which matches too, so that note shows at
  // once.
  const propias = adelanto?.sobre === miRespuesta ? adelanto.notas : guardadas
  /** Las de ahora, también para quien esperaba un acuse. */
  const ultimas = useRef({ sobre: miRespuesta, notas: propias })
  // Has no dependency list on purpose: it runs after each render, so a `pegar` still waiting for
  // its reply finds the current notes and not those from when it was pressed.
  useEffect(() => {
    ultimas.current = { sobre: miRespuesta, notas: propias }
  })
  // Stops at 0 even if more notes are held than the limit now allows.
  const quedan = Math.max(0, maximo - propias.length)
  // Only for the map's spoken label; zones without a name would leave loose commas in it.
  const zonas = d.zonas.map(z => z.nombre).filter(Boolean)

  const abrir = () => {
    setError('')
    setExito('')
    // With 2 notes pasted, the draft is number 3 and takes the third colour; past the last colour
    // it starts again from the first.
    setBorrador({
      numero: propias.length + 1,
      texto: '',
      color: COLORES_NOTA[propias.length % COLORES_NOTA.length] as ColorNota,
      sitio: null,
    })
  }
  const cerrar = () => {
    setBorrador(null)
    setError('')
    // The new note button is drawn only once the editor has gone, so the focus waits for the next
    // frame. If no notes are left there is no button, and the call does nothing.
    requestAnimationFrame(() => botonNueva.current?.focus({ preventScroll: true }))
  }
  // Returns the reason it could not be done, or null, as `enviar` expects. The draft closes only
  // after a good reply, so a failure leaves the text, colour and place as they were.
  const pegar = async ({ numero, texto, color, sitio }: Borrador) => {
    if (!texto.trim()) return t.escribeAlgo
    if (!sitio) return t.eligeSitio
    const nota = { texto: cortar(texto.trim(), MAX_CARACTERES_NOTA), ...sitio, color }
    // The list carries just the new note, not those already pasted.
    const acuse = await acciones.responder(d.id, { tipo: 'pizarra', notas: [nota] })
    if (!acuse.ok) return textoError(acuse)
    // Read after the wait, since a view may have arrived meanwhile. For draft number 3, finding 3
    // notes means the view already brought it and nothing is added; finding 2 means the local copy
    // becomes those 2 plus this one.
    const { sobre, notas } = ultimas.current
    // Si se perdió el acuse y se ha pegado otra vez, la sala ya la enseñaba.
    if (notas.length < numero) setAdelanto({ sobre, notas: [...notas, nota] })
    setExito(pro ? t.pegadaPro : t.pegada)
    cerrar()
    return null
  }

  return (
    <>
      {enunciado}
      <div className="-mt-3 flex flex-col gap-4 baja:gap-3">
        {vista.modoSeguro && (
          <p className="flex items-center gap-2 text-sm">
            <Shield className="size-5 shrink-0" aria-hidden="true" />
            {t.seguro}
          </p>
        )}
        {/* Se escribe encima del mapa, que el teclado taparía; quien escucha la página lo encuentra antes. */}
        <div className={borrador ? 'order-2' : ''}>
          <TableroPizarra
            d={d}
            etiqueta={[t.mapa(d.zonas.length), ...(zonas.length ? [zonas.join(', ')] : [])].join(': ')}
            alPunto={borrador ? sitio => setBorrador({ ...borrador, sitio }) : undefined}
          >
            {propias.map((nota, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: su número es su sitio
              <NotaAdhesiva key={i} p={nota} color={nota.color} etiqueta={i + 1} />
            ))}
            {borrador?.sitio && (
              <NotaAdhesiva p={borrador.sitio} color={borrador.color} etiqueta="✎" borrador />
            )}
          </TableroPizarra>
        </div>
        <p aria-live="polite" className="-order-1 text-sm text-tinta-suave">
          {quedan ? `${t.quedan(quedan)} · ${t.pegadasDe(propias.length, maximo)}` : t.todas}
        </p>
        <p role="status" className="text-center font-semibold text-exito empty:hidden">
          {exito}
        </p>
        {borrador ? (
          <EditorNota
            d={d}
            borrador={borrador}
            cambiar={setBorrador}
            error={error}
            enviando={enviando}
            cancelar={cerrar}
            pegar={() => enviar(() => pegar(borrador))}
          />
        ) : (
          quedan > 0 && (
            <PieRespuesta>
              <BotonRespuesta listo ref={botonNueva} onClick={abrir}>
                <Plus className="icono-boton size-7" strokeWidth={3} aria-hidden="true" />
                {t.nuevaNota}
              </BotonRespuesta>
            </PieRespuesta>
          )
        )}
        {propias.length > 0 && (
          <section className="order-4 flex flex-col gap-3">
            <h2 className="titular text-lg">{t.tusNotas}</h2>
            <ul className="grid grid-cols-2 items-stretch gap-3 max-[16rem]:grid-cols-1">
              {propias.map((nota, i) => {
                const zona = zonaEnPunto(d.zonas, nota)?.nombre
                return (
                  // biome-ignore lint/suspicious/noArrayIndexKey: su número es su sitio
                  <MarcoNota key={i} nota={nota} pro={pro} indice={i}>
                    <span className="text-sm">
                      #{i + 1}
                      {zona && ` · ${zona}`}
                    </span>
                  </MarcoNota>
                )
              })}
            </ul>
          </section>
        )}
      </div>
    </>
  )
}
