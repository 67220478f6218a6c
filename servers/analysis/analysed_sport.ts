import type { Fixture, Pair } from '../season/calendar.ts'
import { inLanguage, type Names, words } from '../season/names.ts'
import { type Lines, opensBefore } from '../season/odds.ts'
import type { Sport } from '../season/sport.ts'

/** What the analysis of a match has to know of its sport. */
export interface AnalysedSport {
  readonly sport: Pick<Sport<never, never>, 'calendar' | 'hadEnded' | 'eveOf' | 'resultOf'>
  readonly teamName: (teamId: number) => Names
  /** The scores at the end, at half-time and, in a match with quarters, after the first one. */
  readonly scores: (fixture: Fixture) => readonly Pair[]
  /** A bookmaker's lines at a time before the match. `part` is the place of the score in `scores`. */
  readonly lines: (fixture: Fixture, bookmakerId: number, at: number, part: number) => Lines
}

/** The bookmakers whose lines matches are held against: Crow* and 36*. */
export const crownId = 3
export const otherId = 8

/** The time of a match's first odds. If they aren't out yet, it is now. */
export const openingOf = ({ startsAt }: Fixture, now = startsAt): number =>
  Math.min(startsAt - opensBefore, now)

const handicapWords = words('输 輸 输, 走 走, 赢 贏 赢')
const totalWords = words('小 小, 走 走, 大 大')

/** A list has three words: for a result below the line, on it and above it. */
const wordOf = (list: readonly Names[], difference: number, lang: string) =>
  inLanguage(list[Math.sign(difference) + 1]!, lang)

export const handicapWord = (difference: number, lang: string): string =>
  wordOf(handicapWords, difference, lang)
export const totalWord = (difference: number, lang: string): string => wordOf(totalWords, difference, lang)

/** How each part of a match ended against a bookmaker's lines, from the team's point of view. */
export function settled(
  { sport, scores, lines }: AnalysedSport,
  fixture: Fixture,
  teamId: number,
  lang: string,
  bookmakerId = crownId,
  at = fixture.startsAt,
) {
  const side = fixture.homeId === teamId ? 1 : -1
  const [, ...partScores] = scores(fixture)
  const parts = [sport.resultOf(fixture)!.settled, ...partScores].map(([home, away], kind) => {
    const { handicap, total } = lines(fixture, bookmakerId, at, kind)
    return {
      letgoal: { kind, panKou: handicap, result: handicapWord(side * (home - away - handicap), lang) },
      ou: { kind, panKou: total, result: totalWord(home + away - total, lang) },
    }
  })
  return { letgoal: parts.map((part) => part.letgoal), ou: parts.map((part) => part.ou) }
}

/** `count` as a percentage of `all`. */
export const share = (count: number, all: number): number => (all === 0 ? 0 : (count * 100) / all)

export const seconds = (time: number): bigint => BigInt(Math.floor(time / 1000))
