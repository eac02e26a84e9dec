'use client'
import { Download, FolderDown, LockKeyhole, type LucideIcon, Users } from 'lucide-react'
import { useState } from 'react'
import { apiPresentador } from '@/components/comun/api-presentador'
import { useCuenta } from '@/components/comun/cuenta'
import { descargarJson } from '@/components/comun/descargar'
import { EN_INTERNET } from '@/components/comun/internet'
import { Boton } from '@/components/ui/Boton'
import { hoyLocal } from '../fechas'
import { Resultado } from '../Resultado'
import { useEnvio } from '../useEnvio'
import { BorrarCuenta } from './BorrarCuenta'
import { Seccion } from './piezas'

/**
 * Each pair is an icon and its sentence. The sentence also serves as the React key, so two entries
 * must not share the same text.
 */
const GARANTIAS: [LucideIcon, string][] = [
  [LockKeyhole, 'La contraseña se guarda cifrada; nadie puede leerla, tampoco Velmot.'],
  [Users, 'El público nunca necesita cuenta: solo deja un apodo y sus respuestas.'],
  [FolderDown, 'Puedes llevarte tus datos o borrarlo todo cuando quieras.'],
]

/**
 * Shows three independent sections: where data is kept, exporting and deleting. EN_INTERNET
 * switches the wording between a server and this computer, in the first section and again in the
 * deletion one, so both need to agree when edited.
 */
export function DatosPrivacidad() {
  // May still be empty when this renders, which is why the dialog below receives an empty string
  // as a fallback for the address.
  const { usuario } = useCuenta()
  // Belongs to the export alone. BorrarCuenta makes its own useEnvio, so a failed export does not
  // appear inside the deletion dialog, nor the reverse.
  const { enviando, final, enviar } = useEnvio()
  // Only opens and closes the dialog. Pressing «Borrar mi cuenta…» deletes nothing; the request is
  // sent from the form inside it.
  const [borrando, setBorrando] = useState(false)

  const exportar = () =>
    enviar(async () => {
      // The whole answer is awaited before any file is made. If the request fails, the line below
      // is never reached, so no empty or partial file is downloaded, and the fault goes to the
      // result under the button.
      const datos = await apiPresentador('/cuenta/exportar')
      // The server's answer goes into the file as received. The day in the name keeps exports made
      // on different days apart.
      descargarJson(`velmot-mis-datos-${hoyLocal()}.json`, datos)
      return undefined // el archivo ya lo dice
    })

  return (
    <>
      <Seccion
        titulo="Tus datos se quedan aquí"
        texto={
          EN_INTERNET
            ? 'Velmot guarda tu cuenta y tus presentaciones en este servidor.'
            : 'Velmot guarda tu cuenta y tus presentaciones en este ordenador. Nada sale de la sala: no hay nube ni terceros.'
        }
      >
        <ul className="grid gap-3">
          {GARANTIAS.map(([Icono, texto]) => (
            <li key={texto} className="flex gap-3">
              <Icono className="mt-0.5 size-5 shrink-0 text-primario" strokeWidth={2} aria-hidden="true" />
              {texto}
            </li>
          ))}
        </ul>
      </Seccion>
      <Seccion
        titulo="Exportar mis datos"
        texto="Descarga un archivo JSON con tu cuenta y todas tus presentaciones. Sirve para guardarlo o llevarlo a otro Velmot."
      >
        <Boton type="button" variante="secundario" tamano="sm" cargando={enviando} onClick={exportar}>
          <Download className="icono-boton size-4.5" strokeWidth={2.25} aria-hidden="true" />
          Exportar mis datos
        </Boton>
        <Resultado {...final} />
      </Seccion>
      <Seccion
        titulo="Borrar la cuenta"
        peligro
        texto={
          <>
            Se borran tu cuenta, tus presentaciones y tus plantillas propias de este{' '}
            {EN_INTERNET ? 'servidor' : 'ordenador'}.{' '}
            <b className="font-semibold text-tinta">No se puede deshacer.</b> Si quieres conservar algo,
            expórtalo antes.
          </>
        }
      >
        <Boton
          type="button"
          variante="peligro"
          tamano="sm"
          aria-haspopup="dialog"
          onClick={() => setBorrando(true)}
        >
          Borrar mi cuenta…
        </Boton>
      </Seccion>
      <BorrarCuenta abierto={borrando} correo={usuario?.correo ?? ''} onCerrar={() => setBorrando(false)} />
    </>
  )
}
