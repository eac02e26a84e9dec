/*
 * Runs a drawing slide as a round that moves through three stages: drawing, voting and podium.
 * Closing the question turns the stored answers into numbered drawings and opens the vote. Votes
 * then change those same objects until the presenter's step calls premiar, which pays the authors
 * and files the round by slide id. The current stage decides what is allowed: late drawings get in
 * until the podium, votes count only while voting, and authors stay hidden until the prizes are
 * given.
 */
import type { EstadoDe } from '#shared/juego'
import { puestos } from '#shared/puestos'
import { ErrorVupa } from '../errores'
import { idDibujo } from '../reglas/resultados/anonimos'
import { type FabricaModo, modoBase } from './modulo'

/**
 * Prizes for first and second place, added to the points per vote. With 3 votes and 1 vote, the
 * authors get 1000 + 300 and 500 + 100.
 */
const PREMIOS = [1000, 500]
const PUNTOS_POR_VOTO = 100

interface Dibujo {
  id: string
  numero: number
  imagen: string
  autor: string
  votos: number
}

/** Los dibujos votados, con lo que gana su autor. */
export const puntosDibujos = (dibujos: Dibujo[]) =>
  puestos(
    dibujos.filter(d => d.votos > 0),
    d => -d.votos,
  ).map(([d, puesto]) => ({ ...d, puntos: (PREMIOS[puesto - 1] ?? 0) + d.votos * PUNTOS_POR_VOTO }))

/** Cada diapositiva de dibujo es una ronda: se dibuja, se vota sin saber de quién es y se premia. */
export const dibujaVota: FabricaModo = contexto => {
  let etapa: EstadoDe<'dibuja_vota'>['etapa'] = 'dibujando'
  let actual = ''
  let dibujos: Dibujo[] = []
  /** Quién ha votado ya en esta ronda. */
  const votantes = new Set<string>()
  /** Las rondas premiadas, por diapositiva. */
  const historial = new Map<string, Dibujo[]>()

  function premiar() {
    const ganan = puntosDibujos(dibujos)
    for (const { autor, puntos } of ganan) contexto.sumarPuntos(autor, puntos)
    contexto.guardarVotos(actual, ganan)
    etapa = 'podio_dibujo'
    // The whole list is kept, including drawings without votes, which ganan leaves out.
    historial.set(actual, dibujos)
  }

  return {
    ...modoBase('dibuja_vota'),
    juegaDiapositiva: d => d.tipo === 'dibujo',
    diapositivaJugada: d => historial.has(d.id),
    alAbrirDiapositiva(_, d) {
      etapa = 'dibujando'
      actual = d.id
      // It must be a new array: historial still holds the previous one, and emptying that would
      // erase a finished round.
      dibujos = []
      votantes.clear()
    },
    alVolverDiapositiva(_, d) {
      etapa = 'podio_dibujo'
      actual = d.id
      dibujos = historial.get(d.id) ?? []
      votantes.clear()
    },
    rechazarRespuesta: (_, d) =>
      d.tipo === 'dibujo' && etapa === 'podio_dibujo' ? 'La votación ya ha acabado.' : null,
    alCerrarPregunta(_, d) {
      if (d.tipo !== 'dibujo' || etapa === 'podio_dibujo') return
      // Los que llegan justo después de cerrar se suman a una votación que quizá ya tiene votos.
      const yaEstaban = new Map(dibujos.map(dibujo => [dibujo.id, dibujo]))
      // Numbering goes on from the last drawing, so those already on screen keep their number.
      // With 1 and 2 showing, a late one becomes 3.
      let ultimo = dibujos.at(-1)?.numero ?? 0
      dibujos = [...contexto.respuestas(d.id)].flatMap(([autor, { respuesta: r }]) => {
        if (r.tipo !== 'dibujo') return []
        const id = idDibujo(d.id, autor)
        // The defaults apply only to an id not seen before; a known drawing is rebuilt with its
        // number and votes.
        const { numero = ++ultimo, votos = 0 } = yaEstaban.get(id) ?? {}
        return { id, numero, imagen: r.imagen, autor, votos }
      })
      etapa = 'votando'
    },
    acciones: {
      votarDibujo(id, { dibujoId }) {
        if (etapa !== 'votando' || contexto.fase() !== 'resultados')
          throw new ErrorVupa('no_disponible', 'Ahora no se puede votar.')
        const dibujo = dibujos.find(d => d.id === dibujoId)
        if (!dibujo) throw new ErrorVupa('no_encontrada', 'Ese dibujo no existe.')
        if (dibujo.autor === id) throw new ErrorVupa('no_disponible', '¡No vale votar tu propio dibujo!')
        if (votantes.has(id)) throw new ErrorVupa('no_disponible', 'Ya has votado en esta.')
        // Reached only after every check has passed, so a refused vote does not use up the
        // person's single vote.
        votantes.add(id)
        dibujo.votos++
      },
    },
    // Without drawings there is nothing to close, so no step is offered. After premiar the stage
    // has changed, so prizes cannot be paid twice.
    pasoPropio: () =>
      etapa === 'votando' && dibujos.length ? { boton: { nombre: 'Cerrar votación' }, dar: premiar } : null,
    estadoPublico: () => ({
      modo: 'dibuja_vota',
      etapa,
      dibujos: dibujos.map(d => ({ ...d, autor: etapa === 'podio_dibujo' ? d.autor : null })),
      votosEmitidos: votantes.size,
    }),
  }
}
