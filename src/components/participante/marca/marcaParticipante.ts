/** El aspecto de una presentación, en lo que un móvil toma de él. */
import type { EstiloBarras, MarcaPresentacion } from '#shared/temas'
import { esHex, mezclarColores, textoLegible } from '@/components/comun/color'
import { COLORES_FICHA, FICHAS } from '@/components/ui/paleta'

export interface FichaMarca {
  fondo: string
  texto: string
  claro: string
}
interface MarcaParticipante {
  logo: string | null
  /** De la A a la F. */
  fichas: FichaMarca[]
  /** La marca trae algún color de respuesta. */
  personalizadas: boolean
  estiloBarras?: EstiloBarras
}

export const BLANCO = '#FFFFFF'
/** Blanco si se lee; si no, tinta; y en los tonos medios, donde ninguno de los dos llega, negro. */
export const textoFicha = (color: string) => textoLegible(color, BLANCO)
export const aclararColor = (color: string) => mezclarColores(color, BLANCO, 0.5)

const FICHAS_DE_CASA: FichaMarca[] = FICHAS.map(({ color }) => COLORES_FICHA[color])

/** Una imagen incrustada o una dirección segura: lo demás no se pide desde el móvil de nadie. */
const esLogo = (x: unknown): x is string =>
  typeof x === 'string' &&
  (/^data:image\/(png|jpeg|jpg|webp|svg\+xml|gif);/i.test(x) || x.startsWith('https://') || x.startsWith('/'))

/** Los colores que no valen se saltan y los siguientes ocupan su sitio. */
export function marcaParticipante(marca: MarcaPresentacion = {}): MarcaParticipante {
  const colores = (marca.coloresRespuestas ?? []).filter(esHex)
  return {
    logo: esLogo(marca.logo) ? marca.logo : null,
    fichas: FICHAS_DE_CASA.map((ficha, i) => {
      const fondo = colores[i]
      return fondo ? { fondo, texto: textoFicha(fondo), claro: aclararColor(fondo) } : ficha
    }),
    personalizadas: colores.length > 0,
    estiloBarras: marca.estiloBarras,
  }
}
