/*
 * Edits the accepted answers of a written question, one per line, and its letter limit. The text
 * is turned into a list on each change, while `CampoLimpio` keeps showing it as typed.
 */
import { MAX_LETRAS, RANGOS } from '#shared/limites'
import { cortar } from '#shared/textos'
import { CampoLimpio } from './CampoLimpio'
import type { PropsCampos } from './campos'
import { FilaNumero } from './piezas'

/**
 * Blank lines give no answer, so «sol», an empty line and «luna» are two.
 */
const leer = (texto: string) =>
  texto.split('\n').flatMap(linea => (linea.trim() ? cortar(linea, MAX_LETRAS.aceptada) : []))

export function CamposEscribe({ d, cambiar }: PropsCampos<'escribe'>) {
  // The first accepted answer that exceeds the limit, only to warn about it: neither it nor the
  // limit is changed.
  const larga = d.aceptadas.find(a => a.trim().length > d.maxCaracteres)?.trim()
  return (
    <>
      <CampoLimpio
        etiqueta="Respuestas aceptadas"
        ayuda="Una por línea. Las tildes y las mayúsculas dan igual."
        valor={d.aceptadas.join('\n')}
        limpiar={texto => leer(texto).join('\n')}
        maxLength={5000}
        filas={4}
        onCambio={texto => cambiar({ aceptadas: leer(texto) })}
      />
      <FilaNumero
        etiqueta="Máximo de letras"
        ayuda={larga && `«${larga}» es más larga.`}
        valor={d.maxCaracteres}
        rango={RANGOS.letrasEscribe}
        onCambio={maxCaracteres => cambiar({ maxCaracteres })}
      />
    </>
  )
}
