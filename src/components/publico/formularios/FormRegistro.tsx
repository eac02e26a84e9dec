'use client'
import { type FormEvent, type ReactNode, useRef, useSyncExternalStore } from 'react'
import { MIN_CONTRASENA, PLANES } from '#shared/cuentas'
import { normalizarCodigo } from '#shared/promos'
import type { ReferidoGuardado } from '#shared/referidos'
import { Boton } from '@/components/ui/Boton'
import { ErrorApi, pedirApi } from '../api'
import { rellenar } from '../configIdiomas'
import { ENLACE } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { useRuta, useTextos } from '../idioma'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import { leerRefGuardado } from '../referido'
import { interpolarNodos } from '../TextoRico'
import { BloquePromo } from './BloquePromo'
import {
  CampoContrasena,
  CampoCorreo,
  CampoTexto,
  CasillaVerificacion,
  MarcoFormulario,
  ResumenErrores,
} from './Campos'
import { conDestino, type Destino } from './destino'
import { EleccionUso } from './EleccionUso'
import { falloCorreo, requisitosContrasena } from './requisitos'
import { escritoEn, FORMULARIO, useEscrito, useFormulario } from './useFormulario'
import { usePromo } from './usePromo'

/** Los planes que se eligen solos: el gratis ya se tiene, y el de empresa se pide. */
const planElegido = (id: string | undefined) =>
  PLANES.find(p => p.id === id && p.id !== 'gratis' && p.id !== 'empresa')

/** Quién trajo a esta visita, como texto, para compararlo. Solo lo sabe el navegador. */
function leerReferido(): string {
  const codigo = normalizarCodigo(new URLSearchParams(location.search).get('ref'))
  return JSON.stringify(leerRefGuardado() ?? (codigo ? { codigo, nombre: '', fecha: '' } : null))
}
const sinAvisos = () => () => {}
const useReferido = (): ReferidoGuardado | null =>
  JSON.parse(useSyncExternalStore(sinAvisos, leerReferido, () => 'null'))

