/** Una pizarra: la sala pone notas y las vota; quien presenta las mueve y las junta en grupos. */
import { nanoid } from 'nanoid'
import type { DiapositivaPizarra } from '#shared/diapositivas'
import { type ZonaPizarra, zonaDe } from '#shared/geometria'
import type { NotaPizarra } from '#shared/respuestas'
import type { EtapaPizarra, GrupoNotas, NotaResultado, Resultados } from '#shared/resultados'
import type { Registro } from '#shared/textos'
import { ErrorVupa } from '../../errores'
import type { RespuestaViva } from '../../modos/modulo'
import { huecoEn } from '../../reglas/hueco'
import type { EstadoTexto } from '../../reglas/moderacion'
import { ordenarNotas } from '../../reglas/resultados/notas'
import { censurar } from '../../seguro/malsonantes'
import { acotar, esFinito, lineaHasta, numeroEntre, vacio } from '../../validacion/campos'
import { validarRespuesta } from '../../validacion/respuestas'
import { escribir } from '../escritura'
import type { ParticipanteVivo } from '../participante'
import { cerrarRitmo } from '../ritmo'
import { type Actividad, type Destinatario, noExiste, type ParteDeUno } from './actividad'
import { ActividadBase } from './actividad-base'
import { type Pieza, Piezas } from './piezas'

const MAX_GRUPOS = 30
const MAX_NOMBRE_GRUPO = 40

/**
 * The verdict sits beside `vista`, not inside it, so sharing the view does not reveal it.
 */
interface Nota extends Pieza {
  readonly vista: NotaResultado
  /** Null: no hace falta que nadie la apruebe. */
  readonly moderacion: EstadoTexto | null
}
/**
 * Decides what the room sees and can vote for. A pending note fails this test but passes `sigue`:
 * it is hidden, yet it takes up a place and is saved.
 */
const visible = ({ moderacion }: Nota) => moderacion === null || moderacion === 'aprobado'
const sigue = ({ moderacion }: Nota) => moderacion !== 'descartado'

/** Las de esas listas que están en la zona. */
function* enZonaDe({ id }: ZonaPizarra, ...listas: Iterable<Nota>[]) {
  for (const notas of listas) for (const n of notas) if (n.vista.zonaId === id && sigue(n)) yield n.vista
}

/** Las notas de una persona, como se guardan. */
function respuestaDe(notas: Nota[]): Pick<RespuestaViva, 'respuesta' | 'moderacion'> {
  // Null verdicts drop out. If none remain, the length is 0 and spreading it adds no key to the
  // answer.
  const moderacion = notas.flatMap(n => n.moderacion ?? [])
  return {
    respuesta: {
      tipo: 'pizarra',
      notas: notas.map(({ vista: { texto, x, y, color, id, votos } }) => ({ texto, x, y, color, id, votos })),
    },
    ...(moderacion.length && { moderacion }),
  }
}

/**
 * Holds the notes and groups of one slide for the whole session. Answering, moving, grouping and
 * moderating save first and change memory afterwards, so a failed write leaves the board as it
 * was. Each change ends in `olvidar`, which drops the results kept by `leer`; without it the room
 * would go on seeing the old ones.
 */
export class Pizarra extends ActividadBase<DiapositivaPizarra> implements Actividad {
  readonly pieza = 'nota'
  readonly esCaza = false
  private readonly notas = new Piezas<Nota>()
  private grupos: GrupoNotas[] = []

  /**
   * True makes "siguiente" stop at the results for the vote; with 0 votes per person it goes
   * straight past them.
   */
  get cierraConSiguiente() {
    return this.d.votosPorPersona > 0
  }

