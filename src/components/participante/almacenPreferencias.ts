/**
 * Idioma y ayudas de lectura de quien participa: en memoria, en el navegador y en la raíz de la página.
 * El idioma se elige por sala; entrar en una nunca escribe lo guardado.
 */
import { IDIOMAS, type Idioma } from '#shared/diapositivas'
import { escribir, leer, leerRegistro } from '@/components/comun/almacen'
import { cargarTextos } from './textos/textosParticipante'

export interface PreferenciasParticipante {
  idioma: Idioma
  letraGrande: boolean
  altoContraste: boolean
  patrones: boolean
  /** Pide más tiempo en la próxima sala. */
  tiempoExtra: boolean
}
export const PREFERENCIAS_POR_DEFECTO: Readonly<PreferenciasParticipante> = {
  idioma: 'es',
  letraGrande: false,
  altoContraste: false,
  patrones: false,
  tiempoExtra: false,
}
export const IDIOMA_HTML: Readonly<Record<Idioma, string>> = {
  es: 'es',
  en: 'en',
  fr: 'fr',
  pt: 'pt',
  zh: 'zh-Hans',
}
const CLASES_PREFERENCIA = {
  letraGrande: 'letra-grande',
  altoContraste: 'alto-contraste',
  patrones: 'con-patrones',
} as const
const CLAVE = 'vupa:participante:preferencias'
const claveIdioma = (pin: string) => `vupa:participante:idioma:${pin}`

interface IdiomasSala {
  pin: string | null
  idiomas: readonly Idioma[]
}
const SIN_SALA: IdiomasSala = { pin: null, idiomas: IDIOMAS }

let actuales: PreferenciasParticipante | undefined
let sala = SIN_SALA

const oyentes = new Set<() => void>()
/** Avisa cuando cambian las preferencias o los idiomas de la sala. */
export function suscribirPreferencias(oyente: () => void) {
  oyentes.add(oyente)
  return () => void oyentes.delete(oyente)
}
const avisar = () => {
  for (const oyente of oyentes) oyente()
}

const esIdioma = (x: unknown): x is Idioma => IDIOMAS.includes(x as Idioma)

/** El idioma que el navegador prefiere de los posibles; si no habla ninguno, el primero. */
function elegirIdiomaNavegador(posibles: readonly Idioma[] = IDIOMAS): Idioma {
  const preferidos = navigator.languages?.length ? navigator.languages : [navigator.language ?? '']
  const codigos = preferidos.map(x => x.toLowerCase().slice(0, 2))
  return codigos.find((x): x is Idioma => esIdioma(x) && posibles.includes(x)) ?? posibles[0] ?? 'es'
}

export function preferenciasActuales(): PreferenciasParticipante {
  if (!actuales) {
    const guardadas = leerRegistro(CLAVE) ?? {}
    actuales = {
      idioma: esIdioma(guardadas.idioma) ? guardadas.idioma : elegirIdiomaNavegador(),
      letraGrande: guardadas.letraGrande === true,
      altoContraste: guardadas.altoContraste === true,
      patrones: guardadas.patrones === true,
      tiempoExtra: guardadas.tiempoExtra === true,
    }
  }
  return actuales
}

function cambiar(nuevas: PreferenciasParticipante) {
  actuales = nuevas
  aplicarClasesPreferencias(nuevas)
  avisar()
  cargarTextos(nuevas.idioma).then(avisar, () => {})
}

export function guardarPreferencia<K extends keyof PreferenciasParticipante>(
  clave: K,
  valor: PreferenciasParticipante[K],
) {
  const nuevas = { ...preferenciasActuales(), [clave]: valor }
  escribir(CLAVE, JSON.stringify(nuevas))
  if (clave === 'idioma' && sala.pin) escribir(claveIdioma(sala.pin), nuevas.idioma)
  cambiar(nuevas)
}

export function aplicarClasesPreferencias(preferencias = preferenciasActuales()) {
  const raiz = document.documentElement
  for (const [campo, clase] of Object.entries(CLASES_PREFERENCIA))
    raiz.classList.toggle(clase, preferencias[campo as keyof typeof CLASES_PREFERENCIA])
  raiz.lang = IDIOMA_HTML[preferencias.idioma]
}
export function quitarClasesPreferencias() {
  document.documentElement.classList.remove(...Object.values(CLASES_PREFERENCIA), 'ambiente-pro')
  document.documentElement.lang = 'es'
}

export const idiomasDisponibles = () => sala.idiomas

/** Al entrar en una sala: el idioma que se eligió en ella; si no, el del navegador; si no, el primero. */
export function entrarEnSala(pin: string, idiomas: readonly string[] = []) {
  const validos = [...new Set(idiomas.filter(esIdioma))]
  sala = { pin, idiomas: validos.length ? validos : IDIOMAS }
  const vale = (x: string | null): x is Idioma => esIdioma(x) && sala.idiomas.includes(x)
  const elegido = leer(claveIdioma(pin))
  const previas = preferenciasActuales()
  const idioma = vale(elegido) ? elegido : elegirIdiomaNavegador(sala.idiomas)
  if (idioma === previas.idioma) avisar()
  else cambiar({ ...previas, idioma })
}
export function salirDeSala() {
  sala = SIN_SALA
  avisar()
}
