/*
 * Lets the presenter make one word of the cloud count as another. palabrasPorUnir decides whether
 * there is anything to merge, and as the settings button asks it too, button and panel agree. The
 * form keeps the two choices and sends them together with the slide.
 */
import { type FormEvent, useState } from 'react'
import type { Palabra } from '#shared/resultados'
import type { VistaPresentador } from '#shared/vistas'
import { Boton } from '@/components/ui/Boton'
import { Dialogo } from '@/components/ui/Dialogo'
import type { Enviar } from '../sala/EnlaceSala'
import type { PropsPanel } from './panel'

/** Las de la nube que se ve, si hay dos que unir. */
export const palabrasPorUnir = ({ resultados }: VistaPresentador) =>
  resultados?.tipo === 'palabras' && resultados.palabras.length > 1 ? resultados.palabras : null

/** Dos palabras de la nube que dicen lo mismo cuentan como una. */
export function UnirPalabras({ vista, enviar, abierto, onCerrar }: PropsPanel) {
  const palabras = palabrasPorUnir(vista)
  // If the cloud drops below two words or the slide changes type, the dialog goes away even while
  // `abierto` is true, and the choices made in the form are lost with it.
  if (!palabras) return null
  return (
    <Dialogo abierto={abierto} titulo="Unir palabras" onCerrar={onCerrar} oscuro>
      <Formulario diapositivaId={vista.diapositiva?.id} palabras={palabras} enviar={enviar} />
    </Dialogo>
  )
}

interface PropsFormulario {
  diapositivaId: string | undefined
  palabras: Palabra[]
  enviar: Enviar
}

function Formulario({ diapositivaId, palabras, enviar }: PropsFormulario) {
  const [de, setDe] = useState('')
  const [en, setEn] = useState('')
  async function unir(e: FormEvent) {
    // Without this the browser would submit the form itself and reload the page.
    e.preventDefault()
    const acuse = await enviar('presentador:fusionarPalabras', { diapositivaId, de, en })
    // Only the merged word is cleared. The target stays, so several words can be joined to it in a
    // row; if the order fails, both choices remain for another try.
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
/**
 * Each list leaves out the word chosen in the other, so a word cannot be merged with itself. The
 * options have no value attribute, so the select yields their text, which also serves as key and
 * must therefore not repeat.
 */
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
