/*
 * Finds earlier matches that opened with the same odds as a given match and counts how they ended.
 * The search walks back day by day, and compare fills one list per bookmaker and kind of odds
 * until the lists are full or the days run out. Outcomes are then reduced to a sign and shared out
 * into wins, draws and losses. The summary sends those shares, while the list adds the matches
 * themselves.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import {
  VqMatchProbability_VqMatchProbabilityKind as Leagues,
  VqMatchProbability_VqProbabilityOddsType as OddsType,
  type VqMatchProbability_VqProbabilityDataSchema,
  type VqMatchProbabilityAnalysisSchema,
  type VqMatchProbabilityListSchema,
} from '#/match_detail_football/protos/match_probability_pb.ts'
import { crownId, handicapWord, openingOf, otherId, share, totalWord } from '../analysis/analysed_sport.ts'
import { day, type Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { inLanguage, words } from '../season/names.ts'
import { bookmakers, footballOddsBefore, type Market } from '../season/odds.ts'
import { teamName } from './analysed_football.ts'
import { type MarketName, openingAndLatest } from './odds_format.ts'

/**
 * Ordered as loss, draw, win, so that an outcome of -1, 0 or 1 plus one is the place of its word.
 */
const resultWords = words('负 負 负, 平 平, 胜 勝 胜')

/**
 * Ties a kind of odds to its market, to the way a score is judged against it and to the words for
 * the verdict.
 */
interface Kind {
  readonly type: OddsType
  readonly market: MarketName
  /** Above 0 if the home side beat the line, or if more goals fell than the line says. */
  readonly outcome: (home: number, away: number, line: number) => number
  /**
   * Takes the sign that outcomeOf returns, not the raw difference.
   */
  readonly word: (outcome: number, lang: string) => string
}

/**
 * The order matters: companies takes the kinds from place 2 on for a bookmaker that is compared on
 * results alone.
 */
const kinds: readonly Kind[] = [
  {
    type: OddsType.LETGOAL,
    market: 'handicap',
    // A 2-1 against a line of 0.5 leaves 0.5, so the home side beat it. Against a line of 1 it
    // leaves 0, which counts as a draw.
    outcome: (home, away, line) => home - away - line,
    word: handicapWord,
  },
  { type: OddsType.OU, market: 'total', outcome: (home, away, line) => home + away - line, word: totalWord },
  {
    type: OddsType.EURO,
    market: 'result',
    outcome: (home, away) => home - away,
    word: (outcome, lang) => inLanguage(resultWords[outcome + 1]!, lang),
  },
]

/** The bookmakers whose odds are compared, each with the kinds of odds that count. */
const companies = [
  [crownId, kinds],
  [otherId, kinds],
  [2, kinds.slice(2)],
] as const

/** The best league of each of the first five countries. */
const majorLeagueIds = [1, 11, 21, 31, 41]
/**
 * Limits each list of matches and also serves as the larger of the two sample sizes in statistics.
 */
const countedAtMost = 20
/** How many days back the matches are searched. */
const searched = { [Leagues.ALL]: 14, [Leagues.FIVE]: 1092 }
/**
 * Taking the type from the keys of searched means that a selection can't lack its number of days.
 */
type Selection = keyof typeof searched
const selections: readonly Selection[] = [Leagues.ALL, Leagues.FIVE]

/** The matches that were over at a moment, the newest first. */
function* earlier(football: Football, leagues: Selection, at: number): Generator<Fixture> {
  const { calendar } = football
  const majors = calendar.competitions.filter(({ id }) => majorLeagueIds.includes(id))
  const today = calendar.startOf(calendar.dayOf(at))
  // Starts with the day of the moment itself. As this is a generator, days further back aren't
  // looked up once the caller stops.
  for (let back = 0; back < searched[leagues]; back++) {
    const start = today - back * day
    const matches = calendar.between(start, start + day, leagues === Leagues.FIVE ? majors : undefined)
    // Reversing the day's matches puts the latest first. The check is needed because matches on
    // the first day may still be running or yet to start.
    for (const match of matches.reverse()) if (football.hadEnded(match, at)) yield match
  }
}

/**
 * Whether two markets count as the same. Markets with the same line or home price hardly differ in their other prices.
 */
const isSame = (a: Market, b: Market) => (a.line === undefined ? a.home === b.home : a.line === b.line)

interface Comparison {
  readonly bookmakerId: number
  readonly kind: Kind
  /** Earlier matches that began with the same odds. */
  readonly matches: Fixture[]
}

/**
 * Matches are compared with the odds at their own openings, and the search starts from the eve of
 * the match, so what happens during the match doesn't change the lists.
 */
