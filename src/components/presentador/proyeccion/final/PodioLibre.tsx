/*
 * Thanks the room in front of an empty podium, without reading any score: PantallaPodio decides
 * when it applies, once the first step has nobody on it.
 */
import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { Lienzo } from '../Lienzo'
import { Publico } from './Publico'
import './podio-libre.css'

/** Nadie tiene puntos: el podio se queda sin nadie, y la sala entera delante. */
export function PodioLibre({ vista }: { vista: VistaPresentador }) {
  // Only the wording of the thanks depends on it. Publico gets no enMedio, so the whole room
  // stands together in one group.
  const { ambiente } = useAmbiente()
  return (
    <Lienzo vista={vista}>
      <div className="podio-sin-nadie hasta-el-borde con-pegatinas">
        <header>
          <h1 className="titulo-proyectado">
            {ambiente === 'pro' ? 'Gracias por participar' : '¡Gracias por jugar!'}
          </h1>
          <p>El podio queda para la próxima.</p>
        </header>
        <div className="escalones-libres" aria-hidden="true">
          <b>2</b>
          <b>1</b>
          <b>3</b>
        </div>
        <Publico gente={vista.participantes} />
      </div>
    </Lienzo>
  )
}
