/** Una respuesta guardada, en el texto que leen el CSV y el informe personal. */
import { type Diapositiva, listaDe } from '#shared/diapositivas'
import { zonaDe } from '#shared/geometria'
import type { FotoRespuesta, NotaPizarra, Respuesta, RespuestaBusqueda } from '#shared/respuestas'
import { esCorrecta } from '../reglas/puntuacion'

export function respuestaATexto(d: Diapositiva, r: Respuesta): string {
  switch (r.tipo) {
    case 'eleccion':
    case 'sondeo':
      return r.opciones.map(nombres(listaDe(d))).join(', ')
    case 'verdadero_falso':
      return r.valor ? 'Verdadero' : 'Falso'
    case 'escribe':
    case 'abierta':
      return r.texto
    case 'ordenar':
    case 'ranking':
      return r.orden.map(nombres(listaDe(d))).join(' > ')
    case 'deslizador':
      return d.tipo === 'deslizador' && d.unidad ? `${r.valor} ${d.unidad}` : `${r.valor}`
    case 'nube':
      return r.palabras.join(', ')
    case 'escala':
      return porEntradas(d, r.valores, valor => `${valor}`)
    case 'reparte100':
      return porEntradas(d, r.reparto, cantidad => `${cantidad}`)
    case 'cuadrante':
      return porEntradas(d, r.posiciones, ({ x, y }) => `(${x}, ${y})`)
    case 'dibujo':
      return '(dibujo)'
    case 'pin': {
      const pines = r.pines.length > 1 ? `(${r.pines.length} pines)` : '(pin)'
      const acierto = esCorrecta(d, r)
      return d.tipo === 'pin' && acierto !== null ? `${pines} ${acierto ? 'dentro' : 'fuera'}` : pines
    }
    case 'pizarra':
      return notas(d, r.notas)
    case 'busqueda':
      return pistas(d, r)
    case 'foto':
      return fotos(r.fotos ?? [{ estado: 'aprobada', votos: 0 }])
  }
}

const nombres = (lista: readonly { id: string; texto: string }[] = []) => {
  const textos = new Map(lista.map(o => [o.id, o.texto]))
  return (id: string) => textos.get(id) ?? id
}

function porEntradas<T>(d: Diapositiva, valores: Record<string, T>, escribir: (valor: T) => string): string {
  const nombre = nombres(listaDe(d))
  return Object.entries(valores)
    .map(([id, valor]) => `${nombre(id)}: ${escribir(valor)}`)
    .join(' | ')
}

function notas(d: Diapositiva, lista: NotaPizarra[]): string {
  if (!lista.length) return ''
  const zonas = d.tipo === 'pizarra' ? d.zonas : []
  const textos = lista.map(({ texto, x, y, votos = 0 }) => {
    const zona = zonas.find(z => z.id === zonaDe(zonas, x, y))
    return `${zona?.nombre || 'Pizarra'} → ${texto} (${votos})`
  })
  return `Notas: ${textos.join(' | ')}`
}

function pistas(d: Diapositiva, { encontradas, pistaId, puntos = 0 }: RespuestaBusqueda): string {
  const ids = encontradas ?? (pistaId ? [pistaId] : [])
  if (!ids.length) return ''
  const nombre = nombres(d.tipo === 'busqueda' ? d.pistas.map(p => ({ id: p.id, texto: p.nombre })) : [])
  return `Pistas: ${ids.map(nombre).join(', ')} (${puntos} pts)`
}

function fotos(lista: Pick<FotoRespuesta, 'estado' | 'votos'>[]): string {
  const cuenta = (n: number, nombre: string) => `${n} ${nombre}${n === 1 ? '' : 's'}`
  const aprobadas = lista.filter(f => f.estado === 'aprobada').length
  const votos = lista.reduce((suma, f) => suma + f.votos, 0)
  return `(${[cuenta(lista.length, 'foto'), cuenta(aprobadas, 'aprobada'), cuenta(votos, 'voto')].join('; ')})`
}
