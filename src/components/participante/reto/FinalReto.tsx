/*
 * Shows a player who has answered everything their score and hits, the scoreboard and what can be
 * done next. Until haAcabado holds for the challenge, the heading says they have finished and a
 * waiting line is shown; afterwards the heading gives the verdict. The foot offers an invitation
 * while there is room and a rematch when one is possible, and the rematch itself is left to
 * onRevancha.
 */
import { Check, Copy, Share2, Swords, Trophy } from 'lucide-react'
import { estaLlena } from '#shared/retos'
import { compartir, sabeCompartir } from '@/components/comun/compartir'
import { origenParaOtros } from '@/components/comun/direccion'
import { useCopiar } from '@/components/comun/useCopiar'
import { Boton } from '@/components/ui/Boton'
import { PieRespuesta } from '../respuestas/BotonEnviar'
import { useTextosMovil } from '../useTextosMovil'
import { MarcadorReto } from './MarcadorReto'
import { ResultadoReto } from './ResultadoReto'
import type { SinPregunta } from './useReto'
import { haAcabado, hayPuntos, veredictoReto } from './veredictoReto'

interface Props extends SinPregunta {
  /**
   * Called both to ask for a rematch and to go to one that exists; only the button's label tells
   * the two apart.
   */
  onRevancha: () => void
}

/** Quien ha jugado todas sus preguntas espera aquí a los demás, y aquí se ve quién gana. */
export function FinalReto({ estado, yo, ultima, ocupado, aviso, onRevancha }: Props) {
  const textos = useTextosMovil()
  const t = textos.reto
  // revancha brings up the rematch button even before acabado, while caducado hides the invitation
  // even if places remain.
  const { caducado, revancha, plazas, numPreguntas } = estado
  // Finishing is not enough for the trophy: hayPuntos must hold too. In other cases its place goes
  // to the last result, if there is one.
  const acabado = haAcabado(estado)
  const aciertos = yo.resultados.filter(r => r.correcta).length
  // True as soon as one place group is not full. With an empty plazas, every returns true, so no
  // invitation is offered.
  const cabeOtra = !plazas.every(estaLlena)
  return (
    <main aria-live="polite" className="mx-auto flex w-full max-w-md grow flex-col p-5 text-center">
      <div className="my-auto flex flex-col items-center gap-2">
        {acabado && hayPuntos(estado.jugadores) ? (
          <span
            className="redondo size-36 border-[2.5px] border-tinta bg-limon baja:size-24"
            aria-hidden="true"
          >
            <Trophy className="size-21 baja:size-14" />
          </span>
        ) : (
          ultima && <ResultadoReto {...ultima} menor />
        )}
        <h1 className="titular mt-4 text-titular">{acabado ? veredictoReto(estado, t) : t.hasTerminado}</h1>
        <p>
          {t.tu} <b>{textos.puntosN(yo.puntos)}</b> · {t.aciertos(aciertos, numPreguntas)}
        </p>
        {!acabado && <p className="text-balance text-tinta-suave">{t.esperaResultado}</p>}
        <div className="my-4 w-full">
          <MarcadorReto estado={estado} yoId={yo.id} />
        </div>
      </div>
      <p role="alert" className="mb-3 font-semibold text-error empty:hidden">
        {aviso}
      </p>
      <PieRespuesta>
        <div className="flex flex-col gap-3">
          {cabeOtra && !caducado && <BotonInvitar titulo={estado.titulo} />}
          {(acabado || revancha) && (
            <Boton type="button" tamano="lg" className="w-full" cargando={ocupado} onClick={onRevancha}>
              <Swords className="size-7" aria-hidden="true" />
              {revancha ? t.irRevancha : t.revancha}
            </Boton>
          )}
        </div>
      </PieRespuesta>
    </main>
  )
}

/** Con lo que cada móvil tenga para compartir; si no tiene nada, copia el enlace. */
function BotonInvitar({ titulo }: { titulo: string }) {
  const t = useTextosMovil().reto
  // After a copy, copiado changes the icon and label. It has no effect where sharing is available,
  // because comparte is tested first.
  const { copiado, copiar } = useCopiar()
  const comparte = sabeCompartir()
  const Icono = comparte ? Share2 : copiado ? Check : Copy
  // The link joins the origin meant for other devices to the current path, so whoever opens it
  // reaches this same page. The query and hash are left out. The origin is awaited first, so
  // sharing or copying starts after the click handler has yielded.
  const invitar = async () => {
    const url = (await origenParaOtros()) + location.pathname
    if (comparte) compartir({ title: t.compartirTitulo(titulo), text: t.compartirTexto(titulo), url })
    else copiar(url)
  }
  return (
    <Boton type="button" variante="secundario" className="min-h-14 w-full" onClick={invitar}>
      <Icono className="size-6" aria-hidden="true" />
      {comparte ? t.invitar : copiado ? t.copiado : t.copiar}
    </Boton>
  )
}
