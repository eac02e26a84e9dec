/** Lo que comparten las páginas de los móviles: cada una dice qué enseña, y la abre en cuanto están sus textos. */
import type { ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import type { Idioma } from '#shared/diapositivas'
import { socketCompartido } from '@/components/comun/socket'
import { preferenciasActuales } from '@/components/participante/almacenPreferencias'
import { cargarTextos } from '@/components/participante/textos/textosParticipante'
import { AplicarPreferencias } from '@/components/participante/usePreferenciasMovil'
import './estilos.css'

/** `dibujar` recibe la parte de la dirección que cambia: «/j/123456», «123456». */
export async function abrir(dibujar: (dato: string) => ReactNode) {
  // Si no llegan los del idioma elegido, valen los del navegador, que vienen con la página.
  const deLaPagina = document.documentElement.lang as Idioma
  await cargarTextos(preferenciasActuales().idioma).catch(() => cargarTextos(deLaPagina))
  const [, , dato = ''] = location.pathname.split('/')
  createRoot(document.getElementById('movil') as HTMLElement).render(
    <>
      <AplicarPreferencias />
      {dibujar(dato)}
    </>,
  )
}

// Al desarrollar, la página se recarga con cada cambio, y vuelve sola a su sala.
if (process.env.NODE_ENV === 'development') {
  const recargar = () => location.reload()
  socketCompartido().on('recargar', recargar).io.on('reconnect', recargar)
}
