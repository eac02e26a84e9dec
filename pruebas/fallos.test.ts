/** Lo que se rompe alrededor de una sala: móviles que se caen, un disco que no guarda, el proceso que muere. */
import { once } from 'node:events'
import Sqlite from 'better-sqlite3'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { abrirBaseDatos } from '../server/db/base-datos'
import { informeSesion } from '../server/informes/sesion'
import { DIAPOSITIVAS } from './rondas'
import { abrirServidor, type Servidor } from './servidor'

let servidor: Servidor
beforeAll(async () => {
  servidor = await abrirServidor()
})
afterAll(() => servidor?.cerrar())

const BIEN = { ok: true }
const esperar = (comprobar: () => void) => vi.waitFor(comprobar, { interval: 2 })
const elegir = (...ids: string[]) => ids.flatMap(id => DIAPOSITIVAS.filter(d => d.id === id))
const ACIERTO = { diapositivaId: 'quiz', respuesta: { tipo: 'verdadero_falso', valor: true } }

test('quien se cae en cualquier momento vuelve a donde estaba', async () => {
  // Apostar da diez segundos antes de cada pregunta: para caerse en ellos, tres son pocos.
  const juego = 'apuesta'
  const sala = await servidor.presentar(elegir('sondeo', 'quiz'), { juego })
  const { acuse, pin, presenta, orden, abrirRespuestas, entrar } = sala
  const { tokenPresentador } = acuse as Record<string, unknown>
  const [ana, leo] = [await entrar('Ana'), await entrar('Leo')]
  const sinHora = ({ ahora: _, ...vista }: { ahora: number }) => vista

  /** La vista de ahora mismo. */
  async function alDia(pantalla: typeof ana | typeof presenta, quien: string) {
    await pantalla.pedir(`${quien}:entera`, { pin })
    const desde = pantalla.eventos.lastIndexOf(`${quien}:entera`)
    await esperar(() => expect(pantalla.eventos.indexOf(`${quien}:vista`, desde)).toBeGreaterThan(desde))
    return sinHora(pantalla.vista)
  }
  /** Se cortan de golpe el móvil de Ana y la pantalla grande, y vuelven por otra conexión. */
  async function caerse(fase: string) {
    for (const [pantalla, quien, vuelta, token] of [
      [ana, 'participante', 'volver', { tokenParticipante: ana.token }],
      [presenta, 'presentador', 'unirse', { tokenPresentador }],
    ] as const) {
      const antes = await alDia(pantalla, quien)
      expect(antes).toMatchObject({ fase })
      const deVuelta = new Promise<void>(resolver => pantalla.socket.once('connect', resolver))
      pantalla.socket.io.engine.close()
      await deVuelta
      expect(await pantalla.pedir(`${quien}:${vuelta}`, { pin, ...token })).toEqual(BIEN)
      await esperar(() => expect(sinHora(pantalla.vista)).toEqual(antes))
    }
  }

  await caerse('sala')
  await orden('empezar')
  await ana.pide('responder', { diapositivaId: 'sondeo', respuesta: { tipo: 'sondeo', opciones: ['a'] } })
  await caerse('pregunta')
  await orden('siguiente')
  await caerse('preparacion')
  // Recién vuelta es otra pantalla: si pide un paso justo detrás del último, es el mismo.
  await esperar(async () => {
    await abrirRespuestas(1)
    expect(presenta.vista.fase).toBe('pregunta')
  })
  await caerse('pregunta')
  expect(await ana.pide('responder', ACIERTO)).toEqual(BIEN)
  await caerse('pregunta')
  expect(await ana.pide('responder', ACIERTO)).toMatchObject({ error: 'ya_respondida' })
  await leo.pide('responder', ACIERTO)
  for (const fase of ['resultados', 'marcador', 'podio']) {
    await caerse(fase)
    expect(ana.vista.yo.puntos).toBeGreaterThan(0)
    await orden('siguiente')
  }
  await esperar(() => expect(ana.eventos.at(-1)).toBe('participante:fuera'))
})

