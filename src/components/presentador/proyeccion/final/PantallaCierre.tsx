/*
 * Closes a session on the projector: a thank-you, a picture of everybody with the winners in the
 * middle, and the totals. quienGana works out the result once from the vista and splits people
 * into winners and the rest; that same object is spread into the picture and into the line that
 * names the winner, so they can't disagree. The ambiente picks the picture: Plano, a plan of
 * seats, for "pro", and Foto, with faces, otherwise. Both are hidden from screen readers, since
 * the footer gives the result as text. Sizes are parts of the canvas width.
 */
import type { CSSProperties } from 'react'
import { escalonesDe, GRADA } from '#shared/podio'
import type { ParticipantePublico } from '#shared/sesion'
import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { useCuenta } from '@/components/comun/cuenta'
import { rutaInforme, rutaLanzarNueva, rutaLiga } from '@/components/comun/lanzar'
import { contar, formatearNumero } from '@/components/resultados/cifras'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { MedallaPuesto } from '@/components/ui/iconos-juego'
import { anchoTexto } from '@/components/ui/PalabrasEnteras'
import { Simbolo } from '@/components/ui/Simbolo'
import { Grupo } from '../../modos/Grupo'
import { equipoGanador, largoPlazas, personasDe, plazas } from '../../modos/piezas'
import { conSuColor, FormaEquipo, fondoEquipo } from '../../sala/equipos'
import { Cara } from '../../sala/personas'
import { Lienzo } from '../Lienzo'
import './cierre.css'

/**
 * The plural is made by adding an "s", so `de` has to be a singular noun that takes one. Zero is
 * plural too: 0 gives "0 personas", 1 gives "1 persona".
 */
const Cifra = ({ n, de }: { n: number; de: string }) => (
  <p>
    <b>{formatearNumero(n)}</b> {n === 1 ? de : `${de}s`}
  </p>
)

/** El adiós es la foto de la sala. Quien tiene cuenta sigue en el informe o en la liga. */
export function PantallaCierre({ vista }: { vista: VistaPresentador }) {
  const { ambiente } = useAmbiente()
  const { estado } = useCuenta()
  const { presentacion, participantes, respuestasTotales = 0, ensayo, sesionId, grupo } = vista
  const ganan = quienGana(vista)
  // Where the installation reports "sin_cuentas" the links are shown as well, not just to those
  // who are "dentro". Any other estado keeps only the link to launch again, and a rehearsal
  // (ensayo) drops the whole nav.
  const conHistorial = estado === 'dentro' || estado === 'sin_cuentas'
  return (
    <Lienzo vista={vista}>
      <div className="cierre hasta-el-borde con-pegatinas">
        <header>
          <p>{presentacion.titulo}</p>
          {!ensayo && (
            <nav aria-label="Y ahora">
              {conHistorial && (
                <a data-paso="" href={rutaInforme(sesionId)}>
                  Ver el informe
                </a>
              )}
              {conHistorial && grupo && <a href={rutaLiga(grupo)}>Ver la liga «{grupo}»</a>}
              <a data-paso="" className="boton-foco callado" href={rutaLanzarNueva(presentacion.id)}>
                Lanzar de nuevo
              </a>
            </nav>
          )}
        </header>
        <h1 className="titulo-proyectado">{ambiente === 'pro' ? 'Gracias' : '¡Gracias por venir!'}</h1>
        {ambiente === 'pro' ? <Plano {...ganan} /> : <Foto {...ganan} />}
        <footer>
          <Cifra n={participantes.length} de="persona" />
          <Ganan {...ganan} />
          <Cifra n={respuestasTotales} de="respuesta" />
        </footer>
      </div>
    </Lienzo>
  )
}

