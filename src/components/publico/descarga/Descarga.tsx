'use client'
import { BookOpen, Check, Download, Lock, Smartphone, Sparkles, WifiOff } from 'lucide-react'
import { useEffect, useState } from 'react'
import { rellenar } from '@/components/comun/rellenar'
import { Simbolo } from '@/components/ui/Simbolo'
import { CORREO_CONTACTO } from '../contacto'
import {
  BOTON,
  CODIGO,
  CONTENEDOR,
  ENLACE,
  ENTRADA,
  ETIQUETA,
  NOTA,
  TARJETA,
  TITULO_MENOR,
  TITULO_PAGINA,
  TITULO_SECCION,
} from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { useIdiomaWeb, useTextos } from '../idioma'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import { PaginaWeb, Pasos, Recuadro } from '../PaginaWeb'
import { TextoRico } from '../TextoRico'
import type { TextosWeb } from '../textos/tipo'
import { detectarSistema, type Sistema } from './detectarSistema'
import { Instalador } from './Instalador'
import { type IdInstalador, INSTALADORES, urlDescarga, VERSION_ESCRITORIO } from './instaladores'

/**
 * Paired by position with `t.ventajas`, so reordering the texts in one language moves them under
 * another icon. An entry beyond the third gets `Check` instead.
 */
const ICONOS_VENTAJAS = [WifiOff, Sparkles, Lock]
/**
 * The first of each pair is a key of the texts, used to look up the label; the second is shown
 * literally, the same in every language. `as const` keeps the keys as literals, which is what lets
 * `t[sistema]` be typed. The doubled backslashes print as single ones.
 */
const CARPETAS = [
  ['datosMac', '~/Library/Application Support/Velmot/'],
  ['datosWindows', '%APPDATA%\\Velmot\\'],
] as const

/**
 * Picks the sentence for the status paragraph beside the main button. It takes the detected system
 * as it is, not the recommended installer, so a «mac» of unknown processor gets its own sentence
 * even though the button offers it the `macArm` file.
 */
function mensajeDe(sistema: Sistema | undefined, t: TextosWeb['descarga']): string {
  // Nothing is known until detection ends, so the paragraph starts empty. It is rendered all the
  // same: its minimum height keeps the place, and a `role="status"` element already on the page
  // can announce the text when it arrives.
  if (!sistema) return ''
  // The object needs one entry for each value of `Sistema`; under strict type checking, a value
  // added to that union fails here until it has its text.
  return {
    mac: t.detectadoMac,
    macArm: t.detectadoMacArm,
    macIntel: t.detectadoMacIntel,
    windows: t.detectadoWindows,
    otro: t.detectadoOtro,
  }[sistema]
}

