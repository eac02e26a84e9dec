import type { Presentacion } from '#shared/presentaciones'

/**
 * El texto de JSON.stringify(p), en UTF-8. Va diapositiva a diapositiva porque, desde el primer emoji, V8 escribe
 * a dos bytes por letra todo lo que sigue, también las fotos: así guardar 8 MB cuesta la mitad.
 */
export function documento(p: Presentacion): Buffer {
  const hueco = '"diapositivas":0'
  const entero = JSON.stringify({ ...p, diapositivas: 0 })
  const sitio = entero.indexOf(hueco)
  const diapositivas = p.diapositivas.flatMap((d, i) => [i > 0 ? ',' : '', JSON.stringify(d)])
  return Buffer.concat(
    [
      entero.slice(0, sitio),
      '"diapositivas":[',
      ...diapositivas,
      ']',
      entero.slice(sitio + hueco.length),
    ].map(trozo => Buffer.from(trozo)),
  )
}
