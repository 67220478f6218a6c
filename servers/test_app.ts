import { type DescMessage, fromBinary, type MessageShape } from '@bufbuild/protobuf'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import { encrypt } from './test_servers.ts'

/** A token that doesn't expire. A login by code gives one without a password. */
export const tokenOf = (userId: number, password = ''): string =>
  encrypt(`${userId}|d|${password}|20990101000000`)

/** The requests of a user's app to the servers at `base`. Without a `userId`, nobody has logged in. */
export function appOf(base: string, userId?: number, headers?: Record<string, string>) {
  const token = userId === undefined ? '' : `app_token=${encodeURIComponent(tokenOf(userId))}`
  const send = (path: string, init?: RequestInit) =>
    fetch(`${base}/api${path}${path.includes('?') ? '&' : '?'}${token}`, { headers, ...init })
  const bytes = async (path: string) => new Uint8Array(await (await send(path)).arrayBuffer())
  const payload = async (path: string) => fromBinary(ResponseProtoSchema, await bytes(path)).payload
  return {
    send,
    bytes,
    payload,
    /** Decodes the message inside the envelope. */
    read: async <T extends DescMessage>(schema: T, path: string): Promise<MessageShape<T>> =>
      fromBinary(schema, await payload(path)),
    get: async (path: string) => (await send(path)).json(),
    page: async (path: string) => (await send(path)).text(),
    async post(path: string, form: Record<string, string | number> = {}) {
      const body = new URLSearchParams(Object.entries(form).map(([name, value]) => [name, `${value}`]))
      return (await send(path, { method: 'POST', body })).json()
    },
  }
}

/** The app of a user who has the servers to themselves and can give them orders. */
export async function loneAppOf(base: string, userId: number) {
  const headers = { 'x-world': crypto.randomUUID() }
  const control = async (path: string, method = 'POST') =>
    (await fetch(`${base}/control/${path}`, { method, headers })).json()
  await control('clock?now=2026-12-31T12:30:00Z')
  return {
    ...appOf(base, userId, headers),
    control,
    /** The app of another user on the same servers. */
    other: (otherId: number) => appOf(base, otherId, headers),
  }
}
