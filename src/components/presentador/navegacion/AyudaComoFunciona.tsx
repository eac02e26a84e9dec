/*
 * Shows a help dialog with the four steps from creating a presentation to going over its results.
 * The steps live in a constant list that is drawn in order, followed by a fixed tip about the
 * editor. It keeps no state: whoever mounts it decides when it is open and what closing does.
 */
import { ChartLine, Eye, type LucideIcon, Pencil, Presentation } from 'lucide-react'
import { Dialogo } from '@/components/ui/Dialogo'

/**
 * The order matters: the number in the circle is the position plus one, so moving a step renumbers
 * the rest. The title is also the React key, so two steps can't share one.
 */
const PASOS: { titulo: string; icono: LucideIcon; texto: string }[] = [
  {
    titulo: 'Crea',
    icono: Pencil,
    texto:
      'Pulsa «Nueva» y elige Reto (con puntos), Charla o A tu ritmo. Añade diapositivas desde la columna izquierda del editor.',
  },
  {
    titulo: 'Prueba',
    icono: Eye,
    texto:
      'En la vista previa, «+ Simular voto» enseña cómo quedarán los resultados. «Vista participante» muestra el móvil.',
  },
  {
    titulo: 'Presenta',
    icono: Presentation,
    texto: 'Pulsa «Presentar»: sale un código y un QR. El público entra en /unirse desde su móvil.',
  },
  {
    titulo: 'Repasa',
    icono: ChartLine,
    texto: 'En Historial tienes el informe de cada sesión y la descarga de resultados.',
  },
]

interface Props {
  abierto: boolean
  /**
   * Handed to the dialog as it is; until the parent then changes abierto, the dialog is still told
   * to be open.
   */
  onCerrar: () => void
}
export const AyudaComoFunciona = ({ abierto, onCerrar }: Props) => (
  <Dialogo abierto={abierto} titulo="Cómo funciona Velmot" onCerrar={onCerrar} ancho="34rem">
    <ol className="divide-y divide-linea border-linea border-y">
      {PASOS.map(({ titulo, icono: Icono, texto }, i) => (
        <li key={titulo} className="flex gap-3.5 py-3.5">
          <span className="grid size-8 shrink-0 place-items-center rounded-full bg-tinta font-display font-semibold text-papel">
            {i + 1}
          </span>
          <div>
            <h3 className="flex min-h-8 items-center gap-2 font-display font-semibold text-lg">
              {titulo}
              <Icono className="size-4.5 text-tinta-suave" strokeWidth={2} aria-hidden="true" />
            </h3>
            <p className="text-pretty text-tinta-suave">{texto}</p>
          </div>
        </li>
      ))}
    </ol>
    <p className="mt-4 text-sm text-tinta-suave">
      En el editor puedes moverte entre diapositivas con las flechas ‹ ›, reordenarlas arrastrando o con el
      menú ⋯ de cada miniatura, y todo se guarda solo.
    </p>
  </Dialogo>
)
