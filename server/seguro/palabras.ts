/**
 * Las palabras que el filtro conoce. Antes de añadir una, mira qué queda de ella sin letras dobles: «polla» da Pola,
 * «perra» da pera, «zorra» da Zora y «nigger» da Níger, y nadie debe quedarse sin decir su nombre ni su respuesta.
 */
const lista = (texto: string): string[] => texto.trim().split(/\s+/)

/** Palabras enteras: las españolas y, detrás, las inglesas. */
export const EXACTAS = lista(`
  puta putas puto putos putada putadas putero puteros putón putones putilla putillas putita putitas puteada puteadas
  joder joden jódete jodido jodida jodidos jodidas jodienda coño coños comecoños
  hijodeputa hijadeputa hijosdeputa joputa joputas
  maricón maricones maricona mariconas mariconazo mariconazos cabrón cabrones cabrona cabronas cabronazo
  chinga chingas chingar chingue chingada chingado chingados chingadera verga vergas careverga
  huevón huevones güevón güevones pelotudo pelotuda pelotudos pelotudas culero culeros culiado culiao
  cojones follando follada follador follarme follarte comepollas soplapollas lamepollas calientapollas
  conchatumadre conchetumadre furcia furcias sudaca sudacas pajillero pajilleros mamahuevo mamagüevo

  shit shits shitty shitting shithead shitheads shitface shithole dipshit bitch bitches bitchy bitching cunt cunts
  whore whores slut sluts slutty arsehole arseholes dickhead dickheads twat twats wanker wankers
  nigga niggas niggers blowjob blowjobs dildo douchebag
`)

/** Comienzos de palabra. */
export const RAICES = lista(`
  mierd pendej gilipoll hijoput hijaput hijueput malparid chupapoll
  fuck motherfuck cocksuck bullshit asshole
`)

/**
 * En una respuesta pueden hacer falta; de apodo, en la pantalla grande, nunca. También valen en plural, y sus letras
 * dobles cuentan: Pola se llama así.
 */
export const DE_APODO = lista(`
  pene pija pollón polla rabazo culo culito culazo culón culona ojete tetas tetita tetaza tetona tetorras
  vagina vulva clítoris coñito testículo escroto prepucio semen esperma orgasmo
  porno pornhub follar folla follo follamos follamigo fóllame chúpamela chúpame cómemela mámamela mamada felación
  caca cagar cagón cagona cagada cagarruta diarrea pedorro pedorra meada
  subnormal subnormalito retrasado retrasada mongolo mongólico mongólica mongolito imbécil idiota
  prostituta prostituto violador pederasta pedófilo guarrilla zorrón zorrona bollera travelo negrata
  penis pussy pussies boobs boobies cum cumshot anus nigger faggot retard porn
`)
