import { ChevronDown } from 'lucide-react'
import { type FormEvent, useId, useState } from 'react'
import { Boton } from '@/components/ui/Boton'
import { useBorrador } from '../piezas/borradores'
import { useEnvio } from '../piezas/useEnvio'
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
  const { enviando, error, setError, enviar } = useEnvio()

  const alEnviar = (e: FormEvent) => {
    e.preventDefault()
    enviar(async () => {
      const codigo = normalizarCodigoPista(escrito)
      const fallo = codigo ? await cobrar(codigo) : t.codigoVacio
      if (!fallo) setEscrito('')
      return fallo
    })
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
