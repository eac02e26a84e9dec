import { CloudUpload, Eye, Lock } from 'lucide-react'
import { type ReactNode, useContext, useMemo, useState } from 'react'
import { indiceFicha, opcionesDe, tienePuntos } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import type { DiapositivaPublica, VistaParticipante } from '#shared/vistas'
import { Boton } from '@/components/ui/Boton'
import type { NivelConfianza } from '../almacenParticipante'
import type { AccionesParticipante, EnvioRespuesta } from '../conexion/partida'
import { ranurasDe } from '../modos/ranuras'
import { MascotaPartida } from '../piezas/MascotaPartida'
import { ContextoBotonEnviar } from '../respuestas/BotonEnviar'
import { FichaImagen } from '../respuestas/FichaImagen'
import { FichaNumerada } from '../respuestas/FichaNumerada'
import { RelojMovil } from '../respuestas/RelojMovil'
import { RespuestaPorTipo } from '../respuestas/RespuestaPorTipo'
import { VistaContenido } from '../respuestas/VistaContenido'
import { textoError, usarTextos } from '../usarTextos'
import { BarraComodines } from './comodines'
import { Enunciado } from './Enunciado'
import { PanelEnviada } from './PanelEnviada'
import { PreguntasPublico } from './PreguntasPublico'
import { plazoPropio } from './plazoPropio'
import { resumenRespuesta } from './resumenRespuesta'
import { SelectorConfianza } from './SelectorConfianza'

interface Props {
  vista: VistaParticipante
  recibidoEn: number
  acciones: AccionesParticipante
  envio: EnvioRespuesta | null
  conectado?: boolean
}

export function VistaPregunta(props: Props) {
  const { diapositiva } = props.vista
  if (!diapositiva) return null
  if (diapositiva.tipo === 'contenido') return <VistaContenido d={diapositiva} />
  return <Pregunta d={diapositiva} {...props} />
}

function Pregunta({
  d,
  vista,
  recibidoEn,
  acciones,
  envio,
  conectado = true,
}: Props & { d: DiapositivaPublica }) {
  const t = usarTextos()
  const [enviando, setEnviando] = useState(false)
  const [error, setError] = useState('')
  const [enviada, setEnviada] = useState(false)
  const [porConfirmar, setPorConfirmar] = useState<Respuesta | null>(null)
  // Si quien presenta borra las respuestas, se puede responder otra vez.
  const [teniaRespuesta, setTeniaRespuesta] = useState(vista.miRespuesta !== null)
  if (teniaRespuesta !== (vista.miRespuesta !== null)) {
    setTeniaRespuesta(!teniaRespuesta)
    if (teniaRespuesta) setEnviada(false)
  }

  const conPuntos = tienePuntos(d)
  const { plazo, congelado, extra } = plazoPropio(vista)
  // Con la primera vista de cada plazo: las siguientes lo moverían unos milisegundos, y el envío automático con él.
  // biome-ignore lint/correctness/useExhaustiveDependencies: solo cambia con el plazo
  const cierre = useMemo(
    () => (plazo === null || congelado ? null : recibidoEn + plazo - vista.ahora),
    [plazo, congelado],
  )
  const suEnvio = envio?.diapositivaId === d.id ? envio.estado : null
  const reloj = (
    <RelojMovil
      terminaEn={plazo}
      ahora={vista.ahora}
      recibidoEn={recibidoEn}
      congelado={congelado}
      extra={extra}
    />
  )

  const enviar = async (respuesta: Respuesta, nivel?: NivelConfianza) => {
    if (enviando) return
    setEnviando(true)
    setError('')
    const acuse = await acciones.responder(d.id, respuesta, nivel, { cola: true })
    setEnviando(false)
    if (acuse.ok || acuse.error === 'ya_respondida') {
      setEnviada(true)
      setPorConfirmar(null)
    } else if (!('enCola' in acuse)) setError(textoError(acuse))
  }

  const espectador = vista.eliminado && conPuntos
  const cabecera = <Enunciado d={d} vista={vista} reloj={reloj} espectador={espectador} />
  if (d.tipo === 'preguntas')
    return (
      <>
        {cabecera}
        <PreguntasPublico vista={vista} acciones={acciones} votosActivos={d.votos !== false} />
      </>
    )
  if (espectador)
    return (
      <>
        <p
          role="status"
          className="flex items-center gap-3 rounded-tarjeta bg-tinta px-4 py-3 font-semibold text-crema"
        >
          <Eye className="shrink-0" aria-hidden="true" />
          {t.pregunta.espectador}
        </p>
        {cabecera}
        <OpcionesLeidas d={d} />
      </>
    )

  const formulario = (
    <Formulario
      d={d}
      vista={vista}
      cierre={cierre}
      enviando={enviando}
      error={error}
      porConfirmar={porConfirmar}
      responder={respuesta => {
        if (!vista.confianza || !conPuntos) return void enviar(respuesta)
        setError('')
        setPorConfirmar(respuesta)
      }}
      confirmar={nivel => porConfirmar && enviar(porConfirmar, nivel)}
      cambiar={() => setPorConfirmar(null)}
    />
  )
  const hecha = vista.miRespuesta !== null || enviada || suEnvio === 'enviada'
  const panelEnviada = hecha ? <PanelEnviada d={d} vista={vista} reloj={reloj} /> : null
  const { Responder } = ranurasDe(vista)
  if (Responder)
    return (
      <>
        {cabecera}
        <Responder
          vista={vista}
          acciones={acciones}
          recibidoEn={recibidoEn}
          formulario={formulario}
          enviada={panelEnviada}
        />
      </>
    )
  if (panelEnviada) return panelEnviada
  if (suEnvio === 'cola' || suEnvio === 'enviando') {
    const saliendo = suEnvio === 'enviando'
    return (
      <Panel
        icono={<CloudUpload className="size-24 text-primario" strokeWidth={1.5} />}
        titulo={saliendo ? t.envio.reenviando : t.envio.enCola}
        texto={t.envio.enColaTexto}
      >
        {conectado && (
          <Boton type="button" variante="secundario" cargando={saliendo} onClick={acciones.reenviar}>
            {t.envio.reintentar}
          </Boton>
        )}
        {reloj}
      </Panel>
    )
  }
  if (vista.respuestasCerradas)
    return (
      <Panel
        icono={<MascotaPartida expresion="pensando" pro={vista.ambiente === 'pro'} tamano={112} />}
        titulo={
          <>
            <Lock className="mr-[0.3em] inline size-[0.9em] align-[-0.1em]" aria-hidden="true" />
            {t.charla.cerradas}
          </>
        }
        texto={t.charla.cerradasTexto}
      >
        <p className="text-balance font-semibold">{d.titulo}</p>
      </Panel>
    )
  return (
    <>
      {cabecera}
      {conPuntos && <BarraComodines vista={vista} usar={acciones.comodin} />}
      {formulario}
    </>
  )
}

