/*
 * Tells the person that the code matches no room, asks them to check the digits and offers a link
 * to /unirse with the text it receives.
 */
import { SearchX } from 'lucide-react'
import { useTextosMovil } from '../useTextosMovil'
import { EnlaceUnirse } from './EnlaceUnirse'
import { PantallaAviso } from './PantallaAviso'

export function CodigoNoExiste({ enlace }: { enlace: string }) {
  const t = useTextosMovil()
  return (
    <PantallaAviso icono={<SearchX className="size-20" strokeWidth={1.5} />} titulo={t.juego.codigoNoExiste}>
      <p className="text-lg text-tinta-suave">{t.juego.revisaCifras}</p>
      <EnlaceUnirse texto={enlace} />
    </PantallaAviso>
  )
}
