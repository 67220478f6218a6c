import type { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { toResult } from '#/core/http/to_result.ts'
import { readWhileWanted } from '#/core/http/while_wanted.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'

/**
 * Asks a server for something that the user waits for on a page of the database. Each request is a function in the file
 * of its page or tab. So a page only loads the code for its own messages.
 */
export function askDatabase<T>(
  client: HttpClient,
  hostType: HttpRequestUrlType,
  path: string,
  query: HttpFields,
  read: (bytes: Uint8Array) => T,
): Promise<Result<NonNullable<T>>> {
  const address = getMarkUri(hostType, path, query)
  return toResult(readWhileWanted(client, (it) => it.getFromBytes(address, read)))
}
