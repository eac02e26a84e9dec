import { useEffect, useEffectEvent, useState } from 'react'
import { DATOS_TIPO, type Diapositiva, listaDe } from '#shared/diapositivas'
import { MAX_BYTES_IMAGEN } from '#shared/limites'
import { reducirImagen } from '@/components/comun/imagen'
import { LIMITES_EDICION } from '@/components/escenario/edicion/edicion'
import { dibujaSuImagen } from '@/components/escenario/opciones'
import { Aviso } from '@/components/ui/Aviso'
import { ponerseAlDia } from '@/components/ui/useTecleado'
import { motivo } from '../panel/useElegirImagen'
import { conImagen, puedenLlevarla } from './imagen'
import { entradasDe, repartir } from './texto'

interface Props {
  actual?: Diapositiva
  soloLectura: boolean
  retocar: (id: string, que: (d: Diapositiva) => Diapositiva) => void
  /** Preguntas enteras, con sus opciones. */
  onPreguntas: (texto: string) => void
}

/**
 * Lo que llega de fuera, pegado o soltado: una imagen va a la opción en que cae o a la diapositiva, y una lista se
 * reparte entre las opciones.
 */
export function usePegar({ actual, soloLectura, retocar, onPreguntas }: Props) {
  const [aviso, setAviso] = useState<{ texto: string; cuidado?: boolean } | null>(null)

  /** Un diálogo tiene sus propios campos. */
  const seEdita = () => !soloLectura && !document.querySelector(':modal')
  const llevaImagen = actual && (actual.tipo === 'pin' || !dibujaSuImagen(actual))

  /** Varias a la vez son para las opciones, desde la señalada; si no las hay, vale la primera. */
  async function ponerImagenes(archivos: File[], opcion?: string) {
    if (!actual || !seEdita()) return
    if (!llevaImagen) return setAviso({ texto: 'Este tipo de diapositiva no lleva imagen.', cuidado: true })
    setAviso({ texto: 'Leyendo la imagen…' })
    const opciones = puedenLlevarla(actual) && archivos.length > 1 ? actual.opciones.map(o => o.id) : []
    const destinos = opciones.length ? opciones.slice(Math.max(0, opciones.indexOf(opcion ?? ''))) : [opcion]
    try {
      for (const [i, destino] of destinos.entries()) {
        const archivo = archivos[i]
        if (!archivo) break
        retocar(actual.id, await conImagen(await reducirImagen(archivo, MAX_BYTES_IMAGEN), destino))
      }
      setAviso(null)
    } catch (e) {
      setAviso({ texto: motivo(e), cuidado: true })
    }
  }

  const alPegar = useEffectEvent((e: ClipboardEvent) => {
    const campo = e.target as HTMLTextAreaElement
    if (!actual || !e.clipboardData || !seEdita()) return
    const texto = e.clipboardData.getData('text/plain')
    const imagenes = imagenesDe(e.clipboardData)
    // Una hoja de cálculo copia sus celdas también como imagen.
    if (!texto && imagenes.length) {
      e.preventDefault()
      ponerImagenes(imagenes, opcionEn(campo))
    }
    const { value, selectionStart, selectionEnd, maxLength } = campo
    const textos = campo.matches('.campo-escenario') ? entradasDe(texto) : []
    const { opcion } = campo.dataset
    if (opcion && textos.length > 1) {
      e.preventDefault()
      ponerseAlDia()
      textos[0] = value.slice(0, selectionStart) + textos[0] + value.slice(selectionEnd)
      retocar(actual.id, d => conEntradas(d, opcion, textos))
    } else if (campo.id === `escenario-titulo-${actual.id}` && textos.length > 2) {
      e.preventDefault()
      onPreguntas(texto)
    } else if (maxLength > 0 && value.length - (selectionEnd - selectionStart) + texto.length > maxLength)
      // El navegador lo corta sin decir nada.
      setAviso({ texto: `No cabía todo lo pegado: aquí entran ${maxLength} letras.`, cuidado: true })
  })

  const alPasar = useEffectEvent((e: DragEvent) => {
    if (!traeArchivos(e)) return
    // Sin esto, el navegador saldría del editor para enseñar el archivo.
    e.preventDefault()
    const libre = llevaImagen && seEdita()
    if (e.dataTransfer) e.dataTransfer.dropEffect = libre ? 'copy' : 'none'
    senalar(libre ? destinoDe(e.target as Element) : null)
  })
  const alSoltar = useEffectEvent((e: DragEvent) => {
    senalar(null)
    if (!traeArchivos(e) || !e.dataTransfer) return
    e.preventDefault()
    const imagenes = imagenesDe(e.dataTransfer)
    const opcion = opcionEn(e.target as Element)
    if (!imagenes.length) setAviso({ texto: 'Aquí solo se pueden soltar imágenes.', cuidado: true })
    else ponerImagenes(imagenes, opcion)
  })

  useEffect(() => {
    const mientras = new AbortController()
    const { signal } = mientras
    window.addEventListener('paste', e => alPegar(e), { signal })
    window.addEventListener('dragover', e => alPasar(e), { signal })
    window.addEventListener('dragleave', e => !e.relatedTarget && senalar(null), { signal })
    window.addEventListener('drop', e => alSoltar(e), { signal })
    return () => mientras.abort()
  }, [])

  return <Aviso {...aviso} onCerrar={() => setAviso(null)} />
}

const imagenesDe = ({ files }: DataTransfer) => [...files].filter(f => f.type.startsWith('image/'))

/** Los campos que eligen un archivo ya saben qué hacer con el que se les suelta. */
const traeArchivos = ({ dataTransfer, target }: DragEvent) =>
  dataTransfer?.types.includes('Files') && !(target as Element).matches('[type=file]')

const fichaEn = (donde: Element) => donde.closest('.editor-lienzo .ficha-respuesta:has([data-opcion])')
const opcionEn = (donde: Element) =>
  fichaEn(donde)?.querySelector<HTMLElement>('[data-opcion]')?.dataset.opcion
const destinoDe = (donde: Element) => fichaEn(donde) ?? document.querySelector('.editor-lienzo .escenario')

/** Lo que recibiría la imagen si se soltara ahora. */
function senalar(destino: Element | null) {
  for (const antes of document.querySelectorAll('[data-recibe]'))
    if (antes !== destino) antes.removeAttribute('data-recibe')
  destino?.setAttribute('data-recibe', '')
}

function conEntradas(d: Diapositiva, opcion: string, textos: string[]): Diapositiva {
  const lista = listaDe(d) ?? []
  const [, max] = LIMITES_EDICION[d.tipo as keyof typeof LIMITES_EDICION]
  const i = lista.findIndex(o => o.id === opcion)
  return { ...d, [`${DATOS_TIPO[d.tipo].lista}`]: repartir(lista, i, textos, max) } as Diapositiva
}
