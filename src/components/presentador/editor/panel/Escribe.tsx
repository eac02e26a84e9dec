import { MAX_LETRAS, RANGOS } from '#shared/limites'
import { cortar } from '#shared/textos'
import type { PropsCampos } from './campos'
import { CampoTexto, FilaNumero } from './piezas'
import { useBorrador } from './useBorrador'

const leer = (texto: string) =>
  texto.split('\n').flatMap(linea => (linea.trim() ? cortar(linea, MAX_LETRAS.aceptada) : []))

export function CamposEscribe({ d, cambiar }: PropsCampos<'escribe'>) {
  const [texto, escribir] = useBorrador(d.aceptadas.join('\n'), t => leer(t).join('\n'))
  const larga = d.aceptadas.find(a => a.trim().length > d.maxCaracteres)?.trim()
  return (
    <>
      <CampoTexto
        etiqueta="Respuestas que valen"
        ayuda="Una por línea. Da igual con tildes o mayúsculas."
        valor={texto}
        maxLength={5000}
        filas={4}
        onCambio={nuevo => {
          escribir(nuevo)
          cambiar({ aceptadas: leer(nuevo) })
        }}
      />
      <FilaNumero
        etiqueta="Letras como mucho"
        ayuda={larga && `«${larga}» no cabe.`}
        valor={d.maxCaracteres}
        rango={RANGOS.letrasEscribe}
        onCambio={maxCaracteres => cambiar({ maxCaracteres })}
      />
    </>
  )
}
