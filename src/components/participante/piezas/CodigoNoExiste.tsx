import { SearchX } from 'lucide-react'
import { usarTextos } from '../usarTextos'
import { EnlaceUnirse } from './EnlaceUnirse'
import { PantallaAviso } from './PantallaAviso'

export function CodigoNoExiste({ enlace }: { enlace: string }) {
  const t = usarTextos()
  return (
    <PantallaAviso icono={<SearchX className="size-20" strokeWidth={1.5} />} titulo={t.juego.codigoNoExiste}>
      <p className="text-lg text-tinta-suave">{t.juego.revisaCifras}</p>
      <EnlaceUnirse texto={enlace} />
    </PantallaAviso>
  )
}
