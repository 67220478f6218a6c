import { sign } from '../crypto.ts'
import { endpoints, get, hostTypes } from '../http/endpoint.ts'
import { bytes, message } from '../http/reply.ts'

/**
 * The signed list of all kinds of servers with their addresses: {sign = 1, data = 2}. The data are {items = 1 {key = 1,
 * value = 2}}.
 */
export default endpoints(() => [
  get('oss', '/servers.bin', ({ headers }) => {
    const items = hostTypes.map((type): [number, Uint8Array] => {
      const scheme = type.startsWith('wss_') ? 'ws' : 'http'
      return [1, message([1, type], [2, `${scheme}://${headers.host}/${type}`])]
    })
    const data = message(...items)
    return bytes(message([1, sign(data)], [2, data]))
  }),
])
