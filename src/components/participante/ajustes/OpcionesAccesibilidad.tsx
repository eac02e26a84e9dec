import { guardarPreferencia } from '../almacenPreferencias'
import { useIdiomasDisponibles, usePreferenciasMovil } from '../usePreferenciasMovil'
import { useTextosMovil } from '../useTextosMovil'
import { InterruptorAjuste } from './InterruptorAjuste'
import { SelectorIdioma } from './SelectorIdioma'

export const AJUSTES = ['letraGrande', 'altoContraste', 'patrones', 'tiempoExtra'] as const

export interface PropsOpciones {
  /** Dentro de una sala ya no se puede pedir más tiempo: se pidió, o no, al entrar. */
  enPartida?: boolean
  /** En un duelo cada pregunta dura lo mismo para todos. */
  sinTiempo?: boolean
  sinIdioma?: boolean
}

export function OpcionesAccesibilidad({ enPartida, sinTiempo, sinIdioma }: PropsOpciones) {
  const t = useTextosMovil().ajustes
  const preferencias = usePreferenciasMovil()
  const variosIdiomas = useIdiomasDisponibles().length > 1
  return (
    <div className="flex flex-col gap-4">
      {variosIdiomas && !sinIdioma && (
        <section className="mb-2">
          <h3 className="titular mb-2.5 text-lg">{t.idioma}</h3>
          <SelectorIdioma />
        </section>
      )}
      {AJUSTES.filter(a => !(sinTiempo && a === 'tiempoExtra')).map(ajuste => {
        const fijo = ajuste === 'tiempoExtra' && enPartida
        return (
          <InterruptorAjuste
            key={ajuste}
            etiqueta={t[ajuste]}
            ayuda={fijo ? `${t.tiempoExtraAyuda} ${t.tiempoExtraFijo}` : t[`${ajuste}Ayuda`]}
            activo={preferencias[ajuste]}
            deshabilitado={fijo}
            alCambiar={valor => guardarPreferencia(ajuste, valor)}
          />
        )
      })}
    </div>
  )
}
