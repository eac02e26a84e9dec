/** En qué idioma hablan los gráficos: en el de la casa, si la página que los enseña no trae otro. */
import { createContext, useContext } from 'react'
import { rellenar } from '@/components/comun/rellenar'
import { cifrasEn } from './cifras'
import { TEXTOS_GRAFICOS, type TextosGraficos } from './textos'

export function idiomaGraficos(t: TextosGraficos, locale: string) {
  const cifras = cifrasEn(locale)
  const plural = new Intl.PluralRules(locale)
  /** La forma que pide ese número. */
  const segun = (n: number, { uno, varios }: TextosGraficos['votos']) =>
    plural.select(n) === 'one' ? uno : varios
  return {
    t,
    ...cifras,
    segun,
    /** «1 voto», «2 votos». */
    contar: (n: number, formas: TextosGraficos['votos']) =>
      rellenar(segun(n, formas), { n: cifras.formatearNumero(n) }),
  }
}
export type IdiomaGraficos = ReturnType<typeof idiomaGraficos>

export const ContextoIdiomaGraficos = createContext(idiomaGraficos(TEXTOS_GRAFICOS, 'es-ES'))
export const useIdiomaGraficos = () => useContext(ContextoIdiomaGraficos)
