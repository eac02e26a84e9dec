import { useTextosMovil } from '../useTextosMovil'

const PUNTOS = ['bg-mango', 'bg-menta', 'bg-uva', 'bg-cielo']

export function PantallaCarga({ texto }: { texto?: string }) {
  const t = useTextosMovil()
  return (
    // Con un respiro: lo que llega enseguida no la deja ni asomar.
    <main className="m-auto animate-entrar p-5 [animation-delay:300ms]">
      <div role="status" className="flex flex-col items-center gap-5 text-center">
        <span className="flex gap-2.5" aria-hidden="true">
          {PUNTOS.map((color, i) => (
            <i
              key={color}
              className={`size-4 animate-latir rounded-full ${color}`}
              style={{ animationDelay: `${i * 150}ms` }}
            />
          ))}
        </span>
        <p className="font-display font-semibold text-tinta-suave text-xl">{texto ?? t.generico.cargando}</p>
      </div>
    </main>
  )
}
