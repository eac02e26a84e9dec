import { type FormEvent, useState } from 'react'
import type { Palabra } from '#shared/resultados'
import { Boton } from '@/components/ui/Boton'
import { Dialogo } from '@/components/ui/Dialogo'
import type { Enviar } from '../sala/EnlaceSala'

interface Props {
  diapositivaId: string
  palabras: Palabra[]
  enviar: Enviar
  abierto: boolean
  onCerrar: () => void
}

/** Dos palabras de la nube que dicen lo mismo cuentan como una. */
export function UnirPalabras({ diapositivaId, palabras, enviar, abierto, onCerrar }: Props) {
  const [de, setDe] = useState('')
  const [en, setEn] = useState('')
  const opciones = palabras.map(p => p.texto).sort((a, b) => a.localeCompare(b, 'es'))
  const lista = (etiqueta: string, valor: string, poner: (texto: string) => void, sin: string) => (
    <label className="campo-noche">
      {etiqueta}
      <select required value={valor} onChange={e => poner(e.target.value)}>
        <option value="">Elige una palabra</option>
        {opciones
          .filter(texto => texto !== sin)
          .map(texto => (
            <option key={texto}>{texto}</option>
          ))}
      </select>
    </label>
  )
  async function unir(e: FormEvent) {
    e.preventDefault()
    const acuse = await enviar('presentador:fusionarPalabras', { diapositivaId, de, en })
    if (acuse.ok) setDe('')
  }
  return (
    <Dialogo abierto={abierto} titulo="Unir palabras" onCerrar={onCerrar} oscuro>
      <form onSubmit={unir} className="grid gap-3">
        {lista('Esta palabra', de, setDe, en)}
        {lista('cuenta como', en, setEn, de)}
        <Boton className="mt-2 justify-self-end">Unir</Boton>
      </form>
    </Dialogo>
  )
}