interface PropsPanel {
  icono: ReactNode
  titulo: ReactNode
  texto: string
  children: ReactNode
}
const Panel = ({ icono, titulo, texto, children }: PropsPanel) => (
  <section role="status" className="m-auto flex max-w-sm flex-col items-center gap-4 text-center">
    <span aria-hidden="true">{icono}</span>
    <h1 className="titular text-[2rem]">{titulo}</h1>
    <p className="text-balance text-lg text-tinta-suave">{texto}</p>
    {children}
  </section>
)

interface PropsFormulario {
  d: DiapositivaPublica
  vista: VistaParticipante
  cierre: number | null
  enviando: boolean
  error: string
  porConfirmar: Respuesta | null
  responder: (respuesta: Respuesta) => void
  confirmar: (nivel: NivelConfianza) => void
  cambiar: () => void
}
/** La entrada sigue montada mientras se elige la confianza: al volver, la respuesta está como se dejó. */
function Formulario({ d, vista, porConfirmar, enviando, error, ...acciones }: PropsFormulario) {
  const t = usarTextos()
  const fuera = useContext(ContextoBotonEnviar)
  const oculta = porConfirmar !== null
  const botones = useMemo(() => ({ nodo: fuera.nodo, oculta }), [fuera.nodo, oculta])
  const conMitad = vista.comodines?.usadoAhora === 'mitad'
  return (
    <>
      <div className={oculta ? 'hidden' : 'flex grow flex-col gap-5'}>
        <ContextoBotonEnviar value={botones}>
          <RespuestaPorTipo
            d={d}
            enviar={acciones.responder}
            enviando={enviando}
            quitadas={conMitad ? vista.comodines.opcionesQuitadas : undefined}
            cierre={acciones.cierre}
          />
        </ContextoBotonEnviar>
      </div>
      {porConfirmar && (
        <SelectorConfianza
          resumen={resumenRespuesta(d, porConfirmar, t)}
          enviando={enviando}
          elegir={acciones.confirmar}
          cambiar={acciones.cambiar}
        />
      )}
      <p role="alert" className="text-center font-semibold text-error empty:hidden">
        {error}
      </p>
    </>
  )
}

/** Lo que mira quien ya no puede responder. */
function OpcionesLeidas({ d }: { d: DiapositivaPublica }) {
  const t = usarTextos()
  if (d.tipo !== 'eleccion' && d.tipo !== 'verdadero_falso') return null
  const opciones = opcionesDe(d, t.generico)
  const conImagen = opciones.some(o => o.imagen)
  return (
    <ul
      aria-label={t.pregunta.soloLectura}
      className={conImagen ? 'grid grid-cols-2 gap-4' : 'flex flex-col gap-4'}
    >
      {opciones.map(({ id, texto, imagen }, i) => (
        <li key={id} className="grid">
          {conImagen ? (
            <FichaImagen indice={i} texto={texto} imagen={imagen} />
          ) : (
            <FichaNumerada
              indice={indiceFicha(d, id, i)}
              texto={texto}
              sinLetra={d.tipo === 'verdadero_falso'}
            />
          )}
        </li>
      ))}
    </ul>
  )
}
