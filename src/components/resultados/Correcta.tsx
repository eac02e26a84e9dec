/** La insignia verde de lo que está bien. */
export const Correcta = () => (
  <span className="chip-resultado border-exito bg-exito text-papel">✓ Correcta</span>
)
