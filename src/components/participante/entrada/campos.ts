/** Los datos que la sala pide al entrar: cómo se llaman en cada idioma y qué se acepta en cada uno. */
import type { DetallesFallo } from '#shared/api'
import type { Idioma } from '#shared/diapositivas'
import { type CampoEntrada, esFechaDeEntrada, MAX_TEXTO_ENTRADA, OPCIONES_GENERO } from '#shared/entrada'
import { textoLimpio } from '#shared/textos'
import type { TextosParticipante } from '../useTextosMovil'
import { PAISES, plegarTexto } from './paises'

const MAX_EMAIL = 254
export const LARGO_MAXIMO = { texto: MAX_TEXTO_ENTRADA, numero: 20, email: MAX_EMAIL }

/** Lo que lleva el control de todo campo, sea del tipo que sea. */
export interface ControlCampo {
  id: string
  'aria-describedby': string
  'aria-invalid': boolean
  required: boolean
}

/** Lo que se lee del campo; lo que se envía es siempre la opción original. */
export function textosDelCampo(campo: CampoEntrada, idioma: Idioma) {
  const suyos = campo.traducciones?.[idioma]
  return {
    etiqueta: suyos?.etiqueta || campo.etiqueta,
    ayuda: suyos?.ayuda || campo.ayuda,
    opciones: (campo.opciones ?? []).map((valor, i) => ({ valor, texto: suyos?.opciones?.[i] || valor })),
  }
}

/** Por qué no vale ese dato, o null. */
export function validarCampo(campo: CampoEntrada, valor: string, t: TextosParticipante): string | null {
  const e = t.datos.errores
  const dato = textoLimpio(valor)
  if (!dato) return campo.obligatorio ? e.obligatorio : null
  switch (campo.tipo) {
    case 'texto':
      return dato.length <= LARGO_MAXIMO.texto ? null : e.largo(LARGO_MAXIMO.texto)
    case 'numero':
      return dato.length <= LARGO_MAXIMO.numero && /^-?[0-9]+([.,][0-9]+)?$/.test(dato) ? null : e.numero
    case 'email':
      return dato.length <= LARGO_MAXIMO.email && /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(dato) ? null : e.email
    case 'fecha':
      return esFechaDeEntrada(dato) ? null : e.fecha
    case 'pais':
      return PAISES.includes(dato) ? null : e.pais
    case 'genero':
      return (OPCIONES_GENERO as readonly string[]).includes(dato) ? null : e.opcion
    case 'lista':
      return campo.opciones?.includes(dato) ? null : e.opcion
  }
}

/** En orden: «Nombre de la empresa» es una empresa, no un nombre. */
const AUTOCOMPLETAR: [RegExp, string][] = [
  [/apellido|surname|last name|family name|nom de famille|sobrenome/, 'family-name'],
  [
    /empresa|organizacion|organization|organisation|company|entreprise|societe|companhia|compania/,
    'organization',
  ],
  [/cargo|puesto|job title|position|poste|funcao|fonction/, 'organization-title'],
  [/ciudad|localidad|municipio|poblacion|city|town|ville|cidade/, 'address-level2'],
  [/provincia|region|estado|state|county|distrito/, 'address-level1'],
  [/codigo postal|postal|zip|cp\b/, 'postal-code'],
  [/telefono|movil|phone|mobile|telephone|telemovel/, 'tel'],
  [/nombre completo|full name|nom complet/, 'name'],
  [/nombre|first name|given name|prenom|\bnome\b/, 'given-name'],
]
/** Para que el teléfono ofrezca lo que ya sabe de su dueño. */
export function autocompletarDe(campo: CampoEntrada) {
  const etiquetas = [campo.etiqueta, ...Object.values(campo.traducciones ?? {}).map(x => x.etiqueta ?? '')]
  const texto = plegarTexto(etiquetas.join(' '))
  return AUTOCOMPLETAR.find(([patron]) => patron.test(texto))?.[1] ?? 'on'
}

/** Los datos como se envían: blancos justos y sin los vacíos. */
export const datosLimpios = (campos: CampoEntrada[], datos: Record<string, string>) =>
  Object.fromEntries(
    campos.map(({ id }) => [id, textoLimpio(datos[id])] as const).filter(([, valor]) => valor),
  )

/** Lo que se enseña en el campo que el servidor ha rechazado: su motivo solo está en español. */
export function errorRechazado(
  campo: CampoEntrada,
  valor: string,
  { datos }: DetallesFallo,
  t: TextosParticipante,
) {
  if (t.locale.startsWith('es')) return typeof datos?.motivo === 'string' ? datos.motivo : t.errorGenerico
  const local = validarCampo(campo, valor, t)
  return local ?? (campo.tipo === 'texto' ? t.datos.errores.textoNoVale : t.errorGenerico)
}
