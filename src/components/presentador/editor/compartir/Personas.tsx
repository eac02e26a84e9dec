/*
 * Lists who a presentation is shared with and, for its owner, lets them invite, change a role or
 * remove someone. The list is read on mount and again after each accepted change, so what is shown
 * comes from the server and not from a local guess. Changes go through one function, which handles
 * the busy state and the error for all of them. When the presentation is someone else's, the same
 * list is painted without controls.
 */
import { X } from 'lucide-react'
import { type FormEvent, useEffect, useState } from 'react'
import type { Compartido, RolCompartido } from '#shared/presentaciones'
import { apiPresentador, esLimitePlan } from '@/components/comun/api-presentador'
import { Boton } from '@/components/ui/Boton'
import { CampoTexto, SelectorNativo } from '@/components/ui/Campos'
import { Fallo } from '../../Resultado'

/**
 * Also feeds the options of the selector, in this order. The Record type makes a new role fail to
 * compile until it has its text here.
 */
const ROLES: Record<RolCompartido, string> = { ver: 'Puede ver', editar: 'Puede editar' }

interface Props {
  presentacionId: string
  /** Es de otra persona: aquí solo se lee con quién la comparte. */
  ajena: boolean
}

/** Con quién se comparte: cuentas de este mismo Velmot, por su correo. */
export function Personas({ presentacionId, ajena }: Props) {
  const ruta = `/presentaciones/${encodeURIComponent(presentacionId)}/compartido`
  // null means not read yet, and [] that it is shared with nobody. Only the second shows «Por
  // ahora solo la ves tú», so a slow or failed first read does not claim it.
  const [personas, setPersonas] = useState<Compartido[] | null>(null)
  const [correo, setCorreo] = useState('')
  const [rol, setRol] = useState<RolCompartido>('ver')
  const [ocupado, setOcupado] = useState(false)
  const [error, setError] = useState<string | null>(null)

  useEffect(() => {
    apiPresentador<Compartido[]>(ruta).then(setPersonas, e => setError(e.message))
  }, [ruta])

  // Runs a change and then reads the whole list again. alLograrlo goes between the two, so the
  // email field is emptied once the invitation is accepted, even if the second read fails. If
  // something fails, the list stays as it was. Errors are caught here, so callers need not wait
  // for it or catch anything.
  async function intentar(pedir: () => Promise<unknown>, alLograrlo?: () => void) {
    setOcupado(true)
    setError(null)
    try {
      await pedir()
      alLograrlo?.()
      setPersonas(await apiPresentador<Compartido[]>(ruta))
    } catch (e) {
      // A plan limit leaves no message here; any other failure shows its own.
      if (!esLimitePlan(e)) setError((e as Error).message)
    }
    setOcupado(false)
  }
  // Inviting and changing a role are the same request, with the email saying who: moving someone
  // from «ver» to «editar» sends their email with rol 'editar'. The selector keeps showing the old
  // role until the new list arrives.
  const poner = (datos: { correo: string; rol: RolCompartido }, alLograrlo?: () => void) =>
    intentar(() => apiPresentador(ruta, { method: 'POST', body: JSON.stringify(datos) }), alLograrlo)
  const quitar = (usuarioId: string) =>
    intentar(() => apiPresentador(`${ruta}/${encodeURIComponent(usuarioId)}`, { method: 'DELETE' }))

  function invitar(e: FormEvent) {
    // Without this the browser would submit the form itself and reload the page.
    e.preventDefault()
    poner({ correo, rol }, () => setCorreo(''))
  }

  return (
    <>
      {ajena ? (
        <p className="text-tinta-suave">Solo quien creó la presentación puede compartirla.</p>
      ) : (
        <form onSubmit={invitar} className="flex flex-wrap items-start gap-2.5">
          <div className="min-w-44 flex-1">
            <CampoTexto
              etiqueta="Correo de la persona"
              type="email"
              valor={correo}
              onCambio={setCorreo}
              maxLength={254}
              autoComplete="off"
              required
            />
          </div>
          <SelectorRol valor={rol} onCambio={setRol} className="min-h-14!" />
          <Boton tamano="sm" cargando={ocupado} disabled={!correo.trim()} className="min-h-14!">
            Compartir
          </Boton>
        </form>
      )}
      <Fallo>{error}</Fallo>
      {personas?.length === 0 && <p className="text-tinta-suave">Por ahora solo la ves tú.</p>}
      <ul className="divide-y divide-linea">
        {personas?.map(p => (
          <li key={p.usuarioId} className="flex items-center gap-3 py-2.5">
            <span className="min-w-0 flex-1 leading-tight">
              <b className="block truncate font-semibold">{p.nombre}</b>
              <span className="block truncate text-sm text-tinta-suave">{p.correo}</span>
            </span>
            {ajena ? (
              ROLES[p.rol]
            ) : (
              <>
                <SelectorRol
                  nombre={p.nombre}
                  valor={p.rol}
                  onCambio={nuevo => poner({ correo: p.correo, rol: nuevo })}
                />
                <button
                  type="button"
                  aria-label={`Dejar de compartir con ${p.nombre}`}
                  title="Dejar de compartir"
                  disabled={ocupado}
                  onClick={() => quitar(p.usuarioId)}
                  className="grid size-11 shrink-0 place-items-center rounded-full hover:bg-tinta/10"
                >
                  <X className="size-5" aria-hidden="true" />
                </button>
              </>
            )}
          </li>
        ))}
      </ul>
    </>
  )
}

/**
 * Without nombre it is the selector of the invitation form; with it, that of a person in the list,
 * and the label says whose permission it is so that a screen reader can tell them apart.
 */
interface PropsRol {
  /** De quién. */
  nombre?: string
  valor: RolCompartido
  onCambio: (rol: RolCompartido) => void
  className?: string
}
/**
 * Controlled by valor, with no state of its own. The cast holds because the option values are the
 * keys of ROLES.
 */
const SelectorRol = ({ nombre, valor, onCambio, className }: PropsRol) => (
  <SelectorNativo
    aria-label={nombre ? `Permiso de ${nombre}` : 'Permiso'}
    value={valor}
    onChange={e => onCambio(e.target.value as RolCompartido)}
    className={className}
  >
    {Object.entries(ROLES).map(([id, texto]) => (
      <option key={id} value={id}>
        {texto}
      </option>
    ))}
  </SelectorNativo>
)
