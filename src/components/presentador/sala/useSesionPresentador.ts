import { useEffect, useState, useSyncExternalStore } from 'react'
import type { Datos } from '#shared/peticiones'
import type { Presentacion } from '#shared/presentaciones'
import type { InfoSesion } from '#shared/sesion'
import { llamarApi } from '@/components/comun/api'
import { emitir } from '@/components/comun/socket'
import { unaVez } from '@/components/comun/unaVez'
import {
  credencialDe,
  olvidarSala,
  recordarSala,
  recordarVersion,
  salaAtrasada,
  salaRecordada,
} from './credenciales'
import { EnlaceSala } from './EnlaceSala'

export type DatosLanzar = Omit<Datos<'presentador:crear'>, 'presentacionId' | 'ensayo' | 'intento'>

/** La dirección dice en qué sala está la pantalla: se puede recargar y compartir entre pestañas propias. */
function ponerEnDireccion(pin: string | null) {
  const url = new URL(location.href)
  url.searchParams.delete('nuevo')
  if (pin) url.searchParams.set('pin', pin)
  else url.searchParams.delete('pin')
  history.replaceState(history.state, '', url)
}

class SesionPresentador extends EnlaceSala {
  readonly id: string
  #pedirUnaVez = unaVez()
  /** La dirección lo dice una vez, y en desarrollo la página se abre dos. */
  #pideNueva = false
  constructor(id: string) {
    super()
    this.id = id
  }

  abrir() {
    const cerrar = super.abrir()
    const parametros = new URLSearchParams(location.search)
    this.#pideNueva ||= parametros.get('nuevo') === '1'
    const pin = parametros.get('pin')
    const tokenPresentador = pin && credencialDe(pin)
    if (this.#pideNueva) this.#elegir()
    else if (!pin) this.#volverOPreguntar()
    // Al recargar sigue lo que se veía, también el final.
    else if (tokenPresentador) this.entrar(pin, { tokenPresentador }, true)
    else this.#elegir()
    return cerrar
  }

  /** En la sala sigue el texto que había al abrirla: quien lo ha cambiado después espera ver el nuevo. */
  async #volverOPreguntar() {
    const pin = salaRecordada(this.id)
    const [presentacion, sala] = pin
      ? await Promise.all([
          llamarApi<Presentacion>(`/presentaciones/${encodeURIComponent(this.id)}`),
          llamarApi<InfoSesion>(`/sesiones/${pin}`),
        ]).catch(() => [])
      : []
    // En el podio hay nombres, y quizá ya está delante la clase siguiente.
    if (sala?.fase === 'podio') this.poner({ estado: 'eligiendo', duda: 'podio' })
    else if (presentacion && salaAtrasada(presentacion) && sala?.fase !== 'cerrada')
      this.poner({ estado: 'eligiendo', duda: 'cambios' })
    else this.volver()
  }

  /** A la sala que este navegador dejó abierta, si la hay. */
  volver = () => {
    const pin = salaRecordada(this.id)
    const tokenPresentador = pin && credencialDe(pin)
    if (!tokenPresentador) return this.#elegir()
    ponerEnDireccion(pin)
    this.entrar(pin, { tokenPresentador })
  }

  #elegir() {
    ponerEnDireccion(null)
    this.salir()
  }

  protected alPerderla(pin: string) {
    olvidarSala(this.id, pin)
    this.#elegir()
  }

  /** Hasta que hay otra, la gente sigue en la de antes. */
  #terminarAnterior() {
    const pin = salaRecordada(this.id)
    const tokenPresentador = pin && credencialDe(pin)
    if (!tokenPresentador) return
    olvidarSala(this.id, pin)
    emitir('presentador:terminar', { pin, tokenPresentador, sinPodio: true })
  }

  /** Abre la sala. Lo que la impida lo cuenta quien llama. */
  crear = async (datos: DatosLanzar) => {
    const acuse = await this.#pedirUnaVez('presentador:crear', { ...datos, presentacionId: this.id })
    if (acuse.ok) {
      const { pin, tokenPresentador } = acuse
      this.#terminarAnterior()
      recordarSala(this.id, pin, tokenPresentador)
      ponerEnDireccion(pin)
      this.mirar(pin, { tokenPresentador })
    }
    return acuse
  }
}

/** La sala de una presentación: la que este navegador dejó abierta, o la que se abra ahora. */
export function useSesionPresentador(id: string) {
  const [sesion] = useState(() => new SesionPresentador(id))
  useEffect(() => sesion.abrir(), [sesion])
  const estado = useSyncExternalStore(sesion.suscribir, sesion.leer, sesion.leerEnServidor)
  const { pin, fase, presentacion, ensayo } = estado.vista ?? {}
  const version = fase === 'cerrada' ? null : presentacion?.actualizadaEn
  useEffect(() => {
    if (pin && version !== undefined && !ensayo) recordarVersion(pin, version)
  }, [pin, version, ensayo])
  return { ...estado, crear: sesion.crear, volver: sesion.volver, enviar: sesion.enviar }
}
