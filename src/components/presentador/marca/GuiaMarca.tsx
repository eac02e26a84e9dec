'use client'
import { Download, Ellipsis, Play, Plus } from 'lucide-react'
import { type ReactNode, useId } from 'react'
import { TIPOS_DIAPOSITIVA } from '@/components/comun/diapos'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { GRUPOS_TIPOS, IconoTipo } from '@/components/ui/IconoTipo'
import { Logo } from '@/components/ui/Logo'
import { type ExpresionMascota, Mascota } from '@/components/ui/Mascota'
import { FICHAS } from '@/components/ui/paleta'
import { Simbolo } from '@/components/ui/Simbolo'
import { BOTON_PRINCIPAL, BOTON_SECUNDARIO, CabeceraSeccion, CONTENEDOR_PAGINA } from '../CabeceraSeccion'

/**
 * Each row feeds one cell: the expression goes to Mascota and is also the React key, so it can't
 * repeat. The grid is laid out for exactly five: on narrow screens two columns give 2 + 2 + 1 and
 * the last cell spans both, and from md up there are five columns. A sixth row would need both
 * classes changed. The colour tables below are read by position too, and DE_FICHA also by index:
 * its third row takes its shape from FICHAS[2], so reordering the rows pairs colours with other
 * shapes.
 */
const GESTOS: [ExpresionMascota, nombre: string, uso: string][] = [
  ['feliz', 'Flota', 'Bienvenida y esperas tranquilas'],
  ['sorpresa', 'Salta', 'Algo inesperado, «¡ups!»'],
  ['guino', 'Guiña', 'Pistas y consejos'],
  ['pensando', 'Piensa', 'Cargando, esperando respuestas'],
  ['celebrando', 'Celebra', 'Podio, rachas e insignias'],
]

/** Los fondos y la tinta llenan su casilla, como llenan la pantalla. */
const SUPERFICIES: [nombre: string, uso: string, clase: string][] = [
  ['Crema', 'Fondo', 'bg-crema text-tinta'],
  ['Tinta', 'Texto y bordes', 'bg-tinta text-crema'],
  ['Petróleo', 'Acciones del panel', 'bg-primario text-papel'],
  ['Noche', 'Proyección', 'bg-noche text-crema'],
]
/** Los de las respuestas van cada uno en su forma, en el orden de las fichas. */
const DE_FICHA: [nombre: string, uso: string, clase: string][] = [
  ['Lima', 'Ficha A · botón principal', 'fill-mango-claro'],
  ['Aqua', 'Ficha B', 'fill-menta-claro'],
  ['Violeta', 'Ficha C', 'fill-uva-claro'],
  ['Celeste', 'Ficha D', 'fill-cielo-claro'],
  ['Chicle', 'Ficha E', 'fill-chicle-claro'],
  ['Limón', 'Ficha F · foco', 'fill-limon'],
]

/** Casillas que comparten sus bordes. */
const REJILLA = 'grid gap-0.5 *:outline-2 *:outline-tinta'
/**
 * The column direction matters to callers: justify-* moves content up and down and items-*
 * sideways, which is how samples get centred or pushed to the bottom. Callers that change the
 * vertical padding write py-14! with the mark, because sm:p-7 would otherwise win from the sm
 * width up. Borders are not set here but by REJILLA: its gap is 2 px at the usual root size and
 * each child's outline is 2 px wide, so two neighbouring outlines fall on the same strip and look
 * like one line, not a double one.
 */
const CASILLA = 'flex flex-col p-5 sm:p-7'

