import { Check } from 'lucide-react'
import type { VistaPresentador } from '#shared/vistas'
import { segundosRestantes, useAhora } from '@/components/comun/reloj'
import { Cabe } from '@/components/escenario/Cabe'
import { contar } from '@/components/resultados/cifras'
import type { PanelBarra } from '../barra/panel'
import { Lienzo } from './Lienzo'
import { Cara } from './personas'
import './ritmo.css'

interface Props {
  vista: VistaPresentador
  recibidoEn: number
  onPanel: (panel: PanelBarra) => void
}

/** Lo que falta, con la precisión que importa a cada distancia. */
function quedaEnPalabras(segundos: number) {
  const minutos = Math.ceil(segundos / 60)
  if (minutos <= 1) return `${segundos} s`
  if (minutos < 60) return `${minutos} min`
  const horas = Math.floor(minutos / 60)
  if (horas >= 48) return contar(Math.floor(horas / 24), 'día')
  return minutos % 60 ? `${horas} h ${minutos % 60} min` : `${horas} h`
}

/** Aparte, para que el reloj no repinte a todas las personas. */
function Plazo({ vista: { plazo, ahora }, recibidoEn }: Pick<Props, 'vista' | 'recibidoEn'>) {
  useAhora()
  const quedan = segundosRestantes(plazo, ahora, recibidoEn)
  if (quedan === null) return null
  return (
    <p role="timer">
      <b>{quedaEnPalabras(quedan)}</b> para responder
    </p>
  )
}

/** Cada persona va por donde va: por qué diapositiva, y quién ha acabado ya. */
export function PantallaRitmo({ vista, recibidoEn, onPanel }: Props) {
  const { presentacion, participantes, progreso = [] } = vista
  const total = presentacion.diapositivas.length
  const porId = new Map(progreso.map(p => [p.participanteId, p]))
  const acabados = progreso.filter(p => p.terminado).length
  return (
    <Lienzo vista={vista} pie>
      <div className="escenario-columna ritmo">
        <header>
          <h1 className="titulo-proyectado text-proyector-titulo-s">{presentacion.titulo}</h1>
          <button type="button" className="boton-foco callado" onClick={() => onPanel('terminar')}>
            Terminar
          </button>
        </header>
        <div className="ritmo-cifras">
          <p>
            <b>{acabados}</b> de {participantes.length} {acabados === 1 ? 'ha terminado' : 'han terminado'}
          </p>
          <Plazo vista={vista} recibidoEn={recibidoEn} />
        </div>
        <Cabe className="ritmo-gente">
          <ul aria-label="Por dónde va cada persona">
            {participantes.map(p => {
              const { indice = 0, terminado = false } = porId.get(p.id) ?? {}
              const hechas = terminado ? total : Math.min(indice, total - 1)
              return (
                <li key={p.id} data-terminado={terminado || undefined}>
                  <Cara persona={p} />
                  <span className="min-w-0 flex-1 truncate">{p.apodo}</span>
                  {terminado ? (
                    <Check role="img" aria-label="Ha terminado" strokeWidth={3} />
                  ) : (
                    <span>
                      {hechas + 1} de {total}
                    </span>
                  )}
                  <i style={{ width: `${(hechas / total) * 100}%` }} />
                </li>
              )
            })}
          </ul>
        </Cabe>
      </div>
    </Lienzo>
  )
}
