import { useRouter } from 'next/navigation'
import { useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import { esDeLaCasa, type Presentacion } from '#shared/presentaciones'
import { apiPresentador } from '@/components/comun/api-presentador'
import { Boton } from '@/components/ui/Boton'

/** Por qué aquí solo se mira, y cómo tener una copia que se pueda cambiar. */
export function AvisoSoloLectura({ presentacion }: { presentacion: Presentacion }) {
  const router = useRouter()
  const [copiando, setCopiando] = useState(false)
  const [error, setError] = useState<string | null>(null)
  const esPlantilla = presentacion.plantilla && esDeLaCasa(presentacion)

  async function copiar() {
    setCopiando(true)
    setError(null)
    try {
      const ruta = `/presentaciones/${encodeURIComponent(presentacion.id)}/duplicar`
      const { id } = await apiPresentador<Presentacion>(ruta, { method: 'POST' })
      router.push(RUTAS_APP.editar(id))
    } catch (e) {
      setError((e as Error).message)
      setCopiando(false)
    }
  }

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
      <Boton type="button" tamano="sm" cargando={copiando} onClick={copiar}>
        {esPlantilla ? 'Usar esta plantilla' : 'Hacer una copia'}
      </Boton>
    </div>
  )
}
