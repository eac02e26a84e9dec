/** Del aspecto de una presentación a las variables y clases del elemento que envuelve su pantalla. */
import type { AjustesPresentacion, Presentacion } from '#shared/presentaciones'
import { type MarcaPresentacion, marcaConAmbiente } from '#shared/temas'
import { COLORES_BASE, COLORES_FICHA } from '../ui/paleta'
import { COLORES_RESPUESTAS_BASE, FUENTES_MARCA } from './catalogos-marca'
import {
  colorConContraste,
  esColorClaro,
  esHex,
  mezclarColores,
  relacionContraste,
  seConfunden,
  seLee,
  textoLegible,
  tonoLegible,
} from './color'

const PRINCIPAL_POR_DEFECTO = COLORES_BASE.primario.toLowerCase()
const FONDO_POR_DEFECTO = COLORES_BASE.noche.toLowerCase()
const TEXTO_POR_DEFECTO = COLORES_BASE.crema.toLowerCase()

/** Sobre fondo claro, cuánto va un panel hacia el color del texto. */
const TINTE_PANEL = 0.06

type Marca = MarcaPresentacion | null | undefined
type VariablesMarca = Record<`--${string}`, string>

const color = (x: string | undefined, siFalta: string) => (esHex(x) ? x.toLowerCase() : siFalta)

export function paletaDerivada(marca: MarcaPresentacion) {
  const principal = color(marca.colorPrincipal, PRINCIPAL_POR_DEFECTO)
  const fondo = color(marca.colorFondo, FONDO_POR_DEFECTO)
  const texto = color(marca.colorTexto, TEXTO_POR_DEFECTO)
  const claro = esColorClaro(fondo)
  return {
    principal,
    /** El principal, legible sobre el fondo: acentos y textos de ese color. */
    claro: tonoLegible(principal, fondo, claro ? 0 : 9),
    fondo,
    /** Paneles y tarjetas. */
    alta: claro ? mezclarColores(fondo, texto, TINTE_PANEL) : mezclarColores(fondo, TEXTO_POR_DEFECTO, 0.09),
    texto,
  }
}

/** Solo cuentan seis, todos válidos y distintos de los de la casa. */
function coloresPropios(marca: MarcaPresentacion): string[] | null {
  const seis = (marca.coloresRespuestas ?? []).slice(0, 6)
  if (seis.length < 6 || !seis.every(esHex)) return null
  const colores = seis.map(c => c.toLowerCase())
  return colores.every((c, i) => c === COLORES_RESPUESTAS_BASE[i]) ? null : colores
}

/** Las fichas de la casa, para escribir sobre un fondo claro. */
const PLENOS = ['#478203', '#0a7f95', '#8256e0', '#2f73c8', '#d6247f', COLORES_BASE.limonTexto]
/** De qué color sale el de cada ficha cuando escribe sobre el fondo. El blanco, oscurecido, sería gris. */
function sueltos(marca: MarcaPresentacion) {
  const propios = coloresPropios(marca)
  return esColorClaro(paletaDerivada(marca).fondo)
    ? PLENOS.map((pleno, i) => (propios && propios[i] !== '#ffffff' ? propios[i] : pleno))
    : (propios ?? COLORES_RESPUESTAS_BASE)
}

/** Lo que la marca pide; lo que calla queda como en la hoja. */
export function variablesMarca(marca: Marca): VariablesMarca {
  if (!marca) return {}
  const variables: VariablesMarca = {}
  const { principal, claro, fondo, alta, texto } = paletaDerivada(marca)
  const conFondo = esHex(marca.colorFondo)

  if (esHex(marca.colorTexto)) variables['--color-crema'] = texto
  if (esHex(marca.colorPrincipal)) {
    variables['--color-chicle'] = principal
    variables['--color-chicle-claro'] = claro
  }
  if (conFondo) {
    variables['--color-noche'] = fondo
    variables['--color-noche-alta'] = alta
    variables['--color-chicle-claro'] = claro
  }
  const { fuente } = marca
  if (fuente && fuente !== 'vupa' && Object.hasOwn(FUENTES_MARCA, fuente)) {
    variables['--font-display'] = FUENTES_MARCA[fuente].pila
    variables['--font-titulo'] = FUENTES_MARCA[fuente].pila
  }

  const fichas = coloresPropios(marca) ?? (esColorClaro(marca.colorFondo) ? COLORES_RESPUESTAS_BASE : [])
  fichas.forEach((ficha, i) => {
    variables[`--ficha-${i}`] = ficha
    variables[`--ficha-${i}-texto`] = textoLegible(ficha)
    variables[`--ficha-${i}-claro`] = tonoLegible(sueltos(marca)[i] ?? ficha, fondo)
  })
  return variables
}

/** Solo los de las respuestas, para lo que las señala fuera del lienzo. */
export const coloresFichas = (marca: Marca): VariablesMarca =>
  Object.fromEntries(
    Object.entries(variablesMarca(marca)).filter(([nombre]) => nombre.startsWith('--ficha-')),
  )

/**
 * Para el `style` del elemento que lleva `tema-noche`. Una marca puede pedir colores que no se leen juntos: aquí se
 * cambia lo justo para que la sala lea igualmente.
 */
export function variablesLegibles(marca: Marca): VariablesMarca {
  if (!marca) return {}
  const { fondo, texto: pedido } = paletaDerivada(marca)
  const texto = textoLegible(fondo, pedido)
  return { ...variablesMarca(marca), ...rescatarTextos(marca, texto), ...rescatarFichas(marca, texto) }
}