  /**
   * Adds notes to those the person already has. An answer with more notes than places left is
   * refused whole, not trimmed.
   */
  responder(p: ParticipanteVivo, dada: unknown, tiempoMs: number) {
    const { s, d } = this
    const r = validarRespuesta(d, dada)
    if (r?.tipo !== 'pizarra')
      throw new ErrorVupa('respuesta_invalida', 'Cada nota necesita un texto de 1 a 60 caracteres.')
    const suyas = this.notas.de(p.id).filter(sigue)
    const caben = this.caben(p)
    if (r.notas.length > caben) throw new ErrorVupa('respuesta_invalida', mensajeTope(caben, d.maxNotas))
    const nuevas: Nota[] = []
    for (const nota of r.notas)
      nuevas.push({
        autorId: p.id,
        moderacion: s.modoSeguro ? 'pendiente' : null,
        vista: {
          id: nanoid(10),
          texto: censurar(nota.texto),
          ...this.sitio(nota, nuevas),
          color: nota.color,
          autor: d.anonima ? null : p.apodo,
          votos: 0,
          grupoId: null,
        },
      })
    // The saved answer is replaced as a whole, so the earlier notes go in with the new ones. If
    // this throws, none of the new notes has reached `notas` and the places stay free.
    this.asentar(p, respuestaDe([...suyas, ...nuevas]), { tiempoMs })
    for (const nota of nuevas) this.notas.poner(nota)
    this.olvidar()
    if (s.modo === 'en_vivo') return { cambioGeneral: true }
    // `caben` dates from before these notes were added, so equality means the last place is taken:
    // with a maximum of 3 and 1 already placed, sending 2 closes the person's turn.
    if (nuevas.length === caben) cerrarRitmo(s, p)
    return { cambioGeneral: false }
  }

  /** El que se ha tocado o, de la zona elegida, uno libre. */
  private sitio({ x, y, enZona }: NotaPizarra, nuevas: Nota[]) {
    // The zone comes from the point even when a free spot is wanted; the point then serves just to
    // choose it. If no zone matches, the point is used as given.
    const zonaId = zonaDe(this.d.zonas, x, y)
    const zona = enZona && this.d.zonas.find(z => z.id === zonaId)
    if (!zona) return { x, y, zonaId }
    // Notes from the same answer are not in `notas` yet, so they are passed separately; otherwise
    // two of them could land on the same spot.
    return { ...huecoEn(zona, enZonaDe(zona, nuevas, this.notas)), zonaId }
  }

  private caben(p: ParticipanteVivo): number {
    // Discarded notes give their place back and pending ones do not: with a maximum of 2, one
    // pending and one discarded leave 1.
    return Math.max(0, this.d.maxNotas - this.notas.de(p.id).filter(sigue).length)
  }
  leQueda(p: ParticipanteVivo): boolean {
    return this.caben(p) > 0
  }

  /** A tu ritmo no se vota: cada cual pasa por la pizarra a su hora. */
  private etapa(p?: ParticipanteVivo): EtapaPizarra {
    // With a person, looks at whether the board is open for them; without one, for the room.
    if (this.abierta(p)) return 'escribiendo'
    const seVota = this.enResultados && this.d.votosPorPersona > 0
    // A vote needs something to vote for. Approving the first note therefore turns 'cerrada' into
    // 'votando' with no other change.
    return seVota && this.notas.alguna(visible) ? 'votando' : 'cerrada'
  }

  resultados(para: Destinatario): Resultados {
    const etapa = this.etapa()
    // The stage is part of the key because it can change without any note changing; the recipient
    // is, because each kind gets a different result.
    return this.leer(`${para} ${etapa}`, () => {
      const todas = this.notas.todas()
      const notas = todas.filter(visible).map(n => n.vista)
      const pendientes = todas
        .filter(n => n.moderacion === 'pendiente')
        .map(({ vista: { id, texto } }) => ({ id, texto }))
      // Pending notes go to the presenter alone, and the report gets the notes sorted instead of
      // in order of arrival.
      return {
        tipo: 'notas',
        notas: para === 'informe' ? ordenarNotas(notas) : notas,
        grupos: this.grupos,
        etapa,
        ...(para === 'presentador' && pendientes.length && { pendientes }),
      }
    })
  }

  parteDe(p: ParticipanteVivo): ParteDeUno {
    // Personal marks travel apart, keyed by note id, so the list of notes can be shared by the
    // whole room. At each one's own pace, the personal stage is sent as well.
    return {
      capas: { notas: { marcas: this.notas.marcasDe(p.id) } },
      ...(this.s.modo === 'a_tu_ritmo' && { enResultados: { etapa: this.etapa(p) } }),
      votosNotasRestantes: this.votosRestantes(p),
    }
  }
  private votosRestantes(p: ParticipanteVivo): number {
    return Math.max(0, this.d.votosPorPersona - this.notas.votadasPor(p.id).size)
  }

