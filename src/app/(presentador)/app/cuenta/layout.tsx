export { MarcoCuenta as default } from '@/components/presentador/cuenta/MarcoCuenta'
