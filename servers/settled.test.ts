/*
 * Checks that separate parts of the program agree on how matches were settled against the betting
 * lines. Nothing is compared with fixed figures: each test gets the same record or outcome by two
 * routes and expects them to be equal. The first two take one coming match per league and compare
 * its analysis with the league's tables or the team's page. The third settles the same choice on
 * past cup matches once as a forum pick and once as a prediction in the game.
 */
import { expect, test } from 'vitest'
import { analysisPage as basketballAnalysis } from './basketball/analysis_page.ts'
import { basketballTeamPage } from './database/basketball_team.ts'
import { handicapTable, totalTable } from './database/football_lines.ts'
import { analysisPage as footballAnalysis } from './football/analysis_page.ts'
import { outcomeOf as outcomeOfPick, PickKind } from './forum/picks.ts'
import { isLost, isWon, offerOn, outcomeOf as outcomeOfPrediction } from './guess/prediction.ts'
import { subjectOf } from './posts/match_articles.ts'
import { type Fixture, hour } from './season/calendar.ts'
import { createWorld } from './world.ts'

/**
 * This is 20:30 in China, where the new year begins at 16:00 UTC, so it is still 2026 there.
 */
const evening = Date.parse('2026-12-31T12:30:00Z')
/**
 * All tests share this world, so a match changed in one would stay changed in the next.
 */
const { football, basketball } = createWorld({})

/** One coming match of each league that has one today. */
function nextOfEachLeague(matches: readonly Fixture[]): Fixture[] {
  // A later match of the same league overwrites the earlier one, so the last in the list remains.
  const found = new Map<number, Fixture>()
  for (const match of matches)
    if (match.startsAt > evening && !match.competition.isCup) found.set(match.competition.id, match)
  return [...found.values()]
}

test("A football team's record against the lines is the same in the analysis and in its league's tables", () => {
  const matches = nextOfEachLeague(football.live(evening))
  // With an empty list the loop would check nothing and the test would still pass.
  expect(matches.length).toBeGreaterThan(5)
  for (const match of matches) {
    const { homePanlus } = footballAnalysis(football, match, evening, '0').leaguePanlu!
    const { competition, season, homeId } = match
    const question = { football, competition, season, now: evening, query: {}, lang: '0' }
    const handicaps = handicapTable(question).details!.find(({ teamId }) => teamId === homeId)
    const totals = totalTable(question).details!.find(({ teamId }) => teamId === homeId)
    const { win, zou, loss, over, under } = homePanlus!.panlus![0]!
    expect([win, zou, loss]).toEqual([handicaps!.win, handicaps!.zou, handicaps!.loss])
    expect([over, under]).toEqual([totals!.over, totals!.under])
  }
})

test("A basketball team's record against the lines is the same in the analysis and on its own page", () => {
  const matches = nextOfEachLeague(basketball.live(evening))
  expect(matches.length).toBeGreaterThan(2)
  for (const match of matches) {
    const { nearList } = basketballAnalysis(basketball, match, evening, '0').leaguePanlu!
    const { points } = basketballTeamPage(basketball, match.homeId, evening, '0')!
    for (const part of [0, 1])
      expect(points!.teamPointList![part]!.panLu).toMatchObject(nearList![part]!.homePanlus!.panlus!)
  }
})

test('A cup match with extra time ends the same for an expert as in the game', () => {
  const cups = football.calendar.competitions.filter(({ isCup }) => isCup)
  const extended = cups
    .flatMap((cup) => football.ended.of(cup, football.calendar.current(cup, evening).season - 1, evening))
    .filter((match) => football.outcomeOf(match).overtime)
  expect(extended.length).toBeGreaterThan(5)
  for (const match of extended) {
    const subject = subjectOf(1, match)
    // Pick and prediction both use this one offer from an hour before the start, so they are
    // settled on the same line.
    const offers = offerOn(1, match, match.startsAt - hour)
    for (const kind of [PickKind.handicap, PickKind.total]) {
      const market = offers[kind]
      const pick = { subject, kind, line: market.line!, option: 0, markets: [market] }
      const prediction = {
        id: 1,
        userId: 1,
        subject,
        kind,
        market,
        side: 0,
        at: match.startsAt - hour,
      } as const
      const outcome = outcomeOfPrediction({ football, basketball }, prediction, evening)
      // A prediction that is neither won nor lost must match a pick that is "even".
      expect(outcomeOfPick({ football, basketball }, pick, evening)).toBe(
        isWon(outcome) ? 'won' : isLost(outcome) ? 'lost' : 'even',
      )
    }
  }
})
