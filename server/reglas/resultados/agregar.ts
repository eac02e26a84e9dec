/** De las respuestas de una diapositiva a sus resultados; cada clase de resultados tiene su archivo. */
import type { Diapositiva } from '#shared/diapositivas'
import type { Resultados } from '#shared/resultados'
import type { Acumulador, DeLaSala, Juntado, RespuestaDeAlguien } from './acumulador'
import { reunirBusqueda } from './busqueda'
import { reunirConteo, reunirVerdaderoFalso } from './conteo'
import { reunirCuadrante } from './cuadrante'
import { reunirDibujos } from './dibujos'
import { reunirEscalas } from './escalas'
import { reunirFotos } from './fotos'
import { reunirNotas } from './notas'
import { reunirNumeros } from './numerico'
import { reunirOrden } from './orden'
import { reunirPalabras } from './palabras'
import { reunirPines } from './pines'
import { reunirReparto } from './reparto'
import { reunirTextos } from './textos'

/**
 * La sala guarda uno por diapositiva y le suma cada respuesta nueva; si cambia algo de lo sumado, hace otro.
 * Pizarras y cazas salen aquí de lo guardado, para los informes: en directo las cuenta su actividad.
 */
export function crearAcumulador(d: Diapositiva, juntado: Juntado = {}, deLaSala: DeLaSala = {}): Acumulador {
  switch (d.tipo) {
    case 'eleccion':
    case 'sondeo':
      return reunirConteo(d)
    case 'verdadero_falso':
      return reunirVerdaderoFalso(d)
    case 'escribe':
    case 'abierta':
      return reunirTextos(d)
    case 'nube':
      return reunirPalabras(d, juntado)
    case 'deslizador':
      return reunirNumeros(d)
    case 'ordenar':
    case 'ranking':
      return reunirOrden(d)
    case 'escala':
      return reunirEscalas(d)
    case 'reparte100':
      return reunirReparto(d)
    case 'cuadrante':
      return reunirCuadrante(d)
    case 'dibujo':
      return reunirDibujos(d, deLaSala)
    case 'pin':
      return reunirPines(d)
    case 'pizarra':
      return reunirNotas(d, juntado)
    case 'busqueda':
      return reunirBusqueda(d, deLaSala)
    case 'foto':
      return reunirFotos(d)
    case 'preguntas':
    case 'contenido':
      return { sumar() {}, leer: () => ({ tipo: 'ninguno' }) }
  }
}

/** Todas de una vez. */
export function agregarResultados(
  d: Diapositiva,
  lista: Iterable<RespuestaDeAlguien>,
  revelar: boolean,
  juntado?: Juntado,
  deLaSala?: DeLaSala,
): Resultados {
  const acumulador = crearAcumulador(d, juntado, deLaSala)
  for (const r of lista) acumulador.sumar(r)
  return acumulador.leer(revelar)
}
