/** Una caza de fotos: todos suben las suyas y ganan las más votadas, o las que quien presenta da por buenas. */
import { nanoid } from 'nanoid'
import { MENSAJE_FOTO, PREMIOS_FOTO, PUNTOS_FOTO_VALIDADA, PUNTOS_POR_VOTO } from '#shared/caza'
import type { DiapositivaFoto } from '#shared/diapositivas'
import { puestos } from '#shared/puestos'
import type { RespuestaDe } from '#shared/respuestas'
import type { EtapaFoto, FotoResultado, Resultados } from '#shared/resultados'
import { ErrorVupa } from '../../errores'
import { validarRespuesta } from '../../validacion/respuestas'
import { escribir } from '../escritura'
import type { ParticipanteVivo } from '../participante'
import type { Sesion } from '../sesion'
import { type Actividad, type Destinatario, noExiste, type ParteDeUno } from './actividad'
import { ActividadBase } from './actividad-base'
import { falloFoto, Galeria } from './galeria'
import type { Pieza } from './piezas'

/**
 * Besides counting towards the total, puntos remembers what was already paid, which lets moderar
 * take it back without paying it twice.
 */
interface Foto extends Pieza {
  readonly vista: FotoResultado
  /** Lo que ha dado a su autor. */
  readonly puntos: number
}
const valorDe = (fotos: Foto[]): number => fotos.reduce((suma, f) => suma + f.puntos, 0)

/**
 * Both the live answer and the stored one are built here. The loose imagen is that of the latest
 * photo, or empty if there are none.
 */
const respuestaDe = (fotos: Foto[]): RespuestaDe<'foto'> => ({
  tipo: 'foto',
  imagen: fotos.at(-1)?.vista.imagen ?? '',
  fotos: fotos.map(({ vista: { id, imagen, numero, estado, votos }, puntos }) => ({
    id,
    imagen,
    numero,
    estado,
    votos,
    puntos,
  })),
})

export class CazaFotos extends ActividadBase<DiapositivaFoto> implements Actividad {
  readonly pieza = 'foto'
  readonly esCaza = true
  private readonly fotos: Galeria<Foto>
  /**
   * Once true, it stays true: it closes the vote for good and prevents a second round of prizes.
   */
  private premiada = false
  /**
   * Counts uploads and does not go down when someone is expelled, so a numero is not reused.
   */
  private subidas = 0

  constructor(s: Sesion, d: DiapositivaFoto) {
    super(s, d)
    // modoSeguro is read on each check, not fixed when the gallery is created.
    this.fotos = new Galeria(f => f.estado === 'aprobada' || (f.estado === 'pendiente' && !s.modoSeguro))
  }

  responder(p: ParticipanteVivo, dada: unknown, tiempoMs: number) {
    const { s, d } = this
    const r = validarRespuesta(d, dada)
    if (r?.tipo !== 'foto')
      throw new ErrorVupa('respuesta_invalida', falloFoto(dada) ?? MENSAJE_FOTO.no_valida)
    if (!this.leQueda(p))
      throw new ErrorVupa(
        'respuesta_invalida',
        d.maxFotos === 1
          ? 'Ya has subido tu foto. ¡Gracias!'
          : `Ya has subido tus ${d.maxFotos} fotos. ¡Gracias!`,
      )
    const foto: Foto = {
      autorId: p.id,
      puntos: 0,
      vista: {
        id: nanoid(10),
        imagen: r.imagen,
        numero: this.subidas + 1,
        ...(!d.anonima && { apodo: p.apodo, avatar: p.avatar }),
        votos: 0,
        estado: s.modoSeguro || d.ganar === 'validacion' ? 'pendiente' : 'aprobada',
      },
    }
    // The answer is settled with the new photo before the gallery receives it: if asentar throws,
    // neither the gallery nor the numbering has changed.
    const todas = [...this.fotos.de(p.id), foto]
    this.asentar(p, { respuesta: respuestaDe(todas) }, { tiempoMs, valor: valorDe(todas) })
    this.fotos.poner(foto)
    this.subidas++
    this.olvidar()
    return { cambioGeneral: !s.modoSeguro }
  }