function compare(football: Football, fixture: Fixture, leagues: Selection, now: number): Comparison[] {
  const eve = football.eveOf(fixture, now)
  const comparisons = companies.flatMap(([bookmakerId, its]) =>
    its.map((kind): Comparison => ({ bookmakerId, kind, matches: [] })),
  )
  // Reads the opening odds once per bookmaker, for its kinds to share.
  const openings = (match: Fixture) =>
    new Map<number, ReturnType<typeof footballOddsBefore>>(
      companies.map(([id]) => [id, footballOddsBefore(match, id, openingOf(match))]),
    )
  const own = openings(fixture)
  for (const match of earlier(football, leagues, eve)) {
    // Picks the lists that still have room. Without the break below, a search for common odds
    // would go on through the remaining days, up to 1092 of them.
    const open = comparisons.filter(({ matches }) => matches.length < countedAtMost)
    if (open.length === 0) break
    const its = openings(match)
    for (const { bookmakerId, kind, matches } of open) {
      // One match can enter several lists, as each bookmaker and kind is checked by itself. The
      // newest come first, because earlier yields them so.
      if (isSame(its.get(bookmakerId)![kind.market], own.get(bookmakerId)![kind.market])) matches.push(match)
    }
  }
  return comparisons
}

/**
 * The match must have a result, which holds for those from earlier. The sign turns any margin into
 * 1, 0 or -1: a 1-1 against a handicap of 0.25 leaves -0.25 and so -1.
 */
function outcomeOf(football: Football, { kind, bookmakerId }: Comparison, match: Fixture): number {
  const [home, away] = football.resultOf(match)!.settled
  // Result odds have no line, so 0 stands in for it, and their outcome function ignores it.
  const { line = 0 } = footballOddsBefore(match, bookmakerId, openingOf(match))[kind.market]
  return Math.sign(kind.outcome(home, away, line))
}

/**
 * Looks at the newest matches up to the limit. The count tells how many there really were: with 7
 * matches found, limits of 10 and 20 both give 7.
 */
function shares(football: Football, comparison: Comparison, atMost: number) {
  const outcomes = comparison.matches.slice(0, atMost).map((match) => outcomeOf(football, comparison, match))
  const shareOf = (wanted: number) =>
    share(outcomes.filter((outcome) => outcome === wanted).length, outcomes.length)
  return { count: outcomes.length, winScale: shareOf(1), drawScale: shareOf(0), lossScale: shareOf(-1) }
}

/**
 * The countType is the place in the list: 0 for the last 10 matches, 1 for the last 20.
 */
const statistics = (football: Football, comparison: Comparison) =>
  [10, countedAtMost].map((atMost, countType) => ({ countType, ...shares(football, comparison, atMost) }))

const bookmakerName = (bookmakerId: number, lang: string) =>
  inLanguage(bookmakers.find(({ id }) => id === bookmakerId)!.names, lang)

/** How earlier matches with the same odds ended. */
export function probabilitySummary(
  football: Football,
  fixture: Fixture,
  now: number,
  lang: string,
): MessageInitShape<typeof VqMatchProbabilityAnalysisSchema> {
  // Each selection is searched once here, before the bookmakers are gone through, since the search
  // is the costly part and covers them together.
  const compared = selections.map((leagues) => ({
    leagues,
    comparisons: compare(football, fixture, leagues, now),
  }))
  return {
    dataList: companies.map(([companyId]) => ({
      companyId,
      companyName: bookmakerName(companyId, lang),
      typeDatas: compared.flatMap(({ leagues, comparisons }) =>
        comparisons
          .filter(({ bookmakerId }) => bookmakerId === companyId)
          .map((comparison) => ({
            kind: leagues,
            oddsType: comparison.kind.type,
            probStatistics: statistics(football, comparison),
          })),
      ),
    })),
  }
}

/** How earlier matches with the same odds ended, together with the matches themselves. */
export function probabilityList(
  football: Football,
  fixture: Fixture,
  now: number,
  lang: string,
): MessageInitShape<typeof VqMatchProbabilityListSchema> {
  const data = (
    comparison: Comparison,
  ): MessageInitShape<typeof VqMatchProbability_VqProbabilityDataSchema> => {
    const { bookmakerId, kind, matches } = comparison
    return {
      companyId: bookmakerId,
      companyName: bookmakerName(bookmakerId, lang),
      oddsType: kind.type,
      ...shares(football, comparison, countedAtMost),
      probStatistics: statistics(football, comparison),
      details: matches.map((match) => {
        const { id, competition, startsAt, homeId, awayId } = match
        // The score shown is taken from another field than the settled one that outcomeOf judges,
        // so the two needn't be equal.
        const [homeScore, awayScore] = football.resultOf(match)!.score
        return {
          scheduleId: id,
          leagueId: competition.id,
          leagueName: inLanguage(competition.shortName, lang),
          homeTeamId: homeId,
          homeTeam: teamName(homeId, lang),
          awayTeamId: awayId,
          awayTeam: teamName(awayId, lang),
          homeScore,
          awayScore,
          odds: openingAndLatest(match, bookmakerId, kind.market, startsAt),
          result: kind.word(outcomeOf(football, comparison, match), lang),
          isLevel1: competition.isHot,
          matchTime: timestampFromMs(startsAt),
        }
      }),
    }
  }
  return {
    scheduleId: fixture.id,
    matchProbList: selections.map((leagues) => ({
      kind: leagues,
      scheduleId: fixture.id,
      probabilityDatas: compare(football, fixture, leagues, now).map(data),
    })),
  }
}
