/*
 * Settles the parts that were changed differently here and in another page. It takes the first
 * part in doubt, announces it and, in a dialog, shows both versions drawn from the presentation on
 * screen and the saved one. The choice goes through the editor's own actions or quedarmeConLoMio,
 * and a save follows. A part is either a slide, written as "#" plus its id, or the name of the
 * title or a setting, and most of the branches here hang on that difference.
 */
import { type ReactNode, useState } from 'react'
import type { Diapositiva } from '#shared/diapositivas'
import { IDIOMAS_PARTICIPANTE } from '#shared/idiomas'
import { type AjustesPresentacion, MAX_DIAPOSITIVAS, type Presentacion } from '#shared/presentaciones'
import { ambienteDe, celebracionDe } from '@/components/comun/ambiente'
import { conAjustes, marcaEfectivaDe } from '@/components/comun/marca'
import { Aviso } from '@/components/ui/Aviso'
import { Boton } from '@/components/ui/Boton'
import { NOMBRES_CELEBRACION } from '@/components/ui/Celebracion'
import { Dialogo } from '@/components/ui/Dialogo'
import { type Parte, parteDe } from './guardado/juntar'
import { Lienzo } from './Lienzo'
import { quedarseConLasDos } from './lista'
import { textoDuracion } from './panel/Tiempo'
import type { useEdicion } from './useEdicion'

interface Props {
  presentacion: Presentacion
  /**
   * The same actions the editor uses, so taking the other version is applied like an ordinary
   * edit.
   */
  acciones: ReturnType<typeof useEdicion>['acciones']
  /** Lo que aquí y en otra página se ha cambiado distinto. */
  enDuda: Parte[]
  /**
   * Gives the saved presentation when called; Elegir calls it on each render instead of keeping a
   * copy.
   */
  leerGuardada: () => Presentacion
  quedarmeConLoMio: (parte: Parte) => void
  guardarYa: () => void
}

/** Lo que han cambiado dos páginas a la vez, de una en una: se ven las dos versiones, y se elige. */
export function DosVersiones({ presentacion, enDuda, ...resto }: Props) {
  // Keeps which part was opened, not just that something was. If another part moves to the front
  // of enDuda, the two no longer match and the dialog closes, instead of swapping its content
  // under someone about to choose.
  const [abierta, setAbierta] = useState<Parte>()
  const cerrar = () => setAbierta(undefined)
  // Only the first is dealt with; the next takes its place once this one leaves the list. With an
  // empty list parte and nombre are undefined, and the notice gets no text.
  const [parte] = enDuda
  const nombre = parte && `«${nombreDe(presentacion, parte)}»`
  return (
    <>
      <Aviso texto={nombre && `Mientras editabas aquí, se ha guardado otra versión de ${nombre}.`} cuidado>
        <Boton type="button" tamano="sm" aria-haspopup="dialog" onClick={() => setAbierta(parte)}>
          Ver las dos
        </Boton>
      </Aviso>
      <Dialogo
        abierto={parte !== undefined && parte === abierta}
        titulo={`Dos versiones de ${nombre}`}
        onCerrar={cerrar}
        ancho="60rem"
      >
        {parte && <Elegir presentacion={presentacion} parte={parte} alElegir={cerrar} {...resto} />}
      </Dialogo>
    </>
  )
}

interface PropsElegir extends Omit<Props, 'enDuda'> {
  parte: Parte
  alElegir: () => void
}
/**
 * Shows the two versions and applies the one chosen. Each button passes its change to elegir,
 * which does the steps common to all of them.
 */
function Elegir({ presentacion, acciones, parte, alElegir, leerGuardada, ...guardado }: PropsElegir) {
  const guardada = leerGuardada()
  // The cast holds only for slides. For the title or a setting suya is something else, and it is
  // not used.
  const suya = parteDe(guardada, parte) as Diapositiva
  // Keeping both is possible only for slides, as a title or a setting has room for one value. It
  // adds a slide, so it is not offered once MAX_DIAPOSITIVAS is reached.
  const esDiapositiva = parte.startsWith('#')
  // Closes first, then applies the change, and asks to save last, so that the request comes after
  // the choice has been made.
  function elegir(que: () => void) {
    alElegir()
    que()
    guardado.guardarYa()
  }
  // Brings over only the part in doubt; everything else edited here stays as it is.
  function tomarLaOtra() {
    if (esDiapositiva) acciones.diapositiva(suya)
    else if (parte === 'titulo') acciones.titulo(guardada.titulo)
    else {
      const ajuste = parte as keyof AjustesPresentacion
      // Starts from the settings on screen and passes just the one in doubt: for "marca", only the
      // saved marca is taken, and the other saved settings are left alone.
      acciones.ajustes(conAjustes(presentacion.ajustes, { [ajuste]: guardada.ajustes[ajuste] }))
    }
  }
  return (
    <div className="grid gap-5 sm:grid-cols-2">
      <Version
        titulo="La tuya"
        accion="Quedarme con la mía"
        onElegir={() => elegir(() => guardado.quedarmeConLoMio(parte))}
      >
        {valorDe(presentacion, parte)}
      </Version>
      <Version titulo="La otra" accion="Usar la otra versión" onElegir={() => elegir(tomarLaOtra)}>
        {valorDe(guardada, parte)}
      </Version>
      {esDiapositiva && presentacion.diapositivas.length < MAX_DIAPOSITIVAS && (
        <Boton
          type="button"
          tamano="sm"
          className="sm:col-span-2 sm:justify-self-center"
          onClick={() => elegir(() => acciones.lista(lista => quedarseConLasDos(lista, suya)))}
        >
          Quedarme con las dos
        </Boton>
      )}
    </div>
  )
}

