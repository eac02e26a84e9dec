import { EntradaCodigo } from '@/components/participante/entrada/EntradaCodigo'
import { abrir } from './abrir'

abrir(() => <EntradaCodigo />)
