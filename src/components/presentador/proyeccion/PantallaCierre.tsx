import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { rutaLanzarNueva } from '@/components/comun/lanzar'
import { formatearNumero } from '@/components/resultados/tema'
import { Lienzo } from './Lienzo'
import './cierre.css'

const contar = (n: number, uno: string, varios: string) => (
  <p>
    <b>{formatearNumero(n)}</b> {n === 1 ? uno : varios}
  </p>
)

/** El adiós: cuánta gente ha estado y cuánto ha dicho. */
export function PantallaCierre({ vista }: { vista: VistaPresentador }) {
  const { ambiente } = useAmbiente()
  const { presentacion, participantes, respuestasTotales = 0, ensayo } = vista
  return (
    <Lienzo vista={vista}>
      <div className="escenario-columna cierre">
        <p className="cierre-titulo">{presentacion.titulo}</p>
        <h1 className="titulo-proyectado">{ambiente === 'pro' ? 'Gracias' : '¡Gracias por venir!'}</h1>
        <div className="cierre-cifras">
          {contar(participantes.length, 'persona', 'personas')}
          {contar(respuestasTotales, 'respuesta', 'respuestas')}
        </div>
        {!ensayo && (
          <a className="boton-foco" href={rutaLanzarNueva(presentacion.id)}>
            Lanzar de nuevo
          </a>
        )}
      </div>
    </Lienzo>
  )
}
