/*
 * Builds the index of the football database as one text of three sections: continents, countries
 * and leagues. Countries refer to their continents by id, so both sections must use the same
 * numbers. All names are picked in the language of the query.
 */
import { betweenCountriesId, leagueRecord, leagueRecords } from '../database/league_records.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { text } from '../http/reply.ts'
import { record, records, sections } from '../http/text_feed.ts'
import { continents, countries } from '../season/countries.ts'
import { footballLeagueToCome } from '../season/football_competitions.ts'
import { inLanguage } from '../season/names.ts'

/** All continents, countries and leagues that the football database knows. */
export default endpoints(({ football, clock }) => [
  get('apk', '/phone/InfoIndex.aspx', ({ query: { lang } }) => {
    const listed = countries.map(({ id, continentId, names }) => {
      const name = inLanguage(names, lang)
      // Some countries have no flag, or an empty one.
      if (id % 10 === 9) return record(3, { 0: id, 1: continentId, 2: name })
      // The last digit of the id decides about field 3: country 19 has no such field, 18 has an
      // empty one, and 17 gets "/flag/17.svg".
      return record(4, { 0: id, 1: continentId, 2: name, 3: id % 10 === 8 ? '' : `/flag/${id}.svg` })
    })
    // Cups between countries are listed like one more country, under continent 0 and without a
    // flag field.
    const betweenCountries = inLanguage(['洲际杯赛', '洲際盃賽', 'Continental cups'], lang)
    return text(
      sections(
        records(continents.map(({ id, names }) => record(2, { 0: id, 1: inLanguage(names, lang) }))),
        records([...listed, record(3, { 0: betweenCountriesId, 1: 0, 2: betweenCountries })]),
        records([
          ...leagueRecords(football.calendar, clock.now, lang),
          leagueRecord(footballLeagueToCome, [], lang),
        ]),
      ),
    )
  }),
])
