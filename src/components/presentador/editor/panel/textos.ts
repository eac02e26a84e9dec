/** Lo que se escribe una vez y se traduce a los demás idiomas de la presentación. */
import { type Diapositiva, listaDe, type TextosTraducidos } from '#shared/diapositivas'
import { MAX_LETRAS } from '#shared/limites'

/** Algo ya escrito, y dónde va su traducción entre los textos `T` de otro idioma. */
export interface TextoTraducible<T> {
  id: string
  original: string
  maxLetras: number
  /** Con ellas, varias líneas. */
  filas?: number
  leer: (textos: Partial<T>) => string | undefined
  poner: (textos: Partial<T>, texto: string) => Partial<T>
}

/** Sin lo que quedó en blanco; nada, si no queda más. */
export function conAlgo<T extends object>(textos: T): T | undefined {
  const escritos = Object.entries(textos).filter(([, v]) => (typeof v === 'string' ? v.trim() : v))
  return escritos.length ? (Object.fromEntries(escritos) as T) : undefined
}

export function textosDe(d: Diapositiva): TextoTraducible<TextosTraducidos>[] {
  const suelto = (campo: 'titulo' | 'subtitulo' | 'cuerpo', original = '') => ({
    id: campo,
    original,
    maxLetras: MAX_LETRAS[campo],
    filas: campo === 'cuerpo' ? 4 : undefined,
    leer: (t: TextosTraducidos) => t[campo],
    poner: (t: TextosTraducidos, texto: string) => ({ ...t, [campo]: texto }),
  })
  const entradas =
    d.tipo === 'pizarra' ? d.zonas.map(({ id, nombre }) => ({ id, texto: nombre })) : (listaDe(d) ?? [])
  return [
    suelto('titulo', d.titulo),
    suelto('subtitulo', d.subtitulo),
    suelto('cuerpo', d.tipo === 'contenido' ? d.cuerpo : d.tipo === 'dibujo' ? d.consigna : undefined),
    ...entradas.map(({ id, texto }) => ({
      id: `opcion ${id}`,
      original: texto,
      maxLetras: MAX_LETRAS.opcion,
      leer: (t: TextosTraducidos) => t.opciones?.[id],
      poner: (t: TextosTraducidos, nuevo: string) => ({
        ...t,
        opciones: conAlgo({ ...t.opciones, [id]: nuevo }),
      }),
    })),
  ]
}
