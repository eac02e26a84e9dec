/*
 * Covers what follows the drawing stage: first a ballot where the participant picks a favourite,
 * then a podium with the votes. ResultadosDibujaVota chooses between them by etapa and works out
 * once which drawing is the viewer's, passing its id down as mio. The ballot blocks that drawing
 * and the podium highlights it. A vote takes two steps, since tapping only changes local state and
 * the confirm button sends it through useEnvio.
 */
import { Trophy, Vote } from 'lucide-react'
import { useState } from 'react'
import { DIBUJOS_EN_EL_PODIO, type DibujoVotado } from '#shared/juego'
import { puestos } from '#shared/puestos'
import { IconoEnLinea, IconoModo } from '@/components/ui/iconos-juego'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import { useEnvio } from '../piezas/useEnvio'
import { BotonEnviar } from '../respuestas/BotonEnviar'
import { textoError, useTextosMovil } from '../useTextosMovil'
import { juegoDe, type PropsModo } from './juego'
import { buscarPersona, TarjetaEstadoModo } from './piezas'

export function ResultadosDibujaVota({ vista, acciones }: PropsModo) {
  const t = useTextosMovil().modos
  const juego = juegoDe(vista, 'dibuja_vota')
  if (!juego || juego.etapa === 'dibujando') return null
  const { dibujos, etapa } = juego
  // An empty list is handled before the stage is looked at, so neither the ballot nor the podium
  // has to cope with zero drawings.
  if (!dibujos.length) return <p className="text-center text-lg">{t.nadieDibujo}</p>
  // De quién es cada uno no se sabe hasta el podio.
  const mio = dibujos.find(d => d.id === vista.miDibujoId || d.autor === vista.yo.id)?.id
  // Changing from Votacion to PodioDibujos unmounts the ballot, so its chosen and voted state is
  // dropped when the podium arrives.
  if (etapa === 'podio_dibujo') return <PodioDibujos vista={vista} dibujos={dibujos} mio={mio} />
  return <Votacion dibujos={dibujos} mio={mio} votar={acciones.votarDibujo} />
}

interface PropsDibujos {
  dibujos: DibujoVotado[]
  /** El dibujo propio. */
  mio: string | undefined
}

function Votacion({ dibujos, mio, votar }: PropsDibujos & { votar: PropsModo['acciones']['votarDibujo'] }) {
  const t = useTextosMovil()
  // The empty string stands for no choice: it keeps the send button not ready and selects its
  // "choose a drawing" text.
  const [elegido, setElegido] = useState('')
  // Lives only in this component, so a remount shows the ballot again. If the server then answers
  // ya_respondida, the confirmation card comes back.
  const [votado, setVotado] = useState(false)
  const { enviando, error, enviar } = useEnvio()
  // The callback given to enviar reports through its return value: an error text to show, or null
  // when the vote went through.
  const confirmar = () =>
    enviar(async () => {
      const acuse = await votar(elegido)
      // A vote already registered is treated as success, so sending it twice ends on the
      // confirmation card and not on an error. Other failures leave votado false, and the
      // participant can choose and try again.
      if (!acuse.ok && acuse.error !== 'ya_respondida')
        return textoError(acuse, { no_disponible: t.yaNoVotas })
      setVotado(true)
      return null
    })
  // This return has to stay below the hooks, because React needs the same hooks to run in the same
  // order on every render.
  if (votado)
    return (
      <TarjetaEstadoModo
        icono={Vote}
        color="bg-menta-claro"
        titulo={t.modos.votoEnviado}
        texto={t.modos.miraPodio}
      />
    )
  return (
    <>
      <div data-voz="2" className="text-center">
        <h2 className="titular text-[1.75rem]">
          <IconoEnLinea icono={Vote} />
          {t.modos.votaFavorito}
        </h2>
        <p className="mt-1 text-balance text-sm">{t.modos.tocaYConfirma}</p>
      </div>
      <ul aria-label={t.modos.dibujosVotar} className="grid grid-cols-2 gap-4 max-[16rem]:grid-cols-1">
        {dibujos.map(({ id, numero, imagen }) => {
          // The own drawing stays in the grid but its button is disabled, so elegido can never
          // become its id. It also drops aria-pressed, as it isn't an option that can be toggled.
          const esMio = id === mio
          return (
            <li key={id} className="relative">
              <button
                type="button"
                disabled={esMio}
                aria-label={esMio ? t.modos.dibujoNoVotable(numero) : t.modos.elegirDibujo(numero)}
                aria-pressed={esMio ? undefined : id === elegido}
                onClick={() => setElegido(id)}
                className="dibujo-votable"
              >
                <img src={imagen} alt="" loading="lazy" />
                <b className="titular absolute bottom-1 left-3 text-lg" aria-hidden="true">
                  {numero}
                </b>
              </button>
              {esMio && (
                <span className="etiqueta absolute right-2 bottom-2" aria-hidden="true">
                  {t.resultados.tuDibujo}
                </span>
              )}
            </li>
          )
        })}
      </ul>
      <p role="alert" className="text-center font-semibold text-error empty:hidden">
        {error}
      </p>
      <BotonEnviar
        listo={elegido !== ''}
        enviando={enviando}
        texto={elegido ? t.modos.votarEste : t.modos.eligeDibujo}
        onEnviar={confirmar}
      />
    </>
  )
}

