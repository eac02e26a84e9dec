'use client'
export { ErrorPublico as default } from '@/components/publico/ErrorPublico'
