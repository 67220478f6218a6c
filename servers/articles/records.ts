import type { Author } from '../cast.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import { PickKind } from '../forum/picks.ts'
import type { Competition } from '../season/competition.ts'
import type { Articles, Decided } from './articles.ts'

const recentCount = 10
const leastPraised = 6

export const BadgeType = { league: 0, run: 1, recent: 2, popularity: 3, longestRun: 4, profit: 5 } as const

export interface Badge {
  readonly type: (typeof BadgeType)[keyof typeof BadgeType]
  readonly value: string
  readonly text?: string
}

export interface AuthorRecord {
  /** The author's decided tips, the latest match first. */
  readonly tips: readonly Decided[]
  /** The number of the author's articles on matches that aren't over. */
  readonly onSale: number
}

/** The records of all authors, in one sport or in both. Each reply makes its own. */
export class Records {
  private readonly decided: ReadonlyMap<Author, readonly Decided[]>
  private readonly onSale = new Map<Author, number>()
  private readonly sport: SportCode | undefined

  constructor(articles: Articles, sport?: SportCode) {
    this.sport = sport
    this.decided = articles.decided()
    for (const article of articles.listed)
      if (articles.isOnSale(article))
        this.onSale.set(article.writer, (this.onSale.get(article.writer) ?? 0) + 1)
  }

  of(author: Author): AuthorRecord {
    const tips = this.decided.get(author) ?? []
    return {
      tips: this.sport ? tips.filter(({ code }) => code === this.sport) : tips,
      onSale: this.onSale.get(author) ?? 0,
    }
  }
}

export const wonOf = (tips: readonly Decided[]): number => tips.filter(({ isWon }) => isWon).length

/** The number of tips won in a row, counted back from the latest. */
export function runOf(tips: readonly Decided[]): number {
  const miss = tips.findIndex(({ isWon }) => !isWon)
  return miss < 0 ? tips.length : miss
}

function longestRunOf(tips: readonly Decided[]): number {
  let [run, longest] = [0, 0]
  for (const { isWon } of tips) {
    run = isWon ? run + 1 : 0
    longest = Math.max(longest, run)
  }
  return longest
}

/** The profit in percent of somebody who put the same stake on each of the last ten tips. */
export function profitOf(tips: readonly Decided[]): number {
  const last = tips.slice(0, recentCount)
  const gains = last.map(({ article: { tip }, isWon }) => {
    if (!isWon) return -1
    const { kind, line, option, markets } = tip!
    const { home, draw = 0, away } = markets.find((it) => (it.line ?? 0) === line) ?? markets[0]!
    const gain = option === 0 ? home : option === 1 && draw ? draw : away
    return kind === PickKind.lottery ? gain - 1 : gain
  })
  return last.length ? Math.round((gains.reduce((sum, gain) => sum + gain, 0) / last.length) * 100) : 0
}

/** How many of the last ten tips were won, in words. An author without tips has no such text. */
export const recentText = (tips: readonly Decided[]): string | undefined => {
  const last = tips.slice(0, recentCount)
  return last.length > 0 ? `近${last.length}中${wonOf(last)}` : undefined
}

/** The author's successes that deserve a mention, the best first. */
export function badgesOf({ tips }: AuthorRecord): Badge[] {
  const badges: Badge[] = []
  const run = runOf(tips)
  if (run >= 3) badges.push({ type: BadgeType.run, value: `${run}连红` })
  if (wonOf(tips.slice(0, recentCount)) >= leastPraised)
    badges.push({ type: BadgeType.recent, value: recentText(tips)! })
  const profit = profitOf(tips)
  if (profit >= 20) badges.push({ type: BadgeType.profit, value: `${profit}%`, text: '盈利' })
  const longest = longestRunOf(tips)
  if (longest >= 5 && longest > run) badges.push({ type: BadgeType.longestRun, value: `最高${longest}连红` })
  return badges
}

export interface LeagueRecord {
  readonly code: SportCode
  readonly competition: Competition
  /** The author's last ten tips in this league. */
  readonly tips: readonly Decided[]
}

/** The author's records in the leagues where they have at least ten tips, the best league first. */
export function leagueRecordsOf({ tips }: AuthorRecord): LeagueRecord[] {
  const leagues = new Map<Competition, Decided[]>()
  for (const tip of tips) {
    const { competition } = tip.match
    leagues.set(competition, [...(leagues.get(competition) ?? []), tip])
  }
  return [...leagues.values()]
    .filter(({ length }) => length >= recentCount)
    .map((all) => ({
      code: all[0]!.code,
      competition: all[0]!.match.competition,
      tips: all.slice(0, recentCount),
    }))
    .sort((a, b) => wonOf(b.tips) - wonOf(a.tips))
}
