/** Un certificado de «localhost» recién hecho: ninguna clave vive junto al código, ni hace falta más que Node. */
import { generateKeyPairSync, sign } from 'node:crypto'

/** Un trozo de DER, el formato en que se escriben los certificados: clase, largo y contenido. */
function der(clase: number, ...partes: (Buffer | string)[]): Buffer {
  const dentro = Buffer.concat(partes.map(p => (typeof p === 'string' ? Buffer.from(p) : p)))
  const { length } = dentro
  const largo = length < 128 ? [length] : length < 256 ? [0x81, length] : [0x82, length >> 8, length & 255]
  return Buffer.concat([Buffer.from([clase, ...largo]), dentro])
}
const lista = (...partes: Buffer[]) => der(0x30, ...partes)
const id = (hex: string) => der(0x06, Buffer.from(hex, 'hex'))
const numero = (n: number) => der(0x02, Buffer.from([n]))

export function crearCertificado(): { cert: string; key: string } {
  const { publicKey, privateKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' })
  const ecdsaConSha256 = lista(id('2a8648ce3d040302'))
  const nombre = lista(der(0x31, lista(id('550403'), der(0x0c, 'localhost'))))
  const nombres = lista(der(0x82, 'localhost'), der(0x87, Buffer.from([127, 0, 0, 1])))
  const datos = lista(
    der(0xa0, numero(2)),
    numero(1),
    ecdsaConSha256,
    nombre,
    lista(der(0x17, '250101000000Z'), der(0x17, '491231235959Z')),
    nombre,
    publicKey.export({ type: 'spki', format: 'der' }),
    der(0xa3, lista(lista(id('551d11'), der(0x04, nombres)))),
  )
  const firma = der(0x03, Buffer.from([0]), sign('sha256', datos, privateKey))
  const cert = lista(datos, ecdsaConSha256, firma).toString('base64')
  return {
    cert: `-----BEGIN CERTIFICATE-----\n${cert.replace(/.{64}/g, '$&\n')}\n-----END CERTIFICATE-----\n`,
    key: privateKey.export({ type: 'pkcs8', format: 'pem' }) as string,
  }
}
