/**
 * Lo que ven los móviles: una parte igual para toda la sala, hecha una vez por aviso, y la de cada cual, que es
 * pequeña. Nada de aquí recorre la sala por cada móvil.
 */
import { type Diapositiva, type DiapositivaDe, tienePuntos } from '#shared/diapositivas'
import type { EstadoModo } from '#shared/juego'
import { escalonesALaVista } from '#shared/podio'
import type { Respuesta } from '#shared/respuestas'
import type { Fase, PreguntaPublico } from '#shared/sesion'
import type { Capa, Capas, DiapositivaPublica, VistaComun, VistaPropia } from '#shared/vistas'
import { idDibujo } from '../../reglas/resultados/anonimos'
import { censurar } from '../../seguro/malsonantes'
import { agregar } from '../agregar'
import { controlable } from '../charla'
import { estadoComodines } from '../comodines'
import { barajar } from '../orden'
import type { ParticipanteVivo } from '../participante'
import { plazoEnVista } from '../plazo'
import { finPropio } from '../pregunta'
import { MAX_A_LA_VISTA, preguntaPublica, preguntasActivas, preguntasOrdenadas } from '../preguntas-publico'
import type { PreguntaViva, Sesion } from '../sesion'
import type { Censo } from './censo'
import { diapositivaPublica } from './diapositiva-publica'

const conResultados = (fase: Fase) => fase === 'resultados' || fase === 'marcador'

export class VistasParticipante {
  private readonly s: Sesion
  private readonly censo: Censo
  private readonly publicas = new Map<Diapositiva, DiapositivaPublica>()
  private preguntas: readonly PreguntaViva[] = []
  private publicadas: VistaComun['preguntas'] = []
  /** Cómo ve las que no llegan a los demás quien las hizo. Con cada voto se repasan todas, y casi ninguna ha cambiado. */
  private readonly suyas = new WeakMap<PreguntaViva, PreguntaPublico & { mia: true }>()
  /** Lo de cada persona sobre ellas: las suyas, también las que no llegan a los demás, y las que ha votado. */
  private capas = new Map<string, Capa & Required<Pick<Capa, 'marcas'>>>()

  constructor(s: Sesion, censo: Censo) {
    this.s = s
    this.censo = censo
  }

  comun(juego: EstadoModo): VistaComun {
    const { s, censo } = this
    const { camposEntrada, marca, diapositiva: d } = s
    const { titulo, tipo, ajustes } = s.presentacion
    const controlada = controlable(s, d)
    this.leerPreguntas()
    return {
      sesionId: s.id,
      pin: s.pin,
      titulo,
      modo: s.modo,
      plazo: plazoEnVista(s),
      fase: s.fase,
      indice: s.indice,
      total: s.diapositivas.length,
      diapositiva: d && this.publica(d),
      abiertaEn: s.abiertaEn,
      terminaEn: s.terminaEn,
      ...(tipo === 'charla' && { charla: true }),
      resultados: d && this.resultados(d, s.fase),
      podio: s.fase === 'podio' ? censo.marcador.slice(0, 3) : null,
      ...(censo.escalones && { escalones: escalonesALaVista(censo.escalones) }),
      reaccionesActivas: ajustes.reacciones && !s.cerrada,
      preguntasActivas: preguntasActivas(s),
      preguntas: this.publicadas,
      juego,
      personas: censo.personas,
      modoSeguro: s.modoSeguro,
      confianza: s.usaConfianza,
      ambiente: s.ambiente,
      idiomas: s.idiomas,
      ...(camposEntrada && { camposEntrada }),
      ...(marca && { marca }),
      ...(s.opciones.ensayo && { ensayo: true }),
      ...(controlada && d && s.ocultas.has(d.id) && { resultadosOcultos: true }),
      ...(controlada && d && s.cerradas.has(d.id) && { respuestasCerradas: true }),
    }
  }

