import { ShieldCheck } from 'lucide-react'
import { useTextosMovil } from '../useTextosMovil'

/** Quién verá lo que se pide. */
export function AvisoDatos({ texto }: { texto?: string }) {
  const t = useTextosMovil().datos
  return (
    <aside aria-labelledby="aviso-datos" className="flex gap-3 rounded-tarjeta bg-tinta/5 p-4 text-sm">
      <ShieldCheck className="size-5 shrink-0" aria-hidden="true" />
      <div className="min-w-0">
        <h3 id="aviso-datos" className="font-semibold">
          {t.avisoTitulo}
        </h3>
        <p className="whitespace-pre-line text-tinta-suave">{texto?.trim() || t.avisoEstandar}</p>
      </div>
    </aside>
  )
}
