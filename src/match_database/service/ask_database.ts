import type { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { toResult } from '#/core/http/to_result.ts'
import { whileWanted } from '#/core/http/while_wanted.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'

/**
 * Asks for what somebody waits for on a page of the database. Each request is a function in the file of its page or tab,
 * which alone then loads its messages. What is undefined in the query is left out.
 */
export function askDatabase<T>(
  client: HttpClient,
  hostType: HttpRequestUrlType,
  path: string,
  query: Readonly<Record<string, string | number | undefined>>,
  read: (bytes: Uint8Array) => T,
): Promise<Result<NonNullable<T>>> {
  const given = Object.entries(query).filter(([, value]) => value !== undefined)
  const address = getMarkUri(hostType, path, Object.fromEntries(given) as HttpFields)
  return toResult(whileWanted((signal) => client.until(signal).getFromBytes(address, read)))
}
