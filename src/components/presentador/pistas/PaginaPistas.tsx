'use client'
import { Printer } from 'lucide-react'
import { useEffect, useState } from 'react'
import type { DiapositivaBusqueda } from '#shared/diapositivas'
import type { Presentacion } from '#shared/presentaciones'
import { apiPresentador } from '@/components/comun/api-presentador'
import { direccionMoviles } from '@/components/comun/direccion'
import { CodigoQR } from '@/components/escenario/CodigoQR'
import { Boton } from '@/components/ui/Boton'
import { Logo } from '@/components/ui/Logo'
import { NoSeAbre } from '../NoSeAbre'
import './pistas.css'

/**
 * Both are needed before drawing: each QR code joins this base with `/pista/` and the code of its
 * clue.
 */
interface Tarjetas {
  busqueda: DiapositivaBusqueda
  /** La dirección a la que llegan los móviles. */
  base: string
}

/**
 * Reads the presentation and the address in parallel, since neither depends on the other; if
 * either fails the whole read fails and the page shows why.
 */
async function leerTarjetas(id: string, diapositivaId: string): Promise<Tarjetas> {
  const [{ diapositivas }, base] = await Promise.all([
    apiPresentador<Presentacion>(`/presentaciones/${encodeURIComponent(id)}`),
    direccionMoviles(),
  ])
  const busqueda = diapositivas.find(d => d.id === diapositivaId)
  // One check for two cases: the slide is gone, so `busqueda` is undefined, or it still exists
  // with another type. It also narrows the type, which lets the return below compile.
  if (busqueda?.tipo !== 'busqueda') throw new Error('Esta búsqueda ya no está en la presentación.')
  return { busqueda, base }
}

/** De cuatro en cuatro, para quien lo copia en el móvil: los huecos no cuentan. */
const enGrupos = (codigo: string) => codigo.replace(/.{4}(?=.)/g, '$& ')

/** Las tarjetas de una búsqueda, para imprimir, recortar y esconder. */
export function PaginaPistas({ id, diapositivaId }: { id: string; diapositivaId: string }) {
  const [tarjetas, setTarjetas] = useState<Tarjetas | null>(null)
  const [problema, setProblema] = useState<string | null>(null)
  useEffect(() => {
    // Success and failure are handled in the same `then`, so the page leaves the waiting state
    // either way.
    leerTarjetas(id, diapositivaId).then(setTarjetas, e => setProblema(e.message))
  }, [id, diapositivaId])

  // A problem is looked at before the missing cards; in the opposite order a failed read would
  // stay on «Preparando las tarjetas…».
  if (problema) return <NoSeAbre motivo={problema} />
  if (!tarjetas)
    return (
      <main className="pistas">
        <p role="status">Preparando las tarjetas…</p>
      </main>
    )
  // Clues are numbered before filtering, so a card keeps its position in the search. With three
  // clues where the second has `caza` 'foto', the cards printed are «Pista 1» and «Pista 3».
  const { busqueda, base } = tarjetas
  // Las que solo piden una foto no tienen nada que escanear.
  const conCodigo = busqueda.pistas.map((p, i) => ({ ...p, n: i + 1 })).filter(p => p.caza !== 'foto')
  return (
    <main className="pistas">
      <header>
        <div>
          <h1>{busqueda.titulo || 'Tarjetas de las pistas'}</h1>
          <p>
            Imprime, recorta y esconde cada tarjeta. El código de cada una no cambia aunque edites la
            búsqueda.
          </p>
        </div>
        <Boton type="button" onClick={() => print()}>
          <Printer className="size-5" aria-hidden="true" /> Imprimir
        </Boton>
      </header>
      <ol>
        {conCodigo.map(p => (
          <li key={p.id}>
            <p className="pistas-numero">Pista {p.n}</p>
            <h2>{p.nombre}</h2>
            <CodigoQR url={`${base}/pista/${p.codigo}`} etiqueta={`Código QR de la pista ${p.n}`} />
            <p className="pistas-codigo">{enGrupos(p.codigo)}</p>
            <p>¡La has encontrado! Escanéala con el móvil.</p>
            <Logo tamano="xs" />
          </li>
        ))}
      </ol>
    </main>
  )
}
