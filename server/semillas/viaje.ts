/*
 * Describes a session for planning a trip among friends as data: pins on a map, a board for ideas,
 * a poll, a points split and a word cloud. The board zones are computed once, when the module
 * loads; `semillas` clones the seed, so its copies don't share them.
 */
import { zonasPorDefecto } from '#shared/pizarra'
import { CON_CALMA, opciones, type Semilla } from './semilla'

/**
 * Some limits are repeated in the visible text and have to change together: `maxPines` with "hasta
 * dos pines", `total` with "Reparte 100 puntos". The argument of `zonasPorDefecto` must match
 * `plantilla` as well.
 */
export const viaje: Semilla = {
  id: 'plantilla-viaje',
  titulo: 'Planear un viaje con amigos',
  tipo: 'charla',
  emoji: '🏝️',
  ajustes: { ambiente: 'fiesta' },
  diapositivas: [
    {
      id: 'v1',
      tipo: 'pin',
      titulo: '¿Qué sitios no nos podemos perder?',
      subtitulo: 'Clava hasta dos pines en el mapa.',
      notas: 'Cambia el dibujo por un mapa del sitio al que vais.',
      ...CON_CALMA,
      imagenFondo: '/plantillas/mapa.svg',
      proporcion: 1.5,
      maxPines: 2,
      zonaCorrecta: null,
    },
    {
      id: 'v2',
      tipo: 'pizarra',
      titulo: '¿Qué planes te apetecen?',
      subtitulo: 'Una idea por nota. Luego votamos.',
      ...CON_CALMA,
      plantilla: 'libre',
      zonas: zonasPorDefecto('libre'),
      maxNotas: 3,
      votosPorPersona: 3,
    },
    {
      id: 'v3',
      tipo: 'sondeo',
      titulo: '¿Dónde dormimos?',
      ...CON_CALMA,
      opciones: opciones(
        'Un apartamento para todos',
        'Un hotel con desayuno',
        'Una casa con piscina',
        'De camping, bajo las estrellas',
      ),
      multiple: false,
    },
    {
      id: 'v4',
      tipo: 'reparte100',
      titulo: 'Reparte 100 puntos: ¿en qué gastamos más?',
      ...CON_CALMA,
      opciones: opciones('Comer bien', 'Dormir a gusto', 'Excursiones y entradas', 'Salir de noche'),
      total: 100,
    },
    {
      id: 'v5',
      tipo: 'nube',
      titulo: '¿Qué no puede faltar en tu maleta?',
      ...CON_CALMA,
      maxPalabras: 1,
    },
  ],
}