  tiene(id: string): boolean {
    // Discarded notes count too, since they remain in memory.
    return this.notas.ver(id) !== undefined
  }

  votar(p: ParticipanteVivo, id: string) {
    const nota = this.notas.ver(id)
    // A hidden note gets the same error as one that does not exist, so the reply does not give
    // away that it is waiting.
    if (!nota || !visible(nota)) throw noExiste('nota')
    if (this.etapa() !== 'votando')
      throw new ErrorVupa('no_disponible', 'Ahora mismo no se vota en la pizarra.')
    if (nota.autorId === p.id)
      throw new ErrorVupa('no_disponible', 'Tus propias notas no se votan: ¡apoya las de los demás!')
    // Someone who already voted for this note is taking the vote back, so the limit does not
    // apply. With 1 vote spent, the same id passes and another is refused.
    if (!this.notas.votadasPor(p.id).has(id) && !this.votosRestantes(p))
      throw new ErrorVupa(
        'no_disponible',
        `Ya has usado tus ${this.d.votosPorPersona} votos. Quita uno para votar otra nota.`,
      )
    // Votes are stored with the author's notes, not with the voter. The callback reads the notes
    // after the vote has been applied, so it saves the new count; if it throws, the vote is
    // undone.
    this.notas.votarTodas(p.id, [id], () => this.guardarNotas(nota.autorId, this.notas.de(nota.autorId)))
    this.actualizar(nota.autorId)
    return { votosRestantes: this.votosRestantes(p) }
  }

  mover(id: string, { x, y, grupoId }: Registro) {
    const nota = this.notas.ver(id)
    if (!nota || !sigue(nota)) throw noExiste('nota')
    // Clamping cannot repair NaN, so it is refused first.
    if (!esFinito(x) || !esFinito(y)) throw new ErrorVupa('respuesta_invalida', 'Posición no válida.')
    const punto = { x: acotar(x, 0, 1), y: acotar(y, 0, 1) }
    // The zone is worked out from the clamped point, so a note dragged off the edge gets the zone
    // of the spot where it ends up.
    const vista = { ...nota.vista, ...punto, zonaId: zonaDe(this.d.zonas, punto.x, punto.y) }
    // Sin decir el grupo, sigue en el suyo; con null, sale de él.
    if (grupoId !== undefined) vista.grupoId = grupoId === null ? null : this.grupo(grupoId).id
    const movida = { ...nota, vista }
    // Builds the list as it will be after the move while memory still holds the old note. The
    // match is by identity, which works because notes are replaced and not edited.
    const conMovida = (notas: Nota[]) => notas.map(n => (n === nota ? movida : n))
    // The note and its group link are written in one transaction, so neither is saved without the
    // other. With no database the move happens in memory alone.
    this.s.db?.tx(() => {
      this.guardarNotas(nota.autorId, conMovida(this.notas.de(nota.autorId)))
      if (vista.grupoId !== nota.vista.grupoId) this.guardarGrupos(this.grupos, conMovida(this.notas.todas()))
    })
    this.notas.poner(movida)
    this.actualizar(nota.autorId)
  }

