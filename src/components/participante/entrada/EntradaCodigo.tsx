import { type FormEvent, type ReactNode, useRef, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import type { InfoSesion } from '#shared/sesion'
import { useAlVolver } from '@/components/comun/alVolver'
import { llamarApi } from '@/components/comun/api'
import { Boton } from '@/components/ui/Boton'
import { Logo } from '@/components/ui/Logo'
import { BotonAjustes } from '../ajustes/BotonAjustes'
import { type TextosParticipante, useTextosMovil } from '../useTextosMovil'
import { useTituloPagina } from '../useTituloPagina'
import { esPin, soloCifras } from './pin'

/** Solo un 404 dice que el código no existe. */
function porQue(estado: unknown, { entrada, errores, errorGenerico }: TextosParticipante): string {
  if (estado === 404) return entrada.noExiste
  if (estado === 429) return errores.demasiados_intentos
  return typeof estado === 'number' ? errorGenerico : errores.sin_conexion
}

interface Props {
  pinInicial?: string
  errorInicial?: string
  /** Adónde lleva un código que vale. */
  destino?: (pin: string) => string
  /** Por qué hace falta el código, en lugar del logo. */
  children?: ReactNode
}

/** Donde se escribe el código que se ve en la pantalla grande. */
export function EntradaCodigo({
  pinInicial = '',
  errorInicial = '',
  destino = RUTAS_APP.unirse,
  children,
}: Props) {
  const t = useTextosMovil()
  useTituloPagina(t.entrada.titulo)
  const [codigo, setCodigo] = useState(() => soloCifras(pinInicial))
  const [error, setError] = useState(errorInicial)
  const [enviando, setEnviando] = useState(false)
  const campo = useRef<HTMLInputElement>(null)
  useAlVolver(() => setEnviando(false))
  const alEnviar = async (e: FormEvent) => {
    e.preventDefault()
    if (enviando) return
    if (!esPin(codigo)) {
      setError(t.entrada.error6)
      campo.current?.focus()
      return
    }
    setEnviando(true)
    setError('')
    try {
      const { fase } = await llamarApi<InfoSesion>(`/sesiones/${codigo}`)
      if (fase !== 'cerrada') return location.assign(destino(codigo))
      setError(t.entrada.sesionTerminada)
    } catch (e) {
      setError(porQue((e as Error).cause, t))
    }
    setEnviando(false)
  }
  return (
    <main className="relative flex grow flex-col items-center px-5 pb-[max(1.25rem,env(safe-area-inset-bottom))]">
      <BotonAjustes className="absolute top-2.5 right-3" />
      <div className="m-auto w-full max-w-sm py-16 text-center">
        {children ?? (
          <h1 className="mb-12">
            <Logo tamano="lg" />
          </h1>
        )}
        <form onSubmit={alEnviar} noValidate>
          <label htmlFor="codigo-vupa" className="titular text-2xl">
            {t.entrada.titulo}
          </label>
          <p id="codigo-ayuda" className="mt-1.5 text-balance text-tinta-suave">
            {t.entrada.ayuda}
          </p>
          <input
            ref={campo}
            id="codigo-vupa"
            name="codigo"
            className="campo campo-codigo mt-5"
            inputMode="numeric"
            pattern="[0-9]*"
            autoComplete="off"
            autoCorrect="off"
            spellCheck={false}
            placeholder="000 000"
            // Un código pegado con un blanco o un guion en medio también entra.
            maxLength={12}
            aria-describedby={error ? 'codigo-ayuda codigo-error' : 'codigo-ayuda'}
            aria-invalid={error !== ''}
            value={codigo}
            onChange={e => {
              setCodigo(soloCifras(e.target.value))
              setError('')
            }}
          />
          {/* Con su sitio guardado: que nada se mueva al equivocarse */}
          <p
            id="codigo-error"
            role="alert"
            className="flex min-h-14 items-center justify-center text-balance py-1 font-semibold text-error leading-snug"
          >
            {error}
          </p>
          <Boton tamano="lg" className="w-full" cargando={enviando}>
            {t.entrada.unirme}
          </Boton>
        </form>
        <p className="mt-6 text-tinta-suave">{t.entrada.pie}</p>
      </div>
    </main>
  )
}
