/*
 * Tells why the presentation cannot be edited and offers a copy through useCopiarYAbrir. An error
 * from copying takes the place of the explanation inside the same status region, so screen readers
 * hear it, and the button stays for another try.
 */
import { useState } from 'react'
import { esDeLaCasa, type Presentacion } from '#shared/presentaciones'
import { Boton } from '@/components/ui/Boton'
import { useCopiarYAbrir } from '../plantillas/copiarYAbrir'

/** Por qué aquí solo se mira, y cómo tener una copia que se pueda cambiar. */
export function AvisoSoloLectura({ presentacion }: { presentacion: Presentacion }) {
  const [error, setError] = useState<string | null>(null)
  const { copiando, copiar } = useCopiarYAbrir(setError)
  // Both conditions are needed: a template that esDeLaCasa does not accept gets the general
  // wording about making a copy.
  const esPlantilla = presentacion.plantilla && esDeLaCasa(presentacion)

  return (
    <div
      role="status"
      className="mb-3 flex flex-wrap items-center gap-x-4 gap-y-2 rounded-xl border border-borde bg-papel px-4 py-2"
    >
      <p className="min-w-56 flex-1">
        {error ??
          (esPlantilla
            ? 'Es una plantilla de solo lectura. Pulsa «Usar esta plantilla» para tener tu copia editable.'
            : 'Aquí solo puedes mirarla. Haz una copia para cambiarla a tu gusto.')}
      </p>
      <Boton type="button" tamano="sm" cargando={copiando !== null} onClick={() => copiar(presentacion.id)}>
        {esPlantilla ? 'Usar esta plantilla' : 'Hacer una copia'}
      </Boton>
    </div>
  )
}
