/*
 * Describes a treasure hunt as plain data: a slide that explains the game and a search slide with
 * six clues. The local helper leaves every `codigo` empty, since `semillas` clones the seed and
 * `ponerCodigos` fills in the codes on the copy. Dates, marks and default settings are added there
 * too, so this object stays a template.
 */
import type { Pista } from '#shared/diapositivas'
import { CON_CALMA, opciones, type Semilla } from './semilla'

/** El nombre dice dónde esconder el QR y se ve al jugar: también el de la trampa. */
const pista = (
  id: string,
  nombre: string,
  puntos: number,
  texto: string,
  pregunta: Pista['pregunta'] = null,
): Pista => ({ id, nombre, texto, puntos, codigo: '', pregunta, ubicacion: null })

/**
 * Answers and traps point to others by id, and `opciones` hands out ids by position: 'b' is El
 * capitán Garfio and 'a' is Por el este, so reordering the texts changes the right answer.
 * `trampas` must name an existing clue. Removing a clue also means editing the hiding places in
 * `notas` and the "seis pistas" in `cuerpo`.
 */
export const busquedaTesoro: Semilla = {
  id: 'plantilla-busqueda-tesoro',
  titulo: 'Búsqueda del tesoro',
  tipo: 'reto',
  emoji: '🗺️',
  ajustes: { ambiente: 'fiesta' },
  diapositivas: [
    {
      id: 'bt1',
      tipo: 'contenido',
      titulo: '¡Hay un tesoro escondido!',
      notas:
        'Antes de empezar, imprime los códigos y escóndelos en la nevera, la estantería, el zapatero, la ducha, un espejo (la trampa) y debajo de la cama.',
      ...CON_CALMA,
      cuerpo: 'Hay seis pistas con código QR. Pero ojo: una es una trampa.',
      diseno: 'titulo',
    },
    {
      id: 'bt2',
      tipo: 'busqueda',
      titulo: 'Encuentra el tesoro',
      subtitulo: 'Escanea con el móvil cada código que descubras.',
      tiempo: 1200,
      puntos: 0,
      pistas: [
        pista('p1', 'Donde siempre es invierno', 100, '¡Brrr! Cierra la nevera y sigue buscando.'),
        pista('p2', 'Donde duermen los libros', 100, 'Entre páginas viajan los mejores mapas.', {
          enunciado: '¿Qué pirata solo existió en los cuentos?',
          opciones: opciones('Barbanegra', 'El capitán Garfio', 'Anne Bonny'),
          correcta: 'b',
        }),
        pista('p3', 'Donde los zapatos descansan', 150, 'Quien camina mucho, encuentra mucho.'),
        pista('p4', 'Donde llueve cuando tú quieres', 150, '¡Al agua! Ya hueles el tesoro.', {
          enunciado: 'Estás en alta mar y amanece. ¿Por dónde sale el sol?',
          opciones: opciones('Por el este', 'Por el norte', 'Por el oeste'),
          correcta: 'a',
        }),
        pista('p5', 'Donde todo brilla', 50, '¡Era una trampa! No es oro todo lo que reluce.'),
        pista('p6', 'Donde sueñan los piratas', 300, '¡El tesoro! Estaba debajo de la cama.'),
      ],
      enOrden: false,
      brujula: false,
      trampas: ['p5'],
    },
  ],
}
