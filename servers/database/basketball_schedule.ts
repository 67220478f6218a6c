/*
 * Writes a league's matches as a text feed of three sections: the periods, the choices within the
 * chosen period, and the matches of the chosen one. The choices are months in the regular season
 * and stages in the play-offs. Whatever the query leaves out or gets wrong is filled in from the
 * last match that has begun by `now`.
 */
import { teamName } from '../basketball/analysed_basketball.ts'
import { matchMoment } from '../basketball/match_moment.ts'
import { chinaTime } from '../clock.ts'
import { record, records, sections } from '../http/text_feed.ts'
import type { Basketball } from '../season/basketball.ts'
import { type Fixture, hasTeams, type Series } from '../season/calendar.ts'
import type { Competition } from '../season/competition.ts'
import { inLanguage } from '../season/names.ts'
import { playOffStageNames, seriesLength, stagesOf } from '../season/play_offs.ts'

/** The feeds' numbers for the parts of a season. */
export const Period = { regular: 1, playOffs: 2 } as const

/**
 * A league without play-off stages has the regular season alone, so a request for its play-offs
 * finds no period and falls back.
 */
export const periodsOf = (league: Competition): number[] =>
  stagesOf(league).length > 0 ? [Period.regular, Period.playOffs] : [Period.regular]

type Query = Readonly<Partial<Record<string, string>>>

/** The matches of a league: those of a month, or the series of a stage of its play-offs. */
export function basketballSchedule(
  basketball: Basketball,
  league: Competition,
  season: number,
  now: number,
  { kind, pid, m, lang = '' }: Query,
): string {
  const all = basketball.calendar.roundsIn(league, season).flat()
  const present = all.findLast(({ startsAt }) => startsAt <= now) ?? all[0]!
  const presentPeriod = present.stage === 'league' ? Period.regular : Period.playOffs
  const period = periodsOf(league).find((it) => String(it) === kind) ?? presentPeriod
  const periods = records(periodsOf(league).map((it) => record(2, { 0: it, 1: it === period })))

  const matchRecord = (fixture: Fixture) => {
    const { status, score } = matchMoment(basketball, fixture, now)
    return record(7, {
      0: chinaTime(fixture.startsAt),
      1: status,
      2: teamName(fixture.homeId, lang),
      3: teamName(fixture.awayId, lang),
      4: score?.[0],
      5: score?.[1],
      6: fixture.id,
    })
  }

  if (period === Period.regular) {
    // Months are those of China: a match at 17:00 UTC on 31 January belongs to February.
    const monthOf = ({ startsAt }: Fixture) => chinaTime(startsAt).replace(/^(\d{4})(\d\d).*/, '$1-$2')
    // The sort puts the months in order too, and lets findLast below find the latest match that
    // has begun.
    const regular = all.filter(({ stage }) => stage === 'league').sort((a, b) => a.startsAt - b.startsAt)
    const months = [...new Set(regular.map(monthOf))]
    // During the play-offs this is the month of the last regular match, and before the season the
    // first month.
    const presentMonth = monthOf(regular.findLast(({ startsAt }) => startsAt <= now) ?? regular[0]!)
    const month = months.find((it) => it === m) ?? presentMonth
    return sections(
      periods,
      records(months.map((it) => (it === month ? record(2, { 0: it, 1: true }) : it))),
      records(regular.filter((fixture) => monthOf(fixture) === month).map(matchRecord)),
    )
  }

  const stages = stagesOf(league)
  // While the regular season runs, no stage matches, so the first one is shown.
  const presentStage = stages.find((stage) => stage === present.stage) ?? stages[0]!
  // `pid` counts from 1, as do the stage numbers written below.
  const stage = stages[Number(pid) - 1] ?? presentStage
  const seriesBlock = ({ teamIds, fixtures }: Series) => {
    const ended = fixtures.filter((fixture) => basketball.hadEnded(fixture, now))
    // Only ended matches are counted, so each has a result to read.
    const winsOf = (teamId: number) =>
      ended.filter((fixture) => basketball.resultOf(fixture)!.winnerId === teamId).length
    const head = record(4, {
      0: teamName(teamIds[0], lang),
      1: teamName(teamIds[1], lang),
      2: winsOf(teamIds[0]),
      3: winsOf(teamIds[1]),
    })
    // Until the teams of a series are known, an empty text takes the place of the head, ahead of
    // the matches.
    return records([hasTeams(fixtures[0]!) ? head : '', ...fixtures.map(matchRecord)])
  }
  return sections(
    periods,
    records(
      stages.map((it, place) => {
        // Only the chosen stage gets a fourth field, just as only the chosen month gets a second.
        const told = { 0: place + 1, 1: inLanguage(playOffStageNames[it], lang), 2: seriesLength }
        return it === stage ? record(4, { ...told, 3: true }) : record(3, told)
      }),
    ),
    basketball.calendar.series(league, season, stage).map(seriesBlock).join('|'),
  )
}
