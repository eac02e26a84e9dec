/** Qué se ve en «Mis presentaciones»: sale entero de lo leído, de la dirección y de lo elegido en la página. */
import type { ResumenPresentacion } from '#shared/presentaciones'
import { ambienteDe } from '@/components/comun/ambiente'
import type { ValorFiltroAmbiente } from '@/components/comun/controles-ambiente'
import { coincideTitulo } from '../navegacion/busqueda'
import type { DatosCarpetas } from './carpetas'

export type Pestana = 'mias' | 'compartidas'

interface Entrada {
  lista?: ResumenPresentacion[]
  datos?: DatosCarpetas
  /** De la dirección; una búsqueda manda sobre la carpeta. */
  buscar: string
  carpeta: string | null
  elegida: Pestana
  ambiente: ValorFiltroAmbiente
}

export function seleccionar({ lista = [], datos, buscar, carpeta, elegida, ambiente }: Entrada) {
  const { carpetas, ubicacion } = datos ?? { carpetas: [], ubicacion: {} }
  const pedida = buscar ? null : carpeta
  const abierta = carpetas.find(c => c.id === pedida)
  const mias = lista.filter(p => !p.compartidaConmigo)
  const compartidas = lista.filter(p => p.compartidaConmigo)
  const pestana: Pestana = compartidas.length ? elegida : 'mias'

  function base() {
    if (buscar) return lista
    if (abierta) return lista.filter(p => ubicacion[p.id] === abierta.id)
    return pestana === 'mias' ? mias : compartidas
  }
  const todas = base()
  const candidatas = buscar
    ? todas.filter(p => coincideTitulo(p.titulo, buscar))
    : abierta
      ? todas
      : todas.filter(p => !ubicacion[p.id])
  return {
    abierta,
    /** La dirección nombra una carpeta que no está. */
    perdida: Boolean(datos && pedida && !abierta),
    mias,
    compartidas,
    pestana,
    base: todas,
    candidatas,
    vistas: candidatas.filter(p => ambiente === 'todas' || ambienteDe(p) === ambiente),
  }
}

/** Cuántas de las que se han leído hay en cada carpeta. */
export function contarPorCarpeta(lista: ResumenPresentacion[], { ubicacion }: DatosCarpetas) {
  const cuentas = new Map<string, number>()
  for (const { id } of lista) {
    const carpeta = ubicacion[id]
    if (carpeta) cuentas.set(carpeta, (cuentas.get(carpeta) ?? 0) + 1)
  }
  return cuentas
}
