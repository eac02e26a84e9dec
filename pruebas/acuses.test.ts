/** Lo que se acusó está guardado: cada petición, y lo que queda de ella si el servidor muere nada más contestar. */
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import type { InformeSesion } from '#shared/informes'
import type { Evento } from '#shared/peticiones'
import type { AjustesPresentacion } from '#shared/presentaciones'
import type { ResultadosDe } from '#shared/resultados'
import type { Acuse } from '#shared/sesion'
import { csvSesion } from '../server/csv/sesion'
import type { BaseDatos } from '../server/db/base-datos'
import { informeSesion } from '../server/informes/sesion'
import { comoEnSala, DIAPOSITIVAS, RONDAS } from './rondas'
import { abrirServidor, type Servidor } from './servidor'

let servidor: Servidor
beforeAll(async () => {
  servidor = await abrirServidor()
})
afterAll(() => servidor?.cerrar())

const BIEN = { ok: true }
const IMAGEN = `data:image/png;base64,${'A'.repeat(12_000)}`
const busquedaConFoto = (d: Diapositiva): Diapositiva =>
  d.tipo === 'busqueda' ? { ...d, pistas: d.pistas.map(p => ({ ...p, caza: 'foto' })) } : d

/** Una sala con Ana y Leo dentro y la primera de esas diapositivas ya abierta. */
async function sala(
  ids: string[],
  datos: { ajustes?: Partial<AjustesPresentacion>; grupo?: string } = {},
  d = DIAPOSITIVAS,
) {
  const abierta = await servidor.presentar(
    ids.flatMap(id => d.find(x => x.id === id) ?? []),
    datos,
  )
  const [ana, leo] = [await abierta.entrar('Ana'), await abierta.entrar('Leo')]
  const { presenta, orden, abrirRespuestas } = abierta
  expect(await orden('empezar')).toEqual(BIEN)
  await abrirRespuestas()
  await vi.waitFor(() => expect(presenta.vista.fase).toBe('pregunta'))
  /** Lo que ve quien presenta, cuando ya lo ve. */
  const resultados = <T extends 'notas' | 'fotos' | 'palabras' | 'textos' | 'busqueda'>(
    tipo: T,
    listos: (r: ResultadosDe<T>) => unknown,
  ) =>
    vi.waitFor(() => {
      const r = presenta.vista.resultados
      if (r?.tipo !== tipo || !listos(r as ResultadosDe<T>)) throw new Error(`Aún no hay ${tipo}.`)
      return r as ResultadosDe<T>
    })
  const responden = async (diapositivaId: string, ...respuestas: object[]) => {
    for (const [i, respuesta] of respuestas.entries())
      expect(await [ana, leo][i]?.pide('responder', { diapositivaId, respuesta })).toEqual(BIEN)
  }
  return { ...abierta, ana, leo, resultados, responden, sesionId: presenta.vista.sesionId }
}
type Sala = Pick<Awaited<ReturnType<typeof sala>>, 'sesionId' | 'orden'>

interface Guardado {
  db: BaseDatos
  informe: InformeSesion
  csv: string
}
/** La sala, la petición y lo que tiene que quedar de ella. */
type Caso = () => Promise<[Sala, () => Promise<Acuse>, (guardado: Guardado) => void]>

const enInforme =
  (resultados: object, i = 0) =>
  ({ informe }: Guardado) =>
    expect(informe.diapositivas[i]?.resultados).toMatchObject(resultados)
const puntosDe = ({ informe }: Guardado) => Object.fromEntries(informe.marcador.map(f => [f.apodo, f.puntos]))

const puntosAl =
  (orden: string): Caso =>
  async () => {
    const s = await sala(['quiz'])
    await s.responden('quiz', { tipo: 'verdadero_falso', valor: true })
    return [
      s,
      () => s.orden(orden),
      lo => {
        expect(puntosDe(lo)).toEqual({ Ana: expect.any(Number), Leo: 0 })
        expect(puntosDe(lo).Ana).toBeGreaterThan(0)
        expect(lo.csv).toContain(`Verdadero (✔ +${puntosDe(lo).Ana})`)
      },
    ]
  }

