import type { MetadataRoute } from 'next'
import { CODIGOS_IDIOMA_WEB } from '#shared/paginas'
import { IDIOMAS_WEB } from '@/components/publico/configIdiomas'
import { alternativas } from '@/components/publico/metadatos'

type Frecuencia = 'weekly' | 'monthly' | 'yearly'
const RUTAS_SITEMAP: [ruta: string, prioridad: number, frecuencia: Frecuencia][] = [
  ['/', 1, 'weekly'],
  ['/precios', 0.9, 'monthly'],
  ['/descarga', 0.8, 'monthly'],
  ['/ayuda', 0.7, 'monthly'],
  ['/registro', 0.5, 'yearly'],
  ['/entrar', 0.3, 'yearly'],
  ['/legal/aviso', 0.2, 'yearly'],
  ['/legal/privacidad', 0.2, 'yearly'],
  ['/legal/cookies', 0.2, 'yearly'],
  ['/legal/terminos', 0.2, 'yearly'],
]

export default function sitemap(): MetadataRoute.Sitemap {
  return RUTAS_SITEMAP.flatMap(([ruta, priority, changeFrequency]) => {
    const languages = alternativas(ruta)
    return CODIGOS_IDIOMA_WEB.map(i => ({
      url: languages[IDIOMAS_WEB[i].locale] as string,
      changeFrequency,
      priority,
      alternates: { languages },
    }))
  })
}
