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

class SesionPresentador extends EnlaceSala {
  readonly id: string
  #pedirUnaVez = unaVez()
  #pideNueva = false
  /** Las que este navegador dejó abiertas. */
  #anteriores: string[] = []
  /** Las que alguien usa. */
  #abiertas: Promise<SalaAbierta[]> = Promise.resolve([])
  constructor(id: string) {
    super()
    this.id = id
  }

  abrir() {
    const cerrar = super.abrir()
    const parametros = new URLSearchParams(location.search)
    this.#pideNueva ||= parametros.get('nuevo') === '1'
    const pines = [parametros.get('pin'), salaRecordada(this.id)].filter(pin => pin !== null)
    const [pin] = pines
    const tokenPresentador = pin && credencialDe(pin)
    if (tokenPresentador && !this.#pideNueva) this.entrar(pin, { tokenPresentador })
    else this.#elegir(pines)
    return cerrar
  }

  /** Pedir otra sala no echa a nadie de la que hay: se dice que sigue abierta, quizá en otro ordenador. */
  #elegir(anteriores: string[] = []) {
    ponerEnDireccion(null)
    this.salir()
    this.#anteriores = anteriores
    const ruta = `/presentaciones/${encodeURIComponent(this.id)}/salas`
    this.#abiertas = llamarApi<SalaAbierta[]>(ruta).catch(() => [])
    this.#abiertas.then(abiertas => this.poner({ abiertas }))
  }

  seguir = ({ pin, tokenPresentador }: SalaAbierta) => {
    this.#recordar(pin, tokenPresentador)
    this.entrar(pin, { tokenPresentador })
  }
  #recordar(pin: string, tokenPresentador: string) {
    recordarSala(this.id, pin, tokenPresentador)
    ponerEnDireccion(pin)
  }

  protected alPerderla(pin: string) {
    olvidarSala(this.id, pin)
    this.#elegir()
  }

  /** Abre la sala. Lo que la impida lo cuenta quien llama. */
  crear = async (datos: DatosLanzar) => {
    const acuse = await this.#pedirUnaVez('presentador:crear', { ...datos, presentacionId: this.id })
    if (acuse.ok) {
      const { pin, tokenPresentador } = acuse
      this.#recordar(pin, tokenPresentador)
      this.mirar(pin, { tokenPresentador })
      this.#cerrarAnteriores()
    }
    return acuse
  }

  /** Los deberes de una clase siguen hasta su plazo, aunque otra juegue lo mismo en vivo. */
  async #cerrarAnteriores() {
    const deberes = (await this.#abiertas).filter(s => s.modo === 'a_tu_ritmo').map(s => s.pin)
    for (const pin of new Set(this.#anteriores)) {
      const tokenPresentador = credencialDe(pin)
      if (!tokenPresentador || deberes.includes(pin)) continue
      olvidarSala(this.id, pin)
      emitir('presentador:terminar', { pin, tokenPresentador })
    }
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
