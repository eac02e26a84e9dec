/** Las búsquedas y las fotos comparten casi todo: quien juega a unas u otras lo baja junto. */
export { AvisoPista } from './busqueda/AvisoPista'
export { ResultadosBusqueda } from './busqueda/ResultadosBusqueda'
export { VistaBusqueda } from './busqueda/VistaBusqueda'
export { VistaFoto } from './foto/VistaFoto'
