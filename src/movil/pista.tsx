import { PaginaPista } from '@/components/participante/busqueda/PaginaPista'
import { abrir } from './abrir'

abrir(codigo => <PaginaPista codigo={codigo} />)
