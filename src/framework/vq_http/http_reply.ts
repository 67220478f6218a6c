import type { PlatformHttpReply } from '#/platform/http.ts'

/** A reply, read whole. */
export class HttpReply {
  readonly statusCode: number
  /** Empty with HTTP/2. */
  readonly reasonPhrase: string
  /** By lower-case name; several values of one header are joined by a comma. */
  readonly headers: Readonly<Record<string, string>>
  readonly bodyBytes: Uint8Array<ArrayBuffer>
  /**
   * Set by an interceptor that has found a refusal in the reply. Readers throw it, unless they can read the refusal
   * themselves.
   */
  refusal?: Error
  private text: string | undefined

  constructor({ statusCode, reasonPhrase, headers, body }: PlatformHttpReply) {
    this.statusCode = statusCode
    this.reasonPhrase = reasonPhrase
    this.headers = headers
    this.bodyBytes = body
  }

  /** The body in the charset that it declares. Throws where the bytes don't fit it. */
  get body(): string {
    this.text ??= decodeBody(this.bodyBytes, this.headers['content-type'] ?? '')
    return this.text
  }
}

function decodeBody(bytes: Uint8Array, contentType: string): string {
  const isJson = /^\s*application\/([\w.-]+\+)?json\b/i.test(contentType)
  const charset =
    /;\s*charset\s*=\s*"?([^\s;"]+)/i.exec(contentType)?.[1] ?? (isJson ? 'utf-8' : 'iso-8859-1')
  const decoder = decoderFor(charset)
  if (decoder) return decoder.decode(bytes)
  let text = ''
  for (const byte of bytes) text += String.fromCharCode(byte)
  return text
}

/** Nothing for ISO-8859-1, which also stands in for an unknown charset. */
function decoderFor(charset: string): TextDecoder | undefined {
  try {
    const decoder = new TextDecoder(charset, { fatal: true })
    // Browsers take ISO-8859-1 for this charset, which has other characters in places.
    return decoder.encoding === 'windows-1252' ? undefined : decoder
  } catch {
    return undefined
  }
}
