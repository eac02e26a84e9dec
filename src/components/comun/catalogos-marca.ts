/** Lo que el editor ofrece para dar aspecto a una presentación. */
import type { EstiloBarras, Fuente } from '#shared/temas'
import { COLORES_BASE, COLORES_FICHA, FICHAS } from '../ui/paleta'

/** Las letras, por el id que se guarda. Los móviles tienen sus propias pilas. */
export const FUENTES_MARCA: Record<Fuente, { nombre: string; pila: string; nota: string }> = {
  vupa: {
    nombre: 'Velmot',
    pila: '"Fredoka Variable", ui-rounded, "Arial Rounded MT Bold", system-ui, sans-serif',
    nota: 'La de siempre, redonda y alegre',
  },
  moderna: {
    nombre: 'Moderna',
    pila: 'system-ui, -apple-system, "Segoe UI", Roboto, sans-serif',
    nota: 'La del sistema, limpia',
  },
  clasica: {
    nombre: 'Clásica',
    pila: 'Georgia, "Times New Roman", Times, serif',
    nota: 'Con remates, seria',
  },
  redondeada: {
    nombre: 'Redondeada',
    pila: '"Nunito Variable", ui-rounded, system-ui, sans-serif',
    nota: 'Suave y cercana',
  },
  mono: {
    nombre: 'Máquina',
    pila: 'ui-monospace, Menlo, Consolas, "Courier New", monospace',
    nota: 'Monoespaciada, técnica',
  },
  inter: {
    nombre: 'Ejecutiva',
    pila: '"Inter Variable", system-ui, -apple-system, "Segoe UI", sans-serif',
    nota: 'Inter, sobria y muy legible',
  },
}

export const PRESETS_COLOR = [
  { nombre: 'Velmot', principal: COLORES_BASE.primario, fondo: COLORES_BASE.noche },
  { nombre: 'Celeste', principal: COLORES_FICHA.cielo.oscuro, fondo: '#0b1a2e' },
  { nombre: 'Aqua', principal: COLORES_FICHA.menta.oscuro, fondo: '#0c1f1c' },
  { nombre: 'Violeta', principal: COLORES_FICHA.uva.oscuro, fondo: '#150c2a' },
  { nombre: 'Lima', principal: COLORES_FICHA.mango.oscuro, fondo: '#1f130c' },
  { nombre: 'Grafito', principal: '#1d4ed8', fondo: '#15171c' },
  // Como los guarda el servidor.
].map(p => ({ ...p, principal: p.principal.toLowerCase(), fondo: p.fondo.toLowerCase() }))

/** Los de las fichas de la casa, de la A a la F. */
export const COLORES_RESPUESTAS_BASE = FICHAS.map(f => COLORES_FICHA[f.color].fondo.toLowerCase())

/** Elegir la primera es quitar los colores propios, no guardarlos. */
export const PALETAS_RESPUESTAS = [
  { nombre: 'Velmot', colores: COLORES_RESPUESTAS_BASE },
  { nombre: 'Pastel', colores: ['#f4a6a6', '#9ad9c4', '#c3b1f0', '#9cc9f2', '#f7b8d6', '#f9e08b'] },
  { nombre: 'Corporativa', colores: ['#1d4ed8', '#0f766e', '#b45309', '#6d28d9', '#be123c', '#475569'] },
  { nombre: 'Alto contraste', colores: ['#000000', '#ffd400', '#0057ff', '#ff2d2d', '#00a651', '#ffffff'] },
]

export const NOMBRES_BARRAS: Record<EstiloBarras, string> = {
  solido: 'Sólido',
  degradado: 'Degradado',
  rayas: 'Rayas',
  redondeado: 'Redondeado',
}
