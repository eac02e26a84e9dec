/** Las dos cazas: qué se guarda de ellas, qué contesta un móvil y qué puede saber antes de cazar. */
import type { BusquedaPublica, DiapositivaBusqueda, DiapositivaFoto } from '#shared/caza'
import type { Diapositiva } from '#shared/diapositivas'
import type { RespuestaBusqueda, RespuestaDe } from '#shared/respuestas'
import type { Registro } from '#shared/textos'
import { comprobarFoto } from './imagenes'

const MAX_CODIGO_ESCRITO = 40

export const esCaza = (d: Diapositiva): d is DiapositivaBusqueda | DiapositivaFoto =>
  d.tipo === 'busqueda' || d.tipo === 'foto'

/** La parte de `validarRespuesta` que toca a las cazas. */
export function validarRespuestaCaza(
  d: DiapositivaBusqueda | DiapositivaFoto,
  r: Registro,
): RespuestaBusqueda | RespuestaDe<'foto'> | null {
  const { codigo, pistaId, imagen, opcion } = r
  if (imagen !== undefined && comprobarFoto(imagen) !== 'ok') return null
  if (d.tipo === 'foto') return typeof imagen === 'string' ? { tipo: 'foto', imagen } : null

  const respuesta: RespuestaBusqueda = { tipo: 'busqueda' }
  if (codigo !== undefined) {
    if (typeof codigo !== 'string' || codigo.length > MAX_CODIGO_ESCRITO || !codigo.trim()) return null
    respuesta.codigo = codigo.trim().toLowerCase()
  }
  if (pistaId !== undefined) {
    if (typeof pistaId !== 'string' || !pistaId) return null
    respuesta.pistaId = pistaId
  }
  if (typeof imagen === 'string') respuesta.imagen = imagen
  if (opcion !== undefined) {
    if (typeof opcion !== 'string') return null
    respuesta.opcion = opcion
  }
  return respuesta.codigo || respuesta.pistaId ? respuesta : null
}

/** La búsqueda como la recibe un móvil: cada pista se construye con lo que se puede enseñar, y nada más. */
export function busquedaPublica(d: DiapositivaBusqueda): BusquedaPublica {
  const { trampas: _, notas: __, pistas, ...resto } = d
  return {
    ...resto,
    pistas: pistas.map(p => ({
      id: p.id,
      nombre: p.nombre,
      puntos: p.puntos,
      conPregunta: p.pregunta !== null,
      ubicacion: p.ubicacion && { ...p.ubicacion },
      ...(p.caza && { caza: p.caza }),
      ...(p.retoFoto && { retoFoto: p.retoFoto }),
    })),
  }
}
