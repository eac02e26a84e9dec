import { type CSSProperties, useMemo } from 'react'
import type { Equipo } from '#shared/puntuacion'
import type { ParticipantePublico } from '#shared/sesion'
import { useAmbiente } from '@/components/comun/ambiente'
import { useAnimacion } from '@/components/resultados/animacion'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import { useMedirTexto } from '@/components/ui/useMedirTexto'
import { FormaEquipo, fondoEquipo } from '../sala/equipos'
import { Cara } from '../sala/personas'
import { type Asiento, type Medidas, type Tamano, tamanoComun } from './asientos'
import { useAsientos } from './useAsientos'

const LETRA = 1.6
/** Cuántas veces su tamaño mide un nombre recién llegado, si cabe. */
const EN_GRANDE = 3
/** Hasta que la sala se llena, los nombres se quedan tan grandes como caben. */
const TAMANOS: Tamano[] = [
  { escala: EN_GRANDE, filas: 1 },
  { escala: 2.2, filas: 1 },
  { escala: 1.7, filas: 1 },
  { escala: 1.5, filas: 2 },
  { escala: 1.25, filas: 2 },
  { escala: 1, filas: 3 },
]
/** Con una frase encima, que ocupa la primera fila. */
const BAJO_UNA_FRASE: Tamano[] = [
  { escala: 2, filas: 1 },
  { escala: 1, filas: 2 },
]

const filasDe = (tamanos: Tamano[], escala: number) => tamanos.find(t => t.escala === escala)?.filas ?? 1

/** En la sala: cara, nombre y los bordes de su pastilla. */
const PASTILLA = { ancho: 63, hueco: 1, adorno: 5.6, alto: 5 }

/** Lo que hay a su izquierda y encima, y su tamaño: solo se mueve con `transform`. */
const sitio = ({ x, fila }: Asiento, altoFila: number, escala: number): CSSProperties => ({
  translate: `${x}cqw ${fila * altoFila}cqw`,
  scale: escala,
})

interface Props {
  personas: ParticipantePublico[]
  /** Encima hay una frase. */
  conFrase: boolean
}

/** Quién ha entrado. El último, de pie y en grande, para que la última fila lo lea; luego se sienta. */
export function GenteSala({ personas, conFrase }: Props) {
  const { animar } = useAnimacion()
  const { ambiente } = useAmbiente()
  const medirTexto = useMedirTexto(500)
  const { ancho, hueco, adorno, alto } = PASTILLA
  const tamanos = conFrase ? BAJO_UNA_FRASE : TAMANOS
  const { ocupados, escala, dePie } = useAsientos(
    personas,
    medirTexto && { ancho, hueco, medir: p => adorno + LETRA * medirTexto(p.apodo) },
    tamanos,
    animar && ambiente === 'fiesta',
  )
  const filas = filasDe(tamanos, escala)
  const enGrande = (a: Asiento) => ({
    '--fila': a.fila,
    '--grande': Math.max(1, Math.min(EN_GRANDE / escala, ancho / a.ancho)),
    // Crece hacia donde hay sitio
    transformOrigin: `${(100 * a.x) / Math.max(1, ancho - a.ancho)}% ${(100 * a.fila) / Math.max(1, filas - 1)}%`,
  })
  return (
    <ul className="sala-gente" aria-label="Personas dentro" data-con-frase={conFrase || undefined}>
      {ocupados.map(a => (
        <li key={a.persona.id} style={sitio(a, alto * escala, escala)}>
          <span data-de-pie={a.persona.id === dePie || undefined} style={enGrande(a) as CSSProperties}>
            <Cara persona={a.persona} />
            {a.persona.apodo}
          </span>
        </li>
      ))}
    </ul>
  )
}

/** Cara y nombre, sobre el color del equipo: las filas se reparten siempre el mismo alto. */
const CON_PEGATINA = { hueco: 1.6, adorno: 3.6, alto: 10 }
/** Los mismos objetos siempre: al cambiar de uno a otro, todos se vuelven a sentar. */
const EN_LA_ORILLA: Tamano[][] = [
  [{ escala: 2.4, filas: 1 }],
  [{ escala: 1.5, filas: 2 }],
  [{ escala: 1.25, filas: 3 }],
  [{ escala: 1, filas: 4 }],
]

