import type { ReactNode } from 'react'
import { Marco } from '@/components/presentador/navegacion/Marco'
import { enInternet } from '@/components/publico/i18nServidor'

export default function MarcoPanel({ children }: { children: ReactNode }) {
  return <Marco enInternet={enInternet()}>{children}</Marco>
}
