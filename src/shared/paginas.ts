/** Las páginas que hay. De aquí leen la guardia de las cuentas y los idiomas: la que se añade es una línea más. */
import { PAGINAS_MOVIL } from './paginas-movil'
import { ID_DEMO } from './presentaciones'

interface Pagina {
  /** Pide haber entrado en una cuenta: ella y lo que cuelga de ella, o solo ella. */
  cuenta?: true | 'sola'
  /** Existe en cada idioma de la web, con su código delante. */
  idiomas?: true
  /** Igual en todas las visitas, salvo por el idioma y por si hay una cuenta abierta: el servidor la pinta una vez. */
  fija?: true
}

export const PAGINAS: Record<string, Pagina> = {
  '/': { idiomas: true, fija: true },
  '/precios': { idiomas: true, fija: true },
  '/descarga': { idiomas: true },
  '/ayuda': { idiomas: true, fija: true },
  '/legal/aviso': { idiomas: true, fija: true },
  '/legal/privacidad': { idiomas: true, fija: true },
  '/legal/cookies': { idiomas: true, fija: true },
  '/legal/terminos': { idiomas: true, fija: true },
  // Adónde se va después lo lee el navegador
  '/entrar': { idiomas: true, fija: true },
  '/registro': { idiomas: true, fija: true },
  '/bienvenida': { idiomas: true, fija: true },
  '/recuperar': { idiomas: true, fija: true },
  '/restablecer/:token': { idiomas: true },
  '/r/:token': { idiomas: true, fija: true }, // el código lo lee el navegador
  '/app': { cuenta: true },
  '/app/presentaciones': { cuenta: true },
  '/app/cuenta': { cuenta: true },
  '/app/cuenta/seguridad': { cuenta: true },
  '/app/cuenta/plan': { cuenta: true },
  '/app/cuenta/datos': { cuenta: true },
  '/app/vendedor': { cuenta: true },
  '/app/vendedores': { cuenta: true },
  '/app/vendedores/promociones': { cuenta: true },
  '/app/vendedores/licencias': { cuenta: true },
  '/app/vendedores/pagos': { cuenta: true },
  '/app/vendedores/:id': { cuenta: true },
  '/plantillas': { cuenta: 'sola' }, // de ella cuelgan las imágenes que ven los móviles
  '/historial': { cuenta: true },
  '/historial/:sesionId': { cuenta: true },
  '/ligas': { cuenta: true },
  '/ligas/:grupo': { cuenta: true },
  '/editar/:id': { cuenta: true },
  '/presentar/:id': { cuenta: true },
  '/ensayo/:id': { cuenta: true },
  '/pistas/:id/:diapositivaId': { cuenta: true },
  '/mascota': { cuenta: 'sola' },
  '/mando/:pin': {},
  ...Object.fromEntries(Object.values(PAGINAS_MOVIL).map(ruta => [ruta, {}])),
}
/** Las abre cualquiera. */
const DE_LA_DEMO = [`/presentar/${ID_DEMO}`, `/ensayo/${ID_DEMO}`]

/** El español va sin código en la dirección. */
export const CODIGOS_IDIOMA_WEB = ['es', 'en', 'pt', 'fr', 'de', 'ja', 'zh'] as const
/** Guarda el que alguien elige en la web. */
export const COOKIE_IDIOMA = 'orvane_idioma'
const PREFIJO_IDIOMA = new RegExp(`^/(?:${CODIGOS_IDIOMA_WEB.join('|')})(?=/|$)`)

const rutasDe = (cumple: (pagina: Pagina) => unknown) =>
  Object.entries(PAGINAS).flatMap(([ruta, pagina]) => (cumple(pagina) ? [ruta] : []))
const expresion = (rutas: string[], detras = '') =>
  new RegExp(`^(?:${rutas.join('|').replace(/:\w+/g, '[^/]+')})${detras}$`)
const patron = (cumple: (pagina: Pagina) => unknown) => expresion(rutasDe(cumple))
const CON_IDIOMAS = patron(p => p.idiomas)
const FIJAS = patron(p => p.fija)
/** Con todo lo que cuelga de ellas desde su primer dato, también a medio escribir. */
const CON_CUENTA = expresion(
  rutasDe(p => p.cuenta === true).map(ruta => ruta.replace(/(:\w+).*/, '$1')),
  '(?:/.*)?',
)
const CON_CUENTA_SOLA = patron(p => p.cuenta === 'sola')

/** La ruta de un enlace: sin consulta, sin ancla y sin barra al final. */
const rutaDe = (enlace: string) => enlace.replace(/[?#].*/s, '').replace(/([^/])\/$/, '$1')

export const tieneIdiomas = (enlace: string): boolean => CON_IDIOMAS.test(rutaDe(enlace))
export const esPaginaFija = (ruta: string): boolean => FIJAS.test(ruta.replace(PREFIJO_IDIOMA, '') || '/')

/** Si hay que haber entrado para ver lo que hay en esa dirección, en cualquier idioma. */
export function esPaginaProtegida(direccion: string): boolean {
  const ruta = rutaDe(direccion.replace(PREFIJO_IDIOMA, ''))
  return (CON_CUENTA.test(ruta) || CON_CUENTA_SOLA.test(ruta)) && !DE_LA_DEMO.includes(ruta)
}
