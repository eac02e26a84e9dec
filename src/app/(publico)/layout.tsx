import type { Viewport } from 'next'

export { LayoutPublico as default } from '@/components/publico/marco/LayoutPublico'
export const viewport: Viewport = { width: 'device-width', initialScale: 1, themeColor: '#fbfaf5' }
