import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { useCuenta } from '@/components/comun/cuenta'
import { rutaInforme, rutaLanzarNueva, rutaLiga } from '@/components/comun/lanzar'
import { formatearNumero } from '@/components/resultados/cifras'
import { Lienzo } from './Lienzo'
import './cierre.css'

const Cifra = ({ n, de }: { n: number; de: string }) => (
  <p>
    <b>{formatearNumero(n)}</b> {n === 1 ? de : `${de}s`}
  </p>
)

/** El adiós: cuánta gente ha estado y cuánto ha dicho. Quien tiene cuenta sigue en el informe o en la liga. */
export function PantallaCierre({ vista }: { vista: VistaPresentador }) {
  const { ambiente } = useAmbiente()
  const { estado } = useCuenta()
  const { presentacion, participantes, respuestasTotales = 0, ensayo, sesionId, grupo } = vista
  const conHistorial = estado === 'dentro' || estado === 'sin_cuentas'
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
          <div className="cierre-salidas">
            {conHistorial && <a href={rutaInforme(sesionId)}>Ver el informe</a>}
            <a className="boton-foco" href={rutaLanzarNueva(presentacion.id)}>
              Lanzar de nuevo
            </a>
            {conHistorial && grupo && <a href={rutaLiga(grupo)}>Ver la liga «{grupo}»</a>}
          </div>
        )}
      </div>
    </Lienzo>
  )
}
