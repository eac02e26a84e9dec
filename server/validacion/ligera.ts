/**
 * Lo que se guarda mientras se escribe: de lo que ya está guardado solo viaja cómo se llama. Una diapositiva es su id;
 * una imagen, `true`.
 */
import { type Diapositiva, listaDe, type Opcion } from '#shared/diapositivas'
import { MAX_DOCUMENTO } from '#shared/limites'
import { huellaDeFoto, type Presentacion } from '#shared/presentaciones'
import { comoRegistro, esRegistro, type Registro } from '#shared/textos'
import { demasiadoGrande, ErrorValidacion } from '../errores'

/** El mismo cuerpo con todo lo que nombra, sacado de lo guardado. */
export function completar(cuerpo: unknown, guardada: Presentacion): unknown {
  const { diapositivas } = comoRegistro(cuerpo)
  if (!Array.isArray(diapositivas)) return cuerpo
  const guardadas = new Map<unknown, Diapositiva>(guardada.diapositivas.map(d => [d.id, d]))
  let pesan = 0
  /** La misma se puede nombrar mil veces, y cada una se volverá a mirar. */
  const sacar = (imagen: unknown) => {
    pesan += (exigir(imagen) as string).length
    if (pesan > MAX_DOCUMENTO) throw demasiadoGrande()
    return imagen
  }
  const completas = diapositivas.map(d =>
    esRegistro(d)
      ? cambiarImagenes(d, guardadas.get(d.id), (dada, suya) => (dada === true ? sacar(suya) : dada))
      : exigir(guardadas.get(d)),
  )
  return { ...comoRegistro(cuerpo), diapositivas: completas }
}

function exigir<T>(guardado: T): NonNullable<T> {
  if (guardado) return guardado
  throw new ErrorValidacion('Falta algo que ya no está guardado: guarda la presentación entera.', {
    campo: 'diapositivas',
  })
}

/** Lo que queda guardado, con la forma del cuerpo que lo pedía: lo demás ya lo tiene quien lo mandó. */
export function aligerar({ diapositivas, ajustes, ...p }: Presentacion, cuerpo: unknown): object {
  const pedido = comoRegistro(cuerpo)
  const pedidos = comoRegistro(pedido.ajustes)
  return {
    ...p,
    ...(Array.isArray(pedido.diapositivas) && {
      diapositivas: pedido.diapositivas.map((pedida, i) => {
        const d = exigir(diapositivas[i])
        return esRegistro(pedida) ? cambiarImagenes(d, undefined, imagen => imagen && true) : d.id
      }),
    }),
    ...(esRegistro(pedido.ajustes) && {
      ajustes: Object.fromEntries(Object.entries(ajustes).filter(([clave]) => Object.hasOwn(pedidos, clave))),
    }),
  }
}

/** Con la huella de cada foto en su lugar, para quien ya tiene casi todas. */
export const conHuellas = (p: Presentacion): object => ({
  ...p,
  diapositivas: p.diapositivas.map(d =>
    cambiarImagenes(d, undefined, foto => foto && huellaDeFoto(foto as string)),
  ),
})

type CambiarImagen = (imagen: unknown, previa: unknown) => unknown

/** Las de una diapositiva y las de su lista. `previa` es la que estaba en su sitio. */
function cambiarImagenes(d: object, previa: Diapositiva | undefined, cambiar: CambiarImagen): Registro {
  const previas = new Map<unknown, Opcion>((previa && listaDe(previa))?.map(o => [o.id, o]))
  const nueva = cambiarSuyas(d, previa, cambiar)
  for (const campo of ['opciones', 'elementos', 'afirmaciones'])
    if (Array.isArray(nueva[campo]))
      nueva[campo] = nueva[campo].map(o => (esRegistro(o) ? cambiarSuyas(o, previas.get(o.id), cambiar) : o))
  return nueva
}

function cambiarSuyas(x: object, previa: object = {}, cambiar: CambiarImagen): Registro {
  const nueva: Registro = { ...x }
  for (const campo of ['imagen', 'imagenFondo'])
    if (campo in x) nueva[campo] = cambiar(nueva[campo], comoRegistro(previa)[campo])
  return nueva
}
