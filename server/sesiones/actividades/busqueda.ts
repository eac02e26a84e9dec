/**
 * Una búsqueda de pistas: se cazan con su código QR o con una foto que quien presenta aprueba. Cada pista paga una
 * vez a quien la colecciona, que es el equipo entero si se juega por equipos.
 */
import { nanoid } from 'nanoid'
import type { CodigoFallo } from '#shared/api'
import type { DiapositivaBusqueda, Pista } from '#shared/diapositivas'
import type { RespuestaBusqueda } from '#shared/respuestas'
import type { FotoPista, PreguntaPendiente, Resultados } from '#shared/resultados'
import { ErrorVupa } from '../../errores'
import { validarRespuesta } from '../../validacion/respuestas'
import type { ParticipanteVivo } from '../participante'
import type { Actividad, Destinatario, ParteDeUno } from './actividad'
import { ActividadBase } from './actividad-base'
import { falloFoto, Galeria } from './galeria'
import { coleccionista, Hallazgos } from './hallazgos'
import type { Pieza } from './piezas'

/**
 * quien is the coleccionista at the moment of upload, the same key porRevisar uses, so moderar and
 * alExpulsar can release the wait without working it out again from the author.
 */
interface FotoDePista extends Pieza {
  readonly quien: string
  readonly vista: FotoPista
}
/**
 * conFoto remembers how the hunt was tried, so that a pending question whose photo got lost can
 * ask for the photo again.
 */
interface Caza {
  pista: Pista
  conFoto: boolean
}

/**
 * Returning never lets callers write "return rechazar(...)" inside functions with another return
 * type, and narrows the types after each check.
 */
function rechazar(codigo: CodigoFallo, mensaje: string): never {
  throw new ErrorVupa(codigo, mensaje)
}

/**
 * A hunt ends in one of two ways: cobrar pays at once, or esperarFoto leaves the photo pending
 * until moderar pays or rejects it. Points and answers belong to a person, while hallazgos and
 * porRevisar are keyed by coleccionista and so are shared by a team.
 */
export class Busqueda extends ActividadBase<DiapositivaBusqueda> implements Actividad {
  readonly pieza = 'foto'
  readonly esCaza = true
  private readonly fotos = new Galeria<FotoDePista>(f => f.estado === 'aprobada')
  private readonly hallazgos = new Hallazgos(this.s)
  /** Las personas del último marcador. */
  private cuantos = 0
  /** Las pistas cuya foto espera a que la revisen, de cada coleccionista. */
  private readonly porRevisar = new Map<string, Set<string>>()
  /** La pista cuya pregunta tiene delante cada persona. */
  private readonly preguntas = new Map<string, Caza>()

  /**
   * Nothing is settled until the pista is located, can be hunted and has its question answered
   * correctly, so a refusal at any of those steps leaves points and hallazgos as they were.
   */
  responder(p: ParticipanteVivo, dada: unknown, tiempoMs: number) {
    const r = validarRespuesta(this.d, dada)
    // When the answer does not validate, falloFoto looks for a reason in the image it carries;
    // without one the generic message is used.
    if (r?.tipo !== 'busqueda')
      return rechazar('respuesta_invalida', falloFoto(dada) ?? 'No hemos entendido esa pista.')
    const caza = r.codigo === undefined ? this.porId(p, r) : this.porCodigo(r.codigo)
    // This comes before the question, so a pista already found or out of order does not put its
    // question in front of anyone.
    this.exigirCazable(p, caza)
    const { pista, conFoto } = caza
    // A first scan brings no opcion, which differs from correcta too, so it enters here just to
    // open the question.
    if (pista.pregunta && r.opcion !== pista.pregunta.correcta) {
      // Each person has one question at a time: a new hunt replaces the previous one. It is also
      // stored on a wrong answer, so the next attempt needs no new scan.
      this.preguntas.set(p.id, caza)
      if (r.opcion === undefined) return { cambioGeneral: false }
      rechazar('respuesta_invalida', 'Respuesta incorrecta, vuelve a intentarlo')
    }
    // conFoto is true only when porId saw an image, so the empty fallback merely satisfies the
    // type.
    if (conFoto) this.esperarFoto(p, pista, r.imagen ?? '', tiempoMs)
    else this.cobrar(p, pista, tiempoMs)
    // Solving one pista must not drop the question of another. Comparing references works because
    // both objects come from this.d.pistas.
    if (this.preguntas.get(p.id)?.pista === pista) this.preguntas.delete(p.id)
    return { cambioGeneral: !conFoto }
  }

