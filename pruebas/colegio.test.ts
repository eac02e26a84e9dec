/** Una mañana de colegio, entera: seiscientas personas detrás de una sola dirección, y a nadie se le niega nada. */
import { expect, onTestFinished, test, vi } from 'vitest'
import { navegadorEn } from '../server/api/peticiones-de-prueba'
import { publico } from '../server/sesiones/pantallas-de-prueba'
import { quiz } from '../server/sesiones/sala-de-prueba'
import { arrancar } from './servidor'

const DOCENTES = 40
const CLASES = 5
const ALUMNOS = 120

const desde = (ip: string) => ({ host: 'velmot.test', 'x-forwarded-for': ip })
const COLEGIO = desde('203.0.113.1')

const imagen = (bytes: number) => `data:image/png;base64,${'A'.repeat(bytes)}`
const DEBERES = [
  { id: 'casa', tipo: 'dibujo', titulo: 'Tu casa', consigna: '', tiempo: null, puntos: 0 } as const,
  quiz('fin'),
]
const CAZA = {
  id: 'caza',
  tipo: 'foto',
  titulo: '',
  reto: 'Algo azul',
  ganar: 'votos',
  maxFotos: 1,
  tiempo: null,
  puntos: 0,
} as const
const PREGUNTAS = [quiz('una', { tiempo: 600 }), quiz('otra', { tiempo: 600 }), CAZA]
/** Siete megas: de las salas que abre una misma persona, en este servidor caben cinco así. */
const CON_FOTOS = [
  ...PREGUNTAS,
  ...Array.from({ length: 13 }, (_, i) => quiz(`${i}`, { imagen: imagen(540_000) })),
]

const aLaVez = <T>(cuantos: number, hacer: (n: number) => Promise<T>) =>
  Promise.all(Array.from({ length: cuantos }, (_, n) => hacer(n)))

async function abrirColegio() {
  const { base, proceso, cerrar } = await arrancar({
    VUPA_URL_PUBLICA: 'http://velmot.test',
    VUPA_PLAN_LOCAL: 'empresa',
    NODE_OPTIONS: '--max-old-space-size=300 --import ./pruebas/ordenador.mjs',
  })
  onTestFinished(cerrar)

  function abrirNavegador() {
    const { cookie, pedir } = navegadorEn(base)
    return {
      cookie,
      async pedir(metodo: string, ruta: string, estado: number, con?: object) {
        const r = await pedir(metodo, ruta, con, COLEGIO)
        if (r.estado !== estado) throw new Error(`${ruta}: ${r.estado} ${r.cuerpo.mensaje}`)
        return r.cuerpo
      },
    }
  }

  /** Se da de alta en el taller, y luego entra en el ordenador de su aula. */
  async function llegarDocente(n: number) {
    const cuenta = { correo: `docente${n}@correo.es`, contrasena: 'una clave larga' }
    const alta = { ...cuenta, nombre: 'Luz', aceptaTerminos: true }
    await abrirNavegador().pedir('POST', '/api/cuenta/registro', 201, alta)
    const { pedir, cookie } = abrirNavegador()
    await pedir('POST', '/api/cuenta/entrar', 200, cuenta)
    const guardar = async (diapositivas: object) =>
      (await pedir('POST', '/api/presentaciones', 201, { titulo: 'Clase', diapositivas })).id
    // Presenta con los datos de su móvil: nada dice que la sala sea del colegio.
    return publico(base, guardar, { ...desde(`198.51.100.${n}`), cookie: cookie() })
  }

  const { pantalla } = publico(base, () => '', COLEGIO)
  /** Un móvil que entra en una sala, se duerme y vuelve. */
  async function llegarAlumno(pin: string, n: number) {
    const { pedir: abrir } = abrirNavegador()
    await abrir('GET', `/j/${pin}`, 200)
    await abrir('GET', `/api/sesiones/${pin}`, 200)
    let movil = pantalla()
    const { tokenParticipante } = await pedir(movil, 'participante:unirse', { pin, apodo: `Zorro ${n}` })
    return {
      pedir: (que: string, datos: object = {}) => pedir(movil, `participante:${que}`, { pin, ...datos }),
      dormir: () => void movil.socket.disconnect(),
      volver() {
        movil = pantalla()
        return pedir(movil, 'participante:volver', { pin, tokenParticipante })
      },
    }
  }
  return {
    abrirNavegador,
    llegarDocente,
    llegarAlumno,
    /** Sin cuenta, con el sitio del plan gratis. */
    abrirDemo: () => publico(base, () => 'demo-vupa', COLEGIO).presentar([]),
    pasarDiezMinutos: () => proceso.kill('SIGUSR2'),
  }
}