interface PropsVersion {
  titulo: string
  accion: string
  onElegir: () => void
  children: ReactNode
}
/**
 * One column of the comparison. The content grows to fill the height, which keeps both buttons
 * level when one version is longer.
 */
const Version = ({ titulo, accion, onElegir, children }: PropsVersion) => (
  <section className="flex min-w-0 flex-col gap-3">
    <h3 className="font-semibold">{titulo}</h3>
    <div className="grow">{children}</div>
    <Boton type="button" variante="secundario" tamano="sm" onClick={onElegir}>
      {accion}
    </Boton>
  </section>
)

/** Los que pueden quedar en duda, como los llama su panel. Uno con solo dos valores nunca lo está: si lo cambian los dos, queda igual. */
const AJUSTES: { [P in Parte]?: [nombre: string, valor: (p: Presentacion) => ReactNode] } = {
  titulo: ['Título', p => p.titulo],
  idiomas: [
    'Idiomas',
    ({ ajustes: { idiomas = ['es'] } }) => idiomas.map(i => IDIOMAS_PARTICIPANTE[i].nombre).join(', '),
  ],
  equipos: [
    'Por equipos',
    ({ ajustes: { equipos } }) => (equipos.activo ? `${equipos.numero} equipos` : 'Sin equipos'),
  ],
  celebracion: ['Celebración', p => NOMBRES_CELEBRACION[celebracionDe(p)]],
  marca: ['Aspecto', p => p.diapositivas[0] && <Muestra p={p} d={p.diapositivas[0]} />],
  camposEntrada: [
    'Datos al entrar',
    ({ ajustes: { camposEntrada = [] } }) => camposEntrada.map(c => c.etiqueta).join(', ') || 'Ninguno',
  ],
  avisoDatos: ['Aviso de privacidad', p => p.ajustes.avisoDatos ?? 'Ninguno'],
}

/**
 * Settings take their name from AJUSTES. A slide goes by its title or, if that is blank, by its
 * position counted from 1: an untitled slide at index 1 is "Diapositiva 2".
 */
function nombreDe(p: Presentacion, parte: Parte): string {
  const i = p.diapositivas.findIndex(d => parte === `#${d.id}`)
  return AJUSTES[parte]?.[0] ?? (p.diapositivas[i]?.titulo.trim() || `Diapositiva ${i + 1}`)
}

/**
 * Used for both columns, so the two versions are laid out alike. A slide shows its picture with
 * time, points if above 0, and notes, since a difference may lie in those and not in the picture.
 */
function valorDe(p: Presentacion, parte: Parte): ReactNode {
  const d = p.diapositivas.find(d => parte === `#${d.id}`)
  // No slide matches when the part is the title or a setting, and its entry in AJUSTES gives the
  // text. A slide missing from this version has no entry either, and leaves the paragraph empty.
  if (!d) return <p className="whitespace-pre-wrap">{AJUSTES[parte]?.[1](p)}</p>
  return (
    <>
      <Muestra p={p} d={d} />
      <p className="mt-2 text-sm text-tinta-suave">
        {d.tiempo === null ? 'Sin límite de tiempo' : textoDuracion(d.tiempo)}
        {d.puntos > 0 && ` · ${d.puntos} puntos`}
      </p>
      {d.notas && <p className="line-clamp-3 text-sm">Notas: {d.notas}</p>}
    </>
  )
}

/** Como se escribe, para que se vea también cuál es la correcta. */
const Muestra = ({ p, d }: { p: Presentacion; d: Diapositiva }) => (
  <div inert className="[&_.anadir-escenario]:hidden [&_.quitar]:hidden">
    <Lienzo
      diapositiva={{ ...d, id: `${d.id}-version` }}
      marca={marcaEfectivaDe(p.ajustes)}
      ambiente={ambienteDe(p)}
      onCambio={() => {}}
    />
  </div>
)
