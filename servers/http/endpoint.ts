import type { WebSocket } from 'ws'
import type { World } from '../world.ts'
import type { Reply } from './reply.ts'
import type { ServerRequest } from './request.ts'

/**
 * To add an endpoint, write a file `servers/endpoints/<area>.ts`; it is found by itself.
 *
 *     import { endpoints, get, post, socket } from '../http/endpoint.ts'
 *     import { envelope, message, result, text } from '../http/reply.ts'
 *
 *     export default endpoints(({ football, clock }) => {
 *       const notes = new Map<number, string>() // what the area keeps in memory
 *       return [
 *         get('txt', '/note/matches.txt', () => text(String(football.live(clock.now).length))),
 *         get('api', '/note/:id.html', ({ params }) => result(notes.get(Number(params.id)) ?? '')),
 *         post('api', '/note/Save', ({ form, requireUser }) => {
 *           notes.set(requireUser().userId, form.text ?? '') // refuses the login when nobody is logged in
 *           return result()
 *         }),
 *         get('api', '/note/Count', () => envelope(message([1, notes.size]))),
 *         socket('wss_liveroom', '/echo', ({ requireUser }) => {
 *           requireUser() // without a login, nobody connects
 *           return (connection) => connection.on('message', (data) => connection.send(data))
 *         }),
 *       ]
 *     })
 *
 * The first argument is the host type: the app reaches `/note/Save` of `api` at `/api/note/Save`. Paths ignore case;
 * names of parameters and form fields don't. `written` makes a message with the generated code of a `.proto` file, the
 * only thing of `src` that may be imported here. Edit and save: the servers start again at the next request.
 */
export const endpoints = (make: (world: World) => Endpoint[]): ((world: World) => Endpoint[]) => make

export const hostTypes = [
  'apk',
  'app',
  'txt',
  'api',
  'pic',
  'pcf',
  'info',
  'nba',
  'm',
  'live',
  'zq',
  'liveroom',
  'wss_liveroom',
  /** The object store that holds the server map. */
  'oss',
  /** For tests and developers, from this machine only. */
  'control',
] as const

export type HostType = (typeof hostTypes)[number]

export interface HttpEndpoint {
  readonly method: 'GET' | 'POST'
  readonly host: HostType
  readonly path: RegExp
  readonly answer: (request: ServerRequest) => Reply | Promise<Reply>
}

export interface SocketEndpoint {
  readonly method: 'SOCKET'
  readonly host: HostType
  readonly path: RegExp
  readonly connect: (request: ServerRequest) => (connection: WebSocket) => void
}

export type Endpoint = HttpEndpoint | SocketEndpoint

/**
 * In an endpoint's path, ":name" matches all up to the next "/" or ".", which then stands in `params`. The name may
 * have only letters.
 */
function pathPattern(path: string): RegExp {
  const escaped = path.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
  return new RegExp(`^${escaped.replace(/:([a-z]+)/gi, '(?<$1>[^/.]+)')}$`, 'i')
}

export const get = (host: HostType, path: string, answer: HttpEndpoint['answer']): Endpoint => ({
  method: 'GET',
  host,
  path: pathPattern(path),
  answer,
})

export const post = (host: HostType, path: string, answer: HttpEndpoint['answer']): Endpoint => ({
  method: 'POST',
  host,
  path: pathPattern(path),
  answer,
})

export const socket = (host: HostType, path: string, connect: SocketEndpoint['connect']): Endpoint => ({
  method: 'SOCKET',
  host,
  path: pathPattern(path),
  connect,
})