const MUCHOS = 12
/** Un nombre más largo se escribe más pequeño: por él no encogen los demás. */
const NOMBRE_MAXIMO = 17

interface PropsEquipos {
  equipos: Equipo[]
  personas: ParticipantePublico[]
}

/** Cada equipo espera ya en su orilla, la misma de los juegos. Sus nombres miden igual en todas: ninguno parece más que otro. */
export function EquiposSala({ equipos, personas }: PropsEquipos) {
  const muchos = equipos.length > 4
  const aire = muchos ? 1 : 2
  const entre = muchos ? 0.8 : 1
  const medirTexto = useMedirTexto(600)
  const { hueco, adorno } = CON_PEGATINA
  /** Lo que queda a cada uno para sus nombres, de los 92 que hay entre los márgenes. */
  const ancho = (92 + 2 * aire - entre * (equipos.length - 1)) / equipos.length - 2 * aire
  const tope = Math.min(NOMBRE_MAXIMO, ancho - adorno - 0.2)
  const medir = (p: ParticipantePublico) => LETRA * (medirTexto?.(p.apodo) ?? 0)
  const medidas = medirTexto && {
    ancho,
    hueco,
    medir: (p: ParticipantePublico) => adorno + Math.min(tope, medir(p)),
  }
  const grupos = useMemo(
    () => equipos.map(e => personas.filter(p => p.equipoId === e.id)),
    [equipos, personas],
  )
  // Medir mil nombres cada vez que entra alguien se notaría, y ya se sabe que en grande no caben.
  const posibles = grupos.some(g => g.length > MUCHOS) ? EN_LA_ORILLA.slice(-1) : EN_LA_ORILLA
  const comun = medidas && tamanoComun(grupos, medidas, posibles.flat())
  const tamanos = EN_LA_ORILLA.find(([t]) => t === comun) ?? (EN_LA_ORILLA[0] as Tamano[])
  return (
    <div
      className="sala-equipos hasta-el-borde"
      style={{ '--aire': `${aire}cqw`, gap: `${entre}cqw` } as CSSProperties}
    >
      {equipos.map((e, i) => (
        <Orilla
          key={e.id}
          equipo={e}
          suyas={grupos[i] ?? []}
          nombres={equipos.map(otro => otro.nombre)}
          medidas={medidas}
          tamanos={tamanos}
          letra={p => Math.min(1, tope / medir(p))}
        />
      ))}
    </div>
  )
}

interface PropsOrilla {
  equipo: Equipo
  suyas: ParticipantePublico[]
  /** Los de todos los equipos. */
  nombres: string[]
  medidas: Omit<Medidas, 'filas'> | null
  tamanos: Tamano[]
  /** Cuánto mide la de cada nombre frente a la de siempre. */
  letra: (persona: ParticipantePublico) => number
}
function Orilla({ equipo, suyas, nombres, medidas, tamanos, letra }: PropsOrilla) {
  const { ocupados, escala } = useAsientos(suyas, medidas, tamanos, false)
  const altoFila = CON_PEGATINA.alto / filasDe(tamanos, escala)
  return (
    <section style={{ '--ficha': fondoEquipo(equipo) } as CSSProperties}>
      <h2>
        <FormaEquipo equipo={equipo} />
        <EnUnaLinea texto={equipo.nombre} junto={nombres} />
        <b>{suyas.length}</b>
      </h2>
      <ul className="con-pegatinas" aria-label={`Equipo ${equipo.nombre}`}>
        {ocupados.map(a => (
          <li
            key={a.persona.id}
            style={{
              ...sitio(a, altoFila, escala),
              maxWidth: medidas ? `${medidas.ancho / escala}cqw` : undefined,
            }}
          >
            <Cara persona={a.persona} />
            <span style={{ fontSize: `${letra(a.persona)}em` }}>{a.persona.apodo}</span>
          </li>
        ))}
      </ul>
    </section>
  )
}
