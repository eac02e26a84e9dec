import type { Metadata } from 'next'
import { PanelVendedor } from '@/components/presentador/referidos/PanelVendedor'

export const metadata: Metadata = { title: 'Mis referidos · Velmot' }
export default () => <PanelVendedor />
