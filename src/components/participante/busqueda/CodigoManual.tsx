import { ChevronDown } from 'lucide-react'
import { type FormEvent, useId, useState } from 'react'
import { Boton } from '@/components/ui/Boton'
import { useBorrador } from '../piezas/borradores'
import { useTextosBusqueda } from '../textosBusqueda'
import { normalizarCodigoPista } from './codigoPista'

interface Props {
  /** Devuelve por qué no ha podido ser, o null. */
  cobrar: (codigo: string) => Promise<string | null>
}

/** Para quien no puede escanear: el código está también escrito en la tarjeta. */
export function CodigoManual({ cobrar }: Props) {
  const t = useTextosBusqueda().busqueda
  const id = useId()
  const [escrito, setEscrito] = useBorrador('código de una pista', '')
  const [empezado] = useState(escrito !== '')
  const [enviando, setEnviando] = useState(false)
  const [error, setError] = useState('')

  const alEnviar = async (e: FormEvent) => {
    e.preventDefault()
    if (enviando) return
    const codigo = normalizarCodigoPista(escrito)
    if (!codigo) return setError(t.codigoVacio)
    setError('')
    setEnviando(true)
    const fallo = await cobrar(codigo)
    setEnviando(false)
    if (fallo) setError(fallo)
    else setEscrito('')
  }
  return (
    <details open={empezado} className="group border-linea border-y">
      <summary className="flex min-h-12 cursor-pointer list-none items-center justify-between gap-3 font-semibold">
        {t.manualTitulo}
        <ChevronDown className="size-5 shrink-0 group-open:rotate-180" aria-hidden="true" />
      </summary>
      <form onSubmit={alEnviar} noValidate className="flex flex-col gap-2 pt-1 pb-4">
        <label htmlFor={id} className="text-sm font-semibold">
          {t.manualEtiqueta}
        </label>
        <input
          id={id}
          className="campo codigo-pista"
          autoCapitalize="characters"
          autoComplete="off"
          autoCorrect="off"
          spellCheck={false}
          enterKeyHint="go"
          aria-describedby={`${id}-ayuda ${id}-error`}
          aria-invalid={error !== ''}
          value={escrito}
          onChange={e => {
            setEscrito(e.target.value)
            setError('')
          }}
        />
        <p id={`${id}-ayuda`} className="text-sm text-tinta-suave">
          {t.manualAyuda}
        </p>
        <p id={`${id}-error`} role="alert" className="font-semibold text-error empty:hidden">
          {error}
        </p>
        <Boton variante="secundario" cargando={enviando}>
          {t.manualBoton}
        </Boton>
      </form>
    </details>
  )
}
