/*
 * Groups the people of a session by one of the entry fields and shows the size of each group and,
 * if there were scored slides, how well it did. Only fields that `campoConOpciones` accepts can be
 * chosen, and without any the section is not rendered. The chosen field leads to its counted
 * values, and each value is matched again with the scoreboard to add up hits and points.
 */
import { useDeferredValue, useState } from 'react'
import type { CampoEntrada } from '#shared/entrada'
import type { InformeSesion } from '#shared/informes'
import { campoConOpciones, contarRespuestasCampo } from '@/components/comun/campos-entrada'
import { contar, formatearNumero, suma } from '@/components/resultados/cifras'
import { BarraPorcentaje, Selector, TablaInforme } from './TablaInforme'

/** Cómo le fue a cada grupo de personas, según lo que contestaron al entrar. */
export function DesgloseDatos({ informe, campos }: { informe: InformeSesion; campos: CampoEntrada[] }) {
  const posibles = campos.filter(campoConOpciones)
  // The first eligible field is only the initial value; later renders keep the reader's choice.
  // With no eligible fields it is undefined, no field is found and the component returns null.
  const [elegido, setElegido] = useState(posibles[0]?.id)
  const visto = useDeferredValue(elegido)
  const campo = posibles.find(c => c.id === visto)
  if (!campo) return null
  const { marcador, diapositivas } = informe
  // Slides with a null score are not counted. If none remain, the division below has no meaningful
  // result, but the columns that would show it are left out.
  const puntuadas = diapositivas.filter(d => d.acierto !== null).length
  const filas = contarRespuestasCampo(
    campo,
    marcador.map(p => p.datos),
  ).map(({ valor, texto, n }) => {
    // Answers are trimmed before matching, so one typed with spaces around it still falls in its
    // row. The sums come from these people and the divisor `n` from `contarRespuestasCampo`, so
    // both must group people by the same rule.
    const suyas = marcador.filter(p => (p.datos?.[campo.id] ?? '').trim() === valor)
    // The score is hits over possible hits: 4 people with 12 hits in 5 scored slides give 12 / (4
    // × 5) = 60 %. The points are a mean per person, so groups of different sizes can be compared.
    return {
      valor,
      texto,
      n,
      acierto: (suma(suyas.map(p => p.aciertos)) / (n * puntuadas)) * 100,
      puntos: Math.round(suma(suyas.map(p => p.puntos)) / n),
    }
  })
  return (
    <section>
      <h2>Por {campo.etiqueta.toLocaleLowerCase('es')}</h2>
      <p className="informe-nota">
        Datos que dio cada persona al entrar. Solo los ven quien presentó y quien creó la presentación.
      </p>
      {posibles.length > 1 && (
        <Selector nombre="Desglosar por" value={elegido} onChange={e => setElegido(e.target.value)}>
          {posibles.map(c => (
            <option key={c.id} value={c.id}>
              {c.etiqueta}
            </option>
          ))}
        </Selector>
      )}
      <TablaInforme
        titulo={`Por ${campo.etiqueta}`}
        textos={[campo.etiqueta]}
        cifras={['Personas', 'Partici\u00ADpación', ...(puntuadas ? ['Acierto', 'Puntos (media)'] : [])]}
      >
        {filas.map(f => (
          <tr key={f.valor}>
            <th scope="row" className={f.valor ? '' : 'text-tinta-suave'}>
              {f.texto}
            </th>
            <td className="text-right">{f.n}</td>
            <td className="text-right">
              <BarraPorcentaje valor={(f.n / marcador.length) * 100} />
            </td>
            {puntuadas > 0 && (
              <>
                <td className="text-right">
                  <BarraPorcentaje valor={f.acierto} />
                </td>
                <td className="text-right">{formatearNumero(f.puntos)}</td>
              </>
            )}
          </tr>
        ))}
      </TablaInforme>
      <p className="informe-nota">
        Participación: parte del público que eligió cada valor.
        {puntuadas > 0 && ` Acierto: aciertos del grupo sobre ${contar(puntuadas, 'pregunta')} con puntos.`}
      </p>
    </section>
  )
}
