/** La pantalla grande entera con una partida inventada de cada modo; `tableros.test.ts` la abre en el navegador. */
import './estilos.css' // la primera, como en las páginas: dice qué capa manda sobre cuál
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import type { Duelo, EstadoDe, EstadoModo } from '#shared/juego'
import { puestos } from '#shared/puestos'
import { EQUIPOS_VUPA } from '#shared/puntuacion'
import { AVATARES, type Fase } from '#shared/sesion'
import { type Ambiente, TEMAS_GALERIA } from '#shared/temas'
import type { VistaPresentador } from '#shared/vistas'
import { nuevaDiapositiva, nuevaPresentacion } from '@/components/comun/diapos'
import { PantallaProyeccion } from '@/components/presentador/proyeccion/PantallaProyeccion'
import { malPuesto } from './mal-puesto'

/**
 * Only `modo` and `n` are required; `vistaDe` fills in the rest. An absent `fase` means
 * 'marcador', and an absent `tema` leaves the presentation without an added `marca`.
 */
export interface Escena {
  modo: EstadoModo['modo']
  /** Cuántas personas; la primera es quien mejor va. */
  n: number
  fase?: Fase
  equipos?: number
  apodos?: string[]
  /** Sin decirlo, cada cual tiene los suyos. */
  puntos?: 'iguales' | 'ninguno'
  /** Con la misma llave, la gente entra en la sala que ya se veía. */
  sala?: string
  ambiente?: Ambiente
  tema?: number
  /** Lo que cambia de la partida inventada. */
  juego?: object
  vista?: Partial<VistaPresentador>
}

const APODOS = [
  'Ajedrecista Nocturna',
  'Marta',
  'WWWWWWWWWWWWWWWWWWWW',
  'Lince Veloz',
  'Noa y Leo',
  'Valeria',
]
/**
 * Faces are dealt by index modulo the length, so a crowd larger than the list repeats them instead
 * of running out.
 */
const CARAS = ['🦉', '🐙', '🦊', '🦖', '🐳', '🦄', ...AVATARES]

