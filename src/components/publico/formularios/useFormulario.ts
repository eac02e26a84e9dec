'use client'
/** Lo que comparten los formularios de las cuentas: comprobar, enviar una sola vez y decir qué ha fallado. */
import { type FormEvent, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { mensajeErrorApi } from '../api'
import { useIdiomaWeb, useTextos } from '../idioma'
import { useYaPuesto } from '../yaPuesto'

/** El mensaje de cada campo, por su `id`, en el orden en que se leen. */
export type Errores = Record<string, string | undefined>

/** Lo que hay en la página, por el nombre de cada campo: también lo que el navegador rellenó antes que React. */
export type Escrito = Record<string, string>
export const escritoEn = (formulario: HTMLFormElement) =>
  Object.fromEntries(new FormData(formulario)) as Escrito

/** Lo escrito, al día, para lo que cambia con cada tecla. Se pone en el formulario. */
export function useEscrito() {
  const [escrito, setEscrito] = useState<Escrito>({})
  const ref = useYaPuesto<HTMLFormElement>(formulario => setEscrito(escritoEn(formulario)))
  const onInput = (e: FormEvent<HTMLFormElement>) => setEscrito(escritoEn(e.currentTarget))
  return [escrito, { ref, onInput }] as const
}

export function useFormulario() {
  const idioma = useIdiomaWeb()
  const { cuentas } = useTextos()
  const resumen = useRef<HTMLDivElement>(null)
  const [errores, setErrores] = useState<Errores>({})
  const [general, setGeneral] = useState('')
  const [enviando, setEnviando] = useState(false)

  function rechazar(nuevos: Errores, motivo = '') {
    // Dibujado ya, para que el foco encuentre el resumen.
    flushSync(() => {
      setErrores(nuevos)
      setGeneral(motivo)
      setEnviando(false)
    })
    resumen.current?.focus()
  }

  /** Con algún error, lo enseña y no deja seguir. */
  function empezar(nuevos: Errores): boolean {
    if (Object.values(nuevos).some(Boolean)) {
      rechazar(nuevos)
      return false
    }
    setErrores({})
    setGeneral('')
    setEnviando(true)
    return true
  }

  const explicar = (error: unknown, porDefecto: string) =>
    mensajeErrorApi(error, idioma, cuentas.errores, porDefecto)

  return {
    errores,
    setErrores,
    empezar,
    rechazar,
    explicar,
    /** Para `Formulario`. */
    estado: { enviando, errores, general, ref: resumen },
  }
}
