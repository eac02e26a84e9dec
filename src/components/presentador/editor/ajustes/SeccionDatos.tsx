/*
 * Edits the fields asked for on entry and the privacy notice that goes with them, both kept inside
 * the presentation settings. A change in Campo climbs through ListaPlegable, which rebuilds the
 * list, and leaves as complete settings by onAjustes. The rules for types, options and default
 * labels live in the formulario helpers, so the components here only connect them to the controls.
 * The plan changes what is announced, not what can be edited.
 */
import { useState } from 'react'
import type { Idioma } from '#shared/diapositivas'
import {
  type CampoEntrada,
  MAX_AVISO_DATOS,
  MAX_AYUDA_ENTRADA,
  MAX_CAMPOS_ENTRADA,
  MAX_ROTULO_ENTRADA,
  TIPOS_CAMPO,
} from '#shared/entrada'
import type { AjustesPresentacion } from '#shared/presentaciones'
import { textoLimpio } from '#shared/textos'
import { permite, usePlanQueRige } from '@/components/comun/cuenta'
import { conAjustes } from '@/components/comun/marca'
import { AvisoPro, InsigniaPro } from '../../cuenta/Limites'
import { Interruptor } from '../../Interruptor'
import { CampoLimpio } from '../panel/CampoLimpio'
import { ListaPlegable } from '../panel/ListaPlegable'
import { FilaLista } from '../panel/piezas'
import { Traducciones } from '../panel/Traducciones'
import { conOpciones, conTipo, leerOpciones, nuevoCampo, TIPOS, textosDeCampo } from './formulario'

interface Props {
  ajustes: AjustesPresentacion
  /** El primero es en el que está escrita. */
  idiomas: Idioma[]
  onAjustes: (ajustes: AjustesPresentacion) => void
}

/** Lo que cada persona cuenta de sí misma antes de entrar en la sala. */
export function SeccionDatos({ ajustes, idiomas, onAjustes }: Props) {
  const { plan, de } = usePlanQueRige()
  // Chooses between the plain explanation and the plan notice, and shows the badge. The list below
  // stays editable either way.
  const incluido = permite(plan, 'formularioEntrada')
  // A setting that is missing reads as an empty list or an empty notice, which matches how both
  // are stored when emptied.
  const { camposEntrada: campos = [], avisoDatos = '' } = ajustes
  return (
    <section aria-labelledby="datos-al-entrar">
      <h2 id="datos-al-entrar" className="my-2 flex items-center gap-2 font-display font-semibold text-base">
        Datos al entrar
        {!incluido && <InsigniaPro />}
      </h2>
      {incluido ? (
        <p className="text-tinta-suave">Lo que se pregunta en el móvil, además del apodo.</p>
      ) : (
        <AvisoPro
          de={de}
          texto="El formulario de entrada es del plan Pro. Puedes prepararlo, pero solo se pedirá al público con un plan que lo incluya."
        />
      )}
      <ListaPlegable
        elementos={campos}
        max={MAX_CAMPOS_ENTRADA}
        cambiar={que => {
          // ListaPlegable sends a function from the old list to the new one, so it is applied here
          // to the fields of this render.
          const nuevos = que(campos)
          // An emptied list is stored as undefined rather than [], the same form as settings that
          // never had fields. The notice does likewise with blank text.
          onAjustes(conAjustes(ajustes, { camposEntrada: nuevos.length ? nuevos : undefined }))
        }}
        nuevo={nuevoCampo}
        textoAnadir="Añadir campo"
        nombre={c => c.etiqueta}
        dato={c => TIPOS[c.tipo].nombre}
      >
        {(campo, cambiar) => <Campo campo={campo} idiomas={idiomas} cambiar={cambiar} />}
      </ListaPlegable>
      {campos.length > 0 && (
        <CampoLimpio
          etiqueta="Aviso de privacidad"
          ayuda="Para qué los quieres y quién los verá."
          valor={avisoDatos}
          limpiar={texto => texto.trim()}
          maxLength={MAX_AVISO_DATOS}
          filas={4}
          onCambio={aviso => onAjustes(conAjustes(ajustes, { avisoDatos: aviso || undefined }))}
        />
      )}
    </section>
  )
}

interface PropsCampo {
  campo: CampoEntrada
  idiomas: Idioma[]
  /**
   * Takes only the properties that change; conTipo and conOpciones return a whole field, which
   * fits as well.
   */
  cambiar: (cambios: Partial<CampoEntrada>) => void
}
function Campo({ campo, idiomas, cambiar }: PropsCampo) {
  // Las opciones que se quitan al cambiar de tipo vuelven con él.
  const [opciones, setOpciones] = useState(campo.opciones)
  // Lo que pone la casa se ve como lo que aún no se ha escrito.
  const { etiqueta: siVacia } = TIPOS[campo.tipo]
  // A label equal to the default of its type counts as unwritten. For 'numero', a stored 'Número'
  // shows an empty box with 'Número' as placeholder, and clearing the box stores 'Número' again,
  // so the field is not left without a label.
  const escrita = (etiqueta: string) => (etiqueta === siVacia ? '' : etiqueta)
  return (
    <>
      <CampoLimpio
        etiqueta="Qué se pregunta"
        valor={escrita(campo.etiqueta)}
        limpiar={texto => escrita(textoLimpio(texto))}
        placeholder={siVacia}
        maxLength={MAX_ROTULO_ENTRADA}
        onCambio={etiqueta => cambiar({ etiqueta: etiqueta || siVacia })}
      />
      <FilaLista
        etiqueta="Tipo de respuesta"
        valor={campo.tipo}
        onCambio={tipo => {
          // Leaving 'lista' clears campo.opciones, so they are kept here first. Between two other
          // types campo.opciones is undefined and the ones already kept stay.
          setOpciones(campo.opciones ?? opciones)
          // Going back to 'lista' passes the kept options. If there never were any, the undefined
          // argument makes conTipo use its default, leerOpciones(''), which fills up to the
          // minimum with 'Opción 1' and so on.
          cambiar(conTipo(campo, tipo as CampoEntrada['tipo'], opciones))
        }}
        opciones={TIPOS_CAMPO.map(t => [t, TIPOS[t].nombre] as const)}
      />
      {campo.tipo === 'lista' && (
        <CampoLimpio
          etiqueta="Opciones"
          ayuda="Una por línea, dos como mínimo."
          valor={(campo.opciones ?? []).join('\n')}
          limpiar={texto => leerOpciones(texto).join('\n')}
          maxLength={2000}
          filas={4}
          onCambio={texto => cambiar(conOpciones(campo, leerOpciones(texto)))}
        />
      )}
      <CampoLimpio
        etiqueta="Texto de ayuda"
        valor={campo.ayuda ?? ''}
        limpiar={textoLimpio}
        placeholder="Opcional"
        maxLength={MAX_AYUDA_ENTRADA}
        onCambio={ayuda => cambiar({ ayuda: ayuda || undefined })}
      />
      <Interruptor
        etiqueta="Obligatorio"
        puesto={campo.obligatorio}
        onCambio={obligatorio => cambiar({ obligatorio })}
      />
      <Traducciones
        textos={textosDeCampo(campo)}
        idiomas={idiomas}
        traducciones={campo.traducciones}
        onCambio={traducciones => cambiar({ traducciones })}
      />
    </>
  )
}
