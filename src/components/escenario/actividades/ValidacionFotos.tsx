/*
 * Shows the photos still waiting for a decision and sends each verdict out through `validar`.
 * There are two ways in: the A and X keys, which act on the first photo, and the buttons drawn
 * under each one. Nothing is removed from the queue here, so a photo stays on screen until the
 * parent passes a new `fotos`. The only state kept is whether the images are shown unblurred.
 */
import { Inbox } from 'lucide-react'
import { useState } from 'react'
import type { FotoPorValidar } from '@/components/comun/moderacion'
import { BotonesValidarFoto } from '@/components/resultados/caza/BotonesValidarFoto'
import { IconoEnLinea } from '@/components/ui/iconos-juego'
import { useTeclas } from '../useTeclas'
import './actividades.css'

/** Lo que quien presenta puede hacer con las fotos que esperan. */
export interface AccionesFoto {
  /**
   * `aprobar` is true to accept the photo and false to reject it.
   */
  validar: (fotoId: string, aprobar: boolean) => void
  /** Las teclas A y X deciden sobre la primera. */
  atajos?: boolean
  /** Se ven borrosas hasta que alguien las mira. */
  modoSeguro?: boolean
}

interface Props extends AccionesFoto {
  fotos: FotoPorValidar[]
}

/** Las fotos que esperan a que quien presenta las dé por buenas. */
export function ValidacionFotos({ fotos, validar, atajos = true, modoSeguro = false }: Props) {
  // One choice for the whole queue: once ticked, photos that arrive later are shown clear too,
  // even if the list was empty in between.
  const [claras, aclarar] = useState(false)
  const [primera] = fotos
  // Gives undefined instead of a function when shortcuts are off or the queue is empty, so
  // `validar` is never called without a photo. It is rebuilt on each render, so after the first
  // photo leaves, the keys point to the next one.
  const decidir = (aprobar: boolean) => (atajos && primera ? () => validar(primera.id, aprobar) : undefined)
  useTeclas({ a: decidir(true), x: decidir(false) })
  const borrosas = modoSeguro && !claras
  return (
    <aside aria-label="Fotos por validar" className="validacion-fotos">
      <h3 className="font-semibold">
        <IconoEnLinea icono={Inbox} />
        Por validar ({fotos.length})
      </h3>
      {primera ? (
        <p className="text-suave">
          Atajos: <kbd>A</kbd> validar · <kbd>X</kbd> rechazar la primera.
        </p>
      ) : (
        <p className="text-suave">
          Nada pendiente. Las fotos que lleguen esperarán aquí a que las valides o las rechaces.
        </p>
      )}
      {modoSeguro && primera && (
        <label className="flex items-center gap-2 text-sm">
          <input type="checkbox" checked={claras} onChange={e => aclarar(e.target.checked)} /> Ver sin
          difuminar
        </label>
      )}
      <ul>
        {fotos.map((f, i) => (
          <li key={f.id}>
            <img
              src={f.imagen}
              alt={`Foto n.º ${f.n}${f.apodo ? `, de ${f.apodo}` : ''}${f.pie ? `, pista ${f.pie}` : ''}`}
              className={borrosas ? 'borrosa' : undefined}
              tabIndex={borrosas ? 0 : undefined} // con el foco se ve clara
            />
            <p className="line-clamp-2 wrap-anywhere">
              {f.avatar && <span aria-hidden="true">{f.avatar} </span>}
              {f.apodo || `Foto n.º ${f.n}`}
              {f.pie && ` · ${f.pie}`}
            </p>
            <BotonesValidarFoto
              foto={{ id: f.id, estado: 'pendiente' }}
              n={f.n}
              onValidar={validar}
              atajos={atajos && i === 0}
            />
          </li>
        ))}
      </ul>
    </aside>
  )
}
