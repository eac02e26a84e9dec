/*
 * Turns a presentation into a challenge link inside a dialog, in two steps. The form posts the
 * chosen format, and the server's answer, kept in `Contenido`, swaps the form for a panel with the
 * QR code, the link and the share buttons. The base address is looked up separately on mount and
 * joined to the challenge's path, so the second step can appear before its full link is known.
 * Closing unmounts the content and discards both.
 */
import { Check, Copy, Play, Share2, User, Users } from 'lucide-react'
import { type FormEvent, useEffect, useState } from 'react'
import type { ResumenPresentacion } from '#shared/presentaciones'
import {
  DIAS_RETO,
  FORMATOS_RETO,
  type FormatoReto,
  MAX_PREGUNTAS_RETO,
  type RetoCreado,
} from '#shared/retos'
import { apiPresentador } from '@/components/comun/api-presentador'
import { compartir, sabeCompartir } from '@/components/comun/compartir'
import { avisoRed, direccionMoviles } from '@/components/comun/direccion'
import { useCopiar } from '@/components/comun/useCopiar'
import { CodigoQR } from '@/components/escenario/CodigoQR'
import { contar } from '@/components/resultados/cifras'
import { Boton } from '@/components/ui/Boton'
import { CampoConEtiqueta, CLASE_CAMPO } from '@/components/ui/Campos'
import { Dialogo } from '@/components/ui/Dialogo'
import { BOTON_SECUNDARIO } from '../CabeceraSeccion'
import { Fallo } from '../Resultado'
import { useEnvio } from '../useEnvio'

/**
 * The id goes into the request and the title into the form's text; nothing else of the
 * presentation is needed.
 */
type Origen = Pick<ResumenPresentacion, 'id' | 'titulo'>
interface Props {
  /** Abierto mientras la haya. */
  presentacion: Origen | null
  /**
   * Has to end with `presentacion` at null in the parent, since the dialog keeps no open state of
   * its own.
   */
  onCerrar: () => void
}

/** De una presentación, un duelo por enlace. Cada vez que se abre empieza por el formato. */
export const RetarAlguien = ({ presentacion, onCerrar }: Props) => (
  <Dialogo abierto={presentacion !== null} titulo="Reta a alguien" ancho="32rem" onCerrar={onCerrar}>
    {presentacion && <Contenido key={presentacion.id} presentacion={presentacion} />}
  </Dialogo>
)

function Contenido({ presentacion }: { presentacion: Origen }) {
  /** Null mientras se averigua. */
  const [base, setBase] = useState<string | null>(null)
  // `void` makes the effect return undefined; a returned promise would be taken by React for a
  // cleanup function. The empty list means one lookup per mount.
  useEffect(() => void direccionMoviles().then(setBase), [])
  // Null shows the form. Once set there is no way back to it except mounting again, which closing
  // the dialog or changing presentation does.
  const [reto, setReto] = useState<RetoCreado | null>(null)
  // The link is a plain concatenation of base and path, with no slash added between them. It stays
  // null, not half built, until the base arrives.
  return reto ? (
    <RetoListo reto={reto} enlace={base === null ? null : base + reto.ruta} />
  ) : (
    <NuevoReto presentacion={presentacion} onCreado={setReto} />
  )
}

/**
 * Indexed with every key of `FORMATOS_RETO`, so a format added there needs its icon here too.
 */
const ICONOS = { '1v1': User, '2v2': Users }

function NuevoReto({
  presentacion,
  onCreado,
}: {
  presentacion: Origen
  onCreado: (reto: RetoCreado) => void
}) {
  // One format is always selected from the start, so the form can be sent without touching the
  // radios.
  const [formato, setFormato] = useState<FormatoReto>('1v1')
  const { enviando, final, enviar } = useEnvio()

  function crear(e: FormEvent) {
    // Stops the browser's own form submission, which would reload the page and lose the dialog.
    e.preventDefault()
    enviar(async () => {
      const body = JSON.stringify({ presentacionId: presentacion.id, formato })
      // `onCreado` runs only with a successful answer and makes the parent replace this form. A
      // rejected request never gets that far, so the form stays with its chosen format.
      onCreado(await apiPresentador<RetoCreado>('/retos', { method: 'POST', body }))
      return undefined // ya se ve
    })
  }
  return (
    <form onSubmit={crear} className="flex flex-col gap-5">
      <p className="wrap-anywhere">
        Un reto rápido con las preguntas de «{presentacion.titulo}». Cada persona juega cuando quiere desde su
        móvil y al final veis quién gana.
      </p>
      <fieldset>
        <legend className="mb-2.5 font-display font-semibold text-lg">¿Cómo queréis jugar?</legend>
        <div className="grid gap-3">
          {(Object.keys(FORMATOS_RETO) as FormatoReto[]).map(id => {
            // Name, detail and number of players come from the shared table, so the options follow
            // its keys and their order.
            const { nombre, detalle, plazas } = FORMATOS_RETO[id]
            const Icono = ICONOS[id]
            // The radio is hidden from sight but still takes focus and arrow keys; the label
            // around it draws the checked and focus states through its `has-*` classes.
            return (
              <label
                key={id}
                className="relative flex cursor-pointer items-start gap-3 rounded-tarjeta border border-borde bg-papel p-4 hover:border-tinta has-checked:border-tinta has-checked:inset-ring has-checked:inset-ring-tinta has-focus-visible:outline-3 has-focus-visible:outline-offset-3"
              >
                <input
                  type="radio"
                  name="formato-reto"
                  checked={id === formato}
                  onChange={() => setFormato(id)}
                  className="sr-only"
                />
                <Icono className="size-6 shrink-0" aria-hidden="true" />
                <span className="min-w-0 flex-1">
                  <b className="block font-semibold">{nombre}</b>
                  <span className="text-sm text-tinta-suave">
                    {detalle} · {plazas} personas
                  </span>
                </span>
                {id === formato && <Check className="size-5 shrink-0" strokeWidth={2.5} aria-hidden="true" />}
              </label>
            )
          })}
        </div>
      </fieldset>
      <p className="text-sm text-tinta-suave">
        Entran hasta {MAX_PREGUNTAS_RETO} preguntas de elegir opción o verdadero/falso. El enlace caduca en{' '}
        {DIAS_RETO} días.
      </p>
      <Fallo>{final.error}</Fallo>
      <Boton tamano="sm" className="self-end" cargando={enviando}>
        {enviando ? 'Creando reto…' : 'Crear reto'}
      </Boton>
    </form>
  )
}

