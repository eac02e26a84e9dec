/*
 * Closes a clue hunt with its result: how many clues were found, who won and what happened at each
 * clue. The scoreboard is turned into pairs of row and place, and the number of rows in first
 * place picks the band: nobody, one winner with the runners-up beside it, a tie split into parts,
 * or a crowd with a count. A row can be a team or a person, which is settled by looking its id up
 * among the teams of the view. The route below depends on the clues and the list of traps, not on
 * the scoreboard.
 */
import { CircleQuestionMark, Search, TriangleAlert } from 'lucide-react'
import type { CSSProperties } from 'react'
import { puestosBusqueda } from '#shared/caza'
import type { DiapositivaBusqueda } from '#shared/diapositivas'
import type { FilaBusqueda, PistaResultado, ResultadosDe } from '#shared/resultados'
import type { VistaPresentador } from '#shared/vistas'
import { encontradas } from '@/components/resultados/caza/TableroPistas'
import { contar, formatearNumero } from '@/components/resultados/cifras'
import { anchoTexto, PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { Grupo } from '../../modos/Grupo'
import { COLOR_TERCERO, personas } from '../../modos/piezas'
import { conSuColor, FormaEquipo } from '../../sala/equipos'
import { Cara } from '../../sala/personas'
import { Lienzo } from '../Lienzo'
import './fin-busqueda.css'

interface Props {
  vista: VistaPresentador
  d: DiapositivaBusqueda
  resultados: ResultadosDe<'busqueda'>
}

/** Quién ha ganado una búsqueda, en una banda de lado a lado; debajo, el camino de las pistas. */
export function FinBusqueda({ vista, d, resultados: { pistas, marcador } }: Props) {
  // `|| undefined` removes the attribute for titles of up to 36 characters; React would write a
  // plain false as `data-largo="false"`, which a bare attribute selector still matches.
  return (
    <Lienzo vista={vista} pie>
      <div className="fin-busqueda hasta-el-borde con-pegatinas" style={COLOR_TERCERO}>
        <header>
          <h1 className="titulo-proyectado" data-largo={d.titulo.length > 36 || undefined}>
            {d.titulo}
          </h1>
          <p>
            <b>{encontradas(pistas)}</b> de {pistas.length} pistas encontradas
          </p>
        </header>
        <Banda vista={vista} marcador={marcador} />
        <Ruta pistas={pistas} trampas={d.trampas} />
      </div>
    </Lienzo>
  )
}

/**
 * A pair, row first and place second. Rows that tie carry the same place.
 */
type Puesto = ReturnType<typeof puestosBusqueda>[number]
interface PropsBanda {
  vista: VistaPresentador
  puestos: Puesto[]
}
/**
 * Keeps the order of the scoreboard, and gives an empty list for a place nobody holds: with A and
 * B in 1 and C in 3, asking for 1 gives A and B, asking for 2 gives nothing.
 */
const enPuesto = (puestos: Puesto[], cual: number): FilaBusqueda[] =>
  puestos.flatMap(([fila, puesto]) => (puesto === cual ? [fila] : []))
/**
 * Undefined means that the row is a person. The components below rely on this to choose between a
 * team's shape and colour and a face.
 */
const deQuien = ({ equipos }: VistaPresentador, { id }: FilaBusqueda) => equipos.find(e => e.id === id)

/** Más ya no caben en la banda por su nombre. */
const CON_NOMBRE = 5

function Banda({ vista, marcador }: { vista: VistaPresentador; marcador: FilaBusqueda[] }) {
  const puestos = puestosBusqueda(marcador)
  const ganan = enPuesto(puestos, 1)
  const [primera] = ganan
  // An empty first place is how a hunt without winners shows up here; past this point `primera`
  // exists.
  if (!primera)
    return (
      <section className="banda de-nadie">
        <p className="banda-quien">
          <strong>El tesoro sigue escondido</strong>
          <span>Nadie ha encontrado ninguna pista.</span>
        </p>
      </section>
    )
  if (ganan.length === 1) return <BandaDeUna vista={vista} puestos={puestos} gana={primera} />
  // Teams are split into parts however many tie; people, up to five. The first winner is asked on
  // behalf of the rest, so a scoreboard has to be all teams or all people.
  if (deQuien(vista, primera) || ganan.length <= CON_NOMBRE)
    return <BandaPartida vista={vista} ganan={ganan} />
  // Six or more people tied: a count and a group of faces replace the names, and the first one's
  // points and clues speak for all.
  return (
    <section className="banda de-muchos">
      <p className="banda-quien">
        <small>Ganan</small>
        <strong>{contar(ganan.length, 'persona')}</strong>
        <span>{loLogrado(primera)}</span>
      </p>
      <Grupo
        gente={personas(
          vista,
          ganan.map(f => f.id),
        )}
        ancho={40}
        alto={19}
        max={9}
      />
    </section>
  )
}

/** En el marcador de equipos cuentan los puntos por persona: son otros. */
const loLogrado = ({ puntos, encontradas }: FilaBusqueda, deEquipo = false) =>
  [puntos > 0 && `${contar(puntos, 'punto')}${deEquipo ? ' del equipo' : ''}`, contar(encontradas, 'pista')]
    .filter(Boolean)
    .join(' · ')

function BandaDeUna({ vista, puestos, gana }: PropsBanda & { gana: FilaBusqueda }) {
  const equipo = deQuien(vista, gana)
  // Empty when nobody is second or third, and then the whole list is left out.
  const otros = segundosYTerceros(puestos)
  return (
    <section className={`banda ${equipo ? 'de-equipo' : ''}`} style={conSuColor(equipo)}>
      <SeAsoma vista={vista} fila={gana} />
      <div className="banda-quien">
        <small>{equipo ? 'Gana el equipo' : 'Gana'}</small>
        <strong style={{ '--linea': anchoTexto(gana.nombre) } as CSSProperties}>
          {equipo && <FormaEquipo equipo={equipo} />}
          <PalabrasEnteras texto={gana.nombre} className="flex-1" />
        </strong>
        <span>{loLogrado(gana, !!equipo)}</span>
      </div>
      {otros.length > 0 && (
        <ol className="banda-otros">
          {otros.map(({ puesto, fila, cuantos }, i) => {
            // When `cuantos` is above 1, `fila` is just the first of those who tie: the row shows
            // the count instead of the name, and no face, but still prints that row's points.
            const suyo = deQuien(vista, fila)
            const estilo = { '--i': i, ...conSuColor(suyo) } as CSSProperties
            return (
              <li key={fila.id} data-puesto={puesto} style={estilo}>
                <b>{puesto}</b>
                {suyo && <FormaEquipo equipo={suyo} />}
                {!suyo && cuantos === 1 && <Cara persona={{ apodo: fila.nombre, avatar: fila.avatar }} />}
                <PalabrasEnteras
                  texto={cuantos > 1 ? contar(cuantos, suyo ? 'equipo' : 'persona') : fila.nombre}
                  className="flex-1"
                />
                <small>{formatearNumero(fila.puntos)}</small>
              </li>
            )
          })}
        </ol>
      )}
    </section>
  )
}

/** Los que caben junto a quien gana. */
const OTROS = 3

/** Cada cual en su fila; si comparten un puesto más de los que caben, cuántos son. */
function segundosYTerceros(puestos: Puesto[]) {
  const filas: { puesto: number; fila: FilaBusqueda; cuantos: number }[] = []
  for (const puesto of [2, 3]) {
    const suyos = enPuesto(puestos, puesto)
    // Room is measured against the rows already placed, so second place has to go before third.
    // One second and four thirds: 1 fits in 3 and goes by name; 4 do not fit in the 2 left, so
    // they become one row with `cuantos` 4.
    const caben = suyos.length <= OTROS - filas.length
    for (const fila of caben ? suyos : suyos.slice(0, 1))
      filas.push({ puesto, fila, cuantos: caben ? 1 : suyos.length })
  }
  return filas
}

/** Quienes empatan, a partes iguales. */
function BandaPartida({ vista, ganan }: { vista: VistaPresentador; ganan: FilaBusqueda[] }) {
  const [primera] = ganan
  const nombres = ganan.map(f => f.nombre)
  // Decides the layout for the whole band: teams get `de-equipos`; two people stand side by side
  // as `a-partes`, and from three on `en-columna` is added.
  const conEquipos = primera && deQuien(vista, primera)
  return (
    <section
      style={{ '--partes': ganan.length } as CSSProperties}
      className={`banda ${conEquipos ? 'de-equipos' : ganan.length > 2 ? 'a-partes en-columna' : 'a-partes'}`}
    >
      {ganan.map(f => {
        const equipo = deQuien(vista, f)
        return (
          <div key={f.id} className="parte" style={conSuColor(equipo)}>
            <SeAsoma vista={vista} fila={f} partes={ganan.length} />
            {equipo && <FormaEquipo equipo={equipo} />}
            <PalabrasEnteras texto={f.nombre} junto={nombres} className="banda-nombre" />
          </div>
        )
      })}
      <p className="banda-empate">
        <strong>Empate</strong> {primera && primera.puntos > 0 && `a ${contar(primera.puntos, 'punto')}`}
      </p>
    </section>
  )
}

/** Lo que ocupa cada cual en la fila, en partes del ancho del lienzo. */
const ASOMADO = 7.2

/** Quien gana; si es un equipo, los suyos que caben por encima de su banda. */
function SeAsoma({
  vista,
  fila,
  partes = 1,
}: {
  vista: VistaPresentador
  fila: FilaBusqueda
  /**
   * How many winners split the band; the fewer the parts, the more team members are shown in each.
   */
  partes?: number
}) {
  const equipo = deQuien(vista, fila)
  // A person's row carries its own name and avatar, so the participants need not be searched.
  if (!equipo) return <Cara persona={{ apodo: fila.nombre, avatar: fila.avatar }} />
  const suyos = vista.participantes.filter(p => p.equipoId === equipo.id)
  // As many faces as fit in this part of a 90 wide strip, rounded down so that none is cut: 90 /
  // 7.2 gives 12 for a lone winner, 45 / 7.2 gives 6 in a tie of two, 30 / 7.2 gives 4 in a tie of
  // three. The rest of the team is not drawn.
  return (
    <p className="banda-asomados" aria-hidden="true">
      {suyos.slice(0, Math.floor(90 / partes / ASOMADO)).map(p => (
        <Cara key={p.id} persona={p} />
      ))}
    </p>
  )
}

/** Con más pistas, sus nombres no caben enteros: del camino se ven las paradas, en filas de estas. */
const PISTAS_CON_NOMBRE = 8
/**
 * An upper limit: 6 clues ask for 6 per row, 20 clues for 15.
 */
const PARADAS_POR_FILA = 15

/** Lo que se encontró: las paradas de un mapa. */
const Ruta = ({ pistas, trampas }: { pistas: PistaResultado[]; trampas: string[] }) => (
  <ol
    className="ruta"
    style={{ '--por-fila': Math.min(pistas.length, PARADAS_POR_FILA) } as CSSProperties}
    aria-label="Pistas"
  >
    {pistas.map((p, i) => {
      const trampa = trampas.includes(p.id)
      const hallada = p.encontradas > 0
      // Four cases: a trap someone fell into, a clue found, a trap nobody hit, and a clue nobody
      // found, which has no icon.
      const Icono = hallada ? (trampa ? TriangleAlert : Search) : trampa ? CircleQuestionMark : null
      // `Nadie` is written just when some other clue was found; if none was, the band already says
      // so and the stops stay blank. Here `encontradas` is the imported count over all clues, not
      // the number in `p`.
      const veces = hallada ? contar(p.encontradas, 'vez', 'veces') : encontradas(pistas) > 0 && 'Nadie'
      // A trap nobody hit keeps its name hidden as `Secreta`. With more than 8 clues the texts are
      // still rendered, for screen readers, so that rule matters there too.
      return (
        <li
          key={p.id}
          data-parada={hallada ? (trampa ? 'trampa' : 'hallada') : undefined}
          style={{ '--i': i } as CSSProperties}
        >
          <i aria-hidden="true">{Icono && <Icono strokeWidth={2.25} />}</i>
          <div className={pistas.length > PISTAS_CON_NOMBRE ? 'sr-only' : ''}>
            <span>{trampa && !hallada ? 'Secreta' : p.nombre}</span>
            <small>{trampa && hallada ? `Trampa · ${veces}` : veces}</small>
          </div>
        </li>
      )
    })}
  </ol>
)
