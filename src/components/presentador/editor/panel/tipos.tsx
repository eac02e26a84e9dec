/** Los campos propios de cada tipo; las opciones y las respuestas buenas se escriben sobre la diapositiva. */
import type { ComponentType } from 'react'
import { DISENOS, type TipoDiapositiva } from '#shared/diapositivas'
import { MAX_LETRAS, RANGOS } from '#shared/limites'
import { textoLimpio } from '#shared/textos'
import { Interruptor } from '../../Interruptor'
import { CamposBusqueda } from './Busqueda'
import { CampoLimpio } from './CampoLimpio'
import type { PropsCampos } from './campos'
import { CamposDeslizador } from './Deslizador'
import { CamposEscribe } from './Escribe'
import { CamposMuro } from './Muro'
import { CamposPin } from './Pin'
import { CamposPizarra } from './Pizarra'
import { CampoAncho, FilaCuantos, FilaLista, FilaNumero, FilaSegmentos, FilaTexto } from './piezas'

/**
 * Keyed by the values of DISENOS, so a design added there without a name here fails the type check
 * instead of showing an empty option.
 */
const NOMBRES_DISENO: Record<(typeof DISENOS)[number], string> = {
  texto: 'Texto',
  titulo: 'Título',
  grande: 'Frase grande',
  unirse: 'Cómo unirse',
}

