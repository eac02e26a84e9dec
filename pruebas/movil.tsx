/** La página con la que se prueban la entrada y la partida en el móvil; `movil.test.ts` la abre en el navegador. */
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { ahora } from '#shared/ahora'
import { TIPOS } from '#shared/diapositivas'
import type { InfoSesion } from '#shared/sesion'
import type { VistaParticipante } from '#shared/vistas'
import { useClaseAmbientePro } from '@/components/comun/ambiente'
import {
  guardarPreferencia,
  type PreferenciasParticipante,
  preferenciasActuales,
} from '@/components/participante/almacenPreferencias'
import type { AccionesParticipante } from '@/components/participante/conexion/partida'
import { FormularioEntrada } from '@/components/participante/entrada/FormularioEntrada'
import { ProveedorMarca } from '@/components/participante/marca/ProveedorMarca'
import { PantallaPartida } from '@/components/participante/partida/PantallaPartida'
import { pedirEntradas } from '@/components/participante/partida/RespuestaPorTipo'
import { cargarTextos } from '@/components/participante/textos/textosParticipante'
import { AplicarPreferencias } from '@/components/participante/usePreferenciasMovil'
import '@/movil/estilos.css'

const raiz = createRoot(document.body.appendChild(document.createElement('div')))
const enviadas: unknown[][] = []
/** Mientras no se diga otra cosa, todo lo que se pide sale bien, y con cada voto se acaban. */
let acuse: object = { ok: true, votosRestantes: 0 }
const contestar = (otro: object) => {
  acuse = otro
}
const acciones = new Proxy({} as AccionesParticipante, {
  get:
    (_, nombre) =>
    async (...datos: unknown[]) => {
      enviadas.push([nombre, ...datos])
      return acuse
    },
})

function Movil({ vista, conectado }: { vista: VistaParticipante; conectado: boolean }) {
  useClaseAmbientePro(vista.ambiente)
  return (
    <div className="flex min-h-dvh flex-col wrap-break-word font-medium">
      <AplicarPreferencias />
      <ProveedorMarca marca={vista.marca}>
        <PantallaPartida
          key={`${vista.fase} ${vista.indice}`} // nueva en cada una: como quien recarga, no espera a la pantalla grande
          vista={vista}
          recibidoEn={ahora()}
          conectado={conectado}
          acciones={acciones}
          envio={null}
          pista={null}
        />
      </ProveedorMarca>
    </div>
  )
}

const mostrar = (vista: VistaParticipante, conectado = true) =>
  flushSync(() => raiz.render(<Movil vista={vista} conectado={conectado} />))
const entrar = (info: InfoSesion) =>
  flushSync(() => raiz.render(<FormularioEntrada info={info} unirse={acciones.unirse} />))
const preferir = (...claves: (keyof PreferenciasParticipante)[]) => {
  for (const clave of claves) guardarPreferencia(clave, true)
}
const movil = { mostrar, entrar, preferir, contestar, enviadas }
export type Movil = typeof movil
Promise.all([cargarTextos(preferenciasActuales().idioma), pedirEntradas(TIPOS)]).then(() =>
  Object.assign(window, { movil }),
)
