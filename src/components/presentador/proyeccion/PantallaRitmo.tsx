/*
 * Shows how far each person has got when everyone answers at their own pace. Participants are
 * matched with their progress by id, and the size of the group decides the columns and how names
 * are drawn. The remaining time lives in its own component, so clock repaints stay there. The
 * buttons change nothing in the room themselves: they ask the parent to open a panel.
 */
import { Check } from 'lucide-react'
import type { CSSProperties } from 'react'
import type { VistaPresentador } from '#shared/vistas'
import { colaDeVista } from '@/components/comun/moderacion'
import { segundosRestantes, useAhora } from '@/components/comun/reloj'
import { contar } from '@/components/resultados/cifras'
import { columnasPara } from '@/components/resultados/galeria'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import type { PanelBarra } from '../barra/panel'
import { Cara } from '../sala/personas'
import { Lienzo } from './Lienzo'
import './ritmo.css'

interface Props {
  vista: VistaPresentador
  recibidoEn: number
  onPanel: (panel: PanelBarra) => void
}

/** Lo que falta, con la precisión que importa a cada distancia. */
function quedaEnPalabras(segundos: number) {
  // Minutes round up, so 60 seconds read "60 s" but 61 read "2 min".
  const minutos = Math.ceil(segundos / 60)
  if (minutos <= 1) return `${segundos} s`
  if (minutos < 60) return `${minutos} min`
  // From 48 hours on, only days are given, rounded to the nearest: 60 hours become 3. Below that,
  // 3660 seconds read "1 h 1 min", and exact hours drop the minutes.
  const horas = Math.floor(minutos / 60)
  if (horas >= 48) return contar(Math.round(horas / 24), 'día')
  return minutos % 60 ? `${horas} h ${minutos % 60} min` : `${horas} h`
}

/** Aparte, para que el reloj no repinte a todas las personas. */
function Plazo({ vista: { plazo, ahora }, recibidoEn }: Pick<Props, 'vista' | 'recibidoEn'>) {
  useAhora()
  const quedan = segundosRestantes(plazo, ahora, recibidoEn)
  // Null means there is no deadline to show, whereas 0 still reads "0 s".
  if (quedan === null) return null
  return (
    <p role="timer">
      <b>{quedaEnPalabras(quedan)}</b> para responder
    </p>
  )
}

/** Hasta cuántas personas caben con su nombre; si son más, se ven todas y se leen las cifras. */
const CON_NOMBRE = 36

/** Cada persona va por donde va: su ficha se llena de izquierda a derecha y, cuando acaba, se enciende. */
export function PantallaRitmo({ vista, recibidoEn, onPanel }: Props) {
  const { presentacion, participantes, progreso = [] } = vista
  const esperan = colaDeVista(vista).length
  const total = presentacion.diapositivas.length
  // Indexing once spares a search through the progress list for each person drawn.
  const porId = new Map(progreso.map(p => [p.participanteId, p]))
  const acabados = progreso.filter(p => p.terminado).length
  const n = participantes.length
  // Up to 12 people get two columns and up to 36 get three; beyond that the count is calculated.
  // Rows round up, so 20 people take 3 columns and 7 rows.
  const columnas = n > CON_NOMBRE ? columnasPara(n, 0.9, { alto: 0.62 }) : n > 12 ? 3 : 2
  return (
    <Lienzo vista={vista} pie>
      <div className="escenario-columna ritmo">
        <header>
          <h1 className="titulo-proyectado">{presentacion.titulo}</h1>
          <button type="button" className="boton-foco callado" onClick={() => onPanel('terminar')}>
            Terminar
          </button>
        </header>
        <div className="ritmo-cifras">
          <p>
            <b>{acabados}</b> de {n} {acabados === 1 ? 'ha terminado' : 'han terminado'}
          </p>
          <Plazo vista={vista} recibidoEn={recibidoEn} />
          {esperan > 0 && (
            <button type="button" onClick={() => onPanel('moderacion')}>
              <b>{esperan}</b> por aprobar
            </button>
          )}
        </div>
        <ul
          aria-label="Por dónde va cada persona"
          data-multitud={n > CON_NOMBRE || undefined}
          style={{ '--columnas': columnas, '--filas': Math.ceil(n / columnas) } as CSSProperties}
        >
          {participantes.map(p => {
            // Someone with no progress entry yet appears on the first slide, unfinished.
            const { indice = 0, terminado = false } = porId.get(p.id) ?? {}
            // The cap keeps the label within the total. Of 10 slides, index 3 fills 30% and reads
            // "4/10", while index 10 is held at 9, so it fills 90% and would read "10/10".
            // Finished people get a tick in place of the label.
            const hechas = Math.min(indice, total - 1)
            return (
              <li
                key={p.id}
                data-terminado={terminado || undefined}
                style={{ '--hecho': `${(hechas / total) * 100}%` } as CSSProperties}
              >
                <Cara persona={p} />
                {n > CON_NOMBRE ? <span>{p.apodo}</span> : <EnUnaLinea texto={p.apodo} className="flex-1" />}
                {terminado ? (
                  <Check role="img" aria-label="Ha terminado" strokeWidth={3} />
                ) : (
                  <small>
                    {hechas + 1}/{total}
                  </small>
                )}
              </li>
            )
          })}
        </ul>
      </div>
    </Lienzo>
  )
}
