/** Lo que se dice de las pistas, aparte de los textos de la partida. */
import type { Idioma } from '#shared/diapositivas'
import { usePreferenciasMovil } from '../usePreferenciasMovil'

interface TextosBusqueda {
  busqueda: { codigoNoValido: string; noEnJuego: string; vale: string }
}
const es: TextosBusqueda = {
  busqueda: {
    codigoNoValido: 'Ese código no es de ninguna pista. Revísalo letra a letra.',
    noEnJuego:
      'Esta pista solo se puede cobrar mientras la búsqueda está en marcha. Guarda la tarjeta y vuelve a escanearla cuando empiece.',
    vale: 'Vale',
  },
}
const en: TextosBusqueda = {
  busqueda: {
    codigoNoValido: 'That code isn’t for any clue. Check it letter by letter.',
    noEnJuego:
      'You can only collect this clue while the hunt is on. Keep the card and scan it again when it starts.',
    vale: 'OK',
  },
}
const fr: TextosBusqueda = {
  busqueda: {
    codigoNoValido: 'Ce code ne correspond à aucun indice. Vérifie-le lettre par lettre.',
    noEnJuego:
      'Tu ne peux récupérer cet indice que pendant la chasse. Garde la carte et scanne-la de nouveau quand elle commencera.',
    vale: 'D’accord',
  },
}
const pt: TextosBusqueda = {
  busqueda: {
    codigoNoValido: 'Esse código não é de nenhuma pista. Verifica-o letra a letra.',
    noEnJuego:
      'Só podes recolher esta pista enquanto a caça estiver a decorrer. Guarda o cartão e lê-o outra vez quando começar.',
    vale: 'Está bem',
  },
}
const zh: TextosBusqueda = {
  busqueda: {
    codigoNoValido: '这个代码不属于任何线索。请逐字核对。',
    noEnJuego: '只有在寻宝进行时才能领取这条线索。请保留卡片，开始后再扫一次。',
    vale: '好的',
  },
}

export const textosBusqueda: Readonly<Record<Idioma, TextosBusqueda>> = { es, en, fr, pt, zh }
export const useTextosBusqueda = () => textosBusqueda[usePreferenciasMovil().idioma]
