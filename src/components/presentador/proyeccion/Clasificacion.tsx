import { ArrowDown, ArrowUp } from 'lucide-react'
import { type CSSProperties, useLayoutEffect, useMemo, useRef } from 'react'
import type { EntradaMarcador } from '#shared/puntuacion'
import { formatearNumero } from '@/components/resultados/cifras'
import { CifraQueCorre } from './CifraQueCorre'
import { type Fila, largos, medir, prepararCarrera } from './carrera'
import { Cara } from './personas'
import './clasificacion.css'

interface Props {
  filas: EntradaMarcador[]
  /** El marcador de la pregunta anterior, mientras las filas van de aquellos puestos a estos. */
  antes?: EntradaMarcador[]
  /** Lo que ocupa, en partes del ancho del lienzo. */
  alto?: number
}

/** Cada fila mide lo que sus puntos frente a los de quien va delante; quien va en cabeza tiene un trono. */
export function Clasificacion({ filas, antes, alto }: Props) {
  const carrera = useMemo(() => prepararCarrera(filas, antes), [filas, antes])
  const { lideres, reinaba, primera } = carrera
  const conTrono = lideres === 1
  const medidas = medir(filas.length, conTrono, alto)
  const { centro, igual } = medidas
  const gana = Math.max(1, ...carrera.filas.map(f => f.entrada.puntos - f.desde))
  const lista = useMedidas(carrera.filas)

  const filaDe = (f: Fila) => {
    const { entrada: e, venia } = f
    const manda = !f.sale && f.sitio < lideres
    const destronada = conTrono && reinaba && venia === 0 && !manda
    // Del trono nadie se va tapado: baja hasta salir de la lista.
    const sitio = destronada && f.sale ? filas.length : f.sitio
    const queda = centro(sitio)
    const salia = venia === undefined ? centro(filas.length) : primera ? igual(venia) : centro(venia)
    const marcas = {
      lider: manda,
      sigue: manda && conTrono && reinaba && venia === 0,
      suma: e.puntos > f.desde,
      nueva: venia === undefined,
      sale: f.sale && !destronada,
      adelanta: !f.sale && (venia === undefined || f.sitio < venia),
      destronada,
    }
    const estilo = {
      '--sitio': queda,
      '--viene': salia - queda,
      '--pie': centro(Math.min(1, filas.length - 1)) - queda,
      '--orden': f.sitio,
      '--gana': (e.puntos - f.desde) / gana,
    }
    return (
      <li
        key={e.participanteId}
        className={Object.entries(marcas)
          .flatMap(([marca, si]) => (si ? marca : []))
          .join(' ')}
        aria-hidden={f.sale || undefined}
        style={estilo as CSSProperties}
      >
        {!f.sale && <span className="marcador-puesto">{e.posicion}</span>}
        <div className="marcador-fila">
          <p>
            <Cara persona={e} />
            <span>{e.apodo}</span>
            {!primera && !f.sale && <Cambio puestos={e.cambio} />}
          </p>
          <div>
            <div className="marcador-barra">
              <b>
                {f.desde === e.puntos ? (
                  formatearNumero(e.puntos)
                ) : (
                  <CifraQueCorre desde={f.desde} hasta={e.puntos} gana={gana} />
                )}
              </b>
            </div>
          </div>
        </div>
      </li>
    )
  }

  const estilo = {
    '--alto': `${medidas.alto}cqw`,
    '--letra': `${medidas.letra}cqw`,
    '--letra-lider': `${medidas.letraLider}cqw`,
    '--trono-y': `${centro(0) - medidas.trono / 2}cqw`,
    '--trono': `${centro(Math.max(0, lideres - 1)) - centro(0) + medidas.trono}cqw`,
    '--trono-gana':
      Math.max(0, ...carrera.filas.flatMap(f => (f.venia === 0 ? f.entrada.puntos - f.desde : []))) / gana,
    height: alto && `${alto}cqw`,
  }
  return (
    <div
      ref={lista}
      className="clasificacion"
      data-cabeza={lideres > 1 ? 'empate' : undefined}
      data-empatan={lideres > 1 && lideres === filas.length ? 'todos' : undefined}
      data-primera={primera || undefined}
      data-vacante={!reinaba || undefined}
      style={estilo as CSSProperties}
    >
      {lideres > 0 && (
        <div className="marcador-trono" aria-hidden="true">
          <div>
            <i />
          </div>
          <div>
            <i />
          </div>
        </div>
      )}
      <ol>{carrera.filas.map(filaDe)}</ol>
    </div>
  )
}

/** Entre el nombre y la cifra, y de la cifra al borde, en partes de la fila. */
const AIRE = 0.06

/** Lo que mide cada barra depende de que quepan su nombre y su cifra; el nombre que no cabe se escribe más pequeño. */
function useMedidas(filas: Fila[]) {
  const lista = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const nodos = [...(lista.current?.querySelectorAll<HTMLElement>('li') ?? [])]
    const cajas = nodos.map(li => {
      const [nombre, cifra] = [li.querySelector('p'), li.querySelector('b')]
      const ancho = li.offsetWidth
      if (!nombre || !cifra || !ancho) return { letras: 1, cabe: 0 }
      nombre.style.setProperty('--cabe', '1')
      const fijo = (nombre.offsetLeft + cifra.offsetWidth) / ancho + AIRE
      const encoge = Math.min(1, ((1 - fijo) * ancho) / nombre.offsetWidth)
      nombre.style.setProperty('--cabe', encoge.toFixed(3))
      const escrito = (encoge * nombre.offsetWidth) / ancho
      return { letras: escrito + cifra.offsetWidth / ancho, cabe: fijo + escrito }
    })
    const tope = Math.max(...filas.map(f => f.entrada.puntos))
    const medir = (puntos: (f: Fila) => number) =>
      largos(
        filas.map((f, i) => ({ puntos: puntos(f), cabe: cajas[i]?.cabe ?? 0 })),
        tope,
      )
    const [antes, ahora] = [medir(f => f.desde), medir(f => f.entrada.puntos)]
    const parte = (x = 1) => `${100 * x}%`
    nodos.forEach((li, i) => {
      const { letras = 1, cabe = 0 } = cajas[i] ?? {}
      const desde = Math.min(antes[i] ?? 0, ahora[i] ?? 0)
      li.style.setProperty('--antes', parte(desde))
      li.style.setProperty('--largo', parte(ahora[i]))
      // En el trono se escribe en grande, si la barra da para ello.
      li.style.setProperty('--mayor', `${Math.min(1.26, 1 + (desde - cabe + AIRE / 2) / letras)}`)
    })
    // El trono mide lo que la barra de quien lo deja, hasta que alguien lo ocupa.
    const deja = filas.findIndex(f => f.venia === 0)
    lista.current?.style.setProperty('--trono-antes', parte(antes[deja]))
    lista.current?.style.setProperty('--trono-luego', parte(ahora[deja]))
  }, [filas])
  return lista
}

function Cambio({ puestos }: { puestos: number }) {
  if (!puestos) return null
  const sube = puestos > 0
  const Flecha = sube ? ArrowUp : ArrowDown
  return (
    <span className="marcador-cambio" data-sube={sube || undefined}>
      <Flecha strokeWidth={2.25} aria-hidden="true" />
      <span className="sr-only">{sube ? 'Sube' : 'Baja'} </span>
      {Math.abs(puestos)}
    </span>
  )
}
