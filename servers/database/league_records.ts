import { record } from '../http/text_feed.ts'
import type { Calendar } from '../season/calendar.ts'
import type { Competition } from '../season/competition.ts'
import { inLanguage } from '../season/names.ts'
import { seasonsOf } from '../season/season_sums.ts'

/** The number for a league or a cup, in the indexes of both sports. */
export const kindOf = ({ isCup }: Pick<Competition, 'isCup'>): number => (isCup ? 2 : 1)

/** Stands in place of the country's number for competitions between countries. */
export const betweenCountriesId = 101

/** The record of one league in an index. A league without seasons hasn't begun yet. */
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
