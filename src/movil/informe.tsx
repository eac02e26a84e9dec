import { Informe } from '@/components/participante/informe/Informe'
import { abrir } from './abrir'

abrir(pin => <Informe pin={pin} />)
