import { UserX } from 'lucide-react'
import { useState } from 'react'
import type { ParticipantePublico } from '#shared/sesion'
import type { VistaPresentador } from '#shared/vistas'
import { Confirmar } from '@/components/ui/Confirmar'
import { Dialogo } from '@/components/ui/Dialogo'
import { Cara } from '../proyeccion/personas'
import type { Enviar } from '../sala/EnlaceSala'
import { Interruptor } from './Interruptor'

interface Props {
  vista: VistaPresentador
  enviar: Enviar
  abierto: boolean
  onCerrar: () => void
}

/** Quién está en la sala, la puerta y cómo sacar a alguien. */
export function PanelGente({ vista, enviar, abierto, onCerrar }: Props) {
  const [aQuien, setAQuien] = useState<ParticipantePublico | null>(null)
  const { participantes, equipos, bloqueada } = vista
  return (
    <>
      <Dialogo abierto={abierto} titulo={`Personas: ${participantes.length}`} onCerrar={onCerrar} oscuro>
        <Interruptor
          etiqueta="Puerta cerrada"
          ayuda="Nadie más puede entrar. Quien ya estaba, vuelve."
          puesto={bloqueada}
          onCambio={puesto => enviar('presentador:bloquear', { bloqueada: puesto })}
        />
        {participantes.length === 0 && <p className="mt-4 text-suave">Aún no ha entrado nadie.</p>}
        <ul className="lista-gente">
          {participantes
            .toSorted((a, b) => a.apodo.localeCompare(b.apodo, 'es'))
            .map(p => (
              <li key={p.id} data-fuera={!p.conectado || undefined}>
                <Cara persona={p} />
                <span className="min-w-0 flex-1 truncate">
                  {p.apodo}
                  <small>
                    {[
                      equipos.find(e => e.id === p.equipoId)?.nombre,
                      p.puntos > 0 && `${p.puntos} puntos`,
                      !p.conectado && 'sin conexión',
                      ...Object.values(p.datos ?? {}),
                    ]
                      .filter(Boolean)
                      .join(' · ')}
                  </small>
                </span>
                <button
                  type="button"
                  className="boton-barra"
                  aria-label={`Sacar a ${p.apodo}`}
                  title="Sacar de la sala"
                  onClick={() => setAQuien(p)}
                >
                  <UserX strokeWidth={1.75} aria-hidden="true" />
                </button>
              </li>
            ))}
        </ul>
      </Dialogo>
      <Confirmar
        abierto={aQuien !== null}
        titulo={`¿Sacar a ${aQuien?.apodo}?`}
        texto="Perderá su sitio y sus puntos en esta sala."
        confirmar="Sacar"
        peligro
        onCancelar={() => setAQuien(null)}
        onConfirmar={() => {
          enviar('presentador:expulsar', { participanteId: aQuien?.id })
          setAQuien(null)
        }}
      />
    </>
  )
}