/** Ana tiene una foto con el voto de Leo. */
async function fotoVotada() {
  const s = await sala(['foto', 'contenido'])
  await s.responden('foto', { tipo: 'foto', imagen: IMAGEN })
  await s.orden('siguiente')
  const { fotos } = await s.resultados('fotos', r => r.etapa === 'votando')
  return { ...s, votar: () => s.leo.pide('votarFoto', { fotoId: fotos[0]?.id }) }
}
const premiosAl =
  (orden: string): Caso =>
  async () => {
    const s = await fotoVotada()
    await s.votar()
    return [s, () => s.orden(orden), lo => expect(puntosDe(lo)).toEqual({ Ana: 1100, Leo: 0 })]
  }

/** Ana tiene una nota en la pizarra. */
async function pizarra(ajustes = {}) {
  const s = await sala(['pizarra'], { ajustes })
  await s.responden('pizarra', { tipo: 'pizarra', notas: [{ texto: 'Hola', x: 0, y: 0 }] })
  const { notas, pendientes = [] } = await s.resultados('notas', r => r.notas.length || r.pendientes?.length)
  return { ...s, notaId: notas[0]?.id ?? pendientes[0]?.id }
}
async function notaVotada() {
  const s = await pizarra()
  await s.orden('siguiente')
  await s.resultados('notas', r => r.etapa === 'votando')
  return { ...s, votar: () => s.leo.pide('votarNota', { notaId: s.notaId }) }
}

/** De dos textos se aprueba el primero y se rechaza el segundo. */
const decidir =
  (id: string, [uno, dos]: [object, object], queda: object): Caso =>
  async () => {
    const s = await sala([id], { ajustes: { modoSeguro: true } })
    await s.responden(id, uno, dos)
    const r = await s.resultados(id === 'nube' ? 'palabras' : 'textos', x => x.pendientes?.length === 2)
    const [bueno, malo] = r.pendientes ?? []
    expect(await s.orden('moderarTexto', { textoId: bueno?.id, aprobar: true })).toEqual(BIEN)
    return [s, () => s.orden('moderarTexto', { textoId: malo?.id, aprobar: false }), enInforme(queda)]
  }

const preguntas = ({ db }: Pick<Guardado, 'db'>, { sesionId }: Sala) =>
  db.db.prepare('SELECT texto, votos, estado FROM preguntas_publico WHERE sesion_id = ?').all(sesionId)
async function conPregunta() {
  const s = await sala(['preguntas'])
  await s.ana.pide('preguntar', { texto: '¿Y luego?' })
  const preguntaId = await vi.waitFor(() => {
    const [pregunta] = s.presenta.vista.preguntas
    if (!pregunta) throw new Error('Aún no se ve.')
    return pregunta.id
  })
  return { ...s, preguntaId }
}

const acabar =
  (orden: string): Caso =>
  async () => {
    const s = await sala(['sondeo'])
    await s.responden('sondeo', { tipo: 'sondeo', opciones: ['a'] })
    return [
      s,
      () => s.orden(orden),
      lo => {
        expect(lo.informe).toMatchObject({ terminadaEn: expect.any(String), participantes: 2 })
        enInforme({ conteo: { a: 1, b: 0 } })(lo)
      },
    ]
  }

