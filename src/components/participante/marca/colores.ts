/** El aspecto de una presentación, en lo que un móvil toma de él. */
import type { EstiloBarras, MarcaPresentacion } from '#shared/temas'
import { ESTILOS_BARRAS } from '#shared/temas'
import { esHex, mezclarColores, seLee, textoLegible } from '@/components/comun/color'
import { COLORES_BASE, COLORES_FICHA, FICHAS } from '@/components/ui/paleta'

export interface FichaMarca {
  fondo: string
  texto: string
  claro: string
}
export interface MarcaParticipante {
  logo: string | null
  /** De la A a la F. */
  fichas: FichaMarca[]
  /** La marca trae algún color de respuesta. */
  personalizadas: boolean
  estiloBarras: EstiloBarras | null
}

export const BLANCO = '#FFFFFF'
export const colorTextoSobre = (color: string) => (seLee(BLANCO, color) ? BLANCO : COLORES_BASE.tinta)
/** En los tonos medios, donde ni el blanco ni la tinta llegan, negro. */
export const textoFicha = (color: string) => textoLegible(color, colorTextoSobre(color))
export const aclararColor = (color: string, peso = 0.5) => mezclarColores(color, BLANCO, 1 - peso)

const FICHAS_DE_CASA: FichaMarca[] = FICHAS.map(({ color }) => COLORES_FICHA[color])
export const SIN_MARCA: MarcaParticipante = {
  logo: null,
  fichas: FICHAS_DE_CASA,
  personalizadas: false,
  estiloBarras: null,
}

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
    estiloBarras: ESTILOS_BARRAS.find(e => e === marca.estiloBarras) ?? null,
  }
}
