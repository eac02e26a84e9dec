/*
 * Offers the possible uses of an account as options and hands the chosen one back to whoever holds
 * the state.
 */
import { Briefcase, GraduationCap, type LucideIcon, Mic, PartyPopper, Sparkles } from 'lucide-react'
import { USOS, type Uso } from '#shared/cuentas'
import { IconoWeb } from '../IconoWeb'
import { useTextos } from '../idioma'
import { Opciones } from './Opciones'

/**
 * Also feeds the big drawing of the first step. The Record type makes a new use fail to compile
 * until it has an icon.
 */
export const ICONOS_USO: Record<Uso, LucideIcon> = {
  educacion: GraduationCap,
  empresa: Briefcase,
  eventos: Mic,
  familia: PartyPopper,
  otro: Sparkles,
}

export function EleccionUso({ valor, alElegir }: { valor: Uso; alElegir: (uso: Uso) => void }) {
  const { bienvenida: t, cuentas } = useTextos()
  const opciones = USOS.map(id => ({
    id,
    titulo: cuentas.usos[id].nombre,
    detalle: cuentas.usos[id].descripcion,
    dibujo: <IconoWeb icono={ICONOS_USO[id]} className="mx-auto size-7" />,
  }))
  return <Opciones nombre="uso" leyenda={t.usoAyuda} opciones={opciones} valor={valor} alElegir={alElegir} />
}
