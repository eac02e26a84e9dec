import type { Metadata } from 'next'

export const metadata: Metadata = { title: 'Plan y facturación · Velmot' }
export { PlanFacturacion as default } from '@/components/presentador/cuenta/PlanFacturacion'
