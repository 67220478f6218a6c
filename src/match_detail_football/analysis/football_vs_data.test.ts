/*
 * Checks how matches are joined with one bookmaker's results, for opening and for last lines.
 */
import { create } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { VsDataOddsCompanyType, VsDataOddsType } from '#/match_detail/type/vs_data_types.ts'
import { toFootballVsDataModel, withResults } from '#/match_detail_football/analysis/football_vs_data.ts'
import { VqVsDataSchema, VqVsOddsDataSchema } from '#/match_detail_football/protos/analysis_pb.ts'

const { crown, bet365 } = VsDataOddsCompanyType
const { first, live } = VsDataOddsType
const words = (...results: string[]) => results.map((result) => ({ result }))

/**
 * Both messages bring a result of their own. The case without odds of the bookmaker expects empty
 * lists, so the conversion has to drop it.
 */
const matches = [1, 2].map((id) =>
  toFootballVsDataModel(create(VqVsDataSchema, { id, letgoal: words('not of this bookmaker') })),
)
/**
 * Match 1 has two entries of the same bookmaker, and the later one counts. The entry with an empty
 * list must not erase it, and match 7 isn't among the matches.
 */
const odds = [
  { id: 1, companyOddsList: [{ company: crown as number, firstLetgoal: words('overruled') }] },
  {
    id: 1,
    companyOddsList: [
      { company: crown as number, firstLetgoal: words('赢'), firstOu: words('大'), realOu: words('小') },
    ],
  },
  { id: 1, companyOddsList: [] },
  { id: 7, companyOddsList: [{ company: bet365 as number, firstLetgoal: words('another match') }] },
].map((it) => create(VqVsOddsDataSchema, it))

// The second case has no `realLetgoal`, so its list stays empty instead of falling back to the
// opening result.
test.each([
  { company: crown, type: first, letgoal: ['赢'], ou: ['大'] },
  { company: crown, type: live, letgoal: [], ou: ['小'] },
  { company: bet365, type: first, letgoal: [], ou: [] },
])('Bookmaker $company has the results $letgoal and $ou against lines of kind $type', (they) => {
  const [settled, other] = withResults(matches, odds, they.company, they.type)
  const read = (results: readonly { result: string }[]) => results.map(({ result }) => result)
  expect([read(settled!.letgoal), read(settled!.ou)]).toEqual([they.letgoal, they.ou])
  // The other match is still the same object, so its row isn't drawn again.
  expect(other).toBe(matches[1])
})
