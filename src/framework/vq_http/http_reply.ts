import type { PlatformHttpReply } from '#/platform/http.ts'

/** A complete reply of a server. */
export class HttpReply {
  readonly statusCode: number
  /** The text behind the status code, such as "Not Found". HTTP/2 has none. */
  readonly reasonPhrase: string
  /** The names are in lower case. Several values of a header are joined by a comma. */
  readonly headers: Readonly<Record<string, string>>
  readonly bodyBytes: Uint8Array<ArrayBuffer>
  /**
   * An error that an interceptor has found in the reply, when the server has refused the request. Methods that read the
   * reply throw it, unless they can read the refusal themselves.
   */
  refusal?: Error
  private text: string | undefined

  constructor({ statusCode, reasonPhrase, headers, body }: PlatformHttpReply) {
    this.statusCode = statusCode
    this.reasonPhrase = reasonPhrase
    this.headers = headers
    this.bodyBytes = body
  }

  /** The body as a text, decoded by the charset in its header. Throws if the bytes are invalid there. */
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

/** Gives no decoder for ISO-8859-1 and for unknown charsets. These texts are decoded byte by byte. */
function decoderFor(charset: string): TextDecoder | undefined {
  try {
    const decoder = new TextDecoder(charset, { fatal: true })
    // For ISO-8859-1, browsers use Windows-1252, which differs in some characters.
    return decoder.encoding === 'windows-1252' ? undefined : decoder
  } catch {
    return undefined
  }
}
