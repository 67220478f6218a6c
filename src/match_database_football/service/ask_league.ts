import type { DescMessage, MessageShape } from '@bufbuild/protobuf'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { fromPayload } from '#/core/http/remote_service.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'
import { askDatabase } from '#/match_database/service/ask_database.ts'

/** Reads a message from its envelope. The status may say anything where there is one. */
export const payloadOf = <D extends DescMessage, T>(schema: D, convert: (message: MessageShape<D>) => T) =>
  fromPayload(schema, convert, { ignoresStatus: true })

/** Asks one of the pages of the league database. */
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
