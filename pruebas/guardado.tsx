/** Un editor de un solo campo: lo demás, también el servidor, es de verdad. */
import { useState } from 'react'
import { createRoot } from 'react-dom/client'
import type { Presentacion } from '#shared/presentaciones'
import { llamarApi } from '@/components/comun/api'
import { useAutoguardado } from '@/components/presentador/editor/guardado/useAutoguardado'
import '@/movil/estilos.css'

function Editor({ leida }: { leida: Presentacion }) {
  const [p, setP] = useState(leida)
  const { estado, mensaje, conflicto, tomarLaOtra, quedarmeConEsta } = useAutoguardado(p, false, setP)
  return (
    <>
      <input
        aria-label="Título"
        value={p.titulo}
        onChange={e => setP({ ...p, titulo: e.target.value, actualizadaEn: new Date().toISOString() })}
      />
      <input
        aria-label="Fotos"
        type="number"
        onChange={e => {
          const imagen = `data:image/png;base64,${'A'.repeat(500_000)}`
          const fotos = Array.from({ length: Number(e.target.value) }, (_, i) => ({ id: `f${i}`, imagen }))
          const foto = {
            tipo: 'contenido',
            titulo: '',
            cuerpo: '',
            diseno: 'texto',
            tiempo: null,
            puntos: 0,
          } as const
          setP({ ...p, diapositivas: fotos.map(f => ({ ...foto, ...f })) })
        }}
      />
      <output>{`${estado}: ${mensaje}`}</output>
      {conflicto && (
        <>
          <button type="button" onClick={tomarLaOtra}>
            La otra
          </button>
          <button type="button" onClick={quedarmeConEsta}>
            Esta
          </button>
        </>
      )}
    </>
  )
}

const raiz = createRoot(document.body)
const id = new URLSearchParams(location.search).get('id')
llamarApi<Presentacion>(`/presentaciones/${id}`).then(leida => raiz.render(<Editor leida={leida} />))
