import { useState } from 'react'
import { type Diapositiva, type Idioma, listaDe, type TextosTraducidos } from '#shared/diapositivas'
import { IDIOMAS_PARTICIPANTE } from '#shared/idiomas'
import { MAX_LETRAS } from '#shared/limites'
import { CampoTexto, FilaLista } from './piezas'

interface Props {
  d: Diapositiva
  /** El primero es en el que está escrita. */
  idiomas: Idioma[]
  onCambio: (traducciones: Diapositiva['traducciones']) => void
}

/** Lo que leerán en su móvil quienes elijan otro idioma. */
export function Traducciones({ d, idiomas, onCambio }: Props) {
  const otros = idiomas.slice(1)
  const [elegido, elegir] = useState('')
  const idioma = otros.find(i => i === elegido)
  if (!otros.length) return null
  const escritos = idioma ? textosDe(d).filter(t => t.original.trim()) : []
  const traducidos = (idioma && d.traducciones?.[idioma]) ?? {}
  return (
    <>
      <FilaLista
        etiqueta="Traducciones"
        valor={elegido}
        onCambio={elegir}
        opciones={[['', 'Elegir'], ...otros.map(i => [i, IDIOMAS_PARTICIPANTE[i].nombre] as const)]}
      />
      {idioma &&
        escritos.map(({ id, original, maxLetras, leer, poner }) => (
          <CampoTexto
            key={id}
            etiqueta={<span className="block w-56 truncate">{original}</span>}
            lang={idioma}
            valor={leer(traducidos) ?? ''}
            maxLength={maxLetras}
            filas={id === 'cuerpo' ? 4 : undefined}
            onCambio={texto =>
              onCambio(conAlgo({ ...d.traducciones, [idioma]: conAlgo(poner(traducidos, texto)) }))
            }
          />
        ))}
      {idioma && !escritos.length && (
        <p className="text-tinta-suave">Aún no hay nada escrito que traducir.</p>
      )}
    </>
  )
}

interface Texto {
  id: string
  original: string
  maxLetras: number
  leer: (t: TextosTraducidos) => string | undefined
  poner: (t: TextosTraducidos, texto: string) => TextosTraducidos
}

function textosDe(d: Diapositiva): Texto[] {
  const suelto = (campo: 'titulo' | 'subtitulo' | 'cuerpo', original: string | undefined): Texto => ({
    id: campo,
    original: original ?? '',
    maxLetras: MAX_LETRAS[campo],
    leer: t => t[campo],
    poner: (t, texto) => ({ ...t, [campo]: texto }),
  })
  const entradas =
    d.tipo === 'pizarra' ? d.zonas.map(({ id, nombre }) => ({ id, texto: nombre })) : (listaDe(d) ?? [])
  return [
    suelto('titulo', d.titulo),
    suelto('subtitulo', d.subtitulo),
    suelto('cuerpo', d.tipo === 'contenido' ? d.cuerpo : d.tipo === 'dibujo' ? d.consigna : undefined),
    ...entradas.map(
      ({ id, texto }): Texto => ({
        id: `opcion ${id}`,
        original: texto,
        maxLetras: MAX_LETRAS.opcion,
        leer: t => t.opciones?.[id],
        poner: (t, nuevo) => ({ ...t, opciones: conAlgo({ ...t.opciones, [id]: nuevo }) }),
      }),
    ),
  ]
}

/** Sin lo que quedó en blanco; nada, si no queda más. */
function conAlgo<T extends object>(textos: T): T | undefined {
  const escritos = Object.entries(textos).filter(([, v]) => (typeof v === 'string' ? v.trim() : v))
  return escritos.length ? (Object.fromEntries(escritos) as T) : undefined
}