/** Sin nadie en el primer escalón no gana nadie: es una charla, o no hay puntos. */
function quienGana(vista: VistaPresentador) {
  const equipo = equipoGanador(vista)
  // A winning team comes first: the steps are then not consulted and no single person counts as a
  // winner. With no team, the `?? []` covers a podium without steps.
  const primeros = equipo ? [] : (escalonesDe(vista.juego, vista.marcador)[0]?.quienes ?? [])
  const gente = personasDe(vista, primeros)
  // `includes` compares by reference, so personasDe has to return the very objects held in
  // vista.participantes. With copies, the winners would also turn up among the rest.
  return { equipo, gente, demas: vista.participantes.filter(p => !gente.includes(p)) }
}

/** Una o dos personas, por su nombre; una grada, por cuántas son. */
function Ganan({ equipo, gente }: ReturnType<typeof quienGana>) {
  const { ambiente } = useAmbiente()
  const enGrada = gente.length >= GRADA
  // With no team and nobody on the first step, ListFormat joins an empty list into an empty text;
  // that hides the verb below and leaves the paragraph blank. From GRADA people on, a count
  // replaces the names.
  const nombre = equipo
    ? equipo.nombre
    : enGrada
      ? contar(gente.length, 'persona')
      : new Intl.ListFormat('es').format(gente.map(p => p.apodo))
  // The verb agrees with the number of people, and a team is singular. It is only shown in "pro"
  // or with a count; elsewhere the name stands alone.
  const verbo = equipo ? 'Gana el equipo ' : gente.length > 1 ? 'Ganan ' : 'Gana '
  const estilo = { '--largo': anchoTexto(nombre) } as CSSProperties
  return (
    <p className="cierre-gana" style={estilo}>
      {nombre && (ambiente === 'pro' || enGrada) && verbo}
      <b>{nombre}</b>
    </p>
  )
}

/** Lo que ocupa un lado de la foto, y cuánta gente se distingue en él. */
const LADO = { ancho: 33, alto: 20, max: 12 }
/**
 * Limit for each side, so 200 at most are drawn around the centre: of 250 others, the last 50 are
 * left out here but still count in the footer.
 */
const A_LA_VISTA = 100
/** Quienes empatan están en lo alto de un escalón. */
const GRUPO_QUE_GANA = { ancho: 42, alto: 21, max: 14 }

/** Están todos y, en medio, quien ha ganado; si no ha ganado nadie, la casa. */
function Foto({ equipo, gente, demas }: ReturnType<typeof quienGana>) {
  const enGrupo = gente.length >= GRADA
  const alLado = demas.slice(0, 2 * A_LA_VISTA)
  // With an odd number the left side takes the extra person: 7 are split into 4 and 3. Both sides
  // get this larger half as cuantos, so they are measured for the same number.
  const mitad = Math.ceil(alLado.length / 2)
  // A crowd of winners takes 42 of the width, so each side gives way from 33 to 25: 25 + 42 + 25 =
  // 92. Order matters in the spread, as the later values replace those of LADO.
  const lado = { ...LADO, ...(enGrupo && { ancho: 25, max: 8 }), cuantos: mitad }
  return (
    <div className="cierre-foto" aria-hidden="true" style={{ '--cuantos': gente.length } as CSSProperties}>
      <Grupo gente={alLado.slice(0, mitad)} {...lado} />
      {equipo ? (
        <div className="cierre-equipo" style={conSuColor(equipo)}>
          <FormaEquipo equipo={equipo} />
        </div>
      ) : (
        <div className="cierre-centro" data-grada={enGrupo || undefined}>
          {!enGrupo && <FormaFicha forma="flor" className="cierre-sol" />}
          {enGrupo ? (
            <Grupo gente={gente} {...GRUPO_QUE_GANA} ancho={demas.length ? GRUPO_QUE_GANA.ancho : 90} />
          ) : (
            gente.map(p => <Cara key={p.id} persona={p} />)
          )}
          {gente.length === 1 && <MedallaPuesto puesto={1} className="podio-medalla" />}
          {gente.length === 0 && <Simbolo />}
        </div>
      )}
      <Grupo gente={alLado.slice(mitad)} {...lado} />
    </div>
  )
}

