/** La misma ruta, con la carpeta que se tiene abierta: lo que se crea con ella nace dentro. */
export function conCarpetaAbierta(ruta: string): string {
  const carpeta = new URLSearchParams(location.search).get('carpeta')
  return carpeta ? `${ruta}?carpeta=${encodeURIComponent(carpeta)}` : ruta
}
