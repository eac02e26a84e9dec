import type { ReactNode } from 'react'
import { nombreDiapositiva } from '#shared/diapositivas'
import type { VistaPresentador } from '#shared/vistas'
import { ambienteDe } from '@/components/comun/ambiente'
import { LogoMarca } from '@/components/comun/LogoMarca'
import { marcaEfectivaDe } from '@/components/comun/marca'
import { CodigoSala, direccionSala } from '@/components/escenario/codigo'
import { MarcoEscenario } from '@/components/escenario/MarcoEscenario'

interface Props {
  vista: VistaPresentador
  children: ReactNode
  /** Por dónde vamos y con qué código se entra, en las esquinas de abajo. */
  pie?: boolean
  /** En una pantalla más alta que 16 : 9, la ocupa entera. */
  largo?: boolean
}

/** El lienzo de todas las fases: el aspecto de la presentación y sus dos esquinas de siempre. */
export function Lienzo({ vista, children, pie, largo }: Props) {
  const { presentacion: p, indice } = vista
  const marca = marcaEfectivaDe(p)
  const pro = ambienteDe(p) === 'pro'
  const total = p.diapositivas.length
  return (
    <MarcoEscenario
      marca={marca}
      ajuste="contener"
      logo={false}
      claseLienzo={largo ? 'lienzo-largo' : ''}
      estilo={{ background: 'transparent' }}
    >
      {pro && pie && indice >= 0 && (
        <div className="progreso-pro absolute inset-x-0 top-0">
          <div style={{ width: `${((indice + 1) / total) * 100}%` }} />
        </div>
      )}
      {children}
      {pie && (
        <footer className="escenario-pie pie-sala">
          <span>
            <LogoMarca marca={marca} className="logo-pie" />
            {indice < 0 ? 'Cada cual a su ritmo' : `${nombreDiapositiva(p.diapositivas, indice)} de ${total}`}
          </span>
          <span>
            {pro ? (
              <>
                <i className="acento-pro" aria-hidden="true" /> {direccionSala(vista.urlUnirse)} ·{' '}
              </>
            ) : (
              'Código '
            )}
            <b>
              <CodigoSala pin={vista.pin} />
            </b>
          </span>
        </footer>
      )}
    </MarcoEscenario>
  )
}
