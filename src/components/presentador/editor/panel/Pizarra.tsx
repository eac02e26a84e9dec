/*
 * Edits a board slide: its template, the names of its zones and axes, and the limits of notes and
 * votes per person. The template decides the zones, and the rows below are drawn from whatever
 * zones the slide has at that moment.
 */
import { PLANTILLAS_PIZARRA, type PlantillaPizarra } from '#shared/diapositivas'
import { MAX_LETRAS, RANGOS } from '#shared/limites'
import { zonasPorDefecto } from '#shared/pizarra'
import type { PropsCampos } from './campos'
import { FilaLista, FilaNumero, FilaTexto } from './piezas'

/**
 * Typed by template, so adding one to PlantillaPizarra without a name here fails to compile.
 */
const NOMBRES: Record<PlantillaPizarra, string> = {
  libre: 'Libre',
  '2x2': 'Cuatro cuadros',
  retro: 'Retrospectiva',
  dafo: 'DAFO',
  empezar_dejar_seguir: 'Empezar, dejar, seguir',
}

/**
 * An emptied axis is stored as undefined, while an emptied zone name stays as ''. Zones are
 * renamed by id, leaving the others untouched.
 */
export const CamposPizarra = ({ d, cambiar }: PropsCampos<'pizarra'>) => (
  <>
    <FilaLista
      etiqueta="Plantilla"
      valor={d.plantilla}
      onCambio={valor => {
        // The list hands back plain text, but its options come from PLANTILLAS_PIZARRA, so the
        // cast holds.
        const plantilla = valor as PlantillaPizarra
        // Both go in one change so that the zones always match the template. They are built from
        // the template alone: names typed for the previous zones are not carried over.
        cambiar({ plantilla, zonas: zonasPorDefecto(plantilla) })
      }}
      opciones={PLANTILLAS_PIZARRA.map(p => [p, NOMBRES[p]] as const)}
    />
    {d.zonas.map(({ id, nombre }, i) => (
      <FilaTexto
        key={id}
        etiqueta={`Zona ${i + 1}`}
        valor={nombre}
        maxLength={MAX_LETRAS.eje}
        placeholder="Sin nombre"
        onCambio={nuevo => cambiar({ zonas: d.zonas.map(z => (z.id === id ? { ...z, nombre: nuevo } : z)) })}
      />
    ))}
    <FilaTexto
      etiqueta="Eje horizontal"
      valor={d.ejeX ?? ''}
      maxLength={MAX_LETRAS.eje}
      placeholder="Ninguno"
      onCambio={ejeX => cambiar({ ejeX: ejeX || undefined })}
    />
    <FilaTexto
      etiqueta="Eje vertical"
      valor={d.ejeY ?? ''}
      maxLength={MAX_LETRAS.eje}
      placeholder="Ninguno"
      onCambio={ejeY => cambiar({ ejeY: ejeY || undefined })}
    />
    <FilaNumero
      etiqueta="Notas por persona"
      valor={d.maxNotas}
      rango={RANGOS.notas}
      onCambio={maxNotas => cambiar({ maxNotas })}
    />
    <FilaNumero
      etiqueta="Votos por persona"
      valor={d.votosPorPersona}
      rango={RANGOS.votosNotas}
      onCambio={votosPorPersona => cambiar({ votosPorPersona })}
    />
  </>
)
