import type { Metadata } from 'next'
import { Mascota } from '@/components/ui/Mascota'
import { Marco } from './marco'

export { viewport } from './marco'
export const metadata: Metadata = { title: 'Página no encontrada · Velmot', robots: 'noindex, nofollow' }

export default function NoEncontrada() {
  return (
    <Marco>
      <main className="m-auto flex max-w-lg flex-col items-center gap-4 p-5 text-center">
        <Mascota expresion="guino" tamano={112} />
        <p className="text-tinta-suave">Error 404</p>
        <h1 className="titulo-sobrio text-4xl">Esta página se ha perdido por el camino</h1>
        <a className="font-semibold text-primario underline underline-offset-4" href="/unirse">
          ¿Tienes un código? Entra aquí
        </a>
      </main>
    </Marco>
  )
}
