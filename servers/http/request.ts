import type { IncomingMessage } from 'node:http'
import type { User } from '../accounts.ts'
import type { World } from '../world.ts'
import { type Reply, refusal } from './reply.ts'

type Fields = Readonly<Partial<Record<string, string>>>

export interface ServerRequest {
  /** The path as sent, without the host type. */
  readonly path: string
  /** The ":name" pieces of the endpoint's path. */
  readonly params: Fields
  readonly query: Fields
  /** The text fields of a form, urlencoded or multipart. */
  readonly form: Fields
  /** The files of a multipart form. */
  readonly files: readonly { readonly field: string; readonly file: File }[]
  readonly body: Buffer
  readonly cookies: Fields
  readonly headers: IncomingMessage['headers']
  /** The user whose token the request carries. */
  readonly user: User | undefined
  /** Gives the user of the request. Without one, the request is refused and the app asks for a login. */
  readonly requireUser: () => User
}

/** Thrown inside an endpoint to answer the request at once. */
export class Refused extends Error {
  readonly reply: Reply

  constructor(reply: Reply) {
    super('Refused')
    this.reply = reply
  }
}

export interface Address {
  readonly path: string
  readonly params: Fields
  readonly query: URLSearchParams
}

function readCookies({ headers }: IncomingMessage): Fields {
  const text = String(headers['x-cookie'] ?? headers.cookie ?? '')
  return Object.fromEntries(
    text
      .split(/; */)
      .filter(Boolean)
      .map((pair) => [pair.slice(0, pair.indexOf('=')), pair.slice(pair.indexOf('=') + 1)]),
  )
}

export async function readRequest(
  incoming: IncomingMessage,
  address: Address,
  world: World,
): Promise<ServerRequest> {
  const chunks: Buffer[] = []
  for await (const chunk of incoming) chunks.push(chunk)
  const body = Buffer.concat(chunks)
  const type = incoming.headers['content-type'] ?? ''
  const form: Record<string, string> = {}
  const files: { field: string; file: File }[] = []
  if (/^(multipart\/form-data|application\/x-www-form-urlencoded)/i.test(type) && body.length > 0) {
    const data = await new Response(body, { headers: { 'content-type': type } }).formData()
    for (const [field, value] of data) {
      if (typeof value === 'string') form[field] = value
      else files.push({ field, file: value })
    }
  }
  return { ...requestWithoutBody(incoming, address, world), form, files, body }
}

export function requestWithoutBody(
  incoming: IncomingMessage,
  { path, params, query }: Address,
  { accounts }: World,
): ServerRequest {
  const token = query.get('app_token')
  const user = token ? accounts.userOf(token) : undefined
  return {
    path,
    params,
    query: Object.fromEntries(query),
    form: {},
    files: [],
    body: Buffer.alloc(0),
    cookies: readCookies(incoming),
    headers: incoming.headers,
    user,
    requireUser: () => {
      if (user) return user
      throw new Refused(refusal('请先登录', 'login'))
    },
  }
}
