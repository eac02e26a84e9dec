/** Para las pruebas: registros completos de los que solo se cambia lo que importa. */
import { AJUSTES_POR_DEFECTO, type Presentacion } from '#shared/presentaciones'
import type { Respuesta } from '#shared/respuestas'
import type { UsuarioNuevo } from './cuentas'
import type { ParticipanteGuardado } from './participantes'
import type { RespuestaGuardada } from './respuestas'
import type { SesionNueva } from './sesiones'

const FECHA = '2026-01-01T00:00:00.000Z'

export const presentacion = (id: string, cambios: Partial<Presentacion> = {}): Presentacion => ({
  id,
  titulo: `Clase ${id}`,
  tipo: 'reto',
  emoji: '🦊',
  diapositivas: [],
  ajustes: structuredClone(AJUSTES_POR_DEFECTO),
  creadaEn: FECHA,
  actualizadaEn: FECHA,
  ...cambios,
})

export const sesion = (id: string, cambios: Partial<SesionNueva> = {}): SesionNueva => ({
  id,
  pin: '123456',
  presentacionId: 'p',
  titulo: 'Clase',
  modo: 'en_vivo',
  presentacion: presentacion('p'),
  equipos: [],
  empezadaEn: FECHA,
  ...cambios,
})

export const persona = (id: string, cambios: Partial<ParticipanteGuardado & { token: string }> = {}) => ({
  id,
  apodo: id,
  avatar: '🦊',
  equipoId: null,
  puntos: 0,
  aciertos: 0,
  expulsado: false,
  insignias: [],
  ...cambios,
})

export const contestada = (
  participanteId: string,
  diapositivaId: string,
  respuesta: Respuesta,
  cambios: Partial<RespuestaGuardada> = {},
): RespuestaGuardada => ({
  participanteId,
  diapositivaId,
  respuesta,
  correcta: null,
  puntos: 0,
  tiempoMs: 0,
  ...cambios,
})

export const cuenta = (id: string, cambios: Partial<UsuarioNuevo> = {}): UsuarioNuevo => ({
  id,
  nombre: id,
  correo: `${id}@correo.es`,
  uso: 'educacion',
  plan: 'gratis',
  facturacion: 'mensual',
  clave: '',
  creadoEn: FECHA,
  bienvenidaHecha: false,
  ...cambios,
})
