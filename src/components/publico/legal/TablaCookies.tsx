/*
 * Draws the cookie table on the server, with its headings from tabla and a row for each entry of
 * filas. On narrow screens each row becomes a column in which the order classes push type and
 * duration below the purpose, and the head is left to screen readers.
 */
import { textosServidor } from '../i18nServidor'

/** Qué guarda Velmot en un navegador, para qué y hasta cuándo. En un móvil, cada fila es un párrafo. */
export async function TablaCookies() {
  // Headings and cookie names double as React keys, so neither the four headings nor the names in
  // filas may repeat.
  const { tabla, filas } = (await textosServidor()).t.legal.cookies
  return (
    <table
      aria-label={tabla.etiqueta}
      className="w-full text-left text-base/snug max-sm:block sm:[&_:is(td,th)]:py-3 sm:[&_:is(td,th)]:pr-4 sm:[&_:is(td,th)]:align-top"
    >
      <thead className="border-tinta border-b-2 max-sm:sr-only">
        <tr>
          {[tabla.nombre, tabla.tipo, tabla.para, tabla.duracion].map(titulo => (
            <th key={titulo} scope="col">
              {titulo}
            </th>
          ))}
        </tr>
      </thead>
      <tbody className="divide-y divide-tinta/15 max-sm:block max-sm:border-tinta/15 max-sm:border-y">
        {filas.map(({ nombre, tipo, para, dura }) => (
          <tr key={nombre} className="max-sm:flex max-sm:flex-col max-sm:gap-1 max-sm:py-4">
            <th scope="row" className="whitespace-nowrap font-mono text-[0.9375rem]">
              {nombre}
            </th>
            <td className="max-sm:order-1 max-sm:text-sm max-sm:text-tinta-suave">{tipo}</td>
            <td>{para}</td>
            <td className="max-sm:order-1 max-sm:text-sm max-sm:text-tinta-suave">{dura}</td>
          </tr>
        ))}
      </tbody>
    </table>
  )
}
