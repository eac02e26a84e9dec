import { ChevronDown } from 'lucide-react'
import { useId, useState } from 'react'
import type { Pista } from '#shared/diapositivas'
import { MAX_LETRAS, RANGOS } from '#shared/limites'
import { Confirmar } from '@/components/ui/Confirmar'
import { Interruptor } from '../../Interruptor'
import { LugarPista } from './LugarPista'
import { nuevaPregunta, PreguntaPista } from './PreguntaPista'
import { BOTON_PANEL, CampoTexto, FilaLista, FilaNumero } from './piezas'

interface Props {
  p: Pista
  n: number
  ultima: boolean
  abierta: boolean
  onAbrir: () => void
  cambiar: (cambios: Partial<Pista>) => void
  trampa: boolean
  onTrampa: (si: boolean) => void
  onMover: (a: 1 | -1, boton: HTMLElement) => void
  onQuitar: () => void
}

/** Una pista: plegada, su nombre; abierta, todo lo suyo. */
export function CamposPista({ p, n, ultima, abierta, onAbrir, cambiar, ...resto }: Props) {
  const { trampa, onTrampa, onMover, onQuitar } = resto
  const id = useId()
  // Lo que se quita con un interruptor vuelve con él.
  const [pregunta, setPregunta] = useState(p.pregunta)
  const [quitando, setQuitando] = useState(false)
  return (
    <>
      <button
        type="button"
        aria-expanded={abierta}
        aria-controls={id}
        onClick={onAbrir}
        className="flex min-h-12 w-full items-center gap-3 text-left font-medium"
      >
        <span className="w-5 text-right text-tinta-suave tabular-nums">{n}</span>
        <span className="min-w-0 flex-1 truncate">{p.nombre || `Pista ${n}`}</span>
        <span className="text-sm text-tinta-suave tabular-nums">
          {trampa ? '−' : '+'}
          {p.puntos}
        </span>
        <ChevronDown className={`size-4.5 ${abierta ? 'rotate-180' : ''}`} aria-hidden="true" />
      </button>
      {abierta && (
        <div id={id} className="pb-3">
          <CampoTexto
            etiqueta="Nombre"
            valor={p.nombre}
            maxLength={MAX_LETRAS.nombrePista}
            onCambio={nombre => cambiar({ nombre })}
          />
          <CampoTexto
            etiqueta="Qué se lee al encontrarla"
            valor={p.texto}
            maxLength={MAX_LETRAS.textoPista}
            filas={3}
            onCambio={texto => cambiar({ texto })}
          />
          <FilaNumero
            etiqueta="Puntos"
            valor={p.puntos}
            rango={RANGOS.puntosPista}
            onCambio={puntos => cambiar({ puntos })}
          />
          <Interruptor
            etiqueta="Es una trampa"
            ayuda="Quita los puntos."
            puesto={trampa}
            onCambio={onTrampa}
          />
          <FilaLista
            etiqueta="Se caza con"
            valor={p.caza ?? 'qr'}
            onCambio={valor => cambiar({ caza: valor === 'foto' || valor === 'ambos' ? valor : undefined })}
            opciones={[
              ['qr', 'Su código QR'],
              ['foto', 'Una foto'],
              ['ambos', 'QR o foto'],
            ]}
          />
          {p.caza && (
            <CampoTexto
              etiqueta="Qué hay que fotografiar"
              valor={p.retoFoto ?? ''}
              maxLength={MAX_LETRAS.reto}
              onCambio={retoFoto => cambiar({ retoFoto: retoFoto || undefined })}
            />
          )}
          <Interruptor
            etiqueta="Con pregunta"
            puesto={p.pregunta !== null}
            onCambio={si => {
              setPregunta(p.pregunta)
              cambiar({ pregunta: si ? (pregunta ?? nuevaPregunta()) : null })
            }}
          />
          {p.pregunta && (
            <PreguntaPista pregunta={p.pregunta} onCambio={nueva => cambiar({ pregunta: nueva })} />
          )}
          <LugarPista ubicacion={p.ubicacion} onCambio={ubicacion => cambiar({ ubicacion })} />
          <div className="flex flex-wrap gap-2 pt-2">
            {n > 1 && (
              <button type="button" className={BOTON_PANEL} onClick={e => onMover(-1, e.currentTarget)}>
                Subir
              </button>
            )}
            {!ultima && (
              <button type="button" className={BOTON_PANEL} onClick={e => onMover(1, e.currentTarget)}>
                Bajar
              </button>
            )}
            <button
              type="button"
              className={`${BOTON_PANEL} ml-auto text-error`}
              onClick={() => setQuitando(true)}
            >
              Quitar
            </button>
            <Confirmar
              abierto={quitando}
              titulo={`¿Quitar «${p.nombre || `Pista ${n}`}»?`}
              texto="Su código QR dejará de valer, también en las hojas ya impresas."
              confirmar="Quitar"
              peligro
              onConfirmar={onQuitar}
              onCancelar={() => setQuitando(false)}
            />
          </div>
        </div>
      )}
    </>
  )
}
