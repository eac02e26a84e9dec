import { Compass, Flame, FlameKindling, type LucideIcon, Snowflake, Sun, Users } from 'lucide-react'
import { useState } from 'react'
import type { UbicacionPista } from '#shared/diapositivas'
import { Boton } from '@/components/ui/Boton'
import { useTextosBusqueda } from '../textosBusqueda'
import { anguloHacia, distancia, ladoCorto, NIVELES, type Nivel, nivelA, type Posicion } from './brujula'
import { useBrujula } from './useBrujula'

const ICONOS: Record<Nivel, LucideIcon> = {
  frio: Snowflake,
  templado: Sun,
  caliente: Flame,
  quemando: FlameKindling,
}

interface Props {
  objetivo: UbicacionPista
  nombre: string
}

/** Frío o caliente: la tarjeta entera tiene la temperatura, y se sabe si te acercas sin leer nada. */
export function Brujula({ objetivo, nombre }: Props) {
  const t = useTextosBusqueda()
  const { estado, posicion, rumbo, encender, apagar } = useBrujula()
  const avisos = {
    sin_https: t.brujula.sinHttps,
    sin_permiso: t.brujula.sinPermiso,
    sin_gps: t.brujula.sinGps,
    activa: t.brujula.buscandoSenal,
  }
  const metros = posicion && distancia(posicion, objetivo)
  const situada = estado === 'activa' && metros !== null
  const nivel = situada ? nivelA(metros, objetivo) : undefined
  return (
    <section className="brujula" data-nivel={nivel}>
      <h2 className={nivel ? 'sr-only' : 'titular text-xl'}>{t.brujula.titulo}</h2>
      <p className="brujula-que">{t.brujula.buscando(nombre)}</p>
      <p className="brujula-nota">{t.brujula.ayuda}</p>
      {estado === 'apagada' ? (
        <Boton type="button" variante="secundario" className="w-full" onClick={encender}>
          <Compass className="icono-boton size-6" aria-hidden="true" />
          {t.brujula.activar}
        </Boton>
      ) : nivel && posicion && metros !== null ? (
        <>
          <Esfera posicion={posicion} objetivo={objetivo} rumbo={rumbo} />
          <Temperatura nivel={nivel} metros={metros} />
          <Medidor nivel={nivel} />
          {rumbo === undefined && <p className="brujula-nota">{t.brujula.sinOrientacion}</p>}
          <p className="brujula-nota">{t.brujula.precision}</p>
          <button type="button" className="boton-texto justify-self-start" onClick={apagar}>
            {t.brujula.apagar}
          </button>
        </>
      ) : (
        <p role="status" className="rounded-boton bg-limon px-4 py-3 font-semibold">
          {avisos[estado]}
        </p>
      )}
      <p className="brujula-adulto">
        <Users className="size-5 shrink-0" aria-hidden="true" />
        {t.busqueda.adulto}
      </p>
    </section>
  )
}

interface PropsEsfera {
  posicion: Posicion
  objetivo: UbicacionPista
  rumbo: number | undefined
}
function Esfera({ posicion, objetivo, rumbo }: PropsEsfera) {
  const t = useTextosBusqueda().brujula
  const angulo = anguloHacia(posicion, objetivo, rumbo)
  // Siempre por el lado corto: de 359 a 1 son dos grados, no una vuelta entera.
  const [giro, setGiro] = useState(angulo)
  const nuevo = giro + ladoCorto(angulo - giro)
  if (nuevo !== giro) setGiro(nuevo)
  return (
    <div
      className="brujula-esfera"
      role="img"
      aria-label={rumbo === undefined ? t.desdeNorte(angulo) : t.flecha(ladoCorto(angulo))}
    >
      {rumbo === undefined && <b aria-hidden="true">N</b>}
      <svg viewBox="0 0 100 100" aria-hidden="true" style={{ rotate: `${nuevo}deg` }}>
        <path d="M50 6 74 70 50 58 26 70z" />
      </svg>
    </div>
  )
}

function Temperatura({ nivel, metros }: { nivel: Nivel; metros: number }) {
  const t = useTextosBusqueda().brujula
  const Icono = ICONOS[nivel]
  return (
    <div aria-live="polite" className="brujula-nivel">
      <p className="titular text-[2rem]">
        <Icono className="mr-[0.3em] inline size-[1em] align-[-0.125em]" aria-hidden="true" />
        {t.niveles[nivel]}
      </p>
      <p>{t.consejos[nivel]}</p>
      <p className="brujula-lejos">{t.distancia(metros)}</p>
    </div>
  )
}

const Medidor = ({ nivel }: { nivel: Nivel }) => (
  <div className="brujula-medidor" aria-hidden="true">
    {NIVELES.map((n, i) => {
      const Icono = ICONOS[n]
      return (
        <i key={n} data-nivel={n} data-lleno={i <= NIVELES.indexOf(nivel)}>
          <Icono className="size-[1em]" />
        </i>
      )
    })}
  </div>
)
