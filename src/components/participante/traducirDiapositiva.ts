import { DATOS_TIPO, type Idioma, listaDe } from '#shared/diapositivas'
import type { DiapositivaPublica } from '#shared/vistas'
import { IDIOMA_HTML } from './almacenPreferencias'

/** La diapositiva en ese idioma; sin traducción, la misma, para que nada se redibuje. */
export function traducirDiapositiva<D extends DiapositivaPublica | null>(d: D, idioma: Idioma): D {
  const textos = d?.traducciones?.[idioma]
  if (!d || !textos) return d
  const traducidas = textos.opciones ?? {}
  const de = (id: string) => (Object.hasOwn(traducidas, id) && traducidas[id]) || null
  const { lista } = DATOS_TIPO[d.tipo]
  return {
    ...d,
    titulo: textos.titulo || d.titulo,
    subtitulo: textos.subtitulo || d.subtitulo,
    ...(lista && { [lista]: listaDe(d)?.map(x => ({ ...x, texto: de(x.id) ?? x.texto })) }),
    ...('zonas' in d && { zonas: d.zonas.map(z => ({ ...z, nombre: de(z.id) ?? z.nombre })) }),
    ...('cuerpo' in d && { cuerpo: textos.cuerpo || d.cuerpo }),
    ...('consigna' in d && { consigna: textos.cuerpo || d.consigna }),
  }
}

/** El idioma de una diapositiva sin traducir, que es el principal de la sala; sin definir si es el de quien participa. */
export function lenguaDe(d: DiapositivaPublica | null, [principal]: readonly Idioma[], idioma: Idioma) {
  return d && principal && principal !== idioma && !d.traducciones?.[idioma]
    ? IDIOMA_HTML[principal]
    : undefined
}
