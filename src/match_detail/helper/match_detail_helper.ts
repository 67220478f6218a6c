import { oddsChange } from '#/match/helper/odds_change.ts'

const win = 'var(--win-color)'
const draw = 'var(--draw-color)'
const loss = 'var(--loss-color)'
const colors = { win, draw, loss }

export type Outcome = keyof typeof colors

const outcomeOfResult = new Map(
  (
    [
      ['win', '赢贏胜勝大w'],
      ['draw', '走平d'],
      ['loss', '输輸负負小l'],
    ] as const
  ).flatMap(([outcome, results]) => [...results].map((result) => [result, outcome])),
)

/** The words for won and lost bets, with the words for matches that the app shows instead. */
const resultOfBet = new Map([
  ['赢', '胜'],
  ['贏', '勝'],
  ['走', '平'],
  ['输', '负'],
  ['輸', '負'],
])

/** The colours and words of results. A text without a result colour keeps its own colour. */
export const MatchDetailHelper = {
  /** What the word for the result of a match or a bet means. */
  getOutcome: (result: string | undefined): Outcome | undefined => outcomeOfResult.get(result ?? ''),
  getResultColor(result: string | undefined): string | undefined {
    const outcome = MatchDetailHelper.getOutcome(result)
    return outcome && colors[outcome]
  },
  /** The colour for the side whose score comes first. */
  getResultColorByScore(own: number, other: number): string {
    if (own === other) return draw
    return own > other ? win : loss
  },
  getOddsColor(before: number | undefined, now: number): string | undefined {
    const change = oddsChange(now, before)
    return change && { up: win, down: loss }[change]
  },
  getResult: (result: string): string => resultOfBet.get(result) ?? result,
}
