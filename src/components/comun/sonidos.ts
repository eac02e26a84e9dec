/** Los avisos sonoros de una sesión: notas hechas en el momento, sin archivos. En el servidor no suenan. */

interface Nota {
  hz: number
  /** Segundos desde ahora. */
  en?: number
  dura: number
  onda?: OscillatorType
  volumen?: number
}

let audio: AudioContext | undefined
let enSilencio = false

export function silenciarSonidos(silencio: boolean) {
  enSilencio = silencio
}

function tocar(...notas: Nota[]) {
  if (enSilencio || typeof AudioContext === 'undefined') return
  audio ??= new AudioContext()
  // Empieza suspendido hasta que la persona toca la página; si no le dejan sonar, no hay nada que hacer.
  if (audio.state === 'suspended') audio.resume().catch(() => {})
  for (const { hz, en = 0, dura, onda = 'triangle', volumen = 0.15 } of notas) {
    const t = audio.currentTime + en
    const oscilador = new OscillatorNode(audio, { type: onda, frequency: hz })
    const ganancia = new GainNode(audio, { gain: 0 })
    ganancia.gain.setValueAtTime(0, t)
    ganancia.gain.linearRampToValueAtTime(volumen, t + 0.02)
    ganancia.gain.exponentialRampToValueAtTime(0.0001, t + dura)
    oscilador.connect(ganancia).connect(audio.destination)
    oscilador.start(t)
    oscilador.stop(t + dura + 0.05)
  }
}

export const sonarAcierto = () =>
  tocar(...[523, 659, 784, 1047].map((hz, i) => ({ hz, en: i * 0.07, dura: 0.22 })))

export const sonarFallo = () =>
  tocar({ hz: 392, dura: 0.18, onda: 'sine' }, { hz: 311, en: 0.14, dura: 0.3, onda: 'sine' })

export const sonarAviso = () => tocar({ hz: 660, dura: 0.12 }, { hz: 990, en: 0.08, dura: 0.16 })

export const sonarResultados = () =>
  tocar({ hz: 440, dura: 0.1, onda: 'square', volumen: 0.06 }, { hz: 880, en: 0.1, dura: 0.25 })

export const sonarPodio = () =>
  tocar(...[392, 523, 659, 523, 659, 784].map((hz, i) => ({ hz, en: i * 0.13, dura: 0.3, volumen: 0.12 })))

export const sonarTic = () => tocar({ hz: 1200, dura: 0.05, onda: 'square', volumen: 0.05 })