/** Null: basta con lo común y lo que se escribe sobre la diapositiva. */
export const CAMPOS_TIPO: { [T in TipoDiapositiva]: ComponentType<PropsCampos<T>> | null } = {
  // Turning the switch off also trims the right answers to the first one: ['b', 'd'] becomes
  // ['b'], and an empty list stays empty. Both fields travel in one change, so a single-answer
  // slide is never handed over with two right answers. Turning it on keeps the list as it was.
  eleccion: ({ d, cambiar }) => (
    <Interruptor
      etiqueta="Varias correctas"
      puesto={d.multiple}
      onCambio={multiple =>
        cambiar({ multiple, correctas: multiple ? d.correctas : d.correctas.slice(0, 1) })
      }
    />
  ),
  // The slide keeps a boolean while the segments work with strings, so it is turned into 'v' or
  // 'f' on the way in and compared with 'v' on the way out.
  verdadero_falso: ({ d, cambiar }) => (
    <FilaSegmentos
      etiqueta="Correcta"
      segmentos={[
        { valor: 'v', texto: 'Verdadero' },
        { valor: 'f', texto: 'Falso' },
      ]}
      valor={d.correcta ? 'v' : 'f'}
      onCambio={valor => cambiar({ correcta: valor === 'v' })}
    />
  ),
  escribe: CamposEscribe,
  ordenar: null,
  deslizador: CamposDeslizador,
  pin: CamposPin,
  // Unlike in eleccion, there are no right answers to trim here, so the flag changes alone.
  sondeo: ({ d, cambiar }) => (
    <Interruptor
      etiqueta="Se pueden elegir varias"
      puesto={d.multiple}
      onCambio={multiple => cambiar({ multiple })}
    />
  ),
  // The limit is picked from a closed list, so this row offers no zero and nothing above 3.
  nube: ({ d, cambiar }) => (
    <FilaCuantos
      etiqueta="Palabras por persona"
      cuantos={[1, 2, 3]}
      valor={d.maxPalabras}
      onCambio={maxPalabras => cambiar({ maxPalabras })}
    />
  ),
  // The allowed range comes from the shared limits rather than from numbers written here. The wall
  // settings are replaced as one whole object, so CamposMuro has to hand back all of it, not just
  // the part that changed.
  abierta: ({ d, cambiar }) => (
    <>
      <FilaNumero
        etiqueta="Máximo de letras"
        valor={d.maxCaracteres}
        rango={RANGOS.letrasAbierta}
        onCambio={maxCaracteres => cambiar({ maxCaracteres })}
      />
      <CamposMuro muro={d.muro} onCambio={muro => cambiar({ muro })} />
    </>
  ),
  // The top of the scale is 5 or 10, and the label of the last field follows it: with max at 10 it
  // reads "El 10 significa". Changing the top sends only max, so the texts written for both ends
  // are left out of that change.
  escala: ({ d, cambiar }) => (
    <>
      <FilaCuantos
        etiqueta="Notas del 1 al"
        cuantos={[5, 10]}
        valor={d.max}
        onCambio={max => cambiar({ max })}
      />
      <FilaTexto
        etiqueta="El 1 significa"
        valor={d.etiquetaMin}
        maxLength={MAX_LETRAS.eje}
        onCambio={etiquetaMin => cambiar({ etiquetaMin })}
      />
      <FilaTexto
        etiqueta={`El ${d.max} significa`}
        valor={d.etiquetaMax}
        maxLength={MAX_LETRAS.eje}
        onCambio={etiquetaMax => cambiar({ etiquetaMax })}
      />
    </>
  ),
  ranking: null,
  // At least 1 point to share out; Infinity leaves the row without an upper limit.
  reparte100: ({ d, cambiar }) => (
    <FilaNumero
      etiqueta="Puntos por repartir"
      valor={d.total}
      rango={[1, Infinity]}
      onCambio={total => cambiar({ total })}
    />
  ),
  // Both axis names share the same letter limit. The two bounds accept decimals and are sent
  // separately, each without a range of its own, so neither row knows the value of the other.
  cuadrante: ({ d, cambiar }) => (
    <>
      <FilaTexto
        etiqueta="Eje horizontal"
        valor={d.ejeX}
        maxLength={MAX_LETRAS.eje}
        onCambio={ejeX => cambiar({ ejeX })}
      />
      <FilaTexto
        etiqueta="Eje vertical"
        valor={d.ejeY}
        maxLength={MAX_LETRAS.eje}
        onCambio={ejeY => cambiar({ ejeY })}
      />
      <FilaNumero etiqueta="Desde" decimales valor={d.min} onCambio={min => cambiar({ min })} />
      <FilaNumero etiqueta="Hasta" decimales valor={d.max} onCambio={max => cambiar({ max })} />
    </>
  ),
  // Only the voting on the questions is decided here; the switch writes the boolean as it comes.
  preguntas: ({ d, cambiar }) => (
    <Interruptor
      etiqueta="El público vota las preguntas"
      puesto={d.votos}
      onCambio={votos => cambiar({ votos })}
    />
  ),
  pizarra: CamposPizarra,
  // The same consigna that textosDe offers for translation under its "cuerpo" entry, although its
  // letter limit here is that of consigna.
  dibujo: ({ d, cambiar }) => (
    <CampoAncho
      etiqueta="Qué hay que dibujar"
      valor={d.consigna}
      maxLength={MAX_LETRAS.consigna}
      filas={3}
      onCambio={consigna => cambiar({ consigna })}
    />
  ),
  // The challenge goes through textoLimpio by way of CampoLimpio, unlike the plain text fields of
  // other types. The list's value is narrowed by comparison: 'validacion' stays, and anything else
  // becomes 'votos', so the slide receives just those two.
  foto: ({ d, cambiar }) => (
    <>
      <CampoLimpio
        etiqueta="Qué hay que fotografiar"
        valor={d.reto}
        limpiar={textoLimpio}
        maxLength={MAX_LETRAS.reto}
        placeholder="Algo amarillo, una sombra rara…"
        filas={3}
        onCambio={reto => cambiar({ reto })}
      />
      <FilaLista
        etiqueta="Gana"
        valor={d.ganar}
        onCambio={ganar => cambiar({ ganar: ganar === 'validacion' ? 'validacion' : 'votos' })}
        opciones={[
          ['votos', 'La más votada'],
          ['validacion', 'La que tú apruebes'],
        ]}
      />
      <FilaCuantos
        etiqueta="Fotos por persona"
        cuantos={[1, 2, 3]}
        valor={d.maxFotos}
        onCambio={maxFotos => cambiar({ maxFotos })}
      />
    </>
  ),
  busqueda: CamposBusqueda,
  // Looking the value up in DISENOS gives it back its exact type without a cast. Choosing a design
  // sends only diseno, so going to 'unirse' hides the body field without sending a change to the
  // text already written. In that design an emptied subtitle is stored as undefined, not as '',
  // and shown again as ''.
  contenido: ({ d, cambiar }) => (
    <>
      <FilaLista
        etiqueta="Diseño"
        valor={d.diseno}
        onCambio={valor => cambiar({ diseno: DISENOS.find(x => x === valor) })}
        opciones={DISENOS.map(x => [x, NOMBRES_DISENO[x]] as const)}
      />
      {d.diseno === 'unirse' ? (
        // Su lienzo lo llenan el código y la dirección de la sala.
        <>
          <CampoAncho
            etiqueta="Título"
            valor={d.titulo}
            maxLength={MAX_LETRAS.titulo}
            onCambio={titulo => cambiar({ titulo })}
          />
          <CampoAncho
            etiqueta="Texto de apoyo"
            valor={d.subtitulo ?? ''}
            maxLength={MAX_LETRAS.subtitulo}
            onCambio={subtitulo => cambiar({ subtitulo: subtitulo || undefined })}
          />
        </>
      ) : (
        <CampoAncho
          etiqueta="Texto"
          ayuda="Cada línea es un párrafo; las que empiezan por «- », una lista."
          valor={d.cuerpo}
          maxLength={MAX_LETRAS.cuerpo}
          filas={8}
          onCambio={cuerpo => cambiar({ cuerpo })}
        />
      )}
    </>
  ),
}
