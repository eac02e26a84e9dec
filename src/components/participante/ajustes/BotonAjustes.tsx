import { Languages } from 'lucide-react'
import { useState } from 'react'
import { Boton } from '@/components/ui/Boton'
import { DialogoPantalla } from '../piezas/DialogoPantalla'
import { usePreferenciasMovil } from '../usePreferenciasMovil'
import { useTextosMovil } from '../useTextosMovil'
import { OpcionesAccesibilidad, type PropsOpciones } from './OpcionesAccesibilidad'

function DialogoAjustes({ alCerrar, ...opciones }: PropsOpciones & { alCerrar: () => void }) {
  const t = useTextosMovil()
  return (
    <DialogoPantalla
      id="titulo-ajustes"
      alCerrar={alCerrar}
      titulo={
        <>
          <span aria-hidden="true">Aa · </span>
          {t.ajustes.titulo}
        </>
      }
    >
      <OpcionesAccesibilidad {...opciones} />
      <Boton type="button" className="mt-8 w-full" onClick={e => e.currentTarget.closest('dialog')?.close()}>
        {t.ajustes.listo}
      </Boton>
    </DialogoPantalla>
  )
}

export function BotonAjustes({ className = '', ...opciones }: PropsOpciones & { className?: string }) {
  const t = useTextosMovil()
  const { idioma } = usePreferenciasMovil()
  const [abierto, setAbierto] = useState(false)
  return (
    <>
      <button
        type="button"
        aria-label={t.ajustes.boton}
        aria-haspopup="dialog"
        onClick={() => setAbierto(true)}
        className={`grid min-h-11 min-w-[44px] place-content-center justify-items-center gap-0.5 rounded-full hover:bg-tinta/10 ${className}`}
      >
        <Languages className="size-5" aria-hidden="true" />
        {/* Como adorno: el nombre del botón ya lo dice todo. */}
        <span
          data-idioma={idioma.toUpperCase()}
          className="font-semibold text-[0.6875rem] leading-none after:content-[attr(data-idioma)]"
          aria-hidden="true"
        />
      </button>
      {abierto && <DialogoAjustes {...opciones} alCerrar={() => setAbierto(false)} />}
    </>
  )
}
