import { useMemo } from 'react'
import type { CampoEntrada } from '#shared/entrada'
import type { FilaInforme } from '#shared/informes'
import { textoRespuestaCampo } from '@/components/comun/campos-entrada'
import { formatearNumero } from '@/components/resultados/cifras'
import { VerMas } from '@/components/resultados/VerMas'
import { FILAS_AL_LLEGAR, usePorPartes } from '@/components/ui/usePorPartes'
import { Hoja } from '../Hoja'
import { TablaInforme } from './TablaInforme'

interface Props {
  marcador: FilaInforme[]
  campos: CampoEntrada[]
  /** Si no, nadie va primero: solo se dice quién vino. */
  conPuntos: boolean
}

/** Todas las personas, con lo que contestaron al entrar. */
export function Marcador({ marcador, campos, conPuntos }: Props) {
  const enOrden = useMemo(() => marcador.toSorted((a, b) => a.posicion - b.posicion), [marcador])
  const { vistas, mas } = usePorPartes(enOrden, false, FILAS_AL_LLEGAR)
  return (
    <section className="informe-marcador">
      <h2>{conPuntos ? 'Marcador' : 'Participantes'}</h2>
      {conPuntos || campos.length ? (
        <Tabla marcador={vistas} {...{ campos, conPuntos }} />
      ) : (
        <Nombres marcador={vistas} />
      )}
      <VerMas {...mas} />
    </section>
  )
}

interface PropsPersona extends Pick<FilaInforme, 'avatar' | 'apodo'> {
  /** Donde sus columnas no caben, lo que contestó va bajo su nombre. */
  contestado?: string[]
}
const Persona = ({ avatar, apodo, contestado = [] }: PropsPersona) => (
  <span className="informe-persona">
    <span aria-hidden="true">{avatar}</span>
    <span>
      {apodo}
      {contestado.length > 0 && <small>{contestado.join(' · ')}</small>}
    </span>
  </span>
)

const Nombres = ({ marcador }: Pick<Props, 'marcador'>) => (
  <Hoja titulo="Participantes">
    <ul className="informe-nombres">
      {marcador.map((p, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: dos personas pueden llamarse igual, y la lista no cambia
        <li key={i}>
          <Persona {...p} />
        </li>
      ))}
    </ul>
  </Hoja>
)

function loContestado(campo: CampoEntrada, { datos }: FilaInforme): string {
  const respuesta = datos?.[campo.id]?.trim()
  return respuesta ? textoRespuestaCampo(campo, respuesta) : '—'
}

const Tabla = ({ marcador, campos, conPuntos }: Props) => (
  <TablaInforme
    titulo={conPuntos ? 'Marcador' : 'Participantes'}
    textos={[...(conPuntos ? ['Puesto'] : []), 'Participante', ...campos.map(c => c.etiqueta)]}
    cifras={conPuntos ? ['Aciertos', 'Puntos'] : []}
    filas={marcador.length}
  >
    {marcador
      .map(p => ({ ...p, contestado: campos.map(c => loContestado(c, p)) }))
      .map((p, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: dos personas pueden llamarse igual, y la lista no cambia
        <tr key={i}>
          {conPuntos && (
            <td>
              <span className="informe-puesto" data-puesto={p.puntos > 0 ? p.posicion : undefined}>
                {p.posicion}.º
              </span>
            </td>
          )}
          <th scope="row">
            <Persona {...p} />
          </th>
          {campos.map((c, n) => (
            <td key={c.id} className="text-tinta-suave">
              {p.contestado[n]}
            </td>
          ))}
          {conPuntos && (
            <>
              <td className="text-right">{p.aciertos}</td>
              <td className="text-right">{formatearNumero(p.puntos)}</td>
            </>
          )}
        </tr>
      ))}
  </TablaInforme>
)
