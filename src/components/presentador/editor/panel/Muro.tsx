/*
 * Chooses how open answers are displayed: in a fixed grid or in a moving wall with speed and
 * direction. It holds no settings itself: each control sends the whole `Muro` with one field
 * replaced. The preview draws the same settings with sample texts, so a change shows there at
 * once.
 */
import type { Muro } from '#shared/diapositivas'
import { TEXTOS_SIMULADOS } from '@/components/escenario/simulacion/publico'
import { ETIQUETAS_VELOCIDAD } from '@/components/resultados/animacion'
import { MuroTextos } from '@/components/resultados/muro/MuroTextos'
import { useMovimientoReducido } from '@/components/ui/movimiento'
import { FilaLista, FilaSegmentos } from './piezas'

/**
 * Built once, outside the component, so the preview receives the same array on each render. The
 * index is enough as id because the list is fixed.
 */
const MUESTRA = TEXTOS_SIMULADOS.slice(0, 6).map((texto, i) => ({ id: `${i}`, texto }))
/**
 * The keys are the values stored, and their order here is the order of the list on screen.
 */
const DIRECCIONES = {
  arriba: 'Hacia arriba',
  abajo: 'Hacia abajo',
  alterna: 'Columnas alternas',
} as const

interface Props {
  muro: Muro | undefined
  onCambio: (muro: Muro) => void
}

/** Cómo se ven las respuestas abiertas: quietas o en un muro que corre. */
export function CamposMuro({ muro = { modo: 'rejilla', velocidad: 3 }, onCambio }: Props) {
  // With reduced motion the preview is left out, but speed and direction can still be edited.
  const quieto = useMovimientoReducido()
  // The same words serve as visible label and as `aria-valuetext`, so a screen reader says the
  // name of the speed and not a bare number from 1 to 5.
  const nivel = ETIQUETAS_VELOCIDAD[muro.velocidad]
  return (
    <>
      <FilaSegmentos
        etiqueta="Muro"
        segmentos={[
          { valor: 'rejilla', texto: 'Fijo' },
          { valor: 'desplazamiento', texto: 'Se mueve' },
        ]}
        valor={muro.modo}
        onCambio={modo => onCambio({ ...muro, modo })}
      />
      {muro.modo === 'desplazamiento' && (
        <>
          <label className="flex flex-col gap-1 py-2 font-medium">
            Velocidad: {nivel}
            <input
              type="range"
              min={1}
              max={5}
              value={muro.velocidad}
              aria-valuetext={nivel}
              onChange={e => onCambio({ ...muro, velocidad: Number(e.target.value) })}
              className="h-11 w-full accent-primario"
            />
          </label>
          <FilaLista
            etiqueta="Dirección"
            valor={muro.direccion ?? 'arriba'}
            onCambio={direccion => onCambio({ ...muro, direccion: direccion as Muro['direccion'] })}
            opciones={Object.entries(DIRECCIONES)}
          />
          {!quieto && (
            <div className="tema-noche my-2 overflow-hidden rounded-boton bg-noche px-3 [--rem:0.6rem]">
              <MuroTextos textos={MUESTRA} config={muro} alto="9rem" />
            </div>
          )}
        </>
      )}
    </>
  )
}
