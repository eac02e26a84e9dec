/** Dónde vive la sala, sin protocolo ni camino: lo que alguien teclea de pie en la última fila. */
export const direccionSala = (urlUnirse: string) =>
  URL.canParse(urlUnirse) ? new URL(urlUnirse).host : urlUnirse

/** Las seis cifras, de tres en tres; en voz alta, una a una. */
export const CodigoSala = ({ pin }: { pin: string }) => (
  <>
    <span aria-hidden="true">
      {pin.slice(0, 3)}&nbsp;{pin.slice(3)}
    </span>
    <span className="sr-only">{[...pin].join(' ')}</span>
  </>
)