  leQueda(p: ParticipanteVivo): boolean {
    // Rejected photos do not count: with maxFotos 2, one rejected and one pending still leave room
    // for another.
    return this.fotos.de(p.id).filter(f => f.vista.estado !== 'rechazada').length < this.d.maxFotos
  }

  /** A tu ritmo no se vota: cada cual pasa por la caza a su hora. */
  private etapa(p?: ParticipanteVivo): EtapaFoto {
    if (this.abierta(p)) return 'subiendo'
    const seVota = this.enResultados && this.d.ganar === 'votos' && !this.premiada
    // A photo hidden from the room cannot be voted, so if all are hidden there is no voting stage.
    return seVota && this.fotos.alguna(f => this.fotos.seVe(f.vista)) ? 'votando' : 'cerrada'
  }

  resultados(para: Destinatario): Resultados {
    const etapa = this.etapa()
    // The stage is part of the key because the same viewer must get a different result when it
    // changes.
    return this.leer(`${para} ${etapa}`, () => {
      const fotos = this.fotos.visiblesPara(para)
      // Los informes cuentan las fotos; enseñarlas ocuparía otra vez lo que ya está en las respuestas.
      return {
        tipo: 'fotos',
        fotos: para === 'informe' ? fotos.map(f => ({ ...f, imagen: '' })) : fotos,
        etapa,
      }
    })
  }

  parteDe(p: ParticipanteVivo): ParteDeUno {
    // At one's own pace the stage depends on the person, so it travels here and not in the shared
    // results.
    return {
      capas: { fotos: this.fotos.capaDe(p.id) },
      ...(this.s.modo === 'a_tu_ritmo' && { enResultados: { etapa: this.etapa(p) } }),
    }
  }

  tiene(id: string): boolean {
    return this.fotos.ver(id) !== undefined
  }

  /** Un voto por persona: votar otra foto lo cambia de sitio. */
  votar(p: ParticipanteVivo, id: string): undefined {
    const foto = this.fotos.ver(id)
    // A photo the room cannot see gives the same error as one that does not exist.
    if (!foto || !this.fotos.seVe(foto.vista)) throw noExiste('foto')
    if (this.etapa() !== 'votando') throw new ErrorVupa('no_disponible', 'Ahora mismo no se votan las fotos.')
    if (foto.autorId === p.id)
      throw new ErrorVupa('no_disponible', 'Tu foto no se vota: ¡elige tu favorita de las demás!')
    // Every photo in the set has this person's vote flipped. Voting B after A gives {A, B}: A
    // loses it and B gains it. Voting A again gives just {A}, which withdraws the vote.
    const cambian = new Set([...this.fotos.votadasPor(p.id), id])
    const autores = this.fotos.autoresDe(cambian)
    // The write runs inside votarTodas, and if it throws, the vote does not count and can be
    // repeated.
    this.fotos.votarTodas(p.id, cambian, () =>
      this.s.db?.tx(() => {
        for (const autor of autores) this.guardarVotos(autor)
      }),
    )
    this.actualizar(autores)
  }

  hayVotacion(): boolean {
    return this.etapa() === 'votando' && this.fotos.ordenadas().some(f => f.votos > 0)
  }

