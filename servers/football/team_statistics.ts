/*
 * Builds the two-sided table of match statistics and the summary of what both teams did in earlier
 * matches. statisticsTable takes one lookup function for each side, so the same table can show any
 * source of numbers that answers by name. workOutForm reads each team's past matches once and
 * derives the averages, the goal shares by period and the half-time and full-time results from
 * those two lists. teamForm is the way in for that summary and keeps its results by fixture, hour
 * and language.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import {
  VqTechStat_VqKind as Statistic,
  type VqAirLiveAllhalfSchema,
  VqEnumCount,
  type VqJsqSchema,
  type VqTechStatSchema,
} from '#/match_detail_football/protos/live_pb.ts'
import { type Fixture, hour } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import type { FootballStatistics } from '../season/football_statistics.ts'
import { playedMatches } from '../season/history.ts'
import { inLanguage, type Names } from '../season/names.ts'
import { averageOf, goalPeriods, goalsByPeriod, halfAndFull } from '../season/team_form.ts'

type TechStat = MessageInitShape<typeof VqTechStatSchema>

/** The statistics in the order in which the app shows them. */
const statistics: readonly [name: keyof FootballStatistics, kind: Statistic, names: Names][] = [
  ['corners', Statistic.CORNER, ['角球', '角球', 'Corners']],
  ['halfCorners', Statistic.HALF_CORNER, ['半场角球', '半場角球', 'Corners (1st half)']],
  ['yellows', Statistic.YELLOW, ['黄牌', '黃牌', 'Yellow cards']],
  ['reds', Statistic.RED, ['红牌', '紅牌', 'Red cards']],
  ['shots', Statistic.SHOOT, ['射门', '射門', 'Shots']],
  ['onTarget', Statistic.TARGET, ['射正', '射正', 'Shots on target']],
  ['attacks', Statistic.ATTACK, ['进攻', '進攻', 'Attacks']],
  ['dangerousAttacks', Statistic.DANGEROUS_ATTACK, ['危险进攻', '危險進攻', 'Dangerous attacks']],
  ['offTarget', Statistic.OFFTARGET, ['射门不中', '射門不中', 'Shots off target']],
  ['blocked', Statistic.BLOCKED, ['射门被挡', '射門被擋', 'Blocked shots']],
  ['freeKicks', Statistic.FREEKICT, ['任意球', '任意球', 'Free kicks']],
  ['possession', Statistic.CONTROL_PERCENT, ['控球率', '控球率', 'Possession']],
  ['passes', Statistic.PASSBALL, ['传球', '傳球', 'Passes']],
  ['passAccuracy', Statistic.PASSBALL_SUCCESS_PERCENT, ['传球成功率', '傳球成功率', 'Pass accuracy']],
  ['fouls', Statistic.FOULS, ['犯规', '犯規', 'Fouls']],
  ['offsides', Statistic.OFFSIDE, ['越位', '越位', 'Offsides']],
  ['saves', Statistic.SAVE, ['救球', '救球', 'Saves']],
  ['changes', Statistic.SUBST, ['换人数', '換人數', 'Substitutions']],
]

const isPercentage = (name: keyof FootballStatistics) => name === 'possession' || name === 'passAccuracy'

/**
 * Rows follow the order of the statistics list, and both sides are asked for every name in it.
 */
export function statisticsTable(
  lang: string,
  home: (name: keyof FootballStatistics) => number,
  away: (name: keyof FootballStatistics) => number,
): TechStat {
  const shown = (name: keyof FootballStatistics, value: number) => {
    // Keeps one decimal, and number and text come from the same rounded value: a possession of
    // 55.26 becomes 55.3 and "55.3%", while 7 corners stay "7".
    const rounded = Math.round(value * 10) / 10
    return { value: rounded, text: isPercentage(name) ? `${rounded}%` : String(rounded) }
  }
  const itemList = statistics.map(([name, kind, names]) => ({
    kind,
    name: inLanguage(names, lang),
    home: shown(name, home(name)),
    away: shown(name, away(name)),
  }))
  return { itemList }
}

/** How many of a team's matches count: those of two seasons. */
const remembered = 104

/**
 * Here now is the cut-off for the matches that are read. teamForm passes the rounded hour, so that
 * the result fits the key under which it is kept.
 */
