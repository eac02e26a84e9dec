import { type FormEvent, useState } from 'react'
import type { Palabra } from '#shared/resultados'
import { Boton } from '@/components/ui/Boton'
import { Dialogo } from '@/components/ui/Dialogo'
import type { Enviar } from '../sala/EnlaceSala'

interface PropsFormulario {
  diapositivaId: string
  palabras: Palabra[]
  enviar: Enviar
}
interface Props extends PropsFormulario {
  abierto: boolean
  onCerrar: () => void
}

/** Dos palabras de la nube que dicen lo mismo cuentan como una. */
export const UnirPalabras = ({ abierto, onCerrar, ...formulario }: Props) => (
  <Dialogo abierto={abierto} titulo="Unir palabras" onCerrar={onCerrar} oscuro>
    <Formulario {...formulario} />
  </Dialogo>
)

function Formulario({ diapositivaId, palabras, enviar }: PropsFormulario) {
  const [de, setDe] = useState('')
  const [en, setEn] = useState('')
  async function unir(e: FormEvent) {
    e.preventDefault()
    const acuse = await enviar('presentador:fusionarPalabras', { diapositivaId, de, en })
    if (acuse.ok) setDe('')
  }
  return (
    <form onSubmit={unir} className="grid gap-3">
      <ElegirPalabra etiqueta="Esta palabra" palabras={palabras} valor={de} onCambio={setDe} menos={en} />
      <ElegirPalabra etiqueta="cuenta como" palabras={palabras} valor={en} onCambio={setEn} menos={de} />
      <Boton className="mt-2 justify-self-end">Unir</Boton>
    </form>
  )
}

interface PropsElegir {
  etiqueta: string
  palabras: Palabra[]
  valor: string
  onCambio: (texto: string) => void
  /** La que ya se ha elegido en el otro lado. */
  menos: string
}
const ElegirPalabra = ({ etiqueta, palabras, valor, onCambio, menos }: PropsElegir) => (
  <label className="campo-noche">
    {etiqueta}
    <select required value={valor} onChange={e => onCambio(e.target.value)}>
      <option value="">Elige una palabra</option>
      {palabras
        .filter(p => p.texto !== menos)
        .toSorted((a, b) => a.texto.localeCompare(b.texto, 'es'))
        .map(p => (
          <option key={p.texto}>{p.texto}</option>
        ))}
    </select>
  </label>
)