/** Todo el plano mide lo mismo de alto. Antes que las de quienes ganan se encogen las plazas de los demás, hasta aquí. */
const PLANO = { ancho: 92, alto: 22, hueco: 1 }
/**
 * 22 / 2.1 is about 10.48, so two seats one above the other take 20.95 of the height and leave a
 * little over. It caps the seats of those who didn't win.
 */
const PLAZA_DE_DOS = PLANO.alto / 2.1
const PLAZA_MINIMA = 1.5
/**
 * Widths to try for the centre, from widest to narrowest. The order is the preference, because the
 * search stops at the first that leaves the sides large enough seats.
 */
const CENTROS = [71, 47, 34, 22]

/** En «pro» la foto es un plano de plazas: en medio, en el color de la casa o de su equipo, quien ha ganado. */
function Plano({ equipo, gente, demas }: ReturnType<typeof quienGana>) {
  const { ancho, alto, hueco } = PLANO
  if (!equipo && !gente.length)
    return (
      <div className="cierre-plano" aria-hidden="true">
        <Grupo gente={demas} ancho={ancho} alto={alto} max={PLAZA_DE_DOS} />
      </div>
    )
  // Without a team this compares with undefined and would match people who have none, so both uses
  // check `equipo` first.
  const delEquipo = (p: ParticipantePublico) => p.equipoId === equipo?.id
  // Team members go to the front of the list, and dealing by even and odd index then shares them
  // between both sides before anybody else. Five people give indices 0, 2, 4 on the left and 1, 3
  // on the right.
  const porCerca = equipo ? [...demas.filter(delEquipo), ...demas.filter(p => !delEquipo(p))] : demas
  const lados = [0, 1].map(lado => porCerca.filter((_, i) => i % 2 === lado))
  const mitad = lados[0]?.length ?? 0
  // Width the centre really fills when offered `cabe`, which may be less than offered. A winning
  // team leaves `gente` empty, so it is measured as one seat.
  const centro = (cabe: number) => {
    const { columnas, plaza } = plazas(gente.length || 1, cabe, alto)
    return plaza * largoPlazas(columnas)
  }
  // What is left for one side: if the centre fills 22, (92 - 22) / 2 - 1 = 34.
  const alLado = (cabe: number) => (ancho - centro(cabe)) / 2 - hueco
  // Takes the widest centre that still gives the larger side seats of at least 1.5. If none does,
  // it settles for 22 and the seats go below that minimum. With nobody at the sides, the centre
  // has the full 92.
  const cabe = mitad
    ? (CENTROS.find(c => plazas(mitad, alLado(c), alto).plaza >= PLAZA_MINIMA) ?? alto)
    : ancho
  const color = (p: ParticipantePublico) => (equipo && delEquipo(p) ? fondoEquipo(equipo) : undefined)
  // Both sides are measured with the same cuantos and width, which keeps the winners centred. With
  // a single other person the right side is empty but still drawn, holding its place.
  const [izquierda, derecha] = lados.map((grupo, lado) => (
    <Grupo
      key={lado ? 'derecha' : 'izquierda'}
      gente={grupo}
      cuantos={mitad}
      ancho={alLado(cabe)}
      alto={alto}
      max={PLAZA_DE_DOS}
      desde={lado ? 'izquierda' : 'derecha'}
      color={color}
    />
  ))
  return (
    <div className="cierre-plano" aria-hidden="true">
      {mitad > 0 && izquierda}
      {equipo ? (
        <div className="plano-equipo" style={{ background: fondoEquipo(equipo) }}>
          <FormaEquipo equipo={equipo} />
        </div>
      ) : (
        <div className="plano-ganan">
          <Grupo gente={gente} ancho={cabe} alto={alto} max={alto} color={() => 'var(--foco)'} />
        </div>
      )}
      {mitad > 0 && derecha}
    </div>
  )
}
