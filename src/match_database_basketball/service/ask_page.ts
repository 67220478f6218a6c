import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { refusal } from '#/core/http/remote_service.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'
import { askDatabase } from '#/match_database/service/ask_database.ts'

export const askPage = <T>(
  client: HttpClient,
  page: string,
  query: HttpFields,
  read: (bytes: Uint8Array) => T,
) => askDatabase(client, HttpRequestUrlType.apk, `/phone/${page}.aspx`, query, read)

/**
 * The data of a reply that has its own status. These servers may send any status with data, so it only counts if there
 * is none: then the refusal is thrown.
 */
export function dataOf<D>(reply: {
  readonly status: number
  readonly errMessage: string
  readonly data?: D
}): D | undefined {
  if (reply.status !== 0 && !reply.data) throw refusal(reply.errMessage)
  return reply.data
}
