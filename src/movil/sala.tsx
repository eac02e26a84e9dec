import { Juego } from '@/components/participante/Juego'
import { abrir } from './abrir'

abrir(pin => <Juego pin={pin} />)
