/*
 * Feeds made-up replies to `MatchOdds` and reads the published rows, without any view. The helpers
 * build replies from a bookmaker, a kind of odds, a part of the match and records. The tests cover
 * how rows are picked, how choices carry over to the next match, when prices are marked, and when
 * rows are published or keep their identity.
 */
import { create, type MessageInitShape } from '@bufbuild/protobuf'
import { beforeEach, expect, test } from 'vitest'
import type { IStorage } from '#/framework/vq/storage.ts'
import {
  type EventOddsModel,
  FootballEventOddsCompanyType,
  FootballMatchPeriodType,
} from '#/match_detail_football/live/odds/event_odds_model.ts'
import { MatchOdds } from '#/match_detail_football/live/odds/match_odds.ts'
import {
  VqOddsRecords_VqOddsCompany as Company,
  VqOddsRecords_VqOddsKind as Kind,
  VqOddsRecords_VqStateKind as Part,
  VqOddsRecords_VqOddsType as Type,
  type VqOddsRecords_VqOddsOneRecordSchema,
  VqOddsRecordsSchema,
} from '#/match_detail_football/protos/live_pb.ts'

type Told = MessageInitShape<typeof VqOddsRecords_VqOddsOneRecordSchema>
/**
 * Only the home price of the running odds varies, so the tests can tell rows and moves by that one
 * number.
 */
const price = (oddsId: number, home: number): Told => ({
  oddsId,
  firstOdds: { home: 1, draw: 0.5, away: 1 },
  runOdds: { home, draw: 0.5, away: 1 },
})

/**
 * The two kinds differ: `oddsKind` separates the odds on goals from those on corners, while `kind`
 * inside the list is the part of the match.
 */
const recordsOf = (
  company: Company,
  records: Told[],
  { type = Type.ASIAN, part = Part.FULL, oddsKind = Kind.IMMEDIATELY } = {},
) => ({ company, oddsKind, oddsList: [{ type, kind: part, records }] })
const told = (...odds: ReturnType<typeof recordsOf>[]) => create(VqOddsRecordsSchema, { odds })

const stored = new Map<string, number>()
/**
 * `putInt` writes to the map before its promise is returned, so a `MatchOdds` made right
 * afterwards can already read the value.
 */
const storage = {
  getInt: (key: string) => stored.get(key),
  putInt: async (key: string, value: number) => void stored.set(key, value),
} as unknown as IStorage
// The map is shared by all tests here, so a choice left in it would change the defaults of the
// next test.
beforeEach(() => stored.clear())

const homePrices = (rows: readonly EventOddsModel[]) => rows.map(({ runOdds }) => runOdds.home.value)

test('Each choice shows the odds of that bookmaker and part of the match at once, also on the next match', () => {
  const oddsRecords = told(
    recordsOf(Company.SBOBET, [price(1, 9)]),
    recordsOf(Company.SB, [price(2, 8)], { oddsKind: Kind.CORNER }),
    recordsOf(Company.SB, [price(3, 1.5)]),
    recordsOf(Company.BET365, [price(4, 2.5)], { part: Part.HALF }),
  )
  const odds = new MatchOdds(storage)
  odds.take({ oddsRecords })
  expect([odds.handicap.isOffered.value, odds.overUnder.isOffered.value]).toEqual([true, false])
  // The 9 of another bookmaker and the 8 on corners come earlier in the reply and must be passed
  // over.
  expect(homePrices(odds.handicap.rows.value)).toEqual([1.5])
  odds.handicap.chooseCompany(FootballEventOddsCompanyType.bet365)
  // The full match is still chosen, and bet365 has odds for the half only.
  expect(odds.handicap.rows.value).toEqual([])
  odds.handicap.choosePeriod(FootballMatchPeriodType.half)
  expect(homePrices(odds.handicap.rows.value)).toEqual([2.5])

  // A new object on the same storage stands for the next match. It starts with bet365 and the
  // half, while `overUnder` has keys of its own and keeps the default.
  const next = new MatchOdds(storage)
  next.take({ oddsRecords })
  expect(homePrices(next.handicap.rows.value)).toEqual([2.5])
  expect(next.overUnder.company.chosen.value).toBe(FootballEventOddsCompanyType.sb)
})

test('A price is marked when it has moved since the last reply, and only rows with news are new', () => {
  const odds = new MatchOdds(storage)
  const { rows } = odds.handicap
  const take = (...records: Told[]) => odds.take({ oddsRecords: told(recordsOf(Company.SB, records)) })
  const marks = () => rows.value.map(({ runOdds }) => runOdds.home.changeType)
  take(price(1, 1.9))
  take(price(1, 1.95))
  expect(marks()).toEqual(['up'])
  take(price(1, 1.85))
  expect(marks()).toEqual(['down'])
  // A mark lasts for one reply. The price is compared with the last one, 1.85 with 1.85, so the
  // mark goes away.
  take(price(1, 1.85))
  expect(marks()).toEqual([undefined])

  // The next reply brings nothing new and there is no mark left to clear, so nothing may be
  // published and `count` has to stay.
  const [before, { count }] = [rows.value, rows]
  take(price(1, 1.85))
  expect(rows.count).toBe(count)
  // Record 2 pushes record 1 from index 0 to index 1. Neither finds its own number at its index in
  // the old rows, so neither is marked. Counted from the end, record 1 is still last and keeps its
  // object.
  take(price(2, 1.7), price(1, 1.85))
  expect(marks()).toEqual([undefined, undefined])
  expect(rows.value[1]).toBe(before[0])
})

test('The odds of another bookmaker have not moved, though the records have the same numbers', () => {
  const odds = new MatchOdds(storage)
  // Both records have number 0, so the number can't tell them apart. If the old rows were
  // compared, 1.9 to 1.8 would be marked as a fall.
  const companies = [recordsOf(Company.SB, [price(0, 1.9)]), recordsOf(Company.BET365, [price(0, 1.8)])]
  odds.take({ oddsRecords: told(...companies) })
  odds.handicap.chooseCompany(FootballEventOddsCompanyType.bet365)
  expect(odds.handicap.rows.value[0]!.runOdds.home).toEqual({ value: 1.8 })
})

test('Odds on corners are those of one bookmaker, and stay when a reply has none', () => {
  const odds = new MatchOdds(storage)
  const oddsKind = Kind.CORNER
  // Only the last entry fits: the first is from another bookmaker and the second is not on
  // corners. It has no prices, so its home price is read as 0.
  const cornerOdds = told(
    recordsOf(Company.SB, [price(1, 7)], { oddsKind }),
    recordsOf(Company.BET365, [price(2, 8)]),
    recordsOf(Company.BET365, [{ oddsId: 3 }], { oddsKind }),
  )
  odds.take({ cornerOdds })
  odds.take({})
  expect(homePrices(odds.cornerHandicap.value)).toEqual([0])
  expect(odds.cornerTotal.value).toEqual([])
})
