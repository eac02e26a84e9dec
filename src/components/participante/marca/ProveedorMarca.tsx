/*
 * Turns the brand of a presentation into a context value and a set of CSS variables for everything
 * inside it. `marcaParticipante` filters the brand; `useEstiloBarra` and `LogoSala` read the
 * result through the context, while stylesheets get it from the variables on the wrapping div.
 * Except for `--sobre-chicle`, each variable is set only when its condition holds, so elsewhere
 * the inherited value stands.
 */
import { type CSSProperties, createContext, type ReactNode, useContext, useMemo } from 'react'
import type { Fuente, MarcaPresentacion } from '#shared/temas'
import { esHex, seConfunden } from '@/components/comun/color'
import { useTextosMovil } from '../useTextosMovil'
import { aclararColor, BLANCO, type FichaMarca, marcaParticipante, textoFicha } from './marcaParticipante'

/**
 * It needn't cover each `Fuente`: one that isn't here leaves `--font-display` as it was.
 */
const PILAS_FUENTE: Partial<Record<Fuente, string>> = {
  moderna: 'system-ui, -apple-system, "Segoe UI", Roboto, sans-serif',
  clasica: 'Georgia, "Times New Roman", serif',
  redondeada: '"Nunito Variable", ui-rounded, system-ui, sans-serif',
  mono: 'ui-monospace, SFMono-Regular, Menlo, Consolas, monospace',
  inter: '"Inter Variable", system-ui, -apple-system, "Segoe UI", sans-serif',
}

/**
 * The default is the look without a brand, so `useMarca` also works outside the provider and needs
 * no null check.
 */
const Contexto = createContext(marcaParticipante())
export const useMarca = () => useContext(Contexto)

/** Las fichas leen estas variables por su `data-ficha`, también apagadas. */
const variablesFichas = (fichas: FichaMarca[]) =>
  Object.fromEntries(
    fichas.flatMap(({ fondo, texto }, i) => [
      [`--ficha-${i}`, fondo],
      [`--ficha-${i}-texto`, texto],
    ]),
  )

export function ProveedorMarca({ marca, children }: { marca?: MarcaPresentacion; children: ReactNode }) {
  // Cada vista trae la marca de nuevo: solo cuenta si dice otra cosa.
  const clave = JSON.stringify(marca ?? {})
  // Rebuilt from the key itself, so it depends on what the brand says and not on which object
  // brings it. Two equal brands give the same `valor`, and those who read the context aren't
  // rendered again because of it.
  const valor = useMemo(() => marcaParticipante(JSON.parse(clave) as MarcaPresentacion), [clave])
  const fondos = valor.fichas.map(f => f.fondo)
  // Without a valid main colour this is null: the `chicle` variables aren't set and the text over
  // them is white.
  const principal = esHex(marca?.colorPrincipal) ? marca.colorPrincipal : null
  const sobrePrincipal = principal ? textoFicha(principal) : BLANCO
  // `Object.hasOwn` keeps a name such as 'constructor' from finding something inherited instead of
  // a font.
  const fuente = marca?.fuente && Object.hasOwn(PILAS_FUENTE, marca.fuente) && PILAS_FUENTE[marca.fuente]
  // Spreading false or null adds nothing, so each group of variables goes in whole or not at all.
  const estilo = {
    ...(valor.personalizadas && variablesFichas(valor.fichas)),
    ...(seConfunden(fondos, [BLANCO]) && { '--contorno': 'var(--color-tinta)' }),
    ...(principal && { '--color-chicle': principal, '--color-chicle-claro': aclararColor(principal) }),
    '--sobre-chicle': sobrePrincipal,
    ...(fuente && { '--font-display': fuente }),
  } as CSSProperties
  const fichas = marca?.fichas === 'letra' || marca?.fichas === 'texto' ? `fichas-${marca.fichas}` : ''
  return (
    <Contexto value={valor}>
      <div
        data-marca={sobrePrincipal === BLANCO ? '' : 'clara'}
        className={`flex grow flex-col ${fichas}`}
        style={estilo}
      >
        {children}
      </div>
    </Contexto>
  )
}

/** Cómo se pinta la barra de un resultado; sin marca, como diga quien la dibuja. */
export function useEstiloBarra(): (indice: number) => CSSProperties | undefined {
  // The context is read here, once; the function returned is no hook and can be called inside a
  // loop over the bars.
  const { fichas, personalizadas, estiloBarras } = useMarca()
  return indice => {
    // Colours start again after six: index 7 takes the second one.
    const { fondo, claro } = fichas[indice % 6] as FichaMarca
    switch (estiloBarras) {
      case 'degradado':
        return { background: `linear-gradient(90deg, ${fondo}, ${claro})` }
      case 'rayas':
        return { background: `repeating-linear-gradient(45deg, ${fondo} 0 8px, ${claro} 8px 14px)` }
      case 'solido':
        return { background: fondo, borderRadius: '0.25rem' }
      case 'redondeado':
        return { background: fondo, borderRadius: '9999px' }
      default:
        return personalizadas ? { background: fondo } : undefined
    }
  }
}

export function LogoSala({ className = '' }: { className?: string }) {
  const { logo } = useMarca()
  const t = useTextosMovil()
  return logo ? <img src={logo} alt={t.generico.logo} className={`object-contain ${className}`} /> : null
}