function workOutForm(football: Football, fixture: Fixture, now: number, lang: string) {
  const { homeId, awayId } = fixture
  // One list for each team, in the order home, away. The empty defaults satisfy the type checker,
  // as mapping two ids gives two entries.
  const [home = [], away = []] = [homeId, awayId].map((id) => playedMatches(football, [id], now, remembered))
  // The table has two sides, so it is left out as soon as one team has no earlier match. A team
  // with fewer matches than count is averaged over those it has.
  const averages = (count: number) =>
    home.length === 0 || away.length === 0
      ? undefined
      : statisticsTable(
          lang,
          averageOf(football, homeId, home.slice(0, count)),
          averageOf(football, awayId, away.slice(0, count)),
        )

  const shares = (teamId: number, matches: readonly Fixture[]) => {
    const { scored, conceded } = goalsByPeriod(football, teamId, matches)
    const share = (counts: readonly number[], index: number) => {
      // With no goals at all the divisor is 1, which gives "0%" instead of "NaN%". Otherwise 3
      // goals of 7 give 429 / 10, so "42.9%". Each share is rounded by itself, so a row may miss
      // 100 by a little.
      const all = counts.reduce((sum, count) => sum + count, 0)
      return `${Math.round((counts[index]! / Math.max(all, 1)) * 1000) / 10}%`
    }
    // The counts are matched to goalPeriods by index, so both must keep the same order of periods.
    return goalPeriods.map((time, index) => ({ time, JQ: share(scored, index), SQ: share(conceded, index) }))
  }
  // The enum value names the span for the reader and matches does the cutting, so the two
  // arguments have to be changed together.
  const jsq = (count: VqEnumCount, matches: number): MessageInitShape<typeof VqJsqSchema> => ({
    count,
    jsqInfoHome: shares(homeId, home.slice(0, matches)),
    jsqInfoGuest: shares(awayId, away.slice(0, matches)),
  })

  // The home team's matches at home, and below it the away team's matches away. They are filtered
  // from the same lists that feed the totals, so they can't exceed them.
  const atHome = halfAndFull(
    football,
    homeId,
    home.filter((match) => match.homeId === homeId),
  )
  const onTheRoad = halfAndFull(
    football,
    awayId,
    away.filter((match) => match.awayId === awayId),
  )
  const [ofHome, ofAway] = [halfAndFull(football, homeId, home), halfAndFull(football, awayId, away)]
  // Nine rows, one for each pair of results, numbered from 0 to 8 in the order of the list: full 2
  // with half 0 is type 6. The lookups take half first and full second.
  const allhalf: MessageInitShape<typeof VqAirLiveAllhalfSchema> = {
    list: [0, 1, 2].flatMap((full) =>
      [0, 1, 2].map((half) => ({
        type: full * 3 + half,
        halfHome: atHome(half, full),
        halfGuest: onTheRoad(half, full),
        allHome: ofHome(half, full),
        allGuest: ofAway(half, full),
      })),
    ),
  }
  return {
    last3TechStat: averages(3),
    last5TechStat: averages(5),
    lastTechStat: averages(10),
    jsq: { jsqList: [jsq(VqEnumCount.Count_30, 30), jsq(VqEnumCount.Count_50, 50)] },
    allhalf,
  }
}

/**
 * Keyed by the fixture object itself, so a copy with the same id misses. The entries can be
 * collected together with the fixture.
 */
const forms = new WeakMap<Fixture, Map<string, ReturnType<typeof workOutForm>>>()

/**
 * What both teams did in earlier matches. It takes long to compute and stays the same during the match, so it is kept.
 */
export function teamForm(football: Football, fixture: Fixture, now: number, lang: string) {
  // Rounded down to the hour, and held at the kick-off once that has passed. For a match at 12:30,
  // a request at 10:50 uses 10:00, and one at 14:10 uses 12:00. The key therefore stays the same
  // throughout the match.
  const before = Math.floor(Math.min(fixture.startsAt, now) / hour) * hour
  const known = forms.get(fixture) ?? new Map<string, ReturnType<typeof workOutForm>>()
  forms.set(fixture, known)
  const key = `${before} ${lang}`
  // The slow work runs just when this hour and language have not been asked for yet.
  const form = known.get(key) ?? workOutForm(football, fixture, before, lang)
  known.set(key, form)
  return form
}
