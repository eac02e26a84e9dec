import { CircleAlert, Hourglass, Swords } from 'lucide-react'
import type { ReactNode } from 'react'
import { estaLlena } from '#shared/retos'
import { Boton } from '@/components/ui/Boton'
import { Logo } from '@/components/ui/Logo'
import { BotonAjustes } from '../ajustes/BotonAjustes'
import { leerNombreReto } from '../almacenParticipante'
import { EnlaceUnirse } from '../piezas/EnlaceUnirse'
import { PantallaAviso } from '../piezas/PantallaAviso'
import { PantallaCarga } from '../piezas/PantallaCarga'
import { useDesdeArriba } from '../piezas/useDesdeArriba'
import { useTextosMovil } from '../useTextosMovil'
import { useTituloPagina } from '../useTituloPagina'
import { EntreRondasReto } from './EntreRondasReto'
import { FinalReto } from './FinalReto'
import { FormularioReto } from './FormularioReto'
import { MarcadorReto } from './MarcadorReto'
import { PreguntaReto } from './PreguntaReto'
import { useReto } from './useReto'

const ICONO = 'size-20'
const NO_EXISTE = 404

/** Un duelo por enlace: cada persona lo juega en su móvil, cuando quiere. */
export function PaginaReto({ token }: { token: string }) {
  const t = useTextosMovil().reto
  const reto = useReto(token)
  const formato = reto.recibido?.estado.formato
  const titulo = reto.recibido?.estado.titulo
  useTituloPagina(titulo && t.compartirTitulo(titulo))
  return (
    <>
      <header className="flex min-h-16 flex-wrap items-center gap-1 border-tinta/12 border-b pr-3 pl-5">
        <span className="mr-auto">
          <Logo tamano="sm" />
        </span>
        {formato && (
          <span className="pastilla leading-tight">
            <Swords className="size-[1em] shrink-0" aria-hidden="true" />
            {t.formatos[formato].nombre}
          </span>
        )}
        <BotonAjustes sinTiempo />
      </header>
      <Pantalla token={token} reto={reto} />
    </>
  )
}

function Pantalla({ token, reto }: { token: string; reto: ReturnType<typeof useReto> }) {
  const textos = useTextosMovil()
  const t = textos.reto
  const { recibido, errorCarga, aviso, ocupado, fallos } = reto
  const yo = recibido?.estado.yo
  useDesdeArriba(`${yo?.abierta?.indice} ${yo?.indice}`)

  const otraSala = <EnlaceUnirse texto={textos.juego.escribirCodigo} />
  if (!recibido) {
    if (!errorCarga) return <PantallaCarga texto={t.cargando} />
    const icono = <CircleAlert className={ICONO} strokeWidth={1.5} />
    if (errorCarga.estado === NO_EXISTE)
      return (
        <Aviso icono={icono} titulo={t.noEncontrado} texto={t.noEncontradoTexto}>
          {otraSala}
        </Aviso>
      )
    return (
      <Aviso icono={icono} titulo={t.noCargado} texto={errorCarga.message}>
        <Boton type="button" tamano="lg" onClick={reto.cargar}>
          {t.reintentar}
        </Boton>
      </Aviso>
    )
  }

  const { estado, ultima } = recibido
  const comun = { estado, ocupado, aviso }
  if (yo?.abierta)
    return (
      <PreguntaReto
        key={`${yo.abierta.indice} ${fallos}`}
        recibido={recibido}
        abierta={yo.abierta}
        enviando={ocupado}
        aviso={aviso}
        onResponder={reto.responder}
      />
    )
  if (yo?.terminado) return <FinalReto {...comun} yo={yo} ultima={ultima} onRevancha={reto.revancha} />
  if (yo) return <EntreRondasReto {...comun} yo={yo} ultima={ultima} onSeguir={reto.seguir} />
  if (estado.caducado)
    return (
      <Aviso
        icono={<Hourglass className={ICONO} strokeWidth={1.5} />}
        titulo={t.caducado}
        texto={t.caducadoTexto}
      >
        {otraSala}
      </Aviso>
    )
  if (estado.plazas.every(estaLlena))
    return (
      <Aviso
        icono={<Swords className={ICONO} strokeWidth={1.5} />}
        titulo={t.completo}
        texto={t.completoTexto}
      >
        <MarcadorReto estado={estado} yoId={null} />
      </Aviso>
    )
  return <FormularioReto {...comun} nombreInicial={leerNombreReto(token)} onUnirse={reto.unirse} />
}

interface PropsAviso {
  icono: ReactNode
  titulo: string
  texto: string
  children?: ReactNode
}
const Aviso = ({ texto, children, ...aviso }: PropsAviso) => (
  <PantallaAviso vivo {...aviso}>
    <p className="text-balance text-lg text-tinta-suave">{texto}</p>
    {children}
  </PantallaAviso>
)
