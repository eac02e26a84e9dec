import { useEffect } from 'react'
import { sonarAviso } from '@/components/comun/sonidos'
import { Cara } from '../proyeccion/personas'
import { type PropsModo, persona } from './piezas'

/** Quién tiene el turno. Su reloj es, mientras dura, el de la pregunta. */
export function Pulsador({ juego: { turno, acertante }, vista }: PropsModo<'pulsador'>) {
  useEffect(() => {
    if (turno) sonarAviso()
  }, [turno])
  const quien = persona(vista, turno ?? acertante)
  const sinNadie = vista.fase === 'pregunta' ? 'Responde quien pulse primero' : 'Nadie ha acertado'
  return (
    <p className="pulsador" data-turno={quien !== undefined || undefined} aria-live="polite">
      {quien ? (
        <>
          <Cara persona={quien} />
          <b>{quien.apodo}</b> {turno ? 'responde' : 'ha acertado'}
        </>
      ) : (
        sinNadie
      )}
    </p>
  )
}
