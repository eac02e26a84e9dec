import type { Metadata } from 'next'

export const metadata: Metadata = { title: 'Licencias vendidas · Velmot' }
export { GestionLicencias as default } from '@/components/presentador/referidos/GestionLicencias'
