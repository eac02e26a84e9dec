/*
 * Mounts the bar's panels together and opens the one whose name matches `panel`. As that is a
 * single value, two cannot be open at once, and null closes them.
 */
import type { VistaPresentador } from '#shared/vistas'
import type { Enviar } from '../sala/EnlaceSala'
import { Confirmaciones } from './Confirmaciones'
import { DialogoMando } from './DialogoMando'
import { PanelGente } from './PanelGente'
import { PanelModeracion } from './PanelModeracion'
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
  // With `panel` at 'mando', de('gente') gives `abierto: false`. Confirmaciones receives the raw
  // name instead, because it answers to several.
  const de = (cual: PanelBarra) => ({ vista, enviar, abierto: panel === cual, onCerrar })
  return (
    <>
      <PanelGente {...de('gente')} />
      <PanelModeracion {...de('moderacion')} aLaVista />
      <UnirPalabras {...de('palabras')} />
      <DialogoMando {...de('mando')} />
      <Confirmaciones vista={vista} enviar={enviar} panel={panel} onCerrar={onCerrar} />
    </>
  )
}
