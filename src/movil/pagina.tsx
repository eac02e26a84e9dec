/** La página de los móviles: la dirección dice si es una sala o donde se escribe su código. */
import { createRoot } from 'react-dom/client'
import { socketCompartido } from '@/components/comun/socket'
import { preferenciasActuales } from '@/components/participante/almacenPreferencias'
import { EntradaCodigo } from '@/components/participante/entrada/EntradaCodigo'
import { Juego } from '@/components/participante/Juego'
import { cargarTextos } from '@/components/participante/textos/textosParticipante'
import { AplicarPreferencias } from '@/components/participante/usePreferenciasMovil'

// Al desarrollar, la página se recarga con cada cambio y vuelve sola a su sala.
if (process.env.NODE_ENV === 'development') socketCompartido().on('recargar', () => location.reload())

// Si no llegan, se empieza en español.
await cargarTextos(preferenciasActuales().idioma).catch(() => {})
const [, pin] = /^\/j\/([^/]*)/.exec(location.pathname) ?? []
const raiz = document.getElementById('movil') as HTMLElement
raiz.replaceChildren()
createRoot(raiz).render(
  <>
    <AplicarPreferencias />
    {pin === undefined ? <EntradaCodigo /> : <Juego pin={pin} />}
  </>,
)