/** `enlace`, null mientras no se sabe. */
function RetoListo({ reto, enlace }: { reto: RetoCreado; enlace: string | null }) {
  // These come from the server's answer, not from the presentation. `ruta` alone is enough for
  // «Jugar yo», a link on this same site, so that one works while copying and sharing still wait
  // for `enlace`.
  const { titulo, formato, numPreguntas, ruta } = reto
  const { copiado, copiar } = useCopiar()
  const IconoCopiar = copiado ? Check : Copy
  const [error, setError] = useState('')

  // A success also clears the message of an earlier failed attempt. The empty fallback only
  // satisfies the type: the button is disabled while there is no link.
  async function alCopiar() {
    const hecho = await copiar(enlace ?? '')
    setError(hecho ? '' : 'No pudimos copiar el enlace. Selecciónalo y cópialo a mano, o usa el QR.')
  }
  // Reached only from a button that is drawn when `sabeCompartir()` holds and enabled once the
  // link exists.
  function alCompartir() {
    const text = `Te reto a «${titulo}» en Velmot. ¿Te atreves?`
    compartir({ title: `Reto: ${titulo}`, text, url: enlace ?? '' })
  }
  // The wording counts the rivals of whoever creates the challenge: one in 1v1, and three in 2v2,
  // where four play. Focusing the read-only field selects the whole link, which makes the manual
  // copy suggested on failure a single step.
  return (
    <div className="flex flex-col gap-4">
      <p role="status">
        <b className="font-semibold">Reto {FORMATOS_RETO[formato].nombre.toLowerCase()} listo:</b>{' '}
        {contar(numPreguntas, 'pregunta')} (solo entran las de elegir opción y verdadero/falso). Pásale el
        enlace a {formato === '1v1' ? 'tu rival' : 'las otras tres personas'}.
      </p>
      <div className="grid place-items-center rounded-tarjeta border-2 border-tinta bg-limon p-4 shadow-pegatina-sm">
        <CodigoQR
          url={enlace ?? undefined}
          etiqueta="Código QR del reto"
          espera="Generando QR"
          className="w-48 rounded-boton p-1 shadow-none"
        />
      </div>
      <CampoConEtiqueta
        etiqueta="Enlace del reto"
        ayuda={avisoRed(enlace ?? '')}
        control={atributos => (
          <input
            {...atributos}
            readOnly
            value={enlace ?? ''}
            onFocus={e => e.target.select()}
            className={CLASE_CAMPO}
          />
        )}
      />
      <div className="flex flex-wrap justify-end gap-2.5 max-sm:*:grow">
        <a href={ruta} target="_blank" rel="noreferrer" className={BOTON_SECUNDARIO}>
          <Play className="icono-boton size-4.5" aria-hidden="true" />
          Jugar yo
          <span className="sr-only"> (se abre en otra pestaña)</span>
        </a>
        {sabeCompartir() && (
          <Boton type="button" variante="secundario" tamano="sm" disabled={!enlace} onClick={alCompartir}>
            <Share2 className="icono-boton size-4.5" aria-hidden="true" />
            Compartir
          </Boton>
        )}
        <Boton type="button" tamano="sm" autoFocus disabled={!enlace} onClick={alCopiar}>
          <IconoCopiar className="icono-boton size-4.5" aria-hidden="true" />
          {copiado ? 'Enlace copiado' : 'Copiar enlace'}
        </Boton>
      </div>
      <Fallo>{error}</Fallo>
      <p className="text-sm text-tinta-suave">
        Caduca en {DIAS_RETO} días. No cuenta para tu historial ni para tu plan.
      </p>
    </div>
  )
}
