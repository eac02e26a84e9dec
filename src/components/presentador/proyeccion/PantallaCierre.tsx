import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { rutaLanzarNueva } from '@/components/comun/lanzar'
import { formatearNumero } from '@/components/resultados/cifras'
import { Lienzo } from './Lienzo'
import './cierre.css'

const Cifra = ({ n, de }: { n: number; de: string }) => (
  <p>
    <b>{formatearNumero(n)}</b> {n === 1 ? de : `${de}s`}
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
          <Cifra n={participantes.length} de="persona" />
          <Cifra n={respuestasTotales} de="respuesta" />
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
