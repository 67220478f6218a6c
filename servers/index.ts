/*
 * Leads HTTP requests and socket upgrades to an endpoint, chosen by the host type at the start of
 * the path and by the world that the request belongs to. Both share one lookup. A request then has
 * its body read, may be disturbed, and is answered with its world's time in the header, while an
 * upgrade goes straight to its endpoint. An unknown host type is left to the caller.
 */
import { type IncomingMessage, type ServerResponse, STATUS_CODES } from 'node:http'
import { WebSocketServer } from 'ws'
import { hostTypes } from './http/endpoint.ts'
import { json, notFound, type Reply } from './http/reply.ts'
import { Refused, readRequest, requestWithoutBody, type ServerRequest } from './http/request.ts'
import type { LocalServers } from './plugin.ts'
import type { World } from './world.ts'
import { Worlds } from './worlds.ts'

/**
 * Covers the loopback addresses of IPv6 and IPv4, and IPv4 written as IPv6. A missing address
 * doesn't count as this machine.
 */
const isThisMachine = ({ socket }: IncomingMessage) =>
  /^(::1|(::ffff:)?127\.\d+\.\d+\.\d+)$/.test(socket.remoteAddress ?? '')

/** Keeps the app's language in a cookie, since many requests don't name it. */
function languageCookies({ query, params, cookies }: ServerRequest): string[] {
  const lang = query.lang ?? params.lang ?? ''
  return /^\d$/.test(lang) && lang !== cookies.lang ? [`lang=${lang}; Path=/`] : []
}

export function createServers(settings: Record<string, string>): LocalServers {
  const worlds = new Worlds(settings)
  const sockets = new WebSocketServer({ noServer: true })

  function find(incoming: IncomingMessage, method: string | undefined) {
    // "/api/popup?panel=abc" gives the host "api", the rest "/popup" and the query "panel=abc".
    // The address "/" doesn't match, so its host stays empty.
    const [, host = '', rest, query] = /^\/([^/?]+)([^?]*)\??(.*)$/.exec(incoming.url ?? '') ?? []
    const path = rest || '/'
    const { world, endpoints } = worlds.of(incoming)
    const isKnownHost = hostTypes.some((it) => it === host) && (host !== 'control' || isThisMachine(incoming))
    const endpoint = endpoints.find((it) => it.host === host && it.method === method && it.path.test(path))
    const params = { ...endpoint?.path.exec(path)?.groups }
    return {
      host,
      isKnownHost,
      world,
      endpoint,
      address: { path, params, query: new URLSearchParams(query) },
    }
  }

  function send(response: ServerResponse, reply: Reply, { clock }: World): void {
    response.statusCode = reply.status ?? 200
    response.setHeader('date', new Date(clock.now).toUTCString())
    response.setHeader('content-type', reply.type)
    response.setHeader('cache-control', 'no-store')
    // These are set after the defaults above, so a reply can replace any of them.
    for (const [name, value] of Object.entries(reply.headers ?? {})) response.setHeader(name, value)
    if (reply.cookies?.length) {
      response.setHeader('set-cookie', reply.cookies)
      // A page can't read the header "set-cookie", but it can read this one.
      response.setHeader('x-set-cookie', reply.cookies)
    }
    if (reply.isCutOff) breakOff(response, reply.body)
    else response.end(reply.body)
  }

  function breakOff(response: ServerResponse, body: Reply['body']): void {
    response.setHeader('content-length', body.length + 1000)
    // The connection is destroyed only in the callback, once the bytes have been handed over.
    response.write(body, () => response.destroy())
  }

  return {
    async handle(incoming, response) {
      const { host, isKnownHost, world, endpoint, address } = find(incoming, incoming.method)
      if (!isKnownHost) return false
      // Read the body before anything delays the answer: it is gone once the app has given up.
      const request = readRequest(incoming, address, world)
      // An error isn't lost here: `answer` awaits the same promise again and turns it into a
      // reply. The catch prevents an unhandled rejection in case `answer` runs late or not at all.
      await request.catch(() => {})
      const answer = async () => {
        if (!endpoint || endpoint.method === 'SOCKET') return notFound()
        try {
          const found = await request
          const reply = await endpoint.answer(found)
          return { ...reply, cookies: [...(reply.cookies ?? []), ...languageCookies(found)] }
        } catch (error) {
          if (error instanceof Refused) return error.reply
          console.error(`${incoming.method} ${incoming.url?.split('?')[0]}:`, error)
          return json({ title: String(error), status: 500 }, 500)
        }
      }
      // Orders bypass the disturbances, so that one which hits every request can still be taken
      // back.
      const reply =
        host === 'control' ? await answer() : await world.disturbances.apply(incoming.method, address, answer)
      if (reply) send(response, reply, world)
      else response.destroy()
      return true
    },

    upgrade(incoming, socket, head) {
      const { isKnownHost, world, endpoint, address } = find(incoming, 'SOCKET')
      if (!isKnownHost) return
      const refuse = (status = 200) => {
        // Without this listener, a connection that breaks now would end the process.
        socket.on('error', () => socket.destroy())
        socket.end(`HTTP/1.1 ${status} ${STATUS_CODES[status]}\r\nConnection: close\r\n\r\n`)
      }
      if (endpoint?.method !== 'SOCKET') return refuse(404)
      try {
        const connect = endpoint.connect(requestWithoutBody(incoming, address, world))
        sockets.handleUpgrade(incoming, socket, head, connect)
      } catch (error) {
        if (!(error instanceof Refused)) console.error(`SOCKET ${address.path}:`, error)
        // The reply of `refusal` has status 200. The socket still fails to open, since that takes
        // a 101.
        refuse(error instanceof Refused ? error.reply.status : 500)
      }
    },

    close() {
      // Cuts the connection without a closing handshake, so a silent client can't delay the end.
      for (const connection of sockets.clients) connection.terminate()
    },
  }
}
