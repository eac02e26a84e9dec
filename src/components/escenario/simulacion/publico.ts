/** El público que no existe: cómo se llama, qué escribe y qué dibuja. */
import { type Azar, elegir } from './azar'

const NOMBRES_SIMULADOS = [
  'Lucía',
  'Hugo',
  'Martina',
  'Leo',
  'Vera',
  'Mateo',
  'Noa',
  'Pablo',
  'Alba',
  'Iker',
  'Carla',
  'Bruno',
  'Irene',
  'Nico',
  'Elsa',
  'Dani',
]
const AVATARES_SIMULADOS = ['🦊', '🐼', '🐙', '🦄', '🐸', '🐯', '🐧', '🦉', '🐝', '🐳']

/**
 * The same index gives the same person everywhere, so a name and its avatar match across results.
 * Names repeat every 16 and avatars every 10, while the id keeps the raw index and stays unique:
 * 17 gives `sim-17`, Hugo and 🦉.
 */
export const persona = (i: number) => ({
  id: `sim-${i}`,
  nombre: NOMBRES_SIMULADOS[i % NOMBRES_SIMULADOS.length] as string,
  avatar: AVATARES_SIMULADOS[i % AVATARES_SIMULADOS.length] as string,
})

/**
 * Order matters: `simularPalabras` weights each word by its position, so the first ones come out
 * most.
 */
export const PALABRAS_SIMULADAS = [
  'equipo',
  'ideas',
  'energía',
  'aprender',
  'café',
  'futuro',
  'juntos',
  'creatividad',
  'foco',
  'diversión',
  'cambio',
  'confianza',
  'ritmo',
  'calma',
]
export const TEXTOS_SIMULADOS = [
  'Me ha encantado la parte práctica',
  'Más ejemplos, por favor',
  '¿Podemos repetirlo el mes que viene?',
  'Muy claro todo',
  'Me quedo con la idea del principio',
  'Necesito un café ☕',
  'Gran ambiente hoy',
  'Me gustaría profundizar en el último punto',
]
export const FALLOS_SIMULADOS = ['no lo sé', 'ni idea', 'otra cosa']
export const NOTAS_SIMULADAS = [
  'Más tiempo',
  'Mejor comunicación',
  '¡Buen trabajo!',
  'Revisar plazos',
  'Menos reuniones',
  'Celebrar logros',
  'Documentar',
  'Probar algo nuevo',
]
export const PREGUNTAS_SIMULADAS = [
  '¿Habrá grabación?',
  '¿Dónde puedo ampliar información?',
  '¿Cuál es el siguiente paso?',
  '¿Se puede aplicar en equipos pequeños?',
  '¿Compartirás las diapositivas?',
  '¿Qué fue lo más difícil?',
]

const FONDOS = ['#fbfaf5', '#fff7b0', '#e9d6ff', '#d6e8ff']
const TINTAS = ['#a3195b', '#7a6a00', '#0a6070', '#1f5596', '#4a6a0a', '#6b3cc4']

/** Cuatro garabatos sobre un papel de color. */
export function dibujoSimulado(azar: Azar) {
  const fondo = elegir(azar, FONDOS)
  // Each stroke takes four draws from `azar`, and a circle a fifth for its radius. Adding,
  // removing or reordering draws changes every later drawing of the same seed.
  const trazos = Array.from({ length: 4 }, () => {
    const tinta = elegir(azar, TINTAS)
    const x = Math.round(200 * azar())
    const y = Math.round(150 * azar())
    // Circles have a radius of 20 to 50; waves run 160 to the right of `x`, so the viewBox may
    // clip them.
    return azar() < 0.5
      ? `<circle cx="${x}" cy="${y}" r="${20 + Math.round(30 * azar())}" fill="${tinta}"/>`
      : `<path d="M${x} ${y}q40-60 80 0t80 0" fill="none" stroke="${tinta}" stroke-width="10" stroke-linecap="round"/>`
  })
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 180"><rect width="240" height="180" fill="${fondo}"/>${trazos.join('')}</svg>`
  // The colours contain `#`, which would start a fragment and cut the data URL short if it were
  // not encoded.
  return `data:image/svg+xml;utf8,${encodeURIComponent(svg)}`
}
