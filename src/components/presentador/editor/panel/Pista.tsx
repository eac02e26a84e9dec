/*
 * Edits one clue of a hunt: its name, text, points, way of being caught, optional question and
 * place. Each field sends only what it changes through cambiar, and the clue itself lives in the
 * parent. The one thing kept here is the last question, so that its switch can bring it back.
 */
import { useState } from 'react'
import type { Pista } from '#shared/diapositivas'
import { MAX_LETRAS, RANGOS } from '#shared/limites'
import { textoLimpio } from '#shared/textos'
import { Interruptor } from '../../Interruptor'
import { CampoLimpio } from './CampoLimpio'
import { LugarPista } from './LugarPista'
import { nuevaPregunta, PreguntaPista } from './PreguntaPista'
import { CampoAncho, FilaLista, FilaNumero } from './piezas'

interface Props {
  p: Pista
  /** Su sitio en la lista, desde 1. */
  numero: number
  cambiar: (cambios: Partial<Pista>) => void
  /**
   * Comes separately from the clue, and its switch calls onTrampa instead of cambiar.
   */
  trampa: boolean
  onTrampa: (si: boolean) => void
}

/**
 * The 'qr' way is stored as undefined, so p.caza is set only for 'foto' and 'ambos', the two that
 * need the photo prompt. Going back to 'qr' hides the prompt without erasing it. A blank name
 * becomes «Pista 3» for the third clue.
 */
export function CamposPista({ p, numero, cambiar, trampa, onTrampa }: Props) {
  // Lo que se quita con un interruptor vuelve con él.
  const [pregunta, setPregunta] = useState(p.pregunta)
  return (
    <>
      <CampoLimpio
        etiqueta="Nombre"
        valor={p.nombre}
        limpiar={texto => texto.trim() || `Pista ${numero}`}
        maxLength={MAX_LETRAS.nombrePista}
        onCambio={nombre => cambiar({ nombre })}
      />
      <CampoAncho
        etiqueta="Qué se lee al encontrarla"
        valor={p.texto}
        maxLength={MAX_LETRAS.textoPista}
        filas={3}
        onCambio={texto => cambiar({ texto })}
      />
      <FilaNumero
        etiqueta="Puntos"
        valor={p.puntos}
        rango={RANGOS.puntosPista}
        onCambio={puntos => cambiar({ puntos })}
      />
      <Interruptor
        etiqueta="Es una trampa"
        ayuda="Resta los puntos en vez de darlos."
        puesto={trampa}
        onCambio={onTrampa}
      />
      <FilaLista
        etiqueta="Se caza con"
        valor={p.caza ?? 'qr'}
        onCambio={valor => cambiar({ caza: valor === 'foto' || valor === 'ambos' ? valor : undefined })}
        opciones={[
          ['qr', 'Su código QR'],
          ['foto', 'Una foto'],
          ['ambos', 'QR o foto'],
        ]}
      />
      {p.caza && (
        <CampoLimpio
          etiqueta="Qué hay que fotografiar"
          valor={p.retoFoto ?? ''}
          limpiar={textoLimpio}
          maxLength={MAX_LETRAS.reto}
          onCambio={retoFoto => cambiar({ retoFoto: retoFoto || undefined })}
        />
      )}
      <Interruptor
        etiqueta="Con pregunta"
        puesto={p.pregunta !== null}
        onCambio={si => {
          // When switching off, this keeps the question with its latest edits. When switching on,
          // p.pregunta is null, but the next line still reads the value from this render, so the
          // kept question returns; a new one is made only if there was none.
          setPregunta(p.pregunta)
          cambiar({ pregunta: si ? (pregunta ?? nuevaPregunta()) : null })
        }}
      />
      {p.pregunta && <PreguntaPista pregunta={p.pregunta} onCambio={nueva => cambiar({ pregunta: nueva })} />}
      <LugarPista ubicacion={p.ubicacion} onCambio={ubicacion => cambiar({ ubicacion })} />
    </>
  )
}