/** La app de escritorio: el instalador de este ordenador delante, y todo lo que alguien se pregunta antes de abrirlo. */
export function Descarga({ disponibles }: { disponibles: Record<IdInstalador, boolean> }) {
  const { descarga: t } = useTextos()
  const idioma = useIdiomaWeb()
  // Undefined on the server and in the first browser render, so both produce the same HTML.
  // `navigator` is only consulted later, in the effect. Until then no installer is recommended and
  // the main button leads to the list of versions.
  const [sistema, setSistema] = useState<Sistema>()
  // The empty dependency list asks once per mount: neither a change of language nor a new
  // `disponibles` repeats the detection.
  useEffect(() => {
    let visible = true
    // The answer comes later because the browser's hints are a promise. There is no `catch` here:
    // when that promise is rejected, `detectarSistema` itself goes on with the user agent.
    detectarSistema().then(s => visible && setSistema(s))
    return () => {
      // Drops an answer that arrives after the component has gone. Each run of the effect has its
      // own `visible`, so if React mounts twice in development, the first run is silenced and the
      // second still sets the state.
      visible = false
    }
  }, [])
  // A Mac that does not reveal its processor is offered the Apple chip version: «mac» becomes
  // «macArm». «macIntel» and «windows» match their own id. «otro» and undefined match none, which
  // leaves `recomendado` undefined, with no card highlighted. Being recommended does not mean
  // being downloadable: `disponibles` is checked separately, so a card can be highlighted while
  // the main button still points to the list.
  const recomendado = INSTALADORES.find(({ id }) => id === (sistema === 'mac' ? 'macArm' : sistema))
  // Spread into each `TextoRico` and into `Pasos`, so that links, language and the `correo`
  // variable are handled alike throughout the page.
  const rico = { idioma, vars: { correo: CORREO_CONTACTO }, claseEnlace: ENLACE }

  // `disponibles` acts in three places. The main button downloads directly only if the recommended
  // installer is there; otherwise it jumps to `#versiones`, which must remain the id of the list's
  // section. The yellow notice appears only when none of the installers is available, so a single
  // one hides it. Each card then decides between its own button and the «not available» text. The
  // cards are shown whatever system was detected, so a wrong guess never keeps anyone from another
  // version.
  return (
    <PaginaWeb>
      <header className={`${CONTENEDOR} flex items-center gap-x-16 pt-8 pb-12 lg:pt-10 lg:pb-16`}>
        <div className="grow">
          <p className={ETIQUETA}>{t.etiqueta}</p>
          <h1 className={`${TITULO_PAGINA} mt-3`}>{t.titulo}</h1>
          <p className={`${ENTRADA} mt-5 max-w-2xl`}>
            <TextoRico texto={t.subtitulo} {...rico} claseNegrita="text-tinta" />
          </p>
          <div className="mt-7 flex flex-wrap items-center gap-x-6 gap-y-3">
            {recomendado && disponibles[recomendado.id] ? (
              <a href={urlDescarga(recomendado.archivo)} download className={BOTON.primarioGrande}>
                <IconoWeb icono={Download} className="icono-boton size-6" />
                {rellenar(t.descargar, { sistema: t.sistemas[recomendado.id].nombre })}
              </a>
            ) : (
              <a href="#versiones" className={BOTON.primarioGrande}>
                <IconoWeb icono={Download} className="icono-boton size-6" />
                {t.descargasTitulo}
              </a>
            )}
            <p role="status" className="min-h-[3lh] max-w-md grow basis-72 text-balance sm:min-h-[2lh]">
              {mensajeDe(sistema, t)}
            </p>
          </div>
        </div>
        <div aria-hidden="true" className="mr-10 hidden rotate-6 text-[15rem] lg:block">
          <Simbolo />
        </div>
      </header>

      <ul
        className={`${CONTENEDOR} grid gap-y-6 border-tinta md:grid-cols-3 md:gap-x-8 [&>li]:border-tinta [&>li]:border-t-3 [&>li]:pt-5`}
      >
        {t.ventajas.map(({ titulo, texto }, i) => (
          <li key={titulo} className="flex gap-4">
            <IconoWeb icono={ICONOS_VENTAJAS[i] ?? Check} className="size-8" />
            <div>
              <h2 className={TITULO_MENOR}>{titulo}</h2>
              <p className="mt-1.5 text-pretty">{texto}</p>
            </div>
          </li>
        ))}
      </ul>

      <section id="versiones" aria-labelledby="t-versiones" className={`${CONTENEDOR} pt-16 lg:pt-24`}>
        <div className="flex flex-wrap items-baseline justify-between gap-x-8 gap-y-2">
          <h2 id="t-versiones" className={TITULO_SECCION}>
            {t.descargasTitulo}
          </h2>
          <p className="text-tinta-suave">{rellenar(t.version, { version: VERSION_ESCRITORIO })}</p>
        </div>
        {!Object.values(disponibles).includes(true) && (
          <p className="mt-5 rounded-tarjeta bg-limon px-5 py-4">
            <TextoRico texto={t.avisoNoPublicado} {...rico} />
          </p>
        )}
        <ul className={`${TARJETA} mt-7 grid divide-tinta/20 max-lg:divide-y lg:grid-cols-3 lg:divide-x`}>
          {INSTALADORES.map(({ id, archivo }) => (
            <Instalador
              key={id}
              id={id}
              archivo={archivo}
              disponible={disponibles[id]}
              recomendado={id === recomendado?.id}
            />
          ))}
        </ul>
        <p className={`${NOTA} mt-6 max-w-3xl`}>
          <TextoRico texto={t.queMac} {...rico} />
        </p>
      </section>

      <section aria-labelledby="t-instalar" className={`${CONTENEDOR} pt-16 lg:pt-24`}>
        <h2 id="t-instalar" className={TITULO_SECCION}>
          {t.instalarTitulo}
        </h2>
        <div className="mt-7 grid rounded-tarjeta border border-tinta/20 bg-papel max-lg:divide-y lg:grid-cols-2 lg:divide-x divide-tinta/20">
          {[t.mac, t.windows].map(({ titulo, pasos, nota }) => (
            <section key={titulo} className="flex flex-col gap-4 p-5 sm:p-8">
              <h3 className={TITULO_MENOR}>{titulo}</h3>
              <Pasos textos={pasos} {...rico} />
              <p className={`${NOTA} mt-auto sm:pl-11`}>{nota}</p>
            </section>
          ))}
        </div>
        <div className="mt-4 flex gap-4 rounded-tarjeta bg-limon p-5 sm:px-8 sm:py-6">
          <IconoWeb icono={Smartphone} className="size-8" />
          <div>
            <h3 className={TITULO_MENOR}>{t.conexionesTitulo}</h3>
            <p className="mt-1.5 max-w-4xl text-pretty">{t.conexionesTexto}</p>
          </div>
        </div>
      </section>

      <section aria-labelledby="t-usar" className={`${CONTENEDOR} pt-16 lg:pt-24`}>
        <h2 id="t-usar" className={TITULO_SECCION}>
          {t.usarTitulo}
        </h2>
        <ol className="mt-8 grid gap-8 lg:grid-cols-3">
          {t.usarPasos.map((texto, i) => (
            <li key={texto} className="flex gap-4 text-pretty lg:flex-col">
              <span
                aria-hidden="true"
                className="grid size-14 shrink-0 place-items-center rounded-full border-[2.5px] border-tinta bg-papel font-bold font-display text-[1.75rem]/none"
              >
                {i + 1}
              </span>
              <p>
                <TextoRico texto={texto} {...rico} />
              </p>
            </li>
          ))}
        </ol>
      </section>

      <div
        className={`${CONTENEDOR} grid gap-x-16 gap-y-12 pt-16 lg:grid-cols-2 lg:pt-24 [&_h2]:lg:text-[2.5rem]/none`}
      >
        <section aria-labelledby="t-requisitos">
          <h2 id="t-requisitos" className={TITULO_SECCION}>
            {t.requisitosTitulo}
          </h2>
          <ul className="mt-5">
            {t.requisitos.map(texto => (
              <li key={texto} className="flex gap-3 border-tinta/15 border-t py-3">
                <IconoWeb icono={Check} />
                {texto}
              </li>
            ))}
          </ul>
        </section>
        <section aria-labelledby="t-datos">
          <h2 id="t-datos" className={TITULO_SECCION}>
            {t.datosTitulo}
          </h2>
          <p className="mt-5 text-pretty">
            <TextoRico texto={t.datosTexto} {...rico} />
          </p>
          <dl className="my-4 grid grid-cols-[auto_minmax(0,1fr)] gap-x-5 gap-y-2">
            {CARPETAS.map(([sistema, carpeta]) => (
              <div key={sistema} className="contents">
                <dt className="font-semibold">{t[sistema]}</dt>
                <dd>
                  <code className={CODIGO}>{carpeta}</code>
                </dd>
              </div>
            ))}
          </dl>
          <p className={NOTA}>
            <TextoRico texto={t.datosNota} {...rico} />
          </p>
        </section>
      </div>

      <div className={`${CONTENEDOR} py-16 lg:py-24`}>
        <Recuadro id="t-ayuda" titulo={t.ayudaTitulo} texto={<TextoRico texto={t.ayudaTexto} {...rico} />}>
          <EnlaceWeb href="/ayuda#escritorio" className={BOTON.secundario}>
            <IconoWeb icono={BookOpen} className="icono-boton size-5" />
            {t.ayudaBoton}
          </EnlaceWeb>
        </Recuadro>
      </div>
    </PaginaWeb>
  )
}