  private porCodigo(codigo: string): Caza {
    const pista = this.d.pistas.find(x => x.codigo === codigo)
    if (!pista) return rechazar('no_encontrada', 'Ese código no es de esta búsqueda.')
    // Knowing the code is not enough for a pista that is hunted only by photo; pedirFoto throws,
    // so the return below is not reached.
    if (pista.caza === 'foto') this.pedirFoto(pista)
    return { pista, conFoto: false }
  }
  private pedirFoto({ retoFoto }: Pista): never {
    // With retoFoto "un gato" the message ends in ": un gato"; without it, just in a full stop.
    return rechazar('no_disponible', `Esta pista se caza con una foto${retoFoto ? `: ${retoFoto}` : '.'}`)
  }
  /** Con una foto, o al contestar la pregunta de un código ya escaneado. */
  private porId(p: ParticipanteVivo, { pistaId, imagen }: RespuestaBusqueda): Caza {
    const pista = this.d.pistas.find(x => x.id === pistaId)
    if (!pista) return rechazar('no_encontrada', 'Esa pista no es de esta búsqueda.')
    // Without an image, the only proof that the code was scanned is this pending question, and it
    // must be for the same pista.
    const pendiente = this.preguntas.get(p.id)
    if (imagen !== undefined) {
      // A pista without caza accepts no photos, only its code.
      if (!pista.caza) rechazar('no_disponible', 'Esta pista se caza escaneando su QR.')
    } else if (pendiente?.pista !== pista)
      rechazar('respuesta_invalida', 'Escanea el QR de la pista para cazarla.')
    // La foto venía antes que la pregunta, y el móvil ya no la tiene: se ha recargado la página.
    else if (pendiente.conFoto) this.pedirFoto(pista)
    // conFoto depends on what this request brings, not on the pending question: answering after a
    // scan pays at once, while an answer that comes with its photo goes to be judged.
    return { pista, conFoto: imagen !== undefined }
  }

  private exigirCazable(p: ParticipanteVivo, { pista, conFoto }: Caza) {
    const { s } = this
    const quien = coleccionista(p)
    // In a team, the find of any member blocks the rest, because quien is the team.
    if (this.hallazgos.tiene(quien, pista))
      rechazar(
        'ya_respondida',
        s.equipos.length ? 'Tu equipo ya había encontrado esta pista.' : 'Ya habías encontrado esta pista.',
      )
    // A waiting photo blocks only another photo: if the pista also has a code, scanning it still
    // counts.
    if (conFoto && this.esperaFoto(quien, pista))
      rechazar('ya_respondida', 'Vuestra foto de esta pista está esperando a que la revisen.')
    const siguiente = this.esTrampa(pista) ? undefined : this.siguienteDe(quien)
    // The number is the position in the whole list, trampas included: a pista at index 2 is
    // announced as 3.
    if (siguiente && siguiente !== pista)
      rechazar('no_disponible', `Esta todavía no: busca la pista ${this.d.pistas.indexOf(siguiente) + 1}`)
  }
  private esperaFoto(quien: string, pista: Pista): boolean {
    return this.porRevisar.get(quien)?.has(pista.id) === true
  }
  leQueda(p: ParticipanteVivo): boolean {
    const quien = coleccionista(p)
    // A photo-only pista that is waiting leaves nothing to do until it is judged. One that also
    // admits a code still counts as pending, since it can be scanned meanwhile.
    return this.d.pistas.some(
      pista =>
        !this.hallazgos.tiene(quien, pista) && !(pista.caza === 'foto' && this.esperaFoto(quien, pista)),
    )
  }
  private esTrampa = (pista: Pista): boolean => this.d.trampas.includes(pista.id)
  /** Solo en una búsqueda con orden; las trampas se cazan en cualquier momento. */
  private siguienteDe(quien: string): Pista | undefined {
    // Undefined has two meanings here, no order or nothing left to find, and in both exigirCazable
    // lets the hunt through.
    if (!this.d.enOrden) return
    return this.d.pistas.find(pista => !this.esTrampa(pista) && !this.hallazgos.tiene(quien, pista))
  }

  private resumenDe(p: ParticipanteVivo): RespuestaBusqueda {
    // The summary is personal even in teams: it holds what this person hunted, and starts empty at
    // zero points.
    const r = this.respuestas.get(p.id)?.respuesta
    return r?.tipo === 'busqueda' ? r : { tipo: 'busqueda', encontradas: [], puntos: 0 }
  }

  private esperarFoto(p: ParticipanteVivo, pista: Pista, imagen: string, tiempoMs: number) {
    const resumen = this.resumenDe(p)
    // The summary goes in unchanged: sending a photo is recorded as an answer, but adds neither a
    // pista nor points yet.
    this.asentar(p, { respuesta: resumen }, { tiempoMs, valor: resumen.puntos })
    const { anonima } = this.d
    const quien = coleccionista(p)
    // Set.add returns the set itself, so the same line serves a new coleccionista and one who
    // already has photos waiting.
    this.porRevisar.set(quien, (this.porRevisar.get(quien) ?? new Set()).add(pista.id))
    this.fotos.poner({
      autorId: p.id,
      quien,
      vista: {
        id: nanoid(10),
        pistaId: pista.id,
        pista: pista.nombre,
        imagen,
        apodo: anonima ? '' : p.apodo,
        avatar: anonima ? '' : p.avatar,
        estado: 'pendiente',
      },
    })
    this.olvidar()
  }

