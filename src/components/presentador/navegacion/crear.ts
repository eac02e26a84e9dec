/** Estrenar una presentación o traerla de un archivo, y abrirla en el editor; si son varias, la biblioteca. */
import { useRouter } from 'next/navigation'
import { startTransition, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import type { TipoDiapositiva } from '#shared/diapositivas'
import type { Presentacion, TipoPresentacion } from '#shared/presentaciones'
import type { Ambiente } from '#shared/temas'
import { apiPresentador, esLimitePlan } from '@/components/comun/api-presentador'
import { nuevaDiapositiva, nuevaPresentacion } from '@/components/comun/diapos'
import { usePreferenciaBooleana } from '@/components/comun/preferencia'
import { conCarpetaAbierta } from '../carpeta-abierta'
import { importarArchivo } from './importar'

/** Una presentación sin guardar. */
type Borrador = ReturnType<typeof nuevaPresentacion>

/** El de las presentaciones nuevas: este navegador recuerda el último. */
export function useAmbienteNueva() {
  const [pro, setPro] = usePreferenciaBooleana('vupa:crear-pro', false)
  const cambiar = (ambiente: Ambiente) => setPro(ambiente === 'pro')
  return [pro ? 'pro' : 'fiesta', cambiar] as const
}

interface Opciones {
  titulo?: string
  /** El tipo de su única diapositiva. */
  primera?: TipoDiapositiva
}
export function borradorPresentacion(
  tipo: TipoPresentacion,
  ambiente: Ambiente,
  { titulo, primera }: Opciones = {},
): Borrador {
  const borrador = nuevaPresentacion(tipo, ambiente)
  if (titulo) borrador.titulo = titulo
  if (primera) borrador.diapositivas = [nuevaDiapositiva(primera, tipo, ambiente)]
  return borrador
}

/**
 * `clave` dice cuál de los botones de la pantalla está creando. Cada forma de crear dice si ya no queda nada que hacer
 * donde se ha pedido: también cuando no entra en el plan, que tiene su propio aviso.
 */
export function useCrearPresentacion() {
  const router = useRouter()
  const [creando, setCreando] = useState<string | null>(null)
  const [error, setError] = useState<string | null>(null)

  async function abrir(clave: string, guardar: () => Promise<Presentacion[]>): Promise<boolean> {
    setCreando(clave)
    setError(null)
    try {
      const [primera, ...otras] = await guardar()
      // En una transición: sigue ocupado hasta que se ve el editor, y un doble clic no crea dos.
      startTransition(() => {
        router.push(
          primera && !otras.length ? RUTAS_APP.editar(primera.id) : conCarpetaAbierta('/app/presentaciones'),
        )
        setCreando(null)
      })
      return true
    } catch (e) {
      setCreando(null)
      if (esLimitePlan(e)) return true
      setError(`No pudimos crearla: ${(e as Error).message}`)
      return false
    }
  }

  return {
    creando,
    error,
    olvidarError: () => setError(null),
    crear: (clave: string, borrador: Borrador) =>
      abrir(clave, async () => [
        await apiPresentador(conCarpetaAbierta('/presentaciones'), {
          method: 'POST',
          body: JSON.stringify(borrador),
        }),
      ]),
    importar: (archivo: File) => abrir('importar', () => importarArchivo(archivo)),
  }
}
