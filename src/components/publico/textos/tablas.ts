/** Cada tabla se carga la primera vez que alguien pide su idioma. */
import type { IdiomaWeb } from '../configIdiomas'
import type { TextosWeb } from './tipo'

export const TABLAS: Record<IdiomaWeb, () => Promise<{ textos: TextosWeb }>> = {
  es: () => import('./es'),
  en: () => import('./en'),
  de: () => import('./de'),
  fr: () => import('./fr'),
  pt: () => import('./pt'),
  ja: () => import('./ja'),
  zh: () => import('./zh'),
}
