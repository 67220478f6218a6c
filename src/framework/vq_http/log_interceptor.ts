/*
 * Prints a request, passes it on, then prints the reply and returns it unchanged. Each block of
 * lines goes through `print`, which masks secrets in addresses. That step looks for a name
 * followed by "=" or its encoded form, so it misses "name: value" lines and JSON. The helpers for
 * headers, forms and replies therefore mask by name before.
 */
import type {
  HttpBody,
  HttpRequestMessage,
  IHttpMessageInterceptor,
  IHttpMessageInvocation,
} from '#/framework/vq_http/http_message.ts'
import type { HttpReply } from '#/framework/vq_http/http_reply.ts'
import { isSecretName, mask, maskSecrets } from '#/framework/vq_http/mask.ts'
import { presentFields } from '#/framework/vq_http/uri.ts'

/** Logs all requests and successful replies. A release doesn't log their bodies, which contain personal data. */
export class LogInterceptor implements IHttpMessageInterceptor {
  private readonly printsBodies: boolean

  constructor(printsBodies: boolean) {
    this.printsBodies = printsBodies
  }

  async send(message: HttpRequestMessage, invocation: IHttpMessageInvocation): Promise<HttpReply> {
    const { uri, method, headers, body } = message
    print([
      '*** Request ***',
      `uri: ${uri}`,
      `method: HttpMethod.${method.toLowerCase()}`,
      ...headerLines(headers),
      ...(this.printsBodies && body ? ['body:', formText(body)] : []),
    ])
    // If this throws, the second block is skipped and the log holds the request alone.
    const reply = await invocation.send(message)
    print([
      '*** Response ***',
      `uri: ${uri}`,
      `statusCode: ${reply.statusCode}`,
      ...headerLines(reply.headers),
      ...(this.printsBodies ? ['Response Text:', replyText(reply)] : []),
    ])
    return reply
  }
}

const print = (lines: string[]) => console.log(maskSecrets(`${lines.join('\n')}\n`))

function headerLines(headers: Readonly<Record<string, string>>): string[] {
  // The pattern fits both `cookie` and `set-cookie`.
  const lines = Object.entries(headers).map(
    ([name, value]) => ` ${name}: ${/cookie$/i.test(name) ? mask : value}`,
  )
  return ['headers:', ...lines]
}

function formText(body: HttpBody): string {
  if (body instanceof Uint8Array) return `[${body.join(', ')}]`
  const fields = presentFields(body).map(([name, value]) => `${name}: ${isSecretName(name) ? mask : value}`)
  return `{${fields.join(', ')}}`
}

function replyText(reply: HttpReply): string {
  try {
    // Text that doesn't start with a bracket is no JSON to parse and is logged as it came.
    if (!/^[{[]/.test(reply.body)) return reply.body
    // `JSON.stringify` calls this for nested values too. Empty values such as null or "" stay
    // visible.
    const hideSecrets = (name: string, value: unknown) => (isSecretName(name) && value ? mask : value)
    return JSON.stringify(JSON.parse(reply.body), hideSecrets, 2)
  } catch (error) {
    // A body that can't be decoded or parsed must not make the request fail.
    return String(error)
  }
}