/** De los primeros a los últimos, y de los que ya han respondido a los que aún no: `paso` es 0 antes de la pregunta y 1 después. */
const PARTIDAS: {
  /**
   * The mapped type ties each mode to its own state, so a new mode in `EstadoModo` will not
   * compile until it has an entry here. `ids` arrive best first, and several entries turn that
   * position into a result.
   */
  [M in EstadoModo['modo']]: (ids: string[], equipos: string[], paso: number) => EstadoDe<M>
} = {
  clasico: () => ({ modo: 'clasico' }),
  // Progress drops with position and stays below 1, so `llegados` can be empty. With six people at
  // step 0, the first is at 0.6 and the third at 0.6 × (4/6)^1.2, about 0.37; step 1 lifts the
  // first to 0.83. Above twenty people the exponent falls to 0.4, which keeps more of the crowd
  // near the front.
  carrera: (ids, _, paso) => ({
    modo: 'carrera',
    meta: 4800,
    avance: Object.fromEntries(
      ids.map((id, i) => [id, (0.6 + 0.23 * paso) * (1 - i / ids.length) ** (ids.length > 20 ? 0.4 : 1.2)]),
    ),
    llegados: [],
  }),
  supervivencia: (ids, _, paso) => {
    // Three in ten fall, rounded down and taken from the end of `ids`: ten people lose the last
    // three, while three people lose nobody. Both slices cut at the same index, so nobody is in
    // both lists or in neither.
    const caen = paso ? Math.floor(ids.length * 0.3) : 0
    return {
      modo: 'supervivencia',
      vivos: ids.slice(0, ids.length - caen),
      eliminados: ids.slice(ids.length - caen).map(participanteId => ({ participanteId, indice: 0 })),
      rescateEnIndice: null,
      ganadores: null,
    }
  },
  // The two steps agree with each other: the rope goes from 26 to 42, and the last pull is that
  // difference, 16.
  tira_afloja: (_, [a = '', b = ''], paso) => ({
    modo: 'tira_afloja',
    equipos: [a, b],
    cuerda: paso ? 42 : 26,
    ultimoTiron: 16 * paso,
    ganador: null,
  }),
  duelos: (ids, _, paso) => {
    // Walks the whole list but yields a duel only at even indices, pairing each with its next
    // neighbour. With an odd count the last person has no rival and wins at once. Otherwise `a`
    // wins as soon as the round is no later than `paso`, so a full duel in round 2 stays
    // undecided.
    const emparejar = (quienes: string[], ronda: number): Duelo[] =>
      quienes.flatMap((a, i) => {
        const b = quienes[i + 1] ?? null
        const duelo = { id: `r${ronda}-${i / 2 + 1}`, ronda, a, b, tiempoA: null, tiempoB: null }
        return i % 2 ? [] : [{ ...duelo, ganador: ronda <= paso || !b ? a : null }]
      })
    // Five people give three first-round duels, the last without a rival. Taking `a` from each is
    // valid because round 1 is already won by `a` when the second round gets drawn. The three who
    // pass make two more duels, and log2 of 5 rounded up gives 3 rounds.
    const primera = emparejar(ids, 1)
    const pasan = primera.map(d => d.a)
    return {
      modo: 'duelos',
      cuadro: paso && pasan.length > 1 ? [...primera, ...emparejar(pasan, 2)] : primera,
      ronda: paso && pasan.length > 1 ? 2 : 1,
      rondas: Math.ceil(Math.log2(ids.length)),
      campeon: null,
    }
  },
  // The last row, from 18 on, stays empty. Cells 3, 10 and 17 are empty at step 0 and filled at
  // step 1, which is why they head `ultimos`; cell 8 already had an owner and is the stolen one.
  // The owner formula must be the same in both places, or a recent capture would name a team that
  // the board does not show there. With two teams, cell 10 gives 50 + 2 = 52, so the first team.
  conquista: (_, equipos, paso) => ({
    modo: 'conquista',
    ancho: 6,
    alto: 4,
    casillas: Array.from({ length: 24 }, (_, i) =>
      i > 17 || (i % 7 === 3 && !paso) ? null : (equipos[(i * 5 + (i >> 2)) % equipos.length] ?? null),
    ),
    ultimos: paso
      ? [3, 10, 17, 8].map((casilla, i) => ({
          casilla,
          equipoId: equipos[(casilla * 5 + (casilla >> 2)) % equipos.length] ?? '',
          robada: i === 3,
        }))
      : [],
    ganador: null,
  }),
  pulsador: () => ({
    modo: 'pulsador',
    etapa: 'armado',
    turno: null,
    bloqueados: [],
    acertante: null,
    turnoTerminaEn: null,
  }),
  // Each distance must match its value: 1970 is 1 away from 1969, 1971 is 2 away, and so on in the
  // order of `ids`.
  mas_cercano: (ids, _, paso) => ({
    modo: 'mas_cercano',
    correcto: paso ? 1969 : null,
    ultimaRonda: paso
      ? ids.map((participanteId, i) => ({ participanteId, valor: 1970 + i, distancia: 1 + i, puntos: 0 }))
      : [],
  }),
  apuesta: (ids, _, paso) => ({
    modo: 'apuesta',
    abierta: false,
    maxPorcentaje: 50,
    minimo: 100,
    apuestas: {},
    saldoUltima: paso
      ? Object.fromEntries(ids.map((id, i) => [id, [2400, 1500, 1100, 650, 300, -200][i] ?? -200]))
      : {},
  }),
  // At step 1 the leader reaches 7 and the fifth person 4. From index 5 on, multiples of three
  // drop from 3 to 0 and the others climb from 1 to 2. `derrumbes` repeats that same condition, so
  // whoever is listed there is at height 0.
  torre: (ids, _, paso) => ({
    modo: 'torre',
    alturas: Object.fromEntries(
      ids.map((id, i) => [id, i < 5 ? 6 + paso - Math.min(i, 3) : i % 3 ? 1 + paso : 3 - 3 * paso]),
    ),
    record: {},
    derrumbes: paso ? ids.filter((_, i) => i >= 5 && i % 3 === 0) : [],
  }),
  dibuja_vota: () => ({ modo: 'dibuja_vota', etapa: 'votando', dibujos: [], votosEmitidos: 0 }),
}

