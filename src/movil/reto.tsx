import { PaginaReto } from '@/components/participante/reto/PaginaReto'
import { abrir } from './abrir'

abrir(token => <PaginaReto token={token} />)
