import type { VistaPresentador } from '#shared/vistas'
import type { Enviar } from '../sala/EnlaceSala'
import { DialogoMando } from './DialogoMando'
import { PanelGente } from './PanelGente'
import { PanelModeracion } from './PanelModeracion'
import { Preguntas } from './Preguntas'
import type { PanelBarra } from './panel'
import { UnirPalabras } from './UnirPalabras'

interface Props {
  vista: VistaPresentador
  enviar: Enviar
  panel: PanelBarra | null
  onCerrar: () => void
}

/** Lo que los botones de la barra abren por encima de la pantalla; de uno en uno. */
export function PanelesBarra({ vista, enviar, panel, onCerrar }: Props) {
  const de = (cual: PanelBarra) => ({ vista, enviar, abierto: panel === cual, onCerrar })
  return (
    <>
      <PanelGente {...de('gente')} />
      <PanelModeracion {...de('moderacion')} />
      <UnirPalabras {...de('palabras')} />
      <DialogoMando {...de('mando')} />
      <Preguntas vista={vista} enviar={enviar} panel={panel} onCerrar={onCerrar} />
    </>
  )
}
