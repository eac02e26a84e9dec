'use client'
import { useEffect, useState } from 'react'
import { escribir, leer } from '@/components/comun/almacen'
import { ENLACE } from '../estilosWeb'
import { useTextos } from '../idioma'
import { EnlaceWeb } from './EnlaceWeb'

const CLAVE = 'vupa-aviso-cookies'
/** Que se vea antes la página que el aviso. */
const TARDA_MS = 400
/** Lo que ocupa, en píxeles. */
const ALTO = 57
const POLITICA = '/legal/cookies'

/** Hay un botón donde irá el aviso: quien acaba de llegar quizá vaya a pulsarlo. */
const tapariaUnBoton = () =>
  [...document.querySelectorAll('main :is(button, [type="radio"], a[class*="rounded"])')].some(boton => {
    const { top, bottom } = boton.getBoundingClientRect()
    return top < innerHeight && bottom > innerHeight - ALTO
  })

/**
 * En una franja baja, qué cookies hay, hasta que alguien dice que lo ha leído. No pregunta nada: si taparía un botón,
 * espera a que la página se mueva.
 */
export function BannerCookies() {
  const t = useTextos().comun.cookies
  const [visible, setVisible] = useState(false)
  useEffect(() => {
    if (leer(CLAVE) === '1') return
    const ver = () => setVisible(true)
    const reloj = setTimeout(() => {
      if (tapariaUnBoton()) addEventListener('scroll', ver, { once: true })
      else ver()
    }, TARDA_MS)
    return () => {
      clearTimeout(reloj)
      removeEventListener('scroll', ver)
    }
  }, [])
  if (!visible) return null
  return (
    <section
      aria-label={t.region}
      className="aviso-cookies no-imprimir fixed inset-x-0 bottom-0 z-30 flex animate-entrar items-center justify-between gap-x-6 border-tinta/20 border-t bg-papel px-5 py-1.5 text-sm/snug sm:px-6 lg:justify-center lg:text-[0.9375rem]"
    >
      <p className="sm:hidden">
        <EnlaceWeb href={POLITICA} className={ENLACE}>
          {t.corto}
        </EnlaceWeb>
      </p>
      <p className="max-sm:hidden">
        {t.antes}
        <b>{t.destacado}</b>
        {t.despues}{' '}
        <EnlaceWeb href={POLITICA} className={ENLACE}>
          {t.masInfo}
        </EnlaceWeb>
      </p>
      <button
        type="button"
        onClick={() => {
          escribir(CLAVE, '1')
          setVisible(false)
        }}
        className="min-h-11 shrink-0 rounded-full bg-primario px-5 font-display font-semibold text-papel hover:brightness-110"
      >
        {t.entendido}
      </button>
    </section>
  )
}
