/*
 * Describes a team photo game as data: three photo slides, each with its own task, which
 * `semillas` later completes with dates, marks and default settings.
 */
import type { Semilla } from './semilla'

/**
 * `maxFotos` follows the wording of each `reto`: the third asks for one pose in two places, so it
 * takes 2 while the others take 1.
 */
export const cazaFotos: Semilla = {
  id: 'plantilla-caza-fotos',
  titulo: 'Caza de fotos en equipo',
  tipo: 'reto',
  emoji: '📸',
  ajustes: { ambiente: 'pro' },
  diapositivas: [
    {
      id: 'cf1',
      tipo: 'foto',
      titulo: 'Caras nuevas',
      notas: 'Las fotos te llegan a la pantalla: da por buenas las que cumplan el reto.',
      tiempo: 300,
      puntos: 0,
      reto: 'Una foto con al menos tres compañeros de otros equipos',
      ganar: 'validacion',
      maxFotos: 1,
    },
    {
      id: 'cf2',
      tipo: 'foto',
      titulo: 'Nuestro escudo',
      tiempo: 300,
      puntos: 0,
      reto: 'Un objeto que represente a vuestro equipo, sin que salga nadie',
      ganar: 'validacion',
      maxFotos: 1,
    },
    {
      id: 'cf3',
      tipo: 'foto',
      titulo: 'Doble toma',
      tiempo: 300,
      puntos: 0,
      reto: 'La misma pose de equipo en dos sitios distintos',
      ganar: 'validacion',
      maxFotos: 2,
    },
  ],
}
