/*
 * Builds the closing screen: title and next steps, thanks, a group picture, and totals.
 * `quienGana` runs once per render and its result feeds both the picture and the footer, so the
 * faces in the middle and the name below agree. `Foto` then splits everyone else between the two
 * sides and sizes their faces to fit.
 */
import type { CSSProperties } from 'react'
import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { useCuenta } from '@/components/comun/cuenta'
import { rutaInforme, rutaLanzarNueva, rutaLiga } from '@/components/comun/lanzar'
import { formatearNumero } from '@/components/resultados/cifras'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { MedallaPuesto } from '@/components/ui/iconos-juego'
import { Simbolo } from '@/components/ui/Simbolo'
import { caraDeGrupo, equipoGanador, personas } from '../modos/piezas'
import { FormaEquipo, fondoEquipo } from '../sala/equipos'
import { Cara } from '../sala/personas'
import { Lienzo } from './Lienzo'
import '../modos/tablero.css'
import './cierre.css'

/**
 * Adds a plain "s" for any number but 1, so 0 reads "0 personas"; `de` must be a word that forms
 * its plural that way.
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
  // An absent `respuestasTotales` is shown as 0.
  const { presentacion, participantes, respuestasTotales = 0, ensayo, sesionId, grupo } = vista
  const ganan = quienGana(vista)
  // 'sin_cuentas' also gets the report and league links. In any other state they are dropped, but
  // launching again stays available unless this is a rehearsal.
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
        <Foto vista={vista} ganan={ganan} />
        <footer>
          <Cifra n={participantes.length} de="persona" />
          <p className="cierre-gana">{ganan.nombre}</p>
          <Cifra n={respuestasTotales} de="respuesta" />
        </footer>
      </div>
    </Lienzo>
  )
}

/** En el centro de la foto caben hasta tres que empaten. */
const EMPATADOS = 3

/**
 * Settles on a winning team, up to three people, or nobody. A team takes precedence, leaving
 * `gente` empty.
 */
function quienGana(vista: VistaPresentador) {
  const equipo = equipoGanador(vista)
  // Several people can share position 1. Requiring points keeps a session where nobody scored from
  // naming winners.
  const primeros = vista.marcador.filter(f => f.posicion === 1 && f.puntos > 0)
  // Three tied people are all kept; with four the list is emptied, so the centre shows no faces
  // and the name is blank.
  const gente = equipo || primeros.length > EMPATADOS ? [] : primeros
  // Joins names the Spanish way, as in "A, B y C", and gives an empty text for an empty list.
  const nombre = equipo ? equipo.nombre : new Intl.ListFormat('es').format(gente.map(f => f.apodo))
  return {
    equipo,
    gente: personas(
      vista,
      gente.map(f => f.participanteId),
    ),
    nombre,
  }
}

/** Lo que ocupa un lado de la foto, y cuánta gente se distingue en él. */
const LADO = { ancho: 33, alto: 20, cara: 12, max: 100 }

/** Están todos y, en medio, quien ha ganado; si no ha ganado nadie, la casa. */
function Foto({ vista, ganan }: { vista: VistaPresentador; ganan: ReturnType<typeof quienGana> }) {
  const { ambiente } = useAmbiente()
  const { equipo, gente } = ganan
  // Winners are left out by object identity, so `gente` must hold the very objects in
  // `vista.participantes`; copies would appear twice. Filtering before the cut means winners don't
  // use up the 200 places.
  const demas = vista.participantes.filter(p => !gente.includes(p)).slice(0, 2 * LADO.max)
  // Rounds up, so the left side takes the odd one: seven people split into four and three.
  const mitad = Math.ceil(demas.length / 2)
  // Measured with the larger half, so both sides share one face size that fits either. `LADO.cara`
  // stops a handful of people from getting oversized faces.
  const cara = Math.min(LADO.cara, caraDeGrupo(mitad, LADO.ancho, LADO.alto))
  // `--cuantos` is 0 both when a team wins and when nobody does, so the styles can't tell those
  // cases apart from it alone.
  const estilo = { '--cara': `${cara}cqw`, '--cuantos': gente.length } as CSSProperties
  return (
    <div className="cierre-foto" aria-hidden="true" style={estilo}>
      <div className="grupo">
        {demas.slice(0, mitad).map(p => (
          <Cara key={p.id} persona={p} />
        ))}
      </div>
      {equipo ? (
        <div className="cierre-equipo" style={{ '--ficha': fondoEquipo(equipo) } as CSSProperties}>
          <FormaEquipo equipo={equipo} />
        </div>
      ) : (
        <div className="cierre-centro">
          {ambiente === 'fiesta' && <FormaFicha forma="flor" className="cierre-sol" />}
          {gente.map(p => (
            <Cara key={p.id} persona={p} />
          ))}
          {gente.length === 1 && <MedallaPuesto puesto={1} className="podio-medalla" />}
          {gente.length === 0 && ambiente === 'fiesta' && <Simbolo />}
        </div>
      )}
      <div className="grupo">
        {demas.slice(mitad).map(p => (
          <Cara key={p.id} persona={p} />
        ))}
      </div>
    </div>
  )
}