function vistaDe(escena: Escena) {
  const { modo, n, fase = 'marcador', equipos: cuantos, apodos = APODOS, puntos } = escena
  const { ambiente, tema, juego, vista } = escena
  // An explicit `equipos`, even 0, wins over the default; only the two modes played between teams
  // get 2 by themselves.
  const conEquipos = cuantos ?? (modo === 'tira_afloja' || modo === 'conquista' ? 2 : 0)
  const equipos = EQUIPOS_VUPA.slice(0, conEquipos)
  // Points fall by ten per person, so without `puntos` there are no ties and the first is the
  // leader. With no teams, `i % 0` is NaN, the lookup finds nothing and `equipoId` ends up null.
  const participantes = Array.from({ length: n }, (_, i) => ({
    id: `p${i}`,
    apodo: apodos[i] ?? `Persona ${i + 1}`,
    avatar: CARAS[i % CARAS.length] as string,
    equipoId: equipos[i % conEquipos]?.id ?? null,
    puntos: puntos ? (puntos === 'iguales' ? 3300 : 0) : (n - i) * 10,
    racha: 0,
    conectado: true,
    insignias: [],
  }))
  const marcador = puestos(participantes, p => -p.puntos)
  // A team scores the average of its members, not the sum, so uneven teams compare fairly. Four
  // people in two teams have 40, 30, 20 and 10, which gives 30 and 20. The `|| 1` keeps a team
  // without members at 0 instead of NaN.
  const porEquipos = equipos.map(equipo => {
    const suyos = participantes.filter(p => p.equipoId === equipo.id)
    const suma = suyos.reduce((total, p) => total + p.puntos, 0)
    return { equipo, puntos: Math.round(suma / (suyos.length || 1)), miembros: suyos.length }
  })
  const ids = participantes.map(p => p.id)
  const idsEquipos = equipos.map(e => e.id)
  const presentacion = nuevaPresentacion('reto', ambiente)
  // Without a theme the index is -1, which no array element has, so `marca` stays undefined and
  // the spread below adds nothing.
  const marca = TEMAS_GALERIA[tema ?? -1]?.marca
  const d = { ...nuevaDiapositiva('eleccion'), titulo: '¿Qué planeta gira tumbado alrededor del Sol?' }
  // Order matters in the spreads: `juego` overrides fields of the invented game, and `vista`,
  // being last, overrides anything, including the whole `juego`. The double cast turns off type
  // checking, so a field added to `VistaPresentador` will not be flagged here.
  return {
    pin: '482913',
    urlUnirse: 'http://192.168.1.20:3000/unirse',
    modo: 'en_vivo',
    presentacion: {
      ...presentacion,
      ajustes: { ...presentacion.ajustes, ...(marca && { marca }) },
      diapositivas: [d, d, d],
    },
    fase,
    indice: 0,
    diapositiva: d,
    ahora: 0,
    abiertaEn: null,
    terminaEn: null,
    participantes,
    equipos,
    respondidas: 2,
    faltan: Math.max(0, participantes.length - 2),
    resultados: null,
    marcador: marcador.map(([p, posicion]) => ({ ...p, participanteId: p.id, posicion, cambio: 0 })),
    marcadorEquipos: puestos(porEquipos, f => -f.puntos).map(([f, posicion]) => ({ ...f, posicion })),
    preguntas: [],
    siguiente: { nombre: 'Pregunta 2' },
    juego: { ...PARTIDAS[modo](ids, idsEquipos, fase === 'pregunta' ? 0 : 1), ...juego },
    ...vista,
  } as unknown as VistaPresentador
}

/** Lo que la pantalla ha pedido a la sala. */
const pedidos: string[] = []
const raiz = createRoot(document.body)
/**
 * `flushSync` commits the render before returning, so whoever calls it can measure straight away.
 * The key decides between a fresh mount and an update: scenes with equal mode and count share it
 * even without `sala`, and then React keeps the component's state.
 */
const mostrar = (escena: Escena) =>
  flushSync(() =>
    raiz.render(
      <PantallaProyeccion
        key={escena.sala ?? `${escena.modo} ${escena.n}`}
        vista={vistaDe(escena)}
        recibidoEn={0}
        enviar={async evento => {
          pedidos.push(evento)
          return null as never
        }}
      />,
    ),
  )

/** Una tras otra, y lo que en cada una está mal puesto. */
async function barrer(escenas: Escena[], menor: number) {
  const quejas: string[] = []
  for (const escena of escenas) {
    mostrar(escena)
    // Three turns of the timer queue let effects and zero-delay timers run, and render again,
    // before anything is measured.
    for (let vez = 0; vez < 3; vez++) await new Promise(r => setTimeout(r))
    const { fase, n, equipos, puntos, ambiente } = escena
    // Each complaint carries the scene it came from. `join` writes undefined values as nothing, so
    // gaps in the prefix are options the scene did not set.
    quejas.push(...malPuesto(menor).map(q => `${[fase, n, equipos, puntos, ambiente].join(' ')}: ${q}`))
  }
  return quejas
}
// The functions live in the page, so the test can only reach them as globals through the browser.
Object.assign(window, { mostrar, pedidos, barrer })
