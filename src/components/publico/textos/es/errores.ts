/** La página que no existe y la que no se ha podido dibujar. */
export const errores = {
  noEncontrada: {
    meta: 'Página no encontrada · Velmot',
    etiqueta: 'Error 404',
    titulo: 'Esta página se ha perdido por el camino',
    texto:
      'Puede que el enlace esté mal escrito o que la página ya no exista. Vuelve a la portada o busca en la ayuda.',
    inicio: 'Volver a la portada',
    ayuda: 'Ir a la ayuda',
  },
  fallo: {
    etiqueta: 'Algo ha fallado',
    titulo: 'Vaya, esto no ha salido bien',
    texto:
      'Ha habido un problema al cargar la página. Inténtalo otra vez; si sigue pasando, vuelve a la portada.',
    reintentar: 'Intentar de nuevo',
    inicio: 'Volver a la portada',
  },
}
