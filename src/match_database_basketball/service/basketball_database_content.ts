import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { fromText } from '#/core/http/remote_service.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { toInt } from '#/framework/vq/value_ext.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { fieldsOf, readableRecords, sectionsOf } from '#/match/feed/feed.ts'
import type { DatabaseContentModel } from '#/match_database/model/database_content_model.ts'
import { askDatabase } from '#/match_database/service/ask_database.ts'
import { leaguesOf } from '#/match_database/service/league_records.ts'

export function decodeBasketballDatabase(text: string): DatabaseContentModel {
  const [countries = '', leagues = ''] = sectionsOf(text, 2)
  return {
    countryList: readableRecords(countries, (record) => {
      const [id, name] = fieldsOf(record, 2)
      return { id: toInt(id), name: name! }
    }),
    leagueList: leaguesOf(leagues),
  }
}

export const getBasketballDatabaseContent = (client: HttpClient, language: LanguageType) =>
  askDatabase(
    client,
    HttpRequestUrlType.apk,
    '/phone/LqInfoIndex.aspx',
    { lang: language },
    fromText(decodeBasketballDatabase),
  )
