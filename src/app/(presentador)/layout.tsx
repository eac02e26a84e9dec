import type { ReactNode } from 'react'
import { enInternet } from '#shared/internet'
import { Marco } from '@/components/presentador/navegacion/Marco'

export default function MarcoPanel({ children }: { children: ReactNode }) {
  return <Marco enInternet={enInternet()}>{children}</Marco>
}
