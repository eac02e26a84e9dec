import type { CampoEntrada } from '#shared/entrada'
import type { FilaInforme } from '#shared/informes'
import { textoRespuestaCampo } from '@/components/comun/campos-entrada'
import { formatearNumero } from '@/components/resultados/cifras'
import { TablaInforme } from './TablaInforme'

interface Props {
  marcador: FilaInforme[]
  campos: CampoEntrada[]
  /** Si no, nadie va primero: solo se dice quién vino. */
  conPuntos: boolean
}

/** Todas las personas, con lo que contestaron al entrar. */
export const Marcador = ({ marcador, campos, conPuntos }: Props) => (
  <section className="informe-marcador">
    <h2>{conPuntos ? 'Marcador' : 'Participantes'}</h2>
    <TablaInforme
      titulo={conPuntos ? 'Marcador' : 'Participantes'}
      textos={[...(conPuntos ? ['Puesto'] : []), 'Participante', ...campos.map(c => c.etiqueta)]}
      cifras={conPuntos ? ['Aciertos', 'Puntos'] : []}
      filas={marcador.length}
    >
      {marcador
        .toSorted((a, b) => a.posicion - b.posicion)
        .map((p, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: dos personas pueden llamarse igual, y la lista no cambia
          <tr key={i}>
            {conPuntos && (
              <td>
                <span className="informe-puesto" data-puesto={p.posicion}>
                  {p.posicion}.º
                </span>
              </td>
            )}
            <th scope="row">
              <span className="informe-avatar" aria-hidden="true">
                {p.avatar}
              </span>
              {p.apodo}
            </th>
            {campos.map(c => {
              const respuesta = p.datos?.[c.id]?.trim()
              return (
                <td key={c.id} className="text-tinta-suave">
                  {respuesta ? textoRespuestaCampo(c, respuesta) : '—'}
                </td>
              )
            })}
            {conPuntos && (
              <>
                <td className="text-right">{p.aciertos}</td>
                <td className="text-right">{formatearNumero(p.puntos)}</td>
              </>
            )}
          </tr>
        ))}
    </TablaInforme>
  </section>
)
