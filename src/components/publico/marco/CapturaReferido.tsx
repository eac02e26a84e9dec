'use client'
import { useEffect } from 'react'
import { capturarReferido } from '../referido'

/** No se ve. Una vez por visita: ir de una página a otra de la web no cuenta de nuevo. */
export function CapturaReferido() {
  useEffect(() => void capturarReferido(location.search), [])
  return null
}
