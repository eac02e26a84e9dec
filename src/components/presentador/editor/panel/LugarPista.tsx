/*
 * Edits where a clue is hidden, from pasted coordinates or from the location of the device. Both
 * ways end in `onCambio` with latitude, longitude and radius, and text that cannot be read gives
 * null, meaning no location. `leerCoordenadas` and `escribir` are a pair: what one writes in the
 * field, the other reads back.
 */
import { LocateFixed } from 'lucide-react'
import { useEffect, useRef, useState } from 'react'
import type { UbicacionPista } from '#shared/diapositivas'
import { RANGOS } from '#shared/limites'
import { CampoLimpio } from './CampoLimpio'
import { BOTON_PANEL, FilaNumero } from './piezas'

/**
 * In metres; used while there is no location to take a radius from.
 */
const RADIO = 20

/** «40.4168, -3.7038», como lo copian los mapas. */
export function leerCoordenadas(texto: string): Pick<UbicacionPista, 'lat' | 'lng'> | null {
  // Accepts a comma, a semicolon or a blank between the numbers, but only a point for decimals.
  // Without a match both are undefined, `Number` makes them NaN, and the comparisons below fail,
  // so it gives null just as a latitude of 91 does.
  const [, lat, lng] = /^\s*(-?\d+(?:\.\d+)?)\s*[,;\s]\s*(-?\d+(?:\.\d+)?)\s*$/.exec(texto) ?? []
  const lugar = { lat: Number(lat), lng: Number(lng) }
  return Math.abs(lugar.lat) <= 90 && Math.abs(lugar.lng) <= 180 ? lugar : null
}
/**
 * Null gives empty text, which lets `CampoLimpio` keep showing half-typed coordinates while
 * nothing is stored.
 */
const escribir = (u: Pick<UbicacionPista, 'lat' | 'lng'> | null) => (u ? `${u.lat}, ${u.lng}` : '')

interface Props {
  ubicacion: UbicacionPista | null
  onCambio: (ubicacion: UbicacionPista | null) => void
}

/** Dónde está escondida, para la brújula. */
export function LugarPista({ ubicacion, onCambio }: Props) {
  const [aviso, setAviso] = useState('')
  const radio = ubicacion?.radio ?? RADIO
  // El satélite tarda: para entonces la pista puede ser otra.
  const ultimo = useRef(onCambio)
  // Without dependencies on purpose: it runs after each render, so a late answer calls the latest
  // `onCambio`.
  useEffect(() => {
    ultimo.current = onCambio
  })

  function buscarme() {
    if (!navigator.geolocation || !isSecureContext)
      return setAviso('El navegador solo da la ubicación en una página segura (https). Pega las coordenadas.')
    setAviso('Buscando tu ubicación…')
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => {
        // Cinco decimales son un metro.
        const [lat, lng] = [coords.latitude, coords.longitude].map(x => Math.round(x * 1e5) / 1e5)
        ultimo.current({ lat: lat as number, lng: lng as number, radio })
        setAviso('')
      },
      () => setAviso('No se ha podido saber dónde estás. Pega las coordenadas.'),
      { enableHighAccuracy: true, timeout: 15_000 },
    )
  }
  return (
    <>
      <CampoLimpio
        etiqueta="Ubicación (opcional)"
        valor={escribir(ubicacion)}
        limpiar={texto => escribir(leerCoordenadas(texto))}
        maxLength={60}
        placeholder="40.4168, -3.7038"
        onCambio={texto => {
          // A new place keeps the current radius; null goes through as it is and clears the
          // location.
          const lugar = leerCoordenadas(texto)
          onCambio(lugar && { ...lugar, radio })
        }}
      />
      <button type="button" className={BOTON_PANEL} onClick={buscarme}>
        <LocateFixed className="icono-boton size-4.5" aria-hidden="true" />
        Usar mi ubicación actual
      </button>
      <p role="status" className="pt-1 text-sm text-tinta-suave empty:hidden">
        {aviso}
      </p>
      {ubicacion && (
        <FilaNumero
          etiqueta="Radio (m)"
          valor={ubicacion.radio}
          rango={RANGOS.radioPista}
          onCambio={nuevo => onCambio({ ...ubicacion, radio: nuevo })}
        />
      )}
    </>
  )
}