function PodioDibujos({ vista, dibujos, mio }: PropsDibujos & Pick<PropsModo, 'vista'>) {
  const t = useTextosMovil()
  // Votes are negated so that more votes give a lower key: 7, 3 and 0 votes become -7, -3 and 0.
  // The result is used as pairs of drawing and place, with the best first, which is what the slice
  // for the podium relies on.
  const orden = puestos(dibujos, d => -d.votos)
  // Sin votos no hay puesto: si no, todos los que nadie votó serían el favorito.
  const [suyo, puesto = 0] = orden.find(([d]) => d.id === mio && d.votos > 0) ?? []
  // The viewer's drawing is looked up in the whole ranking, not in the podium slice, so someone
  // below the podium still learns their place. When it is missing or has no votes, the empty array
  // leaves suyo undefined, and a general line takes the card's place provided that some drawing
  // got a vote.
  return (
    <>
      {suyo ? (
        <div data-voz="2" className={`burbuja p-4 text-center ${puesto > 1 ? '' : 'bg-limon'}`}>
          <h2 className="titular text-2xl">
            {puesto > 1 ? <IconoModo modo="dibuja_vota" /> : <IconoEnLinea icono={Trophy} />}
            {puesto > 1 ? t.modos.dibujoQueda(t.ordinal(puesto)) : t.modos.dibujoFavorito}
          </h2>
          <p className="mt-1">{t.modos.recibido(suyo.votos)}</p>
        </div>
      ) : (
        dibujos.some(d => d.votos > 0) && (
          <p data-voz="2" className="text-center">
            {t.modos.favoritosSala}
          </p>
        )
      )}
      <ol aria-label={t.modos.podioDibujos} className="grid grid-cols-2 gap-4 max-[16rem]:grid-cols-1">
        {orden.slice(0, DIBUJOS_EN_EL_PODIO).map(([{ id, imagen, autor, votos }, lugar], i) => {
          const { apodo } = buscarPersona(vista, autor)
          // Only drawings with votes are described by their place. One without votes gets its
          // position in the list instead: at i = 2 it is drawing number 3, with no claim to third
          // place.
          const alt = votos
            ? t.modos.dibujoPuesto(t.ordinal(lugar), apodo)
            : t.resultados.dibujoN(i + 1, apodo)
          return (
            <li key={id} className="dibujo-premiado" data-mio={id === mio || undefined}>
              <img src={imagen} alt={alt} />
              <p data-voz={votos > 0 && lugar === 1 ? '3' : undefined}>
                {votos > 0 && (
                  <span className="redondo size-6 bg-tinta font-semibold text-crema text-sm">{lugar}</span>
                )}
                <EnUnaLinea texto={id === mio ? t.resultados.tuDibujo : apodo} className="grow" />
                <span className="shrink-0 font-semibold">{votos} ★</span>
              </p>
            </li>
          )
        })}
      </ol>
    </>
  )
}
