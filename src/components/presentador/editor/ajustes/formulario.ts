/** El formulario de entrada mientras se escribe: lo que falta lo pone la casa, y así siempre se puede guardar. */
import {
  type CampoEntrada,
  MAX_AYUDA_ENTRADA,
  MAX_ROTULO_ENTRADA,
  OPCIONES_LISTA,
  type TextosCampo,
} from '#shared/entrada'
import { cortar, textoLimpio } from '#shared/textos'
import { nuevoId } from '@/components/comun/diapos'
import { conAlgo, type TextoTraducible } from '../panel/textos'

type TipoCampo = CampoEntrada['tipo']

/** Cómo se llama cada tipo, y qué se pregunta con él mientras no se escriba otra cosa. */
export const TIPOS: Record<TipoCampo, { nombre: string; etiqueta: string }> = {
  texto: { nombre: 'Texto', etiqueta: 'Nombre y apellidos' },
  lista: { nombre: 'Lista', etiqueta: 'Elige una opción' },
  numero: { nombre: 'Número', etiqueta: 'Número' },
  fecha: { nombre: 'Fecha', etiqueta: 'Fecha' },
  email: { nombre: 'Correo', etiqueta: 'Correo' },
  pais: { nombre: 'País', etiqueta: 'País' },
  genero: { nombre: 'Género', etiqueta: 'Género' },
}

export const nuevoCampo = (): CampoEntrada => ({
  id: nuevoId('c'),
  tipo: 'texto',
  etiqueta: TIPOS.texto.etiqueta,
  obligatorio: false,
})

/** Una por línea. */
export function leerOpciones(texto: string): string[] {
  const [min, max] = OPCIONES_LISTA
  const escritas = texto
    .split('\n')
    .map(linea => cortar(textoLimpio(linea), MAX_ROTULO_ENTRADA).trimEnd())
    .filter(Boolean)
    .slice(0, max)
  while (escritas.length < min) escritas.push(`Opción ${escritas.length + 1}`)
  return escritas
}

const conTextos = (campo: CampoEntrada, cambiar: (textos: TextosCampo) => TextosCampo): CampoEntrada => ({
  ...campo,
  traducciones: conAlgo(
    Object.fromEntries(
      Object.entries(campo.traducciones ?? {}).map(([idioma, textos]) => [idioma, conAlgo(cambiar(textos))]),
    ),
  ),
})

/** Con otras opciones, o sin ellas. Cada traducción sigue a la suya; una nueva se queda como está escrita. */
export function conOpciones(campo: CampoEntrada, opciones: string[] | undefined): CampoEntrada {
  const antes = campo.opciones ?? []
  const sitio = (o: string, i: number) => {
    const mismo = antes.indexOf(o)
    return mismo < 0 && antes.length === opciones?.length ? i : mismo
  }
  return conTextos({ ...campo, opciones }, textos => ({
    ...textos,
    opciones: textos.opciones && opciones?.map((o, i) => textos.opciones?.[sitio(o, i)] ?? o),
  }))
}

export function conTipo(campo: CampoEntrada, tipo: TipoCampo, opciones = leerOpciones('')): CampoEntrada {
  const sinEscribir = campo.etiqueta === TIPOS[campo.tipo].etiqueta
  return conOpciones(
    { ...campo, tipo, etiqueta: sinEscribir ? TIPOS[tipo].etiqueta : campo.etiqueta },
    tipo === 'lista' ? opciones : undefined,
  )
}

/** Lo que se puede traducir de un campo. */
export function textosDeCampo({ etiqueta, ayuda = '', opciones = [] }: CampoEntrada) {
  const suelto = (
    campo: 'etiqueta' | 'ayuda',
    original: string,
    maxLetras: number,
  ): TextoTraducible<TextosCampo> => ({
    id: campo,
    original,
    maxLetras,
    leer: t => t[campo],
    poner: (t, texto) => ({ ...t, [campo]: textoLimpio(texto) }),
  })
  return [
    suelto('etiqueta', etiqueta, MAX_ROTULO_ENTRADA),
    suelto('ayuda', ayuda, MAX_AYUDA_ENTRADA),
    // O se traducen todas o ninguna: la que falta vale como está escrita.
    ...opciones.map(
      (original, i): TextoTraducible<TextosCampo> => ({
        id: `opcion ${i}`,
        original,
        maxLetras: MAX_ROTULO_ENTRADA,
        leer: t => (t.opciones?.[i] === original ? undefined : t.opciones?.[i]),
        poner(t, texto) {
          const nuevas = opciones.map((o, j) => (i === j ? textoLimpio(texto) : t.opciones?.[j]) || o)
          return { ...t, opciones: nuevas.some((o, j) => o !== opciones[j]) ? nuevas : undefined }
        },
      }),
    ),
  ]
}