export function FormRegistro({ volver, plan: idPlan }: Destino) {
  const { cuentas } = useTextos()
  const { registro: t, campos, validacion, contrasena, errores: fallosApi } = cuentas
  const ruta = useRuta()
  const referido = useReferido()
  const plan = planElegido(idPlan)
  const destino = { volver, plan: plan?.id }

  const { errores, setErrores, enviando, resumen, ...formulario } = useFormulario()
  const [escrito, alEscribir] = useEscrito()
  const promo = usePromo(error => formulario.explicar(error, t.fallo))
  const campoPromo = useRef<HTMLInputElement>(null)

  const leer = (de: Record<string, string>) => {
    const { name = '', email = '', 'new-password': clave = '', promo } = de
    const [minimo, mezcla, distinta] = requisitosContrasena(clave, contrasena, [
      name,
      email.split('@')[0] ?? '',
    ])
    return {
      nombre: name.trim(),
      correo: email.trim(),
      clave,
      promo: promo?.trim(),
      minimo,
      mezcla,
      distinta,
    }
  }

  async function alAplicar() {
    const { promo: codigo, correo } = leer(escrito)
    const { error } = codigo ? await promo.comprobar(codigo, correo) : { error: t.promo.vacio }
    setErrores(antes => ({ ...antes, promo: error }))
    if (error) campoPromo.current?.focus()
  }

  async function alEnviar(e: FormEvent<HTMLFormElement>) {
    e.preventDefault()
    const datos = escritoEn(e.currentTarget)
    const { nombre, correo, clave, promo: codigo, minimo, distinta } = leer(datos)
    const valido = formulario.empezar({
      nombre: nombre ? '' : validacion.nombreVacio,
      correo: falloCorreo(correo, validacion.correoVacio, validacion.correoIncompleto),
      contrasena: minimo.ok ? (distinta.ok ? '' : validacion.contrasenaConDatos) : validacion.contrasenaCorta,
      'uso-educacion': datos.uso ? '' : validacion.usoVacio,
      terminos: datos.terminos ? '' : validacion.terminos,
    })
    if (!valido) return
    const comprobado = codigo ? await promo.comprobar(codigo, correo) : {}
    if (comprobado.error) return formulario.rechazar({ promo: comprobado.error })
    try {
      await pedirApi('/cuenta/registro', 'POST', {
        nombre,
        correo,
        contrasena: clave,
        uso: datos.uso,
        aceptaTerminos: true,
        ...(referido && { ref: referido.codigo }),
        ...(comprobado.codigo && { promo: comprobado.codigo }),
      })
      location.replace(conDestino(ruta('/bienvenida'), destino))
    } catch (error) {
      alFallar(error)
    }
  }

  function alFallar(error: unknown) {
    const codigo = error instanceof ErrorApi ? error.codigo : ''
    if (codigo === 'correo_en_uso') return formulario.rechazar({ correo: fallosApi.correo_en_uso })
    if (!codigo.startsWith('promo_')) return formulario.rechazar({}, formulario.explicar(error, t.fallo))
    promo.olvidar()
    formulario.rechazar({ promo: promo.textoRechazo(codigo) })
  }

  const { minimo, mezcla, distinta } = leer(escrito)
  return (
    <MarcoFormulario
      titulo={t.titulo}
      subtitulo={
        plan
          ? interpolarNodos(t.planElegido, { plan: <strong>{cuentas.planes[plan.id]}</strong> })
          : t.subtitulo
      }
      pie={
        <>
          {t.conCuenta}{' '}
          <EnlaceWeb href={conDestino('/entrar', destino)} className={ENLACE}>
            {t.entrar}
          </EnlaceWeb>
        </>
      }
    >
      {referido?.nombre && (
        <p className="flex items-center gap-2 self-start rounded-full bg-menta-claro px-4 py-2 font-semibold">
          <IconoWeb nombre="equipo" className="size-5" />
          {rellenar(t.recomendado, { nombre: referido.nombre })}
        </p>
      )}
      <form {...FORMULARIO} {...alEscribir} onSubmit={alEnviar}>
        <ResumenErrores
          {...resumen}
          etiquetas={{ ...campos, 'uso-educacion': campos.uso, promo: t.promo.etiqueta }}
        />
        <CampoTexto
          id="nombre"
          etiqueta={campos.nombre}
          error={errores.nombre}
          name="name"
          autoComplete="name"
          required
        />
        <CampoCorreo error={errores.correo} autoComplete="email" />
        <CampoContrasena
          id="contrasena"
          etiqueta={campos.contrasena}
          error={errores.contrasena}
          requisitos={[minimo, mezcla, distinta]}
          name="new-password"
          autoComplete="new-password"
          minLength={MIN_CONTRASENA}
          required
        />
        <EleccionUso error={errores['uso-educacion']} />
        <BloquePromo
          campo={campoPromo}
          error={errores.promo}
          valida={promo.valida}
          comprobando={promo.comprobando}
          alCambiar={promo.olvidar}
          alAplicar={alAplicar}
          alQuitar={() => {
            promo.olvidar()
            setErrores(({ promo: _, ...resto }) => resto)
          }}
        />
        <CasillaVerificacion id="terminos" name="terminos" error={errores.terminos} required>
          {interpolarNodos(t.acepta, {
            terminos: <EnlaceAparte href="/legal/terminos">{t.terminos}</EnlaceAparte>,
            privacidad: <EnlaceAparte href="/legal/privacidad">{t.privacidad}</EnlaceAparte>,
          })}
        </CasillaVerificacion>
        <Boton tamano="lg" cargando={enviando} className="w-full">
          {enviando ? t.enviando : t.enviar}
        </Boton>
        <p className="text-balance text-center text-sm text-tinta-suave">{t.nota}</p>
      </form>
    </MarcoFormulario>
  )
}

/** En otra pestaña, para no perder lo escrito. */
function EnlaceAparte({ href, children }: { href: string; children: ReactNode }) {
  const ruta = useRuta()
  return (
    <a href={ruta(href)} target="_blank" rel="noopener" className={ENLACE}>
      {children}
      <span className="sr-only">{useTextos().cuentas.nuevaPestana}</span>
    </a>
  )
}
