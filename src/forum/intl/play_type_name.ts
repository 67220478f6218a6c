/*
 * Turns a sport and a play type into display names. `playTypeName` goes through a table of text
 * keys, while `sideNames` builds its list directly. Both take the texts as an argument, so they
 * call no hook and work outside components.
 */
import type { Texts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import type { pickTexts } from '#/forum/intl/pick_texts.ts'
import { PlayType } from '#/match/type/play_type.ts'

type PickTexts = typeof pickTexts extends Texts<infer C> ? C : never

/**
 * `as const` keeps the values as literal keys, which lets `playTypeName` index the texts with them
 * in a type-safe way.
 */
const keys = {
  [SportsType.football]: {
    [PlayType.rq]: 'forumFootballPlayTypeRq',
    [PlayType.dx]: 'forumFootballPlayTypeDx',
    [PlayType.jc]: 'forumFootballPlayTypeJc',
  },
  [SportsType.basketball]: {
    [PlayType.rq]: 'forumBasketballPlayTypeRf',
    [PlayType.dx]: 'forumBasketballPlayTypeZf',
    [PlayType.jc]: 'forumBasketballPlayTypeJc',
  },
} as const

/** `texts` comes from `useTexts(pickTexts)`. */
export const playTypeName = (texts: PickTexts, sportsType: SportsType, playType: PlayType): string =>
  texts[keys[sportsType][playType]]

/** The names of the sides that can be picked on a line, in the order of `pickSides`. */
export function sideNames(texts: PickTexts, sportsType: SportsType, playType: PlayType): readonly string[] {
  const [home, away] = [texts.forumHomeWinOptionTitle, texts.forumAwayWinOptionTitle]
  if (playType === PlayType.dx) return [texts.forumOverOptionTitle, texts.forumUnderOptionTitle]
  // Only football's `jc` has a draw, so index 1 means "平" there but "客胜" in basketball.
  const hasDraw = playType === PlayType.jc && sportsType === SportsType.football
  return hasDraw ? [home, texts.forumDrawOptionTitle, away] : [home, away]
}
