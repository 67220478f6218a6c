/*
 * Asks for the start content of the football database and decodes it. The reply is plain text,
 * which `decodeFootballDatabase` splits into sections, records and fields to build the models of
 * continents, countries and leagues.
 */
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { fromText } from '#/core/http/remote_service.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { toInt } from '#/framework/vq/value_ext.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { fieldsOf, readableRecords, sectionsOf } from '#/match/feed/feed.ts'
import type {
  ContinentModel,
  CountryModel,
  DatabaseContentModel,
} from '#/match_database/model/database_content_model.ts'
import { askDatabase } from '#/match_database/service/ask_database.ts'
import { leaguesOf } from '#/match_database/service/league_records.ts'

/** The countries whose leagues are looked up most. They come first in the list. */
const firstCountries = new Set([53, 54, 55, 56, 97])

/**
 * Expects continents, countries and leagues in this order. A section that is missing counts as
 * empty text.
 */
export function decodeFootballDatabase(text: string): DatabaseContentModel {
  const [continents = '', countries = '', leagues = ''] = sectionsOf(text, 3)
  const countryList = readableRecords(countries, (record): CountryModel => {
    // The image is the only optional field here: an empty one becomes undefined.
    const [id, continentId, name, image] = fieldsOf(record, 3)
    return { id: toInt(id), continentId: toInt(continentId), name: name!, image: image || undefined }
  })
  // Both filters keep the order of the reply, so the ids 10, 97, 53 become 97, 53, 10.
  const isFirst = ({ id }: CountryModel) => firstCountries.has(id)
  return {
    continentList: readableRecords(continents, (record): ContinentModel => {
      const [id, name] = fieldsOf(record, 2)
      return { id: toInt(id), name: name! }
    }),
    countryList: [...countryList.filter(isFirst), ...countryList.filter((country) => !isFirst(country))],
    leagueList: leaguesOf(leagues),
  }
}

/**
 * `decodeFootballDatabase` runs on the text of the reply, so callers get models.
 */
export const getFootballDatabaseContent = (client: HttpClient, language: LanguageType) =>
  askDatabase(
    client,
    HttpRequestUrlType.apk,
    '/phone/InfoIndex.aspx',
    { ver: 1, lang: language },
    fromText(decodeFootballDatabase),
  )
