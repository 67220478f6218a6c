import { type DescMessage, fromBinary, type MessageShape } from '@bufbuild/protobuf'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { askDatabase } from '#/match_database/service/ask_database.ts'

/** Asks for the content of one tab on a player's page. */
export const askPlayer = <D extends DescMessage, T>(
  client: HttpClient,
  tab: string,
  language: LanguageType,
  playerId: number,
  schema: D,
  convert: (message: MessageShape<D>) => T,
) =>
  askDatabase(
    client,
    HttpRequestUrlType.pcf,
    `/bfmatch/api/info/fb/${tab}`,
    { lang: language, playerId },
    (bytes) => convert(fromBinary(schema, bytes)),
  )
