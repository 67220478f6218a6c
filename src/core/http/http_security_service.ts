import { buildSettings } from '#/core/config/build_settings.ts'
import { Base64Utils } from '#/framework/vq/value_ext.ts'

/** Works with the public key of the build. */
export const HttpSecurityService = {
  /** Base64 of one RSA block. A text of more than 117 bytes doesn't fit and throws. */
  async encrypt(text: string): Promise<string> {
    // Browsers can't encrypt for servers that expect PKCS #1 v1.5; the library is large and seldom needed.
    const { default: forge } = await import('node-forge')
    const key = forge.pki.publicKeyFromPem(buildSettings.rsaPublicKey)
    return forge.util.encode64(key.encrypt(forge.util.encodeUtf8(text), 'RSAES-PKCS1-V1_5'))
  },

  async verifySignature(data: Uint8Array, signature: Uint8Array): Promise<boolean> {
    const algorithm = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-1' }
    const spki = Base64Utils.decodeBytes(buildSettings.rsaPublicKey.replace(/-----[^-]+-----|\s/g, ''))
    const key = await crypto.subtle.importKey('spki', spki, algorithm, false, ['verify'])
    return crypto.subtle.verify(algorithm, key, new Uint8Array(signature), new Uint8Array(data))
  },
}
