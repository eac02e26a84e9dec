import { type CSSProperties, useMemo } from 'react'
import type { Equipo } from '#shared/puntuacion'
import type { ParticipantePublico } from '#shared/sesion'
import { useAmbiente } from '@/components/comun/ambiente'
import { useAnimacion } from '@/components/resultados/animacion'
import type { Asiento, Medidas } from './asientos'
import { FormaEquipo, fondoEquipo } from './equipos'
import { Cara } from './personas'
import { useAsientos, useMedirTexto } from './useAsientos'

const LETRA = 1.6
const FILAS = 3
/** Cuántas veces su tamaño mide un nombre recién llegado, si cabe. */
const EN_GRANDE = 3

/** En la sala: cara, nombre y los bordes de su pastilla. */
const PASTILLA = { ancho: 63, hueco: 1, adorno: 5.6, alto: 5 }

interface Props {
  personas: ParticipantePublico[]
  /** Encima hay una frase, que ocupa la primera fila. */
  conFrase: boolean
}

/** Quién ha entrado. El último, de pie y en grande, para que la última fila lo lea; luego se sienta. */
export function GenteSala({ personas, conFrase }: Props) {
  const { animar } = useAnimacion()
  const { ambiente } = useAmbiente()
  const medirTexto = useMedirTexto(500)
  const { ancho, hueco, adorno, alto } = PASTILLA
  const filas = conFrase ? FILAS - 1 : FILAS
  const medidas: Medidas | null = medirTexto && {
    ancho,
    hueco,
    filas,
    medir: p => adorno + LETRA * medirTexto(p.apodo),
  }
  const { ocupados, dePie } = useAsientos(personas, medidas, animar && ambiente === 'fiesta')
  const enGrande = (a: Asiento) => ({
    '--grande': Math.min(EN_GRANDE, ancho / a.ancho),
    // Crece hacia donde hay sitio
    transformOrigin: `${(100 * a.x) / Math.max(1, ancho - a.ancho)}% ${(100 * a.fila) / (filas - 1)}%`,
  })
  return (
    <ul className="sala-gente" aria-label="Personas dentro" data-con-frase={conFrase || undefined}>
      {ocupados.map(a => (
        <li
          key={a.persona.id}
          data-de-pie={a.persona.id === dePie || undefined}
          style={{ left: `${a.x}cqw`, top: `${a.fila * alto}cqw`, ...enGrande(a) } as CSSProperties}
        >
          <Cara persona={a.persona} />
          {a.persona.apodo}
        </li>
      ))}
    </ul>
  )
}

interface PropsEquipos {
  equipos: Equipo[]
  personas: ParticipantePublico[]
}

/** Cada equipo espera ya en su orilla, la misma de los juegos. */
export function EquiposSala({ equipos, personas }: PropsEquipos) {
  const muchos = equipos.length > 4
  const aire = muchos ? 1 : 2
  const entre = muchos ? 0.8 : 1
  /** Lo que queda a cada uno para sus nombres, de los 92 que hay entre los márgenes. */
  const ancho = (92 + 2 * aire - entre * (equipos.length - 1)) / equipos.length - 2 * aire
  return (
    <div className="sala-equipos" style={{ '--aire': `${aire}cqw`, gap: `${entre}cqw` } as CSSProperties}>
      {equipos.map(e => (
        <Orilla key={e.id} equipo={e} personas={personas} ancho={ancho} />
      ))}
    </div>
  )
}

const CON_PEGATINA = { hueco: 1.6, adorno: 3.6, alto: 3.6 }

interface PropsOrilla {
  equipo: Equipo
  personas: ParticipantePublico[]
  ancho: number
}
function Orilla({ equipo, personas, ancho }: PropsOrilla) {
  const suyas = useMemo(() => personas.filter(p => p.equipoId === equipo.id), [personas, equipo.id])
  const medirTexto = useMedirTexto(600)
  const { hueco, adorno, alto } = CON_PEGATINA
  const medidas: Medidas | null = medirTexto && {
    ancho,
    hueco,
    filas: FILAS,
    medir: p => adorno + LETRA * medirTexto(p.apodo),
  }
  const { ocupados } = useAsientos(suyas, medidas, false)
  return (
    <section style={{ '--ficha': fondoEquipo(equipo) } as CSSProperties}>
      <h2>
        <FormaEquipo equipo={equipo} />
        <span>{equipo.nombre}</span>
        <b>{suyas.length}</b>
      </h2>
      <ul className="con-pegatinas" aria-label={`Equipo ${equipo.nombre}`}>
        {ocupados.map(a => (
          <li
            key={a.persona.id}
            style={{ left: `${a.x}cqw`, top: `${a.fila * alto}cqw`, maxWidth: `${ancho}cqw` }}
          >
            <Cara persona={a.persona} />
            <span>{a.persona.apodo}</span>
          </li>
        ))}
      </ul>
    </section>
  )
}
