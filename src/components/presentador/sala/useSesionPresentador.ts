import { useEffect, useState, useSyncExternalStore } from 'react'
import type { Datos } from '#shared/peticiones'
import type { SalaAbierta } from '#shared/sesion'
import { llamarApi } from '@/components/comun/api'
import { emitir } from '@/components/comun/socket'
import { unaVez } from '@/components/comun/unaVez'
import { credencialDe, olvidarSala, recordarSala, recordarVersion, salaRecordada } from './credenciales'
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

async function terminarSala(pin: string, tokenPresentador: string) {
  const acuse = await emitir('presentador:unirse', { pin, tokenPresentador })
  if (acuse.ok) await emitir('presentador:terminar', { pin })
}

class SesionPresentador extends EnlaceSala {
  readonly id: string
  #pedirUnaVez = unaVez()
  constructor(id: string) {
    super()
    this.id = id
  }

  abrir() {
    const cerrar = super.abrir()
    const parametros = new URLSearchParams(location.search)
    const enDireccion = parametros.get('pin')
    const recordada = salaRecordada(this.id)
    if (parametros.get('nuevo') === '1') this.#empezarDeCero([enDireccion, recordada])
    else this.#retomar(enDireccion ?? recordada)
    return cerrar
  }

  #retomar(pin: string | null) {
    const tokenPresentador = pin && credencialDe(pin)
    if (tokenPresentador) return this.entrar(pin, { tokenPresentador })
    this.salir()
    this.#buscarOtra()
  }

  /** Quizá la lleva otro ordenador, que se ha quedado sin batería. */
  async #buscarOtra() {
    const ruta = `/presentaciones/${encodeURIComponent(this.id)}/sala`
    const otraSala = await llamarApi<SalaAbierta | null>(ruta).catch(() => null)
    this.poner({ otraSala })
  }
  seguir = ({ pin, tokenPresentador }: SalaAbierta) => {
    this.#recordar(pin, tokenPresentador)
    this.entrar(pin, { tokenPresentador })
  }
  #recordar(pin: string, tokenPresentador: string) {
    recordarSala(this.id, pin, tokenPresentador)
    ponerEnDireccion(pin)
  }

  #empezarDeCero(pines: (string | null)[]) {
    ponerEnDireccion(null)
    for (const pin of new Set(pines)) {
      const token = pin && credencialDe(pin)
      if (pin) olvidarSala(this.id, pin)
      if (token) terminarSala(pin, token)
    }
    this.salir()
  }

  protected alPerderla(pin: string) {
    olvidarSala(this.id, pin)
    ponerEnDireccion(null)
    this.salir()
  }

  /** Abre la sala. Lo que la impida lo cuenta quien llama. */
  crear = async (datos: DatosLanzar) => {
    const acuse = await this.#pedirUnaVez('presentador:crear', { ...datos, presentacionId: this.id })
    if (acuse.ok) {
      const { pin, tokenPresentador } = acuse
      this.#recordar(pin, tokenPresentador)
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
  return { ...estado, crear: sesion.crear, seguir: sesion.seguir, enviar: sesion.enviar }
}