/** De cada petición, lo que promete que dure; o por qué no promete nada. */
const PROMESAS: Record<Evento, string | Record<string, Caso>> = {
  'presentador:crear': {
    'la sesión en el historial': async () => {
      const s = {} as Sala
      const crear = async () => {
        const { acuse, orden } = await servidor.presentar(DIAPOSITIVAS)
        Object.assign(s, acuse, { orden })
        return acuse
      }
      return [
        s,
        crear,
        ({ informe }) => expect(informe).toMatchObject({ titulo: 'Prueba', participantes: 0 }),
      ]
    },
  },
  'presentador:unirse': 'solo mira',
  'mando:unirse': 'solo mira',
  'presentador:entera': 'solo mira',
  'presentador:empezar': 'en qué diapositiva está la sala muere con ella',
  'presentador:siguiente': {
    'los puntos de la pregunta que cierra': puntosAl('siguiente'),
    'los premios de las fotos': premiosAl('siguiente'),
    'el podio en la liga': async () => {
      const grupo = 'Liga de 2.º B'
      const s = await sala(['quiz'], { grupo, ajustes: { marcadorEntrePreguntas: false } })
      await s.responden('quiz', { tipo: 'verdadero_falso', valor: true })
      await s.orden('siguiente')
      const podio = [{ apodo: 'Ana', ganador: 1 }, { apodo: 'Leo' }]
      const enLiga = (db: BaseDatos) => [...db.sesionesEnLiga()].flatMap(l => db.aportadoALiga(l.sesionId))
      return [s, () => s.orden('siguiente'), ({ db }) => expect(enLiga(db)).toMatchObject(podio)]
    },
    'los resultados al cerrar': acabar('siguiente'),
  },
  'presentador:cerrarVotacion': { 'los premios de las fotos': premiosAl('cerrarVotacion') },
  'presentador:anterior': 'en qué diapositiva está la sala muere con ella',
  'presentador:revelar': { 'los puntos de la pregunta': puntosAl('revelar') },
  'presentador:terminar': { 'los resultados': acabar('terminar') },
  'presentador:ir': 'en qué diapositiva está la sala muere con ella',
  'presentador:bloquear': 'sin sala no hay puerta',
  'presentador:expulsar': {
    'sin esa persona ni sus votos': async () => {
      const s = await notaVotada()
      await s.votar()
      return [
        s,
        () => s.orden('expulsar', { participanteId: s.leo.id }),
        lo => {
          expect(Object.keys(puntosDe(lo))).toEqual(['Ana'])
          expect(lo.csv).not.toContain('Leo')
          enInforme({ notas: [{ votos: 0 }] })(lo)
        },
      ]
    },
  },
  'presentador:moderarPregunta': {
    'su estado': async () => {
      const { preguntaId, ...s } = await conPregunta()
      return [
        s,
        () => s.orden('moderarPregunta', { preguntaId, estado: 'respondida' }),
        lo => expect(preguntas(lo, s)).toMatchObject([{ estado: 'respondida' }]),
      ]
    },
  },
  'presentador:ocultarResultados': 'es de la pantalla grande',
  'presentador:cerrarRespuestas': 'sin sala nadie responde',
  'presentador:borrarResultados': {
    'que ya no están': async () => {
      const s = await sala(['sondeo'])
      await s.responden('sondeo', { tipo: 'sondeo', opciones: ['a'] })
      return [s, () => s.orden('borrarResultados'), enInforme({ conteo: { a: 0, b: 0 } })]
    },
  },
  'presentador:moderarTexto': {
    'lo decidido de una nube': decidir(
      'nube',
      [
        { tipo: 'nube', palabras: ['mar'] },
        { tipo: 'nube', palabras: ['grosería'] },
      ],
      { palabras: [{ texto: 'mar', veces: 1 }] },
    ),
    'lo decidido de las respuestas abiertas': decidir(
      'abierta',
      [
        { tipo: 'abierta', texto: 'Bien' },
        { tipo: 'abierta', texto: 'Grosería' },
      ],
      { textos: [{ texto: 'Bien' }] },
    ),
    'lo decidido de una nota': async () => {
      const { notaId, ...s } = await pizarra({ modoSeguro: true })
      return [s, () => s.orden('moderarTexto', { textoId: notaId, aprobar: false }), enInforme({ notas: [] })]
    },
  },
  'presentador:fusionarPalabras': {
    'las dos como una': async () => {
      const s = await sala(['nube'])
      await s.responden('nube', { tipo: 'nube', palabras: ['coche'] }, { tipo: 'nube', palabras: ['auto'] })
      const diapositivaId = 'nube'
      return [
        s,
        () => s.orden('fusionarPalabras', { diapositivaId, de: 'auto', en: 'coche' }),
        enInforme({ palabras: [{ texto: 'coche', veces: 2 }] }),
      ]
    },
  },
  'presentador:moverNota': {
    'dónde está': async () => {
      const { notaId, ...s } = await pizarra()
      return [
        s,
        () => s.orden('moverNota', { notaId, x: 1, y: 0.5 }),
        enInforme({ notas: [{ x: 1, y: 0.5 }] }),
      ]
    },
  },
  'presentador:grupoNotas': {
    'el grupo': async () => {
      const s = await pizarra()
      return [
        s,
        () => s.orden('grupoNotas', { nombre: 'Saludos' }),
        enInforme({ grupos: [{ nombre: 'Saludos' }] }),
      ]
    },
  },
  'presentador:validarFoto': {
    'lo decidido de una foto y sus puntos': async () => {
      const validadas = DIAPOSITIVAS.map(d =>
        d.tipo === 'foto' ? { ...d, ganar: 'validacion' as const } : d,
      )
      const s = await sala(['foto'], {}, validadas)
      await s.responden('foto', { tipo: 'foto', imagen: IMAGEN })
      const { fotos } = await s.resultados('fotos', r => r.fotos.length)
      return [
        s,
        () => s.orden('validarFoto', { fotoId: fotos[0]?.id, aprobar: true }),
        lo => {
          expect(puntosDe(lo).Ana).toBeGreaterThan(0)
          enInforme({ fotos: [{ estado: 'aprobada' }] })(lo)
        },
      ]
    },
    'la pista que caza': async () => {
      const s = await sala(['busqueda'], {}, DIAPOSITIVAS.map(busquedaConFoto))
      await s.responden('busqueda', { tipo: 'busqueda', pistaId: 'k1', imagen: IMAGEN })
      const { fotos } = await s.resultados('busqueda', r => r.fotos?.length)
      return [
        s,
        () => s.orden('validarFoto', { fotoId: fotos?.[0]?.id, aprobar: true }),
        lo => {
          expect(puntosDe(lo)).toEqual({ Ana: 100, Leo: 0 })
          expect(lo.csv).toContain('Pistas: k1 (100 pts)')
        },
      ]
    },
  },

  'participante:unirse': {
    'quién es': async () => {
      const s = await sala(['contenido'])
      const entrar = async () => ({ ok: Boolean(await s.entrar('Eva')) }) as Acuse
      return [s, entrar, lo => expect(Object.keys(puntosDe(lo))).toEqual(['Ana', 'Leo', 'Eva'])]
    },
  },
  'participante:volver': 'solo mira',
  'participante:entera': 'solo mira',
  'participante:responder': Object.fromEntries(
    RONDAS.flatMap(({ d, respuestas, resultados }): [string, Caso][] => {
      if (!respuestas) return []
      const caso: Caso = async () => {
        const s = await sala([d.id])
        const enPantalla = s.presenta.vista.diapositiva as Diapositiva
        const codigo = enPantalla.tipo === 'busqueda' && { codigo: enPantalla.pistas[0]?.codigo }
        const [una, otra] = respuestas.map(r =>
          comoEnSala({ tipo: d.tipo, ...r, ...codigo }, enPantalla),
        ) as [object, object]
        await s.responden(d.id, una)
        const queda = comoEnSala(resultados?.(s.ana.id, s.leo.id) ?? {}, enPantalla)
        return [
          s,
          () => s.leo.pide('responder', { diapositivaId: d.id, respuesta: otra }),
          lo => {
            expect(lo.informe.diapositivas[0]).toMatchObject({ respuestas: 2 })
            enInforme(queda)(lo)
          },
        ]
      }
      return [[`su respuesta (${d.id})`, caso]]
    }),
  ),
  'participante:elegir': 'lo elegido cuenta al cerrar la pregunta',
  'participante:reaccionar': 'se ve y se va',
  'participante:preguntar': {
    'la pregunta': async () => {
      const s = await sala(['preguntas'])
      const pregunta = { texto: '¿Y luego?', votos: 0, estado: 'visible' }
      return [s, () => s.ana.pide('preguntar', pregunta), lo => expect(preguntas(lo, s)).toEqual([pregunta])]
    },
  },
  'participante:votarPregunta': {
    'el voto': async () => {
      const { preguntaId, ...s } = await conPregunta()
      return [
        s,
        () => s.leo.pide('votarPregunta', { preguntaId }),
        lo => expect(preguntas(lo, s)).toMatchObject([{ votos: 1 }]),
      ]
    },
  },
  'participante:comodin': 'vale para la pregunta abierta',
  'participante:siguiente': 'por dónde va cada cual muere con la sala',
  'participante:pulsar': 'da el turno de la pregunta abierta',
  'participante:apostar': 'se cobra al cerrar la pregunta',
  'participante:votarDibujo': 'se paga al cerrar la votación',
  'participante:votarNota': {
    'el voto': async () => {
      const s = await notaVotada()
      return [s, s.votar, enInforme({ notas: [{ votos: 1 }] })]
    },
  },
  'participante:verNotas': 'es lo que enseña un móvil',
  'participante:votarFoto': {
    'el voto': async () => {
      const s = await fotoVotada()
      return [s, s.votar, enInforme({ fotos: [{ votos: 1 }] })]
    },
  },
}

