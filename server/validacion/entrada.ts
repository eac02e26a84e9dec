/** El formulario de entrada a la sala: cómo se guarda y cómo se comprueba lo que cada persona contesta. */
import { type CampoEntrada, type DatosEntrada, MAX_TEXTO_ENTRADA, OPCIONES_GENERO } from '#shared/entrada'
import { campoPropio, esRegistro, textoLimpio } from '#shared/textos'
import { ErrorValidacion } from '../errores'
import { contieneMalsonante } from '../seguro/malsonantes'
import { esFinito } from './numeros'

/** Los datos de quien entra, por id de campo; lo que dejó vacío no está. */
export function validarDatosEntrada(campos: CampoEntrada[] | undefined, datos: unknown): DatosEntrada {
  const dados = esRegistro(datos) ? datos : {}
  const leidos = (campos ?? []).flatMap(campo => {
    const dado = campoPropio(dados, campo.id)
    const valor = textoLimpio(esFinito(dado) ? String(dado) : dado)
    const fallar = (motivo: string) => {
      throw new ErrorValidacion(`«${campo.etiqueta}»: ${motivo}`)
    }
    if (valor) return [[campo.id, leerValor(campo, valor, fallar)]]
    return campo.obligatorio ? fallar('este campo es obligatorio.') : []
  })
  return Object.fromEntries(leidos)
}

function leerValor(campo: CampoEntrada, valor: string, fallar: (motivo: string) => never): string {
  switch (campo.tipo) {
    case 'texto':
      if (valor.length > MAX_TEXTO_ENTRADA) fallar(`escribe como mucho ${MAX_TEXTO_ENTRADA} caracteres.`)
      if (contieneMalsonante(valor)) fallar('ese texto no vale aquí.')
      return valor
    case 'numero':
      if (valor.length > 20 || !/^-?\d+([.,]\d+)?$/.test(valor)) fallar('escribe un número.')
      return valor.replace(',', '.')
    case 'email':
      if (valor.length > 254 || !/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(valor))
        fallar('escribe un correo válido (nombre@ejemplo.com).')
      return valor
    case 'fecha':
      if (!esFecha(valor)) fallar('escribe una fecha válida (AAAA-MM-DD).')
      return valor
    case 'pais':
      if (!/^[A-Z]{2}$/.test(valor)) fallar('elige un país de la lista.')
      return valor
    case 'genero':
      return OPCIONES_GENERO.find(g => g === valor) ?? fallar('elige una de las opciones.')
    case 'lista': {
      const { opciones = [], traducciones = {} } = campo
      // Quien la vio traducida también contesta la opción de siempre: la que ocupa el mismo sitio.
      const listas = [opciones, ...Object.values(traducciones).map(t => t.opciones ?? [])]
      const sitio = listas.map(l => l.indexOf(valor)).find(i => i >= 0) ?? -1
      return opciones[sitio] ?? fallar('elige una de las opciones.')
    }
  }
}

/** A mano: `Date` toma el año 50 por 1950 y pasa el 30 de febrero a marzo. */
function esFecha(texto: string): boolean {
  const [, ano, mes, dia] = (/^(\d{4})-(\d\d)-(\d\d)$/.exec(texto) ?? []).map(Number)
  if (!ano || !mes || !dia) return false
  const bisiesto = (ano % 4 === 0 && ano % 100 !== 0) || ano % 400 === 0
  const dias = [31, bisiesto ? 29 : 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31]
  return dia <= (dias[mes - 1] ?? 0)
}
