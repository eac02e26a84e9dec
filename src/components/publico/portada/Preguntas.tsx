/*
 * Draws the questions section of the landing page, with a heading and a help link on one side and
 * an accordion on the other. All wording comes from t, while the participant figures inside the
 * answers are taken from PLANES.
 */
import { PLANES } from '#shared/cuentas'
import { rellenar } from '@/components/comun/rellenar'
import { Acordeon } from '../Acordeon'
import { ENLACE, ENTRADA } from '../estilosWeb'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import { type PropsPortada, Seccion, Titular } from './piezas'

export function Preguntas({ t, numero }: PropsPortada) {
  const { faq } = t.portada
  // One entry per plan id, with its participant limit as the page's language writes it, ready to
  // fill the gaps in both halves of an answer. A limit with no value is written as 0.
  const personas = Object.fromEntries(
    PLANES.map(({ id, limites }) => [id, numero.format(limites.participantes ?? 0)]),
  )
  return (
    <Seccion id="preguntas" titulo="t-faq" className="grid gap-8 lg:grid-cols-[1fr_1.6fr] lg:gap-16">
      <div>
        <Titular id="t-faq" etiqueta={faq.etiqueta} titulo={faq.titulo} />
        <p className={`${ENTRADA} mt-5`}>
          {faq.antesAyuda}
          <EnlaceWeb href="/ayuda" className={ENLACE}>
            {faq.enlaceAyuda}
          </EnlaceWeb>
          {faq.despuesAyuda}
        </p>
      </div>
      <Acordeon
        items={faq.lista.map(({ pregunta, antes, enlace, href, despues }) => ({
          pregunta,
          respuesta: (
            <p>
              {rellenar(antes, personas)}
              {enlace && href && <EnlaceWeb href={href}>{enlace}</EnlaceWeb>}
              {rellenar(despues, personas)}
            </p>
          ),
        }))}
      />
    </Seccion>
  )
}
