import { escaparDelMarco } from '@/components/comun/ensayo'
import { Juego } from '@/components/participante/Juego'
import { abrir } from './abrir'

escaparDelMarco()
abrir(pin => <Juego pin={pin} />)
