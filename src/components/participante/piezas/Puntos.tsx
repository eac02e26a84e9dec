/**
 * Draws four pulsing dots, each starting 150 ms after the previous one (0, 150, 300 and 450); the
 * colours double as keys, so they must not repeat.
 */
const PUNTOS = ['bg-mango', 'bg-menta', 'bg-uva', 'bg-cielo']

/** Algo está al llegar. */
export const Puntos = () => (
  <span className="m-auto flex gap-2.5" aria-hidden="true">
    {PUNTOS.map((color, i) => (
      <i
        key={color}
        className={`size-4 animate-latir rounded-full ${color}`}
        style={{ animationDelay: `${i * 150}ms` }}
      />
    ))}
  </span>
)
