/** Para las pruebas: una partida, contada por la pantalla grande, los informes, la liga y la hoja de cálculo. */
import { expect } from 'vitest'
import { admiteRespuestas, tienePuntos } from '#shared/diapositivas'
import type { InformePersonal, InformeSesion } from '#shared/informes'
import { escalonesDe } from '#shared/podio'
import { csvSesion } from '../csv/sesion'
import type { BaseDatos } from '../db/base-datos'
import { informePersonalDesdeDb } from '../informes/personal'
import { informeSesion } from '../informes/sesion'
import { alLlegar, conTextos } from '../reglas/moderacion'
import { esCorrecta } from '../reglas/puntuacion'
import { agregarResultados } from '../reglas/resultados/agregar'
import { filasBusqueda } from '../reglas/resultados/busqueda'
import { porcentaje } from '../reglas/resultados/cifras'
import { claveApodo } from '../seguro/apodos'
import { agregar } from './agregar'
import { haAcabado } from './clasificacion'
import { VistasSala } from './pantallas/vistas-sala'
import type { Sesion } from './sesion'

/** Las listas sin su orden, menos la de los dibujos, que van por su número; y sin lo que solo se ve en directo. */
function sinOrden(x: unknown, clave = ''): unknown {
  if (Array.isArray(x)) {
    const suyos = x.map(y => JSON.stringify(sinOrden(y)))
    return clave === 'dibujos' ? suyos : suyos.sort()
  }
  if (typeof x !== 'object' || x === null) return x
  const campos = Object.entries(x).filter(([k]) => !['ultimos', 'etapa', 'imagen'].includes(k))
  return Object.fromEntries(campos.sort().map(([k, v]) => [k, sinOrden(v, k)]))
}
const iguales = (a: unknown, b: unknown) =>
  expect(JSON.stringify(sinOrden(a), null, 1)).toBe(JSON.stringify(sinOrden(b), null, 1))

export function relatoDe(s: Sesion, db: BaseDatos) {
  const vistas = new VistasSala(s)
  /** Lo que la sala tenía de cada diapositiva antes de cerrarse: después suelta lo que pesa. */
  let recuerdo: ReturnType<typeof mirar> = []
  const mirar = () =>
    s.diapositivas.filter(admiteRespuestas).map(d => ({
      d,
      respuestas: [...s.respuestasDe(d.id)].map(([id, { respuesta: r, moderacion = alLlegar(d, r) }]) => ({
        id,
        respuesta: conTextos(r, moderacion, estado => estado !== 'descartado'),
      })),
      enPared: agregar(s, d, true),
      gente: s.participantes.size,
    }))

  /** Personas y equipos, con sus puntos y en sus puestos. */
  function compararPuestos(informe: InformeSesion, personales: (InformePersonal | null)[]) {
    const { marcador, marcadorEquipos, juego } = vistas.pantallaEntera()
    const puestos = marcador.map(({ apodo, puntos, posicion }) => ({ apodo, puntos, posicion }))
    expect(informe.marcador).toMatchObject(puestos)
    expect(informe.marcadorEquipos ?? []).toEqual(marcadorEquipos)
    expect(personales).toMatchObject(puestos.map(f => ({ ...f, total: puestos.length })))
    if (marcador.some(f => f.puntos)) expect(personales[0]?.decide).toBe(informe.decide)
    for (const p of s.participantes.values())
      expect(puestos).toContainEqual(
        expect.objectContaining({ apodo: p.apodo, posicion: vistas.movilEntero(p).yo.posicion }),
      )
    const ganan = escalonesDe(juego, marcador).length ? puestos.filter(f => f.posicion === 1) : []
    const victorias = db.aportadoALiga(s.id).filter(f => f.ganador)
    expect(victorias.map(f => f.apodo)).toEqual(ganan.map(f => f.apodo))
  }

  function compararHoja(csv: string) {
    const filas = csv.trim().split('\r\n').slice(1)
    const gente = [...s.participantes.values()].map(({ apodo, equipoId, puntos, aciertos }) => {
      const equipo = s.equipos.find(e => e.id === equipoId)?.nombre ?? ''
      return [apodo, equipo, puntos, aciertos].join(';')
    })
    expect(filas.map(f => f.split(';').slice(0, 4).join(';')).sort()).toEqual(gente.sort())
  }

  /** Nadie lee en su resumen más aciertos, o menos, de los que ve marcados debajo. */
  function compararAciertos(personales: (InformePersonal | null)[]) {
    for (const p of personales) expect(p?.aciertos).toBe(p?.preguntas.filter(q => q.acertada).length)
  }

  /** Lo que se respondió y se votó; de quienes fueron expulsados, solo lo cuenta la pared. */
  function compararRespuestas(informe: InformeSesion, personales: (InformePersonal | null)[]) {
    const gente = [...s.participantes.values()]
    const filas = filasBusqueda(s.equipos, gente)
    for (const { d, respuestas, enPared, gente: entonces } of recuerdo) {
      const indice = s.diapositivas.indexOf(d)
      const suyas = gente.flatMap(p => {
        const dada = respuestas.find(r => r.id === p.id)
        return dada ? { ...p, respuesta: dada.respuesta } : []
      })
      const dicha = informe.diapositivas.find(x => x.indice === indice)
      expect(dicha?.respuestas).toBe(suyas.length)
      const respondieron = personales.filter(p =>
        p?.preguntas.some(q => q.indice === indice && q.tuRespuesta !== null),
      )
      expect(respondieron.map(p => p?.apodo).sort()).toEqual(suyas.map(p => p.apodo).sort())
      if (dicha?.noJugada) continue
      const buenas = suyas.filter(({ respuesta }) => esCorrecta(d, respuesta)).length
      expect(dicha?.acierto).toBe(tienePuntos(d) ? porcentaje(buenas, suyas.length) : null)
      const cuentan = suyas.flatMap(({ respuesta, ...p }) => (respuesta ? { ...p, respuesta } : []))
      const autores = respuestas.map(r => r.id)
      iguales(
        dicha?.resultados,
        agregarResultados(d, cuentan, true, s.fusiones.get(d.id), { filas, autores }),
      )
      // En modo seguro, el informe tiene también lo que quedó por aprobar.
      if (!s.modoSeguro && suyas.length === respuestas.length && gente.length === entonces)
        iguales(dicha?.resultados, enPared)
    }
  }

  return {
    /** Tras cada paso. */
    recordar() {
      if (!s.cerrada) recuerdo = mirar()
    },
    async comparar() {
      this.recordar()
      vistas.avisar()
      const informe = await informeSesion(db, s.id)
      const csv = (await csvSesion(db, s.id)) ?? ''
      const { marcador } = vistas.pantallaEntera()
      const personales = marcador.map(f => informePersonalDesdeDb(db, s.id, f.participanteId))
      if (!informe) throw new Error('No hay informe.')
      if (haAcabado(s)) compararPuestos(informe, personales)
      if (s.cerrada) compararAciertos(personales)
      compararHoja(csv)
      compararRespuestas(informe, personales)
      // A la liga, lo que cambie tras volver del podio llega con el siguiente.
      const liga = haAcabado(s) && db.aportadoALiga(s.id)
      const todo = JSON.stringify([informe, personales, liga, csv])
      for (const { apodo, expulsado } of db.participantes(s.id))
        if (expulsado && !s.claves.has(claveApodo(apodo)))
          expect(todo).not.toMatch(new RegExp(`\\b${apodo}\\b`))
    },
  }
}
