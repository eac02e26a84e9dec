import type { Idioma, Opcion } from '#shared/diapositivas'
import type { DiapositivaPublica } from '#shared/vistas'

/** La diapositiva en ese idioma; sin traducción, la misma, para que nada se redibuje. */
export function traducirDiapositiva<D extends DiapositivaPublica | null>(diapositiva: D, idioma: Idioma): D {
  const textos = diapositiva?.traducciones?.[idioma]
  if (!diapositiva || !textos) return diapositiva
  const traducidas = textos.opciones ?? {}
  const de = (id: string) => (Object.hasOwn(traducidas, id) && traducidas[id]) || null
  const opciones = (lista: Opcion[]) => lista.map(x => ({ ...x, texto: de(x.id) ?? x.texto }))
  const d: DiapositivaPublica = {
    ...diapositiva,
    titulo: textos.titulo || diapositiva.titulo,
    subtitulo: textos.subtitulo || diapositiva.subtitulo,
  }
  switch (d.tipo) {
    case 'eleccion':
    case 'sondeo':
    case 'ranking':
    case 'reparte100':
      d.opciones = opciones(d.opciones)
      break
    case 'ordenar':
    case 'cuadrante':
      d.elementos = opciones(d.elementos)
      break
    case 'escala':
      d.afirmaciones = opciones(d.afirmaciones)
      break
    case 'pizarra':
      d.zonas = d.zonas.map(z => ({ ...z, nombre: de(z.id) ?? z.nombre }))
      break
    case 'contenido':
      d.cuerpo = textos.cuerpo || d.cuerpo
      break
    case 'dibujo':
      d.consigna = textos.cuerpo || d.consigna
  }
  return d as D
}
