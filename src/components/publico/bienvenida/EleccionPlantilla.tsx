/*
 * Turns the loaded templates into a list of options for Opciones, with the blank presentation
 * always first. It keeps no choice of its own: the chosen id comes in and a new one goes out
 * through alElegir.
 */
import { Plus } from 'lucide-react'
import type { Uso } from '#shared/cuentas'
import type { ResumenPresentacion } from '#shared/presentaciones'
import { rellenar } from '@/components/comun/rellenar'
import { IconoPresentacion, tipoPortada } from '@/components/ui/IconoPresentacion'
import { IconoWeb } from '../IconoWeb'
import { useIdiomaWeb, useTextos } from '../idioma'
import { Opciones } from './Opciones'
import { BLANCO, plantillasPara } from './plantillas'

interface Props {
  /** Null mientras llegan. */
  plantillas: ResumenPresentacion[] | null
  uso: Uso
  /**
   * The id of a template, or BLANCO.
   */
  valor: string
  alElegir: (id: string) => void
}
export function EleccionPlantilla({ plantillas, uso, valor, alElegir }: Props) {
  const { bienvenida: t } = useTextos()
  const idioma = useIdiomaWeb()
  // Null waits, but an empty list goes on and still offers the blank one.
  if (!plantillas) return <p role="status">{t.cargandoPlantillas}</p>

  // Widened to any string key, since a template's id may have no translated name.
  const nombres: Record<string, string> = t.nombresPlantillas
  // Spanish keeps the template's own title; other languages use the translated name if there is
  // one and otherwise fall back to that title.
  const nombre = ({ id, titulo }: ResumenPresentacion) =>
    idioma !== 'es' && Object.hasOwn(nombres, id) ? (nombres[id] as string) : titulo
  const opciones = plantillasPara(uso, plantillas).map(p => {
    const n = p.numDiapositivas
    const cuantas = rellenar(n === 1 ? t.diapositiva : t.diapositivas, { n })
    return {
      id: p.id,
      titulo: nombre(p),
      detalle: `${p.tipo === 'reto' ? t.reto : t.charla} · ${cuantas}`,
      dibujo: <IconoPresentacion tipo={tipoPortada(p)} />,
    }
  })
  const blanco = {
    id: BLANCO,
    titulo: t.blanco,
    detalle: t.blancoAyuda,
    dibujo: (
      <span className="grid h-[42px] w-[54px] place-items-center rounded-[10px] border-2 border-tinta border-dashed">
        <IconoWeb icono={Plus} className="size-5" />
      </span>
    ),
  }
  return (
    <Opciones
      nombre="plantilla"
      leyenda={t.plantillasAyuda}
      opciones={[blanco, ...opciones]}
      valor={valor}
      alElegir={alElegir}
    />
  )
}
