/** Para las pruebas: el servidor entero, con salas que se ven por dentro. */
import type { Diapositiva } from '#shared/diapositivas'
import type { AjustesPresentacion } from '#shared/presentaciones'
import { presentacion } from '../db/datos-de-prueba'
import { abrirNucleo } from '../nucleo-de-prueba'
import { publico } from './pantallas-de-prueba'

export async function abrirServidor() {
  const { direccion, db, io, gestor, cerrar } = await abrirNucleo({ sinAuth: true })

  function guardar(diapositivas: Diapositiva[], ajustes: Partial<AjustesPresentacion> = {}) {
    const p = presentacion('prueba', { diapositivas })
    db.guardarPresentacion({ ...p, ajustes: { ...p.ajustes, ...ajustes } })
    return p.id
  }
  const { pantalla, presentar: abrirSala } = publico(direccion, guardar)
  /** Una sala nueva con quien la presenta. */
  async function presentar(...datos: Parameters<typeof abrirSala>) {
    const sala = await abrirSala(...datos)
    return { ...sala, s: gestor.obtener(sala.pin) }
  }
  return { direccion, db, io, gestor, pantalla, presentar, cerrar }
}