type Quien = Pick<ReturnType<ReturnType<typeof publico>['pantalla']>, 'pedir'>
async function pedir(quien: Quien, evento: string, datos: object) {
  const acuse = await quien.pedir(evento, datos)
  if (!acuse.ok) throw new Error(`${evento}: ${acuse.mensaje}`)
  return acuse
}

test('a nadie se le niega nada', async () => {
  const { abrirNavegador, llegarDocente, llegarAlumno, abrirDemo, pasarDiezMinutos } = await abrirColegio()
  type Docente = Awaited<ReturnType<typeof llegarDocente>>
  type Alumno = Awaited<ReturnType<typeof llegarAlumno>>
  const [tutora, ...docentes] = (await aLaVez(DOCENTES, llegarDocente)) as [Docente, ...Docente[]]

  // Los deberes se quedan abiertos.
  const deberes = await tutora.presentar(DEBERES, { modo: 'a_tu_ritmo' })
  await deberes.orden('empezar')
  const enCasa = await aLaVez(30, async n => {
    const alumno = await llegarAlumno(deberes.pin, n)
    const respuesta = { tipo: 'dibujo', imagen: imagen(200_000) }
    await alumno.pedir('responder', { diapositivaId: 'casa', respuesta })
    alumno.dormir()
    return alumno
  })

  // El código del cartel es del curso pasado.
  await aLaVez(CLASES * ALUMNOS, () => abrirNavegador().pedir('GET', '/api/sesiones/000000', 404))

  const respuesta = { tipo: 'verdadero_falso', valor: true }
  const responder = (alumnos: Alumno[], diapositivaId: string) =>
    Promise.all(alumnos.map(alumno => alumno.pedir('responder', { diapositivaId, respuesta })))

  const trasElRecreo = await Promise.all(
    docentes.slice(0, CLASES).map(async (docente, clase) => {
      const { pin, acuse, presenta, orden, abrirRespuestas } = await docente.presentar(
        clase ? PREGUNTAS : CON_FOTOS,
      )
      const alumnos = await aLaVez(ALUMNOS, n => llegarAlumno(pin, n))
      await orden('empezar')
      await abrirRespuestas()
      const dormidos = alumnos.slice(0, 40)
      for (const alumno of dormidos) alumno.dormir()
      await responder(alumnos.slice(40), 'una')
      await Promise.all(dormidos.map(alumno => alumno.volver()))
      await responder(dormidos, 'una')
      await vi.waitFor(() => expect(presenta.vista.respondidas).toBe(ALUMNOS))

      for (const alumno of alumnos) alumno.dormir()
      presenta.socket.disconnect()
      return async () => {
        const proyector = docente.pantalla()
        await pedir(proyector, 'presentador:unirse', { ...acuse, pin })
        await Promise.all(alumnos.map(alumno => alumno.volver()))
        await pedir(proyector, 'presentador:ir', { pin, indice: 1 })
        await pedir(proyector, 'presentador:siguiente', { pin, desde: 'preparacion 1' })
        await responder(alumnos, 'otra')
        // Entre todas, más fotos de las que le caben en el disco a una persona sola.
        await pedir(proyector, 'presentador:ir', { pin, indice: 2 })
        const foto = { diapositivaId: 'caza', respuesta: { tipo: 'foto', imagen: imagen(400_000) } }
        await Promise.all(alumnos.slice(0, 20).map(alumno => alumno.pedir('responder', foto)))
      }
    }),
  )

  // En el recreo, quien enseña las fotos da la misma clase a otros grupos.
  for (let grupo = 0; grupo < 6; grupo++) {
    const { pin, presenta } = await (docentes[0] as Docente).presentar(CON_FOTOS)
    const alumno = await llegarAlumno(pin, grupo)
    await pedir(presenta, 'presentador:terminar', { pin })
    alumno.dormir()
    presenta.socket.disconnect()
  }
  await Promise.all(trasElRecreo.map(seguir => seguir()))

  const [tarde] = enCasa as [Alumno]
  await tarde.volver()
  await tarde.pedir('siguiente')
  await responder([tarde], 'fin')

  // La sala que llenó una clase, y en la que ya no hay nadie, le vale a la siguiente.
  const { pin, presenta } = await abrirDemo()
  for (const alumno of await aLaVez(50, n => llegarAlumno(pin, n))) alumno.dormir()
  await vi.waitFor(() => expect(presenta.vista.participantes.filter(p => p.conectado)).toEqual([]))
  pasarDiezMinutos()
  await aLaVez(50, n => llegarAlumno(pin, 50 + n))
})
