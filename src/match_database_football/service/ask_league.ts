import type { DescMessage, MessageShape } from '@bufbuild/protobuf'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { fromPayload, ignoringStatus } from '#/core/http/remote_service.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'
import { askDatabase } from '#/match_database/service/ask_database.ts'

/**
 * Reads the message inside the envelope of a reply. These servers may send any status with a message, so the status is
 * ignored if there is one.
 */
export const payloadOf = <D extends DescMessage, T>(schema: D, convert: (message: MessageShape<D>) => T) =>
  fromPayload(schema, convert, ignoringStatus)

/** Asks for the content of a page of the league database. */
export const askLeague = <D extends DescMessage, T>(
  client: HttpClient,
  page: string,
  query: HttpFields,
  schema: D,
  convert: (message: MessageShape<D>) => T,
) =>
  askDatabase(
    client,
    HttpRequestUrlType.apk,
    `/Phone/FBDataBase/${page}.aspx`,
    query,
    payloadOf(schema, convert),
  )