  agrupar({ grupoId, nombre, x, y }: Registro) {
    const previo = vacio(grupoId) ? undefined : this.grupo(grupoId)
    if (previo && nombre === null) return this.deshacer(previo)
    const dado = censurar(lineaHasta(nombre, MAX_NOMBRE_GRUPO))
    // A new group needs a name. An existing one may leave it out to keep its own, but sending an
    // empty one is an error.
    if (!dado && (!previo || nombre !== undefined))
      throw new ErrorVupa('respuesta_invalida', 'Ponle un nombre al grupo.')
    if (!previo && this.grupos.length >= MAX_GRUPOS)
      throw new ErrorVupa('no_disponible', 'Esta pizarra ya tiene muchos grupos.')
    // A new group starts from the centre, and a missing coordinate falls back to that or to the
    // previous position.
    const antes = previo ?? { id: nanoid(8), nombre: '', x: 0.5, y: 0.5 }
    const grupo = {
      id: antes.id,
      nombre: dado || antes.nombre,
      x: numeroEntre(x, 0, 1, antes.x),
      y: numeroEntre(y, 0, 1, antes.y),
    }
    // A new array is made because results already handed out hold the current one. The limit check
    // above skips existing groups.
    const grupos = previo ? this.grupos.map(g => (g === previo ? grupo : g)) : [...this.grupos, grupo]
    this.guardarGrupos(grupos)
    this.grupos = grupos
    this.olvidar()
    return { grupoId: grupo.id }
  }
  private grupo(id: unknown): GrupoNotas {
    const grupo = this.grupos.find(g => g.id === id)
    if (!grupo) throw new ErrorVupa('no_encontrada', 'Ese grupo no existe.')
    return grupo
  }
  private deshacer(grupo: GrupoNotas) {
    const quedan = this.grupos.filter(g => g !== grupo)
    // The notes still point to the group at this moment; `guardarGrupos` leaves out links to
    // groups that are not in its list, so the saved copy is already correct.
    this.guardarGrupos(quedan)
    this.grupos = quedan
    for (const nota of this.notas.todas())
      if (nota.vista.grupoId === grupo.id)
        this.notas.poner({ ...nota, vista: { ...nota.vista, grupoId: null } })
    this.olvidar()
    return { grupoId: grupo.id }
  }

  /**
   * Saves the complete grouping each time. `notas` can be passed in so that a move is saved before
   * it is applied in memory.
   */
  private guardarGrupos(lista: GrupoNotas[], notas = this.notas.todas()) {
    const grupos = new Map(lista.map(g => [g.id, g]))
    const grupoDe = new Map<string, string>()
    for (const { vista } of notas)
      if (vista.grupoId && grupos.has(vista.grupoId)) grupoDe.set(vista.id, vista.grupoId)
    this.s.db?.guardarJuntado(this.s.id, this.d.id, { grupos, grupoDe })
  }

  moderar(id: string, aprobar: boolean) {
    const nota = this.notas.ver(id)
    const autor = nota && this.s.participantes.get(nota.autorId)
    // An unknown note, an author no longer in the session and a note already judged all end in the
    // same error.
    if (!autor || nota.moderacion !== 'pendiente')
      throw new ErrorVupa('no_encontrada', 'Esa nota ya está moderada.')
    const juzgada: Nota = { ...nota, moderacion: aprobar ? 'aprobado' : 'descartado' }
    const suyas = this.notas.de(autor.id).map(n => (n === nota ? juzgada : n))
    // A discarded note is left out of what is saved, while the line below keeps it in memory with
    // its verdict.
    this.asentar(autor, respuestaDe(suyas.filter(sigue)))
    this.notas.poner(juzgada)
    this.olvidar()
  }

  alExpulsar(participanteId: string) {
    // This must come before `quitarPersona`, which erases the votes that say whose notes are
    // affected. The person is included so that their own saved answer is emptied as well.
    const autores = this.notas.autoresDe(this.notas.votadasPor(participanteId)).add(participanteId)
    this.notas.quitarPersona(participanteId)
    for (const id of autores) this.actualizar(id)
    escribir(this.s, `las notas y los votos de ${participanteId} en ${this.d.id}`, () => {
      for (const id of autores) this.guardarNotas(id, this.notas.de(id))
    })
  }

  private actualizar(autorId: string) {
    // Votes and moves change the notes but not the author's live answer, so it is rebuilt from
    // them here.
    this.rehacer(autorId, respuestaDe(this.notas.de(autorId).filter(sigue)))
    this.olvidar()
  }

  private guardarNotas(autorId: string, notas: Nota[]) {
    const viva = this.respuestas.get(autorId)
    // The spread keeps the other fields of the live answer and replaces the notes. An author
    // without a live answer has nothing to update.
    if (viva) this.guardar(autorId, { ...viva, ...respuestaDe(notas.filter(sigue)) })
  }
}

function mensajeTope(caben: number, maxNotas: number): string {
  if (!caben) return `Ya has puesto tus ${maxNotas} notas. ¡Gracias!`
  return caben === 1 ? 'Solo te queda 1 nota.' : `Solo te quedan ${caben} notas.`
}
