import { record } from '../http/text_feed.ts'
import type { Calendar } from '../season/calendar.ts'
import type { Competition } from '../season/competition.ts'
import { inLanguage } from '../season/names.ts'
import { seasonsOf } from '../season/season_sums.ts'

/** As the indexes of both sports number them. */
export const kindOf = ({ isCup }: Pick<Competition, 'isCup'>): number => (isCup ? 2 : 1)

/** Stands in both indexes for the competitions between countries. */
export const betweenCountriesId = 101

/** One league of an index. Without seasons it hasn't begun yet. */
export const leagueRecord = (
  league: Pick<Competition, 'id' | 'countryId' | 'shortName' | 'fullName' | 'isCup'>,
  seasons: readonly string[],
  lang?: string,
): string =>
  record(6, {
    0: league.id,
    1: league.countryId ?? betweenCountriesId,
    2: inLanguage(league.fullName, lang),
    3: inLanguage(league.shortName, lang),
    4: kindOf(league),
    5: seasons.join(),
  })

export const leagueRecords = (calendar: Calendar, now: number, lang?: string): string[] =>
  calendar.competitions.map((competition) =>
    leagueRecord(
      competition,
      seasonsOf(calendar, competition, now).map(({ name }) => name),
      lang,
    ),
  )