test('si el disco falla a una sala, sigue o lo dice; las demás ni se enteran, y luego se guarda lo debido', async () => {
  const [rota, sana] = await Promise.all([1, 2].map(() => servidor.presentar(elegir('quiz'))))
  if (!rota || !sana) throw new Error('Faltan salas')
  const { sesionId } = rota.presenta.vista
  const archivo = new Sqlite(servidor.rutaDb, { timeout: 5000 })
  const TABLAS = ['participantes', 'respuestas', 'resultados_finales']
  const HECHOS = ['INSERT', 'UPDATE']
  const averiar = (id = sesionId) => {
    for (const tabla of TABLAS)
      for (const hecho of HECHOS)
        archivo.exec(`CREATE TRIGGER averia_${tabla}_${hecho} BEFORE ${hecho} ON ${tabla}
          WHEN NEW.sesion_id = '${id}' BEGIN SELECT RAISE(ABORT, 'disco lleno'); END`)
  }
  const reparar = () => {
    for (const tabla of TABLAS)
      for (const hecho of HECHOS) archivo.exec(`DROP TRIGGER averia_${tabla}_${hecho}`)
  }
  const FALLO = 'Algo ha fallado en Velmot. Inténtalo de nuevo.'

  const ana = await rota.entrar('Ana')
  averiar()
  await expect(rota.entrar('Leo')).rejects.toThrow(FALLO)
  const eva = await sana.entrar('Eva')
  reparar()
  const leo = await rota.entrar('Leo')

  for (const { orden, abrirRespuestas } of [rota, sana]) {
    await orden('empezar')
    await abrirRespuestas()
  }
  expect(await ana.pide('responder', ACIERTO)).toEqual(BIEN)
  averiar()
  expect(await leo.pide('responder', ACIERTO)).toEqual({ ok: false, error: 'error_interno', mensaje: FALLO })
  await esperar(() =>
    expect(servidor.quejas()).toContain(`Error en «participante:responder» de la sala ${rota.pin}:`),
  )
  expect(await eva.pide('responder', ACIERTO)).toEqual(BIEN)
  expect(await rota.orden('revelar')).toEqual(BIEN)
  await esperar(() =>
    expect(ana.vista).toMatchObject({ fase: 'resultados', miResultado: { correcta: true } }),
  )
  await esperar(() =>
    expect(servidor.quejas()).toContain(`La sala ${rota.pin} no ha podido guardar «puntos de quiz»`),
  )
  reparar()

  expect(await rota.orden('terminar')).toEqual(BIEN)
  const guardados = archivo.prepare(
    'SELECT apodo, puntos FROM participantes WHERE sesion_id = ? ORDER BY apodo',
  )
  expect(guardados.all(sesionId)).toEqual([
    { apodo: 'Ana', puntos: ana.vista.yo.puntos },
    { apodo: 'Leo', puntos: 0 },
  ])

  // Una sala que no puede guardar su cierre se cierra igual, y lo dice.
  averiar(sana.presenta.vista.sesionId)
  expect(await sana.orden('terminar')).toMatchObject({ mensaje: FALLO })
  await esperar(() =>
    expect(eva.llegadas.at(-1)).toEqual(['participante:fuera', { motivo: 'sesion_cerrada' }]),
  )
  reparar()
  archivo.close()
})

test('muere en mitad de una pregunta: lo que acusó está guardado', async () => {
  const { presenta, orden, abrirRespuestas, entrar } = await servidor.presentar(
    elegir('pizarra', 'foto', 'quiz'),
  )
  const moviles = await Promise.all(Array.from({ length: 60 }, (_, i) => entrar(`Móvil ${i}`)))
  const acusadas: string[] = []
  const responden = (datos: { diapositivaId: string; respuesta: object }) =>
    moviles.map(async ({ id, pide }) => {
      const acuse = await pide('responder', datos)
      if (acuse.ok) acusadas.push(`${id} ${datos.diapositivaId}`)
    })
  await orden('empezar')
  const notas = [{ texto: 'Hola', x: 0.5, y: 0.5 }]
  await Promise.all(responden({ diapositivaId: 'pizarra', respuesta: { tipo: 'pizarra', notas } }))
  await esperar(() => expect(presenta.vista.resultados).toMatchObject({ notas: moviles.map(() => ({})) }))
  const { resultados: pizarra } = presenta.vista
  const notaId = pizarra?.tipo === 'notas' && pizarra.notas[0]?.id
  const { grupoId } = (await orden('grupoNotas', { nombre: 'Saludos' })) as Record<string, unknown>
  expect(await orden('moverNota', { notaId, x: 0.2, y: 0.2, grupoId })).toEqual(BIEN)
  await orden('ir', { indice: 1 })
  const imagen = `data:image/png;base64,${'A'.repeat(12_000)}`
  await Promise.all(responden({ diapositivaId: 'foto', respuesta: { tipo: 'foto', imagen } }))
  await orden('revelar')
  await esperar(() => expect(presenta.vista.resultados).toMatchObject({ etapa: 'votando' }))
  const { resultados } = presenta.vista
  const fotos = resultados?.tipo === 'fotos' ? resultados.fotos : []
  const votan = moviles.map(({ pide }, i) =>
    pide('votarFoto', { fotoId: fotos.find(f => f.apodo === `Móvil ${(i + 1) % 60}`)?.id }),
  )
  expect(await Promise.all(votan)).toEqual(moviles.map(() => BIEN))
  await orden('siguiente')
  await orden('ir', { indice: 2 })
  await abrirRespuestas(2)
  void responden(ACIERTO)
  await esperar(() => expect(acusadas.length).toBeGreaterThan(140))
  servidor.proceso.kill('SIGKILL')
  await once(servidor.proceso, 'exit')

  const db = abrirBaseDatos(servidor.rutaDb)
  const guardadas = db.respuestas(presenta.vista.sesionId)
  const personas = [...db.participantes(presenta.vista.sesionId)]
  const informe = await informeSesion(db, presenta.vista.sesionId)
  db.cerrar()
  const enPizarra = informe?.diapositivas[0]?.resultados
  expect(enPizarra).toMatchObject({ grupos: [{ id: grupoId, nombre: 'Saludos' }] })
  expect(enPizarra?.tipo === 'notas' && enPizarra.notas.filter(n => n.grupoId)).toMatchObject([
    { id: notaId, grupoId },
  ])
  expect(guardadas.map(r => `${r.participanteId} ${r.diapositivaId}`)).toEqual(
    expect.arrayContaining(acusadas),
  )
  // Cada foto tiene su voto, y su autor los puntos que dice la foto.
  const premios = guardadas.flatMap(({ respuesta: r, ...fila }) =>
    r.tipo === 'foto' ? { ...r, ...fila } : [],
  )
  expect(premios.map(r => r.fotos?.[0]?.votos)).toEqual(moviles.map(() => 1))
  for (const r of premios) {
    expect(r.puntos).toBeGreaterThan(0)
    expect(r.fotos?.[0]?.puntos).toBe(r.puntos)
    expect(personas.find(p => p.id === r.participanteId)?.puntos).toBeGreaterThanOrEqual(r.puntos)
  }
})