/** Las que nuestras páginas repiten, o la persona por ellas, cuando se pierde el acuse: cuentan una vez. */
test('lo repetido con la misma marca cuenta una vez', async () => {
  const intento = 'una-marca-cualquiera'
  const s = await sala(['pizarra', 'contenido'], { ajustes: { preguntasAbiertas: true } })
  const nota = { tipo: 'pizarra', notas: [{ texto: 'Hola', x: 0, y: 0 }] }
  for (const _ of [1, 2]) {
    expect(await s.ana.pide('responder', { diapositivaId: 'pizarra', respuesta: nota, intento })).toEqual(
      BIEN,
    )
    expect(await s.leo.pide('preguntar', { texto: '¿Y luego?', intento })).toEqual(BIEN)
    const eva = { pin: s.pin, apodo: 'Eva', intento }
    expect(await servidor.pantalla().pedir('participante:unirse', eva)).toMatchObject(BIEN)
  }
  const { presentacion } = s.presenta.vista
  const nueva = { presentacionId: presentacion.id, intento }
  const [una, otra] = [1, 2].map(() => servidor.pantalla().pedir('presentador:crear', nueva))
  expect(await una).toEqual(await otra)
  await servidor.trasMorir(async db => {
    const informe = await informeSesion(db, s.sesionId)
    expect(informe).toMatchObject({ participantes: 3, diapositivas: [{ resultados: { notas: [{}] } }] })
    expect(preguntas({ db }, s)).toHaveLength(1)
    expect([...db.historial({ presentacionId: presentacion.id })]).toHaveLength(2)
  })
})

