/*
 * Shows a dialog with up to two tabs: the people who can open the presentation, and the ways to
 * take a copy of it. The parent decides whether it is open and also opens the template dialog;
 * only the chosen tab is kept here. The download is made from the presentation received in the
 * props, while the list of people is loaded by Personas when its tab is shown.
 */
import { Download, LayoutTemplate } from 'lucide-react'
import { useState } from 'react'
import { esDeLaCasa, type Presentacion } from '#shared/presentaciones'
import { descargarJson, nombreArchivo } from '@/components/comun/descargar'
import { Boton } from '@/components/ui/Boton'
import { Dialogo } from '@/components/ui/Dialogo'
import { Pestanas } from '../../Pestanas'
import { Personas } from './Personas'

interface Props {
  presentacion: Presentacion
  /** Es de otra persona, que es quien la comparte. */
  ajena: boolean
  /**
   * Owned by the parent: onCerrar only asks, and the dialog stays open until this turns false.
   */
  abierto: boolean
  onCerrar: () => void
  /** Abre el diálogo que guarda una copia como plantilla. */
  onPlantilla: () => void
}

/** Quién más puede abrirla, y cómo llevársela. */
export function DialogoCompartir({ presentacion, ajena, abierto, onCerrar, onPlantilla }: Props) {
  // Las de la casa ya las ve todo el mundo
  const conPersonas = !esDeLaCasa(presentacion)
  // The starting tab is worked out only on the first render and has to be one of the keys of
  // pestanas, so both depend on conPersonas.
  const [pestana, setPestana] = useState(conPersonas ? 'personas' : 'exportar')
  // Spreading false adds nothing, so a presentation of the house gets just { exportar: 'Exportar'
  // }. Otherwise «Personas» goes first, since the tabs follow the order of the keys.
  const pestanas = { ...(conPersonas && { personas: 'Personas' }), exportar: 'Exportar' }
  return (
    <Dialogo abierto={abierto} titulo="Compartir" onCerrar={onCerrar} ancho="34rem">
      <Pestanas nombre="Compartir" pestanas={pestanas} elegida={pestana} onElegir={setPestana}>
        <div className="flex flex-col gap-6">
          {pestana === 'personas' ? (
            <Personas presentacionId={presentacion.id} ajena={ajena} />
          ) : (
            <>
              <section>
                <h3 className="font-display font-semibold text-lg">Descargar una copia</h3>
                <p className="mt-0.5 mb-3 text-tinta-suave">
                  Un archivo con todo, imágenes incluidas. Se abre en cualquier Velmot con «Nueva → Importar».
                </p>
                <Boton
                  type="button"
                  variante="secundario"
                  tamano="sm"
                  onClick={() => descargarJson(nombreArchivo(presentacion.titulo), presentacion)}
                >
                  <Download className="icono-boton size-4.5" aria-hidden="true" />
                  Descargar
                </Boton>
              </section>
              {!presentacion.plantilla && (
                <section>
                  <h3 className="font-display font-semibold text-lg">Guardar como plantilla</h3>
                  <p className="mt-0.5 mb-3 text-tinta-suave">
                    Guarda una copia en «Mis plantillas» para reutilizarla cuando quieras.
                  </p>
                  <Boton
                    type="button"
                    variante="secundario"
                    tamano="sm"
                    aria-haspopup="dialog"
                    onClick={() => {
                      // This dialog is asked to close before the other is asked to open, so the
                      // two are not left one over the other.
                      onCerrar()
                      onPlantilla()
                    }}
                  >
                    <LayoutTemplate className="icono-boton size-4.5" aria-hidden="true" />
                    Guardar como plantilla
                  </Boton>
                </section>
              )}
            </>
          )}
        </div>
      </Pestanas>
    </Dialogo>
  )
}
