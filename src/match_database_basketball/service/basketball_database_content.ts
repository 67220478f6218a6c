/*
 * Fetches the index of the basketball database and decodes it. The text has two sections, first
 * the countries and then the leagues, whose records are read by the shared `leaguesOf`.
 */
import { fromText } from '#/core/http/remote_service.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { toInt } from '#/framework/vq/value_ext.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { fieldsOf, readableRecords, sectionsOf } from '#/match/feed/feed.ts'
import type { DatabaseContentModel } from '#/match_database/model/database_content_model.ts'
import { leaguesOf } from '#/match_database/service/league_records.ts'
import { askPage } from '#/match_database_basketball/service/ask_page.ts'

export function decodeBasketballDatabase(text: string): DatabaseContentModel {
  const [countries = '', leagues = ''] = sectionsOf(text, 2)
  return {
    countryList: readableRecords(countries, (record) => {
      // The id must be a number, since `toInt` gets it. The `!` on the name relies on `fieldsOf`
      // giving both fields.
      const [id, name] = fieldsOf(record, 2)
      return { id: toInt(id), name: name! }
    }),
    leagueList: leaguesOf(leagues),
  }
}

export const getBasketballDatabaseContent = (client: HttpClient, language: LanguageType) =>
  askPage(client, 'LqInfoIndex', { lang: language }, fromText(decodeBasketballDatabase))