  /** Los puntos son de quien la caza; la pista, de su equipo. */
  private cobrar(p: ParticipanteVivo, pista: Pista, tiempoMs = 0) {
    // Trampas subtract, but the total stops at zero: with 30 points, a trampa of 50 leaves 0.
    const puntos = Math.max(0, p.puntos + (this.esTrampa(pista) ? -pista.puntos : pista.puntos))
    // What really changed, not the value of the pista: in that example -30 rather than -50, so the
    // summary and the marcador agree with the person's points.
    const ganados = puntos - p.puntos
    const { encontradas = [], puntos: antes = 0 } = this.resumenDe(p)
    const valor = antes + ganados
    const respuesta: RespuestaBusqueda = {
      tipo: 'busqueda',
      pistaId: pista.id,
      encontradas: [...encontradas, pista.id],
      puntos: valor,
    }
    // It goes before apuntar: if asentar throws, the pista is not marked as found and can be
    // hunted again.
    this.asentar(p, { respuesta }, { tiempoMs, valor, puntos })
    this.hallazgos.apuntar(p, pista, ganados)
    this.olvidar()
  }

  resultados(para: Destinatario): Resultados {
    const { size } = this.s.participantes
    // Quien entra también sale en el marcador.
    if (size !== this.cuantos) this.olvidar()
    this.cuantos = size
    return this.leer(para, () => {
      const fotos = this.fotos.visiblesPara(para)
      return {
        tipo: 'busqueda',
        pistas: this.d.pistas.map(({ id, nombre }) => ({
          id,
          nombre,
          encontradas: this.hallazgos.cuantosTienen(id),
        })),
        marcador: this.hallazgos.marcador(),
        ultimos: this.hallazgos.ultimos(),
        ...(para !== 'informe' && fotos.length && { fotos }),
      }
    })
  }

  /**
   * Marks come from the coleccionista, so the whole team shares them, but photos and question are
   * the person's own. In an ordered hunt siguiente is null once nothing is left, and without order
   * it is absent.
   */
  parteDe(p: ParticipanteVivo): ParteDeUno {
    const quien = coleccionista(p)
    const fotos = this.fotos.capaDe(p.id)
    const { hayFotos } = this.fotos
    return {
      capas: { pistas: { marcas: this.hallazgos.de(quien) }, ...(hayFotos && { fotos }) },
      enResultados: {
        pregunta: this.preguntaDe(p),
        ...(this.d.enOrden && { siguiente: this.siguienteDe(quien)?.id ?? null }),
        // Sin ninguna foto a la vista no hay lista donde poner las suyas.
        ...(!hayFotos && fotos.suyas.length && { fotos: fotos.suyas.map(([, foto]) => foto) }),
      },
    }
  }
  private preguntaDe(p: ParticipanteVivo): PreguntaPendiente | null {
    const pista = this.preguntas.get(p.id)?.pista
    // A teammate may have found the pista while the question was open, and then there is nothing
    // left to answer.
    if (!pista?.pregunta || this.hallazgos.tiene(coleccionista(p), pista)) return null
    const { enunciado, opciones } = pista.pregunta
    // Only the statement and the options' id and texto are copied, so the correct option is not
    // sent to the phone.
    return {
      pistaId: pista.id,
      nombre: pista.nombre,
      enunciado,
      opciones: opciones.map(({ id, texto }) => ({ id, texto })),
    }
  }

  tiene(id: string): boolean {
    return this.fotos.ver(id) !== undefined
  }

  moderar(id: string, aprobar: boolean) {
    const foto = this.fotos.ver(id)
    // A photo is judged once, which keeps it from being paid twice. An unknown id gets the same
    // error.
    if (foto?.vista.estado !== 'pendiente') return rechazar('no_disponible', 'Esa foto ya está revisada.')
    const autor = this.s.participantes.get(foto.autorId)
    const pista = this.d.pistas.find(x => x.id === foto.vista.pistaId)
    // Su equipo puede haberla encontrado mientras tanto.
    if (aprobar && autor && pista && !this.hallazgos.tiene(coleccionista(autor), pista))
      this.cobrar(autor, pista)
    // Whatever the verdict, the wait ends: after a rejection the pista admits another photo.
    this.porRevisar.get(foto.quien)?.delete(foto.vista.pistaId)
    this.fotos.poner({ ...foto, vista: { ...foto.vista, estado: aprobar ? 'aprobada' : 'rechazada' } })
    this.olvidar()
  }

  alCerrarPregunta() {
    // Only open questions go; photos awaiting a verdict remain and can still be judged.
    this.preguntas.clear()
  }

  alExpulsar(participanteId: string) {
    // This must run before quitarPersona, while the gallery still has the photos. Otherwise the
    // team would keep waiting for a photo nobody can judge.
    for (const { quien, vista } of this.fotos.de(participanteId))
      if (vista.estado === 'pendiente') this.porRevisar.get(quien)?.delete(vista.pistaId)
    this.fotos.quitarPersona(participanteId)
    this.preguntas.delete(participanteId)
    this.olvidar()
  }
}
