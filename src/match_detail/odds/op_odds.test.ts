/*
 * Checks the logic behind the list of bookmakers without mounting a view: the sort order, the
 * groups by name, the ticked choice and the loading of a history. The first three take small lists
 * made by hand and compare what comes back. The last drives a bloc whose history requests are
 * promises that the test settles itself, so it decides in which order the answers come.
 */
import { expect, test, vi } from 'vitest'
import type { IStorage } from '#/framework/vq/storage.ts'
import { allPlaces, type OddsLook } from '#/match_detail/odds/odds_look.ts'
import { OpCompanyChoice } from '#/match_detail/odds/op_company_choice.ts'
import { groupCompanies } from '#/match_detail/odds/op_company_groups.ts'
import { MatchDetailOpOddsBloc } from '#/match_detail/odds/op_odds_bloc.ts'
import type { OpOddsDetailModel, OpOddsModel } from '#/match_detail/odds/op_odds_model.ts'
import { nextSort, sortOdds } from '#/match_detail/odds/op_odds_order.ts'
import { OpOddsFilterType, OpOddsSortType } from '#/match_detail/type/op_odds_types.ts'

const { all, live } = OpOddsFilterType
const { homeUp, homeDown, drawDown } = OpOddsSortType

/**
 * The prices are all 1 unless `more` replaces them, so `more` must be spread last. The odds id is
 * ten times the company id.
 */
const company = (companyId: number, companyName = '', more: Partial<OpOddsModel> = {}): OpOddsModel => ({
  ...{ companyId, companyName, oddsId: companyId * 10, isMain: false, isExchange: false },
  ...{ firstHomeOdds: 1, firstDrawOdds: 1, firstAwayOdds: 1, homeOdds: 1, drawOdds: 1, awayOdds: 1 },
  ...more,
})

test('The list is sorted by the prices on show, equal ones as they came and missing ones last', () => {
  const look: OddsLook = { places: allPlaces }
  const list = [
    company(1, '', { firstHomeOdds: 2, homeOdds: 1.5 }),
    company(2, '', { firstHomeOdds: 0, homeOdds: 3 }),
    company(3, '', { firstHomeOdds: 3, homeOdds: 0 }),
    company(4, '', { firstHomeOdds: 2, homeOdds: 1.2 }),
  ]
  const sorted = (...[sort, filter]: [OpOddsSortType | undefined, OpOddsFilterType]) =>
    sortOdds(list, look, sort, filter).map(({ companyId }) => companyId)
  expect(sorted(undefined, all)).toEqual([1, 2, 3, 4])
  // The opening home prices are 2, 0, 3 and 2. Bookmakers 1 and 4 tie and keep their order, and 2
  // comes last because a price of 0 counts as missing, in both directions.
  expect(sorted(homeUp, all)).toEqual([1, 4, 3, 2])
  expect(sorted(homeDown, all)).toEqual([3, 1, 4, 2])
  // With `live` the latest prices 1.5, 3, 0 and 1.2 count, so now 3 is the one without a price.
  expect(sorted(homeDown, live)).toEqual([2, 1, 4, 3])
  expect(sorted(drawDown, all)).toEqual([1, 2, 3, 4])
  // Only a column that is already descending turns to ascending.
  expect([undefined, drawDown, homeUp, homeDown].map((sort) => nextSort('home', sort))).toEqual([
    homeDown,
    homeDown,
    homeDown,
    homeUp,
  ])
})

test('Every bookmaker can be found by the first letter of its name', () => {
  const names = ['澳门', '1xB', 'Ärzte', ' Bwin', 'einz', 'Łotto', 'Ｍarathon', '']
  const companies = names.map((name, id) => company(id, name, { isMain: id === 0, isExchange: id === 3 }))
  // The first two groups are the main bookmakers and the exchanges, whose members appear again
  // under their names. "Ł" has no decomposition into "L" and a mark, so it lands in the last
  // group, as the empty name does.
  expect(groupCompanies(companies).map((group) => group.map(({ companyName }) => companyName))).toEqual([
    ['澳门'],
    [' Bwin'],
    ['澳门'],
    ['1xB'],
    ['Ärzte', ' Bwin'],
    ['einz'],
    [],
    ['Ｍarathon'],
    [],
    ['Łotto', ''],
  ])
})

test('A choice made on one match leaves the bookmakers of other matches as they were', () => {
  const [a, b] = [company(1), company(2)]
  const here = [a, b]
  const everybody = OpCompanyChoice.of(here, [])
  expect(everybody.count).toBe(2)
  expect(everybody.with([a], false).changesFrom(everybody)).toEqual(['2'])
  // The bookmaker is ticked again. So nothing has changed, and nothing must be stored.
  expect(everybody.with([a], false).with([a], true).changesFrom(everybody)).toBeUndefined()

  const stored = OpCompanyChoice.of(here, ['7', '1'])
  expect(stored.with([a], false).count).toBe(0)
  // Bookmaker 7 isn't in this match, so it doesn't count above, but it must survive in what is
  // stored.
  expect(stored.with([a], false).with([b], true).changesFrom(stored)).toEqual(['7', '2'])
  expect(stored.with(here, true).changesFrom(stored)).toEqual([])
})

test('The prices of one bookmaker never stand under the name of another', async () => {
  // Keeps the resolver of each request by odds id, so that the second request can be answered
  // before the first.
  const replies = new Map<number, (changes: readonly OpOddsDetailModel[]) => void>()
  const history = vi.fn(
    (oddsId: number) =>
      new Promise<readonly OpOddsDetailModel[]>((resolve) => void replies.set(oddsId, resolve)),
  )
  const storage: Partial<IStorage> = { getStringList: () => [] }
  const bloc = new MatchDetailOpOddsBloc({ companies: async () => [], history }, storage as IStorage, 'key')
  const [slow, fast] = [[{ home: 1 }], [{ home: 2 }]] as unknown as readonly (readonly OpOddsDetailModel[])[]
  bloc.showOddsDetail(company(1))
  bloc.closeOddsDetail()
  bloc.showOddsDetail(company(2))
  replies.get(20)!(fast!)
  await vi.waitFor(() => expect(bloc.history.content.value).toBe(fast))
  replies.get(10)!(slow!)
  // Lets the callbacks of the late answer run first. Without the wait, the check could pass before
  // that answer had any effect.
  await new Promise((resolve) => setTimeout(resolve))
  expect(bloc.history.content.value).toBe(fast)
  // The old history must vanish at once, before the new request is answered.
  bloc.showOddsDetail(company(3))
  expect(bloc.history.content.value).toBeUndefined()
})
