/*
 * Asks for a name and, in 2v2, a side before someone joins a challenge. The typed name, the
 * preferred team and the empty-name error live here; the places, the busy flag and the notice come
 * from the parent. Submitting tidies the name and either passes it to onUnirse or shows the error
 * and returns focus to the field. The team sent is worked out on each render from the preference
 * and the places left.
 */
import { Check, Swords } from 'lucide-react'
import { type FormEvent, useEffect, useRef, useState } from 'react'
import { EQUIPOS_RETO, type EquipoReto, type EstadoReto, MAX_NOMBRE_RETO } from '#shared/retos'
import { cortar, textoLimpio } from '#shared/textos'
import { Boton } from '@/components/ui/Boton'
import { PieRespuesta } from '../respuestas/BotonEnviar'
import { useTextosMovil } from '../useTextosMovil'
import { FONDO_EQUIPO_RETO } from './equipos'

interface Props {
  estado: EstadoReto
  ocupado: boolean
  /**
   * A message from the parent, empty when there is none. A local error takes its place in the same
   * alert.
   */
  aviso: string
  nombreInicial: string
  /**
   * The name arrives already through textoLimpio and is never empty; the team is null in formats
   * other than 2v2.
   */
  onUnirse: (nombre: string, equipo: EquipoReto | null) => void
}

/** Quién acepta el reto y, por parejas, de qué lado. */
export function FormularioReto({ estado, ocupado, aviso, nombreInicial, onUnirse }: Props) {
  const t = useTextosMovil().reto
  const { formato, titulo, numPreguntas, jugadores } = estado
  // Read on the first render only: a later change of nombreInicial does not overwrite what has
  // been typed.
  const [nombre, setNombre] = useState(() => cortar(nombreInicial, MAX_NOMBRE_RETO))
  // This is a preference, not the team that is sent. If 'a' fills up, equipo becomes 'b' while
  // elegido stays 'a', so the form returns to 'a' if a place opens there again.
  const [elegido, setElegido] = useState<EquipoReto>('a')
  const [error, setError] = useState('')
  const campo = useRef<HTMLInputElement>(null)
  // Depends on the text of aviso, so a new message moves focus to the name, but the same message
  // repeated without being cleared in between does not.
  useEffect(() => {
    if (aviso) campo.current?.focus()
  }, [aviso])

  // Places left in a team: max 2 with 1 taken gives 1. A team with no entry in plazas counts as
  // full, which disables its radio button.
  const libres = (equipo: EquipoReto) => {
    const plaza = estado.plazas.find(p => p.equipo === equipo)
    return plaza ? plaza.max - plaza.ocupadas : 0
  }
  // El elegido se puede llenar mientras se escribe el nombre.
  const equipo = libres(elegido) ? elegido : elegido === 'a' ? 'b' : 'a'

  // El título del reto, con sus comillas, empieza línea si no cabe en la primera.
  const frase = t.teHanRetado(titulo)
  // Finds the start of the word that holds the title's beginning, so an opening quote stays
  // attached to it. In 'Reto: «Mapas»' the title starts at 7 and the space before it is at 5, so
  // the cut is 6 and the second part is '«Mapas»'. Searching backwards skips spaces inside the
  // title. With no space before it, the cut is 0 and the whole phrase goes in the second part.
  const corte = frase.lastIndexOf(' ', frase.indexOf(titulo)) + 1

  // Handles the Enter key as well as the button, so ocupado is checked here to stop a second join
  // while one is under way. preventDefault keeps the browser from submitting the form and
  // reloading the page.
  const alEnviar = (e: FormEvent) => {
    e.preventDefault()
    if (ocupado) return
    // The emptiness test uses the tidied text, not the raw field.
    const limpio = textoLimpio(nombre)
    setError(limpio ? '' : t.nombreVacio)
    if (limpio) onUnirse(limpio, formato === '2v2' ? equipo : null)
    else campo.current?.focus()
  }
  return (
    <form onSubmit={alEnviar} noValidate className="mx-auto flex w-full max-w-md grow flex-col">
      <main className="flex grow flex-col gap-7 p-5">
        <header className="flex flex-col items-center gap-3 text-center">
          <span className="redondo size-20 border-[2.5px] border-tinta bg-limon" aria-hidden="true">
            <Swords className="size-11" />
          </span>
          <h1 className={`titular ${titulo.length > 50 ? 'text-xl' : 'text-[2rem]'}`}>
            {frase.slice(0, corte)}
            <span className="inline-block">{frase.slice(corte)}</span>
          </h1>
          <p className="text-balance text-tinta-suave">
            {t.resumen(t.formatos[formato].nombre, t.formatos[formato].detalle, numPreguntas)}
          </p>
          {jugadores.length > 0 && (
            <p className="font-semibold wrap-anywhere">
              {t.yaEstan(jugadores.map(j => j.nombre).join(', '))}
            </p>
          )}
        </header>
        <div>
          <label htmlFor="nombre-reto" className="titular mb-2.5 block text-lg">
            {t.tuNombre}
          </label>
          <input
            ref={campo}
            id="nombre-reto"
            className="campo"
            autoComplete="nickname"
            autoCapitalize="words"
            enterKeyHint="go"
            placeholder={t.nombrePlaceholder}
            aria-invalid={Boolean(error || aviso)}
            aria-describedby="nombre-reto-aviso nombre-reto-ayuda"
            value={nombre}
            onChange={e => {
              setNombre(cortar(e.target.value, MAX_NOMBRE_RETO))
              // Typing clears only the local error. If the parent still holds an aviso, that
              // message shows again and the field stays marked invalid.
              setError('')
            }}
          />
          <p id="nombre-reto-aviso" role="alert" className="mt-2 font-semibold text-error empty:hidden">
            {error || aviso}
          </p>
          <p id="nombre-reto-ayuda" className="mt-2 text-sm text-tinta-suave">
            {t.nombreAyuda(nombre.length, MAX_NOMBRE_RETO)}
          </p>
        </div>
        {formato === '2v2' && (
          <fieldset>
            <legend className="titular mb-2.5 text-lg">{t.eligeEquipo}</legend>
            <div className="grid grid-cols-2 gap-3">
              {EQUIPOS_RETO.map(id => (
                <label
                  key={id}
                  className={`opcion flex flex-col px-4 py-3 has-checked:border-tinta has-checked:shadow-pegatina-sm has-disabled:cursor-default ${
                    libres(id) ? FONDO_EQUIPO_RETO[id] : 'border-dashed text-tinta-suave'
                  }`}
                >
                  <input
                    type="radio"
                    name="equipo"
                    className="sr-only"
                    disabled={!libres(id)}
                    checked={id === equipo}
                    onChange={() => setElegido(id)}
                  />
                  <span className="flex items-center gap-1.5 font-display text-xl">
                    {id === equipo && (
                      <Check className="size-5 shrink-0" strokeWidth={3} aria-hidden="true" />
                    )}
                    {t.equipos[id]}
                  </span>
                  <span className="font-medium text-sm">
                    {libres(id) ? t.quedan(libres(id)) : t.equipoCompleto}
                  </span>
                  <span className="mt-1 wrap-anywhere empty:hidden">
                    {jugadores.flatMap(j => (j.equipo === id ? [j.nombre] : [])).join(', ')}
                  </span>
                </label>
              ))}
            </div>
          </fieldset>
        )}
        <div className="mt-auto">
          <PieRespuesta>
            <Boton tamano="lg" className="w-full" cargando={ocupado}>
              {t.entrar}
            </Boton>
          </PieRespuesta>
        </div>
      </main>
    </form>
  )
}
