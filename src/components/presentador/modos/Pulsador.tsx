import { useEffect } from 'react'
import { sonarAviso } from '@/components/comun/sonidos'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { Cara } from '../sala/personas'
import { NombreEntero } from './Bandera'
import { type PropsModo, persona, personas } from './piezas'
import './tablero.css'
import './pulsador.css'

/** Cuántos de los que ya han fallado caben debajo. */
const FALLARON = 5

/**
 * Quién tiene el turno; su reloj es, mientras dura, el de la pregunta. Entre las fichas de respuesta es un pulsador de
 * verdad, que se hunde; donde no las hay o ya se ven los resultados, una línea al pie.
 */
export function Pulsador({ juego: { turno, acertante, bloqueados }, vista }: PropsModo<'pulsador'>) {
  useEffect(() => {
    if (turno) sonarAviso()
  }, [turno])
  const { fase, diapositiva: d } = vista
  const quien = persona(vista, turno ?? acertante)
  const conFichas =
    d?.tipo === 'verdadero_falso' || (d?.tipo === 'eleccion' && !d.opciones.some(o => o.imagen))
  const entreFichas = fase === 'pregunta' && conFichas && !d.imagen
  const sinNadie = fase === 'pregunta' ? 'Responde quien pulse primero' : 'Nadie ha acertado'
  const fallaron = personas(vista, bloqueados)
  return (
    <div
      className={`con-pegatinas ${entreFichas ? 'pulsador' : ''}`}
      data-turno={quien !== undefined || undefined}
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
            <span>{turno ? 'responde' : 'ha acertado'}</span>
          </>
        ) : (
          sinNadie
        )}
      </p>
      {entreFichas && fallaron.length > 0 && (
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