/** El texto, sus paneles y sus acentos, con el `texto` que sí se lee sobre el fondo. */
function rescatarTextos(marca: MarcaPresentacion, texto: string): VariablesMarca {
  const { claro, fondo, alta, texto: pedido } = paletaDerivada(marca)
  const variables: VariablesMarca = {}
  if (texto !== pedido) variables['--color-crema'] = texto
  const tinte = esColorClaro(fondo) ? mezclarColores(fondo, texto, TINTE_PANEL) : alta
  // Si con ese tinte no se lee, el panel se aparta del texto, hacia el negro o hacia el blanco
  const apartados = ['#000000', '#ffffff'].map(extremo => mezclarColores(fondo, extremo, 0.15))
  const panel = [tinte, ...apartados].find(p => seLee(texto, p)) ?? fondo
  if (panel !== alta) variables['--color-noche-alta'] = panel
  const fondos = [fondo, panel]
  if (!fondos.every(f => seLee(mezclarColores(f, texto, 0.8), f))) variables['--suave'] = texto
  const foco = esColorClaro(fondo) ? claro : COLORES_FICHA.limon.fondo
  if (!fondos.every(f => seLee(foco, f))) variables['--foco'] = texto
  if (!seLee(claro, fondo)) variables['--color-chicle-claro'] = texto
  return variables
}

/** Las fichas y barras: su tono suelto sobre el fondo, lo que queda de ellas apagadas y su contorno. */
function rescatarFichas(marca: MarcaPresentacion, texto: string): VariablesMarca {
  const { fondo } = paletaDerivada(marca)
  const variables: VariablesMarca = {}
  const fichas = coloresPropios(marca) ?? COLORES_RESPUESTAS_BASE
  fichas.forEach((ficha, i) => {
    if (seLee(ficha, fondo)) return
    const tono = tonoLegible(sueltos(marca)[i] ?? ficha, fondo)
    variables[`--ficha-${i}-claro`] = seLee(tono, fondo) ? tono : texto
  })

  // Una ficha apagada deja ver el fondo, y su texto es el de la pantalla
  const apagada = [35, 25, 15, 5].find(n =>
    fichas.every(f => seLee(texto, mezclarColores(fondo, f, n / 100))),
  )
  if (apagada !== 35) variables['--apagada'] = `${apagada ?? 0}%`

  const pista = mezclarColores(fondo, texto, 0.1)
  if (seConfunden(fichas, [fondo, pista])) variables['--contorno'] = texto
  return variables
}

export function clasesMarca(marca: Marca): string {
  if (!marca) return ''
  const { estiloBarras, fichas } = marca
  return [
    coloresPropios(marca) && 'vupa-respuestas',
    estiloBarras && `vupa-barras-${estiloBarras}`,
    esColorClaro(marca.colorFondo) && 'marca-clara',
    (fichas === 'letra' || fichas === 'texto') && `fichas-${fichas}`,
  ]
    .filter(Boolean)
    .join(' ')
}

export interface ProblemaContraste {
  que: 'El texto sobre el fondo' | 'El texto claro sobre el fondo' | 'El texto sobre el color principal'
  ratio: number
  propuesta: string
  /** El campo que la propuesta cambia. */
  campo: 'colorTexto' | 'colorFondo' | 'colorPrincipal'
}

/** Lo que costaría leer, con el arreglo más cercano para ofrecerlo en el editor. */
export function avisosContraste(marca: MarcaPresentacion) {
  const { principal, fondo, texto } = paletaDerivada(marca)
  const conTexto = relacionContraste(texto, fondo)
  const conPrincipal = relacionContraste(COLORES_BASE.papel, principal)
  const avisos: ProblemaContraste[] = []
  if (!seLee(texto, fondo))
    avisos.push(
      esHex(marca.colorTexto)
        ? {
            que: 'El texto sobre el fondo',
            ratio: conTexto,
            propuesta: colorConContraste(texto, fondo),
            campo: 'colorTexto',
          }
        : {
            que: 'El texto claro sobre el fondo',
            ratio: conTexto,
            propuesta: colorConContraste(fondo, TEXTO_POR_DEFECTO),
            campo: 'colorFondo',
          },
    )
  if (!seLee(COLORES_BASE.papel, principal))
    avisos.push({
      que: 'El texto sobre el color principal',
      ratio: conPrincipal,
      propuesta: colorConContraste(principal, COLORES_BASE.papel),
      campo: 'colorPrincipal',
    })
  return { fondo: conTexto, principal: conPrincipal, avisos }
}

type ConAjustes = Pick<Presentacion, 'ajustes'> | AjustesPresentacion
export const ajustesDe = (x: ConAjustes): AjustesPresentacion => ('ajustes' in x ? x.ajustes : x)

/** La marca guardada. */
export const marcaDe = (x: ConAjustes): MarcaPresentacion => ajustesDe(x).marca ?? {}

/** La que se enseña: en «pro», una marca vacía toma el tema blanco. */
export function marcaEfectivaDe(x: ConAjustes): MarcaPresentacion {
  const { marca, ambiente = 'fiesta' } = ajustesDe(x)
  return marcaConAmbiente(marca, ambiente) ?? {}
}

/** Los ajustes con un cambio; un color borrado no llega al servidor como texto vacío. */
export function conAjustes(
  ajustes: AjustesPresentacion,
  cambios: Partial<AjustesPresentacion>,
): AjustesPresentacion {
  const { marca, ...nuevos } = { ...ajustes, ...cambios }
  const campos = Object.entries(marca ?? {}).filter(([, v]) => v !== undefined && v !== null && v !== '')
  return campos.length ? { ...nuevos, marca: Object.fromEntries(campos) } : nuevos
}
