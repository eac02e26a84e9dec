'use client'
/** El código promocional de quien crea su cuenta, comprobado antes de mandarlo con ella. */
import { useState } from 'react'
import { normalizarCodigo, type PromoValida, type ValidacionPromo } from '#shared/promos'
import { campoPropio } from '#shared/textos'
import { pedirApi } from '../api'
import { useTextos } from '../idioma'

/** Sin código ni error: no había nada escrito. */
interface Comprobacion {
  codigo?: string
  error?: string
}

export function usePromo(explicar: (error: unknown) => string) {
  const { promo: t, fallo } = useTextos().cuentas.registro
  const [valida, setValida] = useState<PromoValida | null>(null)
  const [comprobando, setComprobando] = useState(false)

  /** Lo que se lee de cada rechazo: el servidor trae el suyo, pero solo en español. */
  const textoRechazo = (codigo: string): string => {
    const texto = campoPropio(t.errores, codigo)
    return typeof texto === 'string' ? texto : fallo
  }

  async function comprobar(escrito: string, correo: string): Promise<Comprobacion> {
    if (!escrito) return {}
    if (valida && normalizarCodigo(escrito) === valida.codigo) return { codigo: valida.codigo }
    setComprobando(true)
    try {
      const r = await pedirApi<ValidacionPromo>('/promos/validar', 'POST', {
        codigo: escrito,
        ...(correo && { correo }),
      })
      setValida(r.valido ? r : null)
      return r.valido ? { codigo: r.codigo } : { error: textoRechazo(r.error) }
    } catch (error) {
      setValida(null)
      return { error: explicar(error) }
    } finally {
      setComprobando(false)
    }
  }

  return { valida, comprobando, comprobar, textoRechazo, olvidar: () => setValida(null) }
}
