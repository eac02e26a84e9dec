/** Lo que la gente contestó en el formulario de entrada, para leerlo y contarlo en los informes. */
import { type CampoEntrada, type DatosEntrada, OPCIONES_GENERO } from '#shared/entrada'

const GENEROS: Record<string, string> = {
  mujer: 'Mujer',
  hombre: 'Hombre',
  no_binario: 'No binario',
  otro: 'Otro',
  prefiero_no_decirlo: 'Prefiero no decirlo',
} satisfies Record<(typeof OPCIONES_GENERO)[number], string>

export const campoConOpciones = ({ tipo }: Pick<CampoEntrada, 'tipo'>) =>
  tipo === 'lista' || tipo === 'pais' || tipo === 'genero'

function nombrePais(codigo: string): string | undefined {
  try {
    return new Intl.DisplayNames('es', { type: 'region', fallback: 'none' }).of(codigo.toUpperCase())
  } catch {
    return // No tiene la forma de un código.
  }
}

export function textoRespuestaCampo({ tipo }: Pick<CampoEntrada, 'tipo'>, respuesta: string): string {
  const texto = respuesta.trim()
  if (!texto) return 'Sin responder'
  if (tipo === 'pais') return nombrePais(texto) ?? texto
  if (tipo === 'genero') return (Object.hasOwn(GENEROS, texto) && GENEROS[texto]) || texto
  return tipo === 'fecha' ? texto.replace(/^(\d{4})-(\d\d)-(\d\d)$/, '$3/$2/$1') : texto
}

export interface RecuentoCampo {
  /** Vacío: quienes no respondieron. */
  valor: string
  texto: string
  n: number
}

/** De más a menos gente; a igualdad, en el orden de las opciones. Quienes no respondieron, al final. */
export function contarRespuestasCampo(
  campo: CampoEntrada,
  personas: (DatosEntrada | undefined)[],
): RecuentoCampo[] {
  const cuentas = new Map<string, number>()
  for (const datos of personas) {
    const valor = ((datos && Object.hasOwn(datos, campo.id) && datos[campo.id]) || '').trim()
    cuentas.set(valor, (cuentas.get(valor) ?? 0) + 1)
  }
  const opciones: readonly string[] = campo.tipo === 'genero' ? OPCIONES_GENERO : (campo.opciones ?? [])
  const sitio = (valor: string) => (opciones.includes(valor) ? opciones.indexOf(valor) : opciones.length)
  const { compare } = new Intl.Collator('es')
  return [...cuentas]
    .map(([valor, n]) => ({ valor, texto: textoRespuestaCampo(campo, valor), n }))
    .sort(
      (a, b) =>
        Number(!a.valor) - Number(!b.valor) ||
        b.n - a.n ||
        sitio(a.valor) - sitio(b.valor) ||
        compare(a.texto, b.texto),
    )
}