/**
 * Quién no encontró ninguna pista, y a qué hora las demás, solo lo sabe la sala. Copiado, porque los dibujos se leen al
 * mirarlos.
 */
const respondido = (informe: InformeSesion | null) =>
  structuredClone(
    informe?.diapositivas.map(d => (d.resultados.tipo === 'busqueda' ? d.resultados.pistas : d)),
  )

describe.each(Object.entries(PROMESAS).filter(([, casos]) => typeof casos !== 'string'))(
  '%s guarda',
  (_, casos) => {
    test.each(Object.entries(casos as Record<string, Caso>))('%s', async (_, preparar) => {
      const [s, pedir, comprobar] = await preparar()
      expect(await pedir()).toMatchObject(BIEN)
      const muerta = await servidor.trasMorir(async db => {
        const [informe, csv] = [await informeSesion(db, s.sesionId), await csvSesion(db, s.sesionId)]
        expect([...db.historial()].map(h => h.sesionId)).toContain(s.sesionId)
        if (!informe || !csv) throw new Error('La sesión no está.')
        comprobar({ db, informe, csv })
        return respondido(informe)
      })
      // Cerrarla como es debido no enseña nada que no estuviera ya.
      await s.orden('terminar')
      const cerrada = await servidor.trasMorir(async db => respondido(await informeSesion(db, s.sesionId)))
      expect(muerta).toEqual(cerrada)
    })
  },
)
