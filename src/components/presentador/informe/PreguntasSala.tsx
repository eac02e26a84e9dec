import type { CampoEntrada } from '#shared/entrada'
import type { PreguntaSala } from '#shared/informes'
import type { EstadoPregunta } from '#shared/sesion'
import { loContestado } from './Marcador'
import { TablaInforme } from './TablaInforme'

const ESTADOS: Record<EstadoPregunta, string> = {
  visible: 'Sin responder',
  destacada: 'Sin responder',
  respondida: 'Respondida',
  oculta: 'No se mostró',
}
/** Con más, la tabla se desliza dentro de su hoja. */
const MUCHAS = 25

interface Props {
  preguntas: PreguntaSala[]
  campos: CampoEntrada[]
}

/** Lo que la sala preguntó y quién lo hizo: lo que quedó sin responder se contesta después. */
export const PreguntasSala = ({ preguntas, campos }: Props) => (
  <section className="informe-preguntas-sala" data-mucha={preguntas.length >= MUCHAS || undefined}>
    <h2>Preguntas del público</h2>
    <TablaInforme titulo="Preguntas del público" textos={['Pregunta']} cifras={['Votos']}>
      {preguntas.map((p, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: la lista no cambia
        <tr key={i}>
          <th scope="row">
            {p.texto}
            <small>
              {[
                ESTADOS[p.estado],
                p.apodo ?? 'Anónimo',
                ...campos.flatMap(c => loContestado(c, p) || []),
              ].join(' · ')}
            </small>
          </th>
          <td className="text-right">{p.votos}</td>
        </tr>
      ))}
    </TablaInforme>
  </section>
)
