/** La diapositiva en el móvil de alguien de la sala; lo que responda no va a ningún sitio. */
import { useMemo, useState } from 'react'
import { ahora } from '#shared/ahora'
import { barajarCon } from '#shared/azar'
import { busquedaPublica } from '#shared/caza'
import type { Diapositiva } from '#shared/diapositivas'
import type { Ambiente, MarcaPresentacion } from '#shared/temas'
import type { DiapositivaPublica, VistaParticipante } from '#shared/vistas'
import type { AccionesParticipante } from '@/components/participante/conexion/partida'
import { ProveedorMarca } from '@/components/participante/marca/ProveedorMarca'
import { VistaPregunta } from '@/components/participante/partida/VistaPregunta'
import '@/components/participante/movil.css'

/**
 * Whatever action is read from it comes back as an async function that resolves to the same
 * failure. The real view can therefore call any of them without a connection, and an action added
 * to the type needs nothing here.
 */
const ACCIONES = new Proxy({} as AccionesParticipante, {
  get: () => async () => ({
    ok: false,
    error: 'vista_previa',
    mensaje: 'En la vista previa no se envía nada.',
  }),
})

interface Props {
  diapositiva: Diapositiva
  marca: MarcaPresentacion
  ambiente: Ambiente
}
export function MovilPrevia({ diapositiva, marca, ambiente }: Props) {
  // The function itself is passed, so React calls it once on mount and the moment of arrival stays
  // fixed across renders.
  const [recibidoEn] = useState(ahora)
  // Besides saving work, this keeps the shuffled order of an 'ordenar' slide still while nothing
  // changes. Without it, each render would shuffle the items again under the finger of whoever is
  // trying it. Editing the slide does build a new view.
  const vista = useMemo(
    () => vistaDeAlguien(diapositiva, ambiente, marca, recibidoEn),
    [diapositiva, ambiente, marca, recibidoEn],
  )
  return (
    <ProveedorMarca marca={marca}>
      <div className="flex grow flex-col gap-5 p-5">
        <VistaPregunta
          vista={vista}
          recibidoEn={recibidoEn}
          acciones={ACCIONES}
          envio={null}
          pista={null}
          conectado
        />
      </div>
    </ProveedorMarca>
  )
}

/** Sin plazo: la respuesta se mira con calma. */
function vistaDeAlguien(
  d: Diapositiva,
  ambiente: Ambiente,
  marca: MarcaPresentacion,
  ahora: number,
): VistaParticipante {
  // Items to be ordered are shuffled so that the stored order does not give the answer away, and a
  // 'busqueda' goes through its public form. The other types pass as they are, hence the cast
  // below.
  const publica =
    d.tipo === 'ordenar'
      ? { ...d, elementos: barajarCon(d.elementos, Math.random) }
      : d.tipo === 'busqueda'
        ? busquedaPublica(d)
        : d
  // An open question, not yet answered, for one invented person: the phase is 'pregunta', and the
  // answer, the result and both deadlines are null. Opening time and current time are the same
  // instant.
  return {
    sesionId: '',
    pin: '000000',
    titulo: '',
    modo: 'en_vivo',
    plazo: null,
    fase: 'pregunta',
    indice: 0,
    total: 1,
    diapositiva: publica as DiapositivaPublica,
    abiertaEn: ahora,
    terminaEn: null,
    ahora,
    yo: {
      id: 'yo',
      apodo: 'Ana',
      avatar: '🦊',
      equipoId: null,
      puntos: 0,
      racha: 0,
      conectado: true,
      insignias: [],
      posicion: null,
    },
    equipo: null,
    miRespuesta: null,
    miResultado: null,
    resultados: null,
    podio: null,
    reaccionesActivas: false,
    preguntasActivas: d.tipo === 'preguntas',
    preguntas: [],
    juego: { modo: 'clasico' },
    comodines: {
      activos: false,
      disponibles: [],
      usadoAhora: null,
      opcionesQuitadas: [],
      terminaEnPropio: null,
    },
    eliminado: false,
    personas: {},
    terminaEnExtra: null,
    modoSeguro: false,
    confianza: false,
    ambiente,
    idiomas: ['es'],
    marca,
  }
}
