/*
 * Lists the people of a session, as a ranking when there were points and as plain attendance
 * otherwise. The rows are sorted by final position and then handed out in parts, so the table or
 * the list of names receives only those currently visible. Two flags shape the output:
 * `conPuntos`, from the parent, decides the columns, and `conPuestos`, worked out here, decides
 * whether places mean anything. A table is used as soon as there are points or entry fields to
 * show.
 */
import { useMemo } from 'react'
import type { CampoEntrada } from '#shared/entrada'
import type { FilaInforme, InformeSesion } from '#shared/informes'
import { QUE_DECIDE } from '#shared/modos'
import type { FilaMarcadorEquipos } from '#shared/puntuacion'
import { textoRespuestaCampo } from '@/components/comun/campos-entrada'
import { formatearNumero } from '@/components/resultados/cifras'
import { VerMas } from '@/components/resultados/VerMas'
import { FILAS_AL_LLEGAR, usePorPartes } from '@/components/ui/usePorPartes'
import { Hoja } from '../Hoja'
import { TablaInforme } from './TablaInforme'

interface Props {
  informe: InformeSesion
  campos: CampoEntrada[]
  /** Si no, nadie va primero: solo se dice quién vino. */
  conPuntos: boolean
}

/** Todas las personas, con lo que contestaron al entrar, en el puesto en que acabaron. */
export function Marcador({ informe, campos, conPuntos }: Props) {
  // `marcadorEquipos` may be missing, in which case the empty default keeps the team list from
  // appearing.
  const { marcador, marcadorEquipos = [], decide } = informe
  // Sin puntos no ha ganado nadie.
  const conPuestos = marcador.some(p => p.puntos > 0)
  // `toSorted` returns a copy, so the report shared with the other sections keeps its order. The
  // memo gives `usePorPartes` the same array until the scoreboard changes.
  const enOrden = useMemo(() => marcador.toSorted((a, b) => a.posicion - b.posicion), [marcador])
  const { vistas, mas } = usePorPartes(enOrden, false, FILAS_AL_LLEGAR)
  return (
    <section className="informe-marcador">
      <h2>{conPuntos ? 'Marcador' : 'Participantes'}</h2>
      {decide && <p>{QUE_DECIDE[decide]}, no quien más puntos tiene.</p>}
      {conPuestos && marcadorEquipos.length > 0 && <Equipos filas={marcadorEquipos} />}
      {conPuntos || campos.length ? (
        <Tabla marcador={vistas} {...{ campos, conPuntos, conPuestos }} />
      ) : (
        <Nombres marcador={vistas} />
      )}
      <VerMas {...mas} />
    </section>
  )
}

/**
 * Teams without members are dropped but the others keep their position: if the second of three is
 * empty, the list reads 1.º and 3.º. The incoming order is kept, without sorting.
 */
const Equipos = ({ filas }: { filas: FilaMarcadorEquipos[] }) => (
  <ol className="informe-equipos" aria-label="Equipos">
    {filas
      .filter(f => f.miembros > 0)
      .map(({ equipo, posicion }) => (
        <li key={equipo.id}>
          <Puesto puesto={posicion} /> {equipo.nombre}
        </li>
      ))}
  </ol>
)

/**
 * Without a medal the number is still written; only the attribute disappears, since React omits
 * undefined ones.
 */
const Puesto = ({ puesto, sinMedalla }: { puesto: number; sinMedalla?: boolean }) => (
  <span className="informe-puesto" data-puesto={sinMedalla ? undefined : puesto}>
    {puesto}.º
  </span>
)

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

/**
 * Used only with neither points nor entry fields. `contestado` is not filled in here, so `Persona`
 * falls back to its empty default and shows just the avatar and the name.
 */
const Nombres = ({ marcador }: Pick<InformeSesion, 'marcador'>) => (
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
  // Missing data, an unanswered field and an answer made only of spaces all end up as a dash.
  const respuesta = datos?.[campo.id]?.trim()
  return respuesta ? textoRespuestaCampo(campo, respuesta) : '—'
}

/**
 * `conPuestos` is separate from `conPuntos` because a session can have scored slides in which
 * nobody earned points. The columns are then kept, but the place is a dash for everyone. It is
 * worked out from the full scoreboard, not from the visible rows.
 */
interface PropsTabla extends Omit<Props, 'informe'>, Pick<InformeSesion, 'marcador'> {
  conPuestos: boolean
}
/**
 * The answers are worked out once per person, in the order of `campos`, and used twice: under the
 * name and in their own columns, where index `n` picks the matching one. Someone without points
 * past first place loses the medal but not the number: with 50, 0 and 0 points, the person in
 * position 2 shows 2.º without the attribute. Headers and cells depend on the same flags and must
 * change together.
 */
const Tabla = ({ marcador, campos, conPuntos, conPuestos }: PropsTabla) => (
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
              {conPuestos ? (
                <Puesto puesto={p.posicion} sinMedalla={p.posicion > 1 && !p.puntos} />
              ) : (
                <span className="informe-puesto">—</span>
              )}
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
