export { Marco as default } from '@/components/presentador/navegacion/Marco'
