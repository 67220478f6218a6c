import { LoginEndedException } from '#/core/http/http_errors.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { serverInTime } from '#/platform/in_time.ts'
import { unlessAborted } from '#/platform/unless_aborted.ts'

/**
 * For work whose result the user waits for on the screen. The work gets a signal for its requests. The signal is
 * aborted if no answer comes in time, or when one of `endings` is aborted. Later answers have no effect.
 */
export async function whileWanted<T>(
  work: (signal: AbortSignal) => Promise<T>,
  ...endings: readonly AbortSignal[]
): Promise<T> {
  const waiting = new AbortController()
  const { signal } = waiting
  const end = () => waiting.abort()
  for (const ending of endings) {
    if (ending.aborted) end()
    ending.addEventListener('abort', end)
  }
  try {
    return await serverInTime(unlessAborted(work(signal), signal))
  } finally {
    end()
    for (const ending of endings) ending.removeEventListener('abort', end)
  }
}

/**
 * The same for a single request. It goes on when the client is closed, because it may change something on the server.
 */
export const askWhileWanted = <T>(
  client: HttpClient,
  request: (client: HttpClient) => Promise<T>,
): Promise<T> => whileWanted((signal) => request(client.until(signal)))

/**
 * The same for a single request that only reads. It also ends when the client is closed. If the server answers that the
 * login has ended, the request is sent once more as a guest.
 */
export function readWhileWanted<T>(
  client: HttpClient,
  request: (client: HttpClient) => Promise<T>,
): Promise<T> {
  return whileWanted(async (signal) => {
    const wanted = client.until(signal)
    try {
      return await request(wanted)
    } catch (error) {
      if (error instanceof LoginEndedException) return request(wanted)
      throw error
    }
  }, client.closing)
}
