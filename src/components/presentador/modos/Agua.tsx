const OLAS = `M0 2${'q1.25 -2 2.5 -1t2.5 1'.repeat(20)}z`

/** El agua del juego, con sus olas, hasta el suelo de la pantalla. */
export const Agua = () => (
  <div className="agua">
    <svg viewBox="0 0 100 2" preserveAspectRatio="none" aria-hidden="true">
      <path d={OLAS} />
    </svg>
  </div>
)
