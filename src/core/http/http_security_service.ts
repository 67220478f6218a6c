import { buildSettings } from '#/core/config/build_settings.ts'
import { Base64Utils } from '#/framework/vq/value_ext.ts'

/** Encrypts texts and checks signatures with the public key of this build. */
export const HttpSecurityService = {
  /** Encrypts a text with RSA and returns it as Base64. Throws if the text is longer than 117 bytes. */
  async encrypt(text: string): Promise<string> {
    // Browsers don't support the PKCS #1 v1.5 encryption that the servers expect. The library for it is large and
    // rarely needed, so it is loaded here.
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
