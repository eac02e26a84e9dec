import '../imagenes.css'

/** Sobre una foto que quien presenta ha dado por buena; en voz alta lo dice ella. */
export const SelloConseguido = () => (
  <span className="sello-conseguido" aria-hidden="true">
    ¡Conseguido!
  </span>
)