/** Cómo se ve Velmot, en una sola hoja: para quien hace algo que lo acompañe. */
export const GuiaMarca = () => (
  <main className={`${CONTENEDOR_PAGINA} flex flex-col gap-6 pt-6 pb-24`}>
    <CabeceraSeccion
      dentro
      accion={null}
      titulo="La marca Velmot"
      subtitulo="Una pegatina y una palabra. El símbolo tiene la misma forma que las fichas de respuesta: explica el producto de un vistazo."
    />
    <div className="overflow-hidden rounded-burbuja border-2 border-tinta bg-papel shadow-pegatina *:not-first:border-tinta *:not-first:border-t-2">
      <Apartado titulo="Logo" oculto>
        <div className={`${REJILLA} xl:grid-cols-[3fr_2fr]`}>
          <div
            className={`${CASILLA} items-center justify-center gap-8 py-14! max-sm:[&>:first-child]:text-[3.2rem]!`}
          >
            <Logo tamano="xl" />
            <span className="flex items-center gap-8">
              <Logo tamano="md" />
              <Logo tamano="xs" />
            </span>
          </div>
          <div className={`${CASILLA} items-center justify-center gap-8 bg-noche py-14!`}>
            <Logo tamano="lg" claro />
            <div className="flex items-end gap-5">
              {['text-[4.5rem]', 'text-[2.25rem]', 'text-[1.25rem]', 'text-[0.875rem]'].map(clase => (
                <Simbolo key={clase} className={clase} />
              ))}
            </div>
          </div>
        </div>
      </Apartado>
      <Apartado
        titulo="El símbolo vivo"
        texto="Velmot no tiene mascota: el símbolo reacciona con gestos sutiles. Con «reducir animaciones» se queda quieto."
      >
        <ul className={`${REJILLA} grid-cols-2 md:grid-cols-5`}>
          {GESTOS.map(([expresion, nombre, uso]) => (
            <li key={expresion} className={`${CASILLA} items-center text-center max-md:last:col-span-2`}>
              <Mascota expresion={expresion} tamano={120} />
              <b className="mt-4 font-display font-semibold text-lg">{nombre}</b>
              <span className="text-balance text-sm text-tinta-suave">{uso}</span>
            </li>
          ))}
        </ul>
      </Apartado>
      <Apartado titulo="Color" texto="Cuatro superficies, y seis colores que son seis respuestas.">
        <ul className={`${REJILLA} grid-cols-2 md:grid-cols-4`}>
          {SUPERFICIES.map(([nombre, uso, clase]) => (
            <li key={nombre} className={`${CASILLA} min-h-36 justify-end text-sm/5 ${clase}`}>
              <b className="font-display font-semibold text-xl">{nombre}</b>
              {uso}
            </li>
          ))}
        </ul>
        <ul className={`${REJILLA} mt-0.5 grid-cols-2 md:grid-cols-3`}>
          {DE_FICHA.map(([nombre, uso, clase], i) => (
            <li key={nombre} className={`${CASILLA} gap-5 text-sm/5`}>
              <FormaFicha
                forma={FICHAS[i]?.forma ?? 'luna'}
                className={`size-32! self-center overflow-visible stroke-[0.5] stroke-tinta drop-shadow-[3px_3px_0_var(--color-tinta)] sm:size-44! ${clase}`}
              />
              <span>
                <b className="block font-display font-semibold text-xl">{nombre}</b>
                <span className="text-tinta-suave">{uso}</span>
              </span>
            </li>
          ))}
        </ul>
      </Apartado>
      <Apartado
        titulo="Iconos de los tipos de diapositiva"
        texto="Mini ilustraciones: borde de tinta, 2–3 colores y el color de la familia como protagonista. Aquí a 76, 44 y 32 px."
      >
        {GRUPOS_TIPOS.map(g => (
          <div key={g.id} className="border-tinta not-first:border-t-2">
            <h3 className="px-5 py-3 font-display font-semibold text-lg sm:px-7">{g.titulo}</h3>
            <ul className={`${REJILLA} grid-cols-2 sm:grid-cols-3`}>
              {g.tipos.map(tipo => (
                <li
                  key={tipo}
                  className="group flex flex-wrap items-center gap-2 p-5 only:col-span-full sm:px-7 xl:gap-x-4"
                >
                  <IconoTipo tipo={tipo} tamano="lg" />
                  <IconoTipo tipo={tipo} />
                  <IconoTipo tipo={tipo} tamano="sm" />
                  <span className="w-full font-semibold">{TIPOS_DIAPOSITIVA[tipo].nombre}</span>
                </li>
              ))}
            </ul>
          </div>
        ))}
      </Apartado>
      <Apartado titulo="Tipografía" oculto>
        <div className={`${REJILLA} xl:grid-cols-3`}>
          <Letra nombre="Títulos · Bricolage Grotesque">
            <p className="titulo-sobrio text-balance text-4xl">¿Qué te llevas hoy?</p>
          </Letra>
          <Letra nombre="La sala y los botones · Fredoka">
            <p className="text-balance font-display font-semibold text-4xl/none">¡Empezamos!</p>
          </Letra>
          <Letra nombre="Textos e interfaz · Inter">
            <p className="text-pretty text-xl">
              El público responde desde el móvil, sin registrarse. Entra con el código o el QR.
            </p>
          </Letra>
        </div>
      </Apartado>
      <Apartado
        titulo="Botones e iconos"
        texto="Verbo primero y una sola acción principal por zona. El icono acompaña al texto solo cuando ayuda a reconocer la acción; los botones de solo icono se reservan para acciones pequeñas que se repiten, siempre con nombre accesible. Cada persona puede ocultar los iconos en Mi cuenta → Perfil."
      >
        <div className={`${REJILLA} xl:grid-cols-3`}>
          <Ejemplo regla="Principal: texto + icono">
            <span className={BOTON_PRINCIPAL}>
              <Plus className="icono-boton size-4.5" strokeWidth={2.5} />
              Nueva presentación
            </span>
            <span className={BOTON_PRINCIPAL}>
              <Play className="icono-boton size-4" fill="currentColor" />
              Presentar
            </span>
          </Ejemplo>
          <Ejemplo regla="Secundario: solo texto (o icono si ayuda, como descargar)">
            <span className={BOTON_SECUNDARIO}>Ver informe</span>
            <span className={BOTON_SECUNDARIO}>
              <Download className="icono-boton size-4.5" strokeWidth={2.25} />
              Descargar CSV
            </span>
          </Ejemplo>
          <Ejemplo regla="Solo icono: acciones compactas que se repiten en cada fila, con nombre accesible y texto de ayuda">
            <span className="grid size-11 place-items-center rounded-full border border-linea">
              <Ellipsis className="size-5" />
            </span>
            <span className="text-tinta-suave">«Más acciones para…»</span>
          </Ejemplo>
        </div>
      </Apartado>
    </div>
  </main>
)

