/*
 * Checks how selectVsData filters matches and counts them from the view of one team. The four
 * matches, built by `played` from short score texts, serve both tests, and each case replaces only
 * a part of the `all` filter.
 */
import { expect, test } from 'vitest'
import { toVsDataModel } from '#/match_detail/analysis/vs_data_model.ts'
import { selectVsData, type VsDataFilter } from '#/match_detail/analysis/vs_data_selection.ts'
import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'

const { full, half } = MatchStateKind
const [ours, theirs] = [1, 2]

/**
 * A match between the two teams. The scores are those at the end and at half-time; `word` tells how it ended against
 * the handicap.
 */
const played = (home: number, score: string, halfScore: string, word?: string, leagueId = 9) => {
  const sideOf = (id: number, side: 0 | 1) => ({
    id,
    name: '',
    score: Number(score.split('-')[side]),
    halfScore: Number(halfScore.split('-')[side]),
  })
  // The home score comes first whoever is at home, so '0-3' with `theirs` at home is a win for
  // `ours`.
  const [homeTeam, awayTeam] = [sideOf(home, 0), sideOf(home === ours ? theirs : ours, 1)]
  // Without a word the match has no line: it still counts as a win, draw or loss, but not for the
  // handicap rate.
  const results = word ? [{ kind: full, panKou: 0.5, result: word }] : []
  return toVsDataModel({ id: 5, leagueId, leagueName: '', matchTime: 100n, homeTeam, awayTeam }, results)
}
const matches = [
  played(ours, '2-1', '0-0', '赢'),
  played(theirs, '0-3', '1-0', '贏'),
  played(ours, '1-1', '0-1', '输', 8),
  played(theirs, '2-0', '0-2'),
]
const all: VsDataFilter = { count: 10, period: full, isSameHomeAway: false }

// The numbers are count, wins, draws, losses and win rate. In the first half the leads of `ours`
// are 0, -1, -1 and 2, which gives one win, one draw, two losses and 25 percent.
test.each<[string, Partial<VsDataFilter>, number[]]>([
  ['everything', {}, [4, 2, 1, 1, 50]],
  ['the first half', { period: half }, [4, 1, 1, 2, 25]],
  ['the newest two', { count: 2 }, [2, 2, 0, 0, 100]],
  ['home matches', { isSameHomeAway: true }, [2, 1, 1, 0, 50]],
  ['this league', { leagueId: 8 }, [1, 0, 1, 0, 0]],
])('Of %s the team’s own wins, draws and losses count', (_, filter, counts) => {
  const { rows, statistic } = selectVsData(matches, { id: ours, side: 'home' }, { ...all, ...filter })
  const { count, win, draw, loss, winRate } = statistic
  expect([count, win, draw, loss, winRate]).toEqual(counts)
  expect(rows).toHaveLength(count)
})

test('A rate is that of the matches with a line, and missing where no match had one', () => {
  const ratesOf = (period: MatchStateKind) => {
    const { statistic } = selectVsData(matches, { id: ours, side: 'home' }, { ...all, period })
    return [statistic.letGoalWinRate, statistic.overRate]
  }
  // Three matches have a handicap result and two of them were won, as both spellings of the word
  // count. No match has a total.
  expect(ratesOf(full)).toEqual([(100 * 2) / 3, undefined])
  expect(ratesOf(half)).toEqual([undefined, undefined])
})
