/*
 * Turns the status of a basketball match into its label and colour, and tells whether play is
 * going on. The label is found in two steps: status to text key, then key to the text in the
 * user's language. One league has a second, smaller table of keys that is tried first. The colour
 * is left to the helper shared with football.
 */
import { matchStatusColor } from '#/match/helper/match_status_helper.ts'
import type { BasketballTexts } from '#/match/intl/basketball_texts.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'

/**
 * `as const` keeps the values as literal types, so that each can serve as a key of the texts.
 */
const textKeys = {
  [BasketballMatchStatus.postpone]: 'baMatchStatusPostpone',
  [BasketballMatchStatus.cancel]: 'baMatchStatusCancel',
  [BasketballMatchStatus.interrupt]: 'baMatchStatusInterrupt',
  [BasketballMatchStatus.pending]: 'baMatchStatusPending',
  [BasketballMatchStatus.end]: 'baMatchStatusEnd',
  [BasketballMatchStatus.notStarted]: 'baMatchStatusNotStarted',
  [BasketballMatchStatus.first]: 'baMatchStatusFirst',
  [BasketballMatchStatus.second]: 'baMatchStatusSecond',
  [BasketballMatchStatus.third]: 'baMatchStatusThird',
  [BasketballMatchStatus.fourth]: 'baMatchStatusFourth',
  [BasketballMatchStatus.overtime1]: 'baMatchStatusOvertime1',
  [BasketballMatchStatus.overtime2]: 'baMatchStatusOvertime2',
  [BasketballMatchStatus.overtime3]: 'baMatchStatusOvertime3',
  [BasketballMatchStatus.overtime4]: 'baMatchStatusOvertime4',
  [BasketballMatchStatus.overtime5]: 'baMatchStatusOvertime5',
  [BasketballMatchStatus.overtime6]: 'baMatchStatusOvertime6',
  [BasketballMatchStatus.halftime]: 'baMatchStatusHalftime',
} as const

/**
 * The id of the league whose matches have two halves. The servers call these quarters: some send the second half as the
 * second one, others as the third.
 */
const leagueInHalves = 8
/**
 * Second and third share a text because either can stand for the second half. A status that isn't
 * listed here keeps its usual text.
 */
const halfTextKeys: { readonly [Status in BasketballMatchStatus]?: keyof BasketballTexts } = {
  [BasketballMatchStatus.first]: 'baMatchStatusFirstHalf',
  [BasketballMatchStatus.second]: 'baMatchStatusSecondHalf',
  [BasketballMatchStatus.third]: 'baMatchStatusSecondHalf',
}

/**
 * `isPlaying` compares codes, so it depends on their order: a new code between `first` and
 * `overtime6` would count as being played. No member uses `this`, so they can be destructured.
 */
export const BasketballMatchStatusHelper = {
  /** A view passes `useTexts(basketballTexts)`. */
  description(texts: BasketballTexts, status: BasketballMatchStatus, leagueId: number | undefined): string {
    // In league 8 the status `third` gives the text for the second half, and in another league the
    // one for the third quarter. Halftime has no entry in the table of halves, so even in league 8
    // it falls back to `textKeys`. An undefined league does the same.
    const halfTextKey = leagueId === leagueInHalves ? halfTextKeys[status] : undefined
    return texts[halfTextKey ?? textKeys[status]]
  },
  // The shared helper has to be told which status is the break, since each sport has its own.
  color: (status: BasketballMatchStatus, playingColor?: string): string | undefined =>
    matchStatusColor(status, BasketballMatchStatus.halftime, playingColor),
  /** Whether a quarter or an overtime is being played. */
  isPlaying: (status: BasketballMatchStatus): boolean =>
    status >= BasketballMatchStatus.first && status <= BasketballMatchStatus.overtime6,
}
