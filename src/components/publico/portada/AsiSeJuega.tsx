/*
 * Places the live room, `SalaEnVivo`, in a banded section under its heading and introduction; the
 * heading's id is what names the section.
 */
import { ENTRADA } from '../estilosWeb'
import { SalaEnVivo } from '../sala/SalaEnVivo'
import { type PropsPortada, Seccion, Titular } from './piezas'

export function AsiSeJuega({ t }: PropsPortada) {
  const { asi } = t.portada
  return (
    <Seccion id="asi-se-juega" titulo="t-asi" banda className="asi">
      <div>
        <Titular id="t-asi" etiqueta={asi.etiqueta} titulo={asi.titulo} />
        <p className={`${ENTRADA} mt-4 mb-5`}>{asi.texto}</p>
      </div>
      <SalaEnVivo />
    </Seccion>
  )
}
