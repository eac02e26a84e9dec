import { useEffect, useState } from 'react'
import { sonarAviso } from '@/components/comun/sonidos'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { Cara } from '../sala/personas'
import { NombreEntero } from './Bandera'
import { type PropsModo, persona, personas } from './piezas'
import './tablero.css'
import './pulsador.css'

/** Cuántos de los que ya han fallado caben debajo. */
const FALLARON = 4

/** El compás de quien acaba de fallar, antes de que el pulsador vuelva a ser de todos. */
const FALLO_MS = 1400

function useFallo(bloqueados: string[]): string | null {
  const [contados, setContados] = useState(bloqueados.length)
  const [fallo, setFallo] = useState<string | null>(null)
  if (bloqueados.length !== contados) {
    setContados(bloqueados.length)
    setFallo(bloqueados.length > contados ? (bloqueados.at(-1) ?? null) : null)
  }
  useEffect(() => {
    if (!fallo) return
    const reloj = setTimeout(() => setFallo(null), FALLO_MS)
    return () => clearTimeout(reloj)
  }, [fallo])
  return fallo
}

/**
 * Quién tiene el turno; su reloj es, mientras dura, el de la pregunta. Entre las fichas de respuesta es un pulsador de
 * verdad, que se hunde; donde no las hay o ya se ven los resultados, una línea al pie.
 */
export function Pulsador({ juego: { turno, acertante, bloqueados }, vista }: PropsModo<'pulsador'>) {
  useEffect(() => {
    if (turno) sonarAviso()
  }, [turno])
  const { fase, diapositiva: d } = vista
  const fallo = useFallo(bloqueados)
  const loTiene = turno ?? acertante
  const quien = persona(vista, loTiene ?? fallo)
  const conFichas =
    d?.tipo === 'verdadero_falso' || (d?.tipo === 'eleccion' && !d.opciones.some(o => o.imagen))
  const entreFichas = fase === 'pregunta' && conFichas && !d.imagen
  const fallaron = personas(vista, bloqueados)
  return (
    <div
      className={`con-pegatinas ${entreFichas ? 'pulsador' : ''}`}
      data-turno={(quien && loTiene) || undefined}
      data-fallo={(quien && !loTiene) || undefined}
      data-bajo={d?.subtitulo ? true : undefined}
    >
      <p className={entreFichas ? 'cupula' : 'turno-al-pie'} aria-live="polite">
        {quien ? (
          <>
            <Cara persona={quien} />
            {entreFichas ? (
              <PalabrasEnteras texto={quien.apodo} className="apodo" />
            ) : (
              <NombreEntero apodo={quien.apodo} />
            )}{' '}
            <span>{turno ? 'responde' : acertante ? 'ha acertado' : 'ha fallado'}</span>
          </>
        ) : fase === 'pregunta' ? (
          <>
            {fallaron.length > 0 && <b>¡Libre otra vez!</b>} <span>Responde quien pulse primero</span>
          </>
        ) : (
          'Nadie ha acertado'
        )}
      </p>
      {entreFichas && !fallo && fallaron.length > 0 && (
        <ul aria-label="Ya han fallado">
          {fallaron.slice(-FALLARON).map(p => (
            <li key={p.id}>
              <Cara persona={p} />
              <span className="sr-only">{p.apodo}</span>
            </li>
          ))}
          {fallaron.length > FALLARON && <li>+{fallaron.length - FALLARON}</li>}
        </ul>
      )}
    </div>
  )
}
