import { hmac } from '@noble/hashes/hmac.js'
import { sha256 } from '@noble/hashes/sha2.js'
import { buildSettings } from '#/core/config/build_settings.ts'
import { Base64Utils } from '#/framework/vq/value_ext.ts'

const validSeconds = 60
const toUrlForm = (base64: string) => base64.replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '')

export const JwtHelper = {
  /**
   * Creates the token for the chat's connection. It is valid for a minute. `now` must be the servers' time, because the
   * phone's clock may be minutes off.
   */
  generateMatchChatToken(url: string, userId: number | undefined, now: Date): string {
    const iat = Math.floor(now.getTime() / 1000)
    const claims = { iss: 'kairon', iat, exp: iat + validSeconds, userid: userId, url }
    const content = [{ alg: 'HS256', typ: 'JWT' }, claims]
      .map((part) => toUrlForm(Base64Utils.encode(JSON.stringify(part))))
      .join('.')
    const encoder = new TextEncoder()
    const signature = hmac(sha256, encoder.encode(buildSettings.chatKey), encoder.encode(content))
    return `${content}.${toUrlForm(Base64Utils.encodeBytes(signature))}`
  },
}
