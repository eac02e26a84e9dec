/** Los 249 países y territorios de ISO 3166-1, por su código. */
export const PAISES: readonly string[] =
  'AD AE AF AG AI AL AM AO AQ AR AS AT AU AW AX AZ BA BB BD BE BF BG BH BI BJ BL BM BN BO BQ BR BS BT BV BW BY BZ CA CC CD CF CG CH CI CK CL CM CN CO CR CU CV CW CX CY CZ DE DJ DK DM DO DZ EC EE EG EH ER ES ET FI FJ FK FM FO FR GA GB GD GE GF GG GH GI GL GM GN GP GQ GR GS GT GU GW GY HK HM HN HR HT HU ID IE IL IM IN IO IQ IR IS IT JE JM JO JP KE KG KH KI KM KN KP KR KW KY KZ LA LB LC LI LK LR LS LT LU LV LY MA MC MD ME MF MG MH MK ML MM MN MO MP MQ MR MS MT MU MV MW MX MY MZ NA NC NE NF NG NI NL NO NP NR NU NZ OM PA PE PF PG PH PK PL PM PN PR PS PT PW PY QA RE RO RS RU RW SA SB SC SD SE SG SH SI SJ SK SL SM SN SO SR SS ST SV SX SY SZ TC TD TF TG TH TJ TK TL TM TN TO TR TT TV TW TZ UA UG UM US UY UZ VA VC VE VG VI VN VU WF WS YE YT ZA ZM ZW'.split(
    ' ',
  )

export interface Pais {
  codigo: string
  nombre: string
}

/** Sin tildes, mayúsculas ni blancos alrededor, para buscar. */
export const plegarTexto = (texto: string) =>
  texto.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase().trim()

export function paisesEn(locale: string): Pais[] {
  const nombres = 'DisplayNames' in Intl ? new Intl.DisplayNames(locale, { type: 'region' }) : null
  const { compare } = new Intl.Collator(locale, { sensitivity: 'base' })
  return PAISES.map(codigo => ({ codigo, nombre: nombres?.of(codigo) ?? codigo })).sort((a, b) =>
    compare(a.nombre, b.nombre),
  )
}

/** Por nombre o por código: «es» deja España y todo lo que lleva «es». */
export function filtrarPaises(paises: Pais[], busqueda: string) {
  const texto = plegarTexto(busqueda)
  return paises.filter(
    ({ codigo, nombre }) => plegarTexto(nombre).includes(texto) || codigo.toLowerCase() === texto,
  )
}

const regionDe = (idioma: string) => {
  try {
    return new Intl.Locale(idioma).region
  } catch {
    return idioma.split(/[-_]/)[1] // No todas las etiquetas de idioma se dejan leer.
  }
}
/** El país que dice el idioma del aparato, si dice alguno. */
export function paisSugerido(idiomas: readonly string[]) {
  return idiomas.map(i => regionDe(i)?.toUpperCase()).find(r => r !== undefined && PAISES.includes(r))
}