  propia(p: ParticipanteVivo): VistaPropia {
    const { s } = this
    const ritmo = s.modo === 'a_tu_ritmo' && s.fase === 'pregunta' ? p.ritmo : null
    const d = ritmo ? (s.diapositivas[ritmo.indice] ?? null) : s.diapositiva
    const fase = ritmo?.fase ?? s.fase
    const respuesta = (d && s.respuestas.get(d.id)?.get(p.id)?.respuesta) ?? null
    const parte = d && fase !== 'preparacion' ? s.actividades.get(d.id)?.parteDe(p) : undefined
    const capas = { ...parte?.capas, ...this.capasDe(p, d) }
    const juego = s.modulo.estadoPara?.(p.id)
    const miEscalon = this.censo.enEscalon.get(p.id)
    return {
      yo: { ...s.publicoParticipante(p), posicion: this.censo.puestos.get(p.id) ?? null },
      equipo: s.equipos.find(e => e.id === p.equipoId) ?? null,
      miRespuesta: fase === 'pregunta' ? sinDelatar(respuesta) : respuesta,
      miResultado:
        d && tienePuntos(d) && conResultados(fase)
          ? (s.personales.get(d.id)?.get(p.id) ?? {
              correcta: false,
              puntosGanados: 0,
              racha: p.racha,
              bonusRacha: 0,
            })
          : null,
      ...(d?.tipo === 'dibujo' && respuesta && { miDibujoId: idDibujo(d.id, p.id) }),
      ...(miEscalon && { miEscalon }),
      ...(juego && { juego }),
      comodines: estadoComodines(s, p, d),
      eliminado: !s.modulo.puedeResponder(p.id),
      terminaEnExtra:
        p.tiempoExtra && fase === 'pregunta' ? (ritmo ? ritmo.terminaEn : finPropio(s, p)) : null,
      ...(parte?.votosNotasRestantes !== undefined && { votosNotasRestantes: parte.votosNotasRestantes }),
      ...(parte?.enResultados && { enResultados: parte.enResultados }),
      ...(Object.keys(capas).length && { capas }),
      ...(ritmo && {
        fase,
        indice: ritmo.indice,
        diapositiva: d && this.publica(d),
        abiertaEn: ritmo.abiertaEn,
        terminaEn: ritmo.terminaEn,
        resultados: d && this.resultados(d, fase),
      }),
    }
  }

  private publica(d: Diapositiva): DiapositivaPublica {
    const publica = this.publicas.get(d) ?? diapositivaPublica(d)
    this.publicas.set(d, publica)
    return publica
  }

  private resultados(d: Diapositiva, fase: Fase): VistaComun['resultados'] {
    const { s } = this
    if (fase === 'preparacion') return null
    const actividad = s.actividades.get(d.id)
    if (actividad) return actividad.resultados('sala')
    const ocultos = controlable(s, d) && s.ocultas.has(d.id)
    return conResultados(fase) && !ocultos ? agregar(s, d, true) : null
  }

  private capasDe(p: ParticipanteVivo, d: Diapositiva | null): Capas {
    const preguntas = this.capas.get(p.id)
    return {
      ...(preguntas && { preguntas }),
      ...(d?.tipo === 'ordenar' && { elementos: { orden: ordenDe(p, d) } }),
    }
  }

  private leerPreguntas() {
    const visibles = preguntasOrdenadas(this.s).filter(q => q.estado !== 'oculta')
    // Una pregunta no se cambia: se pone otra en su sitio.
    if (visibles.length === this.preguntas.length && visibles.every((q, i) => q === this.preguntas[i])) return
    this.preguntas = visibles
    this.publicadas = visibles
      .slice(0, MAX_A_LA_VISTA)
      .map(q => ({ ...preguntaPublica(q), votadaPorMi: false }))
    this.capas = new Map()
    const capaDe = (participanteId: string) => {
      const capa = this.capas.get(participanteId) ?? { marcas: {} }
      this.capas.set(participanteId, capa)
      return capa
    }
    for (const [i, q] of visibles.entries()) {
      const { id, participanteId, votantes } = q
      const { marcas, suyas = [] } = capaDe(participanteId)
      if (i < MAX_A_LA_VISTA) {
        marcas[id] = { mia: true }
        for (const votante of votantes) capaDe(votante).marcas[id] = { votadaPorMi: true }
      } else {
        const suya = this.suyas.get(q) ?? { ...preguntaPublica(q), votadaPorMi: false, mia: true }
        this.suyas.set(q, suya)
        suyas.push([MAX_A_LA_VISTA + suyas.length, suya])
        this.capas.set(participanteId, { marcas, suyas })
      }
    }
  }
}

/** Lo escrito solo se guarda tal cual si acierta: con la pregunta abierta lo diría. */
const sinDelatar = <R extends Respuesta | null>(r: R): R =>
  r?.tipo === 'escribe' ? { ...r, texto: censurar(r.texto) } : r

/** Cada persona ve los elementos en uno de unos pocos órdenes, siempre el mismo. */
function ordenDe(p: ParticipanteVivo, d: DiapositivaDe<'ordenar'>): string[] {
  const alguno = () => barajar(d, Math.floor(Math.random() * (d.elementos.length - 1))).map(e => e.id)
  const orden = p.barajados.get(d.id) ?? alguno()
  p.barajados.set(d.id, orden)
  return orden
}
