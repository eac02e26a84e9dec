/*
 * Builds the pricing page on the server: title, plans and payment questions, in that order. The
 * texts are awaited once here and handed to the title and the questions, while Precios receives no
 * props and reads its language, texts and session through its own hooks.
 */
import { Acordeon } from '../Acordeon'
import { CORREO_CONTACTO } from '../contacto'
import { CONTENEDOR, ENLACE, ENTRADA, ETIQUETA, SECCION, TITULO_SECCION } from '../estilosWeb'
import { textosServidor } from '../i18nServidor'
import { PaginaWeb, TituloPagina } from '../PaginaWeb'
import { TextoRico } from '../TextoRico'
import { Precios } from './Precios'

/** Los planes, lo que trae cada uno y las dudas sobre los pagos. Aquí no se compra nada. */
export async function PaginaPrecios() {
  const { idioma, t } = await textosServidor()
  // Subtitle, faqMas and answers go through TextoRico, which needs the language as well as the
  // text. Only the answers get the contact address, as the variable correo. Each answer is a list
  // of paragraphs keyed by their own text, so no paragraph may repeat within an answer.
  const { etiqueta, titulo, subtitulo, faqEtiqueta, faqTitulo, faqMas, faq } = t.precios
  return (
    <PaginaWeb>
      <TituloPagina etiqueta={etiqueta} titulo={titulo}>
        <p className={ENTRADA}>
          <TextoRico texto={subtitulo} idioma={idioma} claseNegrita="text-tinta" />
        </p>
      </TituloPagina>
      <Precios />
      <section
        aria-labelledby="t-pagos"
        className={`${CONTENEDOR} ${SECCION} grid gap-8 lg:grid-cols-[1fr_1.6fr] lg:gap-16`}
      >
        <div>
          <p className={ETIQUETA}>{faqEtiqueta}</p>
          <h2 id="t-pagos" className={`${TITULO_SECCION} mt-3`}>
            {faqTitulo}
          </h2>
          <p className={`${ENTRADA} mt-5`}>
            <TextoRico texto={faqMas} idioma={idioma} claseEnlace={ENLACE} />
          </p>
        </div>
        <Acordeon
          items={faq.map(({ pregunta, respuesta }) => ({
            pregunta,
            respuesta: respuesta.map(texto => (
              <p key={texto}>
                <TextoRico texto={texto} idioma={idioma} vars={{ correo: CORREO_CONTACTO }} />
              </p>
            )),
          }))}
        />
      </section>
    </PaginaWeb>
  )
}
