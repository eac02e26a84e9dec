/** «fiesta» o «pro»: de dónde sale el ambiente y qué se sigue de él. */
import { createContext, useContext, useLayoutEffect } from 'react'
import { type InfoModo, MODOS, MODOS_PRO } from '#shared/modos'
import type { AjustesPresentacion, Celebracion, Presentacion } from '#shared/presentaciones'
import type { Ambiente } from '#shared/temas'

/** Una presentación, los datos de una sala o una vista: lo propio manda sobre los ajustes. */
type ConAmbiente = { ambiente?: string; ajustes?: { ambiente?: string } }

export function ambienteDe(x: ConAmbiente | null | undefined): Ambiente {
  if (x?.ambiente === 'pro' || x?.ambiente === 'fiesta') return x.ambiente
  return x?.ajustes?.ambiente === 'pro' ? 'pro' : 'fiesta'
}

export const celebracionDe = (presentacion: Pick<Presentacion, 'ajustes'> | null | undefined): Celebracion =>
  !presentacion || ambienteDe(presentacion) === 'pro'
    ? 'ninguna'
    : (presentacion.ajustes.celebracion ?? 'confeti')

/** Al cambiar de ambiente cambia también el sonido, salvo que se pida dejarlo. */
export const conAmbiente = (
  ajustes: AjustesPresentacion,
  ambiente: Ambiente,
  conSonido = true,
): AjustesPresentacion => ({ ...ajustes, ambiente, ...(conSonido && { sonido: ambiente === 'fiesta' }) })

export const modosDeAmbiente = (ambiente: Ambiente): InfoModo[] =>
  ambiente === 'pro' ? MODOS.filter(m => MODOS_PRO.includes(m.id)) : MODOS

interface ValorAmbiente {
  ambiente: Ambiente
  /** Si puede haber celebraciones. */
  confeti: boolean
  celebracion: Celebracion
}
/** Lo que una pantalla en directo dice a todo lo que pinta dentro. */
export const ContextoAmbiente = createContext<ValorAmbiente>({
  ambiente: 'fiesta',
  confeti: true,
  celebracion: 'confeti',
})
export const useAmbiente = () => useContext(ContextoAmbiente)

/** Para el marco de una diapositiva en una página que no es «pro». */
export const claseAmbiente = (ambiente: Ambiente) => (ambiente === 'pro' ? 'ambiente-pro' : '')

/** Viste de «pro» la página entera mientras se ve la pantalla que lo pide. */
export function useClaseAmbientePro(ambiente: Ambiente | undefined) {
  // Antes de que nada de dentro mida su letra.
  useLayoutEffect(() => {
    if (ambiente !== 'pro') return
    const { classList } = document.documentElement
    classList.add('ambiente-pro')
    return () => classList.remove('ambiente-pro')
  }, [ambiente])
}
