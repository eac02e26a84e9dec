import { textosServidor } from '../i18nServidor'

/** Qué guarda Velmot en un navegador, para qué y hasta cuándo. */
export async function TablaCookies() {
  const { tabla, filas } = (await textosServidor()).t.legal.cookies
  return (
    // biome-ignore lint/a11y/useSemanticElements: una sección con nombre, que además se desplaza de lado
    // biome-ignore lint/a11y/noNoninteractiveTabindex: así se desplaza también con el teclado
    <div role="region" aria-label={tabla.etiqueta} tabIndex={0} className="overflow-x-auto">
      <table className="w-full min-w-2xl text-left text-base/snug [&_:is(td,th)]:py-3 [&_:is(td,th)]:pr-4 [&_:is(td,th)]:align-top">
        <thead className="border-tinta border-b-2">
          <tr>
            {[tabla.nombre, tabla.tipo, tabla.para, tabla.duracion].map(titulo => (
              <th key={titulo} scope="col">
                {titulo}
              </th>
            ))}
          </tr>
        </thead>
        <tbody className="divide-y divide-tinta/15">
          {filas.map(({ nombre, tipo, para, dura }) => (
            <tr key={nombre}>
              <th scope="row" className="font-mono text-[0.9375rem]">
                {nombre}
              </th>
              <td>{tipo}</td>
              <td>{para}</td>
              <td>{dura}</td>
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  )
}
