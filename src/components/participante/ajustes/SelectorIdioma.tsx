import { Check } from 'lucide-react'
import { IDIOMAS_PARTICIPANTE, ordenarIdiomas } from '#shared/idiomas'
import { guardarPreferencia, IDIOMA_HTML } from '../almacenPreferencias'
import { useIdiomasDisponibles, usePreferenciasMovil } from '../usePreferenciasMovil'
import { useTextosMovil } from '../useTextosMovil'

export function SelectorIdioma() {
  const t = useTextosMovil()
  const { idioma } = usePreferenciasMovil()
  return (
    <div role="radiogroup" aria-label={t.ajustes.idioma} className="flex flex-wrap gap-2">
      {ordenarIdiomas(useIdiomasDisponibles()).map(codigo => {
        const elegido = codigo === idioma
        return (
          <label
            key={codigo}
            lang={IDIOMA_HTML[codigo]}
            className="opcion flex min-h-12 grow items-center justify-center gap-2 px-3"
          >
            <input
              type="radio"
              name="idioma"
              className="sr-only"
              checked={elegido}
              onChange={() => guardarPreferencia('idioma', codigo)}
            />
            {elegido && <Check className="size-5 shrink-0" aria-hidden="true" />}
            {IDIOMAS_PARTICIPANTE[codigo].nombre}
          </label>
        )
      })}
    </div>
  )
}
