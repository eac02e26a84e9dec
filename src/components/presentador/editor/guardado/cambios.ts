/** Lo que viaja al guardar: solo lo que ha cambiado desde la última vez. */
import { DATOS_TIPO, type Diapositiva, listaDe } from '#shared/diapositivas'
import { type AjustesPresentacion, huellaDeFoto, type Presentacion } from '#shared/presentaciones'
import type { Registro } from '#shared/textos'

/** Lo que contesta el servidor. De lo que no ha cambiado trae solo el id. */
export interface Guardada {
  actualizadaEn: string
  diapositivas?: (Diapositiva | string)[]
}

type Opcional = {
  [K in keyof AjustesPresentacion]-?: undefined extends AjustesPresentacion[K] ? K : never
}[keyof AjustesPresentacion]
/** Lo que se manda por un ajuste que no está: callado, el servidor dejaría el que tenía. */
const SIN_AJUSTE: Record<Opcional, unknown> = {
  puntuacion: 'rapidez',
  confianza: false,
  modoSeguro: false,
  ambiente: 'fiesta',
  idiomas: ['es'],
  celebracion: null,
  marca: null,
  camposEntrada: null,
  avisoDatos: null,
}

type ClaveAjuste = keyof AjustesPresentacion
const clavesDe = (x: object) => Object.keys(x) as ClaveAjuste[]
const ajusteDe = (ajustes: AjustesPresentacion, clave: ClaveAjuste) =>
  ajustes[clave] ?? SIN_AJUSTE[clave as Opcional]

/** También los que no están, con el valor que se les supone. */
export const conTodosLosAjustes = (ajustes: AjustesPresentacion): Registro =>
  Object.fromEntries(clavesDe({ ...SIN_AJUSTE, ...ajustes }).map(clave => [clave, ajusteDe(ajustes, clave)]))

/** Todo, para cuando no se sabe qué tiene el servidor. */
export const entera = ({ titulo, tipo, emoji, diapositivas, ajustes }: Presentacion): Registro => ({
  titulo,
  tipo,
  emoji,
  diapositivas,
  ajustes: conTodosLosAjustes(ajustes),
})

/**
 * Dicen lo mismo, también al juntar lo de dos páginas. El servidor ordena los campos a su manera, calla los que están en
 * blanco y pone él los códigos de las pistas; los demás textos los guarda como llegan.
 */
export function igual(a: unknown, b: unknown): boolean {
  if (a === b || (enBlanco(a) && enBlanco(b))) return true
  if (typeof a !== 'object' || typeof b !== 'object' || !a || !b) return false
  const [x, y] = [a, b] as Registro[]
  return Object.keys({ ...x, ...y }).every(c => c === 'codigo' || igual(x?.[c], y?.[c]))
}
const enBlanco = (x: unknown) => (typeof x === 'string' ? !x.trim() : x === undefined || x === null)

/** Lo que lleva de `antes` a `p`: cada diapositiva igual, por su id, y cada foto igual, `true`. Null si nada. */
export function cambios(antes: Presentacion, p: Presentacion): Registro | null {
  const cuerpo: Registro = {}
  for (const campo of ['titulo', 'tipo', 'emoji'] as const)
    if (!igual(p[campo], antes[campo])) cuerpo[campo] = p[campo]

  const previas = new Map(antes.diapositivas.map(d => [d.id, d]))
  const diapositivas = p.diapositivas.map(d => {
    const previa = previas.get(d.id)
    return igual(d, previa) ? d.id : ligera(d, previa)
  })
  const siguenIgual = diapositivas.every((d, i) => d === antes.diapositivas[i]?.id)
  if (!siguenIgual || diapositivas.length !== antes.diapositivas.length) cuerpo.diapositivas = diapositivas

  const ajustes = clavesDe({ ...antes.ajustes, ...p.ajustes }).flatMap(clave => {
    const [viejo, nuevo] = [ajusteDe(antes.ajustes, clave), ajusteDe(p.ajustes, clave)]
    return igual(viejo, nuevo) ? [] : [[clave, nuevo]]
  })
  if (ajustes.length) cuerpo.ajustes = Object.fromEntries(ajustes)
  return Object.keys(cuerpo).length ? cuerpo : null
}

/** Con `true` en lugar de cada foto que ya estaba en el mismo sitio. */
function ligera(d: Diapositiva, previa?: Diapositiva): object {
  if (!previa) return d
  const previas = new Map(listaDe(previa)?.map(o => [o.id, o]))
  const campo = DATOS_TIPO[d.tipo].lista
  return {
    ...sinFotos(d, previa),
    ...(campo && { [campo]: listaDe(d)?.map(o => sinFotos(o, previas.get(o.id))) }),
  }
}

interface ConFotos {
  imagen?: string
  imagenFondo?: string
}
const sinFotos = (x: ConFotos, previa: ConFotos = {}) => ({
  ...x,
  ...(x.imagen && x.imagen === previa.imagen && { imagen: true }),
  ...(x.imagenFondo && x.imagenFondo === previa.imagenFondo && { imagenFondo: true }),
})

/** La que ha llegado con huellas en lugar de fotos, con las de `conocidas`; null si falta alguna. */
export function conFotos(p: Presentacion, conocidas: Presentacion[]): Presentacion | null {
  const esFoto = (clave: string, x: unknown): x is string => /^imagen(Fondo)?$/.test(clave) && !!x
  const fotos = new Map<string, string>()
  JSON.stringify(conocidas, (clave, x) => {
    if (!esFoto(clave, x)) return x
    fotos.set(huellaDeFoto(x), x)
  })
  let faltan = false
  const entera = JSON.parse(JSON.stringify(p), (clave, x) => {
    if (!esFoto(clave, x)) return x
    const foto = fotos.get(x)
    faltan ||= !foto
    return foto
  })
  return faltan ? null : entera
}

/** La misma presentación con los códigos que el servidor ha dado a sus pistas. */
export function conCodigos(p: Presentacion, { diapositivas: guardadas = [] }: Guardada): Presentacion {
  const codigos = new Map<string, string>()
  for (const d of guardadas)
    if (typeof d === 'object' && d.tipo === 'busqueda')
      for (const { id, codigo } of d.pistas) codigos.set(`${d.id} ${id}`, codigo)

  const diapositivas = p.diapositivas.map(d => {
    if (d.tipo !== 'busqueda') return d
    const pistas = d.pistas.map(k => ({ ...k, codigo: codigos.get(`${d.id} ${k.id}`) ?? k.codigo }))
    return pistas.some((k, i) => k.codigo !== d.pistas[i]?.codigo) ? { ...d, pistas } : d
  })
  return diapositivas.some((d, i) => d !== p.diapositivas[i]) ? { ...p, diapositivas } : p
}
