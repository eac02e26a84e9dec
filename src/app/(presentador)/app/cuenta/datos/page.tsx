import type { Metadata } from 'next'

export const metadata: Metadata = { title: 'Datos y privacidad · Velmot' }
export { DatosPrivacidad as default } from '@/components/presentador/cuenta/DatosPrivacidad'
