/*
 * Builds the table that compares the plans feature by feature. filasComparativa turns the limits
 * in PLANES into rows of cells, and TablaComparativa draws them under one column per plan, leaving
 * each cell to CeldaComparativa. Header, rows and cells all walk PLANES in the same order, which
 * is what keeps a value under its plan.
 */
import { Check } from 'lucide-react'
import { type LimitesPlan, PLANES, type Plan } from '#shared/cuentas'
import { rellenar } from '@/components/comun/rellenar'
import { IDIOMAS_WEB, type IdiomaWeb } from '../configIdiomas'
import { CONTENEDOR, TITULO_SECCION } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { Personas } from '../Personas'
import type { TextosWeb } from '../textos/tipo'
import './precios.css'

type Textos = TextosWeb['precios']['comparativa']
/**
 * A string is shown as written; a boolean becomes a tick or a dash.
 */
type Celda = boolean | string

/** Cada fila, de lo que el servidor deja hacer en cada plan. */
export function filasComparativa(t: Textos, idioma: IdiomaWeb) {
  const numero = new Intl.NumberFormat(IDIOMAS_WEB[idioma].locale)
  const hasta = (n: number) => rellenar(t.hasta, { n: numero.format(n) })
  // From this many collaborators on, the cell says there is no limit instead of giving the number.
  const SIN_LIMITE = 1000
  // The Record type demands a rule for each row text, so adding one to filas without a rule fails
  // to compile. The order of the rules is the order of the rows. For collaborators, 0 gives false
  // and so a dash, 2 gives "up to 2", and 1000 or more gives "no limit".
  const valores: Record<keyof Textos['filas'], (limites: LimitesPlan, id: Plan['id']) => Celda> = {
    personas: (l, id) => (id === 'empresa' ? t.aMedida : hasta(l.participantes)),
    presentaciones: l => (l.presentaciones === null ? t.sinLimite : numero.format(l.presentaciones)),
    tiposPregunta: () => true,
    modos: l => (l.modos === 'todos' ? t.modosTodos : t.modosBasicos),
    csv: () => true,
    local: () => true,
    marca: l => l.marcaPropia,
    informes: l => l.informesAvanzados,
    formulario: l => l.formularioEntrada,
    sinMarca: l => l.sinMarcaVupa,
    colaboradores: ({ colaboradores: n }) => n > 0 && (n >= SIN_LIMITE ? t.sinLimite : hasta(n)),
    instalacion: (_, id) => id === 'empresa',
  }
  // Object.entries widens the keys to string, hence the cast.
  return Object.entries(valores).map(([clave, valor]) => ({
    clave,
    nombre: t.filas[clave as keyof Textos['filas']],
    celdas: PLANES.map(({ id, limites }) => valor(limites, id)),
  }))
}

interface Props {
  t: Textos
  nombres: TextosWeb['precios']['planes']
  idioma: IdiomaWeb
}
/**
 * The personas row also gets a drawing before its text. The empresa plan passes null to it, in
 * line with its made-to-measure text, whatever its limit says.
 */
export function TablaComparativa({ t, nombres, idioma }: Props) {
  return (
    <div className={`${CONTENEDOR} pt-16 lg:pt-24`}>
      <h2 className={TITULO_SECCION}>{t.titulo}</h2>
      <div className="comparativa">
        <table>
          <caption className="sr-only">{t.leyenda}</caption>
          <thead>
            <tr>
              <th scope="col">{t.funcion}</th>
              {PLANES.map(({ id, recomendado }) => (
                <th key={id} scope="col" data-recomendado={recomendado}>
                  {nombres[id].nombre}
                </th>
              ))}
            </tr>
          </thead>
          <tbody>
            {filasComparativa(t, idioma).map(({ clave, nombre, celdas }) => (
              <tr key={clave}>
                <th scope="row">{nombre}</th>
                {PLANES.map(({ id, recomendado, limites }, i) => (
                  <td key={id} data-recomendado={recomendado}>
                    {clave === 'personas' && (
                      <Personas cuantas={id === 'empresa' ? null : limites.participantes} />
                    )}
                    <CeldaComparativa v={celdas[i] ?? false} t={t} />
                  </td>
                ))}
              </tr>
            ))}
          </tbody>
        </table>
      </div>
    </div>
  )
}

export function CeldaComparativa({ v, t }: { v: Celda; t: Textos }) {
  // Text needs no more help. Ticks and dashes do: the dash is hidden from screen readers, and a
  // hidden phrase says whether the feature is included.
  if (typeof v === 'string') return v
  return (
    <>
      {v ? <IconoWeb icono={Check} /> : <span aria-hidden="true">—</span>}
      <span className="sr-only">{v ? t.incluido : t.noIncluido}</span>
    </>
  )
}
