/** Las órdenes de quien presenta: de la sala al podio, diapositiva a diapositiva. */
import type { Sesion } from './sesion'

export declare function empezar(s: Sesion): void
export declare function siguiente(s: Sesion): void
export declare function anterior(s: Sesion): void
export declare function ir(s: Sesion, indice: unknown): void
export declare function revelar(s: Sesion): void
export declare function terminar(s: Sesion): void
