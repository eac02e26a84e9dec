'use client'
import { Users } from 'lucide-react'
import { type ReactNode, useRef } from 'react'
import { MIN_CONTRASENA } from '#shared/cuentas'
import { interpolarNodos, rellenar } from '@/components/comun/rellenar'
import { ErrorApi, pedirApi } from '../api'
import { ENLACE } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { useRuta, useTextos } from '../idioma'
import { useReferido } from '../referido'
import { BloquePromo } from './BloquePromo'
import { CampoContrasena, CampoCorreo, CamposJuntos, CampoTexto, CasillaVerificacion } from './Campos'
import { CampoUso } from './CampoUso'
import { conDestino, destinoTrasRegistro, planElegido } from './destino'
import { Desvio, Formulario, MarcoFormulario } from './Formulario'
import { falloCorreo, requisitosContrasena } from './requisitos'
import { useDestino } from './useDestino'
import { type Escrito, useEscrito, useFormulario } from './useFormulario'
import { usePromo } from './usePromo'

/**
 * Creates an account, with an optional promo code and referral, and then leaves for the address
 * that matches the chosen plan. What is typed is mirrored in state to feed the live password
 * requirements and the promo check, while submitting works on the data the form hands over; both
 * go through the same reader. Submitting runs in a fixed order: field checks, promo check, account
 * request. Server failures are sorted into an email error, a promo error or a general message.
 */
