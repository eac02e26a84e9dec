/** Los instaladores de la app de escritorio: cómo se llaman y de dónde se bajan. */
import type { TextosWeb } from '../textos/tipo'

export type IdInstalador = keyof TextosWeb['descarga']['sistemas']

export const VERSION_ESCRITORIO = '0.1.0'

export const INSTALADORES: readonly { id: IdInstalador; archivo: string }[] = [
  { id: 'macArm', archivo: `Velmot-${VERSION_ESCRITORIO}-arm64.dmg` },
  { id: 'macIntel', archivo: `Velmot-${VERSION_ESCRITORIO}-x64.dmg` },
  { id: 'windows', archivo: `Velmot Setup ${VERSION_ESCRITORIO}.exe` },
]

/** Una dirección entera, o una carpeta de `public`. Se fija al construir las páginas. */
export const BASE_DESCARGAS = (process.env.NEXT_PUBLIC_VUPA_DESCARGAS_URL || '/descargas').replace(/\/$/, '')

export const urlDescarga = (archivo: string): string => `${BASE_DESCARGAS}/${encodeURIComponent(archivo)}`
