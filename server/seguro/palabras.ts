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
