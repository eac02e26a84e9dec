/*
 * Lists the people in the room, closes or opens the entrance and removes someone after asking. A
 * list button stores the person in `aQuien`, which opens the question; either answer sets it back
 * to null, which closes it. Only accepting sends the order.
 */
import { UserX } from 'lucide-react'
import { useState } from 'react'
import { PLANES } from '#shared/cuentas'
import type { ParticipantePublico } from '#shared/sesion'
import type { VistaPresentador } from '#shared/vistas'
import { useCuenta } from '@/components/comun/cuenta'
import { contar } from '@/components/resultados/cifras'
import { Dialogo } from '@/components/ui/Dialogo'
import { Interruptor } from '../Interruptor'
import { Cara } from '../sala/personas'
import { BotonBarra } from './BotonBarra'
import { ConfirmarMandos } from './ConfirmarMandos'
import type { PropsPanel } from './panel'

/** Quién está en la sala, la puerta y cómo sacar a alguien. */
export function PanelGente({ vista, enviar, abierto, onCerrar }: PropsPanel) {
  // Only changes the wording for a full room: with an account the text speaks of the plan, without
  // one it just says nobody else fits.
  const { usuario } = useCuenta()
  // Keeps the person as they were when the button was pressed, so the name in the question does
  // not change while new views arrive.
  const [aQuien, setAQuien] = useState<ParticipantePublico | null>(null)
  // Whether some plan admits more people than there are now. With limits of, say, 50 and 200, a
  // room of 50 gets the hint about a larger plan and a room of 200 does not. The text that uses it
  // is shown only while the room is full.
  const hayPlanMayor = PLANES.some(p => p.limites.participantes > vista.participantes.length)
  return (
    <>
      <Dialogo
        abierto={abierto}
        titulo={`Personas: ${vista.participantes.length}`}
        onCerrar={onCerrar}
        oscuro
      >
        <Interruptor
          etiqueta="Cerrar la entrada"
          ayuda={
            vista.completa
              ? `La sala está completa: ${usuario ? `el plan de esta presentación es para ${vista.participantes.length} personas${hayPlanMayor ? ', y con uno mayor caben más en una sala nueva' : ''}` : 'no cabe nadie más'}. Quien ya estaba dentro puede volver.`
              : 'Nadie más podrá entrar. Quien ya estaba dentro puede volver.'
          }
          puesto={vista.bloqueada}
          onCambio={bloqueada => enviar('presentador:bloquear', { bloqueada })}
        />
        <ListaGente vista={vista} onSacar={setAQuien} />
      </Dialogo>
      <ConfirmarMandos
        confirmacion={
          aQuien && {
            titulo: `¿Sacar a ${aQuien.apodo}?`,
            texto: 'Perderá su sitio y sus puntos en esta sala.',
            hacer: 'Sacar',
            seguir: 'Cancelar',
          }
        }
        onSeguir={() => setAQuien(null)}
        onHacer={() => {
          // Sends before clearing; the order carries the id, since a nickname is only for display.
          if (aQuien) enviar('presentador:expulsar', { participanteId: aQuien.id })
          setAQuien(null)
        }}
      />
    </>
  )
}

/**
 * Built once and reused in every comparison. Spanish rules put ñ after n and keep accented
 * initials beside the plain ones instead of after z.
 */
const porApodo = new Intl.Collator('es')

interface PropsLista {
  vista: VistaPresentador
  onSacar: (persona: ParticipantePublico) => void
}
/**
 * Aparte, para que mil nombres solo se ordenen mientras se ven. Los ve toda la sala: lo que cada cual dijo de sí al
 * entrar espera al informe.
 */
function ListaGente({ vista: { participantes, equipos }, onSacar }: PropsLista) {
  if (!participantes.length) return <p className="mt-4 text-suave">Aún no ha entrado nadie.</p>
  // toSorted returns a copy, so the view's own array keeps its order. In the small line,
  // filter(Boolean) drops what does not apply: someone connected, without a team and with 0 points
  // gives [undefined, false, false], which ends as an empty text with no stray separators.
  return (
    <ul className="lista-gente">
      {participantes
        .toSorted((a, b) => porApodo.compare(a.apodo, b.apodo))
        .map(p => (
          <li key={p.id} data-fuera={!p.conectado || undefined}>
            <Cara persona={p} />
            <span className="min-w-0 flex-1 truncate">
              {p.apodo}
              <small>
                {[
                  equipos.find(e => e.id === p.equipoId)?.nombre,
                  p.puntos > 0 && contar(p.puntos, 'punto'),
                  !p.conectado && 'sin conexión',
                ]
                  .filter(Boolean)
                  .join(' · ')}
              </small>
            </span>
            <BotonBarra icono={UserX} etiqueta={`Sacar a ${p.apodo}`} onClick={() => onSacar(p)} />
          </li>
        ))}
    </ul>
  )
}
