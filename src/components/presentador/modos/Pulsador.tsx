import { useEffect } from 'react'
import { sonarAviso } from '@/components/comun/sonidos'
import { Cara } from '../proyeccion/personas'
import { type PropsModo, personas } from './piezas'

/** Quién tiene el turno. Su reloj es, mientras dura, el de la pregunta. */
export function Pulsador({ juego: { turno, acertante }, vista }: PropsModo<'pulsador'>) {
  useEffect(() => {
    if (turno) sonarAviso()
  }, [turno])
  const [persona] = personas(vista, [turno ?? acertante ?? ''])
  return (
    <p className="pulsador" data-turno={persona !== undefined || undefined} aria-live="polite">
      {persona ? (
        <>
          <Cara persona={persona} />
          <b>{persona.apodo}</b> {turno ? 'responde' : 'ha acertado'}
        </>
      ) : vista.fase === 'pregunta' ? (
        'Quien pulse primero, responde'
      ) : (
        'Nadie ha acertado'
      )}
    </p>
  )
}
