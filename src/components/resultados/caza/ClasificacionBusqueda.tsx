/*
 * Ranks the participants of a search, people or teams, with their finds and points.
 * ClasificacionBusqueda takes row and position pairs from puestosBusqueda and hides every figure
 * until some shown row has found something. esEquipo tells teams apart by their avatar, which
 * decides both the note about team points and the mark Avatar draws beside each name.
 */
import { Search } from 'lucide-react'
import { puestosBusqueda } from '#shared/caza'
import type { FilaBusqueda } from '#shared/resultados'
import { useAmbiente } from '@/components/comun/ambiente'
import { inicial } from '@/components/comun/inicial'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import { COLORES_FICHA, colorNota } from '@/components/ui/paleta'
import { AvisoVacio } from '../AvisoVacio'
import { useIdiomaGraficos } from '../idioma'
import { ESTILOS_RESULTADO, type TemaResultado } from '../tema'
import './caza.css'

interface Props {
  marcador: FilaBusqueda[]
  tema: TemaResultado
  /**
   * Rows to show at most, 8 unless the caller says otherwise.
   */
  max?: number
}

/** Quién va ganando la búsqueda. */
export function ClasificacionBusqueda({ marcador, tema, max = 8 }: Props) {
  const { t, contar, formatearNumero } = useIdiomaGraficos()
  // The cut comes after the positions are assigned, so it cannot alter them.
  const filas = puestosBusqueda(marcador).slice(0, max)
  if (!filas.length) return <AvisoVacio tema={tema} texto="Aún nadie ha encontrado ninguna pista." />
  // Antes de la primera pista solo hay nombres.
  const conCifras = filas.some(([f]) => f.encontradas > 0)
  // Each row receives the full list of shown names along with its own, so EnUnaLinea can take the
  // others into account.
  const nombres = filas.map(([f]) => f.nombre)
  const estilo = ESTILOS_RESULTADO[tema]
  const clases = 'flex flex-col gap-1 font-display text-base'
  return (
    <div className={clases}>
      {/* En el marcador de equipos cuentan los puntos por persona: son otros */}
      {conCifras && filas.some(([f]) => esEquipo(f)) && (
        <p className={`text-right text-sm leading-none ${estilo.suave}`}>{t.puntosDeEquipo}</p>
      )}
      <ol aria-label={t.clasificacion} className={clases}>
        {filas.map(([f, puesto]) => {
          // Requiring points keeps a first place at zero from being highlighted. Rows that share
          // position 1 with points are all highlighted.
          const primera = puesto === 1 && f.puntos > 0
          return (
            <li
              key={f.id}
              className={`flex items-center gap-2 rounded-boton px-2.5 py-1 font-semibold leading-tight ${primera ? 'en-cabeza' : `${estilo.tarjeta} ${estilo.texto}`}`}
            >
              {conCifras && <span className="w-5 flex-none text-center">{puesto}</span>}
              <Avatar fila={f} />
              <EnUnaLinea texto={f.nombre} junto={nombres} className="flex-1" />
              {conCifras && (
                <>
                  <span className="flex flex-none items-center gap-1 font-normal text-sm">
                    <Search className="size-[1em]" aria-hidden="true" />
                    <span aria-hidden="true">{f.encontradas}</span>
                    <span className="sr-only">{contar(f.encontradas, t.pistas)}</span>
                  </span>
                  <span className="min-w-8 flex-none text-right">{formatearNumero(f.puntos)}</span>
                </>
              )}
            </li>
          )
        })}
      </ol>
    </div>
  )
}

/** Su avatar es el nombre de su color. */
const esEquipo = ({ avatar }: FilaBusqueda) => Object.hasOwn(COLORES_FICHA, avatar)

/**
 * Picks one of four outcomes, and the order matters: a team's avatar is a colour name and must be
 * caught before it could be printed as text.
 */
function Avatar({ fila }: { fila: FilaBusqueda }) {
  // Read before the early returns because React needs hooks to run in the same order on every
  // render.
  const { ambiente } = useAmbiente()
  const { avatar, nombre } = fila
  // A team gets a dot painted in its colour. The own-property test in esEquipo means an inherited
  // name such as "toString" does not pass for a colour.
  if (esEquipo(fila))
    return (
      <span className="size-[0.9em] flex-none rounded-full border-2 border-tinta" style={colorNota(avatar)} />
    )
  // An empty avatar leaves the name alone, even in the 'pro' setting.
  if (!avatar) return null
  // In 'pro' the initial replaces the avatar and is hidden from screen readers, since the full
  // name follows it in the row.
  return ambiente === 'pro' ? (
    <span className="inicial-busqueda" aria-hidden="true">
      {inicial(nombre)}
    </span>
  ) : (
    <span className="flex-none">{avatar}</span>
  )
}
