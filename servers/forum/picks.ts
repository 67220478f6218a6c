import type { SportCode } from '../chat/chat_rooms.ts'
import type { Season, Subject } from '../posts/match_articles.ts'
import type { Fixture } from '../season/calendar.ts'
import { LotteryGame } from '../season/lottery.ts'
import { basketballOddsBefore, footballOddsBefore, lotteryOdds, type Market } from '../season/odds.ts'
import { between, chance } from '../season/random.ts'

/**
 * What can be picked on a match: the handicap, the total, or the result with or without goals given to the home side.
 */
export const PickKind = { handicap: 1, total: 2, lottery: 3 } as const
export type PickKind = (typeof PickKind)[keyof typeof PickKind]

/** What an author expects of a match, at the line of the day when they wrote. */
export interface MatchPick {
  readonly subject: Subject
  readonly kind: PickKind
  readonly line: number
  /** The place of the choice in `signsOf`. */
  readonly option: number
  /** All that was offered on this kind of pick. The lottery has two lines. */
  readonly markets: readonly Market[]
}

/** For each option, the letter that the app sends and the sign that it receives. */
export function signsOf(
  kind: PickKind,
  code: SportCode,
): readonly (readonly [letter: string, sign: string])[] {
  if (kind === PickKind.handicap)
    return [
      ['h', '主'],
      ['g', '客'],
    ]
  if (kind === PickKind.total)
    return [
      ['o', '大'],
      ['u', '小'],
    ]
  return code === 2
    ? [
        ['w', '胜'],
        ['l', '负'],
      ]
    : [
        ['w', '胜'],
        ['d', '平'],
        ['l', '负'],
      ]
}

const bookmaker = 3

export type Offers = Readonly<Partial<Record<PickKind, readonly Market[]>>>

export function offersOn(
  { football, basketball }: Season,
  code: SportCode,
  match: Fixture,
  at: number,
): Offers {
  const sport = code === 2 ? basketball : football
  const isInLottery = sport.lottery.numberOf(match, LotteryGame.sports) !== undefined
  if (code !== 2) {
    const { handicap, total } = footballOddsBefore(match, bookmaker, at)
    const { result, handicap: given } = lotteryOdds(match, at)
    return { 1: [handicap], 2: [total], ...(isInLottery && { 3: [result, given] }) }
  }
  const { handicap, total, result } = basketballOddsBefore(match, bookmaker, at)
  const given = { line: -handicap.line!, home: 1 + handicap.home, away: 1 + handicap.away }
  return { 1: [handicap], 2: [total], ...(isInLottery && { 3: [{ ...result, line: 0 }, given] }) }
}

/** A pick on a match by somebody in the cast. */
export const pickOn = (season: Season, subject: Subject, seed: number, at: number): MatchPick =>
  pickFrom(offersOn(season, subject.code, subject.match, at), subject, seed)

export function pickFrom(offers: Offers, subject: Subject, seed: number): MatchPick {
  const { code } = subject
  const wanted = between(1, 3, 103, seed) as PickKind
  const kind = offers[wanted] ? wanted : PickKind.handicap
  const markets = offers[kind]!
  const { line = 0 } = markets[chance(104, seed) < 0.6 ? 0 : markets.length - 1]!
  return { subject, kind, line, option: between(0, signsOf(kind, code).length - 1, 105, seed), markets }
}

/** How a pick ended. There is no outcome while the match runs, or if it was never played to its end. */
export function outcomeOf(
  { football, basketball }: Season,
  { subject: { code, match }, kind, line, option }: MatchPick,
  now: number,
): 'won' | 'lost' | 'even' | undefined {
  const sport = code === 2 ? basketball : football
  if (!sport.hadEnded(match, now)) return undefined
  const [home, away] = sport.resultOf(match)!.settled
  const sum =
    kind === PickKind.total ? home + away - line : home - away - (kind === PickKind.lottery ? -line : line)
  if (kind === PickKind.lottery && code !== 2) return Math.sign(sum) === 1 - option ? 'won' : 'lost'
  return sum === 0 ? 'even' : sum > 0 === (option === 0) ? 'won' : 'lost'
}

/** Whether a pick's match is over, or was broken off for good. */
export function isOver(
  { football, basketball }: Season,
  { subject: { code, match } }: MatchPick,
  now: number,
): boolean {
  return (code === 2 ? basketball.state(match, now) : football.state(match, now)).status < 0
}
