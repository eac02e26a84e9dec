'use client'
import { Download, Ellipsis, Play, Plus } from 'lucide-react'
import { type ReactNode, useId } from 'react'
import { TIPOS_DIAPOSITIVA } from '@/components/comun/diapos'
import { GRUPOS_TIPOS, IconoTipo } from '@/components/ui/IconoTipo'
import { Logo } from '@/components/ui/Logo'
import { type ExpresionMascota, Mascota } from '@/components/ui/Mascota'
import { Simbolo } from '@/components/ui/Simbolo'
import {
  BOTON_PRINCIPAL,
  BOTON_SECUNDARIO,
  CabeceraSeccion,
  CONTENEDOR_PAGINA,
  ICONO_BOTON,
} from '../CabeceraSeccion'

const GESTOS: [ExpresionMascota, nombre: string, uso: string][] = [
  ['feliz', 'Flota', 'Bienvenida y esperas tranquilas'],
  ['sorpresa', 'Salta', 'Algo inesperado, «¡ups!»'],
  ['guino', 'Guiña', 'Pistas y consejos'],
  ['pensando', 'Piensa', 'Cargando, esperando respuestas'],
  ['celebrando', 'Celebra', 'Podio, rachas e insignias'],
]

const COLORES: [nombre: string, uso: string, clase: string][] = [
  ['Crema', 'Fondo', 'bg-crema text-tinta inset-ring inset-ring-tinta/10'],
  ['Tinta', 'Texto y bordes', 'bg-tinta text-crema'],
  ['Petróleo', 'Acciones del panel', 'bg-primario text-papel'],
  ['Noche', 'Proyección', 'bg-noche text-crema'],
  ['Lima', 'Ficha A · botón principal', 'bg-mango-claro text-tinta'],
  ['Aqua', 'Ficha B', 'bg-menta-claro text-tinta'],
  ['Violeta', 'Ficha C', 'bg-uva-claro text-tinta'],
  ['Celeste', 'Ficha D', 'bg-cielo-claro text-tinta'],
  ['Chicle', 'Ficha E', 'bg-chicle-claro text-tinta'],
  ['Limón', 'Ficha F · foco', 'bg-limon text-tinta'],
]

const TARJETA = 'rounded-tarjeta border border-linea bg-papel p-5'

