import { redirect } from 'next/navigation'
import { ID_DEMO } from '#shared/presentaciones'

/** Mientras no haya portada, la mejor presentación es probarlo. */
export default function Portada() {
  redirect(`/presentar/${ID_DEMO}`)
}
