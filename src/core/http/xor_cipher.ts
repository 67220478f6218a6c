import { buildSettings } from '#/core/config/build_settings.ts'

export const XorCipher = {
  /** Decrypts the bytes. The same operation also encrypts them. */
  decrypt(bytes: Uint8Array): Uint8Array<ArrayBuffer> {
    const key = new TextEncoder().encode(buildSettings.xorKey)
    return Uint8Array.from(bytes, (byte, index) => byte ^ key[index % key.length]!)
  },
}
