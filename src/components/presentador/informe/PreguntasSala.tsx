import type { PreguntaSala } from '#shared/informes'
import type { EstadoPregunta } from '#shared/sesion'
import { TablaInforme } from './TablaInforme'

const ESTADOS: Record<EstadoPregunta, string> = {
  visible: 'Sin responder',
  destacada: 'Sin responder',
  respondida: 'Respondida',
  oculta: 'No se mostró',
}

/** Lo que la sala preguntó y quién lo hizo: lo que quedó sin responder se contesta después. */
export const PreguntasSala = ({ preguntas }: { preguntas: PreguntaSala[] }) => (
  <section className="informe-preguntas-sala">
    <h2>Preguntas del público</h2>
    <TablaInforme titulo="Preguntas del público" textos={['Pregunta']} cifras={['Votos']}>
      {preguntas.map((p, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: la lista no cambia
        <tr key={i}>
          <th scope="row">
            {p.texto}
            <small>
              {ESTADOS[p.estado]} · {p.apodo ?? 'Anónimo'}
            </small>
          </th>
          <td className="text-right">{p.votos}</td>
        </tr>
      ))}
    </TablaInforme>
  </section>
)