/**
 * The heading is required because it names the section for assistive technology even when it is
 * not drawn; the rest only changes what is seen around the content.
 */
interface PropsApartado {
  titulo: string
  /**
   * Drawn inside the header, so together with oculto it would be hidden from sight as well and
   * only be read out. Without it no empty paragraph is left.
   */
  texto?: string
  /** El título es solo para quien no ve la página. */
  oculto?: boolean
  /**
   * Placed straight after the header with no padding or wrapper, so a grid reaches the edges of
   * the sheet and its cells bring their own spacing. Content that is not made of cells has to add
   * its own, as the headings of the icon groups do.
   */
  children: ReactNode
}
/**
 * Has to be a direct child of the rounded sheet in GuiaMarca: the line between sections comes from
 * that parent's «*:not-first» classes, which skip the first child, so a wrapper around several
 * sections would lose the lines between them. The line under the header belongs here and appears
 * only when the header is visible. Under sr-only the header takes no room in the layout, and the
 * content starts right at the top of the section.
 */
function Apartado({ titulo, texto, oculto, children }: PropsApartado) {
  // Each instance gets its own id, equal on server and client, so every section points to its own
  // h2. A fixed id would repeat across the page, and the sections would all take the name of the
  // first match.
  const id = useId()
  return (
    <section aria-labelledby={id}>
      <header className={oculto ? 'sr-only' : 'border-tinta border-b-2 px-5 py-6 sm:px-7'}>
        <h2 id={id} className="titulo-sobrio text-3xl">
          {titulo}
        </h2>
        {texto && <p className="mt-1.5 max-w-3xl text-pretty text-tinta-suave">{texto}</p>}
      </header>
      {children}
    </section>
  )
}

/** Lo que se enseña no son botones: solo lo parecen. */
const Ejemplo = ({ regla, children }: { regla: string; children: ReactNode }) => (
  <div className={`${CASILLA} justify-between gap-5`}>
    <p className="text-pretty font-semibold">{regla}</p>
    <div aria-hidden="true" className="flex flex-wrap items-center gap-2.5">
      {children}
    </div>
  </div>
)

/**
 * nombre is only a caption: the typeface comes from the classes on the child, so changing one
 * means changing the other by hand. In the three-column layout the cells of a row share their
 * height, and justify-between keeps the captions level at the top and the samples level at the
 * bottom, however many lines each one takes. Unlike Ejemplo, it does not hide its sample from
 * screen readers, since this is real text and not an imitation of a control.
 */
const Letra = ({ nombre, children }: { nombre: string; children: ReactNode }) => (
  <div className={`${CASILLA} justify-between gap-8`}>
    <p className="text-sm text-tinta-suave">{nombre}</p>
    {children}
  </div>
)
