/** La insignia verde de lo que está bien. */
export const Correcta = ({ breve }: { breve?: boolean }) => (
  <span className="chip-resultado border-exito bg-exito text-papel">
    ✓{breve ? <span className="sr-only"> Correcta</span> : ' Correcta'}
  </span>
)
