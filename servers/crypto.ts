import { constants, createHash, createHmac, createSign, privateDecrypt } from 'node:crypto'
import { privateKeyPem } from './private_key.ts'

/** Decrypts what the app encrypted with its public key. Gives nothing for any other text. */
export function decrypt(base64: string): string | undefined {
  try {
    // Node refuses to remove PKCS #1 v1.5 padding by itself: 0, 2, random bytes, 0, text.
    const block = privateDecrypt(
      { key: privateKeyPem, padding: constants.RSA_NO_PADDING },
      Buffer.from(base64, 'base64'),
    )
    const end = block.indexOf(0, 2)
    return block[0] === 0 && block[1] === 2 && end > 0 ? block.toString('utf8', end + 1) : undefined
  } catch {
    return undefined
  }
}

/** The signature of exactly these bytes: PKCS #1 v1.5 with SHA-1. */
export const sign = (data: Uint8Array): Uint8Array => createSign('RSA-SHA1').update(data).sign(privateKeyPem)

/** The claims of a JSON Web Token. There are none if its signature by HMAC-SHA-256 doesn't fit this key. */
export function claimsOf(token: string, key: string): Readonly<Record<string, unknown>> | undefined {
  const [header = '', claims = '', signature] = token.split('.')
  const expected = createHmac('sha256', key).update(`${header}.${claims}`).digest('base64url')
  return signature === expected ? JSON.parse(Buffer.from(claims, 'base64url').toString()) : undefined
}

export const md5 = (text: string): string => createHash('md5').update(text).digest('hex')