/** Cómo se ve Velmot, en una página: para quien hace algo que lo acompañe. */
export const GuiaMarca = () => (
  <main className={`${CONTENEDOR_PAGINA} flex flex-col gap-10 pt-6 pb-24`}>
    <CabeceraSeccion
      dentro
      accion={null}
      titulo="La marca Velmot"
      subtitulo="Una pegatina y una palabra. El símbolo tiene la misma forma que las fichas de respuesta: explica el producto de un vistazo."
    />
    <Apartado titulo="Logo" oculto>
      <div className="grid gap-3.5 md:grid-cols-2">
        <div
          className={`${TARJETA} flex flex-col items-start justify-center gap-6 py-10 sm:px-10 max-sm:[&>:first-child]:text-[2.6rem]!`}
        >
          <Logo tamano="xl" />
          <Logo tamano="md" />
          <Logo tamano="xs" />
        </div>
        <div className="flex flex-col items-start justify-center gap-10 rounded-tarjeta bg-noche px-5 py-10 sm:px-10">
          <Logo tamano="lg" claro />
          <div className="flex items-end gap-6">
            {['text-[4.5rem]', 'text-[2.25rem]', 'text-[1.25rem]', 'text-[0.875rem]'].map(clase => (
              <Simbolo key={clase} className={clase} />
            ))}
          </div>
        </div>
      </div>
    </Apartado>
    <Apartado
      titulo="El símbolo vivo"
      texto="Velmot no tiene mascota: el símbolo reacciona con gestos sutiles. Con «reducir animaciones» se queda quieto."
    >
      <ul className="grid grid-cols-2 gap-3.5 md:grid-cols-5">
        {GESTOS.map(([expresion, nombre, uso]) => (
          <li key={expresion} className={`${TARJETA} flex flex-col items-center text-center max-sm:px-3`}>
            <Mascota expresion={expresion} tamano={120} />
            <b className="mt-3 font-semibold">{nombre}</b>
            <span className="text-balance text-sm text-tinta-suave">{uso}</span>
          </li>
        ))}
      </ul>
    </Apartado>
    <Apartado
      titulo="Iconos de los tipos de diapositiva"
      texto="Mini ilustraciones: borde de tinta, 2–3 colores y el color de la familia como protagonista. Aquí a 76, 44 y 32 px."
    >
      {GRUPOS_TIPOS.map(g => (
        <div key={g.id} className="not-first:mt-6">
          <h3 className="mb-2 font-bold text-sm text-tinta-suave uppercase tracking-widest">{g.titulo}</h3>
          <ul className="grid grid-cols-2 gap-3.5 sm:grid-cols-3 xl:grid-cols-6">
            {g.tipos.map(tipo => (
              <li key={tipo} className={`${TARJETA} group flex flex-col items-center gap-3 text-center`}>
                <IconoTipo tipo={tipo} tamano="lg" />
                <span className="flex items-center gap-3">
                  <IconoTipo tipo={tipo} />
                  <IconoTipo tipo={tipo} tamano="sm" />
                </span>
                <span className="font-semibold">{TIPOS_DIAPOSITIVA[tipo].nombre}</span>
              </li>
            ))}
          </ul>
        </div>
      ))}
    </Apartado>
    <Apartado titulo="Color">
      <ul className="grid grid-cols-2 gap-3.5 sm:grid-cols-5">
        {COLORES.map(([nombre, uso, clase]) => (
          <li
            key={nombre}
            className={`flex min-h-28 flex-col justify-end rounded-tarjeta p-4 text-sm/5 ${clase}`}
          >
            <b className="font-semibold text-base">{nombre}</b>
            {uso}
          </li>
        ))}
      </ul>
    </Apartado>
    <Apartado
      titulo="Botones e iconos"
      texto="Verbo primero y una sola acción principal por zona. El icono acompaña al texto solo cuando ayuda a reconocer la acción; los botones de solo icono se reservan para acciones pequeñas que se repiten, siempre con nombre accesible. Cada persona puede ocultar los iconos en Mi cuenta → Perfil."
    >
      <div className="grid gap-3.5 md:grid-cols-2">
        <Ejemplo regla="Principal: texto + icono">
          <span className={BOTON_PRINCIPAL}>
            <Plus className={`size-4.5 ${ICONO_BOTON}`} strokeWidth={2.5} />
            Nueva presentación
          </span>
          <span className={BOTON_PRINCIPAL}>
            <Play className={`size-4 ${ICONO_BOTON}`} fill="currentColor" />
            Presentar
          </span>
        </Ejemplo>
        <Ejemplo regla="Secundario: solo texto (o icono si ayuda, como descargar)">
          <span className={BOTON_SECUNDARIO}>Ver informe</span>
          <span className={BOTON_SECUNDARIO}>
            <Download className={`size-4.5 ${ICONO_BOTON}`} strokeWidth={2.25} />
            Descargar CSV
          </span>
        </Ejemplo>
        <Ejemplo
          regla="Solo icono: acciones compactas que se repiten en cada fila, con nombre accesible y texto de ayuda"
          className="md:col-span-2"
        >
          <span className="grid size-11 place-items-center rounded-full border border-linea">
            <Ellipsis className="size-5" />
          </span>
          <span className="text-tinta-suave">«Más acciones para…»</span>
        </Ejemplo>
      </div>
    </Apartado>
    <Apartado titulo="Tipografía" oculto>
      <div className="grid gap-3.5 md:grid-cols-2">
        <Letra nombre="Títulos · Bricolage Grotesque">
          <p className="titulo-sobrio text-balance text-5xl">¿Qué te llevas hoy?</p>
        </Letra>
        <Letra nombre="Textos e interfaz · Inter">
          <p className="text-xl">
            El público responde desde el móvil, sin registrarse. Entra con el código o el QR.
          </p>
        </Letra>
      </div>
    </Apartado>
  </main>
)

interface PropsApartado {
  titulo: string
  texto?: string
  /** El título es solo para quien no ve la página. */
  oculto?: boolean
  children: ReactNode
}
function Apartado({ titulo, texto, oculto, children }: PropsApartado) {
  const id = useId()
  return (
    <section aria-labelledby={id}>
      <h2 id={id} className={oculto ? 'sr-only' : 'mb-3 titulo-sobrio text-3xl'}>
        {titulo}
      </h2>
      {texto && <p className="-mt-2 mb-4 max-w-3xl text-pretty text-tinta-suave">{texto}</p>}
      {children}
    </section>
  )
}

interface PropsEjemplo {
  regla: string
  className?: string
  children: ReactNode
}
/** Lo que se enseña no son botones: solo lo parecen. */
const Ejemplo = ({ regla, className = '', children }: PropsEjemplo) => (
  <div className={`${TARJETA} ${className}`}>
    <p className="font-semibold">{regla}</p>
    <div aria-hidden="true" className="mt-4 flex flex-wrap items-center gap-2.5">
      {children}
    </div>
  </div>
)

const Letra = ({ nombre, children }: { nombre: string; children: ReactNode }) => (
  <div className={`${TARJETA} sm:p-8`}>
    <p className="mb-3 text-sm text-tinta-suave">{nombre}</p>
    {children}
  </div>
)
