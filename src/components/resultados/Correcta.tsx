import { useIdiomaGraficos } from './idioma'

/** La insignia verde de lo que está bien. */
export function Correcta() {
  const { t } = useIdiomaGraficos()
  return (
    <span className="chip-resultado border-exito bg-exito text-papel">
      ✓ <span>{t.correcta}</span>
    </span>
  )
}