  /** Reparte los premios de los votos; a igualdad, el mismo. */
  alSiguiente() {
    if (this.d.ganar !== 'votos' || this.premiada) return
    // Marked before paying, so that closing the vote and then moving on hands out the prizes once.
    this.premiada = true
    const votadas = this.fotos.ordenadas().filter(f => f.votos > 0)
    // A set, because an author with several voted photos collects for each one but needs to be
    // saved only once.
    const ganadores = new Set<ParticipanteVivo>()
    // The sign is flipped so that more votes means a better puesto. Two photos with one vote each
    // both get puesto 1 and the same prize.
    for (const [{ id, votos }, puesto] of puestos(votadas, f => -f.votos)) {
      const foto = this.fotos.ver(id)
      const autor = foto && this.s.participantes.get(foto.autorId)
      if (!autor) continue
      // Beyond the places in the table there is no prize, but each vote still scores.
      const premio = (PREMIOS_FOTO[puesto - 1] ?? 0) + votos * PUNTOS_POR_VOTO
      autor.puntos += premio
      this.fotos.poner({ ...foto, puntos: foto.puntos + premio })
      ganadores.add(autor)
    }
    this.actualizar([...ganadores].map(p => p.id))
    // Points are already in memory, so a failed write does not take the prize away; it is left for
    // later.
    escribir(this.s, `premios de ${this.d.id}`, db => {
      for (const p of ganadores) {
        this.guardarVotos(p.id)
        db.puntuarParticipante(p)
      }
    })
  }

  moderar(id: string, aprobar: boolean) {
    const foto = this.fotos.ver(id)
    const autor = foto && this.s.participantes.get(foto.autorId)
    const estado = aprobar ? 'aprobada' : 'rechazada'
    // Repeating the same verdict does nothing, and neither does judging a photo whose author is
    // gone.
    if (!autor || foto.vista.estado === estado) return
    const puntos = Math.max(0, autor.puntos + this.debidoAlJuzgar(foto, aprobar))
    // The photo records what really moved: if 1000 were owed back and the author had 400, it drops
    // by 400 and keeps 600.
    const juzgada: Foto = {
      ...foto,
      puntos: foto.puntos + puntos - autor.puntos,
      vista: { ...foto.vista, estado, votos: aprobar ? foto.vista.votos : 0 },
    }
    const suyas = this.fotos.de(autor.id).map(f => (f === foto ? juzgada : f))
    // The database goes first, with the judged list and a copy of the author. If it fails, points,
    // votes and gallery stay as they were.
    this.s.db?.tx(() => {
      this.guardarVotos(autor.id, suyas)
      this.s.db?.puntuarParticipante({ ...autor, puntos })
    })
    autor.puntos = puntos
    if (!aprobar) this.fotos.quitarVotos(id)
    this.fotos.poner(juzgada)
    this.actualizar([autor.id])
  }

  /** Lo que la foto da a su autor, o le quita. Lo que ya dio no se paga otra vez. */
  private debidoAlJuzgar({ puntos }: Foto, aprobar: boolean): number {
    if (!aprobar) return -puntos
    // A photo that still keeps part of its points, such as those 600, is not paid again.
    return this.d.ganar === 'validacion' && puntos === 0 ? PUNTOS_FOTO_VALIDADA : 0
  }

  alExpulsar(participanteId: string) {
    // Taken before quitarPersona, which removes the votes that say whose answers must be redone.
    const autores = this.fotos.autoresDe(this.fotos.votadasPor(participanteId))
    this.fotos.quitarPersona(participanteId)
    this.actualizar(autores)
    escribir(this.s, `los votos de ${participanteId} en ${this.d.id}`, () => {
      for (const autor of autores) this.guardarVotos(autor)
    })
  }

  private actualizar(autores: Iterable<string>) {
    for (const id of autores) this.rehacer(id, { respuesta: respuestaDe(this.fotos.de(id)) })
    this.olvidar()
  }

  private guardarVotos(participanteId: string, fotos = this.fotos.de(participanteId)) {
    // Someone left without photos, such as a person just expelled, has nothing to write.
    if (!fotos.length) return
    this.s.db?.guardarVotos(this.s.id, {
      participanteId,
      diapositivaId: this.d.id,
      respuesta: respuestaDe(fotos),
      puntos: valorDe(fotos),
    })
  }
}
