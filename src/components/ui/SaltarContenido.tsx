/** Lo primero de la página para quien la recorre con el teclado; los demás no lo ven. */
export const SaltarContenido = ({ children = 'Saltar al contenido' }: { children?: string }) => (
  <a
    href="#contenido"
    className="sr-only focus:not-sr-only focus:fixed focus:top-3 focus:left-3 focus:z-50 focus:rounded-boton focus:bg-primario focus:px-5 focus:py-3 focus:font-semibold focus:text-papel"
  >
    {children}
  </a>
)
