import { COLORES_BASE } from './paleta'

/** Dónde está una pieza, cuánto ha girado y cuánto mide. */
interface Lugar {
  x: number
  y: number
  giro: number
  t: number
}

/** Pinta las piezas de una celebración; cada forma se prepara una sola vez. */
export class Pincel {
  private formas = new Map<string, Path2D>()
  private ctx: CanvasRenderingContext2D
  private borde: number
  private trazo = 1

  constructor(ctx: CanvasRenderingContext2D, borde: number) {
    this.ctx = ctx
    this.borde = borde
  }

  /** Lo que no cambia de una pieza a otra; hay que repetirlo cada vez que el lienzo cambia de tamaño. */
  preparar() {
    Object.assign(this.ctx, {
      lineJoin: 'round',
      lineCap: 'round',
      font: 'bold 9px system-ui, sans-serif',
      textAlign: 'center',
      textBaseline: 'middle',
    })
  }

  /** Lleva el origen a la pieza; el contorno mide lo mismo sea cual sea su tamaño. */
  colocar({ x, y, giro, t }: Lugar, [sx, sy]: [number, number]) {
    const [e, c, s] = [t / 24, Math.cos(giro), Math.sin(giro)]
    this.ctx.setTransform(c * sx * e, s * sx * e, -s * sy * e, c * sy * e, x, y)
    this.trazo = this.borde / e
  }

  private forma(d: string) {
    let forma = this.formas.get(d)
    if (!forma) {
      forma = new Path2D(d)
      this.formas.set(d, forma)
    }
    return forma
  }
  rellenar(d: string, color: string) {
    this.ctx.fillStyle = color
    this.ctx.fill(this.forma(d))
  }
  trazar(d: string, color: string = COLORES_BASE.tinta, grosor = 1) {
    this.ctx.strokeStyle = color
    this.ctx.lineWidth = this.trazo * grosor
    this.ctx.stroke(this.forma(d))
  }
  /** Rellena y perfila en tinta. */
  pegatina(d: string, color: string) {
    this.rellenar(d, color)
    this.trazar(d)
  }
  letra(letra: string) {
    this.ctx.fillStyle = COLORES_BASE.tinta
    this.ctx.fillText(letra, 0, 0.5)
  }
}