export function FormRegistro() {
  const { cuentas } = useTextos()
  const { registro: t, campos, validacion, contrasena, errores: fallosApi } = cuentas
  const ruta = useRuta()
  const referido = useReferido()
  const { volver, plan: pedido } = useDestino()
  const plan = planElegido(pedido)
  // Rebuilt with the plan that planElegido returned instead of the one requested, so the sign-in
  // link and the final redirect agree with the plan named in the subtitle.
  const destino = { volver, plan }

  const { errores, setErrores, estado, ...formulario } = useFormulario()
  const [escrito, alEscribir] = useEscrito()
  // The hook gets its way of wording failures from here, so a failed promo check reads like any
  // other failure of this form.
  const promo = usePromo(error => formulario.explicar(error, t.fallo))
  const campoPromo = useRef<HTMLInputElement>(null)

  // The defaults cover fields not yet written and the promo field, which is absent while its block
  // is closed. Inside this function promo is the typed text, not the hook's object. The password
  // is not trimmed; it is measured against the name and the part of the email before the @.
  const leer = ({ name = '', email = '', 'new-password': clave = '', promo = '' }: Escrito) => ({
    nombre: name.trim(),
    correo: email.trim(),
    clave,
    codigo: promo.trim(),
    requisitos: requisitosContrasena(clave, contrasena, [name, email.split('@')[0] ?? '']),
  })

  // Reads the mirrored text because applying a code does not submit the form, so there is no
  // submitted data to use.
  async function alAplicar() {
    const { codigo, correo } = leer(escrito)
    const { error } = codigo ? await promo.comprobar(codigo, correo) : { error: t.promo.vacio }
    // Replaces only the promo entry and keeps the errors of the other fields. A successful check
    // overwrites an earlier promo error in the same step.
    setErrores(antes => ({ ...antes, promo: error }))
    if (error) campoPromo.current?.focus()
  }

  async function alEnviar(datos: Escrito) {
    const { nombre, correo, clave, codigo, requisitos } = leer(datos)
    // Relies on the order in which requisitosContrasena returns its rules: the first is the length
    // and the third the likeness to the person's own data. The second is skipped here, so it
    // appears in the list but does not block the form.
    const [minimo, , distinta] = requisitos
    const conDatos = distinta.ok ? '' : validacion.contrasenaConDatos
    // The keys match the ids of the fields and those in etiquetas; the use goes under its first
    // option. Length comes before likeness: a short password that contains the name gets only
    // contrasenaCorta, and a long enough one gets contrasenaConDatos.
    const valido = formulario.empezar({
      nombre: nombre ? '' : validacion.nombreVacio,
      correo: falloCorreo(correo, validacion.correoVacio, validacion.correoIncompleto),
      contrasena: minimo.ok ? conDatos : validacion.contrasenaCorta,
      'uso-educacion': datos.uso ? '' : validacion.usoVacio,
      terminos: datos.terminos ? '' : validacion.terminos,
    })
    if (!valido) return
    // Checked again even if it was applied before, as the code may have been typed without
    // applying it or the email changed since. It comes before the account request, so a rejected
    // code stops the form while no account has been created.
    const comprobado = await promo.comprobar(codigo, correo)
    if (comprobado.error) return formulario.rechazar({ promo: comprobado.error })
    try {
      // aceptaTerminos can be a fixed true because the checks above do not pass without the box
      // ticked. ref and promo are left out of the body altogether when there is none.
      await pedirApi('/cuenta/registro', 'POST', {
        nombre,
        correo,
        contrasena: clave,
        uso: datos.uso,
        aceptaTerminos: true,
        ...(referido && { ref: referido.codigo }),
        ...(comprobado.codigo && { promo: comprobado.codigo }),
      })
      // replace drops the form from the history, so going back does not return to a registration
      // already completed.
      location.replace(ruta(destinoTrasRegistro(destino)))
    } catch (error) {
      alFallar(error)
    }
  }

  // Anything that is not an ErrorApi gets an empty code, which matches neither special case and
  // ends as a general message. A code starting with 'promo_' means the server turned down a promo
  // that had passed the earlier check.
  function alFallar(error: unknown) {
    const codigo = error instanceof ErrorApi ? error.codigo : ''
    if (codigo === 'correo_en_uso') return formulario.rechazar({ correo: fallosApi.correo_en_uso })
    if (!codigo.startsWith('promo_')) return formulario.rechazar({}, formulario.explicar(error, t.fallo))
    // Forgets the accepted result before showing the rejection, or the discount would still be
    // announced next to its error.
    promo.olvidar()
    formulario.rechazar({ promo: promo.textoRechazo(codigo) })
  }

  return (
    <MarcoFormulario
      doble
      titulo={t.titulo}
      subtitulo={
        plan ? interpolarNodos(t.planElegido, { plan: <strong>{cuentas.planes[plan]}</strong> }) : t.subtitulo
      }
      pie={
        <Desvio pregunta={t.conCuenta} href={conDestino('/entrar', destino)}>
          {t.entrar}
        </Desvio>
      }
    >
      <Formulario
        {...alEscribir}
        estado={estado}
        etiquetas={{ ...campos, 'uso-educacion': campos.uso, promo: t.promo.etiqueta }}
        textos={t}
        alEnviar={alEnviar}
        primero={
          <div className="flex flex-col gap-4">
            {referido?.nombre && (
              <p className="flex items-center gap-2 self-start rounded-full bg-menta-claro px-4 py-2 font-semibold">
                <IconoWeb icono={Users} className="size-5" />
                {rellenar(t.recomendado, { nombre: referido.nombre })}
              </p>
            )}
            <CamposJuntos>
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
                requisitos={leer(escrito).requisitos}
                name="new-password"
                autoComplete="new-password"
                minLength={MIN_CONTRASENA}
                required
              />
            </CamposJuntos>
          </div>
        }
      >
        <CampoUso error={errores['uso-educacion']} />
        <BloquePromo
          campo={campoPromo}
          error={errores.promo}
          valida={promo.valida}
          comprobando={promo.comprobando}
          alCambiar={promo.olvidar}
          alAplicar={alAplicar}
          alQuitar={() => {
            promo.olvidar()
            // Takes the key out instead of emptying it, and leaves the errors of the other fields
            // as they were.
            setErrores(({ promo: _, ...resto }) => resto)
          }}
        />
        <CasillaVerificacion id="terminos" name="terminos" error={errores.terminos} required>
          {interpolarNodos(t.acepta, {
            terminos: <EnlaceAparte href="/legal/terminos">{t.terminos}</EnlaceAparte>,
            privacidad: <EnlaceAparte href="/legal/privacidad">{t.privacidad}</EnlaceAparte>,
          })}
        </CasillaVerificacion>
      </Formulario>
    </MarcoFormulario>
  )
}

/** En otra pestaña, para no perder lo escrito. */
function EnlaceAparte({ href, children }: { href: string; children: ReactNode }) {
  // Links inside the label of the terms box pass through here. The hidden text tells screen reader
  // users that a new tab will open.
  const ruta = useRuta()
  const { nuevaPestana } = useTextos().cuentas
  return (
    <a href={ruta(href)} target="_blank" rel="noopener" className={ENLACE}>
      {children}
      <span className="sr-only">{nuevaPestana}</span>
    </a>
  )
}
