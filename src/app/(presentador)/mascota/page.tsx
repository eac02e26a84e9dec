import type { Metadata } from 'next'

export const metadata: Metadata = { title: 'La marca Velmot' }
export { GuiaMarca as default } from '@/components/presentador/marca/GuiaMarca'
