/*
 * Offers a labelled native select for picking one seller, or none, and leaves the chosen value in
 * the parent's hands.
 */
import type { ResumenVendedor } from '#shared/ventas'
import { CampoConEtiqueta, SelectorNativo } from '@/components/ui/Campos'

interface Props {
  etiqueta: string
  ayuda?: string
  /** Cómo se llama no elegir a ninguno. */
  ninguno: string
  vendedores: ResumenVendedor[]
  /** Su id; vacío, ninguno. */
  valor: string
  /**
   * Receives the seller's usuarioId, or an empty string when the "ninguno" option is picked,
   * matching the convention of valor.
   */
  onElegir: (id: string) => void
}
export const SelectorVendedor = ({ etiqueta, ayuda, ninguno, vendedores, valor, onElegir }: Props) => (
  <CampoConEtiqueta
    etiqueta={etiqueta}
    ayuda={ayuda}
    control={unido => (
      <SelectorNativo {...unido} caja="block" value={valor} onChange={e => onElegir(e.target.value)}>
        <option value="">{ninguno}</option>
        {vendedores.map(v => (
          <option key={v.usuarioId} value={v.usuarioId}>
            {v.nombre} ({v.codigo})
          </option>
        ))}
      </SelectorNativo>
    )}
  />
)
