'use client'
import { useEffect, useState } from 'react'
import { esDeLaCasa, type Presentacion, type ResumenPresentacion } from '#shared/presentaciones'
import { apiPresentador } from '@/components/comun/api-presentador'
import { NoSeAbre } from '../NoSeAbre'
import { Editor } from './Editor'

interface Abierta {
  presentacion: Presentacion
  soloLectura: boolean
}

/** Abre la presentación y averigua si esta cuenta puede cambiarla. */
export function PaginaEditor({ id }: { id: string }) {
  const [abierta, setAbierta] = useState<Abierta | null>(null)
  const [fallo, setFallo] = useState<string | null>(null)
  useEffect(() => {
    let vigente = true
    abrir(id).then(
      a => vigente && setAbierta(a),
      e => vigente && setFallo(e.message),
    )
    return () => {
      vigente = false
    }
  }, [id])

  if (abierta) return <Editor key={id} {...abierta} />
  if (fallo) return <NoSeAbre motivo={fallo} />
  return (
    // Con la letra del lienzo: así ya está cuando él llega, y su título no cambia de líneas
    <main id="contenido" tabIndex={-1} className="m-auto p-6 text-center font-display text-tinta-suave">
      Abriendo la presentación…
    </main>
  )
}

async function abrir(id: string): Promise<Abierta> {
  const [presentacion, lista] = await Promise.all([
    apiPresentador<Presentacion>(`/presentaciones/${encodeURIComponent(id)}`),
    // El documento no dice con qué permiso se ha compartido: eso está en la biblioteca.
    apiPresentador<ResumenPresentacion[]>('/presentaciones'),
  ])
  const soloVer = lista.some(r => r.id === id && r.compartidaConmigo === 'ver')
  return { presentacion, soloLectura: soloVer || esDeLaCasa(presentacion) }
}
