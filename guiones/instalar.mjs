/** Lo que va delante de `npm run dev`. */
import { instalar } from './ordenes.mjs'

instalar()
