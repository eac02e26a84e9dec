import type { Metadata } from 'next'

export const metadata: Metadata = { title: 'Mi cuenta · Velmot' }
export { Perfil as default } from '@/components/presentador/cuenta/Perfil'
